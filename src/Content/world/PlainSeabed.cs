/*
 * Builds the ground of the main sea: floor in chunks, then the islands, then a wall at each end.
 * Floor and islands put corners into a MeshMaker, first the cut front and, after NextPart, the
 * ground that runs back in z. That order must match the materials, rock before terrain. Place then
 * makes a Thing of the mesh, with a collider along its outline.
 */
namespace SharkTide.Content;

/// <summary>Bare ground for the main sea: floor, islands and the edges of the world.</summary>
internal static class PlainSeabed
{
    private const float Step = 1.5f, ChunkWidth = 60;

    private static readonly float[] falls = [0, 0.3f, 1, 2.5f, 6, 14, 30];
    private static readonly float[] depths = [0, 0.8f, 2, 4, 7, 11, 17, 26, 40];

    [Scene("Master_low"), Scene("Master_medium"), Scene("Master_high")]
    private static void Build()
    {
        Material[] looks = [new("rock"), new("terrain")];
        for (var x = SeaMap.West - 30; x < SeaMap.East + 30; x += ChunkWidth) BuildFloor(x, looks);
        foreach (var island in SeaMap.Islands) BuildIsland(island, looks);
        BuildEdge(SeaMap.West - 5);
        BuildEdge(SeaMap.East + 5);
    }

    /// <summary>
    /// The box is 10 wide and its middle lies 5 outside, so its inner side is right at the end of
    /// the sea.
    /// </summary>
    private static void BuildEdge(float x)
    {
        var edge = new Thing("Edge", null, new Vector3(x, -140, 0)) { Layer = GameLayers.WorldEdge };
        edge.Add<BoxCollider>().Size = new Vector3(10, 520, 20);
    }

    private static void BuildFloor(float left, Material[] looks)
    {
        const int columns = (int)(ChunkWidth / Step);
        // Forty steps need 41 edges. The last has the same x as the first of the next chunk, so no
        // gap opens between them.
        var outline = new Vector2[columns + 1];
        for (var i = 0; i <= columns; i++) outline[i] = new Vector2(left + i * Step, SeaMap.Floor(left + i * Step));
        var maker = new MeshMaker();
        foreach (var edge in outline) foreach (var fall in falls) maker.Corner(new Vector3(edge.X, edge.Y - fall, -0.2f * MathF.Min(fall, 1)), Colour.White, new Vector2(0, fall));
        Weave(maker, 0, columns, falls.Length, turned: true);
        maker.NextPart();
        var start = maker.CornerCount;
        foreach (var edge in outline) foreach (var z in depths) maker.Corner(new Vector3(edge.X, edge.Y + Rise(edge.X, z), z), Colour.White);
        Weave(maker, start, columns, depths.Length, turned: false);
        Place("Seabed", maker, looks, outline);
    }

    /// <summary>
    /// This is 0 at z = 0, where the top must meet the cut front. The ripple grows until z = 4: at
    /// z = 2 the rise is 0.1, give or take 0.15.
    /// </summary>
    private static float Rise(float x, float z) => z * 0.05f + 0.3f * MathF.Sin(x * 0.8f + z) * Math.Min(1, z / 4);

    private static void BuildIsland(Vector2[] shape, Material[] looks)
    {
        var maker = new MeshMaker();
        var middle = Vector2.Zero;
        foreach (var corner in shape) middle += corner / shape.Length;
        var centre = maker.Corner(middle.XY0(), Colour.White, new Vector2(0, 8));
        var first = maker.CornerCount;
        foreach (var corner in shape) maker.Corner(corner.XY0(), Colour.White);
        // The fan covers the shape properly only if its middle can see each corner.
        for (var i = 0; i < shape.Length; i++) maker.Triangle(centre, first + (i + 1) % shape.Length, first + i);
        maker.NextPart();
        first = maker.CornerCount;
        foreach (var corner in shape) { maker.Corner(corner.XY0(), Colour.White); maker.Corner(new Vector3(corner, 24), Colour.White); }
        for (var i = 0; i < shape.Length; i++)
        {
            // Corners come in pairs, front then back. The remainder closes the ring: with 5
            // corners and i = 4, b is first again.
            var (a, b) = (first + i * 2, first + (i + 1) % shape.Length * 2);
            maker.Quad(a, a + 1, b + 1, b);
        }
        Place("Island", maker, looks, [.. shape, shape[0]]);
    }

    private static void Place(string name, MeshMaker maker, Material[] looks, Vector2[] outline)
    {
        var land = new Thing(name);
        var view = land.Add<MeshView>();
        (view.Mesh, view.Materials) = (maker.Build(name), looks);
        land.Add<LandCollider>().SetOutline(outline);
    }

    /// <summary>
    /// Corners must lie column after column from start on, so a + row is the same place in the next
    /// column; turned reverses the winding.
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
}
