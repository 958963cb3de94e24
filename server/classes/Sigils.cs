using Game.Shared;

namespace Game.Server;

/// <summary>The marks of an awakened class. Its subclasses open the slots and the trees.</summary>
internal static class Sigils
{
    public static int SlotsOf(Character character) => Math.Min(SkillCatalog.MaxSigils, Grown(character).Count());

    /// <summary>One bit a tree that is open.</summary>
    public static int TreesOf(Character character) => Grown(character)
        .Select(own => ThirdClassCatalog.Get(own.ThirdClass))
        .OfType<ThirdClassDef>()
        .Aggregate(0, (trees, third) => trees | SkillCatalog.SigilGroupBit(SkillCatalog.SigilGroupOf(third.Discipline)));

    public static void Commit(Player player, string sigilId)
    {
        var character = player.Character;
        if (SkillCatalog.SigilOf(sigilId) is not { } sigil)
            return;
        if (character.FourthClass == 0 || player.Level < SkillCatalog.SigilLearnLevel)
            player.Say("Sigils are the mark of an awakened class.");
        else if (!SkillCatalog.SigilGroupUnlocked(TreesOf(character), sigil.Flavour))
            player.Say($"Take a {sigil.Flavour} subclass to level {ThirdClassCatalog.SubclassLevel} first.");
        else if (character.Skills.ContainsKey(sigilId))
            player.Say("You wear this sigil already.");
        else if (character.Skills.Keys.Count(id => SkillCatalog.SigilOf(id) != null) >= SlotsOf(character))
            player.Say("All your sigil slots are filled.");
        else
        {
            character.Skills[sigilId] = 1;
            player.RefreshSheet();
            player.News |= Subject.Learned;
        }
    }

    /// <summary>All at once, for one price.</summary>
    public static void Clear(Player player)
    {
        var character = player.Character;
        if (character.Gold < SkillCatalog.SigilResetGold)
        {
            player.Say($"You need {SkillCatalog.SigilResetGold:N0} {GameConstants.CurrencyName} for that.");
            return;
        }
        character.Gold -= SkillCatalog.SigilResetGold;
        foreach (var id in character.Skills.Keys.Where(id => SkillCatalog.SigilOf(id) != null).ToArray())
            character.Skills.Remove(id);
        player.RefreshSheet();
        player.News |= Subject.Learned | Subject.Gold;
    }

    private static IEnumerable<RestingClass> Grown(Character character) =>
        Subclasses.Others(character).Where(own => own.Level >= ThirdClassCatalog.SubclassLevel);
}
