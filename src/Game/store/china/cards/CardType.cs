namespace QZM;

/// <summary>One kind of privilege card, as the server has last told of it.</summary>
public sealed partial class CardType(string cardType, int totalDays)
{
    private readonly ProtocolCardInfo cardInfo = new();
    private readonly ProtocolCardBuy cardBuy = new();
    private readonly ProtocolCardClaim claim = new();
    private DateTime claimedOn;

    /// <summary>Today's reward has been taken. What was taken on another day says nothing about this one.</summary>
    public bool claimed { get => claimedOn == Clock.LocalNow.Date; set => claimedOn = value ? Clock.LocalNow.Date : default; }

    public bool hasCard { get; set; }
    public bool HasReward => hasCard && !claimed && remainingDays > 0;
    public int remainingDays { get; set; }
    public int totalDays { get; set; } = totalDays;

    /// <summary>Both are about the question for its status.</summary>
    public bool isRequesting { get; set; }
    public bool isFail { get; set; }

    /// <summary>The last purchase that was not recorded got no answer at all, rather than a refusal.</summary>
    public bool WasBuyUnanswered { get; private set; }

    private static string UserID => QZMPVPManager.Instance.UserID;

    public bool hasError(ValueMap? data) => Envelope.ErrCode(data) != Envelope.Fine;

    /// <summary>Else nobody knows whether the server has taken the request.</summary>
    private static bool IsAnswered(ValueMap? reply) => Envelope.ErrCode(reply) != null;

    public void request()
    {
        if (isRequesting) return;
        isRequesting = true;
        cardInfo.request(UserID, cardType, (_, reply) =>
        {
            (isRequesting, isFail) = (false, hasError(reply));
            if (isFail) return;
            var data = Envelope.Data(reply);
            hasCard = IsTrue(data, "hasCard");
            if (hasCard) (claimed, remainingDays) = (IsTrue(data, "dailyRewardDrawn"), Envelope.Whole(data, "dayRemain"));
        });
    }

    private static bool IsTrue(ValueMap? data, string key) => bool.TryParse(Envelope.Text(data, key), out var value) && value;

    /// <summary>Tells the server of a payment for this card. It may be told twice.</summary>
    public void requestBuy(string transactionID, Action<bool> callback) => cardBuy.request(UserID, transactionID, cardType, (_, reply) =>
    {
        WasBuyUnanswered = !IsAnswered(reply);
        if (!hasError(reply))
        {
            remainingDays = totalDays;
            hasCard = true;
            claimed = false;
            MarkRecorded(transactionID);
        }
        callback(!hasError(reply));
    });

    public void requestClaim(Action<bool> callback) => claim.request(UserID, cardType, (_, reply) =>
    {
        if (!hasError(reply)) (remainingDays, claimed) = (remainingDays - 1, true);
        else if (IsAnswered(reply)) ForgetRefusedClaim();
        callback(!hasError(reply));
    });
}
