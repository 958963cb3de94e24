using Game.Engine;
using Game.Shared;

namespace Game.Client;

// What the session calls in the rest of the scene. Everything runs on the main thread.

internal interface ICameraRig
{
    Node? Target { get; set; }
}

/// <summary>The disc at the place the player walks to.</summary>
internal interface IMoveMarker
{
    bool IsShown { get; }

    /// <summary>Its arrival hides the disc.</summary>
    Node? Follow { get; set; }

    /// <summary>A point in server units.</summary>
    void ShowAt(float x, float y);
    void Hide();
}

/// <summary>Marks on the ground that the server controls. Each list is the whole present state.</summary>
internal interface IGroundDecals
{
    void SetTotems(TotemList? totems);
    void SetTraps(TrapList? traps);
    void SetWhisps(WhispList? whisps);
    void Flash(AreaEffectEvent effect);
}

internal interface IFxPlayer
{
    void Play(CombatEvent combat);

    /// <summary>A pillar of light over somebody who was revived.</summary>
    void Pillar(IEntityView view);
}

internal interface ISfx
{
    void Play(CombatEvent combat);
    void CastStart(Guid casterId);
    void LevelUp();
    void Gold();
    void Loot();
}

internal interface IDayNight
{
    /// <summary>How far entities are drawn, in server units.</summary>
    float EntityReach { get; }
}
