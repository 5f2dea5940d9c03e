/*
 * Builds a stretch of sea floor from formulas and sets 190 plants and stones on it. Build makes
 * the land from Terrain, then calls Plant; both take their heights from Ground, which rests on
 * Floor, so a change to either formula moves the land and its growth together. Terrain lays out
 * two grids of corners that Weave joins with quads. Plant makes eleven meshes once and shares
 * them, and the constant seeds repeat the same draws.
 */
namespace SharkTide.Content.world;

/// <summary>A piece of sea floor with everything that grows on it, for the shows.</summary>
internal static class SmallReef
{
    /// <summary>So near to the surface the sun would burn a paler one out.</summary>
    private static readonly Colour white = Colour.White, cut = Colour.Hex("6C5E78");

    /// <summary>
    /// Two waves around -9.2, with a bank at each end that starts from 0, so there is no step: at x
    /// = 17 it adds 10 * 0.42 = 4.2.
    /// </summary>
    public static float Floor(float x) => -9.2f + 1.1f * MathF.Sin(x * 0.23f + 1) + 0.5f * MathF.Sin(x * 0.61f)
        + (x > 7 ? (x - 7) * 0.42f : 0) + (x < -11 ? (-11 - x) * 0.5f : 0);

    /// <summary>
    /// Meets Floor exactly at z = 0, where blend, rise and ripples all start from nothing. At z =
    /// 12 the height is that of Floor 3 units to the left, plus 0.66 and the ripples.
    /// </summary>
    public static float Ground(float x, float z) => z <= 0 ? Floor(x)
        : float.Lerp(Floor(x), Floor(x - z * 0.25f), Math.Min(1, z / 12)) + z * 0.055f + 0.25f * MathF.Sin(x * 0.9f + z * 1.3f)
            * Math.Min(1, z / 5);

    public static void Build()
    {
        var land = new Thing("Land").Add<MeshView>();
        land.Mesh = Terrain();
        // In the order of the parts in Terrain: first the cut face, then what follows NextPart.
        land.Materials = [new Material("rock"), new Material("terrain")];
        Plant();
    }

    private static Mesh Terrain()
    {
        var maker = new MeshMaker();
        float[] depths = [0, 0.5f, 1.2f, 2.4f, 4, 6, 9, 13, 18, 25, 35];
        float[] falls = [0, 0.25f, 0.8f, 2, 4, 9];
        const int columns = 150;
        // The cut face: its own corners, so that the edge stays sharp.
        for (var i = 0; i <= columns; i++)
        {
            var x = float.Lerp(-30, 30, (float)i / columns);
            foreach (var fall in falls)
            {
                // At fall 0 the offset in z is 0 too, so the top row lies on the first row of the
                // ground and no gap opens between them.
                maker.Corner(new Vector3(x, Floor(x) - fall, -0.1f * MathF.Min(fall, 1) - 0.25f * MathF.Sin(x * 1.7f + fall * 2) * MathF.Min(1, fall)),
                    cut, new Vector2(0, fall));
            }
        }
        Weave(maker, 0, columns, falls.Length, turned: true);
        maker.NextPart();
        var start = maker.CornerCount;
        for (var i = 0; i <= columns; i++)
        {
            var x = float.Lerp(-30, 30, (float)i / columns);
            // Rows widen by 2% per unit of depth, to 51 on either side at z = 35. Ground gets the
            // widened x, or plants would miss the height of the mesh.
            foreach (var z in depths) maker.Corner(new Vector3(x * (1 + z * 0.02f), Ground(x * (1 + z * 0.02f), z), z), white);
        }
        Weave(maker, start, columns, depths.Length, turned: false);
        return maker.Build("land");
    }

    /// <summary>
    /// Expects the corners column by column, in columns + 1 columns. With start 0 and row 6, i = 2
    /// and k = 1 give the turned quad 13, 14, 20, 19. The cut face runs down where the ground runs
    /// back, so its winding must be the other way round.
    /// </summary>
    private static void Weave(MeshMaker maker, int start, int columns, int row, bool turned)
    {
        for (var i = 0; i < columns; i++)
            for (var k = 0; k + 1 < row; k++)
            {
                var a = start + i * row + k;
                if (turned) maker.Quad(a, a + 1, a + row + 1, a + row); else maker.Quad(a, a + row, a + row + 1, a + 1);
            }
    }

    private static void Plant()
    {
        var random = new Random(11);
        Mesh[] corals =
        [
            Coral(1, "C2355A", "FF9DAE"), Coral(5, "E8792B", "FFD98A"), Coral(9, "7A3CC8", "DDA9FF"),
            Coral(13, "1F9E8C", "A6F7DA"),
        ];
        Mesh[] others = [Weed("0F6B4B", "8FE06B", 3), Weed("12705A", "5FD6A0", 8), Fan("D63A6A", "FF9BC0"), Brain("D9A441"),
            Brain("C75B7A"), Stone(3), Stone(8)];
        var (hard, green) = (new Material("coral"), new Material("foliage"));
        float[] clusters = [-13, -9.5f, -6.2f, -1.8f, 3.2f, 6.9f, 11, 14];
        for (var i = 0; i < 190; i++)
        {
            // Every fourth plant falls anywhere from -20 to 20, the others within 2.2 of a cluster
            // and mostly near its middle, as two draws are summed. Next(8) must match the length
            // of clusters.
            var x = i % 4 == 0 ? random.NextSingle() * 40 - 20
                : clusters[random.Next(8)] + (random.NextSingle() + random.NextSingle() - 1) * 2.2f;
            var z = 0.15f + MathF.Pow(random.NextSingle(), 1.6f) * 15;
            var kind = random.Next(12);
            var view = new Thing("plant", null, new Vector3(x, Ground(x, z) - 0.06f, z)).Add<MeshView>();
            view.Thing.LocalAngles = new Vector3(0, random.NextSingle() * 360, 0);
            view.Thing.LocalScale = new Vector3(0.55f + random.NextSingle() * 0.8f);
            // Kinds 4 to 11 share seven meshes: 11 wraps round to the first weed, which is thus
            // twice as likely as any other mesh.
            view.Mesh = kind < 4 ? corals[kind] : others[(kind - 4) % others.Length];
            // Relies on the name that Weed passes to its maker: renamed there, weeds would get the
            // coral material.
            view.Material = view.Mesh.Name == "weed" ? green : hard;
        }
    }

    private static Mesh Coral(int seed, string low, string high)
    {
        var maker = new MeshMaker();
        var random = new Random(seed);
        // Runs through depths 2, 1 and 0, which makes 1 + 3 + 6 rods and a ball on each of the six
        // ends. A child starts with the radius at which its parent ends, so joints show no step.
        void Branch(Vector3 from, Vector3 way, float length, float radius, int depth)
        {
            var to = from + way * length;
            Colour At(Vector3 p) => Colour.Lerp(Colour.Hex(low), Colour.Hex(high), p.Y / 1.7f);
            maker.Rod(from, to, radius, radius * 0.72f, At(from), At(to), 5, new Vector2(0, from.Y * 0.15f),
                new Vector2(0, to.Y * 0.15f));
            if (depth == 0) { maker.Ball(to, radius * 0.85f, Colour.Hex(high), 5); return; }
            for (var i = 0; i < (depth > 1 ? 3 : 2); i++)
            {
                var next = (way + new Vector3(random.NextSingle() * 1.8f - 0.9f, random.NextSingle() * 0.6f, random.NextSingle() - 0.5f)).Unit();
                Branch(to, next, length * (0.66f + 0.2f * random.NextSingle()), radius * 0.72f, depth - 1);
            }
        }
        Branch(Vector3.Zero, Vector3.UnitY, 0.5f, 0.13f, 2);
        return maker.Build("coral");
    }

    private static Mesh Weed(string low, string high, int seed)
    {
        var maker = new MeshMaker();
        var random = new Random(seed);
        for (var k = 0; k < 7; k++)
        {
            float x = random.NextSingle() * 0.9f - 0.45f, z = random.NextSingle() * 0.5f - 0.25f,
                height = 1.2f + random.NextSingle() * 1.6f;
            var start = maker.CornerCount;
            const int steps = 6;
            for (var i = 0; i <= steps; i++)
            {
                var t = (float)i / steps;
                var width = 0.10f * (1 - t * 0.85f) * (1 + 0.3f * MathF.Sin(t * 14));
                var shift = MathF.Sin(t * 3 + k) * 0.22f * t;
                var colour = Colour.Lerp(Colour.Hex(low), Colour.Hex(high), t);
                maker.Corner(new Vector3(x + shift - width, height * t, z), colour, new Vector2(0, height * t));
                maker.Corner(new Vector3(x + shift + width, height * t, z + 0.05f), colour, new Vector2(0, height * t));
            }
            for (var i = 0; i < steps; i++) maker.Quad(start + i * 2, start + i * 2 + 1, start + i * 2 + 3, start + i * 2 + 2);
        }
        return maker.Build("weed");
    }

    private static Mesh Fan(string low, string high)
    {
        var maker = new MeshMaker();
        for (var i = -5; i <= 5; i++)
        {
            var (s, c) = MathF.SinCos(i * 0.16f);
            var tip = new Vector3(s * 1.3f, c * (1.35f - MathF.Abs(i) * 0.03f), 0.05f * (i & 1));
            maker.Rod(Vector3.Zero, tip, 0.05f, 0.02f, Colour.Hex(low), Colour.Hex(high), 4, Vector2.Zero, new Vector2(0, 0.4f));
            maker.Ball(tip, 0.055f, Colour.Hex(high), 4);
        }
        for (var r = 1; r <= 5; r++)
            for (var i = -5; i < 5; i++)
            {
                // Needs the same 0.16 per step as the ribs, or the net would miss them. Its widest
                // arc, 5 * 0.24 = 1.2, stays just short of the tips.
                Vector3 At(int k) { var (s, c) = MathF.SinCos(k * 0.16f); return new Vector3(s, c, 0) * r * 0.24f; }
                maker.Rod(At(i), At(i + 1), 0.016f, 0.016f, Colour.Hex(high), Colour.Hex(high), 3, new Vector2(0, r * 0.07f),
                    new Vector2(0, r * 0.07f));
            }
        return maker.Build("fan");
    }

    private static Mesh Brain(string colour)
    {
        var maker = new MeshMaker();
        maker.Ball(Vector3.Zero, 0.62f, Colour.Hex(colour), 16, new Vector3(1.2f, 0.75f, 1));
        var mesh = maker.Build("brain coral");
        for (var i = 0; i < mesh.Points.Length; i++)
        {
            var p = mesh.Points[i];
            // The inner sine makes the stripes wind. They are coloured corner by corner, so the
            // pattern can be no finer than the ball.
            var groove = MathF.Sin(p.X * 15 + MathF.Sin(p.Z * 9) * 2) * MathF.Sin(p.Y * 14 + p.Z * 8);
            mesh.Colours[i] = Colour.Lerp(Colour.Hex(colour), Colour.Hex("FFF2D0"), groove > 0 ? 0.35f : 0);
            mesh.Coordinates[i] = default;
        }
        return mesh;
    }

    private static Mesh Stone(int seed)
    {
        var maker = new MeshMaker();
        maker.Ball(Vector3.Zero, 0.5f, Colour.Hex("8C93A6"), 9, new Vector3(1.3f, 0.7f, 1));
        var mesh = maker.Build("stone");
        for (var i = 0; i < mesh.Points.Length; i++)
        {
            var p = mesh.Points[i];
            // Shifts a corner towards or away from the centre by at most 16%. The shift depends
            // only on place and seed, so corners that share a place stay together.
            mesh.Points[i] = p * (1 + 0.16f * MathF.Sin(p.X * 7 + seed) * MathF.Cos(p.Y * 9 + p.Z * 6));
            mesh.Coordinates[i] = default;
        }
        return mesh;
    }
}
