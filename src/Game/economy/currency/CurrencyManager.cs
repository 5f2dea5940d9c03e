/// <summary>Shows the purse in the menus, and the coins and gems that fly into it.</summary>
public partial class CurrencyManager : Component
{
    public enum ECurrencyType { Coins, Gems }

    public static CurrencyManager? Instance { get; private set; }

    protected override void Wake() { if (!Instance.Alive()) Instance = this; }

    public void AddCurrency(int amount, ECurrencyType type) { }
    public void SetCurrency(int amount, ECurrencyType type) { }
}
