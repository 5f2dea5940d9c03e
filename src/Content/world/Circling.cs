namespace SharkTide.Content.world;

/// <summary>Leads what circles behind the play round its places, there where the camera could see it; the rest of a wide sea stands still.</summary>
public sealed class Circling : Component
{
    /// <summary>How far to the side the camera sees in the plane of the play, and as much again as each metre behind it adds.</summary>
    private const float Sight = 60;

    private readonly record struct Round(Thing Pivot, Vector2 At, float Reach, float Start, float Speed, Thing? Steady);

    private readonly List<Round> rounds = [];

    /// <summary>The pivot turns, so many degrees a second; a steady one below it faces the same way all the time.</summary>
    public void Add(Thing pivot, float speed, float radius, Thing? steady)
    {
        var at = pivot.Position;
        rounds.Add(new Round(pivot, at.XY(), Sight + at.Z + radius, pivot.LocalAngles.Y, speed, steady));
        if (steady.Alive()) steady.LocalAngles = -pivot.LocalAngles;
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
    }
}
