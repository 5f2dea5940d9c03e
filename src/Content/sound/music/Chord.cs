namespace SharkTide.Content.sound.music;

/// <summary>A chord by its name, such as F#m7: half tones over the C of octave 0.</summary>
public sealed class Chord
{
    private static readonly int[] naturals = [9, 11, 0, 2, 4, 5, 7];

    private readonly int root;
    private readonly int[] tones;

    public Chord(string name)
    {
        var length = name.Length > 1 && name[1] is '#' or 'b' ? 2 : 1;
        root = NoteOf(name[..length]);
        tones = name[length..] switch
        {
            "" => [0, 4, 7],
            "m" => [0, 3, 7],
            "7" => [0, 4, 7, 10],
            "m7" => [0, 3, 7, 10],
            "maj7" => [0, 4, 7, 11],
            "sus" => [0, 5, 7],
            "6" => [0, 4, 7, 9],
            "add9" => [0, 4, 7, 14],
            _ => throw new FormatException($"There is no chord '{name}'"),
        };
    }

    /// <summary>The n-th tone counted upwards from the root in the given octave.</summary>
    public int Tone(int n, int octave)
    {
        var count = Math.Min(3, tones.Length);
        return octave * 12 + root + tones[n % count] + 12 * (n / count);
    }

    /// <summary>All tones, laid as close as possible to the given note: chords then follow each other without leaps.</summary>
    public int[] Near(int middle, int count)
    {
        var found = new List<int>();
        for (var distance = 0; found.Count < count; distance++)
        {
            if (IsTone(middle + distance)) found.Add(middle + distance);
            if (distance > 0 && found.Count < count && IsTone(middle - distance)) found.Add(middle - distance);
        }
        found.Sort();
        return [.. found];
    }

    private bool IsTone(int note) => Array.Exists(tones, t => ((note - root - t) % 12 + 12) % 12 == 0);

    /// <summary>Half tones over C0 of a name such as F#5.</summary>
    public static int Parse(string name) => NoteOf(name[..^1]) + 12 * (name[^1] - '0');

    public static float Hertz(float note) => 16.3516f * MathF.Pow(2, note / 12);

    private static int NoteOf(string name) =>
        naturals[name[0] - 'A'] + (name.Length == 1 ? 0 : name[1] == '#' ? 1 : -1);
}
