using System.Linq;

namespace SharkTide.GameTests;

/// <summary>A player with 2,000 coins and 500 gems, whose game is saved, before the shop of the reef shark.</summary>
public abstract class ShopGame : MainMenuGame
{
    protected ShopGame()
    {
        Deza._PersistenceManager.InitAndLoadPersistence(static () => { });
        (Sharks.Currency, Sharks.PremiumCurrency, ZELKAnalytics.m_GameLoopCount) = (2000, 500, 5);
    }

    protected static UIMenu_Main_SharkEquip Shop => Menu.m_sharkEquip!;
    protected static InventoryManager Bag => Deza._Instance._InventoryManager;
    protected static Popup_BuyItem Question => PopupManager.Instance.GetCurrentPopup<Popup_BuyItem>()!;
    protected static (int Coins, int Gems) Purse => (Sharks.Currency, Sharks.PremiumCurrency);
    protected static ShopManager.ShopItem Item(string id) => Deza._Instance._ShopManager.GetItemFromName(id)!;
    protected static bool Wears(string id) => Bag.IsEquipped(SharkType.reef, id);

    protected static void Open() => Click(Menu.m_buttonEquip!.Thing);

    /// <summary>Lets the strip glide to an item.</summary>
    protected static MenuEdit_ItemView Tile(string id)
    {
        Shop.scrollToShopItem(id);
        Seconds(0.8f);
        return Shop.ViewOf(Item(id))!;
    }

    /// <summary>What lies where under the player's pointer.</summary>
    protected static (string Id, float X)[] Places() => [.. Shop.Views.Select(static view => (Id: view.m_shopItem!.id, view.Get<Area>()!.OnCanvas.X))
        .Where(static tile => tile.X > 0 && tile.X < Interface.Size.X)];

    protected static void Buy(string id)
    {
        Click(Tile(id).m_buttonBuy);
        Click(Question.m_buyButton.Thing);
    }

    /// <summary>The game ends without a last save, and is started again.</summary>
    protected static void KillAndLoad()
    {
        EndGame();
        new Thing("Deza").Add<Deza>().OpensMenu = false;
        Deza._PersistenceManager.InitAndLoadPersistence(static () => { });
    }
}
