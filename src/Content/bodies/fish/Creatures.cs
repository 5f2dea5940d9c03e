namespace SharkTide.Content;

/// <summary>Creatures with a build of their own, under the names of their types.</summary>
public static class Creatures
{
    private static readonly Dictionary<string, Func<Critter>> all = new(StringComparer.OrdinalIgnoreCase)
    {
        ["stingray"] = static () => Stingray.Make(1.6f, Colour.Hex("8A5BD0"), Colour.Hex("F2C8FF"), Colour.Hex("FFF3F8"), "stingray"),
        ["turtle"] = static () => Turtle.Make(1.5f),
    };

    public static IEnumerable<string> Names => all.Keys;
    public static Func<Critter>? Get(string name) => all.GetValueOrDefault(name);
}
