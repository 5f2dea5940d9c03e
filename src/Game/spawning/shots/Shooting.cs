/// <summary>What shots and those who fire them have in common.</summary>
public static class Shooting
{
    /// <summary>The shot flies through the player's shark.</summary>
    public static void SpareShark(Thing shot)
    {
        if (shot.Get<Collider>() is { } own && GameLogic.player?.CachedCollider is { } shark) Physics.Ignore(own, shark);
    }

    /// <summary>The turn in the plane of play that lets the right axis point this way.</summary>
    public static Quaternion Along(Vector3 way) => Maths.About(Vector3.UnitZ, MathF.Atan2(way.Y, way.X) * Maths.ToDegrees);

    /// <summary>Of the shots for each size of shark those for this one.</summary>
    internal static T Against<T>(SharkType shark, T reef, T mako, T hammerhead, T tiger, T greatWhite, T larger) => shark switch
    {
        SharkType.reef => reef,
        SharkType.mako => mako,
        SharkType.hammerhead => hammerhead,
        SharkType.tiger => tiger,
        SharkType.greatWhite => greatWhite,
        _ => larger,
    };

    /// <summary>A small shot has reached the shark, whose shield may keep it off.</summary>
    internal static void Hit(ZELK.Player shark, float damage, Thing? attacker, ZELK.Player.DamageBlood blood)
    {
        if (shark.ProjectileImmunity) shark.FlashFireShield();
        else shark.OnAttackDamage(damage, attacker, blood, true);
    }

    /// <summary>Lets a trail fade where it is, without its shot.</summary>
    internal static void LeaveBehind(ref TrailView? trail)
    {
        if (!trail.Alive()) return;
        trail.Thing.SetParent(null, keepWorldPose: true);
        trail.Thing.Remove(trail.Life);
        trail = null;
    }

    /// <summary>Bodies without a clip for shooting bite instead.</summary>
    internal static void PlayShot(AnimControl? clips)
    {
        if (!clips.Alive()) return;
        if (clips.IsAnimAvailable(AnimControl.AnimID.shoot)) clips.PlayShoot(); else clips.PlayAttack();
    }

    /// <summary>A shot that is carried for all to see until it is fired.</summary>
    internal static Projectile Carry(Projectile template, Thing holder)
    {
        var made = Templates.Make(template.Thing, under: holder);
        (made.LocalPosition, made.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        if (made.Get<Collider>() is { } collider) collider.On = false;
        if (Deza._Instance.Alive() && Deza._FlowManager.State == FlowManager.EState.InFrontEnd) made.SetLayerBelow(GameLayers.Player);
        return made.Get<Projectile>()!;
    }

    /// <summary>The nearest root of those colliders that the shooter wants; the first one wins a tie.</summary>
    internal static Thing? Nearest<T>(List<Collider> found, T shooter, Func<T, Collider, Thing, bool> wants) where T : Component
    {
        var (from, least) = (shooter.Thing.Position, float.MaxValue);
        Thing? nearest = null;
        foreach (var collider in found)
        {
            var root = Util.GetRootPrefab(collider.Thing);
            var distance = Vector3.DistanceSquared(root.Position, from);
            if (distance < least && wants(shooter, collider, root)) (nearest, least) = (root, distance);
        }
        return nearest;
    }

    internal static bool IsSharkCloaking => GameLogic.player is { IsCloaking: true };
}
