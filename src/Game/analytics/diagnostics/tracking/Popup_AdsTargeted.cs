/// <summary>Explains what tracking is for, before the system asks.</summary>
public sealed class Popup_AdsTargeted : UIPopup
{
    public void OnButtonAcceptClicked() => Close(ECloseAction.AcceptButton, false);
    public void OnButtonDeclineClicked() => Close(ECloseAction.CancelButton, false);
}
