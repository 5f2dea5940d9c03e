using Mode = SharkStats.EAddCurrencyMode;

/// <summary>
/// Pays the player: the one place that knows how coins, gems, items and sharks are given. Who pays says what, how much, under which
/// name it is reported, and from where it flies into the purse. The caller saves.
/// </summary>
public static class Payout
{
    public const string Coins = "Coins", Gems = "Gems";

    /// <summary>The name under which a payment is reported: a known one, a word, or none when the caller reports more than that.</summary>
    public readonly struct Origin
    {
        private readonly ZELKAnalytics.CURRENCY_SOURCES? known;
        private readonly string? word;

        private Origin(ZELKAnalytics.CURRENCY_SOURCES? known, string? word) => (this.known, this.word) = (known, word);

        public static implicit operator Origin(ZELKAnalytics.CURRENCY_SOURCES known) => new(known, null);
        public static implicit operator Origin(string word) => new(null, word);

        internal void Report(bool gems, int amount)
        {
            if (known is { } source)
            {
                if (gems) ZELKAnalytics.ReportGemsCollected(amount, false, source);
                else ZELKAnalytics.ReportCoinsCollected(amount, false, source);
            }
            if (word == null) return;
            if (gems) ZELKAnalytics.ReportGemsCollectedWithStrSource(amount, word);
            else ZELKAnalytics.ReportCoinsCollectedWithStrSource(amount, word);
        }
    }

    private static SharkStats Sharks => Deza._Instance._SharkStats;

    /// <summary>Gives a shark by its name, "Coins", "Gems", or a shop item by its id.</summary>
    public static void Give(string what, int amount, Origin origin = default, Vector3? from = null)
    {
        if (what is Coins or Gems) Money(what == Gems, amount, origin, from);
        else if (Sharks.GetSharkNames().Contains(what)) Unlock(SharkStats.ParseSharkType(what));
        else Item(what, amount);
    }

    /// <summary>Coins or gems. Without a place to fly from they are counted up on the purse, unless the caller shows them in his own way.</summary>
    public static void Money(bool gems, int amount, Origin origin = default, Vector3? from = null, Mode shown = Mode.Animated)
    {
        if (from != null) shown = Mode.None;
        if (gems) Sharks.AddPremiumCurrency(amount, shown); else Sharks.AddCurrency(amount, shown);
        if (from is { } place) Fly(gems, amount, place);
        origin.Report(gems, amount);
    }

    /// <summary>Shows a payment that the purse holds already, as one flight.</summary>
    public static void Fly(bool gems, int amount, Vector3 from) => CurrencyManager.Instance.OrNone()?.PlayCurrencies(
        from, amount, gems ? CurrencyManager.ECurrencyType.Gems : CurrencyManager.ECurrencyType.Coins, null);

    /// <summary>A shop item, and one of each that it builds on.</summary>
    public static void Item(string id, int amount)
    {
        var inventory = Deza._Instance._InventoryManager;
        foreach (var needed in NewsPromoManager.GetItemsRequiredToObtainThisOne(id) ?? [])
        {
            if (!inventory.HasBoughtItem(needed)) inventory.AddItemToInventory(needed, 1, true, SharkType.none);
        }
        inventory.AddItemToInventory(id, amount, true, SharkType.none);
    }

    /// <summary>The shark is the player's. False when there is none of that name.</summary>
    public static bool Unlock(SharkType shark)
    {
        if (Sharks.GetStats(shark) is not { progress: { } progress }) return false;
        progress.buyLocked = progress.playLocked = false;
        return true;
    }
}
