namespace ZELK.Plugins.Native.Sharing;

/// <summary>Hears from the sharing plug-in how it went.</summary>
public sealed class NativeSharingCallback : Component
{
    public event NativeSharingResult? OnShareResult;

    public void OnShareCompletedEvent(string result) => OnShareResult?.Invoke(result == "true");
}
