using System.IO;

namespace SharkTide.Outside.common;

/// <summary>A log in outside/ of the profile. When "x.jsonl" is full it becomes "x.1.jsonl", in place of the older one.</summary>
public sealed class LineFile(string name, int mostBytes)
{
    private bool isFailing;

    public void Append(string line)
    {
        if (OutsideFolder.File(name) is not { } file) return;
        FileWriter.Do(() =>
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            if (File.Exists(file) && new FileInfo(file).Length >= mostBytes)
            {
                File.Move(file, Path.ChangeExtension(file, ".1" + Path.GetExtension(file)), overwrite: true);
            }
            File.AppendAllText(file, line + "\n");
        }, OnWritten);
    }

    /// <summary>A full disk is told once, not with every line.</summary>
    private void OnWritten(Exception? fault)
    {
        if (fault != null && !isFailing) Log.Error($"A file was not written: {fault.Message}");
        isFailing = fault != null;
    }
}
