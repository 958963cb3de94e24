/*
 * Keeps the discs on the ground in step with the lists it is given, and animates them every frame.
 * Totems and traps are held by id: a new list first drops the ids it lacks, then makes discs for
 * unknown ids, while known ones keep the discs they have. Flashes are in no server list; Update
 * ages them and destroys them. Whisps get their list from here and are moved from Update, so
 * OnCreate must have run before either happens.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Totems, traps and whisps, which stand as long as the server lists them, and the short flashes of effects on an area.</summary>
internal sealed class GroundDecals : Component, IGroundDecals
{
    private const float TrapHeight = 0.1f, TotemHeight = 0.11f, FlashHeight = 0.13f;
    private const float TotemAlpha = 0.16f, TrapAlpha = 0.13f, PulseAlpha = 0.09f, PulseSeconds = 2;
    private const float FlashAlpha = 0.42f, FlashSeconds = 0.55f, FlashGrowFrom = 0.75f;

    private static readonly Color HealColour = new(0.3f, 0.85f, 0.35f), ManaColour = new(0.3f, 0.55f, 1), BuffColour = new(0.95f, 0.85f, 0.35f),
        HarmColour = new(0.9f, 0.3f, 0.25f), ResurrectColour = new(0.95f, 0.95f, 0.75f), TrapColour = new(0.95f, 0.62f, 0.15f);

    private readonly Dictionary<Guid, GroundDisc[]> totems = [], traps = [];
    private readonly List<(GroundDisc Disc, double BornAt)> flashes = [];
    private Whisps whisps = null!;

    public void SetTotems(TotemList? list)
    {
        var listed = list?.Totems ?? [];
        Drop(totems, listed.Select(totem => totem.Id));
        // Counted afresh on each call, and totems that already have discs count too, so a newcomer
        // in their spot gets a smaller ring.
        var taken = new Dictionary<(float, float), int>();
        foreach (var totem in listed)
        {
            // Totems in one place become a nest of rings.
            var spot = (MathF.Round(totem.X), MathF.Round(totem.Y));
            var nested = taken.GetValueOrDefault(spot);
            taken[spot] = nested + 1;
            // The second totem in a spot has 0.86 of its radius, the third 0.74, and from the
            // sixth on the floor of 0.5 holds. Each also lies 0.004 higher than the one before.
            if (!totems.ContainsKey(totem.Id))
                totems[totem.Id] = [.. TotemDiscs(totem, MathF.Max(0.5f, MathF.Pow(0.86f, nested)), TotemHeight + 0.004f * nested)];
        }
    }

    public void SetTraps(TrapList? list)
    {
        var listed = list?.Traps ?? [];
        Drop(traps, listed.Select(trap => trap.Id));
        foreach (var trap in listed)
            if (!traps.ContainsKey(trap.Id))
                traps[trap.Id] = [new(Node, "Trap", trap.X, trap.Y, trap.Radius, TrapColour, TrapHeight)];
    }

    public void SetWhisps(WhispList? list) => whisps.Set(list?.Whisps ?? []);

    public void Flash(AreaEffectEvent effect)
    {
        if (effect.Radius <= 0)
            return;
        var colour = effect.Kind switch
        {
            AreaEffectKind.Heal => HealColour,
            AreaEffectKind.Mana => ManaColour,
            AreaEffectKind.Harm => HarmColour,
            AreaEffectKind.Resurrect => ResurrectColour,
            _ => BuffColour,
        };
        flashes.Add((new(Node, "AreaFlash", effect.X, effect.Y, effect.Radius, colour, FlashHeight), Clock.Time));
    }

    protected override void OnCreate() => whisps = new(Node);

    protected override void Update()
    {
        whisps.Move();
        // The remainder is taken in double before the cast, so the wave stays smooth however long
        // the clock has run. Totems swing between 0.07 and 0.25, traps the opposite way between
        // 0.085 and 0.175.
        var wave = MathF.Sin((float)(Clock.Time % PulseSeconds) * MathF.Tau / PulseSeconds);
        Pulse(totems, TotemAlpha + PulseAlpha * wave);
        Pulse(traps, TrapAlpha - PulseAlpha / 2 * wave);
        // Runs backwards, so that removing an entry shifts only those already visited.
        for (var i = flashes.Count - 1; i >= 0; i--)
        {
            var (disc, bornAt) = flashes[i];
            var age = (float)(Clock.Time - bornAt) / FlashSeconds;
            if (age >= 1)
            {
                disc.Destroy();
                flashes.RemoveAt(i);
                continue;
            }
            // The root makes it grow fastest at first: after a quarter of its time it has 0.875 of
            // its radius and 0.56 of its starting strength.
            disc.Resize(FlashGrowFrom + (1 - FlashGrowFrom) * MathF.Sqrt(age));
            disc.Show((1 - age) * (1 - age) * FlashAlpha);
        }
    }

    private IEnumerable<GroundDisc> TotemDiscs(TotemDto totem, float part, float height)
    {
        GroundDisc Disc(string name, Color colour, float inner, float lift) =>
            new(Node, name, totem.X, totem.Y, totem.Radius * part * inner, colour, height + lift);

        if (totem.Heals)
            yield return Disc("TotemHp", HealColour, 1, 0);
        // Beside a healing disc this one is smaller and 0.002 higher, so both can be seen; the
        // lift is less than the 0.004 between nested totems.
        if (totem.Restores)
            yield return Disc("TotemMp", ManaColour, totem.Heals ? 0.82f : 1, 0.002f);
        if (totem is { Heals: false, Restores: false })
            yield return Disc("Totem", BuffColour, 1, 0);
    }

    private static void Pulse(Dictionary<Guid, GroundDisc[]> marks, float alpha)
    {
        foreach (var discs in marks.Values)
            foreach (var disc in discs)
                disc.Show(alpha);
    }

    private static void Drop(Dictionary<Guid, GroundDisc[]> marks, IEnumerable<Guid> listed)
    {
        // Copied to an array first, because the loop removes from the dictionary the query reads.
        foreach (var id in marks.Keys.Except(listed).ToArray())
        {
            marks.Remove(id, out var discs);
            foreach (var disc in discs!)
                disc.Destroy();
        }
    }
}
