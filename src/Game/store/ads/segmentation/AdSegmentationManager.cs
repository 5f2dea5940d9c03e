/*
 * Decides which tier applies to the player now. UpdateConfiguration reads the tiers into rules
 * through CreateTierFromData and CreateDimensionFromData, UpdateDimensions supplies the
 * measurements, and GetPlayerTier compares the two by name. Tiers are tried in the order of the
 * configuration, so narrow ones belong before wide ones. A null answer means either that no tier
 * fits or that the controls of the fitting tier say not now.
 */
using static ZELK.Ads.AdDocument;
using RuleType = ZELK.Ads.Segmentation.AdSegmentationDimensionType;

namespace ZELK.Ads.Segmentation;

/// <summary>Holds the player's measurements against the tiers of the ad configuration.</summary>
public sealed class AdSegmentationManager
{
    public List<AdSegmentationTier> Tiers { get; } = [];
    public Dictionary<string, AdDimension> Dimensions { get; } = [];

    public void UpdateDimensions(List<AdDimension> dimensions)
    {
        // Merged by name: a measurement that is not in the list keeps its former value, and the
        // last of two with one name wins.
        foreach (var dimension in dimensions) Dimensions[dimension.Name] = dimension;
    }

    /// <summary>The first tier whose filters pass, if its controls pass too: later ones get no chance.</summary>
    public AdSegmentationTier? GetPlayerTier()
    {
        foreach (var tier in Tiers)
        {
            // Say a tier has the filter "sessions" >=3 and the control "since" >=2. With 5 and 1
            // only the control fails, so the answer is null and later tiers are not tried; with 1
            // and 1 the filter fails and the search goes on.
            var failed = tier.Dimensions.FindAll(rule => !Passes(rule));
            // A tier without rules passes here for everybody, and hides the tiers after it.
            if (failed.Count == 0) return tier;
            // A control that cannot be measured counts like a filter.
            if (failed.Exists(rule => rule.Type == RuleType.Filter || !Dimensions.ContainsKey(rule.Name))) continue;
            ZELKLogger.LogInfo($"Selected tier {tier.Name} - Except timer values!");
            return null;
        }
        return null;
    }

    private bool Passes(AdSegmentationDimension rule)
    {
        if (!Dimensions.TryGetValue(rule.Name, out var local))
        {
            ZELKLogger.LogInfo($"Testing {rule.Name} NO local dimension found == False");
            return false;
        }
        var passes = rule.Valid(local.Value);
        ZELKLogger.LogInfo($"Testing {rule.Name} of {rule.Value} with operator {rule.Operator} of value {local.Value} == {passes}");
        return passes;
    }

    // ---- reading the tiers

    public void UpdateConfiguration(string jsonData)
    {
        Tiers.Clear();
        try
        {
            foreach (var entry in List(jsonData, "Tiers"))
            {
                if (CreateTierFromData(entry) is { } tier) Tiers.Add(tier);
                else ZELKLogger.LogWarn("Cannot create tier from data " + Json.Write(entry));
            }
        }
        catch (Exception e) { ZELKLogger.LogError("Cannot update AdSegmentationManager " + e.Message); }
    }

    public AdSegmentationTier? CreateTierFromData(object? entry)
    {
        try
        {
            var tier = new AdSegmentationTier(Node(entry)["Name"] as string);
            foreach (var (name, value) in Node(entry)) AddMember(tier, name, value);
            ZELKLogger.LogInfo($"Created new tier {tier.Name} Dimension {tier.Dimensions.Count}");
            return tier;
        }
        catch (Exception e)
        {
            ZELKLogger.LogError("Cannot create tier " + e.Message);
            return null;
        }
    }

    private void AddMember(AdSegmentationTier tier, string name, object? value)
    {
        // Apart from "Name" and "Control", each key of the entry is taken as a filter on the
        // measurement of that name.
        if (name == "Control")
        {
            foreach (var (control, rule) in Node(value)) AddDimensionForTierFromData(tier, control, rule, RuleType.Control);
        }
        else if (name != "Name") AddDimensionForTierFromData(tier, name, value, RuleType.Filter);
    }

    public void AddDimensionForTierFromData(AdSegmentationTier tier, string name, object? value, RuleType type)
    {
        // A rule whose value is not a text is left out, and the tier is kept without it.
        if (CreateDimensionFromData(name, value as string, type) is { } rule) tier.AdDimension(rule);
    }

    public AdSegmentationDimension? CreateDimensionFromData(string name, string? text, RuleType type)
    {
        if (AdSegmentationOperator.Resolve(text) is { } rule) return new AdSegmentationDimension(rule.type, name, rule.value, type);
        ZELKLogger.LogError($"Cannot create dimension {name} from data {text}");
        return null;
    }
}
