/*
 * Lists places by kind and asks the server to move the character to the one tapped. The field view
 * picks the list, and the rows come from the world map, the towns and the mob catalogs. Each row
 * keeps its own coordinates and sends them through Teleport.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>Takes the staff member's own character anywhere.</summary>
internal sealed class TeleportTab : StaffTab
{
    /// <summary>
    /// Distance from the edge of a hunting zone to the point of arrival, in map units.
    /// </summary>
    private const float BesideZone = 400;

    private enum View { Main, Npcs, Zones, Bosses, Towns }

    private View view;

    public override void Enter() => view = View.Main;

    public override void Fill(StaffPage page)
    {
        // The tree has a single level, so the way back is the same from each list.
        if (view != View.Main)
            page.Link("< Back", () => view = View.Main);
        switch (view)
        {
            case View.Main: FillMain(page); break;
            case View.Npcs: FillNpcs(page); break;
            case View.Zones: FillZones(page); break;
            case View.Bosses: FillBosses(page); break;
            case View.Towns: FillTowns(page); break;
        }
    }

    private void FillMain(StaffPage page)
    {
        page.Title = "Teleport to...";
        page.Link("NPCs >", () => view = View.Npcs);
        page.Link("Spawn zones >", () => view = View.Zones);
        page.Link("Bosses >", () => view = View.Bosses);
        page.Link("Cities >", () => view = View.Towns);
    }

    private static void FillNpcs(StaffPage page)
    {
        page.Title = "NPCs";
        // Sorted by the rules of the invariant culture, so the order is the same whatever language
        // the machine uses.
        foreach (var npc in WorldMap.Npcs.OrderBy(npc => npc.Name, StringComparer.InvariantCulture))
            Teleport(page, npc.Name, npc.X, npc.Y);
    }

    private static void FillZones(StaffPage page)
    {
        page.Title = "Spawn zones (level range)";
        foreach (var zone in WorldMap.SpawnZones.Where(IsHuntingZone).OrderBy(zone => zone.MinLevel))
        {
            // Beside the zone: in it, everything would attack at once.
            var mob = zone.MobTypes is [var first, ..] ? MobCatalog.Get(first).Name : "";
            // Only X is moved. A zone at X 1000 with radius 600 is entered from 1000 + 600 + 400 =
            // 2000, at the height of its centre.
            Teleport(page, $"Lv {zone.MinLevel}-{zone.MaxLevel}  {mob}", zone.X + zone.Radius + BesideZone, zone.Y);
        }
    }

    private static void FillBosses(StaffPage page)
    {
        page.Title = "Bosses";
        var zones = WorldMap.SpawnZones.Where(zone => zone.Rank == MobRank.Boss).OrderBy(zone => zone.MinLevel).ToArray();
        foreach (var zone in zones)
        {
            var boss = MobCatalog.Get(zone.MobTypes.FirstOrDefault());
            // The boss's own level is shown, unless the zone forces its level or the boss has none
            // above 0. A level 60 boss in a zone from 55 shows 60, or 55 if forced. The rows are
            // still sorted by the zone's level.
            var level = !zone.ForceZoneLevel && boss.Level > 0 ? boss.Level : zone.MinLevel;
            // World is tested first, so a boss that is both is marked as world.
            var kind = BossCatalog.IsWorld(boss.Id) ? "  [world]" : BossCatalog.IsSolo(boss.Id) ? "  [solo]" : "";
            // Unlike hunting zones, this leads to the very centre.
            Teleport(page, $"Lv {level}  {boss.Name}{kind}", zone.X, zone.Y);
        }
        if (zones.Length == 0)
            page.Note("No boss zones placed.");
    }

    private static void FillTowns(StaffPage page)
    {
        page.Title = "Cities";
        foreach (var town in Towns.All.OrderBy(town => town.Name, StringComparer.InvariantCulture))
            Teleport(page, town.Name, town.X, town.Y);
    }

    /// <summary>
    /// One dummy or guard among the mobs is enough to leave out the whole zone. A zone without mob
    /// types passes, and its row then shows only the levels.
    /// </summary>
    private static bool IsHuntingZone(SpawnZone zone) =>
        zone.Rank != MobRank.Boss && !zone.MobTypes.Select(MobCatalog.Get).Any(mob => mob.Dummy || mob.Guard);

    private static void Teleport(StaffPage page, string text, float x, float y) =>
        page.Send(text, "teleport", net => net.DebugTeleportAsync(x, y));
}
