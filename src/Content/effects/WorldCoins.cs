/*
 * Builds the templates of the coin and the gem, with meshes made corner by corner in code. Each
 * template puts its mesh and a glossy material on the root and adds the component that gives it
 * its behaviour; the coin also gets a body with mass and drag. In both meshes the order of corners
 * decides which way a face looks, so it has to be kept when shapes change.
 */
namespace SharkTide.Content.effects;

/// <summary>The coins and gems that fly out of the sea, and the ticket of the sunken liner.</summary>
internal static class WorldCoins
{
    private const int Sides = 18;

    private static readonly Colour gold = Colour.Hex("FFC62E"), bright = Colour.Hex("FFE98A"), shade = Colour.Hex("D98A10");

    [Template("GoldCoin")]
    private static void Coin(Thing root)
    {
        var view = root.Add<MeshView>();
        view.Mesh = CoinMesh();
        view.Material = new Material("creature", "coin").Set("_Gloss", 1.2f).Set("_Rim", 0.6f).Set("_EmissionIntensity", 0.3f);
        var body = root.Add<Body>();
        body.Mass = 1;
        body.Drag = 3;
        root.Add<CoinPrize>();
        // Smaller than the smallest shark's head.
        root.LocalScale = new Vector3(0.42f);
    }

    [Template("PF_Gem")]
    private static void Gem(Thing root)
    {
        var view = root.Add<MeshView>();
        view.Mesh = GemMesh();
        view.Material = new Material("creature", "gem").Set("_Gloss", 1.4f).Set("_Rim", 1.6f).Set("_EmissionIntensity", 0.35f);
        root.Add<RisingGem>();
    }

    /// <summary>A thick rim around a sunken face with a fin on it.</summary>
    private static Mesh CoinMesh()
    {
        const float radius = 0.42f, inner = 0.33f, half = 0.055f, sunk = 0.035f;
        var maker = new MeshMaker();
        // Corner i lies at i times 20 degrees. Corner 18 falls on corner 0 again, so Band can use
        // i + 1 without a special case for the last side.
        Vector3 At(int i, float r, float z) => new(MathF.Cos(i * MathF.Tau / Sides) * r, MathF.Sin(i * MathF.Tau / Sides) * r, z);

        // Joins the ring (r0, z0) to the ring (r1, z1). Swapping the two rings would turn the
        // band's faces the other way.
        void Band(float r0, float z0, float r1, float z1, Colour colour)
        {
            for (var i = 0; i < Sides; i++)
            {
                maker.Quad(maker.Corner(At(i, r0, z0), colour), maker.Corner(At(i + 1, r0, z0), colour),
                    maker.Corner(At(i + 1, r1, z1), colour), maker.Corner(At(i, r1, z1), colour));
            }
        }

        // The bands follow one profile: from the rim inwards on the back, and from the middle
        // outwards on the front. That is why the two sides look in opposite directions.
        Band(radius, half, radius, -half, shade);
        Band(radius, -half, inner, -half, bright);
        Band(inner, -half, inner - 0.02f, -sunk, shade);
        // The second radius is 0, so this ring shrinks to a point and the quads close the face
        // like slices.
        Band(inner - 0.02f, -sunk, 0, -sunk, gold);
        Band(inner, half, radius, half, bright);
        Band(inner - 0.02f, sunk, inner, half, shade);
        Band(0, sunk, inner - 0.02f, sunk, gold);
        // The fins lie at 0.055, level with the rim and 0.02 in front of the sunken face.
        foreach (var side in (float[])[-1, 1]) Fin(maker, side * half);
        return maker.Build("coin");
    }

    private static void Fin(MeshMaker maker, float z)
    {
        Vector2[] outline = [new(-0.2f, -0.14f), new(0.2f, -0.14f), new(0.12f, 0.02f), new(0.14f, 0.2f), new(-0.06f, 0.1f)];
        var corners = Array.ConvertAll(outline, p => maker.Corner(new Vector3(p, z), bright));
        // A fan from corner 0: five corners make three triangles. It works as long as the first
        // corner has a clear view of all the others, which a new outline must keep to.
        for (var i = 2; i < corners.Length; i++)
        {
            if (z < 0) maker.Triangle(corners[0], corners[i - 1], corners[i]);
            else maker.Triangle(corners[0], corners[i], corners[i - 1]);
        }
    }

    /// <summary>A cut stone: every facet has corners of its own, so its edges stay sharp.</summary>
    private static Mesh GemMesh()
    {
        const int facets = 8;
        var maker = new MeshMaker();
        Vector3 At(int i, float r, float y) => new(MathF.Cos(i * MathF.Tau / facets) * r, y, MathF.Sin(i * MathF.Tau / facets) * r);
        for (var i = 0; i < facets; i++)
        {
            // Light and dark facets alternate. The number of facets has to be even, or the last
            // would match the first beside it.
            var light = Colour.Lerp(Colour.Hex("2A7BFF"), Colour.Hex("9FE4FF"), i % 2 == 0 ? 0.2f : 0.75f);
            int Corner(Vector3 p) => maker.Corner(p, light);
            maker.Triangle(Corner(new Vector3(0, -0.42f, 0)), Corner(At(i + 1, 0.36f, 0.06f)), Corner(At(i, 0.36f, 0.06f)));
            maker.Quad(Corner(At(i, 0.36f, 0.06f)), Corner(At(i + 1, 0.36f, 0.06f)), Corner(At(i + 1, 0.2f, 0.24f)),
                Corner(At(i, 0.2f, 0.24f)));
            maker.Triangle(Corner(At(i, 0.2f, 0.24f)), Corner(At(i + 1, 0.2f, 0.24f)), Corner(new Vector3(0, 0.24f, 0)));
        }
        return maker.Build("gem");
    }
}
