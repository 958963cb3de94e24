using System.Numerics;
using Game.Shared;

namespace Game.Client;

/// <summary>Moves panels out of each other's way on narrow screens and at large interface sizes.</summary>
internal sealed class HudFit(CharacterState character, SkillBarPanel skills, TargetPanel target, CommandBar command, CastBar cast)
{
    private const float Gap = 8, Margin = 12;
    private const float BuffsEnd = 352, BelowActions = -152;

    /// <summary>What the panels of the upper corners take of the width.</summary>
    public const float SelfEnd = 342, ActionsWidth = 426;

    private const float TopRow = -48, BelowStaffBadge = -74;

    private Seen<(Vector2 Screen, float BarLeft, float BarTop, bool Staff)> seen;

    public void Update()
    {
        var screen = skills.Size;
        var (left, top) = skills.Occupied;
        var staff = character.Role != AccountRole.Player;
        if (!seen.Changed((screen, left, top, staff)))
            return;
        FitTarget(screen.X, staff ? BelowStaffBadge : TopRow);
        command.Fit(left - Gap);
        FitCast(screen.X, left - Gap, top + Gap);
    }

    // Between the panels of the upper edge, else below them.
    private void FitTarget(float width, float topRow)
    {
        var half = target.Width / 2;
        var (from, to) = (SelfEnd + Gap + half, width - ActionsWidth - Gap - half);
        target.Position = from <= to
            ? new(Math.Clamp(width / 2, from, to) - width / 2, topRow)
            : new(Math.Max(0, BuffsEnd + Gap + half - width / 2), BelowActions);
    }

    // Left of the skill bar if it would cover it, else above.
    private void FitCast(float width, float barLeft, float barTop)
    {
        const float usual = 140;
        var right = (width + cast.Width) / 2;
        var overlap = barTop > usual ? Math.Max(0, right - barLeft) : 0;
        cast.Position = right - overlap - cast.Width >= Margin ? new(-overlap, usual) : new(0, barTop);
    }
}
