using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace SharkTide.Engine;

/// <summary>How a body keeps in step with its object and with the solver.</summary>
public sealed partial class Body
{
    internal RigidBody? rigid;
    private int startFrame;

    // Where the object's origin is after this step and was after the one before.
    private Vector3 at, atBefore, balance, offset;
    private Quaternion turn, turnBefore;

    // What the object was last given; anything else there was done by hand.
    private Vector3 shownAt;
    private Quaternion shownTurn;
    private int shownStamp;
    private bool isPoseNew;

    /// <summary>It takes part in steps: not before its object had its first per-frame hooks.</summary>
    internal bool HasJoined => rigid != null;

    /// <summary>Where its weight was before the last step.</summary>
    internal Vector3 MiddleBefore => atBefore + Vector3.Transform(offset, turnBefore);

    private bool IsCarried => isKinematic || rigid == null;

    internal void MeasureDepth()
    {
        depth = 0;
        for (var t = Thing.parent; t != null; t = t.parent) depth++;
    }

    /// <summary>The body will begin from wherever its object is.</summary>
    private void ForgetPose()
    {
        if (Thing != null) shownStamp = Thing.PoseStamp - 1;
        (shownAt, shownTurn) = (new Vector3(float.NaN), default);
    }

    /// <summary>Takes over a pose that somebody gave the object since it was last shown.</summary>
    internal void SeeWhoMoved()
    {
        if (Thing.PoseStamp == shownStamp) return;
        Vector3 position = Thing.Position;
        var rotation = Thing.Rotation;
        if (!position.IsFinite() || !float.IsFinite(rotation.LengthSquared())) return;
        // Only the part that changed: who just turns an object must not pull it back to where it was drawn.
        if (position != shownAt) { at = atBefore = shownAt = position; isPoseNew = true; }
        if (rotation != shownTurn) { turn = turnBefore = shownTurn = rotation; isPoseNew = true; }
        shownStamp = Thing.PoseStamp;
    }

    /// <summary>Puts the object between the last two steps; 1 is where the body is now.</summary>
    internal void Show(float share)
    {
        if (IsCarried || at == atBefore && turn == turnBefore && Thing.PoseStamp == shownStamp) return;
        Thing.Position = share >= 1 || at == atBefore ? at : Vector3.Lerp(atBefore, at, share);
        if (turn != shownTurn || turn != turnBefore)
        {
            Thing.Rotation = share >= 1 || turn == turnBefore ? turn : Quaternion.Slerp(turnBefore, turn, share);
        }
    }

    /// <summary>Once all bodies are shown: parents may have carried this one along.</summary>
    internal void Remember()
    {
        if (Thing.PoseStamp == shownStamp) return;
        shownStamp = Thing.PoseStamp;
        shownAt = Thing.Position;
        shownTurn = Thing.Rotation;
        if (!IsCarried) return;
        at = atBefore = shownAt;
        turn = turnBefore = shownTurn;
        isPoseNew = true;
    }

    internal void BeforeStep()
    {
        if (rigid == null)
        {
            if (!HasStarted || Clock.FrameCount <= startFrame) return;
            rigid = Physics.Solver.CreateRigidBody();
            rigid.AffectedByGravity = false;
            rigid.Damping = (0, 0);
            massIsOld = isPoseNew = true;
        }
        var type = isKinematic ? MotionType.Kinematic : MotionType.Dynamic;
        if (rigid.MotionType != type) rigid.MotionType = type;
        var allowed = (MotionAxes)(~(int)FreezePosition & 7 | (~(int)FreezeRotation & 7) << 3);
        if (rigid.AllowedMotion != allowed) rigid.AllowedMotion = allowed;
        if (massIsOld) Weigh();
        ref var data = ref rigid.Data;
        if (isPoseNew)
        {
            isPoseNew = false;
            data.Orientation = turn;
            rigid.Position = at + Vector3.Transform(offset, turn);
            data = ref rigid.Data;
        }
        if (!isKinematic) ApplyForces(data.InverseInertiaWorld);
        force = torque = acceleration = default;
        velocity = Without(velocity, FreezePosition);
        angularVelocity = Without(angularVelocity, FreezeRotation);
        data.Velocity = velocity;
        data.AngularVelocity = angularVelocity;
    }

    private void ApplyForces(in JSymmetricMatrix ease)
    {
        const float dt = Clock.StepSeconds;
        if (OwnGravity) acceleration += Physics.Gravity;
        velocity += (acceleration + force / MathF.Max(mass, LeastMass)) * dt;
        if (torque != Vector3.Zero) angularVelocity += (Vector3)JVector.Transform(torque, ease) * dt;
        if (Drag > 0) velocity *= MathF.Max(0, 1 - Drag * dt);
        if (AngularDrag > 0) angularVelocity *= MathF.Max(0, 1 - AngularDrag * dt);
    }

    internal void AfterStep()
    {
        if (IsCarried) return;
        ref var data = ref rigid!.Data;
        Vector3 v = data.Velocity, w = data.AngularVelocity, centre = data.Position;
        Quaternion rotation = data.Orientation;
        if (!v.IsFinite() || !w.IsFinite() || !centre.IsFinite() || !float.IsFinite(rotation.LengthSquared()))
        {
            velocity = angularVelocity = default;
            isPoseNew = true;
            return;
        }
        atBefore = at;
        turnBefore = turn;
        velocity = v;
        angularVelocity = w;
        // What stands still keeps its pose to the last bit, and so moves nothing else.
        if ((rotation - turn).LengthSquared() > 1e-12f) turn = rotation;
        var position = centre - Vector3.Transform(offset, turn);
        if (Vector3.DistanceSquared(position, at) > 1e-10f) at = position;
    }

    private static Vector3 Without(Vector3 v, Axes frozen)
    {
        if ((frozen & Axes.X) != 0) v.X = 0;
        if ((frozen & Axes.Y) != 0) v.Y = 0;
        if ((frozen & Axes.Z) != 0) v.Z = 0;
        return v;
    }

    /// <summary>Spreads the mass over the colliders: where they balance, and how hard they are to turn.</summary>
    private void Weigh()
    {
        massIsOld = false;
        var spread = new Weight(Thing.Position, Thing.Rotation);
        Weigh(Thing, ref spread);
        var scale = Thing.Scale;
        var centre = spread.Centre;
        balance = new Vector3(Ratio(centre.X, scale.X), Ratio(centre.Y, scale.Y), Ratio(centre.Z, scale.Z));
        var chosen = centreOfMass is { } own ? own * scale : centre;
        if (chosen != offset) { offset = chosen; isPoseNew = true; }
        var kilos = MathF.Max(mass, LeastMass);
        rigid!.SetMassInertia(spread.Inertia(kilos, offset), kilos, false);
    }

    private void Weigh(Thing thing, ref Weight spread)
    {
        if (thing.body != null && thing.body != this) return;
        for (var c = thing.colliders; c != null; c = c.nextOnThing) if (!c.IsTrigger && !c.IsWeightless) spread.Add(c.form);
        foreach (var child in thing.children) Weigh(child, ref spread);
    }

    private static float Ratio(float a, float b) => b == 0 ? 0 : a / b;
}
