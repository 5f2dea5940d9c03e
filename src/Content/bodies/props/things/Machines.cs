using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.things;

/// <summary>What people left behind where no ship comes.</summary>
public static class Machines
{
    /// <summary>It bored its way through the rock, and looks to the right: 15 long, 6 high. Its lamps still burn.</summary>
    public static Sculptor Drill()
    {
        var s = new Sculptor();
        Colour paint = Hex("F0A830"), stripe = Hex("38345C"), steel = Hex("A8B0CC"), dark = Hex("30304C");
        // The hull, with a belt of warning stripes round its front.
        s.Patchwork([new(-8.1f, 2.91f, 2.89f, 0.01f), .. Sculptor.Sections(12, new(-8, 4.4f, 1.4f, 1.4f), new(-6.6f, 5.6f, 0.7f, 2.3f),
            new(-2, 5.9f, 0.5f, 2.6f), new(2.2f, 5.7f, 0.7f, 2.5f))], 14,
            (at, up) => at.X > 1 ? ((int)MathF.Floor(up * 4 + 20) % 2 == 0 ? paint : stripe) : up < -0.2f ? Lerp(paint, Hex("A04C38"), 0.6f) : paint);
        // The screw: a cone with a ridge that winds to its tip.
        const int rows = 22, around = 16;
        s.NewSurface();
        s.Sheet(rows, around + 1, (r, c) =>
        {
            var (along, turn) = (r / (rows - 1f), c % around / (float)around);
            var ridge = MathF.Abs((along * 5 + turn) % 1 - 0.5f) * 2;
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            var radius = 2.75f * MathF.Pow(1 - along, 0.8f) * (0.78f + 0.3f * ridge);
            return (new Vector3(2.2f + 5.4f * along, 3.2f + radius * cos, -radius * sin), Lerp(dark, Lerp(steel, White, 0.3f), ridge));
        });
        s.Tube([new(1.9f, 3.2f, 0), new(2, 3.2f, 0), new(2.6f, 3.2f, 0), new(2.7f, 3.2f, 0)], 16, static t => t is 0 or 1 ? 2.2f : 2.9f, _ => steel * 0.8f);
        // The frame of the cabin, and its exhaust.
        s.Tube([new(-3.5f, 5.7f, -1.2f), new(-2.4f, 5.7f, -2.1f), new(-0.8f, 5.7f, -2.1f), new(0.3f, 5.7f, -1.2f)], 5, static _ => 0.2f, _ => steel);
        s.Tube([new(-1.6f, 5.6f, -2.15f), new(-1.6f, 6.7f, -1.8f), new(-1.6f, 7.3f, -0.6f)], 5, static _ => 0.14f, _ => steel);
        s.Tube([new(-5.4f, 5.3f, -0.6f), new(-5.4f, 7.4f, -0.6f), new(-5.7f, 7.9f, -0.6f), new(-6.5f, 8, -0.6f), new(-6.4f, 8, -0.6f)], 8,
            static t => t < 1 ? 0.38f : 0, t => t < 1 ? steel * 0.7f : stripe * 0.4f);
        // Tracks, on which it stands.
        var track = new Vector3[15];
        for (var i = 0; i < track.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / (track.Length - 1));
            track[i] = new(-2.8f + MathF.Sign(cos) * 3 + 1.3f * cos, 0.8f + 1.25f * sin, -2.7f);
        }
        s.Tube(track, 6, static _ => 0.42f, _ => dark);
        for (var i = 0; i < 4; i++)
        {
            s.Ball(new(-5.8f + 2 * i, 0.8f, -2.7f), new Vector3(0.88f, 0.88f, 0.35f), 5, 10, _ => steel * 0.75f);
            s.Ball(new(-5.8f + 2 * i, 0.8f, -3), new Vector3(0.34f, 0.34f, 0.2f), 4, 8, _ => paint);
        }
        for (var i = 0; i < Windows; i++) s.Ball(PlaceOfWindow(i), new Vector3(0.8f, 0.8f, 0.3f), 5, 10, _ => steel);
        foreach (var at in lamps) s.Drum(at - new Vector3(1.4f, 0, 0), at, 0.6f, steel);
        // One stands on the roof.
        foreach (var x in (float[])[0.4f, 1.2f]) s.Rod(new(x, 6.5f, -1.9f), new(x, 5, -1.6f), 0.16f, steel);
        return s;
    }

    private const int Windows = 3;

    private static readonly Vector3[] lamps = [new(1.5f, 6.7f, -1.9f), new(1.2f, 1.6f, -2.3f)];

    private static Vector3 PlaceOfWindow(int i) => new(-5.6f + 2 * i, 3.7f, -2.3f);

    public static Sculptor LampsOfDrill()
    {
        var s = new Sculptor { IsFarBehind = true };
        // Darker than they seem: all the light of their cave falls on them as well.
        var lamp = Hex("8C5408");
        for (var i = 0; i < Windows; i++) s.Ball(PlaceOfWindow(i) - new Vector3(0, 0, 0.2f), new Vector3(0.58f, 0.58f, 0.25f), 5, 10, _ => lamp.WithAlpha(0));
        foreach (var at in lamps) s.Ball(at + new Vector3(0.1f, 0, 0), new Vector3(0.34f, 0.52f, 0.52f), 5, 8, _ => Lerp(lamp, White, 0.2f).WithAlpha(0));
        s.Ball(new(-1.6f, 5.7f, -0.4f), new Vector3(1.9f, 1.6f, 1.7f), 8, 14, unit => Lerp(Hex("1C5868"), lamp, 0.5f - 0.5f * unit.Y).WithAlpha(0));
        return s;
    }
}
