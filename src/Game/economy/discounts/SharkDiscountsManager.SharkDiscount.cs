public sealed partial class SharkDiscountsManager
{
    /// <summary>
    /// One shark at a lower price. A price with discount counts only for the currency whose discount is above 0;
    /// the other keeps its regular price.
    /// </summary>
    public sealed class SharkDiscount
    {
        public SharkType sharkType = SharkType.none;
        public string eventID = "";
        public float coinsDiscount, gemsDiscount;
        public int coinsWithDiscount, gemsWithDiscount;
        public DateTime localEndDate;
        public bool notificationPopupShown, notificationPopupAccepted;
        public int priority = 5;
        public bool newUserOnly, disableLiveEvents, isSimulated;

        public SharkStats.Stats Shark => Deza._Instance._SharkStats.GetStats(sharkType)!;

        /// <summary>There is time left, and the shark is still to be bought.</summary>
        public bool IsOnOffer => IsAlive() && Shark.progress.playLocked;

        /// <summary>The share to advertise: that of gems while coins cannot buy the shark.</summary>
        public float Advertised => Shark.progress.buyLocked && gemsDiscount > 0 ? gemsDiscount
            : Shark.progress.playLocked && coinsDiscount > 0 ? coinsDiscount : 0;

        public int GetSecondsLeft() => (int)Math.Clamp((localEndDate - Clock.LocalNow).TotalSeconds, int.MinValue, int.MaxValue);
        public bool IsAlive() => GetSecondsLeft() > 0;

        /// <summary>Writes the time left, when it is another second than the one shown.</summary>
        public void CountDown(Label? label, ref int? shown)
        {
            var seconds = Math.Max(0, GetSecondsLeft());
            if (seconds == shown) return;
            Write(label, seconds < 1 ? Localization.Get("FE_SHARKDISCOUNT_LAST_CHANCE") : Util.TimeLeftToString2Units(seconds));
            shown = seconds;
        }

        /// <summary>Cut off, and in single precision: with doubles 0.29 would show as 28.</summary>
        public static int Percent(float share) => (int)(share * 100f);

        /// <summary>"-25%".</summary>
        public static string Badge(float share) => $"-{Percent(share)}%";
    }
}
