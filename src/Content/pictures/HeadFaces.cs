/*
 * Builds a shark's face, seen from the front, as a list of shapes from back to front. Of takes the
 * colours and measures from SharkLooks and asks Marks what sets this head apart, as one list for
 * behind the skull and one for upon it. It then stacks fins, skull, chin, mouth, teeth, marks and
 * eyes. Paths for one side are doubled by Both, which mirrors them at x = 50. Blank uses the same
 * outlines for a face without features.
 */
using SharkTide.Content.bodies.sharks;
using static System.FormattableString;
using static SharkTide.Content.pictures.SharkPictures;
using Head = QZM.QZMSharkCameraManager.AllHeadNameCate;

namespace SharkTide.Content.pictures;

/// <summary>
/// Every shark as it looks into the camera, with the colours, eyes and teeth of the body that swims in the sea. Paths lie in a
/// square of 100; what is the same on both sides is given for the left one.
/// </summary>
internal static class HeadFaces
{
    private const string Ink = "#10182C";
    /// <summary>
    /// Runs down to 108, past the square of 100, so the neck's lower edge lies outside it. Chin
    /// repeats these lower corners and must change along with it.
    /// </summary>
    private const string Skull = "M50 24C72 24 85 44 86 66Q87 90 80 108H20Q13 90 14 66C15 44 28 24 50 24Z";
    private const string Chin = "M14 68Q26 66 36 61Q50 53 64 61Q74 66 86 68Q87 90 80 108H20Q13 90 14 68Z";
    /// <summary>
    /// The dorsal fin is complete as it stands; the flipper is the left one only and needs Both.
    /// </summary>
    private const string Dorsal = "M40 30Q45 13 59 7Q56 19 61 30Z", Flipper = "M18 72Q5 80 2 97Q12 94 22 90Z";
    /// <summary>
    /// The upper lip is a curve from 69 at the corners to 72 in the middle. Teeth computes the same
    /// curve, so the two must change together.
    /// </summary>
    private const string Mouth = "M25 69Q50 75 75 69Q72 92 50 92Q28 92 25 69Z", Tongue = "M38 89Q50 79 62 89Q50 94 38 89Z";

    // What stands out from the head.
    private const string Hammer = "M14 34Q50 24 86 34Q96 36 96 46Q96 57 85 56Q50 49 15 56Q4 57 4 46Q4 36 14 34Z";
    /// <summary>
    /// Crest spans both sides, but Thorns, like Horns and Ears below, is a left half.
    /// </summary>
    private const string Crest = "M39 30L42 15L47 22L50 6L53 22L58 15L61 30Z", Thorns = "M36 30L27 17L27 35L15 28L20 45L8 43L16 58L40 50Z";
    private const string Horns = "M36 30Q24 24 24 9Q11 24 24 42Z", Ears = "M38 29L19 11Q14 28 22 44Z";
    private const string Blaze = "M22 46Q11 30 22 17Q24 26 30 26Q28 13 39 8Q38 18 44 20Q45 9 55 4Q53 16 60 20Q62 12 70 11Q67 22 73 26Q78 23 79 17Q89 32 78 46Z";
    /// <summary>
    /// Feeler is a left half with a ball at its end. Lure is meant to be lopsided, and its light is
    /// a separate Disc in Marks placed by its tip.
    /// </summary>
    private const string Feeler = "M37 30Q35 20 27 17L29 14Q39 18 41 29ZM26 8A6 6 0 1 1 25.9 8Z", Lure = "M48 27Q46 8 65 8V12Q51 12 53 27Z";
    private const string Arms = "M20 62Q4 62 6 46Q8 38 13 42Q9 52 21 52ZM18 78Q6 78 4 68Q-2 86 18 90Z", Bolts = "M16 48H7V62H16Z";

    // What lies on it.
    private const string Stripes = "M43 25L50 39L57 25Q50 23 43 25ZM31 30L41 38L37 27ZM69 30L59 38L63 27ZM15 57L27 60L14 64ZM85 57L73 60L86 64Z";
    private const string Spots = "M49 29A3.4 3.4 0 1 1 48.9 29ZM39 31A2.3 2.3 0 1 1 38.9 31ZM60 31A2.6 2.6 0 1 1 59.9 31ZM52 40A2 2 0 1 1 51.9 40Z"
        + "M20 57A2.4 2.4 0 1 1 19.9 57ZM80 57A2.4 2.4 0 1 1 79.9 57Z";
    private const string Helmet = "M50 24Q65 24 74 36L57 39L50 50L43 39L26 36Q35 24 50 24Z", Spike = "M44 44L50 3L56 44Q50 48 44 44Z";
    private const string NoseHorn = "M44 56Q46 44 51 35Q55 45 56 56Q50 59 44 56Z", Sabres = "M29 70L38 72Q37 88 33 98Q28 84 29 70Z";
    /// <summary>
    /// Scars, stitches and cracks are open strokes and have to go through Line; as fills they would
    /// not show as thin marks.
    /// </summary>
    private const string Scars = "M55 29L62 38M61 28L67 36", Stitches = "M36 31Q50 38 66 32M42 30L40 37M50 31V39M58 31L60 37";
    private const string Cracks = "M51 26L46 33L53 38L49 46M18 55L24 58L21 63M82 55L76 58L79 63";

    public static Shape[] Of(Head head)
    {
        var look = SharkLooks.Get(head.ToString());
        // The back is lightened by 20 percent white, and this spine is the back moved 30 percent
        // towards the true spine colour. Marks is given the unmixed spine colour instead.
        var (back, spine) = (Code(Colour.Lerp(look.Back, Colour.White, 0.2f)), Code(Colour.Lerp(look.Back, look.Spine, 0.3f)));
        var (behind, upon) = Marks(head, Code(look.Spine), Code(look.FinTips));
        List<Shape> shapes = [.. behind];
        // The usual dorsal fin is left out when something else rises behind the head; megalodon,
        // for one, brings it within its own mark. Kraken and robo carry their parts at the sides,
        // so they keep it.
        if (behind.Length == 0 || head is Head.kraken or Head.robo) shapes.Add(new(Dorsal, Code(look.FinTips), back));
        shapes.AddRange([new(Both(Flipper), spine, Code(look.FinTips)), new(Skull, back, spine), new(Chin, Code(look.Belly))]);
        // Eyes makes the same test to move the eyes out to the hammer's ends.
        if (look.Hammer > 0) shapes.Add(new(Hammer, back, spine));
        // The marks follow the teeth, so that sabres hang over them, and precede the eyes, which
        // therefore stay uncovered.
        Shape[] features =
        [
            new(Mouth, Code(Colour.Lerp(look.Throat, Colour.Hex("2A0610"), 0.5f))), new(Tongue, Code(look.Tongue)),
            new(Teeth(look.Teeth), Code(look.Tooth)), Line("M44 63L45.5 64M56 63L54.5 64", "#A010182C"), .. upon, .. Eyes(look),
        ];
        // Only the features are touched: those without a lower colour become flat and those with a
        // gradient do not. Skull, fins and chin keep their setting.
        return [.. shapes, .. Array.ConvertAll(features, static shape => shape with { IsFlat = shape.Bottom == "" })];
    }

    /// <summary>Somebody who is not known, or the plaster cast that serves as material.</summary>
    public static Shape[] Blank(string top, string bottom, Shape sign) =>
        [new(Dorsal, top), new(Both(Flipper), bottom), new(Skull, top, bottom), sign];

    /// <summary>
    /// Two shapes joined in one path, such as a crest with thorns, share one gradient. Filling the
    /// first list also suppresses the usual dorsal fin, see Of. A head not named here gets no
    /// marks.
    /// </summary>
    private static (Shape[] Behind, Shape[] Upon) Marks(Head head, string spine, string tips) => head switch
    {
        Head.mako => ([], [new("M46 25L50 52L54 25Z", spine)]),
        Head.tiger => ([], [new(Stripes, "#16424C")]),
        Head.horror => ([], [Line(Stitches, "#3A2438")]),
        Head.greatWhite => ([], [Line(Scars, "#F2D8D8")]),
        Head.ice => ([new(Crest + Both(Thorns), "#FFFFFF", "#9FE0FA")], []),
        Head.narwhal => ([], [new(Spots, "#DCEBF7"), new(Spike, "#FFF6DA", "#D0A860")]),
        Head.robo => ([new(Both(Bolts), "#FFB04A", "#E2601A")], [new(Helmet, "#F2F6FA", "#8795A5")]),
        Head.pyro => ([new(Blaze, "#FFE95A", "#FF4A10")], [Line(Cracks, "#FFB02A")]),
        Head.ghost => ([new(Blaze, "#FFFFFF", "#8FE0F0")], []),
        Head.sharkeleon => ([new(Crest, "#FF7A2A", "#1E9A4E")], [new(Spots, "#FF5FA8")]),
        Head.megalodon => ([new(Dorsal + Both(Thorns), tips, spine)], [Line(Scars, "#E8B8A0")]),
        Head.mosasaur => ([new(Crest, "#E8C24A", "#2B6B4E")], [new(Stripes, "#1B4A44")]),
        Head.xeno => ([new(Crest + Both(Thorns), tips, spine)], [Line(Cracks, "#22FFE0")]),
        Head.tigerEvolved => ([new(Both(Ears), tips, spine)], [new(Stripes, "#2A1412"), new(Both(Sabres), "#FFFFFF", "#F0DDB0")]),
        Head.wereshark => ([new(Both(Thorns), "#9A8070", "#4E3D40"), new(Both(Ears), "#9A8070", "#4E3D40")], [new(Stripes, "#4E3D40")]),
        Head.alien => ([new(Both(Feeler), "#9CFF5A", "#5B24A0")], [new(Disc(50, 35, 6), "#E6FFC8"), new(Disc(50, 35, 3), Ink)]),
        Head.moby => ([new("M66 32L80 8L84 10L71 35Z", "#C98340", "#7A4316")], [Line(Scars, "#8FA6BC")]),
        Head.dino => ([new(Crest + Both(Thorns), "#F7D04A", "#B5502A")], [new(Stripes, "#8A3D1E"), new(NoseHorn, "#FFF2D0", "#E0C690")]),
        Head.ruroru => ([new(Dorsal + Both(Feeler), "#5CF0FF", "#B23BE0")], [new(Spots, "#FFE66B")]),
        Head.hammerheadEvolved => ([new(Crest, "#FFE9A0", "#F2B632")], [new(Helmet, "#FFE9A0", "#E09A1A")]),
        Head.mosasaurEvolved => ([new(Crest + Both(Horns), "#FF6A4A", "#8D9BB0")], [new(Helmet, "#F2F6FA", "#6C7A90")]),
        Head.vizizader => ([new(Crest + Both(Thorns), "#7BF3FF", "#2E6FA8")], [new(Spots, spine)]),
        Head.vudivuzed => ([new(Lure, "#6E5BB8"), new(Disc(68, 13, 7), "#FFFFD0", "#FFD83A")], [new(Spots, "#FF6BF0")]),
        Head.kraken => ([new(Both(Arms), "#FF8A6A", spine)], [new(Spots, "#FFB08A")]),
        Head.zadirevo => ([new(Both(Horns), "#39D5FF", spine)], [Line(Cracks, "#39E5FF"), new(Spike, "#F4FFFF", "#39D5FF")]),
        Head.vizizaderEvolved => ([new(Crest + Both(Thorns), "#FFE04A", "#D8321E"), new(Both(Horns), "#FF8A2A", spine)], [Line(Cracks, "#FF8A2A")]),
        Head.xenoEvolved => ([new(Crest + Both(Horns), tips, spine)], [new(Spots, "#C8FF3A")]),
        Head.abysvaderEdulved => ([new(Lure + Both(Horns), "#FF5A4A", "#4A1420"), new(Disc(66, 12, 6), "#FFE0A0", "#FF7A3A")],
            [Line(Cracks, "#FF4A3A")]),
        _ => ([], []),
    };

    private static Shape[] Eyes(SharkLook look)
    {
        // The centre of the left eye; the right one comes from the mirror.
        var (x, y) = look.Hammer > 0 ? (16f, 45f) : (33f, 49f);
        // An eye size of 1 gives a radius of 8.2.
        var radius = 4 + 4.2f * look.EyeSize;
        // As the right eye is a mirror image, a positive inward shift moves both towards the nose:
        // 1 puts the irises at 34 and 66.
        string Pair(float inward, float down, float size) => Both(Disc(x + inward, y + down, size));
        // Layered from large to small. For a radius of 8.2 the rim is 9.3, the iris 5.6 and the
        // pupil 3.4, or 2.0 in glowing eyes, which leaves more of the iris to see. The glint is a
        // tiny circle drawn as a line, so the line's width gives it its size.
        Shape[] eyes =
        [
            new(Pair(0, 0, radius + 1.1f), Ink), new(Pair(0, 0, radius), Code(look.EyeWhite)),
            new(Pair(1, 0.6f, radius * 0.68f), Code(look.Eye)),
            new(Pair(1, 0.6f, radius * (look.EyesGlow ? 0.24f : 0.42f)), Ink), Line(Pair(2.4f, -1.4f, 0.05f), "#FFFFFF"),
        ];
        // With a frown of 1 the slant is 2.6: the brow's upper edge runs from 2.6 above the eye's
        // top on the outside to 0.6 below it by the nose, and it is 4 thick at both ends.
        var (top, slant) = (y - radius, 2.6f * look.Frown);
        var brow =
            Invariant($"M{x - radius - 1} {top - slant}L{x + radius + 1} {top + slant - 2}L{x + radius} {top + slant + 2}L{x - radius - 1} {top - slant + 4}Z");
        // The brow needs both a brow value above 0 and a frown above 0.75. It comes last to cut
        // across the top of the eye.
        return look.Brow > 0 && look.Frown > 0.75f ? [.. eyes, new(Both(brow), Code(Colour.Lerp(look.Spine, Colour.Hex(Ink), 0.5f)))] : eyes;
    }

    /// <summary>An upper row along the lip, and a shorter one below.</summary>
    private static string Teeth(float size)
    {
        var row = "";
        // Gives six teeth, starting at 27 and ending at 73.02, and so very nearly centred on 50.
        for (var x = 27f; x < 72; x += 7.67f)
        {
            // The height of the lip at the tooth's middle: 72 at the centre of the mouth and about
            // 70.2 at the first tooth, where x is 27.
            var lip = 72 - 3 * MathF.Pow((x + 3.8f - 50) / 25, 2);
            // The root sits 0.5 above the lip to leave no gap. A size of 1 makes the tooth 7 long.
            row += Invariant($"M{x} {lip - 0.5f}h7.67l-3.83 {3 + 4 * size}Z");
        }
        // The single lower tooth points up, from 90 to 82 at size 1, and its mirror image makes
        // the pair.
        return row + Both(Invariant($"M32 85l7 5l-1.5 {-5 - 3 * size}Z"));
    }

    /// <summary>
    /// Leaves the lower colour empty, which Of takes as the sign for a flat shape.
    /// </summary>
    private static Shape Line(string path, string colour) => new(path, colour, IsLine: true);

    /// <summary>
    /// Two half circles, since a single arc cannot return to its start. Invariant formatting keeps
    /// decimal points, as a comma would be read as a separator between numbers.
    /// </summary>
    private static string Disc(float x, float y, float radius) =>
        Invariant($"M{x - radius} {y}a{radius} {radius} 0 1 0 {2 * radius} 0a{radius} {radius} 0 1 0 {-2 * radius} 0Z");

    /// <summary>The path and its image in a mirror.</summary>
    private static string Both(string left)
    {
        using var path = SkiaSharp.SKPath.ParseSvgPathData(left);
        // Scaling by -1 about x = 50 sends x to 100 - x, so 36 becomes 64. Keep the left part
        // short of 50, or it will overlap its image.
        path.Transform(SkiaSharp.SKMatrix.CreateScale(-1, 1, 50, 0));
        return left + path.ToSvgPathData();
    }
}
