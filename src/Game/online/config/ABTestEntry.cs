using System.Linq;
using ZELK;

/// <summary>One experiment inside a block of settings: puts the player into a group for good, and knows that group's values.</summary>
public sealed class ABTestEntry
{
    private const string Tag = "[ABTest] ", Disabled = Tag + "AB-Test was enabled in RemoteConfig but it remains DISABLED because ";
    private const int NewestVersion = 2;

    /// <summary>A name is accepted once while the game runs, and again only for the record that holds its experiment.</summary>
    private static Dictionary<string, string?> mExperimentsCreated = [];

    private readonly NestedDictionary map;
    private readonly string path;
    private readonly string? owner;
    private ValueMap mGroupParams = [];

    /// <summary>Without a name it takes its own. A member of the wrong kind throws.</summary>
    /// <param name="owner">The id of a record that may be read more than once.</param>
    public ABTestEntry(NestedDictionary abTestMap, string? experimentName, string abTestPath, string? owner = null)
    {
        map = abTestMap;
        path = abTestPath;
        this.owner = owner;
        if (map.GetInt(path + ".JSONVersion", 1) > NewestVersion || !map.GetBool(path + ".Enabled", false)) return;
        if (!TakeName(experimentName) || !Meets("Targeting")) return;
        var groups = map.GetString(path + ".Groups", "").Split(',');
        if (AreSound(groups)) Join(groups);
    }

    public bool Enabled { get; set; }
    public string ExperimentKey { get; set; } = "";
    public string GroupSelected { get; set; } = "";

    public ValueMap GetGroupParams() => mGroupParams;

    private bool TakeName(string? given)
    {
        var own = map.GetString(path + ".Experiment", given ?? "").Trim();
        ExperimentKey = given?.Trim() ?? own;
        var fault = $"{Tag}'{path}' ERROR: ";
        if (own != ExperimentKey)
            return Complain($"{fault}'Experiment' param: '{own}' Not match with ExperimentKey: '{ExperimentKey}' Update it OR Remove it");
        if (ExperimentKey == "") return Complain(fault + "'Experiment' param is missing or empty!");
        if (mExperimentsCreated.TryGetValue(ExperimentKey, out var holder) && (owner == null || owner != holder))
            return Complain($"{fault}Experiment name '{ExperimentKey}' DUPLICATED");
        mExperimentsCreated[ExperimentKey] = owner;
        return true;
    }

    private bool Meets(string purpose) => map.GetDictionary($"{path}.{purpose}-Criteria", null) is not { } criteria
        || GameProgress.MeetsCriteria(criteria, $"ABTest: {ExperimentKey} {purpose}");

    private string DefinitionOf(string group) => $"{path}.GroupDefinitions.{group}";

    private bool AreSound(string[] groups)
    {
        if (groups.Length < 2) return Complain(Disabled + "you need to specify minimum two GROUPS");
        foreach (var group in groups)
        {
            if (group == "") return Complain(Disabled + "some GROUPS names are EMPTY");
            if (!map.ContainsKey(DefinitionOf(group))) return Complain($"{Disabled}GROUP '{group}' is NOT PRESSENT in 'GroupsDefinitions'");
        }
        return true;
    }

    private void Join(string[] groups)
    {
        var key = $"ABtest_{ExperimentKey}.Group";
        var justStarted = !groups.Contains(Preferences.Text(key));
        if (justStarted && !Meets("StartABTest"))
        {
            ZELKAnalytics.ReportABTestExperiment(ExperimentKey, "NotApplicable", false);
            return;
        }
        GroupSelected = justStarted ? Dice.Pick(groups) : Preferences.Text(key);
        if (map.GetDictionary(DefinitionOf(GroupSelected), null) is not { } values)
        {
            Complain($"{Tag}AB-Testing GROUP '{GroupSelected}' NOT FOUND in 'GroupDefinitions' SKIPPING AB-Test!");
            return;
        }
        mGroupParams = values;
        Preferences.Set(key, GroupSelected);
        var label = GroupSelected.StartsWith(ExperimentKey, StringComparison.Ordinal) ? GroupSelected : $"{ExperimentKey}_{GroupSelected}";
        ZELKAnalytics.ReportABTestExperiment(ExperimentKey, label, justStarted);
        Enabled = true;
    }

    private static bool Complain(string line)
    {
        ZELKLogger.LogError(line);
        return false;
    }

    // ---- whole blocks

    /// <summary>Runs every experiment of a block and writes the chosen values into it; true when any was enabled.</summary>
    public static bool TryApplyABTests(NestedDictionary baseMap, string baseParamsPath, string debugTag)
    {
        var (prefix, isAnyEnabled) = (PrefixOf(baseParamsPath), false);
        foreach (var name in (baseMap.GetObject(prefix + "AB-Tests", null) as ValueMap)?.Keys.ToArray() ?? [])
        {
            isAnyEnabled |= ApplyABTest(baseMap, baseParamsPath, $"{prefix}AB-Tests.{name}", name, debugTag);
        }
        if (baseMap.ContainsKey(prefix + "AB-Test")) isAnyEnabled |= ApplyABTest(baseMap, baseParamsPath, prefix + "AB-Test", null, debugTag);
        return isAnyEnabled;
    }

    public static bool ApplyABTest(NestedDictionary rootDict, string baseParamsPath, string abTestDataPath, string? experimentKey, string debugTag)
    {
        ABTestEntry? test = null;
        try
        {
            test = new ABTestEntry(rootDict, experimentKey, abTestDataPath);
            if (test.Enabled) OverrideValues(test.GetGroupParams(), rootDict, PrefixOf(baseParamsPath), debugTag);
        }
        catch (Exception e) { Complain($"{Tag}AB-Test '{debugTag}' FAILED to parse! PATH: '{abTestDataPath}' // ERROR: {e.Message}"); }
        return test?.Enabled == true;
    }

    /// <summary>Writes each single value over the target's; what the source does not name stays.</summary>
    public static void OverrideValues(ValueMap sourceDict, NestedDictionary targetDict, string targetBasePath, string debugTag)
    {
        // A copy, because the source lies inside the target and may be written to.
        foreach (var (name, value) in sourceDict.ToArray())
        {
            if (value is ValueMap inner) OverrideValues(inner, targetDict, $"{targetBasePath}{name}.", debugTag);
            else targetDict[targetBasePath + name] = value;
        }
    }

    private static string PrefixOf(string basePath) => basePath == "" ? "" : basePath + ".";
}
