/*
 * Damages, removes, locks or blocks the files of a save and checks which copy is loaded next, or
 * which message appears when none can be. Most tests begin with PlayTwice, which leaves 300 coins
 * in Base and Temp and 100 in Backup, so the number of coins after loading tells which copy was
 * used. Loading and saving go through the helpers of the base class, and a restart between them
 * makes sure that the files are read again.
 */
using System.IO;
using System.Linq;
using System.Threading;

namespace SharkTide.GameTests;

/// <summary>Which copy the player gets back, and what he is told when there is none.</summary>
public sealed class LoadingTests : RestartableGame
{
    private const int Older = 100, Newest = 300;
    private const string Upgrade = "FE_CLOUDSAVE_UPGRADE_THIS_DEVICE_TITLE", Unreadable = "FE_CLOUDSAVE_LOAD_ERROR_TITLE";

    /// <summary>Two sessions: the backup holds the end of the first, everything else that of the second.</summary>
    private static void PlayTwice()
    {
        // Each session loads, sets its coins and saves. The second save moves the first one's 100
        // into the backup.
        foreach (var coins in (int[])[Older, Newest])
        {
            Assert.True(Load());
            Sharks.Currency = coins;
            Assert.True(Save());
            Restart();
        }
    }

    private static void Flip(string file, int at)
    {
        var bytes = File.ReadAllBytes(file);
        // A negative position counts from the end, so -5 is the fifth byte from the last. One bit
        // is turned, and the length stays the same.
        bytes[at < 0 ? bytes.Length + at : at] ^= 16;
        File.WriteAllBytes(file, bytes);
    }

    private static void Write(string file, string version, object? coins)
    {
        // Produces a well-formed file whose version or coins may still be unusable, unlike Flip,
        // which damages the bytes.
        var save = new PersistenceData("local") { Version = version, ["StandardCurrency"] = coins };
        File.WriteAllBytes(file, save.ExportToBinay(true));
    }

    /// <summary>
    /// A number is the coins that must be loaded, a string the title of the message that must
    /// appear instead. One bad file still gives 300 through the other copy, and two give the
    /// backup's 100. A value without sense in Base goes straight to the backup, although Temp is
    /// untouched.
    /// </summary>
    public static TheoryData<string, Action, object> Accidents => new()
    {
        { "none", static () => { }, Newest },
        { "a flipped byte", static () => Flip(Base, -5), Newest },
        { "a flipped version", static () => Flip(Base, 2), Newest },
        { "a flipped version and a flipped time", static () => { Flip(Base, 2); Flip(Base, 9); }, Newest },
        { "cut short", static () => File.WriteAllBytes(Base, File.ReadAllBytes(Base)[..1000]), Newest },
        { "emptied", static () => File.WriteAllBytes(Base, []), Newest },
        { "deleted", static () => File.Delete(Base), Newest },
        { "a folder in its place", static () => { File.Delete(Base); Directory.CreateDirectory(Base); }, Newest },
        { "two damaged", static () => { Flip(Base, -5); Flip(Temp, -5); }, Older },
        { "two gone", static () => { File.Delete(Base); File.Delete(Temp); }, Older },
        { "all damaged", static () => { foreach (var file in (string[])[Base, Temp, Backup]) Flip(file, -5); }, Unreadable },
        { "a value that makes no sense", static () => Write(Base, "1.0.0.0", "many"), Older },
        { "no value makes sense", static () => { Write(Base, "1.0.0.0", "many"); Write(Backup, "1.0.0.0", "more"); }, Unreadable },
        { "from a newer game", static () => Write(Base, "9.9.9", 5), Upgrade },
        { "in a newer form", static () => { Write(Base, "1.0.0.0", 5); Flip(Base, 0); }, Upgrade },
    };

    [Theory]
    [MemberData(nameof(Accidents), DisableDiscoveryEnumeration = true)]
    [LogsFault("PersistenceData ::", "A save cannot be read", "StandardCurrency holds")]
    public void After_an_accident(string what, Action accident, object expected)
    {
        PlayTwice();
        accident();
        // Taken after the accident and before loading, to prove below that a refused load changes
        // no file.
        var files = Contents();
        if (Load())
        {
            Assert.Equal((what, expected), (what, Sharks.Currency));
            // One coin more shows that the game can save over the damage and read the result. The
            // case with the folder is checked for loading only.
            Sharks.Currency++;
            if (what.StartsWith("a folder", StringComparison.Ordinal)) return;
            Assert.True(Save());
            Restart();
            Assert.True(Load());
            Assert.Equal((int)expected + 1, Sharks.Currency);
            return;
        }
        var popup = PopupManager.Instance.GetCurrentPopup<Popup_Message>()!;
        Assert.Equal((what, Localization.Get((string)expected)), (what, popup.Thing.FindBelow("Title")!.Get<Label>()!.Text));
        // Whatever asks for a save now has only an empty game to give.
        Assert.False(Save());
        popup.Close(UIPopup.ECloseAction.AcceptButton, false);
        Seconds(1);
        Assert.True(Window.WantsToClose);
        // The flag is static and would otherwise stay set after this test.
        Window.WantsToClose = false;
        FileWriter.Finish();
        Assert.Equal(files, Contents());
    }

    /// <summary>
    /// Joins name and content, so a renamed, added or altered file shows up. Sorted, because the
    /// system promises no order.
    /// </summary>
    private static List<string> Contents() => [.. Directory.GetFiles(Profile, "local*").Order()
        .Select(static file => Path.GetFileName(file) + Convert.ToHexString(File.ReadAllBytes(file)))];

    /// <summary>
    /// Opens both files without sharing them. Temp has to be held too, or loading would simply take
    /// the 300 from there.
    /// </summary>
    private static FileStream[] HoldBoth() =>
        Array.ConvertAll([Base, Temp], static file => new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None));

    private static void LetGo(FileStream[] holders) => Array.ForEach(holders, static holder => holder.Dispose());

    [Fact]
    public void A_save_that_another_program_holds_for_a_moment_is_waited_for()
    {
        PlayTwice();
        var holders = HoldBoth();
        // Lets go once, after 300 milliseconds, from another thread, while Load is waiting on this
        // one. Giving up early would load the backup's 100.
        using var end = new Timer(_ => LetGo(holders), null, 300, Timeout.Infinite);
        Assert.True(Load());
        Assert.Equal(Newest, Sharks.Currency);
    }

    /// <summary>What this version cannot use, or somebody holds for long, may be better than the backup: it is put aside for whoever can repair it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    [LogsFault("StandardCurrency holds", "A save cannot be read")]
    public void A_refused_save_is_kept(bool isHeld)
    {
        PlayTwice();
        if (!isHeld) Write(Base, "1.0.0.0", "many");
        // Read before the files are held, since afterwards they cannot be opened.
        var refused = File.ReadAllBytes(Base);
        var holders = isHeld ? HoldBoth() : [];
        Assert.True(Load());
        LetGo(holders);
        Assert.Equal(Older, Sharks.Currency);
        // Two saves, because the second could replace the refused file with an ordinary one.
        Assert.True(Save());
        Assert.True(Save());
        Assert.Equal(refused, File.ReadAllBytes(Base + ".refused"));
    }

    /// <summary>The disk is full when this file is written.</summary>
    [Theory]
    [InlineData(".temp.new", Older)]
    [InlineData(".new", Older)]
    [LogsFault("The save was not written")]
    public void A_full_disk_costs_one_save_only(string file, int expected)
    {
        Assert.SkipUnless(File.Exists("/dev/full"), "No such device on this system");
        Assert.True(Load());
        Sharks.Currency = Older;
        Assert.True(Save());
        // Writing to this device fails as on a full disk, and the link leads the save there. The
        // link is not removed by the test, yet the last save has to succeed.
        File.CreateSymbolicLink(Base + file, "/dev/full");
        Sharks.Currency = Newest;
        Assert.False(Save());
        Restart();
        Assert.True(Load());
        Assert.Equal(expected, Sharks.Currency);
        Sharks.Currency = Newest;
        Assert.True(Save());
    }

    [Fact]
    [LogsFault("test file")]
    public void Without_room_for_a_save_the_player_can_make_some()
    {
        // A folder named like the test file keeps it from being written. The first retry fails and
        // must bring the message back; the second comes after the folder is gone and loads.
        var obstacle = Directory.CreateDirectory(Path.Combine(Profile, "test"));
        var isLoaded = false;
        Deza._PersistenceManager.InitAndLoadPersistence(() => isLoaded = true);
        for (var i = 0; i < 2; i++)
        {
            if (i == 1) obstacle.Delete();
            PopupManager.Instance.GetCurrentPopup<Popup_Message>()!.OnAcceptClicked();
            // After 0.9 seconds loading must not have finished yet; one second later the retry has
            // either loaded or asked again.
            Seconds(0.9f);
            Assert.False(isLoaded);
            Seconds(1);
        }
        Assert.True(isLoaded);
        Assert.Equal(0, PopupManager.Instance.GetPopupsCount());
    }

    /// <summary>The id becomes the name of a file, and comes from a file that anybody may change.</summary>
    [Theory]
    [InlineData("player-7", "player-7.sav")]
    [InlineData("../../etc/passwd", "local.sav")]
    [InlineData("", "local.sav")]
    [LogsFault("is no name")]
    public void An_id_is_no_path(string id, string file)
    {
        Preferences.Set("UserID", id);
        Restart();
        Preferences.Set("UserID", id);
        // The manager and the path helper must agree on the name: "player-7" is kept, while an id
        // with path separators or an empty one falls back to "local".
        Assert.True(new PersistenceManager().GetCloudUserId() + ".sav" == file);
        Assert.Equal(Path.Combine(Profile, file), PersistenceUtils.GetSavePath(id));
    }
}
