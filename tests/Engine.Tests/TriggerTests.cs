/*
 * Checks which listeners hear that colliders enter, stay inside or leave a trigger area, and when.
 * Balls are placed, physics steps are run and the lines that the Scribes wrote into said are
 * compared. Contacts are worked out in a step, so a change shows in said only after Steps.
 */
namespace SharkTide.EngineTests;

public sealed class TriggerTests : PhysicsGame
{
    [Theory]
    // What stands in the area, and whether anybody needs a body for it.
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(false, true)]
    public void Who_enters_is_told_until_it_leaves(bool body, bool trigger)
    {
        var area = Ball("area", default, 2, body: false, trigger: true);
        area.Add<Scribe>();
        var guest = Ball("guest", new Vector3(1, 0, 0), body: body, trigger: trigger);
        guest.Add<Scribe>();
        Steps(3);
        // Both sides hear of the entering before either hears of being inside.
        Assert.Equal(["area entered guest", "guest entered area", "area inside guest", "guest inside area"], said[..4]);
        said.Clear();
        guest.Position = new Vector3(9, 0, 0);
        Steps(2);
        // Two steps, but the leaving is told once.
        Assert.Equal(["area left guest", "guest left area"], said);
    }

    [Fact]
    public void Switching_off_inside_is_no_leaving_and_switching_on_is_entering()
    {
        Ball("area", default, 2, body: false, trigger: true).Add<Scribe>();
        var guest = Ball("guest", default, body: false);
        var collider = guest.Get<SphereCollider>()!;
        Steps(1);
        // The cases build on one another: each begins in the state the one before left, so their
        // order matters. Only the area has a Scribe, so the guest's side is not heard.
        foreach (var (change, expected) in new (Action, string)[]
        {
            (() => collider.On = false, ""),
            (() => collider.On = true, "area entered guest"),
            (() => { collider.On = false; collider.On = true; }, "area entered guest"),
            (() => guest.On = false, ""),
            (() => guest.On = true, "area entered guest"),
            (() => guest.Layer = 29, "area left guest"),
            (() => guest.Layer = 18, "area entered guest"),
            (() => guest.RemoveNow(), ""),
        })
        {
            said.Clear();
            change();
            Steps(1);
            Assert.Equal(expected, said.Count == 0 ? "" : said[0]);
        }
    }

    [Fact]
    public void The_other_is_the_collider_itself_and_the_listener_may_be_the_owner()
    {
        var fish = new Thing("fish") { Layer = 18 };
        fish.Add<Body>();
        fish.Add<Scribe>();
        // The mouth has neither body nor Scribe of its own; the fish above it hears for it. What
        // is named as the other is the fin, not the shark that owns it.
        Ball("mouth", default, body: false, trigger: true, under: fish);
        var shark = new Thing("shark") { Layer = 18 };
        shark.Add<Body>();
        shark.Add<Scribe>();
        Ball("fin", default, body: false, trigger: true, under: shark);
        Steps(2);
        Assert.Equal(["fish entered fin", "shark entered mouth"], said[..2]);
    }

    [Fact]
    [LogsFault("on purpose")]
    public void A_throwing_listener_stops_neither_the_other_nor_the_step()
    {
        var area = Ball("area", default, 2, body: false, trigger: true);
        // The guest must still hear of the meeting, and the fault must reach the log.
        area.Add<Scribe>().Then = static () => throw new InvalidOperationException("on purpose");
        Ball("guest", default).Add<Scribe>();
        Steps(2);
        Assert.Contains("guest entered area", said);
        Assert.True(Log.ErrorCount > 0);
    }

    [Fact]
    public void Ignored_pairs_and_strange_layers_do_not_meet()
    {
        Ball("area", default, 2, body: false, trigger: true).Add<Scribe>();
        var guest = Ball("guest", default);
        // The guest is kept out by a rule for this pair of colliders, the ghost by its layer.
        // Lifting both must bring both in on the next step, though neither has moved.
        Physics.Ignore(guest.Get<Collider>()!, World.Find("area")!.Get<Collider>()!);
        Ball("ghost", default, layer: 27);
        Steps(3);
        Assert.Empty(said);
        Physics.Ignore(guest.Get<Collider>()!, World.Find("area")!.Get<Collider>()!, false);
        Physics.SetCollides(18, 27, true);
        Steps(1);
        Assert.Equal(["area entered guest", "area entered ghost"], said);
    }
}
