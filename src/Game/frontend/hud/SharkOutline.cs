/// <summary>
/// Where the shark is seen, with its fins and all that it wears or wields, on the canvas. In pieces: the box around one that swims aslant
/// would be half empty.
/// </summary>
public sealed class SharkOutline
{
    private const int Slices = 5;

    /// <summary>What is larger, in heights of the picture, is water or light rather than something to look at.</summary>
    private const float Largest = 0.75f;

    private readonly List<View> views = [];
    private readonly Dictionary<Mesh, Bounds[]> bodies = [];

    public List<Rect> Parts { get; } = [];

    /// <summary>Finds the parts anew: none while there is no shark.</summary>
    public void Find()
    {
        Parts.Clear();
        views.Clear();
        if (GameLogic.player is not { } shark || GameLogic.gameCamera?.NorvCamera is not { } camera) return;
        shark.Thing.GetAllBelow(views);
        foreach (var view in views)
        {
            if (!view.Visible) continue;
            if (view is SkinnedView { Mesh: { } body }) foreach (var slice in Cut(body)) Add(camera, slice, view.Thing.ToWorld);
            else if (view is MeshView { Mesh: { } thing }) Add(camera, new Bounds(thing.Low, thing.High), view.Thing.ToWorld);
        }
    }

    private void Add(Camera camera, Bounds box, Matrix4x4 pose)
    {
        var part = OnCanvas(camera, box, pose);
        if (MathF.Max(part.Width, part.Height) < Largest * Interface.Size.Y) Parts.Add(part);
    }

    public static Rect OnCanvas(Camera camera, Bounds box, Matrix4x4 pose)
    {
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var corner = 0; corner < 8; corner++)
        {
            var at = new Vector3((corner & 1) == 0 ? box.Low.X : box.High.X, (corner & 2) == 0 ? box.Low.Y : box.High.Y,
                (corner & 4) == 0 ? box.Low.Z : box.High.Z);
            var seen = camera.WorldToScreen(Vector3.Transform(at, pose)).XY();
            (low, high) = (Vector2.Min(low, seen), Vector2.Max(high, seen));
        }
        return Rect.Between(low, high);
    }

    /// <summary>The boxes of skinned meshes have room for every pose, so the corners themselves are measured, once.</summary>
    private Bounds[] Cut(Mesh body)
    {
        if (bodies.TryGetValue(body, out var known)) return known;
        var (start, end) = (float.MaxValue, float.MinValue);
        foreach (var point in body.Points) (start, end) = (MathF.Min(start, point.X), MathF.Max(end, point.X));
        var cut = new (Vector3 Low, Vector3 High)[Slices];
        Array.Fill(cut, (new Vector3(float.MaxValue), new Vector3(float.MinValue)));
        foreach (var point in body.Points)
        {
            ref var slice = ref cut[Math.Min(Slices - 1, (int)((point.X - start) / MathF.Max(end - start, 0.001f) * Slices))];
            slice = (Vector3.Min(slice.Low, point), Vector3.Max(slice.High, point));
        }
        return bodies[body] = Array.ConvertAll(Array.FindAll(cut, static slice => slice.Low.X <= slice.High.X),
            static slice => new Bounds(slice.Low, slice.High));
    }
}
