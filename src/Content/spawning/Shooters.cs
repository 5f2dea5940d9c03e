/*
 * Fits a small shark with one of four weapons. Each Add method hangs a shooting component on the
 * carrier or on a child of it, gives it a projectile template looked up in Shots and markers for
 * where shots begin, and returns it so that a caller can change its settings. Register offers each
 * weapon as a template too: Carrier first turns the bare root into a shark, then the Add method
 * arms it. StunDart, Spike and Horn must therefore be names that Shots has registered.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.sharks;

namespace SharkTide.Content.spawning;

/// <summary>The weapons that a small shark can carry, and a template of a carrier for each.</summary>
public static class Shooters
{
    public const string Folder = "Prefabs/Shooters/";

    /// <summary>
    /// Half the length of the carrier's model as well as the place of the muzzle: Carrier scales
    /// the shark to 2 * 0.6 = 1.2, so moving this point also resizes the shark.
    /// </summary>
    private static readonly Vector3 nose = new(0.6f, 0, 0);

    /// <summary>Single darts that stun. It fires by itself only beside a <see cref="BabyShark"/>.</summary>
    public static AIShooter AddDarts(Thing carrier)
    {
        var gun = carrier.Add<AIShooter>();
        (gun.m_bulletPrefab, gun.m_bulletSpawnPoint) = (Shots.Get("StunDart"), Point(carrier, nose));
        gun.m_spawnByPlayer = true;
        gun.m_targetFindDistance = 12;
        gun.m_shootCoolDown = 2;
        return gun;
    }

    /// <summary>Three spikes at once. It fires only at or below a <see cref="BabyShark"/>.</summary>
    public static AIShooterBurst AddBurst(Thing carrier)
    {
        var gun = carrier.Add<AIShooterBurst>();
        (gun.m_projectilePrefab, gun.m_projectileSpawnPoint) = (Shots.Get("Spike"), Point(carrier, nose));
        (gun.m_findingRadius, gun.m_burstCoolDownTime) = (14, 4);
        gun.m_textToShowOnCollide =
        [
            new() { text = "IG_TEXTPULSE_BURST_1", percentage = 30 }, new() { text = "IG_TEXTPULSE_BURST_2", percentage = 30 },
        ];
        return gun;
    }

    /// <summary>A horn that flies off and grows again.</summary>
    public static AIShooterBodyPart AddHorn(Thing carrier)
    {
        var gun = carrier.Add<AIShooterBodyPart>();
        (gun.m_projectilePrefab, gun.m_projectileParentTransform) = (Shots.Get("Horn").Get<Projectile>()!, Point(carrier, nose * 1.3f));
        gun.m_spawnByPlayer = true;
        gun.m_cooldownTime = 2;
        gun.m_animShotTime = 0.2f;
        gun.m_findDistance = 10;
        return gun;
    }

    /// <summary>Three spikes on the back, for whatever comes near.</summary>
    public static SpikeThrower AddSpikes(Thing carrier)
    {
        // A child, so that the wide trigger has a layer of its own and the carrier keeps its
        // layer.
        var crest = new Thing("Crest", carrier) { Layer = GameLayers.HitAllEdibles };
        var reach = crest.Add<SphereCollider>();
        (reach.IsTrigger, reach.Radius) = (true, 5);
        var thrower = crest.Add<SpikeThrower>();
        (thrower.m_projectilePrefab, thrower.m_coolDownTimes) = (Shots.Get("Spike").Get<Projectile>()!, [0.5f, 0.5f, 3]);
        // Counted from +x, 90 degrees is straight up: the front spike leans 15 degrees forward,
        // the others 10 and 35 back.
        thrower.m_projectilePosition = [Point(crest, new(0.25f, 0.3f, 0), 75), Point(crest, new(0, 0.33f, 0), 100), Point(crest, new(-0.25f, 0.27f, 0), 125)];
        return thrower;
    }

    private static Thing Point(Thing under, Vector3 at, float degrees = 0) =>
        new("ShotPoint", under) { LocalPosition = at, LocalAngles = new Vector3(0, 0, degrees) };

    [Registers]
    private static void Register()
    {
        Templates.Register(Folder + "Darts", static root => AddDarts(Carrier(root)));
        Templates.Register(Folder + "Burst", static root => AddBurst(Carrier(root)));
        Templates.Register(Folder + "Horn", static root => AddHorn(Carrier(root)));
        Templates.Register(Folder + "Spikes", static root => AddSpikes(Carrier(root)));
    }

    /// <summary>
    /// The scale undoes the length of the look, so a look 3 long is scaled by 0.4.
    /// </summary>
    private static Thing Carrier(Thing root)
    {
        root.Tag = "BabyShark";
        root.Add<Body>().Kinematic = true;
        var look = SharkLooks.Get("reef");
        Bodies.Shark(new Thing("Model", root) { LocalScale = new Vector3(2 * nose.X / look.Length) }, look);
        return root;
    }
}
