/*
 * Plays combat events and shots on a stage with a player and a wolf, and counts the dots, sparks
 * and streaks they leave in the effect player. Counts are read straight after the call unless a
 * test lets time pass.
 */
using Game.Shared;

namespace Game.Client.Tests;

public sealed class EffectTests : IDisposable
{
    private readonly WorldStage stage = new();
    private readonly FxPlayer fx;

    public EffectTests()
    {
        fx = stage.Scene.Add("FxPlayer").Add(new FxPlayer(stage.Entities));
        stage.Send(WorldStage.Player(), WorldStage.Mob(0, 600));
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// A flying bolt shows as one dot without sparks, while a missed strike keeps its 9 streaks but
    /// has no dot or sparks.
    /// </summary>
    [Theory]
    [InlineData("", CombatOutcome.Hit, 0, 0, 0)]
    [InlineData("", CombatOutcome.Crit, 1, 6, 0)]
    [InlineData("strike", CombatOutcome.Death, 0, 0, 0)]
    [InlineData("strike", CombatOutcome.Hit, 1, 10, 9)]
    [InlineData("strike", CombatOutcome.Miss, 0, 0, 9)]
    [InlineData("magic_bolt", CombatOutcome.Hit, 1, 0, 0)]   // still flying
    [InlineData("hp_boost", CombatOutcome.Hit, 0, 0, 0)]
    public void EveryOutcomeHasItsOwnSparkle(string skill, CombatOutcome outcome, int dots, int sparks, int streaks)
    {
        fx.Play(new(WorldStage.Self, "Mira", WorldStage.Wolf, "Wolf", 0, outcome, SkillId: skill, Swing: 1));
        var seen = fx.Sparkles!;
        Assert.Equal((dots, sparks, streaks), (seen.Dots.Count, seen.Sparks.Count, seen.Streaks.Count));
    }

    [Fact]
    public void ASpellLandsWhenItHasFlownThere()
    {
        fx.Play(new(WorldStage.Self, "Mira", WorldStage.Wolf, "Wolf", 9, CombatOutcome.Hit, SkillId: "magic_bolt"));
        // The bolt must still fly after 0.25 seconds and have landed by 0.35.
        stage.Wait(0.25);
        Assert.Equal(0, fx.Sparkles!.Sparks.Count);
        stage.Wait(0.1);
        Assert.Equal(10, fx.Sparkles.Sparks.Count);
    }

    [Fact]
    public void WhenTheAirIsFullOfShotsTheNextLandsAtOnce()
    {
        // Runs 65 times without time passing. Ten sparks are those of a single landing, so 64
        // shots are still in the air and only the last has landed.
        for (var i = 0; i <= 64; i++)
            fx.Launch(WorldStage.Wolf, Landing.Impact, arrow: true, default, new(0, 0, -6), FxColours.Arrow);
        Assert.Equal(10, fx.Sparkles!.Sparks.Count);
    }
}
