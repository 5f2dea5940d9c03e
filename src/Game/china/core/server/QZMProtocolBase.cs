namespace QZM;

/// <summary>Requests to one path. All who wait on it get its next reply, whatever arguments they asked with.</summary>
public class QZMProtocolBase(string protocol)
{
    public string protocolType { get; } = protocol;

    public event QZMConnectionManager.ResponseCallBack? callbacks;

    /// <summary>The request goes on, but this callback hears nothing of it.</summary>
    public void cancelRequest(QZMConnectionManager.ResponseCallBack callBack) => callbacks -= callBack;

    public virtual void onResponse(ValueMap? request, ValueMap? response)
    {
        var waiting = callbacks;
        callbacks = null;
        waiting?.Invoke(request, response);
    }

    protected void Send(QZMConnectionManager.ResponseCallBack? callback, string method, string[] head, bool withAuth = false,
        string[]? key = null, object[]? value = null)
    {
        callbacks += callback;
        QZMConnectionManager.Instance.SendParamsHttpRequest(protocolType, head, key, value, onResponse, method, withAuth);
    }

    protected static string Digits(long number) => number.ToString(System.Globalization.CultureInfo.InvariantCulture);
}
