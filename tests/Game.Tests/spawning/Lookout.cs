namespace SharkTide.GameTests;

/// <summary>Watches the view of a run as a player does, and notes who appears or vanishes in it.</summary>
internal sealed class Lookout
{
    private readonly Dictionary<SpawnedObject, bool> known = [];
    private readonly Dictionary<SpawnedObject, Vector3> sizes = [];

    public List<string> SeenPopping { get; } = [];
    public int Living => known.Count;

    /// <summary>Call it once after every frame. Those that somebody ate may vanish.</summary>
    public void Look()
    {
        var camera = GameLogic.gameCamera!;
        var living = World.FindAll<SpawnedObject>();
        foreach (var one in living)
        {
            var isSeen = IsSeen(one, camera);
            if (isSeen && !known.ContainsKey(one)) SeenPopping.Add($"{Clock.FrameCount}: {one.Thing.Name} appears at {one.Thing.Position} in {Text(camera)}");
            known[one] = isSeen;
            sizes[one] = (one.Thing.GetBelow<View>()?.Bounds.Extents ?? default) * 0.7f;
        }
        foreach (var (one, wasSeen) in known)
        {
            if (one.Alive()) continue;
            // One that has swum out of the picture in its last frame did not vanish.
            var isStillThere = one.Thing.Position.Z > 1 || camera.IsOnScreen2D(new FastBounds2D(Bounds.Around(one.Thing.Position, sizes[one])));
            sizes.Remove(one);
            if (wasSeen && isStillThere && one.beingCulled)
                SeenPopping.Add($"{Clock.FrameCount}: {one.Thing.Name} vanishes at {one.Thing.Position} in {Text(camera)}");
            known.Remove(one);
        }
    }

    private static string Text(GameCamera camera)
    {
        var view = camera.ScreenWorldBounds;
        return $"{view.x0:0.0}..{view.x1:0.0}, {view.y0:0.0}..{view.y1:0.0}";
    }

    private static bool IsSeen(SpawnedObject one, GameCamera camera)
    {
        if (one.Thing.Parent.Alive()) return false;
        foreach (var view in one.Thing.GetAllBelow<View>())
        {
            if (view is not (MeshView or SkinnedView) || !view.Visible) continue;
            // The corners of a body's box are empty.
            var body = Bounds.Around(view.Bounds.Centre, view.Bounds.Extents * 0.7f);
            if (one.Thing.Position.Z > 1 ? camera.IsVisible(body) : camera.IsOnScreen2D(new FastBounds2D(body))) return true;
        }
        return false;
    }
}
