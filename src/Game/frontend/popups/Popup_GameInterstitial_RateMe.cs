/// <summary>Asks for a rating; its opener decides what follows from the answer.</summary>
public sealed class Popup_GameInterstitial_RateMe : UIPopup
{
    public void OnButtonAcceptClicked() => Close(ECloseAction.AcceptButton, false);
    public void OnButtonCancelClicked() => Close(ECloseAction.CancelButton, false);
    public void OnButtonLaterClicked() => Close(ECloseAction.LaterButton, false);
}
