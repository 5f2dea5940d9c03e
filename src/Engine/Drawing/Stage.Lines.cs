/*
 * Collects coloured lines with the time at which each runs out, and draws them as ribbons through
 * one view. Box and Circle only break their shapes into calls of Line, which fills the list and
 * sees to it that the view exists. The view reads that shared list whenever it is written, and
 * also clears it of what has run out.
 */
namespace SharkTide.Engine;

/// <summary>
/// Lines for finding faults, drawn over everything for one frame or longer. They cost nothing without a window.
/// </summary>
public static partial class Stage
{
    private static readonly List<(Vector3 from, Vector3 to, Colour colour, double until)> debugLines = [];
    private static DebugLines? debugView;

    public static void Line(Vector3 from, Vector3 to, Colour colour, float seconds = 0)
    {
        if (!Window.IsOpen) return;
        debugLines.Add((from, to, colour, Clock.RealNow + seconds));
        if (!debugView.Alive()) debugView = new Thing("Debug lines").Add<DebugLines>();
    }

    public static void Box(Bounds box, Colour colour, float seconds = 0)
    {
        // The bits of the number pick the sides: corner 5 is high in X, low in Y and high in Z.
        Vector3 At(int i) => new((i & 1) == 0 ? box.Low.X : box.High.X, (i & 2) == 0 ? box.Low.Y : box.High.Y, (i & 4) == 0
            ? box.Low.Z : box.High.Z);
        for (var i = 0; i < 8; i++)
            for (var bit = 1; bit < 8; bit <<= 1)
            {
                // Going only from a clear bit to a set one draws each of the twelve edges once.
                if ((i & bit) == 0) Line(At(i), At(i | bit), colour, seconds);
            }
    }

    /// <summary>A circle in the plane of play.</summary>
    public static void Circle(Vector3 centre, float radius, Colour colour, float seconds = 0)
    {
        const int sides = 24;
        Vector3 At(int i) => centre + new Vector3(MathF.Cos(i * MathF.Tau / sides), MathF.Sin(i * MathF.Tau / sides), 0) * radius;
        // The last side ends at a full turn, back at the first point, which closes the circle.
        for (var i = 0; i < sides; i++) Line(At(i), At(i + 1), colour, seconds);
    }

    private sealed class DebugLines : SketchView
    {
        private readonly Material ink = new Material("line") { Queue = 8000 }.Keyword("ON_TOP");

        public override Bounds Bounds => new(new Vector3(-1e6f), new Vector3(1e6f));

        protected internal override void Wake() => Material = ink;

        internal override void Write(Eye eye, Pencil pencil)
        {
            // Not every frame is drawn.
            debugLines.RemoveAll(static line => line.until < Clock.RealNow);
            foreach (var (from, to, colour, _) in debugLines)
            {
                var ribbon = new Ribbon(eye, pencil);
                // Width grows with distance to offset perspective: with HalfHeight 0.5 and Height
                // 1000 it is 0.003, and 0.06 for an end 20 ahead. Nearer than 1 it shrinks no
                // further.
                var width = 3 * eye.HalfHeight * 2 / eye.Height;
                ribbon.Add(from, to - from, width * Math.Max(1, eye.DistanceAhead(from)), colour, 0);
                ribbon.Add(to, to - from, width * Math.Max(1, eye.DistanceAhead(to)), colour, 1);
            }
            // Unlike the strict test above, this one also takes lines that end exactly now, so
            // they are drawn before they go.
            debugLines.RemoveAll(static line => line.until <= Clock.RealNow);
        }
    }
}
