namespace QZM;

/// <summary>The banner of the pack for beginners.</summary>
public sealed class PopupStarterPack : Component
{
    /// <summary>Says for how long the offer holds, or why it does not.</summary>
    [Stored] public Label timer = null!;
}
