/// <summary>Tells that a special shark can be had now.</summary>
public sealed class Popup_GameInterstitial_SpecialSharkUnlocked : UIPopup
{
    [Stored] public Image m_sharkSprite = null!;

    /// <summary>Names the price: whoever has to save for it need not go there to learn that.</summary>
    [Stored] public Label m_text = null!;

    public void Setup(SharkType sharkType)
    {
        m_sharkSprite.Instead = Atlas.GetSharkMuseum(sharkType);
        var price = Deza._Instance._SharkStats.GetStats(sharkType) is { } stats ? BuyingProgress.PriceInCoins(stats) : 0;
        m_text.Text = string.Format(Localization.Get("FE_SPECIAL_SHARK_TEXT"), Amounts.Of(price));
    }

    public void OnButtonAcceptClicked() => Close(ECloseAction.AcceptButton, false);
    public void OnButtonCancelClicked() => Close(ECloseAction.CancelButton, false);
}
