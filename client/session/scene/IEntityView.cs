using Game.Engine;

namespace Game.Client;

/// <summary>What the player sees of one entity.</summary>
internal interface IEntityView
{
    /// <summary>What the camera and the move marker follow.</summary>
    Node Node { get; }

    /// <summary>Degrees from north, to the east.</summary>
    float Heading { get; }

    /// <summary>Fits the attack animation to the swing; nothing for 0 or less.</summary>
    void PlayAttack(float swingSeconds);

    /// <summary>Turns to somebody and keeps looking there until the next step.</summary>
    void LookAt(IEntityView? somebody);
    void SetCasting(bool casting);
}
