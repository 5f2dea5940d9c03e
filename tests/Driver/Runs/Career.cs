/*
 * Plays a whole career as one long script that is written while it is played. Go checks the goal
 * and gives the session the lines of To, which alternates between yielding commands and working on
 * the game's objects directly: a run by the Pilot, back to the menu, rewards, upgrades, perhaps
 * the next shark, perhaps a new day. The code between two yields relies on the command before it
 * having been played. It ends when the goal is bought or the minutes are used up.
 */
using System.Linq;
using SharkTide.Desktop;

namespace SharkTide.Driver;

/// <summary>
/// One profile, run after run, from the reef shark until a later one is bought. The player plays an hour a day, takes the daily chest and
/// the coins of the daily tasks, buys every upgrade and then the next shark, and spends no gem and no money.
/// </summary>
public static class Career
{
    /// <summary>
    /// Counted in minutes of play, not of waiting: 6000 at 60 a day are 100 days.
    /// </summary>
    private const int MinutesADay = 60, MostMinutes = 6000, SecondsADay = 86400;

    private static SharkStats Sharks => Deza._Instance._SharkStats;

    public static int Go(string skill, string goal, int seed)
    {
        // The name must match in upper and lower case, unlike in the "run" command. The reef shark
        // is refused because the career starts with it.
        if (!Enum.TryParse<SharkType>(goal, out var wanted) || wanted <= SharkType.reef
            || SharkStats.IsNoveltyShark(wanted) || SharkStats.IsEvolvedShark(wanted))
        {
            Console.Error.WriteLine($"'{goal}' is no shark of the ladder");
            return 2;
        }
        var session = new Session { Scene = Assembling.FirstScene, Seed = seed, Say = static _ => { } };
        // A session that went well is not enough, since To also ends at MostMinutes with the goal
        // still locked.
        return session.Play(To(wanted, skill, seed)) && !Sharks.GetStats(wanted)!.progress.playLocked ? 0 : 1;
    }

    private static IEnumerable<string> To(SharkType wanted, string skill, int seed)
    {
        var (shark, minutes, day) = (SharkType.reef, 0f, 0);
        // The limit is looked at only between runs, so the last one may go past it.
        for (var run = 1; shark != wanted && minutes < MostMinutes; run++)
        {
            yield return $"run {shark}";
            var notes = new RunNotes();
            // Each run gets a seed of its own that can be repeated: seed 2, run 3 gives 2003.
            foreach (var line in ManyRuns.UntilItDies(new Pilot(Pilot.Find(skill), 1000 * seed + run), notes)) yield return line;
            minutes += GameLogic.GameTime / 60;
            foreach (var line in BackToMenu()) yield return line;
            TakeDailyRewards();
            BuyUpgrades(Sharks.GetStats(shark)!);
            // Reported after the upgrades but before the next shark is bought, so the purse shown
            // is what that purchase can draw on.
            Say(run, minutes, Sharks.GetStats(shark)!, notes);
            shark = BuyNext(shark, minutes);
            // At most one day passes after a run. At 130 minutes on day 0 the clock moves one day;
            // the next follows after the next run, as 120 is passed too.
            if (minutes < (day + 1) * MinutesADay) continue;
            day++;
            yield return $"date {SecondsADay}";
        }
    }

    private static IEnumerable<string> BackToMenu()
    {
        // The state is empty while it changes, which also keeps this loop going. A window is
        // closed at most once in 30 frames.
        while (GameCommands.State != "InFrontEnd")
        {
            yield return "step 30";
            if (GameCommands.HasWindow) GameCommands.Close();
        }
        yield return "step 60";
    }

    private static void TakeDailyRewards()
    {
        var chest = DailyRewardManager.Instance;
        if (chest.CalcDailyRewardDaysPassed() > 0)
        {
            chest.GiveRewardAndIncreaseCycle(chest.CalcDayToReward(), DailyRewardManager.EDailyRewardOrigin.IngameChest, false);
        }
        // Tasks that pay in anything but coins stay unclaimed.
        foreach (var task in QZM.QZMManager.Instance.DailySharkController.Tasks.Where(static task => task.canClaim && task.reward.key == "Coins"))
        {
            task.claim(static _ => { });
        }
    }

    /// <summary>The cheapest first, as long as there is money.</summary>
    private static void BuyUpgrades(SharkStats.Stats stats)
    {
        // A kind at level n pays costPerLevel[n]. Going level by level brings all three to the
        // same height first: from 2/1/1, with enough money, speed and boost are bought before bite
        // goes to 3.
        for (var level = 0; level < stats.costPerLevel.Length; level++)
        {
            for (var kind = 0; kind < 3; kind++)
            {
                var now = kind switch { 0 => stats.progress.biteLevel, 1 => stats.progress.speedLevel, _ => stats.progress.boostLevel };
                if (now == level && Sharks.Currency >= stats.costPerLevel[level]) BuyingProgress.Instance.BuySharkUpgrade(stats.sharkType, kind, null);
            }
        }
    }

    /// <summary>Answers the shark of the next run.</summary>
    private static SharkType BuyNext(SharkType shark, float minutes)
    {
        // While the next shark is locked or too dear the same one is answered, and the career
        // plays it again.
        var next = Sharks.GetStats(Sharks.GetNextBasicSharkTypeZELK(shark))!;
        if (next.progress.buyLocked || Sharks.Currency < next.cost) return shark;
        BuyingProgress.Instance.BuyShark(next.sharkType, null, null, false);
        // Stops here, as the next line of the script would otherwise start a run with a shark that
        // is still locked.
        if (next.progress.playLocked) throw new ScriptException($"{next.sharkType} is open and paid for, but could not be bought");
        Console.WriteLine(FormattableString.Invariant($"BOUGHT {next.sharkType} after {minutes:0} minutes"));
        BuyUpgrades(next);
        return next.sharkType;
    }

    private static void Say(int run, float minutes, SharkStats.Stats stats, RunNotes notes)
    {
        var now = stats.progress;
        Console.WriteLine(FormattableString.Invariant($"run {run}, {minutes:0.0} minutes: {stats.sharkType} of size {now.sizeLevel}, ")
            + $"upgrades {now.biteLevel}/{now.speedLevel}/{now.boostLevel}, purse {Sharks.Currency}, {Sharks.PremiumCurrency} gems; {notes.Line}");
    }
}
