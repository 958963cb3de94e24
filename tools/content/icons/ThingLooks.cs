/*
 * Holds two lookup tables that tell which picture stands for a name: one for kinds of items, one
 * for player actions. A look consists of a school, a main picture and, for some entries, a third
 * name for a badge. Nothing is drawn or checked here, so a misspelt picture name still compiles.
 * Both tables share one vocabulary: sword is a main picture among the items and a badge among the
 * actions.
 */
namespace Game.Content;

/// <summary>The looks of item kinds and of actions.</summary>
internal static class ThingLooks
{
    /// <summary>
    /// Keys are matched exactly, case included, and reading a missing one through the indexer
    /// throws. The entries are set through the indexer too, so a key written twice raises no error:
    /// the later look replaces the earlier. The school can be the whole difference, as potion and
    /// mana_potion share the bottle in blood and mana.
    /// </summary>
    public static readonly Dictionary<string, IconLook> Items = new()
    {
        ["sword"] = new("steel", "sword"),
        ["greatsword"] = new("steel", "greatsword"),
        ["blunt"] = new("steel", "mace"),
        ["greathammer"] = new("steel", "hammer"),
        ["dual"] = new("steel", "twinblades"),
        ["bow"] = new("hunt", "bow"),
        ["staff"] = new("arcane", "staff"),
        ["shield"] = new("steel", "shield"),
        ["helmet"] = new("steel", "helmet"),
        ["heavy_armor"] = new("steel", "cuirass"),
        ["light_armor"] = new("earth", "cuirass"),
        ["robe"] = new("arcane", "robe"),
        ["gloves"] = new("earth", "gauntlet"),
        ["boots"] = new("earth", "boots"),
        ["ring"] = new("blood", "ring"),
        ["earring"] = new("wind", "earring"),
        ["necklace"] = new("mana", "necklace"),
        ["rune"] = new("arcane", "rune", "star"),
        ["potion"] = new("blood", "bottle"),
        ["mana_potion"] = new("mana", "bottle"),
        ["elixir"] = new("leaf", "flask"),
        ["enchant_scroll"] = new("ember", "scroll", "up"),
        ["attribute_scroll"] = new("frost", "scroll", "snow"),
        ["scroll"] = new("earth", "scroll"),
        ["box"] = new("earth", "chest"),
        ["quest"] = new("holy", "quest"),
        ["material"] = new("wind", "ore"),

        // Materials that players tell apart at a glance. ItemPictures in the client names them.
        ["iron"] = new("steel", "ore"),
        ["thread"] = new("song", "swirl"),
        ["wood"] = new("earth", "roots"),
        ["leather"] = new("hunt", "hood"),
        ["gem"] = new("blood", "gem"),
        ["nightsilver"] = new("frost", "moon"),
        ["nightsilk"] = new("shadow", "wave"),
        ["alloy"] = new("plain", "shard"),
        ["volcanic"] = new("ember", "rock"),
        ["essence"] = new("arcane", "orb"),
        ["part"] = new("earth", "hammer", "ore"),
        ["recipe"] = new("holy", "book", "hammer"),
    };

    /// <summary>
    /// Here friend_list alone sets BadgeSchool, so its heart has blood while its book has mana.
    /// friend_add and friend_remove keep the same person and differ in school and badge.
    /// </summary>
    public static readonly Dictionary<string, IconLook> Actions = new()
    {
        ["basic_attack"] = new("blood", "crossed"),
        ["target_closest"] = new("hunt", "target"),
        ["sit_stand"] = new("earth", "chair"),
        ["run_walk"] = new("wind", "runner"),
        ["trade_target"] = new("holy", "trade"),
        ["party_invite"] = new("leaf", "people", "plus"),
        ["follow_target"] = new("wind", "footprints"),
        ["assist_target"] = new("blood", "person", "sword"),
        ["friend_add"] = new("leaf", "person", "plus"),
        ["friend_remove"] = new("shadow", "person", "minus"),
        ["friend_list"] = new("mana", "book", "heart") { BadgeSchool = "blood" },
        ["party_leave"] = new("earth", "door"),
        ["party_kick"] = new("blood", "boots", "people"),
        ["party_leader"] = new("holy", "crown"),
        ["whisper_target"] = new("song", "envelope"),
        ["like_target"] = new("mana", "thumb"),
        ["block_target"] = new("blood", "no"),
        ["unblock_target"] = new("leaf", "sound"),
        ["unequip_all"] = new("earth", "basket"),
    };
}
