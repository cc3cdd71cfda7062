using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>What the sound library does for us: it plays the stream that the mixer fills, and reads the common formats.</summary>
static unsafe partial class Device
{
    static Task opening = Task.CompletedTask;
    static volatile bool runs;

    /// <summary>Lets the library print errors only: what matters is logged here, once.</summary>
    static Device() => Raylib.SetTraceLogLevel(TraceLogLevel.Error);

    public static bool Runs => runs;

    /// <summary>Opens the device in the background, since some systems are slow. Until then the clock drives the mixer.</summary>
    public static void Open() => opening = Task.Run(() =>
    {
        SilenceAlsa();
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
        {
            Log.Info("This machine has no sound device: the game plays on silently");
            return;
        }
        AudioStream stream = Raylib.LoadAudioStream(Sound.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
        runs = true;
    });

    public static void Close()
    {
        opening.Wait();
        if (runs) Raylib.CloseAudioDevice();
        runs = false;
    }

    /// <summary>A whole file as the mixer wants it, left and right in turn; null when the bytes are no sound. Needs no device.</summary>
    public static short[]? Decode(byte[] file, string ending)
    {
        Wave wave = Raylib.LoadWaveFromMemory(ending, file);
        if (wave.Data == null || wave.SampleCount == 0) return null;
        Raylib.WaveFormat(ref wave, Sound.Rate, 16, 2);
        // The wrapper's name is wrong: it counts frames, not samples.
        short[] samples = new Span<short>(wave.Data, (int)wave.SampleCount * 2).ToArray();
        Raylib.UnloadWave(wave);
        return samples;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* buffer, uint frames) => Mixer.Mix(new Span<float>(buffer, (int)frames * 2));

    /// <summary>Without a device, Linux's own sound library would write dozens of lines to the console.</summary>
    static void SilenceAlsa()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = SetErrorHandler(&Ignore);
        }
        catch (DllNotFoundException)
        {
            // Without that library there is nothing to silence.
        }
    }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetErrorHandler(delegate* unmanaged[Cdecl]<void> handler);

    /// <summary>The library passes arguments, but the C calling convention lets a function leave them out.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore()
    {
    }
}
