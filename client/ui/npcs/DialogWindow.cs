using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>What the NPC that was spoken to offers, every service as a row.</summary>
internal sealed class DialogWindow : Window
{
    private readonly GameUi ui;
    private readonly GameBoot boot;
    private Label title = null!;
    private ScrollList list = null!;
    private TalkPage page = null!;
    private NpcDialog? announced;
    private Guid speaker, announcedBy;

    public DialogWindow(GameUi ui) : base("Dialog", "Talk", 660, 460)
    {
        (this.ui, boot) = (ui, ui.Boot);
        ui.World.Updated += Watch;
    }

    public override bool IsConversation => true;

    /// <summary>Whether the gatekeeper shows cities or the fields around. Kept from one to the next.</summary>
    public bool ShowsCities { get; set; }

    protected override int Revision => HashCode.Combine(boot.Talk.Dialog, boot.Character.Gold, boot.Character.ActiveClass, boot.Craft.Revision);

    protected override void Build()
    {
        title = UiKit.Label(Inner, "", 19, UiKit.Accent, TextAlign.MiddleLeft).Place(Anchor.TopLeft, new(18, -6 - UiKit.TitleBarHeight), new(600, 26));
        list = Add(new ScrollList(4)).Stretch(16, UiKit.TitleBarHeight + 38, 12, 16);
        page = new(list);
    }

    protected override void Refresh()
    {
        if (boot.Talk.Dialog is not { } dialog)
            return;
        var role = dialog.NpcRole is { Length: > 0 } ? $"   <size=15><color=#9AA3AD>({Markup.Literal(SheetText.Words(dialog.NpcRole))})</color></size>" : "";
        title.Text = Markup.Literal(dialog.NpcName) + role;
        list.Rows.Clear();
        QuestTalk.Add(page, ui, dialog);
        ClassTalk.Add(page, ui, dialog);
        ServiceTalk.Add(page, ui, dialog);
        SubclassTalk.Add(page, ui, dialog);
        TravelTalk.Add(page, ui, dialog, this);
        BlessingTalk.Add(page, ui, dialog);
        UnlearnTalk.Add(page, ui, dialog);
        if (list.Rows.Children.Count == 0)
            page.Note("Nothing to discuss right now.");
        list.Refit(toTop: speaker != boot.Talk.NpcId);
        speaker = boot.Talk.NpcId;
    }

    // The dialog of another NPC opens in front; what the same one has to say anew only shows. The talk ends when the player has
    // closed this window and all that were opened from it.
    private void Watch()
    {
        var (dialog, npc) = (boot.Talk.Dialog, boot.Talk.NpcId);
        if (announced != null && (dialog == null || announcedBy != npc))
        {
            ui.EndTalk();
            announced = null;
        }
        if (dialog == null)
            return;
        if (announced == dialog)
        {
            if (!ui.NpcWindowOpen)
                boot.Talk.Close();
            return;
        }
        var begins = announced == null;
        (announced, announcedBy) = (dialog, npc);
        if (begins || !ui.NpcWindowOpen)
            ui.OpenWindow(this);
    }
}
