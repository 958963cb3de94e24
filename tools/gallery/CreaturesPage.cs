/*
 * Lines up creatures in a grid before a distant camera, with their names below, to look at models
 * and their movements. With returns an action that reads the options, picks and places the
 * creatures, and fits the camera's angle to the grid. An Actor on each animated body drives the
 * chosen act, and a NameBelow keeps a name at its place on the screen. For a film, the action
 * itself runs the scene for a while and then freezes the actors.
 */
using System.Globalization;
using System.Numerics;
using Game.Client;
using Game.Engine;
using Game.Shared;

namespace Game.Gallery;

/// <summary>
/// The creatures of the game by their names, as the client shows them: creatures pitch=90 turn=0 hour=12 apart=2.7 act=walk (run, attack, cast, dead).
/// With film=8 each stands there eight times, one moment after the other, and keeps still.
/// With words behind it only those whose names hold one of them, from closer by: creatures Orc Goblin pitch=20.
/// </summary>
internal static class CreaturesPage
{
    private static readonly string[] Acts = ["stand", "walk", "run", "attack", "cast", "dead"];

    public static Action<App> With(IReadOnlyList<string> options) => app =>
    {
        string Text(string name, string fallback) => options.FirstOrDefault(option => option.StartsWith(name + "="))?[(name.Length + 1)..] ?? fallback;
        float Number(string name, float fallback) => float.Parse(Text(name, fallback.ToString(CultureInfo.InvariantCulture)), CultureInfo.InvariantCulture);

        string[] words = [.. options.Where(option => !option.Contains('='))];
        var templates = MobCatalog.All.Values.Where(type => words.Length == 0 || words.Any(word => type.Name.Contains(word, StringComparison.Ordinal))).DistinctBy(type => type.Name).ToArray();
        var film = (int)Number("film", 0);
        // Copies of one creature stand next to each other and fill a row: 3 creatures with film=8
        // make 24 places in 3 rows of 8.
        if (film > 0)
            templates = [.. templates.SelectMany(type => Enumerable.Repeat(type, film))];
        // Without a film, fewer than seven share one row; 50 give the root of 95 rounded up, 10
        // columns, and so 5 rows. At least one creature must match, as columns is a divisor below.
        var columns = film > 0 ? film : templates.Length < 7 ? templates.Length : (int)MathF.Ceiling(MathF.Sqrt(templates.Length * 1.9f));
        var rows = (templates.Length + columns - 1) / columns;
        var apart = Number("apart", 2.7f);
        var pitch = Number("pitch", 55);
        // Rows stand farther apart than columns, most of all when seen from the side.
        var (height, deep) = (MathF.Sin(pitch * MathF.PI / 180), apart * 1.2f / MathF.Max(MathF.Sin(pitch * MathF.PI / 180), 0.45f));
        // The height the picture must cover, for the depth of the rows or the width of the
        // columns, whichever needs more. With 5 rows, 10 columns and the defaults that is 17.8
        // against 16.9, and at distance 130 it makes an angle of about 7.8 degrees.
        var room = MathF.Max(rows * deep * height * (1.12f - 0.1f * height) + 1, columns * apart / (rows > 1 ? 1.6f : 1.8f));
        var content = ModelPages.Stage(app, 130, pitch, 2 * MathF.Atan(room / 2 / 130) * 180 / MathF.PI);
        GameClock.FrozenHour = Number("hour", 12);
        var settings = new ViewSettings(new Preferences());
        app.Scene.Add("DayNight").Add(new DayNight(settings, () => Vector3.Zero));

        var known = content.Keys<Model>("Models").ToHashSet();
        var ui = new Ui(app.Input, app.Clock, app.Window);
        app.Interface = ui;
        var canvas = UiKit.CreateCanvas(ui, "Names");
        var camera = app.Scene.MainCamera ?? app.Scene.Find<Camera>()!;
        var actors = new List<Actor>();
        for (var i = 0; i < templates.Length; i++)
        {
            var type = templates[i];
            var entity = new EntityDto(Guid.NewGuid(), type.Name, EntityKind.Mob, Race.Human, BaseClass.Fighter, 0, 0, 0, type.Level, 1, 1, 0, 0, 0, 0, false,
                Category: type.Category, Role: type.Role);
            // The grid is centred on x, and the first row gets the largest z; i / columns is a
            // whole division that gives the row.
            Vector3 at = new((i % columns - (columns - 1) / 2f) * apart, 0, ((rows - 1) / 2f - i / columns) * deep + apart * 0.25f);
            var body = ModelPages.Place(app.Scene, content, ModelLibrary.KeysFor(entity).First(known.Contains), at, 180 + Number("turn", 0), EntityManager.EntityScale);
            CharacterLook.Apply(body, entity);
            // In a film the first column is the latest: with film=8 it waits 7 moments and the
            // last column none, so time advances with the column.
            if (body.Get<Animator>() is { } animator)
                actors.Add(body.Add(new Actor(animator, Array.IndexOf(Acts, Text("act", "stand")), film > 0 ? film - 1 - i % film : 0)));
            if (Number("names", 1) > 0)
                canvas.Add(new NameBelow(camera, type.Name, at - new Vector3(0, 0, apart * 0.5f), rows > 4 ? 8.5f : 12));
        }
        // Eight columns make 64 steps of 1/60 second. The first column waits for 56 of them and
        // acts for 8, the last acts for all 64; without a film the loop does nothing.
        for (var step = 0; step < film * Actor.Moment; step++)
        {
            app.Clock.Advance(1 / 60.0);
            app.Scene.Update();
        }
        if (film > 0)
            actors.ForEach(actor => actor.Freeze());
    };

    private sealed class NameBelow : Element
    {
        private readonly Camera camera;
        private readonly Vector3 at;

        public NameBelow(Camera camera, string name, Vector3 at, float size) : base(name)
        {
            (this.camera, this.at) = (camera, at);
            this.Place(Anchor.BottomLeft, Anchor.Bottom, default, new(200, 18));
            UiKit.Label(this, name, size, UiKit.Text, TextAlign.Center).Stretch();
            Updated += Follow;
        }

        private void Follow()
        {
            // The place in the world stays, but its spot on the screen moves with the camera, and
            // pixels must become interface units.
            var place = camera.ToScreen(at);
            Position = new Vector2(place.X, place.Y) / PixelsPerUnit;
        }
    }

    private sealed class Actor(Animator animator, int act, int late) : Component
    {
        /// <summary>Frames between two pictures of a film.</summary>
        public const int Moment = 8;

        private int frame;

        public void Freeze() => Enabled = animator.Enabled = false;

        protected override void Update()
        {
            if (frame++ < late * Moment)
                return;
            animator.Speed = act switch { 1 => 0.8f, 2 => 2, _ => 0 };
            // For an actor without delay frame is already 1 in its first update, so it falls from
            // the second one on.
            animator.Dead = act == 5 && frame > 1;
            if (act == 3 && animator.Act == Act.None)
                animator.Play(Act.Attack);
            if (act == 4 && animator.Act == Act.None)
                animator.FadeTo(Act.Casting, 0.1f);
        }
    }
}
