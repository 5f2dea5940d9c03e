namespace QZM;

/// <summary>Buys all five upgrades of a shark at once. The store has no such pack, so there is never a button.</summary>
public partial class OneKeyFullButton : Component
{
    public static OneKeyFullButton? create(Thing parent, SharkStats.Stats stats, Action callback) => null;

    /// <summary>True when it has just become useless.</summary>
    public bool hide() => false;
}
