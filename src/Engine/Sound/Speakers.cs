using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Threading;
using Raylib_cs;

namespace SharkTide.Engine;

/// <summary>
/// The way to the sound device. Without one the game plays on, unheard. A garbage collection stops whoever mixes, but not the
/// device, so something must lie in store: on Linux the sound server keeps it (start.env), elsewhere this class mixes ahead.
/// </summary>
internal static unsafe class Speakers
{
    private const int SecondsBetweenLooks = 4;

    /// <summary>What is mixed ahead at once. One or two such pieces lie in store; longer ones would part a bite from its sound.</summary>
    private const int PieceFrames = 1536;
    private const int MillisecondsBetweenPieces = 5;

    /// <summary>Seconds that a device may run ahead. One that only pretends would take samples as fast as it gets them.</summary>
    private const double MostAhead = 0.4;

    private static long taken, takenAt;
    private static double ahead;
    private static int taker;

    private static volatile Mixer? mixer;
    private static volatile WavFile? recording;
    private static AudioStream stream;
    private static volatile bool isOpen;

    public static bool IsOpen => isOpen;

    /// <summary>Opens the device beside the game: some computers wake their sound server for it, which takes a while.</summary>
    public static void Open(Mixer from, Action opened)
    {
        var isKept = mixer != null;
        mixer = from;
        if (!isKept) new Thread(() => Keep(opened)) { IsBackground = true, Name = "Sound device", Priority = ThreadPriority.Highest }.Start();
    }

    /// <summary>A device can be plugged in during the game, and a sound server can start late or anew.</summary>
    private static void Keep(Action opened)
    {
        QuietAlsa();
        while (true)
        {
            if (OpenDevice())
            {
                opened();
                if (OperatingSystem.IsLinux()) Answer(); else Feed();
                CloseDevice();
            }
            else Thread.Sleep(TimeSpan.FromSeconds(SecondsBetweenLooks));
        }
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
        Raylib.SetAudioStreamBufferSizeDefault(PieceFrames);
        stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
        Raylib.PlayAudioStream(stream);
        return isOpen = true;
    }

    private static void CloseDevice()
    {
        isOpen = false;
        using var nudge = new Nudge(taker);
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    /// <summary>The device's own thread mixes, until it needs nothing any more.</summary>
    private static void Answer()
    {
        Raylib.SetAudioStreamCallback(stream, &Fill);
        long before;
        do
        {
            before = Volatile.Read(ref taken);
            Thread.Sleep(TimeSpan.FromSeconds(SecondsBetweenLooks));
        }
        while (Volatile.Read(ref taken) > before);
    }

    /// <summary>This thread mixes, until the device needs nothing any more.</summary>
    private static void Feed()
    {
        var piece = new float[PieceFrames * 2];
        var mostIdle = SecondsBetweenLooks * 1000 / MillisecondsBetweenPieces;
        for (var idle = 0; idle < mostIdle; idle++)
        {
            Thread.Sleep(MillisecondsBetweenPieces);
            if (!Raylib.IsAudioStreamProcessed(stream)) continue;
            idle = 0;
            Mix(piece);
            fixed (float* samples = piece) Raylib.UpdateAudioStream(stream, samples, PieceFrames);
        }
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

    /// <summary>From now on the file gets what the loudspeakers get.</summary>
    public static void Record(WavFile? into) => recording = into;

    private static void Mix(Span<float> output)
    {
        try
        {
            if (mixer is { } from) from.Mix(output); else output.Clear();
            recording?.Write(output);
        }
        catch (Exception e)
        {
            output.Clear();
            Log.Exception(e, null);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* buffer, uint frames)
    {
        taker = Nudge.ThisThread;
        KeepPace((double)frames / Mixer.Rate);
        Mix(new Span<float>(buffer, (int)frames * 2));
        taken += frames;
    }

    /// <summary>What lies far back hardly counts: in an hour the clock of a real device gets ahead of ours, too.</summary>
    private static void KeepPace(double seconds)
    {
        var now = Stopwatch.GetTimestamp();
        ahead = Math.Max(0, ahead * 0.99 + seconds - Stopwatch.GetElapsedTime(takenAt, now).TotalSeconds);
        takenAt = now;
        if (ahead > MostAhead) Thread.Sleep(TimeSpan.FromSeconds(MostAhead));
    }
}
