/*
 * Holds the shared colours as vectors with red, green and blue in X, Y and Z, and has the two
 * helpers that make and blend them. The named fields are filled by Hex when the class is set up.
 * The building code also multiplies them by a number to get a lighter or darker shade, so a result
 * can leave the 0 to 1 range.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>The colours that everything shares, so that the world looks like one painting.</summary>
internal static class Palette
{
    // The client tints skin and hair: skin is a middle tone, hair nearly white.
    public static readonly Vector3 Skin = Hex(0xD9A382);
    public static readonly Vector3 Hair = Hex(0xE6E1DA);

    public static readonly Vector3 Linen = Hex(0xE6D8BC);
    public static readonly Vector3 Leather = Hex(0x8C5A35);
    public static readonly Vector3 DarkLeather = Hex(0x56372A);
    public static readonly Vector3 Steel = Hex(0xB4BCC4);
    public static readonly Vector3 DarkSteel = Hex(0x6C7480);
    public static readonly Vector3 Gold = Hex(0xE5B04A);
    public static readonly Vector3 Red = Hex(0xB5432F);
    public static readonly Vector3 Teal = Hex(0x2F7F7D);
    public static readonly Vector3 Blue = Hex(0x3E5C93);
    public static readonly Vector3 Violet = Hex(0x6E4A86);
    public static readonly Vector3 Moss = Hex(0x6B7F3A);
    public static readonly Vector3 Bone = Hex(0xE3D6B8);
    public static readonly Vector3 Ember = Hex(0xFF9A3C);
    public static readonly Vector3 Frost = Hex(0x8FE3FF);
    public static readonly Vector3 Ink = Hex(0x2B2430);

    public static readonly Vector3 Plaster = Hex(0xE9D9B6);
    public static readonly Vector3 Timber = Hex(0x6B4630);
    public static readonly Vector3 Plank = Hex(0x9C6D45);
    public static readonly Vector3 Stone = Hex(0xA79D8F);
    public static readonly Vector3 DarkStone = Hex(0x7C7570);
    public static readonly Vector3 RedTile = Hex(0xA9573D);
    public static readonly Vector3 SlateTile = Hex(0x566578);
    public static readonly Vector3 Thatch = Hex(0xBC9C5E);
    public static readonly Vector3 Window = Hex(0xFFD98A);

    /// <summary>
    /// Shifts bind tighter than the mask, so 0xE5B04A becomes (229, 176, 74) / 255, about (0.90,
    /// 0.69, 0.29). Red has no mask, so the top eight bits must be zero.
    /// </summary>
    public static Vector3 Hex(int rgb) => new Vector3(rgb >> 16, rgb >> 8 & 255, rgb & 255) / 255;

    /// <summary>
    /// Lerp does not clamp t: a value below 0 goes past a, away from b.
    /// </summary>
    public static Vector3 Mix(Vector3 a, Vector3 b, float t) => Vector3.Lerp(a, b, t);
}
