/*
 * Offers dead players a return to life and carries it out when they agree. The offer is kept in
 * the player's Revival field, health share and experience together, until Answer reads it. A later
 * offer overwrites an earlier one.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Brings the fallen back where they lie, if they accept it.</summary>
internal sealed class Revivals(Parties parties)
{
    public void Offer(Player healer, Creature target, SkillDef skill, int level)
    {
        // Without a radius the target must be a Player, or the cast throws.
        if (skill.AreaRadiusAt(level) <= 0)
            OfferTo((Player)target, healer.Name, skill, level, own: false);
        else
            foreach (var fallen in parties.FallenNear(healer, skill.AreaRadiusAt(level)))
                OfferTo(fallen, healer.Name, skill, level, own: false);
    }

    /// <param name="own">From a blessing that the fallen one bore itself.</param>
    public static void OfferTo(Player fallen, string from, SkillDef skill, int level, bool own)
    {
        if (!fallen.Dead)
            return;
        var share = skill.ResExpPctAt(level);
        // Half of 1001 lost experience gives 500; the fraction is cut off.
        fallen.Revival = (skill.ResHpPctAt(level), (long)((double)share * fallen.LostExp));
        fallen.Client?.Push(Pushes.ResurrectOffer, new(from, share, fallen.Revival.Exp, own));
    }

    public static void Answer(Player player, bool accept)
    {
        var (share, exp) = player.Revival;
        // Cleared before the checks, so one offer can be answered only once, even by a refusal.
        player.Revival = default;
        if (!accept || !player.Dead || share <= 0)
            return;
        // At least 1 health, however small the share.
        player.Revive(Math.Max(1, (int)(player.Stats.MaxHp * share)));
        player.SetMp((int)(player.Stats.MaxMp * share));
        Rewards.GainExperience(player, exp, skillPoints: 0);
    }
}
