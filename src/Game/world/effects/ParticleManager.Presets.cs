/*
 * Fills the table in which the lending and bursting methods look effects up, when the manager
 * wakes. Each InitPreset call makes one entry: a batched effect gets its template's shared
 * batcher, a pooled one a list of emitters made in advance and switched off. Fill also serves
 * later, when Frame replaces emitters lost with their owners. The candy stands outside the table.
 */
using static ParticleManager.PlaybackType;

/// <summary>Which effects there are in a run, and how many of each.</summary>
public partial class ParticleManager
{
    /// <summary>A slow computer keeps half of every pool that is larger than this.</summary>
    private const int SmallPool = 5;

    protected override void Wake()
    {
        // Must come before SetUpBursts, which passes m_batSmoke on as a template; if nothing is
        // found, the stored one stays.
        if (Templates.Get("Effects/Prefabs/PS_QZMBatBit") is { } bats) m_batSmoke = bats;
        m_instance = this;
        // Entries are null until InitPreset writes them; asking for an effect that is still null
        // logs an error.
        m_presets = new PresetInfo[(int)ID.numID];
        SetUpBursts();
        SetUpPools();
        SetUpCandy();
    }

    /// <summary>
    /// The count makes no copies here: only 0 would matter, leaving the effect without a batcher.
    /// Ids with the same template share one copy.
    /// </summary>
    private void SetUpBursts()
    {
        // EmitBatchedParticles turns both blood ids away before it looks at their entries.
        InitPreset(ID.bloodTrail, m_bloodTrail, 1, false, Batched);
        InitPreset(ID.bloodCloud, m_bloodCloud, 1, false, Batched);
        InitPreset(ID.batSmoke, m_batSmoke, 4, false, Batched);
        InitPreset(ID.splashJumpSmall, m_splashJumpSmall, 5, false, Batched);
        InitPreset(ID.splashJumpMedium, m_splashJumpMedium, 5, false, Batched);
        InitPreset(ID.splashJumpLarge, m_splashJumpLarge, 5, false, Batched);
        InitPreset(ID.splashLarge, m_splashLarge, 5, false, Batched);
        InitPreset(ID.splashMedium, m_splashMedium, 5, false, Batched);
        InitPreset(ID.splashSmall, m_splashSmall, 5, false, Batched);
        InitPreset(ID.mineExplosion, m_mineExplosion, 5, false, Batched);
        InitPreset(ID.BlueExplosion, m_blueExplosion, 5, false, Batched);
        InitPreset(ID.bubbleExplosion, m_bubbleExplosion, 5, false, Batched);
        InitPreset(ID.featherPuff, m_featherPuff, 2, false, Batched);
        InitPreset(ID.icicles, m_icicles, 2, false, Batched);
        InitPreset(ID.laserHit, m_laserHit, 16, false, Batched);
        InitPreset(ID.laserFlash, m_laserFlash, 16, false, Batched);
        InitPreset(ID.meshGibs, m_newGibs, 1, false, Batched);
        InitPreset(ID.trashGibs, m_trashGibs, 1, false, Batched);
        InitPreset(ID.mineExplosionNoBubbles, m_mineExplosionNoBubbles, 5, false, Batched);
        InitPreset(ID.dustExplosion, m_dustExplosion, 9, false, Batched);
        InitPreset(ID.dustLarge, m_dustLarge, 6, false, Batched);
        InitPreset(ID.batchedBubble, m_batchedBubble, 6, false, Batched);
        InitPreset(ID.goldShine, m_goldShine, 1, false, Batched);
        InitPreset(ID.presentParticle, m_presentParticle, 4, false, Batched);
        InitPreset(ID.ignited, m_ignited, 1, false, Batched);
        InitPreset(ID.ignitedBlue, m_ignitedBlue, 1, false, Batched);
        InitPreset(ID.splashLandingStun, m_splashLandingStun, 4, false, Batched);
        InitPreset(ID.whipImpact, m_whipImpact, 15, false, Batched);
        InitPreset(ID.rockCrumbling, m_rockCrumbling, 10, false, Batched);
        InitPreset(ID.hammerShieldImpact, m_hammerShieldImpact, 10, false, Batched);
    }

    /// <summary>
    /// The count is how many can be lent at once; when the list is empty, Allocate returns null.
    /// With true, the emitter stops its particles while it is higher than -2.
    /// </summary>
    private void SetUpPools()
    {
        InitPreset(ID.bubbleSphereBoostBig, m_bubbleSphereBoostBig, 1, true, Pooled);
        InitPreset(ID.beachedDrops, m_beachedDrops, 1, false, Pooled);
        InitPreset(ID.bubbleSphereBoost, m_bubbleSphereBoost, 1, true, Pooled);
        InitPreset(ID.goldStars, m_goldStars, 1, false, Pooled);
        InitPreset(ID.dustSmall, m_dustSmall, 6, false, Pooled);
        SetUpWornThings();
        InitPreset(ID.laserStunBlue, m_laserStunBlue, 40, false, Pooled);
        InitPreset(ID.laserStunBlueLarge, m_laserStunBlueLarge, 60, false, Pooled);
        InitPreset(ID.rocketJetPyro, m_rocketJetPyro, 2, false, Pooled);
        InitPreset(ID.poisonCloud, m_poisonCloud, 50, false, Pooled);
        InitPreset(ID.bubbleSphereBoostMassive, m_bubbleSphereBoostMassive, 1, true, Pooled);
        InitPreset(ID.smoke, m_smoke, 20, false, Pooled);
        InitPreset(ID.smokeHelmet, m_smokeHelmet, 20, false, Pooled);
        InitPreset(ID.swimmerSplash, m_swimmerSplash, 30, false, Pooled);
        InitPreset(ID.surfaceFroth, m_surfaceFroth, 4, false, Pooled);
        InitPreset(ID.surfaceTrailMedium, m_surfaceTrailMedium, 10, false, Pooled);
        InitPreset(ID.surfaceTrailLarge, m_surfaceTrailLarge, 10, false, Pooled);
        InitPreset(ID.surfaceTrailSmall, m_surfaceTrailSmall, 10, false, Pooled);
        InitPreset(ID.bubbleStream, m_bubbleStream, 20, true, Pooled);
        InitPreset(ID.bubbleStreamLite, m_bubbleStreamLite, 40, true, Pooled);
        InitPreset(ID.bubbleSphere, m_bubbleSphere, 50, true, Pooled);
    }

    /// <summary>Lasers and large jets are only there for a shark that wears what makes them.</summary>
    private void SetUpWornThings()
    {
        var sharks = App.sharkStats.OrNone();
        if (Wears("Laser"))
        {
            InitPreset(ID.laserStunSmall, m_laserStunSmall, 20, false, Pooled);
            InitPreset(ID.laserStunLarge, m_laserStunLarge, 20, false, Pooled);
        }
        InitPreset(ID.rocketJet, m_rocketJet, 4, false, Pooled);
        // Goes by the order of SharkType: a type before greatWhite gets no large jets, whatever it
        // wears. It also guards the reading of sharks below.
        if (!sharks.Alive() || sharks.currentGameplaySharkType < SharkType.greatWhite) return;
        if (sharks.currentShark == SharkType.robo || Wears("Jet Pack") || Wears("Baby Robo") || Wears("Baby Astronaut"))
        {
            InitPreset(ID.rocketJetLarge, m_rocketJetLarge, 4, false, Pooled);
        }
    }

    /// <summary>
    /// False as soon as a link is missing: no stats, no such item, or a shark number outside
    /// isEquipped. The "is var" part always matches and only names the number for the range check.
    /// </summary>
    private static bool Wears(string item) =>
        App.sharkStats.Alive() && App.inventoryManager?.TheInventory.FindItemByName(item) is { } owned
        && (int)App.sharkStats.currentShark is var shark && shark >= 0 && shark < owned.isEquipped.Length && owned.isEquipped[shark];

    private void InitPreset(ID id, Thing? template, int count, bool underWaterOnly, PlaybackType playback)
    {
        var isSlow = Deza._Instance.Alive() && PlatformUtils.Instance.deviceType == PlatformUtils.DeviceType.low;
        // Whole-number halving: 15 becomes 7 and 6 becomes 3, while 5 stays 5, so no pool is
        // halved to 0.
        if (isSlow && count > SmallPool) count /= 2;
        // Stored before the checks below, so an effect without a template still has an entry:
        // Allocate then returns null without logging, while a burst logs the missing batcher.
        var preset = m_presets[(int)id] = new PresetInfo { template = template, isUnderWaterOnly = underWaterOnly };
        if (count == 0 || !template.Alive()) return;
        switch (playback)
        {
            case Batched: preset.particleBatcher = BatchedParticleManager.Instance.GetParticleBatcher(template); break;
            case Pooled:
                preset.freeList = new List<Emitter>(count);
                Fill(preset, id, count);
                break;
            default: throw new ArgumentOutOfRangeException(nameof(playback), playback, null);
        }
    }

    /// <summary>Made like creatures, so that an emitter comes off an owner that dies instead of dying with it.</summary>
    private static void Fill(PresetInfo preset, ID id, int count)
    {
        for (var i = 0; i < count; i++)
        {
            var made = SpawnerManager.Spawn(preset.template!, null, Vector3.Zero, Maths.About(Vector3.UnitX, 180), 1, -1);
            var emitter = made.Add<Emitter>();
            // Gives the emitter the id by which it later returns to its list or reports its loss.
            emitter.Init(id, preset.isUnderWaterOnly);
            // Resting emitters are off; Allocate switches them on, without which SwitchOn ignores
            // a dead one.
            made.On = false;
            preset.freeList!.Add(emitter);
        }
    }

    private void SetUpCandy()
    {
        m_start = QZMApp.Instance.qzmStarCandy;
        // Without the template candy stays null, and EmitHumanEatParticle does nothing.
        if (!m_start.Alive()) return;
        var made = Templates.Make(m_start);
        candy = made.Get<ParticleView>();
        // EmitHumanEatParticle only moves and plays this one copy and does not switch it on.
        made.On = true;
    }
}
