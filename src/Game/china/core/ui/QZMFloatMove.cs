/*
 * Moves a coin through three states, each timed from the end of the one before. While it expands
 * and floats, the physics body moves it; when it leaves, the body is made kinematic and the
 * position is set by hand until the target is reached. The object is then switched off rather than
 * destroyed, and switching it on again restarts the whole run. The target must be set through
 * setTargetPosition before the coin leaves.
 */
namespace QZM;

/// <summary>A spinning coin that pops out, drifts for a moment and flies to its store. Its object needs a body.</summary>
[Unplaced("coins and gems find the way to the display by themselves")]
public sealed class QZMFloatMove : Component
{
    public enum State { expansion, floatting, leaving }

    private const float LeastSpin = 5, MostSpin = 15;

    [Stored] public float leavingSpeed = 1500, expansionTime = 0.3f, floatTime = 0.5f;

    /// <summary>
    /// The start of the present state, not of the whole flight.
    /// </summary>
    private double mInitTime;
    private Vector3 mCoinsStoragePos, mInitialScale;

    /// <summary>Degrees a frame.</summary>
    private float mRotationSpeed;
    private Body mRigidBody = null!;

    public State mState { get; private set; }

    public void setTargetPosition(Vector3 pos) => mCoinsStoragePos = Thing.PointToLocal(pos);

    protected override void Wake() => (mRigidBody, mInitialScale) = (Thing.GetOrAdd<Body>(), Thing.LocalScale);

    /// <summary>
    /// Resets what the last run left behind; without it a reused coin would still be leaving, with
    /// a kinematic body.
    /// </summary>
    protected override void SwitchedOn()
    {
        mInitTime = Clock.Now;
        mState = State.expansion;
        mRotationSpeed = Dice.Between(LeastSpin, MostSpin);
        Thing.LocalScale = mInitialScale;
        mRigidBody.Kinematic = false;
    }

    protected override void Frame()
    {
        if (App.paused) return;
        Thing.LocalRotation *= Maths.About(Vector3.UnitY, mRotationSpeed);
        switch (mState)
        {
            case State.expansion when HasLasted(expansionTime):
                mState = State.floatting;
                break;
            case State.floatting:
                // The force turns in a circle as the clock runs, which makes the coin drift
                // instead of going straight.
                mRigidBody.AddForce(new Vector3((float)Math.Cos(Clock.Now), (float)Math.Sin(Clock.Now), 0));
                // A kinematic body ignores forces, so physics no longer disturbs the flight set by
                // hand below.
                if (HasLasted(floatTime)) (mRigidBody.Kinematic, mState) = (true, State.leaving);
                break;
            case State.leaving:
                var next = Thing.LocalPosition = Maths.MoveTowards(Thing.LocalPosition, mCoinsStoragePos, leavingSpeed * Clock.Delta);
                // MoveTowards stops exactly on the target instead of passing it, so this equality
                // is reached.
                if (next == mCoinsStoragePos) ZELK.ZELKUtilities.PurposefullySetActiveRecursively(Thing, false);
                break;
        }
    }

    /// <summary>When the time is up, the next state counts from its end.</summary>
    private bool HasLasted(float seconds)
    {
        if (Clock.Now - mInitTime < seconds) return false;
        // Adding the length instead of taking the present time keeps a late frame from stretching
        // the run: begun at 10 and noticed at 10.32, expansion ends at 10.3, and floating ends at
        // 10.8.
        mInitTime += seconds;
        return true;
    }
}
