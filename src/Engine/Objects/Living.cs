namespace SharkTide.Engine;

/// <summary>Whatever lives in a scene and can be removed from it while others still hold a reference.</summary>
public abstract class Living
{
    internal bool isGone;

    /// <summary>Distinguishes two lives in logs and hashes; grows with every new one.</summary>
    public int Id { get; } = World.NextId();
}

public static class LivingExtensions
{
    /// <summary>The one test for "is there, and has not been removed".</summary>
    public static bool Alive([NotNullWhen(true)] this Living? it) => it is { isGone: false };

    /// <summary>The object itself, or null when it has been removed.</summary>
    public static T? OrNone<T>(this T? it) where T : Living => it is { isGone: false } ? it : null;
}
