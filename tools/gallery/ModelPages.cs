/*
 * Lines up models on a plain green ground so that they can be compared. Each page first calls
 * Stage for ground, light, camera and a content folder, then puts models in rows with Place, or
 * with Body when hair, clothes and weapons have to be chosen. Moves also attaches an Actor, which
 * keeps one body in one state. In the option lists, entries with an equals sign are settings and
 * the others are model names.
 */
using System.Numerics;
using Game.Client;
using Game.Engine;
using Game.Shared;

namespace Game.Gallery;

/// <summary>Sheets of everything that the content build models: bodies, their movements, weapons in hand, buildings and scenery.</summary>
internal static class ModelPages
{
    /// <summary>
    /// Body picks by number modulo the length, and the names are also keys under Weapons/.
    /// </summary>
    private static readonly string[] Weapons = ["sword1h", "staff", "bow", "blunt1h", "sword2h", "wand", "dagger", "blunt2h"];

    /// <summary>Every body at rest; who can hold things holds each weapon in turn.</summary>
    public static void Bodies(App app)
    {
        const int columns = 12;
        var content = Stage(app, 130, 34, 7.4f);
        var keys = content.Keys<Model>("Models");
        // Index of the last row: 25 models give 24 / 12 = 2, so rows 0 to 2. Half of it centres
        // the rows, the first one farthest from the camera.
        var last = (keys.Count - 1) / columns;
        for (var i = 0; i < keys.Count; i++)
            Body(app.Scene, content, keys[i], new((i % columns - (columns - 1) / 2f) * 2.35f, 0, (last / 2f - i / columns) * 4.2f), i);
    }

    /// <summary>
    /// One body a row; across: standing, walking, running, the three attacks, casting, dead. Options: pitch=38 turn=180,
    /// and names of models to see only those, from close by.
    /// </summary>
    public static Action<App> Moves(IReadOnlyList<string> options) => app =>
    {
        string[] keys = [.. options.Where(option => !option.Contains('='))];
        if (keys.Length == 0)
            keys = ["player", "player_female", "mob_humanoid", "mob_undead", "mob_demon", "mob_angel", "mob_plant", "mob_magiccreature", "mob_animal", "mob_insect", "mob_dragon"];
        // Widens the view with the number of rows, so that they fill the picture at distance 50:
        // eleven rows need about 27.5 degrees, a single one about 4.
        var content = Stage(app, 50, Number(options, "pitch", 38), 2 * MathF.Atan((keys.Length * 1.05f + 0.7f) / 50) * 180 / MathF.PI);
        for (var row = 0; row < keys.Length; row++)
            for (var state = 0; state < 8; state++)
            {
                // The row is also the body's number, so all eight columns show the same clothes
                // and weapon and differ only in movement.
                var animator = Body(app.Scene, content, "Models/" + keys[row], new((state - 3.5f) * (keys.Length > 6 ? 3 : 2.3f), 0, ((keys.Length - 1) / 2f - row) * 2.7f), row, Number(options, "turn", 180));
                // Body returns null for a model without an animator; that one simply stands still.
                animator?.Node.Add(new Actor(animator, state));
            }
    };

    /// <summary>All buildings, or those named from eight sides. Options: pitch=36 distance=110.</summary>
    public static Action<App> Buildings(IReadOnlyList<string> options) => app =>
    {
        string[] names = [.. options.Where(option => !option.Contains('='))];
        var (pitch, distance) = (Number(options, "pitch", 36), Number(options, "distance", 110));
        if (names.Length == 0)
        {
            var content = Stage(app, distance, pitch);
            var keys = content.Keys<Model>("Buildings");
            // Four buildings a row, 9.5 apart; rows start at depth 13 and come 13 nearer each
            // time.
            for (var i = 0; i < keys.Count; i++)
                Place(app.Scene, content, keys[i], new((i % 4 - 1.5f) * 9.5f, 0, (1 - i / 4) * 13), 200, 1);
            return;
        }
        // Keeps a height of 42 in view at any distance, about 21.6 degrees at 110, so the distance
        // option changes the perspective but hardly the size.
        var folder = Stage(app, distance, pitch, 2 * MathF.Atan(42 / 2 / distance) * 180 / MathF.PI);
        // A low camera squeezes depth, so rows move apart as the pitch falls: 17 at 36 degrees,
        // and at most about 33, where the limit of 0.3 stops the growth.
        var deep = 10 / MathF.Max(MathF.Sin(pitch * MathF.PI / 180), 0.3f);
        // Eight columns turn the same building by 45 degrees each, starting at 180.
        for (var row = 0; row < names.Length; row++)
            for (var side = 0; side < 8; side++)
                Place(app.Scene, folder, "Buildings/" + names[row], new((side - 3.5f) * 9, 0, ((names.Length - 1) / 2f - row) * deep), 180 + side * 45, 1);
    };

    public static void Scenery(App app)
    {
        var content = Stage(app, 58, 30);
        (string Kind, float Height)[] kinds = [("Tree", 4.2f), ("Pine", 4.8f), ("TwistedTree", 4), ("DeadTree", 3.4f), ("Bush", 1), ("Rock", 0.9f), ("Grass", 0.55f), ("DryGrass", 0.55f), ("Flower", 0.45f)];
        // Rows start at the back with the trees and come nearer, each step following the height of
        // the kind just placed, but never under 1.2, so that grass rows stay apart.
        var z = 9f;
        foreach (var (kind, height) in kinds)
        {
            var keys = content.Keys<Model>("Props/" + kind);
            // The height is passed as the scale, so it is the true height only for a model one
            // unit tall.
            for (var i = 0; i < keys.Count; i++)
                Place(app.Scene, content, keys[i], new((i - (keys.Count - 1) / 2f) * MathF.Max(height * 0.85f, 1.3f), 0, z), 20, height);
            z -= MathF.Max(height * 0.85f, 1.2f);
        }
    }

    private static float Number(IReadOnlyList<string> options, string name, float fallback) => options.FirstOrDefault(option => option.StartsWith(name + "=")) is { } found
        ? float.Parse(found[(name.Length + 1)..], System.Globalization.CultureInfo.InvariantCulture) : fallback;

    /// <summary>
    /// Returns the animator, or null if the model has none. The number varies the look: turns of
    /// -14, 0 or 14 degrees, mage clothes on even and fighter clothes on odd numbers, three hair
    /// colours and eight weapons.
    /// </summary>
    private static Animator? Body(Scene scene, ContentFolder content, string key, Vector3 at, int number, float turn = 180)
    {
        var model = Place(scene, content, key, at, turn + number % 3 * 14 - 14, 0.9f);
        CharacterLook.KeepClothes(model, number % 2 == 0 ? BaseClass.Mage : BaseClass.Fighter);
        var animator = model.Get<Animator>();
        foreach (var child in model.Children)
        {
            // Hides underwear and each hair style but one, which depends on whether the key
            // contains "female".
            if (child.Name.StartsWith("Hair_") && child.Name != (key.Contains("female") ? "Hair_Long" : "Hair_SimpleParted") || child.Name == "Underwear")
                child.Active = false;
            if (child.Get<MeshRenderer>() is { } renderer && renderer.Material().Name.StartsWith("MI_Hair"))
                renderer.SetTint(number % 3 == 0 ? new(0.58f, 0.24f, 0.12f) : number % 3 == 1 ? new(0.24f, 0.15f, 0.09f) : new(1.05f, 0.85f, 0.52f));
        }
        // Weapons hang on hand bones, so only humanoid models get them; keys with "npc" stay
        // unarmed.
        if (animator is { Model.Humanoid: true } && !key.Contains("npc"))
        {
            var weapon = Weapons[number % Weapons.Length];
            content.Load<Model>("Weapons/" + weapon).Result?.Instantiate(animator.Bone("grip_R")!);
            // These two leave the left hand free for a shield.
            if (weapon is "sword1h" or "blunt1h")
                content.Load<Model>("Weapons/shield").Result?.Instantiate(animator.Bone("grip_L")!);
        }
        return animator;
    }

    /// <summary>
    /// An outer node takes position, turn and scale, so the model's own transform stays untouched.
    /// Waits for the load and returns the model, not the outer node; a missing model throws.
    /// </summary>
    public static Node Place(Scene scene, ContentFolder content, string key, Vector3 at, float turn, float scale)
    {
        var place = scene.Add(key);
        (place.Position, place.Rotation, place.Scale) = (at, Turn(turn, 0), new(scale));
        return content.Load<Model>(key).Result!.Instantiate(place);
    }

    /// <summary>
    /// To be called once, before anything is placed. The narrow default view from far away keeps
    /// perspective weak, so models at the edges look much like those in the middle.
    /// </summary>
    public static ContentFolder Stage(App app, float distance, float pitch, float fieldOfView = 20)
    {
        var scene = app.Scene;
        var ground = scene.Add("Ground");
        const float far = 80;
        var green = new Color(0.26f, 0.37f, 0.17f).Packed;
        ground.Add(new MeshRenderer(new Mesh("Ground", [new(-far, 0, -far), new(-far, 0, far), new(far, 0, far), new(far, 0, -far)], [0, 1, 2, 0, 2, 3], null, [green, green, green, green]), FieldPage.Grass()) { Layer = DrawLayer.Ground });
        scene.Light.Rotation = Turn(-40, 48);
        var eye = scene.Add("Camera");
        eye.Add(new Camera { FieldOfView = fieldOfView });
        eye.Rotation = Turn(0, pitch);
        // Steps back along the view from a point 0.8 above the origin, which keeps that point in
        // the centre; the rotation must be set before.
        eye.Position = new Vector3(0, 0.8f, 0) - eye.Forward * distance;
        return new ContentFolder();
    }

    private static Quaternion Turn(float yaw, float pitch) => Quaternion.CreateFromYawPitchRoll(yaw * MathF.PI / 180, pitch * MathF.PI / 180, 0);

    private sealed class Actor(Animator animator, int state) : Component
    {
        protected override void Update()
        {
            // Only walking and running have a speed; the other states stand.
            animator.Speed = state switch { 1 => 0.8f, 2 => 2, _ => 0 };
            animator.Dead = state == 7 && Clock.Time > 0.3;
            // Starts the attack again whenever none is playing, so it repeats. States 3, 4 and 5
            // become the three acts from Attack on, which must follow each other in the enum;
            // their first starts are 0.06 seconds apart.
            if (state is >= 3 and <= 5 && animator.Act == Act.None && Clock.Time > state * 0.06)
                animator.Play(Act.Attack + state - 3);
            if (state == 6 && animator.Act == Act.None)
                animator.FadeTo(Act.Casting, 0.1f);
        }
    }
}
