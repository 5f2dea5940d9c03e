/// <summary>A jellyfish never turns: it leans to the side to which it drifts.</summary>
public class JellyfishAnimControl : AnimControl
{
    private const AnimID idLeft = AnimID.custom0, idRight = AnimID.swim;

    private Body? m_cachedRigidbody;

    protected override void Wake() => m_cachedRigidbody = Get<Body>();

    protected override void Frame()
    {
        if (App.paused) return;
        var driftsLeft = m_cachedRigidbody.Alive() && m_cachedRigidbody.Velocity.X < 0;
        if (driftsLeft != (m_startedAnim0 == idLeft)) PlaySimpleLoop(State.swim, driftsLeft ? idLeft : idRight);
        base.Frame();
    }
}
