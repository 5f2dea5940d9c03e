using System.IO;
using System.Linq;

namespace SharkTide.GameTests;

/// <summary>The game wrote this file after five runs, when it had no missions, events, store or outside yet. Never write it anew.</summary>
public sealed class OldSaveTests : RestartableGame
{
    private static IEnumerable<(string Path, string Value)> Leaves(string path, object? value) => value is ValueMap node
        ? node.SelectMany(entry => Leaves($"{path}/{node.GetValueOrDefault("name")}/{entry.Key}", entry.Value)) : [(path, Json.Write(value))];

    /// <summary>Items are known by their names, not by their places in a list.</summary>
    private static HashSet<(string Path, string Value)> Leaves(PersistenceData save) => [.. Json.ReadObject(save.ExportToJSON()).SelectMany(
        static entry => Leaves(entry.Value is ValueMap node && node.ContainsKey("name") ? entry.Key.Split('[')[0] : entry.Key, entry.Value))];

    [Fact]
    public void A_save_of_the_first_release_loads_with_everything_in_it()
    {
        var bytes = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "save", "first-release.sav"));
        var old = new PersistenceData("local");
        old.ImportFromBinay(bytes);
        File.WriteAllBytes(Base, bytes);
        Date.Start = new DateTime(2026, 6, 1, 11, 0, 0);
        Restart();
        Assert.True(Load());

        // Into an empty save, so that every value comes from the one who owns it now.
        var held = new PersistenceData("local");
        new PersistencePopulation().GenerateData(held);
        // These are the file's own books, and the length of the shop's list.
        string[] books = ["version", "NumSuccessfulUploads", "LocalSavesCount", "NumShopItemInteractions"];
        Assert.Empty(Leaves(old).Except(Leaves(held)).ExceptBy(books, static leaf => leaf.Path));

        var white = Sharks.GetStats(SharkType.greatWhite)!.progress;
        Assert.Equal((123507, 789, SharkType.hammerhead), (Sharks.Currency, Sharks.PremiumCurrency, Sharks.currentShark));
        Assert.Equal((false, 3, 5, 1), (white.playLocked, white.biteLevel, white.speedLevel, white.boostLevel));
        Assert.True(Inventory.HasBoughtItem("Skin GreatWhite Scarfin") && Deza._Instance._SoundPlayer.IsSoundMuted);
    }

    private static bool[] FormsWithBaby() => Array.ConvertAll((SharkType[])[SharkType.hammerhead, SharkType.hammerheadEvolved], static shark =>
    {
        Sharks.currentShark = shark;
        Inventory.PrepareAccessoryRefsForNewGame();
        return Sharks.CurrentStats.PrimaryBabyPrefab.Alive();
    });

    /// <summary>Whichever form wore it: the baby of a shark was only switched on or off.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_sharks_own_baby_comes_along_with_both_forms_until_it_is_taken_off(bool isOn)
    {
        Assert.True(Load());
        Inventory.AddItemToInventory("Baby Hammerhead", 1, false, SharkType.none);
        Inventory.TheInventory.FindItemByName("Baby Hammerhead")!.isEnabled = isOn;
        var old = new PersistenceData("local");
        new PersistencePopulation().GenerateData(old);
        old["OwnBabiesAreWorn"] = false;
        File.WriteAllBytes(Base, old.ExportToBinay(true));
        Restart();
        Assert.True(Load());
        Assert.Equal([isOn, isOn], FormsWithBaby());

        Inventory.SetEquipped(SharkType.hammerhead, "Baby Hammerhead", false);
        Assert.True(Save());
        Restart();
        Assert.True(Load());
        Assert.Equal([false, isOn], FormsWithBaby());
    }
}
