/// <summary>A plane's bullet: a streak in the air, bubbles under water, and gone at the first thing that it touches.</summary>
public sealed class Bullet : Component
{
    [Stored] public float m_damageToDeal = 1, m_autoDestroyTime = 2;
    [Stored] public ZELK.Player.DamageBlood m_damageBlood = ZELK.Player.DamageBlood.small;
    [Stored] public TrailView? m_trailRenderer;
    [Stored] public ParticleView? m_underWaterBubblesPrefab;

    private ParticleView? m_underWaterBubblesInstance;
    private Thing m_cachedTransform = null!;
    private bool m_isSpent;

    protected override void Wake()
    {
        m_cachedTransform = Thing;
        CallLater(nameof(Destroy), m_autoDestroyTime);
    }

    protected override void FirstFrame() => StartRoutine(WaitForWater());

    private IEnumerator WaitForWater()
    {
        while (m_cachedTransform.Position.Y > GameLogic.WaterHeight) yield return null;
        DetachTrailRenderer();
        EnableUnderWaterBubbles();
    }

    protected override void TriggerEntered(Collider other)
    {
        if (m_isSpent) return;
        // Head and fins have no tag, and more than one of them may be entered in the same step.
        m_isSpent = (other.Body.OrNone()?.Thing ?? other.Thing).Tag == "Player";
        if (m_isSpent && GameLogic.player is { } shark) Shooting.Hit(shark, m_damageToDeal, Thing, m_damageBlood);
        Destroy();
    }

    public void Destroy()
    {
        DetachTrailRenderer();
        if (m_underWaterBubblesInstance.OrNone() is { } bubbles)
        {
            bubbles.StopAll();
            bubbles.Thing.SetParent(null, keepWorldPose: true);
            bubbles.Thing.Remove(bubbles.Preset?.Life.High ?? 0);
            m_underWaterBubblesInstance = null;
        }
        Thing.Remove();
    }

    public void DetachTrailRenderer() => Shooting.LeaveBehind(ref m_trailRenderer);

    public void EnableUnderWaterBubbles()
    {
        if (!m_underWaterBubblesPrefab.Alive()) return;
        var bubbles = Debris.Show(m_underWaterBubblesPrefab.Thing, Thing.Position, Quaternion.Identity, Thing);
        m_underWaterBubblesInstance = bubbles.Get<ParticleView>();
    }
}
