/*
 * Steps through a fixed array of openers, one window at a time. Frame reads the keys, moves the
 * index around the array, clears the popup layer and runs the opener. The stops about controls
 * share one window, which Controls opens afresh each time before a page of it is chosen. The
 * windows come from PopupManager, so MenuShow is built before the tour is added.
 */
using Popup = PopupManager.EPopupType;

namespace SharkTide.Shows;

/// <summary>The windows of the settings, also those that this edition never opens, set up as their openers would: PageDown, PageUp.</summary>
public sealed class SettingsShow : Component
{
    /// <summary>
    /// The order is the order of the tour. Each opener starts from a cleared layer and must open
    /// its window itself, since it can be reached from either side.
    /// </summary>
    private static readonly Action[] stops =
    [
        static () => Popups.OpenPopup(Popup.Options),
        static () => Popups.OpenPopup(Popup.Options_More_Settings),
        static () => Popups.OpenPopup(Popup.LanguageSelection),
        static () => Popups.OpenPopup(Popup.Options_Support),
        static () => LegalDocuments.ShowInWindow("FE_AGE_GATE_BUTTON_PRIVACY", AgeGateManager.Instance.GetLegalText_PrivacyPolicy()),
        static () => Popups.OpenPopup<Popup_AgeGate>(Popup.AgeGate).setup(0),
        static () => Popups.OpenPopup<Popup_Options>(Popup.Options).OnButton_PrivacySettings(),
        static () => Controls().SetupControls(false),
        static () => DevicePage(Controls().m_layerConsole, "Generic_Controller", "controller-gamepad"),
        static () => DevicePage(Controls().m_layerConsoleRuroru, "Generic_Controller", "controller-gamepad"),
        static () => DevicePage(Controls().m_layerConsole, "Generic_Android", "controller-android"),
        static () => Controls().m_layerGreenGameJam.On = true,
        static () => Controls().SetupCalibrate(true),
        static () => Popups.OpenPopup(Popup.GameInterstitial_RateMe),
        static () => Popups.OpenPopup<Popup_GameInterstitial_SpecialSharkUnlocked>(Popup.GameInterstitial_SpecialSharkUnlocked)
            .Setup(SharkType.ice),
        static () => Popups.OpenPopup(Popup.GrowthWeekendInterstitial),
    ];

    /// <summary>
    /// Before the first stop, so that the first PageDown lands on index 0.
    /// </summary>
    private int at = -1;

    private static PopupManager Popups => PopupManager.Instance;

    [Scene("SettingsShow")]
    public static void Build()
    {
        MenuShow.Build();
        new Thing("Tour").Add<SettingsShow>();
    }

    /// <summary>
    /// Opens the window as well as returning it, so call it once for each stop.
    /// </summary>
    private static Popup_ShowControlsOrCalibration Controls() =>
        Popups.OpenPopup<Popup_ShowControlsOrCalibration>(Popup.ShowControlsOrCalibration);

    /// <summary>
    /// Shows one device's part of a page with the given picture, without going through
    /// SetupControls.
    /// </summary>
    private static void DevicePage(Thing page, string device, string picture)
    {
        // The device must be the name of a thing below the page, as the result is used without a
        // test.
        var part = page.FindBelow(device)!;
        // Both are needed: a part that is on stays unseen while the page above it is off.
        page.On = part.On = true;
        Popup_ShowControlsOrCalibration.SetControllerTexture(part, picture);
    }

    protected override void Frame()
    {
        // PageDown wins if both keys go down in the same frame.
        var way = Input.IsDown(Key.PageDown) ? 1 : Input.IsDown(Key.PageUp) ? -1 : 0;
        if (way == 0) return;
        // Wraps at both ends: with 16 stops, 15 + 1 gives 0 and 0 - 1 gives 15.
        at = (at + way + stops.Length) % stops.Length;
        // Cleared before opening, or the windows would pile up.
        GUIRoot.Instance.CleanPopupLayer();
        stops[at]();
    }
}
