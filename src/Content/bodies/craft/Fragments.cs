namespace SharkTide.Content.bodies.craft;

/// <summary>Breaks a model into pieces that fit together, so that a wreck is plainly what it was.</summary>
internal static class Fragments
{
    private const float Inside = 0.4f;

    /// <summary>Two rows of pieces, each about its own middle; the whole is turned first.</summary>
    public static (Mesh mesh, Vector3 at)[] Of(Mesh whole, int columns, Quaternion turn) =>
        Bodies.Once($"fragments {whole.Name} {columns} {turn.IsIdentity}", () =>
        {
            var pieces = new Sculptor?[2 * columns];
            for (var i = 0; i < whole.Triangles.Length; i += 3)
            {
                int[] corners = [whole.Triangles[i], whole.Triangles[i + 1], whole.Triangles[i + 2]];
                var middle = (whole.Points[corners[0]] + whole.Points[corners[1]] + whole.Points[corners[2]]) / 3;
                var share = (middle - whole.Low) / (whole.High - whole.Low);
                var cell = Math.Clamp((int)(share.X * columns), 0, columns - 1) + (share.Y > 0.45f ? columns : 0);
                AddBothSides(pieces[cell] ??= new Sculptor { Place = Matrix4x4.CreateFromQuaternion(turn) }, whole, corners);
            }
            return Array.ConvertAll(Array.FindAll(pieces, static piece => piece != null), static piece => Centred(piece!));
        });

    private static void AddBothSides(Sculptor piece, Mesh whole, int[] corners)
    {
        int At(int k, float shade) => piece.Corner(whole.Points[corners[k]], whole.Colours[corners[k]].Colour * shade);
        piece.ContinueSurface(0);
        piece.Triangle(At(0, 1), At(1, 1), At(2, 1));
        piece.ContinueSurface(1);
        piece.Triangle(At(0, Inside), At(2, Inside), At(1, Inside));
    }

    private static (Mesh, Vector3) Centred(Sculptor piece)
    {
        var (low, high) = piece.Bounds();
        piece.Resize(1, -(low + high) / 2);
        return (piece.Build("fragment"), (low + high) / 2);
    }
}
