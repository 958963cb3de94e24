using System.Numerics;
using System.Runtime.InteropServices;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The table of the entities around the player, each with its view on the screen.</summary>
internal sealed class EntityManager : Component, IEntityManager
{
    /// <summary>Everybody is drawn a little smaller than the world around.</summary>
    public const float EntityScale = 0.9f;

    private const string ModelsPreference = "qv27.models";
    private static readonly Color GodHalo = new(1, 0.82f, 0.25f, 0.25f);

    // A generous box around everybody, in units of the entity's node.
    private static readonly Bounds TapBox = new(new(-1 / EntityScale), new(1 / EntityScale));

    private readonly GameAssets assets;
    private readonly IPreferences preferences;
    private readonly ModelLibrary models;
    private readonly NetClock net;
    private readonly Dictionary<Guid, EntityDto> states = [];
    private readonly Dictionary<Guid, EntityView> views = [];
    private float selfAlpha = 1;
    private bool selfGod;

    public EntityManager(Clock clock, GameAssets assets, IPreferences preferences)
    {
        this.assets = assets;
        this.preferences = preferences;
        models = new(assets);
        net = new(clock);
        ModelsEnabled = preferences.GetInt(ModelsPreference, 1) != 0;
    }

    public event Action? MissingEntity;
    public event Action<IEntityView>? Revived;

    public Guid SelfId { get; private set; }
    public Dictionary<Guid, EntityDto> States => states;
    public Dictionary<Guid, EntityView>.ValueCollection Views => views.Values;
    public int Count => views.Count;
    public EntityView? Self => Find(SelfId);
    public bool ModelsEnabled { get; private set; }

    /// <summary>Entities farther from the player's own are hidden; in server units.</summary>
    public Func<float> DrawDistance { get; set; } = () => GameConstants.EntityDistanceSteps[^1];

    public bool SelfIsPredicting => Self?.Motion.Walk.IsPredicting ?? false;

    IEntityView? IEntityManager.Find(Guid id) => Find(id);
    public EntityView? Find(Guid id) => views.GetValueOrDefault(id);
    public bool TryGetState(Guid id, out EntityDto? state) => states.TryGetValue(id, out state);

    public void ApplySnapshot(EntityDto[]? entities)
    {
        if (entities == null)
            return;
        var present = new HashSet<Guid>();
        foreach (var entity in entities)
        {
            Upsert(entity, net.Now);
            present.Add(entity.Id);
        }
        foreach (var id in states.Keys.Where(id => !present.Contains(id)).ToArray())
            Remove(id);
    }

    public void ApplyDelta(SnapshotDelta delta)
    {
        var time = net.Observe(delta.Tick);
        foreach (var entity in delta.Spawns ?? [])
            Upsert(entity, time);
        foreach (var update in delta.Updates ?? [])
            Update(update, time);
        foreach (var id in delta.Despawns ?? [])
            Remove(id);
    }

    public void SetSelf(Guid id)
    {
        SelfId = id;
        foreach (var view in views.Values)
        {
            view.IsSelf = view.Id == id;
            view.Figure.Color = ColorFor(states[view.Id]);
        }
        ApplySelfVisual();
    }

    public void Clear()
    {
        foreach (var view in views.Values)
            view.Node.Destroy();
        views.Clear();
        states.Clear();
        net.Reset();
    }

    public void PredictSelfMoveTo(float x, float y)
    {
        if (Self is { } self && states[SelfId].Speed > 0)
            self.Motion.WalkTo(WorldMapper.ToScene(x, y), states[SelfId].Speed * WorldMapper.Scale);
    }

    public void CancelSelfPrediction() => Self?.Motion.Walk.Cancel();

    /// <summary>How the player sees the own character: half hidden, or with the halo of a staff member who cannot be hurt.</summary>
    public void SetSelfVisual(float alpha, bool god)
    {
        (selfAlpha, selfGod) = (alpha, god);
        ApplySelfVisual();
    }

    /// <summary>Models cost most of the drawing; without them everybody is a coloured ball.</summary>
    public void SetModelsEnabled(bool on)
    {
        if (ModelsEnabled == on)
            return;
        ModelsEnabled = on;
        preferences.SetInt(ModelsPreference, on ? 1 : 0);
        preferences.Save();
        foreach (var view in views.Values)
            view.Node.Destroy();
        views.Clear();
        foreach (var state in states.Values.ToArray())
            Upsert(state, net.Now);
    }

    /// <summary>
    /// Whom a tap means: of all whose box the ray meets, the one whose centre is nearest to it on the screen.
    /// Never the player's own character, nor somebody who is hidden.
    /// </summary>
    public EntityView? Pick(Camera camera, Vector2 screen)
    {
        const float reach = 1000;
        var ray = camera.RayAt(screen);
        EntityView? best = null;
        var nearest = float.PositiveInfinity;
        foreach (var view in views.Values)
        {
            if (view.IsSelf || view.Far || !(ray.Hits(view.Node.World, TapBox) <= reach))
                continue;
            var centre = camera.ToScreen(view.Node.WorldPosition);
            var distance = Vector2.DistanceSquared(new(centre.X, centre.Y), screen);
            if (distance < nearest)
                (best, nearest) = (view, distance);
        }
        return best;
    }

    protected override void LateUpdate()
    {
        if (Self is not { } self)
            return;
        var centre = self.Motion.Position;
        var reach = DrawDistance() * WorldMapper.Scale;
        foreach (var view in views.Values)
        {
            var way = view.Motion.Position - centre;
            view.Figure.Far = !view.IsSelf && way.X * way.X + way.Z * way.Z > reach * reach;
        }
        FadeSelf(self);
    }

    /// <summary>Who looks out of the own character's eyes does not want to see its head from inside.</summary>
    private void FadeSelf(EntityView self)
    {
        const float whole = 0.5f;
        var apart = whole;
        // Behind who walks the camera lags further back than the player has zoomed.
        if (Scene.MainCamera?.Node is { } eye)
            apart = Math.Min(Vector3.Distance(eye.WorldPosition, CameraRig.FaceOf(self.Motion.Position)), eye.Get<CameraRig>()?.Distance ?? whole);
        self.Figure.Opacity = apart < whole ? 0 : selfAlpha;
    }

    private void Update(EntityLean update, double time)
    {
        ref var state = ref CollectionsMarshal.GetValueRefOrNullRef(states, update.Id);
        if (System.Runtime.CompilerServices.Unsafe.IsNullRef(ref state))
        {
            MissingEntity?.Invoke();
            return;
        }
        // Others may still hold the old record.
        state = state with
        {
            X = update.X,
            Y = update.Y,
            Speed = update.Speed,
            Hp = update.Hp,
            Mp = update.Mp,
            Dead = update.Dead,
            Disconnected = update.Disconnected,
            Flag = update.Flag,
            Warp = update.Warp,
        };
        Move(views[update.Id], state, time);
    }

    private void Upsert(EntityDto state, double time)
    {
        // What attacks outlaws only is no threat, whatever the record says.
        if (state.Aggressive && MobCatalog.IsGuard(state.Name))
            state = state with { Aggressive = false };
        if (states.TryGetValue(state.Id, out var before) && BodyChanged(before, state) && views.Remove(state.Id, out var old))
            old.Node.Destroy();
        states[state.Id] = state;
        if (!views.TryGetValue(state.Id, out var view))
            views[state.Id] = view = Create(state);
        view.Figure.Color = ColorFor(state);
        view.Figure.SetWeapons(state.Weapon, state.MagicWeapon, state.Shield);
        view.Figure.SetArmor(state.Armor);
        if (view.IsSelf)
            ApplySelfVisual();
        Move(view, state, time);
    }

    /// <summary>What may change in every tick.</summary>
    private void Move(EntityView view, EntityDto state, double time)
    {
        var warp = view.Motion.LastWarp;
        view.Motion.SetTarget(WorldMapper.ToScene(state.X, state.Y), state.Warp, time);
        if (view.IsSelf)
            view.Motion.Walk.SetSpeed(state.Speed * WorldMapper.Scale);
        if (view.IsDead == state.Dead)
            return;
        view.Figure.Dead = state.Dead;
        // Somebody who was revived stands up in place; who went back to town has jumped.
        if (!state.Dead && warp == state.Warp && state.Kind == EntityKind.Player)
            Revived?.Invoke(view);
    }

    private EntityView Create(EntityDto state)
    {
        var node = Node.AddChild(string.IsNullOrEmpty(state.Name) ? state.Kind.ToString() : state.Name);
        node.Scale = new(EntityScale);
        var motion = new EntityMotion(Clock, net, WorldMapper.ToScene(state.X, state.Y));
        var view = node.Add(new EntityView(state.Id, motion, FirstHeading.Of(state), assets) { IsSelf = state.Id == SelfId });
        if (!ModelsEnabled)
            return view;
        view.Figure.AwaitsModel = true;
        models.LoadModel(state, model =>
        {
            if (!view.IsAlive)
                return;
            view.Figure.AwaitsModel = false;
            if (model == null)
                return;
            var body = model.Instantiate(node);
            CharacterLook.Apply(body, state);
            view.Figure.Attach(body);
        });
        return view;
    }

    private void Remove(Guid id)
    {
        states.Remove(id);
        if (views.Remove(id, out var view))
            view.Node.Destroy();
    }

    private void ApplySelfVisual()
    {
        if (Self is not { } self)
            return;
        self.Figure.SetHalo(selfGod, GodHalo);
    }

    private Color ColorFor(EntityDto state) => state.Id == SelfId ? new(0, 1, 0) : state.Kind switch
    {
        EntityKind.Player => new(0, 1, 1),
        EntityKind.Mob => new(1, 0, 0),
        EntityKind.Npc => new(1, 235 / 255f, 4 / 255f),
        _ => Color.White,
    };

    private static bool BodyChanged(EntityDto a, EntityDto b) =>
        (a.Race, a.BaseClass, a.Gender, a.Hair, a.HairColor, a.Skin) != (b.Race, b.BaseClass, b.Gender, b.Hair, b.HairColor, b.Skin);
}
