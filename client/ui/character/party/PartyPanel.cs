using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The members of the party, at the left edge until the player drags them elsewhere.</summary>
internal sealed class PartyPanel : Element
{
    private const float HeaderWidth = 150, HeaderHeight = 30, HeaderGap = 4, MemberGap = 6;

    private static readonly Vector2 Usual = new(12, -230);

    private readonly GameBoot boot;
    private readonly PartyLook look;
    private readonly PartyMenu menu;
    private readonly PartyEffectInfo info;
    private readonly IconLibrary icons;
    private readonly Button header;
    private readonly Element rows;
    private readonly List<PartyPlate> plates = [];
    private Seen<(PartyMemberDto[] Party, Guid? Target, int Look, int Icons, float PixelsPerUnit)> seen;
    private readonly OwnPlace place;

    public PartyPanel(GameUi ui, PartyLook look, PartyMenu menu, Action openOptions) : base("Party")
    {
        (boot, this.look, this.menu, icons) = (ui.Boot, look, menu, ui.Icons);
        ui.Hud.Layout.Party = this;
        info = new(ui);
        this.Place(Anchor.TopLeft, Usual, new(HeaderWidth, HeaderHeight));
        place = new(this);
        Visible = false;
        header = UiKit.TextButton(this, "", openOptions, 14).Place(Anchor.TopLeft, default, new(HeaderWidth, HeaderHeight));
        rows = Add(new Element("Rows")).Place(Anchor.TopLeft, new(0, -HeaderHeight - HeaderGap), default);
        // Whatever part of the party is dragged, all of it moves.
        _ = new DragMove(this, this);
    }

    /// <summary>The player has not dragged it elsewhere.</summary>
    public bool IsInPlace => place.IsKept;

    public void Suggest(Vector2 position) => place.Suggest(position);

    /// <summary>Runs every frame, also while there is no party.</summary>
    public void Refresh()
    {
        var party = boot.Social.Party;
        Visible = party.Length > 0;
        if (!Visible)
        {
            if (menu.Visible)
                menu.Close();
            return;
        }
        if (seen.Changed((party, boot.Target.TargetId, look.Revision, icons.Revision, Parent!.PixelsPerUnit)))
            LayOut(party);
    }

    private void LayOut(PartyMemberDto[] party)
    {
        UiKit.SetButtonText(header, $"Party {party.Length}   options");
        var scale = look.Small ? 0.5f : 1;
        var (width, height) = (0f, 0f);
        for (var i = 0; i < party.Length; i++)
        {
            var plate = PlateAt(i);
            plate.Visible = true;
            var own = plate.Show(party[i], party[i].Id == boot.Target.TargetId, look.View, Parent!.PixelsPerUnit * scale);
            width = plate.FullWidth;
            plate.Place(Anchor.TopLeft, new(0, -height), new(width, own));
            height += own + MemberGap;
        }
        for (var i = party.Length; i < plates.Count; i++)
            plates[i].Visible = false;
        rows.Scale = new(scale);
        rows.Size(width, height);
        this.Size(Math.Max(HeaderWidth, width * scale), height * scale + HeaderHeight + HeaderGap);
    }

    private PartyPlate PlateAt(int index)
    {
        while (plates.Count <= index)
            plates.Add(rows.Add(new PartyPlate(icons)
            {
                Tapped = plate => boot.Target.TargetId = plate.Member!.Id,
                Held = menu.Open,
                EffectMade = info.Connect,
            }));
        return plates[index];
    }
}
