/*
 * Describes fish as plain data and finds them by name. The look properties build a new FishLook
 * whenever they are read; Collect reads them while the class is being initialised, and Names and
 * Get answer from the dictionary that it fills. FishMaker.Make turns a look into a mesh. Places
 * and sizes in a look are shares of a fish of length 1 that lies along X, tail near -0.5 and nose
 * at 0.5, and Length scales the finished shape. Paint picks a colour from a place p on the body
 * and from up, which grows from belly to back.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.fish;

/// <summary>The looks of fish, under the names of their types.</summary>
public static partial class FishLooks
{
    /// <summary>
    /// A look has to stand in this list to be found by Get or listed by Names. The entries shown
    /// below are computed properties, so this initialiser does not depend on other static fields
    /// having been set before it.
    /// </summary>
    private static readonly Dictionary<string, FishLook> all = Collect(Sardine, Tropical, ClownFish, Cod, Mahimahi, Tuna, Barracuda, Sailfish, Angler, Gulper,
        ElectricEel, FlyingFish, Blobfish, Gemfish, PimboBass, Eyefish, AlienFish, TurkeyFish, RewardFish, ClockFish, KingTuna);

    public static IEnumerable<string> Names => all.Keys;
    /// <summary>
    /// Case does not matter, because the dictionary was made with OrdinalIgnoreCase: "CLOWNFISH"
    /// finds "clownFish". An unknown name gives null, but a null name throws.
    /// </summary>
    public static FishLook? Get(string name) => all.GetValueOrDefault(name);

    private static Dictionary<string, FishLook> Collect(params FishLook[] looks)
    {
        // Names gives the keys as the looks spell them, while lookups ignore case.
        var made = new Dictionary<string, FishLook>(StringComparer.OrdinalIgnoreCase);
        // Assigning through the indexer lets a later look replace an earlier one whose name
        // differs only in case; Add would throw here and keep the class from initialising.
        foreach (var look in looks) made[look.Name] = look;
        return made;
    }

    /// <summary>
    /// Outline sections hold X, top, bottom and half width, and run from tail to nose. Paint tests
    /// the back first, so the pale blue flank covers only up between -0.1 and 0.4, and only behind
    /// X 0.3. At X 0.35 with up 0.2 the second test fails and the cheek comes out white.
    /// </summary>
    private static FishLook Sardine => new()
    {
        Name = "sardine",
        Length = 0.5f,
        Rings = 6,
        Around = 6,
        Tail = 0.13f,
        Fork = 0.7f,
        SideFin = 0.1f,
        EyeSize = 0.042f,
        Eye = new(0.37f, 0.02f),
        Bend = 0.11f,
        Beat = 15,
        Outline = [new(-0.36f, 0.018f, -0.018f, 0.02f), new(-0.1f, 0.095f, -0.095f, 0.055f), new(0.12f, 0.115f, -0.12f, 0.07f),
            new(0.34f, 0.08f, -0.085f, 0.055f), new(0.5f, 0.0f, -0.015f, 0.008f)],
        Paint = static (p, up) => up > 0.4f ? Hex("2F78C8") : up > -0.1f && p.X < 0.3f ? Hex("8FE0F5") : Hex("F4FBFF"),
        Fin = Hex("5FA9DA"),
        FinRim = Hex("CFEBF7"),
        Upper = [new(0.05f, -0.08f, 0.07f, 0.06f)],
        Lower = [new(-0.1f, -0.2f, 0.045f, 0.04f)],
    };

    /// <summary>
    /// Paint ignores up, so the bands go right round the body: dark from 0.2 to 0.33 and from -0.18
    /// to -0.02. What is left is deeper yellow behind -0.18 and pale yellow elsewhere. The front
    /// band ends at 0.33, where the eye sits.
    /// </summary>
    private static FishLook Tropical => new()
    {
        Name = "tropical",
        Length = 0.5f,
        Rings = 8,
        Around = 8,
        Tail = 0.17f,
        Fork = 0.25f,
        SideFin = 0.15f,
        EyeSize = 0.062f,
        Eye = new(0.33f, 0.05f),
        Bend = 0.13f,
        Beat = 11,
        Outline = [new(-0.34f, 0.045f, -0.045f, 0.014f), new(-0.2f, 0.19f, -0.18f, 0.055f), new(0.02f, 0.31f, -0.29f, 0.095f),
            new(0.24f, 0.22f, -0.20f, 0.095f), new(0.4f, 0.08f, -0.085f, 0.055f), new(0.5f, 0.0f, -0.025f, 0.012f)],
        Paint = static (p, _) =>
            p.X is > 0.2f and < 0.33f ? Hex("1C2A6B") : p.X is > -0.18f and < -0.02f ? Hex("1C2A6B") : p.X < -0.18f
                ? Hex("FFE23A") : Hex("FFF07A"),
        Fin = Hex("FFB81F"),
        FinRim = Hex("FF7A1F"),
        Upper = [new(0.12f, -0.26f, 0.20f, 0.26f, 0.25f)],
        Lower = [new(0.08f, -0.26f, 0.18f, 0.26f, 0.25f)],
    };

    /// <summary>
    /// In the Paint pattern "and" binds tighter than "or", which makes three separate white bands:
    /// 0.18 to 0.29, -0.13 to 0.01, and everything behind -0.28. Fork 0 keeps the tail's notch at
    /// -0.5, level with its hind corners, so the tail has no cleft.
    /// </summary>
    private static FishLook ClownFish => new()
    {
        Name = "clownFish",
        Length = 0.5f,
        Rings = 10,
        Around = 8,
        Tail = 0.14f,
        Fork = 0,
        SideFin = 0.17f,
        EyeSize = 0.06f,
        Eye = new(0.38f, 0.05f),
        Bend = 0.16f,
        Beat = 12,
        Outline = [new(-0.34f, 0.06f, -0.06f, 0.02f), new(-0.15f, 0.15f, -0.145f, 0.075f), new(0.08f, 0.20f, -0.19f, 0.115f),
            new(0.3f, 0.155f, -0.15f, 0.105f), new(0.44f, 0.07f, -0.08f, 0.06f), new(0.5f, 0.005f, -0.02f, 0.015f)],
        Paint = static (p, _) => p.X is > 0.18f and < 0.29f or > -0.13f and < 0.01f or < -0.28f ? Hex("FFFFFF") : Hex("FF7A12"),
        Fin = Hex("FF8A1F"),
        FinRim = Hex("2A1A1A"),
        Upper = [new(0.16f, -0.02f, 0.09f, 0.06f), new(-0.03f, -0.24f, 0.10f, 0.08f)],
        Lower = [new(0.0f, -0.2f, 0.10f, 0.08f)],
    };

    /// <summary>
    /// The belly is tested first and so has no bars. On the back, sin(38 X) above 0.1 gives dark
    /// bars that repeat every 0.165 of the length (2π / 38). Extra adds a barbel whose root at Y
    /// -0.06 lies just inside the outline, which is -0.07 deep at X 0.44, so that no gap shows
    /// under the chin.
    /// </summary>
    private static FishLook Cod => new()
    {
        Name = "cod",
        Length = 0.9f,
        Rings = 9,
        Around = 9,
        Tail = 0.13f,
        Fork = 0.15f,
        SideFin = 0.13f,
        EyeSize = 0.045f,
        Eye = new(0.36f, 0.06f),
        Bend = 0.17f,
        Beat = 9,
        Outline = [new(-0.36f, 0.03f, -0.03f, 0.014f), new(-0.15f, 0.085f, -0.09f, 0.055f), new(0.1f, 0.14f, -0.15f, 0.095f),
            new(0.3f, 0.125f, -0.125f, 0.095f), new(0.44f, 0.065f, -0.07f, 0.06f), new(0.5f, 0.01f, -0.03f, 0.02f)],
        Paint = static (p, up) =>
            up < -0.35f ? Hex("FFF3D2") : up > 0.3f && MathF.Sin(p.X * 38) > 0.1f ? Hex("8C6A2E") : Hex("C99A42"),
        Fin = Hex("A87C34"),
        FinRim = Hex("E3C27A"),
        Upper = [new(0.2f, 0.08f, 0.10f, 0.06f), new(0.05f, -0.1f, 0.085f, 0.06f), new(-0.13f, -0.28f, 0.06f, 0.05f)],
        Lower = [new(0.0f, -0.13f, 0.075f, 0.05f), new(-0.15f, -0.28f, 0.055f, 0.05f)],
        Extra = static s =>
            s.Spike(new(0.44f, -0.06f, 0), new(0.45f, -0.13f, 0), Vector3.UnitX, 0.012f, 0.012f, Hex("E3C27A"), Hex("E3C27A")),
    };

    /// <summary>
    /// The term up * 9 slants the flank's stripes: when up rises by 1, the same stripe lies 0.2
    /// further back (9 / 45). Stripes take the colour of the back and appear only for up between
    /// -0.25 and 0.35.
    /// </summary>
    private static FishLook Mahimahi => new()
    {
        Name = "mahimahi",
        Length = 0.95f,
        Rings = 9,
        Around = 9,
        Tail = 0.21f,
        Fork = 0.85f,
        SideFin = 0.15f,
        EyeSize = 0.045f,
        Eye = new(0.39f, 0.02f),
        Bend = 0.17f,
        Beat = 11,
        Outline = [new(-0.36f, 0.02f, -0.02f, 0.011f), new(-0.15f, 0.075f, -0.085f, 0.045f), new(0.1f, 0.125f, -0.125f, 0.07f),
            new(0.32f, 0.165f, -0.125f, 0.075f), new(0.44f, 0.15f, -0.105f, 0.055f), new(0.5f, 0.05f, -0.05f, 0.018f)],
        Paint = static (p, up) =>
            up > 0.35f ? Hex("1E86E8") : up > -0.25f ? (MathF.Sin(p.X * 45 + up * 9) > 0.55f ? Hex("1E86E8") : Hex("3FE07A"))
                : Hex("FFE83A"),
        Fin = Hex("1E6FE0"),
        FinRim = Hex("39D5FF"),
        Upper = [new(0.38f, -0.05f, 0.12f, 0.12f, 0.5f), new(-0.04f, -0.3f, 0.07f, 0.06f, 0.5f)],
        Lower = [new(-0.02f, -0.28f, 0.05f, 0.05f, 0.5f)],
    };

    /// <summary>
    /// TailRoot lies just inside the first outline section at -0.40, where the stalk is thinnest,
    /// and TailFin takes the height of the tail from the outline at that X. Extra works at length 1
    /// like the rest, since Make calls it before it resizes.
    /// </summary>
    private static FishLook Tuna => new()
    {
        Name = "tuna",
        Length = 1.6f,
        Rings = 11,
        Around = 12,
        Tail = 0.19f,
        Fork = 0.95f,
        SideFin = 0.17f,
        EyeSize = 0.034f,
        Eye = new(0.40f, 0.02f),
        Bend = 0.13f,
        Beat = 11,
        Outline = [new(-0.40f, 0.012f, -0.012f, 0.014f), new(-0.25f, 0.055f, -0.05f, 0.035f), new(-0.05f, 0.125f, -0.12f, 0.085f),
            new(0.15f, 0.155f, -0.15f, 0.11f), new(0.33f, 0.115f, -0.115f, 0.09f), new(0.45f, 0.05f, -0.055f, 0.045f),
            new(0.5f, 0.0f, -0.01f, 0.006f)],
        TailRoot = -0.39f,
        Paint = static (_, up) => up > 0.3f ? Hex("173A8F") : up > -0.25f ? Hex("4F8FE0") : Hex("EAF3FA"),
        Fin = Hex("FFD22E"),
        FinRim = Hex("F2A51E"),
        Upper = [new(0.18f, 0.06f, 0.11f, 0.12f, 0.3f), new(0.0f, -0.07f, 0.12f, 0.14f, 0.2f)],
        Lower = [new(-0.01f, -0.08f, 0.12f, 0.14f, 0.2f)],
        Extra = static s =>
        {
            // Four finlets along the back and four along the belly, mirrored by up.
            for (var i = 0; i < 4; i++)
                foreach (var up in new[] { 1, -1 })
                {
                    // The roots run tailwards: -0.15, -0.205, -0.26 and -0.315.
                    var x = -0.15f - i * 0.055f;
                    // The root comes nearer to the middle as the body thins: 0.09, 0.068, 0.046,
                    // 0.024. The count is tied to this step, because at i = 5 the height would be
                    // -0.02 and the finlet would cross to the other side.
                    var y = up * (0.09f - i * 0.022f);
                    // The hind corner is 0.005 nearer to the middle than the front root, which
                    // keeps the base of the leaf against the narrowing body.
                    s.Leaf(Hex("FFE23A"), Hex("FFC21E"), new(x, y, 0), new(x - 0.035f, y + up * 0.035f, 0),
                        new(x - 0.02f, y - up * 0.005f, 0));
                }
        },
    };

    /// <summary>
    /// Bars need three things at once: sin(60 X) above 0.35, the upper half (up above 0), and a
    /// place behind X 0.25, which leaves the head plain. They repeat about every 0.105 of the
    /// length. Above up 0.45 the back has the same dark colour, so the bars seem to hang down from
    /// it.
    /// </summary>
    private static FishLook Barracuda => new()
    {
        Name = "barracuda",
        Length = 2.1f,
        Rings = 11,
        Around = 8,
        Tail = 0.125f,
        Fork = 0.75f,
        SideFin = 0.08f,
        EyeSize = 0.026f,
        Eye = new(0.30f, 0.022f),
        EyeColour = Hex("FFD21E"),
        Beat = 10,
        TailRoot = -0.38f,
        Mouth = 0.30f,
        Lip = -0.008f,
        Underbite = 0.015f,
        Teeth = 6,
        ToothSize = 0.026f,
        Outline = [new(-0.40f, 0.022f, -0.022f, 0.012f), new(-0.2f, 0.055f, -0.055f, 0.035f), new(0.05f, 0.075f, -0.078f, 0.055f),
            new(0.25f, 0.062f, -0.07f, 0.05f), new(0.4f, 0.026f, -0.045f, 0.028f), new(0.5f, 0.004f, -0.024f, 0.008f)],
        Paint = static (p, up) =>
            up > 0.45f ? Hex("1C3A4E") : up > -0.35f
                ? (MathF.Sin(p.X * 60) > 0.35f && up > 0 && p.X < 0.25f ? Hex("1C3A4E") : Hex("7FB5B0")) : Hex("E9F5EE"),
        Fin = Hex("B8321E"),
        FinRim = Hex("FF5A2A"),
        Upper = [new(0.03f, -0.06f, 0.085f, 0.08f, 0.3f), new(-0.2f, -0.3f, 0.08f, 0.08f, 0.3f)],
        Lower = [new(-0.2f, -0.3f, 0.075f, 0.08f, 0.3f), new(0.02f, -0.04f, 0.05f, 0.05f, 0.3f)],
    };
}
