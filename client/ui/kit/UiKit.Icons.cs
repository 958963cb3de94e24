/*
 * Draws small icons out of plain boxes, without picture files. PaintIcon lays the parts of one
 * icon on a face through IconPart, which ties their corners to fractions of the face, so that the
 * icon scales with it. IconMark paints a new element, and SetIcon repaints the face inside a
 * button.
 */
using System.Numerics;
using Game.Engine;

namespace Game.Client;

internal static partial class UiKit
{
    public enum Icon { Lock, Unlock, Bin, Bubble, Clock }

    /// <summary>A box over a part of the face, given by its lower left and upper right corner as fractions.</summary>
    public static Box IconPart(Element face, Vector2 a, Vector2 b, Color color, float rotation = 0, float radius = 1)
    {
        var part = Box(face, "Part", color, blocksInput: false).Stretch();
        // The anchors narrow the stretched box: on a face 50 wide, 0.16 to 0.84 runs from 8 to 42.
        part.AnchorMin = a;
        part.AnchorMax = b;
        part.Rotation = rotation;
        part.Radius = radius;
        return part;
    }

    /// <summary>
    /// Adds parts and removes none, so a face that already shows an icon must be cleared first, as
    /// SetIcon does. The order of parts matters, since later ones lie over earlier ones; those in
    /// PanelLight look like holes only on a ground of that colour.
    /// </summary>
    public static void PaintIcon(Element face, Icon icon)
    {
        void Part(float ax, float ay, float bx, float by, Color color, float rotation = 0, float radius = 1) =>
            IconPart(face, new(ax, ay), new(bx, by), color, rotation, radius);

        switch (icon)
        {
            case Icon.Lock:
                Part(0.16f, 0.06f, 0.84f, 0.56f, Text, radius: 2);
                Part(0.28f, 0.56f, 0.38f, 0.86f, Text);
                Part(0.62f, 0.56f, 0.72f, 0.86f, Text);
                Part(0.28f, 0.80f, 0.72f, 0.92f, Text);
                Part(0.45f, 0.20f, 0.55f, 0.40f, PanelLight);
                break;
            case Icon.Unlock:
                Part(0.16f, 0.06f, 0.84f, 0.56f, Text, radius: 2);
                Part(0.62f, 0.56f, 0.72f, 0.86f, Text);
                Part(0.20f, 0.80f, 0.72f, 0.92f, Text);
                // The left arm ends at 0.66 while the body's top is at 0.56, and this gap makes
                // the lock look open.
                Part(0.20f, 0.66f, 0.30f, 0.92f, Text);
                Part(0.45f, 0.20f, 0.55f, 0.40f, PanelLight);
                break;
            case Icon.Bin:
                Part(0.38f, 0.86f, 0.62f, 0.96f, Text);
                Part(0.08f, 0.72f, 0.92f, 0.84f, Text);
                Part(0.18f, 0.08f, 0.82f, 0.68f, Text, radius: 2);
                Part(0.34f, 0.18f, 0.42f, 0.58f, PanelLight);
                Part(0.58f, 0.18f, 0.66f, 0.58f, PanelLight);
                break;
            case Icon.Bubble:
                Part(0.08f, 0.34f, 0.92f, 0.94f, Text, radius: 3);
                Part(0.18f, 0.16f, 0.36f, 0.40f, Text, rotation: 45);
                Part(0.22f, 0.52f, 0.78f, 0.60f, PanelLight);
                Part(0.22f, 0.70f, 0.66f, 0.78f, PanelLight);
                break;
            case Icon.Clock:
                Part(0.08f, 0.08f, 0.92f, 0.92f, Text, radius: 99);
                Part(0.20f, 0.20f, 0.80f, 0.80f, PanelLight, radius: 99);
                Part(0.46f, 0.46f, 0.56f, 0.76f, Text);
                Part(0.46f, 0.44f, 0.72f, 0.54f, Text);
                break;
        }
    }

    /// <summary>An icon to look at only.</summary>
    public static Element IconMark(Element parent, Icon icon)
    {
        var mark = parent.Add(new Element("IconMark"));
        PaintIcon(mark, icon);
        return mark;
    }

    public static void SetIcon(Button? button, Icon icon)
    {
        // Without a button, or without a child named "Icon" in it, nothing happens.
        if (button?.Find("Icon") is not { } face)
            return;
        face.Clear();
        PaintIcon(face, icon);
    }
}
