/// <summary>The ball of the beach. Each touch that keeps it in the air pays, and a long juggle brings a gem once in a run.</summary>
public class Football : FloatingBall
{
    [Stored] public int m_coinsForJuggling = 1, m_gemsForLongJuggle = 1, m_numLongJuggleHits = 5;
    [Stored] public float m_healthForJuggling = 2;

    /// <summary>Touches closer together than this count as one.</summary>
    [Stored] public float m_juggleMinTime = 0.5f;

    private bool m_keepyUppyActive;
    private int m_numKeepyUppyHits;
    /// <summary>
    /// Seconds until the next touch by the shark can count; it stops at zero.
    /// </summary>
    private float m_lockTimer;

    protected override void Frame()
    {
        m_lockTimer = MathF.Max(0, m_lockTimer - Clock.Delta);
        // The centre is one radius above height 0 when the ball's underside reaches the water, and
        // that ends the juggle.
        if (Thing.Position.Y <= m_radius) EndJuggle();
    }

    private void EndJuggle() => (m_keepyUppyActive, m_numKeepyUppyHits) = (false, 0);

    protected override void ContactBegan(Contact contact)
    {
        // A pelican is told of the hit and the count survives this first contact; land or anything
        // else ends it.
        if (IsShark(contact)) OnTouchedByShark();
        else if (contact.Other.Get<AIPelican>() is { } bird) bird.OnHitByFootball();
        else EndJuggle();
    }

    protected override void ContactStays(Contact contact) { if (!IsShark(contact)) EndJuggle(); }

    private void OnTouchedByShark()
    {
        // The sound comes before the lock is asked, so a hard hit is heard even when it doesn't
        // count. An ignored touch doesn't prolong the lock.
        SoundIfHitHard(Sfx.sfx_FootballHit);
        if (m_lockTimer > 0) return;
        // The first touch only starts the juggle. With 5 hits needed, touches two to six score 1
        // to 5, and the sixth brings the gem.
        if (m_keepyUppyActive) Score();
        (m_keepyUppyActive, m_lockTimer) = (true, m_juggleMinTime);
    }

    private void Score()
    {
        var at = Thing.Position;
        m_numKeepyUppyHits++;
        Surroundings.Note($"{m_numKeepyUppyHits}", at);
        Surroundings.Play(Sfx.sfx_FootballCheer, at);
        var winsGem = !GameLogic.gotFootballGem && m_numKeepyUppyHits == m_numLongJuggleHits;
        // The flag lives in GameLogic, so another football can't pay the gem again while it is
        // set.
        GameLogic.gotFootballGem |= winsGem;
        var gems = winsGem ? m_gemsForLongJuggle : 0;
        GameLogic.player!.AwardPointsHealthBoostCoinsGemsGrowth(0, m_healthForJuggling, 0, m_coinsForJuggling, gems, 0);
        if (m_coinsForJuggling > 0) CoinsDealer.Instance.InstantiateCoins(at, m_coinsForJuggling);
        if (gems > 0) CoinsDealer.Instance.InstantiateDiamonds(at, gems);
    }
}
