using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace SharkTide.Engine;

/// <summary>The way to the sound device. Without one the game plays on, unheard.</summary>
internal static unsafe class Speakers
{
    private const int BufferFrames = 1024;

    private static volatile Mixer? mixer;
    private static volatile WavFile? recording;
    private static AudioStream stream;

    public static bool IsOpen { get; private set; }

    public static void Open(Mixer from)
    {
        mixer = from;
        if (IsOpen) return;
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady()) return;
        Raylib.SetAudioStreamBufferSizeDefault(BufferFrames);
        stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
        IsOpen = true;
    }

    public static void Close()
    {
        if (!IsOpen) return;
        IsOpen = false;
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
