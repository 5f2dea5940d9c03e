/*
 * Sets the icon and the number together, so that the two cannot disagree about the currency.
 */
namespace QZM;

/// <summary>An amount of coins or gems with its icon.</summary>
public sealed class CurrencyView : Component
{
    private const string format = "N0";

    [Stored] public Image icon = null!;
    [Stored] public Label amount = null!;

    public void setGems(int count) => Set(true, count);
    public void setCoins(int count) => Set(false, count);

    private void Set(bool isGem, int count)
    {
        icon.Sprite = Atlas.GetCurrencySprite(isGem);
        // Whole numbers with the culture's group separators: 12500 reads 12,500 in English.
        amount.Text = count.ToString(format, Localization.CurrentCultureInfo);
    }
}
