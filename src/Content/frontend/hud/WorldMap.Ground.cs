/*
 * Dresses the land of the world map with coloured layers, a lit rim, small things in and on the
 * rock, and bars of boulders for the walls. AddLand lays all of it out as flat meshes on different
 * sheets. PaintLayers draws the layers, and LaidFlat gives the faces the coordinates that spread
 * this picture over the world. ThingsOfLand gathers the small pictures in one mesh and asks
 * IsWithin, and through it Covers, whether a buried one fits into the rock. The seeds of both
 * random sources are fixed, so the same data gives the same map.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.pictures;
using SharkTide.Content.world;
using SharkTide.Content.world.ways;
using SkiaSharp;
using Area = AreaTransitionManager.Area;

namespace SharkTide.Content.frontend.hud;

/// <summary>What makes the land of the map worth a look: its layers, what lies in them, and what stands on it.</summary>
internal static partial class WorldMap
{
    /// <summary>The picture of the layers: so wide before it begins again, and from top to foot of all land.</summary>
    private const float LayersWide = 480, LayersTop = 60, LayersFoot = -430;

    private const int LayersWidth = 1024, LayersHeight = 768;

    private static void AddLand(Thing map)
    {
        // The depth at which the rim picture ends: the second coordinate of the faces from 0 to 14
        // is laid on 0.01 to 0.99 of it.
        const float deepest = 14;
        // The picture must repeat, since LaidFlat gives coordinates beyond 0 to 1 for land wider
        // than 480.
        var layers = Bodies.Once("map layers", static () => Picture.Later(LayersWidth, LayersHeight, PaintLayers, repeats: true));
        foreach (var face in Bodies.Once("map faces", static () => LandScenes.Faces("MainMap").ConvertAll(LaidFlat)))
        {
            Flat(map, "MapLayers", face, Sheet.Layers).Material!.Set("_MainTex", layers);
        }
        // The lit edge lies over the layers, and fades into them. The faces are painted for the sea, where light is added.
        var rim = Bodies.Once("map rim", static () => Picture.Paint(2, 128, static (_, y) =>
            Colour.Lerp(Colour.Hex("FFF4C4"), Colour.Hex("C87A48"), Maths.Between(0.1f, 0.18f, y)).WithAlpha(Maths.Between(0.36f, 0.12f, y))));
        // The scale of 0 across makes each point read the middle column, so a picture 2 pixels
        // wide is enough and only depth decides the colour. The ends given for the alpha are
        // reversed, so it is 1 up to 0.12 and falls to 0 at 0.36.
        var look = new Material("picture", "map land").Set("_MainTex", rim).Set("_Color", new Colour(1.7f, 1.7f, 1.7f))
            .Place("_MainTex", new Vector2(0, 0.98f / deepest), new Vector2(0.5f, 0.01f));
        // This material replaces the one that Flat sets, so its place in the drawing order has to
        // be added by hand.
        look.Queue += (int)Sheet.Land;
        foreach (var face in LandScenes.Faces("MainMap")) Flat(map, "MapLand", face, Sheet.Land).Material = look;
        Flat(map, "MapThings", Bodies.Once("map things", ThingsOfLand), Sheet.Things).Material!.Set("_MainTex", MapThings.All);

        foreach (var wall in WallRecord.All.FindAll(static wall => wall.area == Area.MainMap))
        {
            var way = wall.Through();
            // The card is 8 long in the direction of the passage and as wide as the wall across
            // it. For a way of (0, 1) the angle is 90 degrees: the short side points up and the
            // bar closes the passage from side to side.
            var bar = Lay(Whirls.Card(map, "MapWall", wall.at.XY0(), 1, MapThings.Boulders), Sheet.Grid);
            (bar.Thing.LocalScale, bar.Thing.LocalAngles) = (new Vector3(8, wall.width, 1), new Vector3(0, 0, MathF.Atan2(way.Y, way.X) * Maths.ToDegrees));
        }
    }

    /// <summary>
    /// Takes over the shape of the face and replaces its coordinates by ones worked out from the
    /// position in the world. Height 60 gives 0, -185 gives 0.5 and -430 gives 1, so neighbouring
    /// faces show layers that meet.
    /// </summary>
    private static Mesh LaidFlat(Mesh face) => new()
    {
        Name = "map layers", Points = face.Points, Normals = face.Normals, Triangles = face.Triangles, Low = face.Low, High = face.High, KeepsShape = true,
        Coordinates = Array.ConvertAll(face.Points, static at => new Vector2(at.X / LayersWide, (LayersTop - at.Y) / (LayersTop - LayersFoot))),
    };

    /// <summary>From sunny sand down to the violet dark, with pebbles between.</summary>
    private static byte[] PaintLayers()
    {
        string[] colours =
        [
            "F0B468", "E8A05A", "DC8A50", "CE764C", "BC644C", "A85650", "944A56", "80425C", "6C3A60", "5A3462", "4A2E60", "3C2A5C", "302656", "26224E",
        ];
        using var bitmap = new SKBitmap(new SKImageInfo(LayersWidth, LayersHeight, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColor.Parse(colours[0]) };
        // The first colour fills everything, and the loop begins with the second. So the top layer
        // has neither edge nor pebbles.
        canvas.Clear(paint.Color);
        // 768 / 14 is about 55 pixels, or 35 units of the world. Adding a colour makes all layers
        // thinner.
        var high = (float)LayersHeight / colours.Length;
        var random = new Random(7);
        for (var i = 1; i < colours.Length; i++)
        {
            var colour = SKColor.Parse(colours[i]);
            // Each call fills everything from its upper edge to the foot, so the order counts:
            // dark first, then light, then the colour itself. What remains of the first two are
            // stripes of 0.06 * 55, about 3 pixels each.
            Layer(canvas, paint, i, (i + 0.1f) * high, Shade(colour, 0.72f));
            Layer(canvas, paint, i, (i + 0.16f) * high, Shade(colour, 1.16f));
            Layer(canvas, paint, i, (i + 0.22f) * high, colour);
            for (var pebble = 0; pebble < 34; pebble++)
            {
                // The distance of 10 from both sides is more than the largest radius of 9, so no
                // pebble is cut where the picture repeats. Every third layer has the larger ones;
                // in the others they stay below 5.
                var (x, wide) = (random.Between(10, LayersWidth - 10), random.Between(2, i % 3 == 0 ? 9 : 5));
                paint.Color = Shade(colour, pebble % 2 == 0 ? 1.2f : 0.82f);
                canvas.DrawOval(x, (i + random.Between(0.42f, 0.96f)) * high + Wave(x, i), wide, wide * 0.55f, paint);
            }
        }
        return bitmap.Bytes;
    }

    /// <summary>
    /// The limit of 255 is needed for the lighter shades: a red of 232 times 1.16 is 269, which
    /// does not fit into a byte.
    /// </summary>
    private static SKColor Shade(SKColor colour, float by) =>
        new((byte)MathF.Min(255, colour.Red * by), (byte)MathF.Min(255, colour.Green * by), (byte)MathF.Min(255, colour.Blue * by));

    /// <summary>It ends at the height at which it begins, so that the picture can go on beside itself.</summary>
    private static float Wave(float x, int layer)
    {
        // One picture width is one full turn, and the waves use 1, 3 and 7 turns. Only whole
        // numbers keep both ends at the same height. Together they move an edge by at most 19.5
        // pixels.
        var u = x * MathF.Tau / LayersWidth;
        return 11 * MathF.Sin(u + layer * 1.7f) + 6 * MathF.Sin(3 * u + layer * 2.3f) + 2.5f * MathF.Sin(7 * u + layer);
    }

    private static void Layer(SKCanvas canvas, SKPaint paint, int layer, float top, SKColor colour)
    {
        using var outline = new SKPathBuilder();
        outline.MoveTo(0, LayersHeight);
        // 1024 is a multiple of 8, so the last point falls exactly on the right edge. With another
        // width or step the edge could end short of it.
        for (var x = 0; x <= LayersWidth; x += 8) outline.LineTo(x, top + Wave(x, layer));
        outline.LineTo(LayersWidth, LayersHeight);
        using var shape = outline.Detach();
        paint.Color = colour;
        canvas.DrawPath(shape, paint);
    }

    // ---- things in the land and on it

    private static Mesh ThingsOfLand()
    {
        var (maker, faces, random) = (new MeshMaker(), LandScenes.Faces("MainMap"), new Random(3));
        // Gives six rows, from -70 down to -380; the next, at -442, would lie below the limit of
        // -400.
        for (var y = -70f; y > LayersFoot + 30; y -= 62)
        {
            for (var x = West + 30; x < East - 30; x += 120)
            {
                var (at, size) = (new Vector2(x + random.Between(-50, 50), y + random.Between(-22, 22)), random.Between(20, 36));
                // Three in ten places stay empty by chance, and so do those not deep in the rock.
                // A half width of 0.7 of the size covers the corners of a square of that size,
                // even when it is turned. Each draw shifts those that follow, so a change here
                // rearranges the rest of the map.
                if (random.Next(10) < 3 || !IsWithin(faces, at, size * 0.7f)) continue;
                MapThings.Put(maker, y < -200 ? MapThings.Deep : MapThings.Shallow, random.Next(0, 60), at, size, random.Between(-35, 35), 0.55f);
            }
        }
        var map = AreaMap.Of("MainMap");
        for (var i = 1; i < map.floor.Length; i++)
        {
            var (from, to) = (map.floor[i - 1], map.floor[i]);
            // Plants grow only on gentle ground: pieces that rise more than half their width, or
            // are narrower than 20, are left out. This also keeps the division in the loop below
            // away from zero.
            if (MathF.Abs(to.Y - from.Y) > 0.5f * MathF.Abs(to.X - from.X) || MathF.Abs(to.X - from.X) < 20) continue;
            // The first plant stands at 0.3 of the piece and the next ones 48 units further on in
            // width. A piece 100 wide has them at 0.3 and 0.78.
            for (var along = 0.3f; along < 1; along += 48 / MathF.Abs(to.X - from.X))
            {
                var at = Vector2.Lerp(from, to, along);
                var size = random.Between(16, 25);
                // Raised by 0.4 of its size instead of half, so that its foot sinks a little into
                // the ground.
                MapThings.Put(maker, MapThings.Growing, random.Next(0, 60), at + new Vector2(0, size * 0.4f), size, 0, 1);
            }
        }
        foreach (var island in map.islands)
        {
            var (left, right, top) = (float.MaxValue, float.MinValue, float.MinValue);
            foreach (var at in island.line) (left, right, top) = (MathF.Min(left, at.X), MathF.Max(right, at.X), MathF.Max(top, at.Y));
            // The sight takes 0.7 of the island's width: 42 on one of 60. From a width of about 77
            // on it stays at 54.
            var (middle, size) = ((left + right) / 2, MathF.Min(54, (right - left) * 0.7f));
            // The choice hangs on the names in the map's data. An island with any other name gets
            // palms.
            var sight = island.name == "Harbour" ? MapThings.Harbour : island.name == "TouristIsland" ? MapThings.Resort : MapThings.Palms;
            MapThings.Put(maker, [sight], 0, new Vector2(middle, top + size * 0.44f), size, 0, 1);
        }
        return maker.Build("map things");
    }

    /// <summary>Whether a square of this half width lies deep in the rock.</summary>
    private static bool IsWithin(List<Mesh> faces, Vector2 at, float half)
    {
        // The middle and the four corners stand for the whole square. Each may lie in a different
        // face, so a thing can lie across the seam between two of them.
        foreach (var (x, y) in ((float, float)[])[(0, 0), (-half, -half), (half, -half), (-half, half), (half, half)])
        {
            if (!faces.Exists(face => Covers(face, at + new Vector2(x, y)))) return false;
        }
        return true;
    }

    private static bool Covers(Mesh face, Vector2 at)
    {
        // The box around the face rules out most points cheaply, before the triangles are tried
        // one by one.
        if (at.X < face.Low.X || at.X > face.High.X || at.Y < face.Low.Y || at.Y > face.High.Y) return false;
        for (var i = 0; i < face.Triangles.Length; i += 3)
        {
            var (a, b, c) = (face.Points[face.Triangles[i]].XY(), face.Points[face.Triangles[i + 1]].XY(), face.Points[face.Triangles[i + 2]].XY());
            var (first, second, third) = (Side(a, b, at), Side(b, c, at), Side(c, a, at));
            // The point is inside if it lies on the same side of all three edges. Both signs are
            // accepted, so the winding of the triangle does not matter, and a point on an edge
            // counts as covered.
            if (first >= 0 && second >= 0 && third >= 0 || first <= 0 && second <= 0 && third <= 0) return true;
        }
        return false;

        // Positive to the left of the line and negative to the right: for the line from (0, 0) to
        // (1, 0), the point (0, 1) gives 1.
        static float Side(Vector2 from, Vector2 to, Vector2 at) => (to.X - from.X) * (at.Y - from.Y) - (to.Y - from.Y) * (at.X - from.X);
    }

    /// <summary>
    /// Even over the range, with low possible and high left out, since NextSingle stays below 1.
    /// Maths.Between, used for the rim, is something else: it tells how far a value lies between
    /// two ends.
    /// </summary>
    private static float Between(this Random random, float low, float high) => low + (high - low) * random.NextSingle();
}
