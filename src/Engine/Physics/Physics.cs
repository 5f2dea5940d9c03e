using Solving = Jitter2.World;

namespace SharkTide.Engine;

/// <summary>
/// Bodies, contacts and queries. A step finds what touches, lets the solver push it apart and move the bodies, and then
/// tells those concerned.
/// </summary>
public static partial class Physics
{
    private static Solving? solver;
    private static readonly List<Body> bodies = [];
    private static readonly int[] meets = new int[32];
    private static bool bodiesAreSorted = true;

    static Physics() => ResetLayers();

    public static Vector3 Gravity { get; set; } = new(0, -9.81f, 0);

    internal static Solving Solver => solver ??= new Solving
    {
        AllowDeactivation = false, Gravity = default, CcdRelaxationFactor = 1, SolverIterations = (8, 4),
    };

    internal static void Add(Body body)
    {
        bodies.Add(body);
        bodiesAreSorted = false;
    }

    internal static void Take(Body body) => bodies.Remove(body);

    /// <summary>Bodies below others come after them, because they are carried along.</summary>
    internal static void DepthChanged() => bodiesAreSorted = false;

    private static void SortBodies()
    {
        if (bodiesAreSorted) return;
        bodiesAreSorted = true;
        foreach (var body in bodies) body.MeasureDepth();
        bodies.Sort(static (a, b) => a.depth != b.depth ? a.depth.CompareTo(b.depth) : a.Id.CompareTo(b.Id));
    }

    /// <summary>Before the physics hooks of a step: objects stand where their bodies are, not between two steps.</summary>
    internal static void BeginStep()
    {
        SortBodies();
        for (var i = 0; i < bodies.Count; i++) bodies[i].SeeWhoMoved();
        for (var i = 0; i < bodies.Count; i++) bodies[i].Show(1);
        for (var i = 0; i < bodies.Count; i++) bodies[i].Remember();
    }

    internal static void Step()
    {
        SortBodies();
        for (var i = 0; i < bodies.Count; i++) bodies[i].SeeWhoMoved();
        Refresh();
        for (var i = 0; i < bodies.Count; i++) bodies[i].BeforeStep();
        FindPairs();
        Solver.Step(Clock.StepSeconds, false);
        for (var i = 0; i < bodies.Count; i++) bodies[i].AfterStep();
        for (var i = 0; i < bodies.Count; i++) bodies[i].Show(1);
        for (var i = 0; i < bodies.Count; i++) bodies[i].Remember();
        TellPairs();
    }

    /// <summary>
    /// After the steps of a frame: objects stand where their bodies are at the frame's own time, which lies between the
    /// last two steps. Without this they would jerk, because a frame has one step or two.
    /// </summary>
    internal static void EndFrame(float share)
    {
        SortBodies();
        for (var i = 0; i < bodies.Count; i++) bodies[i].SeeWhoMoved();
        for (var i = 0; i < bodies.Count; i++) bodies[i].Show(share);
        for (var i = 0; i < bodies.Count; i++) bodies[i].Remember();
    }

    internal static void Reset()
    {
        bodies.Clear();
        changed.Clear();
        slim.Clear();
        wide.Clear();
        ForgetPairs();
        solver?.Dispose();
        solver = null;
        Gravity = new Vector3(0, -9.81f, 0);
        ResetLayers();
    }
}
