/*
 * Tests the edition's building blocks one by one: the singleton, the event bus, the pool, the
 * weighted table, the search by name, the channels' features and the name check. Bus is the one
 * instance that its own tests and the name check share, and a handler stays on it until it is
 * deregistered.
 */
using QZM;

namespace SharkTide.GameTests;

public sealed class EditionFrameworkTests : FreshGame
{
    /// <summary>
    /// Exists for this test alone; the Thing that the singleton makes for itself takes the type's
    /// name.
    /// </summary>
    private sealed class Lonely : QZMMonoSingleton<Lonely>;

    private static QZMEventManager<QZMEvents> Bus => QZMEventManager<QZMEvents>.Instance;

    [Fact]
    public void A_singleton_makes_itself_outlives_scenes_and_removes_a_second_one()
    {
        var first = Lonely.Instance;
        // Added by hand while the first one lives, so this is the one that must be gone after the
        // scene change.
        var second = new Thing("Second").Add<Lonely>();
        Scenes.LoadNow("Empty");
        Frames(1);
        Assert.Equal(("Lonely", true, false), (first.Thing.Name, first.Alive(), second.Alive()));
        Assert.Same(first, Lonely.Instance);
    }

    [Fact]
    public void A_round_of_the_bus_calls_those_who_listened_when_it_began()
    {
        var heard = new List<string>();
        void Late(QZMEvents _, object?[]? __) => heard.Add("late");
        void Second(QZMEvents _, object?[]? __) => heard.Add("second");
        void First(QZMEvents id, object?[]? _)
        {
            heard.Add("first");
            Bus.DeregisterEvent(id, First);
            Bus.DeregisterEvent(id, Second);
            Bus.RegisterEvent(id, Late);
        }
        // In the first round First removes itself and Second, yet Second is still called, and Late
        // has to wait. Second was registered twice but is heard once. The second round reaches
        // only Late.
        Bus.RegisterEvent(QZMEvents.PVPShowUI, First);
        Bus.RegisterEvent(QZMEvents.PVPShowUI, Second);
        Bus.RegisterEvent(QZMEvents.PVPShowUI, Second);
        Bus.TriggerEvent(QZMEvents.PVPShowUI);
        Bus.TriggerEvent(QZMEvents.PVPShowUI);
        Assert.Equal(["first", "second", "late"], heard);
        Bus.DeregisterEvent(QZMEvents.PVPShowUI, Late);
        Assert.Empty(Bus.GetRegisteredEvents());
    }

    [Fact]
    public void An_event_raised_within_another_has_arguments_of_its_own_and_none_are_kept()
    {
        var (seen, arrays) = (new List<object?>(), new List<object?[]>());
        Bus.RegisterEvent(QZMEvents.GiftExchangeFailed, (id, arguments) =>
        {
            // The inner round ends before the outer handler goes on, so "inner" is noted first.
            // With one shared array the outer handler would then read the wrong argument.
            if (arguments![0] is "outer") Bus.TriggerEvent(id, "inner");
            seen.Add(Assert.Single(arguments));
            arrays.Add(arguments);
        });
        Bus.TriggerEvent(QZMEvents.GiftExchangeFailed, "outer");
        Assert.Equal(["inner", "outer"], seen);
        // The arrays are emptied after their round, so a handler that needs an argument later must
        // copy it out.
        Assert.All(arrays, array => Assert.Null(array[0]));
    }

    [Fact]
    public void A_pool_hands_out_and_destroys_the_last_first()
    {
        var (made, destroyed) = (0, new List<int>());
        // Three are made in advance, 1 to 3. Unpool takes 3, shrinking destroys 2 and then 1, and
        // the empty pool has to make 4.
        var pool = new QZMPoolFactory<int>(() => ++made, destroyed.Add, 3);
        Assert.Equal(3, pool.Unpool());
        pool.ShrinkTo(0);
        Assert.Equal([2, 1], destroyed);
        Assert.Equal(4, pool.Unpool());
    }

    [Fact]
    public void Values_are_drawn_by_their_weights()
    {
        // An entry without odds is never drawn. Odds of 3 to 1 give the value 2 about 3000 times
        // in 4000, and 150 either way is over five standard deviations.
        var table = new RandomInt { oddsValues = [new() { v = 1 }, new() { v = 2, odds = 3 }, new() { v = 3, odds = 1 }] };
        var counts = new int[4];
        for (var i = 0; i < 4000; i++) counts[table.random(0)]++;
        Assert.Equal(0, counts[0] + counts[1]);
        Assert.InRange(counts[2], 2850, 3150);
        // The first argument is what comes back when nothing can be drawn: value 1 passes the
        // filter but has no odds, hence -1.
        Assert.Equal((3, -1), (table.random(-1, entry => entry.Value != 2), table.random(-1, entry => entry.Value == 1)));
    }

    [Fact]
    public void Objects_are_found_by_name_parents_first()
    {
        var root = new Thing("A");
        var deep = new Thing("A", new Thing("B", root));
        var child = new Thing("A", root);
        var group = deep.Add<Group>();
        // The shallow search covers the root and its children, so deep, which lies below B, is
        // left out.
        Assert.Equal([root, child], QZMUtil.FindSubObjects(root, "A", false)!);
        Assert.Equal([root, deep, child], QZMUtil.FindSubObjects(root, "A", true)!);
        Assert.Equal([group], QZMUtil.FindSubObjects<Group>(root, "A", true)!);
        // No match gives null and not an empty list, and the next line shows that case matters.
        Assert.Null(QZMUtil.FindSubObjects<Group>(root, "A", false));
        Assert.Null(QZMUtil.FindSubObjects(root, "a", true));
    }

    [Theory]
    [InlineData("1085929424904324", "noGuest noAd")]
    [InlineData("8550041923737959", "noForceAutonym noGuest")]
    [InlineData("5246531165580088", "noTelCS noGuest noCS noParentsCare")]
    [InlineData("0975211528493044", "noGuest noPayCallback")]
    [InlineData("2355352752498529", "noTelCS noGuest noAd")]
    [InlineData("85500419237379590", "")]
    public void A_channel_has_its_features_for_good(string id, string features)
    {
        // The channel is changed again after its first use, yet the features asked for below must
        // still be those of this ID. The last ID is the second one with a digit more, so an ID has
        // to match as a whole.
        QZM.Channel.type = QZM.Channel.TypeOf(id);
        var phone = new Thing("Phone").Add<DisableViaSymbol>().Thing;
        QZM.Channel.type = ChannelType.vivo;
        Assert.Equal(features, string.Join(' ', Array.FindAll(Enum.GetValues<ChannelFeature>(), ChannelFeatureManager.isActive)));
        Assert.Equal(!features.Contains("noTelCS"), phone.On);
    }

    [Theory]
    [InlineData("0", null)]
    [InlineData("1", TextKey.unknownError)]
    [InlineData("2", TextKey.sensitiveText)]
    [InlineData(null, TextKey.unknownError)]
    public void A_name_check_answers_once_also_when_the_partner_is_silent(string? status, string? errorKey)
    {
        using var checker = new SensitiveTextChecker();
        var answers = new List<string?>();
        // A new question replaces the one still open, whose callback is then never called.
        checker.check("dropped", _ => answers.Add("the dropped question"));
        checker.check("Shark", error => answers.Add(error?.Message));
        if (status != null) Bus.TriggerEvent(QZMEvents.UpdatePlayerUserName, new UsernameCallbackData(status, "", "Shark", "", ""));
        else Bus.DeregisterEvent(QZMEvents.UpdatePlayerUserName, checker.OnUpdatePlayerUserName);
        // Long enough for the time limit to pass, which also shows that a question already
        // answered gets no second answer.
        Frames(302);
        Assert.Equal([errorKey == null ? null : Localization.Get(errorKey)], answers);
    }
}
