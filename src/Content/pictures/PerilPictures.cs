/*
 * Builds six small signs as static sprites when the class is initialised. Each is a list of SVG
 * shapes on a field of 100 by 100 units, which Drawn.Picture gets with the rearmost first.
 */
namespace SharkTide.Content.pictures;

/// <summary>What a shark can be beaten by, as a small sign each.</summary>
internal static class PerilPictures
{
    private const string White = "#FFFFFF";

    /// <summary>
    /// One declaration covers all the sprites, so commas part them and only the last ends in a
    /// semicolon. The mine's round body, radius 30, hides the crossing of its rods and lets them
    /// stand out 16 units, from 20 to 4. The torpedo's red nose repeats the front curve of its
    /// body, from 68 34 by 97 50 to 68 66, so both have to change together.
    /// </summary>
    public static readonly Sprite
        Mine = Drawn.Picture("peril mine",
            new("M44 4H56V96H44ZM4 44H96V56H4ZM15 23L23 15L85 77L77 85ZM77 15L85 23L23 85L15 77Z", "#9AA6BC", "#5C6880"),
            new("M20 50A30 30 0 1 0 80 50A30 30 0 1 0 20 50Z", "#7C8AA6", "#303C58"),
            new("M42 50A8 8 0 1 0 58 50A8 8 0 1 0 42 50Z", "#FF6A5A") { IsFlat = true }),
        Poison = Drawn.Picture("peril poison",
            new("M50 6C68 32 82 46 82 63A32 32 0 0 1 18 63C18 46 32 32 50 6Z", "#D8FF7A", "#3CA62C"),
            new("M34 62A7 7 0 1 0 48 62A7 7 0 1 0 34 62ZM53 62A7 7 0 1 0 67 62A7 7 0 1 0 53 62ZM42 76H59V82H42Z", "#17521A") { IsFlat = true }),
        Jellyfish = Drawn.Picture("peril jellyfish",
            new("M22 48H32Q26 64 34 74Q38 84 30 94Q20 84 24 72Q16 60 22 48ZM45 48H55Q49 64 57 74Q61 84 53 96Q43 84 47 72Q39 60 45 48Z"
                + "M68 48H78Q72 64 80 74Q84 84 76 94Q66 84 70 72Q62 60 68 48Z", "#F0A8FF", "#A85AD8"),
            new("M10 52C10 -10 90 -10 90 52Q80 60 70 52Q60 60 50 52Q40 60 30 52Q20 60 10 52Z", "#FFC8F4", "#C85ADC")),
        Beach = Drawn.Picture("peril beach",
            new("M56 30A17 17 0 1 0 90 30A17 17 0 1 0 56 30Z", "#FFF3A0", "#FFA414"),
            new("M4 82C20 46 40 40 56 54C70 62 84 66 96 82Z", "#FFE9A8", "#E0A650"),
            new("M4 78Q16 70 27 78Q39 86 50 78Q61 70 73 78Q84 86 96 78V94H4Z", "#7CD8FF", "#2C86D8")),
        Diver = Drawn.Picture("peril diver",
            new("M80 8H92V66Q92 84 72 84H58V73H70Q80 73 80 64Z", "#FFB23A", "#E8701E"),
            new("M6 26Q6 18 14 18H66Q74 18 74 26V50Q74 64 60 64Q50 64 46 54H34Q30 64 20 64Q6 64 6 50Z", "#5A6C90", "#26324E"),
            new("M14 27H66V48Q66 56 59 56Q52 56 49 46H31Q28 56 21 56Q14 56 14 48Z", "#C8F6FF", "#4CB4F0") { IsFlat = true },
            new("M20 31H36L26 44H20Z", White) { IsFlat = true }),
        Torpedo = Drawn.Picture("peril torpedo",
            new("M4 22L30 36V64L4 78V58H10V42H4Z", "#FF8A6A", "#C8321E"),
            new("M18 34H68Q90 36 97 50Q90 64 68 66H18Z", "#C4D0E2", "#66748E"),
            new("M68 34Q90 36 97 50Q90 64 68 66Z", "#FF8A6A", "#C8321E"));
}
