/*
 * Runs the real client against a FakeLink, so that pages can show a full session without a server.
 * The constructor registers the answers for login and entry and hands the link to GameBoot; Begin
 * then logs in, enters the world and pushes the state in order. After that, Push sends further
 * messages and Answer sets the reply to a request. The ids made by Id tie the messages together: 1
 * is the own character, 2 the target, 3 and 4 the two NPCs.
 */
using Game.Client;
using Game.Engine;
using Game.Shared;
using Game.Tests;

namespace Game.Gallery;

/// <summary>
/// A whole session that a made-up server drives into a busy evening: sixty people and creatures, twenty effects, a fight,
/// and a chat. For pages and figures.
/// </summary>
internal sealed class SampleEvening
{
    private const int People = 60;
    /// <summary>
    /// The own character's place, given on entry; Entity adds everybody's offset to it.
    /// </summary>
    private const float X = 24000, Y = 24100;

    private static readonly Guid Self = Id(1), Foe = Id(2);
    private static readonly string[] Names =
        ["Aldric", "Bryn", "Corvin", "Darya", "Elowen", "Fenn", "Gisela", "Hale", "Isolde", "Joss", "Kestrel", "Liora", "Maren", "Nils", "Oona"];

    private readonly FakeLink link = new();

    public SampleEvening(Clock clock, FrameQueue queue, IClientHost host, IClientScene scene, IPreferences preferences)
    {
        // The answers have to be in place before Begin, whose login and entry ask for them.
        link.Answers["Login"] = _ => new AuthResponse(true, null);
        link.Answers["ListCharacters"] = _ => new CharacterList([new(7, "Mira", Race.Elf, BaseClass.Mage, 0, 27)]);
        link.Answers["EnterWorld"] = _ => new LoginResult(true, null, Self, X, Y);
        Boot = new(clock, queue, host, scene, preferences, new MemoryStore(), () => link);
    }

    public GameBoot Boot { get; }
    public FakeLink Link => link;

    /// <summary>
    /// Needs frames to run while it is awaited, because the target is chosen only after the client
    /// has processed the snapshot.
    /// </summary>
    public async Task Begin()
    {
        await Boot.Login.ConnectAndLogin("mira", "secret", register: false);
        // The id of the only character in the ListCharacters answer.
        await Boot.Door.Enter(7);
        Push(Pushes.Snapshot, new WorldSnapshot([.. Everybody()]));
        Push(Pushes.Progress, new ProgressUpdate(27, 1_284_220, 3_410_000, false));
        Push(Pushes.Favor, new FavorUpdate(12_480, 3, 1.2f, 1, 1, 1, BlessingActive: true, BlessingSecondsLeft: 125));
        // Comes before the buffs because it builds the catalogs, and Effects looks up its icons in
        // SkillCatalog.
        await FillBar();
        Push(Pushes.Buffs, new BuffUpdate([.. Effects()]));
        Push(Pushes.QuestMarks, new QuestMarks([new(Id(3), QuestMarkState.Available), new(Id(4), QuestMarkState.ReadyToHandIn)]));
        Push(Pushes.Party, new PartyUpdate([new(Self, "Mira", 27, "Mage", 812, 1180, 391, 460, true), new(Id(90), "Rowan of the Long Road", 31, "Warden", 1400, 2100, 80, 240, false)]));
        Push(Pushes.Chat, new ChatMessage("Bryn", "The <b>gate</b> road is clear, who comes along?", ChatChannel.Local));
        Push(Pushes.Chat, new ChatMessage("Isolde", "Buying cobalt ore, any amount", ChatChannel.World));
        Push(Pushes.Chat, new ChatMessage("Joss", "Are you still hunting at the mill?", ChatChannel.Whisper, "Mira"));
        await Task.Delay(100);   // until a frame has taken in who is there
        Boot.Target.TargetId = Foe;
        Push(Pushes.TargetBuffs, new TargetBuffUpdate(Foe, [new("Armor Break", "", 12, true, "a", 2), new("Poison", "", 8, true, "b")]));
        Push(Pushes.MobCast, new MobCastInfo(Foe, "Howl of the Pack", 60));
        Push(Pushes.Cast, new CastInfo("Ember Bolt", 60, "ember_bolt"));
        Push(Pushes.Combat, new CombatEvent(Self, "Mira", Foe, "Ridgeback", 214, CombatOutcome.Crit));
        Push(Pushes.Combat, new CombatEvent(Foe, "Ridgeback", Self, "Mira", 37, CombatOutcome.Hit));
        Push(Pushes.Combat, new CombatEvent(Self, "Mira", Self, "Mira", 120, CombatOutcome.Heal));
    }

    public void Push<T>(Push<T> push, T message)
        where T : class =>
        link.Push(push, message);
    /// <summary>
    /// Replaces an earlier answer to the same method, so a page can override what the constructor
    /// set.
    /// </summary>
    public void Answer(string method, Func<object?[], object?> answer) => link.Answers[method] = answer;

    private static Guid Id(int number) => new(number, 0, 0, new byte[8]);

    private static IEnumerable<EntityDto> Everybody()
    {
        yield return Entity(1, "Mira", EntityKind.Player, 27, 0, 0) with { Title = "Keeper of the Gate", Mp = 391, MaxMp = 460 };
        yield return Entity(2, "Ridgeback Alpha", EntityKind.Mob, 29, 250, 60) with { Aggressive = true, SocialClan = "ridgeback", Category = MobCategory.Animal };
        yield return Entity(3, "Marius", EntityKind.Npc, 50, -200, -250) with { Title = "Elder", Hp = 1180 };
        yield return Entity(4, "Miren", EntityKind.Npc, 50, 200, -300) with { Title = "Apothecary", Hp = 1180 };
        // Four entities are placed by hand, and this loop fills up to People: even numbers are
        // mobs, odd ones players.
        for (var i = 5; i <= People; i++)
        {
            // A spiral: each one stands 17 units farther out and 2.4 radians further round, so
            // neighbours in number do not line up. Number 5 is 265 units away, number 60 is 1200.
            var (way, angle) = (180 + i * 17, i * 2.4f);
            var mob = i % 2 == 0;
            // Levels run from 14 for number 5 to 42 for number 60. Names repeat, as there are
            // fifteen for 28 players.
            yield return Entity(i, mob ? "Ridgeback Pup" : Names[i % Names.Length], mob ? EntityKind.Mob : EntityKind.Player, 12 + i / 2, way * MathF.Cos(angle), way * MathF.Sin(angle))
                with
            { Flag = mob ? PvpFlag.Innocent : (PvpFlag)(i % 3), Category = MobCategory.Animal };
        }
    }

    /// <summary>
    /// Health falls by 11 with each number, so number 60 has 520 of 1180. From number 108 on it
    /// would be negative, which limits how far People can grow.
    /// </summary>
    private static EntityDto Entity(int number, string name, EntityKind kind, int level, float east, float south) =>
        new(Id(number), name, kind, Race.Human, BaseClass.Fighter, X + east, Y + south, 0, level, 1180 - number * 11, 1180, 0, 0, 0, 0, false);

    private async Task FillBar()
    {
        // The catalogs must be built before the skills are picked from them.
        await Catalogs.BuildAsync();
        // At least four skills have to pass, because the cooldowns and the auto hunt below use
        // indexes 1 to 3.
        var skills = SkillCatalog.AllSkills.Where(skill => HuntCommands.AutoIdFor(skill.Id) != null && skill is { Toggle: false, Power: > 0 }).Take(12).ToArray();
        var stance = SkillCatalog.AllSkills.First(skill => skill.Toggle).Id;
        // Up to 18 entries: six fixed ones and at most twelve skills.
        string[] bar = ["action:basic_attack", "action:sit_stand", "item:potion_minor", "item:potion_mana", "preset:0", stance, .. skills.Select(skill => skill.Id)];
        // Skip leaves the first skill on the bar without its being learned.
        Push(Pushes.Learned, new LearnedSkills([new(stance, 1), .. skills.Skip(1).Select(skill => new SkillRef(skill.Id, 1))], 40));
        // Empty slots are filled with null up to SkillBarSlots. A bar longer than that would ask
        // for an array of negative length and throw.
        Push(Pushes.SkillBar, new SkillBarDto([.. bar, .. new string?[GameConstants.SkillBarSlots - bar.Length]]));
        Push(Pushes.Inventory, new InventoryUpdate([new(Id(300), "potion_minor", false, 0, 132, null)]));
        // The potion is named by the same key as on the bar, prefix included.
        Push(Pushes.Cooldowns, new CooldownUpdate([new(skills[1].Id, 14), new(skills[2].Id, 95), new("item:potion_minor", 5)]));
        Push(Pushes.AutoConfig, new AutoHuntConfigDto(false, 60, 40, false, [new(skills[3].Id, true, 50), new("basic_attack", true, 0)], []));
    }

    private static IEnumerable<BuffDto> Effects()
    {
        string[] names = ["Might", "Bulwark", "Force", "Ward", "Aim", "Vampirism", "Resolve", "Body", "Soul", "Vigor", "Serenity", "Focus", "Ferocity", "Insight"];
        yield return new("Slow", "Walks at half the speed.", 8, true, "slow", Row: BuffRow.Debuff);
        // Durations spread from 600 to 6203 seconds, except Force with 24. The icon is that of the
        // first skill whose name begins with the effect's name, or an empty id if there is none.
        for (var i = 0; i < names.Length; i++)
            yield return new(names[i], $"{names[i]} makes the bearer stronger.", i == 2 ? 24 : 600 + i * 431, false, names[i], Counts: true, Level: 2,
                IconSkillId: SkillCatalog.AllSkills.FirstOrDefault(skill => skill.Name.StartsWith(names[i], StringComparison.Ordinal))?.Id ?? "");
        yield return new("Elixir of Haste", "Attacks and walks faster.", 1200, false, "elixir", Row: BuffRow.Consumable);
        yield return new("Wayfarer's Blessing", "More experience on the road.", -1, false, "wayfarer");
        yield return new("Dragon Scale", "Armour of the set.", -1, false, "set", Row: BuffRow.Item);
        yield return new("War Cry", "Stirs the party.", 95, false, "cry", 3);
        yield return new("Two-Handed Mastery", "Hits harder.", 300, false, "mastery", Suppressed: true);
    }
}
