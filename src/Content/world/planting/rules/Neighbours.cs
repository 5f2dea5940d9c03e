using System.Linq;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using SharkTide.Content.bodies.props.plants;
using SharkTide.Content.world.ways;
using Member = SharkTide.Engine.CrowdView.Member;

namespace SharkTide.Content.world.planting.rules;

/// <summary>Nothing comes out of something else, or stands before it where one would look at that.</summary>
internal sealed class Neighbours(Ground ground, Scenery scenery, Rooms rooms)
{
    /// <summary>Nearer to the axis of a tower with a radius of 1 its stones begin.</summary>
    private const float InTower = 1.1f;
    private const Kind highOnGround = Kind.giantWeed | Kind.column | Kind.grove | Kind.smoker;

    /// <summary>Nothing high comes out of a tower that was raised where it stands.</summary>
    public void TowersAreSolid() => scenery.All.RemoveAll(thing => thing.Is(highOnGround) && rooms.Towers.Exists(tower => thing.Pose.M42 < tower.Top.Y
        && Vector3.Distance(tower.Top, thing.Pose.Translation with { Y = tower.Top.Y }) < InTower * tower.Wide));

    /// <summary>What is no higher than this share of them may stay.</summary>
    private const float BelowFace = 0.25f;
    private const Kind highForFace = Kind.grows | Kind.lump | Kind.smoker | Kind.pool;

    /// <summary>Nothing stands before the heads and statues at which one looks, or in them.</summary>
    public void FacesAreFree()
    {
        foreach (var face in rooms.Faces)
        {
            var room = new Bounds(face.Low with { Y = face.Low.Y + BelowFace * face.Size.Y, Z = 0 }, face.High);
            scenery.All.RemoveAll(thing => thing.Is(highForFace) && thing.Box().Overlaps(room));
        }
        // Smoke and light of a chimney that had to go would hang in the water.
        var standing = scenery.All.Select(static thing => thing.Pose).ToHashSet();
        var lonely = scenery.Fumes.FindAll(vent => !standing.Contains(vent.Source));
        scenery.All.RemoveAll(thing => thing.Mesh == Bodies.Halo && lonely.Exists(vent => vent.Light == thing.Pose.Translation));
        scenery.Fumes.RemoveAll(lonely.Contains);
    }

    /// <summary>Near the lower end of a ledge with a radius of 1, on its front, and in the pillar behind that.</summary>
    private static readonly Vector3 endOfLedge = new(0, -5.5f, 0.4f), behindEnd = new(0, -5.5f, 2);

    /// <summary>So high above the slope one sees that the end has no pillar; and what belongs to a ledge is no further away, for a radius of 1.</summary>
    private const float FreeEnd = 1, AroundLedge = 1.4f;

    /// <summary>No ledge ends on a slope: its point would be stuck on that. With it goes all that grows on it.</summary>
    public void LedgesHavePillars()
    {
        var gone = scenery.Fixed.Where(thing => thing.Mesh.Name == "ledge" && EndsOnSlope(thing.Pose)).ToList();
        scenery.All.RemoveAll(thing => gone.Contains(thing) || !Props.IsRock(thing.Mesh.Name) && gone.Exists(ledge => IsOn(ledge.Pose, thing.Pose.Translation)));
    }

    /// <summary>Whether its pillar is in the slope already where it ends itself.</summary>
    private bool EndsOnSlope(in Matrix4x4 ledge)
    {
        var (end, pillar) = (Vector3.Transform(endOfLedge, ledge), Vector3.Transform(behindEnd, ledge));
        return ground.At(pillar).Y > pillar.Y && end.Y > ground.At(end).Y + FreeEnd;
    }

    private static bool IsOn(in Matrix4x4 ledge, Vector3 at)
    {
        var away = (at - ledge.Translation) / ledge.M22;
        return away.WithY(0).Length() < AroundLedge && MathF.Abs(away.Y) < AroundLedge;
    }

    /// <summary>Each crystal has so much room, for a size of 1.</summary>
    private const float RoomOfCrystal = 0.75f;

    /// <summary>Crystals that have grown into each other show cut ends: the larger one stays.</summary>
    public void CrystalsStandApart()
    {
        var (free, tight) = (new List<Vector4>(), new HashSet<Matrix4x4>());
        foreach (var pose in scenery.All.Where(static thing => thing.Is(Kind.crystal)).Select(static thing => thing.Pose)
            .OrderByDescending(static pose => MathF.Abs(pose.GetDeterminant())).ThenBy(static pose => pose.M41))
        {
            var (at, size) = (pose.Translation, MathF.Cbrt(MathF.Abs(pose.GetDeterminant())));
            if (free.Exists(other => Vector3.Distance(other.AsVector3(), at) < RoomOfCrystal * (other.W + size))) tight.Add(pose);
            else free.Add(new Vector4(at, size));
        }
        scenery.All.RemoveAll(thing => thing.Is(Kind.crystal) && tight.Contains(thing.Pose));
    }

    /// <summary>So many places of a thing may lie in clear ice.</summary>
    private const int MostInClear = 1;

    /// <summary>Nothing has grown through ice or a crystal: one would see loose twigs come out of its smooth faces.</summary>
    public void IceIsClear()
    {
        var clear = new SolidRock();
        foreach (var thing in scenery.Fixed) if (thing.Is(Kind.crystal | Kind.clearIce)) clear.Add(thing.Mesh, thing.Pose);
        scenery.Fixed.RemoveAll(thing => thing.Is(Kind.rooted) && !thing.Is(Kind.crystal | Kind.clearIce)
            && (Array.Exists(Foot.PrintOf(thing.Mesh), point => clear.Holds(Vector3.Transform(point, thing.Pose)))
                || Foot.BodyOf(thing.Mesh).Count(point => clear.Holds(Vector3.Transform(point, thing.Pose))) > MostInClear));
    }

    /// <summary>On the way from its root to its corners a thing is looked at here: a thin cap would lie between two places further apart.</summary>
    private static readonly float[] alongThing = [0.3f, 0.45f, 0.6f, 0.72f, 0.84f, 0.95f];

    /// <summary>They have no back, so that whatever stands behind them would be inside as well.</summary>
    private readonly record struct Sight(Bounds Room, SolidRock Shape)
    {
        public bool Holds(Vector3 at) => Room.Contains(at) && Shape.Holds(at);
    }

    /// <summary>Nothing has grown through what one knows whole, and no crystal has its root in ice: of that one would see a loose upper end.</summary>
    public void SightsAreWhole()
    {
        var (sights, ice) = (AllOf(Kind.whole), AllOf(Kind.clearIce));
        scenery.Fixed.RemoveAll(thing =>
        {
            if (!thing.Is(Kind.rooted)) return false;
            var (pose, box) = (thing.Pose, thing.Box());
            return sights.Exists(sight => sight.Room.Overlaps(box) && Array.Exists(Foot.BodyOf(thing.Mesh),
                    point => Array.Exists(alongThing, share => sight.Holds(Vector3.Transform(share * point, pose)))))
                || thing.Is(Kind.crystal) && ice.Exists(sight => sight.Room.Overlaps(box)
                    && Foot.PrintOf(thing.Mesh).Count(point => sight.Holds(Vector3.Transform(point, pose))) > Foot.Sides / 2);
        });
    }

    private List<Sight> AllOf(Kind kinds) => scenery.Fixed.Where(thing => thing.Is(kinds)).Select(static thing =>
    {
        var shape = new SolidRock();
        shape.Add(thing.Mesh, thing.Pose);
        return new Sight(thing.Box(), shape);
    }).ToList();

    /// <summary>So near to a wall the foot of what grows there may reach into it. Ice lies strewn beside its own.</summary>
    private const float BesideWall = 1, BesideIce = 3;

    /// <summary>Nothing grows between the stones of a wall that can be broken.</summary>
    public void WallsAreClear()
    {
        var walls = WallRecord.All.FindAll(wall => wall.area.ToString() == ground.Land.Map.name);
        scenery.All.RemoveAll(thing => thing.Pose.M43 < WallRecord.Depth
            && walls.Exists(wall => wall.Covers(thing.Pose.Translation.XY(), wall.ice ? BesideIce : BesideWall)));
    }

    /// <summary>Leaves out single things that no other rule finds, but that look broken from the play.</summary>
    public void BarePlacesStayBare()
    {
        foreach (var bare in DataFile.Records<BarePlace>("world/bare.json"))
        {
            if (bare.area != ground.Land.Map.name) continue;
            var gone = scenery.All.RemoveAll(thing => bare.Covers(thing.Mesh.Name, thing.Pose.Translation))
                + scenery.Fumes.RemoveAll(vent => bare.Covers("smoker", vent.Source.Translation));
            if (gone > 0) scenery.Bared.Add(bare.at);
        }
    }

    /// <summary>So much of the way to its rim a cap is looked at, at so many places.</summary>
    private const float NearRim = 0.9f;
    private const int PlacesOfRim = 12;

    /// <summary>So much of a cap's radius counts, and so far below its rim its gills hang. Nothing that pierces one is further away.</summary>
    private const float InsideCap = 0.95f, GillsBelow = 0.1f, NearCap = 9;

    /// <summary>A round coral of size 1 that grows so near to a mushroom hides where that stands.</summary>
    private const float LumpAtStem = 0.6f;

    /// <summary>Nothing has grown through the cap of a mushroom, which is stuck in no cliff either: one would see half of it, and no stem.</summary>
    public void CapsAreWhole()
    {
        scenery.All.RemoveAll(thing => thing.Is(Kind.mushroom) && IsCut(thing));
        var near = scenery.All.Where(static thing => thing.Is(Kind.mushroom)).ToLookup(static cap => ColumnOf(cap));
        scenery.All.RemoveAll(thing =>
        {
            if (!thing.Is(Kind.grows)) return false;
            var (column, size, isCap) = (ColumnOf(thing), MathF.Abs(thing.Pose.GetDeterminant()), thing.Is(Kind.mushroom));
            return near[column - 1].Concat(near[column]).Concat(near[column + 1])
                .Any(cap => (!isCap || MathF.Abs(cap.Pose.GetDeterminant()) > size) && Pierces(thing, cap));
        });
    }

    private static int ColumnOf(in Member thing) => (int)MathF.Floor(thing.Pose.M41 / NearCap);

    private bool IsCut(in Member mushroom)
    {
        var (pose, rim) = (mushroom.Pose, mushroom.Mesh.High.Y - Mushrooms.Height);
        return Array.Exists(Poses.Around(PlacesOfRim), way => ground.IsRock(Vector3.Transform(new Vector3(NearRim * way.Y, rim, NearRim * way.X), pose)));
    }

    private static bool Pierces(in Member thing, in Member mushroom)
    {
        var apart = (thing.Pose.Translation - mushroom.Pose.Translation).Length();
        if (thing.Is(Kind.ball) && apart < LumpAtStem * thing.Pose.M22) return true;
        Matrix4x4.Invert(mushroom.Pose, out var inside);
        var (pose, rim) = (thing.Pose * inside, mushroom.Mesh.High.Y - Mushrooms.Height);
        // Crystals have corners only at their ends.
        var (steps, from) = (thing.Is(Kind.crystal) ? 5 : 1, Vector3.Transform(Vector3.Zero, pose));
        foreach (var point in thing.Mesh.Points)
        {
            var to = Vector3.Transform(point, pose);
            for (var i = 1; i <= steps; i++)
            {
                var at = Vector3.Lerp(from, to, i / (float)steps);
                var away = (at.X * at.X + at.Z * at.Z) / (InsideCap * InsideCap);
                if (away < 1 && at.Y > rim - GillsBelow && at.Y < rim + Mushrooms.Height * MathF.Sqrt(1 - away)) return true;
            }
        }
        return false;
    }
}
