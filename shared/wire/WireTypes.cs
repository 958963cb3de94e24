using System.Text.Json.Serialization;

namespace Game.Shared;

// Every type that is an argument or a result of a call. What they contain follows by itself.
[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Metadata)]

// Plain values.
[JsonSerializable(typeof(string))]
[JsonSerializable(typeof(bool))]
[JsonSerializable(typeof(int))]
[JsonSerializable(typeof(long))]
[JsonSerializable(typeof(float))]
[JsonSerializable(typeof(double))]
[JsonSerializable(typeof(Guid))]
[JsonSerializable(typeof(Guid?))]
[JsonSerializable(typeof(string[]))]
[JsonSerializable(typeof(BaseClass))]
[JsonSerializable(typeof(ChatChannel))]
[JsonSerializable(typeof(CraftType))]
[JsonSerializable(typeof(ItemCategory))]
[JsonSerializable(typeof(ItemRarity))]
[JsonSerializable(typeof(LootMode))]
[JsonSerializable(typeof(MoveState))]
[JsonSerializable(typeof(Race))]

// Account.
[JsonSerializable(typeof(AuthRequest))]
[JsonSerializable(typeof(AuthResponse))]
[JsonSerializable(typeof(CharacterList))]
[JsonSerializable(typeof(CreateCharacterRequest))]
[JsonSerializable(typeof(EnterWorldRequest))]
[JsonSerializable(typeof(LoginResult))]
[JsonSerializable(typeof(ClockState))]
[JsonSerializable(typeof(SelfStateDto))]
[JsonSerializable(typeof(LoginRequest))]
[JsonSerializable(typeof(LogoutResult))]

// World.
[JsonSerializable(typeof(SnapshotDelta))]
[JsonSerializable(typeof(WorldSnapshot))]
[JsonSerializable(typeof(MoveCommand))]
[JsonSerializable(typeof(QuestMarks))]
[JsonSerializable(typeof(RegionNotice))]
[JsonSerializable(typeof(PvpState))]
[JsonSerializable(typeof(TotemList))]
[JsonSerializable(typeof(TrapList))]
[JsonSerializable(typeof(WhispList))]

// Combat.
[JsonSerializable(typeof(CombatEvent))]
[JsonSerializable(typeof(AreaEffectEvent))]
[JsonSerializable(typeof(CastInfo))]
[JsonSerializable(typeof(MobCastInfo))]
[JsonSerializable(typeof(ResurrectOffer))]

// Chat.
[JsonSerializable(typeof(ChatMessage))]

// Character.
[JsonSerializable(typeof(ProgressUpdate))]
[JsonSerializable(typeof(PotionStatus))]
[JsonSerializable(typeof(TargetDetails))]
[JsonSerializable(typeof(TitlesDto))]
[JsonSerializable(typeof(TitleColorOffer))]
[JsonSerializable(typeof(StatsUpdate))]
[JsonSerializable(typeof(FavorUpdate))]
[JsonSerializable(typeof(LeaderboardDto))]

// Items.
[JsonSerializable(typeof(InventoryUpdate))]
[JsonSerializable(typeof(WarehouseUpdate))]
[JsonSerializable(typeof(AccountWarehouseUpdate))]
[JsonSerializable(typeof(GoldUpdate))]
[JsonSerializable(typeof(SelectionOffer))]
[JsonSerializable(typeof(AdminBagDto))]
[JsonSerializable(typeof(EnchantResultDto))]
[JsonSerializable(typeof(RerollResultDto))]
[JsonSerializable(typeof(BuyBackUpdate))]
[JsonSerializable(typeof(RestoreUpdate))]
[JsonSerializable(typeof(DropLookupResult))]
[JsonSerializable(typeof(CraftingUpdate))]

// Trade.
[JsonSerializable(typeof(TradeRequestNotice))]
[JsonSerializable(typeof(TradeOfferEntry[]))]
[JsonSerializable(typeof(TradeStateUpdate))]

// Party.
[JsonSerializable(typeof(PartyUpdate))]
[JsonSerializable(typeof(PartyInviteDto))]
[JsonSerializable(typeof(PartyLootVoteDto))]
[JsonSerializable(typeof(PartyBuffInfo))]
[JsonSerializable(typeof(SocialOptionsUpdate))]

// The automatic hunt.
[JsonSerializable(typeof(AutoHuntConfigDto))]
[JsonSerializable(typeof(AutoHuntStatus))]
[JsonSerializable(typeof(AutoTargetUpdate))]

// Skills.
[JsonSerializable(typeof(CooldownUpdate))]
[JsonSerializable(typeof(BuffUpdate))]
[JsonSerializable(typeof(TargetBuffUpdate))]
[JsonSerializable(typeof(LearnedSkills))]
[JsonSerializable(typeof(SkillBarDto))]
[JsonSerializable(typeof(SubclassListDto))]
[JsonSerializable(typeof(StatSwapPurchaseDto[]))]

// Staff.
[JsonSerializable(typeof(AdminWhoDto))]
[JsonSerializable(typeof(DebugConfigDto))]

// NPCs.
[JsonSerializable(typeof(NpcDialog))]
[JsonSerializable(typeof(TalkToNpcRequest))]
[JsonSerializable(typeof(QuestActionRequest))]

// Quests.
[JsonSerializable(typeof(QuestLog))]
internal sealed partial class WireTypes : JsonSerializerContext;
