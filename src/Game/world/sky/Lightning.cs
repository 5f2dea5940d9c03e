/// <summary>A bolt that jitters between two objects and grows side branches. It hurts nobody.</summary>
public sealed class Lightning : Component
{
    private const float FallbackStep = 0.1f, BranchReach = 4;

    [Stored] public LineView m_line = null!;

    /// <summary>Distance of the bolt's points, and how far they stray sideways.</summary>
    [Stored] public float m_step = 0.2f, m_amplitude = 0.15f;
    [Stored] public float m_startW = 0.2f, m_endW = 0.1f;

    /// <summary>At most so many seconds pass until it is drawn anew.</summary>
    [Stored] public float m_vibrato = 0.1f;
    [Stored] public bool m_createLightningChild = true;
    [Stored] public float m_childProbability = 0.25f;
    [Stored, Optional("until its owner aims it")] public Thing? m_startPosition, m_endPosition;

    /// <summary>
    /// A fixed stock, made in FirstFrame and used again at each redraw, so that no objects are
    /// created while the bolt flickers.
    /// </summary>
    private readonly List<LineView> m_childrenLightnings = [];
    /// <summary>
    /// How many branches are in use, and so also the index of the next free one. HideBranches
    /// counts it back to 0.
    /// </summary>
    private int m_currentLightningChild;
    private float m_currentTime, m_maxDistance;

    /// <summary>
    /// Step is a divisor in FirstFrame and Redraw, so a stored 0 is replaced.
    /// </summary>
    private float Step => m_step == 0 ? FallbackStep : m_step;

    public void SetStartTransform(Thing start) => m_startPosition = start;
    public void SetTarget(Thing target) => m_endPosition = target;
    /// <summary>
    /// Counts only if called before FirstFrame, where the stock is sized, and is overwritten there
    /// if both ends are already alive.
    /// </summary>
    public void SetMaxDistance(float distance) => m_maxDistance = distance;

    protected override void FirstFrame()
    {
        if (!m_createLightningChild) return;
        if (m_startPosition.Alive() && m_endPosition.Alive()) m_maxDistance = Vector3.Distance(m_startPosition.Position, m_endPosition.Position);
        // One branch for each step of the distance: 3 units at a step of 0.2 make 15. If the
        // distance is still 0 the stock is empty and the bolt stays without branches.
        for (var i = 0; i < MathF.Ceiling(m_maxDistance / Step); i++)
        {
            var branch = new Thing("ChildLightning" + i, Thing).Add<LineView>();
            branch.Material = m_line.Material;
            branch.StartColour = m_line.StartColour;
            branch.EndColour = m_line.EndColour;
            branch.SetWidth(m_endW / 2);
            branch.Visible = false;
            m_childrenLightnings.Add(branch);
        }
    }

    /// <summary>
    /// Without points the old bolt does not flash up at its former place before the next redraw.
    /// </summary>
    protected override void SwitchedOn() => (m_line.Visible, m_line.PointCount) = (true, 0);

    protected override void SwitchedOff()
    {
        m_line.Visible = false;
        HideBranches();
    }

    protected override void Removed() { foreach (var branch in m_childrenLightnings) if (branch.Alive()) branch.Thing.Remove(); }

    protected override void PhysicsStep()
    {
        // While an end is missing, nothing is redrawn and the countdown stands still.
        if (App.paused || !m_startPosition.Alive() || !m_endPosition.Alive()) return;
        m_currentTime -= Clock.Delta;
        if (m_currentTime > 0) return;
        Redraw(m_startPosition.Position, m_endPosition.Position);
        m_currentTime = Dice.Between(0, m_vibrato);
    }

    /// <summary>Each flash has its own; those of the last one would hang in the air.</summary>
    private void HideBranches()
    {
        while (m_currentLightningChild > 0) m_childrenLightnings[--m_currentLightningChild].Visible = false;
    }

    private void Redraw(Vector3 start, Vector3 end)
    {
        HideBranches();
        // Two points are the least, since both ends are written below. A distance of 1 at a step
        // of 0.2 gives 5 points: the inner ones lie at 0.2, 0.4 and 0.6, and the last is the end
        // itself.
        var count = Math.Max(2, (int)MathF.Ceiling(Vector3.Distance(start, end) / Step));
        var step = (end - start).Unit() * Step;
        m_line.PointCount = count;
        m_line.StartWidth = m_startW;
        m_line.EndWidth = m_endW;
        (m_line[0], m_line[count - 1]) = (start, end);
        for (var i = 1; i < count - 1; i++)
        {
            // The product is taken part by part and Side has no Z, so the bolt strays within the
            // XY plane. A level bolt has the side (0, -1, 0) or (0, 1, 0) and moves only up and
            // down.
            m_line[i] = start + step * i + Side(step) * new Vector3(Stray(m_amplitude), Stray(m_amplitude), Stray(m_amplitude));
            // Once the stock is used up, the remaining points get no branch. Branches point the
            // way the bolt runs along X.
            if (m_currentLightningChild < m_childrenLightnings.Count && Dice.Chance(m_childProbability)) Branch(m_line[i], end.X < start.X);
        }
    }

    private void Branch(Vector3 from, bool leftwards)
    {
        var (reach, half) = (BranchReach * m_amplitude, m_amplitude / 2);
        // With an amplitude of 0.15 the reach is 0.6: that far along X, and up to that far in Y
        // and Z.
        var target = from + new Vector3(leftwards ? -reach : reach, Stray(reach), Stray(reach));
        var step = (target - from).Unit() * Step;
        var line = m_childrenLightnings[m_currentLightningChild++];
        line.Visible = true;
        line.PointCount = Dice.Int(3, 7);
        // Starts as wide as the bolt's end and tapers to half of that.
        line.StartWidth = m_endW;
        line.EndWidth = m_endW / 2;
        (line[0], line[line.PointCount - 1]) = (from, target);
        for (var i = 1; i < line.PointCount - 1; i++)
        {
            // The middle range is lopsided, from -0.075 to 0.15 at the stored amplitude. As Side
            // points down for a branch to the right and up for one to the left, the first sags on
            // average and the second rises.
            line[i] = from + step * i + Side(step) * new Vector3(Stray(half), Dice.Between(-half, m_amplitude), Stray(half));
        }
    }

    private static Vector3 Side(Vector3 step) => Vector3.Cross(step, Vector3.UnitZ).Unit();
    private static float Stray(float most) => Dice.Between(-most, most);
}
