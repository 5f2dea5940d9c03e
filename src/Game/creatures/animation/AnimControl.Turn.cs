/// <summary>
/// Turning round. The clip curls the body, and the model swings about the actor, which stands still meanwhile. Whatever comes
/// next, the actor first takes over how far the model has come, so that nobody sees a jump.
/// </summary>
public partial class AnimControl
{
    private Thing? m_body;
    private float m_turnBegins;

    /// <summary>What physics moves; some models have a control of their own below it.</summary>
    private Thing Actor => m_body.OrNone() ?? Thing;

    private bool IsTurning => m_startedAnim0 is AnimID.horizontalTurn or AnimID.verticalTurn;

    private Quaternion Turned(float degrees) => Maths.About(m_turnType == TurnType.vertical ? Vector3.UnitZ : Vector3.UnitY, degrees);

    public virtual void PlayTurn(TurnType reqTurnType)
    {
        if (m_fakeSwim) return;
        m_turnType = reqTurnType;
        m_turnBegins = 0;
        PlaySimpleOneShot(State.turn, reqTurnType == TurnType.vertical ? AnimID.verticalTurn : AnimID.horizontalTurn);
        // The face passes on the viewer's side, never the tail.
        if (m_anim.Alive()) m_anim.Side = Actor.DirectionToWorld(Vector3.Transform(Vector3.UnitX, Turned(90))).Z < 0 ? 1 : -1;
    }

    /// <summary>Once all the way round. Without a clip for it nothing happens.</summary>
    public void PlaySpin()
    {
        if (!m_hasTurn || !m_rootBone.Alive() || m_state == State.turn) return;
        PlayTurn(TurnType.horizontal);
        m_turnBegins = -180;
        HandOver(Turned(180));
    }

    /// <summary>The clip is over, and from now on the actor itself stands the other way round.</summary>
    public Quaternion EndTurn()
    {
        var half = Turned(180);
        HandOver(half);
        return half;
    }

    /// <summary>Somebody has changed his mind. The body straightens while it turns back.</summary>
    public void BreakOffTurn()
    {
        m_state = State.none;
        PlaySwim(0);
    }

    private void SwingModel()
    {
        if (!IsTurning || !m_rootBone.Alive()) return;
        // As far as the clip will be in the picture of this frame.
        var share = ClipOf(m_startedAnim0) is { On: true } clip ? Maths.Clamp01((clip.Time + Clock.Delta * clip.Speed) / clip.Length) : 1;
        m_rootBone.LocalRotation = Turned(m_anim!.Side * Maths.SmoothStep(m_turnBegins, 180, share));
    }

    private void LeaveTurn()
    {
        if (IsTurning && m_rootBone.Alive()) HandOver(m_rootBone.LocalRotation);
    }

    private void HandOver(Quaternion turn)
    {
        var actor = Actor;
        actor.Rotation *= turn;
        if (m_rootBone.Alive()) m_rootBone.LocalRotation = Quaternion.Conjugate(turn) * m_rootBone.LocalRotation;
        // What else it carries changes sides at once.
        for (var i = 0; i < actor.Children.Count; i++) if (!HoldsModel(actor.Children[i])) actor.Children[i].MarkTeleported();
    }

    private bool HoldsModel(Thing part)
    {
        for (var of = m_rootBone.OrNone(); of.Alive(); of = of.Parent) if (of == part) return true;
        return false;
    }
}
