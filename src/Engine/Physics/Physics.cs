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
    private static readonly List<Hinge> hinges = [];
    private static readonly List<ConstantForce> forces = [];
    private static bool bodiesAreSorted = true;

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
    internal static void Add(Hinge hinge) => hinges.Add(hinge);
    internal static void Take(Hinge hinge) => hinges.Remove(hinge);
    internal static void Add(ConstantForce force) => forces.Add(force);
    internal static void Take(ConstantForce force) => forces.Remove(force);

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
        foreach (var body in bodies) body.SeeWhoMoved();
        foreach (var body in bodies) body.Show(1);
        foreach (var body in bodies) body.Remember();
    }

    internal static void Step()
    {
        SortBodies();
        foreach (var body in bodies) body.SeeWhoMoved();
        Refresh();
        foreach (var force in forces) force.Thing.body?.AddForce(force.Force);
        foreach (var body in bodies) body.BeforeStep();
        foreach (var hinge in hinges) hinge.BeforeStep();
        FindPairs();
        Solver.Step(Clock.StepSeconds, false);
        foreach (var body in bodies) body.AfterStep();
        foreach (var body in bodies) body.Show(1);
        foreach (var body in bodies) body.Remember();
        TellPairs();
    }

    /// <summary>
    /// After the steps of a frame: objects stand where their bodies are at the frame's own time, which lies between the
    /// last two steps. Without this they would jerk, because a frame has one step or two.
    /// </summary>
    internal static void EndFrame(float share)
    {
        SortBodies();
        foreach (var body in bodies) body.SeeWhoMoved();
        foreach (var body in bodies) body.Show(share);
        foreach (var body in bodies) body.Remember();
    }

    internal static void Reset()
    {
        bodies.Clear();
        hinges.Clear();
        forces.Clear();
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
