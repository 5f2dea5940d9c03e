/*
 * Drives transitions by hand or by frames and checks the order of their events as well as the
 * values they write. Listen makes a transition add its name and a sign to the shared list told, so
 * a whole course can be compared as one line. Tests that call OnTick on the hand clock choose the
 * length of every tick; those that use Frames rely on 30 frames a second. Later tests turn to
 * tweens on objects, paths through points and subjects, whose changes are shown by transitions.
 */
using System.Linq;
using TransitionFramework;
using static TransitionFramework.TimeBasedTransition;

namespace SharkTide.GameTests;

/// <summary>The order in which transitions and groups tell of themselves; everything that animates relies on it.</summary>
public sealed class TransitionTests : FreshGame
{
    /// <summary>
    /// Tests call OnTick on it themselves, so each tick has a known length.
    /// </summary>
    private sealed class HandClock : TweenClock;

    private readonly List<string> told = [];
    private readonly HandClock clock;

    public TransitionTests() => clock = new Thing("clock").Add<HandClock>();

    /// <summary>
    /// Listens before the transition can begin, as even a null transition tells of its beginning
    /// and end within Begin.
    /// </summary>
    private T Listen<T>(string name, T transition) where T : Transition
    {
        transition.Began += (_, _) => told.Add(name + "+");
        transition.Finished += (_, _) => told.Add(name + ".");
        transition.Interrupted += (_, _) => told.Add(name + "!");
        return transition;
    }

    private Transition Step(string name, float seconds) => Listen(name, new TimeBasedTransition(clock, seconds, PlaybackMode.Once));
    private Transition Nothing(string name) => Listen(name, new NullTransition());
    private Transition Serial(string name, params Transition[] all) => Listen(name, new SerialTransition(all));
    private Transition Parallel(string name, params Transition[] all) => Listen(name, new ParallelTransition(all));

    /// <summary>"+" began, "." finished, "!" interrupted, "|" a tick. What begins within a tick gets that tick too.</summary>
    [Theory]
    [InlineData("nothing", "n+ n.")]
    [InlineData("empty serial", "s+ s.")]
    [InlineData("empty parallel", "p+ p.")]
    [InlineData("serial", "s+ n+ n. a+ | a. b+ b. c+ | c. s.")]
    [InlineData("parallel", "p+ n+ n. a+ b+ | a. | b. p.")]
    [InlineData("parallel of zero steps", "p+ a+ a. b+ b. p.")]
    [InlineData("serial interrupted", "s+ a+ s! a!")]
    [InlineData("parallel interrupted", "p+ a+ b+ c+ | a. p! b! c!")]
    [InlineData("child interrupted", "s+ p+ a+ b+ a! p! s! b!")]
    [InlineData("not waited for", "i+ a+ i. | a.")]
    [InlineData("stagger", "p+ a+ | b+ | c+ | a. b. | c. p.")]
    [InlineData("priorities", "s+ b+ | | b. d+ | d. a+ c+ | a. c. s.")]
    public void Events_come_in_this_order(string what, string expected)
    {
        // Set while the tree is built, and only in the case where a child is interrupted right
        // after Begin, before any tick.
        Transition? child = null;
        var all = what switch
        {
            "nothing" => Nothing("n"),
            "empty serial" => Serial("s"),
            "empty parallel" => Parallel("p"),
            "serial" => Serial("s", Nothing("n"), Step("a", 1), Step("b", 0), Step("c", 2)),
            "parallel" => Parallel("p", Nothing("n"), Step("a", 1), Step("b", 2)),
            "parallel of zero steps" => Parallel("p", Step("a", 0), Step("b", -1)),
            "serial interrupted" => Serial("s", Step("a", 2), Step("b", 1)),
            "parallel interrupted" => Parallel("p", Step("a", 1), Step("b", 3), Step("c", 3)),
            "child interrupted" => Serial("s", Parallel("p", child = Step("a", 2), Step("b", 2)), Step("c", 1)),
            "not waited for" => Listen("i", new InstantCompleteTransition(Step("a", 1))),
            "stagger" => Listen("p", TweenFactory.StaggerTransition(clock, 1, [Step("a", 3), Step("b", 3), Step("c", 3)])),
            _ => Listen("s", TweenFactory.PriorityTransition([Prior(2, "a"), Prior(0, "b"), Prior(2, "c"), Prior(1, "d")])),
        };
        all.Begin();
        child?.Interrupt();
        // The expected line also tells how many ticks to give: one for each bar in it.
        foreach (var _ in expected.Where(static c => c == '|')) { told.Add("|"); clock.OnTick(1); }
        // The ending fits "serial interrupted" and "parallel interrupted" but not "child
        // interrupted", where the child alone has been stopped already.
        if (what.EndsWith("l interrupted")) all.Interrupt();
        // Longer than any step here and not noted in told, so whatever still ran on would add an
        // event and spoil the comparison.
        clock.OnTick(9);
        Assert.Equal(expected, string.Join(' ', told));
    }

    /// <summary>
    /// Lower numbers begin first and equal ones run together: 0, then 1, then both with 2.
    /// </summary>
    private Transition Prior(int priority, string name)
    {
        var step = Step(name, 2);
        step.Priority = priority;
        return step;
    }

    /// <summary>
    /// The tweened value runs from 0 to 1 in ticks of 0.4. The third tick would reach 1.2 and is
    /// held at 1; the rest of 0.2 is not carried over, so Cycle goes on with 0.4 and Ping with 0.6.
    /// A duration of zero or less writes 1 at once and finishes, in Reverse and Cycle too.
    /// </summary>
    [Theory]
    [InlineData(PlaybackMode.Once, 1, "0.4 0.8 1.", "finished")]
    [InlineData(PlaybackMode.Reverse, 1, "0.6 0.2 0.", "finished")]
    [InlineData(PlaybackMode.Cycle, 1, "0.4 0.8 1 0.4 0.8 1", "")]
    [InlineData(PlaybackMode.Ping, 1, "0.4 0.8 1 0.6 0.2 0", "")]
    [InlineData(PlaybackMode.Pong, 1, "0.6 0.2 0 0.4 0.8 1", "")]
    [InlineData(PlaybackMode.Reverse, 0, "1.", "finished")]
    [InlineData(PlaybackMode.Cycle, -3, "1.", "finished")]
    public void Playback_writes_these_times(PlaybackMode mode, float duration, string expected, string end)
    {
        var written = new Written();
        var tween = TweenFactory.ValueTo(new Thing("t"), 1, written, clock, 1, null, mode);
        tween.Duration = duration;
        // Marks the last value written. The end value must therefore be written before Finished is
        // raised, and with no value at all this would throw.
        tween.Finished += (_, _) => written.Values[^1] += ".";
        tween.Begin();
        for (var i = 0; i < 6; i++) clock.OnTick(0.4f);
        Assert.Equal((expected, end), (string.Join(' ', written.Values), tween.IsFinished ? "finished" : ""));
    }

    private sealed class Written : FloatTweenOutput.IFloatTweenOutputHelper
    {
        public readonly List<string> Values = [];
        public float GetStartValue() => 0;
        /// <summary>
        /// Rounding hides float noise, and the invariant culture keeps the decimal point whatever
        /// the machine's language.
        /// </summary>
        public void Output(float value) => Values.Add(MathF.Round(value, 3).ToString(System.Globalization.CultureInfo.InvariantCulture));
    }

    [Fact]
    [LogsFault("on purpose")]
    public void Who_joins_a_tick_gets_it_and_who_leaves_gets_no_more()
    {
        clock.TimeScale = 2;
        Action<float> first = null!, last = dt => told.Add("last" + dt), joined = dt => told.Add("joined" + dt);
        // Leaves twice, which must do no harm, lets another join and then throws. The two others
        // still get this tick.
        first = _ => { clock.Ticked -= first; clock.Ticked -= first; clock.Ticked += joined; throw new InvalidOperationException("on purpose"); };
        clock.Ticked += first;
        clock.Ticked += last;
        clock.OnTick(1);
        clock.OnTick(1);
        Assert.Equal(["last2", "joined2", "last2", "joined2"], told);
        // Listeners get ticks of 2 because of TimeScale, but CurrentTime counts the two ticks
        // unscaled.
        Assert.Equal(2, clock.CurrentTime);
    }

    [Fact]
    public void A_newer_tween_of_its_kind_takes_over_from_where_the_object_is()
    {
        var thing = new Thing("fish");
        var first = Listen("first", TweenFactory.MoveTo(thing, new Vector3(10, 0, 0)));
        var scale = TweenFactory.ScaleTo(thing, new Vector3(3), duration: 0.5f);
        first.Begin();
        scale.Begin();
        Frames(15);
        var halfway = thing.Position.X;
        // Half of the way after 15 frames shows that a move lasts one second by default.
        Assert.Equal(5, halfway, 3);
        Listen("second", TweenFactory.MoveTo(thing, default, duration: 0.5f)).Begin();
        Frames(16);
        // The second move interrupts the first only after it has begun itself. The scaling is of
        // another kind and runs to its end undisturbed.
        Assert.Equal(["first+", "second+", "first!", "second."], told);
        Assert.Equal((Vector3.Zero, new Vector3(3)), (thing.Position, thing.Scale));
        // Tweens leave no output component behind on the object, whether they finished or were
        // interrupted.
        Assert.Empty(thing.GetAll<TweenOutput>());
    }

    [Fact]
    public void A_tween_ends_with_its_object()
    {
        var thing = new Thing("fish");
        Listen("move", TweenFactory.MoveTo(thing, Vector3.One)).Begin();
        thing.Remove();
        // The move must notice the removal and report itself interrupted rather than write to an
        // object that is gone.
        Frames(3);
        Assert.Equal(["move+", "move!"], told);
        Assert.Equal(0, Log.ErrorCount);
    }

    [Fact]
    public void World_scale_is_reached_under_a_scaled_parent()
    {
        var parent = new Thing("area") { LocalScale = new Vector3(2, 4, 1) };
        var shark = new Thing("shark", parent);
        TweenFactory.ScaleTo(shark, new Vector3(3), duration: 0).Begin();
        // The local scale has to become (1.5, 0.75, 3) for this. With a duration of 0, Begin does
        // it all and no frame is needed.
        Assert.Equal(new Vector3(3), shark.Scale);
    }

    [Theory]
    [InlineData(PlaybackMode.Once, 45, 90)]
    [InlineData(PlaybackMode.Reverse, 45, 0)]
    public void A_clip_can_be_tweened_both_ways_and_rests_at_its_end(PlaybackMode mode, float halfway, float end)
    {
        var door = new Thing("door");
        var rig = new Rig(new BoneRest("wing", -1, default));
        // Turns 180 degrees a second and lasts 0.5 seconds, so it ends at 90.
        var opens = new Clip("open", 0.5f, Wrap.Once, static (pose, t) => pose.Turn(0, 0, 0, 180 * t));
        var player = door.Add<ClipPlayer>();
        player.Bind(new ClipSet(rig, opens), rig.MakeBones(door));
        float Angle() => Maths.DeltaAngle(0, player.Bones[0].LocalAngles.Z);
        TweenFactory.Animate(door, player, opens, duration: 1, playbackMode: mode).Begin();
        // Stretched to one second, the clip stands at its time 0.25 after 15 frames, which is 45
        // degrees either way.
        Frames(15);
        Assert.Equal(halfway, Angle(), 0.1f);
        Frames(20);
        Assert.Equal((end, false), (MathF.Round(Angle()), player.IsPlaying));
        // Without a duration of its own the tween takes the clip's length.
        Assert.Equal(0.5f, TweenFactory.Animate(door, player, opens).Duration);

        var screen = door.Add<AnimationScreenTransitioner>();
        (screen.animationController, screen.showClip, screen.hideClip) = (player, opens, opens);
        // Hiding starts from where the door rests: from 90 the clip runs backwards to 0, and from
        // 0 it runs forwards to 90. Hence 90 - end below, with the door switched off afterwards.
        screen.reverseHideClip = mode == PlaybackMode.Once;
        Frames(1);
        screen.GetHideTransition(false).Begin();
        Frames(35);
        Assert.Equal((90 - end, false), (MathF.Round(Angle()), door.On));
    }

    [Theory]
    [InlineData(-0.2f)]
    [InlineData(1.2f)]
    public void A_way_through_points_goes_on_beyond_its_ends(float time)
    {
        var points = SplineTweenOutput.PathControlPointGenerator([default, new(1, 0, 0), new(2, 0, 0), new(3, 0, 0)]);
        // The points are evenly spaced from 0 to 3, so the way goes on at the same pace: -0.2
        // gives -0.6 and 1.2 gives 3.6.
        Assert.Equal(3 * time, SplineTweenOutput.Interp(points, time).X, 4);
    }

    [Fact]
    public void A_closed_way_has_no_corner_at_its_joint()
    {
        // The first point stands again at the end, which is what makes the way closed.
        Vector3[] ring = [new(1, 0, 0), new(0, 1, 0), new(-1, 0, 0), new(0, -1, 0), new(1, 0, 0)];
        var points = SplineTweenOutput.PathControlPointGenerator(ring);
        Vector3 Way(float from, float to) => (SplineTweenOutput.Interp(points, to) - SplineTweenOutput.Interp(points, from)).Unit();
        // Four equal stretches lie between the five points, so the middle falls exactly on the
        // third.
        Assert.Equal(ring[2], SplineTweenOutput.Interp(points, 0.5f));
        Assert.True(Maths.AngleBetween(Way(0, 0.001f), Way(0.999f, 1)) < 1);
    }

    [Fact]
    public void A_subject_tells_newcomers_at_once_and_gathers_what_they_want_shown()
    {
        var score = new Subject<int>(5);
        // Subscribing calls the handler at once with equal old and new values and begins what it
        // adds, hence "show+" below.
        score.Changed += (_, e) => { told.Add($"{e.OldValue}>{e.NewValue} {e.Initialising}"); e.Transitions.Add(Step("show", 1)); };
        Assert.Equal(["5>5 True", "show+"], told);
        told.Clear();
        var change = score.SetValue(7);
        // The value is already 7, but the gathered transitions wait for Begin: the last entry is
        // the change and not "show+".
        Assert.Equal((7, "5>7 False"), ((int)score, told[^1]));
        change.Begin();
        clock.OnTick(1);
        Assert.True(change.IsFinished);
        // Setting the value it already has leaves nothing to show.
        Assert.IsType<NullTransition>(new Subject<bool>(true).SetValue(true));
    }

    [Fact]
    public void A_change_reaches_those_who_listened_when_it_began_and_leaving_makes_no_garbage()
    {
        var area = new Subject<int>(0);
        var heard = new List<int>();
        var followers = new EventHandler<Subject<int>.SubjectChangedEventArgs>[300];
        foreach (var i in Enumerable.Range(0, followers.Length))
        {
            // The follower is stored as it subscribes, since the others need the same delegate to
            // remove it. The call made on subscribing is ignored, or it would count as heard.
            area.Changed += followers[i] = (_, change) =>
            {
                if (change.Initialising) return;
                heard.Add(i);
                // Removes one that has had its turn, or itself in the case of 0. Leaving in the
                // middle of a change must not make the walk skip anybody, so all 300 are heard in
                // order.
                area.Changed -= followers[i / 2];
            };
        }
        area.Change(1);
        Assert.Equal(Enumerable.Range(0, followers.Length), heard);

        void Leave() { foreach (var follower in followers) area.Changed -= follower; }
        // Followers 0 to 149 have already gone during the change, so leaving a second time must be
        // harmless.
        Leave();
        Assert.False(area.HasChangedListener);
        // An ordinary .NET event makes a new delegate whenever a listener joins or leaves a longer
        // list; 600 such steps would go far beyond this limit.
        Assert.InRange(Garbage.Measure(() =>
        {
            foreach (var follower in followers) area.Changed += follower;
            Leave();
        }), 0, 1000);
    }
}
