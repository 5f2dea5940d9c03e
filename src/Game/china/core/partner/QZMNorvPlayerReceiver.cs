/*
 * Decodes the partner's texts, which are a leading digit, a short code or JSON, and turns them
 * into bus events, a stored preference or the end of the game. The component registers itself when
 * it wakes, and code that replies through Instance depends on that. The payment callbacks in the
 * other half of the class share the same bus.
 */
using QZM;
using ZELK.Ads;

/// <summary>Hears the partner, which calls these methods by name with one text, and passes its word on over the edition's bus.</summary>
public sealed partial class QZMNorvPlayerReceiver : Component
{
    private static QZMNorvPlayerReceiver? m_instance;

    /// <summary>None until it has woken.</summary>
    public static QZMNorvPlayerReceiver Instance => m_instance.OrNone()!;

    private static QZMEventManager<QZMEvents> Bus => QZMEventManager<QZMEvents>.Instance;

    protected override void Wake() => m_instance = this;

    public void checkWordCallback(string? text)
    {
        if (string.IsNullOrEmpty(text)) return;
        // The first character is the status and the rest the name: "0Anna" gives "0" and "Anna",
        // and a lone "1" gives an empty name.
        Bus.TriggerEvent(QZMEvents.UpdatePlayerUserName, new UsernameCallbackData(text[..1], "", text[1..], "", ""));
    }

    public void SubmitRankScoreCallback(string? text)
    {
        // Unreadable JSON or another status leaves the preference as it was.
        if (Json.In(text) is ValueMap reply && reply.GetValueOrDefault("status") is "0") Preferences.Set("SubmitScore", 1);
    }

    public void ShowVideoADCallback(string? code)
    {
        // This code ends nothing, so listeners go on waiting for a later one.
        if (code == "0") return;
        // Null or an unknown code still ends the video, as a failure, so that listeners get their
        // answer.
        Bus.TriggerEvent(QZMEvents.ShowVideoADEnd, code switch
        {
            "1" => new AdResult(AdResultType.Failure, "SaveMe Failed"),
            "2" => new AdResult(AdResultType.Success, "SaveMe Success"),
            "3" => new AdResult(AdResultType.Error, "SaveMe closed"),
            _ => new AdResult(AdResultType.Failure, "Defaut"),
        });
    }

    public void GiftExchangeSucceededCallback(string packageId)
    {
        // A package that is already spent is turned into a refusal here, so listeners hear either
        // success or failure, not both.
        if (GiftRedemption.Instance.IsSpent(packageId)) GiftExchangeFailedCallback(GiftRedemption.Used);
        else Bus.TriggerEvent(QZMEvents.GiftExchangeSucceeded, packageId);
    }

    public void GiftExchangeFailedCallback(string errorCode) => Bus.TriggerEvent(QZMEvents.GiftExchangeFailed, errorCode);

    /// <summary>A partner that has no parting question of its own leaves it to the game.</summary>
    public void AskToQuitCallback(string text) { if (!BFOAPI.isPopupShowing) QuitPopup.Open(); }

    public void QuitGameCallback(string packageName) => Deza.quitGame();

    public void SelectRankListCallback(string text) { }
    public void EditPhoneCallback(string text) { }
    public void SelectRankTopNNCallback(string text) { }
    public void OnActivityStoppedCallback(string text) { }
    public void OnActivityStartedCallback(string text) { }
    public void OnConfigurationChangedCallback(string text) { }
}
