using SharkTide.Content.bodies;
using AnimID = AnimControl.AnimID;

namespace SharkTide.Content.creatures;

/// <summary>Makes a template of every fish and shark in the table: "creatures/Sardine" and so on.</summary>
public static class FishTemplates
{
    public const string Folder = "creatures/";

    /// <summary>Anything smaller is pressed through the sea floor when it flees.</summary>
    private const float LeastRadius = 0.2f;
    private const float OneGulp = 0.8f;

    /// <summary>So long after the jaws open they close on somebody, and so far before the nose they begin to open.</summary>
    private const float BiteTime = 0.2f, BiteLead = 2;

    [Registers]
    private static void Register()
    {
        foreach (var entry in DataFile.Records<FishEntry>("creatures/fish.json"))
        {
            Templates.Register(Folder + entry.name, root => Build(root, entry));
            if (entry.bones) Templates.Register(Fishbones.Folder + entry.name, root => Fishbones.Leave(root, entry));
        }
    }

    /// <summary>The order counts: first frames run in it, and clips must be bound before a mind plays them.</summary>
    private static void Build(Thing root, FishEntry fish)
    {
        root.Layer = GameLayers.Fish;
        var body = root.Add<Body>();
        body.FreezePosition = Axes.Z;
        body.FastCollisions = true;
        body.Mass = fish.length * fish.length * fish.length * 40;
        AddCollider(root, fish);
        var attributes = root.Add<TypeAttributes>();
        attributes.ID = TypeOf(fish);
        attributes.m_species = fish.species;
        var model = Bodies.Fish(root, fish.body == "" ? fish.name : fish.body);
        AddClips(root, model, fish);
        if (fish.lean > 0)
        {
            var lean = root.Add<Lean>();
            (lean.Model, lean.Degrees) = (model, fish.lean);
        }
        AddMover(root, fish);
        if (Bites(fish)) AddMouth(root, fish);
        AddMind(root, fish);
        var strings = root.Add<ObjectStrings>();
        (strings.m_singleKills, strings.m_multiKills, strings.m_shoals) = (fish.eaten, fish.many, fish.shoal);
        (strings.m_attackedPlayer, strings.m_killedPlayer) = (fish.bites, fish.kills);
        AddEdible(root, fish);
        if (fish.length > OneGulp) AddSplashes(root, fish);
    }

    /// <summary>Whoever is thrown out of the water, or leaps, is seen to fall back; hunters leave bubbles behind them.</summary>
    private static void AddSplashes(Thing root, FishEntry fish)
    {
        var splasher = root.Add<Splasher>();
        splasher.m_splashSize = fish.length > 2 ? Splasher.SplashSize.medium : Splasher.SplashSize.small;
        splasher.m_doUnderWaterBubbles = fish.bite > 0;
        splasher.m_minDeviceQualityForBubbles = PlatformUtils.DeviceType.high;
    }

    private static TypeAttributes.TypeID TypeOf(FishEntry fish)
    {
        var name = fish.type == "" ? fish.name : fish.type;
        if (Enum.TryParse<TypeAttributes.TypeID>(name, ignoreCase: true, out var type)) return type;
        Log.Error($"data/creatures/fish.json: there is no type '{name}'");
        return TypeAttributes.TypeID.unassigned;
    }

    private static void AddCollider(Thing root, FishEntry fish)
    {
        var radius = fish.length * fish.thickness;
        if (fish.length < 0.8f)
        {
            root.Add<SphereCollider>().Radius = MathF.Max(radius * 1.4f, LeastRadius);
            return;
        }
        var capsule = root.Add<CapsuleCollider>();
        (capsule.Axis, capsule.Radius, capsule.Height) = (Axis.X, radius, fish.length * 0.9f);
    }

    /// <summary>Bodies name their clips after what they are for.</summary>
    private static void AddClips(Thing root, Thing model, FishEntry fish)
    {
        var clips = root.Add<AnimControl>();
        if (model.GetBelow<ClipPlayer>(withInactive: true) is not { } player)
        {
            root.Add<TailBeat>().UsualSpeed = fish.speed[1];
            return;
        }
        var bite = new AnimControl.AnimEventData(BiteTime, AnimControl.AnimEvent.damage);
        var available = new List<AnimControl.AvailableAnim>();
        foreach (var clip in player.States) if (Enum.TryParse<AnimID>(clip.Name, out var id)) available.Add(new(clip.Name, id, id == AnimID.attack ? [bite] : []));
        clips.m_availableAnims = [.. available];
        clips.m_hasFastSwim = available.Exists(static a => a.id == AnimID.fastSwim);
    }

    private static void AddMover(Thing root, FishEntry fish)
    {
        var mover = root.Add<FishMovementControl>();
        mover.m_rotBlendSpeed = fish.turn;
        mover.m_smoothVelocityChange = fish.smooth;
        mover.m_rotateFlat = !fish.rolls;
    }

    private static bool Bites(FishEntry fish) => fish.rank > AIGenericFish.FoodChainPosition.low || fish.bite > 0;

    private static void AddMouth(Thing root, FishEntry fish)
    {
        var nose = new Vector3(fish.length * 0.46f, 0, 0);
        if (root.FindBelow("MouthPoint") == null) new Thing("MouthPoint", root).LocalPosition = nose;
        new Thing("SwallowPoint", root).LocalPosition = nose * 0.5f;
        new Thing("DamagePoint", root).LocalPosition = nose;
        root.Add<Eater>();
    }

    private static void AddMind(Thing root, FishEntry fish)
    {
        var mind = root.Add<AIGenericFish>();
        (mind.m_moveSpeedMin, mind.m_moveSpeedMax, mind.m_moveSpeedEvade) = (fish.speed[0], fish.speed[1], fish.rush);
        (mind.m_wanderRangeX, mind.m_wanderRangeY) = (fish.range[0], fish.range[1]);
        (mind.m_playerReaction, mind.m_foodChainPosition) = (fish.meets, fish.rank);
        (mind.m_seeAttackerDistance, mind.m_seeVictimDistance) = (fish.sees[0], fish.sees[1]);
        mind.m_evadeTimeout = fish.stamina;
        if (!Bites(fish)) return;
        mind.m_damagePointName = "DamagePoint";
        mind.m_damagePointRadius = fish.length * 0.3f;
        // At the end of the clip it is long past whoever keeps moving.
        mind.m_damageOnAnimEvents = true;
        mind.m_attackDistance = fish.length * 0.46f + BiteLead;
        (mind.m_playerAttackDamage, mind.m_damagePlayerJoltSpeed) = (fish.bite, fish.push);
    }

    private static void AddEdible(Thing root, FishEntry fish)
    {
        var edible = root.Add<Edible>();
        (edible.m_pointsForKilling, edible.m_healthForKilling, edible.m_boostForKilling) = (fish.points, fish.health, fish.boost);
        (edible.m_coinsForKilling, edible.m_chanceOfCoinsFactor, edible.m_growthForKilling) =
            (fish.coins, fish.coinChance, fish.growth);
        (edible.m_playerShakesMinPower, edible.m_playerShakesMaxPower) = (fish.shakes[0], fish.shakes[1]);
        edible.m_minSharkType = fish.minShark;
        // A small one goes down in one gulp; a large one grows pale while it is shaken.
        edible.m_fadeOut = fish.length > OneGulp;
        edible.m_rotateToAttackerMouth = Edible.RotateToMouthType.swallowClosest;
        edible.m_bigLaserStunParticle = fish.length > 1.2f;
        if (fish.bones) edible.m_corpsePrefab = Templates.Get(Fishbones.Folder + fish.name);
    }
}
