using SharkTide.Content.bodies;

namespace SharkTide.Content.player.accessories;

/// <summary>The bodies of gadgets without moving parts.</summary>
public static partial class Wardrobe
{
    /// <summary>White, because it takes its colour from whoever wears it.</summary>
    private static void Mail(Sculptor s)
    {
        var (plate, point) = (Glossy("A8A8B4", 1), Glossy("FFFFFF", 1));
        // Short and few: on a small shark it would be all that one sees.
        for (var ring = 0; ring < 2; ring++)
        {
            var (x, slim) = (0.3f - ring * 0.4f, 1 - 0.05f * ring);
            Band(s, x, BodyHigh * slim, BodyWide * slim, 0.05f, 0.16f, _ => plate);
            for (var i = 0; i < 8; i++)
            {
                var (side, up) = MathF.SinCos((i + 0.5f * ring) * MathF.Tau / 8);
                var foot = new Vector3(x, up * BodyHigh, side * BodyWide) * new Vector3(1, slim, slim);
                s.Spike(foot, foot + new Vector3(-0.12f, up * 0.4f, side * 0.4f), Vector3.UnitX, 0.14f, 0.1f, point, point);
            }
        }
    }

    /// <summary>A lens on each flank, which bends the light around the shark.</summary>
    private static void Cloak(Sculptor s)
    {
        var (night, steel) = (Glossy("3A2A78", 1), Glossy("D5DEE8", 1));
        Band(s, 0.24f, BodyHigh, BodyWide, 0.045f, 0.22f, share => Stripes(share, 14) == 0 ? night : Lamp("9A6CFF"));
        BothSides(s, () => At(s, new Vector3(0.24f, 0.14f, -BodyWide - 0.02f), default, () =>
        {
            s.Ball(Vector3.Zero, new Vector3(0.27f, 0.27f, 0.1f), 7, 14, _ => steel);
            s.Ball(new Vector3(0, 0, -0.06f), new Vector3(0.19f, 0.19f, 0.11f), 7, 14, static unit => unit.Z < -0.85f ? Lamp("F0E6FF") : Lamp("9A5CFF"));
            foreach (var y in (float[])[-0.13f, 0.13f])
                s.Spike(new Vector3(-0.15f, y, 0), new Vector3(-0.62f, 2.2f * y, 0), Vector3.UnitY, 0.1f, 0.05f, night, Lamp("9A6CFF"));
        }));
    }

    /// <summary>A horseshoe that sits astride the fin and looks ahead.</summary>
    private static void Magnet(Sculptor s) => At(s, new Vector3(-0.02f, 0.2f, 0), new Vector3(0, 0, 25), () =>
    {
        Vector3[] bow = [new(0.22f, 0.22f, 0), new(0, 0.24f, 0), new(-0.17f, 0.17f, 0), new(-0.25f, 0, 0), new(-0.17f, -0.17f, 0),
            new(0, -0.24f, 0), new(0.22f, -0.22f, 0)];
        s.Tube(bow, 8, static _ => 0.1f, static _ => Glossy("F0323E", 1));
        foreach (var y in (float[])[-0.22f, 0.22f]) s.Box(new Vector3(0.3f, y, 0), new Vector3(0.09f, 0.1f, 0.1f), static _ => Glossy("F0F6FC", 1));
    });

    /// <summary>A fan of golden rockets, tied to the fin.</summary>
    private static void GoldFireworks(Sculptor s)
    {
        var (gold, red) = (Glossy("FFC62E", 1), Glossy("E8342E", 1));
        BothSides(s, () =>
        {
            for (var i = 0; i < 3; i++)
            {
                At(s, new Vector3(0.02f, -0.16f, -0.11f), new Vector3(0, 0, 32 - 28 * i), () =>
                    Turned(s, 8, (height, _) => height > 0.5f || height is > 0.28f and < 0.36f ? red : gold, (0.01f, -0.04f), (0.03f, -0.03f),
                        (0.035f, 0.16f), (0.075f, 0.17f), (0.075f, 0.28f), (0.075f, 0.36f), (0.075f, 0.5f), (0.105f, 0.505f), (0.005f, 0.68f)));
            }
            s.Ball(new Vector3(0.02f, -0.12f, -0.11f), 0.08f, 5, red);
        });
    }
}
