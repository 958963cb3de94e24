/*
 * Maps each cue's name to the method that plays it, and turns one take into finished samples. Play
 * gives the method a fresh Player, then filters, trims, levels and fades what it left on the
 * track.
 */
namespace Game.Content;

/// <summary>All sounds of the game by name. Each is played in a few takes that differ a little, as in life.</summary>
internal static class Cues
{
    public const int Takes = 3;

    /// <summary>
    /// SoundBuilder makes folder and file names from these keys, so renaming one moves its files.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Action<Player>> All = new Dictionary<string, Action<Player>>
    {
        ["hit_blade"] = FightCues.HitBlade,
        ["hit_blunt"] = FightCues.HitBlunt,
        ["crit"] = FightCues.Crit,
        ["block"] = FightCues.Block,
        ["miss"] = FightCues.Miss,
        ["swing"] = FightCues.Swing,
        ["bow_shot"] = FightCues.BowShot,
        ["arrow_hit"] = FightCues.ArrowHit,
        ["cast_start"] = MagicCues.CastStart,
        ["spell_cast"] = MagicCues.SpellCast,
        ["spell_hit"] = MagicCues.SpellHit,
        ["spell_fail"] = MagicCues.SpellFail,
        ["heal"] = MagicCues.Heal,
        ["mana"] = MagicCues.Mana,
        ["buff"] = MagicCues.Buff,
        ["debuff"] = MagicCues.Debuff,
        ["mob_hurt"] = LifeCues.MobHurt,
        ["player_hurt"] = LifeCues.PlayerHurt,
        ["death"] = LifeCues.Death,
        ["player_death"] = LifeCues.PlayerDeath,
        ["death_self"] = LifeCues.DeathSelf,
        ["body_fall"] = LifeCues.BodyFall,
        ["step_grass"] = LifeCues.StepGrass,
        ["step_stone"] = LifeCues.StepStone,
        ["sit"] = LifeCues.Sit,
        ["levelup"] = GainCues.LevelUp,
        ["loot_gold"] = GainCues.Gold,
        ["loot_item"] = GainCues.Item,
        ["ui_click"] = GainCues.Click,
    };

    public static float[] Play(string cue, int take)
    {
        // The seed depends only on name and take, so a take can be made again alone, while its
        // neighbours draw other numbers.
        var player = new Player(new Track(3.2), StableSeed(cue) + take * 7919);
        All[cue](player);
        var samples = player.Track.Each(new Filter(35).High).Trim().Samples;
        Loudness.Set([samples], -17, 0.12);
        // The fades come after Trim, because they must lie on the final ends of the sound.
        Ends.Fade(samples, 0.0005, 0.01);
        return samples;
    }

    /// <summary>
    /// The sum is taken before the mask, which keeps 24 bits, so the next step cannot overflow an
    /// int; \"a\" gives 17 * 31 + 97 = 624. Unlike string.GetHashCode, it is the same in each run.
    /// </summary>
    private static int StableSeed(string text) => text.Aggregate(17, (seed, letter) => seed * 31 + letter & 0xFFFFFF);
}
