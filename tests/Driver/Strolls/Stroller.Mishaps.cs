/*
 * Mixes outside disturbances into the walk: clock jumps, a lost or minimised window, a gamepad
 * coming and going, a full disk, failing servers. Each round of Lines runs Mishaps before the
 * swimming or browsing, and its strings are commands for the session. Disk and server trouble
 * yields no commands but acts at once, and lasts until the count of presses reaches troubleEnds.
 */
using System.Linq;

namespace SharkTide.Driver;

/// <summary>What happens to his computer meanwhile.</summary>
public sealed partial class Stroller
{
    private const int Hour = 3600, Day = 24 * Hour;

    private static readonly string[] servers = ["edition", "users", "events", "storage", "config", "profile"];
    private static readonly string[] deaths = ["refused", "silence", "status:500", "empty", "html", "broken", "lost", "late"];
    private static readonly string[] whims = ["silence", "twice", "late:8", "not-json", "missing-key"];

    /// <summary>
    /// The value of presses at which trouble ends; -1 means none is running.
    /// </summary>
    private int troubleEnds = -1;
    private bool wasDiskFull, didServersFail;

    /// <summary>
    /// Recover leaves both flags set, so Hear goes on excusing errors that tell of no exception
    /// after the trouble is over.
    /// </summary>
    private bool HadTrouble => wasDiskFull || didServersFail || life.Outside.Any(static setting => setting.Contains("http:", StringComparison.Ordinal));

    private IEnumerable<string> Mishaps()
    {
        if (troubleEnds >= 0 && presses >= troubleEnds) Recover();
        else if (life.HasTroubles && troubleEnds < 0 && random.Next(30) == 0) Trouble(isOfDisk: random.Next(2) == 0 && Disk.CanBeFull);
        if (random.Next(50) == 0) yield return MoveClock();
        if (random.Next(200) == 0) yield return Do(random.Next(3) == 0 ? "gamepad on" : "gamepad off");
        // One round in three while the game loads, otherwise one in fifty.
        if (random.Next(GameCommands.State == "LoadingGame" ? 3 : 50) == 0) foreach (var line in BeElsewhere()) yield return line;
        if (random.Next(150) > 0) yield break;
        yield return Do("window minimise");
        yield return random.Next(2) == 0 ? MoveClock() : "step 40";
        yield return "window restore";
    }

    /// <summary>At another program, and back by a click into the window, wherever the mouse is. Or he only wants to fill the screen.</summary>
    private IEnumerable<string> BeElsewhere()
    {
        if (random.Next(5) == 0)
        {
            yield return "hold LeftAlt";
            yield return Do("press Enter");
            yield return "step 4";
            yield return "let LeftAlt";
            yield break;
        }
        yield return Do("window leave");
        yield return random.Next(2) == 0 ? "step 8" : "step 300";
        // Looked up only after the wait, so the click goes to what is visible by then.
        var seen = World.FindAll<Control>().FindAll(IsSeen);
        var at = seen.Count > 0 ? CentreOf(seen[random.Next(seen.Count)]) : new Vector2(random.Next(1920), random.Next(1080));
        yield return "window return";
        yield return Do($"click {(int)at.X} {(int)(Interface.Size.Y - at.Y)}");
    }

    private string MoveClock()
    {
        // The inner draw picks the limit, the outer a time below it: six in ten stay under 6
        // hours, three under 2 days, one under 40 days.
        var seconds = random.Next(random.Next(10) switch { < 6 => 6 * Hour, < 9 => 2 * Day, _ => 40 * Day });
        var isBack = random.Next(4) == 0;
        Count(isBack ? "clocks set back" : "clocks set on");
        return Do($"date {(isBack ? -seconds : seconds)}");
    }

    private void Trouble(bool isOfDisk)
    {
        // With presses at 100, it ends at 103 to 149.
        troubleEnds = presses + random.Next(3, 50);
        if (isOfDisk) FillDisk();
        else FailServers();
    }

    private void FillDisk()
    {
        wasDiskFull = true;
        // The last argument is 0 in nine cases of sixteen, otherwise 1 to 7.
        Disk.Fill(profile, life.HasOwnDisk, random.Next(2) * random.Next(8));
        Count(Do("full disks"));
    }

    private void FailServers()
    {
        didServersFail = true;
        if (random.Next(4) == 0) Faults.Inject("network", "offline");
        else foreach (var server in servers) Faults.Inject(server, deaths[random.Next(deaths.Length)]);
        // The gate asks him who the player is until he talks sense.
        if (random.Next(3) == 0) Faults.Inject("partner", Do(whims[random.Next(whims.Length)]), times: 30);
        Count(Do("failures of servers"));
    }

    private void Recover()
    {
        troubleEnds = -1;
        // Both kinds are undone, since BeginRun can add failing servers to a full disk.
        Faults.Clear();
        Disk.MakeRoom(profile, life.HasOwnDisk);
        Remember("recovery");
    }
}
