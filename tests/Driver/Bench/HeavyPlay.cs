namespace SharkTide.Driver;

/// <summary>Keeps a shark busy while its frames are measured, and makes no garbage of its own.</summary>
/// <param name="Centre">The shark swims to and fro about this place.</param>
/// <param name="Rages">It is always in a gold rush, and uses its power whenever it may.</param>
/// <param name="CallsInvaders">No invader waits for its time.</param>
internal sealed record HeavyPlay(Vector2 Centre, bool Rages, bool CallsInvaders = false)
{
    private const float Reach = 45, Sway = 4;
    private const int FramesBetweenPowers = 45, RushPoints = 2000;

    private float way = 1;
    private int frames, invadersOut;

    public float MeanOfInvaders => invadersOut / (float)frames;

    public void Steer()
    {
        if (GameLogic.player is not { } shark) return;
        PopupManager.Instance.GetCurrentPopup<Popup_DailyReward>()?.OnAcceptClicked();
        var at = shark.position;
        if (MathF.Abs(at.X - Centre.X) > Reach) way = MathF.Sign(Centre.X - at.X);
        var depth = Centre.Y + Sway * (float)Math.Sin(Clock.Now);
        Input.Set(Stick.LeftX, way);
        Input.Set(Stick.LeftY, Math.Clamp((depth - at.Y) / Sway, -1, 1));
        if (Rages) Rage(shark);
        if (CallsInvaders) CallInvaders();
    }

    private void CallInvaders()
    {
        frames++;
        for (var i = 0; SharkInvadersManager.Instance.GetSuperShark(i) is { } invader; i++)
        {
            invader.mSpawnableAt = default;
            invadersOut += invader.mSpawner!.numActive;
        }
    }

    private static void Rage(ZELK.Player shark)
    {
        if (!shark.IsGoldRush) GameLogic.playerScore += RushPoints;
        var beat = Clock.FrameCount % FramesBetweenPowers;
        if (beat == 0) GameCommands.Set("charge", 600);
        Input.Set(Key.E, beat == 2);
    }
}
