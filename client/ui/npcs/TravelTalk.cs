/*
 * Lists a gatekeeper's destinations, each with a button that teleports and closes the talk. Add
 * splits them by whether they have a Group: those with one are fields, the others cities, and tabs
 * appear only if there are fields. The chosen tab is kept in the window, which is then marked
 * stale because the list on the page no longer fits it.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Where a gatekeeper sends travellers: cities, and the fields around by their regions.</summary>
internal static class TravelTalk
{
    public static void Add(TalkPage page, GameUi ui, NpcDialog dialog, DialogWindow window)
    {
        if (dialog.Teleport?.Destinations is not { } destinations)
            return;
        var fields = Array.Exists(destinations, place => place.Group is { Length: > 0 });
        var cities = window.ShowsCities || !fields;
        page.Header("Travel");
        if (fields)
            page.Tabs(["Zones", "Cities"], cities ? 1 : 0, tab =>
            {
                window.ShowsCities = tab == 1;
                window.MarkStale();
            });
        var region = "";
        foreach (var place in destinations)
        {
            if (string.IsNullOrEmpty(place.Group) != cities)
                continue;
            // A heading comes at each change of region, so the list must hold a region's places
            // together: A, A, B gives two headings, but A, B, A gives three.
            if (!cities && place.Group != region)
                page.Header(Markup.Literal(region = place.Group));
            AddPlace(page, ui, place);
        }
    }

    private static void AddPlace(TalkPage page, GameUi ui, TeleportDest place)
    {
        var band = place.MaxLevel >= 1 ? $"   (Lv {place.MinLevel}-{place.MaxLevel})" : "";
        var fee = place.Fee < 1 ? "Free" : $"{place.Fee:N0} Gold";
        var about = place.Description is { Length: > 0 } and not "City" ? "\n" + Markup.Literal(place.Description) : "";
        // The server has the last word on what the player can pay.
        page.Row($"{Markup.Literal(place.Name)}{band}   {fee}{about}", "Go", () =>
        {
            ui.Boot.Services.TeleportTo(place.DestId);
            ui.Boot.Talk.Close();
        }, ui.Boot.Character.Gold < place.Fee ? UiKit.TextDim : UiKit.Text);
    }
}
