/*
 * Fills one step of a reward road and remembers the two rewards it was given. Setup has to come
 * first: it stores both rewards, draws their faces and puts out the glow, the rays and the ticks.
 * SetRewarded later reads those stored rewards, while glow, rays, lock and backgrounds follow
 * flags that the caller works out.
 */
using Reward = LiveEventCollectablesManager.LiveEventCollectables.Reward;

/// <summary>One step of a road: the paid reward above, what the step asks in the middle, the free reward below.</summary>
public sealed class QZMMI_SDCReward : Component
{
    /// <summary>Each has two children: its plain face and its lit one.</summary>
    [Stored] public Thing m_parentCenterBG = null!, m_parentBottomBG = null!, m_parentTopBG = null!;

    [Stored] public Label m_collectablesAmountLabel = null!, m_rewarName = null!, m_iapName = null!;
    [Stored] public Image m_rewardIcon = null!, m_iapIcon = null!;
    [Stored] public UIColorFX m_grayFX = null!, m_grayFX2 = null!;
    [Stored] public Thing m_glow = null!, m_iapRays = null!, m_infoButton = null!, m_objLock = null!, m_tick = null!, m_tick1 = null!;

    public REZManager.SDCRewardType sDCRewardType;

    private ShopManager.ShopItem? m_shopItem;
    private Reward? m_reward, m_iapReward;

    public void Setup(Reward reward, int step, Reward iapReward, REZManager.SDCRewardType type)
    {
        sDCRewardType = type;
        m_reward = reward;
        m_iapReward = iapReward;
        m_glow.On = m_iapRays.On = m_tick.On = m_tick1.On = false;
        var free = RewardFace.Of(reward);
        free.ShowOn(m_rewardIcon, m_rewarName);
        (m_shopItem, m_infoButton.On) = (free.Item, free.Item != null);
        RewardFace.Of(iapReward).ShowOn(m_iapIcon, m_iapName);
        // The two roads count different things, so the type decides whether the step number is
        // looked up as honor or as garbage.
        m_collectablesAmountLabel.Text = (type == REZManager.SDCRewardType.Invader
            ? REZManager.Instance.GetCurrentNeedHonor(step)
            : REZManager.Instance.GetAmountGarbageToCollectToGiveRewardQZM(step)).ToString();
    }

    /// <summary>
    /// Null before Setup, and when the free reward is no shop item; Setup hides the info button in
    /// that case too.
    /// </summary>
    public ShopManager.ShopItem? GetShopItem() => m_shopItem;

    public void SetRewarded()
    {
        (m_tick.On, m_tick1.On) = (m_reward is { mGiven: true }, m_iapReward is { mGiven: true });
        if (m_tick.On) m_grayFX.saturation = -1;
        if (m_tick1.On) m_grayFX2.saturation = -1;
    }

    public void ShowGlow(bool isShown) => m_glow.On = isShown;
    public void ShowIAPRays(bool isShown) => m_iapRays.On = isShown;
    public void ShowLock(bool buyIap) => m_objLock.On = !buyIap;

    /// <summary>
    /// A reward's own background is lit only while it waits to be taken, but the middle stays lit
    /// afterwards. With canGet and given both true, the bottom is plain and the centre lit.
    /// </summary>
    public void SetAllBG(bool canGet, bool given, bool iapCanGet, bool iapGiven)
    {
        Light(m_parentBottomBG, canGet && !given);
        Light(m_parentCenterBG, canGet || given);
        Light(m_parentTopBG, iapCanGet && !iapGiven);
    }

    private static void Light(Thing faces, bool isLit) => (faces.Children[0].On, faces.Children[1].On) = (!isLit, isLit);
}
