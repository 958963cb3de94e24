using Game.Engine;
using Game.Gallery;

namespace Game.Bench;

/// <summary>The field of the gallery, with its 30,000 plants and 100 figures.</summary>
internal static class FieldBench
{
    public static void Run()
    {
        using var app = new App(new Launch { Title = "Bench", Offscreen = true });
        FieldPage.Open(app);
        new FrameBench(app).Run("field");
    }
}
