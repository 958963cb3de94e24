using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>Moves a panel out of the way of others, until the player has dragged it to a place of its own.</summary>
internal sealed class OwnPlace(Element panel)
{
    private Vector2 suggested = panel.Position;

    public bool IsKept => panel.Position == suggested;

    public void Suggest(Vector2 position)
    {
        if (IsKept)
            panel.Position = suggested = position;
    }
}
