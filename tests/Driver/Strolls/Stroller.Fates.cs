/*
 * Turns mishaps, rests and new runs into lines of commands such as "step 20", which whoever
 * enumerates them has to carry out. Most sequences are iterators that look at the game again
 * between lines, so each line must be carried out before the next is asked for. Befall picks from
 * Fates by what was rarest for this shark, plays two and ends with Rest. SwimWithAnother starts a
 * run with another shark, after TakeForm has set which of its forms is in use.
 */
using System.Linq;
using DayState = NightDatEffect.Environment.DayState;

namespace SharkTide.Driver;

/// <summary>What befalls a shark that swims long enough, cut short: what does it comes to him, and he gets peace to recover from it.</summary>
public sealed partial class Stroller
{
    /// <summary>
    /// A second here is one round of 30 steps in Rest: at least 7 rounds in a row must be peaceful,
    /// and after 25, or 750 steps, it gives up.
    /// </summary>
    private const int MostSecondsOfRest = 25, SecondsOfRest = 7;

    private static readonly Vector2 openWater = new(-60, -14);

    /// <summary>They meet him, and do to him what they do to everybody.</summary>
    private static readonly string[] company =
    [
        "EnemySharkIce", "EnemySharkPyro", "EnemySharkHorror", "Jellyfish1", "Jellyfish3", "Mine", "MegaMine", "BaubleMine", "EnemyRoboShark", "Lionfish",
    ];

    /// <summary>
    /// Listing a fate does nothing to the shark; only calling its Make does. The name is what
    /// Befall counts by, so the currents, up to three, share one count.
    /// </summary>
    private IEnumerable<(string Name, Func<IEnumerable<string>> Make)> Fates()
    {
        foreach (var one in company) if (Templates.Get("creatures/" + one).Alive()) yield return (one, () => Meet(one));
        foreach (var time in Enum.GetValues<DayState>()) yield return ("day " + time, () => ["day " + time, "step 20"]);
        foreach (var current in World.FindAll<WaterCurrent>().Take(3)) yield return ("current", () => Drift(current.Thing.Position));
        foreach (var totem in World.FindAll<ZELK.SharkTotemEffects>().Take(1)) yield return ("totem", () => Drift(totem.Thing.Position));
        // The list is built whole when Make is called, so the full health is read before the shark
        // goes hungry.
        yield return ("hunger", static () => ["set health 5", "step 40", $"set health {(int)Shark.healthPowerMax}"]);
        yield return ("rescue", Rescue);
        yield return ("rush", Rush);
        // Each hold needs its let, or the button would stay down into the next fate.
        yield return ("boost", static () => ["hold Action", "step 45", "let Action"]);
        yield return ("leap", static () => ["steer 0.3 1", "hold Action", "step 60", "let Action", "steer 0 0"]);
        yield return ("pause", static () => ["press Cancel", "step 20", "press Cancel", "step 20"]);
        yield return ("power", static () => ["set charge 100000", "step 3", "press Power", "step 20"]);
        yield return ("quiet", static () => ["step 180"]);
    }

    /// <summary>Two at once, one while the other lasts, and then peace.</summary>
    private IEnumerable<string> Befall()
    {
        var shark = App.sharkStats.currentShark;
        // The numbers are not used; they only make two turns.
        foreach (var _ in (int[])[1, 2])
        {
            // A shark that no longer swims gets no second fate, and no rest either.
            if (!IsSwimming) yield break;
            Count("fates");
            foreach (var line in Rarest(Fates(), fate => $"{shark} {fate.Name}").Make()) yield return line;
            // The wait is 1 to 89 steps, so the second fate may fall into the aftermath of the
            // first.
            yield return $"step {random.Next(1, 90)}";
        }
        foreach (var line in Rest()) yield return line;
    }

    private static IEnumerable<string> Meet(string creature)
    {
        var at = Shark.position;
        // The creature appears three units to the right, where he then steers, and no higher than
        // -2: from (10.7, 5) it is put at (13, -2). The casts cut towards zero.
        yield return $"place creatures/{creature} {(int)at.X + 3} {Math.Min(-2, (int)at.Y)}";
        yield return "steer 1 0";
        yield return "step 50";
        yield return "steer 0 0";
    }

    private static IEnumerable<string> Drift(Vector3 at) => [Go(at.X, at.Y), "step 60"];

    /// <summary>He pays for it, if he is asked.</summary>
    private static IEnumerable<string> Rescue()
    {
        yield return "set health -1";
        // Waits step by step, for 300 at most, until the death reaches the state in which it waits
        // for an answer, or he is alive again.
        for (var frame = 0; frame < 300 && Shark.isDead && Shark.deathState != ZELK.Player.DeathState.waiting; frame++) yield return "step 1";
        yield return "step 20";
        yield return "press Submit";
        yield return "step 10";
    }

    /// <summary>In open water, well fed, until nothing is left of what befell him.</summary>
    private IEnumerable<string> Rest()
    {
        Pilot.LetGo();
        var peace = 0;
        for (var second = 0; second < MostSecondsOfRest && peace < SecondsOfRest && IsSwimming && !IsHeld; second++)
        {
            // On the main map the first round moves him to open water, and every fourth one does
            // so again while he has no peace. Other rounds fill his health, and elsewhere all of
            // them do, since the coordinates belong to the main map.
            if (Sea == AreaTransitionManager.Area.MainMap && (second == 0 || peace == 0 && second % 4 == 0)) yield return Go(openWater.X, openWater.Y);
            else yield return $"set health {(int)Shark.healthPowerMax}";
            yield return "step 30";
            // One restless look starts the count anew, even after six peaceful rounds.
            peace = Shark.Alive() && Shark.IsAtPeace ? peace + 1 : 0;
        }
    }

    /// <summary>Every shark and all that it can wear gets its turn, and most often gear that does something.</summary>
    private IEnumerable<string> SwimWithAnother()
    {
        var sharks = Sharks.AllStats.Where(static shark => !shark.IsEvolved).Select(static shark => shark.sharkType);
        var shark = Rarest(sharks, static shark => "run " + shark);
        // The choice may be a second form whose first has not evolved yet, so that is made up for
        // before the gear is chosen.
        if (SharkStats.m_evolvedToBase.TryGetValue(shark, out var basic)) Evolve(Sharks.GetStats(basic)!);
        var gear = Deza._Instance._ShopManager.m_shopItems.Where(item => item.IsEquipable && Suits(item, shark)).ToList();
        var (first, second) = (Rarest(gear.Where(DoesSomething), NameOf), Rarest(gear, NameOf));
        // The watchers look away from the change of form until the run has begun and LookAnew was
        // called. This is lowered only when the caller asks for more after the run line.
        isBeyondPlay = true;
        TakeForm(Sharks.GetStats(SharkStats.GetBasicSharkFromEvolved(shark))!, shark);
        // The results would end a hunt, but nobody reads them.
        SharkInvadersManager.Instance.mEnabledInSettings = false;
        yield return Do($"run {shark} {WordOf(second)} {WordOf(first)}");
        LookAnew();
        isBeyondPlay = false;
    }

    /// <summary>Nobody has a second form without the first, or swims with both.</summary>
    private static void TakeForm(SharkStats.Stats first, SharkType wanted)
    {
        // Sharks with a single form are left as they are.
        if (Sharks.GetStats(first.evolvedSharkType) is not { } second) return;
        var isSecond = wanted == second.sharkType;
        first.progress.buyLocked = first.progress.playLocked = false;
        // Once evolved, a shark stays so; only the form that is shown can go back. The form not in
        // use is then stripped.
        first.IsEvolved |= isSecond;
        first.ShowEvolved = second.ShowEvolved = isSecond;
        Bag.TakeOffAll((isSecond ? first : second).sharkType);
    }

    /// <summary>
    /// Gear does something if its prefab carries a component of the game's own assembly besides
    /// Accessory. Engine components do not count, nor does gear without a prefab.
    /// </summary>
    private static bool DoesSomething(ShopManager.ShopItem item) => ShopManager.GetAccessoryPrefab(item).OrNone() is { } worn
        && worn.Thing.Components.Any(static part => part is not Accessory && part.GetType().Assembly == typeof(Deza).Assembly);

    private static string NameOf(ShopManager.ShopItem item) => "gear " + item.id;
    /// <summary>
    /// Spaces part the words of a command, so an id must lose its own: "Baby Narwhal" becomes
    /// "BabyNarwhal".
    /// </summary>
    private static string WordOf(ShopManager.ShopItem item) => item.id.Replace(" ", "", StringComparison.Ordinal);
}
