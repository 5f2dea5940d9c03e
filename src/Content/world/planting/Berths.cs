using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using Place = SharkTide.Content.world.planting.Landmark.Place;

namespace SharkTide.Content.world.planting;

/// <summary>Where a landmark's record puts a thing.</summary>
internal sealed class Berths(Ground ground)
{
    /// <summary>So much of what hangs from a roof or stands out from a wall is stuck in that, for a size of 1.</summary>
    private const float RootInRoof = 0.15f, RootInWall = 0.6f, FootInGround = 0.06f;

    /// <summary>So far what spans a shaft goes on in the rock, and so much aside in a metre things on a wall follow the slant of that.</summary>
    private const float EndInRock = 3, SlantedWall = 0.4f;

    public Matrix4x4 PoseOf(Landmark mark, string prop, float x, Random chance)
    {
        var (z, size, turn) = (chance.Among(mark.z), chance.Among(mark.size), chance.Among(mark.turn));
        if (mark.on == Place.floor && Props.IsStone(prop) || mark.on == Place.water) z = MathF.Max(z, Roots.NearestFor(prop, size, turn));
        var height = mark.y.Length > 0 ? chance.Among(mark.y) : 0;
        var tilt = mark.tilt.Length > 0 ? chance.Among(mark.tilt) : 0;
        if (mark.on == Place.shaft)
        {
            var (left, right) = ground.WallsOfCave(new Vector2(x, height));
            (x, size) = ((left + right) / 2, ((right - left) / 2 + EndInRock) / Bodies.PropMesh(prop).High.X);
        }
        var pose = Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(tilt * Maths.ToRadians) * Matrix4x4.CreateRotationY(turn * Maths.ToRadians);
        // Right behind the cut rock: further back one sees the slant of the roof, and what reaches up there would seem to end before it. Walls are lost there.
        if (mark.on >= Place.vault) z -= new Rock(prop, pose).Box.Low.Z;
        var at = mark.on switch
        {
            Place.water => new Vector3(x, 0, z),
            Place.free or Place.shaft => new Vector3(x, height, z),
            Place.floor => ground.At(x, z),
            Place.roof => ground.RoofAt(x, z) + new Vector3(0, RootInRoof * size, 0),
            Place.cave => ground.FloorOfCave(x, z),
            Place.hall => (ground.FloorOfCave(x, z) + ground.RoofOfCave(x, z)) / 2,
            Place.wall => ground.WallOfCave(new Vector2(x, height), RootInWall * size).XY0() with { Z = z },
            Place.vault => ground.RoofOfCave(x, z) + new Vector3(0, RootInRoof * size, 0),
            _ => ground.Behind(new Vector2(x, ground.Land.GroundBelow(new Vector2(x, ground.Land.Map.top - 1))), z),
        };
        at.Y += mark.up - (mark.on <= Place.floor ? FootInGround * size : 0);
        if (mark.on == Place.wall)
        {
            // They grow to the right, and stand on a slanted wall as on an upright one.
            var away = ground.Land.AwayAt(at.XY());
            if (away.X < 0) pose *= Matrix4x4.CreateScale(-1, 1, 1);
            pose.M21 -= pose.M22 * Math.Clamp(away.Y / away.X, -SlantedWall, SlantedWall);
        }
        return pose * Matrix4x4.CreateTranslation(at);
    }
}
