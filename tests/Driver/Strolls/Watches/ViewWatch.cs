namespace SharkTide.Driver;

/// <summary>Who swims on sees where: more of the picture lies ahead of the shark than a narrow strip.</summary>
public sealed class ViewWatch : Watch
{
    private const float LeastAhead = 0.25f, Swims = 5;
    private const int FramesToFollow = 30;

    public override void Look()
    {
        if (!Moment.IsSwimming || GameLogic.player is not { isInCinematic: false } shark || GameCamera.screenWorldBoundsFast is not { w: > 0 } view) return;
        var speed = shark.velocity.X;
        var ahead = (speed > 0 ? view.x1 - shark.position.X : shark.position.X - view.x0) / view.w;
        Expect("The picture shows what lies behind the shark", MathF.Abs(speed) < Swims || ahead >= LeastAhead || IsAtBorder, FramesToFollow,
            () => $"{App.sharkStats.currentShark} at {shark.position}, {ahead:0.00} of the picture lies ahead, {GameLogic.gameCamera!.m_state}");
    }

    /// <summary>Nothing is to be seen beyond the end of an area.</summary>
    private static bool IsAtBorder => App.gameLogic.CurrentClampBounds is { } box && GameCamera.screenWorldBoundsFast is { } view
        && (view.x0 <= box.Low.X + 1 || view.x1 >= box.High.X - 1);
}
