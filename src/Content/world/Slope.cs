namespace SharkTide.Content.world;

/// <summary>How the land goes on behind one point of its edge, away from the plane of play.</summary>
internal readonly struct Slope
{
    /// <summary>Islands end so far behind the play, caves so far, and where one is a hall it ends there.</summary>
    private const float IslandDepth = 27;
    public const float CaveDepth = 13, HallDepth = 20;

    /// <summary>Behind an island its ground falls by no more than this, nor by more than it is thick.</summary>
    private const float MostDrop = 14;

    /// <summary>At its far end an island is thinner by so much on every side. Its heart is sought in such steps.</summary>
    private const float MostThinned = 6, Step = 0.5f;

    /// <summary>The underside of an island draws back behind its cut face by this share of the way to its heart, so far behind the play.</summary>
    private const float MostHidden = 0.85f, HiddenFrom = 12;

    /// <summary>From here on it is lost in the haze, and here all of it.</summary>
    private const float LostFrom = 2, Lost = 16;

    /// <summary>The same for a cave: one looks into it as into a hall without an end. What stands on its floor must be seen to stand there.</summary>
    private const float HallLostFrom = 2.5f, HallLost = 9.5f, FloorLostLater = 4.5f, RoofLostLater = 1.5f;

    /// <summary>Towards its mouth a hall is lost so much further back. Lost by half, its walls would end in sharp lines before the water.</summary>
    private const float LostLaterAtMouth = 12;

    /// <summary>A dent in a cliff is no hall, though there may be one behind it: lost in the haze it would be a hole in the rock.</summary>
    private const float CliffAside = 0.4f, Inside = 0.9f;

    /// <summary>So far behind the play only the wide shape of an edge decides where sand lies.</summary>
    private const float StepEnds = 3;

    /// <summary>Seen from above an island is round: over so long a way from its tip it becomes as deep as it is, or its end would spread behind the cut face like a cloth.</summary>
    private const float RoundTip = 40, LeastDepth = 0.08f;

    /// <summary>Behind the island its beach ends below the surface.</summary>
    private const float EndOfBeach = -4;

    private const int MostSteps = 30;

    private const float WidthOfMouth = 14;

    /// <summary>Both sides of a cave meet, and go on a little behind each other.</summary>
    private const float Overlap = 1.6f, OverlapOfHall = 2.1f, Crease = 0.55f;

    /// <summary>At its mouth they lie in the light, and their ends would be hard edges before each other.</summary>
    private const float CreasedSooner = 4;

    /// <summary>Where a cave is this much of one it closes like the rest, or one would look past the lip of its mouth, which goes straight back.</summary>
    private const float LipOfMouth = 0.4f;

    private static readonly Colour hollowRock = Colour.Hex("A6A6DE"), hollowMoss = Colour.Hex("80C8C0");

    private readonly Land land;
    private readonly Vector2 edge, away, heart;
    private readonly float cave, hall, depthOfCave, closes, room, top, thickness, thinned, round = 1;

    /// <summary>How near the mouth of a cave is. There the floor breaks off: with sand on it, it would be a torn sheet.</summary>
    private readonly float mouth;
    private readonly bool isIsland;

    public Slope(Land land, Vector2 edge)
    {
        this.land = land;
        this.edge = edge;
        away = land.AwayAt(edge);
        isIsland = land.IsIsland(edge);
        cave = isIsland ? 0 : Maths.Between(0.5f, 6, land.Buried(edge));
        if (!isIsland && cave < 1) mouth = NearMouth(land, edge.X);
        if (cave > 0) hall = cave * land.HallAt(edge);
        depthOfCave = float.Lerp(CaveDepth, HallDepth, hall);
        closes = cave > 0 ? Maths.Between(0, LipOfMouth, cave) * land.CaveWidth(edge) * float.Lerp(Overlap, OverlapOfHall, hall) : 0;
        room = RoomToClose(land, edge, away, closes);
        top = Maths.SmoothStep(0, 1, Maths.Between(-0.1f, 0.5f, away.Y));
        // A bump in the underside of an island is no beach.
        if (isIsland) top *= Maths.Between(-13, -7, edge.Y);
        while (isIsland && thickness < MostDrop && land.OpenAt(edge - new Vector2(0, thickness + 1)) < 0) thickness++;
        if (isIsland) (heart, thinned) = HeartBelow(land, edge);
        if (isIsland) round = RoundAt(land.FromTip(edge) / RoundTip);
    }

    private static float RoundAt(float share) => MathF.Max(LeastDepth, MathF.Sqrt(1 - MathF.Pow(1 - Math.Clamp(share, 0, 1), 2)));

    private static float NearMouth(Land land, float x)
    {
        for (var far = 0f; far < WidthOfMouth; far += 2)
        {
            var buried = MathF.Max(land.Buried(land.FloorEdge(x - far)), land.Buried(land.FloorEdge(x + far)));
            if (buried > 1) return Maths.Between(WidthOfMouth, 0.4f * WidthOfMouth, far);
        }
        return 0;
    }

    /// <summary>At its mouth a cave closes no further than up to the ground beside it, or its wall would stand in the open water like a sail.</summary>
    private static float RoomToClose(Land land, Vector2 edge, Vector2 away, float most)
    {
        for (var far = 0f; far < most; far += Step) if (land.Buried(edge + away * far) < Step) return far;
        return most;
    }

    /// <summary>Goes straight into the land; from a thin tip on along its middle, so that both of its sides draw back together.</summary>
    private static (Vector2 At, float Depth) HeartBelow(Land land, Vector2 edge)
    {
        var (at, first) = (edge, land.Buried(edge));
        var depth = first;
        for (var i = 0; i < MostSteps && depth - first < MostThinned; i++)
        {
            var (aside, up) = (new Vector2(Step, 0), new Vector2(0, Step));
            at += Step * new Vector2(land.Buried(at + aside) - land.Buried(at - aside), land.Buried(at + up) - land.Buried(at - up)).Unit();
            depth = land.Buried(at);
        }
        return (at, depth - first);
    }

    public Vector3 Point(float z)
    {
        if (z <= 0) return edge.XY0();
        return isIsland ? OnIsland(z) : OnFloor(z);
    }

    private float Bumps(float z, float size) =>
        (Roughness.At(edge.X * 0.16f + edge.Y * 0.11f, z * 0.17f + 9) - 0.5f) * size * Math.Min(1, z / 5);

    private Vector3 OnFloor(float z)
    {
        // Caves close behind the play like the inside of a shell.
        var depth = float.Lerp(z, MathF.Min(z, depthOfCave), cave);
        var hollow = depth / depthOfCave;
        var closing = MathF.Min(room, closes * hollow * hollow);
        var open = (1 - cave) * (z * 0.055f + Bumps(z, 2.2f) + Bumps(z * 2.7f, 0.7f) + Far(z));
        return new Vector3(edge + away * (closing + open * 0.5f) + new Vector2(0, open * 0.5f * (1 + top)), depth);
    }

    /// <summary>Further back the ground loses the small ups and downs of the edge.</summary>
    private float Far(float z) => top * MathF.Min(1, z / 42) * 0.6f * Math.Clamp(land.WideFloor(edge.X) - edge.Y, -9, 9);

    private Vector3 OnIsland(float z)
    {
        var share = z / IslandDepth;
        // Beaches rise to dunes and fall behind them; the underside grows narrower.
        var dunes = Maths.Between(-7, 3, edge.Y) * (2.6f + Bumps(z, 3.5f)) * MathF.Sin(MathF.Min(1, share) * 2.4f);
        // Behind the island the beach goes down into the water, no lower than the rock below it.
        var end = -MathF.Min(thickness, MathF.Max(0, (edge.Y - EndOfBeach) * 1.4f)) * MathF.Max(0, share - 0.85f);
        // Its underside draws back behind the cut face: from below it would be a dark slab.
        var hidden = MostHidden * Maths.SmoothStep(0, 1, z / HiddenFrom);
        var thin = float.Lerp(hidden, z / Shore.Depths[^1] * (z / Shore.Depths[^1]), top);
        var at = Vector2.Lerp(edge, heart, thin) + new Vector2(0, (thin * thinned + dunes * round + end) * top + Bumps(z * 2, 0.5f));
        return new Vector3(at, round * float.Lerp(MathF.Min(z, Lost), z, top * Maths.Between(-5, 0, edge.Y)));
    }

    /// <summary>How much of the ground is lost in the haze: the underside of an island has no other end.</summary>
    public float LostAt(float z)
    {
        if (!isIsland)
        {
            if (hall == 0) return 0;
            var later = float.Lerp(RoofLostLater * Maths.Between(0, -0.5f, away.Y), FloorLostLater, Maths.Between(0.4f, 0.85f, away.Y));
            return Maths.SmoothStep(0, 1, Maths.Between(HallLostFrom, HallLost, z - later - LostLaterAtMouth * (1 - hall)))
                * Maths.SmoothStep(0, 1, Maths.Between(CliffAside, Inside, cave));
        }
        return (1 - top) * Maths.SmoothStep(0, 1, Maths.Between(LostFrom, Lost, z));
    }

    /// <summary>How much of the next hall one sees through what is lost of a cave.</summary>
    public float NextHallAt(float z) => isIsland ? 0 : hall * LostAt(z);

    /// <summary>How little sand is left beside the mouth of a cave. It ends in bays: as wide all the way back, bare rock would be a rug on the slope.</summary>
    private float BrokenOff(float z) =>
        Maths.SmoothStep(0, 1, Maths.Between(0.3f, 1.1f, mouth + 0.6f * (Roughness.At(edge.X * 0.2f + 7, z * 0.23f) - 0.5f)));

    /// <summary>Colour of the ground: sand where it is level, rock where it is steep or where no sun comes. Alpha: how much
    /// sun.</summary>
    /// <param name="z">So far behind the play.</param>
    /// <param name="wide">How much the wide shape of the edge is a floor. Sand on a single step of a wall would be a torn sheet that is stuck in it.</param>
    public Colour ToneAt(float z, float wide)
    {
        var (sand, rock) = land.Map.ToneAt(edge.X);
        var level = float.Lerp(MathF.Min(away.Y, wide), wide, Maths.Between(0, StepEnds, z));
        var shade = cave * Math.Min(1, z / 3 + 0.4f);
        var tone = Colour.Lerp(rock, sand, Maths.Between(0.35f, 0.7f, level) * (isIsland ? top : 1 - shade));
        // Without sun a large slope is nothing but mud: there moss and violet stone give it colour, and some light still plays on it.
        var moss = Maths.SmoothStep(0, 1, Maths.Between(0.42f, 0.62f, Roughness.At(edge.X * 0.11f + 3, edge.Y * 0.13f + z * 0.21f)));
        var grown = isIsland ? 0.5f * Maths.Between(0.3f, -0.2f, away.Y) : shade * 0.9f;
        tone = Colour.Lerp(tone, Colour.Lerp(hollowRock, hollowMoss, moss), grown);
        // Floor and roof are lit unlike each other: where they meet, both lie in the dark.
        var crease = Crease * MathF.Min(1, CreasedSooner * cave) * Maths.Between(4, depthOfCave, z);
        return (tone * (1 - crease)) with { A = (1 - shade * 0.7f) * (1 - 0.45f * BrokenOff(z) * MathF.Min(1, z / 3)) };
    }
}
