namespace SharkTide.Outside.billing;

/// <summary>The store behind the billing plug-in. It takes no money, and remembers every purchase of this profile.</summary>
[Plugin("com.kelvane.vantor.monetisationcore.Monetisation")]
public sealed class BillingStore
{
    public sealed class Purchase
    {
        public string Sku = "", OrderId = "", Token = "";

        /// <summary>Unix milliseconds.</summary>
        public long Time;

        public bool IsPending, IsAcknowledged, IsConsumed;
    }

    private readonly StateFile<List<Purchase>> file = new("billing.json");

    public List<Purchase> Purchases => file.Value;

    /// <summary>Stands for the plug-in's constructor.</summary>
    public BillingPlugin create(Plugin listener, bool isDebug) => new(this, listener);

    /// <summary>The money for all that was pending has come.</summary>
    public void Settle() => Change(() => Purchases.ForEach(static purchase => purchase.IsPending = false));

    internal Purchase Sell(string sku, bool isPending)
    {
        var purchase = new Purchase
        {
            Sku = sku,
            OrderId = "order-" + Dice.NewId().ToString("N"),
            Token = "token-" + Dice.NewId().ToString("N"),
            Time = Clock.UnixNow * 1000,
            IsPending = isPending,
        };
        Change(() => Purchases.Add(purchase));
        return purchase;
    }

    internal void Change(Action change)
    {
        change();
        file.Save();
    }
}
