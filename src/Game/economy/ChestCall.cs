/// <summary>Tells early in a run where the chest of the day lies, as long as it can be opened. Newcomers and duellists have enough to do.</summary>
public sealed class ChestCall : Component
{
    private const float SecondsBeforeCall = 6;

    private double swum;

    protected override void Frame()
    {
        if (App.paused || GameLogic.player.OrNone() is not { isDead: false } shark || (swum += Clock.Delta) < SecondsBeforeCall) return;
        On = false;
        if (QZM.PVPUIManager.isPVP || ZELKAnalytics.m_GameLoopCount <= 1 || DailyRewardManager.Instance.CalcDailyRewardDaysPassed() < 1) return;
        Powers.Say(ScreenMessage.EPresetStyle.Info, Thing.Position.X < shark.position.X ? "IG_CHEST_LEFT" : "IG_CHEST_RIGHT");
    }
}
