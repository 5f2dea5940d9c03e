using Jitter2.Dynamics.Constraints;

namespace SharkTide.Engine;

/// <summary>Hangs the body of its object on another body, or on a point of the world, so that it swings about one axis.</summary>
public sealed class Hinge : Component
{
    private HingeJoint? joint;
    private Body? heldBody, heldOther;

    /// <summary>The body it hangs on; none: the place in the world where it is when the hinge takes hold.</summary>
    [Stored] public Body? Other;

    /// <summary>The pivot, in this object's own space.</summary>
    [Stored] public Vector3 Anchor;

    /// <summary>The direction it turns about, in this object's own space.</summary>
    [Stored] public Vector3 Axis = Vector3.UnitZ;

    protected internal override void SwitchedOn() => Physics.Add(this);

    protected internal override void SwitchedOff()
    {
        Physics.Take(this);
        LetGo();
    }

    /// <summary>Takes hold as soon as both bodies take part, and again after one of them was away.</summary>
    internal void BeforeStep()
    {
        var own = Thing.Get<Body>().OrNone();
        var other = Other.OrNone();
        if (joint != null && own == heldBody && other == heldOther && own?.rigid == joint.Body1
            && (other?.rigid ?? Physics.Solver.NullBody) == joint.Body2) return;
        LetGo();
        // A hinge whose other body was removed lets its own fall instead of nailing it to the world.
        if (own?.rigid == null || Other != null && other?.rigid == null) return;
        (heldBody, heldOther) = (own, other);
        joint = new HingeJoint(Physics.Solver, own.rigid, other?.rigid ?? Physics.Solver.NullBody,
            Thing.PointToWorld(Anchor), Thing.DirectionToWorld(Axis == Vector3.Zero ? Vector3.UnitZ : Axis));
    }

    private void LetGo()
    {
        if (joint == null) return;
        if (joint.HingeAngle.IsValid) Physics.Solver.Remove(joint.HingeAngle);
        if (joint.BallSocket.IsValid) Physics.Solver.Remove(joint.BallSocket);
        joint = null;
        heldBody = heldOther = null;
    }
}
