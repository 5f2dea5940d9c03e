/*
 * Turns three breath beams on and off together and swings them between two angles.
 * ActivateRaysOfExtintion sets beams, glow, horn and pose in one go; Frame then moves each beam by
 * its own clock and direction. The clocks run between rushes too, so a rush picks the beams up
 * wherever they are. Death or a pause switches everything off from Frame.
 */
using ZELK;
using AnimID = AnimControl.AnimID;
using State = AnimControl.State;

/// <summary>Three beams that sweep up and down through a gold rush.</summary>
public sealed class RaysOfExtintion : Component
{
    private const float Emission = 1.5f;

    [Stored, Varies("a pause puts them out until the next rush")] public AtomicBreathAbility[] m_raysVfx = [];
    [Stored] public int m_raysCount = 3;

    /// <summary>Seconds from one end of the sweep to the other, and the degrees at these ends.</summary>
    [Stored] public float m_moveTimer = 1, m_minAngle = 8.2f, m_maxAngle = -8.2f;
    [Stored] public float m_maxRayDistance = 10, m_rayRadius = 0.5f;
    [Stored] public ParticleView m_hornShine = null!;

    /// <summary>
    /// The beams start apart: the first at 8.2 degrees, the second half way at 0, the third at -8.2
    /// and rising. With the clocks set in Wake, this keeps them from moving as one.
    /// </summary>
    private readonly bool[] m_moveDown = [true, true, false];
    private float[] m_currentTime = [];
    private Player m_player = null!;

    public bool IsActive { get; private set; }

    protected override void Wake()
    {
        m_player = Thing.GetAbove<Player>()!;
        // Made here because it depends on the stored sweep time. It has three entries, as
        // m_moveDown has, so m_raysCount may not exceed 3.
        m_currentTime = [0, m_moveTimer / 2, 0];
        foreach (var ray in m_raysVfx)
        {
            ray.SetMaxDistance(m_maxRayDistance);
            ray.SetRadius(m_rayRadius);
            ray.m_deathCause = Edible.DeathCause.RaysOfExtintion;
        }
    }

    public void ActivateRaysOfExtintion(bool value)
    {
        foreach (var ray in m_raysVfx) ray.SetAbility(value);
        IsActive = value;
        m_player.Get<EmissionFading>()!.Shine(this, value ? Emission : 0);
        if (value) m_hornShine.PlayAll(); else m_hornShine.StopAll();
        if (m_player.animControl is not { } clips) return;
        // The clip's state is read before the new loop replaces it.
        if (value) clips.PlaySimpleLoop(State.shoot, clips.state == State.beached ? AnimID.custom3 : AnimID.custom6);
        else if (m_player.isDead) clips.PlayDie(false);
        else Powers.EndPose(m_player, walkSpeed: 1);
    }

    protected override void Frame()
    {
        if (App.paused || m_player.isDead)
        {
            // IsActive turns false in this call, so it is made once and not in every frame of the
            // pause.
            if (IsActive) ActivateRaysOfExtintion(false);
            return;
        }
        for (var i = 0; i < m_raysCount; i++) Sweep(i);
    }

    private void Sweep(int i)
    {
        m_currentTime[i] += Clock.Delta;
        var (from, to) = m_moveDown[i] ? (m_minAngle, m_maxAngle) : (m_maxAngle, m_minAngle);
        var ray = m_raysVfx[i].Thing;
        // A quarter of the way down gives 8.2 - 0.25 * 16.4 = 4.1 degrees. Only Z is changed.
        ray.LocalAngles = ray.LocalAngles.WithZ(Maths.Lerp(from, to, m_currentTime[i] / m_moveTimer));
        // Swapping the direction as the clock returns to 0 makes the next sweep begin at the angle
        // just reached, without a jump.
        if (m_currentTime[i] >= m_moveTimer) (m_currentTime[i], m_moveDown[i]) = (0, !m_moveDown[i]);
    }
}
