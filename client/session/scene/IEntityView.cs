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
    /// <param name="target">Who is hit: the attacker turns there.</param>
    void PlayAttack(float swingSeconds, IEntityView? target);
    void SetCasting(bool casting);
}
