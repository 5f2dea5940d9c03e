/*
 * Checks the rules of radio and pub directly on the shared home manager: its tables, the change of
 * day, and what survives saving and loading. A typical test sets the clock, configures the
 * manager, changes its state, saves, moves the clock and loads again. Saved state lies in a
 * section under the id of the event, so the configured event and the section have to agree. Other
 * test classes use Configure as well, to open the home with the shipped tables.
 */
using System.Linq;
using QZM;

namespace SharkTide.GameTests;

/// <summary>The rules of radio and pub, without their screens.</summary>
public sealed class SharkHomeModelTests : FreshGame
{
    /// <summary>
    /// Serves both as the id of the configured event and as the key of the saved section. If the
    /// two differed, State would not find what Save wrote.
    /// </summary>
    private const string Event = "eventLocal1102";

    /// <summary>
    /// The reward check looks items up in the shop of the Deza instance, so one has to exist with
    /// its persistence loaded. It is told not to open a menu, as these tests need no screen.
    /// </summary>
    public SharkHomeModelTests()
    {
        new Thing("Deza").Add<Deza>().OpensMenu = false;
        Deza._PersistenceManager.InitAndLoadPersistence(static () => { });
    }

    private static QZMSharkHomeManager Home => QZMSharkHomeManager.Instance;

    /// <summary>
    /// Parses the text on each call, so a test may spoil its result without touching that of
    /// another.
    /// </summary>
    internal static ValueMap Shipped() =>
        new NestedDictionary(Json.ReadObject(TextAsset.Load("JsonConfig/SharkHomeConfig")!.Text)).GetDictionary("remoteConfig.LocalSharkHome", null)!;

    /// <summary>
    /// Without data the shipped tables are used.
    /// </summary>
    internal static void Configure(ValueMap? data = null) => Home.InitSharkHome(data ?? Shipped(),
        ZELK.LiveEvents.LiveEvent.Parse(Payloads.Contest(id: Event))!);

    /// <summary>Sets the calendar to an hour counted from a midnight.</summary>
    private static void At(double hour) => Date.Start += new DateTime(2026, 7, 1).AddHours(hour) - ServerTimeManager.Instance.Now;

    private static ValueMap State(ValueMap? section) => (ValueMap)section![Event]!;

    [Fact]
    public void The_shipped_tables_add_up_and_name_what_exists()
    {
        Configure();
        Assert.All(Home.m_sharkConfig.Select(level => level.Odds).Concat(Home.m_pubTaskUpgradeConifg.Select(level => level.Odds)),
            odds => Assert.Equal(100, odds.Sum()));
        Assert.All(Home.m_sharkRewardConfig, tier => Assert.Equal(100, tier.Values.Sum(entry => entry.mProbability)));
        Assert.All(Home.m_pubTaskRewardConfig, tier => Assert.Equal(100, tier.Values.Sum(entry => entry.mProbability)));
        // Rewards are looked up by name alone, so a name found in two tiers would be ambiguous.
        Assert.Distinct(Home.m_sharkRewardConfig.SelectMany(tier => tier.Keys));
        Assert.Distinct(Home.m_pubTaskRewardConfig.SelectMany(tier => tier.Keys));

        var (slot, tiers) = (Home.m_pubReward[0], new HashSet<int>());
        // The draws are random, so many are made into the same slot. Together they have to reach
        // seven different tiers.
        for (var i = 0; i < 300; i++)
        {
            Home.PubRandomNewItem(Home.GetSharkPubConfigByLevel(99), slot);
            tiers.Add(slot.mSelfLevel);
            Assert.NotEqual(SharkType.none, SharkStats.ParseSharkType(slot.mUseShark));
            // Splitting and removing duplicates counts the different pets. With a maxMul of 3 the
            // slot must name two, and a repeated pet would fail.
            Assert.Equal(Home.GetPubRedwardConfig(slot.mName)!.maxMul - 1, slot.mPets.Split(',').Distinct().Count());
            Assert.All($"{slot.mPets},{slot.mEquipments}".Split(','),
                id => Assert.NotNull(Deza._Instance._ShopManager.GetItemFromName(id)));
        }
        Assert.Equal(7, tiers.Count);
    }

    /// <summary>
    /// Hours count from one midnight, so 29 is five o'clock on the next day and 28 is still the old
    /// day. The pair 4 and 27 crosses the first five o'clock, at hour 5. In the last case the clock
    /// went back from 80 to 31, and an earlier day counts as a new one too.
    /// </summary>
    [Theory]
    [InlineData(23, 29, true)]
    [InlineData(4.5, 5.2, true)]
    [InlineData(4, 27, true)]
    [InlineData(23, 28, false)]
    [InlineData(6, 23, false)]
    [InlineData(3, 27.5, true)]
    [InlineData(80, 31, true)]
    public void The_day_begins_at_five_whether_a_load_or_a_save_finds_it(double saved, double now, bool isNewDay)
    {
        At(saved);
        Configure();
        Home.m_currentRadioCompleteNum = Home.m_currentPubCompleteNum = 2;
        var section = Home.Save()!;
        At(now);
        var expected = isNewDay ? 0 : 2;
        Assert.Equal(expected, State(Home.Save())["SharkRadioCurrentCompleteNum"]);

        // Saving at the new hour has already run, so the stored time is set back to test the load
        // on its own.
        QZMPlayerPrefHelper.setUserDataByKey("SHARKHOME_TIME", new DateTime(2026, 7, 1).AddHours(saved));
        Home.Load(section);
        Assert.Equal((expected, expected), (Home.m_currentRadioCompleteNum, Home.m_currentPubCompleteNum));
    }

    [Fact]
    public void A_running_task_outlasts_the_night_and_ends_meanwhile()
    {
        At(23);
        Configure();
        var task = Home.m_pubReward[1];
        (task.mUseShark, task.mInProgress, task.mMulNum, task.mStartTime) =
            ("hammerheadEvolved", true, 2, ServerTimeManager.Instance.Now);
        // Two marks with different fates: the finished radio slot survives the night, the lock on
        // the pub slot does not.
        Home.m_pubReward[0].mLock = Home.GetSharkRadioReward()[0].mComplete = true;
        var section = Json.ReadObject(Json.Write(Home.Save()));
        // Hour 30 is six in the morning, so the load crosses the change of day seven hours after
        // the task began.
        At(30);
        Home.Load(section);
        var loaded = Home.m_pubReward[1];
        Assert.Equal((task.mName, task.mPets, task.mStartTime, 2, true),
            (loaded.mName, loaded.mPets, loaded.mStartTime, loaded.mMulNum, loaded.mComplete));
        // The task was given to the evolved hammerhead, and a search for the plain one must find
        // it in slot 1.
        Assert.Equal((1, 1), (Home.m_pubInPorgressTaskNum, Home.FindInProgressSharkIndexBySharkType(SharkType.hammerhead)));
        Assert.True(QZMSharkHomeManager.SHARKHOME_PUB_SHOWHINT && QZMSharkHomeManager.SharkIsInPub(SharkType.hammerhead));
        Assert.True(Home.m_sharkReward[0].mComplete);
        Assert.False(Home.m_pubReward[0].mLock || QZMSharkHomeManager.SharkIsInPub(SharkType.tiger));
    }

    [Fact]
    public void A_save_before_the_configuration_keeps_the_section_and_odd_values_are_put_right()
    {
        Assert.Null(Home.Save());
        // Stamps the present time, so that no change of day interferes with the repairs.
        QZMPlayerPrefHelper.setUserDataByKey("SHARKHOME_TIME", ServerTimeManager.Instance.Now);
        var section = new ValueMap
        {
            [Event] = new ValueMap
            {
                ["SharkRadioLevel"] = 12, ["SharkPubLevel"] = 0, ["SharkRadioMaxRefreshLevel"] = 9,
                ["SharkPubMAXREFRESHLEVEL"] = 0,
                ["mRadioName0"] = "gone", ["mRadioComplete0"] = true,
                ["mPubName0"] = "捡回耳环", ["mPubSelfLevel0"] = 7, ["mPubInProgress0"] = true,
            },
        };
        Home.Load(section);
        // Before the configuration the very same section object is handed back, so an early save
        // loses nothing.
        Assert.Same(section, Home.Save());
        Configure();
        // Levels are pulled into range: 12 becomes 10, 9 becomes 6, and both zeros become 1.
        Assert.Equal((10, 1, 6, 1),
            (Home.m_sharkRadioLevel, Home.m_sharkPubLevel, Home.m_radioMaxRefreshLevel, Home.m_pubMaxRefreshLevel));
        Assert.All(Home.GetSharkRadioReward(),
            slot => Assert.True(!slot.mComplete && Home.GetRadioRedwardConfig(slot.mName) != null));
        // The saved task claimed to be running at level 7 without naming a shark. The slot must
        // come out free, named and below 7.
        Assert.All(Home.m_pubReward, slot => Assert.True(!slot.IsOccupied && slot.mSelfLevel < 7 && slot.mName != ""));
    }

    [Fact, LogsFault("sharkPubUpgrade.level3.barTaskNum")]
    public void A_faulty_configuration_is_named_and_keeps_the_home_shut()
    {
        var data = Shipped();
        // A word stands where a number belongs. The fault must be logged with this path, and the
        // home must stay disabled.
        new NestedDictionary(data)["sharkPubUpgrade.level3.barTaskNum"] = "many";
        Configure(data);
        Assert.False(Home.Enabled);
    }
}
