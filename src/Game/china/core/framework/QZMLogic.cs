/*
 * Decides after a run whether to open the rating window, and keeps the player's answer in the save
 * through QZMTool. When the window closes, Remember stores the answer before the caller's callback
 * runs.
 */
namespace QZM;

/// <summary>When a player is asked to rate the game.</summary>
[Unplaced("it has no state, and asks without an object")]
public sealed class QZMLogic : Component
{
    public const int RATE_ME_POINTS_NEED = 25000;
    public static readonly TimeSpan RATE_ME_LATER = TimeSpan.FromHours(24);

    /// <summary>Asks after a good run, unless he has answered or put it off a short while ago. True when it asks.</summary>
    public static bool RateMe(Action? rateMePopupClosed)
    {
        if (QZMTool.getUserDataByKey(UserDataKey.RATE_ME_DONE, false)) return false;
        // With no stored time the default lies so far back that the wait is over. After a "later"
        // at 10:00 UTC, runs ask again from 10:00 the next day.
        if (Clock.UtcNow - QZMTool.getUserDataByKey(UserDataKey.RATE_ME_TIME, DateTime.MinValue) < RATE_ME_LATER) return false;
        // A score of 25000 is enough, 24999 is not.
        if (GameLogic.playerScore < RATE_ME_POINTS_NEED || !ZELKNativeBinding.HasLink("links.rate")) return false;
        QZMTracking.Instance.rateMeShown();
        // The callback runs only when this window closes; after a false result the caller has to
        // go on by itself.
        PopupManager.Instance.OpenPopup(PopupManager.EPopupType.GameInterstitial_RateMe, action =>
        {
            Remember(action);
            rateMePopupClosed?.Invoke();
        });
        return true;
    }

    private static void Remember(UIPopup.ECloseAction answer)
    {
        // Any other way of closing stores nothing, so the next good run asks again.
        switch (answer)
        {
            case UIPopup.ECloseAction.AcceptButton:
                QZMTool.setUserDataByKey(UserDataKey.RATE_ME_DONE, true);
                ZELKNativeBinding.OpenPage(QZMTool.getAppRateURL(QZMManager.APP_STORE_ID));
                QZMTracking.Instance.rateMeYES();
                break;
            case UIPopup.ECloseAction.LaterButton:
                QZMTool.setUserDataByKey(UserDataKey.RATE_ME_TIME, Clock.UtcNow);
                QZMTracking.Instance.rateMeLater();
                break;
            case UIPopup.ECloseAction.CancelButton:
                // A refusal is as final as a yes: both set the flag that RateMe checks first.
                QZMTool.setUserDataByKey(UserDataKey.RATE_ME_DONE, true);
                QZMTracking.Instance.rateMeNO();
                break;
        }
    }
}
