/// <summary>Grows a tusk with the boost meter, and fires it when the shark boosts on a nearly full one.</summary>
public sealed class NarwhalAbility : ZELK.AbilityControl
{
    private const float NeededBoost = 90;

    [Stored] public Impaler m_tuskPrefab = null!;
    [Stored] public Thing m_tuskParentTransform = null!;
    [Stored] public Eater m_eater = null!;
    [Stored] public float m_fireSpeed = 40;

    /// <summary>Its length on a young shark and on a grown one.</summary>
    [Stored] public float m_minLevelTuskSize = 1, m_maxLevelTuskSize = 2;
    [Stored] public float m_cooldownTime = 0.25f;
    private ZELK.Player m_player = null!;
    private Impaler? m_tuskInstance, m_previousTusk;
    private float m_currentCooldownTime;

    public Impaler TuskPrefab => m_tuskPrefab;
    public override bool AttacksPlayer { get => false; set { } }

    protected override void FirstFrame() => m_player = Thing.GetAbove<ZELK.Player>()!;

    protected override void Frame()
    {
        // SetAbility lets go of the fired tusk by setting the field to null, so the next Frame
        // grows another. One lost in any other way is replaced here too.
        if (!m_tuskInstance.Alive()) m_tuskInstance = GrowTusk();
        var meter = m_player.IsGoldRush ? 1 : m_player.boostPower / m_player.boostPowerMax;
        // The lower of meter and recovery counts. With a full meter and 0.1 of a 0.25 cooldown
        // left, the share is 0.6; at lengths 1 to 2 and a growth of 0.5 the size is 0.6 * 1.5 =
        // 0.9. The clamp also takes up a cooldown that has run slightly below zero.
        var share = Maths.Clamp01(MathF.Min(meter, 1 - m_currentCooldownTime / m_cooldownTime));
        m_tuskInstance.Size = share * Maths.Lerp(m_minLevelTuskSize, m_maxLevelTuskSize, m_player.growthFactor);
    }

    protected override void PhysicsStep() { if (m_currentCooldownTime > 0) m_currentCooldownTime -= Clock.Delta; }

    private Impaler GrowTusk()
    {
        var thing = Templates.Make(m_tuskPrefab.Thing, under: m_tuskParentTransform);
        (thing.LocalPosition, thing.LocalRotation, thing.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        var tusk = thing.Get<Impaler>()!;
        // The new tusk grows where the last one was fired from, so the two must not knock against
        // each other.
        if (m_previousTusk.Alive()) Physics.Ignore(m_previousTusk.SolidCollider, tusk.SolidCollider);
        tusk.Init(m_eater, m_player.cachedRigidbody!);
        return tusk;
    }

    public override bool SetAbility(bool turnOn)
    {
        // All tests come before the first change, so a refusal costs neither boost nor cooldown.
        // Switching off does nothing to the tusk.
        if (!turnOn || !m_tuskInstance.Alive() || m_currentCooldownTime > 0) return false;
        if (m_player.boostPower < NeededBoost && !m_player.IsGoldRush || !m_tuskInstance.CanFire()) return false;
        m_currentCooldownTime = m_cooldownTime;
        if (!m_player.IsGoldRush) m_player.boostPower = 0;
        m_tuskInstance.Fire(m_fireSpeed, m_player.velocity);
        (m_previousTusk, m_tuskInstance) = (m_tuskInstance, null);
        return true;
    }

    /// <summary>
    /// Bursts only the load of the tusk on the head; a fired one sees to its own.
    /// </summary>
    public override void Clear() { if (m_tuskInstance.Alive()) m_tuskInstance.ClearImpaler(); }
}
