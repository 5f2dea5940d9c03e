using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using static SharkTide.Content.world.planting.Poses;

namespace SharkTide.Content.world.planting;

/// <summary>Lets large things meet their ground: on a foundation, along a slope, with roots or with rubble round them.</summary>
internal sealed class Footings(Ground ground, Scenery scenery)
{
    public const string Rubble = "rubble";

    /// <summary>The ground below a building is looked at in so many rows of so many places.</summary>
    private const int PlacesBelow = 6;

    /// <summary>So deep the lowest corner of a foundation may lie in the sand.</summary>
    private const float CornerInSand = 0.8f;

    /// <summary>Buildings are level: they stand on the highest ground below them, and their foundation reaches down to the lowest.</summary>
    public void Build(string prop, float glow, ref Matrix4x4 pose, Setting setting)
    {
        var foundation = Bodies.PropMesh(prop + Props.Foundation);
        var lowest = float.MaxValue;
        pose.M42 = float.MinValue;
        for (var i = 0; i < PlacesBelow * PlacesBelow; i++)
        {
            var share = new Vector3(i % PlacesBelow, 0, i / PlacesBelow) / (PlacesBelow - 1);
            var at = Vector3.Transform(foundation.Low + share * (foundation.High - foundation.Low), pose with { M42 = 0 });
            var floor = ground.At(at).Y;
            (pose.M42, lowest) = (MathF.Max(pose.M42, floor), MathF.Min(lowest, floor));
        }
        // In a hollow much of the foundation would be seen, coming to a point like the keel of a boat.
        pose.M42 -= MathF.Min(Props.StandOf(prop).Sunk * pose.M22, pose.M42 - lowest + CornerInSand);
        scenery.Add(prop, glow, pose, setting);
        scenery.Add(foundation.Name, glow, pose, setting);
        DarkenFeet(foundation, pose, setting);
    }

    /// <summary>What is so near to the ground lies on it; further apart it has several feet, and the dark reaches so far around each.</summary>
    private const float TouchesGround = 0.4f, WidestFoot = 3.5f, ShadeRoundFoot = 1.6f;

    /// <summary>Little light comes to the ground round each foot of what stands or lies there: seen without that, it would hover.</summary>
    public void DarkenFeet(Mesh mesh, in Matrix4x4 pose, Setting setting, float widest = WidestFoot, float around = ShadeRoundFoot)
    {
        foreach (var (middle, foot) in FeetOf(mesh, pose, widest))
        {
            var wide = foot + around;
            scenery.Shades.Add(middle, wide, setting);
            if (Props.Is(mesh.Name, Kind.smooth)) Scatter(Rubble, middle, wide - around / 2, setting);
        }
    }

    /// <summary>Wherever a thing comes out of the ground, and how wide it is there.</summary>
    private List<(Vector3 Middle, float Wide)> FeetOf(Mesh mesh, in Matrix4x4 pose, float widest)
    {
        var (at, high) = (new Vector3[mesh.Points.Length], new float[mesh.Points.Length]);
        for (var i = 0; i < at.Length; i++)
        {
            at[i] = Vector3.Transform(mesh.Points[i], pose);
            high[i] = at[i].Y - ground.At(at[i]).Y;
        }
        var feet = new List<Bounds>();
        void Touch(Vector3 place)
        {
            var near = feet.FindIndex(foot => Vector3.Distance(foot.Centre with { Y = 0 }, place with { Y = 0 }) < widest);
            if (near < 0) feet.Add(new Bounds(place, place));
            else feet[near] = new Bounds(Vector3.Min(feet[near].Low, place), Vector3.Max(feet[near].High, place));
        }
        for (var i = 0; i < mesh.Triangles.Length; i++)
        {
            var (a, b) = (mesh.Triangles[i], mesh.Triangles[i % 3 == 2 ? i - 2 : i + 1]);
            if (high[a] > 0 && high[a] < TouchesGround) Touch(at[a]);
            if (high[a] > 0 != high[b] > 0) Touch(Vector3.Lerp(at[a], at[b], high[a] / (high[a] - high[b])));
        }
        return feet.ConvertAll(foot => (ground.At(foot.Centre), MathF.Max(foot.Extents.X, foot.Extents.Z)));
    }

    /// <summary>
    /// So much of its length a ship lies on, and with a size of 1 its keel is so deep in the sand, also in that before it by this share of its beam; on ground
    /// more level than the last it lies as it fell.
    /// </summary>
    private const float KeelOfShip = 0.6f, KeelInSand = 0.8f, BeforeKeel = 0.9f, SlopeUnderShip = 0.1f;

    /// <summary>A wreck lies along the slope, with its keel in the sand from end to end. On its own keel it would stand out over the valley.</summary>
    public void LayDown(string ship, ref Matrix4x4 pose)
    {
        var (mesh, at) = (Bodies.PropMesh(ship), pose.Translation);
        var half = KeelOfShip * new Vector2(pose.M11, pose.M13).Length() * (mesh.High.X - mesh.Low.X) / 2;
        Vector3 Floor(float aside) => ground.At(at.X + aside, at.Z);
        var slope = MathF.Atan2(Floor(half).Y - Floor(-half).Y, 2 * half);
        if (MathF.Abs(slope) > SlopeUnderShip) Swing(ref pose, Vector3.UnitX, new Vector3(MathF.Cos(slope), MathF.Sin(slope), 0));
        var (keel, gap) = (new Vector3(pose.M11, pose.M12, pose.M13).Unit() * half, 0f);
        // The player sees her near side, before which the ground is lower.
        var (beam, deep) = (-mesh.Low.Z * pose.M33, KeelInSand * pose.Size());
        for (var share = -1f; share <= 1; share += 0.5f)
        {
            var (along, near) = (at + share * keel, MathF.Max(0, at.Z - BeforeKeel * MathF.Abs(beam)));
            gap = MathF.Max(gap, deep + along.Y - MathF.Min(ground.HeightAt(along with { Z = at.Z }), ground.HeightAt(along with { Z = near })));
        }
        pose.M42 -= gap;
    }

    /// <summary>A chimney of size 1 widens so far above the end of its foot, which would lie on the ground like a plate.</summary>
    private const float FlareInGround = 0.35f;

    /// <summary>It stays upright, but each of its rings lies as the ground does: with a level foot it would hang before a slope like a bottle.</summary>
    public bool LieOnSlope(string prop, ref Matrix4x4 pose, float size)
    {
        var (at, reach) = (pose.Translation, Foot.Of(prop).Reach * size);
        var near = MathF.Max(0, at.Z - reach);
        var aside = (ground.At(at.X + reach, at.Z).Y - ground.At(at.X - reach, at.Z).Y) / (2 * reach);
        var back = (ground.At(at.X, at.Z + reach).Y - ground.At(at.X, near).Y) / (at.Z + reach - near);
        pose.M12 += aside * pose.M11 + back * pose.M13;
        pose.M32 += aside * pose.M31 + back * pose.M33;
        pose.M42 -= FlareInGround * size;
        return HideRim(Bodies.PropMesh(prop), ref pose);
    }

    /// <summary>All that is so near to its lowest place is the rim of a thing, of whose height so much may lie in the ground: it goes down in steps.</summary>
    private const float RimOfFoot = 0.4f, MostCovered = 0.4f, StepDown = 0.05f;

    /// <summary>
    /// Lets down what is open below until its rim is in the ground on all sides. False if too much of it would be covered: on a steep slope it would hang
    /// out of that with a bare point.
    /// </summary>
    private bool HideRim(Mesh mesh, ref Matrix4x4 pose)
    {
        var rim = Array.FindAll(mesh.Points, point => point.Y < RimOfFoot * mesh.Low.Y);
        for (var sunk = 0f; sunk < MostCovered; sunk += StepDown, pose.M42 -= StepDown * mesh.High.Y * pose.M22)
        {
            var at = pose;
            if (Array.TrueForAll(rim, point => ground.IsLand(Vector3.Transform(point, at)))) return true;
        }
        return false;
    }

    /// <summary>They follow the ground out to their ends, of which some would otherwise hang above a hollow.</summary>
    public void SpreadRoots(string roots, Vector3 at, float size, float turn)
    {
        var pose = Posed(at, size, turn);
        scenery.Add(new(Drape(roots, pose, ground.HeightAt), scenery.Looks.Of(roots, 0, default), pose));
    }

    /// <summary>What follows the ground by 1 with its foot does so up to this height.</summary>
    private const float GentleBend = 2.5f;

    /// <summary>What is too wide to sink follows the ground with its lower half.</summary>
    public static Mesh Drape(string prop, in Matrix4x4 pose, Func<Vector3, float> heightAt)
    {
        var usual = Bodies.PropMesh(prop);
        var mesh = usual.Copy();
        var (foot, size) = (pose.Translation, pose.Size());
        foreach (ref var point in mesh.Points.AsSpan())
        {
            var at = Vector3.Transform(point, pose);
            var rise = (heightAt(at with { Z = MathF.Max(at.Z, 0) }) - heightAt(foot)) / size;
            // Where the ground rises much, more of it gives way: what is low would come out above what is high, and turn the cap of a mushroom inside out.
            var bends = MathF.Max(0.6f * usual.High.Y, GentleBend * MathF.Abs(rise));
            point.Y += rise * (1 - Maths.SmoothStep(0, 1, Maths.Between(0, bends, point.Y)));
        }
        mesh.MeasureBounds();
        return mesh;
    }

    /// <summary>So many blocks lie round the side that the player sees, and as a share of the radius, this large.</summary>
    private const int Blocks = 7;
    private const float SmallestBlock = 0.2f, LargestBlock = 0.42f, SplinterLeans = 0.4f;

    /// <summary>Some of them lean on it, with up to this share of their own size inside.</summary>
    private const float BlockInside = 0.3f;

    /// <summary>
    /// What broke off lies round a foot: what ends in bare sand would seem to hang above it. Ribs and ledges of rocks reach further out than the rest, and
    /// would cover the blocks. It takes no part in chance.
    /// </summary>
    public void Scatter(string block, Vector3 middle, float radius, Setting setting = default, List<Rock>? rocks = null)
    {
        for (var i = 0; i < Blocks; i++)
        {
            var (chance, other) = (Contour.Noise(i * 7 + (int)middle.X), Contour.Noise(i * 13 + (int)middle.X));
            var (sin, cos) = MathF.SinCos(2 * (i + 0.6f * chance - 0.5f * Blocks) / (0.5f * Blocks));
            var (size, away) = (radius * float.Lerp(SmallestBlock, LargestBlock, other), radius * (0.85f + 0.4f * chance));
            away = MathF.Max(away, ReachOf(rocks, middle, new Vector3(sin, 0, -cos), away) + (chance - BlockInside) * size);
            var at = ground.At(middle.X + sin * away, MathF.Max(size, middle.Z - cos * away));
            var pose = Posed(at, size, i * 2.4f);
            if (Props.IsRootedIce(block))
            {
                // Upright they would be a wall. They are flat below, and on a slope one would see that they end there.
                pose = Matrix4x4.CreateScale(float.Lerp(0.5f, 0.85f, chance)) * pose;
                Swing(ref pose, Vector3.UnitY, new Vector3(SplinterLeans * sin, 1, -SplinterLeans * cos).Unit());
                pose.M42 = ground.LowestRound(at, Foot.Of(block).Reach * size);
            }
            if (Props.IsTower(block) && !HideRim(Bodies.PropMesh(block), ref pose)) continue;
            scenery.Add(block, 0, pose, setting);
        }
    }

    /// <summary>How far rocks reach this way from their axis, where they come out of the ground; 0 if there are none.</summary>
    public float ReachOf(List<Rock>? rocks, Vector3 middle, Vector3 way, float near)
    {
        if (rocks == null) return 0;
        var (foot, far) = (middle + way * near, 0f);
        var axis = middle with { Y = ground.At(foot).Y };
        foreach (var rock in rocks)
            if (rock.Box.Low.Y < axis.Y) far = MathF.Max(far, rock.Reach(axis, way));
        return far;
    }
}
