namespace SharkTide.Engine;

/// <summary>Random numbers of the game, from one seeded source.</summary>
public static class Dice
{
    private static Random random = new(1);

    public static void Seed(int seed) => random = new Random(seed);

    /// <summary>Another one at every call, for a game that nobody wants to repeat.</summary>
    public static int AnySeed() => Random.Shared.Next();

    /// <summary>An id that no other profile has. It takes no throw, so seeded runs stay as they are.</summary>
    public static Guid NewId() => Guid.NewGuid();

    /// <summary>0 up to, but not including, 1.</summary>
    public static float Value => random.NextSingle();

    public static float Between(float low, float high) => low + (high - low) * random.NextSingle();

    /// <summary>A whole number from low up to, but not including, high; low when there is nothing between.</summary>
    public static int Int(int low, int high) => high <= low ? low : random.Next(low, high);

    public static bool Chance(float probability) => random.NextSingle() < probability;

    public static T Pick<T>(IReadOnlyList<T> list) => list[Int(0, list.Count)];

    public static Vector2 InsideCircle()
    {
        var angle = Between(0, MathF.Tau);
        return new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * MathF.Sqrt(Value);
    }

    public static Vector3 OnSphere()
    {
        var z = Between(-1, 1);
        var (s, c) = MathF.SinCos(Between(0, MathF.Tau));
        var r = MathF.Sqrt(1 - z * z);
        return new Vector3(r * c, r * s, z);
    }

    public static Vector3 InsideSphere() => OnSphere() * MathF.Cbrt(Value);
}
