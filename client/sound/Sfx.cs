using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>
/// Plays the sounds of the game. A cue is a name with a few recordings, one of which is picked each time. What happens
/// elsewhere sounds softer with its distance from the own character, and from its side.
/// </summary>
internal sealed class Sfx(EntityManager entities, GameAssets assets, SoundLevels levels, Mixer mixer) : Component
{
    private const float FullUntil = 6, SilentFrom = 40;   // scene units
    private const float RepeatSeconds = 0.05f;
    private const float UnlistedGain = 0.6f;

    public static readonly IReadOnlyDictionary<string, float> Gains = new Dictionary<string, float>
    {
        ["hit_blade"] = 0.7f, ["hit_blunt"] = 0.7f, ["crit"] = 0.8f, ["block"] = 0.6f, ["miss"] = 0.35f, ["swing"] = 0.35f,
        ["bow_shot"] = 0.6f, ["arrow_hit"] = 0.6f,
        ["cast_start"] = 0.4f, ["spell_cast"] = 0.5f, ["spell_hit"] = 0.6f, ["spell_fail"] = 0.4f,
        ["heal"] = 0.45f, ["mana"] = 0.45f, ["buff"] = 0.4f, ["debuff"] = 0.5f,
        ["mob_hurt"] = 0.45f, ["player_hurt"] = 0.5f, ["death"] = 0.7f, ["player_death"] = 0.7f, ["death_self"] = 0.8f, ["body_fall"] = 0.5f,
        ["levelup"] = 0.8f, ["loot_gold"] = 0.6f, ["loot_item"] = 0.6f,
        ["step_grass"] = 0.25f, ["step_stone"] = 0.25f, ["sit"] = 0.4f, ["ui_click"] = 0.3f,
    };

    private readonly Dictionary<string, Cue> cues = [];
    private readonly Voice[] voices = [.. Enumerable.Range(0, 16).Select(_ => mixer.AddVoice())];
    private readonly List<(double At, string Cue, Guid Place)> pending = [];
    private int next;

    /// <summary>For a sound without a place: the interface, or the player alone.</summary>
    public void Play(string cue) => Emit(cue, 1, 0);

    /// <summary>A sound where somebody is; nothing when nobody is to be seen there.</summary>
    public void PlayAt(Guid place, string cue)
    {
        if (entities.Find(place) is not { } source)
            return;
        var (gain, pan) = (1f, 0f);
        if (entities.Self is { } self && self != source)
        {
            var way = new Vector2(source.Node.Position.X - self.Node.Position.X, source.Node.Position.Z - self.Node.Position.Z);
            var distance = way.Length();
            if (distance >= SilentFrom)
                return;
            var near = distance <= FullUntil ? 1 : 1 - (distance - FullUntil) / (SilentFrom - FullUntil);
            gain = near * near;
            pan = PanOf(way, distance);
        }
        Emit(cue, gain, pan);
    }

    /// <summary>Sounds later, wherever that somebody is then.</summary>
    public void PlayLater(float seconds, Guid place, string cue) => pending.Add((Clock.Time + seconds, cue, place));

    protected override void OnCreate()
    {
        foreach (var cue in Gains.Keys)
            CueOf(cue);
    }

    protected override void Update()
    {
        for (var i = pending.Count - 1; i >= 0; i--)
        {
            var (at, cue, place) = pending[i];
            if (at > Clock.Time)
                continue;
            pending.RemoveAt(i);
            PlayAt(place, cue);
        }
    }

    // To the right of what the player sees is right; what is close by is heard from everywhere.
    private float PanOf(Vector2 way, float distance)
    {
        if (distance <= 0.01f || Scene.MainCamera is not { } camera)
            return 0;
        var right = new Vector2(camera.Node.Right.X, camera.Node.Right.Z);
        var length = right.Length();
        return length <= 0.00001f ? 0 : Math.Clamp(MathF.Min(distance / FullUntil, 1) * Vector2.Dot(way / distance, right / length), -1, 1) * 0.7f;
    }

    private void Emit(string name, float gain, float pan)
    {
        var level = levels.EffectsLevel;
        var now = Clock.RealTime;
        var cue = CueOf(name);
        if (gain <= 0.01f || level <= 0.001f || now - cue.PlayedAt < RepeatSeconds || cue.Clips.Length == 0)
            return;
        cue.PlayedAt = now;
        // The oldest voice gives way.
        var voice = voices[next];
        next = (next + 1) % voices.Length;
        voice.Stop();
        voice.Volume = level * gain * Gains.GetValueOrDefault(name, UnlistedGain);
        voice.Pan = pan;
        voice.Pitch = Scene.Random.Range(0.94f, 1.06f);
        voice.Play(cue.Clips[Scene.Random.Index(cue.Clips.Length)]);
    }

    private Cue CueOf(string name)
    {
        if (cues.TryGetValue(name, out var cue))
            return cue;
        cues[name] = cue = new();
        assets.LoadAll<SoundClip>("Sounds/" + name, clips => cue.Clips = clips);
        return cue;
    }

    private sealed class Cue
    {
        public SoundClip[] Clips = [];
        public double PlayedAt = double.NegativeInfinity;
    }
}
