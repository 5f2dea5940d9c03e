using System.Linq;

namespace SharkTide.Content.bodies.craft;

/// <summary>Breaks a model across into pieces that fit together, so that a wreck is plainly what it was.</summary>
internal static class Fragments
{
    /// <summary>What is broken shows its inside, dark as a hold.</summary>
    private const float Inside = 0.4f;

    /// <summary>The width of the bare rim along a crack, compared with that of a piece.</summary>
    private const float Frayed = 0.035f;
    private static readonly Vector4 bare = Colour.Hex("FFDCA8").AsVector;

    /// <summary>How far the tips of a crack reach, compared with the width of a piece, from the keel to the top.</summary>
    private static readonly float[] crack = [0.05f, -0.09f, 0.04f, -0.03f, 0.1f, -0.06f, 0.02f, -0.1f, 0.07f, -0.02f, 0.06f];

    private readonly record struct Corner(Vector3 At, Vector3 Normal, Vector4 Colour)
    {
        public static Corner Between(Corner a, Corner b, float share) =>
            new(Vector3.Lerp(a.At, b.At, share), Vector3.Lerp(a.Normal, b.Normal, share), Vector4.Lerp(a.Colour, b.Colour, share));
    }

    /// <summary>So many pieces from end to end, each about its own middle; the whole is turned first.</summary>
    public static (Mesh mesh, Vector3 at)[] Of(Mesh whole, int count, Quaternion turn) =>
        Bodies.Once($"fragments {whole.Name} {count} {turn.IsIdentity}", () =>
        {
            var pieces = Array.ConvertAll(new int[count], static _ => new List<Corner>());
            for (var i = 0; i < whole.Triangles.Length; i += 3)
            {
                Corner At(int k) => new(whole.Points[k], whole.Normals[k].Direction, whole.Colours[k].Colour.AsVector);
                Share([At(whole.Triangles[i]), At(whole.Triangles[i + 1]), At(whole.Triangles[i + 2])], whole, pieces);
            }
            return Array.ConvertAll(Array.FindAll(pieces, static piece => piece.Count > 0), piece => Build(piece, turn));
        });

    /// <summary>Cuts where the cracks run. Whole triangles on either side would leave a fringe of needles and loose plates.</summary>
    private static void Share(List<Corner> triangle, Mesh whole, List<Corner>[] pieces)
    {
        var (size, teeth) = (whole.High - whole.Low, crack.Length - 1);
        for (var tooth = 0; tooth < teeth; tooth++)
        {
            float Height(Vector3 at) => (at.Y - whole.Low.Y) / size.Y * teeth - tooth;
            var band = triangle;
            if (tooth > 0) band = Cut(band, Height);
            if (tooth < teeth - 1) band = Cut(band, at => 1 - Height(at));
            for (var i = 0; i < pieces.Length && band.Count > 0; i++)
            {
                float Beyond(Vector3 at, int number) =>
                    (at.X - whole.Low.X) / size.X * pieces.Length - number - float.Lerp(crack[tooth], crack[tooth + 1], Height(at));
                var part = band;
                if (i > 0) part = Cut(part, at => Beyond(at, i));
                if (i < pieces.Length - 1) part = Cut(part, at => -Beyond(at, i + 1));
                if (i > 0) part = Fray(part, at => Beyond(at, i) - Frayed, pieces[i]);
                if (i < pieces.Length - 1) part = Fray(part, at => -Beyond(at, i + 1) - Frayed, pieces[i]);
                Add(part, pieces[i]);
            }
        }
    }

    /// <summary>The paint has gone from the rim of a crack. Gives back what of the shape still has it.</summary>
    private static List<Corner> Fray(List<Corner> shape, Func<Vector3, float> measure, List<Corner> piece)
    {
        Add(Cut(shape, at => -measure(at)).ConvertAll(static corner => corner with { Colour = Vector4.Lerp(corner.Colour, bare, 0.8f) }), piece);
        return Cut(shape, measure);
    }

    private static void Add(List<Corner> shape, List<Corner> piece)
    {
        for (var k = 2; k < shape.Count; k++) piece.AddRange([shape[0], shape[k - 1], shape[k]]);
    }

    /// <summary>What of a flat shape lies where the measure is above zero.</summary>
    private static List<Corner> Cut(List<Corner> shape, Func<Vector3, float> measure)
    {
        if (shape.TrueForAll(corner => measure(corner.At) >= 0)) return shape;
        var kept = new List<Corner>(shape.Count + 1);
        for (var i = 0; i < shape.Count; i++)
        {
            var (from, to) = (shape[i], shape[(i + 1) % shape.Count]);
            var (start, end) = (measure(from.At), measure(to.At));
            if (start >= 0) kept.Add(from);
            if (start >= 0 != end >= 0) kept.Add(Corner.Between(from, to, start / (start - end)));
        }
        return kept;
    }

    /// <summary>Each triangle can be seen from both sides.</summary>
    private static (Mesh, Vector3) Build(List<Corner> corners, Quaternion turn)
    {
        // Neighbours share their corners, as they did before.
        var (places, shared) = (new Dictionary<Corner, int>(), new List<Corner>());
        var outside = corners.ConvertAll(corner =>
        {
            if (places.TryAdd(corner, shared.Count)) shared.Add(corner);
            return places[corner];
        });
        CornerColour Shade(Corner corner, float shade) => Colour.From(corner.Colour * new Vector4(shade, shade, shade, 1));
        var mesh = new Mesh
        {
            Name = "fragment",
            Points = [.. shared.Concat(shared).Select(corner => Vector3.Transform(corner.At, turn))],
            Normals = [.. shared.Select(corner => (CornerNormal)Vector3.Transform(corner.Normal, turn)),
                .. shared.Select(corner => (CornerNormal)Vector3.Transform(-corner.Normal, turn))],
            Colours = [.. shared.Select(corner => Shade(corner, 1)), .. shared.Select(corner => Shade(corner, Inside))],
            Triangles = [.. outside, .. Enumerable.Reverse(outside).Select(at => at + shared.Count)],
            KeepsShape = true,
        };
        mesh.MeasureBounds();
        var middle = (mesh.Low + mesh.High) / 2;
        for (var i = 0; i < mesh.Points.Length; i++) mesh.Points[i] -= middle;
        mesh.MeasureBounds();
        return (mesh, middle);
    }
}
