using Game.Engine;
using Game.Gallery;

// Add a page here and in a class of its own. Each gets the running program and fills its scene or its interface.
var pages = new Dictionary<string, Action<App>>
{
    ["field"] = FieldPage.Open,
};

var launch = Launch.Parse("Gallery", args);
if (launch.Rest is not [var name] || !pages.TryGetValue(name, out var open))
{
    Console.WriteLine("Which page? Run with one of: " + string.Join(", ", pages.Keys));
    Console.WriteLine("As a picture: --offscreen 1280x720 --seconds 2 --picture out/gallery/page.png");
    return 1;
}

using var app = new App(launch);
open(app);
return app.Run();
