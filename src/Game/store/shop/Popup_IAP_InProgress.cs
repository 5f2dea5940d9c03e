/// <summary>Shows that a purchase is under way, and why it failed.</summary>
public partial class Popup_IAP_InProgress : UIPopup
{
    public string ActionKey { get; private set; } = "";
    public string MessageKey { get; private set; } = "";

    public void SetIAPActionLabel(string key) => ActionKey = key;
    public void SetIAPMessageLabel(string key) => MessageKey = key;
    public void showActionLabelOnly() => MessageKey = "";
}
