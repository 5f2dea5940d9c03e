/*
 * Lets callers share without knowing the platform. The callback may be null, and may run before
 * the call returns, as NativeSharingMock does.
 */
namespace ZELK.Plugins.Native.Sharing;

public delegate void NativeSharingResult(bool success);

/// <summary>Hands something to the system's share sheet.</summary>
public interface INativeSharing
{
    void ShareText(string text, NativeSharingResult? callback);
    void ShareURL(string URL, NativeSharingResult? callback);
    void ShareImage(Picture image, NativeSharingResult? callback);
    void ShareImage(string description, Picture image, NativeSharingResult? callback);
}
