/// <summary>Keeps the player's progress.</summary>
public sealed partial class PersistenceManager
{
    /// <summary>Saves stay on this computer.</summary>
    public static bool IsCloudSaveActive => false;
}
