/*
 * Dresses a shark before its swim starts and gives gear tests a timed press of the boost key.
 */
using Player = ZELK.Player;

namespace SharkTide.GameTests;

/// <summary>A shark in the empty sea that wears things, or has babies along.</summary>
public abstract class GearGame : PowerGame
{
    internal static Player SwimWith(SharkType type, params string[] items) => Swim(type, before: () =>
    {
        var owned = Deza._Instance._InventoryManager;
        foreach (var item in (string[])["Shark Signal Upgrade1", .. items])
        {
            owned.AddItemToInventory(item, 1, false, type);
            // Extras such as the signal upgrade are only owned, while the caller's items are
            // equipped too, before the accessory references are prepared.
            if (Array.IndexOf(items, item) >= 0) owned.SetEquipped(type, item, true);
        }
        owned.PrepareAccessoryRefsForNewGame();
    });

    internal static void Boost(float seconds)
    {
        Input.Set(Key.Space, true);
        Seconds(seconds);
        Input.Set(Key.Space, false);
        Frames(3);
    }
}
