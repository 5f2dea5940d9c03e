/*
 * Lays a wide area into the parent's upper left corner and returns the progress component put on
 * it.
 */
namespace SharkTide.Content;

internal static class ProgressPanel
{
    public static UIMenu_Main_SharkProgress Build(Thing parent, UIMenu_Main menu)
    {
        var panel = Ui.Area(parent, "Progress", Side.TopLeft.At(36, -24), new Vector2(1180, 130)).Thing;
        return panel.Add<UIMenu_Main_SharkProgress>();
    }
}
