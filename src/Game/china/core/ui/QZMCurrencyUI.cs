namespace QZM;

/// <summary>What a match has brought: a row of coins or gems, and a row of pearls. A row of nothing is hidden.</summary>
public sealed class QZMCurrencyUI : Component
{
    [Stored] public Thing coin = null!, gem = null!, point = null!;

    /// <summary>Each stands directly in its row.</summary>
    [Stored] public QZMQuantities quantities = null!, pointAmount = null!;

    public void showQuantities(int amount, bool isGem, bool step, int point)
    {
        if (amount != 0) (gem.On, coin.On) = (isGem, !isGem);
        ShowRow(quantities, amount, step);
        ShowRow(pointAmount, point, step);
    }

    private static void ShowRow(QZMQuantities counter, int amount, bool step)
    {
        if (amount != 0) counter.setQuantities(amount, step);
        else counter.Thing.Parent!.On = false;
    }

    /// <summary>Lets what is shown fly into the purse.</summary>
    public void showEffect()
    {
        if (CurrencyManager.Instance.OrNone() is not { } purse) return;
        var kind = gem.On ? CurrencyManager.ECurrencyType.Gems : CurrencyManager.ECurrencyType.Coins;
        if (quantities.Thing.Parent!.On) purse.PlayCurrencies((gem.On ? gem : coin).Position, quantities.amount, kind, null);
        if (pointAmount.Thing.Parent!.On) purse.playPoints(point.Position, pointAmount.amount, null);
    }
}
