using Game.Shared;

namespace Game.Server;

/// <summary>Where gatekeepers send people: to the other towns, and to the hunting grounds around their own.</summary>
internal sealed class Gates(World world, Conversations conversations, Quests quests)
{
    private const float Step = 50;
    private const int MostSteps = 40;

    // Leads either to a town or to a camp.
    private sealed record Gate(string Id, string Name, float X, float Y, string Description = "", string Field = "", SpawnZone? Camp = null, SafeZone? Town = null);

    public static TeleportInfo Offer(Player player, Npc gatekeeper) => new(
    [
        .. From(gatekeeper).Select(gate => new TeleportDest(
            gate.Id, gate.Name, FeeOf(player, gatekeeper, gate), gate.Camp?.MinLevel ?? 0, gate.Camp?.MaxLevel ?? 0, gate.Description, gate.Field)),
    ]);

    public void Travel(Player player, Guid npcId, string destination)
    {
        if (conversations.FindNear(player, npcId) is not { Def.Role: NpcRole.Teleporter } gatekeeper
            || From(gatekeeper).FirstOrDefault(gate => gate.Id == destination) is not { } gate)
        {
            player.Say("Nobody here opens that gate.");
            return;
        }
        var fee = FeeOf(player, gatekeeper, gate);
        if (player.Character.Gold < fee)
        {
            player.Say($"You need {fee:N0} {GameConstants.CurrencyName} for that.");
            return;
        }
        player.Character.Gold -= fee;
        player.News |= Subject.Gold;
        var (x, y) = ArrivalAt(gate);
        player.TravelTo(x, y);
        quests.Did(player, QuestActions.Teleport);
    }

    // The gates of the hunting grounds stand at the rims of camps: people arrive far enough outside to be noticed by nobody.
    private (float X, float Y) ArrivalAt(Gate gate)
    {
        if (gate.Camp is not { } camp)
            return WorldDoor.PlazaOf(gate.Town!);
        var (outX, outY) = ((gate.X - camp.X) / camp.Radius, (gate.Y - camp.Y) / camp.Radius);
        for (var step = 0; step < MostSteps; step++)
        {
            var place = new Vec2(gate.X + step * Step * outX, gate.Y + step * Step * outY);
            if (!world.Creatures.Any(creature => creature is Mob mob && mob.MayNotice(place)))
                return (place.X, place.Y);
        }
        return (gate.X, gate.Y);
    }

    private static IEnumerable<Gate> From(Npc gatekeeper)
    {
        var home = WorldMap.NearestSafeZone(gatekeeper.X, gatekeeper.Y);
        foreach (var town in WorldMap.TeleportDestinationsFrom(gatekeeper.Def.Id, home))
        {
            yield return new(town.Id, town.Name, town.X, town.Y, Town: town);
        }
        foreach (var field in WorldPlan.FieldsOf(home.Id))
        {
            foreach (var camp in field.Camps)
            {
                if (camp.Gate is { } gate)
                    yield return new(gate.Id, gate.Name, gate.At.X, gate.At.Y, gate.Description, field.Plan.Name, camp.Zone);
            }
        }
    }

    // From gate to gate, so that a step aside changes nothing.
    private static int FeeOf(Player player, Npc gatekeeper, Gate gate) =>
        GameConstants.TeleportFee(player.Level, gatekeeper.X, gatekeeper.Y, gate.X, gate.Y);
}
