namespace Kelvane.Vantor.MonetisationCore.Util;

/// <summary>What the back-ends without a store answer with. Their purchases have no state, so nothing is ever granted for them.</summary>
public static class DummyHelper
{
    internal const string ProductId = "dummy-product-id", TransactionId = "dummy-transaction-id";

    public static Transaction CreateDummyTransaction(string productId, string transactionId) =>
        new() { ProductId = productId, TransactionId = transactionId };

    public static List<Transaction> CreateDummyTransactionList(int quantity)
    {
        var list = new List<Transaction>();
        for (var i = 0; i < quantity; i++) list.Add(CreateDummyTransaction($"dummy-product-{i}", $"dummy-transaction-{i}"));
        return list;
    }

    internal static void Refill(List<Product> products, List<string> productIds)
    {
        products.Clear();
        foreach (var id in productIds) products.Add(new Product { ProductId = id });
    }
}
