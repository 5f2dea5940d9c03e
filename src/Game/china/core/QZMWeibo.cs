namespace QZM;

/// <summary>A button for sharing, which the main menu hides.</summary>
[Unplaced("the main menu does without this button")]
public partial class QZMWeibo : Component;
