namespace QZM;

/// <summary>Calls a busy shark back. Not available yet.</summary>
public partial class SharkPubStop : Component
{
    public static SharkPubStop? createOn(Thing parent, UIMenu menu) => null;

    public void InitStopType(bool stopPubTask) { }
}
