namespace QZM;

/// <summary>The edition's cheats. Players' builds have none.</summary>
[Unplaced("players have no cheats")]
public sealed class QZMCheater : QZMMonoSingleton<QZMCheater>;
