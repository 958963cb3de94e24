/*
 * Edits how the automatic hunt searches, heals and picks its targets. Each opening raises a
 * counter that serves as Revision, and Refresh then copies the stored configuration into the
 * controls through Fill. Reset uses the same Fill with fixed defaults, and Save reads the controls
 * back into a copy of the configuration and sends it. The switch for the ring is apart from this:
 * it writes to FarmView at once and is no part of the configuration.
 */
using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>Where and how the character hunts by itself.</summary>
internal sealed class AutoFarmWindow(HuntState hunt, HuntCommands huntCommands, ClientLog log, FarmView view) : Window("AutoFarm", "Auto Farm", 660, 640)
{
    /// <summary>
    /// The width of the switch in front of a threshold and the space after it. The range slider is
    /// shifted by their sum.
    /// </summary>
    private const float OnOffWidth = 64, Gap = 14;

    private Column body = null!;
    private Slider range = null!, healBelow = null!, restoreBelow = null!;
    private OnOffButton keepsPosition = null!, showsRange = null!, cyclic = null!, heals = null!, restores = null!, assists = null!;
    private OnOffButton normal = null!, elite = null!, boss = null!;
    private int openings;

    // The controls are filled at each opening, so changes that were not saved are gone.
    protected override int Revision => openings;

    public override void Opened() => openings++;

    protected override void Build()
    {
        body = Body(spacing: 10, margin: 18);
        range = UiKit.SliderRow(body, "search range", 200, 2000, 1000, "0", null);
        range.Parent!.High(26);
        // This slider has no switch before it, so it moves right by 64 + 14 = 78 units.
        range.Position += new Vector2(OnOffWidth + Gap, 0);   // in line with the thresholds below
        keepsPosition = Option("Keep position", "on = a fixed circle where you started; off = it follows you");
        // The only option with a callback. Neither Save nor Reset touches it.
        showsRange = Option("Show range", "a ring on the ground while the hunt runs; holds at once", on => view.ShowsRange = on);

        Heading("Skill chain — heals, MP, buffs, then attacks:");
        cyclic = Option("Cyclic order", "on = 1-2-3-4-1...  off = back to the top each time (1-2-1-3)");
        (heals, healBelow) = Threshold("heal below HP%", 70);
        (restores, restoreBelow) = Threshold("restore below MP%", 60);
        assists = Option("Assist party leader", "only attack the party leader's target; idle if he has none");

        Heading("Engage which ranks:");
        var ranks = body.Add(new Row(10));
        normal = Rank(ranks, "Normal mobs");
        elite = Rank(ranks, "Elite mobs");
        boss = Rank(ranks, "Boss mobs");
        HuntFooter.AddTo(this, Reset, Save);
    }

    protected override void Refresh()
    {
        // The configuration is read at each refresh and not kept, so the controls start from what
        // is stored at that moment.
        var config = hunt.Config;
        Fill(config.FarmRange, config.StaticSpot, config.CyclicOrder, config.AssistPartyLeader, config.HealThresholdPct, config.MpThresholdPct,
            config.AttackNormal, config.AttackElite, config.AttackBoss);
        showsRange.On = view.ShowsRange;
    }

    /// <summary>
    /// Changes the controls only; the defaults are not sent until Save. The numbers match the
    /// starting values of the sliders in Build.
    /// </summary>
    private void Reset() => Fill(1000, fixedSpot: false, inTurn: false, assist: false, healAt: 70, restoreAt: 60, normals: true, elites: false, bosses: false);

    /// <summary>
    /// A threshold of 0 means off. The slider then shows its usual value instead of its lowest:
    /// healAt 0 gives off and 70, while healAt 5 gives on and 10. The limits repeat those of the
    /// sliders in Build and Threshold and have to change with them.
    /// </summary>
    private void Fill(int reach, bool fixedSpot, bool inTurn, bool assist, int healAt, int restoreAt, bool normals, bool elites, bool bosses)
    {
        // A stored reach outside the slider's limits is shown at the nearest one, and Save sends
        // that: 2500 becomes 2000.
        range.Value = Math.Clamp(reach, 200, 2000);
        (keepsPosition.On, cyclic.On, assists.On) = (fixedSpot, inTurn, assist);
        (heals.On, healBelow.Value) = (healAt > 0, healAt > 0 ? Math.Clamp(healAt, 10, 100) : 70);
        (restores.On, restoreBelow.Value) = (restoreAt > 0, restoreAt > 0 ? Math.Clamp(restoreAt, 10, 100) : 60);
        (normal.On, elite.On, boss.On) = (normals, elites, bosses);
    }

    private void Save()
    {
        // Starting from the current configuration keeps the fields that this window does not show,
        // such as the potions and buffs of AutoPotionsWindow. A threshold that is switched off is
        // sent as 0, so its slider position is not kept: off at 40 comes back as off at the usual
        // value.
        var sent = huntCommands.PushAutoConfig(hunt.Config with
        {
            FarmRange = HuntFooter.Whole(range),
            StaticSpot = keepsPosition.On,
            CyclicOrder = cyclic.On,
            AssistPartyLeader = assists.On,
            HealThresholdPct = heals.On ? HuntFooter.Whole(healBelow) : 0,
            MpThresholdPct = restores.On ? HuntFooter.Whole(restoreBelow) : 0,
            AttackNormal = normal.On,
            AttackElite = elite.On,
            AttackBoss = boss.On,
        });
        // The message depends on what PushAutoConfig returns, so nothing is reported as saved when
        // it gives false.
        if (sent)
            log.Info("Auto-farm settings saved.");
    }

    private void Heading(string text) => body.Add(new Label(text, 15, UiKit.Accent) { Margin = new(0, 8, 0, 0) });

    /// <summary>
    /// Without a callback, the switch has no effect until Save reads it.
    /// </summary>
    private OnOffButton Option(string name, string hint, Action<bool>? changed = null)
    {
        var row = body.Add(new Row(Gap)).High(38);
        var option = new OnOffButton(row, name + ":  ", changed: changed);
        option.Button.Wide(240);
        row.Add(new Label(hint, 13, UiKit.TextDim) { Align = Engine.Align.Center }).Flexible();
        return option;
    }

    /// <summary>
    /// Returns the switch and the slider separately, because Save joins them into one number and
    /// Fill splits that number again.
    /// </summary>
    private (OnOffButton, Slider) Threshold(string title, int usual)
    {
        var row = body.Add(new Row(Gap)).High(38);
        var button = new OnOffButton(row);
        button.Button.Wide(OnOffWidth);
        var slider = UiKit.SliderRow(row, title, 10, 100, usual, "0", null);
        // SliderRow returns the slider itself, so the size is set on its parent, which holds the
        // title as well.
        slider.Parent!.Size(540, 26).Align = Engine.Align.Center;
        return (button, slider);
    }

    private static OnOffButton Rank(Row row, string name)
    {
        var rank = new OnOffButton(row, name + ":  ");
        rank.Button.High(38).Flexible();
        return rank;
    }
}
