using System.Globalization;

/// <summary>
/// Tells where the chest of the day lies, as long as it can be opened: once a day from afar, early in a run, and at the chest itself to
/// whoever comes by. Who comes to an empty one is told once. Newcomers and duellists have enough to do.
/// </summary>
public sealed class ChestCall : Component
{
    private const float SecondsBeforeCall = 6, SecondsBetweenCalls = 6, HeardFrom = 16, TouchedFrom = 8, ReachesDown = 4;

    private const string DayKey = "TreasureChest.LastCall";

    private double swum, callsAgain;

    private static string Today => Clock.LocalNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    protected override void Frame()
    {
        if (App.paused || GameLogic.player is not { isDead: false } shark || (swum += Clock.Delta) < SecondsBeforeCall) return;
        if (QZM.PVPUIManager.isPVP || ZELKAnalytics.m_GameLoopCount <= 1)
        {
            On = false;
            return;
        }
        // No way leads there from the far seas.
        if (Surroundings.Area != AreaTransitionManager.Area.MainMap) return;
        // Nobody is called from a cave below it: there the way to the side leads nowhere.
        var way = shark.position - Thing.Position;
        if (way.Y < -ReachesDown) return;
        if (!Get<TreasureChest>()!.IsWaiting)
        {
            if (!shark.SharkCanMove || way.XY().Length() > TouchedFrom) return;
            CallFromHere("IG_CHEST_EMPTY");
            On = false;
            return;
        }
        if (way.XY().Length() < HeardFrom)
        {
            // The words would hang in open water while it is still below the picture.
            if (GameLogic.gameCamera?.IsOnScreen2D(Thing.Position) == false) return;
            if (swum >= callsAgain) CallFromHere("IG_CHEST_HERE");
        }
        else if (Preferences.Text(DayKey) != Today) Powers.Say(ScreenMessage.EPresetStyle.Info, way.X > 0 ? "IG_CHEST_LEFT" : "IG_CHEST_RIGHT");
        else return;
        Preferences.Set(DayKey, Today);
    }

    private void CallFromHere(string key)
    {
        callsAgain = swum + SecondsBetweenCalls;
        if (GameLogic.Messages.OrNone() is not { } messages) return;
        messages.ShowMessage(ScreenMessage.EPresetStyle.Floating, Localization.Get(key), messages.m_multiplierColor, messages.m_multiplierMaterial,
            TextPreset.Standstill, Thing.Position);
    }
}
