/// <summary>The numbers of one of the were-shark's forms. Sizes, health and boost go with its growth, speed and bite with its levels.</summary>
public sealed class WeresharkData : Component
{
    /// <summary>What it counts as for those who ask whether it can eat them.</summary>
    [Stored] public SharkType m_gameplaySharktype = SharkType.greatWhite;
    [Stored] public float m_healthMin, m_healthMax, m_healthDrainPerSecond = 5.25f, m_healtDrainAmp = 0.0016f;
    [Stored] public float m_boostTimeMin, m_boostTimeMax, m_speedMin, m_speedMax, m_bitePowerMin, m_bitePowerMax;
    [Stored] public float m_biteRadiusFactor = 1, m_sizeMetersMin = 6, m_sizeMetersMax = 8.5f, m_gravityScale = 1;

    private ZELK.Player m_player = null!;
    private Thing? m_shakePointParent;

    public float HealthDrain => m_healthDrainPerSecond * (1 + GameLogic.GameTime * m_healtDrainAmp);
    public float GravityScale => m_gravityScale;

    protected override void Wake()
    {
        m_player = Thing.GetAbove<ZELK.Player>()!;
        m_shakePointParent = Thing.FindBelow(m_player.m_shakePointParentName);
    }

    public void ChangePlayerValues(bool setMaxHealth)
    {
        // The two heads stand in different poses at this moment: its place on the head is what must stay.
        m_player.shakePoint?.SetParent(m_shakePointParent, keepWorldPose: false);
        UpdateStats();
        App.sharkStats.currentGameplaySharkType = m_gameplaySharktype;
        // The shark has less room for food than the wolf.
        m_player.healthPower = setMaxHealth ? m_player.healthPowerMax : MathF.Min(m_player.healthPower, m_player.healthPowerMax);
    }

    public void UpdateStats()
    {
        var sharks = App.sharkStats;
        var stats = sharks.GetStats(SharkType.wereshark)!;
        var progress = stats.progress;
        float Share(int level) => sharks.m_numPowerUpLevels > 1 ? level / (sharks.m_numPowerUpLevels - 1f) : 0;
        sharks.sharkSize = Maths.Lerp(m_sizeMetersMin, m_sizeMetersMax, progress.growth);
        sharks.sharkScale = sharks.sharkSize / stats.actualModelSizeMetres;
        sharks.sharkBoostDrainRate = 1 / Maths.Lerp(m_boostTimeMin, m_boostTimeMax, progress.growth);
        m_player.healthPowerMax = Maths.Lerp(m_healthMin, m_healthMax, progress.growth);
        m_player.baseSpeed = Maths.Lerp(m_speedMin, m_speedMax, Share(progress.speedLevel));
        m_player.bitePower = Maths.Clamp01(Maths.Lerp(m_bitePowerMin, m_bitePowerMax, Share(progress.biteLevel)));
        m_player.biteRadius = m_player.m_biteRadiusFraction * sharks.sharkSize * m_biteRadiusFactor;
        m_player.healthDrainPerSecond = m_healthDrainPerSecond;
        m_player.Thing.LocalScale = new Vector3(sharks.sharkScale);
    }
}
