/*
 * Builds further weapons from the pieces in Weapons and merges them with Weapons.Weapon, so they
 * share its axes and settings. Parts made along +Y go through Upright once; shafts, handles,
 * pommels and blades come already laid along +Z. The flat heads of halberd and sabre are drawn
 * with the cutting side to +X: a quarter turn about Y takes that to −Z, and the turn about X then
 * takes it to +Y, where an edge belongs. The order of these two turns matters.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

/// <summary>What only creatures and guards carry, made like <see cref="Weapons"/>.</summary>
internal static class WildWeapons
{
    private static readonly Vector3 Iron = Palette.Hex(0x7C8088), Edge = Palette.Hex(0xCFD6DA);

    /// <summary>An axe with two crescents: from above a dark butterfly.</summary>
    public static Model Axe()
    {
        // One half of the head. Its corners beyond 0.18, those at 0.2 and 0.255, get the bright
        // edge colour, while the inner ones at 0.03 stay iron.
        var blades = Slab([new(0.03f, 0.7f), new(0.2f, 0.6f), new(0.255f, 0.74f), new(0.255f, 0.86f), new(0.2f, 1), new(0.03f, 0.9f)], 0.03f, Iron)
            .Paint((at, colour) => MathF.Abs(at.X) > 0.18f ? Edge : colour);
        // The blades are turned 50 degrees about the shaft before Upright, while the shaft's axis
        // is still Y. The socket starts at 0.68 and hides the shaft's end at 0.7.
        return Weapons.Weapon(Weapons.Upright(Creature.Pair(blades).Turn(y: 50).Add(Lathe(6, Iron * 0.8f, (0.045f, 0.68f), (0.05f, 0.94f), (0.01f, 1.06f)))),
            Weapons.Shaft(Palette.Timber, -0.25f, 0.7f, 0.024f), Weapons.Handle(-0.2f, 0.1f, 0.028f));
    }

    /// <summary>A young tree with some nails in it.</summary>
    public static Model Club()
    {
        var wood = Lathe(7, Palette.Timber, (0.026f, -0.14f), (0.03f, 0.3f), (0.085f, 0.66f), (0.11f, 0.88f), (0.07f, 0.98f));
        // The nails climb in a spiral, 2.4 radians and 0.04 in height apart, so that none stands
        // right above the one before.
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var at = new Vector3(cos * 0.08f, 0.62f + i * 0.04f, sin * 0.08f);
            // Points outward and a little toward the head: the first goes from (0.08, 0.62, 0) to
            // (0.18, 0.64, 0).
            wood.Add(Thorn(at, at + new Vector3(cos, 0.2f, sin) * 0.1f, 0.022f, Iron, Edge));
        }
        return Weapons.Weapon(Weapons.Upright(wood), Weapons.Handle(-0.1f, 0.1f, 0.032f));
    }

    /// <param name="feathers">The colour of the tuft below the blade.</param>
    public static Model Spear(Vector3 feathers) => Weapons.Weapon(
        Weapons.Shaft(Palette.Plank, -0.62f, 0.86f, 0.02f), Weapons.Handle(-0.08f, 0.1f, 0.024f),
        Weapons.Blade(Iron, Edge, 0.02f, (0.84f, 0.025f), (0.94f, 0.062f), (1.2f, 0)),
        Weapons.Upright(Lathe(6, feathers, (0.02f, 0.86f), (0.055f, 0.8f), (0.05f, 0.68f), (0.02f, 0.72f))));

    /// <summary>A guard's long axe with a pennon in the colours of the town.</summary>
    public static Model Halberd(Vector3 pennon) => Weapons.Weapon(
        Weapons.Shaft(Palette.Timber, -0.7f, 1, 0.021f), Weapons.Handle(-0.08f, 0.1f, 0.025f),
        Weapons.Blade(Palette.Steel, Edge, 0.02f, (1, 0.03f), (1.08f, 0.045f), (1.42f, 0)),
        Weapons.Upright(Slab([new(0.015f, 0.78f), new(0.19f, 0.72f), new(0.23f, 0.87f), new(0.19f, 1.03f), new(0.015f, 0.96f)], 0.022f, Palette.Steel)
            .Add(Slab([new(-0.015f, 0.94f), new(-0.14f, 0.86f), new(-0.015f, 0.83f)], 0.02f, Palette.Steel)).Turn(y: 90)),
        Sheet(new(0, 0.02f, 0.72f), new(0, 0.02f, 0.5f), new(0, 0.34f, 0.56f), new(0, 0.34f, 0.66f), pennon));

    /// <summary>A broad blade, bent forward.</summary>
    public static Model Sabre() => Weapons.Weapon(
        Slab([new(-0.03f, 0.1f), new(0.035f, 0.1f), new(0.06f, 0.42f), new(0.13f, 0.66f), new(0.04f, 0.82f), new(-0.02f, 0.5f)], 0.02f, Iron)
            .Paint((at, colour) => at.X > 0.03f ? Edge : colour).Turn(y: 90).Turn(x: 90),
        Weapons.Handle(-0.09f, 0.1f, 0.02f), Weapons.Pommel(Palette.Gold, -0.11f, 0.032f));
}
