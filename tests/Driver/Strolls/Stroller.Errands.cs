using System.Linq;

namespace SharkTide.Driver;

/// <summary>With something in mind. Chance alone seldom gets through three screens to a trial, or dresses a second shark.</summary>
public sealed partial class Stroller
{
    private const int PatienceForScreen = 8;
    private const string OnTile = "BtnBuy BtnEquip BtnEquipShort BtnEditSkin";

    /// <summary>The buttons on the way, each by its name or that of the bar that it stands on; of several, any will do.</summary>
    private static readonly Dictionary<string, string[]> errands = new()
    {
        ["dive"] = ["BtnMode", "BtnLeft", "BtnPlay"],
        ["challenge"] = ["BtnMode", "BtnCenter", "BtnPlay"],
        ["hunt"] = ["BtnMode", "BtnRight", "BtnPlay"],
        // A contest may ask for its gear, and the law for a name: whoever closes the question stays.
        ["dive called off"] = ["BtnMode", "BtnLeft", "BtnPlay", "CloseButton"],
        ["hunt called off"] = ["BtnMode", "BtnRight", "BtnPlay", "CloseButton"],
        ["duel"] = ["BtnPVP", "BtnCoins BtnGems"],
        ["trial"] = ["BtnVaderEdu", "BtnTrialAd BtnTrialGem"],
        ["task of the day"] = ["BtnDailyTasks", "BtnGo"],
        ["task of the pub"] = ["BtnPub", "Btn_Start", "BtnEquipAll", "BtnSetOut BtnLeave"],
        ["clothes"] = ["BtnEquip", "Categories", OnTile, "BtnBuy BtnEquip", "Categories", OnTile, "BtnBuy BtnEquip", "BtnBack"],
        ["own baby"] = ["BtnEquip", "Babies", "BtnBuy", "BtnBuy", "BtnBack"],
        ["colours"] = ["BtnEquip", "Skins", "BtnEditSkin", "Parts", "Grid", "BtnConfirm", "BtnBack"],
        ["other form"] = ["EvolvedLook"],
    };

    private IEnumerable<string> RunErrand(UIMenu_Main menu)
    {
        var sharks = Deza._Instance._SharkStats;
        var (errand, way) = Rarest(errands, static errand => "errand " + errand.Key);
        var row = SharksCarouselManager.Instance!;
        var own = Enumerable.Range(0, row.GetSharksCount()).Select(row.GetSharkType)
            .Where(shark => !sharks.GetStats(shark)!.progress.playLocked).ToList();
        if (own.Count > 1 && random.Next(3) > 0)
        {
            menu.OnTryScrollToShark(Rarest(own, shark => $"errand {errand} with {shark}"));
            yield return "step 40";
        }
        foreach (var names in way)
        {
            var found = Named(names);
            for (var i = 0; i < PatienceForScreen && found.Count == 0; i++)
            {
                yield return "step 20";
                found = Named(names);
            }
            if (found.Count == 0) yield break;
            CountPress();
            var next = found[random.Next(found.Count)];
            Remember(NameOf(next));
            foreach (var line in Use(next)) yield return line;
            yield return "step 25";
        }
    }

    private static List<Control> Named(string names) => World.FindAll<Control>().FindAll(control =>
        (names.Split(' ').Contains(control.Thing.Name) || control.Thing.Parent?.Name == names) && IsSeen(control));
}
