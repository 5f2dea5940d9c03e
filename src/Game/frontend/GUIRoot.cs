/// <summary>The root of everything that is drawn over the scene.</summary>
public partial class GUIRoot : Component
{
    private static bool isWaiting;

    /// <summary>Shows or hides the sign that the player has to wait; tells whether it was there before.</summary>
    public static bool SetSpinner(bool show)
    {
        var before = isWaiting;
        isWaiting = show;
        return before;
    }
}
