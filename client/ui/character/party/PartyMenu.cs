/*
 * Offers the actions for one party member in a small menu beside that member's plate. Open
 * rebuilds the buttons for the member and the player's own role, sizes and places the menu, then
 * opens it as a window of GameUi. Behind it lies a nearly invisible scrim over the whole World
 * element, which closes the menu on a click and follows the menu's visibility at each update.
 */
using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>What can be done with a member of the party. A click anywhere else closes it.</summary>
internal sealed class PartyMenu : Box
{
    private const float MenuWidth = 200, RowStep = 50, Top = 34, Margin = 4;

    private readonly GameUi ui;
    private readonly GameBoot boot;
    private readonly Box scrim;
    private readonly Label title;
    private readonly Element buttons;

    public PartyMenu(GameUi ui) : base("PartyMenu")
    {
        (this.ui, boot) = (ui, ui.Boot);
        scrim = UiKit.Box(ui.World, "PartyMenuScrim", Color.Black.WithAlpha(0.001f)).Stretch();
        scrim.On(PointerKind.Click, _ => Close());
        scrim.On(PointerKind.Down, _ => { });
        scrim.Visible = Visible = false;
        var inner = UiKit.FramePanel(this);
        UiKit.MakeOpaque(this);
        FadeIn.Add(this);
        title = UiKit.Label(inner, "", 15, UiKit.Accent, TextAlign.MiddleLeft).Place(Anchor.TopLeft, new(10, -6), new(180, 24));
        title.Wrap = false;
        title.Overflow = TextOverflow.Ellipsis;
        buttons = inner.Add(new Element("Buttons")).Stretch(top: Top);
        // The back key closes the menu alone.
        ui.World.Updated += () => scrim.Visible = Visible;
    }

    public void Open(PartyPlate plate)
    {
        if (plate.Member is not { } member)
            return;
        buttons.Clear();
        // The player's own plate offers only leaving, even to the leader. Others can be acted on
        // only by the leader; for anyone else no button is made and Open stops below.
        if (member.Id == boot.Session.SelfId)
            Add("Leave party", boot.Party.PartyLeave);
        else if (boot.Social.FindMember(boot.Session.SelfId) is { IsLeader: true })
        {
            Add("Make leader", () => boot.Party.PartyChangeLeader(member.Id));
            Add("Kick", () => boot.Party.PartyKick(member.Id));
        }
        if (buttons.Children.Count == 0)
            return;
        title.Text = Markup.Literal(member.Name);
        // Two buttons need 2 * 50 + 34 + 4 = 138 units.
        PlaceBeside(plate.Plate, buttons.Children.Count * RowStep + Top + Margin);
        scrim.Visible = true;
        // Raised before the menu is opened, so that it does not end up covering the menu.
        scrim.MoveToFront();
        ui.OpenWindow(this);
    }

    public void Close() => ui.CloseWindow(this);

    /// <summary>
    /// The new button is already among the children when its place is worked out: the first gets
    /// -50 + 50 = 0, the second -50. Open must therefore clear the old buttons first.
    /// </summary>
    private void Add(string label, Action act) => UiKit.TextButton(buttons, label, () =>
    {
        Close();
        act();
    }, 16).Place(Anchor.Top, new(0, -RowStep * buttons.Children.Count + RowStep), new(180, 44));

    // Right of the plate, but never over the edge of the screen.
    private void PlaceBeside(Element plate, float height)
    {
        // The plate and the menu have different parents, so the corner goes through screen
        // coordinates into those of the menu's parent.
        var corner = Vector2.Transform(new(plate.Rect.Right, plate.Rect.Top), plate.ToScreen);
        Parent!.TryFromScreen(corner, out var at);
        var room = Parent.Rect;
        // Y grows upwards and the menu hangs from its top left corner. With the right edge at
        // 1280, x is at most 1280 - 4 - 200 = 1076; a menu 138 high keeps its top at least 142
        // above the lower edge.
        this.Place(Parent.Pivot, Anchor.TopLeft,
            new(Math.Min(at.X + 6, room.Right - Margin - MenuWidth), Math.Max(at.Y, room.Y + Margin + height)), new(MenuWidth, height));
    }
}
