using Game.Client;
using Game.Engine;
using Game.Shared;

namespace Game.Gallery;

/// <summary>New characters of every race, class and gender as the creation form shows them. Drag one to turn it.</summary>
internal static class PreviewPage
{
    public static void Open(App app)
    {
        var assets = new GameAssets(new ContentFolder());
        var canvas = Stage.Open(app);
        var look = 0;
        for (var i = 0; i < 12; i++)
        {
            var preview = CharacterPreview.Create(app.Scene, assets, 198, 332);
            preview.Show((Race)(i / 4), (BaseClass)(i % 2), (Gender)(i / 2 % 2), look % Appearance.HairStyles, look % Appearance.HairColors, look % Appearance.SkinTones);
            look++;
            var image = canvas.Add(new Box { Texture = preview.Texture, Radius = 8 }).Place(Anchor.TopLeft, new(16 + i % 6 * 208, -20 - i / 6 * 380), new(198, 332));
            preview.TurnWith(image);
        }
    }
}
