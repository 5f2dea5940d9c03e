namespace SharkTide.Content;

/// <summary>The catalogue of sharks from its data files.</summary>
internal static class SharkCatalogue
{
    [Template("Prefabs/Managers/SharkStats")]
    private static void Build(Thing root)
    {
        var sharks = root.Add<SharkStats>();
        DataFile.Fill("economy/player.json", sharks);
        sharks.m_catalogue = SharkTable.Load();
    }
}
