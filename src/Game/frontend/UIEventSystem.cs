/// <summary>The element that keys and gamepad work on.</summary>
public sealed class UIEventSystem
{
    public Thing? currentSelectedGameObject => Interface.Selected;

    public void SetSelectedGameObject(Thing? selected) => Interface.Selected = selected;
}
