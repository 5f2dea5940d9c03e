namespace SharkTide.GameTests;

/// <summary>A game with its managers, and shorter names for what a player has.</summary>
public abstract class GameWithManagers : FreshGame
{
    protected GameWithManagers() => new Thing("Deza").Add<Deza>().OpensMenu = false;

    protected static SharkStats Sharks => Deza._Instance._SharkStats;
    protected static ShopManager Shop => Deza._Instance._ShopManager;
    protected static InventoryManager Inventory => Deza._Instance._InventoryManager;

    protected static SharkStats.SharkProgress Of(SharkType shark) => Sharks.GetStats(shark)!.progress;

    /// <summary>Owned, at this size and these levels.</summary>
    protected static SharkStats.SharkProgress Own(SharkType shark, int size = 1, int bite = 0, int speed = 0, int boost = 0)
    {
        var progress = Of(shark);
        progress.buyLocked = progress.playLocked = false;
        (progress.sizeLevel, progress.biteLevel, progress.speedLevel, progress.boostLevel) = (size, bite, speed, boost);
        return progress;
    }
}
