/*
 * Registers one template for each pair of kind and colour, and hands them out by kind. Register
 * walks the table and ties each name to a Build call, which makes a plank or a flattened ball. Of
 * puts the same names together again, so it relies on Register having run, and it throws for a
 * kind that the table lacks.
 */
using SharkTide.Content.bodies;

namespace SharkTide.Content.effects;

/// <summary>The pieces into which crates, bottles, ice and the treats of the seasons burst.</summary>
public static class SplinterTemplates
{
    private const string Folder = "creatures/splinters/";

    /// <summary>
    /// The order of Colours counts, because a colour's place in it sets the size of its piece.
    /// </summary>
    private sealed record Kind(bool IsPlank, params string[] Colours);

    private static readonly Dictionary<string, Kind> kinds = new()
    {
        ["Crate"] = new(true, "C9935A", "A8703C", "E0B078"),
        ["Present"] = new(true, "E8402E", "FFD22E", "2EC98A"),
        ["Bottle"] = new(false, "5AD68A", "B8F5D0", "2EA866"),
        ["Ice"] = new(false, "DFF6FF", "9ADCF5", "FFC2DC"),
        ["Egg"] = new(false, "FF7AB8", "FFF08A", "FFFFFF"),
        ["Bauble"] = new(false, "E8322E", "FFFFFF", "FFC21E"),
        ["Pudding"] = new(false, "7A3E1A", "FAFDFF", "E8322E"),
        ["Pumpkin"] = new(false, "FF7A14", "FFB040", "FFF06A"),
        ["Candy"] = new(true, "E8322E", "FAFDFF"),
        ["Chocolate"] = new(true, "6A3416", "8A4E26"),
        ["StarGold"] = new(false, "FFC21E", "FFE66A"),
        ["StarSilver"] = new(false, "FAFDFF", "B8C4D0"),
        ["StarRed"] = new(false, "E8322E", "FF7A66"),
    };

    /// <summary>By the name of a kind: "Crate", "Ice", "Pumpkin".</summary>
    public static Thing[] Of(string kind) => Array.ConvertAll(kinds[kind].Colours,
        colour => Templates.Get(Folder + kind + colour)!);

    [Registers]
    private static void Register()
    {
        foreach (var (name, kind) in kinds)
        {
            // The key must be composed exactly as in Of, or the lookup there would miss it.
            foreach (var colour in kind.Colours) Templates.Register(Folder + name + colour, root => Build(root, kind, colour));
        }
    }

    private static void Build(Thing root, Kind kind, string hex)
    {
        var (shape, colour) = (new Sculptor(), Colour.Hex(hex));
        // Places 0, 1 and 2 give 1, 0.8 and 0.6. The place is found by value, so a colour listed
        // twice would take its first size both times.
        var size = 1 - 0.2f * Array.IndexOf(kind.Colours, hex);
        if (kind.IsPlank) shape.Box(default, new Vector3(0.3f, 0.07f, 0.025f) * size, p => p.X > 0 ? colour : colour * 0.85f);
        else shape.Ball(default, new Vector3(0.08f, 0.16f, 0.03f) * size, 3, 3, _ => colour);
        var view = root.Add<MeshView>();
        (view.Mesh, view.Material) = (shape.Build("splinter"), Bodies.Skin);
    }
}
