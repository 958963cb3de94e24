using Game.Shared;

namespace Game.Server;

/// <summary>Where gatekeepers send people: to the other towns, and to the hunting grounds around their own.</summary>
internal sealed class Gates(World world, Conversations conversations, Quests quests)
{
    private const float Step = 50;

    private sealed record Gate(string Id, string Name, float X, float Y, string Description = "", string Field = "", SpawnZone? Camp = null);

    public static TeleportInfo Offer(Player player, Npc gatekeeper) => new(
    [
        .. From(gatekeeper).Select(gate => new TeleportDest(
            gate.Id, gate.Name, FeeOf(player, gate), gate.Camp?.MinLevel ?? 0, gate.Camp?.MaxLevel ?? 0, gate.Description, gate.Field)),
    ]);

    public void Travel(Player player, Guid npcId, string destination)
    {
        if (conversations.FindNear(player, npcId) is not { Def.Role: NpcRole.Teleporter } gatekeeper
            || From(gatekeeper).FirstOrDefault(gate => gate.Id == destination) is not { } gate)
        {
            player.Say("Nobody here opens that gate.");
            return;
        }
        var fee = FeeOf(player, gate);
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
    private Vec2 ArrivalAt(Gate gate)
    {
        var place = new Vec2(gate.X, gate.Y);
        if (gate.Camp is not { } camp)
            return place;
        var (outX, outY) = ((gate.X - camp.X) / camp.Radius, (gate.Y - camp.Y) / camp.Radius);
        while (world.Creatures.Any(creature => creature is Mob mob && mob.MayNotice(place)))
            place = new(place.X + Step * outX, place.Y + Step * outY);
        return place;
    }

    private static IEnumerable<Gate> From(Npc gatekeeper)
    {
        var home = WorldMap.NearestSafeZone(gatekeeper.X, gatekeeper.Y);
        foreach (var town in WorldMap.TeleportDestinationsFrom(gatekeeper.Def.Id, home))
        {
            var (x, y) = WorldDoor.PlazaOf(town);
            yield return new(town.Id, town.Name, x, y);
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

    private static int FeeOf(Player player, Gate gate) => GameConstants.TeleportFee(player.Level, player.X, player.Y, gate.X, gate.Y);
}
