/*
 * Builds submarines and the machines that collisions break, as two of the builders that Build
 * chooses between by entry.mind. Submarine puts hull, lights, mover and an AISub on one root.
 * Machine lays down body, hull and model, lets the entry's mind pick a helper that adds the AI,
 * then adds fires, collision damage, hum and wreck to the result. The order matters: the collider
 * and model exist before the helper that may turn them, and the AI exists before DrawCamera, which
 * looks it up on the root.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.spawning;
using Mind = SharkTide.Content.creatures.vehicles.VehicleEntry.Mind;

namespace SharkTide.Content.creatures.vehicles;

/// <summary>Submarines, planes, and all that the aliens have built.</summary>
public static partial class VehicleTemplates
{
    private static void Submarine(CreatureBuilder make, VehicleEntry entry)
    {
        // Half the hull's length sets the points along x: a hull 8 long has its bow at 4, so the
        // muzzle sits at 4.4 and the damage point at -4.
        var (root, half) = (make.Root, entry.hull.X / 2);
        make.Body(GameLayers.SolidEnemy, 4000);
        Hull(root, entry.hull, entry.middle);
        // Here the alien shark's inner mouth darts out at it.
        Hull(new Thing("Reach", root) { Layer = GameLayers.HitPlayerOnly }, entry.hull + new Vector2(3), entry.middle).IsTrigger = true;
        make.Identity();
        var model = Model(root, entry, "sub");
        // Replaces the look that Model may just have set for a glowing entry, so this has to come
        // after it; an alien sub keeps Model's choice.
        if (entry.mind == Mind.sub) model.Get<MeshView>()!.Material = Bodies.Aboard(entry.glow);
        AddLights(model, entry);
        Point(root, "muzzle_point", half + 0.4f);
        Point(root, "damage_point", -half);
        var mover = root.Add<SubMovementControl>();
        mover.m_rotBlendSpeed = 110;
        mover.m_slowDistance = 4;
        mover.m_rotateFlat = mover.m_smoothVelocityChange = true;
        mover.m_rotateLimitedAtLowSpeed = mover.m_bounceOffCollision = mover.m_cheapMovementOffScreen = false;
        make.Voice(55);
        // Both branches yield an AISub, so the settings below serve either kind. The torpedo
        // belongs to Mind.sub alone, whose entry must therefore list at least one damage.
        var mind = entry.mind == Mind.sub ? root.Add<AISub>() : ArmWithBolts(root, entry);
        if (entry.mind == Mind.sub) (mind.m_torpedoPrefab, mind.m_torpedoDamage) = (Shots.Get("Torpedo"), entry.damage[0]);
        mind.m_destroyedPrefab = WreckOf(entry);
        mind.m_pointsForKilling = entry.points;
        mind.m_healthForKilling = entry.health;
        mind.m_movementSpeed = entry.speed;
        mind.m_wanderRange = entry.range;
        mind.m_veryCloseDisntance = 1.5f;
        // Grows with the craft, measured from its middle: a hull 8 long follows at 10, one 4 long
        // at 8.
        mind.m_playerFollowDistance = half + 6;
        mind.m_torpedoSpeed = 15;
        mind.m_shootPlayerAngle = 20;
        var wake = root.Add<Splasher>();
        wake.m_doUnderWaterBubbles = true;
        wake.m_bubbleMinSpeed = 1;
        // The splasher is given the name of the point at the stern made above, so the two strings
        // must stay the same.
        wake.m_bubblePointName = "damage_point";
        DrawCamera(root, 24);
        root.Add<ObjectStrings>().m_singleKills = entry.eaten;
    }

    private static void AddLights(Thing hull, VehicleEntry entry)
    {
        // Three layouts of lights along x. With 4 lights from -1.35 and 1.4 apart they stand at
        // -1.35, 0.05, 1.45 and 2.85; a long alien hull has -0.7, 0.3 and 1.3, a short one -0.35
        // and 0.35. A hull of exactly 6 counts as short.
        var (count, first, apart, side) = !entry.IsAlien ? (4, new Vector2(-1.35f, 0.48f), 1.4f, 1.61f)
            : entry.hull.X > 6 ? (3, new Vector2(-0.7f, 0), 1, 1.38f) : (2, new Vector2(-0.35f, 0), 0.7f, 0.82f);
        // One mesh holds a lens for each flank, at z of -side and side, so a single point lights
        // both. The key carries the entry's name because side differs between entries.
        var lens = Bodies.Once("lights " + entry.name, () =>
        {
            var shape = new Sculptor();
            foreach (var z in (float[])[-side, side]) shape.Egg(new(0, 0, z), new(0.28f, 0.28f, 0.1f), Colour.White);
            return shape.Build("lights");
        });
        var look = new Material("glow", "hull light").Set("_TintColor", Colour.Hex(entry.IsAlien ? "8CFF6A" : "FFE9A0"));
        for (var i = 0; i < count; i++)
        {
            Bodies.Show(Point(hull, "Light", first.X + i * apart, first.Y), lens).Get<MeshView>()!.Material = look;
        }
    }

    private static AISub ArmWithBolts(Thing root, VehicleEntry entry)
    {
        var sub = root.Add<AIAlienSub>();
        sub.m_bulletSpawner = root.Add<SpaceshipBulletSpawner>();
        // The order from reef to megalodon is the rank: the index in this array is what ForRank
        // receives, from 0 to 5. Moving a line would give a shark another's damage. The loop
        // reaches the sub's own stats only as long as ShotStats is a class; a struct would be
        // copied into the array.
        AIAlienSub.ShotStats[] bySize =
        [
            sub.m_shotStatsReef, sub.m_shotStatsMako, sub.m_shotStatsHammerhead, sub.m_shotStatsTiger, sub.m_shotStatsGreatWhite,
            sub.m_shotStatsMegalodon,
        ];
        for (var i = 0; i < bySize.Length; i++) bySize[i].m_damage = VehicleEntry.ForRank(entry.damage, i);
        return sub;
    }

    // ---- what collisions break

    private static void Machine(CreatureBuilder make, VehicleEntry entry)
    {
        var root = make.Root;
        // Mass follows the area of the hull: 4 by 2 gives 800. Patrolling, hovering and building
        // machines are then made kinematic, so forces do not move them, while a dogfighter or
        // cruiser stays dynamic.
        var body = make.Body(GameLayers.SolidEnemy, 100 * entry.hull.X * entry.hull.Y);
        (body.FreezeRotation, body.Kinematic) = (AllAxes, entry.mind is Mind.patrol or Mind.hovering or Mind.building);
        var hull = Hull(root, entry.hull, entry.middle);
        make.Identity();
        var model = Model(root, entry);
        if (!entry.IsAlien) AddPilotAndPropeller(model);
        // Hovering machines and buildings fall through to the plain entity, and so would a new
        // mind that has no case here. Each branch also adds its AI to the root, so this must run
        // just once.
        var mind = entry.mind switch
        {
            Mind.dogfighter => Dogfighter(model, hull, entry),
            Mind.patrol => Patrol(root, entry),
            Mind.cruiser => Cruiser(root, entry),
            _ => root.Add<AICollisionBasedEntity>(),
        };
        // Sits on the model, a child, and not on the root that carries the body and collider.
        if (entry.mind == Mind.hovering) model.Add<Drifting>();
        if (entry.mind == Mind.building) root.Tag = "DadodizoviBuilding";
        // Comes after the switch because the smoke is added to the list of the mind chosen there.
        AddFires(model, mind, entry);
        var bumps = root.Add<DealDamageOnCollision>();
        (bumps.m_size, bumps.m_yieldsToStranded) = (entry.weight, entry.mind == Mind.building);
        // Here sfx_Illegal means no engine: such a machine gets neither this voice nor a hum.
        if (entry.engine != Sfx.sfx_Illegal) make.Voice(55).Add<EngineHum>().Sound = entry.engine;
        (mind.m_mainCollider, mind.m_exploderPrefab, mind.m_edible) = (hull, WreckOf(entry), Unfeeling<Edible>(make));
    }

    private static void AddPilotAndPropeller(Thing model)
    {
        var pilot = Bodies.Person(model, "pilot");
        (pilot.LocalPosition, pilot.LocalScale) = (new Vector3(-0.35f, 0.1f, 0), new Vector3(0.8f));
        // Pilot and shaft hang from the model and are placed with the nose along x, so they come
        // round with it when Dogfighter turns the model.
        var shaft = Point(model, "Shaft", 1.8f, -0.27f);
        shaft.LocalRotation = noseToZ;
        Bodies.Craft(new Thing("Propeller", shaft), "propeller").Add<Propeller>();
    }

    private static void AddFires(Thing model, AICollisionBasedEntity mind, VehicleEntry entry)
    {
        for (var i = 0; i < entry.fires; i++)
        {
            // Spreads the fires evenly over the middle 60 percent of the length, at 30 percent of
            // the height above the middle. One fire lands at the middle; three on a hull 10 long
            // lie at -2, 0 and 2 from it. With none the loop does not run.
            var at = entry.middle + entry.hull * new Vector2(0.6f * ((i + 0.5f) / entry.fires - 0.5f), 0.3f);
            mind.m_damageParticles.Add(ParticleView.AddTo(Point(model, "Fire", at.X, at.Y), "smoke")!);
        }
    }

    private static MovementControl Flight(Thing root)
    {
        var mover = root.Add<MovementControl>();
        mover.m_aboveWaterMovement = MovementControl.AboveWaterMovement.free;
        mover.m_rotateToMovementDirection = mover.m_bounceOffCollision = false;
        return mover;
    }

    private static AICollisionBasedEntity Dogfighter(Thing model, CapsuleCollider hull, VehicleEntry entry)
    {
        // Machine built the hull along its longer side in x and y. Model and capsule are turned
        // together here, or the shape that is hit would lie across the plane that is seen. From
        // here on the nose is at half the length along z.
        var (root, nose) = (model.Parent!, entry.hull.X / 2);
        (model.LocalRotation, hull.Axis) = (noseToZ, Axis.Z);
        var mover = Flight(root);
        var mind = root.Add<DogfightAI>();
        mind.m_movementControl = mover;
        mind.m_speed = entry.speed;
        mind.m_turnResistance = 0.92f;
        mind.m_prepareChaseExtraDistance = 10;
        mind.m_prepareChaseExtraHeight = 8;
        mind.m_endPrepareChaseDistance = 5;
        (mind.m_bulletSpawnPoint, mind.m_propellerDamage) = (Point(root, "Muzzle", 0, 0, nose + 0.8f), entry.damage[0]);
        KeepLonger(root, 20);
        DrawCamera(root, 18);
        // An alien fighter fires lasers and returns here, without the gun and propeller collider
        // that follow; Machine gave it no propeller either.
        if (entry.IsAlien)
        {
            // Low enough for a shark without wings to see them, and to leap at them.
            (mind.m_minAltitude, mind.m_emergencyAltitude) = (3.5f, 1.5f);
            var laser = root.Add<SpaceshipBulletSpawner>();
            laser.m_laserBoltDamage = entry.damage[0];
            mind.m_bulletSpawner = laser;
            mind.m_bulletsPerSecond = 1;
            return mind;
        }
        var gun = root.Add<DogfightBulletSpawner>();
        (gun.m_bulletPrefab, mind.m_bulletSpawner) = (Templates.Get(Shots.Bullet)!.Get<Body>()!, gun);
        // Its height of -0.27 is that of the propeller's shaft in AddPilotAndPropeller, so move
        // both together. The layer is copied from the root to this child.
        var propeller = new Thing("PropellerCollider", root) { LocalPosition = new Vector3(0, -0.27f, nose), Layer = root.Layer };
        mind.m_propellerDamageCollider = propeller.Add<SphereCollider>();
        return mind;
    }

    /// <summary>
    /// Needs the body that Machine has already added, and clears its position locks so that the
    /// plane is held on no axis.
    /// </summary>
    private static AICollisionBasedEntity Patrol(Thing root, VehicleEntry entry)
    {
        (root.Tag, root.Get<Body>()!.FreezePosition) = (AIDiscoveryPlane.Tag, default);
        var mind = root.Add<AIDiscoveryPlane>();
        // A wider loop would pass behind the camera.
        mind.m_speed = entry.speed;
        mind.m_distanceToTurnOver = 4;
        mind.m_maxRotationTime = 2.2f;
        return mind;
    }

    private static AICollisionBasedEntity Cruiser(Thing root, VehicleEntry entry)
    {
        var mover = Flight(root);
        var mind = root.Add<AIStarDestroyer>();
        (mind.m_movementControl, mind.m_speed) = (mover, entry.speed);
        // Must follow the AIStarDestroyer, since DrawCamera takes its target from the AI it finds
        // on the root.
        DrawCamera(root, 18);
        return mind;
    }
}
