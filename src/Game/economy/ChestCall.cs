/// <summary>
/// Tells where the chest of the day lies, as long as it can be opened: early in a run from afar, and at the chest itself to whoever
/// comes by. Newcomers and duellists have enough to do.
/// </summary>
public sealed class ChestCall : Component
{
    private const float SecondsBeforeCall = 6, SecondsBetweenCalls = 9, HeardFrom = 32, ReachesDown = 4;

    private double swum, callsAgain;
    private bool hasCalled;

    protected override void Frame()
    {
        if (App.paused || GameLogic.player.OrNone() is not { isDead: false } shark || (swum += Clock.Delta) < SecondsBeforeCall) return;
        if (QZM.PVPUIManager.isPVP || ZELKAnalytics.m_GameLoopCount <= 1 || DailyRewardManager.Instance.CalcDailyRewardDaysPassed() < 1)
        {
            On = false;
            return;
        }
        // Not through the floor on which it lies: nobody gets there from a cave.
        var isNear = Vector2.Distance(Thing.Position.XY(), shark.position.XY()) < HeardFrom && shark.position.Y > Thing.Position.Y - ReachesDown;
        if (isNear && swum >= callsAgain) CallFromHere();
        if (hasCalled) return;
        hasCalled = true;
        if (!isNear) Powers.Say(ScreenMessage.EPresetStyle.Info, Thing.Position.X < shark.position.X ? "IG_CHEST_LEFT" : "IG_CHEST_RIGHT");
    }

    private void CallFromHere()
    {
        callsAgain = swum + SecondsBetweenCalls;
        if (GameLogic.Messages.OrNone() is not { } messages) return;
        messages.ShowMessage(ScreenMessage.EPresetStyle.Floating, Localization.Get("IG_CHEST_HERE"), messages.m_multiplierColor, messages.m_multiplierMaterial,
            TextPreset.Standstill, Thing.Position);
    }
}
