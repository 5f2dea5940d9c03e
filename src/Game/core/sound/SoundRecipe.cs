/// <summary>What a family needs to know to make one sound: how long, and the values written in its line of the table.</summary>
public sealed class SoundRecipe(string name, string family, float seconds)
{
    private readonly Dictionary<string, string> values = new();

    public string Name { get; } = name;
    public string Family { get; } = family;
    public float Seconds { get; } = seconds;
    public bool Loops { get; set; }

    public void Set(string key, string value) => values[key] = value;

    public float Get(string key, float otherwise) =>
        values.TryGetValue(key, out var value) ? SoundTable.Number(value) : otherwise;

    public string Text(string key, string otherwise) => values.GetValueOrDefault(key, otherwise);

    public Wave Make() => new(Seconds);
}
