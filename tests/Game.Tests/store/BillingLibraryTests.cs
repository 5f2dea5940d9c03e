/*
 * Sends the same requests to the billing library over four back-ends and compares the events that
 * they raise, written down as short texts by Listen. The simulation asks for each outcome in a box
 * on the screen, which Choose clicks. Further tests cover the translation of result codes and the
 * dispatcher that runs answers on the main thread. Answers come with the frames, so a test must
 * let some pass between a request and its check.
 */
using System.Linq;
using Kelvane.Vantor.MonetisationCore;
using Kelvane.Vantor.MonetisationCore.Monetisation;
using Kelvane.Vantor.MonetisationCore.Util;
using SharkTide.Outside.billing;

namespace SharkTide.GameTests;

/// <summary>The billing library with each of its back-ends.</summary>
public sealed class BillingLibraryTests : FreshGame
{
    private readonly List<string> events = [];

    /// <summary>
    /// The dispatcher has to be set up before a test queues work or awaits an answer.
    /// </summary>
    public BillingLibraryTests() => NorvDispatcher.Initialize();

    /// <summary>
    /// The list is empty while no box is open, so its count also tells whether there is something
    /// to choose.
    /// </summary>
    private static List<Button> Buttons => World.Find("SimulationController")?.GetAllBelow<Button>() ?? [];

    /// <summary>
    /// Returns the library it was given, so that listening can wrap its creation and no event is
    /// missed.
    /// </summary>
    private MonetisationCore Listen(MonetisationCore library)
    {
        library.OnInitialised += state => events.Add($"init {state}");
        library.OnInventoryReceived += (state, products) => events.Add($"inventory {state} {products.Count}");
        library.OnProductPurchased += (state, one) => events.Add($"bought {state} {one.ProductId}");
        library.OnTransactionFinished += (state, one) => events.Add($"finished {state} {one.ProductId}");
        library.OnProductConsumed += (state, one) => events.Add($"consumed {state} {one.ProductId}");
        library.OnProductsRestored += (state, all) => events.Add($"restored {state} {all.Count}");
        library.OnPurchaseHistoryReceived += (state, all) => events.Add($"history {state} {all.Count}");
        library.OnPendingPurchasesReceived += (state, all) => events.Add($"pending {state} {all.Count}");
        library.OnPurchasesReceived += (state, all) => events.Add($"held {state} {all.Count}");
        return library;
    }

    private static void Choose(string text)
    {
        var at = Buttons.Single(button => button.Thing.GetBelow<Label>()!.Text == text).Thing.Position;
        // Clicks count their height from the opposite edge to positions, hence the subtraction
        // from the height of the screen.
        Interface.ClickAt(at.X, Interface.Size.Y - at.Y + 20);
        Frames(6);
    }

    /// <summary>
    /// The exclamation mark stands for ServiceUnavailable. In the store's row nothing is held at
    /// the end, because the one purchase has been consumed by then.
    /// </summary>
    [Theory]
    [InlineData("store", "inventory Success 2, bought Success a, finished Success a, consumed Success a, restored DeveloperError 0, "
        + "history Success 1, pending Success 0, held Success 0")]
    [InlineData("success", "inventory Success 2, bought Success a, finished Success dummy-product-id, consumed Success dummy-product-id, "
        + "restored Success 1, history Success 1, pending Success 1, held Success 1")]
    [InlineData("error", "inventory ! 0, bought ! , finished ! , consumed ! , restored ! 0, history ! 0, pending ! 0, held ! 0")]
    [InlineData("simulation", "inventory ! 2, bought ! a, finished ! dummy-product-id, consumed ! dummy-product-id, restored ! 1, "
        + "history ! 1, pending ! 1, held ! 1")]
    public void Every_request_is_answered_by_its_own_event_but_only_while_the_library_runs(string backEnd, string expected)
    {
        var library = Listen(backEnd switch
        {
            "success" => new(new MonetisationDummySuccess()),
            "error" => new(new MonetisationDummyError()),
            "simulation" => new(new MonetisationSimulation()),
            _ => new MonetisationCore(SimulationMode.AlwaysErrorOnEditor),
        });
        // Looked up when the request runs, not when the list is built, so it finds the token of
        // the purchase made just before, or "none" without one.
        static string Token() => Parties.Get<BillingStore>().Purchases.FirstOrDefault()?.Token ?? "none";
        Action[] requests =
        [
            () => library.QueryInventory(["a", "b"]), () => library.PurchaseProduct("a"), () => library.FinishPendingTransaction(Token()),
            () => library.ConsumeProduct(Token()), library.RestoreProducts, library.QueryPurchaseHistory, library.QueryPendingPurchases,
            library.QueryPurchases,
        ];
        // The eight requests go out three times: before the start, while the library runs and
        // after it is disposed. Only the middle round may leave events, which with the start makes
        // nine.
        foreach (var request in (Action[])[.. requests, library.Initialise, .. requests, library.Dispose, .. requests])
        {
            request();
            Frames(5);
            // No event yet means that the box belongs to the start, which must succeed; the
            // requests after it are answered with a failure.
            if (Buttons.Count > 0) Choose(events.Count == 0 ? "Success" : "ServiceUnavailable");
        }
        Assert.Equal("init Success, " + expected, string.Join(", ", events).Replace("ServiceUnavailable", "!"));
    }

    [Fact]
    public void The_box_serves_one_choice_and_a_failed_start_drops_requests()
    {
        var library = Listen(new MonetisationCore(new MonetisationSimulation()));
        library.Initialise();
        Frames(2);
        // Two columns lie 364 apart on either side of 960, and the rows 56.25 apart.
        Assert.Equal(["778 1023.75", "1142 1023.75", "778 967.5", "1142 967.5"],
            Buttons.Select(static button => $"{button.Thing.Position.X:0} {button.Thing.Position.Y:0.##}"));
        Choose("ErrorTimeOut");
        // After a failed start the request raises no event and opens no box, so the list still
        // holds the start alone.
        library.QueryPurchases();
        Assert.Equal(("init ErrorTimeOut", false), (Assert.Single(events), library.IsStoreAvailable()));
        Assert.Null(World.Find("SimulationController"));
    }

    /// <summary>
    /// One code is translated twice, as a result and as the outcome of a start. Codes such as 1 and
    /// 8 have a result of their own but mean nothing special for a start, and the unknown 9 ends as
    /// an error in both.
    /// </summary>
    [Theory]
    [InlineData(-4, ResultState.Error, InitialisationState.ErrorUnknown)]
    [InlineData(-3, ResultState.ServiceTimeout, InitialisationState.ErrorTimeOut)]
    [InlineData(-2, ResultState.FeatureNotSupported, InitialisationState.ErrorStoreNotAvailable)]
    [InlineData(1, ResultState.UserCanceled, InitialisationState.ErrorUnknown)]
    [InlineData(8, ResultState.ItemNotOwned, InitialisationState.ErrorUnknown)]
    [InlineData(9, ResultState.Error, InitialisationState.ErrorUnknown)]
    public void Codes_become_states(int code, ResultState result, InitialisationState start) =>
        Assert.Equal((result, start), (((GoogleResultState)code).ToResultState(), ((GoogleResultState)code).ToInitialisationState()));

    [Fact, LogsFault("on purpose")]
    public void Answers_run_in_order_and_once_whatever_one_of_them_does()
    {
        // Work queued from within queued work waits for a later frame, so "late" comes last
        // although it was asked for first.
        NorvDispatcher.RunOnMainThread(() => NorvDispatcher.RunOnMainThread(() => events.Add("late")));
        NorvDispatcher.RunOnMainThread(() => events.Add("first"));
        NorvDispatcher.RunOnMainThread(static () => throw new InvalidOperationException("on purpose"));
        NorvDispatcher.RunOnMainThread(() => events.Add("second"));
        Frames(1);
        Assert.Equal(["first", "second"], events);
        // Three more frames would bring out an answer that ran twice, or one held back by the
        // exception.
        Frames(3);
        Assert.Equal(["first", "second", "late"], events);
    }
}
