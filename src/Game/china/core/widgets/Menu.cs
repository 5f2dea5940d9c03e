namespace QZM;

/// <summary>A full screen of the edition: it has the purse and a way back.</summary>
public abstract class Menu : UIMenu
{
    protected override void Wake()
    {
        MenuBase.createOn(this);
        if (CurrencyManager.Instance.OrNone() is not { } purse) return;
        purse.InitializeUICurrency();
        purse.ShowWallet();
    }

    protected override void Frame()
    {
        if (!IsToGoBack()) return;
        // A sheet of rewards would outlive the screen that gave them.
        if (GUIRoot.Instance.topLayerChild()?.Get<QZMTipReward>() is { } rewards) rewards.onClicked();
        else OnBackButtonClicked();
    }

    public abstract void OnBackButtonClicked();

    public void hideCurrencies() => CurrencyManager.Instance.OrNone()?.HideUICurrency();
}
