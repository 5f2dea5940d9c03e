/*
 * Checks the life of Things and their components: hooks, copying from templates, poses and
 * routines. Components nested here write their hooks into a shared list or count frames, and the
 * tests compare the exact order. Templates are built dormant, so nothing runs until Templates.Make
 * copies them; a copy must own its data and point to its own parts. Frames drives per-frame hooks,
 * delayed removal and waiting routines, while waking, switching and the first stretch of a routine
 * happen at once.
 */
namespace SharkTide.EngineTests;

public sealed class ObjectTests : FreshGame
{
    /// <summary>
    /// Static because the components write to it; the constructor replaces it so that each test
    /// starts empty.
    /// </summary>
    private static List<string> said = [];

    private class Talker : Component
    {
        [Stored] public string Word = "?";
        [Stored] public Talker? Friend;
        [Stored] public List<int> Numbers = [];
        public int Frames;

        protected override void Wake() => said.Add($"{Thing.Name} wake");
        protected override void SwitchedOn() => said.Add($"{Thing.Name} on");
        protected override void FirstFrame() => said.Add($"{Thing.Name} first");
        /// <summary>
        /// Counts before it throws, so the count shows how often the hook was called even when it
        /// fails.
        /// </summary>
        protected override void Frame() { Frames++; if (Word == "throw") throw new InvalidOperationException("on purpose"); }
        protected override void SwitchedOff() => said.Add($"{Thing.Name} off");
        protected override void Removed() => said.Add($"{Thing.Name} removed");
        public void Hear(string word) => Word = word;
    }

    public ObjectTests() => said = [];

    [Fact]
    public void Hooks_come_in_order_parents_first()
    {
        var template = Templates.Dormant("parent");
        template.Add<Talker>();
        new Thing("child", template).Add<Talker>();
        // A dormant template runs no hooks, not even when components are added to it.
        Assert.Empty(said);

        var copy = Templates.Make(template);
        // Each Thing finishes waking and switching on before its children begin. Only the root of
        // the copy gets the suffix.
        Assert.Equal(["parent(Clone) wake", "parent(Clone) on", "child wake", "child on"], said);
        Frames(1);
        Assert.Equal(["parent(Clone) first", "child first"], said[4..]);
        copy.On = false;
        copy.Remove();
        // Remove waits for the end of a frame, unlike RemoveNow.
        Assert.True(copy.Alive());
        Frames(1);
        Assert.False(copy.Alive());
        // The copy was already off when it was removed, so "off" is not said a second time.
        Assert.Equal(["parent(Clone) off", "child off", "parent(Clone) removed", "child removed"], said[6..]);
    }

    [Fact]
    public void A_copy_has_its_own_lists_and_points_to_its_own_parts()
    {
        var template = Templates.Dormant("fish");
        var talker = template.Add<Talker>();
        talker.Friend = new Thing("tail", template).Add<Talker>();
        talker.Numbers.Add(7);
        var one = Templates.Make(template).Get<Talker>()!;
        one.Numbers.Add(8);
        var two = Templates.Make(template).Get<Talker>()!;
        // The 8 went into the first copy's list; had the list been shared, the template and the
        // second copy would hold it too.
        Assert.Equal([7], two.Numbers);
        // A reference inside the template is turned to the matching part of the copy.
        Assert.Same(one.Thing.Child("tail")!.Get<Talker>(), one.Friend);
        Assert.NotSame(one.Friend, two.Friend);
    }

    [Fact]
    [LogsFault("on purpose")]
    public void A_throwing_hook_stops_nothing_else()
    {
        var bad = new Thing("bad").Add<Talker>();
        bad.Word = "throw";
        var good = new Thing("good").Add<Talker>();
        Frames(3);
        // The failing component is called again in each frame and logs one fault each time, so
        // three frames make three errors.
        Assert.Equal((3, 3), (bad.Frames, good.Frames));
        Assert.Equal(3, Log.ErrorCount);
    }

    [Fact]
    public void Switching_off_stops_frames_and_on_again_goes_on()
    {
        var thing = new Thing("a");
        var talker = thing.Add<Talker>();
        Frames(2);
        talker.On = false;
        Frames(2);
        talker.On = true;
        thing.On = false;
        Frames(1);
        thing.On = true;
        Frames(1);
        // Two frames at first and one at the end; neither a switched-off component nor a
        // switched-off Thing gets frames.
        Assert.Equal(3, talker.Frames);
        // FirstFrame comes once in a lifetime, not after each switching on.
        Assert.Single(said, "a first");
    }

    [Fact]
    public void Poses_follow_their_parents()
    {
        var parent = new Thing("p", null, new Vector3(1, 2, 3))
        {
            LocalRotation = Maths.FromAngles(0, 0, 90),
            LocalScale = new Vector3(2)
        };
        var child = new Thing("c", parent, new Vector3(1, 0, 0));
        // Scale comes first, then rotation, then position: (1, 0, 0) becomes (2, 0, 0), then (0,
        // 2, 0), then (1, 4, 3).
        Assert.True((child.Position - new Vector3(1, 4, 3)).Length() < 1e-5f);
        // Setting Parent keeps the world pose, so the inherited scale of 2 moves into the child's
        // own.
        child.Parent = null;
        Assert.True((child.Position - new Vector3(1, 4, 3)).Length() < 1e-5f);
        Assert.True((child.LocalScale - new Vector3(2)).Length() < 1e-5f);
        var angles = new Vector3(30, 40, 50);
        Assert.True((Maths.Angles(Maths.FromAngles(angles)) - angles).Length() < 0.01f);
    }

    private sealed class Leaver : Component
    {
        /// <summary>
        /// Shrinks the parent's list of children while the copy is still being woken.
        /// </summary>
        protected override void Wake() => Thing.RemoveNow();
    }

    [Fact]
    public void One_that_leaves_while_it_wakes_hides_no_sibling()
    {
        var template = Templates.Dormant("parent");
        new Thing("first", template).Add<Leaver>();
        new Thing("second", template).Add<Talker>();
        var copy = Templates.Make(template);
        // Waking must not skip the second child when the first drops out of the list and the rest
        // move up.
        Assert.Equal(["second wake", "second on"], said);
        Assert.Single(copy.Children);
    }

    [Fact]
    public void Routines_wait_frames_seconds_and_each_other()
    {
        var log = new List<string>();
        var talker = new Thing("r").Add<Talker>();
        IEnumerator Inner() { log.Add("inner"); yield return Wait.Seconds(0.1f); log.Add("inner done"); }
        IEnumerator Outer() { log.Add("start"); yield return null; log.Add("next"); yield return Inner(); log.Add("end"); }
        talker.StartRoutine(Outer());
        // A routine runs up to its first yield inside StartRoutine, without waiting for a frame.
        Assert.Equal(["start"], log);
        Frames(1);
        // A yielded routine also starts at once, in the same frame as "next".
        Assert.Equal(["start", "next", "inner"], log);
        Frames(2);
        // 0.1 seconds are three frames of 1/30 s, so after two the inner routine still waits.
        Assert.Equal(3, log.Count);
        Frames(2);
        // The outer routine goes on in the frame in which the inner one ends.
        Assert.Equal(["start", "next", "inner", "inner done", "end"], log);
        talker.CallLater("Hear2", 0);
        talker.Thing.Tell("Hear", "hello");
        // Tell finds the method by name and calls it at once; no frame has passed.
        Assert.Equal("hello", talker.Word);
    }

    private sealed class Starter : Component
    {
        public int Steps, Calls;
        /// <summary>
        /// Steps rises inside StartRoutine, so the condition holds in the first frame alone and
        /// nothing is started twice.
        /// </summary>
        protected override void Frame() { if (Steps == 0) { StartRoutine(Count()); CallLater(nameof(Called), 0); } }

        private IEnumerator Count()
        {
            Steps++;
            yield return null;
            Steps++;
            yield return Wait.Seconds(0);
            Steps++;
            yield return StartRoutine(Inner());
            Steps++;
        }

        private IEnumerator Inner() { yield return null; }
        private void Called() => Calls++;
    }

    [Fact]
    public void Routines_started_in_a_frame_go_on_in_the_next_one()
    {
        var starter = new Thing("s").Add<Starter>();
        var steps = new List<int>();
        for (var i = 0; i < 5; i++) { Frames(1); steps.Add(starter.Steps); }
        // Each yield costs exactly one frame, even a wait of 0 seconds. In the fourth frame the
        // inner routine ends and the outer one takes its last step without a further delay.
        Assert.Equal([1, 2, 3, 4, 4], steps);
        Assert.Equal(1, starter.Calls);
    }

    [Fact]
    public void An_inactive_object_loses_its_routines_and_an_idle_component_does_not()
    {
        var talker = new Thing("r").Add<Talker>();
        var steps = 0;
        IEnumerator Count() { while (true) { steps++; yield return null; } }
        talker.StartRoutine(Count());
        talker.On = false;
        Frames(2);
        // One step at the start and one in each of two frames: switching off the component leaves
        // its routines running.
        Assert.Equal(3, steps);
        talker.Thing.On = false;
        talker.Thing.On = true;
        Frames(2);
        // Switching the Thing off drops the routine for good; switching it on again does not bring
        // it back.
        Assert.Equal(3, steps);
    }

    /// <summary>
    /// Plain data rather than a component, with a reference and a read-only list, both of which a
    /// copy must get for itself.
    /// </summary>
    [Record]
    private sealed class Bite { public int Size; public Thing? Mouth; public readonly List<int> Teeth = []; }

    private sealed class Eel : Component
    {
        [Stored] public Bite Bite = new();
        [Stored] public Dictionary<string, Thing> Parts = new(StringComparer.OrdinalIgnoreCase);
        [Stored] public Action? Fed;
        [Stored] public (int Number, Thing? What) Pair;
        public void Snap() => Bite.Size++;
    }

    [Fact]
    public void Copies_own_their_records_tables_and_handlers()
    {
        var template = Templates.Dormant("eel");
        var eel = template.Add<Eel>();
        var mouth = new Thing("mouth", template);
        eel.Bite.Mouth = mouth;
        eel.Bite.Teeth.Add(3);
        eel.Parts["Mouth"] = mouth;
        eel.Pair = (1, mouth);
        eel.Fed = eel.Snap;
        // The handler now joins a method bound to the component with a lambda that captures a
        // Thing, and copying has to redirect both.
        eel.Fed += () => mouth.Name = "full";

        var copy = Templates.Make(template).Get<Eel>()!;
        copy.Bite.Teeth.Add(4);
        copy.Fed!();

        var own = copy.Thing.Children[0];
        Assert.Equal(("full", "mouth"), (own.Name, mouth.Name));
        // Fed on the copy raised the copy's own record and left the template's at 0.
        Assert.Equal((1, 0), (copy.Bite.Size, eel.Bite.Size));
        Assert.Single(eel.Bite.Teeth);
        // Record, table and tuple all lead to the copy's own child. Looking up "MOUTH" also shows
        // that the copied table kept its comparer, which ignores case.
        Assert.All([copy.Bite.Mouth, copy.Parts["MOUTH"], copy.Pair.What], part => Assert.Same(own, part));
    }

    [Fact]
    public void Builders_place_plain_names_and_the_running_game_makes_clones()
    {
        Templates.Register("sea/Crab", static root => root.Add<Talker>());
        Templates.Register("sea/Rock", static root => Templates.Make("sea/crab", under: root));
        var rock = Templates.Make("SEA/ROCK", new Vector3(3, 0, 0))!;
        // Templates are found regardless of case but keep the registered spelling as their name.
        // What a builder makes inside another gets no suffix.
        Assert.Equal(("Rock(Clone)", "Crab"), (rock.Name, rock.Children[0].Name));
        Assert.Equal(new Vector3(3, 0, 0), rock.Children[0].Position);
        // An unknown name gives null and is noted in Missing instead of throwing.
        Assert.Null(Templates.Make("sea/none"));
        Assert.Contains("sea/none", Templates.Missing);
    }

    private sealed class Switcher : Component
    {
        [Stored] public Talker? Other;
        /// <summary>
        /// Runs while the child has not yet had its turn to wake.
        /// </summary>
        protected override void Wake() { said.Add("switcher wake"); Other!.On = false; }
    }

    [Fact]
    public void A_component_switched_off_before_its_turn_still_wakes_in_its_turn()
    {
        var template = Templates.Dormant("t");
        var switcher = template.Add<Switcher>();
        switcher.Other = new Thing("child", template).Add<Talker>();
        Templates.Make(template);
        // Wake still comes for a component that was switched off beforehand, but SwitchedOn does
        // not.
        Assert.Equal(["switcher wake", "child wake"], said);
    }
}
