namespace SharkTide.Engine;

/// <summary>All that sounds: the listener's settings, the playheads of all sources, and the way to the loudspeakers.</summary>
public static class Sounds
{
    private const int MostVoices = 96;

    private static readonly List<SoundSource> playing = [];
    internal static readonly List<SoundListener> Listeners = [];
    private static Mixer mixer = new();
    private static WavFile? recording;
    private static float[] frameBuffer = [];
    private static bool wereHeard;

    /// <summary>Apart from the game's dice, which must fall alike whether somebody listens or not.</summary>
    private static Random whims = new(1);

    /// <summary>Holds every sound where it is; those that play stay playing.</summary>
    public static bool IsPaused { get; set; }

    /// <summary>Volume of everything, 0 to 1.</summary>
    public static float Volume { get; set; } = 1;

    /// <summary>0 with the ears in the air, 1 with the ears under water.</summary>
    public static float Submerged { get; set; }

    public static bool HasListener => Listeners.Count > 0;

    /// <summary>Where the listener is; the origin when there is none.</summary>
    public static Vector3 ListenerPosition => Listeners.Count == 0 ? Vector3.Zero : Listeners[^1].Thing.Position;

    /// <summary>Sources that play or are paused.</summary>
    public static int SourceCount => playing.Count;

    /// <summary>Somebody listens: loudspeakers or a recording. Otherwise no samples are made at all.</summary>
    public static bool AreHeard => Speakers.IsOpen || recording != null;

    /// <summary>Opens the sound device. Without one the game plays on, unheard.</summary>
    public static void Open() => Speakers.Open(mixer, SoundWorkshop.Start);

    /// <summary>Silence until the next frame.</summary>
    internal static void Hold() => mixer.IsPaused = true;

    /// <summary>Writes everything that is heard to a WAV file, with loudspeakers or without.</summary>
    public static void Record(string path)
    {
        StopRecording();
        recording = new WavFile(path);
        Speakers.Record(recording);
        if (Speakers.IsOpen) return;
        mixer = new Mixer();
        whims = new Random(1);
        wereHeard = false;
    }

    public static void StopRecording()
    {
        Speakers.Record(null);
        recording?.Dispose();
        recording = null;
    }

    internal static void Begin(SoundSource source, (Voice, float)? step)
    {
        if (!playing.Contains(source)) playing.Add(source);
        GiveVoice(source, step);
    }

    private static void GiveVoice(SoundSource source, (Voice, float)? step = null)
    {
        if (!AreHeard || source.Clip is not { } clip || !MakeRoomFor(source)) return;
        // A recording without loudspeakers is not bound to real time: it waits for the samples.
        if (Speakers.IsOpen) SoundWorkshop.Order(clip, turn: -1); else clip.Render();
        var detune = 1 + source.Variation * (whims.NextSingle() * 2 - 1);
        var voice = new Voice(clip, source.Loops, source.Playhead) { Step = step, Detune = detune };
        source.Sound(voice);
        mixer.Add(voice);
    }

    internal static void Advance()
    {
        mixer.IsPaused = IsPaused;
        mixer.Volume = Volume;
        mixer.Submerged = Submerged;
        if (AreHeard && !wereHeard) GiveVoicesToLoops();
        wereHeard = AreHeard;
        AdvanceSources(IsPaused ? 0 : Clock.FrameSeconds);
        if (recording != null && !Speakers.IsOpen) RecordFrame();
    }

    /// <summary>Somebody begins to listen while sounds go on.</summary>
    private static void GiveVoicesToLoops()
    {
        foreach (var source in playing)
        {
            if (!source.Loops) continue;
            source.Hush();
            GiveVoice(source);
        }
    }

    private static void AdvanceSources(float seconds)
    {
        var ears = ListenerPosition;
        for (var i = playing.Count - 1; i >= 0; i--)
        {
            playing[i].Place(ears);
            if (!playing[i].Advance(seconds)) playing.RemoveAt(i);
        }
    }

    private static void RecordFrame()
    {
        var count = (int)(Clock.FrameCount * (long)Mixer.Rate / 30 - (Clock.FrameCount - 1) * (long)Mixer.Rate / 30) * 2;
        if (frameBuffer.Length < count) frameBuffer = new float[count];
        mixer.Mix(frameBuffer.AsSpan(0, count));
        recording!.Write(frameBuffer.AsSpan(0, count));
    }

    /// <summary>When too much sounds at once, the least important voice falls silent; false when that is this one.</summary>
    private static bool MakeRoomFor(SoundSource source)
    {
        var count = 0;
        SoundSource? least = null;
        foreach (var other in playing)
        {
            if (other.Voice == null) continue;
            count++;
            if (least == null || other.Priority > least.Priority) least = other;
        }
        if (count < MostVoices) return true;
        if (least!.Priority < source.Priority) return false;
        least.Hush();
        return true;
    }

    internal static void Reset()
    {
        foreach (var source in playing) source.Hush();
        playing.Clear();
        SoundWorkshop.Reset();
        Listeners.Clear();
        IsPaused = false;
        Volume = 1;
        Submerged = 0;
    }
}
