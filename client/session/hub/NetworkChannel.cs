using Game.Shared;

namespace Game.Client;

/// <summary>
/// The typed line to the game server: one event per push, one method per call. It interprets nothing and keeps nothing.
/// Events are raised on the connection's own threads. One channel serves one connection and is not used again.
/// </summary>
internal sealed partial class NetworkChannel(Func<IHubLink>? createLink = null) : IAsyncDisposable
{
    private readonly Func<IHubLink> createLink = createLink ?? HubLinkCalls.CreateForPlatform;
    private IHubLink? link;
    private volatile bool detached;

    public event Action<WorldSnapshot?>? SnapshotReceived;
    public event Action<SnapshotDelta?>? SnapshotDeltaReceived;
    public event Action<ChatMessage?>? ChatReceived;
    public event Action<CombatEvent?>? CombatReceived;
    public event Action<TotemList?>? TotemsReceived;
    public event Action<TrapList?>? TrapsReceived;
    public event Action<WhispList?>? WhispsReceived;
    public event Action<AreaEffectEvent?>? AreaEffectReceived;
    public event Action<ProgressUpdate?>? ProgressReceived;
    public event Action<CastInfo?>? CastReceived;
    public event Action<MobCastInfo?>? MobCastReceived;
    public event Action<InventoryUpdate?>? InventoryReceived;
    public event Action<WarehouseUpdate?>? WarehouseReceived;
    public event Action<AccountWarehouseUpdate?>? AccountWarehouseReceived;
    public event Action<BuyBackUpdate?>? BuyBackReceived;
    public event Action<RestoreUpdate?>? RestoreReceived;
    public event Action<StatsUpdate?>? StatsReceived;
    public event Action<FavorUpdate?>? FavorReceived;
    public event Action<LearnedSkills?>? LearnedReceived;
    public event Action<SkillBarDto?>? SkillBarReceived;
    public event Action<SubclassListDto?>? SubclassesReceived;
    public event Action<DebugConfigDto?>? DebugConfigReceived;
    public event Action<TradeRequestNotice?>? TradeRequestReceived;
    public event Action<TradeStateUpdate?>? TradeStateReceived;
    public event Action<NpcDialog?>? DialogReceived;
    public event Action<QuestLog?>? QuestLogReceived;
    public event Action<QuestMarks?>? QuestMarksReceived;
    public event Action<AutoHuntConfigDto?>? AutoConfigReceived;
    public event Action<AutoHuntStatus?>? AutoHuntStatusReceived;
    public event Action<SocialOptionsUpdate?>? SocialOptionsReceived;
    public event Action<CraftingUpdate?>? CraftingReceived;
    public event Action<RegionNotice?>? RegionReceived;
    public event Action<string?>? NoticeReceived;
    public event Action<ClockState?>? ClockReceived;
    public event Action<SelectionOffer?>? SelectionReceived;
    public event Action<TitleColorOffer?>? TitleColorsReceived;
    public event Action<BuffUpdate?>? BuffsReceived;
    public event Action<TargetBuffUpdate?>? TargetBuffsReceived;
    public event Action<GoldUpdate?>? GoldReceived;
    public event Action<CooldownUpdate?>? CooldownsReceived;
    public event Action<AutoTargetUpdate?>? AutoTargetReceived;
    public event Action<TargetDetails?>? TargetDetailsReceived;
    public event Action<DropLookupResult?>? DropLookupReceived;
    public event Action<PvpState?>? PvpStateReceived;
    public event Action<AdminWhoDto?>? AdminWhoReceived;
    public event Action<AdminBagDto?>? AdminBagReceived;
    public event Action<AdminBagDto?>? AdminGivePickerReceived;
    public event Action<SelfStateDto?>? SelfStateReceived;
    public event Action<TitlesDto?>? TitlesReceived;
    public event Action<ResurrectOffer?>? ResurrectOfferReceived;
    public event Action<PartyUpdate?>? PartyReceived;
    public event Action<PartyInviteDto?>? PartyInviteReceived;
    public event Action<PartyBuffInfo?>? PartyBuffInfoReceived;
    public event Action<string?>? ForceDisconnected;

    /// <summary>The link has closed for good; carries the reason.</summary>
    public event Action<string>? Disconnected;
    public event Action? Reconnecting;
    public event Action? Reconnected;

    /// <summary>A push that could not be read, or that nobody knows; carries its name.</summary>
    public event Action<string>? PushRefused;

    public bool IsConnected => link?.IsConnected ?? false;

    private IHubLink Link => link ?? throw new InvalidOperationException("Not connected to the server.");

    public async Task ConnectAsync(string url)
    {
        link = createLink();
        RegisterPushes(link);
        link.Closed += error => Raise(() => Disconnected?.Invoke(error?.Message ?? "Connection closed."));
        link.Reconnecting += () => Raise(() => Reconnecting?.Invoke());
        link.Reconnected += () => Raise(() => Reconnected?.Invoke());
        link.PushRefused += push => Raise(() => PushRefused?.Invoke(push));
        await link.StartAsync(url);
    }

    /// <summary>How long the server may say nothing before the link counts as lost.</summary>
    public void AllowSilence(TimeSpan limit)
    {
        if (link != null)
            link.SilenceLimit = limit;
    }

    /// <summary>Raises no event from now on: a replaced channel must not act on the session any more.</summary>
    public void Detach() => detached = true;

    public ValueTask DisposeAsync() => link?.DisposeAsync() ?? ValueTask.CompletedTask;

    private void Raise(Action notify)
    {
        if (!detached)
            notify();
    }

    private void RegisterPushes(IHubLink to)
    {
        void On<T>(string push, Action<T?> notify) => to.On<T?>(push, payload =>
        {
            if (!detached)
                notify(payload);
        });

        On<WorldSnapshot>("Snapshot", payload => SnapshotReceived?.Invoke(payload));
        On<SnapshotDelta>("SnapshotDelta", payload => SnapshotDeltaReceived?.Invoke(payload));
        On<ChatMessage>("Chat", payload => ChatReceived?.Invoke(payload));
        On<CombatEvent>("Combat", payload => CombatReceived?.Invoke(payload));
        On<TotemList>("Totems", payload => TotemsReceived?.Invoke(payload));
        On<TrapList>("Traps", payload => TrapsReceived?.Invoke(payload));
        On<WhispList>("Whisps", payload => WhispsReceived?.Invoke(payload));
        On<AreaEffectEvent>("AreaEffect", payload => AreaEffectReceived?.Invoke(payload));
        On<ProgressUpdate>("Progress", payload => ProgressReceived?.Invoke(payload));
        On<CastInfo>("Cast", payload => CastReceived?.Invoke(payload));
        On<MobCastInfo>("MobCast", payload => MobCastReceived?.Invoke(payload));
        On<InventoryUpdate>("Inventory", payload => InventoryReceived?.Invoke(payload));
        On<WarehouseUpdate>("Warehouse", payload => WarehouseReceived?.Invoke(payload));
        On<AccountWarehouseUpdate>("AccountWarehouse", payload => AccountWarehouseReceived?.Invoke(payload));
        On<BuyBackUpdate>("BuyBack", payload => BuyBackReceived?.Invoke(payload));
        On<RestoreUpdate>("Restore", payload => RestoreReceived?.Invoke(payload));
        On<StatsUpdate>("Stats", payload => StatsReceived?.Invoke(payload));
        On<FavorUpdate>("Favor", payload => FavorReceived?.Invoke(payload));
        On<LearnedSkills>("Learned", payload => LearnedReceived?.Invoke(payload));
        On<SkillBarDto>("SkillBar", payload => SkillBarReceived?.Invoke(payload));
        On<SubclassListDto>("Subclasses", payload => SubclassesReceived?.Invoke(payload));
        On<DebugConfigDto>("DebugConfig", payload => DebugConfigReceived?.Invoke(payload));
        On<TradeRequestNotice>("TradeRequest", payload => TradeRequestReceived?.Invoke(payload));
        On<TradeStateUpdate>("Trade", payload => TradeStateReceived?.Invoke(payload));
        On<NpcDialog>("Dialog", payload => DialogReceived?.Invoke(payload));
        On<QuestLog>("QuestLog", payload => QuestLogReceived?.Invoke(payload));
        On<QuestMarks>("QuestMarks", payload => QuestMarksReceived?.Invoke(payload));
        On<AutoHuntConfigDto>("AutoConfig", payload => AutoConfigReceived?.Invoke(payload));
        On<AutoHuntStatus>("AutoHunt", payload => AutoHuntStatusReceived?.Invoke(payload));
        On<SocialOptionsUpdate>("SocialOptions", payload => SocialOptionsReceived?.Invoke(payload));
        On<CraftingUpdate>("Crafting", payload => CraftingReceived?.Invoke(payload));
        On<RegionNotice>("Region", payload => RegionReceived?.Invoke(payload));
        On<string>("Notice", payload => NoticeReceived?.Invoke(payload));
        On<ClockState>("Clock", payload => ClockReceived?.Invoke(payload));
        On<SelectionOffer>("Selection", payload => SelectionReceived?.Invoke(payload));
        On<TitleColorOffer>("TitleColors", payload => TitleColorsReceived?.Invoke(payload));
        On<BuffUpdate>("Buffs", payload => BuffsReceived?.Invoke(payload));
        On<TargetBuffUpdate>("TargetBuffs", payload => TargetBuffsReceived?.Invoke(payload));
        On<GoldUpdate>("Gold", payload => GoldReceived?.Invoke(payload));
        On<CooldownUpdate>("Cooldowns", payload => CooldownsReceived?.Invoke(payload));
        On<AutoTargetUpdate>("AutoTarget", payload => AutoTargetReceived?.Invoke(payload));
        On<TargetDetails>("TargetDetails", payload => TargetDetailsReceived?.Invoke(payload));
        On<DropLookupResult>("DropLookupResult", payload => DropLookupReceived?.Invoke(payload));
        On<PvpState>("PvpState", payload => PvpStateReceived?.Invoke(payload));
        On<AdminWhoDto>("AdminWho", payload => AdminWhoReceived?.Invoke(payload));
        On<AdminBagDto>("AdminBag", payload => AdminBagReceived?.Invoke(payload));
        On<AdminBagDto>("AdminGivePicker", payload => AdminGivePickerReceived?.Invoke(payload));
        On<SelfStateDto>("SelfState", payload => SelfStateReceived?.Invoke(payload));
        On<TitlesDto>("Titles", payload => TitlesReceived?.Invoke(payload));
        On<ResurrectOffer>("ResurrectOffer", payload => ResurrectOfferReceived?.Invoke(payload));
        On<PartyUpdate>("Party", payload => PartyReceived?.Invoke(payload));
        On<PartyInviteDto>("PartyInvite", payload => PartyInviteReceived?.Invoke(payload));
        On<PartyBuffInfo>("PartyBuffInfo", payload => PartyBuffInfoReceived?.Invoke(payload));
        On<string>("ForceDisconnect", payload => ForceDisconnected?.Invoke(payload));
    }
}
