/*
 * Takes the shark round eight dangerous places for five laps and checks that objects do not pile
 * up and that spawners count right. Run goes through the stops and judges at the end; Stay
 * approaches one stop, waits there, and gathers shots and miscounts every half second. Put and
 * Later are also open to other code of the driver.
 */
using System.Linq;

namespace SharkTide.Driver;

/// <summary>Ten minutes among mines, submarines and turrets, lap after lap: nothing may pile up, and no place may lose count.</summary>
internal static class Dangers
{
    public const string Name = "dangers";
    /// <summary>
    /// Each stop takes 90 frames of approach and 12 seconds of waiting, 15 seconds at 30 frames a
    /// second; 8 stops in 5 laps make the ten minutes.
    /// </summary>
    private const int Laps = 5, SecondsAtStop = 12, Approach = 90;

    /// <summary>The share by which the number of objects at the end of a lap may exceed that of the first.</summary>
    private const float Tolerance = 0.05f;

    /// <summary>
    /// The last stop is back in the area of the first, so the objects are counted in the same area
    /// after each lap.
    /// </summary>
    private static readonly (string Area, Vector3 At)[] stops =
    [
        ("MainMap", new(474, -94, 0)), ("MainMap", new(532, -70, 0)), ("MainMap", new(792, -90, 0)), ("MainMap", new(1230, -3, 0)),
        ("AlienWorld", new(-2340, -40, 0)), ("AlienWorld", new(-2480, -52, 0)), ("AlienWorld", new(-2700, -36, 0)), ("MainMap", new(60, -12, 0)),
    ];

    public static bool Run(Action<int> play)
    {
        var objects = new List<int>();
        var miscounts = new SortedSet<string>();
        var isUnderFire = true;
        for (var lap = 1; lap <= Laps; lap++)
        {
            var met = new HashSet<Component>();
            foreach (var (area, at) in stops) Stay(area, at, play, met, miscounts);
            objects.Add(World.ThingCount);
            var left = Shots().Count();
            // Each lap must have met both a mine's explosion and a laser bolt; otherwise a quiet
            // sea would pass without having tested anything.
            isUnderFire &= met.Any(static one => one is MineExplosion) && met.Any(static one => one is EnemyLaserBolt);
            Console.WriteLine($"lap {lap}: {objects[^1]} objects, {World.FindAll<SpawnedObject>().Count} of them spawned, {left} shots left; met "
                + string.Join(", ", met.CountBy(static one => one.Thing.Name.Replace("(Clone)", "")).Select(static kind => $"{kind.Value} {kind.Key}")));
        }
        Console.WriteLine($"{miscounts.Count} of {World.FindAll<Spawner>().Count} places lost count {string.Join(", ", miscounts)}");
        // Only the last lap is held against the first: with 2000 objects after lap one, up to 2100
        // are allowed at the end.
        return isUnderFire && miscounts.Count == 0 && objects[^1] <= objects[0] * (1 + Tolerance);
    }

    private static void Stay(string area, Vector3 at, Action<int> play, HashSet<Component> met, SortedSet<string> miscounts)
    {
        if (AreaTransitionManager.Instance!.currentArea.ToString() != area) GameCommands.Area(area, play);
        // What has died comes back only out of view, so the shark must come from afar.
        for (var left = Approach; left > 0; left--)
        {
            Put(at - Vector3.UnitX * left);
            play(1);
        }
        for (var half = 0; half < 2 * SecondsAtStop; half++)
        {
            // The shark is put back every five seconds, as it may have been pushed or have drifted
            // away. At half 20, ten seconds in, the explosions follow, which leaves two seconds to
            // see what they do.
            if (half % 10 == 0) Put(at);
            if (half == 20) Later(SetOffWhatIsNear);
            play(15);
            // The set keeps a shot that is seen at several looks only once; one that comes and
            // goes between two looks is missed.
            met.UnionWith(Shots());
            miscounts.UnionWith(Miscounted());
        }
    }

    private static IEnumerable<Component> Shots() =>
        [.. World.FindAll<Projectile>(), .. World.FindAll<Bullet>(), .. World.FindAll<EnemyLaserBolt>(), .. World.FindAll<MineExplosion>()];

    private static void SetOffWhatIsNear()
    {
        var shark = GameLogic.player!.position;
        // Only the first mine found within 15 units goes off, while each submarine gets a blast,
        // however far away it is.
        World.FindAll<AIMine>().Find(mine => Vector3.Distance(mine.Thing.Position, shark) < 15)?.Explode(false, true);
        foreach (var sub in World.FindAll<AISub>()) Content.spawning.Blasts.Get("RoboMissile").SetOff(sub.Thing.Position, false, true);
    }

    private static IEnumerable<string> Miscounted()
    {
        // Things that are leaving no longer count as living. A spawner without any gets an empty
        // group from the lookup, so it is right with numActive 0, while 3 against two living ones
        // is reported.
        var living = World.FindAll<SpawnedObject>().Where(static one => one.spawner.Alive() && !one.IsLeaving).ToLookup(static one => one.spawner);
        return World.FindAll<Spawner>().Where(place => place.numActive != living[place].Count()).Select(static place => place.Thing.Name);
    }

    public static void Put(Vector3 at)
    {
        var shark = GameLogic.player!;
        shark.Thing.Teleport(at, Quaternion.Identity);
        (shark.velocity, shark.IsGodMode, shark.healthPower) = (Vector3.Zero, false, shark.healthPowerMax);
        shark.m_incomingDamageScale = 0;
        GameLogic.gameCamera!.Snap();
    }

    /// <summary>Does it within the next frame, where the game would.</summary>
    public static void Later(Action act)
    {
        IEnumerator InFrame()
        {
            // Waiting first keeps the act out of the call to StartRoutine itself.
            yield return null;
            act();
        }

        Deza._Instance.StartRoutine(InFrame());
    }
}
