using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>One member of the party: name, life and mana, and the effects beside them.</summary>
internal sealed class PartyPlate : Element
{
    private const float PlateWidth = 220, PlateHeight = 50;
    private const int PerRow = 6;
    private const float EffectGap = 2, UsualEffectSide = 30, EffectPixels = 26, EffectsLeft = 225;

    private static readonly Color Border = UiKit.Border.WithAlpha(0.6f);

    private readonly IconLibrary icons;
    private readonly Box plate;
    private readonly Label title, level;
    private readonly Gauge hp, mp;
    private readonly List<BuffSquare> effects = [];
    private float effectSide = UsualEffectSide;

    public PartyPlate(IconLibrary icons) : base("Member")
    {
        this.icons = icons;
        plate = UiKit.Box(this, "Plate", UiKit.PanelLight).Place(Anchor.TopLeft, default, new(PlateWidth, PlateHeight));
        plate.Radius = 6;
        plate.Border = 1;
        plate.BorderColor = Border;
        title = UiKit.Label(plate, "", 15, align: TextAlign.MiddleLeft).Place(Anchor.TopLeft, new(8, -4), new(PlateWidth - 72, 20));
        title.Wrap = false;
        title.Overflow = TextOverflow.Ellipsis;
        level = UiKit.Label(plate, "", 14, UiKit.TextDim, TextAlign.MiddleRight).Place(Anchor.TopRight, new(-8, -4), new(52, 20));
        hp = new Gauge(plate, UiKit.Hp, 9);
        hp.Bar.Place(Anchor.TopLeft, new(8, -27), new(PlateWidth - 16, 9));
        mp = new Gauge(plate, UiKit.Mp, 9);
        mp.Bar.Place(Anchor.TopLeft, new(8, -39), new(PlateWidth - 16, 5));
        _ = new PressAndHold(plate) { OnTap = () => Tapped?.Invoke(this), OnHold = () => Held?.Invoke(this) };
    }

    public PartyMemberDto? Member { get; private set; }

    public Action<PartyPlate>? Tapped { get; init; }
    public Action<PartyPlate>? Held { get; init; }

    /// <summary>Connects a new effect square with what it does.</summary>
    public Action<PartyPlate, BuffSquare>? EffectMade { get; init; }

    /// <summary>The part that is pressed; menus open beside it.</summary>
    public Box Plate => plate;

    /// <summary>As wide as a full row of effects asks for.</summary>
    public float FullWidth => EffectsLeft + PerRow * Step;

    private float Step => effectSide + EffectGap;

    /// <param name="pixelsPerUnit">The smaller the interface, the larger the effects must be drawn to be read.</param>
    /// <returns>How high the member with all effects is.</returns>
    public float Show(PartyMemberDto member, bool targeted, PartyView view, float pixelsPerUnit)
    {
        effectSide = Math.Max(UsualEffectSide, EffectPixels / pixelsPerUnit);
        var jump = Member?.Id != member.Id;
        Member = member;
        var online = member.Status == PartyMemberStatus.Online;
        title.Text = $"{(member.IsLeader ? "<color=#FFD24A>★</color> " : "")}{(online ? "" : $"({member.Status}) ")}{Markup.Literal(member.Name)}";
        level.Text = $"Lv {member.Level}";
        title.Color = online ? UiKit.Text : UiKit.TextDim;
        plate.Color = targeted ? UiKit.TabActive : UiKit.PanelLight;
        plate.BorderColor = targeted ? UiKit.Accent : Border;
        hp.Show(member.Hp, member.MaxHp, jump);
        mp.Show(member.Mp, member.MaxMp, jump);
        var count = ShowEffects(member.Effects ?? [], view);
        return Math.Max(PlateHeight, (count + PerRow - 1) / PerRow * Step);
    }

    // Debuffs first: they are what somebody must act on.
    private int ShowEffects(BuffDto[] all, PartyView view)
    {
        var count = 0;
        if (view != PartyView.None && all.Length > 0)
        {
            var views = BuffView.Merge(all);
            if (view is PartyView.Debuffs or PartyView.All)
                Place(views.Where(effect => effect.IsAmongDebuffs));
            if (view is PartyView.Buffs or PartyView.All)
                Place(views.Where(effect => !effect.IsAmongDebuffs));
        }
        for (var i = count; i < effects.Count; i++)
            effects[i].Visible = false;
        return count;

        void Place(IEnumerable<BuffView> shown)
        {
            foreach (var effect in shown)
            {
                var square = SquareAt(count);
                square.Position = new(EffectsLeft + count % PerRow * Step, -1 - count / PerRow * Step);
                square.Scale = new(effectSide / BuffSquare.Side);
                square.Visible = true;
                square.Show(effect);
                count++;
            }
        }
    }

    private BuffSquare SquareAt(int index)
    {
        while (effects.Count <= index)
        {
            var square = Add(new BuffSquare(icons));
            effects.Add(square);
            EffectMade?.Invoke(this, square);
        }
        return effects[index];
    }
}
