using Area = AreaTransitionManager.Area;

namespace SharkTide.Content.world;

/// <summary>Cut ground is nothing to look at. Where it would fill more of the picture than this, the camera looks aside, to the water.</summary>
[FrameOrder(85)]
internal sealed class OpenView : Component
{
    private const float MostGround = 0.3f, ClearlyAside = 0.06f, PerSecond = 2.5f;
    private const int Columns = 12, Rows = 8;

    private GameCamera? follower;
    private Land? land;
    private Area area;

    protected override void Wake() => follower = Get<GameCamera>();

    protected override void AfterFrame()
    {
        if (!follower.Alive() || App.paused) return;
        var now = AreaTransitionManager.Instance is { } areas ? areas.currentArea : Area.MainMap;
        if (land == null || area != now) land = Land.Of((area = now) is Area.None ? "MainMap" : now.ToString());
        follower.LookAside = Vector2.Lerp(follower.LookAside, Aside(follower.StraightView, follower.ScreenWorldBounds), MathF.Min(Clock.Delta * PerSecond, 1));
    }

    /// <summary>Measured where the camera would look otherwise, or it would swing to and fro.</summary>
    private Vector2 Aside(Vector2 middle, FastBounds2D view)
    {
        var (ground, away) = (0f, Vector2.Zero);
        for (var i = 0; i < Columns; i++)
        {
            for (var k = 0; k < Rows; k++)
            {
                var at = new Vector2((i + 0.5f) / Columns - 0.5f, (k + 0.5f) / Rows - 0.5f);
                var solid = Maths.Clamp01(0.5f - land!.OpenAt(middle + at * new Vector2(view.w, view.h)));
                ground += solid;
                away -= at * solid;
            }
        }
        (ground, away) = (ground / (Columns * Rows), away / (Columns * Rows));
        var size = away.Length();
        if (ground <= MostGround || size < 0.001f) return Vector2.Zero;
        return away / size * Maths.Between(0, ClearlyAside, size) * (ground - MostGround) * new Vector2(view.w, view.h);
    }
}
