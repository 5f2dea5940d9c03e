/// <summary>The puffer has one clip to blow itself up, and one to let the water out again.</summary>
public class PufferFishAnimControl : AnimControl
{
    public bool puffed { get; set; }
    public bool isPuffingUp => m_startedAnim0 == AnimID.custom0;

    /// <summary>0 when it is thin, 1 when it is round.</summary>
    public float puffedFactor => m_startedAnim0 switch
    {
        AnimID.puffedSwim => 1,
        AnimID.custom0 => Played,
        AnimID.custom1 => 1 - Played,
        _ => 0,
    };

    /// <summary>A clip that has just ended reads time 0.</summary>
    private float Played => ClipOf(m_startedAnim0) is { On: true } clip ? clip.NormalisedTime : 1;

    public override void PlaySwim(float fastSwimBlend)
    {
        if (!ChangeShape()) PlaySimpleLoop(State.swim, puffed ? AnimID.puffedSwim : AnimID.swim);
    }

    private bool ChangeShape()
    {
        if (m_startedAnim0 != (puffed ? AnimID.swim : AnimID.puffedSwim)) return false;
        PlayTransitionToLoop(State.swim, puffed ? AnimID.custom0 : AnimID.custom1, puffed ? AnimID.puffedSwim : AnimID.swim, false);
        return true;
    }

    protected override void Frame()
    {
        if (App.paused) return;
        ChangeShape();
        base.Frame();
    }
}
