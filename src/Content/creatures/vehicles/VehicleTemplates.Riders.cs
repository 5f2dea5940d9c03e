/*
 * Builds the craft whose rider is the prey: the jet ski, the paraglider with his seat, boat and
 * rope, and the pilot with his helicopter. The jet ski is one template with craft and rider
 * together. For the others the person is the template that Build fills, and he is handed the rest
 * as prefabs: the paraglider knows seat and boat, the boat knows the rope, and the pilot knows the
 * helicopter registered under his entry's name. The edible therefore sits on the person, while the
 * machine carries its own colliders and damage.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.spawning;

namespace SharkTide.Content.creatures.vehicles;

/// <summary>Where the prey is the person, and the machine only goes with him.</summary>
public static partial class VehicleTemplates
{
    /// <summary>
    /// Each path serves twice, in a Template attribute and in the Templates.Get that looks it up,
    /// so both follow when it changes.
    /// </summary>
    private const string Parasail = Parts + "Parasail", TowBoat = Parts + "TowBoat", TowRope = Parts + "TowRope";
    private const float Tall = 1.8f;

    /// <summary>
    /// The splasher is told the name of a new child placed at x of stern, which is negative for a
    /// point behind the middle.
    /// </summary>
    private static void AddWake(Thing root, float stern)
    {
        var wake = root.Add<Splasher>();
        wake.m_doSurfaceWake = true;
        wake.m_wakeMinSpeedX = 2;
        wake.m_wakeMinFrames = 4;
        wake.m_wakeTop = 0.8f;
        wake.m_wakePointName = Point(root, "WakePoint", stern).Name;
    }

    private static void JetSki(CreatureBuilder make, VehicleEntry entry)
    {
        var root = make.Root;
        // The root is on the Fish layer with the ball that can be bitten, centred 1 above it near
        // the rider. The craft is solid through two children on the SolidEnemy layer, so that
        // biting the man and bumping into the machine stay apart.
        var body = make.Body(GameLayers.Fish, 300);
        (body.FreezeRotation, body.Drag) = (AllAxes, 1);
        make.Ball(0.8f).Centre = new Vector3(0, 1, 0);
        make.Identity();
        var craft = Model(root, entry, "Craft");
        craft.LocalPosition = new Vector3(0, 0.12f, 0);
        // Kept in a variable because the edible, made further down, needs it as its freezable
        // object.
        var ice = make.FrameOfIce(craft, 0.45f);
        Bodies.AnyPerson(craft, "jetSki").LocalPosition = new Vector3(-0.3f, 0.95f, 0);
        Hull(new Thing("SolidCollision", root) { Layer = GameLayers.SolidEnemy }, entry.hull, entry.middle);
        Point(root, "DamageCollision", 1.15f, 0.05f).Add<SphereCollider>().Radius = 0.45f;
        // Looked up by name because the statement above ends with the collider and not with the
        // Thing that has the layer.
        root.Child("DamageCollision")!.Layer = GameLayers.SolidEnemy;
        make.Clips<AnimControl>();
        var mover = root.Add<JetSkiMovementControl>();
        mover.m_maxDrivingForce = 30;
        mover.m_bobbingRange = 0.2f;
        mover.m_bounceOffCollision = false;
        make.Voice();
        make.Voice(30);
        var mind = root.Add<AIJetSki>();
        mind.m_movementSpeed = entry.speed;
        mind.m_wanderRangeX = entry.range;
        mind.m_playerAttackDamage = entry.damage[0];
        mind.m_yehawIntervalLow = 3;
        mind.m_yehawIntervalHigh = 6;
        mind.m_eatThroughObstructions = true;
        AddWake(root, -1.1f);
        // Used twice: the dripping water is attached here, and the point joins the lane's models
        // below, next to those the lane already has.
        var drips = Point(root, "RunOff", -0.5f);
        root.Add<RunOff>().drops = ParticleView.AddTo(drips, "runOff")!;
        var edible = make.Mouthful<JetSkiEdible>();
        edible.m_freezableObject = ice;
        // Fetches the wreck by the entry's name, so Register must go on making one for
        // Mind.jetSki.
        LeavesWreck(edible, entry);
        // It races past all who swim, sit or lie on the water there, and not through them.
        var lane = make.KeepLane();
        (lane.Nearest, lane.Apart, lane.Models) = (3.2f, 0.1f, [.. lane.Models, drips]);
    }

    // ---- behind a speedboat

    private static void Paraglider(CreatureBuilder make, VehicleEntry entry)
    {
        var root = make.Root;
        // Only the turn about y stays free, so he can face about but not tip over.
        make.Body(GameLayers.Fish, 70).FreezeRotation = Axes.X | Axes.Z;
        make.Ball(0.75f);
        make.Identity();
        Bodies.AnyPerson(root, "paraglider");
        Bodies.StandBehind(root, Tall);
        make.Clips<AnimControl>();
        // Seat and boat are separate templates that the mind receives as prefabs; neither is a
        // child of this root. No wreck is set, and Register makes none for this mind, so WreckOf
        // must not be called here.
        var mind = root.Add<AIParaglider>();
        (mind.m_seatPrefab, mind.m_boatPrefab) = (Templates.Get(Parasail)!, Templates.Get(TowBoat));
        mind.m_wanderRangeX = entry.range;
        mind.m_minHeightAboveWater = 1.8f;
        mind.m_bobbingRangeY = 2.8f;
        // Comes after the mind, which DrawCamera looks up on the root.
        DrawCamera(root, 16);
        KeepLonger(root, 22);
        make.Mouthful<ParagliderEdible>();
    }

    [Template(Parasail)]
    private static void SeatOfParaglider(Thing root)
    {
        // The canopy is so wide that it would hide the shark that leaps for whoever hangs from it.
        Bodies.Craft(root, "parasail").Get<MeshView>()!.Material = Bodies.SkinBehind(2);
        Point(root, "RopePoint", 0, -0.2f);
        var body = root.Add<Body>();
        // Kinematic at first, so its gravity and drag have no effect until something makes the
        // body dynamic.
        body.Kinematic = body.OwnGravity = true;
        body.Drag = 4;
        // Added switched off, so it does nothing until other code turns it on.
        root.Add<AutoDeleter>().On = false;
        LivesFor(root, 3);
        root.Add<Collapsing>();
    }

    [Template(TowBoat)]
    private static void BoatOfParaglider(Thing root)
    {
        root.Add<Body>().Drag = 1;
        // Physics cannot push the boat nearer or farther; it moves only in x and y.
        root.Get<Body>()!.FreezePosition = Axes.Z;
        // The driver is placed under the hull, not the root, so he shares its drop of 0.15 and
        // goes wherever it goes.
        var hull = Bodies.Craft(Point(root, "Hull", 0, -0.15f), "speedboat");
        Bodies.AnyPerson(hull, "jetSki").LocalPosition = new Vector3(-0.45f, 0.95f, -0.3f);
        // Behind the middle and above it, at the stern, close to where the wake starts at -2.3.
        Point(root, "RopePoint", -2.4f, 0.8f);
        var mind = root.Add<AIParagliderBoat>();
        mind.m_ropePrefab = Templates.Get(TowRope)!;
        mind.m_zDepth = 5;
        mind.m_wanderRangeX = 24;
        mind.m_ropeTautDistance = 6;
        var engine = root.Add<SoundSource>();
        (engine.MinDistance, engine.MaxDistance) = (10, 40);
        root.Add<EngineHum>().Sound = Sfx.sfx_BoatEngine;
        AddWake(root, -2.3f);
    }

    [Template(TowRope)]
    private static void RopeOfParaglider(Thing root) =>
        Twine(root.Add<ParagliderRope>(), "FFFFFF", 0.04f).m_sagDistanceMax = 0.9f;

    // ---- below a rotor

    private static void Pilot(CreatureBuilder make, VehicleEntry entry)
    {
        var root = make.Root;
        make.Body(GameLayers.PassableEnemy, 1000).FreezeRotation = AllAxes;
        make.Ball(1.3f);
        make.Identity();
        Bodies.Person(root, "pilot").LocalRotation = noseToZ;
        make.Clips<AnimControl>();
        var mind = root.Add<AIHelicopterPilot>();
        // Register makes this template under the same path, and only for Mind.helicopter, so
        // another mind sent to this builder would find no machine.
        mind.m_heliPrefab = Templates.Get(Parts + entry.name)!;
        mind.m_chaseSpeed = entry.speed;
        mind.m_wanderRangeX = entry.range;
        mind.m_bobbingRangeY = 2.5f;
        (mind.m_evadeRadius, mind.m_evadeStrengh) = (10, 4);
        (mind.m_isRCPilot, root.LocalScale) = (entry.IsToy, new Vector3(entry.size));
        // A toy overrides the wider evasion and bobbing set just above, with a radius of 4 for 10,
        // and does not move the camera. The scale by entry.size applies to full-sized pilots too.
        if (entry.IsToy) (mind.m_evadeRadius, mind.m_evadeStrengh, mind.m_bobbingRangeY) = (4, 1.5f, 1.5f); else DrawCamera(root, 24);
        KeepLonger(root, 14);
        var edible = make.Mouthful<Edible>();
        edible.m_allowFreeze = edible.m_allowMedusaStunned = false;
    }

    /// <summary>
    /// Makes the machine alone, without its pilot. It is kinematic, so it is moved by code and not
    /// by forces. The nose points along z here, which is why the tail lies at z of -4.4.
    /// </summary>
    private static void Helicopter(Thing root, VehicleEntry entry)
    {
        root.Layer = GameLayers.SolidEnemy;
        root.Add<Body>().Kinematic = true;
        root.Add<SphereCollider>().Radius = 1;
        Blasts.Blame(root, TypeAttributes.TypeID.helicopter, TypeAttributes.Species.machine, entry.bites, entry.kills);
        var model = Model(root, entry, "Hull");
        model.LocalRotation = noseToZ;
        // A child of the turned model, so its x runs along the nose, unlike the points below that
        // hang from the root.
        Bodies.BombBay(Point(model, "Bay", -0.2f, -1));
        var mount = Point(root, "RotorMount", 0, 2, -0.3f);
        mount.LocalAngles = new Vector3(-90, 0, 0);
        Bodies.Craft(new Thing("helicopter-rotor", mount), "rotor");
        // Turned by its child only, so that the point itself stays aligned with the root and its
        // position can serve for the collider below.
        var tail = Point(root, "helicopter-tail-rotor", 0.2f, 0.7f, -4.4f);
        Bodies.Craft(new Thing("Blades", tail) { LocalRotation = noseToZ }, "propeller");
        root.Add<SoundSource>().MaxDistance = 60;
        root.Add<DealDamageOnCollision>().m_size = entry.weight;
        var machine = root.Add<AIHelicopter>();
        // The same position as RotorMount, written out a second time: move both or the blades will
        // hit where they are not seen. The box is wide and flat for the main rotor, and thin in x
        // for the tail.
        machine.m_ColliderMainRotor = Blades(root, new Vector3(0, 2, -0.3f), new Vector3(6.2f, 0.3f, 6.2f));
        machine.m_ColliderTailRotor = Blades(root, tail.LocalPosition, new Vector3(0.8f, 1.6f, 1.6f));
        (machine.m_anchorBomb, machine.m_bombPrefab) = (Point(root, "BombAnchor", 0, -1.5f), Shots.Get("DepthCharge"));
        (machine.m_exploderPrefab, machine.m_playerAttackDamage) = (WreckOf(entry), entry.damage[0]);
        (machine.m_isRC, machine.m_dropBombs) = (entry.IsToy, !entry.IsToy);
    }

    /// <summary>
    /// Both rotors get a child of the same name, so they are told apart by the field each is stored
    /// in.
    /// </summary>
    private static Thing Blades(Thing root, Vector3 at, Vector3 size)
    {
        var blades = new Thing("RotorCollider", root) { LocalPosition = at, Layer = GameLayers.SolidEnemy };
        blades.Add<BoxCollider>().Size = size;
        return blades;
    }
}
