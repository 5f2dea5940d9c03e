namespace SharkTide.Content.effects;

/// <summary>The ring of stars over the head of whoever was knocked out.</summary>
internal static class StunStarsTemplate
{
    private const int Stars = 4, Points = 5;

    [Template("GamePrefabs/Effects/StunStars")]
    private static void Build(Thing root)
    {
        root.Add<StunStars>();
        var mesh = Star(0.17f, 0.035f);
        var gold = new Material("creature", "stun star").Set("_EmissionIntensity", 0.2f);
        for (var i = 0; i < Stars; i++)
        {
            var view = new Thing("Star", root).Add<MeshView>();
            (view.Mesh, view.Material) = (mesh, gold);
        }
    }

    /// <summary>A thick star that faces the viewer from both sides.</summary>
    private static Mesh Star(float size, float thickness)
    {
        var maker = new MeshMaker();
        var (bright, rim) = (Colour.Hex("FFE680"), Colour.Hex("F0A83C"));
        foreach (var side in new[] { -1, 1 })
        {
            for (var i = 0; i < Points * 2; i++)
            {
                var middle = maker.Corner(new Vector3(0, 0, side * thickness), bright);
                var (a, b) = (maker.Corner(Tip(i, size), rim), maker.Corner(Tip(i + 1, size), rim));
                // Seen from before, the back runs the other way round.
                if (side < 0) maker.Triangle(middle, a, b); else maker.Triangle(middle, b, a);
            }
        }
        return maker.Build("stun star");
    }

    private static Vector3 Tip(int index, float size)
    {
        var (sin, cos) = MathF.SinCos(index * MathF.PI / Points);
        return new Vector3(sin, cos, 0) * (index % 2 == 0 ? size : size * 0.45f);
    }
}
