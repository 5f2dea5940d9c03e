/*
 * Runs one profile through a chain of game processes and checks that no progress is lost between
 * them. Live moves the date and calls LiveOnce, which writes a Life and a copy of the profile into
 * a record folder and starts the game. Follow reads the game's tab-separated lines, passes them to
 * Hear and may kill the process; CheckPurse compares each loaded purse with what was last saved or
 * closed with. A record without a fault is deleted, and one with a fault stays for Repeat.
 */
using System.Diagnostics;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Net;
using System.Net.Sockets;
using System.Threading;

namespace SharkTide.Driver;

/// <summary>One player with one profile, through life after life. Each start must find the purse that the last one has saved.</summary>
public sealed class Biography(Strolls all, Life.Wealth means, int seed)
{
    private const string LifeFile = "life.json", ProfileBefore = "profile";
    private const int MinutesOfSilence = 10;

    /// <summary>
    /// Repeats are weights: five of eight players are adults.
    /// </summary>
    private static readonly string[] identities = ["adult", "adult", "adult", "adult", "adult", "ask", "visitor", "minor"];
    private static readonly string[] hosts =
    [
        "edition.host", "edition.payHost", "edition.realNameHost", "edition.promotionHost",
        "online.usersUrl", "online.eventsUrl", "online.storageUrl", "online.profileUrl", "online.configUrl", "online.newsUrl",
    ];

    /// <summary>The same evening, another day, and the week after, when a contest pays.</summary>
    private static readonly float[] daysAway = [0.05f, 1, 7, 8];

    /// <summary>
    /// All choices draw from this one generator, so an added or moved draw changes everything after
    /// it for the same seed.
    /// </summary>
    private readonly Random random = new(seed);
    /// <summary>
    /// Purses by the number of their save, as told when saving begins, not when it is finished.
    /// </summary>
    private readonly Dictionary<long, (long Coins, long Gems)> saved = [];
    private readonly Dictionary<long, string> owed = [];
    /// <summary>
    /// Set only by an orderly closing; null means that the last life gave no final purse.
    /// </summary>
    private (long Coins, long Gems)? closedWith;
    /// <summary>
    /// The highest claim on the next start: it must find this save or a later one.
    /// </summary>
    private long safe;
    private DateTime date;
    private string record = "";
    private int seconds, lives;
    private bool hasFault;

    public void Live(int starts, int pressesEach)
    {
        var profile = Directory.CreateTempSubdirectory("stroll-").FullName;
        var hasOwnDisk = Disk.Mount(profile);
        var identity = identities[random.Next(identities.Length)];
        date = Session.UsualStart.AddHours(random.Next(366 * 24));
        try
        {
            if (means == Life.Wealth.Veteran)
            {
                date = all.DayWithNews(date, random) ?? date;
                // A life of no presses comes first, without troubles or a kill, to give the
                // veteran a profile with a past. It does not count among the lives.
                LiveOnce(NextLife(0, "adult") with { HasTroubles = false, BeginsWithFullDisk = false, IsKilled = false, IsPast = true }, profile);
                // The entries are days: 0.05 becomes 1.2 hours.
                date = date.AddHours(daysAway[random.Next(daysAway.Length)] * 24);
            }
            // A minor is soon sent to bed.
            for (; lives < (identity == "minor" ? 2 : starts) && (lives == 0 || all.GoesOn); lives++)
            {
                // Later he mostly finds the next day, or the next week, of what he has begun.
                if (lives == 0 && means != Life.Wealth.Veteran || random.Next(4) == 0) date = all.DayWithNews(date, random) ?? date;
                // The first life is lived even if all.GoesOn is already false; a minor gets two at
                // most.
                LiveOnce(NextLife(pressesEach, identity) with { HasOwnDisk = hasOwnDisk }, profile);
                if (hasOwnDisk) Disk.MakeRoom(profile, isOwn: true);
                // Counts from the last time that the game told. One time in four the clock goes
                // back, by up to 47 hours; otherwise it goes on by less than a day or less than
                // eight.
                date = date.AddHours(random.Next(4) == 0 ? -random.Next(48) : random.Next(random.Next(2) == 0 ? 24 : 8 * 24));
            }
        }
        finally
        {
            if (hasOwnDisk) Disk.Unmount(profile);
            Directory.Delete(profile, recursive: true);
        }
    }

    private Life NextLife(int presses, string identity)
    {
        var hasTroubles = random.Next(2) == 0;
        // Dead hosts need troubles first, so about one life in eight has them.
        string[] dead = hasTroubles && random.Next(4) == 0 ? DeadHosts() : [];
        // A minor may play on some evenings only, and this one is about to end.
        string[] evening = identity == "minor" && random.Next(4) > 0 ? ["edition.clock=2026-12-26T20:" + random.Next(40, 60)] : [];
        // With 100 presses asked for, a life gets 50 to 149. The tier hangs on the seed and not on
        // a draw, so it is the same in all lives of one biography.
        return new Life
        {
            Seed = random.Next(), Date = date, Presses = random.Next(presses / 2, presses * 3 / 2), Means = means, Habits = all.Habits, Owed = new(owed),
            HasTroubles = hasTroubles, BeginsWithFullDisk = hasTroubles && Disk.CanBeFull && random.Next(6) == 0, IsKilled = random.Next(3) > 0,
            Tier = seed % 5 == 1 ? "low" : "ultra",
            Outside = ["partner.identity=" + identity, "partner.interstitials=" + (random.Next(4) == 0 ? "true" : "false"), .. dead, .. evening],
        };
    }

    /// <summary>All hosts, or some, at a port of this computer that was free a moment ago.</summary>
    private string[] DeadHosts()
    {
        // Port 0 lets the system pick a free one. The listener is closed on return, so that nobody
        // answers there.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var (port, areAll) = (((IPEndPoint)listener.LocalEndpoint).Port, random.Next(2) == 0);
        all.Count("starts with dead hosts", 1);
        return [.. hosts.Where(_ => areAll || random.Next(2) == 0).Select(host => $"{host}=http://127.0.0.1:{port}")];
    }

    // ---- one life

    private void LiveOnce(Life life, string profile)
    {
        (record, hasFault, seconds) = (Directory.CreateTempSubdirectory("life-").FullName, false, 0);
        life.Write(Path.Combine(record, LifeFile));
        // Copied before the game starts, since the game changes the profile and Repeat needs it as
        // it was.
        CopyFolder(profile, Path.Combine(record, ProfileBefore));
        using var game = Life.Start(Path.Combine(record, LifeFile), profile);
        var lastLog = "";
        game.ErrorDataReceived += (_, line) => lastLog = line.Data ?? lastLog;
        // Errors are read in the background: a full pipe would otherwise block the game while
        // Follow waits for its output.
        game.BeginErrorReadLine();
        var isKilled = Follow(game, life);
        game.WaitForExit();
        // A killed process has no meaningful exit code, so only one that ended by itself is
        // judged.
        if (!isKilled && game.ExitCode != 0) Fault($"The game ended with {game.ExitCode}\n{lastLog}");
        all.Count(isKilled ? "kills" : "closings", 1);
        all.Count("seconds", seconds);
        if (!hasFault) Directory.Delete(record, recursive: true);
    }

    /// <summary>Gives whether it was killed: some while they start, the others when they are done, and then mostly while they save.</summary>
    private bool Follow(Process game, Life life)
    {
        var (isDue, isKilled) = (false, false);
        // Of eight draws one kills at loading, two when done and five while saving.
        var deadly = random.Next(8) switch { 0 => Life.Loaded, < 3 => Life.Done, _ => Life.Saving };
        using var watchdog = new Timer(_ => { Fault("The game hangs"); game.Kill(); });
        // Each line winds the watchdog up again. When it fires, the kill closes the output,
        // ReadLine gives null and the loop ends.
        while (watchdog.Change(TimeSpan.FromMinutes(MinutesOfSilence), Timeout.InfiniteTimeSpan) && game.StandardOutput.ReadLine() is { } line)
        {
            var words = line.Split('\t');
            Hear(words);
            // Once due, it stays due. For a kill while saving, Done makes it due and the next
            // Saving line strikes.
            isDue |= words[0] is Life.Done or Life.Loaded && words[0] == (deadly == Life.Loaded ? deadly : Life.Done);
            if (isKilled || !life.IsKilled || !isDue || words[0] != deadly) continue;
            Thread.Sleep(deadly == Life.Saving ? random.Next(3) : random.Next(300));
            // A game that ended during the sleep was not killed. Reading goes on after the kill,
            // because lines still in the pipe may tell of saves.
            isKilled = !game.HasExited;
            game.Kill();
        }
        return isKilled;
    }

    private void Hear(string[] words)
    {
        long Number(int at) => long.Parse(words[at], CultureInfo.InvariantCulture);
        switch (words[0])
        {
            case Life.Time: (date, seconds) = (new DateTime(Number(1)), (int)Number(2)); break;
            case Life.Loaded: CheckPurse(Number(1), (Number(2), Number(3))); break;
            case Life.Saving: (saved[Number(1)], owed[Number(1)]) = ((Number(2), Number(3)), words[4]); break;
            case Life.Safe: Forget(safe = Number(1)); break;
            case Life.Closed: closedWith = (Number(1), Number(2)); break;
            // A message is one line, so the game sends line breaks as form feeds.
            case Life.Fault: Fault(words[1].Replace('\f', '\n')); break;
            case Life.Count: all.Count(words[1], 1); break;
            default: all.Hear(words); break;
        }
    }

    /// <summary>No start will find a save that is older than a safe one.</summary>
    private void Forget(long number) { foreach (var old in owed.Keys.Where(old => old < number)) owed.Remove(old); }

    private void CheckPurse(long number, (long Coins, long Gems) purse)
    {
        if (number < safe) Fault($"A save was lost\nsave {safe} was safe, and the game found {number}");
        // The closing purse goes first, then the save of this number; with neither, the purse is
        // compared with itself and passes. Less of either currency is a fault: from (500, 20) to
        // (520, 19) fails.
        if ((closedWith ?? (saved.TryGetValue(number, out var kept) ? kept : purse)) is var due && (purse.Coins < due.Coins || purse.Gems < due.Gems))
        {
            Fault($"The purse became smaller over a {(closedWith == null ? "kill" : "closing")}\nfrom {due} to {purse}");
        }
        all.Count("purses compared", closedWith != null || saved.ContainsKey(number) ? 1 : 0);
        // What was found becomes the new baseline. The count above needs the old entries, so they
        // are cleared only here.
        saved.Clear();
        (safe, closedWith, saved[number]) = (number, null, purse);
    }

    private void Fault(string text)
    {
        // When all.Fault says no, nothing is written and the record may be deleted.
        if (!all.Fault(text, $"{means} player, life {lives + 1}; again with ./soak life {record}")) return;
        hasFault = true;
        var life = Life.Read(Path.Combine(record, LifeFile));
        (life with { Faults = [.. life.Faults, text.Split('\n')[0]] }).Write(Path.Combine(record, LifeFile));
        Soak.Keep(record, text);
    }

    // ---- once more

    /// <summary>Lives a life that had a fault again, with the game's log in sight.</summary>
    public static int Repeat(string record)
    {
        var (profile, file) = (Directory.CreateTempSubdirectory("stroll-").FullName, Path.Combine(record, "again.json"));
        var hasOwnDisk = Disk.Mount(profile);
        try
        {
            // Works on a copy, and writes the changed life to a file of its own, so a record can
            // be repeated any number of times.
            CopyFolder(Path.Combine(record, ProfileBefore), profile);
            (Life.Read(Path.Combine(record, LifeFile)) with { HasOwnDisk = hasOwnDisk }).Write(file);
            return Stroller.Live(file, profile);
        }
        finally
        {
            if (hasOwnDisk) Disk.Unmount(profile);
            Directory.Delete(profile, recursive: true);
        }
    }

    private static void CopyFolder(string from, string to)
    {
        Directory.CreateDirectory(to);
        // File.Copy throws if the file is already there, so the target must not hold the same
        // names.
        foreach (var file in Directory.GetFiles(from)) File.Copy(file, Path.Combine(to, Path.GetFileName(file)));
        foreach (var folder in Directory.GetDirectories(from)) CopyFolder(folder, Path.Combine(to, Path.GetFileName(folder)));
    }
}
