/*
 * Passes the sharing bridge's answers on to callbacks and to tracking, and keeps a product's id
 * until someone fetches it. Instance makes the component at its first use and keeps it; the
 * bridge's texts then arrive at the public methods.
 */
using QZM;

/// <summary>Hears the sharing bridge, which calls these methods by name with one text.</summary>
[Unplaced("the bridge hands its answers to the callers themselves")]
public sealed class KelSHANorvMsgReceiver : Component
{
    private static KelSHANorvMsgReceiver? instance;

    public event Action<string>? weiboAuthCallback;
    public Action<bool>? wechatShareCallback;

    private string productIDFromIASP = "";

    public static KelSHANorvMsgReceiver Instance
    {
        get
        {
            // An instance that is no longer alive is replaced by a new one, which starts without
            // callbacks and without a product.
            if (instance.Alive()) return instance;
            instance = new Thing(nameof(KelSHANorvMsgReceiver)).Add<KelSHANorvMsgReceiver>();
            instance.Thing.Keep();
            return instance;
        }
    }

    /// <summary>
    /// Any text that is not empty counts as yes, even "false" or "0".
    /// </summary>
    public static bool sToB([NotNullWhen(true)] string? s) => !string.IsNullOrEmpty(s);

    public void init() { }

    public void weiboAuthMsg(string msg) => weiboAuthCallback?.Invoke(msg);

    public void wechatShareMsg(string isOK)
    {
        wechatShareCallback?.Invoke(sToB(isOK));
        if (sToB(isOK)) QZMTracking.Instance.WechatShare();
    }

    public void wechatShareSharkPhotoMsg(string isOK) { if (sToB(isOK)) QZMTracking.Instance.WechatSharePhotoOK(); }

    /// <summary>
    /// Holds one id: a second push before the pop replaces the first, and an empty text changes
    /// nothing.
    /// </summary>
    public void pushProductIDFromIASP(string productID) { if (sToB(productID)) productIDFromIASP = productID; }

    /// <summary>The product that the store has handed over, once; empty when there is none.</summary>
    public string popProductIDFromIASP()
    {
        (var kept, productIDFromIASP) = (productIDFromIASP, "");
        return kept;
    }
}
