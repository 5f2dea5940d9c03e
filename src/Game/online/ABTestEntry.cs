/// <summary>An experiment inside a block of settings. Not available yet: no player is put into a group.</summary>
public partial class ABTestEntry
{
    public ABTestEntry(NestedDictionary block, string? experimentName, string path) { }

    public bool Enabled => false;

    public ValueMap GetGroupParams() => [];

    /// <summary>Writes each single value over the target's; what the source does not name stays.</summary>
    public static void OverrideValues(ValueMap sourceDict, NestedDictionary targetDict, string targetBasePath, string debugTag)
    {
        foreach (var (name, value) in sourceDict)
        {
            if (value is ValueMap inner) OverrideValues(inner, targetDict, $"{targetBasePath}{name}.", debugTag);
            else targetDict[targetBasePath + name] = value;
        }
    }
}
