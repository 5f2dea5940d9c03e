namespace QZM;

/// <summary>The banner of the pack for beginners.</summary>
public sealed class PopupStarterPack : Component
{
    /// <summary>Says for how long the offer holds.</summary>
    [Stored] public Label timer = null!;
}
