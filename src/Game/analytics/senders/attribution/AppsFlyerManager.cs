/*
 * Guards the attribution library behind two conditions, a finished Init and, for all but
 * purchases, a network. Init must succeed first; until then both Log methods return false and
 * nothing is queued, so retrying is up to the caller. The start is remembered per instance, while
 * Sdk is shared by all instances.
 */
using System.Globalization;

/// <summary>Starts the attribution service's library and hands it events. Each method says whether it has acted.</summary>
public sealed class AppsFlyerManager
{
    private const string AppId = "com.zelk.BrinefangOrigins";

    private bool initDone;

    /// <summary>
    /// Replace it before Init: a library put in later would get events without having been
    /// initialised.
    /// </summary>
    public static IAttributionSdk Sdk { get; set; } = new LocalAttribution();

    private static bool IsOnline => MyUtils.internetReachability != Reachability.None;

    public bool Init(string? userID)
    {
        if (initDone) return true;
        if (!IsOnline) return false;
        // The user is set before Start, and initDone only after it, so an exception on the way
        // leaves Init repeatable.
        Sdk.SetCustomerUserId(userID);
        Sdk.Initialise(OutsideSettings.Text("attribution.developerKey"), AppId);
        Sdk.Start();
        return initDone = true;
    }

    public bool LogAppEvent(string eventName, Dictionary<string, string>? eventParams)
    {
        if (!initDone || !IsOnline) return false;
        Sdk.SendEvent(eventName, eventParams ?? []);
        return true;
    }

    /// <summary>A purchase is handed over without a network too.</summary>
    public bool LogInAppPurchase(string currencyCode, float revenue, bool firstPurchase)
    {
        if (!initDone) return false;
        Sdk.SetCurrencyCode(currencyCode);
        if (firstPurchase) Sdk.SendEvent("af_first_purchase", []);
        Sdk.SendEvent("af_purchase", new() { ["af_revenue"] = revenue.ToString(CultureInfo.CurrentCulture), ["af_currency"] = currencyCode });
        return true;
    }
}
