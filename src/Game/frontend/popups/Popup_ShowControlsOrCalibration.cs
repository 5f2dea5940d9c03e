/// <summary>Shows how to steer.</summary>
public partial class Popup_ShowControlsOrCalibration : UIPopup
{
    public void SetupControls(bool fromOptions) { }
    public void SetupCalibrate(bool fromOptions) { }
}
