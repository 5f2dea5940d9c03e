/*
 * Tries event lists, hosted routines, joined actions and decision nodes, each in a test of its
 * own. What they do is gathered in lists and counters, which the asserts compare with an exact
 * order or value. Faults thrown on purpose show that a failure stays within its routine or node.
 */
using ZELK.EventSystem;
using ZELK.StatelessBehaviourTree;

namespace SharkTide.GameTests;

public sealed class SmallFrameworkTests : FreshGame
{
    private sealed class Ear(List<string> heard, string name, Action? then = null) : IEventListener<int>
    {
        public void EventFired(int e) { heard.Add(name + e); then?.Invoke(); }
    }

    [Fact]
    public void Listeners_hear_once_and_new_ones_hear_the_same_event()
    {
        var heard = new List<string>();
        var list = new ListEventListener<int>();
        var late = new Ear(heard, "late");
        // The late listener joins while event 1 is being fired and still hears it, hence late1
        // after first1.
        var first = new Ear(heard, "first", () => list.AddListener(late));
        list.AddListener(first);
        list.AddListener(first);
        list.EventFired(1);
        list.RemoveListener(late);
        list.RemoveListener(first);
        list.EventFired(2);
        Assert.Equal(["first1", "late1"], heard);
    }

    [Fact]
    [LogsFault("on purpose")]
    public void A_hosted_routine_outlives_scenes_and_its_host_leaves_even_after_a_failure()
    {
        var steps = 0;
        IEnumerator Steps() { for (; steps < 4; steps++) yield return null; throw new InvalidOperationException("on purpose"); }
        var routine = CoroutineUtils.StartCoroutine("host", Steps());
        Frames(1);
        Scenes.LoadNow("Empty");
        Assert.NotNull(World.Find("host"));
        Frames(6);
        // Seven frames outlast the four yields, so the routine has thrown by now, and it still
        // counts as done.
        Assert.Equal((4, true), (steps, routine.IsDone));
        Assert.Null(World.Find("host"));
    }

    [Fact]
    public void Joined_actions_report_once_by_slot()
    {
        var join = new WaitForActions<string>(3);
        var callbacks = new Action<string>[3];
        for (var i = 0; i < 3; i++) join.WaitFor((slot, done) => callbacks[slot] = done);
        Assert.Throws<InvalidOperationException>(() => join.WaitFor((_, _) => { }));
        var reports = new List<string>();
        join.ActionsFinished += results => reports.Add(string.Join(",", results));
        join.Run();
        // The answers come in the order 2, 0, 1, yet the report waits for the last one and follows
        // the slots: a,b,c.
        callbacks[2]("c");
        callbacks[0]("a");
        Assert.Empty(reports);
        callbacks[1]("b");
        Assert.Equal(["a,b,c"], reports);

        var atOnce = new WaitForActions<string>(2);
        for (var i = 0; i < 2; i++) atOnce.WaitFor((slot, done) => done(slot.ToString()));
        // These actions answer within the call that starts them, so the handler must be in place
        // before Run.
        atOnce.ActionsFinished += results => reports.Add(string.Join(",", results));
        atOnce.Run();
        Assert.Equal(["a,b,c", "0,1"], reports);
    }

    [Fact]
    [LogsFault("on purpose")]
    public void A_failing_decision_leaves_the_data_alone()
    {
        var big = new Conditional<int>(n => n > 2);
        var broken = new Conditional<int>(_ => throw new InvalidOperationException("on purpose"));
        // Each case starts from 1. The first selector tries 1 + 1 = 2, which is not above 2, drops
        // it and settles on 1 + 2 = 3; the last one settles on 1 + 3 = 4. A sequence that fails or
        // throws after its add gives back 1, not 2.
        var add = new Add(1);
        (SBTNode<int> node, bool succeeds, int left)[] cases =
        [
            (new Sequence<int>([add, add]), true, 3),
            (new Sequence<int>([add, big]), false, 1),
            (new Sequence<int>([add, broken]), false, 1),
            (new FirstValidatedSelector<int>(big, [add, new Add(2), new Add(3)]), true, 3),
            (new LastValidatedSelector<int>(big, [add, new Add(2), new Add(3)]), true, 4),
            (new Repeater<int>(3, [add]), true, 4),
        ];
        foreach (var (node, succeeds, left) in cases)
        {
            var data = 1;
            Assert.Equal((succeeds, left), (node.Run(ref data), data));
        }
    }

    private sealed class Add(int much) : SBTNode<int>
    {
        protected override bool RunInternal(ref int data) { data += much; return true; }
    }
}
