/// <summary>Places that are empty for good. The list outlives the runs, and the save carries it on.</summary>
public sealed partial class SpawnerManager
{
    /// <summary>These come back in every run, whatever an older save says.</summary>
    private static readonly string[] comeBack = ["SP_REZ_", "SP_GXGJ_", "SP_SpillMonster"];

    private static List<string> m_permanentDeletedSpawners = [];

    public static bool IsSpawnerPermanentlyDeleted(string name) => m_permanentDeletedSpawners.Contains(name);

    public static void SetSpawnerPermanentlyDeleted(string name)
    {
        if (m_permanentDeletedSpawners.Contains(name)) return;
        if (REZManager.Instance.mIsREZRun && REZManager.Instance.IsSpawnerAlreadyCollected(name)) return;
        m_permanentDeletedSpawners.Add(name);
    }

    public static string GetPermanentDeletedSpawners() => string.Join(DELIMITER, m_permanentDeletedSpawners);

    /// <summary>An empty text changes nothing.</summary>
    public static void LoadPermanentDeletedSpawners(string? names)
    {
        if (string.IsNullOrEmpty(names)) return;
        m_permanentDeletedSpawners = [.. names.Split(DELIMITER)];
        m_permanentDeletedSpawners.RemoveAll(static name => Array.Exists(comeBack, start => name.StartsWith(start, StringComparison.Ordinal)));
    }

    public static void AddPermanentDeletedSpawners(string? names)
    {
        if (!string.IsNullOrEmpty(names)) m_permanentDeletedSpawners.AddRange(names.Split(DELIMITER));
    }
}
