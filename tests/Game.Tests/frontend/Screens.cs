namespace SharkTide.GameTests;

/// <summary>A game whose menu is open, with shorter names for what is on the screen.</summary>
public abstract class Screens : GameWithManagers
{
    protected Screens()
    {
        Deza._FlowManager.State = FlowManager.EState.InFrontEnd;
        Menus.OpenMenu(MenuManager.EMenuType.Photo).On = false;
        Frames(1);
    }

    protected static MenuManager Menus => MenuManager.Instance;
    protected static PopupManager Popups => PopupManager.Instance;
    protected static GUIRoot Root => GUIRoot.Instance;

    protected static Popup_Message Message(Action<UIPopup.ECloseAction>? closed = null) => Popups.OpenShowMessage("title", "text", closed);
}
