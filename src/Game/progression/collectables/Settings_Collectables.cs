/// <summary>The dated hunts.</summary>
[Record]
public sealed class Settings_Collectables
{
    public List<CollectablesManager.Collectable> allCollectables = [];

    /// <summary>
    /// Each call builds a new instance around the records of world/hunts.json; nothing is cached
    /// here.
    /// </summary>
    public static Settings_Collectables Load() => new() { allCollectables = DataFile.Records<CollectablesManager.Collectable>("world/hunts.json") };
}
