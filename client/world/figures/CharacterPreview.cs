using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>
/// A small stage far below the world with one figure on a turntable, filmed into <see cref="Texture"/>.
/// Show the texture in a <see cref="Box"/> and let <see cref="TurnWith"/> turn the figure.
/// </summary>
internal sealed class CharacterPreview : Component
{
    /// <summary>The turntable's angle, in degrees, at which the figure looks to the camera, a little to the side.</summary>
    public const float FrontYaw = 160;

    private static readonly Vector3 StageOrigin = new(0, -5000, 0);

    private readonly ModelLibrary models;
    private readonly HeldWeapons weapons;
    private Node turntable = null!, camera = null!;
    private Node? model;
    private int request;
    private bool visible = true;

    private CharacterPreview(GameAssets assets, int width, int height)
    {
        models = new(assets);
        weapons = new(assets);
        Texture = new(width, height);
    }

    public RenderTexture Texture { get; }
    public float Yaw { get; private set; } = FrontYaw;

    /// <param name="width">In pixels, like the height.</param>
    public static CharacterPreview Create(Scene scene, GameAssets assets, int width, int height)
    {
        var stage = scene.Add("CharacterPreview");
        // Several stages stand side by side, out of each other's sight.
        stage.Position = StageOrigin + new Vector3(20 * scene.Root.Children.Count(node => node.Name == stage.Name), 0, 0);
        return stage.Add(new CharacterPreview(assets, width, height));
    }

    /// <summary>Replaces the figure as soon as its model is loaded. Only the last of several calls counts.</summary>
    /// <param name="shown">Learns whether there is a figure now.</param>
    public void Show(Race race, BaseClass baseClass, Gender gender, int hair, int hairColor, int skin, Action<bool>? shown = null)
    {
        var number = ++request;
        models.LoadPlayerModel(race, baseClass, gender, loaded =>
        {
            if (!IsAlive || number != request)
                return;
            model?.Destroy();
            model = loaded?.Instantiate(turntable);
            if (model != null)
            {
                // Models look along the stage's depth, towards the camera, when the turntable shows its back.
                model.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);
                CharacterLook.KeepClothes(model, baseClass);
                CharacterLook.Apply(model, race, gender, hair, hairColor, skin);
                CharacterLook.Dress(model, armored: true);
                Arm(model.Get<Animator>(), baseClass);
            }
            shown?.Invoke(model != null);
        });
    }

    public void Turn(float degrees)
    {
        Yaw = ((Yaw + degrees) % 360 + 360) % 360;
        turntable.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, Yaw * MathF.PI / 180);
    }

    public void ResetTurn() => Turn(FrontYaw - Yaw);

    /// <summary>A hidden preview costs nothing and keeps its figure.</summary>
    public void SetVisible(bool on)
    {
        visible = on;
        camera.Active = turntable.Active = visible;
    }

    /// <summary>Dragging across the whole element turns the figure by half a turn.</summary>
    public void TurnWith(Element image)
    {
        image.CatchesInput = true;
        image.On(PointerKind.Drag, e => Turn(-180 * e.Delta.X / MathF.Max(image.Width * image.PixelsPerUnit, 1)));
    }

    protected override void OnCreate()
    {
        turntable = Node.AddChild("Turntable");
        ResetTurn();
        var light = new Light { Colour = default, Ambient = new(0.05f) };
        light.Points.Add(new(Node.Position + new Vector3(-1.8f, 2.6f, 2.6f), new(1, 0.95f, 0.88f), 14, 8));
        light.Points.Add(new(Node.Position + new Vector3(2.2f, 1.2f, 2.4f), new(0.75f, 0.82f, 1), 6, 8));
        light.Points.Add(new(Node.Position + new Vector3(0.6f, 2.2f, -2.2f), Color.White, 6, 8));
        camera = Node.AddChild("PreviewCamera");
        camera.Rotation = Quaternion.CreateFromYawPitchRoll(MathF.PI, 4 * MathF.PI / 180, 0);
        camera.Position = new Vector3(0, 1.12f, 0) - camera.Forward * 5;   // a raised staff reaches far up
        camera.Add(new Camera
        {
            Target = Texture, Light = light, Background = new(0.1f, 0.11f, 0.13f), ShowsSky = false, FieldOfView = 30, Near = 0.3f, Far = 15,
        });
    }

    protected override void OnDestroy() => Texture.Dispose();

    private void Arm(Animator? figure, BaseClass baseClass)
    {
        if (figure == null)
            return;
        figure.AlwaysMoves = true;
        var mage = baseClass == BaseClass.Mage;
        weapons.Dress(figure, mage ? WeaponType.TwoHandedBlunt : WeaponType.Sword, magic: mage, shield: false);
    }
}
