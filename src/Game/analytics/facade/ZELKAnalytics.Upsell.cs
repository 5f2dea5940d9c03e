/// <summary>The way to the shop of somebody who lacks coins or gems: its start is remembered for the steps that follow.</summary>
public static partial class ZELKAnalytics
{
    /// <summary>
    /// Undefined fills the text fields until the first Begin call. After that, a step not yet taken
    /// is an empty text instead, because resetUpsellState clears both actions. Begin is the suffix
    /// of the opening event.
    /// </summary>
    private const string Undefined = "UNDEFINED", Begin = "Begin";

    /// <summary>Marks the currency that does not apply.</summary>
    private const int NoPrice = -1;

    /// <summary>
    /// There is one set of these for the whole game, so a new Begin call overwrites the way that
    /// was open, and the later steps are reported under the new one.
    /// </summary>
    private static string m_UpsellPrefix = Undefined, m_UpsellChannel = Undefined, m_Item = Undefined;
    private static string m_UpsellAction = Undefined, m_UpsellBankAction = Undefined;
    private static int m_Coins = NoPrice, m_Gems = NoPrice;

    public static void ReportUpsellUnlockSharkWithGemsBegin(int shark, int gems) =>
        BeginWithGems("Shark", "UpsellUnlockSharkGems", ActiveSharkName, gems);

    public static void ReportUpsellUnlockSharkWithCoinsBegin(int shark, int coins) =>
        BeginWithCoins("Shark", "UpsellUnlockSharkCoins", ActiveSharkName, coins);

    public static void ReportUpsellAttributeBegin(string attribute, int coins) =>
        BeginWithCoins("Attribute", "UpsellAttribute", attribute, coins);

    public static void ReportUpsellAccessoryWithGemsBegin(string name, int gems) =>
        BeginWithGems("Item", "UpsellAccessoryWithGems", name, gems);

    public static void ReportUpsellAccessoryWithCoinsBegin(string name, int coins) =>
        BeginWithCoins("Item", "UpsellAccessoryWithCoins", name, coins);

    public static void ReportUpsellConsumableBegin(string name, int coins) =>
        BeginWithCoins("Item", "UpsellConsumable", name, coins);

    /// <summary>
    /// The opening event has its own hook, because it also carries the kind of spender and the
    /// multiplayer flag. The steps after it go through ReportUpsellWithGems like those of other gem
    /// offers.
    /// </summary>
    public static void ReportUpsellSaveMeBegin(int gems, bool multiplayer)
    {
        resetUpsellState("Item", "UpsellSaveMe", "SaveMe", gems, NoPrice);
        Send(sender => sender.ReportUpsellWithGemsMultiplayer(m_UpsellPrefix, Begin, m_Item, Digits(m_Gems), GetSpenderType(), multiplayer.ToString()));
    }

    public static void ReportUpsellUnpromptedBegin(bool isPremium)
    {
        // Nothing has been chosen yet, so the price is 0 and not NoPrice: the 0 only tells
        // SendUpsellStep which currency applies. With isPremium true, gems are 0 and coins -1, and
        // later steps are sent as gems.
        resetUpsellState("Unprompted", "UpsellUnprompted", "Unknown", isPremium ? 0 : NoPrice, isPremium ? NoPrice : 0);
        Send(static sender => sender.ReportUpsell(m_UpsellPrefix, Begin));
    }

    private static void BeginWithGems(string channel, string state, string item, int gems)
    {
        resetUpsellState(channel, state, item, gems, NoPrice);
        Send(static sender => sender.ReportUpsellWithGems(m_UpsellPrefix, Begin, m_Item, Digits(m_Gems)));
    }

    private static void BeginWithCoins(string channel, string state, string item, int coins)
    {
        resetUpsellState(channel, state, item, NoPrice, coins);
        Send(static sender => sender.ReportUpsellWithCoins(m_UpsellPrefix, Begin, m_Item, Digits(m_Coins)));
    }

    /// <summary>
    /// Call it before sending: the Begin reports read these fields while they are sent. One of the
    /// two prices must be NoPrice, since SendUpsellStep picks the currency from the coins alone.
    /// </summary>
    private static void resetUpsellState(string channel, string state, string item, int gems, int coins)
    {
        m_UpsellChannel = channel;
        m_UpsellPrefix = state;
        m_Item = item;
        m_Gems = gems;
        m_Coins = coins;
        m_UpsellAction = m_UpsellBankAction = "";
    }

    public static void ReportUpsellAction(string upsellaction)
    {
        // Stored first, because SendUpsellStep reads the field for ReportUpsellIAPResult. It stays
        // for the bank steps that follow.
        m_UpsellAction = upsellaction;
        SendUpsellStep(upsellaction, "");
    }

    public static void ReportBankAction(string bankaction)
    {
        // Stored without the "Bank" in front: "Closed" gives the suffix "BankClosed" but the bank
        // action "Closed".
        m_UpsellBankAction = bankaction;
        SendUpsellStep("Bank" + bankaction, "");
    }

    /// <summary>
    /// The result is passed on and not kept, so only this step carries one; other steps send an
    /// empty text.
    /// </summary>
    public static void ReportBankPurchaseResult(string bankresult) => SendUpsellStep("BankPurchase" + bankresult, bankresult);

    private static void SendUpsellStep(string suffix, string result)
    {
        // With coins at -1 the step counts as gems, which is also the case before any Begin call.
        var inCoins = m_Coins != NoPrice;
        foreach (var sender in m_analyticsSenders)
        {
            if (inCoins) sender.ReportUpsellWithCoins(m_UpsellPrefix, suffix, m_Item, Digits(m_Coins));
            else sender.ReportUpsellWithGems(m_UpsellPrefix, suffix, m_Item, Digits(m_Gems));
            sender.ReportUpsellIAPResult(ActiveSharkName, m_UpsellChannel, inCoins ? "Coins" : "Gems", m_UpsellAction,
                m_UpsellBankAction, result);
        }
    }
}
