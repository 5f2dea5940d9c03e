using Store = PlatformUtils.StoreFlag;

/// <summary>Shows how to steer with what the player has at hand, or lets him calibrate a device that tilts.</summary>
public sealed partial class Popup_ShowControlsOrCalibration : UIPopup
{
    /// <summary>The part of a page that a gamepad replaces by one of its own.</summary>
    public const string Keys = "Keys";

    /// <summary>The pages. Mouse and keys share the mobile one; the jam page belongs to the clean-up dive.</summary>
    [Stored] public Thing m_layerMobile = null!, m_layerConsole = null!, m_layerConsoleRuroru = null!, m_layerGreenGameJam = null!;

    /// <summary>
    /// The lines of all pages that tell of a shark's power and of the map. A newcomer, who has neither, finds them only in the settings,
    /// where the list is whole.
    /// </summary>
    [Stored] public Thing[] m_powerLines = [], m_mapLines = [];

    /// <summary>That of the page which is shown.</summary>
    public Thing? m_acceptButton;

    protected override void Wake()
    {
        base.Wake();
        ShowClosePopupButton = false;
    }

    /// <summary>Before a run there is a button to begin; from the settings one to go back.</summary>
    public void SetupControls(bool fromOptions)
    {
        ShowClosePopupButton = fromOptions;
        var page = PageForDevice(ChooseControllerPage());
        page.On = true;
        var hasPower = fromOptions || UIHudAbility.TypeOf(Deza._Instance._SharkStats.currentShark) != null;
        var hasMap = fromOptions || REZManager.Instance.mIsREZRun || Deza._Instance._InventoryManager.GetItemQuantity(MapManager.BasicMap) > 0;
        foreach (var line in m_powerLines) line.On = hasPower;
        foreach (var line in m_mapLines) line.On = hasMap;
        m_acceptButton = page.FindBelow("AcceptButton");
        Show(m_acceptButton, !fromOptions);
        ButtonSelectedForJoystick = fromOptions ? mCloseButtonGO : m_acceptButton;
    }

    /// <summary>Runs with rules of their own explain themselves once.</summary>
    private Thing ChooseControllerPage()
    {
        if (Deza._Instance.OrNone()?._SharkStats.currentShark == SharkType.ruroru && !GameProgress.BizLogic.ControlsRuroruShown)
        {
            GameProgress.BizLogic.ControlsRuroruShown = true;
            return m_layerConsoleRuroru;
        }
        if (GameProgress.BizLogic.ControlsREZShown || !REZManager.Instance.mIsREZRun) return m_layerConsole;
        GameProgress.BizLogic.ControlsREZShown = true;
        return m_layerGreenGameJam;
    }

    private Thing PageForDevice(Thing controllerPage)
    {
        var pads = ZELKControllerMapper.Instance;
        if (pads.Alive() && pads.ControllerConnected) return WithDevice(controllerPage, "Generic_Controller", "controller-gamepad");
        if (pads.Alive() && pads.RemoteConnected || PlatformUtils.Instance.IsConsole)
        {
            switch (PlatformUtils.Instance.CurrentPlatform)
            {
                case Store.Amazon: return WithDevice(controllerPage, "Generic_Amazon", "controller-amazon-fire");
                case Store.GooglePlay: return WithDevice(controllerPage, "Generic_Android", "controller-android");
                case Store.iOS: return WithDevice(controllerPage, "Generic_AppleTV", "controller-apple");
            }
            Debug.LogError("No control scheme detected: " + PlatformUtils.Instance.CurrentPlatform);
        }
        return REZManager.Instance.mIsREZRun ? m_layerGreenGameJam : m_layerMobile;
    }

    /// <summary>The jam page is the same for all remotes.</summary>
    private static Thing WithDevice(Thing page, string device, string picture)
    {
        if (page.FindBelow(device) is not { } part) return page;
        part.On = true;
        Show(page.FindBelow(Keys), false);
        SetControllerTexture(part, picture);
        return page;
    }

    /// <summary>Before a run there is nothing to go back to: whatever leads back elsewhere begins it.</summary>
    private void ListenToBack()
    {
        if (State == EState.Running && !ShowClosePopupButton && m_acceptButton.OrNone() is { On: true } && IsBackPressed()) OnAcceptClicked();
    }

    public static void SetControllerTexture(Thing page, string picture)
    {
        if (page.GetBelow<Image>(withInactive: true) is { } image) image.Sprite = Sprites.Get("Textures/" + picture);
    }
}
