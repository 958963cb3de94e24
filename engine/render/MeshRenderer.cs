using System.Numerics;

namespace Game.Engine;

/// <summary>When an object is drawn. Things that lie on the ground only hair's breadths apart must be Flat: they are drawn in order of height.</summary>
public enum DrawLayer { Solid, Ground, Flat }

/// <summary>Shows a mesh where its node is. Disable it to hide the mesh while the object goes on living.</summary>
public sealed class MeshRenderer : Component
{
    private readonly Slot[] slots;
    private Matrix4x4 seenWorld;
    private Vector3 centre;
    private float radius;
    private float stretch = 1;
    internal InstanceData placed;

    public MeshRenderer(Mesh mesh, params ReadOnlySpan<Material> materials)
    {
        Mesh = mesh;
        slots = new Slot[mesh.Parts.Count];
        for (var i = 0; i < slots.Length; i++)
            slots[i].Material = materials[Math.Min(i, materials.Length - 1)];
    }

    public Mesh Mesh { get; }
    public int Slots => slots.Length;
    public DrawLayer Layer { get; init; }
    public bool CastsShadow { get; set; } = true;
    public bool ReceivesShadow { get; set; } = true;

    /// <summary>Below 1 the mesh is drawn see-through, whatever its materials are.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Moves the mesh's vertices with the joints of a figure.</summary>
    public Animator? Animator { get; init; }

    public Material Material(int slot = 0) => slots[slot].Material;
    public void SetMaterial(Material material, int slot = 0) => slots[slot].Material = material;

    /// <summary>Multiplies one slot's colour here only; the shared material stays as it is. Null takes it back.</summary>
    public void SetTint(Color? tint, int slot = 0) => slots[slot].Tint = tint;

    protected internal override void OnEnable() => Scene.Renderers.Add(this);
    protected internal override void OnDisable() => Scene.Renderers.Remove(this);

    internal int listIndex = -1;
    internal ref Slot SlotAt(int index) => ref slots[index];

    internal struct Slot
    {
        public Material Material;
        public Color? Tint;
        public Batch? Batch;
    }

    /// <summary>The coarsest shape that is wrong by no more than a length in the world.</summary>
    internal Mesh Level(float tolerance) => Mesh.Level(Mesh.LevelFor(tolerance / stretch));

    /// <summary>Brings the placement up to date; answers the ball around the mesh in the world.</summary>
    internal (Vector3 Centre, float Radius) Place()
    {
        var world = Node.World;
        if (world != seenWorld)
        {
            seenWorld = world;
            placed.Place(world);
            var box = Animator?.Reach ?? Mesh.Bounds;
            centre = Vector3.Transform(box.Centre, world);
            stretch = MathF.Sqrt(MathF.Max(new Vector3(world.M11, world.M12, world.M13).LengthSquared(),
                MathF.Max(new Vector3(world.M21, world.M22, world.M23).LengthSquared(), new Vector3(world.M31, world.M32, world.M33).LengthSquared())));
            radius = box.Size.Length() / 2 * stretch;
        }
        return (centre, radius);
    }
}
