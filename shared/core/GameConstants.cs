namespace Game.Shared;

/// <summary>
/// The numbers and limits of the game, the same on both sides of the connection. Distances are in server units,
/// durations in ticks of a tenth of a second unless the name says otherwise, money is gold.
/// </summary>
public static partial class GameConstants
{
    // Identity, versions and protocol.
    public const string GameVersion = "0.277.1";
    public const string GameName = "Ostrevan";
    public const string GameTitle = "Ostrevan - Emberveil";
    public const int ProtocolVersion = 57;
    public const int MinAcceptedProtocol = 8; // A server refuses older clients.
    // Old clients that send no protocol number but are still accepted.
    public static readonly string[] LegacyCompatibleClientVersions =
    [
        "0.28.13", "0.28.14", "0.28.15", "0.28.16", "0.28.17", "0.28.18",
        "0.28.19", "0.28.20", "0.28.21", "0.28.22", "0.28.23", "0.28.24",
    ];
    public const string CurrencyName = "Gold";
    public const string PlatinumName = "Platinum";

    // Time and periods.
    public const int TickRate = 10;
    public const float TickSeconds = 0.1f;
    public const int SecondIntervalTicks = 10;
    public static readonly int RegenIntervalTicks = 30;
    public const int AutoSaveIntervalTicks = 600;
    public const long BreakReminderSeconds = 10800; // Of play time.
    public const int ScamWarningIntervalMinutes = 60;
    public const int ChatLogRetentionDays = 90;
    public const int DebugCharacterDeleteSeconds = 10; // When an administrator asks.
    public const int SubclassSwapDelaySeconds = 300;
    public const int RuneStackCapHours = 12;

    // Buffs, periodic effects and control effects.
    public const int MaxBuffSlots = 20; // Counts only buffs that last BuffLimitMinDurationTicks or longer.
    public const int BuffLimitMinDurationTicks = 12000; // 20 minutes.
    public const int MaxDotStacks = 10;
    public const string DotTag = "DoT";
    public const string HotTag = "HoT";
    public const string ManaTickTag = "Mana";
    public const float StunBreakChancePerSecond = 0.008f;
    public const int TauntLockTicksDefault = 30;
    public const int AutoDelayMaxSeconds = 9999;
    public const float FearHopMinRange = 100;
    public const float FearHopMaxRange = 200;
    public const float CharmArrivalRange = 40;

    // Ranges and the world.
    public const float ViewRange = 3000;
    public const float FadeMargin = 200; // Entities fade out between ViewRange and SendRange.
    public const float SendRange = 3200;
    public static readonly float[] WorldDistanceSteps = [3000, 6000, 10000, 15000, 20000];
    public const float WorldDistanceDefault = 10000;
    public const float MinWorldDistance = 3000;
    public const float MaxWorldDistance = 20000;
    public static readonly float[] EntityDistanceSteps = [1500, 2750, 4000, 5000];
    public const float EntityDistanceDefault = 4000;
    public const float MinEntityDistance = 1500;
    public const float MaxEntityDistance = 5000;
    public const float CellSize = 3200; // Of the spatial grid.
    public const float ZoneWidth = 48000;
    public const float ZoneHeight = 48000;
    public const float WorldMinX = -48000;
    public const float WorldMinY = -48000;
    public const float TargetSearchRangeDefault = 1000;
    public const float TargetSearchRangeMin = 400;
    public const float TargetSearchRangeMax = 1500;
    public const float MeleeRange = 80;
    public const float MaxBasicAttackRange = 1100;
    public const float ArcherRangeBonus = 500;
    public const float TalkRange = 250;
    public const float TradeRange = 300;
    public const float DummyStrikeRange = 150;
    public const float PullMinSpeed = 300;

    // Characters and accounts.
    public const float BasePlayerSpeed = 250; // Units a second.
    public const int MinCharacterNameLength = 3;
    public const int MaxCharacterNameLength = 16;
    // No character name may contain one of these.
    public static readonly string[] ReservedNameParts =
    [
        "admin", "owner", "moderator", "gamemaster", "staff", "support",
        "system", "server", "official", "developer", "ostrevan",
    ];
    // No character name may spell one of these with its letters.
    public static readonly string[] ReservedNameWords =
    [
        "gm", "mod", "dev", "sys", "root", "god",
        "helper", "host", "operator", "sysop", "console",
    ];
    public const int MaxCharactersPerAccount = 36;
    public const int MaxPlayerLevel = 90;
    public const int ClassChangeLevel = 20;
    public const int DeathExpPenaltyMinLevel = 40;
    public const float DeathExpPenaltyPct = 0.02f; // Of what the level takes.
    public const float DefaultResurrectHpPct = 0.3f; // Fractions, as every Pct and Chance.
    public const int PlayerAttackIntervalTicks = 15;
    public const int PartyExpMaxLevelGap = 9; // Wider gaps share no experience.
    public const float SkillPointRatio = 0.25f;

    // Mobs and threat.
    public const int MobAttackIntervalTicks = 20;
    public const float MobAggroRange = 400;
    public const float MobLeashRange = 1500; // Distance from home.
    public const float MobLeashSprintBonus = 100; // Speed added on the way home.
    public const float MobHomeArrivalRange = 60;
    public const int MobRespawnTicks = 100;
    public const float BaselineRespawnSeconds = 22;
    public const float RespawnScarcityExponent = 0.25f;
    public const float MobClanCallRadius = 450;
    public static readonly bool MobClansEnabled = false;
    public const float ThreatDecayPerSecond = 0.99f; // A factor.
    public const float ThreatFloor = 1;
    public const float ProvokeThreat = 10;
    public const float ThreatAggroPullFraction = 0.05f;
    public const float ThreatHealFactor = 10;
    public const float ThreatBuffPerLevel = 20;
    public const float ThreatMinCastSeconds = 1;

    // Whisps.
    public const int WhispSlotsBase = 1;
    public const float WhispLeashMin = 45;
    public const float WhispLeashMax = 100;
    public const float WhispFollowSpeedFactor = 1.6f; // Times the speed of its owner.
    public const float WhispFollowSpeedFloor = 200;
    public const int WhispCcAtk = 40;
    public const int WhispResummonWindowTicks = 50;

    // Safe zones, the jail and teleports.
    public const float SafeZoneRadius = 1200;
    public const int SafeZoneRegenMultiplier = 2; // Only in zones that boost regeneration.
    public const float JailX = -4000;
    public const float JailY = -4000;
    public const float JailWidth = 300;
    public const float JailHeight = 500;
    public const float JailArrivalMargin = 30;
    public const float TeleportGoldPerUnit = 0.04f; // Of distance.
    public const int TeleportMinFee = 50;
    public const int FreeTeleportUnderLevel = 40;

    // Chat, social and charisma.
    public const int ChatHistoryLimit = 150;
    public static readonly int WorldChatMinLevel = 10;
    public const string ScamWarning = "No staff member will ask for login details or personal information! Please be aware of scammers!";
    public static readonly bool AnnounceWorldEntryExit = false;
    public const int DailyLikeBudget = 20;
    public const double CharismaKillPenaltyPerKarma = 0.01;
    public const int CharismaChatBanPenaltyPerHour = 20;
    public const int CharismaJailPenaltyPerHour = 100;
    public const int CharismaKickPenaltyPerHour = 250;

    // Inventory, storage and trade.
    public const int InventorySize = 250;
    public const int WarehouseSize = 200;
    public const int AccountWarehouseSize = 200;
    public const long AccountWarehouseSlotFee = 10000;
    public const int BuyBackSlots = 12;
    public const int RestoreSlots = 5;
    public const int MaxTrackedQuests = 5;
    public const int CustomItemNameMax = 20;
    public const int TradeMaxOfferSlots = 10;
    public const float VendorSellFraction = 0.5f; // Of the value of the item.
    public const float VendorBuyTaxRate = 0;
    public const int SpBottleSpCost = 1_000_000_000;
    public const int SpBottleGoldCost = 100_000_000;
    public const int SpBottleShopPrice = 100_000_000;
    public const int SpBottleSpGranted = 1_000_000_000;
}
