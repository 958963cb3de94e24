/*
 * Fills a place with walking and fighting people, or with pairs in duels, and shows it through the
 * game's own camera. With reads the options, has Crowd build the scene, waits until the models are
 * there, and only then adds Steps, which prompts the crowd as the clock runs.
 */
using System.Globalization;
using Game.Engine;
using Game.Shared;

namespace Game.Gallery;

/// <summary>A busy place as players see it: crowd people=200 at=24000,24000 pitch=90 distance=20 yaw=0 hour=12 spread=1200. Or fights: crowd duels=1. With after=2.5 that many seconds have passed before the first picture.</summary>
internal static class CrowdPage
{
    public static Action<App> With(IReadOnlyList<string> options) => app =>
    {
        string Text(string name, string fallback) => options.FirstOrDefault(option => option.StartsWith(name + "="))?[(name.Length + 1)..] ?? fallback;
        float Number(string name, float fallback) => float.Parse(Text(name, fallback.ToString(CultureInfo.InvariantCulture)), CultureInfo.InvariantCulture);

        Catalogs.BuildAsync().Wait();
        GameClock.FrozenHour = Number("hour", 12);
        var at = Text("at", "24000,24000").Split(',').Select(part => float.Parse(part, CultureInfo.InvariantCulture)).ToArray();
        var preferences = new Preferences();
        // The camera settings must be stored before the Crowd is made, as its constructor hands
        // these preferences to the scene.
        foreach (var (name, fallback) in (ReadOnlySpan<(string, float)>)[("pitch", 90), ("distance", 20), ("yaw", 0)])
            preferences.SetFloat("cam." + name, Number(name, fallback));
        var duels = Number("duels", 0) > 0;
        var people = duels ? Crowd.Duels(at[0], at[1]) : Crowd.Make(at[0], at[1], (int)Number("people", 200), (int)Number("spread", 1200));
        var crowd = new Crowd(app, preferences, people);
        crowd.Arrive(app);
        app.Scene.Add("Steps").Add(new Steps(crowd, duels));
        // after=2.5 runs about 150 frames at once, without waiting for real time to pass.
        for (var left = Number("after", 0); left > 0; left -= 1 / 60f)
        {
            app.Clock.Advance(1 / 60.0);
            app.Scene.Update();
        }
    };

    private sealed class Steps(Crowd crowd, bool duels) : Component
    {
        private double next, nextFight = 0.5;

        protected override void Update()
        {
            // Pairs only trade blows and do not walk; the creatures strike first, since Crowd.Duel
            // begins with the odd places.
            if (duels)
            {
                if (Clock.Time >= nextFight)
                {
                    nextFight = Clock.Time + 0.55;
                    crowd.Duel();
                }
                return;
            }
            if (Clock.Time >= next)
            {
                // Adding to the due time keeps ten steps a second on average; after a long frame,
                // one step follows per update until the clock is caught up.
                next += 0.1;
                crowd.Step();
            }
            if (Clock.Time >= nextFight)
            {
                nextFight += 1.2;
                crowd.Fight();
            }
        }
    }
}
