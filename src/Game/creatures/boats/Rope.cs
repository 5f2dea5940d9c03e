/// <summary>A line of straight pieces that hangs between two points.</summary>
public abstract class Rope : Component
{
    /// <summary>
    /// Has to be at least 1, because the first slot is filled whatever the number.
    /// </summary>
    [Stored] public int m_numSegments = 8;
    [Stored] public float m_lineThickness = 0.05f, m_sagDistanceMin, m_sagDistanceMax = 6;

    private LineCube[] m_lines = [];

    /// <summary>From 0, as taut as it gets, to 1.</summary>
    public float sagFactor { get; set; }

    /// <summary>
    /// Uses the one piece that already lies below this object as the first and as the pattern for
    /// the rest. Until this has run there are no pieces, and hanging the rope draws nothing.
    /// </summary>
    protected void MakeSegments()
    {
        m_lines = new LineCube[m_numSegments];
        m_lines[0] = Thing.GetBelow<LineCube>()!;
        for (var i = 1; i < m_numSegments; i++) m_lines[i] = Templates.Make(m_lines[0].Thing, under: Thing).Get<LineCube>()!;
    }

    protected void Hang(Vector3 from, Vector3 to)
    {
        var (start, sag) = (from, Maths.Lerp(m_sagDistanceMin, m_sagDistanceMax, sagFactor));
        for (var i = 1; i <= m_lines.Length; i++)
        {
            // Half a sine wave gives the sag. Of 8 pieces the fourth ends at share 0.5, where the
            // sine is 1 and the sag is full. The last piece takes the end point itself, so no
            // rounding leaves a gap.
            var share = i / (float)m_lines.Length;
            var end = i == m_lines.Length ? to : Maths.Lerp(from, to,
                share) - Vector3.UnitY * (sag * MathF.Sin(share * MathF.PI));
            m_lines[i - 1].Set(start, end, m_lineThickness);
            start = end;
        }
    }
}
