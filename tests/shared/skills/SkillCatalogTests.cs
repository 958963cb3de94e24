/*
 * Guards the skill tables as a whole and the rules by which they are assembled. Some tests hand
 * small made-up skills to Assemble and expect either a refusal that names the skill or a finished
 * table. Others walk the real catalog level by level, collect faults in texts, wounds and
 * references, and assert that none were found. The made-up skills are copies of one valid buff,
 * each altered in the point under test.
 */
using System.Text.RegularExpressions;

namespace Game.Shared.Tests;

public class SkillCatalogTests
{
    /// <summary>
    /// Has two levels and a buff key, which makes it a ladder for that key. Tests copy it using
    /// `with`, so the shared instance stays as it is.
    /// </summary>
    private static readonly SkillDef Buff = new("buff", "Buff", BaseClass.Mage, SkillEffect.BuffAtk)
    {
        Category = SkillCategory.Buff, BuffKey = "key", Levels = [new(), new()],
    };

    [Fact]
    public void LookupsNeverFail()
    {
        Assert.Equal("Magic Bolt", SkillCatalog.Get("magic_bolt")?.Name);
        Assert.Equal(SkillFx.Projectile, SkillFxRules.Delivery(SkillCatalog.Get("magic_bolt")!));
        // Null, empty and wrongly cased ids give null, an empty text or an empty list, never an
        // exception. Skill ids are case-sensitive, unlike mob ids.
        foreach (var id in new[] { null, "", "Magic_Bolt" })
        {
            Assert.Null(SkillCatalog.Get(id));
            Assert.Equal("", SkillCatalog.DescriptionOf(id));
            Assert.Empty(SkillCatalog.ReplacedChain(id));
        }
        Assert.Equal(["magic_bolt"], SkillCatalog.ReplacedChain("holy_bolt"));
    }

    [Fact]
    public void AMistakeInTheTablesNamesTheSkill()
    {
        Refuses("Duplicate skill id 'buff'.", Buff, Buff);
        Refuses("Skill 'buff' names unknown child buff 'ghost'.", Buff with { Levels = [new() { ChildBuffs = ["ghost"] }] });
        // The known key stands beside the unknown one, so the message must pick out the right
        // entry.
        Refuses("Skill 'buff' covers unknown buff key 'ghost'.", Buff with { CoveredKeys = ["key", "ghost"] });
        Refuses("Skill 'buff' authors magnitude(s) for Slow but",
            Buff with { Levels = [new() { Magnitudes = [new(SkillEffect.BuffAtk, 1), new(SkillEffect.Slow, 1)] }] });
        Refuses("Buff key 'key' is laddered by BOTH 'buff' and 'other'.", Buff, Buff with { Id = "other" });

        // Compares only the start of the message, so the advice after it can be reworded freely.
        static void Refuses(string message, params SkillDef[] skills) =>
            Assert.StartsWith(message,
                Assert.Throws<InvalidOperationException>(() => SkillCatalog.Assemble(skills)).Message);
    }

    [Fact]
    public void OnlyRisingRanksCompeteForAKey()
    {
        var other = Buff with { Id = "other" };
        // Under the id "other" alone this copy is refused for sharing the key. Each variant adds
        // one reason to let it pass: a shared key, a flat rank, the first buff as its child, or a
        // single level that cannot rise.
        SkillDef[] peaceful =
        [
            other with { SharesLadderKey = true },
            other with { FlatRank = true },
            other with { ChildBuffs = ["buff"] },
            other with { Levels = [new()] },
        ];
        // A count of 2 shows that both skills were kept, not merely that nothing was thrown.
        foreach (var skill in peaceful)
            Assert.Equal(2, SkillCatalog.Assemble([Buff, skill]).Count);
    }

    [Fact]
    public void FourthClassPricesFollowTheLevel()
    {
        Assert.Equal((6_500_000, 1_000_000), SkillCatalog.F4(-1, 1));
        Assert.Equal((0, 100_000_000), SkillCatalog.F4(7, 2));
        Assert.Equal((150_000_000, 10_000_000), SkillCatalog.F4New(80));
        Assert.Equal((500_000_000, 100_000_000), SkillCatalog.F4New(95));

        var rungs = SkillCatalog.StealthFourthRungs(300, "monsters ignore you.");
        Assert.Equal("For 20 minutes, monsters ignore you. Move speed -48%.", rungs[0].Description);
        // Index 14 is the fifteenth rung. The penalty is a computed float, so it is rounded before
        // being compared with 0.2.
        Assert.Equal((0, 50_000_000, 0.2f), (rungs[14].SpCost, rungs[14].GoldCost, MathF.Round(rungs[14].MoveSpeedPenaltyPct, 4)));
    }

    [Fact]
    public void EveryTextIsReadable()
    {
        var wrong = new List<string>();
        foreach (var skill in SkillCatalog.AllSkills)
            for (var level = 1; level <= skill.MaxLevel; level++)
            {
                var text = skill.DescriptionAt(level);
                // An open brace is a placeholder that was never filled in, four decimals are an
                // unrounded float, and a double space hints at a missing word.
                if (skill.NameAt(level) == "" || text == "" || text.Contains('{') || Regex.IsMatch(text, @"\d\.\d{4}|NaN|  "))
                    wrong.Add($"{skill.Id} {level}: {text}");
            }
        Assert.Empty(wrong);
    }

    [Fact]
    public void EveryWoundHurtsAsItsTextSays()
    {
        var wrong = new List<string>();
        // KindOf weighs both the skill's DotKind and its effect, so a wound counts even if only
        // one of them marks it.
        foreach (var skill in SkillCatalog.AllSkills.Where(skill => DotTiers.KindOf(skill.DotKind, skill.Effect) != DotKind.None))
            for (var level = 1; level <= skill.MaxLevel; level++)
            {
                var rank = SkillMath.RankAt(skill, level);
                var named = Regex.Match(skill.DescriptionAt(level), @"rank-(\d+)");
                // A rank without damage is always wrong. The rank in the text is compared only
                // when the text has the form "rank-3", so wording without a number passes.
                if (DotTiers.DamagePerSecond(DotTiers.KindOf(skill.DotKind, skill.Effect), rank) == 0 || (named.Success && int.Parse(named.Groups[1].Value) != rank))
                    wrong.Add($"{skill.Id} {level}: rank {rank}, {skill.DescriptionAt(level)}");
            }
        Assert.Empty(wrong);
    }

    [Fact]
    public void EveryReferenceLeadsSomewhere()
    {
        // Skill ids and item ids are checked against their own catalogs but reported in one list.
        // Distinct is needed because several rungs can name the same child.
        var unknown =
            from skill in SkillCatalog.AllSkills
            from id in Skills(skill).Where(id => SkillCatalog.Get(id) is null).Concat(Items(skill).Where(id => ItemCatalog.Get(id) is null))
            select $"{skill.Id} -> {id}";
        Assert.Empty(unknown.Distinct());
        Assert.Equal(801, SkillCatalog.AllSkills.Count);

        // Gathers single ids and arrays into one shape. The `!` marks only quiet the compiler:
        // absent arrays become empty lists and absent ids are filtered out at the end. A new field
        // that holds a skill id must be added here to be checked.
        static IEnumerable<string> Skills(SkillDef skill) =>
            new[]
            {
                skill.ChildBuffs, skill.ProcSelfRungs, skill.ProcPartyRungs, skill.ProcVictimRungs, skill.SummonsWhisp,
                [skill.SelfBuff!, skill.ChannelSkill!, skill.ChargeArrivalSkill!, skill.Charge?.Pool!],
                skill.Levels?.SelectMany(rung => rung.ChildBuffs ?? []).ToArray(),
            }
            .SelectMany(ids => ids ?? [])
            .Where(id => !string.IsNullOrEmpty(id));

        // Here an empty string means that no item is needed.
        static IEnumerable<string> Items(SkillDef skill) => new[] { skill.ConsumableId, skill.LearnConsumableId }.Where(id => id != "");
    }
}
