/*
 * Reads a tune from a text file into parts made of tones, timed in beats. Load passes each line
 * that is neither empty nor a comment to Read, which sets a value, adds chords or starts a new
 * part and fills it through ReadTune or ReadPattern. Order matters: the chords must stand before a
 * "play" line, which needs them for its notes and its default last bar. Tempo may come anywhere,
 * because seconds are worked out when asked for. Band later calls ChordAt for strums and pads.
 */
using System.Globalization;
using System.IO;
using System.Linq;

namespace SharkTide.Content.sound.music;

/// <summary>One tone of one instrument; beats are quarters from the start.</summary>
public readonly record struct Tone(float Beat, float Beats, int Note, float Strength, char Mark = 'x');

/// <summary>What one instrument plays.</summary>
public sealed record ScorePart(string Instrument, float Gain, float Pan, List<Tone> Tones);

/// <summary>A piece of music, read from data/sounds/music. The notation is explained in the file "sea.txt" there.</summary>
public sealed class Score
{
    /// <summary>
    /// ReadTune counts 8 eighths to a bar on its own, so it would have to change along with this.
    /// </summary>
    public const int BeatsPerBar = 4;

    /// <summary>
    /// One entry for each bar, holding the chords that share the bar in equal parts.
    /// </summary>
    private readonly List<Chord[]> chords = [];

    public float Tempo { get; private set; } = 108;

    /// <summary>How late the second of two short steps comes, as part of a step.</summary>
    public float Swing { get; private set; }
    public float Hall { get; private set; } = 0.2f;
    public int Bars { get; private set; }
    public List<ScorePart> Parts { get; } = [];
    public float SecondsPerBeat => 60 / Tempo;
    /// <summary>
    /// 8 bars at tempo 120 last 8 * 4 * 0.5 = 16 s. Without chords there are no bars and the length
    /// is 0.
    /// </summary>
    public float Seconds => Bars * BeatsPerBar * SecondsPerBeat;

    /// <summary>
    /// A missing file or a line that cannot be read throws; no half-read score is returned.
    /// </summary>
    public static Score Load(string tune)
    {
        var score = new Score();
        var path = Path.Combine(AppContext.BaseDirectory, "data", "sounds", "music", tune + ".txt");
        foreach (var line in File.ReadLines(path))
        {
            var text = line.Trim();
            if (text.Length > 0 && text[0] != '#') score.Read(text);
        }
        return score;
    }

    private void Read(string line)
    {
        // Settings stand before the first colon, notes after it; a line without one is all
        // settings.
        var colon = line.IndexOf(':');
        var words = (colon < 0 ? line : line[..colon]).Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var notes = colon < 0 ? "" : line[(colon + 1)..];
        switch (words[0])
        {
            case "tempo": Tempo = Number(words[1]); break;
            case "swing": Swing = Number(words[1]); break;
            case "hall": Hall = Number(words[1]); break;
            // A word is a bar and commas divide it: "Am F,G" gives two bars, the second split in
            // half. Further lines of this kind append more bars.
            case "chords":
                foreach (var bar in words[1..]) chords.Add(Array.ConvertAll(bar.Split(','), static name => new Chord(name)));
                Bars = chords.Count;
                break;
            case "tune": ReadTune(Begin(words), FirstBar(words), notes, Value(words, "up", 0), Value(words, "soft", 1)); break;
            case "play": ReadPattern(Begin(words), words, notes); break;
            default: throw new FormatException($"A score has no line that begins with '{words[0]}'");
        }
    }

    /// <summary>
    /// Every "tune" or "play" line gets a part of its own, even for an instrument that already has
    /// one, so gain and pan belong to the line.
    /// </summary>
    private ScorePart Begin(string[] words)
    {
        var part = new ScorePart(words[1], Value(words, "gain", 0.5f), Value(words, "pan", 0), []);
        Parts.Add(part);
        return part;
    }

    /// <summary>Notes with their lengths in eighths: F#5/3 rests as -/2; a bar line checks the count.</summary>
    private static void ReadTune(ScorePart part, int bar, string notes, float up, float soft)
    {
        // Position in eighths from the start of the piece: bar 3 begins at 16.
        var eighths = (bar - 1) * 8f;
        foreach (var word in notes.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (word == "|")
            {
                // Off by even one eighth, this stops the reading: 7 eighths at the first bar line
                // report bar 1.
                if (eighths % 8 != 0) throw new FormatException($"Bar {(int)(eighths / 8) + 1} of '{part.Instrument}' does not close");
                continue;
            }
            var slash = word.IndexOf('/');
            var length = Number(word[(slash + 1)..]);
            if (word[0] != '-')
            {
                // Strongest on the first of a bar, 0.88 on or between beats at whole quarters, 0.8
                // on the eighths between.
                var accent = eighths % 8 == 0 ? 1 : eighths % 2 == 0 ? 0.88f : 0.8f;
                part.Tones.Add(new Tone(eighths / 2, length / 2, Chord.Parse(word[..slash]) + (int)up, accent * soft));
            }
            // Rests move the position too; they only add no tone.
            eighths += length;
        }
    }

    /// <summary>
    /// Steps that repeat from bar to bar. A digit is a tone of the chord counted from its root, a letter a stroke
    /// (capitals are strong), a point a rest.
    /// </summary>
    private void ReadPattern(ScorePart part, string[] words, string notes)
    {
        var bars = notes.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(static b => b.Replace(" ", "")).ToArray();
        // The last bar is included. Bars is read at this moment, so only chords above this line
        // count.
        var (first, last) = (FirstBar(words), (int)Value(words, "to", Bars));
        var octave = (int)Value(words, "octave", 4);
        for (var bar = first; bar <= last; bar++)
        {
            // The written bars repeat, counted from the first one played: with two of them from
            // bar 3, bar 5 uses the first again.
            var steps = bars[(bar - first) % bars.Length];
            // The number of steps sets their length: 16 give a quarter of a beat, 12 a third.
            var length = (float)BeatsPerBar / steps.Length;
            for (var i = 0; i < steps.Length; i++)
            {
                if (steps[i] == '.') continue;
                var beat = (bar - 1) * BeatsPerBar + i * length;
                // Points after a step prolong it, up to the next step or the end of the bar: in
                // "1..2....", the 1 lasts three steps, or 1.5 beats.
                var held = 1;
                while (i + held < steps.Length && steps[i + held] == '.') held++;
                // Digits count from 0, the root; with three tones counted, 3 is the root an octave
                // higher. A letter gets a bare C, since strokes go by their mark.
                var note = char.IsAsciiDigit(steps[i]) ? ChordAt(beat).Tone(steps[i] - '0', octave) : octave * 12;
                // Accents fall on four even places in the bar: every fourth of 16 steps. With
                // fewer than 4 steps the division gives 0, so Max keeps the remainder valid and
                // all are strong.
                var accent = i % Math.Max(1, steps.Length / 4) == 0 ? 1 : 0.78f;
                part.Tones.Add(new Tone(beat, held * length, note, accent, steps[i]));
            }
        }
    }

    /// <summary>
    /// With two chords in the second bar, beat 6 is halfway through it and gets the second. Beats
    /// past the end keep the last chord. At least one chord must have been read, or Clamp throws.
    /// </summary>
    public Chord ChordAt(float beat)
    {
        var bar = Math.Clamp((int)(beat / BeatsPerBar), 0, chords.Count - 1);
        var inBar = chords[bar];
        return inBar[Math.Clamp((int)((beat / BeatsPerBar - bar) * inBar.Length), 0, inBar.Length - 1)];
    }

    private static int FirstBar(string[] words) => (int)Value(words, "from", 1);

    /// <summary>
    /// The first word that starts with the key and "=" wins; without one, the given default
    /// applies.
    /// </summary>
    private static float Value(string[] words, string key, float otherwise)
    {
        foreach (var word in words)
        {
            if (word.StartsWith(key + "=", StringComparison.Ordinal)) return Number(word[(key.Length + 1)..]);
        }
        return otherwise;
    }

    /// <summary>
    /// Reads a decimal point whatever the language settings of the machine.
    /// </summary>
    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
