namespace QZM;

/// <summary>Marks what another platform hides. Here it stays.</summary>
public sealed class QZMDisableGBOniOS : Component;
