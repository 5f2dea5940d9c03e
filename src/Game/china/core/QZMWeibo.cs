namespace QZM;

/// <summary>A button for sharing, which the main menu hides.</summary>
public partial class QZMWeibo : Component;
