/*
 * Renders the clips of the sound table and measures them, so that faults nobody might hear at once
 * are still found. FaultOf looks for silence, clipping and clicks, and Loudness weighs a clip
 * roughly as an ear would. The other tests compare table entries with one another and with the
 * scores the tunes are made from. Rendering is slow work on separate clips, so the larger tests
 * spread it over threads and gather the faults before they assert.
 */
using System.Linq;
using System.Threading.Tasks;
using SharkTide.Content.sound;
using SharkTide.Content.sound.music;

namespace SharkTide.GameTests;

public sealed class SoundTableTests : FreshGame
{
    [Fact]
    public void Every_sound_can_be_heard_and_none_clicks_or_clips()
    {
        var infos = SoundTable.Load();
        var faults = new System.Collections.Concurrent.ConcurrentBag<string>();
        Parallel.ForEach(infos, info =>
        {
            if (info?.m_audioClip is { } clip && FaultOf(clip, info.m_loop) is { } fault) faults.Add($"{clip.Name}: {fault}");
        });
        // ToList fetches the clips one after another before the threads start; only rendering and
        // measuring run side by side.
        Parallel.ForEach(SoundTable.ClipNames.Select(SoundTable.Clip).ToList(), clip =>
        {
            // Only its source knows whether a clip repeats, so its ends are not judged.
            if (FaultOf(clip!, loops: false) is ("is silent" or "clips") and var fault) faults.Add($"{clip!.Name}: {fault}");
        });
        Assert.Empty(faults);
        Assert.Equal(0, Log.ErrorCount);
        // The number of effects without an entry is fixed, so leaving one out or adding one means
        // changing it here too.
        Assert.Equal(23, infos.Count(static i => i == null));
    }

    /// <summary>
    /// Gives the first fault found, or null. The clip needs at least one frame, as its first and
    /// last values are read.
    /// </summary>
    private static string? FaultOf(SoundClip clip, bool loops)
    {
        var sound = clip.Render();
        var values = sound.Values;
        double sum = 0;
        var (most, step) = (0, 0);
        for (var i = 0; i < values.Length; i++)
        {
            // Widened to int first, because Math.Abs throws on the lowest short, -32768.
            most = Math.Max(most, Math.Abs((int)values[i]));
            sum += (double)values[i] * values[i];
            // Channels lie interleaved, so the neighbour in the same channel is Channels values
            // back; the first frame has none.
            if (i >= sound.Channels) step = Math.Max(step, Math.Abs(values[i] - values[i - sound.Channels]));
        }
        if (Math.Sqrt(sum / values.Length) < 600) return "is silent";
        if (most >= short.MaxValue) return "clips";
        // The jump from the last frame back to the first, in the first channel. A loop may jump as
        // far as its own largest step: with a step of 800, a seam of 500 passes and one of 900
        // clicks.
        var seam = Math.Abs(values[0] - values[^sound.Channels]);
        if (loops) return seam > step ? $"clicks where it starts again ({seam} after at most {step})" : null;
        return Math.Abs((int)values[0]) > 900 || Math.Abs((int)values[^1]) > 900 ? "clicks at its start or end" : null;
    }

    [Fact]
    public void Nothing_is_louder_than_a_blast()
    {
        var infos = SoundTable.Load();
        var blast = infos[(int)Sfx.sfx_explosion]!;
        var most = Loudness(blast.m_audioClip!) * blast.m_volume;
        // The pattern also drops null entries. The blast's own family is left out, and clips
        // without an effect count at full volume.
        var effects = infos.Where(static info => info is { Family: not "explosion" }).Select(static info => (info!.m_audioClip!, info.m_volume));
        var others = SoundTable.ClipNames.Select(static name => (SoundTable.Clip(name)!, 1f));
        (SoundClip Clip, float Volume)[] played = [.. effects, .. others];
        Assert.Empty(played.AsParallel().Where(sound => Loudness(sound.Clip) * sound.Volume > most).Select(static sound => sound.Clip.Name).ToList());
    }

    /// <summary>Of the loudest 0.4 seconds; as for the ear, the deepest tones count less and the high ones more.</summary>
    private static double Loudness(SoundClip clip)
    {
        var sound = clip.Render();
        // Running sums of squares, one longer than the frames, give the energy of any window by
        // one subtraction. At a rate of 44100 the window is 17640 frames.
        var (window, sums) = (sound.Rate * 4 / 10, new double[sound.FrameCount + 1]);
        // The share by which a simple low-pass filter follows its input at each frame, for a given
        // cut-off in hertz.
        double Share(double hertz) => 1 - Math.Exp(-Math.Tau * hertz / sound.Rate);
        var (deepShare, middleShare) = (Share(60), Share(1700));
        double deep = 0, middle = 0, most = 0;
        for (var i = 0; i < sound.FrameCount; i++)
        {
            double value = sound.Values[i * sound.Channels];
            deep += (value - deep) * deepShare;
            middle += (value - middle) * middleShare;
            // Taking off the part below about 60 Hz leaves the rest, and what lies above about
            // 1700 Hz is added once more at 0.6. Only the first channel is heard.
            var heard = value - deep + 0.6 * (value - middle);
            sums[i + 1] = sums[i] + heard * heard;
            most = Math.Max(most, sums[i + 1] - sums[Math.Max(0, i + 1 - window)]);
        }
        // Divides by the full window even if the clip is shorter, so a very short sound counts as
        // quieter.
        return Math.Sqrt(most / window);
    }

    [Fact]
    public void Groups_of_variants_agree_in_how_they_play()
    {
        var infos = SoundTable.Load();
        for (var i = 0; i < infos.Length; i++)
        {
            // The first entry of a group holds its size and the followers hold 0: with 3 at i,
            // entries i + 1 and i + 2 are compared with i. A null entry makes the condition false
            // and is passed over.
            for (var n = 1; n < infos[i]?.m_randGroup; n++)
            {
                var (a, b) = (infos[i]!, infos[i + n]!);
                Assert.Equal(0, b.m_randGroup);
                Assert.Equal(Ways(a), Ways(b));
                Assert.NotEqual(a.m_audioClip!.Render().Values, b.m_audioClip!.Render().Values);
            }
        }
    }

    private static (bool, bool, bool, bool) Ways(SoundPlayer.SoundInfo info) =>
        (info.m_retrigger, info.m_loop, info.m_pauseProof, info.m_isChatter);

    [Theory]
    [InlineData("sea", "sfx_Music")]
    [InlineData("gold", "sfx_GoldRushMusic")]
    [InlineData("ice", "sfx_GoldRushMusicArctic")]
    [InlineData("ghoul", "sfx_ghoulRushMusic")]
    [InlineData("space", "sfx_hyperspace_music")]
    public void A_tune_is_as_long_as_its_line_in_the_table_and_keeps_the_common_beat(string tune, string name)
    {
        var score = Score.Load(tune);
        var info = SoundTable.Load()[(int)Enum.Parse<Sfx>(name)]!;
        Assert.Equal(score.Seconds, info.m_audioClip!.Length, 3);
        Assert.Equal(108, score.Tempo);
        // At 108 beats a minute, 16 beats, or four bars, last about 8.889 seconds.
        if (info.StepSeconds > 0) Assert.Equal(16 * score.SecondsPerBeat, info.StepSeconds, 3);
        // No tone may ring on past the last bar, where the tune starts again or ends.
        Assert.All(score.Parts, part => Assert.All(part.Tones, t => Assert.InRange(t.Beat + t.Beats, 0, score.Bars * 4)));
    }

    [Fact]
    public void Clips_without_an_effect_are_found_by_name()
    {
        Assert.Equal(Score.Load("menu").Seconds, SoundTable.Clip("menu_music")!.Length, 3);
        Assert.Null(SoundTable.Clip("nothing"));
    }
}
