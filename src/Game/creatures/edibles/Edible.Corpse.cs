public partial class Edible
{
    private static bool AreCorpsesAllowed => MiscManager.Instance.IsCorpseAllowed();

    /// <summary>How many pieces fly, how far apart and how large.</summary>
    public static (int pieces, float radius, float scale) GibsOf(GibSpawnType size, bool hasCorpse, bool extraGore, bool fewPieces)
    {
        // With extra gore a creature whose size is none still gets a base row: large if it has a
        // corpse, small if not. Without extra gore, none stays none and yields zero pieces.
        var asked = size != GibSpawnType.none || !extraGore ? size : hasCorpse ? GibSpawnType.large : GibSpawnType.small;
        var (pieces, radius, scale) = asked switch
        {
            GibSpawnType.small => (2, 0.05f, 0.75f),
            GibSpawnType.medium => (4, 0.2f, 1f),
            GibSpawnType.large => (6, 0.6f, 1.5f),
            _ => (0, 0f, 0f),
        };
        // The cap comes before the tripling below, so it limits the base and not the result: a
        // large one with extra gore gives 18 pieces within radius 2.4, or 9 with fewPieces.
        if (fewPieces) pieces = Math.Min(pieces, 3);
        if (!extraGore) return (pieces, radius, scale);
        // A creature with neither a gib size nor a corpse gets one small piece here, whatever row
        // was chosen above.
        return size != GibSpawnType.none || hasCorpse ? (pieces * 3, radius * 4, scale) : (1, 0.2f, 0.5f);
    }

    public virtual void SpawnGibs()
    {
        if (m_noBloodOrGibs) return;
        var fewPieces = App.LowOrMediumDevice || GameLogic.reasonableGore;
        var (pieces, radius, scale) = GibsOf(m_gibSpawn, m_corpsePrefab.Alive(), GameLogic.extraGore, fewPieces);
        if (pieces > 0) ParticleManager.SpawnGibs(pieces, position, radius, scale, true);
    }

    public void SwitchToCorpse()
    {
        // The corpse copies position, rotation and swallowing state from this object, so it must
        // be made before the object is killed.
        LeaveCorpse(isInMouth: true);
        SpawnerManager.KillObject(Thing, false);
    }

    /// <summary>In the mouth the corpse goes on where the living one was; a burst one only scatters.</summary>
    private void LeaveCorpse(bool isInMouth)
    {
        // m_forceShowCorpse overrides the setting that forbids corpses, but not a missing prefab.
        if (!m_corpsePrefab.Alive() || !m_forceShowCorpse && !AreCorpsesAllowed) return;
        var made = Templates.Make(m_corpsePrefab, position, m_transform.Rotation);
        if (made.Get<Corpse>() is not { } corpse) return;
        corpse.Init(m_transform, isInMouth && m_rotateToMouth, isInMouth && m_isBeingSwallowed,
            isInMouth && m_swallowDownThroat, isInMouth && m_canFade, isInMouth && m_useSwallowShader, m_noBloodOrGibs,
            m_attacker, m_swallowSpeedScale, m_dyingLocalPos, m_dyingLocalRot);
    }
}
