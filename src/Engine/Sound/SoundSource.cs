namespace SharkTide.Engine;

/// <summary>
/// Plays one clip at a time from its object's place. Its playhead advances with the game's frames, at every time scale,
/// so <see cref="IsPlaying"/> is the same in every run of a game, with loudspeakers or without.
/// </summary>
public sealed class SoundSource : Component
{
    /// <summary>How much quieter the far ear gets.</summary>
    private const float MostPan = 0.6f;

    [Stored] private SoundClip? clip;
    [Stored] private float volume = 1, pitch = 1;
    private double playhead;
    private Voice? voice;

    /// <summary>Another clip ends the current one.</summary>
    public SoundClip? Clip
    {
        get => clip;
        set { if (clip != value) { Stop(); clip = value; } }
    }

    /// <summary>0 to 1.</summary>
    public float Volume { get => volume; set => volume = Math.Clamp(value, 0, 1); }

    /// <summary>0.1 to 2; faster is higher.</summary>
    public float Pitch { get => pitch; set => pitch = Math.Clamp(value, 0.1f, 2); }

    [field: Stored] public bool Loops { get; set; }

    /// <summary>0 is kept longest when too much sounds at once, 255 goes first.</summary>
    [field: Stored] public int Priority { get; set; } = 128;

    /// <summary>Full volume up to this distance from the listener.</summary>
    [field: Stored] public float MinDistance { get; set; } = 1;

    /// <summary>Silent from this distance on; between the two the volume falls in a straight line.</summary>
    [field: Stored] public float MaxDistance { get; set; } = 500;

    /// <summary>Heard alike from everywhere: voices of the interface, music, sounds without a place.</summary>
    [field: Stored] public bool IsFlat { get; set; }

    /// <summary>How much of the sound passes through the water around the listener, 0 to 1.</summary>
    [field: Stored] public float Wetness { get; set; } = 1;

    /// <summary>
    /// How far each play may be off its pitch, such as 0.04: blows and splashes then never sound twice the same. It concerns
    /// only what is heard, not the playhead.
    /// </summary>
    [field: Stored] public float Variation { get; set; }

    /// <summary>True from <see cref="Play"/> to the clip's end; false while this source is paused.</summary>
    public bool IsPlaying => State == SourceState.Playing;

    public bool IsPaused => State == SourceState.Paused;

    /// <summary>Seconds into the clip.</summary>
    public float Playhead => (float)playhead;

    internal SourceState State { get; private set; }
    internal Voice? Voice => voice;

    /// <summary>Starts the clip, again if it plays already. A switched-off source stays silent.</summary>
    public void Play(float from = 0) => Play(from, null, 0);

    /// <summary>
    /// Starts a loop so that it falls in with another that repeats after <paramref name="every"/> seconds: two pieces of
    /// music then share their beat whenever the second comes in.
    /// </summary>
    public void PlayInStep(SoundSource leader, float every, float from = 0) => Play(from, leader, every);

    private void Play(float from, SoundSource? leader, float every)
    {
        Release();
        if (clip == null || isGone || !On || !Thing.isActive) return;
        playhead = Math.Clamp(from, 0, clip.Length);
        State = SourceState.Playing;
        Sounds.Begin(this, leader?.voice is { } first ? (first, every) : null);
    }

    public void Stop()
    {
        Release();
        playhead = 0;
    }

    /// <summary>Holds the playhead; <see cref="Resume"/> goes on from there.</summary>
    public void Pause()
    {
        if (State != SourceState.Playing) return;
        State = SourceState.Paused;
        if (voice != null) voice.IsPaused = true;
    }

    public void Resume()
    {
        if (State != SourceState.Paused) return;
        State = SourceState.Playing;
        if (voice != null) voice.IsPaused = false;
    }

    protected internal override void SwitchedOff() => Stop();
    protected internal override void Removed() => Stop();

    /// <summary>Moves the playhead by one frame; false when the clip has come to its end.</summary>
    internal bool Advance(float seconds)
    {
        if (State == SourceState.Paused) return true;
        if (State == SourceState.Silent || clip == null) return false;
        playhead += seconds * pitch;
        if (playhead < clip.Length) return true;
        if (Loops)
        {
            playhead %= clip.Length;
            return true;
        }
        // The mixer lets the last samples ring out on its own.
        playhead = 0;
        voice = null;
        State = SourceState.Silent;
        return false;
    }

    internal void Sound(Voice with)
    {
        voice = with;
        voice.IsPaused = IsPaused;
        Place(Sounds.ListenerPosition);
    }

    /// <summary>Goes on without being heard.</summary>
    internal void Hush()
    {
        if (voice != null) voice.IsReleased = true;
        voice = null;
    }

    /// <summary>Sets how loud each ear hears this source.</summary>
    internal void Place(Vector3 ears)
    {
        if (voice == null) return;
        var (left, right) = (volume, volume);
        if (!IsFlat)
        {
            var offset = Thing.Position - ears;
            var range = Math.Max(MaxDistance - MinDistance, 0.001f);
            var near = Math.Clamp((MaxDistance - offset.Length()) / range, 0, 1);
            var side = Math.Clamp(offset.X / (MinDistance + range * 0.5f), -1, 1) * MostPan;
            left *= near * (1 - Math.Max(0, side));
            right *= near * (1 + Math.Min(0, side));
        }
        voice.Left = left;
        voice.Right = right;
        voice.Pitch = pitch * voice.Detune;
        voice.Wetness = Wetness;
    }

    private void Release()
    {
        Hush();
        State = SourceState.Silent;
    }
}

internal enum SourceState { Silent, Playing, Paused }
