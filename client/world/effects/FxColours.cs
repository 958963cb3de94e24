/*
 * Tints for the combat particles; for skills, FxPlayer chooses by landing first, then by weapon
 * and category.
 */
using Game.Engine;

namespace Game.Client;

internal static class FxColours
{
    public static readonly Color Magic = new(0.65f, 0.45f, 1), Physical = new(1, 0.78f, 0.45f), Arrow = new(1, 0.95f, 0.75f), Heal = new(0.4f, 1, 0.5f),
        Mana = new(0.35f, 0.6f, 1), Buff = new(1, 0.85f, 0.35f), Debuff = new(0.6f, 0.25f, 0.85f), Fail = new(0.55f, 0.5f, 0.6f), Crit = new(1, 0.55f, 0.25f),
        Pillar = new(1, 0.93f, 0.6f);
}
