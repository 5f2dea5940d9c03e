/*
 * Builds the two shooting hats, laser and missile launcher, and the laser's bolt. Laser and
 * MissileHat give only the cap and mast, which Dress shows as the item's mesh; AddLaser and
 * AddLauncher put the moving gun on mastTop and fill in the hat component. The gun is a chain of
 * things, pivot, then barrel or pod, then muzzle, so whatever turns or scales a parent carries the
 * rest along. The table of shots for each shark is written here, while the components do the
 * aiming and firing.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using SharkTide.Content.spawning;

namespace SharkTide.Content.player.accessories;

/// <summary>The hats that shoot: a cap with a mast, on which the gun swings all the way round.</summary>
public static partial class Wardrobe
{
    /// <summary>
    /// One constant names the template both where it is declared and where AddLaser fetches it. It
    /// has to be const to stand in an attribute.
    /// </summary>
    private const string Bolt = Shots.Folder + "LaserBolt";

    /// <summary>Missiles are half as large as the object that fires them.</summary>
    private const float SizeOfLauncher = 2.6f;

    /// <summary>
    /// Mast ends here and both pivots start here, so the gun stays on the mast when this changes.
    /// </summary>
    private static readonly Vector3 mastTop = new(0, 0.5f, 0);

    private static void Laser(Sculptor s) => Mast(s, Glossy("E8344E", 0.9f));
    private static void MissileHat(Sculptor s) => Mast(s, Glossy("6E8F3A", 0.5f));

    /// <summary>
    /// The coloured zone takes in the two sloping fields between heights 0 and 0.15; rim and mast
    /// stay grey.
    /// </summary>
    private static void Mast(Sculptor s, Colour cap) =>
        Turned(s, 14, (height, _) => height is > 0.02f and < 0.15f ? cap : Glossy("48546A", 0.9f), (0.3f, -0.1f), (0.31f, 0), (0.25f, 0.08f),
            (0.12f, 0.15f), (0.065f, 0.17f), (0.06f, mastTop.Y), (0.01f, mastTop.Y + 0.01f));

    private static void AddLaser(Thing root)
    {
        AddVoices(root, 3);
        // The test on unit.Z paints the two ends of the hub gold, like the caps of an axle.
        var pivot = Part(Part(root, "Turret", mastTop), "Base", default, "laser hub", static s =>
            s.Ball(Vector3.Zero, new Vector3(0.17f, 0.17f, 0.22f), 7, 12, static unit => MathF.Abs(unit.Z) > 0.85f ? Glossy("FFC62E", 1) : Glossy("48546A")));
        var barrel = Part(pivot, "Barrel", default, "laser barrel", LaserBarrel);
        // A part of its own below the barrel, so that it turns with it. The three bands, at 0.26,
        // 0.36 and 0.46, sit on the thin stretch between 0.2 and 0.53, where the barrel's radius
        // is 0.09.
        Part(barrel, "Light", default, "laser light", static s =>
        {
            s.Ball(new Vector3(0.66f, 0, 0), new Vector3(0.06f, 0.1f, 0.1f), 5, 9, static _ => Lamp("FF3A52"));
            for (var i = 0; i < 3; i++) Band(s, 0.26f + i * 0.1f, 0.09f, 0.09f, 0.045f, 0.05f, static _ => Lamp("FF3A52"));
        });
        var hat = root.Add<LaserHat>();
        hat.m_boltPrefab = Templates.Get(Bolt)!;
        hat.m_laseFlash = Sparks(Part(barrel, "MuzzlePoint", new Vector3(0.7f, 0, 0)), "laserMuzzle", default);
        // Without this the flash would play as soon as the hat is made, not at a shot.
        hat.m_laseFlash.PlaysAtOnce = false;
        // The barrel grows with the shark, and the bolt's speed with the barrel.
        static LaserHat.ShotStats Shot(float speed, float stun) => new() { m_boltBaseSpeed = speed, m_stunTime = stun };
        // From reef to megalodon the bolt slows from 60 to 28, and its stun time rises from 3 to
        // 5.
        hat.m_shotStatsReef = Shot(60, 3);
        hat.m_shotStatsMako = Shot(56, 3.4f);
        hat.m_shotStatsHammerhead = Shot(52, 3.8f);
        hat.m_shotStatsTiger = Shot(40, 4.2f);
        hat.m_shotStatsGreatWhite = Shot(36, 4.6f);
        hat.m_shotStatsMegalodon = Shot(28, 5);
    }

    private static void LaserBarrel(Sculptor s) =>
        Lying(s, 12, static (x, _) => x is < -0.2f or > 0.55f ? Glossy("E8344E", 0.9f) : Glossy("E4ECF4", 1), (0.01f, -0.36f), (0.13f, -0.32f),
            (0.165f, -0.2f), (0.165f, 0.05f), (0.13f, 0.17f), (0.09f, 0.2f), (0.09f, 0.53f), (0.14f, 0.57f), (0.14f, 0.66f), (0.01f, 0.665f));

    /// <summary>
    /// Built under its template name for LaserHat to fire. Body and LaserBolt are on the root, and
    /// the glowing mesh on a child.
    /// </summary>
    [Template(Bolt)]
    private static void BoltOfLaser(Thing root)
    {
        root.Layer = GameLayers.PlayerShot;
        root.Add<Body>();
        var view = Part(root, "Model").Add<MeshView>();
        (view.Mesh, view.Material) = (Bodies.Once("streak of hat", static () => Glows.Streak(-0.9f, 1.5f, 0.3f, Colour.Hex("FF2A6A"))), Glows.Paint);
        root.Add<LaserBolt>();
    }

    private static void AddLauncher(Thing root)
    {
        AddVoices(root, 3);
        var pivot = Part(root, "Base", mastTop);
        // The pivot is scaled by 2.6, so a missile of half that size comes out at 1.3. The pod
        // takes the inverse below, and so is still drawn at its own size.
        pivot.LocalScale = new Vector3(SizeOfLauncher);
        var pod = Part(pivot, "Pod", default, "missile pod", MissilePod);
        pod.LocalScale = new Vector3(1 / SizeOfLauncher);
        // Hats grow with the head, and on the broadest ones this one would dwarf the fin.
        var item = root.Get<Accessory>()!;
        // The accessory must already be on the root with these records filled; a missing one
        // throws here.
        item.m_transformKraken.m_scale = item.m_transformMoby.m_scale = item.m_transformDino.m_scale = item.m_transformGreatWhite.m_scale = 0.75f;
        var hat = root.Add<ProjectileLauncherHat>();
        hat.m_boltPrefab = Shots.Get("RoboMissile");
        hat.m_launchingFlush = Sparks(Part(pod, "MuzzlePoint", new Vector3(0.55f, 0, 0)), "launchPuff", default);
        hat.m_launchingFlush.PlaysAtOnce = false;
        static ProjectileLauncherHat.ShotStats Shot(float speed, float wait) => new() { m_boltBaseSpeed = speed, m_burstDelay = wait };
        // Larger sharks get faster missiles, 14 to 20, and a shorter wait between bursts, 4 down
        // to 2.5.
        hat.m_shotStatsReef = Shot(14, 4);
        hat.m_shotStatsMako = Shot(15, 3.7f);
        hat.m_shotStatsHammerhead = Shot(16, 3.4f);
        hat.m_shotStatsTiger = Shot(17, 3.1f);
        hat.m_shotStatsGreatWhite = Shot(18, 2.8f);
        hat.m_shotStatsMegalodon = Shot(20, 2.5f);
    }

    /// <summary>Four tubes, alike from above and below: it turns over when it looks back.</summary>
    private static void MissilePod(Sculptor s)
    {
        var (olive, yellow, red) = (Glossy("6E8F3A", 0.5f), Glossy("FFC62E", 1), Glossy("F0483E", 1));
        // Two heights, each mirrored to the other flank, make the four tubes.
        foreach (var y in (float[])[-0.115f, 0.115f])
        {
            // The colours are tested from the tip backwards and the first match wins: x = 0.38
            // fails the test for red and is white. The limits lie on rings, so that no field is
            // cut.
            BothSides(s, () => At(s, new Vector3(0, y, -0.115f), default, () =>
                Lying(s, 10, (x, _) => x > 0.42f ? red : x > 0.33f ? Glossy("FFFFFF") : x > 0.22f || x < -0.28f ? yellow : olive,
                    (0.01f, -0.36f), (0.13f, -0.37f), (0.13f, -0.28f), (0.12f, 0.22f), (0.135f, 0.23f), (0.135f, 0.33f), (0.09f, 0.335f),
                    (0.085f, 0.42f), (0.05f, 0.5f), (0.005f, 0.56f))));
        }
        s.Box(Vector3.Zero, new Vector3(0.07f, 0.25f, 0.25f), static _ => Glossy("48546A"));
    }
}
