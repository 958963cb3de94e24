using System.Globalization;
using Game.Client;
using Game.Engine;
using Game.Gallery;

// Add a page here and in a class of its own. Each gets the running program and fills its scene or its interface.
var pages = new Dictionary<string, Action<App>>
{
    ["field"] = FieldPage.Open,
    ["kit"] = KitPage.Open,
    ["sound"] = SoundPage.Open,
};

var launch = Launch.Parse("Gallery", args);
if (launch.Rest is [.., "--scale", var scale])
{
    UiKit.Reference = new(1280, UiKit.ReferenceHeightAtX1 / float.Parse(scale, CultureInfo.InvariantCulture));
    launch = launch with { Rest = launch.Rest.SkipLast(2).ToList() };
}
if (launch.Rest is not [var name] || !pages.TryGetValue(name, out var open))
{
    Console.WriteLine("Which page? Run with one of: " + string.Join(", ", pages.Keys));
    Console.WriteLine("Interface size: --scale 1.2 at the end");
    Console.WriteLine("As a picture: --offscreen 1280x720 --seconds 2 --picture out/gallery/page.png");
    return 1;
}

using var app = new App(launch);
open(app);
return app.Run();
