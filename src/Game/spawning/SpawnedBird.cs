/// <summary>A bird comes from no place: it stays for a while, and then as long as it is near the view.</summary>
public sealed class SpawnedBird : SpawnedObject
{
    private const float m_minLifeTime = 4, ExtraHeightWithJetPack = 10;

    private float m_lifeTime;

    public event Action<SpawnedBird>? Killed;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        if (GameLogic.player is { hasJetPack: true }) m_cullingBounds.UpdateSize(m_cullingBounds.w, m_cullingBounds.h + ExtraHeightWithJetPack);
    }

    protected override void UpdateCulling()
    {
        m_lifeTime += Clock.Delta;
        if (m_lifeTime < m_minLifeTime) return;
        m_cullingBounds.UpdateCentre(Thing.Position);
        m_isOnScreen = GameCamera.screenWorldBoundsFast is { } view && view.Intersects(m_cullingBounds);
        if (GameCamera.keepAliveWorldBoundsFast is { } near && !near.Intersects(m_cullingBounds)) SpawnerManager.KillObject(Thing, true);
    }

    public override void OnKilled(bool onlyCulled)
    {
        var killed = Killed;
        Killed = null;
        killed?.Invoke(this);
    }
}
