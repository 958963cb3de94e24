using Game.Shared;

namespace Game.Client;

/// <summary>The table of everything around the player, as the session and the commands use it.</summary>
internal interface IEntityManager
{
    /// <summary>An update named an entity that the table does not hold.</summary>
    event Action? MissingEntity;

    /// <summary>A dead player came alive again where it lay.</summary>
    event Action<IEntityView>? Revived;

    /// <summary>Only the table changes it. It has its own type because an interface would allocate whenever it is walked.</summary>
    Dictionary<Guid, EntityDto> States { get; }

    /// <summary>The player's own view walks ahead of the server.</summary>
    bool SelfIsPredicting { get; }

    void ApplySnapshot(EntityDto[]? entities);
    void ApplyDelta(SnapshotDelta delta);
    IEntityView? Find(Guid id);
    void Clear();

    /// <summary>Says which entity is the player's own; the empty id for none.</summary>
    void SetSelf(Guid id);
    void SetSelfVisual(float alpha, bool god);

    /// <summary>Lets the own character start walking to a server point before the server confirms it.</summary>
    void PredictSelfMoveTo(float x, float y);
    void CancelSelfPrediction();
}
