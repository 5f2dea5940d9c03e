/*
 * Checks the reuse of pooled objects and the timed removal of things. A spawned object becomes
 * free on request or when its time runs out, and its next life must not be touched by timers or
 * deletions left from the last one. Time moves only as the tests run frames, so the frame counts
 * decide what has expired.
 */
using ZELK;

namespace SharkTide.GameTests;

public sealed class PoolTests : FreshGame
{
    private static PrefabTimedMonoPooler Pool()
    {
        // The Thing stays off until the prefab is set, so the pooler does not become active
        // without one.
        var pool = new Thing("pool") { On = false }.Add<PrefabTimedMonoPooler>();
        pool.m_pooledPrefab = Templates.Dormant("bolt");
        pool.Thing.On = true;
        return pool;
    }

    /// <summary>
    /// The state runs through 255 values, not 256, before it repeats, so a copy that is 255 or 510
    /// changes old passes for current.
    /// </summary>
    [Theory]
    [InlineData(253, false)]
    [InlineData(254, false)]
    [InlineData(255, true)]
    [InlineData(510, true)]
    public void A_generation_returns_after_255_lives(int lives, bool isFirstAgain)
    {
        var state = new TinyState();
        for (var i = 0; i < lives; i++) state.ChangeState();
        Assert.Equal(isFirstAgain, state.IsInState(default));
    }

    [Fact]
    public void An_object_out_of_view_comes_back_but_not_in_its_next_life()
    {
        var pool = Pool();
        var bolt = pool.SpawnObject(new Vector3(1, 2, 0), Quaternion.Identity)!;
        Frames(20);
        pool.DespawnObject(bolt);
        Assert.False(bolt.Thing.IsActive);
        Assert.Same(bolt, pool.SpawnObject(default, Quaternion.Identity));
        Frames(20);
        // The first life would have ended by now; the second has a third of a second left.
        Assert.Equal(0, pool.Pooler.FreeCount);
        Frames(15);
        Assert.Equal(1, pool.Pooler.FreeCount);
        // Time running out frees the object but leaves its Thing on, unlike DespawnObject, which
        // switched it off above.
        Assert.True(bolt.Thing.IsActive);
    }

    [Fact]
    public void Free_ones_are_listed_once_and_removed_ones_passed_over()
    {
        var pool = Pool();
        var bolts = new List<PooledObject>();
        for (var i = 0; i < 4; i++) bolts.Add(pool.SpawnObject(default, Quaternion.Identity)!);
        var life = bolts[0].State;
        pool.DespawnObject(bolts[0]);
        // Returning the same object again is ignored; listed twice, it could be handed to two
        // users.
        pool.Pooler.DespawnObject(bolts[0]);
        Assert.Equal(1, pool.Pooler.FreeCount);
        Assert.False(bolts[0].State.IsInState(life));

        pool.DespawnObject(bolts[1]);
        bolts[1].Thing.RemoveNow();
        Assert.Same(bolts[0], pool.SpawnObject(default, Quaternion.Identity));

        pool.DespawnObject(bolts[0]);
        pool.DespawnObject(bolts[2]);
        // Ten is more than are free: the two free ones go, and the fourth, still in use, stays.
        pool.Pooler.ClearSomeOfPool(10);
        Frames(1);
        Assert.Equal([false, false, false, true], bolts.ConvertAll(b => b.Alive()));
    }

    [Fact]
    public void A_recycled_object_forgets_that_it_was_to_be_deleted()
    {
        var pool = Pool();
        var bolt = pool.SpawnObject(default, Quaternion.Identity)!;
        bolt.Add<AutoDeleter>().Initialize(new AutoDeleter.SharedData(0.05f, 0));
        pool.DespawnObject(bolt);
        pool.SpawnObject(default, Quaternion.Identity);
        Frames(5);
        Assert.True(bolt.Alive());
    }

    [Fact]
    public void Debris_counts_down_only_while_the_game_runs()
    {
        var debris = new Thing("debris");
        debris.Add<AutoDeleter>().Initialize(new AutoDeleter.SharedData(0.5f, 0));
        Frames(10);
        App.paused = true;
        // These 20 frames must not count: the half second runs out somewhere between 10 and 16
        // running frames.
        Frames(20);
        App.paused = false;
        Assert.True(debris.Alive());
        Frames(6);
        Assert.False(debris.Alive());
    }
}
