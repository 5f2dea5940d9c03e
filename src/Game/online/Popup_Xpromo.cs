/// <summary>The calendar of rewards from a sister game. Not available yet.</summary>
public partial class Popup_Xpromo : UIPopup
{
    public void Setup() { }
}
