/*
 * Keeps entity records by id, fed by whole snapshots, by deltas or directly by a test through Put.
 * Views live in a second dictionary and are made on first request, each with its own node in the
 * scene. Removing a record leaves its view in place, so an id that comes back gets the same view
 * again. Self prediction is only noted as a flag and a destination; no record moves.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Tests;

/// <summary>An entity table that only holds the records.</summary>
internal sealed class FakeEntities(Scene scene) : IEntityManager
{
    private readonly Dictionary<Guid, EntityDto> states = [];
    private readonly Dictionary<Guid, FakeView> views = [];

    public event Action? MissingEntity;
    public event Action<IEntityView>? Revived;

    public Dictionary<Guid, EntityDto> States => states;
    public bool SelfIsPredicting { get; private set; }
    public Guid Self { get; private set; }
    public (float X, float Y) Destination { get; private set; }

    public void Put(EntityDto entity) => states[entity.Id] = entity;
    public void Revive(Guid id) => Revived?.Invoke(View(id));
    /// <summary>
    /// Works for an id without a record too, and then still adds a node to the scene; Find is the
    /// lookup that requires a record.
    /// </summary>
    public FakeView View(Guid id) => views.TryGetValue(id, out var view) ? view : views[id] = new(scene.Add("view"));

    /// <summary>
    /// A null snapshot empties the table, just as an empty one does.
    /// </summary>
    public void ApplySnapshot(EntityDto[]? entities)
    {
        states.Clear();
        foreach (var entity in entities ?? [])
            Put(entity);
    }

    /// <summary>
    /// The order matters: spawns go first so that an update in the same delta finds its entity, and
    /// despawns go last so that an id in both lists ends up removed. A null list counts as empty.
    /// </summary>
    public void ApplyDelta(SnapshotDelta delta)
    {
        foreach (var entity in delta.Spawns ?? [])
            Put(entity);
        foreach (var lean in delta.Updates ?? [])
        {
            // The lean update replaces only these five values and keeps the rest of the record. An
            // unknown id creates nothing and raises MissingEntity, once for each such update.
            if (states.TryGetValue(lean.Id, out var entity))
                Put(entity with { X = lean.X, Y = lean.Y, Speed = lean.Speed, Hp = lean.Hp, Dead = lean.Dead });
            else
                MissingEntity?.Invoke();
        }
        foreach (var id in delta.Despawns ?? [])
            states.Remove(id);
    }

    public IEntityView? Find(Guid id) => states.ContainsKey(id) ? View(id) : null;
    public void Clear() => states.Clear();
    public void SetSelf(Guid id) => Self = id;
    public void SetSelfVisual(float alpha, bool god) => SelfAlpha = alpha;
    public float SelfAlpha { get; private set; } = 1;

    public void PredictSelfMoveTo(float x, float y)
    {
        SelfIsPredicting = true;
        Destination = (x, y);
    }

    /// <summary>
    /// Destination keeps its last value, so it has meaning only together with SelfIsPredicting.
    /// </summary>
    public void CancelSelfPrediction() => SelfIsPredicting = false;

    internal sealed class FakeView(Node node) : IEntityView
    {
        public Node Node => node;
        public float Heading { get; set; }
        public bool IsCasting { get; private set; }
        public IEntityView? Regarded { get; private set; }
        public void PlayAttack(float swingSeconds) { }
        public void LookAt(IEntityView? somebody) => Regarded = somebody;
        public void SetCasting(bool casting) => IsCasting = casting;
    }
}
