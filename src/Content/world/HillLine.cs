using Area = AreaTransitionManager.Area;

namespace SharkTide.Content.world;

/// <summary>Gives the haze what each region has of its own: hills as high as the floor of the sea there, its hue, and the light of its deep.</summary>
[FrameOrder(95)]
internal sealed class HillLine : Component
{
    /// <summary>They follow only the great ups and downs, and lie a little lower.</summary>
    private const float Reach = 130, Below = 7, MostAbove = 6, LeastAtOnce = 0.35f, ShareAtOnce = 0.1f;

    /// <summary>So far down the daylight begins to lose against what shines on the ground, and here it has lost.</summary>
    private const float Dim = 45, Dark = 110;

    private float height;
    private int jumps = -1;
    private Land? land;
    private Area area;

    protected override void AfterFrame()
    {
        var now = AreaTransitionManager.Instance is { } areas ? areas.currentArea : Area.MainMap;
        if (land == null || area != now) land = Land.Of((area = now) is Area.None ? "MainMap" : now.ToString());
        Stage.Globals.Tone = land.WaterAt(new Vector2(GameCamera.positionX, GameCamera.positionY));
        // Bright haze below and darkness above tell near from far where no sun does.
        var glow = land.Map.GlowAt(GameCamera.positionX);
        if (glow.A > 0) Stage.Globals.GroundLight = glow.WithAlpha(glow.A * Maths.Between(-Dim, -Dark, GameCamera.positionY));
        if (land.Map.isClosed)
        {
            Stage.Globals.HillsAt = null;
            return;
        }
        // In a trench they must not stand above its walls.
        var wanted = MathF.Min(land.WideFloor(GameCamera.positionX, Reach), land.WideFloor(GameCamera.positionX) + MostAbove) - Below;
        // Where the camera jumps they are there at once. Over a cliff they hurry after a fast shark.
        var jumpsBefore = jumps;
        jumps = Camera.Main.OrNone()?.Thing.TeleportStamp ?? -1;
        height = jumps != jumpsBefore ? wanted
            : Maths.MoveTowards(height, wanted, MathF.Max(LeastAtOnce, ShareAtOnce * MathF.Abs(wanted - height)));
        Stage.Globals.HillsAt = height;
    }

    protected override void Removed() => (Stage.Globals.HillsAt, Stage.Globals.Tone) = (null, Colour.Clear);
}
