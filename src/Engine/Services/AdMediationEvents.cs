namespace SharkTide.Engine;

/// <summary>Where the ad library's callbacks arrive, on the main thread.</summary>
public sealed class AdMediationEvents : Component
{
    public List<IAdListener> Listeners { get; } = [];

    public void Raise(Action<IAdListener> callback) => Array.ForEach(Listeners.ToArray(), callback);
}
