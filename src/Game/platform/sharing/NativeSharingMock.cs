namespace ZELK.Plugins.Native.Sharing;

/// <summary>Sharing for development: it succeeds at once, and nothing is shared.</summary>
public sealed class NativeSharingMock : INativeSharing
{
    public void ShareText(string text, NativeSharingResult? callback) => callback?.Invoke(true);
    public void ShareURL(string URL, NativeSharingResult? callback) => callback?.Invoke(true);
    public void ShareImage(Picture image, NativeSharingResult? callback) => callback?.Invoke(true);
    public void ShareImage(string description, Picture image, NativeSharingResult? callback) => callback?.Invoke(true);
}
