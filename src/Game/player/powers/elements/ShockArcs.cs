namespace ZELK;

/// <summary>Shows how far a shock reaches: a crackling ring, and bolts from the body out to it. Lines come in pairs, halo and core.</summary>
public sealed class ShockArcs : Component
{
    private const int BoltPoints = 13, RingPoints = 90;
    private const float Jag = 0.045f, RingJag = 0.006f, Flickers = 15, InnerEnd = 0.25f, Shortest = 0.55f;

    [Stored] public ShockAbility m_shock = null!;

    /// <summary>The first pair is the ring.</summary>
    [Stored] public LineView[] m_lines = [];

    protected override void AfterFrame()
    {
        var isOn = m_shock.Alive() && m_shock.IsCurrentlyShocking();
        foreach (var line in m_lines) line.Visible = isOn;
        if (!isOn) return;
        var (radius, flicker) = (m_shock.GetShockRadius() / Thing.Scale.X, (int)(Clock.Now * Flickers));
        // They stay in the plane of play while the shark turns round.
        Thing.Rotation = Quaternion.Identity;
        for (var i = 0; i < m_lines.Length; i++)
        {
            var seed = flicker * 997 + i / 2 * 101;
            if (i < 2) DrawRing(m_lines[i], radius, seed);
            else DrawBolt(m_lines[i], radius, (i / 2 + 0.45f * Noise(seed)) / (m_lines.Length / 2 - 1) * MathF.Tau, seed);
        }
    }

    private static void DrawRing(LineView line, float radius, int seed)
    {
        line.PointCount = RingPoints;
        // It trembles in waves: from corner to corner it would be a crooked polygon.
        var turn = MathF.PI * Noise(seed);
        for (var i = 0; i < RingPoints; i++)
        {
            var angle = i * MathF.Tau / RingPoints;
            line[i] = Way(angle) * radius * (1 + RingJag * MathF.Sin(5 * angle + turn) * MathF.Sin(8 * angle - turn));
        }
    }

    private static void DrawBolt(LineView line, float radius, float angle, int seed)
    {
        line.PointCount = BoltPoints;
        var reach = Maths.Lerp(Shortest, 1, 0.5f + 0.5f * Noise(seed - 1));
        for (var i = 0; i < BoltPoints; i++)
        {
            var along = Way(angle) * Maths.Lerp(InnerEnd, reach, i / (BoltPoints - 1f));
            line[i] = (along + Way(angle + MathF.PI / 2) * Jag * Noise(seed + i + 1)) * radius;
        }
    }

    private static Vector3 Way(float angle) => new(MathF.Cos(angle), MathF.Sin(angle), 0);

    /// <summary>From -1 to 1. A look must not use up the game's dice.</summary>
    private static float Noise(int seed)
    {
        var bits = (uint)seed * 2654435761u;
        return ((bits ^ bits >> 15) * 2246822519u >> 16) / 32768f - 1;
    }
}
