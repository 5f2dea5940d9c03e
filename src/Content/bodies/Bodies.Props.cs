using SharkTide.Content.bodies.props;
using SharkTide.Content.bodies.props.afar;

namespace SharkTide.Content.bodies;

public static partial class Bodies
{
    /// <summary>The material of corals and weed, which swing with the water.</summary>
    public static Material Leaves => Once("leaves", () => new Material("foliage", "leaves"));

    /// <summary>The material of boulders and old walls.</summary>
    public static Material Stone =>
        Once("stone", () => new Material("terrain", "stone").Set("_Sand", Colour.White).Set("_Rock", new Colour(0.78f, 0.78f, 0.86f)));

    /// <summary>A plant, stone, boat or beach thing by its name in <see cref="Props"/>, standing on an object's place.</summary>
    public static Thing Prop(Thing under, string name)
    {
        var view = under.Add<MeshView>();
        view.Mesh = PropMesh(name);
        view.Material = PropLook(name);
        return under;
    }

    /// <summary>The material of animals that are only ever seen in the haze.</summary>
    public static Material Hazy => Once("hazy", static () => new Material("giant", "hazy"));

    /// <summary>The material of towers and mountains of lava rock. With more light on their edges red columns would look like glass.</summary>
    private static Material Towers => Once("towers", static () => new Material("scenery", "towers").Set("_Rim", 0.2f));

    /// <summary>The material of old buildings that bear lamps.</summary>
    private static Material Hewn => Once("hewn", static () => new Material("scenery", "hewn"));

    /// <summary>The material of what is made of iron or wood and lies in the sea for long.</summary>
    private static Material Old => Once("old", static () => new Material("worn", "old"));

    /// <summary>What people still use has little rust: with all of it, a platform before the bright sky would be a ghost.</summary>
    private static Material InUse => Once("in use", static () => Old.OwnCopy().Set("_Age", 0.1f));

    /// <summary>The material of skin, bark and plates as large as a rock.</summary>
    public static Material Hide => Once("hide", static () => new Material("worn", "hide").Set("_Age", 0));

    /// <summary>The material of what lies in the cut rock, and of soft giants.</summary>
    private static Material Rough => Once("rough", static () => new Material("rough", "rough"));

    private static Material Ice => Once("ice", static () => new Material("ice", "ice").Set("_EmissionIntensity", 0.3f));

    private static Material RootedIce => Once("rooted ice", static () => AfterShade(Ice.OwnCopy()));

    private static Material Crystals => Once("crystals", static () => AfterShade(Skin.OwnCopy()));

    /// <summary>The shade on the ground is seen a little before that, and would give bright feet a dark end, as if one saw them from below.</summary>
    private static Material AfterShade(Material look)
    {
        look.Queue = 2495;
        return look;
    }

    /// <summary>Of what is only a shape behind open water.</summary>
    public static Material VistaLook => Once("vista", static () => new Material("vista", "vista").Set("_Foot", Vistas.Dissolved));

    public static Material ShoalLook => Once("shoal look", static () => new Material("shoal", "shoal"));

    public static Material BallLook => Once("ball look", static () => new Material("shoal", "ball").Set("_Size", new Vector4(3.2f, 2.4f, 3.2f, 0)));

    public static Material RingLook => Once("ring look", static () => new Material("shoal", "ring").Set("_Size", new Vector4(9.5f, 5, 9.5f, 0)));

    public static Material StreamLook => Once("stream look", static () => new Material("shoal", "stream").Set("_Size", new Vector4(22, 3.2f, 6, 1)));

    public static Material LanternLook =>
        Once("lantern look", static () => new Material("shoal", "lanterns").Set("_Size", new Vector4(19, 3.4f, 5, 1)).Set("_Drifts", 1));

    public static Material SwarmLook =>
        Once("swarm look", static () => new Material("shoal", "swarm").Set("_Size", new Vector4(4.5f, 2.8f, 2.5f, 0)).Set("_Drifts", 1));

    /// <summary>The look of a prop, with a light of its own if it has any.</summary>
    public static Material PropLook(string name, float glow = 0)
    {
        var usual = Props.MatterOf(name) switch
        {
            Props.Matter.hewn or Props.Matter.carved => Hewn,
            Props.Matter.tower => Towers,
            Props.Matter.worn => name == "oil-platform" ? InUse : Old,
            Props.Matter.hide => Hide,
            Props.Matter.stone => Stone,
            Props.Matter.leaf or Props.Matter.stem => Leaves,
            Props.Matter.rough => Rough,
            Props.Matter.haze => Hazy,
            Props.Matter.ice => Props.IsRootedIce(name) ? RootedIce : Ice,
            Props.Matter.solid when name.Contains("crystals-") => Crystals,
            _ => Skin
        };
        return glow == 0 ? usual : Once(FormattableString.Invariant($"{usual.Name} {usual.Queue} {glow}"), () =>
            usual.OwnCopy().Set("_EmissionIntensity", glow));
    }

    /// <summary>The less, the more of its own colour a thing far behind keeps.</summary>
    private const float OwnInHaze = 0.2f;

    /// <summary>The same prop in the colours of the haze, for what must not be taken for food.</summary>
    public static Mesh PaleMesh(string name, Colour haze, float share) => Once("pale " + name.ToLowerInvariant(), () =>
    {
        var sculptor = Props.Make(name) ?? throw new ArgumentException($"Nobody made a '{name}'");
        // Lamps go on shining, but no more than lamps do; all else keeps something of its own colour and shade, or it would be a blue cut-out.
        sculptor.Shade((_, way, colour) => colour.A < OwnInHaze ? Colour.Lerp(colour, haze, share).WithAlpha(0.02f)
            : (Colour.Lerp(colour, haze, share) * (0.75f + 0.25f * way.Y)).WithAlpha(OwnInHaze));
        return sculptor.Build("pale " + name);
    });

    /// <summary>A square, 1 wide, that faces the player.</summary>
    public static Mesh Card => Once("card", static () =>
    {
        var maker = new MeshMaker();
        maker.Card(Vector3.Zero, 1, 1, Colour.White);
        return maker.Build("card");
    });

    /// <summary>A disc of soft light, 1 wide, that faces the player. Its eight sides leave out the corners of a square, in which nothing shines.</summary>
    public static Mesh Halo => Once("halo", static () =>
    {
        const float half = 0.48f, flat = 0.1988f;
        var maker = new MeshMaker();
        var rim = Array.ConvertAll<(float X, float Y), int>(
            [(-flat, -half), (flat, -half), (half, -flat), (half, flat), (flat, half), (-flat, half), (-half, flat), (-half, -flat)],
            at => maker.Corner(new Vector3(at.X, at.Y, 0), Colour.White, new Vector2(at.X + 0.5f, 0.5f - at.Y)));
        for (var i = 2; i < rim.Length; i++) maker.Triangle(rim[0], rim[i - 1], rim[i]);
        return maker.Build("halo");
    });

    /// <summary>A disc with a radius of 1 that lies on the ground: where something stands on it, less light comes there.</summary>
    public static Mesh Shade => Once("shade", static () =>
    {
        var maker = new MeshMaker();
        int At(float x, float z) => maker.Corner(new Vector3(x, 0, z), Colour.White, new Vector2(x + 1, z + 1) / 2);
        maker.Quad(At(-1, -1), At(1, -1), At(1, 1), At(-1, 1));
        return maker.Build("shade");
    });

    public static Material ShadeLook => Once("shade look", static () => new Material("shade", "shade").Set("_Color", new Colour(0.32f, 0.32f, 0.44f, 0.7f)));

    /// <summary>The same round a tower, which takes more light away. It stands so far back that the water hides half of a weaker one.</summary>
    public static Material DeepShadeLook => Once("deep shade", static () => ShadeLook.OwnCopy().Set("_Color", new Colour(0.16f, 0.18f, 0.3f)));

    /// <summary>The same around what lies in the cut rock: that comes late, and would cover it.</summary>
    public static Material ShadeInRock => Once("shade in rock", static () =>
    {
        var shade = ShadeLook.OwnCopy().Keyword("EVEN").Set("_Color", new Colour(0.2f, 0.25f, 0.38f, 0.52f));
        shade.Queue = 2615;
        return shade;
    });

    /// <summary>Half as deep as its pose is along the depth: up to there it is seen before what stands in it.</summary>
    public static Material HaloLook(Colour light) => Once("halo " + light, () =>
        new Material("glow", "halo").Keyword("BALL").Set("_MainTex", Soft).Set("_Color", light));

    /// <summary>Light that falls on what stands there, and does not lie before it like a haze.</summary>
    public static Material SunlitLook => Once("sunlit", static () => new Material("sunlit", "halo").Keyword("BALL").Set("_MainTex", Soft));

    /// <summary>The same where sharks swim. It comes before them, and falls on all that stands around but never on a tail.</summary>
    public static Material GlowLook(Colour light) => Once("glow " + light, () =>
    {
        var look = HaloLook(light).OwnCopy();
        look.Queue = AfterLights - 1;
        return look;
    });

    /// <summary>Soft light with rays, which show that it turns. It keeps its colour before bright water.</summary>
    public static Material BeamsLook(Colour light) => Once("beams " + light, () =>
        new Material("picture", "beams").Set("_MainTex", Beams).Set("_Color", light));

    /// <summary>A blue disc with a golden rim, which bears a prize: whatever lies behind it, nobody takes that for a part of the sea.</summary>
    public static Material PlaqueLook => Once("plaque", static () => new Material("picture", "plaque").Set("_MainTex", Plaque));

    private static Picture Plaque => Once("plaque picture", static () => Picture.Paint(256, 256, static (x, y) =>
    {
        const float Edge = 0.008f, Outline = 0.47f, Rim = 0.45f, Field = 0.4f;
        var away = Vector2.Distance(new Vector2(x, y), new Vector2(0.5f));
        float Within(float radius) => Maths.Between(radius + Edge, radius - Edge, away);
        var (navy, gold) = (Colour.Hex("0C2C54"), Colour.Lerp(Colour.Hex("FFE478"), Colour.Hex("E89018"), y));
        var blue = Colour.Lerp(Colour.Hex("2C8CD8"), Colour.Hex("10407C"), Maths.Between(0, Field, away));
        return Colour.Lerp(Colour.Lerp(navy, gold, Within(Rim)), blue, Within(Field)).WithAlpha(Within(Outline));
    }));

    private static Picture Beams => Once("beams", static () => Picture.Paint(128, 128, static (x, y) =>
    {
        var way = new Vector2(x - 0.5f, y - 0.5f);
        var near = MathF.Max(0, 1 - 2 * way.Length());
        var ray = 0.5f + 0.5f * MathF.Cos(7 * MathF.Atan2(way.Y, way.X));
        return new Colour(1, 1, 1, 0.85f * near * (0.35f + 0.65f * Maths.Lerp(near, ray, 0.55f)));
    }));

    /// <summary>A bubble of air: clear in the middle, with a thin bright skin and the light of the surface on it.</summary>
    public static Material BubbleLook => Once("bubble look", static () => new Material("picture", "bubble").Set("_MainTex", AirBubble));

    private static Picture AirBubble => Once("air bubble", static () => Picture.Paint(256, 256, static (x, y) =>
    {
        var way = new Vector2(x - 0.5f, y - 0.5f) * 2;
        var far = way.Length();
        static float Line(float off, float width) => MathF.Max(0, 1 - MathF.Abs(off) / width);
        if (far > 0.92f) return new Colour(1, 1, 1, 0);
        var skin = Line(far - 0.87f, 0.045f);
        var veil = 0.3f * MathF.Pow(far / 0.87f, 4);
        // Up to the left a broad gleam, and a small one across from it.
        var turn = MathF.Atan2(way.Y, way.X) * Maths.ToDegrees;
        var gleam = Line(far - 0.7f, 0.09f) * Maths.Clamp01(2 - MathF.Abs(turn + 135) / 17)
            + 0.7f * Line(far - 0.74f, 0.05f) * Maths.Clamp01(2 - MathF.Abs(turn - 45) / 10);
        return Colour.Lerp(Colour.Hex("BFF2FF"), Colour.White, MathF.Max(skin, gleam)).WithAlpha(Maths.Clamp01(MathF.Max(0.85f * skin, veil) + 0.85f * gleam));
    }));

    private static Picture Soft => Once("soft disc", static () => Picture.Paint(64, 64, static (x, y) =>
    {
        var near = MathF.Max(0, 1 - 2 * new Vector2(x - 0.5f, y - 0.5f).Length());
        return new Colour(1, 1, 1, near * near);
    }));

    /// <summary>The mesh alone, for those who join many into one.</summary>
    public static Mesh PropMesh(string name) => Once("prop " + name.ToLowerInvariant(), () =>
    {
        var mesh = Props.Make(name)?.Build(name) ?? throw new ArgumentException($"Nobody made a '{name}'");
        // Plants stand in crowds and may lose triangles with the distance. What of them is in the ground does not make them larger.
        if (!Props.IsThin(name)) return mesh;
        mesh.KeepsShape = Props.MatterOf(name) == Props.Matter.stem;
        if (mesh.Low.Y < 0 && mesh.High.Y > 0) mesh.SimplerBelow *= (mesh.High - mesh.Low).Length() / (mesh.High - mesh.Low.WithY(0)).Length();
        return mesh;
    });
}
