/// <summary>How a cage ends.</summary>
public partial class SharkCage
{
    private const int Pieces = 8;
    private const float SmallPiece = 0.75f, MostSpin = 200;

    /// <summary>
    /// Without a renderer the box has no size, so debris starts at the cage's own place.
    /// </summary>
    private Bounds Outline => m_mainRenderer.Alive() ? m_mainRenderer.Bounds : new Bounds(Thing.Position, Thing.Position);

    /// <summary>Its place remembers the damage; the divers come back with the next boat.</summary>
    public void OnParentBoatDestroyed()
    {
        // Set first, so that neither a break already asked for nor the removal of the cage makes
        // it fly apart afterwards.
        m_isOver = true;
        if (m_spawnerData.Alive()) m_spawnerData.hitPoints = m_hitPointsRemaining;
        foreach (var man in m_men) if (man.Alive()) SpawnerManager.KillObject(man.Thing, true);
    }

    /// <summary>
    /// Runs from the frame after a request. It pays only for a cage that was rammed or blown up,
    /// since an eaten one was paid for by the bite.
    /// </summary>
    private void Explode()
    {
        if (m_isOver) return;
        FlyApart();
        if (!m_explodeDueToEating && GameLogic.player is { } shark)
        {
            Wrecking.Pay(shark, Thing, Thing.Position, m_pointsForKilling, m_healthForKilling);
        }
        // Flying apart has already marked the cage as over, so its removal here does not scatter
        // the pieces a second time.
        SpawnerManager.KillObject(Thing, false);
    }

    /// <summary>A blast takes it away before its next frame, and its divers would hang in the water for ever.</summary>
    protected override void Removed() { if (m_requestExplode && !m_isOver && !World.IsUnloading) FlyApart(); }

    private void FlyApart()
    {
        m_isOver = true;
        Surroundings.Play(Sfx.sfx_CageImpactSmashed, Thing.Position);
        SpawnDebris(large: true);
        var centre = Outline.Centre;
        var broken = SpawnerManager.Spawn(m_destroyedPrefab, null, Thing.Position, Thing.Rotation, m_scale, -1);
        // The broken cage keeps its parts below its first child. Each is cut loose before it is
        // thrown outwards from the middle, so that it moves by itself.
        foreach (var part in Util.GetImmediateChildren(broken.Children[0]))
        {
            part.Parent = null;
            Wrecking.Throw(part, Util.NormalizedXY(part.Position - centre) * Util.RandRange(4f, 6f), 0, MostSpin);
        }
        // The divers have to hear of it here, while the cage still knows them.
        foreach (var man in m_men) if (man.Alive()) man.OnCageDestroyed();
    }

    private void SpawnDebris(bool large)
    {
        var (box, template) = (Outline, large ? m_debrisLargePrefab : m_debrisSmallPrefab);
        for (var i = 0; i < Pieces; i++)
        {
            // Anywhere in the outline, but at depth 0. The same point then gives the direction of
            // the throw, away from the centre.
            var at = new Vector3(Util.RandRange(box.Low.X, box.High.X), Util.RandRange(box.Low.Y, box.High.Y), 0);
            var piece = SpawnerManager.Spawn(template, null, at, Debris.AnyRotation(), m_scale * (large ? 1 : SmallPiece), -1);
            Wrecking.Throw(piece, (at - box.Centre).Unit() * Util.RandRange(5f, 6f), 0, MostSpin);
        }
    }
}
