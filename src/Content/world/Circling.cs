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
    /// <param name="below">So much room it needs below it, and above it.</param>
    private sealed class Passer(Thing animal, Vector2 at, Vector2 reach, float speed, float roll, float below, SwimWay way)
    {
        /// <summary>Degrees a second, where somebody sees it turn.</summary>
        private const float Turns = 24;

        private const float Nose = 5;

        public float Aside, Heading;

        /// <summary>180 where it swims to the left.</summary>
        private float turned;

        public void Swim(float eye)
        {
            var sight = Sight + animal.Position.Z;
            var isSeen = MathF.Abs(at.X + Aside - eye) <= sight;
            // Who swims along with it must not see it stop at the end of its way.
            if (!isSeen && MathF.Abs(at.X - eye) > sight + reach.X) return;
            Aside += MathF.Cos(turned * Maths.ToRadians) * speed * Clock.Delta;
            // It turns where nobody sees it, or where a hill ends its way: from the front it would be a ball with fins.
            if (!isSeen && Aside * Heading > reach.X || IsClosed(Aside + Heading * below)) Heading = -Heading;
            turned = isSeen ? Maths.MoveTowards(turned, Heading > 0 ? 0 : 180, Turns * Clock.Delta) : Heading > 0 ? 0 : 180;
            Show();
        }

        /// <summary>Whether there is room for its whole way to and fro.</summary>
        public bool Begin()
        {
            turned = Heading > 0 ? 0 : 180;
            for (var aside = -reach.X; aside <= reach.X; aside += Nose) if (IsClosed(aside)) return false;
            Show();
            return true;
        }

        private bool IsClosed(float aside) => way.HeightAt(at.X + aside) > -2 * below;

        private float HeightAt(float aside) =>
            MathF.Max(at.Y + reach.Y * MathF.Sin(aside * Slope / reach.Y), way.HeightAt(at.X + aside) + below);

        private void Show()
        {
            var ahead = MathF.Cos(turned * Maths.ToRadians);
            animal.Position = new Vector3(at.X + Aside, HeightAt(Aside), animal.Position.Z);
            var rises = (HeightAt(Aside + Nose) - HeightAt(Aside - Nose)) / (2 * Nose);
            animal.LocalAngles = new Vector3(-ahead * roll, turned, ahead * MathF.Atan(rises) / Maths.ToRadians);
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

    /// <summary>It swims to and fro, and is seen from the side. Where its way is too narrow it is left out.</summary>
    /// <param name="speed">In metres a second.</param>
    /// <param name="reach">How far it swims to both sides at least, and rises and sinks.</param>
    /// <param name="start">Degrees of its way to and fro.</param>
    /// <param name="roll">So many degrees it leans towards the player, who sees its back.</param>
    /// <param name="below">So much room it needs below it, and above it.</param>
    public void AddPasser(Thing animal, float speed, Vector2 reach, float start, float roll, float below, SwimWay way)
    {
        var (sin, cos) = MathF.SinCos(start * Maths.ToRadians);
        var passer = new Passer(animal, animal.Position.XY(), reach, speed, roll, below, way) { Aside = reach.X * cos, Heading = sin > 0 ? -1 : 1 };
        if (passer.Begin()) passers.Add(passer);
        else animal.Remove();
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
