namespace SharkTide.Content.world;

/// <summary>Leads what circles behind the play round its places, there where the camera could see it; the rest of a wide sea stands still.</summary>
public sealed class Circling : Component
{
    /// <summary>How far to the side the camera sees in the plane of the play, and as much again as each metre behind it adds.</summary>
    private const float Sight = 60;

    private readonly record struct Round(Thing Pivot, Vector2 At, float Reach, float Start, float Speed, Thing? Steady);

    /// <summary>How steeply a passer rises and sinks at most.</summary>
    private const float Slope = 0.22f;

    /// <summary>Swims to and fro, so many metres to both sides of its middle.</summary>
    private sealed class Passer(Thing animal, Vector2 at, Vector2 reach, float speed, float roll)
    {
        public float Aside, Heading;

        public void Swim(float eye)
        {
            var sight = Sight + animal.Position.Z;
            var isSeen = MathF.Abs(at.X + Aside - eye) <= sight;
            // Who swims along with it must not see it stop at the end of its way.
            if (!isSeen && MathF.Abs(at.X - eye) > sight + reach.X) return;
            Aside += Heading * speed * Clock.Delta;
            // It turns where nobody sees it: from the front it would be a ball with fins.
            if (!isSeen && Aside * Heading > reach.X) Heading = -Heading;
            Show();
        }

        public void Show()
        {
            var (sin, cos) = MathF.SinCos(Aside * Slope / reach.Y);
            animal.Position = new Vector3(at.X + Aside, at.Y + reach.Y * sin, animal.Position.Z);
            animal.LocalAngles = new Vector3(-Heading * roll, Heading > 0 ? 0 : 180, Heading * MathF.Atan(Slope * cos) / Maths.ToRadians);
        }
    }

    private readonly List<Round> rounds = [];
    private readonly List<Passer> passers = [];

    /// <summary>The pivot turns, so many degrees a second; a steady one below it faces the same way all the time.</summary>
    public void Add(Thing pivot, float speed, float radius, Thing? steady)
    {
        var at = pivot.Position;
        rounds.Add(new Round(pivot, at.XY(), Sight + at.Z + radius, pivot.LocalAngles.Y, speed, steady));
        if (steady.Alive()) steady.LocalAngles = -pivot.LocalAngles;
    }

    /// <summary>It swims to and fro, and is always seen from the side.</summary>
    /// <param name="speed">In metres a second.</param>
    /// <param name="reach">How far it swims to both sides at least, and rises and sinks.</param>
    /// <param name="start">Degrees of its way to and fro.</param>
    /// <param name="roll">So many degrees it leans towards the player, who sees its back.</param>
    public void AddPasser(Thing animal, float speed, Vector2 reach, float start, float roll)
    {
        var (sin, cos) = MathF.SinCos(start * Maths.ToRadians);
        passers.Add(new Passer(animal, animal.Position.XY(), reach, speed, roll) { Aside = reach.X * cos, Heading = sin > 0 ? -1 : 1 });
        passers[^1].Show();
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
        foreach (var it in passers) it.Swim(eye.X);
    }
}
