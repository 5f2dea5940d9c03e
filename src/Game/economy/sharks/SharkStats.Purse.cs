/// <summary>Coins and gems.</summary>
public partial class SharkStats
{
    /// <summary>How a change shows on the currency bar: not at all (a flight of coins will count it), at once, or counted up.</summary>
    public enum EAddCurrencyMode { None, Set, Animated }

    /// <summary>Coins.</summary>
    public int Currency { get; set; }

    /// <summary>Gems.</summary>
    public int PremiumCurrency { get; set; }

    /// <summary>Adds or takes coins. Whoever takes checks the balance first.</summary>
    public void AddCurrency(int amount, EAddCurrencyMode mode)
    {
        Currency = Sum(Currency, amount);
        Show(amount, Currency, CurrencyManager.ECurrencyType.Coins, mode);
    }

    public void AddPremiumCurrency(int amount, EAddCurrencyMode mode)
    {
        PremiumCurrency = Sum(PremiumCurrency, amount);
        Show(amount, PremiumCurrency, CurrencyManager.ECurrencyType.Gems, mode);
    }

    /// <summary>A fortune stops at the largest number instead of turning into a debt.</summary>
    private static int Sum(int balance, int amount) => (int)Math.Clamp((long)balance + amount, int.MinValue, int.MaxValue);

    private static void Show(int amount, int balance, CurrencyManager.ECurrencyType type, EAddCurrencyMode mode)
    {
        // One tap too many must not pay once more.
        if (amount < 0) Interface.Calm();
        var bar = CurrencyManager.Instance;
        if (!bar.Alive()) return;
        // Slow computers play no flights, so nothing else would count the amount there.
        var isCounted = mode == EAddCurrencyMode.Animated
            || mode == EAddCurrencyMode.None && PlatformUtils.Instance.deviceType == PlatformUtils.DeviceType.low;
        if (mode == EAddCurrencyMode.Set) bar.SetCurrency(balance, type);
        else if (isCounted) bar.AddCurrency(amount, type);
    }
}
