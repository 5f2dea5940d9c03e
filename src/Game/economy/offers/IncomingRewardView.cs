/// <summary>The cell with the gift of a code. Sharks and items stay wrapped.</summary>
public sealed class IncomingRewardView : Component
{
    private const float ScaleWhenGiven = 0.8f;

    [Stored] public Label m_txtReward = null!;
    [Stored] public Image m_ImgReward = null!, m_currencyReward = null!;
    [Stored] public Thing m_tick = null!;

    public void Setup(IncomingRewardsManager.RewardDef definition, bool given)
    {
        // The match is exact. For any other sku nothing here sets picture or text, so the wrapped
        // look comes from the layout.
        if (definition.sku is "Coins" or "Gems") ShowCurrency(definition.amount, definition.sku == "Gems");
        m_tick.On = given;
        // The scale is set, not multiplied, so a second Setup stays at 0.8 and does not shrink the
        // cell to 0.64.
        if (given) Thing.LocalScale = new Vector3(ScaleWhenGiven);
    }

    private void ShowCurrency(int amount, bool isGems)
    {
        m_ImgReward.Sprite = Atlas.GetCurrencyIconByAmount(amount, isGems ? CurrencyManager.ECurrencyType.Gems : CurrencyManager.ECurrencyType.Coins);
        // Drops any offset the layout gave the wrapped picture, which would shift the currency
        // icon as well.
        m_ImgReward.Area.Offset = Vector2.Zero;
        m_txtReward.Text = Amounts.Of(amount);
        (m_currencyReward.Sprite, m_currencyReward.Thing.On) = (Atlas.GetCurrencySprite(isGems), true);
    }
}
