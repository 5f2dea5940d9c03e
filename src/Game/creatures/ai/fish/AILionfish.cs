/// <summary>It flares its spines at a shark that is too small for it.</summary>
public class AILionfish : AISpinyFish
{
    [Stored] public float m_spikeTime = 2;

    private LionfishAnimControl m_lionfishAnimControl = null!;
    private float m_spikeTimer;

    protected override void Wake() => (m_audioSource, m_lionfishAnimControl) = (Surroundings.AddVoice(Thing), Get<LionfishAnimControl>()!);

    protected override void Frame()
    {
        if (App.paused) return;
        // The timer is lowered inside the condition, so the spines go in once, in the frame that
        // brings it to 0 or below. After that the first test fails.
        if (m_spikeTimer > 0 && (m_spikeTimer -= Clock.Delta) <= 0) m_lionfishAnimControl.spikesOut = false;
        base.Frame();
    }

    /// <summary>
    /// The spines come out for any eater and each failed bite starts their time afresh, but Prick
    /// hurts only the player's shark.
    /// </summary>
    public override void OnFailedBite(Eater? eater, bool showNeedBiggerSharkHud)
    {
        (m_lionfishAnimControl.spikesOut, m_spikeTimer) = (true, m_spikeTime);
        Prick(eater, Sfx.sfx_lion_poison);
    }
}
