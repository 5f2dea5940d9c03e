namespace SharkTide.Engine;

/// <summary>Advances and poses all clip players once a frame.</summary>
public static class Clips
{
    private static readonly List<ClipPlayer> players = [];
    private static readonly Pose[] scratch = [new(), new(), new()];

    /// <summary>How far a camera may move within a frame without showing a body that was not posed.</summary>
    private const float Margin = 2;

    private static readonly List<Vector4> planes = [];

    /// <summary>How many bodies were posed in the last frame.</summary>
    public static int PosedCount { get; private set; }

    internal static void Enter(ClipPlayer player) => players.Add(player);
    internal static void Leave(ClipPlayer player) => players.Remove(player);

    /// <summary>A pose at rest, for the length of one call.</summary>
    internal static Pose Scratch(int which, int bones, int side)
    {
        scratch[which].Clear(bones);
        scratch[which].Side = side;
        return scratch[which];
    }

    internal static void Sample()
    {
        PosedCount = 0;
        planes.Clear();
        for (var i = 0; i < Stage.Cameras.Count; i++) planes.AddRange(Stage.Cameras[i].Planes());
        var delta = Clock.Delta;
        // An event may switch players on and off; late ones wait for the next frame.
        for (var i = players.Count - 1; i >= 0; i--)
        {
            if (i >= players.Count) continue;
            var player = players[i];
            try { Sample(player, delta); }
            catch (Exception e) { Log.Exception(e, player); }
        }
    }

    private static void Sample(ClipPlayer player, float delta)
    {
        player.Advance(delta);
        if (!player.needsPose || !player.PosesUnseen && !IsSeen(player.Thing.Position, player.Reach * player.Thing.Scale.X + Margin)) return;
        player.Sample();
        PosedCount++;
    }

    /// <summary>In reach of a camera, by its six planes. Without cameras everything counts as seen.</summary>
    private static bool IsSeen(Vector3 middle, float reach)
    {
        const int PlanesOfCamera = 6;
        for (var first = 0; first < planes.Count; first += PlanesOfCamera)
        {
            var inside = true;
            for (var i = first; i < first + PlanesOfCamera && inside; i++)
            {
                inside = Vector4.Dot(planes[i], new Vector4(middle, 1)) >= -reach;
            }
            if (inside) return true;
        }
        return planes.Count == 0;
    }

    internal static void Reset()
    {
        players.Clear();
        PosedCount = 0;
    }
}
