using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using SharkTide.Content.bodies.props.plants;
using SharkTide.Content.bodies.props.stone;

namespace SharkTide.Content.world.planting;

/// <summary>Landmarks in caves, and whatever hangs from rock or grows out of it.</summary>
internal sealed class Caves(Ground ground, Scenery scenery)
{
    /// <summary>From a roof that faces down less than this nothing hangs: it would lie against a wall like a dagger.</summary>
    private const float SteepestVault = 0.72f;

    public bool HasVault(float x) => -ground.Land.AwayAt(ground.RoofOfCave(x, 0).XY()).Y >= SteepestVault;

    /// <summary>So much of its height may lie in the floor of a cave, which rises behind the play.</summary>
    private const float DeepestInCave = 0.2f;

    public void Put(Landmark mark, string prop, float x, ref Matrix4x4 pose, Setting setting, Random chance)
    {
        if (Props.Is(prop, Kind.group))
        {
            PutGroup(prop, mark.glow, pose, setting, chance);
            return;
        }
        Vector3 Floor(float aside, float z) => ground.FloorOfCave(x + aside, MathF.Max(z, 0));
        var ((reach, _, height), size, foot) = (Foot.Of(prop), pose.Size(), pose.Translation);
        var radius = reach * size;
        var fall = foot.Y - MathF.Min(Floor(0, foot.Z - radius).Y, MathF.Min(Floor(-radius, foot.Z).Y, Floor(radius, foot.Z).Y));
        pose.M42 -= Math.Clamp(fall, 0, DeepestInCave * height * size);
        scenery.Add(prop, mark.glow, pose, setting);
        scenery.Shades.Under(Bodies.PropMesh(prop), pose, foot, size, Floor(0, 0).XY());
    }

    /// <summary>Corals round the stem of a giant mushroom, and how far from its middle they stand, for a cap with a radius of 1.</summary>
    private const int CoralsAtStem = 4;
    private const float FootOfStem = 0.5f;

    /// <summary>The stems of a group stand apart, each on its own ground, which is dark round it, and corals there.</summary>
    private void PutGroup(string prop, float glow, Matrix4x4 pose, Setting setting, Random chance)
    {
        var feet = Array.ConvertAll(Hermitage.Stems, stem => Vector3.Transform(stem.Foot, pose));
        var draped = Footings.Drape(prop, pose, at =>
        {
            var foot = feet[0];
            float Away(Vector3 stem) => (stem - at).WithY(0).Length();
            // The cap of the first one reaches out over the others, and would tear if a part of it went with them.
            if (at.Y < pose.M42 + Hermitage.BelowGreatCap * pose.M22) foreach (var other in feet) if (Away(other) < Away(foot)) foot = other;
            return ground.FloorOfCaveBelow(foot).Y;
        });
        scenery.Add(new(draped, scenery.Looks.InCave(prop, glow), pose), setting);
        var coral = "fingers-" + prop[(prop.LastIndexOf('-') + 1)..];
        for (var i = 0; i < feet.Length; i++)
        {
            var (floor, wide) = (ground.FloorOfCaveBelow(feet[i]), Hermitage.Stems[i].Wide * pose.M22);
            scenery.Shades.Add(floor, wide, setting, ground.LowestCaveAt(floor.X) with { Y = floor.Y });
            for (var k = 0; k < CoralsAtStem; k++)
            {
                var ((sin, cos), away) = (MathF.SinCos((k + 0.5f) / CoralsAtStem * MathF.PI), FootOfStem * wide);
                var size = 0.8f + chance.Between(0.3f, 0.5f) * away;
                scenery.Add(coral, glow, chance.Standing(ground.FloorOfCave(feet[i].X + cos * away, feet[i].Z - sin * away), size), setting);
            }
        }
    }

    public void Hang(Landmark mark, string prop, float x, ref Matrix4x4 pose, Setting setting)
    {
        if (mark.on == Landmark.Place.roof && Props.IsIce(prop)) FollowRoof(prop, x, ref pose);
        if (mark.on == Landmark.Place.hall) Span(x, ref pose);
        if (setting.IsInCave && prop == Shelves.Terrace) HoldByWall(ref pose);
        if (Props.Is(prop, Kind.dripstone)) scenery.Add(new(GrownFromRoof(prop, x, pose), scenery.Looks.InCave(prop, 0), pose));
        else scenery.Add(prop, mark.glow, pose, setting);
    }

    private const float MostSlanted = 1.5f;

    /// <summary>A row of icicles rises and sinks with what it hangs from, but each of them hangs straight. Level, some would begin in the water.</summary>
    private void FollowRoof(string prop, float x, ref Matrix4x4 pose)
    {
        var half = Bodies.PropMesh(prop).High.X * pose.M11;
        var (left, right) = (ground.RoofAt(x - half, pose.M43), ground.RoofAt(x + half, pose.M43));
        pose.M12 += pose.M11 * Math.Clamp((right.Y - left.Y) / MathF.Max(right.X - left.X, half), -MostSlanted, MostSlanted);
        // Between both ends it may be higher than at its middle.
        pose.M42 = MathF.Max(pose.M42, (left.Y + right.Y) / 2);
    }

    /// <summary>How far a pillar reaches for a size of 1.</summary>
    private const float WidestPillar = 2.3f;

    /// <summary>Stretches a pillar until both its ends are in the rock of its hall, all around.</summary>
    private void Span(float x, ref Matrix4x4 pose)
    {
        var (reach, low, high) = (WidestPillar * pose.M22, float.MaxValue, float.MinValue);
        for (var side = -1; side <= 1; side++)
            for (var back = -1; back <= 0; back++)
            {
                var (at, z) = (x + side * reach, MathF.Max(0, pose.M43 + back * reach));
                low = MathF.Min(low, ground.FloorOfCave(at, z).Y);
                high = MathF.Max(high, ground.RoofOfCave(at, z).Y);
            }
        var half = (high - low) / 2 + Dripstones.RockAtPillar;
        pose.M42 = (low + high) / 2;
        pose = Matrix4x4.CreateScale(1, MathF.Max(1, half / (Dripstones.HalfOfPillar * pose.M22)), 1) * pose;
    }

    /// <summary>So near to the roof a dripstone is like that, and further away less and less.</summary>
    private const float LikeRoof = 0.6f, UnlikeRoof = 2.6f;

    /// <summary>A dripstone that passes into its roof, in tone and light: with an end that one can see it would be a plug that carries nothing.</summary>
    private Mesh GrownFromRoof(string prop, float x, in Matrix4x4 pose)
    {
        var (mesh, edge) = (Bodies.PropMesh(prop).Copy(), ground.RoofOfCave(x, 0).XY());
        var tone = new Slope(ground.Land, edge).ToneAt(pose.M43, ground.Land.AwayAt(edge).Y);
        Matrix4x4.Invert(pose, out var inside);
        (mesh.Normals, mesh.Colours) = ([.. mesh.Normals], [.. mesh.Colours]);
        for (var i = 0; i < mesh.Points.Length; i++)
        {
            var at = Vector3.Transform(mesh.Points[i], pose);
            if (ground.Nearest(at, UnlikeRoof) is not { Facing.Y: < 0 } roof) continue;
            var like = ground.IsLand(at) ? 1 : Maths.SmoothStep(0, 1, Maths.Between(UnlikeRoof, LikeRoof, roof.Away));
            mesh.Normals[i] = Vector3.Lerp(mesh.Normals[i].Direction, Vector3.TransformNormal(roof.Facing, inside).Unit(), like).Unit();
            mesh.Colours[i] = Colour.Lerp(mesh.Colours[i].Colour, tone, like);
        }
        mesh.MeasureBounds();
        return mesh;
    }

    /// <summary>A terrace reaches so deep into its wall. There it comes nearer to the cut face, where one sees how it meets the rock.</summary>
    private const float TerraceInRock = 6, TowardsCut = 1.5f, Narrower = 0.75f;

    /// <summary>Widens a terrace into the nearest wall of its cave, and draws its lower beds aside into that. It would hang in the water like a plug.</summary>
    private void HoldByWall(ref Matrix4x4 terrace)
    {
        var (at, size) = (terrace.Translation.XY(), terrace.M22);
        var (left, right) = ground.WallsOfCave(at);
        var side = at.X - left < right - at.X ? -1 : 1;
        var (end, lip) = ((side < 0 ? left : right) + side * TerraceInRock, at.X - side * size);
        var wider = MathF.Max(1, MathF.Abs(end - lip) / (2 * size));
        terrace.M11 *= wider;
        terrace.M13 -= side * TowardsCut;
        // Its steps would come out before the cut face.
        terrace.M33 *= Narrower;
        terrace.M41 = lip + side * size * wider;
        terrace.M43 -= TowardsCut;
        terrace.M21 += (end - terrace.M41) / Cliffs.TipOfTerrace.Y;
    }
}
