/*
 * Turns each record of the shot table into a projectile template, which shooters fetch by name
 * through Get. Build gives the root its body, voice, blame and model, then picks the projectile
 * component by the kind of flight and lets Arm fill in the settings that all kinds share. A shot
 * that sticks and is not the player's gets a second template, the piece that falls off when it
 * ends. Bullet and bolt take nothing from the table and are put together from fixed numbers.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using Flight = SharkTide.Content.spawning.ShotEntry.Flight;

namespace SharkTide.Content.spawning;

/// <summary>Makes a template of every shot in the table, and of bullet and bolt. All point to +x, but homing missiles to +z.</summary>
public static class Shots
{
    /// <summary>
    /// These have to stay compile-time constants, since the Template attributes below take them as
    /// arguments.
    /// </summary>
    public const string Folder = "Prefabs/Projectiles/", Bullet = Folder + "Bullet", EnemyLaser = Folder + "EnemyLaser";

    /// <summary>So light that only its jolt moves whom it hits.</summary>
    private const float Mass = 0.05f;

    /// <summary>Degrees a second about its own length.</summary>
    private const float RollsBy = 240;

    /// <summary>What has fallen off turns over until it fades.</summary>
    private const float TumblesOn = 0.6f;

    private const float DragOfSinking = 1.4f, HeardWithin = 60, ThinnestTrail = 0.15f;

    /// <summary>The shot of this name, for a shooter to make copies of.</summary>
    public static Thing Get(string name) => Templates.Get(Folder + name)!;

    [Registers]
    private static void Register()
    {
        foreach (var entry in DataFile.Records<ShotEntry>("hazards/shots.json"))
        {
            // Mines keep their shards in the wreckage folder too, under the name of the mine, so a
            // shot that drops off and bore a mine's name would claim the same key.
            Templates.Register(Folder + entry.name, root => Build(root, entry));
            if (DropsOff(entry)) Templates.Register(Wreckage.Folder + entry.name, root => Drop(root, entry));
        }
    }

    /// <summary>What was thrown at the shark does not vanish at its end: it falls off, sinks and fades.</summary>
    private static bool DropsOff(ShotEntry entry) => !entry.ofPlayer && entry.reaction == Projectile.Reaction.stick;

    private static void Drop(Thing root, ShotEntry entry)
    {
        // This has to come first: it gives the root the body that the lines below fetch and slow.
        Wreckage.Piece(root, Bodies.PropMesh(entry.prop));
        var (spin, push) = (root.Add<SetRandomAngularVelocity>(), root.Add<SetRandomVelocity>());
        (spin.PowerMin, spin.PowerMax) = (6, 12);
        root.Get<Body>()!.AngularDrag = TumblesOn;
        (push.MinVelocity, push.MaxVelocity) = (new Vector3(-1.5f, 0.5f, -0.6f), new Vector3(1.5f, 2.5f, 0.6f));
        // The slower it sinks, the fewer bubbles it loses.
        var bubbles = ParticleView.AddTo(new Thing("Bubbles", root), "bubbleStream")!;
        bubbles.PlaysAtOnce = true;
        var rate = bubbles.Add<ParticleSystemEmissionRateController>();
        (rate.emissionRigidbody, rate.emissionPerMeterPerSecond) = (root.Get<Body>(), 5);
    }

    /// <summary>
    /// The order matters: AddModel makes the trail that a homing missile is handed further down,
    /// and the missile can be found only once the switch has added it.
    /// </summary>
    private static void Build(Thing root, ShotEntry entry)
    {
        AddBody(root, entry);
        var voice = root.Add<SoundSource>();
        (voice.MinDistance, voice.MaxDistance) = (HeardWithin / 3, HeardWithin);
        // Without a type in the record its name must be that of a type, in upper or lower case;
        // otherwise an error is logged and the type stays unassigned.
        var type = entry.type ?? Blasts.TypeNamed(entry.name);
        Blasts.Blame(root, type, TypeAttributes.Species.projectile, entry.hurts, entry.kills).m_singleKills = entry.quips;
        var trail = AddModel(root, entry);
        // Straight, thrown and sinking shots share the plain component; gravity and drag, set in
        // AddBody, tell them apart.
        Arm(entry.flight switch
        {
            Flight.accurate => root.Add<AIAccurateProjectile>(),
            Flight.homing => root.Add<AIHommingProyectile>(),
            _ => root.Add<Projectile>(),
        }, entry);
        if (root.Get<AIHommingProyectile>() is { } missile) (missile.m_trailRenderer, missile.m_flyingTime) = (trail, 0.35f);
        // Whatever turns it aside, a shield or a current, its point goes ahead.
        if (entry.reaction == Projectile.Reaction.stick && entry.flight == Flight.straight) root.Add<FaceDirectionOfTravel>().m_spinSpeed = RollsBy;
        // Asks the same question as Register, so the piece looked up here is one that was
        // registered.
        if (DropsOff(entry)) root.Add<SpawnDebrisWhenDestroyed>().m_debris = Templates.Get(Wreckage.Folder + entry.name);
        if (entry.points > 0) Mines.MakeMetal(root.Add<Edible>()).m_pointsForKilling = entry.points;
    }

    private static void AddBody(Thing root, ShotEntry entry)
    {
        root.Layer = entry.ofPlayer ? GameLayers.PlayerShot : GameLayers.PlayerAndBackground;
        var body = root.Add<Body>();
        body.Mass = Mass;
        body.FastCollisions = true;
        body.FreezePosition = Axes.Z;
        // Physics may turn only a homing missile; a knock leaves the others pointing as they were.
        if (entry.flight != Flight.homing) body.FreezeRotation = Axes.XY | Axes.Z;
        body.OwnGravity = entry.flight is Flight.thrown or Flight.sinking;
        if (entry.flight == Flight.sinking) body.Drag = DragOfSinking;
        // Only its tip hits, so that a long one does not catch on the deck that it is thrown from.
        var tip = root.Add<SphereCollider>();
        // The ball ends one radius short of the point: with radius 0.1 and a prop that reaches to
        // 0.5, its centre is at 0.3 and its front at 0.4. A prop shorter than two radii gets 0, as
        // does a ghost, which has no prop to measure.
        var ahead = entry.ghostOf != "" ? 0 : MathF.Max(Bodies.PropMesh(entry.prop).High.X - 2 * entry.radius, 0);
        (tip.Radius, tip.IsTrigger) = (entry.radius, entry.pierces);
        // The length runs along +x, but a homing missile heads for +z, where this offset would put
        // the ball at its side.
        if (entry.flight is not (Flight.homing or Flight.accurate)) tip.Centre = new Vector3(ahead, 0, 0);
    }

    private static TrailView? AddModel(Thing root, ShotEntry entry)
    {
        var model = entry.ghostOf == "" ? Prop(root, entry) : Ghost(root, entry.ghostOf);
        // Turns the nose from +x to +z. Jet and trail hang under the model, so they turn with it
        // and stay at the tail.
        if (entry.flight == Flight.homing) model.LocalAngles = new Vector3(0, -90, 0);
        var tail = new Vector3(entry.ghostOf == "" ? Bodies.PropMesh(entry.prop).Low.X : 0, 0, 0);
        if (entry.jet != "") Blasts.Playing(new Thing("Jet", model) { LocalPosition = tail }, entry.jet);
        // The default radius of 0.1 would give 0.09, so the least width of 0.15 holds; a radius of
        // 0.3 gives 0.27. With no trail colour the result is null.
        return entry.trail == "" ? null : Trail(model, tail, Colour.Hex(entry.trail), MathF.Max(entry.radius * 0.9f, ThinnestTrail), 0.35f);
    }

    private static Thing Prop(Thing root, ShotEntry entry)
    {
        var model = Bodies.Prop(new Thing("Model", root), entry.prop);
        var view = model.Get<MeshView>()!;
        view.Material = Bodies.PropLook(entry.prop, entry.glow);
        // Only after the material is set, because Blink copies the one it finds.
        if (entry.blinks != "") Blink(view, entry.blinks, 0.65f, 2.5f);
        return model;
    }

    /// <summary>Lets it swing between dark and this colour, so many times a second.</summary>
    internal static void Blink(View view, string colour, float share, float often)
    {
        var (bright, lamp) = (Colour.Hex(colour), view.Thing.Add<ZELKTweenColor>());
        (lamp.m_from, lamp.m_to, lamp.m_frequency) = (bright * 0.2f, bright, often);
        // Tints a copy, so that other things with the same look do not blink along, and starts
        // from the dark end of the swing.
        view.Material = view.Material!.OwnCopy().Keyword("TINT_ON").Set("_TintIntensity", share).Set("_Tint", lamp.m_from);
    }

    private static Thing Ghost(Thing root, string shark)
    {
        // The look is copied with a new length and detail, which leaves the shark's own as it is.
        // The material is replaced whole, so glow and blinks in the record do nothing for a ghost.
        var model = Bodies.Shark(root, bodies.sharks.SharkLooks.Get(shark) with { Detail = 1, Length = 3 }, startsWith: "fastSwim");
        model.Get<SkinnedView>()!.Material = new Material("creature_Alpha", "ghost").Set("_Alpha", 0.92f).Set("_EmissionIntensity", 0.9f)
            .Keyword("TINT_ON").Set("_Tint", Colour.Hex("50FF90")).Set("_TintIntensity", 0.85f).Keyword("FRESNEL_ON");
        return model;
    }

    private static void Arm(Projectile shot, ShotEntry entry)
    {
        shot.m_reaction = entry.reaction;
        shot.m_lifeSpan = entry.life;
        shot.m_shootSfxID = entry.sound;
        shot.m_autoBubbleTrail = entry.bubbles;
        shot.m_joltSpeed = entry.jolt;
        shot.m_stunTime = entry.stun;
        shot.m_convertIntoGold = entry.gilds;
        (shot.m_coldDamage, shot.m_coldTime) = (entry.cold, entry.coldTime);
        // Only a shot with a blast is set to collide with the surroundings.
        shot.m_collideOnEnvironment = entry.blast != "";
        if (entry.ofPlayer) shot.m_damageBlood = ZELK.Player.DamageBlood.none;
        // One effect at most: a shot with both a blast and a stun shows the blast, and one with
        // neither keeps what the component came with.
        if (entry.blast != "") shot.m_effectPrefab = Templates.Get(Blasts.Folder + entry.blast);
        else if (entry.stun > 0) shot.m_effectPrefab = Templates.Get("GamePrefabs/Effects/StunStars");
    }

    private static TrailView Trail(Thing under, Vector3 at, Colour colour, float width, float seconds)
    {
        // The end has the same colour without opacity, so the trail fades and does not change its
        // hue.
        var trail = new Thing("Trail", under) { LocalPosition = at }.Add<TrailView>();
        (trail.StartColour, trail.EndColour, trail.StartWidth, trail.Life) = (colour, colour.WithAlpha(0), width, seconds);
        return trail;
    }

    [Template(Bullet)]
    private static void PlaneBullet(Thing root)
    {
        root.Layer = GameLayers.PlayerAndBackground;
        root.Add<Body>().FastCollisions = true;
        var ball = root.Add<SphereCollider>();
        (ball.Radius, ball.IsTrigger) = (0.12f, true);
        Blasts.Blame(root, TypeAttributes.TypeID.bullet, TypeAttributes.Species.projectile, [], []);
        Streak(root, "bullet", -0.35f, 0.2f, 0.1f, Colour.Hex("FFC21E"));
        // The plain name would mean the constant of this class, hence global.
        var bullet = root.Add<global::Bullet>();
        (bullet.m_damageToDeal, bullet.m_trailRenderer) = (3, Trail(root, default, Colour.Hex("FFE27AD0"), 0.1f, 0.15f));
        bullet.m_underWaterBubblesPrefab = Templates.Get("Effects/Prefabs/PS_bulletWake")!.Get<ParticleView>();
    }

    /// <summary>It ends some way before what it hits, so its light reaches far ahead.</summary>
    [Template(EnemyLaser)]
    private static void Bolt(Thing root)
    {
        root.Layer = GameLayers.PlayerAndBackground;
        root.Add<Body>();
        // Of its length of 1.7, 1.5 lies ahead of the root and only 0.2 behind.
        Streak(root, "bolt", -0.2f, 1.5f, 0.22f, Colour.Hex("FF2A4A"));
        root.Add<EnemyLaserBolt>();
    }

    private static void Streak(Thing root, string name, float from, float to, float width, Colour colour)
    {
        // The mesh is kept under the name alone, so a streak of another size or colour needs
        // another name.
        var view = new Thing("Model", root).Add<MeshView>();
        (view.Mesh, view.Material) = (Bodies.Once("streak " + name, () => Glows.Streak(from, to, width, colour)), Glows.Paint);
    }
}
