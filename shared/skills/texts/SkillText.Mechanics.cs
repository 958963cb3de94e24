/*
 * Turns the fields of a skill definition into lines of plain English about its special behaviour.
 * Mechanics makes one list and passes it through a fixed series of helpers, one for each topic,
 * which append to it and return nothing. A helper tests the fields of its topic and stays silent
 * where they hold their neutral value, so an ordinary skill yields few lines or none. The order of
 * the calls, and of the tests within them, is the order in which the reader sees the lines. Other
 * skills that a definition names by id are looked up in SkillCatalog, and their lines are left out
 * if the lookup finds nothing.
 */
namespace Game.Shared;

// How a skill behaves, beyond its numbers.
public static partial class SkillText
{
    /// <summary>
    /// Shown by Ground for a taunt whose own duration is below one tick. Ticks run ten to the
    /// second here, as the totem's life divided by 10 shows, so this is 3 seconds.
    /// </summary>
    private const int TauntLockTicks = 30;
    /// <summary>
    /// From this interrupt power up, Damage writes "Always interrupts a cast" in place of the
    /// number.
    /// </summary>
    private const int AlwaysInterrupts = 99999;

    /// <summary>One line for each way in which a skill at a level is special; nothing for null.</summary>
    public static List<string> Mechanics(SkillDef? def, int level)
    {
        // Made before the null test, so that a caller gets an empty list for null and can add to
        // it or loop over it.
        var lines = new List<string>();
        if (def is null)
            return lines;
        // The helpers append to the same list, so moving a call moves its lines in the text.
        Proc(lines, def, level);
        Revival(lines, def, level);
        Damage(lines, def, level);
        Charges(lines, def, level);
        Removal(lines, def, level);
        Movement(lines, def, level);
        Control(lines, def, level);
        Ground(lines, def, level);
        Upkeep(lines, def, level);
        Rewards(lines, def.RewardsAt(level));
        Needs(lines, def, level);
        return lines;
    }

    /// <summary>The skill that a list with one entry a level names; the last entry serves all further levels.</summary>
    public static SkillDef? ProcRung(string[]? rungs, int level) =>
        rungs is { Length: > 0 } ? SkillCatalog.Get(rungs[Math.Clamp(level, 1, rungs.Length) - 1]) : null;

    /// <summary>
    /// Describes an effect that fires by itself: when, how often, and what it does to you, your
    /// party and the target.
    /// </summary>
    private static void Proc(List<string> lines, SkillDef def, int level)
    {
        // Without a chance at this level nothing can fire, so the lines on cooldown, rungs and the
        // active buff are left out too.
        var chance = def.ProcChanceAt(level);
        if (chance <= 0)
            return;

        // The first match wins: finishing a spell goes before the two flags for being hit, and
        // ProcMagicOnly has a say just where ProcOnDamaged is set.
        var trigger = def.ProcOnMagicCast ? "you finish a spell"
            : !def.ProcOnDamaged ? "you land a hit"
            : def.ProcMagicOnly ? "magic damage hits you"
            : "you are hit";
        // The two-handed chance does not vary by level, while the other does, so the bracket can
        // show at one level and vanish at another where both are equal.
        var twoHanded = def.ProcChanceTwoHanded > 0 && def.ProcChanceTwoHanded != chance
            ? $" (two-handed: {def.ProcChanceTwoHanded * 100:0.##}%)"
            : "";
        // Chances are fractions: 0.125 shows as 12.5%.
        lines.Add($"Fires by itself — a {chance * 100:0.##}%{twoHanded} chance each time {trigger}");
        if (def.ProcCooldownTicks > 0)
            lines.Add("Once it fires it cannot fire again for " + Secs(def.ProcCooldownTicks));

        // The rung for the level is a skill of its own. With three rungs, level 5 is clamped to 3
        // and takes the last; a missing list or an unknown id gives null and no line.
        if (ProcRung(def.ProcSelfRungs, level) is { } self)
            lines.Add($"Grants you {self.Name}{For(self)}");
        if (ProcRung(def.ProcPartyRungs, level) is { } party)
            lines.Add($"Grants your party {party.Name}{For(party)}");
        // A rung for the victim is worded by its effect: one that deals damage shows its power,
        // any other its name, tier and duration.
        if (ProcRung(def.ProcVictimRungs, level) is { } victim)
        {
            var who = def.ProcOnDamaged ? "whoever hits you" : "what you hit";
            // Ranks below 1 count as having no tier and are not shown.
            var tier = victim.Rank >= 1 ? $" (tier {victim.Rank})" : "";
            lines.Add((victim.Effect & SkillEffect.AnyDamage) != 0
                ? $"Strikes {who} back for power {victim.Power}"
                : $"Inflicts {victim.Name}{tier} on {who}{For(victim)}");
        }
        if (def.Category == SkillCategory.Buff && !string.IsNullOrEmpty(def.BuffKey))
            lines.Add("Only while this buff is active");

        // Reads the duration straight from the rung, since ProcRung has already chosen the skill
        // for the level; below one tick it adds nothing.
        static string For(SkillDef rung) => rung.DurationTicks >= 1 ? " for " + Secs(rung.DurationTicks) : "";
    }

    /// <summary>
    /// Resurrect and AutoResurrect are tested apart, so a skill with both gets the lines of both.
    /// </summary>
    private static void Revival(List<string> lines, SkillDef def, int level)
    {
        // Worked out before the tests because the cast revival and the offer on death both print
        // it; 0.5 gives "50% HP/MP".
        var life = $"{def.ResHpPctAt(level) * 100:0.#}% HP/MP";
        var exp = def.ResExpPctAt(level);
        if (def.Resurrect)
            lines.Add(exp > 0
                ? $"Revives a fallen ally at {life} and restores {exp * 100:0.#}% of the exp they lost"
                : $"Revives a fallen ally at {life} (restores none of their lost exp)");
        if (def.KeepsBuffsOnDeath)
            lines.Add("Your other buffs SURVIVE your next death (only this blessing is consumed)");
        // Ends the method for skills without an offer on death, so a line for other skills has to
        // stand above this.
        if (!def.AutoResurrect)
            return;
        lines.Add($"On death, offers to revive you where you fell at {life}"
            + (exp > 0 ? $", restoring {exp * 100:0.#}% of the lost exp" : ""));
        lines.Add("The offer does not expire — you stay down until you answer it");
    }

    /// <summary>
    /// Gathers what bears on dealing, landing or avoiding damage; the fields are independent, and
    /// several lines can come from one skill.
    /// </summary>
    private static void Damage(List<string> lines, SkillDef def, int level)
    {
        if (def.Lifesteal > 0)
            lines.Add($"Heals you for {def.Lifesteal * 100:0.#}% of the damage dealt");
        // Needs both a condition and a bonus; one without the other would make an empty statement.
        if (def.ConditionalOn != TargetCondition.None && def.ConditionalDamagePct != 0)
            lines.Add($"{Sign(def.ConditionalDamagePct)}{def.ConditionalDamagePct * 100:0.#}% damage "
                + $"against a {def.ConditionalOn.ToString().ToLowerInvariant()} target");
        if (def.DamageToMp)
        {
            // The multiplier counts tenths of a percent here, so 150 shows as 15% of maximum MP.
            // At zero or below, the line without a number is used.
            var share = def.MagicDamageAt(level).Mult / 10;
            lines.Add(share > 0
                ? $"Drains {share:0.#}% of the target's MAXIMUM MP — not HP, so it cannot kill"
                : "Damages MP, not HP (cannot kill)");
            lines.Add("Ignores magic defence and magic resistance (the share is the same on any target)");
        }
        // Times leaves out a factor of exactly 1, so these four can be called without a test.
        Times("Damage vs monsters", def.PveDamageMult);
        Times("Damage vs players", def.PvpDamageMult);
        Times("Increases the final PHYSICAL damage", def.PhysDamageMult);
        Times("Increases the final MAGICAL damage", def.MagicDamageMult);
        if (def.SureHit)
            lines.Add("Never misses");
        if (def.BlockAccuracy > 0)
            lines.Add($"Bypasses shield blocks {def.BlockAccuracy * 100:0.#}% of the time");
        // The number is shown up to 99998; from AlwaysInterrupts on, words replace it.
        if (def.InterruptPower > 0)
            lines.Add(def.InterruptPower >= AlwaysInterrupts ? "Always interrupts a cast" : $"Interrupt power {def.InterruptPower}");
        if (def.InterruptDefense > 0)
            lines.Add($"Interrupt resistance while casting +{def.InterruptDefense * 100:0.#}%");
        if (def.BuffBowRange != 0)
            lines.Add($"Bow range (with a bow) +{def.BuffBowRange:0}");
        // The pattern tests the chance for the level and names it in one step, so the method is
        // called once.
        if (def.SkillEvadeChanceAt(level) is > 0 and var evade)
            lines.Add($"Dodges physical SKILLS {evade * 100:0.#}% of the time");
        if (def.DebuffSchool != DebuffSchool.None)
            lines.Add($"Landing is contested ({def.DebuffSchool.ToString().ToLowerInvariant()})");

        // 1 is the neutral factor. Anything else is shown, also below 1: 0.5 gives "x0.5", and 0
        // gives "x0".
        void Times(string what, float factor)
        {
            if (factor != 1)
                lines.Add($"{what} x{factor:0.##}");
        }
    }

    /// <summary>
    /// Covers charges, which are gathered in a pool and spent, and stacks, which build up through
    /// an effect.
    /// </summary>
    private static void Charges(List<string> lines, SkillDef def, int level)
    {
        if (def.Charge is { } charge)
        {
            // The pool is named by the id of a skill, whose name is shown; if the catalog has
            // none, the word "charges" stands in.
            var pool = SkillCatalog.Get(charge.Pool)?.Name ?? "charges";
            // The cap depends on the level and is shared by the two gathering lines.
            var cap = charge.CapAt(level);
            if (charge.GatherPerUse > 0)
                lines.Add($"Gathers {charge.GatherPerUse} {pool}, up to {cap} — refused at the limit");
            // One chance above zero is enough for the line, which prints both, so the other may
            // read 0%.
            if (charge.OnBasicHit > 0 || charge.OnBasicCrit > 0)
                lines.Add($"Basic attacks gather {pool} up to {cap}: "
                    + $"{charge.OnBasicHit * 100:0.#}% per hit, {charge.OnBasicCrit * 100:0.#}% per critical hit");
            // PowerPerCharge is a fraction for one charge: 0.2 with a SpendMax of 3 reads "up to
            // 3" and "+20% power each".
            if (charge.SpendMax > 0)
                lines.Add($"Spends up to {charge.SpendMax} {pool} once per use: +{charge.PowerPerCharge * 100:0.#}% power each");
        }
        if (def.EffectiveMaxStacks > 1)
        {
            // A skill with a charge has its limit stated above, so the stack limit is left out for
            // it.
            if (def.Charge is null)
                lines.Add($"Stacks up to {def.EffectiveMaxStacks} times");
            if (def.StacksPerCastAt(level) is > 1 and var stacks)
                lines.Add($"Each hit adds {stacks} stacks");
        }
        // AnyDot is used as a mask, and the comparison with 0 is true if one of its bits is set;
        // HasFlag would ask for all of them.
        if ((def.Effect & SkillEffect.AnyDot) != 0 && def.AuthoredRankAt(level) is > 0 and var tier)
            lines.Add($"Tier {tier} — a cure must reach this rank to strip it");
        if (def.ConsumeStackKey != "")
            lines.Add("Consumes its stacks, multiplying the damage by how many had built up");
    }

    /// <summary>
    /// Describes what the skill strips from others and whether it can itself be stripped.
    /// </summary>
    private static void Removal(List<string> lines, SkillDef def, int level)
    {
        if ((def.Effect & (SkillEffect.Cleanse | SkillEffect.Cancel)) != 0)
        {
            // A count below 1 means no limit and reads "all". A Cancel with count 2 and highest
            // rank 3 gives "Removes up to 2 enemy buffs of rank 3 or lower".
            var count = def.DispelCountAt(level) is >= 1 and var most ? $"up to {most}" : "all";
            // Cancel decides the wording, so a skill with both flags speaks of enemy buffs.
            var kind = def.Effect.HasFlag(SkillEffect.Cancel) ? "enemy buffs" : "debuffs";
            // A highest rank below 1 means that rank does not matter, and the phrase is dropped.
            var rank = def.DispelMaxLevelAt(level) is >= 1 and var highest ? $" of rank {highest} or lower" : "";
            lines.Add($"Removes {count} {kind}{rank}");
        }
        if (!def.Cancellable)
            lines.Add("Cannot be cancelled or cured");
    }

    /// <summary>
    /// Covers what moves you or the target. Lines that begin with "…and" continue the one before,
    /// so nothing may be added between them.
    /// </summary>
    private static void Movement(List<string> lines, SkillDef def, int level)
    {
        // A range above zero goes before the Blink flag, so a skill with both is described as
        // moving away. Distances are cut to whole numbers.
        if (def.BlinkRangeAt(level) is > 0 and var blink)
            lines.Add($"Teleports you {(int)blink} away from the target");
        else if (def.Effect.HasFlag(SkillEffect.Blink))
            lines.Add("Teleports you behind the target");
        if (def.KnockbackRange > 0)
            lines.Add($"Knocks the target back {(int)def.KnockbackRange}");
        if (def.TeleportsToTown)
            lines.Add("Teleports you to the nearest town");

        // The duration counts as a stun just where the Stun flag is set; otherwise the time of
        // some other effect would be announced as one. Both the pull and the charge below use it.
        var stun = def.Effect.HasFlag(SkillEffect.Stun) ? def.DurationTicksAt(level) : 0;
        if (def.Pulls)
        {
            lines.Add($"Drags the target to you over {def.PullSeconds:0.#}s — it cannot act or steer on the way");
            if (stun > 0)
                lines.Add($"…and is stunned for {Secs(stun)} once it arrives");
        }
        if (def.ChargesToTarget)
        {
            // PullSeconds serves the charge as well as the pull; at zero there is no travel time,
            // and the step is instant.
            lines.Add(def.PullSeconds > 0
                ? $"You charge to the target over {def.PullSeconds:0.#}s — you cannot act on the way"
                : "You step INSTANTLY to the target");
            if (stun > 0)
                lines.Add($"…and it is stunned for {Secs(stun)} when you arrive");
            // The blow on arrival is a separate skill, read at the level of this one; an id that
            // the catalog does not know leaves the line out.
            if (SkillCatalog.Get(def.ChargeArrivalSkill) is { } arrival)
            {
                // A radius of zero drops the phrase about the area and leaves just the power.
                var area = arrival.AreaRadiusAt(level);
                lines.Add($"…and you land for {arrival.PowerAt(level)} power" + (area > 0 ? $" on everything within {(int)area}" : ""));
            }
        }
        if (def.MinChargeDistance > 0)
            lines.Add($"Needs the target at least {(int)def.MinChargeDistance} away");
    }

    /// <summary>
    /// Covers what limits the target and what hides or reveals characters.
    /// </summary>
    private static void Control(List<string> lines, SkillDef def, int level)
    {
        // Both the percentage and the weapon type must be set, as the sentence needs the two.
        if (def.WeaponVulnerabilityPctAt(level) is not 0 and var more && def.VulnerableToWeapon != WeaponType.None)
            lines.Add($"The target takes {more * 100:0}% more damage from {WeaponTypes.Describe(def.VulnerableToWeapon)}"
                + " — from ANYONE, not just you");
        // Both flags are tested first; with a single flag tested ahead, a full silence would be
        // described as half of one.
        if (def.SilencePhysical && def.SilenceMagical)
            lines.Add("SILENCES the target completely — no skills of any kind (basic attacks still work)");
        else if (def.SilencePhysical)
            lines.Add("Silences the target's PHYSICAL skills (basic attacks still work)");
        else if (def.SilenceMagical)
            lines.Add("Silences the target's MAGICAL skills");
        if (def.Charms)
            lines.Add("Charms the target — it cannot act and is walked toward you");
        if (def.GrantsHide)
            lines.Add("Makes you invisible — broken by any action except moving");
        if (def.GrantsMobStealth)
            lines.Add("Monsters that have not already noticed you ignore you (players still see you)");
        // The ban on hiding again is a part of this line, so NoHideTicks shows nothing for a skill
        // that does not reveal.
        if (def.RevealsHidden)
            lines.Add("Reveals everyone hidden in the area"
                + (def.NoHideTicks >= 1 ? " and stops them re-hiding for " + Secs(def.NoHideTicks) : ""));
    }

    /// <summary>
    /// Covers totems, traps and threat.
    /// </summary>
    private static void Ground(List<string> lines, SkillDef def, int level)
    {
        if (def.PlacesTotem)
        {
            // RestoreMp alone gives "restores MP for", together with Heal "heals and restores MP
            // for", and without it "heals", whatever the other flags.
            var verb = !def.Effect.HasFlag(SkillEffect.RestoreMp) ? "heals"
                : def.Effect.HasFlag(SkillEffect.Heal) ? "heals and restores MP for"
                : "restores MP for";
            // Ten ticks make a second, so a life of 300 ticks reads 30s.
            lines.Add($"Plants a totem that {verb} allies within {(int)def.TotemRadius} "
                + $"every {Secs(def.TotemPulseTicks)} for {def.TotemLifeTicks / 10}s");
        }
        if (def.PlacesTrap)
            lines.Add($"Drops a trap at your feet: triggers within {(int)def.TrapRadius}, lasts {Secs(def.TrapLifeTicks)}");
        if (def.TauntPowerAt(level) is > 0 and var threat)
            lines.Add($"Adds {threat:N0} threat");
        // The skill's own duration at the level is used if it is at least one tick, otherwise
        // TauntLockTicks. The threat line above is independent of this flag.
        if (def.Effect.HasFlag(SkillEffect.Taunt))
            lines.Add("Locks it onto you for " + Secs(def.DurationTicksAt(level) is >= 1 and var ticks ? ticks : TauntLockTicks));
    }

    /// <summary>
    /// Covers the buff on yourself, running costs and how the effect ends or is cast.
    /// </summary>
    private static void Upkeep(List<string> lines, SkillDef def, int level)
    {
        // The buff is a separate skill, described at the level of this one; the prefix on each of
        // its lines keeps them apart from the effects on the target.
        if (SkillCatalog.Get(def.SelfBuff) is { } self)
            lines.AddRange(Buff(self, level).Select(line => "On yourself: " + line));
        if (def.Toggle)
        {
            // Collected first so that the joining works for one or two costs: 5 and 3 give
            // "costing 5 MP and 3 HP a second". With none, the clause is left out.
            var costs = new List<string>();
            if (def.MpPerSecondAt(level) is > 0 and var mp)
                costs.Add($"{mp} MP");
            if (def.HpPerSecondAt(level) is > 0 and var hp)
                costs.Add($"{hp} HP");
            lines.Add("Toggle — stays up until switched off"
                + (costs.Count > 0 ? $", costing {string.Join(" and ", costs)} a second" : ""));
        }
        if (def.PhysMpCostPctAt(level) is > 0 and var physical)
            lines.Add($"Physical skills cost {physical * 100:0.#}% less MP");
        if (def.MagicMpCostPctAt(level) is > 0 and var magic)
            lines.Add($"Magic skills cost {magic * 100:0.#}% less MP");
        // The value is a change from 1, so 0.2 shows as ×1.20 and -0.1 as ×0.90.
        if (def.BlowRatePctAt(level) is not 0 and var blow)
            lines.Add($"Blow landing rate ×{1 + blow:0.00}");
        if (def.EndsOnDamageTaken)
            lines.Add("Ends the moment you take damage");
        if (def.NeverAuto)
            lines.Add("Manual only — auto-hunt never casts this");
    }

    /// <summary>
    /// Takes rates already chosen for the level by Mechanics, which is why it has no level of its
    /// own.
    /// </summary>
    private static void Rewards(List<string> lines, RewardRates rates)
    {
        Pct(lines, "Experience", rates.Exp);
        Pct(lines, "Skill points", rates.Sp);
        Pct(lines, "Gold from monsters", rates.Gold);
        Pct(lines, "Drop chance", rates.Drop);
        // The two stops are tested apart from the percentages, so a stop can stand beside a rate
        // for the same reward.
        if (rates.StopsExpSp)
            lines.Add("You gain NO experience or skill points");
        if (rates.StopsGoldDrop)
            lines.Add("Monsters drop NO gold or items for you");
    }

    /// <summary>
    /// Lists what must be met or paid before use, then what the cast and the reuse do not yield to.
    /// </summary>
    private static void Needs(List<string> lines, SkillDef def, int level)
    {
        // Either a weapon type or a number of hands is enough for the line, since a skill can ask
        // for one without the other.
        if (def.RequiredWeapon != WeaponType.None || def.RequiredHands != WeaponHands.Any)
            lines.Add($"Requires a {WeaponTypes.Describe(def.RequiredWeapon, def.RequiredHands)} weapon");
        if (def.RequiredArmor != ArmorWeights.None || def.RequiredShield != ShieldGate.Any)
            lines.Add($"Requires {ArmorGate.Describe(def.RequiredArmor, def.RequiredShield)}");
        // The limit is a fraction of HP: 0.3 reads "at or below 30% HP". Zero means no limit.
        if (def.RequireHpBelowFraction > 0)
            lines.Add($"Only usable at or below {def.RequireHpBelowFraction * 100:0.#}% HP");
        if (def.ConsumableId != "")
        {
            // The name is null for an item that the catalog does not know; then, or if the name is
            // empty, the id is shown, so that the cost is still stated.
            var item = ItemCatalog.Get(def.ConsumableId)?.Name;
            lines.Add($"Consumes {def.ConsumableAmountAt(level)} x {(string.IsNullOrEmpty(item) ? def.ConsumableId : item)}");
        }
        if (def.FixedCast)
            lines.Add("Cast time is fixed — cast speed does not shorten it");
        if (def.FixedCooldown)
            lines.Add("Reuse is fixed — cooldown reduction does not shorten it");
        if (def.FragileCast)
            lines.Add("ANY damage taken cancels the cast");
    }
}
