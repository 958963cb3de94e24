/*
 * Collects name, race, class, body, hair and skin for a new character and shows the figure beside
 * them. Each choice button steps its own value and then calls Refresh, which writes all captions
 * anew and hands the whole set to the preview. Create sends the same values to the roster and
 * closes the form. UpdatePreview must be called from outside every frame, as AccountScreens does,
 * or the figure is never switched on.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Names and dresses a new character. The choices stay from one opening to the next.</summary>
internal sealed class CreateForm : Box
{
    /// <summary>
    /// The buttons step through these in this order, and race and baseClass are positions in them,
    /// not enum values.
    /// </summary>
    private static readonly Race[] Races = [Race.Human, Race.Elf, Race.Demon];
    private static readonly BaseClass[] Classes = [BaseClass.Fighter, BaseClass.Mage];

    private readonly GameUi ui;
    private readonly GameBoot boot;
    private readonly CharacterPreview? preview;
    private readonly Box image;
    private readonly TextField name;
    private readonly Button raceButton, classButton, genderButton, hairButton, hairColorButton, skinButton;
    /// <summary>
    /// All are indexes that wrap round by modulo: with three races, 2 is followed by 0. The
    /// starting values must lie within the lists that Refresh reads.
    /// </summary>
    private int race, baseClass, hair, hairColor = 1, skin = 2;
    private Gender gender = Gender.Male;
    /// <summary>
    /// What the preview was last told; false agrees with the SetVisible(false) in the constructor.
    /// </summary>
    private bool previewed;

    public CreateForm(GameUi ui) : base("CreateForm")
    {
        (this.ui, boot) = (ui, ui.Boot);
        var inner = UiKit.FramePanel(this);
        UiKit.MakeOpaque(this);   // the list lies behind it
        this.Place(Anchor.Center, default, new(800, 476));
        Visible = false;
        FadeIn.Add(this);

        UiKit.Label(inner, "New character", 24).Place(Anchor.TopLeft, new(20, -14), new(300, 34));
        name = UiKit.InputField(inner, "name").Place(Anchor.TopLeft, new(20, -60), new(478, 46));
        name.Submitted += _ => Create();
        raceButton = Choice(20, -116, () => race = (race + 1) % Races.Length);
        classButton = Choice(266, -116, () => baseClass = (baseClass + 1) % Classes.Length);
        // The hair index stays when the body changes, so the names for both genders need an entry
        // at each index below HairStyles.
        genderButton = Choice(20, -172, () => gender = gender == Gender.Male ? Gender.Female : Gender.Male);
        hairButton = Choice(266, -172, () => hair = (hair + 1) % Appearance.HairStyles);
        hairColorButton = Choice(20, -228, () => hairColor = (hairColor + 1) % Appearance.HairColors);
        skinButton = Choice(266, -228, () => skin = (skin + 1) % Appearance.SkinTones);
        // The tree is looked up at the click and opens for the race and class chosen at that
        // moment; if there is no such window, nothing happens.
        UiKit.TextButton(inner, "See the skill tree", () => ui.Find<SkillTreeWindow>()?.Open(Races[race], Classes[baseClass], 0, 0))
            .Place(Anchor.TopLeft, new(20, -284), new(478, 46));
        UiKit.TextButton(inner, "Create", Create).Place(Anchor.BottomLeft, new(20, 20), new(232, 50));
        UiKit.TextButton(inner, "Cancel", () => Show(false)).Place(Anchor.BottomLeft, new(266, 20), new(232, 50));

        image = UiKit.Box(inner, "Preview", Color.White).Place(Anchor.TopLeft, new(516, -14), new(264, 442));
        image.Radius = 6;
        image.Border = 1;
        image.BorderColor = UiKit.Border.WithAlpha(0.5f);
        // Stays unpainted until the preview reports through the callback in Refresh that it has
        // something to show. Without a scene there is no preview and the frame stays empty.
        image.Painted = false;
        if (ui.Parts.Scene is { } scene)
        {
            // Sharp on large screens too.
            var detail = Math.Max(1, ui.Ui.Height / 1080f);
            // 396 × 663 is one and a half times the image's 264 × 442, so the figure keeps its
            // proportions. On a height of 2160 detail is 2 and the texture 792 × 1326; below 1080
            // it does not shrink.
            preview = CharacterPreview.Create(scene, ui.Parts.Assets, (int)(396 * detail), (int)(663 * detail));
            preview.TurnWith(image);
            preview.SetVisible(false);
            image.Texture = preview.Texture;
        }
        // Only now do the buttons and the preview exist; this gives the buttons their first
        // captions.
        Refresh();

        // The caption is left empty because Refresh writes it. The value must change before
        // Refresh reads it.
        Button Choice(float x, float y, Action next) => UiKit.TextButton(inner, "", () =>
        {
            next();
            Refresh();
        }).Place(Anchor.TopLeft, new(x, y), new(232, 46));
    }

    /// <summary>The back key closes the form too.</summary>
    public void Show(bool show)
    {
        if (!show)
        {
            ui.CloseWindow(this);
            return;
        }
        ui.OpenWindow(this);
        preview?.ResetTurn();
        name.Text = "";
        name.Focus();
    }

    /// <summary>Once a frame: the figure is only filmed while it can be seen.</summary>
    public void UpdatePreview()
    {
        // Looks at the whole chain of parents, so the preview also stops when the character list
        // around an open form is hidden. Show alone would not notice that.
        if (preview == null || previewed == VisibleInTree)
            return;
        previewed = VisibleInTree;
        preview.SetVisible(previewed);
    }

    private void Refresh()
    {
        UiKit.SetButtonText(raceButton, $"Race: {Races[race]}");
        UiKit.SetButtonText(classButton, $"Class: {Classes[baseClass]}");
        UiKit.SetButtonText(genderButton, $"Body: {gender}");
        UiKit.SetButtonText(hairButton, "Hair: " + Appearance.HairStyleNames(gender)[hair]);
        UiKit.SetButtonText(hairColorButton, "Colour: " + Appearance.HairColorNames[hairColor]);
        UiKit.SetButtonText(skinButton, "Skin: " + Appearance.SkinToneNames[skin]);
        preview?.Show(Races[race], Classes[baseClass], gender, hair, hairColor, skin, shown => image.Painted = shown);
    }

    // The answer comes to the list behind: closed at once, whatever it is.
    private void Create()
    {
        // Both the button and the Enter key in the name field come here, and the name goes out as
        // typed.
        _ = boot.Roster.Create(name.Text, Races[race], Classes[baseClass], gender, hair, hairColor, skin);
        Show(false);
    }
}
