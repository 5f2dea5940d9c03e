namespace QZM;

/// <summary>A window of the edition.</summary>
[Unplaced("the edition's windows are those of the game")]
public class QZMUIPopup : UIPopup
{
    /// <summary>Leaves an object where it is seen, and has it drawn right behind the close button.</summary>
    public void showBehindCloseButton(Thing t)
    {
        if (Thing.FindBelow("CloseButton") is not { } close) return;
        t.SetParent(close.Parent, keepWorldPose: true);
        t.SiblingIndex = close.SiblingIndex - (t.SiblingIndex < close.SiblingIndex ? 1 : 0);
    }
}
