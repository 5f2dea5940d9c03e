namespace SharkTide.Content;

/// <summary>One template for each item that a shark can wear or take along, from the data's list of them.</summary>
internal static class Accessories
{
    private sealed class Entry
    {
        public string id = "";
        public Accessory.AttachType m_attachType = Accessory.AttachType.hat;
        public Accessory.GameplayEffects m_gameplayEffects = new();
    }

    public static void Register()
    {
        foreach (var entry in DataFile.Records<Entry>("economy/accessories.json"))
        {
            Templates.Register("Prefabs/Accessories/PF_" + entry.id.Replace(" ", ""), root => Build(root, entry));
        }
    }

    private static void Build(Thing root, Entry entry)
    {
        var accessory = root.Add<Accessory>();
        accessory.m_attachType = entry.m_attachType;
        accessory.m_gameplayEffects = entry.m_gameplayEffects.Copy();
    }
}
