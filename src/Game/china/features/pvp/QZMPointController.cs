namespace QZM;

/// <summary>The player's points as the server last told them.</summary>
public sealed class QZMPointController(double amount)
{
    public const int INVALID_POINT = -1;

    private bool isRequesting, isDirty;

    /// <summary>-1 until it is known.</summary>
    public double pointAmount { get; set; } = amount;

    public string Point => Amounts.Of(pointAmount);
    public bool hasPoint => pointAmount != INVALID_POINT;

    /// <summary>Whether the balance has changed since this was last asked.</summary>
    public bool makeClean()
    {
        (var wasDirty, isDirty) = (isDirty, false);
        return wasDirty;
    }

    /// <summary>Takes the balance from a reply; false when it holds no number under this key.</summary>
    public bool parsePoint(ValueMap? data, string k)
    {
        double? told = data?.GetValueOrDefault(k) switch { long whole => whole, int whole => whole, double number => number, _ => null };
        if (told is not { } balance) return false;
        isDirty |= balance != pointAmount;
        pointAmount = balance;
        return true;
    }

    /// <summary>While one request is under way, another fails at once.</summary>
    public void requestPoint(Action<bool>? callback)
    {
        if (isRequesting) { callback?.Invoke(false); return; }
        isRequesting = true;
        QZMProtocolManager.Instance.point.request(QZMPVPManager.Instance.UserID, (_, reply) =>
        {
            var isTold = Envelope.IsSuccess(reply) && parsePoint(Envelope.Data(reply), "pvppoint");
            if (!isTold && Envelope.IsSuccess(reply)) pointAmount = INVALID_POINT;
            try { callback?.Invoke(isTold); }
            finally { isRequesting = false; }
        });
    }
}
