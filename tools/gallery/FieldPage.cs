/*
 * Builds a wide field around an orbiting camera. Open adds coloured ground tiles, props, figures
 * and houses, then the light, fog and camera. From then on the components work by themselves:
 * Walker moves and turns its figure, Orbit follows the mouse, and PropField sends the props for
 * drawing each frame. The ground and the props are both cut into squares of Chunk units.
 */
using System.Numerics;
using Game.Client;
using Game.Engine;
using Game.Shared;

namespace Game.Gallery;

/// <summary>A lit field with 30,000 plants and stones and 100 figures that stand, walk, run and fight.</summary>
internal static class FieldPage
{
    private const int Props = 30_000;
    private const int Figures = 100;
    private const int Chunk = 20;
    /// <summary>
    /// The field runs from -110 to 110. Twice this must be a multiple of Chunk for the ground tiles
    /// to end at the edge: 220 / 20 gives 11 a side.
    /// </summary>
    private const float Half = 110;
    private static readonly Color[] HairColours = [new(0.24f, 0.15f, 0.09f), new(0.58f, 0.24f, 0.12f), new(1.05f, 0.85f, 0.52f), new(0.10f, 0.09f, 0.08f)];

    public static void Open(App app)
    {
        var scene = app.Scene;
        var content = new ContentFolder();
        AddGround(scene);
        AddProps(scene, content);
        AddFigures(scene, content);
        AddHouses(scene, content);
        scene.Light.Rotation = Turn(-60, 42);
        (scene.Fog.On, scene.Fog.Start, scene.Fog.End) = (true, 80, 101.5f);
        var eye = scene.Add("Camera");
        eye.Add(new Camera());
        eye.Add(new Orbit());
    }

    /// <summary>A lawn for things to stand on.</summary>
    public static Material Grass() => new(Shader.Find("Shaders/Scenery")!)
    {
        Texture = GroundPatterns.Texture, TextureArea = new(1 / GroundPatterns.Size, 1 / GroundPatterns.Size, 0, 0), Grain = 0.5f,
    };

    private static void AddGround(Scene scene)
    {
        var material = Grass();
        // One more than Chunk, because 21 points bound 20 squares of one unit; with another number
        // the tiles would leave gaps or overlap.
        const int side = 21;
        var positions = new Vector3[side * side];
        var indices = new List<int>();
        for (var i = 0; i < side * side; i++)
        {
            // Rows run towards negative z, which is why each tile is placed at z + Chunk below.
            positions[i] = new(i % side, 0, -(i / side));
            if (i % side < side - 1 && i / side < side - 1)
                indices.AddRange([i, i + 1, i + side, i + 1, i + side + 1, i + side]);
        }
        var shape = new Mesh("Ground", positions, [.. indices]);
        for (var z = -Half; z < Half; z += Chunk)
        {
            for (var x = -Half; x < Half; x += Chunk)
            {
                var colours = new uint[side * side];
                for (var i = 0; i < colours.Length; i++)
                {
                    // Colours come from the place in the world, not in the tile, so neighbours
                    // agree along their common edge and no seam shows.
                    var at = positions[i] + new Vector3(x, 0, z + Chunk);
                    var patch = MathF.Sin(at.X * 0.11f + MathF.Sin(at.Z * 0.07f) * 2) * 0.5f + 0.5f;
                    colours[i] = Color.Lerp(new(0.21f, 0.33f, 0.16f), new(0.30f, 0.40f, 0.18f), patch).Packed;
                }
                var node = scene.Add("Ground");
                node.Position = new(x, 0, z + Chunk);
                node.Add(new MeshRenderer(shape.WithColours(colours), material) { Layer = DrawLayer.Ground });
            }
        }
    }

    private static void AddProps(Scene scene, ContentFolder content)
    {
        (string Folder, float Share, float Height, float Sway)[] kinds =
        [
            ("Props/Tree", 0.012f, 4.5f, 0.012f), ("Props/Pine", 0.012f, 5.5f, 0.01f), ("Props/Bush", 0.05f, 0.8f, 0.03f),
            ("Props/Rock", 0.04f, 0.5f, 0), ("Props/Flower", 0.18f, 0.3f, 0.2f), ("Props/Grass", 0.706f, 0.32f, 0.25f),
        ];
        var random = new RandomSource(7);
        var field = scene.Add("Props").Add(new PropField());
        foreach (var kind in kinds)
        {
            var models = content.Keys<Model>(kind.Folder).Select(key => content.Load<Model>(key).Result!).ToArray();
            foreach (var model in models)
            {
                var mesh = model.Parts.First(part => part.Mesh != null).Mesh!;
                var size = kind.Height / mesh.Bounds.Size.Y;
                // The shares add up to 1, and each is split evenly among the models of its folder.
                // Fractions are dropped, so the field can hold a few less than Props.
                var places = new Matrix4x4[(int)(Props * kind.Share / models.Length)];
                for (var i = 0; i < places.Length; i++)
                {
                    var at = new Vector3(random.Range(-Half, Half), 0, random.Range(-Half, Half));
                    // Moves tall things away from the middle, where the figures are: one 6 away
                    // goes to 18, while one 4 away gets to 12.
                    if (kind.Height > 2 && at.Length() < 16)
                        at *= 3;
                    // Scale, then turn, then move: with the move any earlier, the place itself
                    // would be scaled or turned.
                    places[i] = Matrix4x4.CreateScale(size * random.Range(0.7f, 1.3f)) * Matrix4x4.CreateRotationY(random.Range(0, 6.28f)) * Matrix4x4.CreateTranslation(at);
                }
                field.Add(mesh, new Material(Shader.Lit) { Sway = kind.Sway }, places, kind.Height > 0.6f);
            }
        }
    }

    private static void AddHouses(Scene scene, ContentFolder content)
    {
        var keys = content.Keys<Model>("Buildings");
        for (var i = 0; i < keys.Count; i++)
        {
            var house = content.Load<Model>(keys[i]).Result!.Instantiate(scene.Root);
            // Spreads the houses over 110 degrees around 20, the yaw at which Orbit starts: from
            // -35 to 75. Max keeps a single house from dividing by zero, and every second one
            // stands 6 farther out.
            var way = Turn(20 - 55 + 110f * i / Math.Max(1, keys.Count - 1), 0);
            (house.Position, house.Rotation) = (Vector3.Transform(new(0, 0, 20 + i % 2 * 6), way), way * Turn(180, 0));
        }
    }

    private static void AddFigures(Scene scene, ContentFolder content)
    {
        var random = new RandomSource(3);
        Model[] models = [content.Load<Model>("Models/player").Result!, content.Load<Model>("Models/player_female").Result!];
        var weapons = new[] { "sword1h", "blunt1h", "staff" }.Select(key => content.Load<Model>("Weapons/" + key).Result!).ToArray();
        for (var i = 0; i < Figures; i++)
        {
            var walker = scene.Add("Figure");
            walker.Position = new(random.Range(-12, 12), 0, random.Range(-10, 12));
            walker.Rotation = Turn(random.Range(0, 360), 0);
            var model = models[i % 2].Instantiate(walker);
            CharacterLook.KeepClothes(model, i % 4 == 1 ? BaseClass.Mage : BaseClass.Fighter);
            foreach (var child in model.Children)
            {
                var hair = child.Name.StartsWith("Hair_");
                // Every third figure, from the first on, may show the parted hair and the others
                // the long one; other styles are hidden.
                child.Active = child.Name != "Underwear" && (!hair || child.Name == (i % 3 == 0 ? "Hair_SimpleParted" : "Hair_Long"));
                if (hair)
                    child.Get<MeshRenderer>()?.SetTint(HairColours[i % HairColours.Length]);
            }
            if (i % 4 >= 2)
                weapons[i / 4 % 3].Instantiate(model.Get<Animator>()!.Bone("grip_R")!);
            // The remainder is the mood: 0 stands, 1 walks, 2 runs, 3 fights, 25 figures of each.
            // The same remainder gives runners and fighters their weapon above.
            walker.Add(new Walker(model.Get<Animator>()!, i % 4));
        }
    }

    private static Quaternion Turn(float yaw, float pitch) => Quaternion.CreateFromYawPitchRoll(yaw * MathF.PI / 180, pitch * MathF.PI / 180, 0);

    private sealed class Orbit : Component
    {
        private float yaw = 20, pitch = 24, distance = 14;

        protected override void LateUpdate()
        {
            var input = Scene.Input;
            if (input.MouseHeld(1))
                (yaw, pitch) = (yaw + input.MouseDelta.X * 0.2f, Math.Clamp(pitch - input.MouseDelta.Y * 0.2f, 2, 89));
            // A wheel value of 1 takes a tenth off the distance, so 14 becomes 12.6; multiplying
            // makes steps small when near and large when far.
            distance = Math.Clamp(distance * MathF.Pow(0.9f, input.Wheel), 1, 60);
            // The rotation must come first, since Forward in the next line depends on it.
            Node.Rotation = Turn(yaw, pitch);
            Node.Position = new Vector3(0, 1, 0) - Node.Forward * distance;
        }
    }

    private sealed class Walker(Animator animator, int mood) : Component
    {
        protected override void Update()
        {
            animator.Speed = mood switch { 0 => 0, 1 => 0.9f, 2 => 2.5f, _ => 0 };
            Node.Position += Node.Forward * animator.Speed * Clock.Delta;
            // Turning grows with speed, so walkers and runners alike go round in circles with a
            // radius of 1 / 0.4 = 2.5.
            Node.Rotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, animator.Speed * 0.4f * Clock.Delta);
            // Waits for the last blow to end, then picks an act by counting on from Attack in the
            // enum.
            if (mood == 3 && animator.Act == Act.None)
                animator.Play(Act.Attack + Scene.Random.Index(3));
        }
    }

    private sealed class PropField : Component
    {
        private readonly List<(InstanceBuffer Buffer, Mesh Mesh, Material Material, bool Shadow, List<(int First, int Count, Bounds Bounds)> Chunks)> kinds = [];

        public void Add(Mesh mesh, Material material, Matrix4x4[] places, bool shadow)
        {
            var buffer = new InstanceBuffer(places.Length);
            var chunks = new List<(int, int, Bounds)>();
            var first = 0;
            // M41 and M43 hold x and z. Floor sends -5 to square -1, where cutting off the
            // fraction would put it into square 0 together with 5.
            foreach (var chunk in places.GroupBy(place => (MathF.Floor(place.M41 / Chunk), MathF.Floor(place.M43 / Chunk))).OrderBy(chunk => chunk.Key))
            {
                var inside = chunk.ToArray();
                // Each square takes an unbroken run of the buffer, so a first index and a count
                // are enough to draw it; together the runs fill the buffer exactly.
                buffer.Set(first, inside);
                chunks.Add((first, inside.Length, inside.Aggregate(Bounds.Empty, (box, place) => box.Union(mesh.Bounds.Transform(place)))));
                first += inside.Length;
            }
            kinds.Add((buffer, mesh, material, shadow, chunks));
        }

        protected override void LateUpdate()
        {
            foreach (var kind in kinds)
            {
                // One call for each square, with bounds that enclose just its own props, instead
                // of one for the whole field.
                foreach (var chunk in kind.Chunks)
                    Scene.DrawInstances(kind.Buffer, kind.Mesh, 0, kind.Material, chunk.First, chunk.Count, chunk.Bounds, kind.Shadow);
            }
        }
    }
}
