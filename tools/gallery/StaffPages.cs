/*
 * Lists the gallery's staff pages as pairs of a name and the action that opens it. Panel opens the
 * debug window and passes on the buttons to click, while Bag and the tuning page push their data
 * through a SampleEvening.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Gallery;

/// <summary>The tools of staff.</summary>
internal static class StaffPages
{
    public static IEnumerable<KeyValuePair<string, Action<App>>> All =>
    [
        new("staff-equip", Panel("S 80")),
        new("staff-items", Panel("Items")),
        new("staff-materials", Panel("Items", "Crafting materials")),
        new("staff-functions", Panel("Func")),
        new("staff-teleport", Panel("TP", "Bosses")),
        new("staff-class", Panel("Class")),
        new("staff-look", Panel("Class", "Change look")),
        new("staff-bag", Bag(give: false)),
        new("staff-give", Bag(give: true)),
        new("staff-tuning", CharacterPages.With((ui, evening) =>
        {
            // Pushed before the click, so the settings are there when Tune opens.
            evening.Push(Pushes.DebugConfig, new DebugConfigDto(1.5f, 1, 1, 1, 100, 1.2f, 1.1f, 50, 1, 7200, 28800, 300));
            CharacterPages.OpenAndClick(ui, "Debug", "Tune");
        })),
    ];

    private static Action<App> Bag(bool give) => CharacterPages.With((_, evening) =>
    {
        evening.Push(Pushes.Inventory, new InventoryUpdate(SampleBag.Items()));
        // Both pushes carry the same AdminBagDto, so the flag alone decides which window receives
        // it.
        evening.Push(give ? Pushes.AdminGivePicker : Pushes.AdminBag, new AdminBagDto("Rowan of the Long Road", 1_284_220, SampleBag.Items()));
    });

    private static Action<App> Panel(params string[] clicks) => CharacterPages.Window("Debug", clicks);
}
