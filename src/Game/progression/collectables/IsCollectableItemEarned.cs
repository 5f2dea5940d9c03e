/// <summary>Shows its children once this item of a hunt has been eaten.</summary>
public sealed class IsCollectableItemEarned : Component
{
    /// <summary>
    /// Looks are counted in calls of Frame, not in seconds: the hunt is asked again on the 121st
    /// call, and then the count starts over.
    /// </summary>
    private const int FramesBetweenLooks = 121;

    [Stored] public string collectableName = "", collectableItemSku = "";

    private bool mEarned;
    private int ticks;

    private bool IsEarned =>
        Deza._Instance.Alive() && Deza._Instance._CollectablesManager.IsCollectableItemCollected(collectableName, collectableItemSku);

    protected override void FirstFrame() => ShowChildren(IsEarned);

    protected override void Frame()
    {
        if (++ticks < FramesBetweenLooks) return;
        ticks = 0;
        // Children are touched only when the answer differs from mEarned, so between changes their
        // On flags are left alone.
        if (IsEarned != mEarned) ShowChildren(!mEarned);
    }

    private void ShowChildren(bool isEarned)
    {
        mEarned = isEarned;
        foreach (var child in Thing.Children) child.On = isEarned;
    }
}
