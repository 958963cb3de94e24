/*
 * Holds in one string the rows from which SkillFaces.Build makes the faces of the skills. Build
 * cuts the string into lines, drops the blank ones, skips the first as the header and splits the
 * rest at '|' into skill, race, class, name and then the texts. Rows are grouped by skill id in
 * the order they have here, and a lookup takes the first that fits, so a second row with the same
 * skill, race and class would not be reached by it. The rows are parsed once, at the first lookup;
 * a row with fewer than four cells throws there, and so does every later lookup.
 */
namespace Game.Shared;

/// <summary>
/// A row counts if its skill id is in the catalog; Build passes over others. Race cells must be
/// lower case, since they are compared exactly with the lower-cased race, while class cells ignore
/// case. A text cannot contain '|', which would split it into two levels. For example,
/// bow_expertise has two texts, so level 1 shows 8% and level 2 or 5 shows 12%. holy_spike has no
/// elf row, so an elf gets the face that Build adds, with the catalog's name and description. A
/// name equal to the skill's own Name follows the skill's level names; another stays fixed.
/// </summary>
internal static class SkillFaceTable
{
    /// <summary>
    /// The skills that some players know under another name or text. The texts follow the levels, and the last serves all
    /// further ones; {power} and {text} stand for what the skill itself says at that level.
    /// </summary>
    public const string Rows = """
        skill                 | race  | class        | name                    | texts
        strike                |       |              | Strike                  | Physical Strike with {power} power.
        bow_expertise         |       |              | Bow Expertise           | Steadies your aim: +8% attack speed while wielding a bow. | Steadies your aim: +12% attack speed while wielding a bow.
        bow_expertise         | elf   | harmonist    | Bow Enhancement         | Enhance your bow for 8% faster attacks. | Enhance your bow for 12% faster attacks.

        elemental_bolt        | human |              | Arcane Bolt             | Pure mana, thrown at the enemy with {power} power.
        elemental_bolt        | elf   |              | Water Bolt              | A jet of river water strikes the enemy with {power} power.
        elemental_bolt        | demon |              | Fire Bolt               | Spit fire at the enemy with {power} power.
        elemental_blast       | human |              | Arcane Blast            | Mana bursts upon the enemy with {power} power.
        elemental_blast       | elf   |              | Frost Blast             | Winter breaks over the enemy with {power} power.
        elemental_blast       | demon |              | Fire Blast              | Flames burst around the enemy with {power} power.

        holy_bolt             | human |              | Dawn Bolt               | The first light of day sears the enemy with {power} power. Half power in PvP.
        holy_bolt             | elf   |              | Moonlight Bolt          | Gather Moonlight energy to damage the enemy with {power} power.
        holy_bolt             | demon |              | Shadow Bolt             | A shard of darkness pierces the enemy with {power} power. Half power in PvP.
        holy_ray              | human |              | Dawn Ray                | A ray of morning light. {text}
        holy_ray              | elf   |              | Moonlight Ray           | The moon's gaze made sharp. {text}
        holy_ray              | demon |              | Shadow Ray              | A ray that swallows light. {text}
        holy_spike            | human |              | Dawn Spike              | Light nails a monster down with {power} power. Monsters only.
        holy_spike            | demon |              | Shadow Spike            | A spike of darkness impales a monster with {power} power. Monsters only.

        holy_frenzy           | human |              | Zealous Frenzy          | Faith drowns out fear: {text}
        holy_frenzy           | elf   |              | Wild Frenzy             | The wild hunt calls: {text}
        holy_frenzy           | demon |              | Demonic Frenzy          | Let the blood take over: {text}
        mana_blessing         | human |              | Chapel Mana Blessing    | A prayer that spares your mana. {text}
        mana_blessing         | elf   |              | Moonwell Mana Blessing  | The moonwell pays its share. {text}
        mana_blessing         | demon |              | Abyssal Mana Blessing   | The abyss lends, for once. {text}
        great_might           | human |              | Great Royal Might       | The strength of a line of kings: {text}
        great_might           | elf   |              | Great Oaken Might       | The strength of the oldest oak: {text}
        great_might           | demon |              | Great Infernal Might    | The strength of the deepest pit: {text}
        great_bulwark         | human |              | Great Castle Bulwark    | Walls that never fell: {text}
        great_bulwark         | elf   |              | Great Barkskin Bulwark  | Bark of a thousand rings: {text}
        great_bulwark         | demon |              | Great Obsidian Bulwark  | Obsidian from the first fire: {text}
        backlash              | human |              | Knight's Backlash       | Ill will breaks on your oath. {text}
        backlash              | elf   |              | Mirrorlake Backlash     | Still water returns every curse. {text}
        backlash              | demon |              | Spiteful Backlash       | Spite answers spite. {text}

        cast_atk_phys         | human |              | Royal Might             | The strength of kings: {text}
        cast_atk_phys         | elf   |              | Oaken Might             | The strength of the oak: {text}
        cast_atk_phys         | demon |              | Infernal Might          | The strength of the pit: {text}
        cast_def_phys         | human |              | Castle Bulwark          | As firm as a castle wall: {text}
        cast_def_phys         | elf   |              | Barkskin Bulwark        | Bark grows over the skin: {text}
        cast_def_phys         | demon |              | Obsidian Bulwark        | Skin like black glass: {text}
        cast_atk_mag          | human |              | Sacred Force            | A litany of power: {text}
        cast_atk_mag          | elf   |              | Starlit Force           | The stars lean closer: {text}
        cast_atk_mag          | demon |              | Abyssal Force           | The abyss speaks through you: {text}
        cast_def_mag          | human |              | Chapel Ward             | Spells falter at the threshold: {text}
        cast_def_mag          | elf   |              | Moonlit Ward            | A veil of moonlight: {text}
        cast_def_mag          | demon |              | Blood Ward              | A sign drawn in blood: {text}
        cast_accuracy         | human |              | Marksman's Aim          | A drilled eye: {text}
        cast_accuracy         | elf   |              | Hawk's Aim              | The eye of the hawk: {text}
        cast_accuracy         | demon |              | Hunter's Aim            | The prey cannot hide: {text}
        cast_vamp             | human |              | War Vampirism           | Victory feeds the victor: {text}
        cast_vamp             | elf   |              | Thorn Vampirism         | Thorns drink what they draw: {text}
        cast_vamp             | demon |              | Blood Vampirism         | Blood calls to blood: {text}
        cast_interrupt        | human |              | Steadfast Resolve       | Finish the prayer: {text}
        cast_interrupt        | elf   |              | Stillwater Resolve      | Calm as a forest pool: {text}
        cast_interrupt        | demon |              | Iron Resolve            | Pain is only noise: {text}
        cast_crit_rate        | human |              | Duelist's Focus         | Wait for the opening: {text}
        cast_crit_rate        | elf   |              | Owl's Focus             | The owl never misses: {text}
        cast_crit_rate        | demon |              | Predator's Focus        | Smell the weak spot: {text}
        cast_crit_dmg         | human |              | Lion's Ferocity         | The bite of a lion: {text}
        cast_crit_dmg         | elf   |              | Wolf's Ferocity         | The bite of a wolf: {text}
        cast_crit_dmg         | demon |              | Fiend's Ferocity        | The bite of a fiend: {text}
        cast_mcrit_rate       | human |              | Scholar's Insight       | A truth between the lines: {text}
        cast_mcrit_rate       | elf   |              | Starlight Insight       | What the stars foretell: {text}
        cast_mcrit_rate       | demon |              | Forbidden Insight       | What should not be known: {text}
        cast_hp_max           | human |              | Stalwart Body           | Bread, steel and faith: {text}
        cast_hp_max           | elf   |              | Heartwood Body          | Strong to the core: {text}
        cast_hp_max           | demon |              | Brimstone Body          | Flesh tempered in fire: {text}
        cast_mp_max           | human |              | Radiant Soul            | A brighter flame within: {text}
        cast_mp_max           | elf   |              | Moonwell Soul           | As deep as the moonwell: {text}
        cast_mp_max           | demon |              | Burning Soul            | More soul to burn: {text}
        cast_hp_regen         | human |              | Soldier's Vigor         | Up again before the horn: {text}
        cast_hp_regen         | elf   |              | Springtide Vigor        | Green shoots after winter: {text}
        cast_hp_regen         | demon |              | Hellborn Vigor          | Wounds close in anger: {text}
        cast_mp_regen         | human |              | Prayerful Serenity      | A quiet word with the heavens: {text}
        cast_mp_regen         | elf   |              | Glade Serenity          | The hush of a glade: {text}
        cast_mp_regen         | demon |              | Ashen Serenity          | The calm after the fire: {text}
        cast_spd_move         | human |              | Swift March             | The road grows short: {text}
        cast_spd_move         | elf   |              | Swift Deer              | Run as the deer run: {text}
        cast_spd_move         | demon |              | Swift Shadow            | Outrun your own shadow: {text}
        cast_spd_cast         | human |              | Fervent Alacrity        | The words come by themselves: {text}
        cast_spd_cast         | elf   |              | Windsong Alacrity       | The wind carries the spell: {text}
        cast_spd_cast         | demon |              | Feverish Alacrity       | Speak before thinking: {text}
        cast_spd_eva          | human |              | Fencer's Agility        | Light on the feet: {text}
        cast_spd_eva          | elf   |              | Fox's Agility           | Never where the blow falls: {text}
        cast_spd_eva          | demon |              | Imp's Agility           | Quick and hard to hate: {text}
        cast_spd_as           | human |              | Righteous Fury          | No time for mercy: {text}
        cast_spd_as           | elf   |              | Tempest Fury            | Blows like driving rain: {text}
        cast_spd_as           | demon |              | Hellish Fury            | Rage finds a rhythm: {text}
        cast_cc_res_mag       | human |              | Vigil Clarity           | Awake through every vigil: {text}
        cast_cc_res_mag       | elf   |              | Dewdrop Clarity         | A mind like morning dew: {text}
        cast_cc_res_mag       | demon |              | Cold Clarity            | Nothing left to frighten: {text}
        cast_cc_res_phys      | human |              | Pilgrim's Fortitude     | One more mile: {text}
        cast_cc_res_phys      | elf   |              | Evergreen Fortitude     | Green in every season: {text}
        cast_cc_res_phys      | demon |              | Basalt Fortitude        | Stone does not stumble: {text}
        cast_shield_def       | human |              | Tempered Shield         | Twice through the forge: {text}
        cast_shield_def       | elf   |              | Ironbark Shield         | Ironbark bends no more: {text}
        cast_shield_def       | demon |              | Hellforged Shield       | Forged where steel weeps: {text}
        cast_shield_block     | human |              | Hallowed Shield         | A blessing on the rim: {text}
        cast_shield_block     | elf   |              | Moonlit Shield          | The moon guides your arm: {text}
        cast_shield_block     | demon |              | Bloodsworn Shield       | Sworn to take the blow: {text}

        reuse_reset_momentum  |       | Sword Master | Battle Momentum         | {text}
        reuse_reset_momentum  |       | War Master   | Battle Momentum         | {text}
        reuse_reset_momentum  |       | Sword Saint  | Battle Momentum         | {text}
        reuse_reset_momentum  |       | War Storm    | War Momentum            | {text}
        reuse_reset_momentum  |       | Berserker    | War Momentum            | {text}
        reuse_reset_momentum  |       | Warbringer   | War Momentum            | {text}
        reuse_reset_momentum  |       | Deadeye      | Bow Momentum            | {text}
        reuse_reset_momentum  |       | Trapper      | Bow Momentum            | {text}
        reuse_reset_momentum  |       | Soulhunter   | Bow Momentum            | {text}
        reuse_reset_momentum  |       | Nullblade    | Stab Momentum           | {text}
        reuse_reset_momentum  |       | Shadowblade  | Stab Momentum           | {text}
        reuse_reset_momentum  |       | Venomblade   | Stab Momentum           | {text}

        holy_mark             |       | NPC          | NPC Holy Mark           | {text}
        life_mark             |       | NPC          | NPC Life Mark           | {text}
        blood_mark            |       | NPC          | NPC Blood Mark          | {text}
        """;
}
