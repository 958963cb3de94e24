/*
 * Builds the panels around the world view, hands each the state and commands it works with, and
 * ties their refreshes to the world's Updated event. The constructor makes panels and windows and
 * wires them; AddTopmost comes later, adds the slot menu and starts the layout pass. The
 * properties give other code the panels it has to reach.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>What surrounds the view of the world: it makes the panels and connects them.</summary>
internal sealed class HudPanels
{
    private readonly GameUi ui;

    /// <summary>
    /// ui.Hud is assigned only when this constructor has returned, so nothing built here may read
    /// it while being built.
    /// </summary>
    public HudPanels(GameUi ui)
    {
        this.ui = ui;
        var (boot, world) = (ui.Boot, ui.World);
        world.Add(new Nameplates(boot, ui.Parts.Scene)).Stretch(top: GameUi.HudLift);
        _ = new FloatingNumbers(boot.Session, boot.Combat, ui.Look, ui.Parts.Scene, world.Add(new Element("Numbers")).Stretch(top: GameUi.HudLift));

        var badge = world.Add(new StaffBadge());
        var self = world.Add(new SelfPanel(boot.Session, boot.Character, boot.Target));
        var strip = world.Add(new ExperienceStrip(boot.Session, boot.Character));
        Target = world.Add(new TargetPanel(boot, ui.Open<TargetWindow>));
        SkillBar = world.Add(new SkillBarPanel(boot, ui.Look, ui.Icons) { UseItem = ConfirmUse }).Stretch();
        CommandBar = world.Add(new CommandBar(boot.ChatLine, ui.Toggle<ChatWindow>));
        // The lambda reads Menu when clicked, so it does not matter that Menu is made two lines
        // further down.
        var actions = world.Add(new ActionBar(ui, () => ui.ToggleWindow(Menu)));
        RespawnButton.AddTo(world, boot.Session, boot.SkillCommands);
        Menu = world.Add(new MenuPanel(ui));
        // Made before the chat window, which takes it as an argument.
        var combat = new CombatLogWindow(boot.Log, ui.Parts.Preferences, SkillBar);
        var chat = ui.AddWindow(new ChatWindow(boot.Log, boot.Chat, boot.Social, ui.Parts.Preferences, combat, ui.ToggleWindow));
        ui.ExemptFromBackStack(chat);
        ui.ExemptFromBackStack(ui.AddWindow(combat));
        var cast = world.Add(new CastBar(boot.Casts, boot.SkillCommands));
        // The buff bar needs the popup in its constructor, yet the popup joins the world after the
        // bar.
        BuffPopup = new BuffPopup(world);
        Buffs = world.Add(new BuffBar(boot.Skills, boot.SkillCommands, ui.Icons, BuffPopup));
        world.Add(BuffPopup);

        ui.CommandComposed += CommandBar.Compose;
        world.Updated += new UnreadRefusals(boot.Log, chat, ui.ShowToast).Update;
        world.Updated += Target.Refresh;
        world.Updated += cast.Refresh;
        Layout = new(boot.Character, self, strip, Buffs, actions, SkillBar, Target, CommandBar, cast) { Menu = Menu, Logs = [chat, combat] };
        // Reads the TopRoom of the previous pass, because Layout.Update subscribes later and
        // handlers run in the order they were added.
        world.Updated += () => badge.Show(boot.Character.SelfState, Layout.TopRoom);
    }

    public HudLayout Layout { get; }
    public TargetPanel Target { get; }
    public SkillBarPanel SkillBar { get; }
    public CommandBar CommandBar { get; }
    public MenuPanel Menu { get; }
    public BuffBar Buffs { get; }
    public BuffPopup BuffPopup { get; }

    /// <summary>What lies above every window of the world.</summary>
    public void AddTopmost()
    {
        // Call this once, after the windows are added: a second call would add another menu and
        // run the layout twice per update.
        ui.World.Add(new SlotMenu(ui, SkillBar));
        Layout.KeepLegible();
        ui.World.Updated += Layout.Update;
    }

    /// <summary>
    /// An id for which the catalogue gives null is used without a question.
    /// </summary>
    private void ConfirmUse(string itemId, Action use) => ui.ConfirmUse(ItemCatalog.Get(itemId), use);
}
