/*
 * Keeps the last state received and the scene view of each entity, in two dictionaries with the
 * same ids. Snapshots, spawns and updates all end in Upsert, which stores the state, creates a
 * missing view and moves its node. A snapshot only adds and overwrites: what it lacks stays until
 * a despawn or Clear destroys the node.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

internal sealed class EntityManager(GameAssets assets, IPreferences preferences) : Component, IEntityManager
{
    private readonly Dictionary<Guid, EntityDto> states = [];
    private readonly Dictionary<Guid, EntityView> views = [];

    public event Action? MissingEntity;
    public event Action<IEntityView>? Revived;

    public IReadOnlyDictionary<Guid, EntityDto> States => states;
    public bool SelfIsPredicting => false;
    public Guid SelfId { get; private set; }

    public void ApplySnapshot(EntityDto[]? entities)
    {
        foreach (var entity in entities ?? [])
            Upsert(entity);
    }

    public void ApplyDelta(SnapshotDelta delta)
    {
        // Spawns go first, so that an update in the same delta finds its entity.
        foreach (var entity in delta.Spawns ?? [])
            Upsert(entity);
        foreach (var update in delta.Updates ?? [])
        {
            // Only position, Dead and Hp come from the update; the rest is copied from the stored
            // state, so an unknown id raises MissingEntity instead.
            if (states.TryGetValue(update.Id, out var state))
                Upsert(state with { X = update.X, Y = update.Y, Dead = update.Dead, Hp = update.Hp });
            else
                MissingEntity?.Invoke();
        }
        foreach (var id in delta.Despawns ?? [])
        {
            states.Remove(id);
            if (views.Remove(id, out var view))
                view.Node.Destroy();
        }
    }

    public IEntityView? Find(Guid id) => views.GetValueOrDefault(id);

    public void Clear()
    {
        foreach (var view in views.Values)
            view.Node.Destroy();
        views.Clear();
        states.Clear();
    }

    public void SetSelf(Guid id) => SelfId = id;
    public void SetSelfVisual(float alpha, bool god) { }
    public void PredictSelfMoveTo(float x, float y) { }
    public void CancelSelfPrediction() => Revived?.GetHashCode();

    private void Upsert(EntityDto state)
    {
        states[state.Id] = state;
        if (!views.TryGetValue(state.Id, out var view))
        {
            views[state.Id] = view = Node.AddChild(state.Name).Add(new EntityView());
            if (preferences.GetInt("qv27.models", 1) != 0)
                assets.Load<Model>("Models/player", model => model?.Instantiate(view.Node).Position = new(0, -0.75f, 0));
        }
        // The node is raised by 0.75 and the model hung 0.75 below it, which puts the model's
        // origin on the ground: server (100, 200) becomes (1, 0.75, -2).
        view.Node.Position = WorldMapper.ToScene(state.X, state.Y) + new System.Numerics.Vector3(0, 0.75f, 0);
    }
}
