namespace SharkTide.Content.bodies.sharks;

/// <summary>A limb that only follows the water: its bones from root to tip, and how far it swings.</summary>
public sealed record Dangler(int[] Bones, float Degrees, float Phase = 0, float Rate = 1);

/// <summary>Builds the mesh and the bones of one shark from its look.</summary>
public sealed partial class SharkMaker
{
    /// <summary>The parts that a skin with three colours tells apart; what is its own keeps its colour.</summary>
    public const float Back = 1, Belly = 2, FinsAndPattern = 3, Own = 4;

    private readonly List<(string name, int parent, Vector3 at)> bones = [];
    private int skin;

    public SharkLook Look { get; }
    public SharkShape Shape { get; }
    public Sculptor Mesh { get; } = new() { HasBones = true };

    /// <summary>Soft limbs that the clips move along: tentacles, whiskers, chains.</summary>
    public List<Dangler> Danglers { get; } = [];

    /// <summary>Where the eyes sit (near side), and where they look.</summary>
    public Vector3 EyeAt { get; set; }
    public Vector3 EyeLooks { get; set; }

    /// <summary>An extra that brings its own eyes, fins or tail switches the common ones off.</summary>
    public bool HasOwnEyes { get; set; }

    /// <summary>Hips and knees of those that can walk: near leg, far leg.</summary>
    public List<(int hip, int knee)> Legs { get; } = [];

    private SharkMaker(SharkLook look)
    {
        Look = look;
        Shape = new SharkShape(look);
        Mesh.Warp = Stretch;
        Mesh.Bones = AlongSpine;
        PlaceBones();
    }

    /// <summary>The whole shark: its middle at the origin, its nose towards +x.</summary>
    public static SharkBody Make(SharkLook look)
    {
        var maker = new SharkMaker(look);
        maker.Skin();
        maker.Mouth();
        maker.Fins();
        maker.Mesh.Region = Own;
        maker.Gills();
        maker.Nostrils();
        if (look.Hammer > 0) maker.HammerHead();
        foreach (var extra in look.Extras)
        {
            maker.Mesh.Region = Own;
            extra(maker);
        }
        if (!maker.HasOwnEyes) maker.Eyes();
        return maker.Finish();
    }

    private SharkBody Finish()
    {
        var (tail, nose) = Ends(Look);
        var scale = Look.Length / (nose - tail);
        var shift = new Vector3(-(nose + tail) / 2 * scale, 0, 0);
        Mesh.Resize(scale, shift);
        Mesh.MeasureAlong(p => p.X);
        var rests = new BoneRest[bones.Count];
        for (var i = 0; i < rests.Length; i++)
        {
            var (name, parent, at) = bones[i];
            rests[i] = new BoneRest(name, parent, parent < 0 ? at * scale + shift : (at - bones[parent].at) * scale);
        }
        return new SharkBody(Look, Mesh.Build("shark " + Look.Name, Look.Length * 0.15f), new Rig(rests), [.. Danglers],
            [.. Legs], ToReal(Look, scale, shift));
    }

    /// <summary>Static, because the body keeps it, and would keep this maker with all its corners too.</summary>
    private static Func<Vector3, Vector3> ToReal(SharkLook look, float scale, Vector3 shift) =>
        design => Stretch(look, design) * scale + shift;

    private Vector3 Stretch(Vector3 p) => Stretch(Look, p);

    /// <summary>Longer or shorter snouts and tails: what lies between eyes and back fin keeps its shape.</summary>
    private static Vector3 Stretch(SharkLook look, Vector3 p) => p.X switch
    {
        > 1.2f => p with { X = 1.2f + (p.X - 1.2f) * look.Snout },
        < -0.4f => p with { X = -0.4f + (p.X + 0.4f) * look.TailLength },
        _ => p,
    };

    /// <summary>Where the body ends behind and in front, before it is scaled to its length.</summary>
    public static (float tail, float nose) Ends(SharkLook look) =>
        (Stretch(look, new Vector3(TailEnd(look), 0, 0)).X, Stretch(look, new Vector3(SharkShape.Nose, 0, 0)).X);

    public static float Unstretched(SharkLook look, float x) => x switch
    {
        > 1.2f => 1.2f + (x - 1.2f) / look.Snout,
        < -0.4f => -0.4f + (x + 0.4f) / look.TailLength,
        _ => x,
    };

    // ---- bones

    private void PlaceBones()
    {
        if (Look.Hammer > 0) (EyeAt, EyeLooks) = (new Vector3(1.62f, 0.13f, -Look.Hammer + 0.03f), new Vector3(0.3f, 0.05f, -1).Unit());
        else
        {
            var (x, angle) = Shape.Eye;
            EyeAt = Shape.Point(x, angle, -1);
            EyeLooks = (Shape.Normal(x, angle, -1) + new Vector3(0.35f, 0.05f, 0)).Unit();
        }
        var fin = FinRoot(-1);
        var eyeball = EyeAt - EyeLooks * EyeRadius * EyeDepth;
        Vector3[] places =
        [
            new(0.1f, 0.04f, 0), new(0.72f, 0.04f, 0),
            new(SharkShape.MouthCorner - 0.03f, Shape.LipHeight(SharkShape.MouthCorner) + 0.02f, 0),
            new(-0.45f, 0.05f, 0), new(-1.05f, 0.04f, 0), new(-1.62f, 0.03f, 0), new(-2.1f, 0.03f, 0),
            fin, fin with { Z = -fin.Z }, new(0.1f, 0.55f * Look.Height, 0), eyeball, eyeball with { Z = -eyeball.Z },
            new(0.95f, -0.3f, 0),
        ];
        int[] parents = [-1, 0, 1, 0, 3, 4, 5, 0, 0, 0, 1, 1, 2];
        for (var i = 0; i < places.Length; i++) bones.Add((SharkBones.Names[i], parents[i], Stretch(places[i])));
    }

    /// <summary>One more bone, for an extra; its place is given where the shark lies unscaled.</summary>
    public int AddBone(string name, int parent, Vector3 at)
    {
        bones.Add((name, parent, Stretch(at)));
        return bones.Count - 1;
    }

    // Corners are asked about after they were stretched.
    private Pull AlongSpine(Vector3 p) => Spine(Unstretched(Look, p.X));

    /// <summary>How the spine moves the skin at a place along the body.</summary>
    public static Pull Spine(float x) => x switch
    {
        > 0.25f => Pull.Between(SharkBones.Chest, SharkBones.Neck, Ease((x - 0.25f) / 0.58f)),
        > -0.15f => Pull.One(SharkBones.Chest),
        > -0.75f => Pull.Between(SharkBones.Chest, SharkBones.Tail1, Ease((-0.15f - x) / 0.6f)),
        > -1.32f => Pull.Between(SharkBones.Tail1, SharkBones.Tail2, Ease((-0.78f - x) / 0.54f)),
        > -1.86f => Pull.Between(SharkBones.Tail2, SharkBones.Tail, Ease((-1.38f - x) / 0.48f)),
        _ => Pull.One(SharkBones.Tail),
    };

    private static float Ease(float t) => Maths.SmoothStep(0, 1, t);

    // ---- the skin from tail to nose, without the lower jaw

    private float[] TrunkRings => Look.Detail switch
    {
        2 => [SharkShape.TailRoot, -1.93f, -1.72f, -1.48f, -1.24f, -1.0f, -0.76f, -0.5f, -0.24f, 0.02f, 0.28f, 0.5f, 0.69f, SharkShape.MouthCorner],
        1 => [SharkShape.TailRoot, -1.7f, -1.3f, -0.9f, -0.5f, -0.1f, 0.3f, 0.64f, SharkShape.MouthCorner],
        _ => [SharkShape.TailRoot, -1.3f, -0.5f, 0.3f, SharkShape.MouthCorner],
    };

    private float[] HeadRings => Look.Detail switch
    {
        2 => [SharkShape.MouthCorner, 0.93f, 1.02f, 1.12f, 1.22f, 1.32f, 1.42f, 1.52f, 1.58f, Shape.Chin, 1.72f, 1.82f, 1.9f,
            1.96f, 1.99f, SharkShape.Nose],
        1 => [SharkShape.MouthCorner, 0.97f, 1.1f, 1.24f, 1.38f, 1.5f, Shape.Chin, 1.76f, 1.88f, 1.96f, SharkShape.Nose],
        _ => [SharkShape.MouthCorner, 1.24f, Shape.Chin, 1.86f, SharkShape.Nose],
    };

    private int BackRows => Look.Detail switch { 2 => 6, 1 => 4, _ => 2 };
    private int LipRows => Look.Detail == 2 ? 2 : 1;
    private int BellyRows => Look.Detail switch { 2 => 5, 1 => 3, _ => 2 };

    private void Skin()
    {
        skin = Mesh.NewSurface();
        var trunk = TrunkRings;
        var head = HeadRings;
        float[] all = [.. trunk, .. head[1..]];
        Mesh.Region = Back;
        Mesh.Sheet(all.Length, BackRows * 2 + 1, (r, c) =>
        {
            var row = c - BackRows;
            var part = MathF.Abs(row) / (float)BackRows;
            return (Shape.Point(all[r], part * Shape.BellyLine(all[r]), Side(row)), BackColour(all[r], part), null);
        });
        Mesh.Region = Belly;
        var under = LipRows + BellyRows;
        Mesh.Sheet(trunk.Length, under * 2 + 1, (r, c) =>
        {
            var row = under - Math.Abs(c - under);
            return (Under(trunk[r], row, c < under ? -1 : 1), FlankColour(trunk[r], row), UnderPull(trunk[r], row));
        });
        foreach (var side in new[] { -1, 1 }) UpperLip(head, side);
    }

    private static int Side(int row) => row > 0 ? -1 : 1;

    /// <summary>
    /// A point below the belly line: row 0 is that line, then come the lip's rows, then those down to the middle.
    /// </summary>
    private Vector3 Under(float x, int row, int side)
    {
        var (line, lip) = (Shape.BellyLine(x), Shape.LipLine(x));
        var angle = row <= LipRows ? Maths.LerpFree(line, lip, row / (float)LipRows)
            : Maths.LerpFree(lip, MathF.PI, (row - LipRows) / (float)BellyRows);
        return Shape.Point(x, angle, side);
    }

    private void UpperLip(float[] head, int side) => Mesh.Sheet(head.Length, LipRows + 1, (r, c) =>
    {
        var row = side < 0 ? c : LipRows - c;
        return (Under(head[r], row, side), BellyColour(row), Pull.One(SharkBones.Neck));
    });

    /// <summary>The skin of the throat stretches when the jaw goes down.</summary>
    private Pull UnderPull(float x, int row)
    {
        var spine = Spine(x);
        var down = MathF.Max(0, row - LipRows) / (float)BellyRows;
        return spine.With(SharkBones.Jaw, JawPart(x, down));
    }

    /// <summary>How much the jaw moves a place: nothing in the corner of the mouth, all of it in front.</summary>
    private static float JawPart(float x, float down)
    {
        var behind = Ease((x - (SharkShape.MouthCorner - 0.75f)) / 0.75f) * down * 0.5f;
        return Maths.LerpFree(behind, 1, Ease((x - SharkShape.MouthCorner) / (0.22f + 0.28f * down)));
    }

    private Colour BackColour(float x, float part)
    {
        var colour = Colour.Lerp(Look.Spine, Look.Back, MathF.Pow(part, 0.8f) * 1.15f);
        // The snout and the brow catch a little more light than the flanks.
        colour = Colour.Lerp(colour, Look.Back * 1.12f, 0.35f * Contour.Bump(x, 1.7f, 0.5f));
        return colour.WithAlpha(Look.Gloss);
    }

    /// <summary>The back's colour reaches round the sides, so that the body has an edge for those who see it from below.</summary>
    private Colour FlankColour(float x, int row) => Colour.Lerp(BellyColour(row), Look.Back.WithAlpha(Look.Gloss * 0.6f),
        0.7f * Maths.Clamp01(1 - row / (LipRows + 1.6f)) * Ease((SharkShape.MouthCorner - x) / 0.5f));

    private Colour BellyColour(int row) =>
        Colour.Lerp(Look.Belly, Look.Belly * new Colour(0.78f, 0.87f, 0.95f),
            MathF.Max(0, row - LipRows) / (float)BellyRows).WithAlpha(Look.Gloss * 0.6f);
}
