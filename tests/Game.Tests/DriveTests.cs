/*
 * Plays scripts of text commands through a Session and judges the game by what it says and by the
 * faults it gathers. Play puts both into one list and names no profile; Faults drops the talk and
 * plays in this test's Profile, so two calls in one test are two launches that share their saves.
 * Some scripts are iterators, whose code between two lines runs while the game is on. Feast, Soak
 * and Life bring small doses of the longer checks.
 */
using System.IO;
using System.Linq;
using System.Text.RegularExpressions;
using SharkTide.Driver;

namespace SharkTide.GameTests;

/// <summary>Plays by scripts, and a sample of the long checks.</summary>
public sealed class DriveTests : FreshGame
{
    /// <summary>
    /// FreshGame's constructor has already reset the game when this runs, and the builders are
    /// found before a script loads a scene.
    /// </summary>
    public DriveTests() => Builders.Discover(typeof(Session).Assembly);

    private static List<string> Play(string scene, int seed, params string[] lines)
    {
        var said = new List<string>();
        var session = new Session { Scene = scene, Seed = seed, Say = said.Add };
        session.Play(lines);
        // Faults follow the talk in the same list, so an empty result means that nothing was
        // printed and nothing went wrong.
        said.AddRange(session.Faults);
        return said;
    }

    [Fact]
    public void The_same_seed_and_script_give_the_same_sea()
    {
        string[] script = ["step 100", "press Action", "steer 1 0", "at 200 click 960 900", "step 50", "print frame hash"];
        var first = Play("BenchSea", 7, script);
        // Single rules out faults too, as they would be further lines in the list.
        Assert.StartsWith("frame 254", Assert.Single(first));
        Assert.Equal(first, Play("BenchSea", 7, script));
        Assert.NotEqual(first, Play("BenchSea", 8, script));
    }

    [Theory]
    [InlineData("until InGame", "did not come")]
    [InlineData("expect objects < 3", "it is")]
    [InlineData("dance", "no command")]
    [InlineData("press Nothing", "no button")]
    public void A_script_that_goes_wrong_says_where(string line, string complaint)
    {
        var said = Play("BenchSea", 1, "step 1", line, "print frame");
        Assert.Contains(complaint, Assert.Single(said));
        Assert.Contains("line 2", said[0]);
    }

    /// <summary>
    /// The second go comes while the cinematic of the door is on, which the first go to x 318 set
    /// off. After 300 more steps both shark and camera must be left of 0, so neither was pulled
    /// back.
    /// </summary>
    [Fact]
    public void A_door_that_has_the_shark_does_not_fetch_it_back_from_where_a_script_puts_it() => Assert.Empty(Play("Splash", 1,
        "run reef", "step 30", "go 318 -56", "until cinematic = portalEnter", "go -60 -14", "step 300", "expect x < 0", "expect GameCamera.positionX < 0"));

    /// <summary>
    /// Taken from the enum, so that a new shark is tested without a change here.
    /// </summary>
    public static TheoryData<string> Sharks =>
        [.. Enum.GetNames<SharkType>().Where(static name => name != nameof(SharkType.none))];

    /// <summary>
    /// Speed is the one thing measured; the rest of the script passes if it raises no fault.
    /// </summary>
    [Theory]
    [MemberData(nameof(Sharks))]
    public void Every_shark_swims_boosts_and_uses_its_power(string shark) => Assert.Empty(Play("Splash", 1,
        $"run {shark}", "steer 1 -0.3", "step 60", "expect speed > 1", "hold Action", "step 60", "let Action", "press Power",
        "steer -0.5 1", "step 200", "set y -10", "press Power", "steer 0 0", "step 60"));

    [Theory]
    [InlineData("run ghost", "go 700 -100", "set Player.IsGoldRush true", "step 30", "set Player.IsGoldRush false", "step 9")]
    [InlineData("run mako", "go 740 -30", "steer 1 0", "hold Action", "step 200")]
    [InlineData("until InFrontEnd", "step 60", "set SharksCarouselManager.ActiveShark tiger", "step 9", "set SharksCarouselManager.ActiveShark reef", "step 9")]
    public void Neither_a_rush_nor_a_cliff_nor_the_next_shark_makes_the_light_leap(params string[] lines)
    {
        var session = new Session { Scene = "Splash", IsWatched = true, Say = static _ => { } };
        session.Play(lines);
        // Faults of other kinds are let pass here; only a leap fails the test.
        Assert.DoesNotContain(session.Faults, static fault => fault.Contains("leaps"));
    }

    /// <summary>A small part of ./soak eat.</summary>
    [Theory]
    [InlineData(SharkType.mako, "the boost held on an empty tank")]
    [InlineData(SharkType.tigerEvolved, "a boost that is tapped")]
    [InlineData(SharkType.reef, "fire")]
    [InlineData(SharkType.greatWhite, "shocks")]
    public void A_hungry_shark_eats(SharkType shark, string plight)
    {
        var complaints = new List<string>();
        // The plight is picked by its exact Name, so the words in the cases above must match one
        // in Plight.All.
        var course = new Feast(shark, complaints.Add).EveryPlight(Plight.All.Where(one => one.Name == plight));
        Assert.True(new Session { Scene = "Splash" }.Play(course.Prepend("until InFrontEnd")));
        Assert.Equal("", Assert.Single(complaints));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Somebody_who_presses_everything_breaks_nothing(int seed)
    {
        var said = new List<string>();
        Assert.Empty(Soak.Play("Splash", 3, seed, said.Add));
        var places = said.Last(static line => line.StartsWith("seconds in: "));
        // Without this the test could pass with a player who hardly left the menus: " run 91" in
        // the last summary is enough, " run 90" is not. The whole summary is shown on failure.
        Assert.True(Regex.Match(places, @" run (\d+)") is { Success: true } run && int.Parse(run.Groups[1].Value) > 90, places);
    }

    [Fact]
    public void A_game_that_may_write_no_file_says_so_and_has_a_way_out()
    {
        Assert.SkipUnless(Disk.CanBeFull, "The size of files cannot be limited on this system");
        var file = Path.Combine(Profile, "life.json");
        new Life { Date = Session.UsualStart, Presses = 2, BeginsWithFullDisk = true }.Write(file);
        using var game = Life.Start(file, Profile);
        // Empties the error pipe in the background; if it filled up, the game would block while
        // the next line waits for its output to end.
        game.BeginErrorReadLine();
        var told = game.StandardOutput.ReadToEnd();
        Assert.DoesNotContain(Life.Fault + '\t', told);
        Assert.Contains(Life.Reached + "\tpopup Popup_Message", told);
    }

    [Theory]
    [InlineData("step 1")]
    [InlineData("press Cancel")]
    [InlineData("die")]
    public void Who_closes_the_window_during_a_run_is_paid_once(string last)
    {
        // The run ends in three ways: still going on, after Cancel, and after a death. The 500
        // must be paid when the window closes, but not on top of a payment already made.
        Assert.Empty(Faults(["run reef", "step 60", "set GameLogic.sessionStandardCurrency 500", last, "window close"]));
        // A second payment would give at least 1000; the room up to 600 is for coins picked up on
        // the way.
        Assert.Empty(Faults(["until InFrontEnd", "step 60", "expect purse >= 500", "expect purse < 600"]));
    }

    /// <summary>The run is saved every half minute.</summary>
    [Fact]
    public void A_power_cut_leaves_the_coins_and_the_growth_of_the_run()
    {
        // At 30 frames a second 1000 steps are about 33 seconds, enough for one save at the half
        // minute. The script ends without a close, so nothing else is asked to save the run.
        Assert.Empty(Faults(["run mako", "step 60", "set growth 0.25", "set GameLogic.sessionStandardCurrency 500", "step 1000"]));
        Assert.Empty(Faults(["until InFrontEnd", "step 60", "expect purse >= 500", "run mako", "expect growth >= 0.25", "expect growth < 0.4"]));
    }

    /// <summary>Whoever deletes the folder under a running game, or whose disk is full, keeps what he earned.</summary>
    [Theory]
    [InlineData("deleted")]
    [InlineData("blocked")]
    [LogsFault("The save was not written")]
    public void A_purse_outlives_its_folder(string mishap)
    {
        var isTold = false;
        // A folder of this name stands in the way of the file that the save is first written to,
        // so that writing fails.
        var block = Path.Combine(Profile, "local.sav.temp.new");
        // Relies on the session asking for one line at a time: the code after a yield runs when
        // the command before it has been played, so the mishap strikes in the middle of the run.
        IEnumerable<string> Run()
        {
            // No contest, whose window would be taken for the warning.
            yield return "fault events/BFY/GetRunningEvents without:runningEvents";
            yield return "run reef";
            yield return "set SharkStats.Currency 700";
            if (mishap == "deleted") Directory.Delete(Profile, true); else Directory.CreateDirectory(block);
            foreach (var line in new[] { "date -90000", "play 5", "die", "step 300", "close", "until InFrontEnd", "step 90", "expect purse >= 700" })
                yield return line;
            // Has to be read before "close" takes the window away. Only the blocked save is
            // expected to warn; a deleted folder is not.
            isTold = GameCommands.HasWindow;
            if (mishap == "deleted") yield break;
            // With the way free again, the game can still write the purse before the script ends.
            Directory.Delete(block);
            yield return "close";
            yield return "step 30";
        }
        Assert.Empty(Faults(Run()));
        Assert.Equal(mishap == "blocked", isTold);
        // A new session knows only what is on the disk, so this proves that the 700 was written in
        // the end.
        Assert.Empty(Faults(["until InFrontEnd", "step 60", "expect purse >= 700"]));
    }

    /// <summary>
    /// FreshGame empties Profile before each test but not between calls, so a later call finds the
    /// saves of an earlier one.
    /// </summary>
    private static IReadOnlyList<string> Faults(IEnumerable<string> lines)
    {
        var session = new Session { Scene = "Splash", Profile = Profile, Say = static _ => { } };
        session.Play(lines);
        return session.Faults;
    }

    /// <summary>Whatever is added to the sea: somebody who can play finds enough to eat on the home reef.</summary>
    [Fact]
    public void The_home_reef_feeds_a_good_player() =>
        Assert.Empty(Faults(["run reef", "play 90 good", "expect runs = 1", "expect eats > 70", "expect health > 50"]));

    [Fact]
    public void A_script_may_begin_by_playing() => Assert.Empty(Faults(["play 2 good", "expect state = InGame"]));

    /// <summary>
    /// There is no assertion: the test passes by returning, which it would not do if OpenMenu kept
    /// waiting for a menu after the window wants to close.
    /// </summary>
    [Fact]
    public void Nobody_waits_for_the_menu_of_a_game_that_is_being_closed() => GameCommands.OpenMenu(static _ => Window.WantsToClose = true);

    /// <summary>
    /// The mako's run follows a death, the kraken's breaks off one that is still on, and all three
    /// count.
    /// </summary>
    [Fact]
    public void A_run_follows_on_a_finished_one_and_on_one_that_is_still_on() => Assert.Empty(Faults(
        ["run reef", "step 9", "die", "run mako", "expect Player.SharkType = mako", "run kraken", "expect runs = 3", "set charge 40", "expect charge = 40"]));

    /// <summary>The first comes from a disk, which may be full.</summary>
    [Fact]
    [LogsFault("Exception")]
    public void An_exception_that_was_caught_and_logged_still_counts()
    {
        // Both exceptions are logged when the session asks for a second line. Just one fault may
        // come of them: the IOException is left out, the other counts.
        static IEnumerable<string> Lines()
        {
            yield return "step 1";
            Debug.LogException(new IOException("full"));
            Debug.LogException(new InvalidOperationException("lost"));
        }
        Assert.Contains("lost", Assert.Single(Faults(Lines())));
    }

    [Fact]
    public void A_save_survives_the_death_of_the_game() => Assert.Empty(SaveChecks.KillWhileSaving(6));

    /// <summary>
    /// The fixed seed lets a failure be repeated.
    /// </summary>
    [Fact]
    [LogsFault("PersistenceData ::", "PERSISTENCE", "[Persistence]", "shopItem was not found")]
    public void A_save_survives_a_disk_that_changes_bytes() => Assert.Empty(SaveChecks.Damage(300, seed: 1));
}
