public sealed partial class SoundPlayer
{
    /// <summary>The surface is this thick: within it the sound changes from water to air.</summary>
    private const float SurfaceThickness = 1;

    private static bool RunIsShown =>
        Deza._FlowManager is { State: FlowManager.EState.InGame or FlowManager.EState.ResultsScreen };

    /// <summary>Everything in the plane of play is near enough to be heard in full.</summary>
    private static float CameraDepth => Sounds.HasListener ? Math.Abs(Sounds.ListenerPosition.Z) : 1;

    /// <summary>The world sounds as the shark hears it: soft below the surface, bright above.</summary>
    private static void HearWater()
    {
        var shark = GameLogic.player;
        Sounds.Submerged = shark.Alive() && RunIsShown ? Math.Clamp(0.5f - shark.Thing.Position.Y / SurfaceThickness, 0, 1) : 0;
    }
}
