using System.Globalization;
using Game.Client;
using Game.Engine;
using Game.Shared;

namespace Game.Gallery;

/// <summary>A busy place as players see it: crowd people=200 at=24000,24000 pitch=90 distance=20 yaw=0 hour=12 spread=1200.</summary>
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
        foreach (var (name, fallback) in (ReadOnlySpan<(string, float)>)[("pitch", 90), ("distance", 20), ("yaw", 0)])
            preferences.SetFloat("cam." + name, Number(name, fallback));
        var crowd = new Crowd(app, preferences, at[0], at[1], (int)Number("people", 200), (int)Number("spread", 1200));
        app.Scene.Add("Steps").Add(new Steps(crowd));
    };

    private sealed class Steps(Crowd crowd) : Component
    {
        private double next, nextFight = 0.5;

        protected override void Update()
        {
            if (Clock.Time >= next)
            {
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
