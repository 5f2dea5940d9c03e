/*
 * Creates its button from a template under the given parent; a click that is not ignored opens the
 * name popup.
 */
namespace QZM;

/// <summary>Opens the window for the player's name.</summary>
public sealed class BtnProfileSettings : Component
{
    public static BtnProfileSettings createOn(Thing parent) => Templates.Make<BtnProfileSettings>(PrefabPath.BtnProfileSettings, under: parent)!;

    public void onClick() { if (!Deza.ShouldIgnoreButtonClick()) Popup_UpdateName.Open(needPVPUI: false); }
}
