namespace QZM;

/// <summary>Trial runs with an evolved form that is not owned: what they cost, how many are left today, and the way there and back.</summary>
public sealed partial class DataVaderEdu : QZMMonoSingleton<DataVaderEdu>
{
    /// <summary>What "configVur" says of one shark.</summary>
    public sealed class SharkInfo(ValueMap? entry)
    {
        public int trialAd { get; } = Whole(entry, "trialAd");
        public int trialGem { get; } = Whole(entry, "trialGem");
        public int priceGemTrial { get; } = Whole(entry, "gemTrial");
        public int priceGems { get; } = Whole(entry, "gemPrice");
        public int priceCoins { get; } = Whole(entry, "coinPrice");
        public int sharksToBuyWithCoins { get; } = Whole(entry, "coinShark");

        public bool enableTrialViaAd => trialAd > 0;
        public bool enableTrialViaGem => trialGem > 0;
        public bool disableBuyWithCoins => BFOAPI.sharksPlayerOwned < sharksToBuyWithCoins;

        private static int Whole(ValueMap? entry, string key) => entry.TryGetValue(key, out int number) ? number : 0;
    }

    private const string Resource = "configVur";

    /// <summary>The present run, or the last one started, is a trial.</summary>
    public static bool isTrial;

    private readonly Dictionary<SharkType, SharkInfo> settings = [];
    private readonly DataVur dataVur = new();
    private SharkType currentSharkBeforeTrial = SharkType.none;

    private static SharkStats Sharks => Deza._Instance._SharkStats;

    protected override void Wake()
    {
        base.Wake();
        try
        {
            foreach (var (name, value) in Json.ReadObject(TextAsset.Load(Resource)?.Text ?? ""))
            {
                if (Named(name) is { } shark && value is ValueMap entry) settings.TryAdd(shark, new SharkInfo(entry));
            }
        }
        catch (FormatException e) { Log.Error($"data/{Resource}.json: {e.Message}"); }
    }

    private static SharkType? Named(string name) => Enum.IsDefined(typeof(SharkType), name) ? Enum.Parse<SharkType>(name) : null;

    /// <summary>A shark without an entry has neither trials nor prices.</summary>
    public SharkInfo sharkInfo(SharkType shark) => settings.GetValueOrDefault(shark) ?? new SharkInfo(null);

    public int remainingTrialsViaAd(SharkType shark, DateTime now) => sharkInfo(shark).trialAd - dataVur.trialedCountAd(shark, now);
    public int remainingTrialsViaGem(SharkType shark, DateTime now) => sharkInfo(shark).trialGem - dataVur.trialedCountGem(shark, now);
    public void trialedOnceViaAd(SharkType shark, DateTime now) => dataVur.trialOnceAd(shark, now);
    public void trialedOnceViaGem(SharkType shark, DateTime now) => dataVur.trialOnceGem(shark, now);

    // ---- paid, and not yet in the sea

    /// <summary>A video was watched for a trial that has not begun: the next one with this shark takes none.</summary>
    public bool isWatched(SharkType shark) => dataVur.isWatched(shark);

    public void keepVideo(SharkType shark) => dataVur.keepVideo(shark);
    public void keepFee(SharkType shark, int gems) => dataVur.keepFee(shark, gems);

    /// <summary>The sea is there: the player has what he has paid for.</summary>
    public void onTrialBegun() => dataVur.begin(Sharks.currentShark);

    /// <summary>The game has ended before the sea was there: the fee comes back, as that of a duel without a score does.</summary>
    public void returnFees() => Sharks.PremiumCurrency += dataVur.returnFees();

    public void load(ValueMap data) => dataVur.load(data);
    public ValueMap save() => dataVur.save();

    /// <summary>The tried form keeps its growth for the day on which it is bought; the player's own shark gets none of it.</summary>
    public static string WhoGrows(SharkType tried) => string.Format(Localization.Get("QZM_VUR_GROWS"),
        QZMTool.sharkStats(tried).LocalisedShortName, QZMTool.sharkStats(SharkStats.GetBasicSharkFromEvolved(tried)).LocalisedShortName);

    public void startGameTrial(SharkType shark)
    {
        (isTrial, currentSharkBeforeTrial) = (true, Sharks.currentShark);
        Sharks.currentShark = shark;
        BFOAPI.startGame(checkShark: false);
    }

    public void gotoVaderEduMenuFromGame()
    {
        var tried = Sharks.currentShark;
        (Sharks.currentShark, isTrial) = (currentSharkBeforeTrial, false);
        MenuManager.Instance.openVaderEdu(tried);
    }
}
