/// <summary>How many coins or gems something holds.</summary>
public sealed class QZMItemAmountView : Component
{
    [Stored] public Thing m_iconCoins = null!, m_iconGems = null!;
    [Stored] public Label m_textAmount = null!;

    public void Step(PopupManager.EIAPTab type, int amount)
    {
        m_iconGems.On = type == PopupManager.EIAPTab.Gems;
        // Coins take the opposite of the gem icon, so exactly one icon is asked for, and any tab
        // but Gems means coins.
        m_iconCoins.On = !m_iconGems.On;
        m_textAmount.Text = Amounts.Times(amount);
    }
}
