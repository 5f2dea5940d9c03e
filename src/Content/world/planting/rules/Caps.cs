using System.Linq;
using SharkTide.Content.bodies.props;
using SharkTide.Content.bodies.props.plants;
using Member = SharkTide.Engine.CrowdView.Member;

namespace SharkTide.Content.world.planting.rules;

/// <summary>
/// The cap of a mushroom is stuck in no cliff: one would see half of it there, cut off straight, and no stem. Nor has anything grown through it, but for the
/// larger one of two caps.
/// </summary>
internal sealed class Caps(Ground ground, Scenery scenery)
{
    /// <summary>So much of the way to its rim a cap is looked at, at so many places.</summary>
    private const float NearRim = 0.9f;
    private const int PlacesOfRim = 12;

    /// <summary>So much of a cap's radius counts, and so far below its rim its gills hang. Nothing that pierces one is further away.</summary>
    private const float InsideCap = 0.95f, GillsBelow = 0.1f, NearCap = 9;

    /// <summary>A round coral of size 1 that grows so near to a mushroom hides where that stands.</summary>
    private const float LumpAtStem = 0.6f;

    public void AreWhole()
    {
        scenery.All.Clear(thing => thing.Is(Kind.mushroom) && IsCut(thing));
        var near = scenery.All.Where(static thing => thing.Is(Kind.mushroom)).ToLookup(static cap => ColumnOf(cap));
        scenery.All.Clear(thing =>
        {
            if (!thing.Is(Kind.grows)) return false;
            var (column, size, isCap) = (ColumnOf(thing), thing.Pose.GetDeterminant(), thing.Is(Kind.mushroom));
            return near[column - 1].Concat(near[column]).Concat(near[column + 1])
                .Any(cap => (!isCap || cap.Pose.GetDeterminant() > size) && Pierces(thing, cap));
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
