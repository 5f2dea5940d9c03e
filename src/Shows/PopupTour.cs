using SharkTide.Content.menu;
using Menu = MenuManager.EMenuType;
using Popup = PopupManager.EPopupType;

namespace SharkTide.Shows;

/// <summary>Opens every menu and every window in turn: PageDown and PageUp, or T for a walk by itself.</summary>
public sealed class PopupTour : Component
{
    private const float SecondsOfAStop = 1.2f;

    private readonly List<(string Name, Action Open)> stops = [];
    private int at = -1;
    private bool walks;
    private float waited;

    [Scene("PopupTour")]
    public static void Build()
    {
        new Thing("Deza").Add<Deza>().OpensMenu = false;
        MenuStage.Build();
        new Thing("Loud").Add<SoundSwitchedOn>();
        new Thing("Tour").Add<PopupTour>();
    }

    protected override void Wake()
    {
        foreach (var menu in Enum.GetValues<Menu>()) if (menu != Menu.None) stops.Add((menu.ToString(), () => MenuManager.Instance.OpenMenu(menu)));
        foreach (var popup in Enum.GetValues<Popup>()) stops.Add((popup.ToString(), () => PopupManager.Instance.OpenPopup(popup)));
        stops.Add(("upgrades of a shark", () => PopupManager.Instance.OpenPopup<Popup_BuySharkUpgrades>(Popup.BuySharkUpgrades).Setup(SharkType.reef)));
        var popups = PopupManager.Instance;
        stops.Add(("one button", () => popups.showMessage("MSG_NOVIDEO_TITLE", "MSG_NOVIDEO", "FE_CONTROLS_ACCEPT", null, false)));
        stops.Add(("two buttons", () => popups.showMessage("MGS_ERROR_UNCLAIMED_TITLE", "FE_CREDITS_TEXT", "FE_PAUSE_RESUME", "FE_PAUSE_QUIT", null, true)));
        stops.Add(("picture", () => QZM.QZMPopupMessage.show("QZM_RECHARGE_VERSIONLOW_TITLE", "QZM_RECHARGE_VERSIONLOW_CONTENT",
            QZM.QZMPopupMessage.ContentIconType.Insular)));
        stops.Add(("notice", () => popups.ShowNotification(Localization.Get("FE_RECHARGE_BTN_TIP00"), null)));
        stops.Add(("help from the settings", static () => Popup_Options.ShowControls()));
        stops.Add(("busy", () => GUIRoot.Instance.SetSpinner(true)));
    }

    protected override void FirstFrame()
    {
        SharkInvadersManager.Instance.Init();
        Deza._FlowManager.State = FlowManager.EState.InFrontEnd;
        Go(1);
    }

    protected override void Frame()
    {
        if (Input.IsDown(Key.T)) walks = !walks;
        waited += Clock.RealDelta;
        if (Input.IsDown(Key.PageDown) || walks && waited > SecondsOfAStop) Go(1);
        if (Input.IsDown(Key.PageUp)) Go(-1);
    }

    private void Go(int way)
    {
        waited = 0;
        at = (at + way + stops.Count) % stops.Count;
        GUIRoot.Instance.SetSpinner(false);
        GUIRoot.Instance.CleanPopupLayer();
        Log.Info($"{at} {stops[at].Name}");
        try { stops[at].Open(); }
        catch (Exception e) { Log.Exception(e, this); }
    }
}
