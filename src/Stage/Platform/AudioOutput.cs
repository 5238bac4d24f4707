using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Stage.Platform;

/// <summary>
/// The system's usual sound device. It asks for samples on a thread of its own; when it is unplugged, the system moves on to the next.
/// </summary>
public sealed unsafe class AudioOutput : IDisposable
{
    private const int BytesPerFrame = 2 * sizeof(float);
    private const int MostFrames = 4096;

    /// <summary>PipeWire tells nobody when it ends, it only asks no more. Wireless devices take a second to begin.</summary>
    private const long MostWait = 2 * PlatformClock.Second;

    private static volatile bool devicesChanged;
    private static string? server;

    private readonly SDL_AudioStream* stream;
    private readonly float[] samples = new float[2 * MostFrames];
    private FillSamples? fill;
    private GCHandle self;
    private long latency;
    private long asked = PlatformClock.Now;

    private AudioOutput(SDL_AudioStream* stream, int rate)
    {
        this.stream = stream;
        Rate = rate;
        ReadLatency();
    }

    /// <param name="samples">To be filled, left and right taking turns.</param>
    /// <param name="heard">When the first of them leaves the device, on <see cref="PlatformClock"/>.</param>
    public delegate void FillSamples(Span<float> samples, long heard);

    /// <summary>Whether sound goes through a server of the system. It may end and begin again, and nothing tells of the new one.</summary>
    public static bool HasServer => server != null;

    /// <summary>What the system calls the device that is heard now. It moves the sound to another by itself and may tell nobody.</summary>
    public string Name => SDL_GetAudioDeviceName(SDL_GetAudioStreamDevice(stream)) ?? "";

    /// <summary>Frames a second that it asks for.</summary>
    public int Rate { get; }

    /// <summary>Seconds from filling a sample to hearing it.</summary>
    public double Latency => Volatile.Read(ref latency) / (double)PlatformClock.Second;

    /// <summary>Opens the device, still silent, or answers null where there is none.</summary>
    /// <param name="rate">Frames a second, or null for the device's own rate, which spares a conversion.</param>
    public static AudioOutput? TryOpen(int? rate, out string problem)
    {
        problem = "";
        // A wish: about a hundredth of a second. Some systems take larger steps.
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "512"u8);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            problem = SDL_GetError() ?? "";
            return null;
        }

        if (SDL_GetCurrentAudioDriver() is "pulseaudio" or "pipewire" or "jack")
        {
            server = SDL_GetCurrentAudioDriver();
            // While it is away, another way to the card would keep the card from it.
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, server);
        }

        // The system's own stand-in runs up to a tenth too slow: better none.
        if (SDL_GetCurrentAudioDriver() == "dummy")
        {
            problem = "the audio driver is \"dummy\"";
            return null;
        }

        // Twice would be told twice, and the list of watchers is lost when everything else of the system layer has closed.
        SDL_RemoveEventWatch(&Notice, 0);
        SDL_AddEventWatch(&Notice, 0);

        using (var devices = SDL_GetAudioPlaybackDevices())
        {
            // A lost one would still open, to wait for the next.
            if (devices is not { Count: > 0 })
            {
                problem = "none is plugged in";
                Leave();
                return null;
            }
        }

        SDL_AudioSpec own;
        if (rate == null && SDL_GetAudioDeviceFormat(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &own, null) && own.freq > 0)
            rate = own.freq;
        var spec = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = rate ?? 48000 };
        var stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &spec, null, 0);
        if (stream != null)
            return new AudioOutput(stream, spec.freq);

        problem = SDL_GetError() ?? "";
        Leave();
        return null;
    }

    /// <summary>Whether devices came, went or changed since the last call.</summary>
    public static bool TakeDevicesChanged()
    {
        var changed = devicesChanged;
        if (changed)
            devicesChanged = false;
        return changed;
    }

    /// <summary>Whether its device or its server is gone and nothing took their place. If it still runs, it does so at no sure pace.</summary>
    public bool IsLost()
    {
        if (server == "pipewire" && PlatformClock.Now - Volatile.Read(ref asked) > MostWait)
            return true;
        var name = Name;
        using var devices = SDL_GetAudioPlaybackDevices();
        for (var i = 0; i < devices?.Count; i++)
            if (SDL_GetAudioDeviceName(devices[i]) == name)
                return false;
        return true;
    }

    /// <summary>Begins to ask for samples.</summary>
    public void Start(FillSamples filler)
    {
        if (fill != null)
            throw new InvalidOperationException("The output has started already.");
        fill = filler;
        self = GCHandle.Alloc(this);
        SDL_SetAudioStreamGetCallback(stream, &Serve, GCHandle.ToIntPtr(self));
        SDL_ResumeAudioStreamDevice(stream);
    }

    public void Dispose()
    {
        // Waits for a request that is being served.
        SDL_DestroyAudioStream(stream);
        if (self.IsAllocated)
            self.Free();
        Leave();
    }

    /// <summary>Ends the connection to a server, which may be dead. Without one the audio system stays up: it tells when a device is plugged in.</summary>
    private static void Leave()
    {
        if (HasServer)
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    /// <summary>Asked while the device asks for samples, this waits for nobody. Elsewhere it may wait seconds for a device that is being opened.</summary>
    private void ReadLatency()
    {
        SDL_AudioSpec spec;
        int frames;
        // One buffer sounds while the next is filled. It is as large as the device settled on, not as was asked for.
        if (SDL_GetAudioDeviceFormat(SDL_GetAudioStreamDevice(stream), &spec, &frames) && spec.freq > 0)
            Volatile.Write(ref latency, frames * PlatformClock.Second / spec.freq);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Serve(nint userdata, SDL_AudioStream* stream, int needed, int total)
    {
        var output = (AudioOutput)GCHandle.FromIntPtr(userdata).Target!;
        var now = PlatformClock.Now;
        Volatile.Write(ref output.asked, now);
        output.ReadLatency();
        var heard = now + Volatile.Read(ref output.latency);
        var frames = (needed + BytesPerFrame - 1) / BytesPerFrame;
        while (frames > 0)
        {
            var count = Math.Min(frames, MostFrames);
            var part = output.samples.AsSpan(0, 2 * count);
            output.fill!(part, heard);
            fixed (float* data = part)
                SDL_PutAudioStreamData(stream, (nint)data, count * BytesPerFrame);
            frames -= count;
            heard += count * PlatformClock.Second / output.Rate;
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Notice(nint userdata, SDL_Event* happened)
    {
        if (happened->Type is SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED or SDL_EventType.SDL_EVENT_AUDIO_DEVICE_REMOVED
            or SDL_EventType.SDL_EVENT_AUDIO_DEVICE_FORMAT_CHANGED)
            devicesChanged = true;
        return true;
    }
}
