/*
 * Answers without asking the device, so promoted games count as not installed and no shop opens.
 */
namespace QZM.NativeImp;

/// <summary>A device without other applications.</summary>
public sealed class NativeEditor : INative
{
    public bool applicationExists(string applicationID) => false;
    public bool openApplication(string applicationUri, string packageName) => false;
    public void openApplication(string applicationID) { }
}
