namespace QZM;

/// <summary>Stands in place of Play while the shark is in the pub. Not available yet.</summary>
public partial class PubTaskTip : Component
{
    public static PubTaskTip? createOn(Thing parent, UIMenu menu) => null;

    public void addHidden(Thing aObject) { }
    public void setOffset(float? offsetX, float? offsetY) { }

    /// <summary>True when the shark in the middle is free.</summary>
    public bool check() => true;
}
