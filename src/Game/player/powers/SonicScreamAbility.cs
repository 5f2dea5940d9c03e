/*
 * Runs a timed scream from a full charge. Activate starts the clock, sounds and effect; Frame
 * counts down, stuns what is in the cone, and at zero calls Deactivate and gives back the ordinary
 * pose. The effect is made once in FirstFrame and then only switched, and its far end measures the
 * cone. Death ends the scream through OnPlayerDead, and m_dead holds the countdown still until
 * OnPlayerCameBackToLife.
 */
namespace ZELK;

/// <summary>A scream that turns to stone whatever swims in a cone ahead.</summary>
public sealed class SonicScreamAbility : Component
{
    private const float ChanceOfWords = 0.3f, StunTime = 2;

    /// <summary>For its beginning, and for as long as it lasts.</summary>
    [Stored] public SoundSource[] m_audioSources = [];

    /// <summary>Its child "SizePoint" is the far end of the cone.</summary>
    [Stored] public Thing m_effectPrefab = null!;
    [Stored, Optional("then the effect hangs on the shark itself")] public Thing? m_effectParent;
    /// <summary>
    /// The cosine of the cone's half angle: 0.7 is about 45 degrees to either side, and a greater
    /// value makes it narrower.
    /// </summary>
    [Stored] public float m_suctionMinDot = 0.7f, m_sonicScreamTime = 2;

    private readonly List<Collider> inCone = [];
    private Player m_player = null!;
    private Thing m_effectRootTrans = null!, m_transSizePoint = null!;
    private float m_currentTime;
    /// <summary>
    /// The second tells where the shark was when its pose was last chosen, so that Frame can see it
    /// change between water and land.
    /// </summary>
    private bool m_dead, m_wasBeached;

    public bool IsInUse { get; private set; }

    protected override void FirstFrame()
    {
        m_player = Thing.GetAbove<Player>()!;
        m_effectRootTrans = Powers.SpawnEffect(m_effectPrefab, Thing, m_effectParent);
        m_transSizePoint = m_effectRootTrans.Child("SizePoint")!;
        m_effectRootTrans.On = false;
    }

    /// <summary>The charge is emptied at its end.</summary>
    public void Activate()
    {
        // The charge stays full during the scream, so IsReady alone does not show that one is
        // running; IsInUse does.
        if (m_player.isDead || !Powers.IsReady) return;
        if (Dice.Chance(ChanceOfWords)) Powers.SayAt(Thing.Position, "IG_TEXTPULSE_SHARKNAME_SONICSCREAM", isDanger: true);
        (IsInUse, m_currentTime) = (true, m_sonicScreamTime);
        // Needs two sources in this order, the beginning first and then the loop.
        App.soundPlayer.PlaySoundEffectFromSource(Sfx.sfx_sonic_scream_activated, m_audioSources[0]);
        App.soundPlayer.PlaySoundEffectFromSource(Sfx.sfx_sonic_scream_loop, m_audioSources[1]);
        m_effectRootTrans.On = true;
        // Only a shark whose stats show it evolved takes up the pose here.
        if (App.sharkStats.GetStats(m_player.SharkType) is { ShowEvolved: true }) Shoot();
    }

    public void OnPlayerDead()
    {
        // Stops the scream before the flag is set, as Frame does nothing more once it is. The pose
        // is left alone, for a dead shark keeps its clip.
        if (IsInUse) Deactivate();
        m_dead = true;
    }

    public void OnPlayerCameBackToLife() => m_dead = false;

    private void Shoot() => m_wasBeached = Powers.PlayShootPose(m_player, AnimControl.AnimID.shoot);

    private void Deactivate()
    {
        foreach (var source in m_audioSources) App.soundPlayer.StopSoundEffect(source);
        m_effectRootTrans.On = false;
        Powers.EmptyCharge();
        IsInUse = false;
    }

    protected override void Frame()
    {
        if (!IsInUse || App.paused) return;
        // Death may be seen here before OnPlayerDead is called. The flag stays up even if isDead
        // falls again, until the revival is reported.
        m_dead |= m_player.isDead;
        if (m_dead) return;
        m_currentTime -= Clock.Delta;
        if (m_currentTime <= 0)
        {
            // Clears IsInUse, so this branch runs once per scream.
            Deactivate();
            m_wasBeached = m_player.isBeached;
            Powers.EndPose(m_player);
            return;
        }
        StunAhead();
        if (m_player.isBeached == m_wasBeached) return;
        // Land and water have different clips, so a crossing in mid-scream takes the pose anew.
        Shoot();
        m_player.SharkCanMove = true;
    }

    private void StunAhead()
    {
        // The tip is the shark and the end is the effect's child, so a larger effect reaches
        // further. At a length of 10 the search takes a ball of radius 7 about the middle, then
        // drops those outside the angle.
        Powers.OverlapCone(Thing.Position, m_transSizePoint.Position, m_suctionMinDot, inCone, GameLogic.layerBitsEdible);
        foreach (var collider in inCone)
        {
            if (Util.GetRootPrefab(collider.Thing).Get<Edible>() is not { } edible) continue;
            // Tested in every frame of the scream, so a creature that swims in late is still
            // caught.
            if (!edible.CanBeBitten() || !edible.CanBeMedusaStunned()) continue;
            edible.OnMedusaStun(StunTime, killOnMedusaStun: false);
            App.soundPlayer.PlaySoundEffectAtPos(Sfx.sfx_medusa_stun, Thing.Position);
        }
    }
}
