namespace QZM;

/// <summary>What all screens of the edition have in common: the button that leads back.</summary>
public sealed class MenuBase : Component
{
    public Menu? menuRoot;

    public static MenuBase createOn(Menu menu)
    {
        var chrome = Templates.Make<MenuBase>("prefabs/MenuBase", under: menu.Thing)!;
        chrome.menuRoot = menu;
        return chrome;
    }

    public void hideBackButton() => Show(Thing.Child("ButtonBack"), false);

    public void OnBack() { if (menuRoot.Alive()) menuRoot.OnBackButtonClicked(); }
}
