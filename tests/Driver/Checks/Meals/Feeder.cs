using System.Linq;

namespace SharkTide.Driver;

/// <summary>
/// Serves one food after another to the shark of a real run in a sea that is quiet otherwise. The shark swims at it, and is put back
/// before it whenever it has swum past: so the food is before its mouth until it is eaten, or until the patience of two seconds ends.
/// </summary>
public sealed class Feeder
{
    private const int Patience = 60, LongestPatience = 180, FramesToGetGoing = 30, FramesBetween = 6, FramesBetweenTurns = 15, FramesToCome = 8,
        FramesOfApproach = 45, FramesOfNightfall = 300;
    private const float RunUp = 2, RunUpInAir = 1.5f, SecondsOfRunUp = 0.35f, Past = 2, LeastSpeed = 8, LengthOfWay = 10, MostHunger = 0.3f;

    /// <summary>Open water on all sides.</summary>
    private static readonly Vector3 table = new(-60, -24, 0);

    /// <summary>Ways to come from, the usual one first.</summary>
    private static readonly Vector3[] ways = [.. new Vector3[]
    {
        new(1, 0, 0), new(-1, 0, 0), new(1, 1, 0), new(-1, 1, 0), new(0.2f, 1, 0), new(1, -1, 0), new(-1, -1, 0), new(0.2f, -1, 0)
    }.Select(static way => way.Unit())];

    private readonly List<Hit> hits = [];
    private int frame;
    private float aside = 3000;
    private Vector3 way = Vector3.UnitX;

    private static ZELK.Player Shark => GameLogic.player!;

    /// <summary>Health that the last food took.</summary>
    public float Harm { get; private set; }

    /// <summary>It might have been eaten and was not.</summary>
    public bool IsLeft { get; private set; }

    /// <summary>How often the shark has swum through it.</summary>
    public int Misses { get; private set; }

    /// <summary>It has words for biting the shark, or a crew that may have some.</summary>
    public bool IsArmed { get; private set; }

    /// <summary>An empty and quiet sea.</summary>
    public IEnumerable<string> Begin(SharkType shark, params string[] gear)
    {
        var owned = Deza._Instance._InventoryManager;
        foreach (var item in owned.GetEquippedItems(shark)) owned.SetEquipped(shark, item.name, false);
        yield return $"run {shark} {string.Join(' ', gear.Select(static item => item.Replace(" ", "")))}";
        App.spawnerManager.On = false;
        frame = 0;
        foreach (var creature in World.FindAll<Edible>()) creature.Thing.Remove();
        way = Vector3.UnitX;
        ComeTo(table);
        yield return "step 3";
    }

    /// <summary>In the open sea. The first one waits until the shark is under way.</summary>
    public IEnumerable<string> Serve(string dish, Plight plight, bool isFirst = true)
    {
        way = Vector3.UnitX;
        if (isFirst) frame = 0;
        if (plight == Plight.None) foreach (var line in ClearTable()) yield return line;
        foreach (var line in GetGoing(plight, isFirst ? FramesToGetGoing : FramesBetween)) yield return line;
        var thing = Templates.Make(dish, table, Quaternion.Identity)!;
        yield return "step";
        // Some powers kill at once.
        if (thing.Alive()) foreach (var line in Offer(thing, plight)) yield return line;
        if (thing.Alive()) thing.Remove();
        yield return "step";
    }

    /// <summary>What the last one has shot or set off hurts nobody who eats the next. Some even kill.</summary>
    private IEnumerable<string> ClearTable()
    {
        if (Shark.isDead) foreach (var line in Begin(Shark.SharkType)) yield return line;
        foreach (var shot in World.FindAll<Projectile>()) shot.Thing.Remove();
        for (var i = 0; i < LongestPatience && Shark.IsWearingDown; i++)
        {
            Keep(Plight.None);
            yield return "step";
        }
    }

    /// <summary>Out of the shark's reach, and apart from the others.</summary>
    public Thing PutAside(string food)
    {
        aside += LengthOfWay * 2;
        return Templates.Make("creatures/" + food, new Vector3(aside, table.Y, 0), Quaternion.Identity)!;
    }

    public IEnumerable<string> WaitUntil(NightDatEffect.Environment.DayState time)
    {
        NightDatEffect.Instance!.ChangeStateDay(time);
        for (var i = 0; i < FramesOfNightfall; i++)
        {
            if (i % FramesOfApproach == 0) ComeTo(table);
            Keep(Plight.None);
            yield return "step";
        }
    }

    /// <summary>Each kind of food where it lives: on the beach, on deck, in a cage. Tells the name of each that was offered.</summary>
    public IEnumerable<string> GoRound(Action<string> tell)
    {
        var served = new HashSet<string>();
        foreach (var place in App.spawnerManager.allSpawners.ToArray())
        {
            if (!place.Alive() || place.state != Spawner.State.waiting || place.m_area != AreaTransitionManager.Area.MainMap) continue;
            if (!place.m_spawnObject.Alive() || served.Contains(place.m_spawnObject.Name)) continue;
            GameCommands.Go(place.Transform.Position - new Vector3(LengthOfWay, 0, 0));
            place.OnActivated();
            yield return $"step {FramesToCome}";
            var there = World.FindAll<SpawnedObject>().FindAll(one => one.spawner == place || one.parentSpawner == place);
            foreach (var one in there)
            {
                if (!one.Alive() || !served.Add(NameOf(one))) continue;
                // Its mouth would be full of the others when it comes to this one.
                foreach (var twin in there) if (twin != one && twin.Alive() && NameOf(twin) == NameOf(one)) twin.Thing.Remove();
                foreach (var line in Offer(one.Thing, Plight.None)) yield return line;
                tell(NameOf(one));
            }
            foreach (var one in there) if (one.Alive()) one.Thing.Remove();
            yield return "step";
        }
    }

    private static string NameOf(SpawnedObject one) => Util.RemoveCloneSuffix(one.Thing.Name);

    /// <summary>Machines and buildings are no food: the shark breaks them by running into them.</summary>
    private static bool IsRammed(Thing thing) => thing.Has<AICollisionBasedEntity>() || thing.GetBelow<DealDamageOnCollision>() is { };

    /// <summary>The shark may eat it as it is now.</summary>
    private static bool IsFood(Thing thing) => thing.Layer == GameLayers.Garbage ? REZManager.Instance.mIsREZRun
        : thing.Get<Edible>() is { On: true } food && food.CanBeBitten() && Pilot.CanEat(food, Shark);

    /// <summary>What this shark can never eat is switched off, or lies among what is solid.</summary>
    public static (bool IsOn, int Layer) RoleOf(Thing thing) => (thing.Get<Edible>() is { On: true }, thing.Layer);

    /// <summary>Nothing solid stands there but the food itself.</summary>
    private bool IsOpen(Thing food, Vector3 way)
    {
        Physics.RayAll(PlaceOf(food), -way, hits, LengthOfWay, GameLogic.layerBitsSolid, triggers: false);
        return hits.TrueForAll(hit => Util.GetRootPrefab(hit.Thing) == food);
    }

    private IEnumerable<string> GetGoing(Plight plight, int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            if (i % FramesBetweenTurns == 0) ComeTo(table);
            Steer(table);
            Keep(plight);
            yield return "step";
        }
        ComeTo(table);
    }

    private IEnumerable<string> Offer(Thing thing, Plight plight)
    {
        (Harm, IsLeft, Misses) = (0, false, 0);
        if (thing.Get<Edible>() is not { On: true } food || IsRammed(thing)) yield break;
        IsArmed = food.ObjectStrings is { m_attackedPlayer.Length: > 0 } || thing.GetAllBelow<Edible>().Count > 1;
        // Who squirts ink must be able to leave its cloud, and is chased for longer.
        var flees = thing.Has<AIGifthulu>();
        var patience = flees ? LongestPatience : Patience;
        if (!flees && thing.Get<Body>() is { } body) body.FreezePosition = Axes.XY | Axes.Z;
        var wounds = 0;
        if (thing.Get<AIEnemyPlayers>() is { } invader) invader.OnDamageTaken += () => wounds++;
        var open = ways.Where(way => IsOpen(thing, way)).DefaultIfEmpty(ways[0]).ToArray();
        var (tries, approach, waited, isAllowed) = (0, FramesOfApproach, 0, false);
        for (var i = 0; i < LongestPatience && waited < patience; i++)
        {
            var at = PlaceOf(thing);
            var hasPassed = Vector3.Dot(Shark.mouthPoint.Position - at, way) > Past;
            if (hasPassed && isAllowed) Misses++;
            // Some powers lead far away, and from there it is put back at once.
            var isLed = Shark.isInCinematic || PortalController.IsTravelling;
            if (isLed) approach = FramesOfApproach;
            else if (hasPassed || ++approach > FramesOfApproach)
            {
                (way, approach) = (open[tries++ % open.Length], 0);
                ComeTo(at);
            }
            // What no rule allows it takes no time.
            isAllowed = IsFood(thing) && !isLed;
            if (isAllowed) waited++;
            Steer(at);
            Keep(plight);
            var health = Shark.healthPower;
            yield return "step";
            // Hunger goes on, a little in each frame.
            if (isAllowed && health - Shark.healthPower > MostHunger) Harm += health - Shark.healthPower;
            if (food.Alive() && !food.isDying && wounds == 0 && food.CauseOfDeath != Edible.DeathCause.Skewered) continue;
            yield break;
        }
        IsLeft = waited == patience;
    }

    private static Vector3 PlaceOf(Thing thing) => (thing.GetBelow<Collider>() is { } flesh ? flesh.WorldBounds.Centre : thing.Position).WithZ(0);

    private void ComeTo(Vector3 food)
    {
        var shark = Shark;
        var length = (shark.mouthPoint.Position - shark.position).XY().Length();
        var speed = MathF.Max(shark.velocity.Length(), LeastSpeed);
        // In the air it falls on the way.
        var runUp = food.Y > 0 ? RunUpInAir : RunUp + speed * SecondsOfRunUp;
        var climb = Maths.About(Vector3.UnitZ, MathF.Asin(way.Y) * Maths.ToDegrees);
        shark.Thing.Teleport(food - way * (length + runUp), way.X < 0 ? Maths.About(Vector3.UnitY, 180) * climb : climb);
        shark.velocity = way * speed;
        shark.MovementControl!.MoveTowardsVelocity(shark.velocity, snap: true, reverse: false);
        GameLogic.gameCamera?.Snap();
    }

    private void Keep(Plight plight)
    {
        var shark = Shark;
        shark.healthDrainPerSecond = 0;
        shark.healthPower = MathF.Max(shark.healthPower, shark.healthPowerMax * 0.8f);
        // Food must not start a gold rush that nobody asked for.
        GameLogic.playerScore = 0;
        plight.Keep(shark, frame++);
        if (App.paused && GameCommands.HasWindow) GameCommands.Close();
    }

    private void Steer(Vector3 to)
    {
        var gap = (to - Shark.mouthPoint.Position).WithZ(0);
        // Who is just over it swims on.
        var wanted = Vector3.Dot(gap, way) < 1 ? way : gap.Unit();
        Input.Set(Stick.LeftX, wanted.X);
        Input.Set(Stick.LeftY, wanted.Y);
    }
}
