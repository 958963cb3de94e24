/*
 * Runs a background thread that asks the mixer for stretches of 10 ms and queues them on an SDL
 * audio stream while less than about 50 ms is waiting. The constructor opens the stream before the
 * thread starts; if that fails or silence is asked for, stream stays null and a stopwatch sets the
 * pace instead, so voices still advance. Dispose stops the thread before it frees the stream.
 */
using System.Diagnostics;
using SDL;
using static SDL.SDL3;

namespace Game.Engine;

/// <summary>
/// Feeds a mixer's sound to the sound card, from a thread of its own, so that a long frame makes no gap.
/// Without a card the sounds run on unheard.
/// </summary>
public sealed unsafe class SoundOutput : IDisposable
{
    private const int QueuedFrames = Mixer.Rate * 50 / 1000;

    private readonly Mixer mixer;
    private readonly Thread thread;
    private readonly float[] stretch = new float[Mixer.Stretch * 2];
    private readonly Stopwatch watch = Stopwatch.StartNew();
    private SDL_AudioStream* stream;
    private long silentFrames;
    private volatile bool ended;

    public SoundOutput(Mixer mixer, bool silent = false)
    {
        this.mixer = mixer;
        if (!silent)
            Open();
        thread = new Thread(Run) { IsBackground = true, Name = "Sound", Priority = ThreadPriority.AboveNormal };
        thread.Start();
    }

    public void Dispose()
    {
        ended = true;
        // Run may still be using the stream, so it must have ended before the stream is destroyed
        // below.
        thread.Join();
        if (stream == null)
            return;
        SDL_DestroyAudioStream(stream);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        stream = null;
    }

    private void Open()
    {
        // Apart from the window's start: no sound must not mean no picture.
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            Log.Info($"No sound: {SDL_GetError()}");
            return;
        }
        var wanted = new SDL_AudioSpec { channels = 2, freq = Mixer.Rate, format = SDL_AudioFormat.SDL_AUDIO_F32LE };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &wanted, null, 0);
        if (stream != null)
        {
            SDL_ResumeAudioStreamDevice(stream);
            return;
        }
        Log.Info($"No sound: {SDL_GetError()}");
        // Given back here, because Dispose returns early when stream is null.
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    private void Run()
    {
        while (!ended)
        {
            while (!ended && Wants())
            {
                mixer.Mix(stretch);
                if (stream != null)
                    fixed (float* samples = stretch)
                        SDL_PutAudioStreamData(stream, (nint)samples, stretch.Length * sizeof(float));
                else
                    silentFrames += Mixer.Stretch;
            }
            Thread.Sleep(5);
        }
    }

    /// <summary>
    /// A pair is two floats, 8 bytes, so the queue is measured in pairs against 2205. Without a
    /// card, the pairs mixed are held against the time gone by: after 2 seconds 88200 are due.
    /// </summary>
    private bool Wants() => stream != null
        ? SDL_GetAudioStreamQueued(stream) / 8 < QueuedFrames
        : silentFrames < watch.Elapsed.TotalSeconds * Mixer.Rate;
}
