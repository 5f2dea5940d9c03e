/*
 * Collects a name and a card number, checks both on the device and then has AutonymManager check
 * them for the user. Step has to come first, for it supplies the user's id, the starting texts and
 * the two callbacks that BtnSure_OnClick ends up using through Submit. The spinner runs from
 * Submit until one of the three answers arrives. Success and retry go back to the caller, while a
 * failure stays in the form as an error text.
 */
using ZELK;

namespace QZM;

/// <summary>The form for a name and the number of an identity card.</summary>
public sealed class CNRealNamePopup : Component
{
    /// <summary>
    /// Only this many leading characters of the card number go to tracking. The slice in Passed
    /// throws on a shorter number.
    /// </summary>
    private const int RegionLength = 6;

    [Stored] public TextField m_nameInputField = null!, m_cardIDInputField = null!;
    [Stored] public Label m_errorText = null!;

    private string m_realName = "", m_realCardID = "", zelkID = "";
    private int m_realAge;
    private Action<int>? callbackSuccess;
    private Action<string, string, int>? callbackRetry;

    public void Step(string userID, string realName, string cardID, Action<int> success, Action<string, string, int> retry)
    {
        zelkID = userID;
        callbackSuccess = success;
        callbackRetry = retry;
        (m_nameInputField.Text, m_cardIDInputField.Text) = (realName, cardID);
    }

    protected override void FirstFrame() => Show(m_errorText, false);

    public void NameInputField_OnChanged() => Show(m_errorText, false);
    public void CardIDInputField_OnChanged() => Show(m_errorText, false);

    public void ShowErrorMessage(string key)
    {
        Show(m_errorText, true);
        m_errorText.Text = Localization.Get(key);
    }

    public void BtnSure_OnClick()
    {
        // A bad name ends the test before the card is looked at, and either mistake shows the same
        // text.
        if (!AutonymTool.CheckNameIsAvailed(m_nameInputField.Text, out m_realName, out _)
            || !AutonymTool.CheckCardIDIsAvailed(m_cardIDInputField.Text, out var gender, out var born, out _, out _))
        {
            ShowErrorMessage(TextKey.autonymErrorInput);
        }
        else if (!ZELKUtilities.InternetReachable(false)) ShowErrorMessage(TextKey.autonymErrorNet);
        else Submit(born!.Value, isFemale: gender == 0);
    }

    private void Submit(DateTime born, bool isFemale)
    {
        // The last character of a card number may be an X, so a typed "x " is sent as "X".
        m_realCardID = m_cardIDInputField.Text.Trim().ToUpperInvariant();
        m_realAge = AutonymTool.CalculateAgeCorrect(born, Clock.LocalNow);
        BFOAPI.isSpinnerRunning = true;
        // Success and retry both pass through here, so tracking counts either as a success before
        // the caller hears of it.
        void Passed(Action next)
        {
            BFOAPI.isSpinnerRunning = false;
            QZMTracking.Instance.authSuccess(m_realCardID[..RegionLength], isFemale, born.Year);
            next();
        }
        AutonymManager.Instance.checkAutonym(zelkID, m_realName, m_realCardID, m_realAge, age => Passed(() => callbackSuccess?.Invoke(age)),
            (name, card, age) => Passed(() => callbackRetry?.Invoke(name, card, age)), Failed);
    }

    private void Failed(int code)
    {
        BFOAPI.isSpinnerRunning = false;
        QZMTracking.Instance.authFail("failed");
        // These three say that name and number are wrong, or do not belong together.
        ShowErrorMessage(code is 7 or 90 or 2001 ? TextKey.autonymErrorInput : TextKey.autonymErrorUnkown);
    }
}
