using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>An arrow on the ground beside the character. It points to where the guided quest goes on.</summary>
internal sealed class QuestArrow(Session session, EntityManager entities, QuestGuide guide) : Component
{
    /// <summary>Nearer than this, the player has arrived.</summary>
    private const float Arrived = 250;

    private const float FromCharacter = 1.4f, Swing = 0.12f, SwingSpeed = 4, Height = 0.06f;

    private readonly List<Place> places = [];
    private Seen<(string? Quest, int Step, bool Complete)> seen;
    private Node arrow = null!;

    // In server units.
    private readonly record struct Place(Vector2 Centre, float Radius);

    protected override void OnCreate()
    {
        arrow = Node.AddChild("Arrow");
        arrow.Active = false;
        arrow.Add(new MeshRenderer(MakeMesh(), new Material(Shader.Unlit) { Colour = new(1, 0.82f, 0.25f, 0.85f), Transparent = true })
        {
            Layer = DrawLayer.Flat, CastsShadow = false, ReceivesShadow = false,
        });
    }

    protected override void Update() => arrow.Active = session.InWorld && Point();

    /// <returns>Whether there is somewhere to go.</returns>
    private bool Point()
    {
        var quest = guide.Quest;
        if (seen.Changed((quest?.Id, quest?.StepIndex ?? 0, quest?.CanComplete ?? false)))
            FindPlaces(quest);
        if (places.Count == 0 || entities.Find(session.SelfId) is not { } self)
            return false;
        var at = self.Motion.Position;
        var here = WorldMapper.ToServer(at);
        var nearest = places[0];
        foreach (var place in places)
            if (Vector2.DistanceSquared(place.Centre, here) < Vector2.DistanceSquared(nearest.Centre, here))
                nearest = place;
        if (Vector2.Distance(nearest.Centre, here) <= nearest.Radius)
            return false;
        var way = WorldMapper.ToScene(nearest.Centre.X, nearest.Centre.Y) - at;
        way = Vector3.Normalize(way with { Y = 0 });
        var distance = FromCharacter + Swing * (float)Math.Sin(SwingSpeed * Clock.Time);
        arrow.Position = (at + way * distance) with { Y = Height };
        arrow.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(way.X, way.Z));
        return true;
    }

    private void FindPlaces(QuestEntry? entry)
    {
        places.Clear();
        if (entry == null || QuestCatalog.Get(entry.Id) is not { } quest)
            return;
        if (quest.IsContract)
        {
            if (!entry.CanComplete)
                foreach (var gather in quest.GatherLines)
                    AddMobs(gather.MobId);
            else if (!quest.AnyTownNpc)
                AddNpc(quest.OfferNpcId);
            return;
        }
        if (entry.StepIndex < 0 || entry.StepIndex >= quest.Steps.Count)
            return;
        var step = quest.Steps[entry.StepIndex];
        if (step.Type == QuestStepType.KillMobs)
            AddMobs(step.TargetId);
        else if (step.Type == QuestStepType.TalkTo)
            AddNpc(step.TargetId);
        else if (step.Type == QuestStepType.CollectItem)
            foreach (var gather in quest.GatherLines)
                if (gather.ItemId == step.TargetId)
                    AddMobs(gather.MobId);
    }

    private void AddNpc(string? id)
    {
        foreach (var npc in WorldMap.Npcs)
            if (npc.Id == id)
            {
                places.Add(new(new(npc.X, npc.Y), Arrived));
                return;
            }
    }

    private void AddMobs(string? id)
    {
        foreach (var zone in WorldMap.SpawnZones)
            if (zone.MobTypes.Contains(id) || zone.DedicatedSpawns.Any(spawn => spawn.MobId == id))
                places.Add(new(new(zone.X, zone.Y), Math.Max(Arrived, zone.Radius)));
    }

    // Flat, pointing to +z.
    private static Mesh MakeMesh()
    {
        Vector3[] corners =
        [
            new(-0.09f, 0, -0.45f), new(0.09f, 0, -0.45f), new(0.09f, 0, 0.08f), new(-0.09f, 0, 0.08f),
            new(-0.28f, 0, 0.08f), new(0.28f, 0, 0.08f), new(0, 0, 0.5f),
        ];
        return new("QuestArrow", corners, [0, 3, 2, 0, 2, 1, 4, 6, 5]);
    }
}
