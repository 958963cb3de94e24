/*
 * Holds the character's titles as last reported; each report replaces all of them, and a null one
 * empties them.
 */
using Game.Shared;

namespace Game.Client;

internal sealed class TitleState
{
    public string[] Held { get; private set; } = [];
    public string Worn { get; private set; } = "";
    public bool MayWrite { get; private set; }
    public string Custom { get; private set; } = "";
    public string CustomColor { get; private set; } = "";
    public int Revision { get; private set; }

    public void Apply(TitlesDto? titles)
    {
        Held = titles?.Held ?? [];
        Worn = titles?.Worn ?? "";
        MayWrite = titles?.MayWrite ?? false;
        Custom = titles?.CustomText ?? "";
        CustomColor = titles?.CustomColor ?? "";
        // Goes up even when nothing differs, so comparing this number is enough to notice a
        // report.
        Revision++;
    }
}
