/*
 * Registers one template for each turret record, under the creature folder and the record's name.
 * Build makes what all kinds share, a collider, a tower and a top at the height of the gun, and
 * lets the kind choose the shooter and its moving parts. Still, Ball and Cannon all finish in
 * Muzzle, which gives the shooter its point of fire. Only then can Build fill in range, damage and
 * rest, because these belong to the shooter.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.creatures;

namespace SharkTide.Content.spawning;

/// <summary>Makes a template of every laser turret in the table. They stand on their origin.</summary>
public static class Turrets
{
    /// <summary>
    /// The first kind is the default, so a record that names none gets a still turret.
    /// </summary>
    public enum Kind { still, ball, cannon }

    public sealed class Entry
    {
        public string name = "";
        public Kind kind;
        public float range = 25, rest = 1;
        /// <summary>
        /// Damage by size of shark, from reef to megalodon. It needs at least one number.
        /// </summary>
        public float[] damage = [30];
    }

    /// <summary>A bolt ends on any land within two units, so the gun stands well above that.</summary>
    private const float HeightOfGun = 3.4f;

    [Registers]
    private static void Register()
    {
        foreach (var entry in DataFile.Records<Entry>("hazards/turrets.json"))
            Templates.Register(CreatureBuilder.Folder + entry.name, root => Build(root, entry));
    }

    private static void Build(Thing root, Entry entry)
    {
        root.Layer = GameLayers.SolidEnemy;
        var mast = root.Add<CapsuleCollider>();
        mast.Axis = Axis.Y;
        mast.Radius = 0.6f;
        // The middle lies halfway up to the gun, so the extra unit is split evenly between foot
        // and top.
        mast.Height = HeightOfGun + 1;
        mast.Centre = new Vector3(0, HeightOfGun / 2, 0);
        Blasts.Blame(root, TypeAttributes.TypeID.alienPlatform, TypeAttributes.Species.machine, [], []);
        Part(root, "turret-tower");
        var top = new Thing("Top", root) { LocalPosition = new Vector3(0, HeightOfGun, 0) };
        var turret = entry.kind switch { Kind.ball => Ball(root, top), Kind.cannon => Cannon(root, top), _ => Still(root, top) };
        (turret.m_bulletSpawner, turret.m_attackRangeMax) = (root.Add<SpaceshipBulletSpawner>(), entry.range);
        // The order here decides which number of the damage list each shark gets.
        LaserShooter.ShotStats[] bySize =
        [
            turret.m_shotStatsReef, turret.m_shotStatsMako, turret.m_shotStatsHammerhead, turret.m_shotStatsTiger,
            turret.m_shotStatsGreatWhite, turret.m_shotStatsMegalodon,
        ];
        // A short list repeats its last number: [30, 45] gives 30 for reef and 45 for the other
        // five.
        for (var i = 0; i < bySize.Length; i++)
        {
            (bySize[i].m_damage, bySize[i].m_burstDelay) = (entry.damage[Math.Min(i, entry.damage.Length - 1)], entry.rest);
        }
    }

    private static LaserShooter Still(Thing root, Thing top) => Muzzle(root.Add<LaserShooter>(), Part(top, "turret-crystal"), 0);

    /// <summary>
    /// The muzzle hangs under the eye that is turned, so the point of fire swings round with it.
    /// </summary>
    private static LaserShooter Ball(Thing root, Thing top)
    {
        var turret = root.Add<RotatingLaserShooter>();
        turret.m_toRatate = Part(top, "turret-eye");
        return Muzzle(turret, turret.m_toRatate, 1.1f);
    }

    /// <summary>
    /// Barrel hangs under fork and muzzle under barrel, so a turn of the fork carries both along
    /// while the barrel can still turn by itself.
    /// </summary>
    private static LaserShooter Cannon(Thing root, Thing top)
    {
        top.LocalAngles = new Vector3(0, 90, 0);
        var turret = root.Add<TwoAxisRotatingLaserShooter>();
        turret.m_transBase = Part(top, "turret-fork");
        turret.m_transBarrel = Part(turret.m_transBase, "turret-barrel");
        return Muzzle(turret, turret.m_transBarrel, 1.3f);
    }

    /// <summary>
    /// The distance ahead is measured along the gun's own z axis, so it holds however the gun is
    /// turned.
    /// </summary>
    private static LaserShooter Muzzle(LaserShooter turret, Thing gun, float ahead)
    {
        turret.m_transMuzzlePoint = new Thing("Muzzle", gun) { LocalPosition = new Vector3(0, 0, ahead) };
        turret.m_shotPoints = [turret.m_transMuzzlePoint];
        return turret;
    }

    private static Thing Part(Thing under, string prop)
    {
        var part = Bodies.Prop(new Thing(prop, under), prop);
        part.Get<MeshView>()!.Material = Bodies.PropLook(prop, 0.3f);
        return part;
    }
}
