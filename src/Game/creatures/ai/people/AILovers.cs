/// <summary>A couple that has eyes only for each other, until it is thrown into the sea.</summary>
public class AILovers : AIPerson
{
    public enum LoversState { Idle, Panic }

    [Stored] public float m_swimSpeed = 5, m_ejectSpeedX = 2, m_ejectSpeedY = 7;
    [Stored] public float m_gravityScale = 1, m_buoyancyMaxDepth = 2, m_buoyancy = 20;

    /// <summary>One for each of the two.</summary>
    private List<StateAnimator> m_anim = [];

    private LoversState m_loverState;

    protected override void Wake() => m_anim = Thing.GetAllBelow<StateAnimator>();

    protected override void Frame()
    {
        if (!App.paused && m_loverState == LoversState.Panic) Float(m_gravityScale, m_buoyancy, m_buoyancyMaxDepth);
    }

    public void Eject()
    {
        JumpOverboard(m_ejectSpeedX, m_ejectSpeedY);
        SetPanicState();
    }

    public void SetPanicState()
    {
        m_loverState = LoversState.Panic;
        foreach (var one in m_anim) one["IsPanic"] = true;
    }

    /// <summary>One frame of swimming up.</summary>
    public void UpdatePanic() { if (Thing.Position.Y < 0) Thing.Position += Vector3.UnitY * (m_swimSpeed * Clock.Delta); }

    public override bool CanBeLured() => false;
}
