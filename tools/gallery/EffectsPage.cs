/*
 * Builds a night scene that puts special cases of drawing side by side. Open lays the ground, flat
 * layers, a ring, five figures from solid to faint and a fog wall, and then a second stage far
 * below, which its own camera draws into a texture shown on a board. Figure dresses a model, Wall
 * makes the mesh for the fog, and Sparks feeds two particle pools while the scene runs.
 */
using System.Numerics;
using Game.Engine;

namespace Game.Gallery;

/// <summary>What the field does not show: night, flat layers, fading figures, glowing particles, the fog wall, a second camera's picture.</summary>
internal static class EffectsPage
{
    public static void Open(App app)
    {
        var scene = app.Scene;
        var content = new ContentFolder();
        var floor = scene.Add("Ground");
        floor.Scale = new(200, 1, 200);
        floor.Add(new MeshRenderer(Shapes.Quad.Coloured(new(0.25f, 0.36f, 0.17f)), FieldPage.Grass()) { Layer = DrawLayer.Ground });

        // Layers only a hair's breadth apart, added from top to bottom: each must lie whole on the one below.
        for (var i = 4; i >= 0; i--)
        {
            var layer = scene.Add("Layer");
            (layer.Position, layer.Scale) = (new(3 + i * 0.5f, 0.035f + i * 0.001f, 9 + i * 0.5f), new(9 - i, 1, 9 - i));
            layer.Add(new MeshRenderer(Shapes.Quad, new Material(Shader.Unlit) { Colour = i % 2 == 0 ? new(0.37f, 0.35f, 0.31f) : new(0.5f, 0.45f, 0.35f) }) { Layer = DrawLayer.Flat });
        }
        var ring = new Vector3[48];
        // The 48 points stop one short of the full turn, so the first is not repeated. The factor
        // at the end widens the circle to 1.5 and leaves the height at 0.1.
        for (var i = 0; i < ring.Length; i++)
            ring[i] = new Vector3(MathF.Cos(i * MathF.Tau / 48), 0.1f, MathF.Sin(i * MathF.Tau / 48)) * new Vector3(1.5f, 1, 1.5f);
        scene.Add("Ring").Add(new MeshRenderer(Shapes.Ribbon(ring, 0.12f, true), new Material(Shader.Unlit) { Colour = new(0.3f, 0.8f, 1, 0.6f), Transparent = true }) { Layer = DrawLayer.Flat });

        var model = content.Load<Model>("Models/player").Result!;
        // Each figure is faster and fainter than the one before: speeds 0 to 4, opacity 1 down to
        // 0.2. The last is also dead.
        for (var i = 0; i < 5; i++)
        {
            var figure = Figure(model, scene.Root);
            (figure.Position, figure.Rotation) = (new(-4 + i * 2, 0, i == 2 ? 0 : 1), Turn(180, 0));
            figure.Get<Animator>()!.Speed = i;
            var renderers = new List<MeshRenderer>();
            // Gathered before the blade is hung on, so the blade keeps its own opacity while the
            // figure fades.
            figure.Collect(renderers);
            renderers.ForEach(renderer => renderer.Opacity = 1 - i * 0.2f);
            if (i == 4)
                figure.Get<Animator>()!.Dead = true;
            var blade = figure.Get<Animator>()!.Bone("grip_R")!.AddChild("Blade");
            (blade.Position, blade.Scale) = (new(0, 0, 0.4f), new(0.05f, 0.1f, 0.8f));
            blade.Add(new MeshRenderer(Shapes.Sphere, new Material(Shader.Lit) { Colour = new(0.8f, 0.85f, 0.9f) }));
        }

        // The mesh has radius 1 and height 1, so this makes a wall of radius 40 that reaches from
        // 1 below the ground to 23 above it.
        var wall = scene.Add("FogWall");
        (wall.Position, wall.Scale) = (new(0, -1, 0), new(40, 24, 40));
        wall.Add(new MeshRenderer(Wall(), new Material(Shader.Find("Shaders/FogWall")!)) { CastsShadow = false });

        var picture = new RenderTexture(396, 663);
        var stage = scene.Add("Stage");
        // Far below the field, which is out of reach for the second camera, as that sees no
        // farther than 15. Its lights are given in world coordinates, so their heights lie near
        // -5000 too.
        stage.Position = new(0, -5000, 0);
        var shown = Figure(model, stage);
        shown.Rotation = Turn(-20, 0);
        shown.Get<Animator>()!.AlwaysMoves = true;
        var light = new Light { Ambient = new(0.05f), Colour = default };
        light.Points.Add(new(new(-1.8f, -4997.4f, 2.6f), new(1, 0.95f, 0.88f), 14, 8));
        light.Points.Add(new(new(2.2f, -4998.8f, 2.4f), new(0.75f, 0.82f, 1), 6, 8));
        light.Points.Add(new(new(0.6f, -4997.8f, -2.2f), Color.White, 6, 8));
        var eye = stage.AddChild("Camera");
        eye.Rotation = Turn(180, 4);
        // Needs the rotation set before, as Forward follows from it; stepping back 5 keeps the
        // point 1 above the stage in the middle of the picture.
        eye.Position = new Vector3(0, 1, 0) - eye.Forward * 5;
        eye.Add(new Camera { Target = picture, FieldOfView = 30, Near = 0.3f, Far = 15, Background = new(0.1f, 0.11f, 0.13f), Light = light });
        // 2.4 to 4 is nearly the shape of the texture, 396 to 663, so the picture is hardly
        // stretched.
        var board = scene.Add("Board");
        (board.Position, board.Rotation, board.Scale) = (new(-7.5f, 2.2f, 4), Turn(0, -90), new(2.4f, 1, 4));
        board.Add(new MeshRenderer(Shapes.Quad, new Material(Shader.Unlit) { Texture = picture }));

        // The fog takes its colour from the horizon, so the sky must be set first. It ends at 42,
        // just beyond the wall's radius of 40.
        scene.Light.Rotation = Turn(20, 50);
        (scene.Light.Colour, scene.Light.Ambient, scene.Light.ShadowStrength) = (new Vector3(0.45f, 0.62f, 1) * 0.2f, new(0.1f, 0.155f, 0.34f), 0.35f);
        (scene.Sky.Zenith, scene.Sky.Horizon, scene.Sky.Glow) = (new(0.03f, 0.05f, 0.12f), new(0.10f, 0.13f, 0.24f), new(0.15f, 0.2f, 0.35f));
        (scene.Fog.On, scene.Fog.Start, scene.Fog.End, scene.Fog.Colour) = (true, 25, 42, scene.Sky.Horizon);

        var camera = scene.Add("Camera");
        camera.Rotation = Turn(0, 18);
        camera.Position = new Vector3(0, 1.2f, 1) - camera.Forward * 9;
        camera.Add(new Camera());
        scene.Add("Sparks").Add(new Sparks());
    }

    private static Node Figure(Model model, Node parent)
    {
        var figure = model.Instantiate(parent);
        // && binds before ||, so this shows everything but underwear and hair, and then Hair_Long
        // as the one hair.
        foreach (var child in figure.Children)
            child.Active = !child.Name.StartsWith("Hair_") && child.Name != "Underwear" || child.Name == "Hair_Long";
        return figure;
    }

    private static Mesh Wall()
    {
        var (positions, colours, indices) = (new List<Vector3>(), new List<uint>(), new List<int>());
        // Runs to 96 inclusive: the last column lies on the first again and closes the ring, which
        // makes 97 columns of 3 points.
        for (var column = 0; column <= 96; column++)
        {
            for (var row = 0; row < 3; row++)
            {
                positions.Add(new(MathF.Cos(MathF.Tau * column / 96), row / 2f, MathF.Sin(MathF.Tau * column / 96)));
                // Full up to the middle row and clear at the top, so the wall fades out over its
                // upper half.
                colours.Add(Color.White.WithAlpha(row == 2 ? 0 : 1).Packed);
                var v = column * 3 + row;
                // The last column and the top row have no neighbour to join. From v = 0 come the
                // triangles 0, 1, 3 and 3, 1, 4.
                if (column < 96 && row < 2)
                    indices.AddRange([v, v + 1, v + 3, v + 3, v + 1, v + 4]);
            }
        }
        return new Mesh("FogWall", [.. positions], [.. indices], colours: [.. colours]);
    }

    private static Quaternion Turn(float yaw, float pitch) => Quaternion.CreateFromYawPitchRoll(yaw * MathF.PI / 180, pitch * MathF.PI / 180, 0);

    private sealed class Sparks : Component
    {
        private ParticlePool dots = null!, sparks = null!;
        private float next;

        protected override void Start()
        {
            dots = Node.Add(new ParticlePool(1500, stretched: false));
            sparks = Node.Add(new ParticlePool(800, stretched: true, drag: 5));
        }

        protected override void Update()
        {
            // The count starts at zero, so the first burst comes at once, then one about every
            // 0.15 seconds.
            next -= Clock.Delta;
            if (next > 0)
                return;
            next = 0.15f;
            for (var i = 0; i < 22; i++)
            {
                var around = Scene.Random.InDisc() * 0.45f;
                dots.Emit(new(around.X, Scene.Random.Range(0.1f, 1.2f), around.Y), new(around.X, Scene.Random.Range(0.6f, 1.4f), around.Y), Scene.Random.Range(0.18f, 0.3f), 1, new(0.4f, 1, 0.5f));
            }
            for (var i = 0; i < 20; i++)
                sparks.Emit(new(-2, 1.1f, 0.5f), Scene.Random.OnSphere() * Scene.Random.Range(2.5f, 4.5f) * 1.4f, Scene.Random.Range(0.05f, 0.09f), 0.35f, new(1, 0.55f, 0.25f));
        }
    }
}
