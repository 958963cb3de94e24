using System.Numerics;
using Game.Engine;

namespace Game.Gallery;

/// <summary>All icons of skills, items and actions on one sheet. A larger picture shows them larger.</summary>
internal static class IconsPage
{
    private const int Columns = 41;
    private const float Cell = 31;

    public static void Open(App app)
    {
        var canvas = Stage.Open(app);
        var content = new ContentFolder();
        string[] folders = ["ItemIcons", "ActionIcons", "SkillIcons"];
        var number = 0;
        foreach (var key in folders.SelectMany(content.Keys<Picture>))
        {
            var place = new Vector2(4 + number % Columns * Cell, -4 - number / Columns * Cell);
            canvas.Add(new Box(key) { Sprite = new(content.Load<Picture>(key).Result!) }).Place(Anchor.TopLeft, place, new(Cell - 2, Cell - 2));
            number++;
        }
    }
}
