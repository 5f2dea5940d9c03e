using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Threading;
using Raylib_cs;

namespace SharkTide.Engine;

/// <summary>The way to the sound device. Without one the game plays on, unheard.</summary>
internal static unsafe class Speakers
{
    private const int BufferFrames = 1024;
    private const int MostAhead = 400;
    private const int SecondsBetweenLooks = 4;

    private static readonly Stopwatch watch = new();
    private static long taken;
    private static int taker;

    private static volatile Mixer? mixer;
    private static volatile WavFile? recording;
    private static AudioStream stream;
    private static readonly ManualResetEventSlim closing = new();
    private static Thread? keeper;
    private static volatile bool isOpen;

    public static bool IsOpen => isOpen;

    /// <summary>Opens the device beside the game: some computers wake their sound server for it, which takes a while.</summary>
    public static void Open(Mixer from, Action opened)
    {
        mixer = from;
        if (keeper != null) return;
        closing.Reset();
        keeper = new Thread(() => Keep(opened)) { IsBackground = true, Name = "Sound device" };
        keeper.Start();
    }

    /// <summary>A device can be plugged in during the game, and a sound server can start late or anew.</summary>
    private static void Keep(Action opened)
    {
        QuietAlsa();
        var before = 0L;
        do
        {
            var now = Volatile.Read(ref taken);
            if (isOpen && now == before) CloseDevice();
            if (!isOpen && OpenDevice()) opened();
            before = now;
        }
        while (!closing.Wait(TimeSpan.FromSeconds(SecondsBetweenLooks)));
        CloseDevice();
    }

    private static bool OpenDevice()
    {
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
        {
            // The library has said so once, which is enough.
            Raylib.SetTraceLogLevel(TraceLogLevel.Error);
            return false;
        }
        Raylib.SetAudioStreamBufferSizeDefault(BufferFrames);
        stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
        return isOpen = true;
    }

    private static void CloseDevice()
    {
        if (!isOpen) return;
        isOpen = false;
        using var nudge = new Nudge(taker);
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    /// <summary>
    /// A device that only pretends takes samples as fast as it gets them; a real one never runs this far ahead.
    /// </summary>
    private static void KeepPace(uint frames)
    {
        if (!watch.IsRunning) watch.Start();
        taken += frames;
        var ahead = taken * 1000 / Mixer.Rate - watch.ElapsedMilliseconds;
        if (ahead > MostAhead) Thread.Sleep((int)(ahead - MostAhead / 2));
    }

    /// <summary>Without a sound card this library fills the screen with complaints; one line of the engine is enough.</summary>
    private static void QuietAlsa()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libasound.so.2", out var alsa)) return;
        if (!NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out var set)) return;
        ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void>, int>)set)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(byte* file, int line, byte* function, int error, byte* format) { }

    public static void Close()
    {
        closing.Set();
        keeper?.Join();
        keeper = null;
    }

    /// <summary>From now on the file gets what the loudspeakers get.</summary>
    public static void Record(WavFile? into) => recording = into;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* buffer, uint frames)
    {
        var output = new Span<float>(buffer, (int)frames * 2);
        try
        {
            taker = Nudge.ThisThread;
            KeepPace(frames);
            if (mixer is { } from) from.Mix(output); else output.Clear();
            recording?.Write(output);
        }
        catch (Exception e)
        {
            output.Clear();
            Log.Exception(e, null);
        }
    }
}
