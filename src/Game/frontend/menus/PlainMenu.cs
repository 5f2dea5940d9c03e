/// <summary>The buttons of a screen that has nothing else to offer.</summary>
public sealed class PlainMenu : Component
{
    private UIMenu? menu;

    protected override void Wake() => menu = Get<UIMenu>();

    /// <summary>
    /// The test for a living menu comes first, so that IsMenuTouchBlocked is not called on a
    /// missing one. Each button reads this once per press.
    /// </summary>
    private bool IsBlocked => !menu.Alive() || menu.IsMenuTouchBlocked();

    public void Play() { if (!IsBlocked) QZM.BFOAPI.startGame(true); }

    public void GoBack() { if (!IsBlocked) MenuManager.Instance.backMain(SharkType.none, false); }

    protected override void Frame()
    {
        // On these two screens "back" does not lead to the main menu from here.
        if (MenuManager.Instance.CurrentMenuType is MenuManager.EMenuType.Main or MenuManager.EMenuType.FirstRun) return;
        if (!PopupManager.Instance.IsPopupShowing() && Deza.IsBackButtonPressed()) MenuManager.Instance.backMain(SharkType.none, false);
    }
}
