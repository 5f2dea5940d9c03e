/// <summary>A slow figure in the air: one swing across and one up and down, each in its own time.</summary>
internal struct Sway(Vector2 radius, Vector2 degreesPerSecond)
{
    private float m_wanderPhaseX = Util.RandAngleDegrees(), m_wanderPhaseY = Util.RandAngleDegrees();

    /// <summary>How far from its centre the figure is in this frame; then it goes on.</summary>
    public Vector3 Next()
    {
        var swing = new Vector2(MathF.Sin(m_wanderPhaseX * Maths.ToRadians), MathF.Sin(m_wanderPhaseY * Maths.ToRadians));
        m_wanderPhaseX = Util.FixAngleDegrees(m_wanderPhaseX + degreesPerSecond.X * Clock.Delta);
        m_wanderPhaseY = Util.FixAngleDegrees(m_wanderPhaseY + degreesPerSecond.Y * Clock.Delta);
        return (swing * radius).XY0();
    }
}
