/// <summary>For developers: makes every call of the toolkit once, and logs the answers.</summary>
[Unplaced("a tool for developers")]
public sealed class KelmobileToolkitTest : Component
{
    protected override void FirstFrame() => StartRoutine(TryEverything());

    private static IEnumerator TryEverything()
    {
        var toolkit = KelmobileToolkit.instance;
        // Calling the iterator runs none of its body; yielding it hands it to the engine to be
        // stepped. It also ends when its waits run out or the lookup fails, so the country and
        // time logged below may be read without a successful lookup.
        yield return toolkit.network_countryAndTime_init();
        Log.Info("#kelvaneDeviceUniqueId : " + toolkit.kelvaneDeviceUniqueId());
        Log.Info("#kelvaneUserAgent      : " + toolkit.kelvaneUserAgent());
        Log.Info("#network_country : " + toolkit.network_country());
        Log.Info("#network_time      : " + toolkit.network_time());
        Log.Info("--- kelmobileAccessToken_get ---");
        var token = toolkit.kelmobileAccessToken_get(KelmobileToolkit.KelservicesEnvironment.UAT);
        // Logs only whether there is a token, not its text.
        Log.Info(string.IsNullOrEmpty(token) ? "no token was found" : "a token was found");
        // Writes back the token just read, which may be null when none was found.
        if (!toolkit.kelmobileAccessToken_save(KelmobileToolkit.KelservicesEnvironment.UAT, token)) Log.Info("-->unable to save token");
        Log.Info("#### all done");
    }
}
