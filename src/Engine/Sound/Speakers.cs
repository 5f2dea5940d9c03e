using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Threading;
using Raylib_cs;

namespace SharkTide.Engine;

/// <summary>
/// The way to the sound device. Without one the game plays on, unheard. Samples are mixed a little ahead: a garbage collection
/// stops the thread that does it, but not the device's.
/// </summary>
internal static unsafe class Speakers
{
    /// <summary>What is mixed at once. One or two such pieces lie ahead; longer ones would part a bite from its sound.</summary>
    private const int PieceFrames = 1536;
    private const int MillisecondsBetweenPieces = 5;
    private const int SecondsBetweenLooks = 4;
    private const int MostIdle = SecondsBetweenLooks * 1000 / MillisecondsBetweenPieces;

    /// <summary>So many pieces tell how fast a device is.</summary>
    private const int PiecesOfTrial = 20;

    /// <summary>Milliseconds that one that only pretends may run ahead.</summary>
    private const int MostAhead = 400;

    private static readonly Stopwatch watch = new();
    private static long taken;
    private static int taker;
    private static volatile int period;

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
        keeper = new Thread(() => Keep(opened)) { IsBackground = true, Name = "Sound device", Priority = ThreadPriority.Highest };
        keeper.Start();
    }

    /// <summary>A device can be plugged in during the game, and a sound server can start late or anew.</summary>
    private static void Keep(Action opened)
    {
        QuietAlsa();
        while (!closing.IsSet)
        {
            if (OpenDevice())
            {
                opened();
                OpenStream();
                Feed();
                CloseDevice();
            }
            else closing.Wait(TimeSpan.FromSeconds(SecondsBetweenLooks));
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
        return isOpen = true;
    }

    /// <summary>The library's own pieces are never shorter than what the device takes at once, so that must be known first.</summary>
    private static void OpenStream()
    {
        period = 0;
        Raylib.AttachAudioMixedProcessor(&Meet);
        // A sound server that has slept may ask for nothing in its first two seconds.
        for (var idle = 0; period == 0 && idle < MostIdle && !closing.Wait(MillisecondsBetweenPieces); idle++) { }
        Raylib.DetachAudioMixedProcessor(&Meet);
        Raylib.SetAudioStreamBufferSizeDefault(PieceFrames);
        stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
        Raylib.PlayAudioStream(stream);
    }

    private static void CloseDevice()
    {
        isOpen = false;
        using var nudge = new Nudge(taker);
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    /// <summary>Until the device takes nothing any more, or the game ends.</summary>
    private static void Feed()
    {
        var piece = new float[Math.Max(PieceFrames, period) * 2];
        var count = 0;
        watch.Restart();
        for (var idle = 0; idle < MostIdle && !closing.Wait(MillisecondsBetweenPieces); idle++)
        {
            if (!Raylib.IsAudioStreamProcessed(stream)) continue;
            idle = 0;
            Mix(piece);
            fixed (float* samples = piece) Raylib.UpdateAudioStream(stream, samples, piece.Length / 2);
            if (++count % PiecesOfTrial > 0) continue;
            if (watch.ElapsedMilliseconds * Mixer.Rate / 1000 < PiecesOfTrial * piece.Length / 4)
            {
                HoldBack();
                return;
            }
            watch.Restart();
        }
    }

    /// <summary>A device that only pretends takes samples as fast as it gets them: its own thread mixes, and waits.</summary>
    private static void HoldBack()
    {
        taken = 0;
        watch.Restart();
        Raylib.SetAudioStreamCallback(stream, &Fill);
        long before;
        do before = Volatile.Read(ref taken);
        while (!closing.Wait(TimeSpan.FromSeconds(SecondsBetweenLooks)) && Volatile.Read(ref taken) > before);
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

    /// <summary>Who takes the samples, and how many at once.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Meet(void* buffer, uint frames)
    {
        taker = Nudge.ThisThread;
        period = (int)frames;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* buffer, uint frames)
    {
        taken += frames;
        var ahead = taken * 1000 / Mixer.Rate - watch.ElapsedMilliseconds;
        if (ahead > MostAhead) closing.Wait((int)(ahead - MostAhead / 2));
        Mix(new Span<float>(buffer, (int)frames * 2));
    }
}
