/// <summary>The root of the game: makes the global managers and hands them out for the life of the process.</summary>
[WakesFirst, FrameOrder(-100)]
public sealed partial class Deza : Component
{
    private const int FramesWithoutClicks = 7;

    private static int mButtonClickCount;

    public static Deza _Instance { get; private set; } = null!;

    public static FlowManager _FlowManager { get; private set; } = null!;

    public GameStats _GameStats = new();
    /// <summary>The tables that managers are made from.</summary>
    [Stored] public Settings_ShopItems? m_settingsShopItems;

    public SoundPlayer? _SoundPlayer;
    public SharkStats _SharkStats = null!;
    public ShopManager _ShopManager = null!;
    public InventoryManager _InventoryManager = null!;
    public CollectablesManager _CollectablesManager = new();

    protected override void Wake()
    {
        if (_Instance.Alive()) { Thing.RemoveNow(); return; }
        _Instance = this;
        Thing.Keep();
        _FlowManager = new FlowManager { State = FlowManager.EState.LoadingFrontEnd };
        _SharkStats = Templates.Make<SharkStats>("Prefabs/Managers/SharkStats")!;
        _SharkStats.Thing.Keep();
        m_settingsShopItems ??= Settings_ShopItems.Load();
        _ShopManager = new ShopManager();
        _InventoryManager = new InventoryManager();
        _InventoryManager.Init();
    }

    protected override void Frame() { if (mButtonClickCount > 0) mButtonClickCount--; }

    /// <summary>Writes the save; there is nothing to write it yet.</summary>
    public static void SaveGame(bool uploadToCloudNOW = false) { }

    /// <summary>Calls back once after seconds of game time, or of real time.</summary>
    public static void Wait(float seconds, Action callback, bool ignoreTimescale = false) =>
        _Instance.StartRoutine(WaitAndCall(seconds, callback, ignoreTimescale));

    private static IEnumerator WaitAndCall(float seconds, Action callback, bool ignoreTimescale)
    {
        yield return ignoreTimescale ? SharkTide.Engine.Wait.RealSeconds(seconds) : SharkTide.Engine.Wait.Seconds(seconds);
        callback();
    }

    /// <summary>Asked once per press: true while an earlier press still counts.</summary>
    public static bool ShouldIgnoreButtonClick()
    {
        if (mButtonClickCount++ != 0) return true;
        mButtonClickCount = FramesWithoutClicks;
        return false;
    }
}
