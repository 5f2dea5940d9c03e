using SharkTide.Content.sound.families;
using SharkTide.Engine.Synthesis;

namespace SharkTide.Content.sound;

/// <summary>What a family needs to know to make one sound: how long, and the values written in its line of the table.</summary>
public sealed class SoundRecipe(string name, string family, float seconds)
{
    private const float LongestOverlap = 0.5f;

    private readonly Dictionary<string, string> values = new();
    private Chance? chance;

    public string Name { get; } = name;
    public string Family { get; } = family;
    public float Seconds { get; } = seconds;
    public bool Loops { get; set; }

    /// <summary>The same numbers for the same sound every time; variants differ by their names.</summary>
    public Chance Chance => chance ??= new Chance((int)Get("seed", SeedOf(Name)));

    /// <summary>1 is as large as a dolphin, 0.3 a sardine, 3 a whale.</summary>
    public float Size => Get("size", 1);

    /// <summary>Factor on all pitches of the family.</summary>
    public float Pitch => Get("pitch", 1);

    public void Set(string key, string value) => values[key] = value;

    public float Get(string key, float otherwise) =>
        values.TryGetValue(key, out var value) ? SoundTable.Number(value) : otherwise;

    public string Text(string key, string otherwise) => values.GetValueOrDefault(key, otherwise);

    /// <summary>An empty wave of the right length; loops get a piece more, which is folded back over their start.</summary>
    public Wave Canvas() => new(Seconds + (Loops ? Math.Min(LongestOverlap, Seconds / 3) : 0));

    public Wave Make()
    {
        var wave = Families.Make(this);
        if (Family == Families.Tunes) return wave;
        wave.Highpass(35);
        if (Loops) wave.CloseLoop(Seconds);
        wave.Level(Get("loud", 0.2f));
        return Loops ? wave : wave.Fade(0.0008f, Math.Min(0.2f, Seconds * 0.2f));
    }

    private static int SeedOf(string name)
    {
        var seed = 17;
        foreach (var letter in name) seed = unchecked(seed * 31 + letter);
        return seed & 0xFFFFFF;
    }
}
