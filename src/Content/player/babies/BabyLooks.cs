/*
 * Turns an item's name into the look of its baby shark. Of drops the prefix and matches the rest:
 * a listed name gets a palette from Plain, with the proportions, eyes and extras of its arm laid
 * over it. Any other name goes to SharkLooks.Get, so that the baby wears the look of the grown
 * shark.
 */
using SharkTide.Content.bodies.sharks;
using static SharkTide.Content.bodies.sharks.SharkExtras;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.player.babies;

/// <summary>Whom each baby takes after: the shark of its name, or a grown-up that exists only here.</summary>
public static class BabyLooks
{
    /// <summary>
    /// Of cuts off this many characters without comparing them, so an item passed in has to begin
    /// with exactly this text, space included.
    /// </summary>
    private const string Prefix = "Baby ";

    /// <summary>
    /// "Baby Ball" leaves "Ball" and finds its arm, while the look still carries the whole item as
    /// its Name. The match is exact in case and spacing, and an item shorter than the prefix
    /// throws.
    /// </summary>
    public static SharkLook Of(string item) => item[Prefix.Length..] switch
    {
        "Ball" => Plain(item, "F8FBFF", "FFFFFF", "22263A") with
        {
            Height = 1.75f,
            Width = 1.8f,
            HeadHeight = 0.85f,
            HeadWidth = 0.85f,
            TailLength = 0.7f,
            Spine = Hex("E4ECF4"),
            Extras = [Spots(9, Hex("22263A"), 0.17f)],
        },
        "Alien Reef" => Plain(item, "5CE05A", "E9FFB0", "C83CFF") with
        {
            Eye = Hex("C83CFF"),
            Extras = [Spots(8, Hex("C83CFF"), 0.07f), HeadHorns(0.5f, Hex("5CE05A"), Hex("FF6AF0"), 0.05f)],
        },
        "Bunny" => Plain(item, "FFB4D2", "FFFFFF", "FFFFFF") with { Eye = Hex("E0407A"), Height = 1.15f, Teeth = 0.6f },
        "Pirate" => Plain(item, "D8443A", "FFF3DC", "26304F") with { Extras = [Stripes(6, Hex("FFF3DC"))] },
        "Wyrmling" => Plain(item, "4CB848", "FFE9A0", "FF8A1E") with { Extras = [HeadHorns(0.55f, Hex("FFFBE8"), Hex("E6C98A"), 0.1f)] },
        "Ridgewheel" => Plain(item, "FFB31C", "F4F6FA", "26304F") with { Extras = [Stripes(4, Hex("26304F"))] },
        "Gloomhop" => Plain(item, "6A4AB8", "B8F5D8", "3DE0A8") with
        {
            Height = 1.3f,
            Width = 1.25f,
            Eye = Hex("3DF0B0"),
            EyesGlow = true,
            Extras = [Spots(9, Hex("8CFFD0"), 0.08f)],
        },
        "Hushblade" => Plain(item, "343A56", "7A849E", "F0F6FC") with
        {
            Height = 0.9f,
            Dorsal = 1.5f,
            Eye = Hex("FF4A4A"),
            Extras = [Plates(Hex("F0323E"), Hex("A01620"), 120, (0.62f, 0.86f))],
        },
        "Archer" => Plain(item, "F2C230", "FFF8E0", "2A2A38") with { Snout = 1.25f, Height = 1.1f, Extras = [Stripes(5, Hex("2A2A38"))] },
        "Astronaut" => Plain(item, "F0F4FA", "C5D0DC", "FF7A2E") with { Extras = [Plates(Hex("FF7A2E"), Hex("B04A10"), 120, (-0.5f, -0.3f))] },
        "Vaquita" => Plain(item, "8FA6C4", "F8FBFF", "3A4660") with { Teeth = 0.1f, Brow = 0, Snout = 0.8f, Height = 1.12f, TailDown = 1.5f, SmallFins = 0.1f },
        "Seal" => Plain(item, "E4DED2", "FFFFFF", "8A8478") with
        {
            Height = 1.25f,
            Width = 1.2f,
            Snout = 0.75f,
            Dorsal = 0.1f,
            Teeth = 0.1f,
            SmallFins = 0.1f,
            TailUp = 0.6f,
            Pectoral = 1.3f,
            Eye = Hex("2A2226"),
            Extras = [Spots(14, Hex("8A8478"), 0.06f)],
        },
        "Fire Demon" => Plain(item, "E8281E", "FFB03D", "FFE14A") with
        {
            Eye = Hex("FFE14A"),
            EyesGlow = true,
            Extras = [HeadHorns(0.6f, Hex("FFE9B8"), Hex("FF8A1E"), 0.13f), Flames(Hex("FFE95A"), Hex("FF7A10"))],
        },
        var parent => SharkLooks.Get(parent),
    };

    /// <summary>
    /// Spine is the back at 0.7 of its strength, so a channel of 0.5 becomes 0.35; alpha is then
    /// set to 1, so that the darkening can't leave it see-through. An arm that wants another spine,
    /// as Ball does, overrides this one.
    /// </summary>
    private static SharkLook Plain(string name, string back, string belly, string tips) => new()
    {
        Name = name, Back = Hex(back), Spine = (Hex(back) * 0.7f).WithAlpha(1), Belly = Hex(belly), FinTips = Hex(tips),
    };
}
