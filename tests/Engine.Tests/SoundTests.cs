/*
 * Checks playback in two ways: by stepping frames and asking a source whether it still plays, and
 * by recording the mix to a temporary file and measuring the samples. Record runs actions with
 * frames between them, Read turns the file into numbers, and Strength gives the loudness of a
 * stretch of one channel. Thirty frames make one second of sound here, so the measured stretches
 * must lie within the frames that were run. The pitch test needs no playback and measures the
 * synthesised wave directly with Level.
 */
using System.IO;
using SharkTide.Engine.Synthesis;

namespace SharkTide.EngineTests;

public sealed class SoundTests : FreshGame, IDisposable
{
    private readonly string file = Path.GetTempFileName();

    public void Dispose()
    {
        // Recording ends before the file is deleted, because a test that fails halfway can leave
        // it still being written.
        Sounds.StopRecording();
        File.Delete(file);
    }

    /// <summary>
    /// Start and end pitch are the same, so the chirp becomes a steady tone. At 441 hertz one swing
    /// takes 100 samples of 44100 a second.
    /// </summary>
    private static SoundClip Tone(float seconds, float hertz = 441, float strength = 0.5f) =>
        new("tone", seconds, () => new Wave(seconds).Chirp(strength, new Envelope(0, 1000), hertz, hertz, edge: 0));

    private static SoundSource Source(SoundClip clip, bool loops = false, Vector3 at = default)
    {
        var source = new Thing("source", null, at).Add<SoundSource>();
        source.Clip = clip;
        source.Loops = loops;
        return source;
    }

    /// <summary>
    /// Frames are 30 x (1 - from) / pitch: pitch 2 gives 15, pitch 0.5 gives 60, and starting at
    /// 0.5 s gives 15.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 30)]
    [InlineData(2, 0, 15)]
    [InlineData(0.5f, 0, 60)]
    [InlineData(1, 0.5f, 15)]
    public void A_sound_lasts_as_many_frames_as_its_clip(float pitch, float from, int frames)
    {
        var source = Source(Tone(1));
        source.Pitch = pitch;
        source.Play(from);
        Frames(frames - 1);
        Assert.True(source.IsPlaying);
        Frames(1);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Pause_holds_the_place_and_the_time_scale_does_not()
    {
        var source = Source(Tone(1));
        // With game time standing still the sound must go on, so a source cannot take its place
        // from scaled time.
        Clock.Scale = 0;
        source.Play();
        Frames(20);
        source.Pause();
        Assert.False(source.IsPlaying);
        Frames(100);
        source.Resume();
        // 20 frames before the pause and 10 after it make the 30 of the clip; the 100 between do
        // not count.
        Frames(9);
        Assert.True(source.IsPlaying);
        Frames(1);
        Assert.False(source.IsPlaying);
        // Resuming takes up a paused sound but does not start one that has run out.
        source.Resume();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_held_listener_holds_all_sounds_without_ending_them()
    {
        var source = Source(Tone(0.5f));
        source.Play();
        Sounds.IsPaused = true;
        // Four times the clip's 15 frames pass, yet the source still counts as playing and has its
        // whole length left afterwards.
        Frames(60);
        Assert.True(source.IsPlaying);
        Sounds.IsPaused = false;
        Frames(15);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void An_object_that_is_switched_off_falls_silent_and_refuses_to_play()
    {
        var source = Source(Tone(1), loops: true);
        source.Play();
        // Longer than the 30 frames of the clip, so it is the loop that keeps it playing.
        Frames(50);
        Assert.True(source.IsPlaying);
        source.Thing.On = false;
        Assert.False(source.IsPlaying);
        source.Play();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Far_sounds_fade_in_a_straight_line_and_come_from_their_side()
    {
        new Thing("ears").Add<SoundListener>();
        var (_, near) = Heard(new Vector3(10, 0, 0));
        var (left, right) = Heard(new Vector3(35, 0, 0));
        // From 10 to 60 the loudness falls evenly: at 35 it is (60 - 35) / (60 - 10) = 0.5 of that
        // at 10, and at 61 nothing is left.
        Assert.InRange(right / near, 0.45f, 0.55f);
        Assert.True(left < right * 0.75f);
        Assert.Equal(0, Heard(new Vector3(61, 0, 0)).right, 3);

        (float left, float right) Heard(Vector3 at)
        {
            var source = Source(Tone(3), at: at);
            (source.MinDistance, source.MaxDistance, source.Wetness) = (10, 60, 0);
            var wave = Record(() => source.Play(), 20);
            source.Stop();
            return (Strength(wave, 0, 0.3f, 0.6f), Strength(wave, 1, 0.3f, 0.6f));
        }
    }

    [Fact]
    public void Water_takes_the_brightness_from_what_passes_through_it()
    {
        // A high tone, since being under water takes away the high parts of a sound first.
        var bright = Tone(2, 6000);
        var (air, _) = Heard(0, 1);
        var (water, _) = Heard(1, 1);
        // Wetness 0 exempts a source from the water, so it must come out about as loud as in air.
        var (dry, _) = Heard(1, 0);
        Assert.True(water < air * 0.5f);
        Assert.InRange(dry / air, 0.8f, 1.3f);

        (float, float) Heard(float depth, float wetness)
        {
            Sounds.Submerged = depth;
            var source = Source(bright);
            (source.IsFlat, source.Wetness) = (true, wetness);
            var wave = Record(() => source.Play(), 30);
            source.Stop();
            return (Strength(wave, 0, 0.6f, 0.9f), 0);
        }
    }

    [Fact]
    public void Sixty_loud_voices_leave_a_decibel_of_room()
    {
        var wave = Record(() =>
        {
            for (var i = 0; i < 60; i++)
            {
                // Pitches 10 hertz apart keep the voices from being copies of one wave, and loops
                // keep the quarter-second clips sounding through the whole second.
                var source = Source(Tone(0.25f, 200 + 10 * i, 0.9f), loops: true);
                source.IsFlat = true;
                source.Play();
            }
        }, 30);
        var most = 0f;
        foreach (var value in wave) most = Math.Max(most, Math.Abs(value));
        // 0.891 is one decibel below full scale, 10^(-1/20). The lower bound makes sure that the
        // mix is not simply turned down to nothing.
        Assert.InRange(most, 0.5f, 0.891f);
    }

    [Fact]
    public void Stopping_and_pausing_do_not_click()
    {
        var source = Source(Tone(3, 200));
        (source.IsFlat, source.Wetness) = (true, 0);
        var wave = Record(() => source.Play(), 10, () => source.Pause(), () => source.Resume(), () => source.Stop());
        // Compares neighbouring samples of the left channel. A 200 hertz tone of strength 0.5
        // moves at most 0.5 x 2π x 200 / 44100, about 0.014, from one to the next, so 0.05 can
        // only come from a sudden cut.
        for (var i = 4; i < wave.Length; i += 2)
        {
            Assert.True(Math.Abs(wave[i] - wave[i - 2]) < 0.05f, $"a click at {i / 2 / 44100f} s");
        }
        // The stop comes after 30 frames, at 1 s, so by 1.25 s the fade must be over.
        Assert.Equal(0, Strength(wave, 0, 1.25f, 1.3f), 3);
    }

    [Fact]
    public void A_second_loop_falls_in_with_the_beat_of_the_first()
    {
        // Both click once a second: started in step they click together, whenever the second comes in.
        var click = new SoundClip("click", 1, () => new Wave(1).Chirp(0.8f, new Envelope(0, 0.01f), 1000, 1000, seconds: 0.05f));
        var (first, second) = (Source(click, loops: true), Source(click, loops: true));
        foreach (var source in (SoundSource[])[first, second]) (source.IsFlat, source.Wetness) = (true, 0);
        // The second loop comes in at 13 / 30, about 0.43 s. Begun from its own start it would
        // click near 1.43 s, inside the stretch that must be silent below. With a single further
        // step Record leaves the recording open, so this test runs on and ends it itself.
        var wave = Record(() => first.Play(), 13, () => second.PlayInStep(first, 1));
        Frames(60);
        Sounds.StopRecording();
        var all = Read();
        Assert.True(Strength(all, 0, 1, 1.06f) > 0.01f);
        Assert.Equal(0, Strength(all, 0, 1.1f, 1.95f), 3);
    }

    [Fact]
    public void Strings_bells_and_reeds_sound_at_the_pitch_asked_for()
    {
        foreach (var hertz in (float[])[73.4f, 220, 659.3f, 1318.5f])
        {
            Check("pluck", new Wave(1).Pluck(new Chance(3), 0.5f, hertz, 2, 0, 1), hertz);
            Check("ring", new Wave(1).Ring(new Chance(3), 0.5f, hertz, 1, Timbre.SteelDrum, detune: 0), hertz);
            Check("chirp", new Wave(1).Chirp(0.5f, new Envelope(0, 10), hertz, hertz), hertz);
        }

        // Compares the wave's strength at the wanted pitch with that half of a half tone to either
        // side, a factor of 2^(1/24): for 220 hertz, about 213.7 and 226.4.
        static void Check(string tool, Wave wave, float hertz)
        {
            var right = Level(wave.Left, hertz);
            // A quarter of a half tone off must be weaker: listeners hear more than that as false.
            foreach (var off in (float[])[0.9715f, 1.0293f])
            {
                Assert.True(right > Level(wave.Left, hertz * off) * 1.5f, $"{tool} at {hertz} is out of tune");
            }
        }
    }

    /// <summary>Plays the steps, each followed by the given number of frames, and gives back what was heard.</summary>
    private float[] Record(Action first, int frames, params Action[] more)
    {
        Sounds.Record(file);
        first();
        Frames(frames);
        foreach (var step in more)
        {
            step();
            Frames(frames);
        }
        // The file is still being written here, so there is nothing to give back; the caller must
        // stop the recording and call Read.
        if (more.Length == 1) return [];
        Sounds.StopRecording();
        return Read();
    }

    private float[] Read()
    {
        // The samples begin after 44 bytes, as 16-bit numbers with left and right in turn;
        // dividing by 32768 brings them to -1 up to 1.
        var bytes = File.ReadAllBytes(file)[44..];
        var wave = new float[bytes.Length / 2];
        for (var i = 0; i < wave.Length; i++) wave[i] = BitConverter.ToInt16(bytes, i * 2) / 32768f;
        return wave;
    }

    /// <summary>
    /// Root of the mean square of one channel between two times in seconds. The recording must
    /// reach to the later time, or the index runs past its end.
    /// </summary>
    private static float Strength(float[] wave, int channel, float from, float to)
    {
        var sum = 0.0;
        var (first, last) = ((int)(from * 44100), (int)(to * 44100));
        for (var i = first; i < last; i++) sum += wave[i * 2 + channel] * wave[i * 2 + channel];
        return (float)Math.Sqrt(sum / (last - first));
    }

    /// <summary>
    /// Correlates the wave with a sine and a cosine of one frequency; taking both together makes
    /// the result independent of phase. It grows with the length of the wave, so it serves to
    /// compare pitches within one wave.
    /// </summary>
    private static float Level(ReadOnlySpan<float> wave, float hertz)
    {
        double re = 0, im = 0;
        for (var i = 0; i < wave.Length; i++)
        {
            var (sin, cos) = Math.SinCos(Math.Tau * hertz * i / 44100);
            re += wave[i] * cos;
            im += wave[i] * sin;
        }
        return (float)Math.Sqrt(re * re + im * im);
    }
}
