/// <summary>
/// A bird of the alien world: it flies across, turns back from whatever it meets, and hangs in the air when stunned.
/// </summary>
public class AIAlienPelican : AI
{
    private const float VortexHold = 1;

    [Stored] public float m_flySpeedXMin = 5, m_flySpeedXMax = 6, m_flySpeedYMin = 4, m_flySpeedYMax = 5;

    private Body m_rigidbody = null!;

    /// <summary>Near this height its climb eases off; below, it is steered no more.</summary>
    public float MinHeight { get; set; }

    public bool FacingRight { get; set; }

    protected override void Wake()
    {
        (FacingRight, m_rigidbody) = (Util.RandBool(), Get<Body>()!);
        SetStateWander();
    }

    /// <summary>
    /// Each call draws new speeds and points the bird upwards again, so turning back also renews
    /// its climb. FacingRight must be set before, as it gives the sign of X.
    /// </summary>
    public void SetStateWander()
    {
        var (x, y) = (Util.RandRange(m_flySpeedXMin, m_flySpeedXMax), Util.RandRange(m_flySpeedYMin, m_flySpeedYMax));
        (m_state, Thing.Rotation) = (State.wander, Steering.Facing(FacingRight));
        m_rigidbody.Velocity = new Vector3(FacingRight ? x : -x, y, 0);
    }

    public void WanderInOtherDirection()
    {
        FacingRight = !FacingRight;
        SetStateWander();
    }

    protected override void Frame()
    {
        if (m_state != State.wander) return;
        var (room, velocity) = (Thing.Position.Y - MinHeight, m_rigidbody.Velocity);
        // The state stops the steering here, but the body keeps its velocity. Any call of
        // SetStateWander makes the bird fly on.
        if (room <= 0) m_state = State.die;
        else m_rigidbody.Velocity = velocity.WithY(velocity.Y - velocity.Y / room);
    }

    /// <summary>
    /// Contacts, failed bites, fire and bounces all end in the same turn: the bird takes no harm
    /// from them in this class.
    /// </summary>
    protected override void ContactBegan(Contact contact) => WanderInOtherDirection();
    public override void OnFailedBite(Eater? eater, bool showNeedBiggerSharkHud) => WanderInOtherDirection();
    public override void OnStunEscape(Eater? eater) => WanderInOtherDirection();
    public override void OnIgnite(float igniteTime, KillAccumulator? killAccumulator) => WanderInOtherDirection();
    public override void OnCollReactBounce() => WanderInOtherDirection();

    /// <summary>
    /// Each kind of stun passes its own way of telling the Edible that it is over. The holding
    /// itself is the same for all.
    /// </summary>
    public void FreezeForSeconds(float freezeTime) => Hold(freezeTime, static edible => edible.OnFrozenTimeOut());
    public override void OnFreeze(float freezeTime) => FreezeForSeconds(freezeTime);
    public override void OnMedusaStun(float stunTime) => Hold(stunTime, static edible => edible.OnMedusaStunTimeOut());
    public override void OnLaserStun(float stunTime) => Hold(stunTime, static edible => edible.OnLaserStunTimeOut());
    public override void OnVortexStun() => Hold(VortexHold, static edible => edible.ResetVortexStun());

    /// <summary>
    /// All stuns share the state frozen, which keeps Frame from steering until FlyOnAfter brings
    /// back wander.
    /// </summary>
    private void Hold(float seconds, Action<Edible> reportEnd)
    {
        (m_state, m_rigidbody.Velocity) = (State.frozen, Vector3.Zero);
        StartRoutine(FlyOnAfter(seconds, reportEnd));
    }

    private IEnumerator FlyOnAfter(float seconds, Action<Edible> reportEnd)
    {
        yield return Wait.Seconds(seconds);
        var edible = Get<Edible>();
        // If it began to die meanwhile, it neither flies on nor reports the end of the stun.
        // Without an Edible it does fly on, and there is nobody to tell.
        if (edible is { isDying: true }) yield break;
        // It must leave the frozen state first, so that the Edible hears of the end when the bird
        // is flying again.
        SetStateWander();
        if (edible.Alive()) reportEnd(edible);
    }
}
