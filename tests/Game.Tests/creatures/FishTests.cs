/*
 * Puts fish near the playing shark or at Afar and reads their state and position after some time.
 * Fish goes through Put, which lets two frames pass, so a state read straight after it is already
 * a reaction. Tests that must set fields before the first frame call Templates.Make themselves.
 * Where the shark must not matter, the fish are put far off or told to ignore the player.
 */
using SharkTide.Content.spawning;
using State = AI.State;

namespace SharkTide.GameTests;

/// <summary>How fish live: they roam, flee, hunt each other and the shark, and swim in shoals.</summary>
public sealed class FishTests : Lab
{
    private static AIGenericFish Fish(string name, Vector3 at) => Put(name, at).Get<AIGenericFish>()!;

    [Fact]
    public void The_clip_checker_turns_its_creature_round_every_eight_seconds()
    {
        var fish = Templates.Make("creatures/Tuna", new Vector3(-30, -10, 0))!;
        Frames(2);
        // With these two off and the body kinematic, AnimDebug alone is left to turn the fish.
        fish.Get<AI>()!.On = fish.Get<MovementControl>()!.On = false;
        (fish.Get<Body>()!.Kinematic, fish.Rotation) = (true, Quaternion.Identity);
        var checker = fish.Add<AnimDebug>();
        // At five seconds the turn is under way but the body still faces right; at nine it swims
        // again and faces left.
        Seconds(5);
        Assert.Equal((AnimDebug.State.turn, true), (checker.state, fish.Right.X > 0.99f));
        Seconds(4);
        Assert.Equal((AnimDebug.State.swim, true), (checker.state, fish.Right.X < -0.99f));
    }

    [Fact]
    public void Left_alone_they_roam_round_their_home_below_the_surface()
    {
        var fish = new List<AIGenericFish>();
        // Even places hold sardines and odd ones turtles, so fish[1], whose way is measured below,
        // is a turtle.
        for (var i = 0; i < 6; i++) fish.Add(Fish(i % 2 == 0 ? "Sardine" : "Turtle", new Vector3(-25, -7, 0)));
        // The start of -99 lies below any depth reached here, so the first reading replaces it.
        var (seenTop, travelled) = (-99f, 0f);
        for (var second = 0; second < 40; second++)
        {
            var before = fish[1].Thing.Position;
            Seconds(1);
            // Adds straight lines between places one second apart, so the true way is at least
            // this long.
            travelled += Vector3.Distance(before, fish[1].Thing.Position);
            foreach (var one in fish)
            {
                seenTop = MathF.Max(seenTop, one.Thing.Position.Y);
                Assert.InRange(one.Thing.Position.X, -25 - 18, -25 + 18);
                Assert.InRange(one.Thing.Position.Z, -0.01f, 0.01f);
            }
        }
        Assert.True(seenTop < -1, "one came up to " + seenTop);
        Assert.True(travelled > 60, "it only swam " + travelled);
    }

    /// <summary>
    /// The rows bracket the distance of a reaction: a sardine flees at 3 but not at 9, a reef shark
    /// attacks at 7 but not at 20.
    /// </summary>
    [Theory]
    // fish, away from the shark, on which side of it -> what it does
    [InlineData("Sardine", 3, State.evade)]
    [InlineData("Sardine", 9, State.wander)]
    [InlineData("Barracuda", -7, State.chase)]
    [InlineData("Barracuda", 7, State.wander)] // It looks the other way.
    [InlineData("EnemySharkReef", -7, State.chase)]
    [InlineData("EnemySharkReef", -20, State.wander)]
    public void They_fear_or_attack_the_shark_when_they_see_it(string name, float x, State state) =>
        Assert.Equal(state, Fish(name, shark.position + new Vector3(x, 0, 0)).state);

    [Theory]
    [InlineData("Barracuda", 0)]
    [InlineData("EnemySharkReef", 0)]
    [InlineData("EnemySharkReef", 0.4f)] // Who only strolls away is caught.
    public void A_hunter_bites_once_and_then_leaves_off(string name, float steers)
    {
        var hunter = Fish(name, shark.position + new Vector3(-7, 0, 0));
        Steer(steers, 0);
        var (bites, health) = (0, shark.healthPower);
        // Ends as soon as the hunter wanders, or after 120 frames. One that never chased would
        // leave at once with no bite and fail below.
        for (var i = 0; i < 4 * 30 && hunter.state != State.wander; i++)
        {
            Frames(1);
            // Only a loss of more than 2 within one frame is a bite; the slow drain of health
            // stays below that.
            if (shark.healthPower < health - 2) bites++;
            health = shark.healthPower;
        }
        Assert.Equal((1, State.wander), (bites, hunter.state));
        // The shark is still near, so this shows that the hunter does not start again at once.
        Seconds(1);
        Assert.Equal(State.wander, hunter.state);
    }

    [Fact]
    public void They_flee_and_come_back_to_themselves()
    {
        var fish = Fish("Cod", shark.position + new Vector3(3, 0, 0));
        Seconds(1);
        Assert.True(Vector3.Distance(fish.Thing.Position, shark.position) > 7);
        Seconds(1.5f);
        Assert.Equal(State.wander, fish.state);
    }

    [Fact]
    public void A_cloaked_shark_is_neither_feared_nor_hunted()
    {
        shark.NotAttackableStack++;
        // The same barracuda at the same place chases an uncloaked shark, so the stack alone makes
        // the difference.
        Assert.Equal(State.wander, Fish("Barracuda", shark.position + new Vector3(-7, 0, 0)).state);
        shark.NotAttackableStack--;
    }

    [Theory]
    // one, other, in the middle of the view -> what each does
    [InlineData("Barracuda", "Sardine", true, State.chase, State.evade)]
    [InlineData("Barracuda", "Sardine", false, State.wander, State.wander)]
    [InlineData("Barracuda", "Tuna", true, State.wander, State.wander)]
    [InlineData("Turtle", "Sardine", true, State.wander, State.wander)]
    public void Larger_fish_hunt_smaller_ones_where_the_player_looks(string one, string other, bool isSeen, State first, State second)
    {
        // Both fish stand in the middle of the camera's view, or at Afar, out of it; XY0 puts them
        // into the plane of play.
        var at = isSeen ? GameCamera.position.XY0() : Afar;
        var hunter = Templates.Make("creatures/" + one, at)!.Get<AIGenericFish>()!;
        // Wide enough for the gap of 3 between the two, so distance is not what keeps a hunter
        // from chasing.
        hunter.m_seeVictimDistance = 10;
        var hunted = Templates.Make("creatures/" + other, at + new Vector3(3, 0, 0))!.Get<AIGenericFish>()!;
        // Neither may react to the shark, or its chase or flight would be mistaken for one between
        // the two fish.
        hunted.m_playerReaction = hunter.m_playerReaction = AIGenericFish.PlayerReaction.ignore;
        var (hunts, flees) = (false, false);
        for (var i = 0; i < 12; i++)
        {
            Frames(1);
            // Set anew each frame so that the hunter keeps heading right, where the other fish is.
            hunter.Get<Body>()!.Velocity = new Vector3(5, 0, 0);
            // A state may last just a few frames, so it counts if it was seen in any of the
            // twelve.
            hunts |= hunter.state == State.chase;
            flees |= hunted.state == State.evade;
        }
        Assert.Equal((first == State.chase, second == State.evade), (hunts, flees));
    }

    [Theory]
    [InlineData(-6, 1, 2.2f)] // Ice rises,
    [InlineData(6, -1, 8)] // and falls.
    public void Ice_comes_to_the_surface(float from, int way, float speed)
    {
        var fish = Fish("Cod", Afar.WithY(from));
        // Eight seconds outlast the whole test, so the fish is still in its ice at the last check.
        fish.Get<Edible>()!.OnFreeze(8);
        Frames(5);
        var start = fish.Thing.Position.Y;
        Seconds(0.5f);
        // The factor makes the right direction positive: a fall from 6 to 4 gives -2 * -1 = 2,
        // within 0.3 and 8.
        Assert.InRange((fish.Thing.Position.Y - start) * way, 0.3f, speed);
        Seconds(5);
        Assert.InRange(fish.Thing.Position.Y, -0.2f, 2.2f);
    }

    [Fact]
    public void Whoever_killed_the_shark_swims_out_of_the_picture()
    {
        var killer = Fish("EnemySharkReef", shark.position + new Vector3(-6, 0, 0));
        killer.LeaveScreenAndDie();
        Assert.Equal(State.goOutOftheScreen, killer.state);
        Seconds(1.4f);
        Assert.False(killer.Alive());
        // A cod is no hunter of the shark: the same call leaves it wandering.
        var fish = Fish("Cod", Afar);
        fish.LeaveScreenAndDie();
        Assert.Equal(State.wander, fish.state);
    }

    [Fact]
    public void The_last_of_a_shoal_is_celebrated_louder_than_its_bite()
    {
        // Muted sounds would not be heard by the check at the end.
        App.soundPlayer.IsSoundMuted = false;
        // Least and most are both 5, so the size of the shoal is not left to chance.
        var place = SpawnPlaces.Place("SP_Test", Afar.XY(), new SpawnRegion.Inhabitant { creature = "Sardine", shoal = true, count = [5, 5] });
        place.m_neverDespawn = true;
        place.OnActivated();
        Frames(10);
        foreach (var one in World.FindAll<ShoalObject>())
        {
            // Bitten one after another with frames between, so that the last is a kill of its own
            // and not part of a group.
            Bite(one.Get<Edible>()!, Edible.KillStyle.instagibs);
            Frames(2);
        }
        Assert.True(IsHeard(Sfx.sfx_achievement_sound));
    }

    [Fact]
    public void A_shoal_keeps_together_and_swirls_round_a_threat()
    {
        var shoal = new Thing("shoal", null, Afar).Add<Shoal>();
        (shoal.m_shoalRadiusX, shoal.m_shoalRadiusY, shoal.m_centreMoveRangeX, shoal.m_centreMoveRangeY) = (4, 2, 0, 0);
        var members = new List<ShoalObject>();
        for (var i = 0; i < 10; i++)
        {
            var member = Templates.Make("creatures/Sardine", Afar)!.Add<ShoalObject>();
            member.Init(shoal);
            members.Add(member);
        }
        for (var i = 0; i < 10; i++)
        {
            Seconds(0.5f);
            foreach (var member in members) Assert.InRange(Vector3.Distance(member.Thing.Position, Afar), 0, 5.5f);
        }
        var threat = new Thing("threat", null, Afar + new Vector3(2, 0, 0));
        foreach (var member in members) member.Get<AIGenericFish>()!.SetStateEvade(threat, false);
        Frames(1);
        foreach (var member in members)
        {
            // Dividing by the radii turns the ellipse round the threat into a circle of radius 1:
            // a place evadeRadiusX to its right has length 1. The places must lie between about
            // 0.6 and the rim.
            var place = (member.shoalPos - threat.Position) / new Vector3(shoal.evadeRadiusX, shoal.evadeRadiusY, 1);
            Assert.InRange(place.Length(), 0.59f, 1.01f);
        }
        Seconds(2.2f);
        Assert.All(members, m => Assert.Null(m.avoidObject));
    }
}
