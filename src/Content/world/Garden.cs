/*
 * Holds settings only, without behaviour: each initialiser is the value a garden keeps until
 * something sets that field.
 */
namespace SharkTide.Content.world;

/// <summary>One record of "data/world/gardens.json", which says what each field means.</summary>
public sealed class Garden
{
    /// <summary>
    /// The first member is what "on" holds when nothing sets it, so another order would change that
    /// default.
    /// </summary>
    public enum Soil { floor, island, cave }

    public string area = "MainMap", name = "";
    public float from, to;
    public Soil on;
    public float[] depth = [-100, 1000];
    /// <summary>
    /// Without initialisers, dens and glow start at 0.
    /// </summary>
    public float beds = 6, every = 4, clings = 4, walls = 7, dens, size = 1, glow, groves = 1;
    public int[] plants = [6, 10];
    public List<string[]> mixtures = [];
    public float[] serpent = [];
    public string[] between = [], tall = [], hills = [], face = [], buried = [], afar = ["", ""];
    public string boulder = "rock4", crest = "kelp-afar";
}
