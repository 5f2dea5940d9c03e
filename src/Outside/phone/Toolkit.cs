namespace SharkTide.Outside.phone;

/// <summary>The publisher's toolkit. Fault at "toolkit": "never", a lookup that does not end.</summary>
[Plugin("kelvane.mobile.KelmobileToolkit")]
public sealed class Toolkit
{
    /// <summary>Stands for the thread on which the toolkit looks up country and time.</summary>
    public sealed class Lookup
    {
        public void join()
        {
            if (Faults.Strikes("toolkit", "never")) PluginWorker.Hang();
            else PluginWorker.AwaitFrames();
        }
    }

    public Plugin? _ctx { get; set; }

    public string kelvaneDeviceUniqueId() => Parties.Get<Device>().IdFor("toolkit");
    public string kelvaneUserAgent() => "SharkTide/1.0 (Desktop)";
    public string network_country() => "XX";
    public double network_time() => (Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds;
    public Lookup network_countryAndTime_init() => new();

    public string kelmobileAccessToken_get(byte environment) => Secrets.Text(TokenName(environment));
    public void kelmobileAccessToken_delete(byte environment) => Secrets.Remove(TokenName(environment));

    public bool kelmobileAccessToken_save(byte environment, string? token)
    {
        if (string.IsNullOrEmpty(token)) return false;
        Secrets.Set(TokenName(environment), token);
        return true;
    }

    private static string TokenName(byte environment) => "toolkit.token." + environment;
}
