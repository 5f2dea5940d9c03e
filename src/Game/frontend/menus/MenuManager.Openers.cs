/*
 * Opens the loading, first-run, main, photo and shark screens by their menu types. Where a screen
 * needs data, Open returns the menu and the opener fills it afterwards. The first-run and main
 * openers also report a funnel step, after the call that opens the screen.
 */
using static ZELKAnalytics;

/// <summary>The screens of the game itself.</summary>
public sealed partial class MenuManager
{
    public void OpenLoadingSpinner() => OpenMenu(EMenuType.LoadingSpinner);

    public UIMenu_FirstRun OpenMenuFirstRun()
    {
        var menu = Open<UIMenu_FirstRun>(EMenuType.FirstRun);
        ReportFirstTimeFunnelStage(FUNNEL_STEPS.MainMenuOpen);
        return menu;
    }

    public UIMenu_Main OpenMainMenu(SharkType sharkType, bool isSharkDiscount)
    {
        var menu = Open<UIMenu_Main>(EMenuType.Main);
        menu.Setup(sharkType, isSharkDiscount);
        ReportFirstTimeFunnelStage(FUNNEL_STEPS.UpgradeScreenOpen);
        return menu;
    }

    /// <summary>Back from a screen that had sent the sharks away.</summary>
    public UIMenu_Main backMain(SharkType sharkType, bool isSharkDiscount)
    {
        // Has to come before OpenMainMenu, which does not set this flag itself.
        showSharkCarousel = true;
        return OpenMainMenu(sharkType, isSharkDiscount);
    }

    /// <summary>The photo screen returns to the one given.</summary>
    public void OpenPhotoMenu(EMenuType menuType) => Open<UIMenu_Photo>(EMenuType.Photo).m_lastMenuType = menuType;

    public void OpenSuperSharksMenu()
    {
        // Without a carousel the screen is still opened.
        if (SharksCarouselManager.Instance is { } carousel) carousel.ActivateSharks(SharkType.none, false);
        OpenMenu(EMenuType.SharkInvaders);
    }
}
