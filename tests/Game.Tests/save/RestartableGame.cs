using System.IO;

namespace SharkTide.GameTests;

/// <summary>A game that can be closed and started again with the same folder.</summary>
public abstract class RestartableGame : GameWithManagers
{
    protected static string Base => Path.Combine(Profile, "local.sav");
    protected static string Temp => Base + ".temp";
    protected static string Backup => Base + ".backup";

    /// <summary>Whether the player's progress came into the game; if not, a message tells why.</summary>
    protected static bool Load()
    {
        var isLoaded = false;
        Deza._PersistenceManager.InitAndLoadPersistence(() => isLoaded = true);
        return isLoaded;
    }

    protected static bool Save()
    {
        var isSafe = false;
        Deza._PersistenceManager.SaveNow(false, written => isSafe = written);
        FileWriter.Finish();
        return isSafe;
    }

    /// <summary>The next game, before it has loaded anything.</summary>
    protected static void Restart()
    {
        EndGame();
        new Thing("Deza").Add<Deza>().OpensMenu = false;
    }
}
