/*
 * Checks the writing of files in the background, preferences that outlive a reset, and questions
 * to services. Work given to FileWriter runs in the order it was given; its callbacks come to the
 * game in a later frame or during Finish. Each test has a temporary folder of its own, and
 * Loop.Reset stands for a restart of the game, after which UserFolder must be set again.
 */
using System.IO;
using System.Text;
using System.Threading;

namespace SharkTide.EngineTests;

public sealed class FileTests : FreshGame, IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("files-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Files_are_written_in_order_and_the_game_hears_of_it_in_a_later_frame()
    {
        Clock.Source = new SteadyTime(new DateTime(2026, 1, 1));
        var file = Path.Combine(folder, "deep", "a.sav");
        var heard = new List<string>();
        for (var i = 0; i < 20; i++)
        {
            // Declared inside the loop, so that each callback holds its own text.
            var text = $"save {i}";
            FileWriter.Write(file, Encoding.UTF8.GetBytes(text), fault => heard.Add(fault == null ? text : "fault"));
        }
        // Queued behind the 20 writes, so the copy must contain the last of them.
        FileWriter.Do(() => File.Copy(file, file + ".backup"));
        Frames(2);
        Assert.Empty(heard);
        Frames(1);
        Assert.Equal(20, heard.Count);
        Assert.Equal("save 19", heard[^1]);
        // The copy has no callback here, so waiting for the queue is what makes it certain to
        // exist.
        FileWriter.Finish();
        Assert.Equal(("save 19", "save 19"), (File.ReadAllText(file), File.ReadAllText(file + ".backup")));
        // The file and its backup: no ".new" file is left over from writing.
        Assert.Equal(2, Directory.GetFiles(Path.GetDirectoryName(file)!).Length);
    }

    [Fact]
    public void A_failed_write_is_told_and_keeps_the_old_file()
    {
        var file = Path.Combine(folder, "a.sav");
        FileWriter.Write(file, [1]);
        FileWriter.Finish();
        // New content first goes to a file of this name. A directory in its place makes the write
        // fail before the old file is touched.
        Directory.CreateDirectory(file + ".new");
        Exception? fault = null;
        FileWriter.Write(file, [2], e => fault = e);
        FileWriter.Finish();
        // No frame has run since the write, so it was Finish that delivered the fault.
        Assert.NotNull(fault);
        Assert.Equal([1], File.ReadAllBytes(file));
    }

    [Fact]
    [LogsFault("Preferences were not read")]
    public void Preferences_outlive_the_game_and_a_damaged_file_is_kept()
    {
        Preferences.UserFolder = folder;
        Preferences.Set("volume", 7);
        Preferences.Set("名字", "小鲨");
        Preferences.Flush();
        Loop.Reset();
        Preferences.UserFolder = folder;
        Assert.Equal((7, "小鲨", 3), (Preferences.Number("volume"), Preferences.Text("名字"), Preferences.Number("none", 3)));

        var file = Path.Combine(folder, "preferences.json");
        File.WriteAllText(file, "{\"volume\": ");
        // Forgets the values in memory, so that the cut-off file is really read.
        Loop.Reset();
        Preferences.UserFolder = folder;
        Assert.Equal(0, Preferences.Number("volume"));
        Preferences.Set("volume", 1);
        Preferences.Flush();
        FileWriter.Finish();
        // Saving the new volume must not destroy the unreadable file, which stays under another
        // name.
        Assert.Equal("{\"volume\": ", File.ReadAllText(file + ".damaged"));
    }

    [Fact]
    public void A_file_that_another_program_holds_for_a_moment_is_read_and_written()
    {
        Preferences.UserFolder = folder;
        Preferences.Set("volume", 7);
        Preferences.Flush();
        Loop.Reset();
        var (file, log) = (Path.Combine(folder, "preferences.json"), Path.Combine(folder, "log"));
        var holders = new Queue<FileStream>();
        foreach (var name in (string[])[log, file]) holders.Enqueue(new FileStream(name, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        // Lets go of the log after 200 ms and of the preferences after 400, so both uses begin
        // while their file is still locked and must try again.
        using var end = new Timer(_ => { if (holders.TryDequeue(out var holder)) holder.Dispose(); }, null, 200, 200);
        Exception? fault = null;
        FileWriter.Do(() => File.AppendAllText(log, "line"), e => fault = e);
        Preferences.UserFolder = folder;
        Assert.Equal((7, null, "line"), (Preferences.Number("volume"), fault, File.ReadAllText(log)));
    }

    [Fact]
    [LogsFault("TimeoutException")]
    public void A_service_answers_once_and_silence_is_an_answer()
    {
        var heard = new List<string>();
        // The second answer is dropped, and so is the "silence" due after 1 second.
        Answers.Ask<string>(static answer => { answer("one"); answer("two"); }, heard.Add, "silence", 1);
        Answers.Ask(static _ => throw new TimeoutException(), heard.Add, "fault");
        Answers.Ask(static _ => { }, heard.Add, "nobody", 1);
        Answers.Ask(static answer => { var t = new Thread(() => answer("thread")); t.Start(); t.Join(); }, heard.Add, "silence");
        Frames(1);
        Assert.Equal(["one", "thread"], heard);
        // 29 frames are just short of the second that the silent service is given; the next 2 pass
        // it.
        Frames(28);
        Assert.Equal(["one", "thread", "fault"], heard);
        Frames(2);
        Assert.Equal(["one", "thread", "fault", "nobody"], heard);
    }
}
