/*
 * Sends a typed gift code and shows the outcome. OnSureButtonClick checks the code and hands it to
 * GiftRedemption; the outcome arrives through one of two events, or Frame gives up after
 * m_totalTime seconds. SetResultSpinner switches between waiting and showing a result, and keeps
 * m_exchargeCallBack_Bool and the spinner in step.
 */
namespace QZM;

/// <summary>Takes a gift code, and tells what the partner has made of it.</summary>
public sealed class Popup_ExchargeCode : Component
{
    private const int ShortestCode = 5;
    private const float m_totalTime = 20;

    [Stored] public Thing m_btnSure = null!;
    [Stored] public TextField m_inputField = null!;
    [Stored] public Label m_textResult = null!;

    /// <summary>False while the partner is waited for.</summary>
    private bool m_exchargeCallBack_Bool = true;
    private float m_currentCountTime;

    private static QZMEventManager<QZMEvents> Bus => QZMEventManager<QZMEvents>.Instance;

    protected override void Wake()
    {
        Bus.RegisterEvent(QZMEvents.GiftExchangeSucceeded, OnGiftExchangeSucceeded);
        Bus.RegisterEvent(QZMEvents.GiftExchangeFailed, OnGiftExchangeFailed);
        // The button and the text field's submit share one handler, which ignores them while a
        // code is on its way.
        m_btnSure.Get<Button>()!.Clicked += OnSureButtonClick;
        m_inputField.Submitted += _ => OnSureButtonClick();
        m_textResult.Thing.On = false;
    }

    protected override void FirstFrame() => m_inputField.Focus();

    protected override void Removed()
    {
        Bus.DeregisterEvent(QZMEvents.GiftExchangeSucceeded, OnGiftExchangeSucceeded);
        Bus.DeregisterEvent(QZMEvents.GiftExchangeFailed, OnGiftExchangeFailed);
        // Nobody else would end the wait.
        if (!m_exchargeCallBack_Bool) GUIRoot.Instance.OrNone()?.SetSpinner(false);
    }

    protected override void Frame()
    {
        // Time is counted only during a wait. Showing the result ends the wait, so this fires once
        // for each code sent.
        if (!m_exchargeCallBack_Bool && (m_currentCountTime += Clock.Delta) >= m_totalTime) ShowResult(TextKey.redeemTimeOut);
    }

    public void OnSureButtonClick()
    {
        if (!m_exchargeCallBack_Bool) return;
        var code = m_inputField.Text.Trim();
        // The length is taken after trimming: "  abc " counts as 3 and is too short, while 5
        // characters pass.
        if (code.Length < ShortestCode)
        {
            ShowResult(code == "" ? TextKey.redeemEmpty : TextKey.redeemShort);
            return;
        }
        SetResultSpinner(false, null);
        GiftRedemption.Instance.Send(code);
    }

    public void OnGiftExchangeSucceeded(QZMEvents eventType, object?[]? parameters)
    {
        // Without a gift the window stays open, so the player can try another code.
        if (GiftRedemption.Instance.Redeem(parameters) is not { } gift)
        {
            ShowResult(TextKey.redeemError);
            return;
        }
        // Ends the wait before closing, so that Removed finds no spinner left to take down.
        SetResultSpinner(true, "");
        BFOAPI.getUIPopup(Thing)?.Close(UIPopup.ECloseAction.AcceptButton, false);
        if (gift is PackLocalStoreProduct pack) QZMTipReward.show([.. pack.Goods.Rewards()]);
    }

    /// <summary>
    /// An error that is missing, not a string or not in the table gets the default text.
    /// </summary>
    public void OnGiftExchangeFailed(QZMEvents eventType, object?[]? parameters) => SetResultSpinner(true,
        parameters is [string error, ..] && SandrelErrorCodeData.SandrelErrorCodeKeyValue.TryGetValue(error, out var message)
            ? message : Localization.Get(TextKey.redeemFailDefault));

    private void ShowResult(string key) => SetResultSpinner(true, Localization.Get(key));

    /// <summary>Shows a result, or begins to wait for one.</summary>
    public void SetResultSpinner(bool showResult, string? msg)
    {
        m_textResult.Thing.On = m_exchargeCallBack_Bool = showResult;
        BFOAPI.isSpinnerRunning = !showResult;
        // Only null falls back to the unknown error; an empty message is shown as empty. Each new
        // wait starts its count from 0.
        if (showResult) m_textResult.Text = msg ?? Localization.Get("FE_CLOUDSAVE_LOGIN_ERROR_ZELK.Server.UnknownError");
        else m_currentCountTime = 0;
    }
}
