using Game.Shared;

namespace Game.Server;

/// <summary>Plays characters that hunt by themselves: picks their enemies, uses their chosen skills, drinks and keeps buffs up.</summary>
internal sealed class Hunting(World world, Casting casting, Quests quests, Parties parties)
{
    private const float AtCentre = 100;

    // In percent: what skills and stances take is never the last half of the health.
    private const int BurnsDownTo = 50, BurnsAgainFrom = 75;

    private static readonly long Patience = World.Ticks(15); // Longer than the slain usually stay away.

    private static readonly long Moment = World.Ticks(2); // Worth waiting for a better spell.

    // In the order in which they are used.
    private enum Purpose { Heal, RestoreMana, Help, Attack }

    // What a hunt drinks until the player decides: only the cheapest of each kind.
    private static readonly AutoPotionDto[] Healing =
    [
        new(ItemCatalog.MinorPotion, true, 80), new(ItemCatalog.HealingPotion, false, 70), new(ItemCatalog.GreaterPotion, false, 50),
        new(ItemCatalog.InstantPotion, false, 30),
    ];

    private static readonly AutoPotionDto[] Mana =
        [new(ItemCatalog.MinorManaPotion, true, 70), new(ItemCatalog.ManaPotion, false, 50), new(ItemCatalog.GreaterManaPotion, false, 25)];

    public static AutoHuntConfigDto ConfigOf(Character character) => character.Hunt ?? new(
        Enabled: false, HpPotionPct: 0, MpPotionPct: 0, AutoBuffPotions: false, Skills: [], BuffPotionIds: [], HealPotions: Healing, ManaPotions: Mana);

    public void SetConfig(Player player, AutoHuntConfigDto config)
    {
        if (config.Enabled && !ConfigOf(player.Character).Enabled)
        {
            player.Trail = new() { Town = TownOf(player) };
            quests.Did(player, QuestActions.AutoHunt);
        }
        player.Character.Hunt = Known(config);
        player.Unsaved = true;
        var centre = CentreOf(player);
        player.Client?.Push(Pushes.AutoHunt, new(config.Enabled, MpPerSec: 0, Skills: [], centre.X, centre.Y));
    }

    // Without what names nothing.
    private static AutoHuntConfigDto Known(AutoHuntConfigDto config) => config with
    {
        Skills = config.Skills?.Where(entry => entry?.SkillId != null).ToArray(),
        BuffPotionIds = config.BuffPotionIds?.Where(id => id != null).ToArray(),
        Buffs = config.Buffs?.Where(entry => entry?.Family != null).ToArray(),
        HealPotions = config.HealPotions?.Where(entry => entry?.ItemId != null).ToArray(),
        ManaPotions = config.ManaPotions?.Where(entry => entry?.ItemId != null).ToArray(),
    };

    public void Toggle(Player player, bool enabled) => SetConfig(player, ConfigOf(player.Character) with { Enabled = enabled });

    public void Step() => world.EachPlayer(player =>
    {
        var config = ConfigOf(player.Character);
        if (!config.Enabled && !player.HuntsOffline)
            return;
        if (player.Dead)
        {
            Toggle(player, enabled: false);
            return;
        }
        if (TownOf(player) is var town && town != null && town != player.Trail.Town && !player.HuntsOffline)
        {
            Toggle(player, enabled: false);
            player.StopActing();
            player.Say($"You have come to {town.Name}: the automatic hunt is over.");
            return;
        }
        player.Trail.Town = town;
        if (player.IsBusy || player.Cast != null || player.MoveState == MoveState.Sitting)
            return;
        Drink(player, config);
        if (player.Destination == null || player.Enemy != null || player.Destination == player.Trail.WayBack)
            Hunt(player, config);
        else
            player.Trail.StayHere(); // Whoever walks by hand is left alone.
    });

    private void Hunt(Player player, AutoHuntConfigDto config)
    {
        var centre = CentreOf(player);
        var prey = PreyOf(player, config, centre);
        if (prey != null)
        {
            if (player.Destination == player.Trail.WayBack)
                player.Destination = null;
            player.Trail.StayHere();
        }
        if (prey != null && prey.Id != player.TargetId)
        {
            player.TargetId = prey.Id;
            player.Client?.Push(Pushes.AutoTarget, new(prey.Id));
        }

        var chain = (config.Skills ?? []).Where(entry => entry.Enabled && player.Character.Skills.ContainsKey(entry.SkillId))
            .Select(entry => (Entry: entry, Skill: SkillCatalog.Get(entry.SkillId)!)).OrderBy(link => PurposeOf(link.Skill)).ToArray();
        // Fighters strike between their skills; casters keep their distance unless they are told to.
        var strikes = player.Character.BaseClass == BaseClass.Fighter || !chain.Any(link => SkillImpact.IsHostile(link.Skill))
            || config.Skills!.Any(entry => entry is { Enabled: true, SkillId: AutoHuntIds.BasicAttack });
        player.Enemy = strikes ? prey : null;

        // Casters do not walk into the midst of a camp for a short spell while a longer one is ready, or soon will be.
        var reach = 0f;
        if (!strikes && prey != null)
        {
            foreach (var (entry, skill) in chain)
            {
                var level = player.Character.Skills[skill.Id];
                if (GoesToPrey(skill) && IsWanted(player, config, skill, level, prey) && HasWaited(player, entry, skill, level, world.Tick + Moment)
                    && casting.WillBeReady(player, skill, level, world.Tick + Moment))
                    reach = MathF.Max(reach, Casting.RangeOf(player, skill, level));
            }
        }

        var first = config.CyclicOrder ? player.Trail.Turn : 0;
        for (var i = 0; i < chain.Length; i++)
        {
            var turn = (first + i) % chain.Length;
            var (entry, skill) = chain[turn];
            var level = player.Character.Skills[skill.Id];
            if (reach > 0 && GoesToPrey(skill) && Casting.RangeOf(player, skill, level) is var range && range < reach && range < player.DistanceTo(prey!))
                continue;
            if (!IsWanted(player, config, skill, level, prey) || !HasWaited(player, entry, skill, level, world.Tick)
                || casting.Try(player, skill, level, PurposeOf(skill) == Purpose.Attack ? prey!.Id : player.Id) != null)
                continue;
            player.Trail.Turn = turn + 1;
            return;
        }
        if (prey == null)
            GoBack(player, config, centre);
    }

    // To the middle of the hunt or, where it has none and nothing comes any more, to the last kill.
    private void GoBack(Player player, AutoHuntConfigDto config, Vec2 centre)
    {
        if (config.AssistPartyLeader && parties.LeaderOf(player) is { } leader && leader != player)
            return;
        var trail = player.Trail;
        var patienceEnds = ++trail.TicksWithoutPrey == Patience;
        if (config.StaticSpot)
            trail.WayBack = centre;
        else if (patienceEnds)
            trail.WayBack = trail.LastKill;
        var walks = trail.WayBack is { } back && player.DistanceTo(back.X, back.Y) > AtCentre;
        if (walks)
            player.Destination = trail.WayBack;
        if (patienceEnds)
            player.Say(walks ? "No prey is left here: you go back to where you found some." : "There is no prey within reach.");
    }

    private static Purpose PurposeOf(SkillDef skill) =>
        SkillImpact.IsHostile(skill) || skill.ChargesToTarget ? Purpose.Attack
        : (skill.Effect & SkillEffect.Heal) != 0 ? Purpose.Heal
        : (skill.Effect & SkillEffect.RestoreMp) != 0 ? Purpose.RestoreMana
        : Purpose.Help;

    // What strikes all around the caster is used where it stands.
    private static bool GoesToPrey(SkillDef skill) =>
        PurposeOf(skill) == Purpose.Attack && skill is not { TargetMode: TargetMode.EnemiesInRadius, AreaAtTarget: false };

    private static bool IsWanted(Player player, AutoHuntConfigDto config, SkillDef skill, int level, Mob? prey)
    {
        if (skill.NeverAuto || (skill.HpCostAt(level) > 0 && IsBelow(player.Hp, player.Stats.MaxHp, BurnsDownTo)))
            return false;
        return PurposeOf(skill) switch
        {
            Purpose.Heal => IsBelow(player.Hp, player.Stats.MaxHp, config.HealThresholdPct),
            Purpose.RestoreMana => IsBelow(player.Mp, player.Stats.MaxMp, config.MpThresholdPct),
            Purpose.Help => Helps(player, skill, level),
            _ => prey != null,
        };
    }

    // Cures where there is something to cure, stances while they can be afforded, and blessings that are missing.
    private static bool Helps(Player player, SkillDef skill, int level)
    {
        var effects = player.Effects;
        if ((skill.Effect & SkillEffect.Cleanse) != 0)
            return effects.Running.Any(effect => effect.IsDebuff && effect.Curable && (skill.DispelMask == SkillEffect.None || (effect.Flags & skill.DispelMask) != 0));
        if (skill.SeatsCaster || skill.GrantsHide || !Effects.Lasts(skill, level))
            return false;
        if (skill.Charge != null)
            return true;
        // Pressed once more, a stance ends.
        var burns = skill.HpPerSecondAt(level) > 0;
        if (burns && effects.Runs(skill))
            return IsBelow(player.Hp, player.Stats.MaxHp, BurnsDownTo);
        return effects.HaveRoomFor(skill, level) && (!skill.Toggle || !IsBelow(player.Mp, player.Stats.MaxMp, 50))
            && (!burns || !IsBelow(player.Hp, player.Stats.MaxHp, BurnsAgainFrom));
    }

    private static bool HasWaited(Player player, AutoSkillDto entry, SkillDef skill, int level, long tick)
    {
        if (!entry.DelayOn || entry.ExtraDelayTicks <= 0 || !player.ReusableAt.TryGetValue(skill.Id, out var ready))
            return true;
        return tick >= ready + entry.ExtraDelayTicks - (entry.DelayExact ? skill.CooldownTicksAt(level) : 0);
    }

    private void Drink(Player player, AutoHuntConfigDto config)
    {
        if (IsBelow(player.Hp, player.Stats.MaxHp, 100))
            DrinkOne(player, config.HealPotions ?? Below(Healing, config.HpPotionPct), Healing, player.Hp, player.Stats.MaxHp);
        if (IsBelow(player.Mp, player.Stats.MaxMp, 100))
            DrinkOne(player, config.ManaPotions ?? Below(Mana, config.MpPotionPct), Mana, player.Mp, player.Stats.MaxMp);
        foreach (var buff in config.Buffs ?? [])
        {
            if (player.Effects.RunsKey(buff.Family))
                continue;
            foreach (var item in BuffConsumables.PickOrder(buff.Family, buff.Potion, buff.Scroll, buff.MaxRarity))
                if (Consume(player, item.ItemId))
                    break;
        }
    }

    private void DrinkOne(Player player, AutoPotionDto[] potions, AutoPotionDto[] defaults, int value, int max)
    {
        foreach (var potion in potions)
        {
            var threshold = potion.ThresholdPct > 0 ? potion.ThresholdPct : Array.Find(defaults, known => known.ItemId == potion.ItemId)?.ThresholdPct ?? 0;
            if (potion.Enabled && IsBelow(value, max, threshold) && Consume(player, potion.ItemId))
                return;
        }
    }

    private bool Consume(Player player, string itemId)
    {
        if (player.Cast != null || player.Bag.Count(itemId) == 0
            || SkillCatalog.Get(ItemCatalog.Get(itemId)?.UseSkillId) is not { } skill)
            return false;
        return casting.Try(player, skill, level: 1, player.Id, itemId) == null;
    }

    private static AutoPotionDto[] Below(AutoPotionDto[] potions, int percent) =>
        percent <= 0 ? [] : [.. potions.Select(potion => potion with { Enabled = true, ThresholdPct = percent })];

    private static bool IsBelow(int value, int max, int percent) => value * 100L < (long)max * percent;

    // The entrance of a dungeon is none.
    private static SafeZone? TownOf(Player player) =>
        RegionMap.InTown(player.X, player.Y) && WorldMap.NearestSafeZone(player.X, player.Y) is { DungeonEntrance: false } town ? town : null;

    private static Vec2 CentreOf(Player player)
    {
        if (!ConfigOf(player.Character).StaticSpot)
            return new(player.X, player.Y);
        return player.Trail.Centre ??= new(player.X, player.Y);
    }

    private Mob? PreyOf(Player player, AutoHuntConfigDto config, Vec2 centre)
    {
        if (config.AssistPartyLeader && parties.LeaderOf(player) is { } leader && leader != player)
            return leader.OpponentAt(world.Tick) as Mob;
        if (player.Enemy is Mob { Dead: false } enemy)
            return enemy;
        // Whoever chose a target by hand means it.
        if (world.Find(player.TargetId) is Mob { Dead: false, GoingHome: false, Type: { Guard: false, Dummy: false } } chosen
            && chosen.DistanceTo(centre.X, centre.Y) < config.FarmRange)
            return chosen;

        Mob? nearest = null;
        var best = float.MaxValue;
        foreach (var creature in world.Creatures)
        {
            if (creature is not Mob { Dead: false, GoingHome: false, Type: { Guard: false, Dummy: false } } mob
                || !Wants(config, mob.Zone.Rank) || Judgments.Threaten(player, mob) || mob.DistanceTo(centre.X, centre.Y) > config.FarmRange)
                continue;
            var distance = mob.DistanceTo(player);
            if (distance < best)
                (nearest, best) = (mob, distance);
        }
        return nearest;
    }

    private static bool Wants(AutoHuntConfigDto config, MobRank rank) => rank switch
    {
        MobRank.Elite => config.AttackElite,
        MobRank.Boss => config.AttackBoss,
        _ => config.AttackNormal,
    };
}
