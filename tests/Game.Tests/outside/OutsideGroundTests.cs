/*
 * Checks what stands in for the world outside the game, such as settings, web requests, plugins,
 * saved files and secrets, and also the sheets that put a question to the player. Time moves by
 * Frames, so replies, plugin messages and key presses are judged after a counted number of frames.
 * Saved files go through FileWriter, which has to be finished before a test reads them back. Where
 * a restart matters, Loop.Reset plays it and the test then looks at what the profile has kept.
 */
using System.IO;
using System.Net.Http;
using SharkTide.Outside.common;

namespace SharkTide.GameTests;

public sealed class OutsideGroundTests : FreshGame
{
    public sealed class Ledger { public List<string> Orders = []; }

    /// <summary>
    /// Plugins finds these methods by name and picks the overload by the kind of the argument, so
    /// the test depends on their names and parameter types.
    /// </summary>
    public sealed class Till
    {
        public string ring(int fen) => "int";
        public string ring(double yuan) => "double";
        public void jam() => throw new IOException("jammed");
        /// <summary>
        /// The message is addressed by text alone: "Shop" is the name of the Thing and "Paid" the
        /// method of its component, so renaming either one breaks the delivery.
        /// </summary>
        public void pay() => Plugins.Send("Shop", "Paid", "600");
    }

    private sealed class Shop : Component
    {
        public string? Heard;
        public void Paid(string text) => Heard = text;
    }

    [Fact, LogsFault("must be one of", "is no setting", "must be an HTTPS address", "must be a whole number")]
    public void The_command_line_holds_over_the_profile_and_wrong_settings_keep_their_defaults()
    {
        // Two entries are good, the age and the interstitials. "whale" is not a permitted value,
        // the host is not HTTPS and "x" is unknown, which makes three faults; the refused age
        // "old" is the fourth.
        File.WriteAllText(Path.Combine(Profile, "outside.json"), """
            { "partner.age": 7, "partner.interstitials": true, "partner.identity": "whale", "edition.host": "http://example.org", "x": 1 }
            """);
        OutsideSettings.Set("partner.interstitials=false");
        Assert.False(OutsideSettings.Set("partner.age=old"));
        Assert.Equal((7, false, "adult", true), (OutsideSettings.Number("partner.age"), OutsideSettings.Flag("partner.interstitials"),
            OutsideSettings.Text("partner.identity"), Web.IsEmbedded("edition.host")));
        Assert.Equal(4, Log.ErrorCount);
    }

    [Theory]
    [InlineData(null, 3, 200, null)]
    [InlineData("status:503", 3, 503, null)]
    [InlineData("refused", 3, 0, "Connection refused")]
    [InlineData("silence", 60, 0, "timeout")]
    public void A_counterpart_answers_in_a_fixed_frame(string? fault, int frames, int status, string? failure)
    {
        if (fault != null) Faults.Inject("edition/servertime", fault);
        // This name is merely the beginning of the one asked for and must not match it: the first
        // row still expects status 200 and the number in the text.
        Faults.Inject("edition/server", "html");
        WebReply? reply = null;
        Web.Send(new HttpRequestMessage(HttpMethod.Get, Web.Address("edition.host") + "servertime"), got => reply = got, seconds: 2);
        // Thirty frames make a second, so the silent row's two seconds end in frame 60. Stopping
        // one frame short shows that the reply comes neither early nor late.
        Frames(frames - 1);
        Assert.Null(reply);
        Frames(1);
        Assert.Equal((status, failure, fault == null), (reply!.Status, reply.Failure, reply.Text.Contains("1780286400")));
    }

    [Theory, LogsFault("must be an HTTPS address")]
    [InlineData("online.profileUrl", true)]
    [InlineData("online.usersUrl", false)]
    public void Only_the_country_may_be_asked_for_over_plain_http(string setting, bool isAllowed)
    {
        Assert.Equal(isAllowed, OutsideSettings.Set(setting, "http://0.0.0.0:9"));
        WebReply? reply = null;
        Web.Send(new HttpRequestMessage(HttpMethod.Get, "http://0.0.0.0:9/profile/?epoch=1"), got => reply = got, seconds: 0.2f);
        // The timeout of 0.2 seconds is six frames, so eight are enough for it to pass.
        Frames(8);
        Assert.Equal(!isAllowed, reply?.Failure == "the address is not HTTPS");
    }

    [Fact]
    public void Without_a_set_host_the_game_is_online_and_nothing_leaves_the_computer()
    {
        WebReply? reply = null;
        Web.Send(new HttpRequestMessage(HttpMethod.Get, "https://elsewhere.invalid/"), got => reply = got);
        Frames(3);
        // The refusal reaches the callback as a reply with a failure; Send itself does not throw.
        Assert.Equal(("no such host is set", Reachability.Local), (reply?.Failure, Network.Probe()));
        OutsideSettings.Set("fault.network=offline");
        Assert.Equal(Reachability.None, Network.Probe());
    }

    [Fact]
    public void Plugins_are_called_by_name_and_kinds_and_answer_in_a_later_frame()
    {
        Plugins.Replace("till", new Till());
        var (till, shop) = (Plugins.Get("till"), new Thing("Shop", new Thing("Street")).Add<Shop>());
        Assert.Equal(("int", "double"), (till.Call<string>("ring", 6), till.Call<string>("ring", 6.0)));
        Assert.Contains("ring(String)", Assert.Throws<MissingMethodException>(() => till.Call("ring", "6")).Message);
        // Assert.Throws wants the exact type, so the plugin's own exception must come through
        // without a wrapper from the call by name.
        Assert.Throws<IOException>(() => till.Call("jam"));
        till.Call("pay");
        Assert.Null(shop.Heard);
        Frames(3);
        Assert.Equal("600", shop.Heard);
    }

    [Fact, LogsFault("is damaged")]
    public void A_counterpart_remembers_and_sets_a_damaged_file_aside()
    {
        var ledger = new StateFile<Ledger>("test.json");
        ledger.Value.Orders.Add("一");
        ledger.Save();
        FileWriter.Finish();
        Assert.Equal(["一"], new StateFile<Ledger>("test.json").Value.Orders);
        // This is well-formed JSON, but a null list counts as damage. The reader gets a fresh
        // Ledger, and the file is set aside under a name ending in ".damaged".
        File.WriteAllText(OutsideFolder.File("test.json")!, """{ "orders": null }""");
        Assert.Empty(new StateFile<Ledger>("test.json").Value.Orders);
        FileWriter.Finish();
        Assert.True(File.Exists(OutsideFolder.File("test.json.damaged")));
    }

    [Fact]
    public void A_counterpart_catches_up_with_what_a_full_disk_has_refused_before_anything_else_is_written()
    {
        // A directory occupying the ".new" name makes the write fail as a full disk would, so the
        // order stays unsaved until the directory is gone.
        var inTheWay = Directory.CreateDirectory(OutsideFolder.File("test.json")! + ".new");
        var ledger = new StateFile<Ledger>("test.json");
        ledger.Value.Orders.Add("一");
        ledger.Save();
        FileWriter.Finish();
        Assert.Empty(new StateFile<Ledger>("test.json").Value.Orders);
        inTheWay.Delete();
        // The refused write has to be made good before this job runs, so the file exists by then
        // although Save was not called again. The second delegate must receive null, meaning the
        // job ended without a failure.
        FileWriter.Do(static () => Assert.True(File.Exists(OutsideFolder.File("test.json"))), Assert.Null);
        FileWriter.Finish();
        Assert.Equal(["一"], new StateFile<Ledger>("test.json").Value.Orders);
    }

    [Fact]
    public void Secrets_are_for_their_owner_alone_and_outlive_a_start_as_fractions_do()
    {
        Secrets.Set("password", "p");
        Preferences.SetFloat("played", 1.5f);
        Preferences.Flush();
        Loop.Reset();
        Assert.Equal(("p", 1.5f), (Secrets.Text("password"), Preferences.Float("played")));
        // Windows has no Unix file modes, and GetUnixFileMode throws there.
        if (OperatingSystem.IsWindows()) return;
        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Path.Combine(Profile, Secrets.FileName)));
    }

    [Theory]
    [InlineData(Key.Enter, "yes")]
    [InlineData(Key.Escape, "no")]
    [InlineData(Key.GamepadEast, "no")]
    public void A_sheet_takes_the_key_that_closes_it_also_while_time_stands(Key key, string expected)
    {
        var chosen = "";
        Clock.Scale = 0;
        // If the key also reached what lies behind the sheet, "behind" would be added to the text
        // and the comparison would fail.
        Ui.Button(Interface.Spinner, "behind", Skin.Go, default, new Vector2(900), () => chosen += "behind");
        Sheet.Show("问", "好吗？", new Choice("好", () => chosen += "yes"), Choice.WayOut("不", () => chosen += "no"));
        Input.Set(key, true);
        Frames(1);
        Assert.Equal((expected, false, false), (chosen, Input.IsDown(key), Sheet.Current.Alive()));
    }

    [Theory]
    [InlineData(true, false, "Esc")]
    [InlineData(true, true, "B")]
    [InlineData(false, false, null)]
    public void Who_plays_with_buttons_reads_on_a_sheet_which_one_leads_out(bool isByKeys, bool hasPad, string? sign)
    {
        Input.SetGamepad(hasPad);
        Interface.IsByKeys = isByKeys;
        var sheet = Sheet.Show("问", "", new Choice("好"), Choice.WayOut("不"));
        Frames(2);
        // The way out is found by its own text; any other label on that button is the sign for the
        // key.
        var way = sheet.Thing.GetAllBelow<Button>().Find(static button => button.Thing.GetAllBelow<Label>().Exists(static label => label.Text == "不"))!;
        Assert.Equal(sign, way.Thing.GetAllBelow<Label>().Find(static label => label.Text != "不")?.Text);
    }

    [Fact]
    public void A_sheet_selects_nothing_under_a_finger_that_is_still_down()
    {
        Interface.IsByKeys = true;
        // The button is already down when the sheet opens. Selecting a choice now could let the
        // same press answer it, so the selection waits for the release.
        Input.Set(Key.GamepadSouth, true);
        Frames(2);
        Sheet.Show("问", "好吗？", new Choice("好"));
        Frames(5);
        Assert.Null(Interface.Selected);
        Input.Set(Key.GamepadSouth, false);
        Frames(2);
        Assert.Equal("好", Interface.Selected!.GetBelow<Label>()!.Text);
    }
}
