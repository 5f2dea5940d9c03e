/*
 * Lists the granted payments and tells, by TransactionId alone, whether one is among them.
 * InAppPurchase asks it before a grant, adds the payment after the goods, and asks again before it
 * lets the store consume it.
 */
using static System.Globalization.CultureInfo;

namespace ZELK.IAP;

public sealed class IAPTransactionHistory : IIAPTransactionHistory
{
    private const string ListKey = "TransactionHistory", CountKey = "Count";

    private readonly List<IIAPTransaction> m_transactionHistory = [];

    public IReadOnlyList<IIAPTransaction> Transactions => m_transactionHistory;

    public void AddTransaction(IIAPTransaction transaction)
    {
        ArgumentNullException.ThrowIfNull(transaction);
        if (!DoesTransactionExist(transaction)) m_transactionHistory.Add(transaction);
    }

    public bool DoesTransactionExist(IIAPTransaction transaction) =>
        m_transactionHistory.Exists(held => held.TransactionId == transaction.TransactionId);

    public ValueMap Save()
    {
        // Two payments give Count 2 beside the entries "0" and "1"; Load walks the same keys,
        // which keeps the order.
        var list = new ValueMap { [CountKey] = m_transactionHistory.Count };
        for (var i = 0; i < m_transactionHistory.Count; i++) list[i.ToString(InvariantCulture)] = m_transactionHistory[i].Save();
        return new ValueMap { [ListKey] = list };
    }

    public void Load(ValueMap? data)
    {
        m_transactionHistory.Clear();
        if (data?.GetValueOrDefault(ListKey) is not ValueMap list) return;
        // A missing Count converts to 0, and nothing is loaded.
        var count = Convert.ToInt32(list.GetValueOrDefault(CountKey), InvariantCulture);
        for (var i = 0; i < count; i++)
        {
            // An entry that is missing or no ValueMap is skipped, so the list may end up shorter
            // than Count.
            if (list.GetValueOrDefault(i.ToString(InvariantCulture)) is ValueMap entry) m_transactionHistory.Add(new IAPTransaction(entry));
        }
    }
}
