using System.IO;

namespace SharkTide.Engine;

/// <summary>
/// Keeps a second copy of the game from a player's folder, where each would write over the other's progress. The lock is the
/// system's own, on a file that stays empty: it ends with the process, however that ends.
/// </summary>
public static class ProfileLock
{
    private const string FileName = "running";

    // What Linux, macOS and Windows answer when somebody else holds the file.
    private static readonly int[] heldElsewhere = [11, 35, unchecked((int)0x80070020)];

    /// <summary>Makes the folder if need be, and holds it until the result is disposed.</summary>
    public static IDisposable Take(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            return new FileStream(Path.Combine(folder, FileName), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException e) when (Array.IndexOf(heldElsewhere, e.HResult) >= 0)
        {
            throw new CannotStartException($"The game is already running with the profile {folder}.");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new CannotStartException($"Nothing can be saved in {folder}. Name another folder with --profile DIR.");
        }
    }
}
