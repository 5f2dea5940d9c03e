/// <summary>The streak of eats in a run, and the collectable things found in it.</summary>
public sealed partial class KillManager : Component
{
    /// <summary>
    /// Also the length of the array below. A collectable's index is its type number less that of
    /// collectableItem1, so those numbers must lie within 15 from there.
    /// </summary>
    private const int NumCollectables = 15;

    [Stored] public BonusMultiplierManager m_bonusMultiplierManager = new();

    /// <summary>By the number of the collectable item.</summary>
    public readonly bool[] m_isCollectableCollected = new bool[NumCollectables];

    /// <summary>
    /// Keeps the text of the last multiplier shown, so that a new string is made only when the
    /// number changes.
    /// </summary>
    private int shownMultiplier;
    private string multiplierText = "";

    public BonusMultiplierManager TheBonusMultiplierManager => m_bonusMultiplierManager;

    protected override void FirstFrame() => Array.Clear(m_isCollectableCollected);

    /// <summary>
    /// Leaving early while paused also stops the clock of the streak, so a pause does not break it.
    /// </summary>
    protected override void Frame()
    {
        if (App.paused) return;
        m_bonusMultiplierManager.Update();
        ShowMultiplier(GetCurrentPointsMultiplier());
    }

    /// <summary>What points are multiplied by: the streak, and more in a gold rush.</summary>
    public int GetCurrentPointsMultiplier()
    {
        var multiplier = m_bonusMultiplierManager.CurrentPointsMultiplier;
        // The two factors are multiplied: a streak of 4 in a gold rush worth 3 gives 12.
        return GameLogic.player is { IsGoldRush: true }
            ? multiplier * App.sharkStats.CurrentStats.goldRushPointsMultiplier : multiplier;
    }

    private void ShowMultiplier(int multiplier)
    {
        // Called in each unpaused frame, but a multiplier of 1 says nothing.
        if (multiplier <= 1 || GameLogic.Messages.OrNone() is not { } messages) return;
        if (multiplier != shownMultiplier) (shownMultiplier, multiplierText) = (multiplier, "X" + multiplier);
        messages.ShowMessage(ScreenMessage.EPresetStyle.Multiplier, multiplierText, messages.m_multiplierColor,
            messages.m_multiplierMaterial);
    }

    /// <summary>
    /// Does nothing for types that are not collectable, so callers may pass any kill. The item is
    /// marked even without a player, but the count of the session needs one and rises again for an
    /// item already marked.
    /// </summary>
    public void UpdateSunkenItemState(int typeId)
    {
        if (!TypeAttributes.IsCollectable((TypeAttributes.TypeID)typeId)) return;
        m_isCollectableCollected[typeId - (int)TypeAttributes.TypeID.collectableItem1] = true;
        if (GameLogic.player is not { } shark) return;
        var found = ++shark.numItemsCollectedThisSession;
        // The stat is a record, so it is written only when this session has beaten it.
        if (App.gameStats.GetStat(GameStats.StatsType.mostItems) < found)
        {
            App.gameStats.SetStat(GameStats.StatsType.mostItems, found);
        }
    }
}
