/*
 * Shows one reward with its icon, name, requirement and tick. Setup must come first, as it keeps
 * the reward that SetRewarded reads and the item that GetShopItem returns.
 */
using Reward = LiveEventCollectablesManager.LiveEventCollectables.Reward;

/// <summary>One step in the window of a road of trophies.</summary>
[Record]
public abstract class TrophyStepView
{
    public Image m_rewardIcon = null!;
    public Label m_rewarName = null!, m_collectablesAmountLabel = null!;
    public Thing m_tick = null!, m_glow = null!;
    public UIColorFX m_grayFX = null!, m_grayFX2 = null!;

    private ShopManager.ShopItem? m_shopItem;
    private Reward? m_reward;

    /// <summary>Opens the card of its item.</summary>
    protected abstract Thing Info { get; }

    protected abstract int Requirement(int index);

    public void Setup(Reward reward, int index)
    {
        var face = RewardFace.Of(reward);
        face.ShowOn(m_rewardIcon, m_rewarName);
        m_reward = reward;
        // Null for coins, gems and a replaced item, so the button for the card is hidden then.
        m_shopItem = face.Item;
        Info.On = face.Item != null;
        m_glow.On = m_tick.On = false;
        m_collectablesAmountLabel.Text = Requirement(index).ToString();
    }

    public ShopManager.ShopItem? GetShopItem() => m_shopItem;

    public void ShowGlow(bool value) => m_glow.On = value;

    public void SetRewarded()
    {
        // The flag is read anew at each call, so the tick appears once the reward has been given.
        // The grey is only put on here, and Setup doesn't take it off.
        m_tick.On = m_reward is { mGiven: true };
        if (m_tick.On) m_grayFX.saturation = m_grayFX2.saturation = -1;
    }
}
