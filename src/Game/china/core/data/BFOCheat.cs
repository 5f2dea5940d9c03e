namespace QZM;

/// <summary>Only marks an object of a template.</summary>
[Unplaced("players have no cheats")]
public sealed class BFOCheat : Component;
