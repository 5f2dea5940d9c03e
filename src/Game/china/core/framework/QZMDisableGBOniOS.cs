namespace QZM;

/// <summary>Marks what another platform hides. Here it stays.</summary>
[Unplaced("the game runs on one platform")]
public sealed class QZMDisableGBOniOS : Component;
