using SharkTide.Content.bodies.props;
using Member = SharkTide.Engine.CrowdView.Member;

namespace SharkTide.Content.world.planting;

/// <summary>Words for how a thing stands.</summary>
internal static class Poses
{
    /// <summary>How far what is flat may turn away from the player.</summary>
    private const float FanTurns = 0.6f;

    public static Matrix4x4 Posed(Vector3 at, float size, float turn) =>
        Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(turn) * Matrix4x4.CreateTranslation(at);

    /// <summary>So many directions all round, from the back to the right.</summary>
    public static Vector2[] Around(int count)
    {
        var ways = new Vector2[count];
        for (var i = 0; i < count; i++) (ways[i].X, ways[i].Y) = MathF.SinCos(i * MathF.Tau / count);
        return ways;
    }

    /// <summary>From the place of a thing up to its height 1.</summary>
    public static Vector3 Stem(this in Matrix4x4 pose) => new(pose.M21, pose.M22, pose.M23);

    public static float Size(this in Matrix4x4 pose) => pose.Stem().Length();

    public static Vector3 Up(this in Matrix4x4 pose) => pose.Stem().Unit();

    public static bool Is(this in Member thing, Kind kinds) => Props.Is(thing.Mesh.Name, kinds);

    public static Bounds Box(this in Member thing) => View.BoxOf(thing.Pose, thing.Mesh.Low, thing.Mesh.High);

    /// <summary>Turns a thing where it stands, as a turn from one direction to another does.</summary>
    public static void Swing(ref Matrix4x4 pose, Vector3 from, Vector3 to)
    {
        var (at, axis) = (pose.Translation, Vector3.Cross(from, to));
        if (axis.Length() < 0.01f) return;
        pose.Translation = Vector3.Zero;
        pose *= Matrix4x4.CreateFromAxisAngle(axis.Unit(), MathF.Acos(Math.Clamp(Vector3.Dot(from, to), -1, 1)));
        pose.Translation = at;
    }

    /// <summary>Turns what is flat towards the player: seen from its edge it would be a few loose strands.</summary>
    public static void ShowFlat(ref Matrix4x4 pose, float size)
    {
        var up = pose.Up();
        var turned = Vector3.Transform(Vector3.UnitX, Matrix4x4.CreateRotationY(FanTurns * pose.M11 / size));
        var aside = (turned - up * Vector3.Dot(turned, up)).Unit();
        var (x, y, z) = (aside * size, up * size, Vector3.Cross(aside, up) * size);
        pose = new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, pose.M41, pose.M42, pose.M43, 1);
    }

    /// <summary>A mesh whose points can be moved alone.</summary>
    public static Mesh Copy(this Mesh usual) => new()
    {
        Name = usual.Name, Points = [.. usual.Points], Normals = usual.Normals, Colours = usual.Colours, Coordinates = usual.Coordinates,
        SecondCoordinates = usual.SecondCoordinates, Triangles = usual.Triangles, Parts = usual.Parts,
    };
}
