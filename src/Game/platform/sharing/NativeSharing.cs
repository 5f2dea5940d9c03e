namespace ZELK.Plugins.Native.Sharing;

/// <summary>Holds this platform's way to share.</summary>
public static class NativeSharing
{
    private static INativeSharing? m_sharingInstance;

    public static INativeSharing Instance => m_sharingInstance ??= new NativeSharingAndroid();
}
