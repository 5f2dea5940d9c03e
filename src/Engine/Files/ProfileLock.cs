using System.IO;

namespace SharkTide.Engine;

/// <summary>
/// Keeps a second copy of the game from a player's folder, where each would write over the other's progress. The lock is the
/// system's own, on a file that stays empty: it ends with the process, however that ends.
/// </summary>
public static class ProfileLock
{
    private const string FileName = "running";

    private static string? held;
    private static DateTime lastKnock;

    /// <summary>When somebody first played with this folder, by the computer's clock.</summary>
    public static DateTime FirstHeld { get; private set; }

    /// <summary>Makes the folder if need be, and holds it until the result is disposed.</summary>
    public static IDisposable Take(string folder)
    {
        var file = Path.Combine(folder, FileName);
        try
        {
            Directory.CreateDirectory(folder);
            var result = new FileStream(file, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
            (held, lastKnock) = (file, FirstHeld = File.GetLastWriteTimeUtc(file));
            return result;
        }
        catch (Exception e) when (FileWriter.IsHeld(e))
        {
            Knock(file);
            throw new CannotStartException("游戏已经打开了，请切换到它的窗口。", $"The game is already running with the profile {folder}.");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new CannotStartException($"游戏无法在 {folder} 保存进度，请检查这个文件夹的权限和磁盘空间。",
                $"Nothing can be saved in {folder}. Name another folder with --profile DIR.");
        }
    }

    /// <summary>The file has nothing but its date to tell the other copy, and goes on telling when it was made.</summary>
    private static void Knock(string file)
    {
        try { File.SetLastWriteTimeUtc(file, File.GetLastWriteTimeUtc(file).AddMinutes(1)); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Info($"The running game was not told: {e.Message}"); }
    }

    /// <summary>Somebody has started the game once more. True once for each time.</summary>
    public static bool HasKnocked()
    {
        if (held == null) return false;
        var before = lastKnock;
        try { lastKnock = File.GetLastWriteTimeUtc(held); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return false; }
        return lastKnock != before;
    }
}
