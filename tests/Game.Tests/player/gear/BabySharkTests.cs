/*
 * Gives a shark one or more babies and checks how they follow, hunt, use their special attacks and
 * rest. Settle brings shark and babies into the water and waits until they have found their
 * places; Offer then puts down a prey that cannot swim away. Most checks go through Within, which
 * waits for a condition for a limited number of seconds, so they bound how long a baby takes
 * without fixing the frame. Waits that stand in one tuple run from left to right, one after the
 * other.
 */
using System.IO;
using System.Linq;
using System.Text.RegularExpressions;
using State = BabyShark.State;

namespace SharkTide.GameTests;

public class BabySharkTests : GearGame
{
    /// <summary>
    /// Searched for again at each use, and meant for cases with a single baby. With none in the
    /// world, using the result fails at once.
    /// </summary>
    private static BabyShark Baby => World.Find<BabyShark>()!;

    /// <summary>
    /// The stats are refreshed before the spawn point gets them to make the babies from. The shark
    /// cannot be hurt, so a long wait does not end in its death.
    /// </summary>
    private static ZELK.Player Settle(SharkType type, params string[] babies)
    {
        var shark = SwimWith(type, babies);
        shark.IsGodMode = true;
        Deza._Instance._SharkStats.RefreshCurrentSharkStats();
        new Thing("start", null, shark.position).Add<PlayerSpawnPoint>().SpawnBabies(shark.Thing, App.sharkStats);
        Seconds(2.5f);
        return shark;
    }

    /// <summary>Babies hunt only what a spawner brought.</summary>
    private static Edible Offer(string creature, Vector3 at)
    {
        // The spawner is switched off so that it brings nothing by itself and only lends its name
        // to this one prey. Freezing all three axes keeps the prey where it was put, so the baby
        // has to come to it; Teleport can still move it.
        var place = new Thing("place", null, at) { On = false }.Add<Spawner>();
        var prey = SpawnerManager.Spawn(Templates.Get("creatures/" + creature)!, place, at, Quaternion.Identity, 1, -1);
        prey.Get<Body>()!.FreezePosition = Axes.XY | Axes.Z;
        return prey.Get<Edible>()!;
    }

    [Fact]
    public void Two_babies_circle_eat_for_the_player_race_along_and_come_back()
    {
        var shark = Settle(SharkType.reef, "Baby Reef", "Baby Bunny");
        var babies = World.FindAll<BabyShark>().ToArray();
        // Near means both wandering and within 8 units, and it must hold for all the babies at the
        // same moment.
        bool AreNear() => Array.TrueForAll(babies, baby => baby.state == State.wander && Vector3.Distance(baby.position, shark.position) < 8);
        Assert.Equal((2, true), (babies.Length, Within(3, AreNear)));
        var fish = Offer("Tropical", shark.position + new Vector3(-2.5f, 1.5f, 0));
        Assert.True(Within(6, () => !fish.Alive()));
        // The player did not bite, so the score can only come from what a baby ate.
        Assert.True(GameLogic.playerScore > 0);
        Steer(1, 0);
        Input.Set(Key.Space, true);
        Seconds(0.6f);
        Assert.All(babies, static baby => Assert.Equal(State.chasePlayer, baby.state));
        // Beside its head, and beside each other.
        Seconds(1);
        Assert.All(babies, static baby => Assert.InRange(baby.position.Z, -4, -2));
        Assert.True(Vector3.Distance(babies[0].position, babies[1].position) > 0.5f * App.sharkStats.babySharkSize);
        Input.Set(Key.Space, false);
        Steer(0, 0);
        Assert.True(Within(5, AreNear));
    }

    [Fact]
    public void The_motorbike_baby_revs_up_when_it_races()
    {
        Settle(SharkType.reef, "Baby Ridgewheel");
        var audio = Baby.Get<RidgewheelBabyAudio>()!;
        // The test for null matters: a missing clip would otherwise equal the empty clip of a
        // silent source and pass.
        bool Plays(SoundClip? clip) => clip != null && audio.m_engineAudioSource!.Clip == clip;
        Assert.True(Within(3, () => Plays(audio.m_engineSlowClip)));
        Steer(1, 0);
        Input.Set(Key.Space, true);
        Assert.True(Within(2, () => Plays(audio.m_engineFastClip)));
    }

    /// <summary>Each baby of the catalogue, with its own shark if it belongs to one.</summary>
    public static TheoryData<string, string> Babies => [.. File.ReadLines(GameData.File("economy/items.json")!)
        .Select(static line => Regex.Match(line, """ "id": "(.+?)".*BabyShark"(?:.*"sharkExclusivityID": "(\w+)")?"""))
        .Where(static found => found.Success)
        .Select(static found => (found.Groups[1].Value, found.Groups[2].Success ? found.Groups[2].Value : "greatWhite"))];

    /// <summary>
    /// There is one row for each line of the catalogue that has an id and names BabyShark, so an
    /// item must stand on a single line to be found. A baby without an exclusive shark goes with
    /// the great white.
    /// </summary>
    [Theory, MemberData(nameof(Babies))]
    public void Every_baby_gets_at_a_fish_near_its_shark(string baby, string parent)
    {
        var shark = Settle(Enum.Parse<SharkType>(parent), baby);
        // Scaled by the size of the shark, so the prey is behind and above it at the same relative
        // place for small and large ones. Protectors get a bigger fish. A stunned prey counts as
        // well, since not every baby kills.
        var behind = new Vector3(-0.7f, 0.5f, 0) * App.sharkStats.sharkSize;
        var prey = Offer(Baby.IsProtector ? "Barracuda" : "Sardine", shark.position + behind);
        Assert.True(Within(15, () => prey.isDying || prey.IsHitStunned));
    }

    [Fact]
    public void A_recruited_angler_hunts_like_a_baby()
    {
        var shark = Settle(SharkType.abysvaderEdulved);
        // Made straight from its template and not through the player's gear, it must still find
        // prey by itself.
        Templates.Make("Prefabs/Babies/PF_RecruitedAngler", shark.position + new Vector3(-6, 3, 0));
        var fish = Offer("Cod", shark.position + new Vector3(-7, -2, 0));
        Assert.True(Within(6, () => fish.isDying));
    }

    [Fact]
    public void A_held_victim_is_free_and_fair_game_again_when_the_shark_boosts()
    {
        var shark = Settle(SharkType.mako, "Baby Mako");
        var tuna = Offer("Tuna", shark.position + new Vector3(-3, 1.5f, 0));
        // First the hold is proved from both sides: the baby is in its stun state, and the tuna is
        // stunned with this baby as its predator. Only then can the boost show that it lets go.
        Assert.True(Within(6, static () => Baby.state == State.stun));
        Assert.Equal((AI.State.stunned, Baby), (tuna.AIGenericFish!.state, tuna.Predator));
        Boost(0.1f);
        Assert.NotEqual(AI.State.stunned, tuna.AIGenericFish.state);
        Assert.False(tuna.isDying || Baby.Eater!.isShaking);
    }

    [Fact]
    public void A_baby_left_far_behind_is_put_at_the_edge_of_the_picture_and_is_solid()
    {
        var shark = Settle(SharkType.reef, "Baby Reef");
        // Put 200 units to the left, the baby must be back within two frames, on the same side and
        // at most 4 units outside the picture. It must not appear on top of the shark, hence the 3
        // units between them.
        Baby.Thing.Teleport(shark.position + new Vector3(-200, 0, -3));
        Frames(2);
        Assert.InRange(Baby.position.X, GameCamera.screenWorldBoundsFast!.x0 - 4, shark.position.X - 3);
        Assert.True(Within(4, static () => Baby.state == State.wander && Baby.Get<Collider>()!.On));
    }

    [Theory]
    [InlineData("Baby Robo", "Barracuda", "stunned")]
    [InlineData("Baby Archer", "Tuna", "stunned")]
    [InlineData("Baby Pirate", "Cod", "golden")]
    [InlineData("Baby Ice", "Turtle", "frozen")]
    [InlineData("Baby Horror", "Tuna", "shocked")]
    [InlineData("Baby Alien Reef", "Cod", "shot")]
    [InlineData("Baby Narwhal", "Cod", "shot")]
    [InlineData("Baby Gloomhop", "Cod", "shot")]
    public void Special_babies_use_what_they_carry(string baby, string creature, string fate)
    {
        var shark = Settle(SharkType.hammerhead, baby);
        // Without pursuit the baby cannot swim up and bite, so the fate must come from what it
        // carries. The babies that stun or gild keep their pursuit.
        if (fate is not ("stunned" or "golden")) Baby.m_startPursuitDistance = 0;
        var prey = Offer(creature, shark.position + new Vector3(-3.2f, 1.5f, 0));
        // A shock may kill before the stun is seen, so both count. "shot" falls to the last arm
        // and asks only for a dying prey.
        Assert.True(Within(20, () => fate switch
        {
            "stunned" => prey.IsHitStunned,
            "golden" => prey.IsGolden,
            "frozen" => prey.IsFrozen,
            "shocked" => prey.IsLaserStunned || prey.isDying,
            _ => prey.isDying,
        }));
    }

    [Theory]
    // baby, seconds of its attack, seconds of rest at least
    [InlineData("Baby Narwhal", 0, 4)]
    [InlineData("Baby Pyro", 2, 10)]
    [InlineData("Baby Wyrmling", 2, 10)]
    public void A_baby_that_kills_by_itself_rests_before_it_does_so_again(string baby, float attack, float rest)
    {
        var shark = Settle(SharkType.hammerhead, baby);
        Baby.m_startPursuitDistance = 0;
        // The condition also acts: each time it is asked, it puts the living fish 2 units before
        // the baby's nose. The attack therefore never lacks a target, and only the rest can
        // explain a fish that lives.
        bool Kills(Edible fish, float seconds) => Within(seconds, () =>
        {
            if (!fish.isDying) fish.Thing.Teleport(Baby.position + 2 * Baby.Thing.Right);
            return fish.isDying;
        });
        Assert.True(Kills(Offer("Cod", shark.position), 20));
        // Lets the first attack burn out before the next fish comes. For the pyro that is 2
        // seconds, then 10 in which the fish must live, then at most 10 more until it dies.
        Seconds(attack);
        var next = Offer("Cod", shark.position);
        Assert.False(Kills(next, rest));
        Assert.True(Kills(next, 10));
    }

    [Theory]
    [InlineData("Baby Bunny", true)]
    [InlineData("Baby Ball", false)]
    [InlineData("Baby Archer", false)]
    public void What_is_too_large_for_the_shark_is_safe_from_all_but_the_greedy_one(string baby, bool isEaten)
    {
        var shark = Settle(SharkType.reef, baby);
        var prey = Offer("Barracuda", shark.position + new Vector3(-3, 1.5f, 0));
        // The stun is read after the wait, so a baby that may not eat the barracuda must not have
        // it stunned after 8 seconds either.
        Assert.Equal((isEaten, false), (Within(8, () => prey.isDying), prey.IsHitStunned));
    }

    [Fact]
    public void The_astronaut_follows_into_the_air_on_its_jets()
    {
        var shark = Settle(SharkType.mako, "Baby Astronaut");
        var (clips, jets) = (Baby.Thing.GetBelow<ClipPlayer>()!, Baby.Thing.GetBelow<JetPack>()!);
        bool Flies() => Baby.position.Y > 3 && clips.Plays("fly") && jets.jetsEnabled;
        // The shark is held before it is lifted, so it stays in the air for the baby to follow and
        // does not fall back.
        Hold(shark).Thing.Teleport(new Vector3(0, 8, 0));
        Assert.True(Within(6, Flies));
        Seconds(3);
        Assert.True(Baby.position.Y > 0);
        shark.Thing.Teleport(new Vector3(0, -12, 0));
        // Back under water everything must be undone: the swim clip plays, the fly clip does not,
        // and the jets are off.
        Assert.True(Within(6, () => Baby.position.Y < -3 && clips.Plays("swim") && !clips.Plays("fly") && !jets.jetsEnabled));
    }

    [Fact]
    public void The_vaquitas_lure_reaches_twelve_units_and_then_rests()
    {
        var shark = Settle(SharkType.greatWhite, "Baby Vaquita");
        var bulb = shark.Thing.GetBelow<Lure>()!.m_radarCenter.Position;
        // One cod is 11 units to the right and the other 13 to the left, on either side of the
        // reach of 12.
        var (near, far) = (Put("Cod", bulb + new Vector3(11, 0, 0)), Put("Cod", bulb + new Vector3(-13, 0, 0)));
        static bool IsLured(Edible fish) => fish.AIGenericFish!.state == AI.State.lure;
        Frames(5);
        Assert.Equal((true, false), (IsLured(near), IsLured(far)));
        // At 14 units the lured cod is out of reach and must be free again within two frames,
        // which also begins the rest.
        near.Thing.Teleport(bulb + new Vector3(14, 0, 0));
        Frames(2);
        Assert.False(IsLured(near));
        Seconds(8);
        far.Thing.Teleport(bulb + new Vector3(-10, 0, 0));
        // The far cod is now only 10 units away but is not lured for another 6.5 seconds, then
        // within 2 more. Together with the 8 seconds before, the rest lasts about 14.5 to 16.5
        // seconds.
        Assert.Equal((false, true), (Within(6.5f, () => IsLured(far)), Within(2, () => IsLured(far))));
    }
}
