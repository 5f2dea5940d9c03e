using System.IO;
using System.Linq;
using SharkTide.Desktop;

namespace SharkTide.Driver;

/// <summary>
/// Lives one <see cref="Life"/>: a player who does what he has done least, while the days go by and his computer lets him down.
/// Chance alone would seldom get three windows deep. He tells all that happens at once, since he may be killed at any moment.
/// </summary>
public sealed partial class Stroller(Life life, string profile, Action<string> tell)
{
    private const int Remembered = 8, WellKnown = 8;
    private const string Left = "left by ";

    /// <summary>
    /// Errors that are part of ordinary play: a contest's post that comes too soon, a payment that he called off or let fail, and a
    /// contest that has not begun because the servers here go back with his clock.
    /// </summary>
    private static readonly string[] ordinary = ["CooldownError", "SDK Error: \"statusCode: 1", "No such event"];

    private readonly Random random = new(life.Seed);
    private readonly Dictionary<string, string> screens = Places.Screens();
    private readonly HashSet<string> reached = [], noted = [];
    private readonly Queue<string> last = new();
    private Watches? watches;
    private string place = "", state = "", lastChoice = "";
    private int presses, unwritten;
    private uint found, saves;

    private bool IsFound => life.Faults.Length > 0 && (noted.IsSupersetOf(life.Faults) || presses > life.Presses + PressesUntilLost);

    private static InventoryManager Bag => Deza._Instance._InventoryManager;
    private static PersistenceData Save => Deza._PersistenceManager.qzmPersistenceData;
    private static bool IsLoaded => Deza._Instance.Alive() && Deza._PersistenceManager.mLocalSaveLoadedAndPopulated;

    /// <summary>What the other process does. The game's own log goes to the error output.</summary>
    public static int Live(string lifeFile, string profile)
    {
        // With room for a long line, which leaves in one piece: else a kill cuts it, and the next life begins with half of what is owed.
        var output = TextWriter.Synchronized(new StreamWriter(Console.OpenStandardOutput(), bufferSize: 1 << 16) { AutoFlush = true });
        Console.SetOut(Console.Error);
        var life = Life.Read(lifeFile);
        var stroller = new Stroller(life, profile, output.WriteLine);
        stroller.Stroll();
        foreach (var fault in life.Faults) output.WriteLine($"{(stroller.noted.Contains(fault) ? "Found again" : "Not found again")}: {fault}");
        return 0;
    }

    private void Stroll()
    {
        Log.Faulted += Hear;
        var session = new Session
        {
            Scene = Assembling.FirstScene, Seed = life.Seed, Start = life.Date, Outside = life.Outside, Profile = profile, Tier = life.Tier
        };
        if (!session.Play(Lines()) && noted.Count == 0) Note(session.Faults[0]);
        Tell(Life.Time, Clock.UtcNow.Ticks, (int)Clock.RealNow);
        // Whatever ends the game is seldom done again.
        if (presses < life.Presses && !isLost) Tell(Life.Pressed, Left + lastChoice);
        if (watches != null && !wasDiskFull) Tell(Life.Closed, PurseWatch.Purse.Coins, PurseWatch.Purse.Gems);
    }

    private IEnumerable<string> Lines()
    {
        Loop.LateWork += Watch;
        found = SaveOnDisk();
        if (life.BeginsWithFullDisk || life.HasTroubles && random.Next(6) == 0) Trouble(life.BeginsWithFullDisk);
        yield return "step 1";
        while (!isLost && !IsFound && (life.IsPast || life.IsKilled || presses < life.Presses || IsFarFromHome))
        {
            LookAround();
            if (life.IsPast && Moment.IsAtHome && HasNews) { Earn(); yield return "step 60"; break; }
            if (presses >= life.Presses && !IsFarFromHome) Tell(Life.Done);
            foreach (var line in Mishaps().Concat(place == Moment.InRun && IsSwimming ? Swim() : Browse())) yield return line;
        }
        yield return "window close";
    }

    // ---- telling

    private void Tell(params object?[] words) => tell(string.Join('\t', words).ReplaceLineEndings("\f"));

    private void Count(string what) => Tell(Life.Count, what);

    private void LookAround()
    {
        place = Places.Top;
        if (place == "menu MenuSharkHome" && IsRich && !reached.Contains(place)) FurnishHome();
        SaveUp();
        NotePlaces();
        Tell(Life.Time, Clock.UtcNow.Ticks, (int)Clock.RealNow);
        CheckForWayOut();
    }

    private void NotePlaces() { foreach (var now in Places.Now(screens)) if (reached.Add(now)) Tell(Life.Reached, now); }

    /// <summary>In trouble the game may complain of the trouble, but of no exception other than the disk's.</summary>
    private void Hear(LogLine line)
    {
        if (line.Text.Contains("The save was not written", StringComparison.Ordinal)) unwritten++;
        if (line.Kind == LogKind.Error && ordinary.Any(line.Text.Contains)) return;
        var isExcused = line.Kind == LogKind.Error && HadTrouble && !Session.TellsOfException(line);
        if (isExcused) Tell(Life.Error, line.Text.Split('\n')[0]);
        else Note($"{line.Text}\n{string.Join('\n', line.Stack.Split('\n').Where(IsOfTheGame).Take(8))}");
    }

    private static bool IsOfTheGame(string call) => !call.Contains(" at System.", StringComparison.Ordinal)
        && !call.Contains(" at SharkTide.Engine.", StringComparison.Ordinal) && !call.Contains(" at SharkTide.Driver.", StringComparison.Ordinal);

    private void Note(string fault)
    {
        if (noted.Add(fault.Split('\n')[0])) Tell(Life.Fault, $"{fault}\n    in frame {Clock.FrameCount}, in {place}, after {string.Join(", ", last)}");
    }

    /// <summary>Of these, what he has done least in all his lives; anything, when he is looking for the way home.</summary>
    private T Rarest<T>(IEnumerable<T> choices, Func<T, string> nameOf)
    {
        var chosen = choices.MinBy(choice => Staleness(nameOf(choice)) + 4 * random.NextDouble())!;
        var name = lastChoice = nameOf(chosen);
        if ((life.Habits[name] = life.Habits.GetValueOrDefault(name) + 1) <= WellKnown / 2) novelties++;
        Tell(Life.Pressed, name);
        Remember(name);
        return chosen;
    }

    /// <summary>Among well-known buttons chance decides, or he would go round and round to make up for one that he always needs.</summary>
    private int Staleness(string name) => pressesAway > PressesUntilHomesick ? 0
        : life.Habits.ContainsKey(Left + name) ? 2 * WellKnown : Math.Min(WellKnown, life.Habits.GetValueOrDefault(name));

    private void Remember(string deed)
    {
        last.Enqueue(deed);
        if (last.Count > Remembered) last.Dequeue();
    }

    // ---- after every frame

    private void Watch()
    {
        if (!IsLoaded) return;
        if (watches == null) Arrive();
        if (!isBeyondPlay) watches!.Look();
        if (state != GameCommands.State && (state = GameCommands.State) == "InGame") BeginRun();
        if (saves != Save.LocalSavesCount) FollowSave();
    }

    /// <summary>
    /// The number of the save from which the game will go on. Within the frame that loads it the next one may be taken, which has the
    /// number of one that an earlier life could not write.
    /// </summary>
    private uint SaveOnDisk()
    {
        foreach (var copy in (string[])["", ".temp", ".backup"])
        {
            var file = Path.Combine(profile, $"{PersistenceManager.LOCAL_USER_ID}.sav{copy}");
            var save = new PersistenceData(PersistenceManager.LOCAL_USER_ID);
            if (File.Exists(file) && save.ImportFromBinay(File.ReadAllBytes(file)) == PersistenceData.EState.Valid) return save.LocalSavesCount;
        }
        return 0;
    }

    private void Arrive()
    {
        Tell(Life.Loaded, saves = found, PurseWatch.Purse.Coins, PurseWatch.Purse.Gems);
        if (life.Means != Life.Wealth.New && IsBeginner) Enrich();
        if (IsRich) Dress();
        OwedWatch.Recall(life.Owed.GetValueOrDefault(saves));
        watches = new Watches(Note, Count);
    }

    /// <summary>Something has come about that no player brings about: what was seen before it says nothing about what is seen now.</summary>
    private void LookAnew()
    {
        OwedWatch.Recall(OwedWatch.Note());
        watches!.Retire();
        watches = new Watches(Note, Count);
    }

    private void FollowSave()
    {
        var (number, before) = (saves = Save.LocalSavesCount, unwritten);
        Tell(Life.Saving, number, Save["StandardCurrency"], Save["PremiumCurrency"], OwedWatch.Note());
        // Files are written in order.
        FileWriter.Do(static () => { }, _ => { if (unwritten == before) Tell(Life.Safe, number); });
    }
}
