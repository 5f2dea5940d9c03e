/// <summary>What the player sees over the sea during a run.</summary>
public sealed partial class UIHudManager : Component
{
    private static UIHudManager? instance;

    public static UIHudManager? Instance => instance.OrNone();

    public ScreenMessage? ScreenMessage { get; private set; }

    /// <summary>Shows what was found, on its way to the display.</summary>
    public EdibleVisualiser? EdibleVisualiser { get; private set; }

    protected override void Wake()
    {
        instance = this;
        ScreenMessage = Thing.GetBelow<ScreenMessage>(withInactive: true);
        EdibleVisualiser = Thing.GetBelow<EdibleVisualiser>(withInactive: true);
    }

    /// <summary>The game was in the background during a run.</summary>
    public static bool AppWasPaused;

    public void ShowHUD(bool show) { if (show) AppWasPaused = false; }
    public void SetScore(int score) { }
    public void StartTimeBlink(float seconds) { }
    public void ActivateMoonRushEffect(bool active) { }

    /// <summary>Offers to go on after death; nobody accepts yet.</summary>
    public void ShowSaveMe(float time, Action<bool, bool> callback) => callback(false, false);

    // The bars follow the shark.
    public void SetHealth(float health) { }
    public void SetHealthSize(float health) { }
    public void SetBoostTime(float boost) { }
    public void SetGrowth(float growth) { }
    public void SetGoldRushFill(float fill) { }
    public void SetPointsLabelBigFlashing(bool on) { }

    /// <summary>The charge of the shark's power.</summary>
    public float AbilityAmount { get; set; }

    public bool IsAbilityAvailable() => false;
    public void HideAbilityButton(bool hide) { }

    public void AddGold(int amount) { }
    public void AddGems(int amount) { }
}
