using System.Threading;

/// <summary>The publisher's toolkit on the device: an id, the network's country and time, and a token for each environment.</summary>
public sealed class KelmobileToolkit : IDisposable
{
    public enum KelservicesEnvironment { PROD, UAT }

    public const string KelmobileToolkit_VERSION = "1.0.2", PluginName = "kelvane.mobile.KelmobileToolkit";
    private const int MostWaits = 30;

    private static KelmobileToolkit? _instance;

    private readonly Lock _network_countryAndTime_mutex = new();
    private bool _network_countryAndTime_init_done;
    private Plugin? KelmobileToolkitClass = Plugins.Get(PluginName);

    private KelmobileToolkit() => Toolkit.SetField("_ctx", Plugins.Activity);

    public static KelmobileToolkit instance => _instance ??= new KelmobileToolkit();

    private Plugin Toolkit => KelmobileToolkitClass ?? throw new ObjectDisposedException(nameof(KelmobileToolkit));

    private bool IsLookupDone
    {
        get { lock (_network_countryAndTime_mutex) return _network_countryAndTime_init_done; }
        set { lock (_network_countryAndTime_mutex) _network_countryAndTime_init_done = value; }
    }

    public string kelvaneDeviceUniqueId() => Toolkit.Call<string>("kelvaneDeviceUniqueId");
    public string kelvaneUserAgent() => Toolkit.Call<string>("kelvaneUserAgent");
    public string network_country() => Toolkit.Call<string>("network_country");
    public double network_time() => Toolkit.Call<double>("network_time");

    public string? kelmobileAccessToken_get(KelservicesEnvironment env) => Toolkit.Call<string?>("kelmobileAccessToken_get", (byte)env);
    public bool kelmobileAccessToken_save(KelservicesEnvironment env, string? token) => Toolkit.Call<bool>("kelmobileAccessToken_save", (byte)env, token);
    public void kelmobileAccessToken_delete(KelservicesEnvironment env) => Toolkit.Call("kelmobileAccessToken_delete", (byte)env);

    /// <summary>A routine that ends when country and time are known, or after 30 seconds of game time.</summary>
    public IEnumerator network_countryAndTime_init()
    {
        IsLookupDone = false;
        PluginWorker.Start(_network_countryAndTime_init);
        for (var waits = MostWaits; waits > 0 && !IsLookupDone; waits--) yield return Wait.Seconds(1);
    }

    public void Dispose() => KelmobileToolkitClass = null;

    /// <summary>On a thread of its own: the toolkit starts its lookup, and this waits for its end.</summary>
    private void _network_countryAndTime_init()
    {
        try { Toolkit.Call<Plugin>("network_countryAndTime_init").Call("join"); }
        catch (Exception e) { Log.Warning("The lookup of country and time failed: " + e.Message); }
        IsLookupDone = true;
    }
}
