namespace SharkTide.Content.world;

/// <summary>The hills of the sea floor far behind the play, at one place along it.</summary>
public readonly struct FarGround
{
    /// <summary>It comes out from under the mantles before it.</summary>
    public const float Begins = 37;

    /// <summary>The foot of the apron before that.</summary>
    public const float Foot = Begins - 1;

    /// <summary>From here on it follows only itself.</summary>
    private const float IsFree = 64;

    /// <summary>An apron closes the gap to the mantles. Behind the mouth of a cave, where there are none, a bank stands before it.</summary>
    private const float Apron = 14;

    private const float Shallowest = -7, Crown = 12;

    /// <summary>The first corner behind the end of the mantles lies no further below that, or one would see them end in a ruled line.</summary>
    private const float BehindMantles = 43, BelowMantles = 0.25f;

    /// <summary>It has its corners so many metres apart, and at these depths.</summary>
    public const int Step = 6;
    public static readonly float[] Depths = [Foot, Begins, BehindMantles, 52, 64, 80, 100, 128];

    /// <summary>A floor so deep inside the rock lies in the mouth of a cave. The hills go on past that, from both its sides.</summary>
    private const float InMouth = 2, BesideMouth = 4, WidestMouth = 40;

    /// <summary>Its wide slope is taken over so much to either side. From the play one mostly sees it from so far above.</summary>
    private const float WideSlope = 16, AboveIt = 20;

    /// <summary>Land that rises by so much from one of its corners to the next.</summary>
    private const float Cliff = 9;

    private readonly Land land;
    private readonly float near;
    private readonly bool isInMouth;

    public readonly float X;

    public FarGround(Land land, float x)
    {
        (this.land, X) = (land, x);
        isInMouth = IsMouth(land, x);
        var left = MouthNear(land, x);
        var right = left;
        while (x - left < WidestMouth && IsMouth(land, left)) left--;
        while (right - x < WidestMouth && IsMouth(land, right)) right++;
        near = (left == right
            ? HeightAt(land, x)
            : float.Lerp(HeightAt(land, left - BesideMouth), HeightAt(land, right + BesideMouth),
                Maths.Between(left - BesideMouth, right + BesideMouth, x))) - 0.8f;
    }

    /// <summary>
    /// Beside a mouth the mantles fall away: if the hills followed them there, they would begin with a step as high as a wall. An edge of the world is none.
    /// </summary>
    private static float MouthNear(Land land, float x)
    {
        if (IsMouth(land, x)) return x;
        for (var away = 1; away < BesideMouth; away++)
            foreach (var at in (ReadOnlySpan<float>)[x - away, x + away]) if (IsMouth(land, at) && land.FloorEdge(at).Y > land.Bottom) return at;
        return x;
    }

    public static bool IsMouth(Land land, float x) => land.Buried(land.FloorEdge(x)) > InMouth;

    private static float HeightAt(Land land, float x) => Shore.Of(land).Behind(FootAt(land, x), Begins).Y;

    /// <summary>The edge from which it goes on. Beside a cliff that is its foot: risen halfway up, the ground would stand before the cliff as a thin flap.</summary>
    private static Vector2 FootAt(Land land, float x)
    {
        var (at, left, right) = (land.FloorEdge(x), land.FloorEdge(x - Step), land.FloorEdge(x + Step));
        var low = left.Y < right.Y ? left : right;
        return at.Y - low.Y > Cliff && !IsMouth(land, low.X) ? low : at;
    }

    /// <summary>The ground as it is seen: flat between its corners. What stood on the smooth shape of a hill would hang above its hollows.</summary>
    public static Vector3 Seen(Land land, float x, float z)
    {
        var column = MathF.Floor((x - land.Left) / Step);
        var row = 1;
        while (row < Depths.Length - 2 && Depths[row + 1] < z) row++;
        var (near, far) = (Depths[row], Depths[row + 1]);
        var (left, right) = (new FarGround(land, land.Left + column * Step), new FarGround(land, land.Left + (column + 1) * Step));
        var (aside, back) = ((x - land.Left) / Step - column, Maths.Between(near, far, z));
        // Each square is cut in two from its near left corner.
        var (low, high) = (left.Corner(near).Y, right.Corner(far).Y);
        var corner = aside > back ? right.Corner(near).Y : left.Corner(far).Y;
        return new Vector3(x, aside > back ? low + aside * (corner - low) + back * (high - corner) : low + back * (corner - low) + aside * (high - corner), z);
    }

    /// <summary>The nearer it comes to the surface, the slower it rises: cut off at one height it would be a table.</summary>
    private float Rounded(float height)
    {
        var over = height - (Shallowest - Crown);
        if (over <= 0) return height;
        var high = Crown * (1 - MathF.Exp(-over / Crown));
        return Shallowest - Crown + high * (0.7f + 0.3f * Roughness.At(X * 0.06f, 7));
    }

    /// <summary>How its pattern goes on into the depth: towards an eye that lies above its wide shape, or in front of that where it is a cliff.</summary>
    public Vector2 ToEye
    {
        get
        {
            var rises = land.WideFloor(X + WideSlope) - land.WideFloor(X - WideSlope);
            return AboveIt * new Vector2(-rises, 2 * WideSlope).Unit();
        }
    }

    /// <summary>The same where it is seen to have a corner.</summary>
    public Vector3 Corner(float z)
    {
        var at = Point(z);
        if (z != BehindMantles || isInMouth) return at;
        return at with { Y = MathF.Max(at.Y, Shore.Of(land).Behind(FootAt(land, X), Shore.Depths[^1]).Y - BelowMantles) };
    }

    public Vector3 Point(float z)
    {
        var hills = (Roughness.At(X * 0.021f, z * 0.036f) - 0.42f) * z * 0.3f + (Roughness.At(X * 0.12f, z * 0.13f) - 0.5f) * 3;
        var height = land.WideFloor(X, 24 + z * 0.5f) + z * 0.06f + hills;
        height = float.Lerp(near, height, Maths.SmoothStep(0, 1, Maths.Between(Begins, IsFree, z)));
        var down = MathF.Max(Begins - z, 0);
        return new Vector3(X, Rounded(height) - down * Apron, z);
    }
}
