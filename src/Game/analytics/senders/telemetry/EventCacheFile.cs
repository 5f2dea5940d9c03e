using System.IO;
using System.Text;
using ZELK;

/// <summary>
/// A text that waits in the profile for the next launch. It is read once and then kept in memory, so that a read never overtakes
/// a write in the background. With an empty path no file is touched.
/// </summary>
internal sealed class EventCacheFile(string path)
{
    private string? text;

    /// <summary>The last change did not reach the disk.</summary>
    private bool isBehind;

    /// <summary>Empty when there is no file, or it cannot be read.</summary>
    public string Text => text ??= Read();

    public static string PathOf(string name) =>
        ZELKNativeBinding.PersistentDataPath is { Length: > 0 } folder ? Path.Combine(folder, name) : "";

    public void Write(string content)
    {
        if (content == Text && !isBehind) return;
        text = content;
        if (path != "") FileWriter.Write(path, Encoding.UTF8.GetBytes(content), OnChanged);
    }

    public void Delete()
    {
        text = "";
        if (path != "") FileWriter.Do(() => { if (File.Exists(path)) File.Delete(path); }, OnChanged);
    }

    private string Read()
    {
        try { return File.Exists(path) ? File.ReadAllText(path) : ""; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Complain(e);
            return "";
        }
    }

    private void OnChanged(Exception? fault)
    {
        if (fault != null && !isBehind) Complain(fault);
        isBehind = fault != null;
    }

    private void Complain(Exception fault) =>
        ZELKLogger.LogWarn($"{VYNManager.DEBUG_TAG}{Path.GetFileName(path)} is out of reach: {fault.Message}");
}
