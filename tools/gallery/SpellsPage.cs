/*
 * Lays out a grid with one row per effect and one column per age, each cell holding a player
 * model, a mob and its own FxPlayer. Open first builds all cells and then counts steps down to
 * zero, starting each effect so late that it has reached its age at the end. Finally the clock
 * stops, which leaves the picture standing.
 */
using System.Numerics;
using Game.Client;
using Game.Engine;

namespace Game.Gallery;

/// <summary>Every effect of a fight, a row each, caught at four moments.</summary>
internal static class SpellsPage
{
    private const int Steps = 60;   // of a sixtieth of a second

    /// <summary>
    /// Counted in steps before the end, so none may exceed Steps or its cell would never play.
    /// </summary>
    private static readonly int[] Ages = [4, 12, 22, 38];

    private static readonly Action<FxPlayer, Vector3, Vector3>[] Effects =
    [
        (fx, from, to) => fx.Launch(default, Landing.Impact, arrow: false, Chest(from), Chest(to), FxColours.Magic),
        (fx, from, to) => fx.Launch(default, Landing.ImpactCrit, arrow: true, Chest(from), Chest(to), FxColours.Arrow),
        (fx, from, to) =>
        {
            fx.Sparkles!.Slash(Chest(from), Chest(to), FxColours.Physical);
            fx.Sparkles.LandAt(to, Landing.Impact);
        },
        (fx, from, to) =>
        {
            fx.Sparkles!.Beam(Chest(from), Chest(to), FxColours.Heal);
            fx.Sparkles.LandAt(to, Landing.Heal);
        },
        (fx, _, to) => fx.Sparkles!.LandAt(to, Landing.ImpactCrit),
        (fx, _, to) => fx.Sparkles!.LandAt(to, Landing.Aura),
        (fx, _, to) => fx.Sparkles!.LandAt(to, Landing.Debuff),
        (fx, _, to) => fx.Sparkles!.Pillar(to),
    ];

    public static void Open(App app)
    {
        var content = ModelPages.Stage(app, 130, 32, 8);
        var assets = new GameAssets(content);
        var cells = new List<(int Age, Action Play)>();
        for (var row = 0; row < Effects.Length; row++)
            for (var column = 0; column < Ages.Length; column++)
            {
                // The pair is 2.8 wide, so moving it 1.4 to the left centres it on its column.
                // Rows run from 11.9 down to -11.9.
                var from = new Vector3((column - 1.5f) * 5.4f - 1.4f, 0, ((Effects.Length - 1) / 2f - row) * 3.4f);
                var to = from + new Vector3(2.8f, 0, 0);
                ModelPages.Place(app.Scene, content, "Models/player", from, 90, 0.9f);
                ModelPages.Place(app.Scene, content, "Models/mob_humanoid", to, -90, 0.9f);
                var node = app.Scene.Add("Cell");
                var fx = node.Add(new FxPlayer(node.Add(new EntityManager(app.Clock, assets, new Preferences()))));
                // A copy for the closure: the loop variable row is shared, and would be past the
                // end of Effects when Play runs.
                var effect = Effects[row];
                cells.Add((Ages[column], () => effect(fx, from, to)));
            }
        // Step 0 counts too, so an effect of age 4 sees five advances, about 0.083 seconds. The
        // first 22 steps pass before anything plays.
        for (var step = Steps; step >= 0; step--)
        {
            foreach (var cell in cells)
                if (cell.Age == step)
                    cell.Play();
            app.Clock.Advance(1 / 60.0);
            app.Scene.Update();
        }
        app.Clock.Scale = 0;
    }

    /// <summary>
    /// Launch, Slash and Beam go from chest to chest, whereas LandAt and Pillar take the point at
    /// the feet.
    /// </summary>
    private static Vector3 Chest(Vector3 feet) => feet + new Vector3(0, Sparkles.ChestHeight, 0);
}
