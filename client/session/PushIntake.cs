using Game.Shared;

namespace Game.Client;

/// <summary>Brings each push to the main thread and to the class that keeps its subject.</summary>
internal sealed class PushIntake(Session session, PlayerMirror mirror)
{
    private readonly HashSet<string> refused = [];

    /// <summary>Pushes that could not be read or that nobody knows.</summary>
    public int RefusedCount { get; private set; }

    public void Subscribe(NetworkChannel net)
    {
        var scene = session.Scene;

        net.SnapshotReceived += OnMain<WorldSnapshot>(mirror.World.Apply);
        net.SnapshotDeltaReceived += OnMain<SnapshotDelta>(mirror.World.Apply);
        net.CombatReceived += OnMain<CombatEvent>(mirror.Combat.Apply);
        net.CastReceived += OnMain<CastInfo>(mirror.Casts.Apply);
        net.MobCastReceived += OnMain<MobCastInfo>(mirror.Casts.Apply);
        net.TotemsReceived += OnMain<TotemList>(totems => scene.Decals?.SetTotems(totems));
        net.TrapsReceived += OnMain<TrapList>(traps => scene.Decals?.SetTraps(traps));
        net.WhispsReceived += OnMain<WhispList>(whisps => scene.Decals?.SetWhisps(whisps));
        net.AreaEffectReceived += OnMain<AreaEffectEvent>(effect =>
        {
            if (effect != null)
                scene.Decals?.Flash(effect);
        });
        net.ClockReceived += OnMain<ClockState>(clock =>
        {
            if (clock != null)
                ServerClock.Apply(clock.EpochUtc, clock.FrozenHour);
        });
        net.RegionReceived += OnMain<RegionNotice>(region => scene.Ui?.ShowRegionNotice(region));
        net.NoticeReceived += OnMain<string>(text => scene.Ui?.ShowToast(text));

        net.StatsReceived += OnMain<StatsUpdate>(mirror.Character.Apply);
        net.FavorReceived += OnMain<FavorUpdate>(mirror.Character.Apply);
        net.ProgressReceived += OnMain<ProgressUpdate>(mirror.Character.Apply);
        net.GoldReceived += OnMain<GoldUpdate>(mirror.Character.Apply);
        net.SubclassesReceived += OnMain<SubclassListDto>(mirror.Character.Apply);
        net.PvpStateReceived += OnMain<PvpState>(mirror.Character.Apply);
        net.SelfStateReceived += OnMain<SelfStateDto>(mirror.Character.Apply);
        net.TitlesReceived += OnMain<TitlesDto>(mirror.Titles.Apply);
        net.TitleColorsReceived += OnMain<TitleColorOffer>(offer => scene.Ui?.ShowTitleColorPicker(offer));

        net.SkillBarReceived += OnMain<SkillBarDto>(mirror.Skills.Apply);
        net.LearnedReceived += OnMain<LearnedSkills>(mirror.Skills.Apply);
        net.BuffsReceived += OnMain<BuffUpdate>(mirror.Skills.Apply);
        net.CooldownsReceived += OnMain<CooldownUpdate>(mirror.Cooldowns.Apply);
        net.AutoConfigReceived += OnMain<AutoHuntConfigDto>(mirror.Hunt.Apply);
        net.AutoHuntStatusReceived += OnMain<AutoHuntStatus>(mirror.Hunt.Apply);

        net.AutoTargetReceived += OnMain<AutoTargetUpdate>(mirror.Target.Apply);
        net.TargetBuffsReceived += OnMain<TargetBuffUpdate>(mirror.Target.Apply);
        net.TargetDetailsReceived += OnMain<TargetDetails>(mirror.Target.Apply);

        net.InventoryReceived += OnMain<InventoryUpdate>(mirror.Bag.Apply);
        net.WarehouseReceived += OnMain<WarehouseUpdate>(mirror.Bag.Apply);
        net.AccountWarehouseReceived += OnMain<AccountWarehouseUpdate>(mirror.Bag.Apply);
        net.BuyBackReceived += OnMain<BuyBackUpdate>(mirror.Bag.Apply);
        net.RestoreReceived += OnMain<RestoreUpdate>(mirror.Bag.Apply);
        net.DropLookupReceived += OnMain<DropLookupResult>(mirror.Bag.Apply);
        net.SelectionReceived += OnMain<SelectionOffer>(offer => scene.Ui?.ShowBoxSelection(offer));
        net.CraftingReceived += OnMain<CraftingUpdate>(mirror.Craft.Apply);
        net.TradeRequestReceived += OnMain<TradeRequestNotice>(notice => scene.Ui?.OnTradeRequest(notice));
        net.TradeStateReceived += OnMain<TradeStateUpdate>(state => scene.Ui?.OnTradeState(state));

        net.DialogReceived += OnMain<NpcDialog>(mirror.Talk.Apply);
        net.QuestLogReceived += OnMain<QuestLog>(mirror.Talk.Apply);
        net.QuestMarksReceived += OnMain<QuestMarks>(mirror.Talk.Apply);

        net.ChatReceived += OnMain<ChatMessage>(mirror.Chat.Apply);
        net.PartyReceived += OnMain<PartyUpdate>(mirror.Social.Apply);
        net.PartyInviteReceived += OnMain<PartyInviteDto>(mirror.Social.Apply);
        net.PartyBuffInfoReceived += OnMain<PartyBuffInfo>(info => scene.Ui?.ShowPartyBuffInfo(info));
        net.ResurrectOfferReceived += OnMain<ResurrectOffer>(mirror.Social.Apply);
        net.SocialOptionsReceived += OnMain<SocialOptionsUpdate>(mirror.Social.Apply);

        net.DebugConfigReceived += OnMain<DebugConfigDto>(mirror.Staff.Apply);
        net.AdminWhoReceived += OnMain<AdminWhoDto>(mirror.Staff.Apply);
        net.AdminBagReceived += OnMain<AdminBagDto>(bag => mirror.Staff.Show(bag, give: false));
        net.AdminGivePickerReceived += OnMain<AdminBagDto>(bag => mirror.Staff.Show(bag, give: true));

        net.PushRefused += OnMain<string>(CountRefused);
    }

    private Action<T?> OnMain<T>(Action<T?> apply) => payload => session.Queue.Enqueue(() => apply(payload));

    // One line for each kind, or a server that sends it ten times a second would fill the log.
    private void CountRefused(string? push)
    {
        RefusedCount++;
        if (push != null && refused.Add(push))
            session.Log.Warn($"The server sent something this client cannot read: {push}.");
    }
}
