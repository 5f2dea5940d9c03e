public partial class ParticleManager
{
    /// <summary>
    /// The numbers are indices into m_presets, so they must run from 0 without gaps; a new effect
    /// goes before numID and needs its own InitPreset call.
    /// </summary>
    public enum ID
    {
        /// <summary>
        /// It lies outside the array, so SpawnAttached and EmitBatchedParticles turn it away before
        /// looking anything up.
        /// </summary>
        none = -1,
        bloodTrail, bloodCloud, bubbleStream, bubbleStreamLite, mineExplosion, bubbleSphere, surfaceFroth, featherPuff, beachedDrops,
        swimmerSplash, splashJumpSmall, splashJumpMedium, splashJumpLarge, surfaceTrailSmall, surfaceTrailMedium, surfaceTrailLarge,
        splashSmall, splashMedium, splashLarge, bubbleSphereBoost, smoke, bubbleExplosion, dustSmall, dustLarge, laserFlash, laserHit,
        laserStunSmall, laserStunLarge, goldStars, rocketJet, rocketJetLarge, rocketJetPyro, bubbleSphereBoostBig, laserStunBlue,
        laserStunBlueLarge, bubbleSphereBoostMassive, icicles, mineExplosionNoBubbles, meshGibs, ignited, batchedBubble,
        splashLandingStun, goldShine, presentParticle, batSmoke, ignitedBlue, dustExplosion, BlueExplosion, whipImpact, smokeHelmet,
        rockCrumbling, hammerShieldImpact, poisonCloud, trashGibs,
        numID,
    }
}
