/*
 * Renders a Score into one stereo Wave. Play goes through the parts and puts each tone on a shared
 * scratch track through the private Play, which settles time, strength and pitch and hands over to
 * the method of the instrument. Names without a method of their own go to Stroke, which gets its
 * sound from Drums and keeps it for reuse. All chance comes from one seeded source, so adding a
 * draw or reordering parts changes the details of everything after it. The kept strokes are
 * disposed at the end of Play, so one Band serves for one Play.
 */
using SharkTide.Engine.Synthesis;

namespace SharkTide.Content.sound.music;

/// <summary>
/// Plays a score: every part on its own track, a little early or late and never twice with the same strength, then all
/// of them into one room. What rings beyond the last bar rings over the first.
/// </summary>
public sealed class Band(Score score, int seed)
{
    /// <summary>
    /// Seconds of room after the last bar, where late notes and the hall can ring before they are
    /// folded back to the start.
    /// </summary>
    private const float Tail = 3;
    /// <summary>
    /// Scale of the random shift of each tone: 6 ms times a draw of chance.White.
    /// </summary>
    private const float HumanSeconds = 0.006f;

    private readonly Chance chance = new(seed);
    /// <summary>
    /// Finished strokes by instrument, lower-case mark and version from 0 to 3, so at most four for
    /// each instrument and mark.
    /// </summary>
    private readonly Dictionary<(string, char, int), Wave> strokes = new();

    public Wave Play()
    {
        var mix = new Wave(score.Seconds + Tail, stereo: true);
        // One scratch track for all parts; it must be cleared before each, or the earlier parts
        // would be mixed in again.
        using var track = new Wave(mix.Seconds);
        foreach (var part in score.Parts)
        {
            track.Left.Clear();
            foreach (var tone in part.Tones) Play(track, part.Instrument, tone);
            mix.Add(track, 0, part.Gain, part.Pan);
        }
        // Only now, after the last part: until here any tone may still add one of these waves to
        // the track.
        foreach (var stroke in strokes.Values) stroke.Dispose();
        mix.Highpass(32).Hall(score.Hall, 1.4f);
        // This has to follow the hall, so that the echo beyond the last bar is folded over as
        // well.
        return mix.WrapTail(score.Seconds);
    }

    private void Play(Wave track, string instrument, Tone tone)
    {
        // Swing delays what falls between the beats: the first test finds .25 and .75, the second
        // .5. With swing 0.3 at tempo 120 that is 0.3 * 0.25 * 0.5 = 0.0375 s. The exact
        // comparison works because quarters of a beat are exact as floats; steps of a third are
        // not delayed.
        var late = tone.Beat * 2 % 1 == 0.5f || tone.Beat % 1 == 0.5f ? score.Swing * 0.25f * score.SecondsPerBeat : 0;
        // The random shift could put a tone on beat 0 before the start of the track, hence the
        // lower limit.
        var at = Math.Max(0, tone.Beat * score.SecondsPerBeat + late + chance.White * HumanSeconds);
        var seconds = tone.Beats * score.SecondsPerBeat;
        var strength = tone.Strength * chance.Near(0.12f);
        var hertz = Chord.Hertz(tone.Note);
        // The ukulele and the pad ignore the note and look up the chord of the beat. A name that
        // is unknown here ends in Drums.Make, which throws.
        switch (instrument)
        {
            case "pan": Pan(track, hertz, at, seconds, strength); break;
            case "marimba": Marimba(track, hertz, at, strength); break;
            case "bell": track.Ring(chance, strength * 0.5f, hertz, 0.35f, Timbre.Bar, at, 0.3f / hertz, 0.001f); break;
            case "glass": track.Ring(chance, strength * 0.6f, hertz, 0.3f, Timbre.Glass, at, 0.3f / hertz, 0.001f); break;
            case "flute": Flute(track, hertz, at, seconds, strength); break;
            case "brass": Brass(track, hertz, at, seconds, strength); break;
            case "bass": Bass(track, hertz, at, seconds, strength); break;
            case "synth": Synth(track, hertz, at, seconds, strength); break;
            case "pluck": track.Pluck(chance, strength * 0.6f, hertz, 1.6f, at, seconds, 0.45f); break;
            case "ukulele": Strum(track, tone, at, seconds, strength); break;
            case "pad": Pad(track, tone.Beat, at, seconds, strength); break;
            default: Stroke(track, instrument, tone, at, strength); break;
        }
    }

    /// <summary>Long notes of a steel drum are rolled, as its players do.</summary>
    private void Pan(Wave track, float hertz, float at, float seconds, float strength)
    {
        if (seconds < 1.05f)
        {
            PanBlow(track, hertz, at, strength);
            return;
        }
        PanBlow(track, hertz, at, strength * 0.8f);
        // Six blows to a beat, 0.083 s apart at tempo 120. The roll starts two steps after the
        // first blow, so that one stands out, and stops a step before the end.
        var step = score.SecondsPerBeat / 6;
        for (var t = step * 2; t < seconds - step; t += step)
        {
            PanBlow(track, hertz, at + t + chance.White * 0.004f,
                strength * (0.16f + 0.22f * Envelope.Hill(t / seconds)) * chance.Near(0.15f));
        }
    }

    /// <summary>
    /// One blow: two rings and a tick of noise. Higher notes die sooner, by the root of the pitch:
    /// 0.34 at 440 hertz, 0.17 at 1760.
    /// </summary>
    private void PanBlow(Wave track, float hertz, float at, float strength)
    {
        var decay = 0.34f * MathF.Sqrt(440 / hertz);
        // The mallet touches for less than half a swing of the tone, or it would damp what it wakes.
        var softness = (0.2f - 0.08f * Math.Min(1, strength)) / hertz;
        track.Ring(chance, strength * 0.55f, hertz, decay, Timbre.SteelDrum, at, softness, 0.0008f);
        // The second ring is 0.35 percent higher, so the two beat slowly against each other, about
        // 1.5 times a second at 440 hertz.
        track.Ring(chance, strength * 0.22f, hertz * 1.0035f, decay * 1.2f, Timbre.SteelDrum, at, softness, 0.0008f);
        track.Hiss(chance, strength * 0.05f, new Envelope(0.0008f, 0.012f), hertz * 5, hertz * 3, at, 0.05f, narrow: 1.5f);
    }

    /// <summary>
    /// Takes no length: the bar rings out by its pitch, however long the written note is.
    /// </summary>
    private void Marimba(Wave track, float hertz, float at, float strength)
    {
        track.Ring(chance, strength * 0.7f, hertz, 0.16f * MathF.Sqrt(440 / hertz), MarimbaBar, at, 0.4f / hertz, 0.001f);
        track.Hiss(chance, strength * 0.03f, new Envelope(0.0008f, 0.008f), 1400, 900, at, 0.04f);
    }

    private static readonly Timbre MarimbaBar = new(new(1, 1, 1), new(3.99f, 0.28f, 0.3f), new(9.9f, 0.1f, 0.12f));

    private void Flute(Wave track, float hertz, float at, float seconds, float strength)
    {
        // The note's length less 0.16 s goes to the envelope, and notes shorter than that get 0.
        // The tones below run 0.2 s past the note so that the fade is not cut off.
        var breath = new Envelope(0.06f, 0.09f, Math.Max(0, seconds - 0.16f));
        track.Chirp(strength * 0.34f, breath, hertz, hertz, at, seconds + 0.2f, edge: 0.35f, fold: 1, wobble: 0.006f, wobbleHertz: 5.1f);
        track.Chirp(strength * 0.07f, breath, hertz * 2.001f, hertz * 2.001f, at, seconds + 0.2f, edge: 0.3f, fold: 1,
            wobble: 0.006f, wobbleHertz: 5.1f);
        track.Hiss(chance, strength * 0.05f, breath, hertz * 2, hertz * 2, at, seconds + 0.1f, narrow: 4);
        // A short puff at the start only; the line before it is the breath that lasts through the
        // note.
        track.Hiss(chance, strength * 0.09f, new Envelope(0.008f, 0.03f), hertz * 3, hertz * 2, at, 0.12f, narrow: 1.5f);
    }

    private void Brass(Wave track, float hertz, float at, float seconds, float strength)
    {
        var blow = new Envelope(0.025f, 0.05f, Math.Max(0, seconds * 0.8f - 0.05f));
        // Two tones 0.6 percent apart make it sound like more than one player; at 440 hertz they
        // beat about 2.6 times a second.
        foreach (var apart in (ReadOnlySpan<float>)[0.997f, 1.003f])
        {
            track.Chirp(strength * 0.22f, blow, hertz * apart, hertz * apart, at, seconds + 0.15f, edge: 1.7f, fold: 1,
                wobble: 0.004f, wobbleHertz: 5.4f);
        }
    }

    /// <summary>
    /// The pluck gives the attack, and the plain tone under it carries the pitch.
    /// </summary>
    private void Bass(Wave track, float hertz, float at, float seconds, float strength)
    {
        track.Pluck(chance, strength * 0.55f, hertz, 1.4f, at, seconds * 0.85f, 0.12f, 0.3f);
        track.Chirp(strength * 0.5f, new Envelope(0.005f, 0.1f, Math.Max(0, seconds * 0.5f)), hertz, hertz, at, seconds + 0.1f, edge: 0.7f, fold: 1);
    }

    private void Synth(Wave track, float hertz, float at, float seconds, float strength) =>
        track.Motor(chance, strength * 0.5f, hertz, new Course((0, 0), (0.006f, 1), (seconds * 0.8f, 0.35f), (seconds, 0)), 0,
            2600, at, seconds, 1);

    /// <summary>Four strings of a small guitar, downwards or upwards; M is stopped by the hand.</summary>
    private void Strum(Wave track, Tone tone, float at, float seconds, float strength)
    {
        // Uses the written beat, not the shifted time, so a strum played slightly early still gets
        // its own chord. Near returns the notes from low to high, which is the downward stroke.
        var notes = score.ChordAt(tone.Beat).Near(52, 4);
        if (char.ToLowerInvariant(tone.Mark) == 'u') Array.Reverse(notes);
        var loud = strength * (char.IsUpper(tone.Mark) ? 0.34f : 0.2f);
        var stopped = char.ToLowerInvariant(tone.Mark) == 'm';
        for (var i = 0; i < notes.Length; i++)
        {
            // The strings follow each other by 11 ms, each a tenth of loud weaker than the one
            // before, so the direction of the stroke can be heard.
            track.Pluck(chance, loud * (1 - 0.1f * i), Chord.Hertz(notes[i] + chance.White * 0.03f), stopped ? 0.12f : 1.1f,
                at + i * 0.011f,
                stopped ? 0.03f : Math.Min(seconds, 0.5f), stopped ? 0.4f : 0.6f, 0.23f);
        }
    }

    /// <summary>
    /// Three chord notes, each as two tones 0.4 percent apart. They run 0.9 s past the written
    /// length, so one chord fades under the next.
    /// </summary>
    private void Pad(Wave track, float beat, float at, float seconds, float strength)
    {
        var swell = new Envelope(0.35f, 0.35f, Math.Max(0, seconds - 0.5f));
        foreach (var note in score.ChordAt(beat).Near(50, 3))
        {
            var hertz = Chord.Hertz(note);
            track.Chirp(strength * 0.1f, swell, hertz * 0.998f, hertz * 0.998f, at, seconds + 0.9f, edge: 0.9f, fold: 1,
                wobble: 0.002f, wobbleHertz: 4.3f);
            track.Chirp(strength * 0.1f, swell, hertz * 1.002f, hertz * 1.002f, at, seconds + 0.9f, edge: 0.6f, fold: 2,
                wobble: 0.002f, wobbleHertz: 3.7f);
        }
    }

    /// <summary>Drums and rattles: a few versions of each are made once and then played in turn.</summary>
    private void Stroke(Wave track, string instrument, Tone tone, float at, float strength)
    {
        // The version is drawn for each stroke, so the same one may come twice in a row. Upper
        // case is left out of the key because it changes only the loudness below.
        var key = (instrument, char.ToLowerInvariant(tone.Mark), (int)(chance.Value * 4));
        if (!strokes.TryGetValue(key, out var stroke)) strokes[key] = stroke = Drums.Make(instrument, key.Item2, chance);
        track.Add(stroke, at, strength * (char.IsUpper(tone.Mark) ? 1.3f : 0.75f));
    }
}
