/*
 * Turns a record from the table of people into a creature template. Register hands the table's
 * name and Build to CreatureBuilder; Build picks one builder by the person's mind, runs it, and
 * then adds voices, the edible and, for some minds, a lane. Builders for people who stand start
 * from Figure, which makes body, capsule, identity and model, and then add clips, movement and an
 * AI component tuned from the record. The skydiver goes without Figure, and his drop zone and
 * loose parachute are templates of their own.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.people;
using SharkTide.Content.spawning;
using AnimEvent = AnimControl.AnimEvent;
using AnimID = AnimControl.AnimID;
using Mind = SharkTide.Content.creatures.people.PersonEntry.Mind;
using Quirk = SharkTide.Content.creatures.people.PersonEntry.Quirk;

namespace SharkTide.Content.creatures.people;

/// <summary>Makes a template of everybody in the table of people: "creatures/SwimmerMale" and so on.</summary>
public static partial class PersonTemplates
{
    public const string File = "people.json";
    private const string Parachute = CreatureBuilder.Folder + "parts/Parachute";

    /// <summary>
    /// Seconds between two chats; AddVoices hands both to the component that picks a random moment
    /// between them.
    /// </summary>
    private const float ShortestSilence = 6, LongestSilence = 20;

    /// <summary>How far to their left bathers are seen from the plane of play while they walk.</summary>
    private const float Aside = 0.45f;

    /// <summary>
    /// The last two are moments in the attack clips at which the shoot event fires, so that the
    /// missile leaves when the arm has swung.
    /// </summary>
    private const float Mass = 70, SnowballLeaves = 0.52f, SpearLeaves = 0.35f;

    [Registers]
    private static void Register() => CreatureBuilder.Register<PersonEntry>(File, Build);

    private static void Build(CreatureBuilder make, PersonEntry person)
    {
        // Several minds share a builder, which then looks at person.mind again for the
        // differences. The last arm takes Mind.drink and also any mind not named above it, so a
        // new mind without an arm of its own is built as a drink.
        Action<CreatureBuilder, PersonEntry> build = person.mind switch
        {
            Mind.bather or Mind.bystander => Bather,
            Mind.tubeMan => TubeMan,
            Mind.fisherman => Fisherman,
            Mind.finner or Mind.butcher => Finner,
            Mind.harpooner => Harpooner,
            Mind.caged or Mind.cagedGunner or Mind.castaway => Adrift,
            Mind.lovers or Mind.loversAfloat => Lovers,
            Mind.thief => Thief,
            Mind.skydiver => Skydiver,
            Mind.bar => Bar,
            _ => Drink,
        };
        build(make, person);
        AddVoices(make, person);
        var edible = make.Mouthful<Edible>();
        // Every edible made here gets this flag set one way or the other; only a drink is eaten
        // without blood or gibs.
        edible.m_noBloodOrGibs = person.mind == Mind.drink;
        // Nothing stops a fall.
        if (person.mind == Mind.skydiver)
            edible.m_allowFreeze = edible.m_allowIgnite = edible.m_allowLaserStun = edible.m_allowMedusaStunned = edible.m_allowVortexStun = false;
        // He stands on his board, with nothing of him below it.
        if (person.quirk == Quirk.surfer) edible.m_iceOffset = new Vector3(0, 0.9f, 0);
        // Only these four minds get a lane. KeepLane is called as the argument, so for anybody
        // else it does not run at all.
        if (person.mind is Mind.bather or Mind.bystander or Mind.tubeMan or Mind.loversAfloat) FindLane(make.KeepLane(), person);
        if (person.mind == Mind.bar) edible.m_theImpaleBehaviour = Edible.ImpaleBehaviour.kill;
    }

    /// <summary>
    /// The two tests are independent and both can hold: a bather with the surfer quirk gets Aside
    /// as well as the nearer lane, while a plain bystander keeps the lane's own defaults.
    /// </summary>
    private static void FindLane(Lane lane, PersonEntry person)
    {
        if (person.mind == Mind.bather) lane.Aside = Aside;
        // Swimmers pass before rings and boards: behind them they would be no more than legs.
        if (person.mind is Mind.tubeMan or Mind.loversAfloat || person.quirk == Quirk.surfer) (lane.Nearest, lane.Apart) = (1.3f, 0.15f);
    }

    private static void AddVoices(CreatureBuilder make, PersonEntry person)
    {
        // Chats and calls are separate lists and a person may have both, one or neither. Chats
        // recur at random times, calls are played once at the start. With both lists empty no
        // voice is made here.
        if (person.chats.Length > 0)
        {
            make.Voice();
            var talk = make.Root.Add<PlayRandomSoundAtRandomTime>();
            talk.audioClips = person.chats;
            talk.m_minTimeToPlay = ShortestSilence;
            talk.m_maxTimeToPlay = LongestSilence;
        }
        if (person.calls.Length == 0) return;
        make.Voice();
        make.Root.Add<PlayRandomSoundAtStart>().audioClips = person.calls;
    }

    /// <summary>Body, collider, identity and model of one who stands. The collider keeps clear of the ground.</summary>
    private static Body Figure(CreatureBuilder make, PersonEntry person, int layer)
    {
        var body = make.Body(layer, Mass);
        var isPenguin = person.quirk == Quirk.penguin;
        // Radius and height both grow with the person's size: at size 1.2 an ordinary person gets
        // 0.456 and 1.8, a penguin 0.3 and 0.66.
        var capsule = make.Capsule(Axis.Y, (isPenguin ? 0.25f : 0.38f) * person.size, (isPenguin ? 0.55f : 1.5f) * person.size);
        // Replaces the height from above but keeps the radius. Height 2.5 about a centre at 0.5
        // spans -0.75 to 1.75, so the capsule grows upwards only compared with an ordinary one of
        // 1.5 about the origin. These numbers are not multiplied by size.
        if (person.quirk == Quirk.surfer) (capsule.Height, capsule.Centre) = (2.5f, new Vector3(0, 0.5f, 0));
        make.Identity();
        // A penguin's model comes from the fish, with other clips than a person's, which is why
        // Bather lends it some.
        var model = isPenguin ? Bodies.Fish(make.Root, person.BodyName) : Bodies.AnyPerson(make.Root, person.BodyName);
        // Only the model is scaled, not the root, so the capsule had to be multiplied by size on
        // its own. Change one and the other no longer fits.
        model.LocalScale = new Vector3(person.size);
        return body;
    }

    // ---- at the water line

    private static void Bather(CreatureBuilder make, PersonEntry person)
    {
        // Unlike a boat's crew, a bather keeps a body that physics moves; only its turning is
        // locked.
        Figure(make, person, GameLayers.Fish).FreezeRotation = Axes.XY | Axes.Z;
        var clips = make.Clips<SwimmerAnimControl>((AnimID.shoot, new(SnowballLeaves, AnimEvent.shoot)));
        // The mind chooses the first clip, or everybody would begin by getting up.
        clips.m_initState = AnimControl.InitialState.none;
        // Must follow make.Clips, because it appends to the list of clips that is already there.
        // Without the additions the penguin would have nothing to play for panicSwim and custom0
        // to custom2.
        if (person.quirk == Quirk.penguin) LendPenguinClips(clips);
        var mover = make.Root.Add<SwimmerMovementControl>();
        mover.m_bounceOffCollision = mover.m_rotateToMovementDirection = mover.m_cheapMovementOffScreen = false;
        mover.m_aboveWaterMovement = MovementControl.AboveWaterMovement.free;
        if (person.quirk is Quirk.elf or Quirk.penguin) make.Voice();
        var mind = make.Root.Add<AISwimmer>();
        TuneBather(mind, person);
        // The rest arms the bather. Whoever meets the player in another way has no snowball and no
        // projectile, so nothing may rely on these fields before checking the reaction.
        if (person.meets != AISwimmer.PlayerReaction.attack) return;
        // One and the same snowball serves as the point of launch and as the dummy in the hand.
        mind.m_attackTransform = mind.m_attackDummy = PersonGear.Snowball(make.Root);
        mind.m_attackProjectilePrefab = Shots.Get("Snowball");
        mind.m_attackProjectileSpeed = 9;
        mind.m_attackDamage = person.damage;
    }

    private static void TuneBather(AISwimmer mind, PersonEntry person)
    {
        // The flags below compare one quirk with different values, so at most one of these six is
        // set.
        var quirk = person.quirk;
        mind.m_isSharkMan = quirk == Quirk.sharkMan;
        mind.m_isElf = quirk == Quirk.elf;
        mind.m_isPenguin = quirk == Quirk.penguin;
        mind.m_isEskimoMan = quirk == Quirk.inuit;
        mind.m_isVudiz = quirk == Quirk.vudiz;
        mind.m_isCrooner = quirk == Quirk.crooner;
        mind.m_isBeachBystander = person.mind == Mind.bystander;
        // The table says who stays dry, the mind asks who can swim; hence the negation. Fisherman
        // turns the same field into m_canEject.
        mind.m_canSwim = !person.staysDry;
        mind.m_playerReaction = person.meets;
        mind.m_wanderRangeX = person.range;
        mind.m_seeAttackerDistanceX = person.sees.X;
        mind.m_seeAttackerDistanceY = person.sees.Y;
        // Swim, wade and walk are laid out alike in the record: X is the slowest ordinary speed, Y
        // the fastest, Z the speed of flight.
        mind.m_swimSpeedMin = person.swim.X;
        mind.m_swimSpeedMax = person.swim.Y;
        mind.m_swimEvadeSpeed = person.swim.Z;
        mind.m_wadeSpeedMin = person.wade.X;
        mind.m_wadeSpeedMax = person.wade.Y;
        mind.m_wadeEvadeSpeed = person.wade.Z;
        mind.m_walkSpeedMin = person.walk.X;
        mind.m_walkSpeedMax = person.walk.Y;
        mind.m_walkEvadeSpeed = person.walk.Z;
        // A dancer who passes through the picture should be seen dancing.
        (mind.m_maxIdleTimer, mind.m_idleProbability) = (1.5f, 0.7f);
    }

    /// <summary>A penguin has fewer clips than a bather is asked for.</summary>
    private static void LendPenguinClips(AnimControl clips) => clips.m_availableAnims =
    [
        .. clips.m_availableAnims,
        new("fastSwim", AnimID.panicSwim), new("idle", AnimID.custom0), new("idle", AnimID.custom1), new("run", AnimID.custom2),
    ];

    // ---- in a cage, or without a ship

    private static void Adrift(CreatureBuilder make, PersonEntry person)
    {
        var root = make.Root;
        // The castaway shares the bathers' layer; people in cages get the same layer as a boat's
        // crew.
        Figure(make, person, person.mind == Mind.castaway ? GameLayers.Fish : GameLayers.PassableEnemy);
        make.Clips<CageDiverAnimControl>((AnimID.attack, new(SpearLeaves, AnimEvent.shoot))).m_initState =
            AnimControl.InitialState.idle;
        var mover = root.Add<CageDiverMovementControl>();
        (mover.m_rotBlendSpeed, mover.m_rotateFlat) = (800, true);
        // The castaway keeps the component's default here, since only caged divers are set free
        // above water.
        if (person.mind != Mind.castaway) mover.m_aboveWaterMovement = MovementControl.AboveWaterMovement.free;
        // Nobody tells a caged diver that he is in view.
        mover.m_cheapMovementOffScreen = mover.m_rotateLimitedAtLowSpeed = mover.m_bounceOffCollision = false;
        // Three minds, three AI components: the last branch is Mind.cagedGunner, the only one that
        // reads shot and damage.
        if (person.mind == Mind.castaway) root.Add<AIShipwrecked>().m_checkEvadeDistance = person.sees.X;
        else if (person.mind == Mind.caged) root.Add<AICageDiver>();
        else
        {
            var gunner = root.Add<AICageDiverSpearGun>();
            gunner.m_spearPrefab = Shots.Get(person.shot);
            gunner.m_spearDamage = person.damage;
            gunner.m_seePlayerRange = person.sees.X;
            // Fit looks up the arm bones through the figure's clip player, so the model must
            // already hang below the root. Figure has seen to that.
            root.Add<UprightAim>().Fit(root.GetBelow<ClipPlayer>()!.Thing);
        }
        // The camera's frame is for caged divers only.
        if (person.mind == Mind.castaway) return;
        var frame = root.Add<TriggerBossCam>();
        frame.m_startDistance = 12;
        frame.m_endDistance = 6;
        // Looks up the mind that one of the branches above has added, so this has to stay behind
        // them.
        frame.m_targetAI = root.Get<AI>();
    }

    // ---- out of the sky

    /// <summary>He hangs on his parachute until he is down; then he swims like everybody else, and it falls by itself.</summary>
    private static void Skydiver(CreatureBuilder make, PersonEntry person)
    {
        var root = make.Root;
        // Sinks gives him gravity against strong drag, so he drifts down at a slow, steady pace
        // instead of falling faster and faster.
        Sinks(make.Body(GameLayers.Fish, Mass));
        // Or he would stay on the first deck below him.
        make.Ball(0.75f).IsTrigger = true;
        make.Identity();
        Bodies.Person(root, person.BodyName);
        make.Clips<AnimControl>();
        Canopy(root);
        var splasher = root.Add<Splasher>();
        splasher.m_splashSize = Splasher.SplashSize.medium;
        splasher.m_enterSplashMinSpeedY = 1;
        splasher.m_doExitSplash = false;
        // The swimmer he turns into is found by name: a person called "X" needs a template
        // "creatures/XDown", so a new skydiver takes two records in the table.
        root.Add<SpawnedObjectSwapper>().m_swapObject = Templates.Get(CreatureBuilder.Folder + person.name + "Down");
        // Leaves a loose parachute behind when he is destroyed. It is built with the same Sinks
        // and Canopy as the one he hangs on, so the change does not show.
        root.Add<SpawnDebrisWhenDestroyed>().m_debris = Templates.Get(Parachute);
    }

    /// <summary>He jumps so early that who swims by sees him come.</summary>
    [Template(SpawnPlaces.Folder + "Skydiver")]
    private static void DropZone(Thing root) => root.Add<Spawner>().m_extraBoundsSizeX = 28;

    /// <summary>
    /// Shared by the skydiver and the loose parachute; a change to the drag alters the fall of both
    /// alike.
    /// </summary>
    private static void Sinks(Body body)
    {
        body.OwnGravity = true;
        body.Drag = 4;
        body.FreezeRotation = Axes.XY | Axes.Z;
    }

    /// <summary>Made to be towed, it leans back; here it stands upright.</summary>
    private static void Canopy(Thing root) =>
        Bodies.Craft(new Thing("Parachute", root) { LocalRotation = Maths.About(Vector3.UnitZ, -25) }, "parasail");

    [Template(Parachute)]
    private static void LooseParachute(Thing root)
    {
        Sinks(root.Add<Body>());
        Canopy(root);
    }

    // ---- on rockets

    private static void Thief(CreatureBuilder make, PersonEntry person)
    {
        // Kinematic, so neither gravity nor knocks move him.
        Figure(make, person, GameLayers.Fish).Kinematic = true;
        make.Clips<AnimControl>();
        var mind = make.Root.Add<AIThiefElf>();
        (mind.m_wanderSpeed, mind.m_maxDistanceFromSpawn) = (person.swim.X, person.range);
        // Two nozzles sit at the same spot on his back, one for bubbles and one for fire; the mind
        // holds both.
        mind.m_bubbles = Exhaust(make.Root, "bubbleStream");
        mind.m_fire = Exhaust(make.Root, "rocketJet");
    }

    private static Thing Exhaust(Thing root, string effect)
    {
        var nozzle = PersonMaker.Fasten(root, PersonMaker.Chest, effect, new Vector3(-0.24f, -0.32f, 0));
        nozzle.LocalRotation = Maths.About(Vector3.UnitZ, 90);
        ParticleView.AddTo(nozzle, effect);
        // Includes inactive views, so that a nozzle switched on later starts its effect at once
        // too.
        foreach (var view in nozzle.GetAllBelow<ParticleView>(withInactive: true)) view.PlaysAtOnce = true;
        return nozzle;
    }
}
