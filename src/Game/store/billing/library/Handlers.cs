/*
 * Gives the signatures of the billing library's answers, so that the events of the plug-in
 * listener, the back-ends and MonetisationCore can be chained without conversion.
 */
namespace Kelvane.Vantor.MonetisationCore;

public delegate void InitialisationHandler(InitialisationState state);
/// <summary>
/// A failure from the library's back-ends still carries a payload, an empty list or a blank
/// transaction, so look at the state first.
/// </summary>
public delegate void InventoryHandler(ResultState state, List<Product> products);
public delegate void ProductPurchaseHandler(ResultState state, Transaction transaction);
public delegate void FinishTransactionHandler(ResultState state, Transaction transaction);
public delegate void ConsumeProductHandler(ResultState state, Transaction transaction);
public delegate void RestoreProductsHandler(ResultState state, List<Transaction> transactions);
public delegate void PurchaseHistoryHandler(ResultState state, List<Transaction> transactions);
public delegate void PendingPurchasesHandler(ResultState state, List<Transaction> transactions);
public delegate void PurchasesHandler(ResultState state, List<Transaction> transactions);
