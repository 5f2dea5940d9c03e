/// <summary>The lionfish spreads its spikes by one clip, and folds them by the same clip backwards.</summary>
public class LionfishAnimControl : AnimControl
{
    public bool spikesOut { get; set; }

    public override void PlaySwim(float fastSwimBlend)
    {
        if (!ChangeSpikes()) PlaySimpleLoop(State.swim, spikesOut ? AnimID.puffedSwim : AnimID.swim);
    }

    /// <summary>While the change runs, neither clip is on, so it is never begun twice.</summary>
    private bool ChangeSpikes()
    {
        if (m_startedAnim0 != (spikesOut ? AnimID.swim : AnimID.puffedSwim)) return false;
        PlayTransitionToLoop(State.swim, AnimID.attack, spikesOut ? AnimID.puffedSwim : AnimID.swim, reverse: !spikesOut);
        return true;
    }

    protected override void Frame()
    {
        if (App.paused) return;
        ChangeSpikes();
        base.Frame();
    }
}
