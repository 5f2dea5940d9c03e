/*
 * Receives the billing plug-in's callbacks, decodes their codes and JSON, and raises typed events
 * for MonetisationGoogle. A listener with a payload gives Hear a reader and a raiser; Hear notes
 * the call on the calling thread and leaves the rest to NorvDispatcher. Initialisation has no
 * payload and goes to the dispatcher directly. Store models become the library's Product and
 * Transaction before an event carries them.
 */
using System.Text.Json;
using Kelvane.Vantor.MonetisationCore.Util;

namespace Kelvane.Vantor.MonetisationCore.Monetisation;

/// <summary>The plug-in calls the listeners by name, on any thread. Payloads are read and events raised on the main one.</summary>
public sealed class MonetisationGoogleEvents
{
    /// <summary>
    /// Names the interface that the proxy answers for. The names and parameters of the public
    /// listeners are a contract with the plug-in that the compiler does not check.
    /// </summary>
    internal const string InterfaceName = "com.kelvane.vantor.monetisationcore.MonetisationEvents";

    /// <summary>
    /// The serialiser skips public fields unless told otherwise and would leave them unset without
    /// an error. The options are shared because they cache what they learn about each type.
    /// </summary>
    private static readonly JsonSerializerOptions reading = new() { IncludeFields = true, PropertyNameCaseInsensitive = true };

    private readonly LogHelper log = new(typeof(MonetisationGoogleEvents));

    internal event InitialisationHandler? OnInitialised;
    internal event InventoryHandler? OnInventoryReceived;
    internal event ProductPurchaseHandler? OnProductPurchased;
    internal event FinishTransactionHandler? OnTransactionFinished;
    internal event ConsumeProductHandler? OnProductConsumed;
    internal event PurchaseHistoryHandler? OnPurchaseHistoryReceived;
    internal event PendingPurchasesHandler? OnPendingPurchasesReceived;
    internal event PurchasesHandler? OnPurchasesReceived;

    public void OnInitialisedListener(int responseCode, string? debugMessage)
    {
        Note(nameof(OnInitialisedListener), responseCode, debugMessage);
        // The subscribers are read inside the lambda, on the main thread, so a Dispose in the
        // meantime is respected.
        NorvDispatcher.RunOnMainThread(() => OnInitialised?.Invoke(((GoogleResultState)responseCode).ToInitialisationState()));
    }

    public void OnInventoryReceivedListener(int responseCode, string? debugMessage, string? jsonProducts) =>
        Hear(nameof(OnInventoryReceivedListener), responseCode, debugMessage, jsonProducts, GetProductsFromJson,
            (state, products) => OnInventoryReceived?.Invoke(state, products));

    /// <summary>
    /// The payload is a list but the event carries one purchase: [A, B] raises A, and an empty
    /// list, as after a failure, raises a blank Transaction.
    /// </summary>
    public void OnProductPurchasedListener(int responseCode, string? debugMessage, string? jsonTransactions) =>
        Hear(nameof(OnProductPurchasedListener), responseCode, debugMessage, jsonTransactions, GetTransactionsFromJson,
            (state, all) => OnProductPurchased?.Invoke(state, all is [var first, ..] ? first : new Transaction()));

    /// <summary>
    /// Here the payload is a single object, not a list, hence the other reader.
    /// </summary>
    public void OnTransactionFinishedListener(int responseCode, string? debugMessage, string? jsonTransaction) =>
        Hear(nameof(OnTransactionFinishedListener), responseCode, debugMessage, jsonTransaction, GetTransactionFromJson,
            (state, one) => OnTransactionFinished?.Invoke(state, one));

    /// <summary>The token is a secret, and stays out of the log.</summary>
    public void OnProductConsumedListener(int responseCode, string? debugMessage, string? purchaseToken, string? jsonTransaction) =>
        Hear(nameof(OnProductConsumedListener), responseCode, debugMessage + " purchaseToken: redacted", jsonTransaction,
            GetTransactionFromJson, (state, one) => OnProductConsumed?.Invoke(state, one));

    /// <summary>
    /// History, pending and current purchases share one JSON form and one reader; they differ in
    /// the event raised.
    /// </summary>
    public void OnPurchaseHistoryListener(int responseCode, string? debugMessage, string? jsonTransactions) =>
        Hear(nameof(OnPurchaseHistoryListener), responseCode, debugMessage, jsonTransactions, GetTransactionsFromJson,
            (state, all) => OnPurchaseHistoryReceived?.Invoke(state, all));

    public void OnPendingPurchasesListener(int responseCode, string? debugMessage, string? jsonTransactions) =>
        Hear(nameof(OnPendingPurchasesListener), responseCode, debugMessage, jsonTransactions, GetTransactionsFromJson,
            (state, all) => OnPendingPurchasesReceived?.Invoke(state, all));

    public void OnPurchasesListener(int responseCode, string? debugMessage, string? jsonTransactions) =>
        Hear(nameof(OnPurchasesListener), responseCode, debugMessage, jsonTransactions, GetTransactionsFromJson,
            (state, all) => OnPurchasesReceived?.Invoke(state, all));

    /// <summary>
    /// Logs the number beside the name, because a code unknown to the enum has no name and would
    /// print as a number twice.
    /// </summary>
    private void Note(string listener, int code, string? message) => log.Info($"{listener}: [{code}] {(GoogleResultState)code} : {message}");

    /// <summary>Only a success has a payload. One that cannot be read is an error, or whoever asked would wait for ever.</summary>
    private void Hear<T>(string listener, int code, string? message, string? json, Func<string, T> read, Action<ResultState, T> raise)
        where T : new()
    {
        Note(listener, code, message);
        NorvDispatcher.RunOnMainThread(() =>
        {
            // Starting from an empty payload means subscribers get an object, not null, after a
            // failure or a success without JSON.
            var (state, payload) = (((GoogleResultState)code).ToResultState(), new T());
            try { if (state == ResultState.Success && !string.IsNullOrEmpty(json)) payload = read(json); }
            catch (JsonException e)
            {
                log.Error($"{listener}: the payload cannot be read at {e.Path}");
                // Turns the reported success into a failure. The payload is still the empty one,
                // since the reader threw before the assignment.
                state = ResultState.Error;
            }
            // Stands outside the try, so that a JsonException thrown by a subscriber is not taken
            // for an unreadable payload.
            raise(state, payload);
        });
    }

    /// <summary>
    /// A JSON null counts as an empty list. Malformed text throws JsonException, which Hear handles
    /// for the listeners; a direct caller has to handle it itself.
    /// </summary>
    public static List<Transaction> GetTransactionsFromJson(string jsonTransactions) =>
        (JsonSerializer.Deserialize<List<GoogleTransaction>>(jsonTransactions, reading) ?? []).ConvertAll(ModelExtensions.ToTransaction);

    private static Transaction GetTransactionFromJson(string json) =>
        JsonSerializer.Deserialize<GoogleTransaction>(json, reading).ToTransaction();

    /// <summary>
    /// Treats a JSON null as no products, so the query still succeeds with an empty list.
    /// </summary>
    private static List<Product> GetProductsFromJson(string json) =>
        (JsonSerializer.Deserialize<List<GoogleProduct>>(json, reading) ?? []).ConvertAll(ModelExtensions.ToProduct);
}
