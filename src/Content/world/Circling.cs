namespace SharkTide.Content.world;

/// <summary>Leads what circles behind the play round its places, there where the camera could see it; the rest of a wide sea stands still.</summary>
public sealed class Circling : Component
{
    /// <summary>How far to the side the camera sees in the plane of the play, and as much again as each metre behind it adds.</summary>
    private const float Sight = 60;

    private readonly record struct Round(Thing Pivot, Vector2 At, float Reach, float Start, float Speed, Thing? Steady);

    private readonly record struct Loop(Thing Animal, Vector2 At, Vector2 Radii, float Reach, float Start, float Speed);

    private readonly List<Round> rounds = [];
    private readonly List<Loop> loops = [];

    /// <summary>The pivot turns, so many degrees a second; a steady one below it faces the same way all the time.</summary>
    public void Add(Thing pivot, float speed, float radius, Thing? steady)
    {
        var at = pivot.Position;
        rounds.Add(new Round(pivot, at.XY(), Sight + at.Z + radius, pivot.LocalAngles.Y, speed, steady));
        if (steady.Alive()) steady.LocalAngles = -pivot.LocalAngles;
    }

    /// <summary>
    /// It swims to and fro and never towards the player, who would see a ball with fins: at each end it stands upright and rolls over.
    /// </summary>
    public void AddLoop(Thing animal, float speed, Vector2 radii, float start)
    {
        var at = animal.Position;
        loops.Add(new Loop(animal, at.XY(), radii, Sight + at.Z + radii.X, start, speed));
        Lead(loops[^1]);
    }

    private static void Lead(in Loop loop)
    {
        var (sin, cos) = MathF.SinCos((float)((loop.Start + loop.Speed * Clock.Now) % 360) * Maths.ToRadians);
        var heading = MathF.Atan2(loop.Radii.Y * cos, -loop.Radii.X * sin);
        // The back stays above: it turns over while the head points up or down.
        var roll = heading - 0.5f * MathF.Sin(2 * heading);
        loop.Animal.Position = new Vector3(loop.At + loop.Radii * new Vector2(cos, sin), loop.Animal.Position.Z);
        loop.Animal.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, heading) * Quaternion.CreateFromAxisAngle(Vector3.UnitX, roll);
    }

    protected override void Frame()
    {
        if (!Camera.Main.Alive()) return;
        var eye = Camera.Main.Thing.Position.XY();
        foreach (var it in rounds)
        {
            if (Vector2.DistanceSquared(eye, it.At) > it.Reach * it.Reach || !it.Pivot.IsActive) continue;
            var angle = new Vector3(0, (float)((it.Start + it.Speed * Clock.Now) % 360), 0);
            it.Pivot.LocalAngles = angle;
            if (it.Steady.Alive()) it.Steady.LocalAngles = -angle;
        }
        foreach (var it in loops) if (Vector2.DistanceSquared(eye, it.At) <= it.Reach * it.Reach) Lead(it);
    }
}
