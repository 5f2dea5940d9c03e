using System.Collections.Concurrent;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using static SharkTide.Content.world.planting.Poses;
using Member = SharkTide.Engine.CrowdView.Member;

namespace SharkTide.Content.world.planting.rules;

/// <summary>
/// The last word about whatever grows or lies on rock: nobody sees its foot. All that planted it before could only guess where the ground would be
/// drawn. Here that is measured, and what cannot stand is left out.
/// </summary>
internal sealed class Feet(Ground ground, Scenery scenery, Rooms rooms)
{
    /// <summary>On such a slope stones would lie like stickers.</summary>
    private const float SteepForBoulder = 0.7f;

    /// <summary>Where nothing found a hold.</summary>
    public List<Vector2> Gone { get; } = [];

    public void AreHidden()
    {
        foreach (var thing in scenery.Fixed) if (!thing.Is(Kind.rooted) && Props.IsRock(thing.Mesh.Name)) ground.AddRock(thing.Mesh, thing.Pose);
        var changed = new ConcurrentBag<(Member From, Member? To)>();
        scenery.Fixed.Change(thing =>
        {
            var set = Held(thing);
            if (set != thing) changed.Add((thing, set));
            return set;
        });
        foreach (var (from, to) in changed)
        {
            var shade = scenery.TakeShade(from.Mesh, from.Pose);
            if (to is not { } set)
            {
                Gone.Add(from.Pose.Translation.XY());
                continue;
            }
            if (set.Is(Kind.cluster) && DarkAtRootOf(set) is { } dark) shade = dark;
            else if (shade is { } old) shade = Shades.Follow(old, set.Pose, from.Pose.Translation);
            if (shade is { } own) scenery.Shade(set.Mesh, set.Pose, own);
        }
    }

    private Member? Held(in Member thing)
    {
        if (thing.Is(Kind.hangingBells)) return Freed(thing);
        if (LiesFlat(thing) && ground.FacingAround(thing.Pose.Translation)?.Y < SteepForBoulder) return null;
        if (thing.Pose.M43 < Ground.BehindPlay || !thing.Is(Kind.rooted)) return thing;
        return Settled(thing) is { } set && !IsSwallowed(set) && !IsSeenFromEdge(set) ? set : null;
    }

    /// <summary>Clear ice has no foot that a slope could hide.</summary>
    private static bool LiesFlat(in Member thing) =>
        thing.Mesh.Name == Footings.Rubble || Props.IsRootedIce(thing.Mesh.Name) && thing.Pose.M43 < Shades.IceInSight;

    // ---- what stands where

    /// <summary>
    /// So much upwards the ground faces at least where each of them stands: on steeper ground one would look at its foot. Fans take the place of corals
    /// there. They cling to it with a root of their own, and lean out.
    /// </summary>
    private const float LevelForTall = 0.86f, LevelForLow = 0.76f, SteepestForPlant = 0.6f, FanLeansOut = 0.8f;

    /// <summary>On steeper ground what people lost would roll away, and an arm of an anchor would come out of it apart from its shank.</summary>
    private const float LevelForLost = 0.8f, LevelForAnchor = 0.9f;

    /// <summary>The same thing where nobody sees its foot, or what grows there in its place; null if nothing can.</summary>
    private Member? Settled(in Member thing)
    {
        var (at, isAnchor) = (thing.Pose.Translation, thing.Mesh.Name == "anchor");
        if (ground.FacingAround(at) is not { } normal) return null;
        var (isHanging, isTall, isLow) = (thing.Pose.M22 <= 0, thing.Is(Kind.high), thing.Is(Kind.low));
        if (!isHanging && (isTall || isLow) && IsWall(at, normal)) return null;
        if (thing.Is(Kind.boulder) && normal.Y < SteepForBoulder) return null;
        if (thing.Is(Kind.lost) && MathF.Min(normal.Y, ground.SlopeAround(at)) < (isAnchor ? LevelForAnchor : LevelForLost)) return null;
        if (isHanging) return Sunk(thing, normal);
        if (isAnchor) return Sunk(thing, normal) is { } anchor ? Dropped(anchor) : null;
        var isSteep = isTall ? normal.Y < LevelForTall || ground.SlopeAround(at) < LevelForTall : isLow && normal.Y < LevelForLow;
        // The trunk of one fan on a level spot of a wall would end on bare stone.
        if (!isSteep) return Sunk(thing.Is(Kind.fan) && ground.SlopeAround(at) < LevelForLow ? ClingingTo(normal, thing) : thing, normal);
        // The foot of a mountain would cut off the shade of what clings right above it.
        if (thing.Is(Kind.crystal) && rooms.IsNearMountain(at)) return null;
        return thing.Is(Kind.weed) || Walls.IsBare(at) ? null : Sunk(ClingingTo(normal, thing), normal);
    }

    /// <summary>Whether a place is so steep that whatever grew there would look like a sticker. A ledge before a cliff is none.</summary>
    private bool IsWall(Vector3 at, Vector3 normal) => normal.Y < SteepestForPlant || ground.SlopeAround(at) < SteepestForPlant && !ground.HasRock(at);

    private const float Upright = 0.99f, AnchorLeans = 0.45f;

    /// <summary>An anchor that nobody laid askew leans as it fell: bolt upright it would seem to hover.</summary>
    private static Member Dropped(in Member anchor) =>
        anchor.Pose.Up().Y > Upright ? anchor with { Pose = Matrix4x4.CreateRotationZ(AnchorLeans) * anchor.Pose } : anchor;

    /// <summary>Right behind the play larger ones would be as coarse as beams, and so much larger they may be with each metre further back.</summary>
    private static readonly Vector2 largestClinging = new(1.3f, 0.2f);

    /// <summary>Fans of the same colour that lean out of a wall, with their flat side towards the player.</summary>
    private static Member ClingingTo(Vector3 normal, in Member thing)
    {
        var (name, pose) = (thing.Mesh.Name, thing.Pose);
        var size = MathF.Min(pose.Size(), largestClinging.X + largestClinging.Y * pose.M43);
        var up = (Vector3.UnitY + FanLeansOut * normal).Unit() * size;
        (pose.M21, pose.M22, pose.M23) = (up.X, up.Y, up.Z);
        ShowFlat(ref pose, size);
        return new Member(Bodies.PropMesh(Props.ClingingFansLike(name)), Props.IsThin(name) ? thing.Material : Bodies.PropLook("fan-red", Ledges.LightOfCrowd), pose);
    }

    // ---- how deep

    /// <summary>
    /// A thing goes into the ground until its foot is hidden, but no further than so much of its height; those with one root begin above their place. If
    /// that is not enough it leans out with the ground, and then it becomes smaller. Leaves that went deep would end there in broad cuts.
    /// </summary>
    private const float Above = 0.3f, Below = 0.35f, BelowCluster = 0.06f, BelowWeed = 0.1f, StepDown = 0.05f, ClusterSteps = 0.02f, LeansOut = 0.75f;
    private static readonly float[] smaller = [1, 0.75f, 0.55f];

    /// <summary>So much upwards grows what comes out of a wall.</summary>
    private const float Rises = 0.45f;

    private Member? Sunk(in Member thing, Vector3 normal)
    {
        var (foot, isCluster, isFan, pose) = (Foot.PrintOf(thing.Mesh), thing.Is(Kind.cluster), thing.Is(Kind.clinging), thing.Pose);
        // As large as they are on far hills, tubes would stand above the ground by the height of their rim.
        var (from, to, step) = isCluster ? (thing.Is(Kind.pipes) ? 0 : Above, -BelowCluster, ClusterSteps)
            : (0, thing.Is(Kind.weed) ? -BelowWeed : -Below, StepDown);
        var (at, up) = (pose.Translation, pose.Stem());
        // On a wall it still reaches for the light.
        var outwards = up.Y > 0 ? (normal with { Y = MathF.Max(normal.Y, 0) } + Rises * Vector3.UnitY).Unit() : normal;
        foreach (var size in smaller)
            for (var leans = isCluster && !isFan ? 1 : 0; leans < 2; leans++)
            {
                (pose, var height) = (Matrix4x4.CreateScale(size) * thing.Pose, size * up.Length() * thing.Mesh.High.Y);
                if (leans > 0) Swing(ref pose, up.Unit(), Vector3.Lerp(up.Unit(), outwards, LeansOut).Unit());
                if (leans > 0 && isFan) ShowFlat(ref pose, size * up.Length());
                for (var high = from; high > to; high -= step)
                {
                    pose.Translation = at + normal * (high * height);
                    if (IsHidden(foot, pose) && !(isFan && IsSwallowed(thing with { Pose = pose }))) return thing with { Pose = pose };
                }
            }
        return null;
    }

    private bool IsHidden(Vector3[] foot, in Matrix4x4 pose)
    {
        foreach (var point in foot) if (!ground.IsRock(Vector3.Transform(point, pose))) return false;
        return true;
    }

    // ---- what one would still see

    /// <summary>So much the flat side of a fan faces the player at least.</summary>
    private const float FlatToPlayer = 0.5f;

    /// <summary>Whether a fan shows the player its edge, and would be a shredded strip.</summary>
    private static bool IsSeenFromEdge(in Member thing) => thing.Is(Kind.fan | Kind.clinging)
        && MathF.Abs(thing.Pose.M33) < FlatToPlayer * new Vector3(thing.Pose.M31, thing.Pose.M32, thing.Pose.M33).Length();

    /// <summary>
    /// If more of a thing than this share lies in rock, only loose pieces of it would look out; of a boulder, a sharp splinter. Of crystals, bellflowers and
    /// what clings to a wall nothing may.
    /// </summary>
    private const float MostInRock = 0.25f, MostOfBoulder = 0.5f;

    private bool IsSwallowed(in Member thing)
    {
        var isBoulder = thing.Is(Kind.boulder);
        var (body, inRock) = (Foot.BodyOf(thing.Mesh), 0);
        foreach (var point in body) if (ground.IsRock(Vector3.Transform(point, thing.Pose))) inRock++;
        return inRock > (thing.Is(Kind.bells | Kind.clinging | Kind.crystal) ? 0 : (isBoulder ? MostOfBoulder : MostInRock) * body.Length);
    }

    /// <summary>Bells hang below this, for a size of 1, and are turned in so many steps.</summary>
    private const float BelowRoot = -0.25f;
    private const int TurnsOfBells = 8;

    /// <summary>Bellflowers turned so that no bell is in the stone, of which one would see loose petals; null if they cannot be.</summary>
    private Member? Freed(in Member flowers)
    {
        for (var i = 0; i < TurnsOfBells; i++)
        {
            var pose = Matrix4x4.CreateRotationY(i * MathF.Tau / TurnsOfBells) * flowers.Pose;
            var isStuck = Array.Exists(flowers.Mesh.Points, point => point.Y < BelowRoot && ground.IsRock(Vector3.Transform(point, pose)));
            if (!isStuck) return flowers with { Pose = pose };
        }
        return null;
    }

    /// <summary>The dark round the root of a fan or of crystals, for a size of 1, and how far below its rim there is ground, as a share of it.</summary>
    private const float DarkAtRoot = 0.9f, SmallestAtRoot = 0.3f, DeepestBelowDark = 0.4f;

    /// <summary>Little light comes to the ground round a root, of which nothing may stand out over an edge.</summary>
    private Member? DarkAtRootOf(in Member thing)
    {
        var (at, up) = (thing.Pose.Translation, thing.Pose.Stem());
        if (ground.FacingAround(at) is not { } normal) return null;
        while (ground.IsLand(at)) at += up * 0.05f;
        var aside = Vector3.Cross(normal, Vector3.UnitZ).Unit();
        // On a rough wall there is room for a smaller one.
        for (var wide = DarkAtRoot; wide > SmallestAtRoot; wide *= 0.75f)
        {
            var reach = wide * up.Length();
            var (half, back) = (aside * reach, Vector3.Cross(aside, normal) * reach);
            bool IsHeld(Vector3 rim) => ground.IsRock(at + rim - normal * (DeepestBelowDark * reach));
            if (IsHeld(half) && IsHeld(-half) && IsHeld(back) && IsHeld(-back)) return Shades.On(at, half, normal, back);
        }
        return null;
    }
}
