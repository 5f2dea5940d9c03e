/*
 * Builds the whole scene behind the menu in one call to Build: two cameras, three pieces of ground
 * with their plants and landmarks, the shoals and the drifting specks. MenuGlide receives the
 * parts and moves them from then on. The pieces share one mesh and grow their gardens from the
 * same seed, so each can take the place of another unnoticed. Ground is the common measure of
 * height: the mesh, the things that stand on it and their shades all ask it.
 */
using SharkTide.Content.bodies;

namespace SharkTide.Content.menu;

/// <summary>
/// The reef behind the menu. It is endless: three pieces of ground leapfrog along with the camera. Between two sharks it glides by a sixth
/// of a piece, so there are six views, each framed by weed on both sides.
/// </summary>
internal static class MenuSea
{
    /// <summary>The layers of the reef and of what drifts in front of the sharks.</summary>
    public const int Behind = 30, InFront = 25;

    public const float Width = 45, BetweenSharks = Width / 6;

    /// <summary>
    /// Kept odd, so that the whole-number half, 3, puts the shafts evenly from -3 to 3 steps around
    /// the middle. The step of 45 / 7 then also holds across the seam to the next piece.
    /// </summary>
    private const int Shafts = 7;

    private const float WidestShade = 2, Flat = 0.3f;

    private const float EyeHeight = -5.5f, Distance = 14, Floor = -9.5f;

    /// <summary>
    /// Names of props are put together from a kind and a colour, such as "fan-teal", so a new entry
    /// in either list needs a body for each pairing.
    /// </summary>
    private static readonly string[] colours = ["red", "orange", "purple", "teal", "pink", "yellow"];
    private static readonly string[] low = ["brain-", "anemone-", "tubes-", "fingers-", "table-"],
        high = ["branches-", "fan-", "fingers-", "tubes-"];

    public static void Build(SharksCarouselManager sharks)
    {
        var sea = new Thing("MenuSea");
        var eye = new Thing("SeaCamera", sea, new Vector3(0, EyeHeight, -Distance));
        Watch(eye, Behind, Clearing.Sky, 0);
        // As a child of the eye this camera moves along with it. It clears only depth and comes
        // later, so the weed is drawn over the picture that is already there.
        Watch(new Thing("FrontCamera", eye), InFront, Clearing.DepthOnly, 2);
        var ground = Terrain();
        var pieces = new Thing[3];
        for (var i = 0; i < pieces.Length; i++) pieces[i] = Piece(sea, ground, i);
        var glide = sea.Add<MenuGlide>();
        var fog = glide.Fog = sea.Add<MainmenuFog>();
        // Only a start: MenuGlide replaces this colour with that of the current sky.
        fog.m_fogColor = Colour.Hex("2FA6C8");
        fog.m_fogMin = 13;
        fog.m_fogMax = 46;
        glide.Row = sea.Add<ClosedRow>();
        glide.Sharks = glide.Row.Sharks = sharks;
        glide.Eye = eye;
        glide.Pieces = pieces;
        Life(sea, glide);
        var specks = new Thing("Specks", eye, new Vector3(0, 0, 10)).Add<ParticleView>();
        specks.Preset = ParticlePreset.Find("plankton");
        specks.Thing.Layer = Behind;
    }

    private static void Watch(Thing eye, int layer, Clearing clearing, float depth)
    {
        var camera = eye.Add<Camera>();
        (camera.FieldOfView, camera.Far, camera.LayerMask) = (38, 160, Layers.Mask(layer));
        (camera.Clearing, camera.Depth) = (clearing, depth);
    }

    // ---- the ground: every wave fits the width of a piece

    private static float Wave(float x, int count, float phase) => MathF.Sin(x * count * MathF.Tau / Width + phase);

    /// <summary>
    /// Each wave runs a whole number of times through the width, so the height at x equals that at
    /// x + 45 and neighbouring pieces meet without a step. Hills begin at z = 2 and have their full
    /// share from z = 24; halfway, at 13, they have a quarter. Where their waves would dig below
    /// the dunes, they count as zero.
    /// </summary>
    private static float Ground(float x, float z)
    {
        var far = Maths.Clamp01((z - 2) / 22);
        var dunes = 0.28f * Wave(x, 5, 1 + z * 0.35f) + 0.16f * Wave(x, 11, z * 0.8f);
        var hills = far * far * (4.6f + 3.4f * Wave(x, 2, 0.6f) + 1.6f * Wave(x, 5, 2.1f));
        return Floor + dunes + MathF.Max(0, z) * 0.05f + MathF.Max(0, hills);
    }

    private static Mesh Terrain()
    {
        var maker = new MeshMaker();
        // The rows lie closer together near the eye, where the ground is seen best. Things are
        // placed by Ground itself and not by the mesh, so wider gaps would let them float or sink
        // more visibly.
        float[] rows = [-6, -4, -2, 0, 2, 4, 6.5f, 9, 12, 15, 18, 21, 24, 28, 34];
        const int columns = 72;
        // One column more than there are strips: the last stands at 22.5, exactly where the next
        // piece begins.
        for (var i = 0; i <= columns; i++)
        {
            var x = Width * (i / (float)columns - 0.5f);
            foreach (var z in rows) maker.Corner(new Vector3(x, Ground(x, z), z), Colour.White);
        }
        for (var i = 0; i < columns; i++)
            for (var k = 0; k + 1 < rows.Length; k++)
            {
                // Corners are numbered column by column. With 15 rows, i = 1 and k = 2 give 17,
                // and the quad joins 17, 32, 33 and 18.
                var a = i * rows.Length + k;
                maker.Quad(a, a + rows.Length, a + rows.Length + 1, a + 1);
            }
        return maker.Build("menu ground");
    }

    // ---- what stands on it

    private static Thing Piece(Thing sea, Mesh ground, int number)
    {
        var piece = new Thing("Piece", sea, new Vector3((number - 1) * Width, 0, 0));
        var land = piece.Add<MeshView>();
        (land.Mesh, land.Material) = (ground, new Material("terrain"));
        // A fixed seed makes the three pieces alike. Each draw shifts those after it, so one more
        // or one fewer in Garden rearranges all that follows.
        var random = new Random(23);
        // The middles run from -18.75 to 18.75 in steps of 7.5, halfway between the sharks, which
        // stand at multiples of 7.5.
        for (var i = 0; i < 6; i++) Garden(piece, random, (i - 2.5f) * BetweenSharks);
        Landmarks(piece);
        var beam = new Material("shaft").Set("_Color", Colour.White.WithAlpha(2));
        for (var i = 0; i < Shafts; i++) Shaft(piece, beam, (i - Shafts / 2) * Width / Shafts);
        // This must come before the frames are added, or their weed would lose the front layer.
        piece.SetLayerBelow(Behind);
        for (var i = 0; i < 6; i++) Frame(piece, (i - 2.5f) * BetweenSharks, i);
        return piece;
    }

    private static Thing Stand(Thing piece, string name, float x, float z, float size, float turned, float sunk = 0.05f)
    {
        // The depth to which a thing is sunk grows with its size, so a large one hides its foot as
        // well as a small one.
        var thing = new Thing(name, piece, new Vector3(x, Ground(x, z) - sunk * size, z))
        {
            LocalScale = new Vector3(size), LocalAngles = new Vector3(0, turned, 0),
        };
        // What is flat lies in its own shade.
        if (Bodies.PropMesh(name).High.Y > Flat) Darken(piece, name, x, z, size);
        return Bodies.Prop(thing, name);
    }

    /// <summary>Without the dark below it, whatever stands on bright sand would seem to hang before that.</summary>
    private static void Darken(Thing piece, string name, float x, float z, float size)
    {
        var mesh = Bodies.PropMesh(name);
        // Half the width of the scaled body, but no more than 2, so that a wreck does not darken
        // the sand far around it.
        var wide = MathF.Min(WidestShade, size * (mesh.High.X - mesh.Low.X) / 2);
        var shade = new Thing("Shade", piece, new Vector3(x, Ground(x, z), z))
        {
            // The shade is tilted with the slope along z, measured over one unit: a rise of 0.2
            // gives about -11 degrees. The slope along x is left out.
            LocalScale = new Vector3(wide, 1, wide),
            LocalAngles = new Vector3(-MathF.Atan(Ground(x, z + 0.5f) - Ground(x, z - 0.5f)) / Maths.ToRadians, 0, 0),
        }.Add<MeshView>();
        (shade.Mesh, shade.Material) = (Bodies.Shade, Bodies.ShadeLook);
    }

    /// <summary>A heap of corals between the places of two sharks, and some grass in front of them.</summary>
    private static void Garden(Thing piece, Random random, float middle)
    {
        // The sum of two draws favours the middle and stays within the spread. The widest used
        // here, 3.4, is less than half of 7.5, so the roots of a garden stay out of the next one
        // and of the next piece.
        float Around(float spread) => (random.NextSingle() + random.NextSingle() - 1) * spread;
        string Tone() => colours[random.Next(colours.Length)];
        for (var i = 0; i < 15; i++)
        {
            var (x, z) = (middle + Around(3.4f), 0.5f + random.NextSingle() * 7);
            // The first eight are low corals, the next four high ones and the last three grass.
            // The upper bound of Next is excluded, so the grass is 1 to 3.
            var kind = i < 8 ? low[random.Next(low.Length)] + Tone() : i < 12 ? high[random.Next(high.Length)] + Tone()
                : "grass" + random.Next(1, 4);
            // Seen from its edge a fan would be a few loose specks.
            var (size, turned) = (0.8f + random.NextSingle() * 0.9f + z * 0.06f, random.NextSingle() * 360);
            // A fan turns only between -45 and 45 degrees: a draw of 270 becomes 22.5.
            var plant = Stand(piece, kind, x, z, size, kind.StartsWith("fan-") ? (turned - 180) / 4 : turned);
            // A weak computer has half of them.
            if (i % 2 == 1) plant.Add<DeviceTypeExclusive>().m_minDeviceType = PlatformUtils.DeviceType.medium;
        }
        Stand(piece, "rock" + random.Next(1, 5), middle + Around(2.5f), 3 + random.NextSingle() * 4, 1.2f + random.NextSingle(),
            random.NextSingle() * 360, 0.2f);
        Stand(piece, "kelp" + random.Next(1, 4), middle + Around(2), 7 + random.NextSingle() * 5,
            1.5f + random.NextSingle() * 0.6f, random.NextSingle() * 360);
        var star = random.Next(2) == 0 ? "starfish-red" : "starfish-yellow";
        Stand(piece, star, middle + Around(3), -0.8f + random.NextSingle(), 1, random.NextSingle() * 360, 0);
    }

    private static void Landmarks(Thing piece)
    {
        // It leans as the slope does on which it lies.
        Stand(piece, "galleon", 18, 19, 1, 0, 2.1f).LocalAngles = new Vector3(0, -16, 17);
        Stand(piece, "column", 9, 15, 1.5f, 0);
        Stand(piece, "column-broken", 10.8f, 15.6f, 1.5f, 30);
        Stand(piece, "chest", 12, 2.2f, 1.1f, 200, 0.1f);
        Stand(piece, "anchor", -10.5f, 3.2f, 1.5f, 30, 0.2f);
    }

    /// <summary>Sunlight that falls between the hills.</summary>
    private static void Shaft(Thing piece, Material beam, float x)
    {
        var shaft = new Thing("Shaft", piece, new Vector3(x, 0, 0));
        shaft.Add<MeshView>().Material = beam;
        shaft.Add<GodRayFE>();
    }

    /// <summary>Dark weed close to the eye, at both edges of every view.</summary>
    private static void Frame(Thing piece, float x, int number)
    {
        var weed = new Thing("Frame", piece, new Vector3(x, -9.6f, -6.6f))
        {
            LocalScale = new Vector3(1.35f), LocalAngles = new Vector3(0, number * 67, 0),
        };
        // Placed without Stand, so it gets no shade and keeps a fixed height whatever the ground
        // does.
        Bodies.Prop(weed, "kelp" + (number % 3 + 1));
        weed.SetLayerBelow(InFront);
    }

    // ---- what swims in it

    private static void Life(Thing sea, MenuGlide glide)
    {
        // A seed apart from that of the gardens, so changing the plants leaves the fish as they
        // are.
        var random = new Random(5);
        Shoal(sea, glide, random, "sardine", 20, new Vector3(6, -3.6f, 5), new Vector3(2.4f, 0.9f, 1.4f), 1.05f, 0.7f);
        Shoal(sea, glide, random, "tropical", 7, new Vector3(-7, -7.2f, 3), new Vector3(1.5f, 0.6f, 1), 0.95f, -0.45f);
        Shoal(sea, glide, random, "clownFish", 5, new Vector3(5.5f, -8, 1), new Vector3(1.2f, 0.4f, 0.8f), 0.85f, 0.3f);
        Shoal(sea, glide, random, "mahimahi", 4, new Vector3(-14, -5, 9), new Vector3(2, 0.8f, 1), 1.3f, 0.55f);
        Shoal(sea, glide, random, "turtle", 1, new Vector3(-9, -3.2f, 7), default, 1.3f, 0.35f);
        Shoal(sea, glide, random, "jellyfish1", 3, new Vector3(11, -3.4f, 10), new Vector3(2.4f, 1.4f, 2), 1.4f, -0.08f);
    }

    private static void Shoal(Thing sea, MenuGlide glide, Random random, string kind, int count, Vector3 at, Vector3 spread, float size, float speed)
    {
        var shoal = new Thing(kind, sea, at);
        float Around() => random.NextSingle() + random.NextSingle() - 1;
        for (var i = 0; i < count; i++)
        {
            var fish = new Thing(kind, shoal, new Vector3(Around() * spread.X, Around() * spread.Y, Around() * spread.Z));
            fish.LocalScale = new Vector3(size * (0.85f + 0.3f * random.NextSingle()));
            // A negative speed swims to the left, so the fish are turned round; each then strays
            // by up to 14 degrees.
            fish.LocalAngles = new Vector3(0, (speed < 0 ? 180 : 0) + Around() * 14, 0);
            Bodies.Fish(fish, kind);
        }
        shoal.SetLayerBelow(Behind);
        // Both lists must grow together, because MenuGlide takes the speed of a shoal by its
        // index.
        glide.Shoals.Add(shoal);
        glide.Speeds.Add(speed);
    }
}
