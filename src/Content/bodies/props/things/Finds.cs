/*
 * Builds large relics for the far background, each in a new Sculptor marked IsFarBehind. Jars
 * turns one profile round an axis and sets Place anew for each jar, while LostAnchor and Machine
 * compute their points directly about the origin. Closed loops and plates repeat their first point
 * through a remainder, so that no gap is left. Smaller Z is nearer to the player.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.things;

/// <summary>What somebody lost so long ago that stone has closed round it. The middle of each lies on 0.</summary>
public static class Finds
{
    /// <summary>Jars of a merchant who never arrived, 3.4 wide.</summary>
    public static Sculptor Jars()
    {
        var s = new Sculptor { IsFarBehind = true };
        Colour clay = Hex("A86C50"), paint = Hex("503048"), inside = paint * 0.4f;
        (float, float)[] belly = [(0.42f, 0.45f), (0.48f, 0.2f), (0.44f, -0.1f), (0.26f, -0.65f), (0.08f, -1.05f), (0, -1.1f)];
        (float, float)[] neck = [(0, 0.98f), (0.14f, 0.98f), (0.24f, 1.05f), (0.23f, 0.96f), (0.15f, 0.9f), (0.15f, 0.68f), (0.3f, 0.6f)];
        // Heights here are those of the profiles, before Place turns and moves the jar. The belly
        // points at 0.45 and 0.2 get the painted band, while the one at -0.1 is already plain
        // clay, which darkens to 0.6 of its tone at the foot.
        Colour Tone(Vector3 at) => at.Y > 0.95f && MathF.Abs(at.X) < 0.15f ? inside : at.Y is > 0 and < 0.46f ? paint
            : Lerp(clay * 0.6f, clay, Maths.Between(-1.1f, 0.2f, at.Y));
        // Size and turn work about the jar's own middle because the move comes last.
        void Put(Vector3 middle, float size, float turn) =>
            s.Place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(turn) * Matrix4x4.CreateTranslation(middle);

        foreach (var (middle, size, turn) in ((Vector3, float, float)[])[(new(-1.05f, 0.05f, 0.1f), 1, 0.35f), (new(0.1f, -0.1f, 0), 1.1f, -0.15f)])
        {
            Put(middle, size, turn);
            s.Lathe([.. neck, .. belly], 9, Tone);
            foreach (var side in (int[])[-1, 1])
                s.Tube([new(0.15f * side, 0.84f, 0), new(0.42f * side, 0.86f, 0), new(0.46f * side, 0.62f, 0), new(0.37f * side, 0.48f, 0)], 4,
                    static _ => 0.05f, _ => clay * 0.8f);
        }
        // The neck of the third is gone.
        Put(new(1.15f, -0.3f, 0.1f), 0.95f, -1.1f);
        // The profile begins on the axis at 0.2 and rises to the broken edge at 0.45, which makes
        // a hollow. Both ends of the profile have X 0, so the test of Y keeps the foot from
        // turning dark too.
        s.Lathe([(0, 0.2f), .. belly], 9, at => at.X == 0 && at.Y > 0 ? inside : Tone(at));
        s.Place = Matrix4x4.Identity;
        return s;
    }

    /// <summary>The anchor of a great ship, with the end of its chain, 6 wide.</summary>
    public static Sculptor LostAnchor()
    {
        var s = new Sculptor { IsFarBehind = true };
        Colour iron = Hex("68607C"), rust = Hex("A85C48");
        Colour Old(float t) => Lerp(iron, rust, 0.5f + 0.5f * MathF.Sin(t * 19));
        s.Tube([new(-2.6f, 0, 0), new(0.35f, 0.1f, 0)], 6, static t => 0.2f - 0.05f * t, Old);
        s.Tube([new(0, -0.85f, -0.1f), new(0, 0.1f, -0.12f), new(-0.05f, 1, -0.1f)], 6, static t => 0.13f - 0.1f * MathF.Abs(t - 0.5f), Old);
        var arms = new Vector3[9];
        for (var i = 0; i < arms.Length; i++)
        {
            // The angle runs from -1.25 to 1.25 radians. At i = 4 it is 0, which puts the crown at
            // X -2.65, just round the end of the shank at -2.6.
            var (sin, cos) = MathF.SinCos((i / 4f - 1) * 1.25f);
            arms[i] = new Vector3(-1.15f - 1.5f * cos, 1.5f * sin, 0);
        }
        s.Tube(arms, 6, static t => 0.25f - 0.24f * MathF.Abs(t - 0.5f), Old);
        foreach (var (end, side) in ((Vector3, int)[])[(arms[0], -1), (arms[^1], 1)])
            s.Spike(end - new Vector3(0.4f, 0.05f * side, 0), end + new Vector3(0.5f, 0.22f * side, 0), Vector3.UnitY, 0.34f, 0.12f, rust, iron);
        for (var i = 0; i < 8; i++)
        {
            // By turns one looks at their side and at their edge.
            var (middle, half) = (new Vector3(0.55f + 0.42f * i, 0.1f - 0.05f * i * i * (1 - 0.09f * i), 0),
                i % 2 == 0 ? new Vector3(0.3f, 0.2f, 0) : new Vector3(0.3f, 0.05f, 0.15f));
            // Eight points and the first again, to close the loop. Links are 0.6 long but only
            // 0.42 apart, so neighbours reach 0.18 into each other.
            var link = new Vector3[9];
            for (var k = 0; k < link.Length; k++)
            {
                var (sin, cos) = MathF.SinCos(k % 8 * MathF.Tau / 8);
                link[k] = middle + half * new Vector3(cos, sin, sin);
            }
            s.Tube(link, 4, static _ => 0.065f, _ => Old(0.3f * i));
        }
        return s;
    }

    /// <summary>A part of a machine that nobody on earth built, with cables that go on into the stone: 4 wide.</summary>
    public static Sculptor Machine(Colour light)
    {
        var s = new Sculptor { IsFarBehind = true };
        Colour metal = Hex("54489C"), edge = Hex("8C84D0"), dark = Hex("1C1440");
        for (var i = 0; i < 7; i++)
        {
            // They bend at corners, as on a board.
            var (way, from, up) = (i % 2 == 0 ? 1 : -1, -0.66f + 0.22f * i, i < 3 ? -0.32f : 0.32f);
            // Remainders of i vary the lengths, so the ends lie 2.15, 2.25 or 2.65 from the
            // middle. The first three cables bend down and the others up.
            var bend = new Vector3(way * (1.3f + 0.2f * (i % 3)), from, 0);
            var end = bend + new Vector3(way * 0.3f, up, 0);
            var last = end + new Vector3(way * (0.25f + 0.3f * ((i + 1) % 3)), 0, 0);
            s.Tube([new(0, from, 0), bend, end, last], 4, static _ => 0.1f, t => Lerp(edge, metal, 0.6f * t));
            s.Ball(last, new Vector3(0.19f, 0.19f, 0.12f), 4, 7, _ => light);
        }
        // Each plate is smaller and stands nearer than the last. The first, at 0.12, also hides
        // where the cables start, as they reach only 0.1 forward.
        foreach (var (radius, near, tone) in ((float, float, Colour)[])[(1.05f, 0.12f, metal), (0.78f, 0.2f, dark), (0.42f, 0.3f, edge), (0.26f, 0.36f, light)])
        {
            s.NewSurface();
            s.Sheet(3, 7, (r, c) =>
            {
                var (sin, cos) = MathF.SinCos(-c % 6 * MathF.Tau / 6);
                // Row 0 is the middle, row 1 the edge of the flat face, and row 2 the rim, which
                // slopes back behind the cables.
                var (far, before) = r switch { 0 => (0, near), 1 => (0.9f, near), _ => (1, -0.05f) };
                return (new Vector3(cos * far * radius, sin * far * radius, -before), r == 2 ? Lerp(tone, edge, 0.4f) : tone);
            });
        }
        return s;
    }
}
