/*
 * Plain settings without logic: a number with no start value begins at 0, and each list begins
 * filled or empty, not null, so a field left alone still holds something to work with.
 */
namespace SharkTide.Content.world;

/// <summary>One record of "data/world/skylines.json", which says what each field means.</summary>
public sealed class Skyline
{
    public string area = "MainMap", name = "", ledge = "", foot = "", rubble = "";
    public float from, to, every = 26, taper, crooked = 0.25f, ledges = 9, bridges, glow, light = 1;
    public float[] z = [18, 44], top = [4, 14], size = [2.2f, 3.2f], crownSize = [1];
    public int[] clump = [];
    public int crowd = 1;
    public string[] drums = [], crowns = [], grows = [], nights = [];
    public Colour tone = Colour.White, left = Colour.Black, right = Colour.Black;
    public Colour[] coats = [];
}
