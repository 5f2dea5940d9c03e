/*
 * Starts the purchase of the shark that SetShark has put on the card, or tells the player what is
 * still missing. Both price buttons lead to BuyShark, which picks the kind of purchase and hands
 * BuyingProgress a callback that closes the card on success. SetShark must have run before, since
 * the shark, its stats and the discount come from there.
 */
using System.Globalization;

/// <summary>Paying for the shark on the card.</summary>
public sealed partial class Popup_SharkInfo
{
    /// <summary>A purchase that fails counts as a further attempt to top up.</summary>
    public bool mTopUpMode;

    public void OnButton_BuyWithCoins() => BuyShark(false);
    public void OnButton_BuyWithGems() => BuyShark(true);

    public void BuyShark(bool useGems)
    {
        if (Deza.ShouldIgnoreButtonClick()) return;
        // The answer may come when the card is already gone, hence the check.
        void Close(bool isBought) { if (isBought && this.Alive()) this.Close(ECloseAction.AcceptButton, false); }
        void AfterBuying(bool isBought)
        {
            Close(isBought);
            if (!isBought && mTopUpMode) ReportFurtherAttempt();
        }
        var isNovelty = SharkStats.IsNoveltyShark(m_sharkType);
        // Evolved sharks ignore useGems and never report a further attempt. For the others gems
        // pass both hurdles, while coins need the high score for a novelty shark and an open
        // buyLocked for the rest.
        if (m_isEvolution) BuyingProgress.Instance.BuyEvolvedShark(m_sharkType, m_sharkDiscount, Close);
        else if (isNovelty && !useGems
            && Deza._Instance._GameStats.GetStat(GameStats.StatsType.highestScore) < m_sharkTypeStats.ScoreCost)
        {
            Notify(string.Format(Localization.Get("TID_UNLOCK_GET_SHARK_SCORE"), Amounts.Of(m_sharkTypeStats.ScoreCost),
                Localization.CurrentCultureInfo));
        }
        else if (useGems || isNovelty || !m_sharkTypeStats.progress.buyLocked)
            BuyingProgress.Instance.BuyShark(m_sharkType, m_sharkDiscount, AfterBuying, useGems);
        else Notify(WhoMustGrowFirst());
    }

    private static void ReportFurtherAttempt()
    {
        ZELKAnalytics.ReportTopUpFunnelStart(false);
        ZELKAnalytics.ReportTopUpFunnel(ZELKAnalytics.ETopUpAction.ConfirmPopup_viewed, ZELKAnalytics.ETopUpOrigin.BuyShark, "none", "none");
    }

    private static void Notify(string text) => PopupManager.Instance.ShowNotification(text, null);

    /// <summary>The shark before this one, or that one's evolved form.</summary>
    private string WhoMustGrowFirst()
    {
        var order = Sharks.m_basicSharksOrder;
        var place = Array.IndexOf(order, m_sharkType);
        var missing = Sharks.WhatIsMissingFor(m_sharkType);
        // A place below 2 has no room for a shark and its evolved form before it, and covers -1
        // for a shark not in the order. In the order A, evolved A, B, the text for B names both A
        // and evolved A.
        if (place < 2 || Sharks.GetStats(order[place - 1]) is not { isEvolution: true } evolved)
            return $"{Localization.Get("TID_LEVELUP_PREVIOUS_SHARK")}\n{missing}";
        return string.Format(CultureInfo.CurrentCulture, Localization.Get("TID_LEVELUP_PREVIOUS_SHARK_EVOLUTIONS"),
            Sharks.GetStats(order[place - 2])!.LocalisedShortName, evolved.LocalisedShortName) + $"\n{missing}";
    }

    /// <summary>From now on sharks are bought without this window, or with it again.</summary>
    public void OnCheckBox_Clicked()
    {
        // The setting is static, so it outlives this card; ShowPrices reads it for the tick.
        BuyingProgress.m_dontAskConfirmBuy = !BuyingProgress.m_dontAskConfirmBuy;
        Show(m_checkBoxTick, BuyingProgress.m_dontAskConfirmBuy);
        ZELKAnalytics.ReportBuySharkPopup(m_sharkType, m_sharkDiscount, m_useGems ? CurrencyManager.ECurrencyType.Gems
            : CurrencyManager.ECurrencyType.Coins, "CheckBox");
        Deza.SaveGame();
    }
}
