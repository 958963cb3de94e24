using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>The player on a map, pointing up. It has a dark rim, to be seen on snow and in the woods alike.</summary>
internal sealed class MapArrow : Element
{
    public MapArrow(float size) : base("You")
    {
        Add(new Box("Rim") { Sprite = MapMarks.Arrow, Color = new(0.03f, 0.05f, 0.04f, 0.85f) }).Place(Anchor.Center, default, new Vector2(size + 5));
        Add(new Box("Arrow") { Sprite = MapMarks.Arrow, Color = MapColours.SelfAndParty }).Stretch();
    }
}
