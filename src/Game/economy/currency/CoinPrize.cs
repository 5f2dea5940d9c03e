/// <summary>One coin in the sea: it bursts out, hovers for a moment and flies off to the counter at the upper right.</summary>
public sealed class CoinPrize : Component
{
    public static readonly float expansionTime = 0.4f, floatTime = 1;

    /// <summary>Where the coins of a run are counted, in shares of the screen from its lower left corner.</summary>
    public static readonly Vector2 Counter = new(0.8f, 0.9f);

    private const float ShrinkPerFrame = 0.95f, NearEnough = 0.5f, DistanceFromCamera = 13;

    /// <summary>Seconds it has to reach the counter, and its speed.</summary>
    [Stored] public float leavingTime = 1, leavingSpeed = 45;

    public enum State { expansion, floatting, leaving }

    private const double SecondsBetweenRings = 0.05;
    private static double rangAt;

    private State mState;
    private double mInitTime;
    private float mRotationSpeed;
    private Vector3 screenPoint, mInitialScale;
    private Camera? mCamera;
    private Body? mBody;

    public static float GetAnimLenght() => expansionTime + floatTime;

    protected override void Wake()
    {
        mCamera = World.FindByTag("MainCamera")?.Get<Camera>();
        mBody = Get<Body>();
        mInitialScale = Thing.LocalScale;
    }

    protected override void SwitchedOn()
    {
        mInitTime = Clock.Now;
        mState = State.expansion;
        mRotationSpeed = Dice.Between(5, 15);
        Thing.LocalScale = mInitialScale;
        screenPoint = new Vector3(Counter * new Vector2(Camera.ScreenWidth, Camera.ScreenHeight), DistanceFromCamera);
        if (mBody.Alive()) (mBody.Kinematic, mBody.Velocity) = (false, Vector3.Zero);
        CancelCall(nameof(Deactivate));
        CallLater(nameof(Deactivate), expansionTime + floatTime + leavingTime);
    }

    protected override void SwitchedOff() => CancelCall(nameof(Deactivate));

    private void Deactivate() => Thing.On = false;

    protected override void Frame()
    {
        if (App.paused) return;
        Thing.LocalRotation *= Maths.About(Vector3.UnitY, mRotationSpeed);
        switch (mState)
        {
            case State.expansion when Clock.Now - mInitTime >= expansionTime:
                mState = State.floatting;
                mInitTime += expansionTime;
                break;
            case State.floatting:
                Float();
                break;
            case State.leaving:
                Leave();
                break;
        }
    }

    private void Float()
    {
        var (sin, cos) = MathF.SinCos((float)Clock.Now);
        if (mBody.Alive()) mBody.AddForce(new Vector3(cos, sin, 0));
        if (Clock.Now - mInitTime < floatTime) return;
        mState = State.leaving;
        if (mBody.Alive()) mBody.Kinematic = true;
    }

    private void Leave()
    {
        if (!mCamera.Alive()) return;
        var target = mCamera.ScreenToWorld(screenPoint);
        Thing.Position = Maths.MoveTowards(Thing.Position, target, leavingSpeed * Clock.Delta);
        Thing.LocalScale *= ShrinkPerFrame;
        if (Vector3.Distance(Thing.Position, target) > NearEnough) return;
        Ring();
        ZELK.ZELKUtilities.PurposefullySetActiveRecursively(Thing, false);
    }

    /// <summary>Of coins that arrive together one rings for all: at once they would only be a blow that drowns the rest.</summary>
    private void Ring()
    {
        if (Math.Abs(Clock.Now - rangAt) < SecondsBetweenRings || Deza._Instance.OrNone()?._SoundPlayer.OrNone() is not { } sounds) return;
        rangAt = Clock.Now;
        sounds.PlaySoundEffectAtPos(Sfx.sfx_CollectCoins, Thing.Position);
    }
}
