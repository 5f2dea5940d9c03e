using SharkTide.Content.bodies;
using SharkTide.Content.effects;
using AnimID = AnimControl.AnimID;

namespace SharkTide.Content.creatures;

/// <summary>Makes a template of every fish and shark in the table: "creatures/Sardine" and so on.</summary>
public static class FishTemplates
{
    public const string Folder = CreatureBuilder.Folder;

    /// <summary>Anything smaller is pressed through the sea floor when it flees.</summary>
    private const float LeastRadius = 0.2f;
    private const float OneGulp = 0.8f;

    /// <summary>Small fry is shown larger than it is, or it would be specks among the bubbles.</summary>
    private const float SmallFryScale = 1.35f;

    /// <summary>So long after the jaws open they close on somebody, and so far before the nose they begin to open.</summary>
    private const float BiteTime = 0.2f, BiteLead = 2;

    [Registers]
    private static void Register()
    {
        foreach (var entry in CreatureBuilder.Register<FishEntry>("fish.json", Build))
        {
            if (entry.bones) Templates.Register(Fishbones.Folder + entry.name, root => Fishbones.Leave(root, entry));
        }
    }

    private static void Build(CreatureBuilder make, FishEntry fish)
    {
        Build<FishMovementControl, AIGenericFish, Edible>(make, fish);
        // Small ones pass through each other unseen.
        if (fish.length < CreatureBuilder.Large) return;
        var lane = make.KeepLane();
        (lane.Apart, lane.Floats) = (0.25f, false);
    }

    /// <summary>
    /// Whoever swims like a fish, with the mover, mind and edible of its kind. A model that is below the root already is kept.
    /// </summary>
    public static TMind Build<TMover, TMind, TEdible>(CreatureBuilder make, FishEntry fish, Action? addClips = null)
        where TMover : FishMovementControl, new() where TMind : AIGenericFish, new() where TEdible : Edible, new()
    {
        var root = make.Root;
        make.Body(GameLayers.Fish, fish.length * fish.length * fish.length * 40).FastCollisions = true;
        AddCollider(make, fish);
        make.Identity();
        var model = root.Child("Model") ?? Bodies.Fish(root, fish.BodyName);
        if (fish.length < OneGulp) model.LocalScale *= SmallFryScale;
        if (addClips != null) addClips(); else AddClips(make, model, fish);
        if (fish.lean > 0)
        {
            var lean = root.Add<Lean>();
            (lean.Model, lean.Degrees) = (model, fish.lean);
        }
        TuneMover(root.Add<TMover>(), fish);
        if (Bites(fish)) AddMouth(root, fish);
        var mind = root.Add<TMind>();
        TuneMind(mind, fish);
        if (fish.meetsEater is { } reaction) root.Add<KnowsItsEater>().Reaction = reaction;
        TuneEdible(fish.length > OneGulp ? make.Mouthful<TEdible>() : make.Edible<TEdible>(), fish);
        if (fish.length > OneGulp) AddSplashes(root, fish);
        return mind;
    }

    /// <summary>Whoever is thrown out of the water, or leaps, is seen to fall back; hunters leave bubbles behind them.</summary>
    private static void AddSplashes(Thing root, FishEntry fish)
    {
        var splasher = root.Add<Splasher>();
        splasher.m_splashSize = fish.length > 2 ? Splasher.SplashSize.medium : Splasher.SplashSize.small;
        splasher.m_doUnderWaterBubbles = fish.bite > 0;
        splasher.m_minDeviceQualityForBubbles = PlatformUtils.DeviceType.high;
    }

    private static void AddCollider(CreatureBuilder make, FishEntry fish)
    {
        var radius = fish.length * fish.thickness;
        if (fish.length < 0.8f) make.Ball(MathF.Max(radius * 1.4f, LeastRadius));
        else make.Capsule(Axis.X, radius, fish.length * 0.9f);
    }

    private static void AddClips(CreatureBuilder make, Thing model, FishEntry fish)
    {
        make.Clips<AnimControl>((AnimID.attack, new(BiteTime, AnimControl.AnimEvent.damage)));
        if (model.GetBelow<ClipPlayer>(withInactive: true) == null) make.Root.Add<TailBeat>().UsualSpeed = fish.speed[1];
    }

    private static void TuneMover(FishMovementControl mover, FishEntry fish)
    {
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

    private static void TuneMind(AIGenericFish mind, FishEntry fish)
    {
        mind.m_moveSpeedMin = fish.speed[0];
        mind.m_moveSpeedMax = fish.speed[1];
        mind.m_moveSpeedEvade = fish.rush;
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

    private static void TuneEdible(Edible edible, FishEntry fish)
    {
        edible.m_rotateToAttackerMouth = Edible.RotateToMouthType.swallowClosest;
        (edible.m_alwaysMegaBreach, edible.m_areaTransitionTimeBonus) = (fish.feast, fish.time);
        edible.m_bigLaserStunParticle = fish.length > 1.2f;
        if (fish.bones) edible.m_corpsePrefab = Templates.Get(Fishbones.Folder + fish.name);
    }
}
