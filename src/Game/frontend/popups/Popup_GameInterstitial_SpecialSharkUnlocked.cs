/// <summary>Tells that a special shark can be had now.</summary>
public sealed class Popup_GameInterstitial_SpecialSharkUnlocked : UIPopup
{
    [Stored] public Image m_sharkSprite = null!;

    public void Setup(SharkType sharkType) => m_sharkSprite.Instead = Atlas.GetSharkMuseum(sharkType);

    public void OnButtonAcceptClicked() => Close(ECloseAction.AcceptButton, false);
    public void OnButtonCancelClicked() => Close(ECloseAction.CancelButton, false);
}
