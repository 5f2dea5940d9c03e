using SharkTide.Content.bodies;

namespace SharkTide.Content.effects;

/// <summary>Shapes of flowing light for the "energy" shader. Their corners carry heat; the material makes colours and movement of it.</summary>
internal static class Energy
{
    /// <summary>A thin ring shows each of its corners.</summary>
    private const float DegreesPerPiece = 7.5f, DegreesOfThin = 2.5f, Thin = 0.9f;

    /// <summary>Colours are RRGGBBAA, from cool to hot.</summary>
    public static Material Of(string edge, string middle, string core) =>
        new Material("energy").Set("_Edge", Colour.Hex(edge)).Set("_Middle", Colour.Hex(middle)).Set("_Core", Colour.Hex(core));

    /// <summary>Flames of so many repeats along and across, that drift outwards. Around a full circle only whole numbers close.</summary>
    public static Material Stirred(this Material light, float strength, float along, float across, float drift, float sideways = 0) =>
        light.Set("_Ragged", strength).Set("_Flow", new Vector4(along, across, drift, sideways));

    /// <summary>
    /// Drawn tongues of fire at the rim of a shape: so many on a unit of its way, and across it, of which some pass in a second. Around a
    /// full circle only whole numbers close. They lean by a part of their distance.
    /// </summary>
    public static Material Licking(this Material light, float strength, float along, float across, float perSecond, float lean) =>
        light.Keyword("FLAMES").Set("_Ragged", strength).Set("_Tongues", new Vector4(along, across, perSecond, lean));

    /// <summary>Bands along are rings, across rays, and both together spirals. At a negative speed they run inwards.</summary>
    public static Material Banded(this Material light, float depth, float along, float across, float perSecond) =>
        light.Set("_Bands", new Vector4(along, across, perSecond, depth));

    /// <summary>For sleeves: they fade towards their outline, and rock hides what reaches into it. Given is how far they reach to the front.</summary>
    public static Material Round(this Material light, float radius) => light.Keyword("ROUND").Keyword("BEHIND").Set("_Behind", radius + 0.5f);

    /// <summary>A piece of a disc of radius 1 about the x axis, with a heat and an opacity for each ring. Its straight edges cool off and fade.</summary>
    public static Mesh Fan(float degrees, params (float Radius, float Heat, float Opacity)[] rings) =>
        Sheet(rings.Length, Math.Max(8, (int)(degrees / (rings[0].Radius > Thin ? DegreesOfThin : DegreesPerPiece))) + 1, (row, across) =>
        {
            var (radius, heat, opacity) = rings[row];
            var (sin, cos) = MathF.SinCos((across - 0.5f) * degrees * Maths.ToRadians);
            var edge = degrees >= 360 ? 1 : MathF.Sqrt(MathF.Max(0, MathF.Sin(across * MathF.PI)));
            return (new Vector3(cos, sin, 0) * radius, heat * edge, opacity * MathF.Min(1, 1.6f * edge * edge), radius);
        });

    /// <summary>
    /// Water on its way into a hole: a disc about the x axis that reaches 1 ahead and as far as given behind, and has no edge. Bands along
    /// and across are arms that wind ever closer around the hole.
    /// </summary>
    public static Mesh Whirl(float hole, float behind) => Sheet(10, 73, (row, across) =>
    {
        var (sin, cos) = MathF.SinCos((across - 0.5f) * MathF.Tau);
        var share = row / 9f;
        var reach = Maths.Lerp(behind, 1, MathF.Pow(0.5f + 0.5f * cos, 1.6f));
        var radius = hole * MathF.Pow(reach / hole, share);
        // The arms run out into points.
        return (new Vector3(cos, sin, 0) * radius, 1 - 0.78f * share, 1 - share * share * share, MathF.Log(radius / hole));
    });

    /// <summary>What a blow leaves in the water: a sickle on a circle of radius 1, as wide as given in its middle, that runs out into two points.</summary>
    public static Mesh Sickle(float degrees, float width) => Sheet(4, (int)(degrees / DegreesPerPiece) * 2 + 1, (row, across) =>
    {
        var (sin, cos) = MathF.SinCos((across - 0.5f) * degrees * Maths.ToRadians);
        var full = MathF.Max(0, MathF.Sin(across * MathF.PI));
        var radius = 1 - width * full * (1 - row / 3f);
        return (new Vector3(cos, sin, 0) * radius, row switch { 0 => 0, 1 => 0.6f, 2 => 1, _ => 0.3f }, MathF.Min(1, 1.6f * full), radius);
    });

    /// <summary>A band of length 1 along z, hottest in its middle, with a half width and a heat for each place.</summary>
    public static Mesh Ribbon(params (float At, float Width, float Heat)[] places) => Sheet(places.Length, 3, (row, across) =>
    {
        var (at, width, heat) = places[row];
        return (new Vector3(0, (2 * across - 1) * width, at), across == 0.5f ? heat : 0, 1, at);
    });

    /// <summary>The skin of a body that is round about x, with a radius and a heat for each place.</summary>
    public static Mesh Sleeve(params (float At, float Radius, float Heat)[] places) => Saddle(0, places);

    /// <summary>The same, bent to and fro along x by so much: a narrow one is no straight line when it is seen from the side.</summary>
    public static Mesh Saddle(float bend, params (float At, float Radius, float Heat)[] places) => Sheet(places.Length, 25, (row, around) =>
    {
        var (at, radius, heat) = places[row];
        var (sin, cos) = MathF.SinCos(around * MathF.Tau);
        return (new Vector3(at + bend * (cos * cos - sin * sin), sin * radius, cos * radius), heat, 1, row / (places.Length - 1f));
    });

    private static Mesh Sheet(int rows, int columns, Func<int, float, (Vector3 At, float Heat, float Opacity, float Along)> corner)
    {
        var maker = new MeshMaker();
        for (var i = 0; i < rows * columns; i++)
        {
            var across = i % columns / (columns - 1f);
            var (at, heat, opacity, along) = corner(i / columns, across);
            maker.Corner(at, new Colour(opacity, 0, 0, heat), new Vector2(along, across));
        }
        for (var i = 0; i < (rows - 1) * columns; i++) if (i % columns < columns - 1) maker.Quad(i, i + columns, i + columns + 1, i + 1);
        var mesh = maker.Build("energy");
        mesh.KeepsShape = true;
        return mesh;
    }

    public static Thing Show(this Thing under, Mesh mesh, Material? material = null, float size = 1, Vector3 at = default)
    {
        var thing = new Thing("Shape", under) { LocalPosition = at, LocalRotation = Quaternion.Identity, LocalScale = new Vector3(size) };
        var view = thing.Add<MeshView>();
        (view.Mesh, view.Material) = (mesh, material ?? Bodies.Skin);
        return thing;
    }

    public static Thing Spinning(this Thing thing, Vector3 degreesPerSecond)
    {
        thing.Add<SpinTransform>().spinAmount = degreesPerSecond;
        return thing;
    }

    /// <summary>For flat shapes along x: whichever way their carrier rolls, they are never seen from the edge.</summary>
    public static Thing SeenFlat(this Thing thing)
    {
        thing.Add<SeenFlat>();
        return thing;
    }

    /// <summary>Particles that run for as long as their object is shown.</summary>
    public static void Shed(this Thing under, string preset, Vector3 at = default)
    {
        var thing = new Thing(preset, under) { LocalPosition = at };
        ParticleView.AddTo(thing, preset);
        thing.Add<Entrance>();
    }
}
