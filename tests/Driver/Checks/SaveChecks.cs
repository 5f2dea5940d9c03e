/*
 * Puts the game's saving to two tests and returns the faults as lines of text, an empty list
 * meaning none. KillWhileSaving runs SaveForEver in a second process, which reports each save over
 * its standard output; those reports set the limits within which the number found by the next
 * start must lie. Damage works inside this process: it takes the bytes of one good save, spoils or
 * forges a copy for each round, and loads that. Both work in a temporary folder of their own, and
 * both the second process and Damage go through Open first, since it sets up the game and its
 * folder.
 */
using System.Diagnostics;
using System.Globalization;
using System.IO;
using System.Text;
using System.Threading;

namespace SharkTide.Driver;

/// <summary>What a save has to survive: a computer that dies while saving, and a disk that changes bytes.</summary>
public static class SaveChecks
{
    /// <summary>
    /// SaveForEver writes these words and KillWhileSaving reads them back, each with the number
    /// straight after it, so the blank at the end belongs to the word.
    /// </summary>
    private const string Found = "found ", Begun = "begun ", Safe = "safe ";
    private const int Purse = 12345;

    // ---- a computer that dies

    /// <summary>
    /// Lets another process save the game without end and kills it, again and again. Each start must find the last save that
    /// was safe, or one that had begun since.
    /// </summary>
    public static IReadOnlyList<string> KillWhileSaving(int times)
    {
        // Two numbers pass from one start to the next: safe is the lowest number the game may
        // find, begun the highest. With safe 7 and begun 8, finding 7 or 8 is right, while 6 is a
        // lost save and 9 one that nobody began. The random delays are seeded with the number of
        // kills, so the same count draws the same delays.
        var faults = new List<string>();
        var folder = Directory.CreateTempSubdirectory("saves-").FullName;
        var random = new Random(times);
        int safe = 0, begun = 0;
        for (var i = 0; i <= times; i++)
        {
            using var saver = Start(folder);
            // Some die while they load, and make their backups.
            var dieEarly = random.Next(6) == 0;
            if (dieEarly) Thread.Sleep(random.Next(1500));
            while (!dieEarly && saver.StandardOutput.ReadLine() is { } line)
            {
                if (!Is(line, Found, out var found)) continue;
                if (found < safe || found > begun) faults.Add($"start {i}: save {safe} was safe and {begun} begun, but the game found {found}");
                // What was found is on the disk, so it becomes the new lower limit, and the other
                // process counts on from it.
                safe = found;
                break;
            }
            Thread.Sleep(random.Next(100));
            saver.Kill();
            // The pipe still holds what was written before the kill, and these last lines decide
            // what the next start may find. The loop ends at the end of the stream; later lines
            // replace earlier ones because the other process counts upwards.
            while (saver.StandardOutput.ReadLine() is { } line)
            {
                // Comes up when the start was to die early, as nobody has read its first line
                // until now. It can only raise the limit.
                if (Is(line, Found, out var late)) safe = Math.Max(safe, late);
                if (Is(line, Begun, out var number)) begun = number;
                if (Is(line, Safe, out number)) safe = number;
            }
            saver.WaitForExit();
        }
        // Guards against a check that passes because hardly anything was saved. Numbers run on
        // from start to start, so begun stands for the saves of them all: 300 kills need at least
        // 75.
        if (begun < times / 4) faults.Add($"only {begun} saves were begun");
        Directory.Delete(folder, recursive: true);
        return faults;
    }

    /// <summary>
    /// True only for a line that starts with the word and goes on with a whole number; otherwise
    /// number is 0. A sign is allowed, so the -1 of a save that disagrees with itself gets through
    /// and is reported as too low.
    /// </summary>
    private static bool Is(string line, string word, out int number)
    {
        number = 0;
        return line.StartsWith(word, StringComparison.Ordinal) && int.TryParse(line.AsSpan(word.Length), CultureInfo.InvariantCulture, out number);
    }

    /// <summary>Starts this program once more, only to save.</summary>
    private static Process Start(string folder)
    {
        string[] arguments = [typeof(SaveChecks).Assembly.Location, "--save", folder];
        return Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
    }

    /// <summary>What the other process does: each save holds its number in several places.</summary>
    public static void SaveForEver(string folder)
    {
        Open(folder);
        Load();
        var output = Console.OpenStandardOutput();
        // Each line goes out in a single write to the raw stream, so none of it waits in a buffer
        // that the kill would wipe out.
        void Tell(string word, int number) => output.Write(Encoding.ASCII.GetBytes(string.Create(CultureInfo.InvariantCulture, $"{word}{number}\n")));
        var number = Number;
        Tell(Found, number);
        while (true)
        {
            Number = ++number;
            // Told before the save starts. The other way round, a kill could leave a number on the
            // disk that the reader had never heard of, and it would be taken for a fault.
            Tell(Begun, number);
            // The callback reads the variable number itself, not a copy, so it has to run before
            // the loop raises it again; Finish stands between the two.
            Deza._PersistenceManager.SaveNow(false, isSafe => { if (isSafe) Tell(Safe, number); });
            FileWriter.Finish();
        }
    }

    /// <summary>The number that the whole progress agrees on; -1 when it does not.</summary>
    private static int Number
    {
        get
        {
            var (sharks, records) = (Deza._Instance._SharkStats, Deza._Instance._GameStats);
            var number = sharks.Currency;
            return sharks.SharkOfLibertyPieces == number && records.GetStat(GameStats.StatsType.highestScore) == number
                && ZELKAnalytics.BuyNumber == number ? number : -1;
        }
        set
        {
            var (sharks, records) = (Deza._Instance._SharkStats, Deza._Instance._GameStats);
            sharks.Currency = sharks.SharkOfLibertyPieces = ZELKAnalytics.BuyNumber = value;
            records.SetStat(GameStats.StatsType.highestScore, value);
        }
    }

    private static void Open(string folder)
    {
        // The old game goes first, and the folder is set before the new Deza is made, so that it
        // starts out with the right one.
        Loop.Reset();
        Preferences.UserFolder = folder;
        new Thing("Deza").Add<Deza>().OpensMenu = false;
    }

    /// <summary>
    /// True only if the callback has run by the time InitAndLoadPersistence returns; DamageOnce
    /// takes false to mean that the game did not start.
    /// </summary>
    private static bool Load()
    {
        var isLoaded = false;
        Deza._PersistenceManager.InitAndLoadPersistence(() => isLoaded = true);
        return isLoaded;
    }

    // ---- a disk that changes bytes

    /// <summary>
    /// Damages the save so many times in a new way and loads it: the purse must come back whole from one of the copies. Now and then
    /// the text inside is damaged and the file sealed again, as by somebody who cheats; then nothing may break or hang.
    /// </summary>
    public static IReadOnlyList<string> Damage(int times, int seed)
    {
        var faults = new List<string>();
        var folder = Directory.CreateTempSubdirectory("saves-").FullName;
        // The console belongs to the whole process, so both writers are kept and put back in the
        // finally block, even when a round throws.
        var (output, errors) = (Console.Out, Console.Error);
        Console.SetOut(TextWriter.Null);
        Console.SetError(TextWriter.Null);
        try
        {
            Open(folder);
            Own();
            var whole = Written(folder);
            var random = new Random(seed);
            for (var i = 0; i < times; i++)
            {
                // Every choice comes from the one random source. To see file 57 again, run the
                // same seed from file 0, as each round uses up numbers and leaves its files in the
                // folder.
                var isForged = random.Next(4) == 0;
                if (DamageOnce(folder, whole, isForged, random) is { } fault) faults.Add($"file {i} of seed {seed}: {fault}");
            }
        }
        finally
        {
            Console.SetOut(output);
            Console.SetError(errors);
            Directory.Delete(folder, recursive: true);
        }
        return faults;
    }

    /// <summary>A player who has something of everything.</summary>
    public static void Own()
    {
        var root = Deza._Instance;
        root._SharkStats.Currency = Purse;
        foreach (var shark in root._SharkStats.AllStats)
        {
            shark.progress.buyLocked = shark.progress.playLocked = false;
            (shark.progress.growth, shark.progress.currentLevelGrowth) = (0.37f, 0.00001f);
        }
        foreach (var item in root._ShopManager.m_shopItems) root._InventoryManager.AddItemToInventory(item.id, 1, true, SharkType.reef);
    }

    private static byte[] Written(string folder)
    {
        // Finish has to come before the reading, which needs the completed file.
        Deza._PersistenceManager.SaveNow(false, null);
        FileWriter.Finish();
        return File.ReadAllBytes(Path.Combine(folder, "local.sav"));
    }

    private static string? DamageOnce(string folder, byte[] whole, bool isForged, Random random)
    {
        var file = Path.Combine(folder, "local.sav");
        File.WriteAllBytes(file, isForged ? Forge(whole, random) : Broken(whole, random));
        // A whole second copy for the loader to fall back on. One that an earlier round left is
        // kept as it is.
        if (!File.Exists(file + ".temp")) File.WriteAllBytes(file + ".temp", whole);
        // Without this the purse of the round before would still be there, and a load that changed
        // nothing would pass.
        Deza._Instance._SharkStats.Currency = 0;
        var watch = Stopwatch.StartNew();
        try
        {
            var isLoaded = Load();
            FileWriter.Finish();
            if (watch.Elapsed.TotalSeconds > 10) return "loading took more than ten seconds";
            // A forged file may load with any purse or not at all, so only an exception or a slow
            // load counts against it. Its messages are cleared away before the next round.
            if (isForged) PopupManager.Instance.ClearPopupsStack();
            else if (!isLoaded) return "the game did not start: " + PopupManager.Instance.GetCurrentPopup<Popup_Message>()!.m_messageLabel!.Text;
            else if (Deza._Instance._SharkStats.Currency != Purse) return $"the purse holds {Deza._Instance._SharkStats.Currency}";
        }
        catch (Exception e) { return e.ToString(); }
        return null;
    }

    /// <summary>
    /// Makes one to three changes to a copy; whole stays as it is for the next rounds.
    /// </summary>
    private static byte[] Broken(byte[] whole, Random random)
    {
        var bytes = new List<byte>(whole);
        for (var i = random.Next(1, 4); i > 0; i--)
        {
            // Half of the hits fall within the first 64 bytes, the others anywhere. The remainder
            // keeps the place inside a file that an earlier change has shortened: 50 with 20 bytes
            // left becomes 10. An empty file gives 0.
            var at = random.Next(random.Next(2) == 0 ? 64 : bytes.Count) % Math.Max(1, bytes.Count);
            switch (random.Next(5))
            {
                // Flips a single bit. With no bytes left, this case and the next are passed over
                // and the default puts zeros in.
                case 0 when bytes.Count > 0: bytes[at] ^= (byte)(1 << random.Next(8)); break;
                case 1 when bytes.Count > 0: bytes[at] = (byte)random.Next(256); break;
                case 2: bytes.RemoveRange(at, bytes.Count - at); break;
                // Cuts out up to 599 bytes, but no more than there are after the place.
                case 3: bytes.RemoveRange(at, Math.Min(random.Next(1, 600), bytes.Count - at)); break;
                default: bytes.InsertRange(at, new byte[random.Next(1, 600)]); break;
            }
        }
        return [.. bytes];
    }

    private static byte[] Forge(byte[] whole, Random random)
    {
        var save = new PersistenceData("local");
        save.ImportFromBinay(whole);
        // The damage is done to the plain text, before it is packed. Bytes are replaced and not
        // inserted, so the length stays the same.
        var text = Encoding.UTF8.GetBytes(save.ExportToJSON());
        for (var i = random.Next(1, 6); i > 0; i--)
        {
            var at = random.Next(text.Length);
            // Characters that mean something in JSON, so that numbers, names and brackets break.
            // The 28 is the length of this string and must change with it.
            text[at] = (byte)"0123456789-.,:\"{}[]eEtfn\\ux "[random.Next(28)];
        }
        // Hash and length are taken from the payload after the damage, so they match it, and the
        // loader has to cope with the spoilt text itself.
        var payload = PersistenceUtils.CompressAndEncrypt("local", text);
        return [.. PersistenceUtils.SerializeVersion(1),
            .. PersistenceUtils.SerializeHeader(1, 1, "forger", PersistenceUtils.CalculateMD5Hash(payload), payload.Length), .. payload];
    }
}
