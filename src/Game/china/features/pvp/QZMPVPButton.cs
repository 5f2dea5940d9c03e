namespace QZM;

/// <summary>The main menu's way to the duels: locked until the second shark, and with the player's head and its bonus on it.</summary>
public sealed class QZMPVPButton : Component
{
    [Stored] public Thing locked = null!, m_objMainProperty = null!;
    [Stored] public UIColorFX colorFX = null!;
    [Stored] public Label tip = null!, m_labProperty = null!;
    [Stored] public Image m_imgSprite3D = null!, m_imgSprite3DFrame = null!;
    [Stored] public Area m_tranPropertyBG = null!;

    protected override void Wake() =>
        tip.Text = string.Format(Localization.Get(TextKey.pvpLockTip), QZMTool.sharkStats(PVPUIManager.minSharkType).LocalisedShortName);

    protected override void Frame()
    {
        var isOpen = PVPUIManager.isEnablePVPMode();
        locked.On = !isOpen;
        BFOAPI.setColorFXRamp(colorFX, isOpen);
    }

    public void PutPropertyUIToManager()
    {
        m_objMainProperty.On = false;
        QZMSharkCameraManager.Instance.GetMenuPropertyUI(m_imgSprite3D, m_imgSprite3DFrame, m_objMainProperty, m_labProperty, m_tranPropertyBG);
    }
}
