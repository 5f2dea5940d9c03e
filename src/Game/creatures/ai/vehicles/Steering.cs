/// <summary>What vehicles and birds, which have no fish's mind, do alike.</summary>
internal static class Steering
{
    private const float SlowestSuction = 10, FastestSuction = 100, SuctionTimeScale = 0.5f;

    public static Quaternion Facing(bool right) => right ? Quaternion.Identity : Maths.About(Vector3.UnitY, 180);

    /// <summary>One frame in the shark's vortex, which pulls harder during the first second.</summary>
    public static void PullIntoVortex(Body body, ref float time)
    {
        var speed = Maths.Lerp(SlowestSuction, FastestSuction, time);
        GameLogic.player?.vortex.OrNone()?.MoveObjectToSuctionPos(body, speed, time, 1, 0, SuctionTimeScale);
        time += Clock.Delta;
    }

    public static void LeavePlaneOfPlay(Body body) => body.FreezePosition &= ~Axes.Z;

    /// <summary>Counts a stun down; true in the frame in which it ends.</summary>
    public static bool RunsOut(ref bool stunned, ref float time)
    {
        if (!stunned || (time -= Clock.Delta) > 0) return false;
        (stunned, time) = (false, 0);
        return true;
    }

    /// <summary>At full speed, and ever more slowly on the last stretch.</summary>
    public static Vector3 Arrive(Vector3 way, float speed, float stretch) =>
        way.Unit() * (speed * MathF.Min(way.Length() / stretch, 1));

    /// <summary>The way to shoot at something that moves; as the gun points when it sits right on the muzzle.</summary>
    public static Vector3 Lead(Thing gun, float speed, Vector3 target, Vector3 velocity) => gun.Position.XY() == target.XY()
        ? gun.Right : Util.GetInterceptDirectionXY(gun.Position, speed, target, velocity);

    /// <summary>Turns a vector towards another by a share of their angle, and its length likewise.</summary>
    public static Vector3 Slerp(Vector3 from, Vector3 to, float share)
    {
        if (from == Vector3.Zero || to == Vector3.Zero) return Maths.Lerp(from, to, share);
        var turn = Maths.Slerp(Quaternion.Identity, Maths.FromTo(from, to), share);
        return Vector3.Transform(from.Unit(), turn) * Maths.Lerp(from.Length(), to.Length(), share);
    }

    /// <summary>A part of a rig, which is not culled by itself while its owner lives.</summary>
    public static Thing Companion(Thing template, Thing owner)
    {
        var made = SpawnerManager.Spawn(template, null, owner.Position, owner.Rotation, owner.LocalScale.X, -1);
        var link = made.Add<SpawnedObject>();
        link.Init(null, null);
        link.On = false;
        return made;
    }

    public static void Carry(Thing owner, Thing part)
    {
        part.Teleport(owner.Position, owner.Rotation);
        part.SetParent(owner, keepWorldPose: true);
    }

    /// <summary>An engine that is heard from about as far as it is seen.</summary>
    public static SoundSource AddEngine(Thing boat)
    {
        var source = boat.Add<SoundSource>();
        (source.MinDistance, source.MaxDistance) = (12, 45);
        return source;
    }

    public static Sfx Clank =>
        Util.RandBool() ? Sfx.sfx_metal : Sfx.sfx_metal2;

    /// <summary>The shark, if that is who was touched.</summary>
    public static ZELK.Player? SharkIn(Contact contact) =>
        GameLogic.player is { } shark && contact.Other == shark.Thing ? shark : null;

    public static bool IsSolid(int layer) => (1 << layer & GameLogic.layerBitsSolid) != 0;

    /// <summary>A craft turns away from all that is solid. Swimmers slip past it: hemmed in by them, it would stand still.</summary>
    public static void GiveWay(Thing craft, Contact contact, ref bool goesRight, ref float west, ref float east)
    {
        var layer = contact.OtherCollider.Thing.Layer;
        if (layer == GameLayers.Fish) Physics.Ignore(contact.OwnCollider, contact.OtherCollider);
        var isBoat = GameLogic.player is { IsMegaShark: true } && contact.Other.Root.Has<Boat>();
        if (!isBoat && !IsSolid(layer)) return;
        // Land stands at the origin, wherever it is touched.
        var otherX = contact.OtherBody.Alive() ? contact.Other.Position.X : contact.Point.X;
        var x = craft.Position.X;
        goesRight = x > otherX;
        if (goesRight ? x < east : x > west) return;
        // Its turning points lie behind the obstacle, and it would press against that for ever.
        var shift = (east - west) / (goesRight ? 2 : -2);
        (west, east) = (west + shift, east + shift);
    }
}
