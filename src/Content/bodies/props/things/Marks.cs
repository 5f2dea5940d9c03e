/*
 * Builds signs, lights and a chain from rods, arcs and turned profiles, each in a new Sculptor.
 * The colours they share stand in static fields, and lamp has alpha 0, which mixed lamp colours
 * must be given again. Only Chain uses Place, to turn its links.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.things;

/// <summary>What shows people the way, and the chain that holds it.</summary>
public static class Marks
{
    private static readonly Colour lamp = Hex("FFD878").WithAlpha(0), rust = Hex("A85C38"), wood = Hex("B87048");

    public static Sculptor Buoy()
    {
        var s = new Sculptor();
        // A steel float with a rubber ring, red above the water and fouled below it.
        (float Wide, float Up, string Tone)[] skin = [(0.3f, 0.62f, "FF5A38"), (0.72f, 0.5f, "FF5A38"), (0.9f, 0.3f, "F8F4E8"), (0.93f, 0.12f, "2C3848"),
            (1.05f, 0.05f, "2C3848"), (1.05f, -0.12f, "2C3848"), (0.93f, -0.2f, "E83828"), (0.86f, -0.55f, "A84838"),
            (0.5f, -1, "587848"), (0.16f, -1.3f, "486848"), (0.14f, -1.5f, "")];
        // Each entry gives the upper edge and the tone of the band down to the next one, so the
        // last entry only ends a band and its tone is not read. Points on the upper edge are
        // lighter than those on the lower.
        for (var i = 0; i + 1 < skin.Length; i++)
            s.Lathe([(skin[i].Wide, skin[i].Up), (skin[i + 1].Wide, skin[i + 1].Up)], 12, p => Hex(skin[i].Tone) * (p.Y > skin[i].Up - 0.01f ? 1.08f : 0.85f));
        // The lattice that carries its lamp and its sign.
        for (var i = 0; i < 4; i++)
        {
            // A turn of 1 is a quarter circle, so corner 4 falls on corner 0 and the last braces
            // close the frame. The radius shrinks with height, from 0.52 at 0.45 to 0.20 at 1.9.
            Vector3 On(float turn, float up) =>
                new(MathF.Cos(turn * MathF.PI / 2 + 0.5f) * (0.62f - 0.22f * up), up, MathF.Sin(turn * MathF.PI / 2 + 0.5f) * (0.62f - 0.22f * up));
            s.Rod(On(i, 0.45f), On(i, 1.9f), 0.05f, Hex("FFC830"), 4);
            s.Rod(On(i, 0.5f), On(i + 1, 1.15f), 0.03f, White, 3);
            s.Rod(On(i, 1.15f), On(i + 1, 1.15f), 0.03f, White, 3);
        }
        s.Lathe([(0, 2), (0.32f, 1.98f), (0.32f, 1.86f), (0, 1.84f)], 8, static _ => Hex("2C3848"));
        s.Lathe([(0.14f, 2.32f), (0.2f, 2.2f), (0.2f, 2)], 8, static p => p.Y > 2.1f ? lamp : Lerp(lamp, Hex("E87828"), 0.5f).WithAlpha(0));
        s.Lathe([(0, 2.52f), (0.24f, 2.32f), (0.12f, 2.3f)], 8, static _ => Hex("F04830"));
        return s;
    }

    public static Sculptor Chain()
    {
        var s = new Sculptor();
        for (var i = 0; i < 4; i++)
        {
            // Each link stands a quarter turn from the last. Links are 0.64 high and 0.5 apart, so
            // they hook 0.14 into each other.
            s.Place = Matrix4x4.CreateRotationY(i * MathF.PI / 2);
            s.Arc(new(0, 0.25f + i * 0.5f, 0), new(0.15f, 0.32f), 30, 390, 0.055f, rust, 6);
        }
        return s;
    }

    public static Sculptor Pole()
    {
        var s = new Sculptor();
        // Nine pieces of 0.4 run from -0.3 to 3.3. The count is odd, so both ends are red.
        for (var i = 0; i < 9; i++) s.Rod(new(0, i * 0.4f - 0.3f, 0), new(0, i * 0.4f + 0.1f, 0), 0.17f, i % 2 == 0 ? Hex("E83040") : White, 7);
        s.Ball(new(0, 3.55f, 0), 0.36f, 6, lamp);
        return s;
    }

    public static Sculptor Torch()
    {
        var s = new Sculptor();
        s.Rod(new(0, -0.2f, 0), new(0, 1.7f, 0), 0.05f, wood);
        s.Lathe([(0.19f, 1.95f), (0.06f, 1.6f)], 6, static _ => Hex("D8B060"));
        s.Lathe([(0, 2.6f), (0.2f, 2.12f), (0.1f, 1.9f)], 5, static p => p.Y > 2.3f ? Hex("FF6A1E").WithAlpha(0) : lamp);
        return s;
    }
}
