/*
 * Checks how the game judges the device and talks to its native plugins: performance tiers and
 * shaders, screen margins, ids, memory, message boxes, permissions, store links, sharing and the
 * toolkit. Device data, the display and replacement plugins are put in place before the code under
 * test asks for them. Questions to the player appear as sheets, which the tests answer by the text
 * of a button. Loop.Reset plays a restart wherever something has to outlast one.
 */
using System.IO;
using SharkTide.Outside.common;
using SharkTide.Outside.phone;
using ZELK.Plugins.DeepLink;
using ZELK.Plugins.Native.Sharing;
using Tier = PlatformUtils.DeviceType;

namespace SharkTide.GameTests;

public sealed class PlatformTests : FreshGame
{
    /// <summary>
    /// The activity's methods are called by name, so their spelling has to match what the game asks
    /// for. The 80 pixels come back as the side margin.
    /// </summary>
    public sealed class NotchedActivity
    {
        public bool hasNotchInScreen() => true;
        public int getNotchPixelSize_height() => 80;
    }

    /// <summary>
    /// Answers null for the device identifier and the MAC address, which forces the salted id
    /// through its fallbacks. The methods are found by name.
    /// </summary>
    public sealed class BarePlugin
    {
        public BarePlugin init(Plugin activity) => this;
        public int GetMemoryUsage() => 51200;
        public string? GetUniqueDeviceIdentifier() => null;
        public string GetAndroidID() => "system";
        public string? GetMACAddress() => null;
    }

    private static void Be(string maker, string model) => (Parties.Get<Device>().MANUFACTURER, Parties.Get<Device>().MODEL) = (maker, model);

    /// <summary>
    /// Answers the sheet on top. The frames afterwards let it close, so that the sheet beneath
    /// becomes the current one for the next call.
    /// </summary>
    private static void Choose(string text)
    {
        Sheet.Current!.Choose(text);
        Frames(7);
    }

    /// <summary>
    /// A known model decides whatever the hardware, and the maker's name is compared without regard
    /// to case. With the maker "Desktop" the model is ignored and the hardware counts: two
    /// processors with 512 MB and a width of 960 give low, while 513 MB or a width of 1024 is by
    /// itself enough for medium.
    /// </summary>
    [Theory]
    [InlineData("samsung", "SM-G950F", 1, 256, 800, Tier.ultra, false)]
    [InlineData("SAMSUNG", "GT-I9300", 4, 256, 800, Tier.medium, false)]
    [InlineData("SAMSUNG", "Galaxy Nexus", 2, 1024, 1280, Tier.low, false)]
    [InlineData("HTC", "htc one_m8", 2, 256, 800, Tier.ultra, false)]
    [InlineData("AMAZON", "AFTM", 4, 256, 800, Tier.medium, true)]
    [InlineData("AMAZON", "AFTB", 1, 256, 800, Tier.high, true)]
    [InlineData("AMAZON", "KFTBWI", 1, 256, 800, Tier.ultra, false)]
    [InlineData("Desktop", "SM-G950F", 4, 256, 800, Tier.high, false)]
    [InlineData("Desktop", "Computer", 2, 512, 1024, Tier.medium, false)]
    [InlineData("Desktop", "Computer", 2, 513, 960, Tier.medium, false)]
    [InlineData("Desktop", "Computer", 2, 512, 960, Tier.low, false)]
    public void The_tier_follows_model_and_hardware(string maker, string model, int processors, int megabytes, int width, Tier tier, bool isConsole)
    {
        Be(maker, model);
        Assert.Equal((tier, isConsole), (PlatformUtils.Instance.CalculateDeviceType(processors, megabytes, width), PlatformUtils.Instance.IsConsole));
    }

    /// <summary>
    /// HIGH_END needs both the ultra tier and a high enough shader model: 50 passes, and 25 logs
    /// the fault and leaves LOW_END. The low tier takes the "SD" level, the others shown take
    /// "Fastest". "auto" leaves the choice to the device, here medium.
    /// </summary>
    [Theory, LogsFault("not high enough: 25")]
    [InlineData("ultra", 50, Tier.ultra, "Fastest", true)]
    [InlineData("ultra", 25, Tier.ultra, "Fastest", false)]
    [InlineData("low", 50, Tier.low, "SD", false)]
    [InlineData("auto", 50, Tier.medium, "Fastest", false)]
    public void The_rule_holds_only_when_asked_for_and_the_tier_chooses_the_shaders(string option, int shaders, Tier tier, string level, bool isHighEnd)
    {
        Be("MOTOROLA", "XT1068");
        (Options.Tier, ShaderQuality.Model) = (option, shaders);
        Assert.Equal((tier, level, isHighEnd, !isHighEnd),
            (PlatformUtils.Instance.deviceType, ShaderQuality.Level, ShaderQuality.Has("HIGH_END"), ShaderQuality.Has("LOW_END")));
    }

    /// <summary>
    /// A screen of 2340 by 1080 has a ratio of 2.17 and gets margins for round corners; 1920 by
    /// 1080 has 1.78 and gets none until the remote ratio drops to 1.5. "wide" is no number and
    /// changes nothing. With a notch, its 80 pixels replace the smaller 53.
    /// </summary>
    [Theory]
    [InlineData(2340, false, "", 53)]
    [InlineData(2340, true, "", 80)]
    [InlineData(1920, true, "", 80)]
    [InlineData(1920, false, "wide", 0)]
    [InlineData(1920, false, "1.5", 44)]
    public void Margins_make_room_for_round_corners_and_a_notch(int width, bool hasNotch, string remoteRatio, short side)
    {
        Display.Reported = (width, 1080);
        if (hasNotch) Plugins.Replace(Plugins.ActivityName, new NotchedActivity());
        // Makes the instance from the display and activity set above, before the remote ratio is
        // loaded over it.
        _ = PlatformUtils.Instance;
        RemoteConfigManager.Instance.GetMasterRemoteConfig().Data = new ValueMap
        {
            ["PlatformUtils"] = new ValueMap { ["MinScreenRatioForRoundCorners"] = remoteRatio },
        };
        PlatformUtils.LoadRemoteConfiguration(RemoteConfigManager.Instance);
        Assert.Equal([side, side, 0, 0], PlatformUtils.GetMarginOffsets_LeftRightTopBottom());
        Assert.Equal(side > 0, PlatformUtils.HasMargins);
    }

    [Fact]
    public void Objects_switch_themselves_off_by_tier_and_by_the_first_flag_of_the_platform()
    {
        static bool Stays<T>(Action<T> set) where T : Component, new()
        {
            // The Thing starts switched off so that the component's fields are set before it
            // wakes. Switching it on lets the component decide, and On is false afterwards if it
            // has switched its Thing off.
            var thing = new Thing("Exclusive") { On = false };
            set(thing.Add<T>());
            thing.On = true;
            return thing.On;
        }
        static bool Admits(params PlatformUtils.ConsoleFlag[] flags) => Stays<PlatformExclusive>(it => it.platformFlags = new()
        {
            EnableOnAllPlatforms = false,
            EnabledPlatforms = [.. Array.ConvertAll(flags, static flag =>
                new PlatformUtils.PlatformFlag { EnabledPlatform = PlatformUtils.StoreFlag.GooglePlay, ConsoleFlag = flag })],
        });
        PlatformUtils.Instance.deviceType = Tier.medium;
        Assert.True(Stays<DeviceTypeExclusive>(static it => it.m_minDeviceType = Tier.medium));
        Assert.False(Stays<DeviceTypeExclusive>(static it => it.m_minDeviceType = Tier.high));
        // An empty list admits nothing. In the last case the first flag for the store refuses a
        // device that is no console, and "Both" further down does not rescue it.
        Assert.Equal([false, true, false],
            [Admits(), Admits(PlatformUtils.ConsoleFlag.NonConsoleOnly), Admits(PlatformUtils.ConsoleFlag.ConsoleOnly, PlatformUtils.ConsoleFlag.Both)]);
    }

    [Fact]
    public void Without_plugins_questions_have_fixed_answers_or_fail()
    {
        Plugins.IsPhone = false;
        Assert.Equal(("XX", "NA", true, "0123456789", Profile), (ZELKNativeBinding.GetUserLocation(), ZELKNativeBinding.GetAppVersion("x"),
            ZELKNativeBinding.HasPermission("x"), ZELKNativeBinding.GetSaltedUniqueIdentifier(), ZELKNativeBinding.PersistentDataPath));
        Assert.Throws<InvalidOperationException>(ZELKNativeBinding.GetBundleVersion);
        Assert.Throws<InvalidOperationException>(static () => ZELKNativeBinding.GetMaxHeapMemory());
    }

    [Fact]
    public void The_salted_id_lasts_for_the_profile_stays_out_of_the_log_and_has_fallbacks()
    {
        var logged = "";
        Log.Written += line => logged += line.Text;
        var id = ZELKNativeBinding.GetSaltedUniqueIdentifier();
        // The first nine letters are the fixed prefix "sharktide", so the comparison looks for the
        // part that is particular to this profile.
        Assert.DoesNotContain(id[9..], logged);
        Loop.Reset();
        Assert.Equal(id, ZELKNativeBinding.GetSaltedUniqueIdentifier());
        Loop.Reset();
        Plugins.Replace(ZELKNativeBinding.PluginName, new BarePlugin());
        // With no device identifier the system's id is used, giving "sharktide" and "system". With
        // the old MAC option on, the null address leads to the fixed digits instead.
        Assert.Equal("sharktidesystem", ZELKNativeBinding.GetSaltedUniqueIdentifier());
        ZELKNativeBinding.compatUseOldAndroidMACforUDID = true;
        Assert.Equal("sharktide0123456789", ZELKNativeBinding.GetSaltedUniqueIdentifier());
    }

    [Fact]
    public void Resident_memory_is_sampled_after_a_second()
    {
        Plugins.Replace(ZELKNativeBinding.PluginName, new BarePlugin());
        var monitor = new MemoryMonitor();
        // An update counts as a thirtieth of a second, so 29 stay short of the first sample of
        // resident memory, while the heap is measured already. Two more pass the second.
        for (var i = 0; i < 29; i++) monitor.Update();
        Assert.Equal((0, true), (monitor.rssMegabytes, monitor.peakHeapMegabytes > 0));
        for (var i = 0; i < 2; i++) monitor.Update();
        // The plugin's 51200 is counted in units of 4 KB: 51200 × 4 / 1024 = 200 MB.
        Assert.Equal(200, monitor.peakRssMegabytes);
    }

    [Fact]
    public void Each_message_box_answers_its_own_callback()
    {
        var heard = "";
        ZELKNativeReceiver.Instance.ShowMessageBoxWithCallback("一", "", isOk => heard += $"first {isOk};");
        ZELKNativeReceiver.Instance.ShowMessageBoxWithButtonsAndCallback("二", "", "好", "不", isOk => heard += $"second {isOk};");
        // The second box lies on top and is answered first. The first box was given no button
        // texts, so it carries the default "确定".
        Choose("不");
        Choose("确定");
        Assert.Equal("second False;first True;", heard);
    }

    [Fact]
    public void Permissions_are_granted_together_and_a_refusal_or_a_new_request_ends_the_old_one()
    {
        var heard = new List<string>();
        var receiver = ZELKNativeReceiver.Instance;
        void Ask(params string[] names) => receiver.TryShowPermissionExplanation(names, "", "", (granted, _) => heard.Add($"{names[0]} {granted}"));
        Ask("a", "b");
        // One grant out of two is not enough for an answer; the callback waits until "b" is
        // granted as well.
        receiver.PermissionReceivedSuccess("a");
        Assert.Empty(heard);
        Frames(3);
        Faults.Inject("permissions/e", "denied");
        Ask("c");
        // The new request ends the one for "c" with a refusal. It then fails as a whole because
        // "e" is denied, although "d" is not.
        Ask("d", "e");
        Frames(3);
        Assert.Equal(["a True", "c False", "d False"], heard);
    }

    [Fact]
    public void A_store_link_installs_a_make_believe_game_which_can_then_be_opened()
    {
        Assert.False(DeepLinkBinding.OpenApplication("sibling", "START", "key"));
        DeepLinkBinding.OpenAppStore("");
        Assert.Null(Sheet.Current);
        DeepLinkBinding.OpenAppStore("market://details?id=sibling");
        Choose("模拟安装");
        // The make-believe installation has to outlast a restart, as a real one would.
        Loop.Reset();
        Assert.True(DeepLinkBinding.ApplicationExists("sibling") && DeepLinkBinding.OpenApplication("sibling", "START", "key"));
        Assert.NotNull(Notice.Current);
    }

    [Fact, LogsFault("Issue creating", "Cant get app name", "Can't get deep link", "Could not find ZELKNativeSharing")]
    public void Missing_plugins_for_links_and_sharing_do_no_harm()
    {
        Plugins.Replace(DeepLinkImplementationAndroid.AndroidClassName, null);
        Plugins.Replace(NativeSharingAndroid.PluginName, null);
        Assert.Equal(("UNKNOWN", null), (DeepLinkBinding.GetAppName(), DeepLinkBinding.GetLinkData("key")));
        NativeSharing.Instance.ShareImage(Picture.White, static _ => Assert.Fail());
        Frames(7);
        // The missing plugin has to be noticed before the picture is written, or a cache folder
        // would be left behind.
        Assert.False(Directory.Exists(Path.Combine(Profile, "cache")));
    }

    [Fact]
    public void Sharing_keeps_a_copy_and_every_result_goes_to_the_latest_callback()
    {
        var heard = new List<bool>();
        NativeSharing.Instance.ShareImage(Window.Copy(0, 0, 64, 36), static _ => Assert.Fail());
        NativeSharing.Instance.ShareImage("看", Picture.White, heard.Add);
        // The second sheet is on top and is cancelled; the first is then saved, which is why the
        // one file measures 64 by 36. Both results go to the second callback, and so does the
        // plugin's own message, whose text "True" is heard as false.
        Choose("取消");
        Choose("保存");
        World.Find(NativeSharingAndroid.SupportObject)!.Tell("OnShareCompletedEvent", "True");
        Assert.Equal([false, true, false], heard);
        var copy = Picture.Decode(File.ReadAllBytes(Assert.Single(Directory.GetFiles(OutsideFolder.File("shared")!))));
        Assert.Equal((64, 36), (copy!.Width, copy.Height));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 30)]
    public void The_toolkits_lookup_takes_a_second_or_is_given_up(bool hangs, int seconds)
    {
        if (hangs) Faults.Inject("toolkit", "never");
        var lookup = ZELKNativeReceiver.Instance.StartRoutine(KelmobileToolkit.instance.network_countryAndTime_init());
        // At thirty frames a second the lookup ends in frame 30, or in frame 900 when it hangs.
        // The test stops one frame earlier to hold it to the exact moment.
        Frames(seconds * 30 - 1);
        Assert.False(lookup.IsDone);
        Frames(1);
        Assert.True(lookup.IsDone);
    }

    [Fact]
    public void The_toolkit_keeps_a_token_for_each_environment()
    {
        var (toolkit, uat) = (KelmobileToolkit.instance, KelmobileToolkit.KelservicesEnvironment.UAT);
        Assert.True(toolkit.kelmobileAccessToken_save(uat, "t"));
        // A token that is missing reads as an empty text and not as null.
        Assert.Equal(("t", ""), (toolkit.kelmobileAccessToken_get(uat), toolkit.kelmobileAccessToken_get(KelmobileToolkit.KelservicesEnvironment.PROD)));
        toolkit.kelmobileAccessToken_delete(uat);
        Assert.Equal("", toolkit.kelmobileAccessToken_get(uat));
    }
}
