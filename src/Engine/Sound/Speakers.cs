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

    private static readonly Stopwatch watch = new();
    private static long taken;

    private static volatile Mixer? mixer;
    private static volatile WavFile? recording;
    private static AudioStream stream;
    private static Thread? opening;
    private static volatile bool isOpen;

    public static bool IsOpen => isOpen;

    /// <summary>Opens the device beside the game: some computers wake their sound server for it, which takes a while.</summary>
    public static void Open(Mixer from, Action opened)
    {
        mixer = from;
        if (isOpen || opening != null) return;
        opening = new Thread(() => { if (OpenDevice()) opened(); }) { IsBackground = true, Name = "Sound device" };
        opening.Start();
    }

    private static bool OpenDevice()
    {
        QuietAlsa();
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady()) return false;
        Raylib.SetAudioStreamBufferSizeDefault(BufferFrames);
        stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
        return isOpen = true;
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
        opening?.Join();
        opening = null;
        if (!isOpen) return;
        isOpen = false;
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    /// <summary>From now on the file gets what the loudspeakers get.</summary>
    public static void Record(WavFile? into) => recording = into;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* buffer, uint frames)
    {
        var output = new Span<float>(buffer, (int)frames * 2);
        try
        {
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
