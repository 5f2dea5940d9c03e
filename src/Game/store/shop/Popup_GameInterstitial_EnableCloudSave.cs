/// <summary>Offers to keep the save in the cloud; its opener decides what follows from the answer.</summary>
public sealed class Popup_GameInterstitial_EnableCloudSave : UIPopup
{
    [Stored] public Label m_messageLabel = null!;

    public void SetEnableCloudSaveMessage(string message) => m_messageLabel.Text = message;
    public void OnButtonEnable() => Close(ECloseAction.AcceptButton, false);
}
