/*
 * Sprays particles for as long as the wearer boosts, by fin or by jet pack, and closes each boost
 * with a sound and perhaps a reward. Frame compares the boost with fireworksOn and acts only when
 * the two differ, and Spray keeps that flag in step with the particles. Wake must have gathered
 * the particle systems before anything is switched. Burst pays and starts the cool-down, which
 * Frame counts down.
 */
using static SoundPlayer.SoundEffect;

/// <summary>Rockets that spray while the shark boosts, and end with a bang that pays a coin, or now and then a gem.</summary>
public sealed class Firework : Component
{
    private const float Shake = 0.5f;

    internal static readonly Sfx[] Crackles = [sfx_fireworkCrackle001, sfx_fireworkCrackle002, sfx_fireworkCrackle003];
    private static readonly Sfx[] swooshes = [sfx_fireworkSwoosh001, sfx_fireworkSwoosh002, sfx_fireworkSwoosh003, sfx_fireworkSwoosh004];
    private static readonly Sfx[] bangs = [sfx_fireworkPow001, sfx_fireworkPow002, sfx_fireworkPow003, sfx_fireworkPow004];

    [Stored] public Thing m_trail = null!;
    [Stored] public float m_rewardGemsChance = 0.1f, m_rewardCoolDown = 8;

    private List<ParticleView> particleSystems = [];
    private ZELK.Player? m_player;
    private bool fireworksOn;
    private float m_rewardCoolDownTimer;

    protected override void Wake() => particleSystems = m_trail.GetAllBelow<ParticleView>(withInactive: true);

    protected override void FirstFrame()
    {
        m_player = AttachPointController.Wearer;
        // The flag is false from the start, so Frame would see no change here and leave the
        // particles as they are.
        if (!Surroundings.IsInGame) DisableFireworksParticles();
    }

    protected override void Frame()
    {
        if (!m_player.Alive()) return;
        if (m_rewardCoolDownTimer > 0) m_rewardCoolDownTimer -= Clock.Delta;
        var burns = m_player.isBoosting || m_player.isJetPackBoosting;
        // Without this the swoosh would start anew in every frame of a boost.
        if (burns == fireworksOn) return;
        if (burns) EnableFireworksParticles(); else DisableFireworksParticles();
    }

    public void EnableFireworksParticles()
    {
        Spray(true);
        Surroundings.Play(Dice.Pick(swooshes), Thing.Position);
    }

    public void DisableFireworksParticles()
    {
        Spray(false);
        // Outside the game only the spray ends, with no sound and no pay.
        if (!Surroundings.IsInGame || !m_player.Alive()) return;
        Surroundings.Play(Dice.Pick(Crackles), Thing.Position);
        // With a cool-down of 8, a boost that ends 3 seconds after the last bang only crackles.
        if (m_rewardCoolDownTimer <= 0) Burst(m_player);
    }

    private void Spray(bool on)
    {
        fireworksOn = on;
        foreach (var system in particleSystems) system.Emits = on;
    }

    private void Burst(ZELK.Player shark)
    {
        Surroundings.Play(Dice.Pick(bangs), Thing.Position);
        m_rewardCoolDownTimer = m_rewardCoolDown;
        var isGem = Dice.Chance(m_rewardGemsChance);
        if (isGem) CoinsDealer.Instance.InstantiateDiamonds(Thing.Position, 1); else CoinsDealer.Instance.InstantiateCoins(Thing.Position, 1);
        // Exactly one of the two is paid: 0 coins and 1 gem, or 1 coin and 0 gems.
        shark.AwardPointsHealthBoostCoinsGemsGrowth(0, 0, 0, isGem ? 0 : 1, isGem ? 1 : 0, 0);
        if (GameLogic.gameCamera is { } camera) camera.ApplyCameraShake(Shake);
    }
}
