using System.Globalization;
using System.IO;
using System.Linq;
using System.Text;
using SharkTide.Outside.phone;
using SharkTide.Outside.studio;

namespace SharkTide.GameTests;

public sealed class ConfigurationTests : OnlineGame
{
    private const string Met = "'Criteria':{'MaxGameRuns':9}", Unmet = "'Criteria':{'MinGameRuns':9}";

    private static RemoteConfigManager Settings => RemoteConfigManager.Instance;

    private static ValueMap Read(string json) => Json.ReadObject(json.Replace('\'', '"'));

    private static void Layers(params string[] layers) =>
        Settings.OverrideWithLiveEventsRemoteConfigs([.. layers.Select(static layer => new NestedDictionary(Read(layer)))]);

    private static bool? Download(string document)
    {
        bool? isGood = null;
        Parties.Get<ConfigEndpoint>().Document = Read(document);
        CoroutineUtils.StartOnRoot(Settings.DownloadRemoteConfig(result => isGood = result));
        Frames(5);
        Settings.PopulateWithCachedOrDownloadedConfig();
        return isGood;
    }

    [Theory]
    [InlineData("' TRUE '", "True ! !  TRUE "), InlineData("'1'", "! 1 1 1"), InlineData("'1,000.5e1'", "! ! 10005 1,000.5e1"),
        InlineData("'NaN'", "! ! ! NaN")]
    [InlineData("2.5", "True 2 2.5 2.5"), InlineData("3.5", "True 4 3.5 3.5"), InlineData("2147483648", "True ! 2147483648 2147483648")]
    [InlineData("0.30000000000000004", "True 0 0.30000000000000004 0.3"), InlineData("false", "False 0 0 False"), InlineData("null", "False 0 0 ")]
    public void A_value_is_read_as_each_kind_or_throws(string value, string expected)
    {
        static string? Tried(Func<object> read)
        {
            try { return Convert.ToString(read(), CultureInfo.InvariantCulture); }
            catch (Exception e) when (e is FormatException or OverflowException) { return "!"; }
        }
        Layers($"{{'A':{{'B':{value}}}}}");
        Assert.Equal(expected, string.Join(' ', Tried(() => Settings.GetVariableBoolean("A.B", true)), Tried(() => Settings.GetVariableInt("A.B", 7)),
            Tried(() => Settings.GetVariableDouble("A.B", 7)), Tried(() => Settings.GetVariableString("A.B", "usual"))));
    }

    [Fact]
    public void Each_key_comes_from_the_first_layer_that_has_it_and_the_first_default_sticks()
    {
        Download("{'A':{'X':1,'Y':1,'Z':1}}");
        Layers("{'A':{'X':3},'B':5}", "{'A':{'X':2,'Y':2}}");
        Assert.Equal([3, 2, 1, 3, 3], ((string[])["A.X", "A.Y", "A.Z", "B.C", "B.C"]).Select((key, i) => Settings.GetVariableInt(key, i)));
        Assert.Equal(["X"], Settings.GetVariableObjectKeys("A"));
        Assert.Equal((false, null), (Settings.HasVariable("B.C"), Settings.GetVariableObjectKeys("B")));
        Layers();
        Assert.Equal((1, 7), (Settings.GetVariableInt("A.X", 0), Settings.GetVariableInt("B.C", 7)));
    }

    [Theory, LogsFault("is not a dictionary and can not store")]
    [InlineData("'Override-Config':{" + Met + ",'S':{'X':5}}", "5 2"), InlineData("'Override-Config':{" + Unmet + ",'S':{'X':5}}", "1 2")]
    [InlineData("'Custom-Config':{" + Met + ",'S':{'X':6}},'Override-Config':{" + Met + ",'S':{'X':5}}", "6 0")]
    [InlineData("'Custom-Config':{'S':{'X':6}}", "1 2"), InlineData("'Override-Config':{" + Met + ",'S':{'Y':4,'X':{'Deeper':5}}}", "1 4")]
    [InlineData("'AB-Tests':{'T':{'Enabled':true,'Groups':'a,b','GroupDefinitions':{'a':{'S':{'X':8}},'b':{'S':{'X':8}}}}}", "8 2")]
    public void The_sections_of_a_block_are_resolved_for_the_player(string section, string expected)
    {
        Start();
        Assert.True(Download("{'Biz':{'S':{'X':1,'Y':2}," + section + "},'Next':{'Override-Config':{" + Met + ",'X':9}}}"));
        Assert.Equal(expected, $"{Settings.GetVariableInt("Biz.S.X", 0)} {Settings.GetVariableInt("Biz.S.Y", 0)}");
        Assert.Equal(9, Settings.GetVariableInt("Next.X", 0));
    }

    [Fact, LogsFault("OrgnCRC doesn't match!", "Failed to download server config")]
    public void Only_a_document_that_passes_its_check_is_used_and_cached()
    {
        Assert.Equal(0x858C86056FB4UL, RemoteConfigManager.OrgnCRC(Encoding.ASCII.GetBytes("""{"OrgnCRC":"############","Biz":{"A":1}}""")));
        Assert.True(Download("{'Biz':{'A':1}}"));
        Faults.Inject("config", "changed-byte");
        Assert.False(Download("{'Biz':{'A':3}}"));
        Quit();
        Assert.Contains("858C86056FB4", File.ReadAllText(Path.Combine(Profile, "cache/GooglePlay.json")));
        Faults.Inject("config", "status:404");
        Settings.InitializeZELK();
        Frames(5);
        Settings.PopulateWithCachedOrDownloadedConfig();
        Assert.Equal((1, true), (Settings.GetVariableInt("Biz.A", 0), Settings.IsUsingCachedRemoteConfig));
    }

    // ---- experiments

    private static bool Experiment(string members) => ABTestEntry.TryApplyABTests(new NestedDictionary(Read(
        "{'AB-Tests':{'T':{'Enabled':true,'Groups':'a,Tb','GroupDefinitions':{'a':{},'Tb':{},'nil':null}," + members + "}}}")), "", "test");

    [Theory, LogsFault("[ABTest]")]
    [InlineData("'JSONVersion':3", "", ""), InlineData("'Enabled':false", "", ""), InlineData("'Targeting-Criteria':{'MinGameRuns':9}", "", "")]
    [InlineData("'Experiment':'U'", "Not match", ""), InlineData("'Groups':'a'", "minimum two", ""), InlineData("'Groups':'a,,Tb'", "are EMPTY", "")]
    [InlineData("'Groups':'a, Tb'", "' Tb' is NOT PRESSENT", ""), InlineData("'Groups':'nil,nil'", "NOT FOUND", "")]
    [InlineData("'Targeting-Criteria':5", "FAILED to parse", ""), InlineData("'StartABTest-Criteria':{'MinGameRuns':9}", "", "T, NotApplicable, False")]
    public void An_experiment_that_is_not_for_the_player_or_not_sound_stays_off(string members, string complaint, string report)
    {
        Start();
        Listen();
        var sender = RecordingSender.Register();
        Assert.False(Experiment(members));
        Assert.True(complaint == "" ? Logged.Count == 0 : Logged.Single().Contains(complaint), string.Join('\n', Logged));
        Assert.Equal(report, string.Concat(sender.Of("ReportABTestExperiment")));
    }

    [Theory, LogsFault("DUPLICATED")]
    [InlineData("a", "T, T_a, False"), InlineData("Tb", "T, Tb, False"), InlineData("gone", "True")]
    public void A_player_stays_in_his_group_while_it_is_listed(string stored, string report)
    {
        Start();
        Preferences.Set("ABtest_T.Group", stored);
        var sender = RecordingSender.Register();
        Assert.Equal((true, false), (Experiment("'Experiment':' T '"), Experiment("")));
        Assert.EndsWith(report, sender.Of("ReportABTestExperiment").Single());
        Assert.Contains(Preferences.Text("ABtest_T.Group"), (string[])["a", "Tb"]);
    }

    // ---- switches

    private sealed class Sleeper : Component
    {
        public static int Woken;

        protected override void Wake() => Woken++;
    }

    [Theory]
    [InlineData("Xmas", "", "", "SP_Leprechaun PF_PumpkinManager"), InlineData("Xmas", "Xmas", "", "Decoration SP_Leprechaun PF_PumpkinManager")]
    [InlineData("SaintPatrick", "SaintPatrick", "Other", "Decoration SP_Leprechaun PF_PumpkinManager")]
    [InlineData("SaintPatrick", "", "QZMMooncake", "Decoration PF_PumpkinManager")]
    [InlineData("PotofGold", "", "QZMHeartNationalDay", "Decoration SP_Leprechaun PF_PumpkinManager")]
    [InlineData("Halloween", "", "QZMEnemySharkZombie", "Decoration SP_Leprechaun"), InlineData("SharkWeek", "SharkWeek", "", "")]
    public void A_switch_takes_away_what_is_out_of_season_before_it_wakes(string key, string season, string festival, string left)
    {
        LogIn();
        Faults.Inject("events/BFY/GetRunningEvents", """body:{"response":{"runningEvents":[]}}""");
        var payload = Payloads.Contest(more: $$""" "remoteConfig": {"RemoteConfigSwitch": {"{{festival}}": true} } """);
        if (festival != "") Payloads.Show(new ValueMap(payload) { ["ViewedPrizes"] = true });
        Frames(10);
        Layers($"{{'RemoteConfigSwitch':{{'{season}':true,'{festival}':true}}}}");
        var root = new Thing("Season") { On = false };
        foreach (var name in (string[])["Decoration", "SP_Leprechaun", "PF_PumpkinManager"]) new Thing(name) { Parent = root }.Add<Sleeper>();
        var seasonal = root.Add<RemoteConfigSwitch>();
        (seasonal.m_key, seasonal.m_controlledObjects, Sleeper.Woken) = (key, [root.Child("Decoration")!], 0);
        root.On = true;
        Frames(1);
        Assert.Equal(left, string.Join(' ', root.Children.Where(static child => child.IsActive).Select(static child => child.Name)));
        Assert.Equal(left.Split(' ', StringSplitOptions.RemoveEmptyEntries).Length, Sleeper.Woken);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_skin_follows_its_switch(bool isOn)
    {
        Layers($"{{'RemoteConfigSwitch':{{'Xmas':{(isOn ? "true" : "false")}}}}}");
        var tree = new Thing("Tree") { On = false };
        var (view, change) = (tree.Add<MeshView>(), tree.Add<RemoteConfigChangeSkin>());
        (change.m_key, change.m_skin, change.m_defaultState, tree.On) = ("Xmas", new Material("creature"), !isOn, true);
        Assert.Equal(isOn, view.Material == change.m_skin);
    }

    // ---- the forced update; the game is 1.0.0.0

    [Theory, LogsFault("ForceAppUpdate: ")]
    [InlineData("", false), InlineData("'MinAppVersionAllowed':'1.0.1'", true), InlineData("'MinAppVersionAllowed':'1.0'", false)]
    [InlineData("'MinAppVersionAllowed':'2.0','ExcludedDeviceModels':'Other,Computer'", false), InlineData("'MinAppVersionAllowed':'soon'", false)]
    [InlineData("'MinAppVersionAllowed':'2.0','MinOSVersion':21", true), InlineData("'MinAppVersionAllowed':'2.0','MinOSVersion':'22'", false)]
    [InlineData("'UpdateAppVersions':'0.9,,1.0.0.0'", true), InlineData("'UpdateAppVersions':'1.0.0'", false)]
    [InlineData("'UpdateAppVersions':'1.0.0.0','MinAppVersionAllowed':'0.5'", false)]
    public void An_update_is_forced_only_on_who_needs_it_and_can_take_it(string members, bool isRequired)
    {
        Parties.Get<Device>().SDK_INT = 21;
        Layers("{'ForceAppUpdate':{" + members + "}}");
        ForceAppUpdate.LoadRemoteConfiguration(Settings);
        Assert.Equal(isRequired, ForceAppUpdate.IsAppUpdateRequired());
    }

    [Fact]
    public void A_forced_update_ends_the_boot_behind_one_message_that_can_be_seen()
    {
        Layers("{'ForceAppUpdate':{'MinAppVersionAllowed':'2.0'}}");
        ForceAppUpdate.LoadRemoteConfiguration(Settings);
        Scenes.LoadNow("Splash");
        Seconds(9);
        ForceAppUpdate.ShowAppUpdateMessage();
        Assert.True(Shows("FE_FORCE_APP_UPDATE_DESC"));
        Assert.Equal((1, FlowManager.EState.LoadingFrontEnd), (PopupManager.Instance.GetPopupsCount(), Deza._FlowManager.State));
        Assert.False((World.Find<SplashLoader>()?.m_splashCanvas).Alive());
    }
}
