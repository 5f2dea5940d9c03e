/*
 * Puts a button on a menu that opens the age hint in a popup. createOn builds it from its
 * template, Wake hooks up the click, and a click does nothing while the menu blocks touches.
 */
namespace QZM;

/// <summary>Tells for what age the game is meant.</summary>
public sealed class ButtonAgeHint : ButtonOnMenu
{
    [Stored] public Button btnAgeHint = null!;

    public static ButtonAgeHint createOn(Thing parent, UIMenu menu)
    {
        var hint = doCreateOn<ButtonAgeHint>(parent, menu, "prefabs/ButtonAgeHint");
        hint.Thing.SiblingIndex = 0;
        return hint;
    }

    protected override void Wake() => btnAgeHint.Clicked += clicked;

    private void clicked()
    {
        if (!isMenuTouchBlocked()) BFOAPI.showOnPopup(PrefabPath.popupAgeHint, TextKey.ageHint, null, alwaysShowCloseButton: true);
    }
}
