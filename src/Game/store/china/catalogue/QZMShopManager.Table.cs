/*
 * Holds the table of changes to shop items that modifyOldItems walks from top to bottom, finding
 * each item by its name. An entry pairs that name with an action, often several joined by "+",
 * which run from left to right. ForGems and Costs build the actions that need a price, and the
 * plain setters of the other part of the class serve as the rest.
 */
using ShopItem = ShopManager.ShopItem;

namespace QZM;

/// <summary>The changes. They are made in this order, so the last one for an item wins.</summary>
public partial class QZMShopManager
{
    /// <summary>
    /// An item may stand here more than once, and a later entry overrides only the fields that it
    /// sets. "Baby Horror" first loses its mark as new and further down gets a price of 80 gems,
    /// and both hold. Where two bare setters are joined, the cast is needed because "+" does not
    /// work on method names alone.
    /// </summary>
    private static readonly QZMShopItemAction[] shopItemAdjust =
    [
        new("Facebook", removeFromSale),
        new("Twitter", removeFromSale),
        new("Gold Medal", removeFromSale),
        new("Talisman", liveEventReward),
        new("Telescope", ForGems(200) + noMarkAsNew),
        new("Shark Signal Upgrade1", markAsNew),
        new("Shark Signal Upgrade2", Costs(gems: 400) + markAsNew),
        new("Shark Signal Upgrade3", Costs(gems: 600) + markAsNew),
        new("Baby Narwhal", ForGems(100) + noMarkAsNew),
        new("Baby Dadozi", removeFromSale),
        new("Baby Pyro", noMarkAsNew),
        new("Baby Horror", noMarkAsNew),
        new("Baby Ball", ForGems(100) + noMarkAsNew),
        new("Baby Alien Reef", ForGems(100) + noMarkAsNew),
        new("Baby Bunny", ForGems(150) + noMarkAsNew),
        new("Baby Mexican", removeFromSale),
        new("Baby Monkey", removeFromSale),
        new("Baby Ice", ForGems(100) + noMarkAsNew),
        new("Baby Robo", noMarkAsNew),
        new("Carnival Hat", ForGems(100) + noMarkAsNew),
        new("Bicorne", ForGems(150) + noMarkAsNew),
        new("Fin Festival Hat", removeFromSale),
        new("Jawsome Hat", ForGems(300)),
        new("Custard Pie", removeFromSale),
        new("Venetian Mask", ForGems(200) + markAsNew),
        new("Cupid Arrow", ForGems(100) + markAsNew),
        new("Party hat", removeFromSale),
        new("Santa Hat", removeFromSale),
        new("Shamrock", ForGems(100) + noMarkAsNew),
        new("Baby Gloomhop", (Action<ShopItem>)noRemoveFromSale + markAsNew),
        new("Baby Hushblade", (Action<ShopItem>)noRemoveFromSale + markAsNew),
        new("Tie", ForGems(120)),
        new("Baby Pirate", noRemoveFromSale),
        new("Blood Bath", removeFromSale),
        new("Baby Pyro", static item => setLockLevelSharkID(item, SharkType.hammerhead)),
        new("Baby Horror", ForGems(80)),
        new("Baby Moby", markAsNew),
        new("Baby Ridgewheel", removeFromSale),
        new("Plunger", removeFromSale),
        new("Antler Hat", removeFromSale),
        new("Ribbon", liveEventReward),
        new("Commando", Costs(gems: 150)),
        new("Sharkinator", Costs(gems: 150)),
        new("Chelonoid", Costs(gems: 150)),
        new("Firescale", Costs(gems: 150)),
        new("Harlequin", Costs(gems: 150)),
        new("MossyDick", Costs(gems: 150)),
        new("Crocoshark", Costs(gems: 150)),
        new("Skin GreatWhite Scarfin", Costs(coins: 25000)),
        new("Skin Megalodon Darkalodon", Costs(coins: 25000)),
        new("Skin Alien BigSkin", Costs(gems: 150)),
        new("Skin Mosasaur Pinchy", Costs(gems: 150)),
        new("Skin Xeno TheMartian", Costs(gems: 150)),
        new("Skin Moby Melville", Costs(gems: 150)),
        new("Skin Dino Stegoshark", Costs(gems: 150)),
        new("Skin Ruroru Harajuku", Costs(gems: 150)),
        new("Skin Vizizader NuclearThreat", Costs(gems: 150)),
    ];

    /// <summary>
    /// Also puts the item on sale: setPriceToSale clears removeFromSale and liveEventOnly. The coin
    /// price becomes 0.
    /// </summary>
    private static Action<ShopItem> ForGems(int gems) => item => setPriceToSale(item, gems, 0);
    /// <summary>
    /// Sets the prices and leaves the sale flags as they are. The currency left out becomes 0, so
    /// Costs(coins: 25000) also wipes a gem price.
    /// </summary>
    private static Action<ShopItem> Costs(int gems = 0, int coins = 0) => item => setPrice(item, gems, coins);
}
