/*
 * Checks sounds and music by the level that the mixer puts out. Each clip is a steady tone of
 * known loudness, so an expected level is a sum of loudness times volume factors. Game time moves
 * through the stage, while the mix moves only when Hear or Play pulls samples, so a test can
 * advance one without the other.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client.Tests;

public sealed class SoundTests : IDisposable
{
    private readonly WorldStage stage = new();
    private readonly SoundStage sounds = new(("Sounds/block/1", 0.1f), ("Sounds/death/1", 0.2f), ("Sounds/bow_shot/1", 0.1f), ("Sounds/arrow_hit/1", 0.3f),
        ("Music/town_south/a", 0.1f), ("Music/town_south/b", 0.2f), ("Music/field/a", 0.4f));

    public void Dispose()
    {
        stage.Dispose();
        sounds.Dispose();
    }

    /// <summary>
    /// The expected parts fit a square: half way gives 0.5 * 0.5 = 0.25.
    /// </summary>
    [Theory]
    [InlineData(500, 1)]
    [InlineData(2300, 0.25)]   // half way to silence
    [InlineData(4000, 0)]
    public void WhatIsFarSoundsSofter(float distance, float part)
    {
        var sfx = Sfx();
        stage.Send(WorldStage.Player(), WorldStage.Mob(0, distance));
        stage.Entities.SetSelf(WorldStage.Self);
        sfx.PlayAt(WorldStage.Wolf, "block");
        Assert.Equal(0.1f * 0.6f * part, sounds.Hear().Left, 0.002f);
    }

    [Fact]
    public void TheSameSoundTwiceAtOnceIsOne()
    {
        var sfx = Sfx();
        sfx.Play("block");
        sfx.Play("block");
        sfx.Play("death");
        // One block gives 0.06 and the death 0.14, together 0.20; a second block would make it
        // 0.26.
        Assert.Equal(0.1f * 0.6f + 0.2f * 0.7f, sounds.Hear().Left, 0.002f);

        sounds.Levels.Muted = true;
        stage.Wait(0.3);
        // Each call mixes just 32 stereo pairs, so it takes many to play the 0.2 s tones to their
        // end.
        for (var i = 0; i < 1000; i++)
            sounds.Hear();
        sfx.Play("block");
        Assert.Equal(0, sounds.Hear().Left);
    }

    [Fact]
    public void AnArrowIsHeardWhenItArrives()
    {
        var game = stage.Scene.Add("Game").Add(new GameSounds(() => null, stage.Entities, Sfx()));
        stage.Send(WorldStage.Player() with { Weapon = WeaponType.Bow }, WorldStage.Mob(0, 600));
        stage.Entities.SetSelf(WorldStage.Self);
        game.Play(new(WorldStage.Self, "Mira", WorldStage.Wolf, "Wolf", 0, CombatOutcome.Hit, Swing: 1));
        var shot = sounds.Hear().Left;
        stage.Wait(0.15);
        // Nothing was mixed during the wait, so the 0.2 s shot still sounds. The arrow must land
        // between 0.15 and 0.25 s after it.
        Assert.Equal(shot, sounds.Hear().Left, 0.002f);
        stage.Wait(0.1);
        Assert.Equal(shot + 0.3f * 0.6f, sounds.Hear().Left, 0.002f);
    }

    [Fact]
    public void MusicFollowsThePlaceAndNeverRepeatsATrack()
    {
        var inWorld = false;
        var music = stage.Scene.Add("Music").Add(new Music(() => inWorld, stage.Entities, sounds.Assets, sounds.Levels, sounds.Mixer));
        Loaded();
        var first = music.Track;
        Assert.NotNull(first);
        // A track lasts 8 s, yet the other must be on after 6; with two in the folder, the next
        // change leads back to the first.
        Play(6);
        var second = music.Track;
        Assert.NotSame(first, second);
        Play(6);
        Assert.Same(first, music.Track);

        inWorld = true;
        stage.Send(WorldStage.Player(2000, 2000));
        stage.Entities.SetSelf(WorldStage.Self);
        Play(0.6);
        Loaded();
        Assert.Equal("field", music.Place);
        Play(3);
        Assert.InRange(sounds.Hear().Left, 0.39f, 0.46f);   // the last of the old track
        sounds.Levels.Muted = true;
        stage.Frame();
        // These first samples after muting are thrown away; only the next ones must be silent.
        sounds.Hear();
        Assert.Equal(0, sounds.Hear().Left, 0.001f);
    }

    private Sfx Sfx()
    {
        var sfx = stage.Scene.Add("Sfx").Add(new Sfx(stage.Entities, sounds.Assets, sounds.Levels, sounds.Mixer));
        Loaded();
        return sfx;
    }

    /// <summary>
    /// Runs a frame before it looks at Pending, so that loads asked for during that frame are
    /// waited for too.
    /// </summary>
    private void Loaded()
    {
        do
        {
            Thread.Sleep(1);
            stage.Frame();
        }
        while (sounds.Assets.Pending > 0);
    }

    // Time passes for the game and for the mix alike.
    private void Play(double seconds)
    {
        // Holds a thirtieth of a second in stereo, as long as the frame below: at a rate of 48000,
        // 1600 pairs or 3200 floats.
        var frame = new float[Mixer.Rate / 30 * 2];
        for (var end = stage.Scene.Clock.Time + seconds; stage.Scene.Clock.Time < end;)
        {
            stage.Frame(1 / 30.0);
            sounds.Mixer.Mix(frame);
        }
    }
}
