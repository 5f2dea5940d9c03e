namespace QZM;

/// <summary>Marks the place of another partner, which this edition does not have.</summary>
public sealed class QKGame;
