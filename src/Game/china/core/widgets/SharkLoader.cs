/*
 * Holds at most one menu shark, made from the template whose path ends in its type, and swaps it
 * with the placeholder and the hint. Both ways of changing the display go through destroyShark, as
 * does removal of the component, so an earlier model does not stay behind.
 */
namespace QZM;

/// <summary>Shows one of the menu's sharks on a screen, or a hint in its place.</summary>
public sealed class SharkLoader : Component
{
    [Stored, Optional("when nothing stands in for the shark")] public Thing? placeholder;
    [Stored, Optional("when no hint stands in for the shark")] public Thing? tip;

    public Thing? shark { get; private set; }

    public void showTip(bool active = true)
    {
        Show(placeholder, active);
        Show(tip, active);
        destroyShark();
    }

    public void showShark(SharkType sharkType, Vector3 position, string[]? equipments = null, bool isOwn = false)
    {
        showTip(false);
        shark = Templates.Make("Prefabs/MenuSharks/PF_MenuShark" + sharkType, position, Quaternion.Identity);
        // A shark without a Menu_Shark stays in the property, but gets neither the flag nor
        // accessories.
        if (shark.OrNone()?.Get<Menu_Shark>() is not { } model) return;
        model.ingoreSharkSiluette = true;
        if (equipments != null) model.AttachAccessoriesPVP(sharkType, equipments, isOwn);
    }

    public void destroyShark()
    {
        if (shark.Alive()) shark.Remove();
        shark = null;
    }

    protected override void Removed() => destroyShark();
}
