using System.Linq;

namespace QZM;

/// <summary>What the save keeps of a card, so that neither a payment nor a day's reward gets lost between game and server.</summary>
public sealed partial class CardType
{
    private string RecordedKey => $"qzm.card.{cardType}.recorded";
    private string ClaimDayKey => $"qzm.card.{cardType}.claiming.day";
    private string ClaimLeftKey => $"qzm.card.{cardType}.claiming.left";

    private static string Today => new QZMDate(ServerTimeManager.Instance.Now).formatString();

    /// <summary>The payments for this product that the server is not known to have taken.</summary>
    public List<string> Unrecorded(string productID) =>
    [
        .. from paid in ZELK.IAP.InAppPurchase.Instance.Transactions
           where paid.ProductIdentifier == productID && QZMTool.getUserDataDictionaryByKey(RecordedKey)?.ContainsValue(paid.TransactionId) != true
           select paid.TransactionId,
    ];

    private void MarkRecorded(string transactionID)
    {
        var recorded = QZMTool.getUserDataDictionaryByKey(RecordedKey) ?? [];
        // Ids are values: a full stop in a key would be read as a path.
        recorded[$"{recorded.Count}"] = transactionID;
        QZMTool.setUserDataDictionaryByKey(RecordedKey, recorded);
        BFOAPI.savePlayerData();
    }

    /// <summary>Notes that today's reward is about to be asked for, and tells whether that is safe on the disk.</summary>
    public void MarkClaiming(Action<bool> next)
    {
        QZMTool.setUserDataByKey(ClaimDayKey, Today);
        QZMTool.setUserDataByKey(ClaimLeftKey, remainingDays);
        Deza._PersistenceManager.SaveNow(false, next);
    }

    /// <summary>By its latest status the server has taken a claim that was never paid. On a later day the days left tell so.</summary>
    public bool IsClaimOwed => QZMTool.getUserDataByKey(ClaimDayKey, "") is not "" and var day
        && (day == Today && hasCard && claimed || (hasCard ? remainingDays : 0) == QZMTool.getUserDataByKey(ClaimLeftKey, 0) - 1);

    /// <summary>Belongs into the save that pays.</summary>
    public void ClearClaiming() => QZMTool.setUserDataByKey(ClaimDayKey, "");

    /// <summary>The day was taken elsewhere: its status will say so, and that must not look like a claim of ours whose reply was lost.</summary>
    private void ForgetRefusedClaim()
    {
        ClearClaiming();
        BFOAPI.savePlayerData();
    }
}
