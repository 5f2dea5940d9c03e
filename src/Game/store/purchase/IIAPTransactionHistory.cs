namespace ZELK.IAP;

/// <summary>The payments that were granted: the one guard against granting any of them again.</summary>
public interface IIAPTransactionHistory
{
    void AddTransaction(IIAPTransaction transaction);
    bool DoesTransactionExist(IIAPTransaction transaction);
    IReadOnlyList<IIAPTransaction> Transactions { get; }
    void Load(ValueMap? data);
    ValueMap Save();
}
