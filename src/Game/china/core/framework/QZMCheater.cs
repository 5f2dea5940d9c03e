namespace QZM;

/// <summary>The edition's cheats. Players' builds have none.</summary>
public sealed class QZMCheater : QZMMonoSingleton<QZMCheater>;
