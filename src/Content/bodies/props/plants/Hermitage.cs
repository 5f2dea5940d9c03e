using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.plants;

/// <summary>Giant mushrooms of a dark cave, and who lives among them.</summary>
public static class Hermitage
{
    private static readonly Colour skin = Hex("E0C8F0"), shade = Hex("5C44A0"), lamp = Hex("FFC860"), wood = Hex("C07C50"), steel = Hex("A0ACD0");

    /// <summary>The floor of a cave may fall away before a stem: it goes on so deep below that, and so far back, as a tip in the rock.</summary>
    private static readonly Vector3 root = new(0, -4, 4);

    private static void Cap(Sculptor s, Vector3 middle, float radius, Colour cap, Colour light, float leans = 0)
    {
        s.Place = Matrix4x4.CreateScale(radius) * Matrix4x4.CreateRotationZ(leans) * Matrix4x4.CreateTranslation(middle);
        s.Add(Mushrooms.Great(Lerp(cap, light, 0.2f), light, drops: 5, around: 30, cornersOfSpot: 11));
        s.Place = Matrix4x4.Identity;
    }

    /// <summary>Widens at its foot, where it is dark, and below its cap, and wears the ring that is left of its veil.</summary>
    private static void Stem(Sculptor s, Vector3 foot, float tall, float radius, float bend)
    {
        const int parts = 9;
        float Height(float t) => t == 0 ? root.Y : tall * MathF.Pow(MathF.Max(0, t * parts - 1) / (parts - 1), 1.7f);
        var path = new Vector3[parts + 1];
        for (var i = 0; i < path.Length; i++)
        {
            var height = Height(i / (float)parts);
            path[i] = foot + new Vector3(bend * MathF.Sin(MathF.Max(0, height / tall) * MathF.PI), height, i == 0 ? root.Z : 0);
        }
        s.Tube(path, 10, t => t == 0 ? 0 : radius * (0.95f + 0.7f * MathF.Exp(-1.4f * MathF.Max(0, Height(t))) + 0.2f * t * t),
            t => Lerp(shade, skin, t) * ((int)MathF.Round(t * parts) % 2 == 0 ? 1 : 0.86f) * Math.Clamp(0.6f + 0.2f * Height(t), 0.5f, 1));
    }

    /// <summary>Where the stems of a group stand, and how wide their caps are.</summary>
    public static readonly (Vector3 Foot, float Wide)[] Stems = [(new(0.6f, 0, 1), 4.4f), (new(-5.1f, 0, -0.6f), 2.5f), (new(3.9f, 0, -1.8f), 1.6f)];

    /// <summary>Higher up in a group there is only the cap of the first one.</summary>
    public const float BelowGreatCap = 5;

    /// <summary>Three in a group, 9 high.</summary>
    public static Sculptor Group(Colour cap, Colour light)
    {
        var s = new Sculptor { IsFarBehind = true };
        (float Tall, float Bend)[] grown = [(7.6f, 0.7f), (3.5f, -0.5f), (2.4f, 0.3f)];
        for (var i = 0; i < Stems.Length; i++)
        {
            var ((foot, wide), (tall, bend)) = (Stems[i], grown[i]);
            Stem(s, foot, tall, 0.2f * wide, bend);
            Cap(s, foot + new Vector3(0, tall - 0.02f * wide, 0), wide, cap, light);
        }
        return s;
    }

    /// <summary>How wide and how light a stem is from the wall to its cap. Thick and dark, it has no end there.</summary>
    private static readonly (float Radius, float Light)[] outOfWall = [(0.32f, 0), (0.3f, 0.08f), (0.21f, 0.35f), (0.17f, 0.7f), (0.14f, 0.9f), (0.12f, 1)];

    /// <summary>
    /// They grow to the right out of an upright rock: 10 wide. Their stems come out of it right behind the cut face: further back the walls of a cave are lost
    /// in the water. Their caps lie behind the light round a shark, which would cut them in two.
    /// </summary>
    public static Sculptor Shelves(Colour cap, Colour light)
    {
        var s = new Sculptor();
        foreach (var (x, y, z, size, leans) in ((float, float, float, float, float)[])
            [(4.6f, 0, 2, 4.2f, 0.1f), (3.6f, -5.2f, 0.9f, 3.2f, -0.12f), (4.4f, 4.6f, 0.4f, 2.5f, 0.05f)])
        {
            var front = 0.42f * size - 4.5f;
            Vector3 At(float x, float down, float share) => new(x, y - down * size, float.Lerp(z, front, share));
            s.Warp = static p => Stalks.Flat(p, nearest: -4.5f, round: (p.X - 1.6f) / 3);
            s.Tube([At(-7, 1.5f, 1), At(0.4f, 1, 1), At(1.4f, 0.88f, 0.9f),
                At(x - 0.4f * size, 0.66f, 0.5f), At(x - 0.08f * size, 0.3f, 0.1f), At(x, -0.05f, 0)], 9,
                t => size * outOfWall[(int)MathF.Round(5 * t)].Radius, static t => Lerp(shade * 0.5f, skin, outOfWall[(int)MathF.Round(5 * t)].Light));
            s.Warp = null;
            Cap(s, new(x, y, z), size, cap, light, leans);
        }
        return s;
    }

    /// <summary>Somebody stayed down here, and made a home of the largest one: 11 high.</summary>
    public static Sculptor House()
    {
        var s = new Sculptor { IsFarBehind = true };
        s.Tube([new(0, -0.3f, 0), new(0, 0.2f, 0), new(0.1f, 1.8f, 0), new(0.15f, 3.6f, 0), new(0.1f, 5.4f, 0), new(0, 7, 0)], 16,
            static t => 3.3f - 2.9f * t + 1.9f * t * t, static t => Lerp(shade, skin, 0.25f + 0.75f * t));
        Cap(s, new(0, 6.3f, 0), 5.6f, Hex("E83C50"), Hex("FFD0A8"));
        // A door with a round frame, a step before it, and frames for the windows.
        s.Ball(new(-0.6f, 1.5f, -2.1f), new Vector3(1.3f, 1.9f, 0.7f), 8, 12, static _ => wood * 0.55f);
        s.Ball(new(-0.6f, 1.4f, -2.3f), new Vector3(1, 1.6f, 0.7f), 8, 12, static _ => wood);
        s.Drum(new(-2.4f, -0.1f, -2.9f), new(1.2f, -0.1f, -2.9f), 0.3f, steel * 0.8f);
        foreach (var (at, size) in windows) s.Ball(at + new Vector3(0, 0, 0.2f), new Vector3(1.35f * size, 1.35f * size, 0.5f), 6, 12, static _ => wood * 0.7f);
        // The stove pipe was once a ship's, and a lantern hangs at the door.
        s.Tube([new(2.3f, 8, -1.6f), new(2.3f, 10.6f, -1.6f)], 8, static _ => 0.42f, static _ => steel);
        s.Tube([new(2.3f, 11.2f, -1.6f), new(2.3f, 11.1f, -1.6f), new(2.3f, 10.6f, -1.6f)], 8, static t => t == 0 ? 0 : 0.85f, static _ => steel);
        s.Tube([new(-1.7f, 3.2f, -1.5f), new(-2.9f, 3.9f, -2), new(-3.5f, 3.7f, -2.2f), new(-3.5f, 3.2f, -2.2f)], 5,
            static _ => 0.1f, static _ => steel * 0.7f);
        return s;
    }

    private static readonly (Vector3 At, float Size)[] windows = [(new(1.3f, 2.5f, -2.05f), 0.6f), (new(-0.3f, 4.5f, -2.1f), 0.66f)];

    /// <summary>Behind its windows it is warm.</summary>
    public static Sculptor LampsOfHouse()
    {
        var s = new Sculptor { IsFarBehind = true };
        foreach (var (at, size) in windows)
        {
            // Flat in their frames, or they would stand beside those for who looks from aside.
            var half = 0.78f * size;
            s.Ball(at, new Vector3(size, size, 0.38f), 6, 12, static _ => lamp.WithAlpha(0));
            s.Rod(at - new Vector3(0, half, 0.34f), at + new Vector3(0, half, -0.34f), 0.08f, wood * 0.4f, 4);
            s.Rod(at - new Vector3(half, 0, 0.34f), at + new Vector3(half, 0, -0.34f), 0.08f, wood * 0.4f, 4);
        }
        s.Ball(new(-3.5f, 2.7f, -2.2f), new Vector3(0.45f, 0.56f, 0.45f), 6, 8, static _ => Lerp(lamp, White, 0.3f).WithAlpha(0));
        return s;
    }
}
