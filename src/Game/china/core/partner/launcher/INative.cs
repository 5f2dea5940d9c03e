namespace QZM.NativeImp;

/// <summary>The other applications of the device.</summary>
public interface INative
{
    bool applicationExists(string applicationID);

    /// <summary>Opens a link in the application of this package; false when that cannot be done.</summary>
    bool openApplication(string applicationUri, string packageName);
    void openApplication(string applicationID);
}
