/// <summary>The tile of one day in the window of the daily rewards.</summary>
public sealed class DailyRewardView : Component
{
    private const float SecondsOfTick = 0.15f;

    [Stored] public Label m_dayTitle = null!, m_rewardAmount = null!;
    [Stored] public Image m_rewardSprite = null!, m_tick = null!;
    [Stored] public Thing m_bubblesActive = null!, m_bubbleInactive = null!, m_glow = null!, m_backGlow = null!;
    [Stored, Optional("a tile may do without")] public Thing? m_rays;
    [Stored] public Tween m_tween = null!;
    [Stored] public TextStyle m_fontGemsMaterial = Texts.Plain, m_fontTomorrowMaterial = Texts.Golden;
    [Stored] public (Colour Top, Colour Bottom) m_gradient;

    private UIColorFX? m_colorFX;
    /// <summary>
    /// Set by Setup, which also puts the tile back to a plain look. SetupGiven, SetupCurrent and
    /// SetupTomorrow only add to that look, so they come after it.
    /// </summary>
    private DailyRewardManager.Reward m_reward = null!;
    private int m_day;
    private float m_currentTime;
    private bool m_playTick;

    /// <summary>Fills the tile of day index + 1; so many earlier days pay in the same currency.</summary>
    public void Setup(int index, int currencyIndex)
    {
        (m_day, m_reward) = (index + 1, DailyRewardManager.Instance.GetRewardsList()[index]);
        // Days are counted from 1 for the player: index 0 reads as day 1.
        m_dayTitle.Text = string.Format(Localization.Get("FE_POPUP_DAILYRWD_DAY"), m_day);
        m_rewardAmount.Text = Amounts.Of(m_reward.amount);
        ShowPile(currencyIndex);
        m_colorFX = m_rewardSprite.Get<UIColorFX>();
        Enable(m_colorFX, false);
        m_rewardSprite.Effect = null;
        m_bubblesActive.On = m_bubbleInactive.On = m_tick.Thing.On = m_tween.On = false;
        Shine(false);
    }

    private void ShowPile(int index)
    {
        // The reward's own icon name goes first; the index, which counts earlier days of the same
        // currency, is used only when the atlas has no picture by that name.
        var name = m_reward.currencyIconName;
        if (m_reward.type != DailyRewardManager.DailyRewardType.Gems)
        {
            // Coins stop here and keep the label's usual style and colour; what follows is for
            // gems.
            m_rewardSprite.Sprite = Atlas.GetChestOfCoins(name) ?? Atlas.GetChestOfCoins(index);
            return;
        }
        m_rewardSprite.Sprite = Atlas.GetChestOfGems(name) ?? Atlas.GetChestOfGems(index);
        m_rewardAmount.Style = GetMaterial(m_fontGemsMaterial);
        m_rewardAmount.Colour = ZELK.ZELKUtilities.HexToColor("00FF00FF");
    }

    public void SetupGiven()
    {
        m_tick.Thing.On = true;
        Enable(m_colorFX, true);
        Shine(false);
    }

    public void SetupCurrent()
    {
        m_bubblesActive.On = true;
        Shine(true);
        m_tween.Play();
    }

    public void SetupTomorrow()
    {
        // The glows are lit one by one because Shine(true) would light m_rays as well, which Setup
        // has turned off.
        m_bubbleInactive.On = m_glow.On = m_backGlow.On = true;
        (m_dayTitle.Text, m_dayTitle.Style) = (Localization.Get("TID_DAILYREWARD_TOMORROW"), GetMaterial(m_fontTomorrowMaterial));
        m_dayTitle.HasGradient = true;
        m_dayTitle.GradientTop = m_gradient.Top;
        m_dayTitle.GradientBottom = m_gradient.Bottom;
        // The tile itself stays still tomorrow; a tween on the title, where there is one, plays
        // instead.
        StopRocking();
        m_dayTitle.Get<Tween>()?.Play();
    }

    /// <summary>Draws the tick in one stroke.</summary>
    public void PlayTick()
    {
        m_playTick = true;
        m_currentTime = 0;
        // Emptied before it is shown, so a tick left full from earlier doesn't flash up whole.
        m_tick.Filled = 0;
        m_tick.Thing.On = true;
        // Today's tile may be in mid-swing when its reward is taken.
        StopRocking();
        m_bubblesActive.On = m_bubbleInactive.On = false;
    }

    protected override void Frame()
    {
        if (!m_playTick) return;
        m_currentTime += Clock.RealDelta;
        m_tick.Filled = Maths.Clamp01(m_currentTime / SecondsOfTick);
        // The fill is written before the flag drops, so the last frame still counts: at 0.06
        // seconds the tick is 0.4 drawn, at 0.16 it is clamped to 1 and the drawing ends.
        m_playTick = m_currentTime < SecondsOfTick;
    }

    /// <summary>The look of the same name that was made for this language, if there is one.</summary>
    public TextStyle GetMaterial(TextStyle material) =>
        UIFonts.Style(UIFontLoader.Folder + material.Name.Replace(UIFontLoader.CommonFamily, GetLanguageCode())) ?? material;

    /// <summary>
    /// GetMaterial puts this in place of the common family in a style's name to look for the
    /// language's own version, and keeps the given style if none is found.
    /// </summary>
    public string GetLanguageCode() => UIFontLoader.FamilyOf(Localization.instance);

    private void Shine(bool isOn)
    {
        m_glow.On = m_backGlow.On = isOn;
        // A tile may have no rays, so they go through Show and not straight to On.
        Show(m_rays, isOn);
    }

    /// <summary>
    /// Turning the tween off would leave the tile tilted wherever the swing had got to, so the
    /// rotation is reset with it.
    /// </summary>
    private void StopRocking() => (m_tween.On, m_tween.Thing.LocalRotation) = (false, Quaternion.Identity);
}
