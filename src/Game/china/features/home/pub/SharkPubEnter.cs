namespace QZM;

/// <summary>Leads from the main menu straight into the pub.</summary>
public sealed class SharkPubEnter : ButtonOnMenu
{
    [Stored] public Thing locked = null!;
    [Stored] public UIColorFX colorFX = null!;
    [Stored] public Label tip = null!;

    public QZMHomeButton? m_QZMHomeButton;

    public static SharkPubEnter createOn(Thing parent, UIMenu menu) =>
        doCreateOn<SharkPubEnter>(parent, menu, "prefabs/sharkPubEnter");

    /// <summary>Opens the home on the pub's tab, or tells which shark it takes.</summary>
    public static void TryOpenPub()
    {
        var home = QZMSharkHomeManager.Instance;
        if (!QZMHomeButton.IsModeEnabled()) QZMMenu_MainPopup.TellWhatOpens(TextKey.modeLockDesc, QZMHomeButton.minRadioUnlockSharkType);
        else if (!home.Enabled) BFOAPI.showNotification(Localization.Get("QZM_HOME_RADIO_TIP_DESC19"));
        else
        {
            home.m_SharkHomeType = SharkHomeType.sharkPub;
            MenuManager.Instance.OpenMenuSharkRadio();
        }
    }

    protected override void FirstFrame() => tip.Text = QZMHomeButton.LockTip;

    /// <summary>After the home button has looked.</summary>
    protected override void AfterFrame()
    {
        var isOpen = m_QZMHomeButton.Alive() && m_QZMHomeButton.m_IsModeEnabled;
        locked.On = !isOpen;
        BFOAPI.setColorFXRamp(colorFX, isOpen);
    }

    public void onClick() { if (!isMenuTouchBlocked()) TryOpenPub(); }
}
