/*
 * Picks one promo out of a list and shows it as a banner that leads to a store page. FirstFrame
 * calls SetPromo if no banner has chosen yet, and otherwise only loads the picture of the shared
 * mPromo. After that, Frame feeds elapsed time to Watch, which shows or hides the button with the
 * network and retires the promo once its game is installed. Session and installation counts live
 * in Preferences under the promo's id; Qualifies reads them as limits, while ShowButton and Watch
 * raise them.
 */
using ZELK;
using ZELK.Plugins.DeepLink;

/// <summary>A banner that advertises another game. In this edition it switches itself off as soon as it is switched on.</summary>
public sealed partial class NewGamePromo : Component
{
    /// <summary>The advertised game in one store.</summary>
    [Record]
    public sealed class Platform
    {
        public bool enabled;
        public string bundle = "", shopURL = "";
    }

    [Record]
    public sealed class Promo
    {
        public string id = "", texturePath = "";
        public PlatformUtils.DeviceType minDeviceType;

        /// <summary>Empty: everywhere.</summary>
        public string countriesAllowed = "";

        /// <summary>No limit below 1.</summary>
        public int maxSessions, maxInstallations;
        public Platform Google = new(), iOS = new(), Amazon = new();
    }

    private const string Sessions = "sessions", Installations = "installations";
    private const float SecondsBetweenChecks = 2.5f;

    /// <summary>All banners show the same one.</summary>
    private static Promo? mPromo;

    [Stored] public Thing m_root = null!, m_adLabel = null!;
    [Stored] public Image m_rawImage = null!;
    [Stored] public List<Promo> m_allPromos = [];

    /// <summary>
    /// Belongs to this component and not to the promo, so the repeated ShowButton calls from Watch
    /// add one session at most.
    /// </summary>
    private bool mMaxSessionCountAlreadyIncremented;
    private float mTimer;

    public bool IsButtonActive { get; private set; }

    private static bool IsOnline => ZELKUtilities.InternetReachable(false);

    protected override void Wake() { if (mPromo == null) HideButton(); }
    protected override void SwitchedOn() => Thing.On = false;
    /// <summary>
    /// A banner that finds a promo already chosen only loads its picture. Its button is left to
    /// Watch, which calls ShowButton at the first check that finds the network.
    /// </summary>
    protected override void FirstFrame() { if (mPromo == null) SetPromo(); else LoadPicture(mPromo); }
    protected override void Frame() => Watch(Clock.Delta);

    // ---- choosing

    public void SetPromo()
    {
        if (!mEnabled || PlatformUtils.Instance.IsConsole || ZELKAnalytics.m_GameLoopCount == 0) return;
        if (mActivePromosIds == "" || m_allPromos.Count == 0) return;
        OverwriteDatasFromRemoteConfiguration();
        foreach (var id in ActiveIds)
        {
            // The order of ActiveIds sets the priority: the first id with a qualifying entry wins.
            // An id without an entry is passed over.
            if (m_allPromos.Find(promo => promo.id == id && Qualifies(promo)) is not { } chosen) continue;
            LoadPicture(mPromo = chosen);
            if (IsOnline) ShowButton();
            return;
        }
        // Reached only when no active promo qualifies. Clearing the session counts lets promos
        // that ran out of sessions qualify at a later call; installation counts stay, so that
        // limit keeps holding.
        foreach (var promo in m_allPromos) SetPersistentInt(promo.id, Sessions, 0);
    }

    /// <summary>
    /// All conditions must hold. The device check compares enum values, so the order of DeviceType
    /// matters.
    /// </summary>
    private static bool Qualifies(Promo promo) => IsStoreAvailable(promo) && (promo.countriesAllowed == "" || NamesOwnCountry(promo.countriesAllowed))
        && PlatformUtils.Instance.deviceType >= promo.minDeviceType && IsBelow(promo.maxSessions, GetPersistentInt(promo.id, Sessions))
        && IsBelow(promo.maxInstallations, GetPersistentInt(promo.id, Installations)) && !IsPromotedGameInstalled(promo);

    /// <summary>
    /// With a limit of 3, counts 0, 1 and 2 pass and 3 fails. With a limit of 0 every count passes.
    /// </summary>
    private static bool IsBelow(int limit, int count) => limit < 1 || count < limit;

    /// <summary>
    /// An unknown country, null or empty, fails here, so a promo restricted to certain countries is
    /// not shown to that player.
    /// </summary>
    private static bool NamesOwnCountry(string countries) =>
        CountryLocator.Instance.GetCountry() is { Length: > 0 } country && countries.Contains(country, StringComparison.OrdinalIgnoreCase);

    public static bool IsPromotedGameInstalled(Promo promo) => promo.Google.bundle != "" && DeepLinkBinding.ApplicationExists(promo.Google.bundle);
    public static bool IsStoreAvailable(Promo promo) => promo.Google.enabled;
    public static string GetStoreURL(Promo promo) => promo.Google.shopURL;
    /// <summary>
    /// The id and the counter name form the stored key. Changing either makes the count start again
    /// from the default.
    /// </summary>
    public static int GetPersistentInt(string id, string key) => Preferences.Number($"NewGamePromo.{id}.{key}");
    public static void SetPersistentInt(string id, string key, int value) => Preferences.Set($"NewGamePromo.{id}.{key}", value);

    private static void Count(Promo promo, string key) => SetPersistentInt(promo.id, key, GetPersistentInt(promo.id, key) + 1);

    // ---- showing

    private void LoadPicture(Promo promo) => (m_rawImage.Sprite, m_adLabel.On) = (Sprites.Get(promo.texturePath), mShowAdLabel);

    public void ShowButton()
    {
        IsButtonActive = m_root.On = true;
        m_adLabel.On = mShowAdLabel;
        if (mMaxSessionCountAlreadyIncremented || mPromo == null) return;
        mMaxSessionCountAlreadyIncremented = true;
        Count(mPromo, Sessions);
    }

    public void HideButton() => IsButtonActive = m_root.On = false;

    public void RemovePromo()
    {
        if (mPromo == null) return;
        HideButton();
        mPromo = null;
    }

    /// <summary>Lets time pass: the banner comes and goes with the network, and goes for good when its game is installed.</summary>
    public void Watch(float seconds)
    {
        // Without a promo the timer stands still. The comparison is strict: with steps of one
        // second, 1 and 2 return and 3 runs the check. The surplus of 0.5 is dropped, because the
        // timer restarts at 0.
        if (mPromo == null || (mTimer += seconds) <= SecondsBetweenChecks) return;
        mTimer = 0;
        if (IsPromotedGameInstalled(mPromo))
        {
            // Both counters must be written before RemovePromo, which clears mPromo.
            Count(mPromo, Installations);
            SetPersistentInt(mPromo.id, Sessions, 0);
            RemovePromo();
        }
        else if (IsOnline) ShowButton();
        else HideButton();
    }

    public void OnButtonPress()
    {
        if (mPromo == null || GetStoreURL(mPromo) == "") return;
        ZELKAnalytics.ReportNewGameButtonClicked(mPromo.id);
        ZELKNativeBinding.OpenAddress(GetStoreURL(mPromo));
    }
}
