/*
 * Reads the banner settings into static fields and lays them over the promotions' own values.
 * LoadRemoteConfiguration has to run before OverwriteDatasFromRemoteConfiguration, which copies
 * the values into m_allPromos. Only ids active after the load have their own settings read, and a
 * value once read stays when a later configuration omits it. If a setting depends on the country,
 * the load also starts a search for it.
 */
using System.Linq;
using ZELK.Server;

/// <summary>What the configuration says for all banners. A value of the wrong kind counts as absent.</summary>
public sealed partial class NewGamePromo
{
    private const string Block = "NewGamePromo.";

    private static bool mEnabled, mShowAdLabel;

    /// <summary>The most wanted first.</summary>
    private static string mActivePromosIds = "BrinefangExpanse";

    // By id, in place of the promotions' own values.
    private static Dictionary<string, PlatformUtils.DeviceType> mMinDeviceType = [];
    private static Dictionary<string, string> mCountriesAllowed = [];
    private static Dictionary<string, int> mMaxSessions = [], mMaxInstallations = [];

    /// <summary>
    /// Spaces and empty entries vanish: "A, ,B" gives A and B.
    /// </summary>
    private static string[] ActiveIds => mActivePromosIds.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    public static void LoadRemoteConfiguration(RemoteConfigManager provider)
    {
        object? Value(string name) => provider.GetVariableObject(Block + name, null);
        // The second name is asked only when the first is absent; a first value of the wrong kind
        // keeps the earlier state.
        mEnabled = Members.AsFlag(Value("Enabled") ?? provider.GetVariableObject("Biz.NewGameButton.Enabled", null)) ?? mEnabled;
        mShowAdLabel = Members.AsFlag(Value("ShowAdLabel")) ?? mShowAdLabel;
        var byCountry = Value("ActivePromosIdsByCountry");
        // Without a matching country the default entry has a null value, and the general list is
        // used next.
        var local = (byCountry as ValueMap)?.FirstOrDefault(static entry => NamesOwnCountry(entry.Key)).Value;
        mActivePromosIds = local as string ?? Value("ActivePromosIds") as string ?? mActivePromosIds;
        var needsCountry = byCountry != null && CountryLocator.Instance.GetCountry() == "";
        // The operator does not short-circuit, so every promotion is read even after one has asked
        // for the country.
        foreach (var id in ActiveIds) needsCountry |= ReadPromo(id, name => Value($"{id}.{name}"));
        if (needsCountry) CountryLocator.Instance.FindCountry(false, null);
    }

    /// <summary>True when it names countries.</summary>
    private static bool ReadPromo(string id, Func<string, object?> value)
    {
        // Letter case is ignored, and absent text fails to parse, which leaves the earlier tier.
        if (Enum.TryParse<PlatformUtils.DeviceType>(value("MinDeviceType") as string, true, out var tier)) mMinDeviceType[id] = tier;
        if (Members.AsInt(value("MaxSessions")) is { } sessions) mMaxSessions[id] = sessions;
        if (Members.AsInt(value("MaxInstallations")) is { } installations) mMaxInstallations[id] = installations;
        if (value("CountriesAllowed") is not string countries) return false;
        mCountriesAllowed[id] = countries;
        return true;
    }

    public void OverwriteDatasFromRemoteConfiguration()
    {
        foreach (var promo in m_allPromos)
        {
            // Ids without an override keep the promotion's own value, here and in the lines below.
            promo.countriesAllowed = mCountriesAllowed.GetValueOrDefault(promo.id, promo.countriesAllowed);
            promo.minDeviceType = mMinDeviceType.GetValueOrDefault(promo.id, promo.minDeviceType);
            promo.maxSessions = mMaxSessions.GetValueOrDefault(promo.id, promo.maxSessions);
            promo.maxInstallations = mMaxInstallations.GetValueOrDefault(promo.id, promo.maxInstallations);
        }
    }
}
