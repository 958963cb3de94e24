/*
 * Works with two voices: current rises to the music level while fading sinks and is then stopped.
 * Every half second Update asks PlaceNow where the player is; a new place, or a track near its
 * end, calls Next. Next swaps the voices and starts a track from the place's shelf. On the first
 * visit it only starts loading, and the callback calls Next again.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Plays the music of the place where the player is; one track fades into the next.</summary>
internal sealed class Music(Func<bool> inWorld, EntityManager entities, GameAssets assets, SoundLevels levels, Mixer mixer) : Component
{
    private const float FadeSeconds = 2.5f, CheckSeconds = 0.5f, ShortestToBlend = 5;
    private const string FirstPlace = "town_south";

    private static readonly Dictionary<string, string> TownMusic = new()
    {
        ["town_brackenford"] = "town_south",
        ["town_stonewatch"] = "town_south",
        ["outpost_training"] = "town_south",
        ["town_greymarsh"] = "town_middle",
        ["castle_ironreach"] = "town_middle",
        ["town_frostmere"] = "town_north",
    };

    public static readonly string[] Places = ["town_south", "town_middle", "town_north", "field", "dungeon"];

    private readonly Dictionary<string, Shelf> shelves = [];
    private Voice current = mixer.AddVoice(), fading = mixer.AddVoice();
    private double nextCheck;
    /// <summary>
    /// False after an empty shelf, which keeps EndsSoon from asking for a new track in every frame.
    /// </summary>
    private bool hasTrack;

    public string? Place { get; private set; }

    /// <summary>What is heard, or fades in.</summary>
    public SoundClip? Track => current.IsPlaying ? current.Clip : null;

    protected override void OnCreate() => current.Volume = fading.Volume = 0;

    protected override void Update()
    {
        var level = levels.MusicLevel;
        if (Clock.RealTime >= nextCheck)
        {
            nextCheck = Clock.RealTime + CheckSeconds;
            if (PlaceNow() is var place && place != Place)
            {
                Place = place;
                Next();
            }
        }
        if (EndsSoon(level))
            Next();

        var step = Clock.RealDelta / FadeSeconds;
        // Rises to the level in 2.5 seconds, however high it is: at 0.4 it gains 0.16 a second. A
        // lowered level takes effect at once.
        current.Volume = MathF.Min(level, current.Volume + step * MathF.Max(level, 0.01f));
        // Above 0.3 the fall is in proportion to the volume, below it steady, so that it reaches
        // silence: from 0.3 that takes 2.5 seconds.
        fading.Volume = MathF.Min(level, MathF.Max(0, fading.Volume - step * MathF.Max(fading.Volume, 0.3f)));
        if (fading.IsPlaying && fading.Volume <= 0.001f)
            fading.Stop();
    }

    /// <summary>
    /// A track of 120 seconds hands over at 117.5. One of 5 seconds or less plays out first, and is
    /// followed only if the level is above 0.
    /// </summary>
    private bool EndsSoon(float level) => hasTrack && current.Clip is { } clip
        && (current.IsPlaying ? clip.Seconds > ShortestToBlend && current.Position >= clip.Seconds - FadeSeconds : level > 0);

    private string PlaceNow()
    {
        if (!inWorld())
            return FirstPlace;
        if (entities.Self is not { } self)
            return Place ?? FirstPlace;
        var place = WorldMapper.ToServer(self.Node.Position);
        if (WorldDomain.At(place.X, place.Y).Kind == DomainKind.Dungeon)
            return "dungeon";
        return WorldMap.SafeZoneAt(place.X, place.Y) is { } zone ? TownMusic.GetValueOrDefault(zone.Id, FirstPlace) : "field";
    }

    /// <summary>Goes on to another track of the place. Until its tracks are read, the old one plays on.</summary>
    private void Next()
    {
        if (!shelves.TryGetValue(Place!, out var shelf))
        {
            // Stored before loading starts, so a second call for the same place finds it and does
            // not load again.
            shelves[Place!] = shelf = new();
            var place = Place;
            assets.LoadAll<SoundClip>("Music/" + place, tracks =>
            {
                shelf.Tracks = tracks;
                // If the player has moved on, the tracks stay on the shelf but do not start.
                if (IsAlive && place == Place)
                    Next();
            });
            return;
        }
        if (shelf.Tracks == null)
            return;
        (current, fading) = (fading, current);
        // After the swap this is the voice that was fading; it may still be audible and is cut
        // off.
        current.Stop();
        current.Volume = 0;
        var track = shelf.Pick(Scene.Random);
        hasTrack = track != null;
        if (track != null)
            current.Play(track);
    }

    private sealed class Shelf
    {
        private int last = -1;

        /// <summary>Null while they are being read.</summary>
        public SoundClip[]? Tracks { get; set; }

        /// <summary>Any but the one before.</summary>
        public SoundClip? Pick(RandomSource random)
        {
            if (Tracks is not { Length: > 0 } tracks)
                return null;
            var index = random.Index(tracks.Length);
            // With three tracks, drawing 2 again gives 0; a single track repeats. The initial -1
            // matches no index.
            if (index == last)
                index = (last + 1) % tracks.Length;
            last = index;
            return tracks[index];
        }
    }
}
