using System.Linq;

namespace SharkTide.Driver;

/// <summary>What happens to his computer meanwhile.</summary>
public sealed partial class Stroller
{
    private const int Hour = 3600, Day = 24 * Hour;

    private static readonly string[] servers = ["edition", "users", "events", "storage", "config", "profile"];
    private static readonly string[] deaths = ["refused", "silence", "status:500", "empty", "html", "broken", "lost", "late"];
    private static readonly string[] whims = ["silence", "twice", "late:8", "not-json", "missing-key"];

    private int troubleEnds = -1;
    private bool wasDiskFull, didServersFail;

    private bool HadTrouble => wasDiskFull || didServersFail || life.Outside.Any(static setting => setting.Contains("http:", StringComparison.Ordinal));

    private IEnumerable<string> Mishaps()
    {
        if (troubleEnds >= 0 && presses >= troubleEnds) Recover();
        else if (life.HasTroubles && troubleEnds < 0 && random.Next(30) == 0) Trouble(isOfDisk: random.Next(2) == 0 && Disk.CanBeFull);
        if (random.Next(50) == 0) yield return MoveClock();
        if (random.Next(200) == 0) yield return Do(random.Next(3) == 0 ? "gamepad on" : "gamepad off");
        if (random.Next(150) > 0) yield break;
        yield return Do("window minimise");
        yield return random.Next(2) == 0 ? MoveClock() : "step 40";
        yield return "window restore";
    }

    private string MoveClock()
    {
        var seconds = random.Next(random.Next(10) switch { < 6 => 6 * Hour, < 9 => 2 * Day, _ => 40 * Day });
        var isBack = random.Next(4) == 0;
        Count(isBack ? "clocks set back" : "clocks set on");
        return Do($"date {(isBack ? -seconds : seconds)}");
    }

    private void Trouble(bool isOfDisk)
    {
        troubleEnds = presses + random.Next(3, 50);
        if (isOfDisk) FillDisk();
        else FailServers();
    }

    private void FillDisk()
    {
        wasDiskFull = true;
        Disk.Fill(profile, life.HasOwnDisk, random.Next(2) * random.Next(8));
        Count(Do("full disks"));
    }

    private void FailServers()
    {
        didServersFail = true;
        if (random.Next(4) == 0) Faults.Inject("network", "offline");
        else foreach (var server in servers) Faults.Inject(server, deaths[random.Next(deaths.Length)]);
        if (random.Next(3) == 0) Faults.Inject("partner", Do(whims[random.Next(whims.Length)]));
        Count(Do("failures of servers"));
    }

    private void Recover()
    {
        troubleEnds = -1;
        Faults.Clear();
        Disk.MakeRoom(profile, life.HasOwnDisk);
        Remember("recovery");
    }
}
