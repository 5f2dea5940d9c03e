/// <summary>Asks the treasure chest to open while the shark is near; the chest knows whether it will.</summary>
public sealed class BossIntroRoot : Component
{
    [Stored] public float maxDetectDistanceX = 30, maxDetectDistanceY = 30;

    public bool IntroCompleted => false;

    protected override void Frame()
    {
        if (App.paused || GameLogic.player is not { } shark || TreasureChest.m_Instance.OrNone() is not { } chest) return;
        var away = Vector3.Abs(shark.position - Thing.Position);
        if (away.X < maxDetectDistanceX && away.Y < maxDetectDistanceY) chest.TryOpenChest();
    }

    public void onIntroEnd() => Remove();
}
