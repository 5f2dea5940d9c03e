/*
 * Turns a plain shark into the look of a shop skin. Of copies the plain look, puts in the three
 * colours of the data, and hands the copy to the function that the table holds for the skin's
 * name. That function returns another copy with its own eyes, gloss, Extras and Paint, so the
 * plain look stays as it was. Paint is either a formula, which gives a colour for a point of the
 * flank and in its alpha how much of it covers the body's own colour, or a drawing made of SVG
 * paths through Fill and Stroke. Several functions take extras from the plain shark by index or
 * ask Is for the kind of shark, so they rely on what Of has put into the look.
 */
using SkiaSharp;
using static SharkTide.Content.bodies.sharks.FlankPaint;
using static SharkTide.Content.bodies.sharks.SharkExtras;

namespace SharkTide.Content.bodies.sharks;

/// <summary>
/// What the skins of the shop make of their sharks. A skin keeps the shape and the bones of the body: extras that bring bones stay in
/// their order, and get other colours at most.
/// </summary>
internal static class SkinLooks
{
    /// <summary>
    /// Keys are matched without regard to case. Entries are set through the indexer, so a key
    /// written twice would not throw: the later function would silently replace the earlier one.
    /// </summary>
    private static readonly Dictionary<string, Func<SharkLook, SharkLook>> all = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Commando"] = Commando, ["Sharkinator"] = Sharkinator, ["Chelonoid"] = Tortoiseshell, ["Firescale"] = Firescale,
        ["Skin GreatWhite Scarfin"] = Scarfin, ["Skin GreatWhite Tidewatch"] = Tidewatch, ["Skin Megalodon Darkalodon"] = Darkalodon,
        ["Skin Alien BigSkin"] = BigSkin, ["Skin Mosasaur Pinchy"] = Lobster, ["Skin Xeno TheMartian"] = Martian, ["Skin Moby Melville"] = Tattooed,
        ["Skin Dino Stegoshark"] = Stegosaur, ["Skin Ruroru Harajuku"] = Candy, ["Skin Vizizader NuclearThreat"] = Reactor,
        ["Harlequin"] = Harlequin, ["MossyDick"] = Mossy, ["Crocoshark"] = Crocodile, ["Skin Reef Painter"] = Painter,
    };

    /// <summary>The shark in a skin, whose three colours the data knows.</summary>
    public static SharkLook Of(string skin, SharkLook plain, Colour back, Colour belly, Colour fins)
    {
        // The name becomes, for example, "hammerhead in Chelonoid". Is reads that form again, so
        // the word " in" must stay the same in both places. The fin colour serves twice, for the
        // tips and for the pattern.
        var look = plain with
        {
            Name = $"{plain.Name} in {skin}",
            Back = back,
            Spine = back * 0.52f,
            Belly = belly,
            FinTips = fins,
            Pattern = fins,
        };
        // The function runs after the three colours are in, so it can build on them or replace
        // them. A skin without an entry is no error: it keeps the shark's own extras and gets just
        // the new colours.
        return all.TryGetValue(skin, out var change) ? change(look) : look;
    }

    private static Colour Hex(string hex) => Colour.Hex(hex);
    /// <summary>
    /// Same red, green and blue as Hex, but with alpha 0. It goes to extras and not into the
    /// formulas of Paint, where alpha is the cover and 0 would make the colour disappear.
    /// </summary>
    private static Colour Glow(string hex) => Colour.Hex(hex) with { A = 0 };

    /// <summary>
    /// The " in" closes the name: "tigerEvolved in Firescale" matches "tigerEvolved" but not
    /// "tiger". It works on looks that Of has named, not on the plain ones.
    /// </summary>
    private static bool Is(this SharkLook look, string name) => look.Name.StartsWith(name + " in", StringComparison.OrdinalIgnoreCase);

    // ---- sharks of the sea

    private static SharkLook Commando(SharkLook look)
    {
        var (moss, night, earth, sand) = (Hex("64863A"), Hex("26381F"), Hex("7C5F35"), Hex("C6B97E"));
        return look with
        {
            Eye = Hex("FFB52E"),
            Extras = [Leaves(13, 0.34f, Hex("7FB23C"), Hex("C9B04A")),
                maker => maker.BothSides(side =>
                {
                    // Two dark streaks on each cheek. The first runs from x = 1.18 at 96 degrees
                    // to x = 1.52 at 93; the second lies 0.05 farther back and 9 degrees nearer
                    // the belly.
                    for (var i = 0; i < 2; i++)
                        maker.Band(side, 4, t => (1.18f + 0.34f * t - i * 0.05f, 96 + i * 9 - 3 * t), _ => 0.024f, Hex("14200F").WithAlpha(0.2f), 0.012f);
                })],
            Paint = Formula((x, y) =>
            {
                // Noise bends u so that the patches get ragged outlines, and x is scaled less than
                // y so that they stretch along the body.
                var (u, v) = (x * 2.1f + 0.6f * Blots(y * 4, x * 2, 5), y * 3.4f);
                var colour = moss;
                // The tests paint over one another, so their order decides: sand hides night, and
                // night hides earth. The shifts of 40 and 90 and the different last numbers read
                // other parts of the noise; without them the patches would lie on top of each
                // other.
                colour = Rough(u, v, 3) > 0.56f ? earth : colour;
                colour = Rough(u + 40, v, 7) > 0.56f ? night : colour;
                // The higher threshold keeps sand the rarest of the patches.
                return Rough(u + 90, v + 9, 11) > 0.63f ? sand : colour;
            }),
        };
    }

    private static SharkLook Sharkinator(SharkLook look)
    {
        var (steel, seam, bright) = (Hex("64778E"), Hex("161F2B"), Hex("E4EEF8"));
        return look with
        {
            Spine = Hex("3A4858"),
            Eye = Hex("FF2E1A"),
            EyeWhite = Hex("5A0A0A"),
            EyesGlow = true,
            Frown = 1.8f,
            Tooth = Hex("DDE8F2"),
            Gums = Hex("3A4656"),
            Gloss = 1,
            Extras = [Plates(Hex("93A4B8"), Hex("1E2937"), 52, (0.3f, 0.6f), (-0.1f, 0.2f), (-0.5f, -0.2f)), Bolts(0.5f, 66, 0.032f, Hex("FF7A3A"), 6, 0.2f),
                BackRow(6, 0.2f, Hex("5B6878"), Glow("FF5A2E"), 0.09f, -1.5f, -0.5f), Lines(Glow("FF5A2E"), 0.02f, 96, -1.5f, 0.25f)],
            Paint = Formula((x, y) =>
            {
                // Brushed along the body, in slanting plates with dark seams and a bright edge behind each.
                var brushed = 0.82f + 0.3f * Blots(x * 2.5f, y * 110, 2);
                // Plates are 0.78 long and lean by 0.35 of the height. At x = 0.5, y = 0 this
                // gives 0.74: plate 0, and a point 0.58 in front of that plate's rear edge.
                var along = (x - 0.35f * y) / 0.78f + 0.1f;
                var plate = MathF.Floor(along);
                var behind = (along - plate) * 0.78f;
                // Each plate has one shade, taken from its number. Adding 40 keeps the number
                // positive: at x = -2, y = 0 the plate is -3 and the noise is asked for 37.
                var colour = steel * (brushed * (0.78f + 0.34f * Contour.Noise((int)plate + 40)));
                // The bright edge covers 0.026 to 0.044 in front of the plate's rear end. The seam
                // that follows fills the first 0.024, so the two lie side by side.
                colour = colour.Over(bright, 0.75f * Inside(MathF.Abs(behind - 0.035f) - 0.009f));
                colour = colour.Over(seam, Inside(behind - 0.024f));
                // One rivet for every 0.12 of height, 0.085 in front of the seam. The repeated
                // part is multiplied by 0.12 again to bring it back to the units of the other
                // axis; otherwise the rivets would be ovals.
                var rivet = new Vector2(behind - 0.085f, (Maths.Repeat(y / 0.12f, 1) - 0.5f) * 0.12f).Length();
                // The dark disc comes first and the smaller bright one on top, which leaves a dark
                // ring about 0.009 wide.
                colour = colour.Over(seam, 0.8f * Inside(rivet - 0.021f)).Over(bright, Inside(rivet - 0.012f));
                // The steel ends where the fins stand out, so they keep their own colours.
                return colour with { A = OnTrunk(x, y) };
            }),
        };
    }

    private static SharkLook Tortoiseshell(SharkLook look)
    {
        var (amber, honey, bark) = (Hex("F0A63A"), Hex("FFD98A"), Hex("5A2A12"));
        // The hammerhead loses its own extras and gets scutes along a longer row. Other sharks
        // keep their first extra, so they must have one: an empty list would throw here.
        return look with
        {
            Eye = Hex("FFD23C"),
            Spine = Hex("5A2A12"),
            Gloss = 1,
            Extras = look.Is("hammerhead") ? [Scutes(7, 0.27f, Hex("8A4A1E"))] : [look.Extras[0], Scutes(6, 0.22f, Hex("8A4A1E"), -1.4f, 0.1f)],
            Paint = Formula((x, y) =>
            {
                // Horn plates, clear as honey, with clouds and rays of brown that come from their seams.
                var (seam, way, cell) = Cells(x * 1.7f, y * 2.3f + 0.45f, 0.85f, 3);
                var far = way.Length();
                // The noise is read by direction alone, so its value stays the same along a line
                // out from the middle of a plate, and that makes rays. The cell's own number moves
                // the reading place, so that neighbouring plates get different rays.
                var outward = way.Unit() * 2.4f;
                var ray = Blots(outward.X + 9, outward.Y + 60 * Contour.Noise(cell), 4);
                var cloud = Rough(x * 3.2f, y * 4, 12);
                var colour = Colour.Lerp(honey, amber, far * 2.6f);
                // The distance from the middle adds to the sum, so brown gathers towards the
                // seams. The darker bark below needs a higher sum and therefore stays within or
                // near these clouds.
                colour = colour.Over(Hex("B25A1E"), Maths.Between(0.42f, 0.62f, 0.55f * ray + 0.55f * cloud + 0.3f * far - 0.06f));
                colour = colour.Over(bark, Maths.Between(0.56f, 0.68f, 0.6f * ray + 0.5f * cloud + 0.36f * far - 0.1f));
                // Limits in falling order turn the blend round: full at a seam distance of 0.04 or
                // less, nothing from 0.08 on.
                colour = colour.Over(Hex("34150A"), Maths.Between(0.08f, 0.04f, seam));
                // The belly keeps its own colour.
                return colour with { A = Maths.Between(-0.2f, -0.17f, y + 0.03f * MathF.Sin(x * 7)) };
            }),
        };
    }

    private static SharkLook Firescale(SharkLook look)
    {
        // The grown shark gets ten stripes instead of nine, thorns and horns, and keeps its own
        // second extra. That extra is read in this case alone, so the young one needs no list of
        // that length.
        var isGrown = look.Is("tigerEvolved");
        return look with
        {
            Back = Hex("6E1A1C"),
            Spine = Hex("2A0A12"),
            Eye = Hex("FFE24A"),
            EyesGlow = true,
            Gloss = 0.8f,
            Extras =
            [
                Stripes(isGrown ? 10 : 9, Glow("FF4A14"), 96, 0.088f),
                Lifted(Stripes(isGrown ? 10 : 9, Glow("FFC22E"), 88, 0.046f)),
                Flames(Glow("FFE86A"), Glow("FF4A14"), 0.3f),
                .. isGrown ? (Action<SharkMaker>[])[look.Extras[1], Thorns(6, 0.34f, Hex("8A1E1A"), Glow("FFB52E"), 0.15f, 1.2f, 22, 0.25f, 0.9f),
                    HeadHorns(0.24f, Hex("2A0A12"), Glow("FF7A2E"), 0.1f, 0.8f, 0.2f)] : [],
            ],
            Paint = Formula((x, y) =>
            {
                // Embers between the scales.
                var (seam, _, cell) = Cells(x * 9, y * 11, 0.95f);
                // Strongest within 0.02 of a seam and gone at 0.10, with a strength for each cell
                // between a fifth and seven tenths. Below y = -0.1 it fades, and at -0.3 nothing
                // is left.
                return Hex("FF6A1E") with { A = Maths.Between(0.10f, 0.02f, seam) * (0.2f + 0.5f * Contour.Noise(cell)) * Maths.Between(-0.3f, -0.1f, y) };
            }),
        };
    }

    /// <summary>The same a little farther from the skin, over what lies there.</summary>
    private static Action<SharkMaker> Lifted(Action<SharkMaker> extra) => maker =>
    {
        // Lift belongs to the maker and is shared by the extras that run on it, so it must go back
        // after this one. It goes back to 0, not to its former value: the wrapper counts on
        // finding 0.
        maker.Lift = 0.008f;
        extra(maker);
        maker.Lift = 0;
    };

    /// <summary>
    /// The plain shark's extras are dropped altogether. look.Back is already the shop's colour, so
    /// the spine becomes 0.6 of that instead of the 0.52 from Of.
    /// </summary>
    private static SharkLook Scarfin(SharkLook look) => look with
    {
        Eye = Hex("FFB020"),
        Frown = 1.7f,
        Gloss = 0.5f,
        Spine = look.Back * 0.6f,
        Extras = [BattleScars()],
        Paint = Formula((x, y) =>
        {
            // Weathered hide, with scratches that never quite healed.
            var worn = Rough(x * 3, y * 4, 9);
            // Zero in the middle of every repeat, which gives slanting lines about 0.43 apart
            // along x, bent a little by noise.
            var scratch = MathF.Abs(Maths.Repeat(x * 2.3f + y * 1.5f + Blots(x, y, 3), 1) - 0.5f);
            // The first part draws the lines, and its second blend lets them through in patches
            // only, so they break off like real scratches. Together the parts reach at most 0.71,
            // so the hide shows through everywhere.
            return Hex("E8B8AC") with
            {
                A = 0.55f * Maths.Between(0.012f, 0.004f, scratch) * Maths.Between(0.5f, 0.62f, Rough(x * 2 + 9, y * 5, 4))
                + 0.16f * Maths.Between(0.5f, 0.75f, worn)
            };
        }),
    };

    private static SharkLook Tidewatch(SharkLook look)
    {
        // The gold line runs about y = -0.185, just where the water fades out between -0.17 and
        // -0.2, and so covers its lower end.
        var (gold, foam, deep) = (Hex("FFC23A"), Hex("8FE6F0"), Hex("0E3F66"));
        return look with
        {
            Eye = Hex("FFC23A"),
            Gloss = 1,
            Extras = [Spots(6, Glow("FFE07A"), 0.055f, 40, 44, -0.9f, 0.6f), BackRow(5, 0.15f, Hex("C98A1E"), Glow("FFD45A"), 0.09f, -1.5f, -0.5f)],
            Paint = Formula((x, y) =>
            {
                // Breakers roll along the flank below a line of gold, and curl over with white crests.
                var colour = Colour.Clear;
                for (var i = 0; i < 2; i++)
                {
                    // One wave is 2/3 of a unit long, and the second row is half a wave out of
                    // step with the first.
                    var t = Maths.Repeat(x * 1.5f + i * 0.5f, 1);
                    // The crest climbs slowly, then steeply, and drops back between t = 0.93 and
                    // 1. In the first row it is 0.12 at t = 0, about 0.27 at 0.9 and 0.12 again at
                    // 1, so there is no jump where the wave repeats.
                    var crest = 0.12f - i * 0.14f + 0.2f * MathF.Pow(t, 2.6f) * Maths.Between(1, 0.93f, t);
                    var under = crest - y;
                    // The second row lies 0.14 lower and is painted over the first.
                    colour = colour.Over(i == 0 ? Hex("2FA3C4") : deep, Inside(-under) * Maths.Between(-0.2f, -0.17f, y));
                    // Foam thickens towards the curl: its half width grows from 0.014 to 0.044
                    // over the wave.
                    colour = colour.Over(foam, Inside(MathF.Abs(under - 0.012f) - 0.014f - 0.03f * t * t));
                }
                // The alpha is set anew, so the gold line has to be counted a second time here, or
                // it would vanish where no water lies. The smaller of the sum and OnTrunk keeps
                // the result at 1 or less and off the fins.
                return colour.Over(gold, Inside(MathF.Abs(y + 0.185f - 0.02f * MathF.Sin(x * 6)) - 0.022f)) with
                {
                    A = MathF.Min(colour.A + Inside(MathF.Abs(y + 0.185f - 0.02f * MathF.Sin(x * 6)) - 0.022f), OnTrunk(x, y))
                };
            }),
        };
    }

    /// <summary>
    /// Drawings count y downwards, while formulas count it upwards, and they use far larger
    /// numbers: this mask spans x = 92 to 184 and lies over the eyes, which SharkShape puts at
    /// 1.37.
    /// </summary>
    private static SharkLook Darkalodon(SharkLook look) => look with
    {
        Spine = Hex("151028"),
        Eye = Hex("FFFFFF"),
        EyeWhite = Hex("FFF6C8"),
        EyesGlow = true,
        EyeSize = 0.85f,
        Gloss = 1,
        Extras = [BackRow(7, 0.2f, Hex("241C44"), Glow("FF3D6E"), 0.1f, -1.6f, -0.5f), Lines(Glow("FF3D6E"), 0.018f, 100, -1.5f, 0.3f)],
        Paint = Drawing((canvas, brush) =>
        {
            // The mask over the eyes.
            Fill(canvas, brush, "M104 -34C130 -46 160 -40 184 -22L176 -8C160 -2 148 -6 138 -4C124 -2 112 -6 92 -2C100 -12 102 -24 104 -34Z", "FF3D6E");
        }),
    };

    /// <summary>A thin line of light along the flank.</summary>
    private static Action<SharkMaker> Lines(Colour colour, float width, float degrees, float from, float to) => maker =>
        maker.BothSides(side => maker.Band(side, maker.Look.Detail == 2 ? 10 : 5,
            t => (Maths.LerpFree(to, from, t), degrees - 8 * MathF.Sin(t * 5)), t => width * (1.05f - t), colour, 0.01f));

    private static SharkLook BigSkin(SharkLook look)
    {
        // The shop's colours are handed to the folds, so the rolls of skin match the body. The
        // second and third extras of the plain shark are kept and the first is dropped, so the
        // list must hold at least three.
        var (above, below) = (look.Back, look.Belly);
        return look with
        {
            Gloss = 0.25f,
            Spine = look.Back * 0.78f,
            Frown = 0.2f,
            Extras = [look.Extras[1], look.Extras[2],
                Folds(above * 1.04f, below, (0.62f, 0.36f, 0.10f), (0.26f, 0.3f, 0.07f), (-0.62f, 0.4f, 0.08f), (-1.08f, 0.38f, 0.12f), (-1.46f, 0.3f, 0.11f))],
            Paint = Drawing((canvas, brush) =>
            {
                // A patch, buttons down the front, and creases.
                foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-22, -34), (4, -12), (10, -42), (-66, -20), (88, -40), (122, -34), (-104, -12)])
                    Fill(canvas, brush, Circle(x, y, 8), "E0408A");
                Fill(canvas, brush, "M-26 -2L10 -8L14 24L-20 28Z", "7FD3E8");
                // The same outline as the patch, in dashes of 6 with gaps of 6, makes the
                // stitches. Change both paths together.
                Stroke(canvas, brush, "M-26 -2L10 -8L14 24L-20 28Z", "FFFFFF", 2.4f, 6);
                // Five creases, each 13 lower than the one before and a little farther back: the
                // first starts at (96, -30), the last at (72, 22).
                for (var i = 0; i < 5; i++)
                    Stroke(canvas, brush, $"M{96 - i * 6} {-30 + i * 13}C{88 - i * 5} {-24 + i * 13} {84 - i * 5} {-22 + i * 13} {76 - i * 5} {-24 + i * 13}",
                        "A85A2A", 2);
            }),
        };
    }

    private static SharkLook Lobster(SharkLook look)
    {
        var (shell, seam, spark) = (look.Back, Hex("7A1018"), Hex("FFB48A"));
        // The grown one gets 17 spikes instead of 13, larger pincers and a pair of horns.
        var isGrown = look.Is("mosasaurEvolved");
        return look with
        {
            Spine = Hex("A81C1E"),
            Eye = Hex("2A1A1A"),
            EyeWhite = Hex("FFE8C8"),
            EyeSize = look.EyeSize * 1.25f,
            Gloss = 1,
            Extras = [BackRow(isGrown ? 17 : 13, isGrown ? 0.24f : 0.16f, Hex("C22A20"), Hex("FFC08A"), 0.1f, -1.9f, 1.1f, 0.5f),
                Pincers(isGrown ? 1.25f : 1.1f, Hex("F0422A"), Hex("FFB07A")),
                Antennae(1.7f, 0.72f, Hex("FF5A3A"), radius: 0.045f), .. isGrown ? (Action<SharkMaker>[])[HeadHorns(0.4f, Hex("B0241E"), Hex("FFC08A"))] : []],
            Paint = Formula((x, y) =>
            {
                // Rings of the shell overlap towards the tail.
                var ring = Maths.Repeat((x + 0.5f * y * y) / 0.3f, 1);
                // Rings show in full behind x = 0.6 and not at all in front of 0.8, which leaves
                // the head smooth.
                var isTail = Maths.Between(0.8f, 0.6f, x);
                // Within a ring the value rises from 0 at the tail side to 1 at the head side. The
                // cube keeps the light tone close to the front end, where it meets the dark seam
                // of the next ring and seems to overlap it.
                var colour = Colour.Lerp(shell, Hex("FF7A4E"), 0.75f * MathF.Pow(ring, 3) * isTail);
                colour = colour.Over(seam, isTail * Maths.Between(0.13f, 0.05f, ring));
                var (near, way, cell) = Cells(x * 8, y * 9, 0.3f);
                // Only cells with a number above 0.62 carry a spot, so the spots look scattered
                // and not like a grid.
                if (Contour.Noise(cell) > 0.62f && near > 0) colour = colour.Over(spark, 0.8f * Inside(way.Length() - 0.16f, 0.1f));
                return colour with { A = Maths.Between(-0.3f, -0.2f, y) };
            }),
        };
    }

    private static SharkLook Martian(SharkLook look)
    {
        var (rust, dust, shade) = (Hex("C9502E"), Hex("F0A06A"), Hex("6E2018"));
        // Decides the number and size of the spikes along the back, and whether there are glowing
        // spots.
        var isGrown = look.Is("xenoEvolved");
        return look with
        {
            Spine = Hex("7A2A1E"),
            Eye = Hex("5CFF6A"),
            EyeWhite = Hex("C8FFC0"),
            EyesGlow = true,
            EyeSize = look.EyeSize * 1.5f,
            Gloss = 0.5f,
            Gums = Hex("2A9A5A"),
            Tongue = Hex("7CFF9A"),
            Extras = [BackRow(isGrown ? 11 : 9, isGrown ? 0.62f : 0.5f, Hex("8A2E1E"), Glow("5CFF7A"), 0.07f, -1.6f, 0.6f, 0.9f, 0.9f),
                Antennae(0.35f, 0.62f, Hex("3AC86A"), Hex("9CFF8A"), 1.2f, 0.04f),
                .. isGrown ? (Action<SharkMaker>[])[Spots(14, Glow("7CFF8A"), 0.05f, 20, 80)] : []],
            Paint = Formula((x, y) =>
            {
                // Bands of dust, and craters with a lit and a dark rim.
                var colour = Colour.Lerp(rust, dust, Rough(x * 1.2f, y * 6 + 2 * Blots(x * 2, y * 2), 2) * 1.5f - 0.45f);
                // Large, frequent craters come first and then small ones on a finer grid, so a
                // small crater can lie inside a large one.
                foreach (var (scale, share, seed) in (ReadOnlySpan<(float, float, int)>)[(2.1f, 0.75f, 1), (5.2f, 0.5f, 30)])
                {
                    var (_, way, cell) = Cells(x * scale, y * scale, 0.35f, seed);
                    // Adding to the cell's number gives further random values for the same cell: 9
                    // decides whether there is a crater, 2 how large it is.
                    if (Contour.Noise(cell + 9) > share) continue;
                    var (far, size) = (way.Length(), 0.2f + 0.14f * Contour.Noise(cell + 2));
                    // The floor is darkest where way.Y is negative, while the rim below is bright
                    // where it is positive. These opposite sides make the crater look hollow; turn
                    // both or neither.
                    colour = colour.Over(shade, 0.7f * Inside(far - size, 0.04f) * (0.55f + 0.45f * Maths.Between(-size, size, -way.Y)));
                    colour = colour.Over(Hex("FFD0A0"), 0.85f * Inside(MathF.Abs(far - size) - 0.035f, 0.03f) * Maths.Between(-0.1f, 0.2f, way.Y));
                }
                return colour;
            }),
        };
    }

    private static SharkLook Tattooed(SharkLook look) => look with
    {
        Spine = Hex("A9825A"),
        Eye = Hex("2F6FA8"),
        Gloss = 0.5f,
        Extras = [],
        Paint = Drawing(static (canvas, brush) =>
        {
            const string ink = "17406B", red = "C8322E";
            // Both helpers stand inside the static lambda because they need its canvas and brush.
            // The two colours are constants, so they can serve as default values here.
            void Pen(string path, float wide = 3.4f, string colour = ink) => Stroke(canvas, brush, path, colour, wide);
            void Brush(string path, string colour = ink) => Fill(canvas, brush, path, colour);
            // A ship under full sail.
            Brush("M-34 -2L42 -2C38 12 30 16 22 16L-16 16C-26 14 -32 8 -34 -2Z");
            // Masts come before the sails, which then cover them.
            Pen("M-14 -2V-50M8 -2V-56M28 -2V-44", 3);
            Brush("M-10 -46C0 -40 0 -30 -10 -24L-28 -22C-20 -30 -20 -38 -10 -46Z", red);
            Brush("M12 -52C24 -44 24 -32 12 -24L-4 -22C4 -32 4 -42 12 -52Z", red);
            Brush("M-10 -20C0 -16 0 -10 -10 -6L-28 -5C-20 -10 -20 -16 -10 -20Z", red);
            Brush("M12 -20C24 -16 24 -10 12 -6L-4 -5C4 -10 4 -16 12 -20Z", red);
            Brush("M32 -40C42 -32 42 -16 32 -7L20 -6C26 -16 26 -30 32 -40Z", red);
            // Waves below it.
            for (var i = 0; i < 7; i++) Pen($"M{-52 + i * 16} 26c4 -9 10 -9 11 -3c0 5 -6 4 -5 0", 2.8f);
            // An anchor on the cheek side, a heart, a star of the winds, a swallow.
            Pen("M80 -34V18M68 -20H92M60 2C62 16 72 20 80 20C88 20 98 16 100 2M56 8L60 0L67 6M93 6L100 0L104 8", 4.6f);
            // The ring has radius 6 about y = -40, so it ends at -34, just where the shaft begins.
            Pen(Circle(80, -40, 6), 3.6f);
            Brush("M-78 -30C-86 -44 -104 -36 -98 -22C-94 -12 -84 -6 -78 0C-72 -6 -62 -12 -58 -22C-52 -36 -70 -44 -78 -30Z", red);
            // The outline repeats the path of the red heart and must change with it. The arrow
            // comes after both and so lies on top.
            Pen("M-78 -30C-86 -44 -104 -36 -98 -22C-94 -12 -84 -6 -78 0C-72 -6 -62 -12 -58 -22C-52 -36 -70 -44 -78 -30Z", 2.6f);
            Pen("M-112 -8L-46 -34M-46 -34L-56 -36M-46 -34L-50 -24M-112 -8L-108 -16M-112 -8L-104 -4", 3.4f);
            Brush("M170 -38L173 -27L184 -24L173 -21L170 -10L167 -21L156 -24L167 -27Z");
            // The points of the star reach 14 from its middle, so they stick out beyond this ring
            // of radius 9.
            Pen(Circle(170, -24, 9), 2);
            Brush("M-128 -12C-138 -18 -146 -16 -152 -20C-146 -10 -140 -6 -134 -4C-140 2 -148 4 -154 4C-142 8 -130 4 -124 -4C-118 -6 -116 -10 -112 -10C-118 -14 -124 -16 -128 -12Z");
            // Rope along the belly.
            for (var i = 0; i < 32; i++) Pen($"M{-150 + i * 9} 40l7 -6", 3.2f);
        }),
    };

    /// <summary>
    /// The third extra of the plain shark is kept behind the new kites, so its list must have three
    /// entries or more.
    /// </summary>
    private static SharkLook Stegosaur(SharkLook look) => look with
    {
        Spine = Hex("1F5A48"),
        Eye = Hex("FFD23C"),
        Extras = [Kites(13, 0.74f, Hex("FFB04A"), Hex("D9481E"), Hex("FFF0C8")), look.Extras[2]],
        Paint = Formula((x, y) =>
        {
            var (seam, _, cell) = Cells(x * 7, y * 8, 0.6f);
            var tone = Hex(Contour.Noise(cell) > 0.8f ? "8FD06A" : "2E7A56");
            // Scales are clear at the seams and reach full strength 0.12 away from them, so the
            // back's own colour draws the net between them. They fade out from y = 0 down to
            // -0.25.
            return tone with { A = (0.25f + 0.35f * Contour.Noise(cell + 3)) * Maths.Between(0.02f, 0.12f, seam) * Maths.Between(-0.25f, 0, y) };
        }),
    };

    private static SharkLook Candy(SharkLook look) => look with
    {
        Spine = Hex("FF5FB0"),
        Eye = Hex("8A4AE0"),
        EyeSize = 1.7f,
        Frown = 0,
        Gloss = 1,
        Extras = [Bow(0.98f, 0.5f, Hex("FF2E7E"), Hex("FFE24A")), Bow(-1.3f, 0.4f, Hex("8A4AE0"), Hex("FFE24A"), 0.2f),
            Feelers(1.1f, 30, 0.95f, 0.035f, Hex("FFB8DC"), Hex("FFF08A"), new Vector3(-0.9f, 0.75f, 0.35f))],
        Paint = Formula((x, y) =>
        {
            // Sprinkles above, and a stick of candy below.
            var twist = Maths.Repeat(x * 2.4f + y * 3.2f, 1);
            // Pink takes the middle half of each repeat and white the rest, so the stripes are
            // equally wide.
            var candy = Colour.Lerp(Hex("FFFFFF"), Hex("FF3D9A"), Inside(MathF.Abs(twist - 0.5f) - 0.25f, 0.03f));
            var colour = Colour.Clear;
            var (_, way, cell) = Cells(x * 3.4f, y * 3.8f, 0.6f, 4);
            // Half a turn is enough, since a sprinkle looks the same from both ends.
            var turn = Contour.Noise(cell) * MathF.PI;
            var (s, c) = MathF.SinCos(turn);
            var (along, across) = (way.X * c + way.Y * s, way.Y * c - way.X * s);
            // Distance to a short line: along it, the first 0.17 to each side count as 0. With the
            // radius of 0.09 below, this gives a rod with round ends, 0.52 long and 0.18 thick.
            var off = new Vector2(MathF.Max(0, MathF.Abs(along) - 0.17f), across).Length();
            string[] tones = ["FFFFFF", "5CE0FF", "FFE24A", "A86BFF", "7CF0A8"];
            // The factor stays just below 5 so that the highest noise of 1 still gives 4, the last
            // of the five tones.
            colour = colour.Over(Hex(tones[(int)(Contour.Noise(cell + 1) * 4.99f)]), Inside(off - 0.09f, 0.04f));
            // The two patterns part at y = -0.07. The candy starts from nothing there, is full
            // from -0.09 to -0.25 and ends at -0.27, above the belly.
            return y > -0.07f ? colour : candy with { A = Maths.Between(-0.07f, -0.09f, y) * Maths.Between(-0.27f, -0.25f, y) };
        }),
    };

    private static SharkLook Reactor(SharkLook look)
    {
        var isGrown = look.Is("vizizaderEvolved");
        return look with
        {
            Spine = Hex("B0780A"),
            Eye = Hex("A8FF3A"),
            EyeWhite = Hex("E8FFB0"),
            EyesGlow = true,
            Gloss = 0.7f,
            Extras = [look.Extras[0], BackRow(isGrown ? 10 : 9, isGrown ? 0.86f : 0.72f, Hex("2E7A2A"), Glow("B6FF3A"), 0.21f, -1.8f, 0.9f, 0.25f, 0.2f),
                Cracks(isGrown ? 9 : 6, Hex("9CFF2E"), 0.024f),
                .. isGrown ? (Action<SharkMaker>[])[HeadHorns(0.42f, Hex("1C1C1C"), Glow("B6FF3A"))] : []],
            Paint = Drawing((canvas, brush) =>
            {
                // Tape of black and yellow along the flank, and the sign that everybody knows.
                canvas.Save();
                // Cuts the slanting bars to one strip. The restore below must come before the
                // sign: that lies above the strip, between y = -41 and 5, and would be cut away
                // entirely.
                canvas.ClipRect(new SKRect(-210, 8, 88, 26));
                // Bars 9 wide stand 18 apart. Only the black is painted; the gaps show the colour
                // of the skin below.
                for (var i = -24; i < 12; i++) Fill(canvas, brush, $"M{i * 18} 8h9l-12 18h-9Z", "1A1A1A");
                canvas.Restore();
                // The yellow disc is 3 smaller, which leaves a black rim.
                Fill(canvas, brush, Circle(2, -18, 23), "1A1A1A");
                Fill(canvas, brush, Circle(2, -18, 20), "FFE02E");
                for (var i = 0; i < 3; i++)
                {
                    // One blade is drawn three times, turned about the middle of the sign. Without
                    // save and restore the turns would add up to 0, 120 and 360 degrees, and the
                    // third blade would cover the first.
                    canvas.Save();
                    canvas.RotateDegrees(i * 120, 2, -18);
                    Fill(canvas, brush, "M-1.5 -12.2L-7 -2.7A17.5 17.5 0 0 0 11 -2.7L5.5 -12.2A7 7 0 0 1 -1.5 -12.2Z", "1A1A1A");
                    canvas.Restore();
                }
                Fill(canvas, brush, Circle(2, -18, 4.2f), "1A1A1A");
            }),
        };
    }

    private static SharkLook Harlequin(SharkLook look)
    {
        var (red, cream, night, gold) = (Hex("E8344E"), Hex("FFF2D6"), Hex("3A2F66"), Hex("FFC93A"));
        var lure = Feelers(1.3f, 0, 0.8f, 0.04f, red, Hex("FFE24A"), new Vector3(0.75f, 1, 0), true);
        return look with
        {
            Spine = Hex("8A1830"),
            Eye = Hex("FFE24A"),
            EyeWhite = Hex("2A1038"),
            Gloss = 0.9f,
            Extras = [lure, FoolsCap(0.9f, red, Hex("5A4AB0"), gold), Ruff(0.58f, 0.17f, Hex("FFFFFF"), Hex("E8344E")),
                .. look.Is("abysvaderEdulved") ? (Action<SharkMaker>[])[BackRow(10, 0.34f, night, Glow("FF4A5A"), 0.07f, -1.7f, 0.3f, 0.9f, 0.8f)] : []],
            Paint = Formula((x, y) =>
            {
                if (x > 0.7f) return Face(x, y);
                var (u, v) = (x / 0.42f, y / 0.5f);
                // Sums and differences of u and v turn the square grid into diamonds, each 0.42
                // long and 0.5 high.
                var (p, q) = (u + v, u - v);
                var (i, j) = ((int)MathF.Floor(p), (int)MathF.Floor(q));
                // Distance to the nearest of the four sides, 0 on the line and 0.5 in the middle,
                // used for the gold piping.
                var edge = MathF.Min(MathF.Min(p - i, i + 1 - p), MathF.Min(q - j, j + 1 - q));
                // Rows of red alternate with rows where cream and night take turns: i = 2, j = 1
                // is cream, i = 1, j = 2 is night. The bit test also works for the negative
                // numbers towards the tail, where a remainder could be -1.
                var colour = ((i + j) & 1) == 0 ? red : (i & 1) == 0 ? cream : night;
                return colour.Over(gold, Inside(edge - 0.045f, 0.03f));
            }),
        };

        // A white face with a painted grin that is wider than the mouth, and a tear.
        Colour Face(float x, float y)
        {
            var colour = cream;
            // Below 0 inside a diamond 0.13 to each side and 0.36 up and down, which makes the eye
            // and its tear in one shape.
            var eye = MathF.Abs(x - 1.4f) / 0.13f + MathF.Abs(y - 0.16f) / 0.36f - 1;
            colour = colour.Over(night, Inside(eye, 0.06f));
            // The curve is lowest at x = 1.05 with y = -0.20 and rises both ways, to about 0.31 at
            // the nose. MathF.Max keeps the base of each power from going negative, which would
            // give NaN.
            var grin = y - (-0.20f + 0.55f * MathF.Pow(MathF.Max(0, x - 1.05f), 1.4f) + 0.5f * MathF.Pow(MathF.Max(0, 1.05f - x), 1.5f));
            // The line tapers to nothing between x = 0.95 and 0.72, before the diamonds begin.
            return colour.Over(red, Inside(MathF.Abs(grin) - 0.045f * Maths.Between(0.72f, 0.95f, x), 0.012f));
        }
    }

    /// <summary>
    /// Back, belly and fin tips of the shop are replaced here; Pattern still has the shop's fin
    /// colour. The first extra stays first, so the plain shark must have one.
    /// </summary>
    private static SharkLook Mossy(SharkLook look) => look with
    {
        // Below its coat it is the shark that it was.
        Back = Hex("B8443A"),
        Spine = Hex("5A1A30"),
        Belly = Hex("F0D0A0"),
        Eye = Hex("FFD84A"),
        FinTips = Hex("5E9A3A"),
        Gloss = 0.35f,
        Extras = [look.Extras[0], HangingWeed(15, 0.46f, Hex("3F7A34"), Hex("A6D04A")), Leaves(16, 0.3f, Hex("7FC24A"), Hex("D0E06A")),
            Thorns(5, 0.12f, Hex("E8DCC0"), Hex("8A7A62"), 0.09f, 0.2f, 60, -0.9f, 1.0f)],
        Paint = Formula((x, y) =>
        {
            // It grows thickest on the back, and hangs down in tongues.
            var hem = -0.12f + 0.24f * (Rough(x * 4.2f, 3, 6) - 0.5f) - 0.1f * MathF.Abs(MathF.Sin(x * 7));
            var tuft = Rough(x * 9, y * 12, 2);
            var colour = Colour.Lerp(Hex("2F5E2C"), Hex("8FC24A"), tuft * 1.5f - 0.2f);
            colour = colour.Over(Hex("D6E88A"), 0.8f * Maths.Between(0.66f, 0.74f, Rough(x * 14, y * 16, 8)));
            // Darkens the lowest 0.05 of the coat, so that its edge seems to stand off from the
            // hide.
            colour = colour.Over(Hex("1F4422"), Maths.Between(0.05f, 0, y - hem));
            // Only points above the hem are covered. The hem depends on x alone and lies between
            // about -0.34 and 0.
            return colour with { A = Inside(hem - y, 0.012f) };
        }),
    };

    private static SharkLook Crocodile(SharkLook look)
    {
        var (hide, gold, dark) = (Hex("54803A"), Hex("FFC93A"), Hex("2A4A22"));
        return look with
        {
            Spine = Hex("2F4F24"),
            Belly = Hex("FFD45A"),
            Eye = Hex("FFD23C"),
            EyeWhite = Hex("FFF6C0"),
            FinTips = Hex("F0B429"),
            Gloss = 0.9f,
            Extras = [look.Extras[0], Horn(1.15f, 0.10f, Hex("FFF0B0"), Hex("F0A81E"), 1.72f, 0.42f, false),
                BackRow(15, 0.3f, Hex("4A7032"), Hex("FFD45A"), 0.13f, -1.85f, 1.0f, 0.3f, 0.5f),
                maker => maker.BothSides(side => { for (var i = 0; i < 11; i++) Dome(maker, 0.85f - i * 0.2f, 26, side, 0.1f, Hex("5E8A3E")); }),
                HeadHorns(0.45f, Hex("4A7032"), Hex("FFD45A"))],
            Paint = Formula((x, y) =>
            {
                // Scutes in rows, lit from above; gold shines through between them.
                var row = MathF.Floor((y + 1.02f) / 0.17f);
                // Every second row moves by half a scute, like bricks. At y = 0.1 the row is 6 and
                // stays; at y = 0.2 it is 7 and moves.
                var shift = x / 0.25f + 0.5f * (row % 2);
                var (u, v) = (Maths.Repeat(shift, 1) - 0.5f, Maths.Repeat((y + 1.02f) / 0.17f, 1) - 0.5f);
                // Measures from the middle in the shape of a rounded square: 0.5 at the middle of
                // a side, about 0.62 in a corner. The gold starts at 0.44 and is therefore widest
                // where corners meet.
                var edge = MathF.Pow(MathF.Pow(MathF.Abs(u), 3.2f) + MathF.Pow(MathF.Abs(v), 3.2f), 1 / 3.2f);
                // A row has far fewer than 61 scutes along the body, so no two scutes share a
                // number, and 500 keeps it positive.
                var tone = Contour.Noise((int)row * 61 + (int)MathF.Floor(shift) + 500);
                // The upper part of a scute, where v is positive, moves towards the lighter hide,
                // and the lower part towards the dark.
                var colour = Colour.Lerp(hide, dark, 0.15f + 0.5f * tone - 0.7f * v);
                colour = colour.Over(Hex("9CC458"), 0.6f * Maths.Between(0.2f, 0.05f, new Vector2(u * 0.8f + 0.05f, v - 0.14f).Length()));
                colour = colour.Over(dark, Maths.Between(0.36f, 0.42f, edge)).Over(gold, Maths.Between(0.44f, 0.47f, edge));
                return colour with { A = Maths.Between(-0.2f, -0.17f, y) * OnTrunk(x, y) };
            }),
        };
    }

    /// <summary>Its colours are the player's own.</summary>
    private static SharkLook Painter(SharkLook look) => look with
    {
        Back = Colour.White,
        Spine = Colour.White * 0.6f,
        Belly = Colour.White,
        FinTips = Colour.White,
        Pattern = Colour.White,
        Extras = [Splashes()],
    };

    /// <summary>1 on the trunk, 0 on the fins that stand out of it: those keep their own colours.</summary>
    private static float OnTrunk(float x, float y) =>
        Maths.Between(-1.95f, -1.8f, x) * Maths.Between(0.72f, 0.64f, y + 0.28f * MathF.Max(0, -0.4f - x)) * Maths.Between(-0.7f, -0.62f, y);

    // ---- the pen

    private static string Circle(float x, float y, float r) => FormattableString.Invariant($"M{x - r} {y}a{r} {r} 0 1 0 {2 * r} 0a{r} {r} 0 1 0 {-2 * r} 0Z");

    /// <summary>
    /// The brush is shared by all strokes of a drawing, so the style is set anew each time. Dashes
    /// need no reset here, because Stroke clears them before it returns.
    /// </summary>
    private static void Fill(SKCanvas canvas, SKPaint brush, string path, string colour)
    {
        brush.Style = SKPaintStyle.Fill;
        Draw(canvas, brush, path, colour);
    }

    private static void Stroke(SKCanvas canvas, SKPaint brush, string path, string colour, float wide, float dash = 0)
    {
        (brush.Style, brush.StrokeWidth) = (SKPaintStyle.Stroke, wide);
        // Without a dash length this stays null, which means a solid line, and using accepts null.
        using var dashes = dash > 0 ? SKPathEffect.CreateDash([dash, dash], 0) : null;
        brush.PathEffect = dashes;
        Draw(canvas, brush, path, colour);
        // Must come before the method ends: the effect is disposed there, and the shared brush
        // would go on pointing to it.
        brush.PathEffect = null;
    }

    private static void Draw(SKCanvas canvas, SKPaint brush, string path, string colour)
    {
        // A path that cannot be parsed gives null and makes DrawPath throw, so a slip in the text
        // shows as soon as the skin is drawn. Colours come without the number sign, which is put
        // in front here.
        using var line = SKPath.ParseSvgPathData(path);
        brush.Color = SKColor.Parse("#" + colour);
        canvas.DrawPath(line, brush);
    }
}
