/*
 * Describes the odder sharks, each as a property that builds a fresh look whenever it is read. The
 * table of player sharks reads them once and files them under their Name, while the table of
 * enemies copies Horror, Ice, Robo and Pyro again with its own changes. Values left out stay at
 * the reef shark's defaults, and the Extras run in the order written.
 */
using static SharkTide.Content.SharkExtras;

namespace SharkTide.Content;

/// <summary>The jokers of the collection.</summary>
public static partial class SharkLooks
{
    /// <summary>
    /// Two enemies are made from this build, one in these colours and one with a new back, spine
    /// and fin tips. The colours given to Bolts and Thorns are fixed here, so recolouring a copy
    /// leaves them as they are.
    /// </summary>
    private static SharkLook Horror => new()
    {
        Name = "horror", Length = 2.5f, Height = 1.05f, Width = 1.08f, HeadHeight = 1.12f, Snout = 0.86f, SnoutWidth = 1.35f, Jaw = 1.15f, Brow = 2, Roundness = 0.8f, Gloss = 0.35f,
        Teeth = 1.25f, EyeSize = 1.0f, Frown = 1.1f, Back = Hex("7FB04E"), Spine = Hex("3F6B3A"), Belly = Hex("D9E3B0"), FinTips = Hex("2C3F2E"), Eye = Hex("E0342A"), EyeWhite = Hex("FFF2A8"), Gums = Hex("8A3A6E"), Tongue = Hex("A05AB0"),
        Extras = [Stitches(0.9f, 8, 95), Stitches(-0.35f, 5, 120), Stitches(-1.1f, 5, 110), Bolts(0.52f, 72, 0.085f, Hex("C2CAD2")), Thorns(9, 0.13f, Hex("1B1B24"), Hex("1B1B24"), 0.05f, 1.1f, 30, 0.95f, 1.3f)],
    };

    /// <summary>
    /// Gloss is at the top of its range of 0 to 1. The enemy copy keeps the body colours and both
    /// sets of thorns, but its blue eyes and pale eye whites are overwritten.
    /// </summary>
    private static SharkLook Ice => new()
    {
        Name = "ice", Length = 2, Height = 1.02f, Snout = 0.98f, Dorsal = 1.05f, Back = Hex("8FDCF7"), Spine = Hex("4BA6E0"), Belly = Hex("FFFFFF"), FinTips = Hex("EAFBFF"), Eye = Hex("2A8CFF"), EyeWhite = Hex("E8FAFF"), Gums = Hex("5A8FE0"), Throat = Hex("12305E"), Tongue = Hex("9AD0FF"), Gloss = 1,
        Extras = [Thorns(15, 0.26f, Hex("BDEFFF"), Hex("FFFFFF"), 0.06f, 0.5f, 55), Thorns(6, 0.13f, Hex("DDF8FF"), Hex("FFFFFF"), 0.03f, -0.1f, 20, 1.1f, 1.6f), Spots(10, Hex("E4FAFF"), 0.05f)],
    };

    /// <summary>
    /// The four large plates leave gaps of 0.07 between their ranges, and the narrow one from 0.485
    /// to 0.545 fits in the gap from 0.48 to 0.55 with 0.005 to spare on each side. Move one of
    /// these ranges and its neighbours must move too, or they overlap.
    /// </summary>
    private static SharkLook Robo => new()
    {
        Name = "robo", Length = 2.5f, Height = 1.04f, Width = 1.02f, HeadHeight = 1.06f, Snout = 0.94f, SnoutWidth = 1.3f, Roundness = 0.62f, Brow = 0.8f, Jaw = 1.1f, Gloss = 1,
        Dorsal = 0.85f, DorsalSweep = 0.6f, Pectoral = 0.85f, TailUp = 0.75f, TailDown = 0.9f, SmallFins = 0.5f, EyeSize = 0.95f, EyesGlow = true, Frown = 1.5f, Teeth = 1.2f,
        Back = Hex("C9D3DC"), Spine = Hex("8896A6"), Belly = Hex("5B6878"), FinTips = Hex("F2A51E"), Eye = Hex("FF2E2E"), EyeWhite = Hex("2A323C"), Gums = Hex("3C4654"), Throat = Hex("0E1218"), Tongue = Hex("F2A51E"), Tooth = Hex("E8F0F6"),
        Extras = [Plates(Hex("E3EAF0"), Hex("5B6878"), 86, (0.55f, 0.98f), (0.0f, 0.48f), (-0.55f, -0.07f), (-1.05f, -0.62f)), Plates(Hex("F2A51E"), Hex("A0600A"), 88, (0.485f, 0.545f)), Bolts(0.9f, 70, 0.035f, Hex("5B6878"), 7, 0.28f)],
    };

    /// <summary>
    /// The enemy copy lowers Frown from 1.7 to 1.1 and raises Teeth from 1.2 to 1.5, but keeps
    /// EyesGlow, the flames and the cracks.
    /// </summary>
    private static SharkLook Pyro => new()
    {
        Name = "pyro", Length = 2.5f, Height = 1.04f, Jaw = 1.08f, Brow = 1.6f, Dorsal = 0.7f, Frown = 1.7f, Teeth = 1.2f, Gloss = 0.3f, EyesGlow = true,
        Back = Hex("5A2320"), Spine = Hex("230C10"), Belly = Hex("FF9A2A"), FinTips = Hex("FF6A1A"), Eye = Hex("FF3A10"), EyeWhite = Hex("FFE95A"), Gums = Hex("FF7A1E"), Throat = Hex("FFC23A"), Tongue = Hex("FFE45A"), Tooth = Hex("2A1012"),
        Extras = [Flames(Hex("FFE95A"), Hex("FF4A10"), 0.42f), Cracks(12, Hex("FFB02A"), 0.028f)],
    };

    /// <summary>
    /// Roundness 0.3 is the value for nearly a box, and the wide, short snout goes with it. Raising
    /// Roundness alone would round the body while the snout stays 1.9 times as wide.
    /// </summary>
    private static SharkLook Box => new()
    {
        Name = "box", Length = 1.5f, Height = 1.12f, Width = 1.12f, HeadHeight = 1.05f, HeadWidth = 1.05f, Snout = 0.72f, SnoutWidth = 1.9f, Jaw = 1, Brow = 0, Roundness = 0.3f, Gloss = 0.1f, TailRoot = 1.7f,
        Teeth = 1.2f, EyeSize = 1.25f, Frown = 0.5f, Back = Hex("D7A05E"), Spine = Hex("C08A4A"), Belly = Hex("E9BE82"), FinTips = Hex("B07A3C"), Eye = Hex("3A3A3A"), Gums = Hex("B56A3A"), Throat = Hex("3E2414"), Tongue = Hex("E05A5A"),
        Extras = [Tape(Hex("F3E3B8")), Stitches(0.3f, 20, 85)],
    };

    /// <summary>
    /// AsBaby scales the body but passes Extras on as they are, so a baby of this shark keeps the
    /// same Horn arguments while its dorsal factor falls from 0.35 to 0.2625.
    /// </summary>
    private static SharkLook Narwhal => new()
    {
        Name = "narwhal", Length = 2, Height = 1.1f, Width = 1.12f, HeadHeight = 1.12f, Snout = 0.72f, SnoutWidth = 1.45f, Jaw = 0.95f, Brow = 0.3f, Dorsal = 0.35f, Pectoral = 0.72f, TailUp = 0.75f, TailDown = 1.25f, SmallFins = 0.4f,
        Teeth = 0.8f, EyeSize = 1.25f, Frown = 0.2f, Back = Hex("7FA9C9"), Spine = Hex("4A6F96"), Belly = Hex("F4FAFF"), FinTips = Hex("39587C"), Eye = Hex("4AA0FF"),
        Extras = [Horn(1.5f, 0.075f, Hex("FFF6DA"), Hex("D0A860"), 1.7f, 0.22f), Spots(22, Hex("DCEBF7"), 0.045f, 8, 80)],
    };

    /// <summary>
    /// The eyes glow although both eye colours are dark, because EyesGlow is a switch of its own
    /// and does not follow from the colours.
    /// </summary>
    private static SharkLook Ghost => new()
    {
        Name = "ghost", Length = 2.5f, Height = 0.96f, HeadHeight = 1.08f, Snout = 0.9f, Jaw = 1.15f, Brow = 1.8f, TailLength = 1.15f, Dorsal = 1.1f, DorsalSweep = 1.6f, Pectoral = 1.3f, TailUp = 1.25f, TailDown = 1.3f, EyeSize = 1.3f, EyesGlow = true, Frown = 0.9f,
        Teeth = 1.15f, Back = Hex("BFF5F0"), Spine = Hex("7FD3E3"), Belly = Hex("F2FFFF"), FinTips = Hex("5FB6E0"), Eye = Hex("17324A"), EyeWhite = Hex("0E1C2C"), Gums = Hex("4AA0C0"), Throat = Hex("0E2A40"), Tongue = Hex("9AF0F0"), Gloss = 0.9f,
        Extras = [Flames(Hex("E8FFFF"), Hex("8FE0F0"), 0.34f), Thorns(8, 0.3f, Hex("BFF5F0"), Hex("7FD3E3"), 0.05f, 2.5f, 110, -1.6f, -0.2f)],
    };

    /// <summary>
    /// With Dorsal at 0, BackRow supplies what stands on the back. Both Stripes calls pass their
    /// own colour, the first the same as Pattern, so a new stripe colour has to be written there as
    /// well.
    /// </summary>
    private static SharkLook Sharkeleon => new()
    {
        Name = "sharkeleon", Length = 2.5f, Height = 1.08f, Width = 0.96f, HeadHeight = 1.22f, Snout = 0.92f, SnoutWidth = 1.1f, Brow = 0.2f, Jaw = 1.05f, Dorsal = 0, Pectoral = 0.9f, TailUp = 0.95f, TailDown = 0.7f, EyeSize = 1.75f, Frown = 0.15f, Teeth = 0.7f, Gloss = 0.6f,
        Back = Hex("5FD23A"), Spine = Hex("1E9A4E"), Belly = Hex("FFF58A"), FinTips = Hex("FF7A2A"), Pattern = Hex("FFD22E"), Eye = Hex("FF7A2A"), EyeWhite = Hex("B9F05A"), Tongue = Hex("FF4F8A"),
        Extras = [BackRow(20, 0.17f, Hex("1E9A4E"), Hex("FF7A2A"), 0.06f, -1.8f, 1.1f, 0.4f), Stripes(4, Hex("FFD22E"), 85, 0.05f, -1.2f, 0.4f), Stripes(4, Hex("2AA8E0"), 80, 0.032f, -1.35f, 0.25f), HeadHorns(0.35f, Hex("1E9A4E"), Hex("FF7A2A"), 0.12f, 0.15f, 0.9f)],
    };

    /// <summary>
    /// AsBaby takes away much of this character: Brow 2.4 becomes 0, Frown 1.8 becomes 0.1, Teeth
    /// 1.45 becomes 0.87, and the transform move is dropped. The thorns and head horns stay.
    /// </summary>
    private static SharkLook Wereshark => new()
    {
        Name = "wereshark", Length = 2.5f, Height = 1.1f, Width = 1.08f, HeadHeight = 1.1f, Snout = 1.05f, SnoutWidth = 1.05f, Jaw = 1.08f, Brow = 2.4f, Gloss = 0.15f, Dorsal = 0.8f, Teeth = 1.45f, Frown = 1.8f, EyeSize = 0.95f,
        Back = Hex("7A6355"), Spine = Hex("3E3038"), Belly = Hex("D9C4A8"), FinTips = Hex("2A2028"), Eye = Hex("FFE23A"), EyeWhite = Hex("FFF3B0"), Moves = [SharkMoves.Transform("transform")],
        Extras = [Thorns(46, 0.19f, Hex("4E3D40"), Hex("9A8070"), 0.06f, 1.7f, 85, -1.6f, 1.0f), HeadHorns(0.34f, Hex("5A4648"), Hex("3E3038"), 0.12f, 0.35f, 0.1f), Thorns(9, 0.2f, Hex("D9C4A8"), Hex("F0E0C8"), 0.05f, 1.8f, 20, 0.55f, 0.9f)],
    };
}
