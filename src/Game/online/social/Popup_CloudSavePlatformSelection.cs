/// <summary>The choice of where to sign in. It is accepted for the first platform, and cancelled for the second.</summary>
public sealed class Popup_CloudSavePlatformSelection : UIPopup
{
    public void OnButton_FacebookLogin() => Close(ECloseAction.AcceptButton, false);
    public void OnButton_AppleSignIn() => Close(ECloseAction.CancelButton, false);
}
