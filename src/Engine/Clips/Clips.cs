namespace SharkTide.Engine;

/// <summary>Advances and poses all clip players once a frame.</summary>
public static class Clips
{
    private static readonly List<ClipPlayer> players = [];
    private static readonly Pose[] scratch = [new(), new(), new()];

    /// <summary>Tells whether any camera sees a ball in the world; the drawing side puts its answer here.</summary>
    public static Func<Vector3, float, bool>? Sees { get; set; }

    /// <summary>How many bodies were posed in the last frame.</summary>
    public static int PosedCount { get; private set; }

    internal static void Enter(ClipPlayer player) => players.Add(player);
    internal static void Leave(ClipPlayer player) => players.Remove(player);

    /// <summary>A pose at rest, for the length of one call.</summary>
    internal static Pose Scratch(int which, int bones)
    {
        scratch[which].Clear(bones);
        return scratch[which];
    }

    internal static void Sample()
    {
        PosedCount = 0;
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
        if (!player.needsPose || !player.PosesUnseen && Sees is { } sees && !sees(player.Thing.Position, player.Reach * player.Thing.Scale.X)) return;
        player.Sample();
        PosedCount++;
    }

    internal static void Reset()
    {
        players.Clear();
        Sees = null;
        PosedCount = 0;
    }
}
