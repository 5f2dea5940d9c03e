/// <summary>Leaves debris behind when it goes to pieces in view.</summary>
public sealed class SpawnDebrisWhenDestroyed : Component
{
    private const float DebrisLife = 2, DebrisFade = 1;

    [Stored] public Thing? m_debris;
    private bool m_isQuitting;

    protected override void GameClosing() => m_isQuitting = true;

    protected override void Removed()
    {
        // Objects are also removed when the game closes or the world unloads, and nothing new
        // should be made then.
        if (m_isQuitting || World.IsUnloading || !m_debris.Alive()) return;
        var camera = GameLogic.gameCamera;
        if (!camera.Alive() || !camera.ScreenWorldBounds.Contains(Thing.Position)) return;
        var debris = Templates.Make(m_debris, Thing.Position, Thing.Rotation);
        // Debris that brings its own deleter keeps that one's timing; other debris gets the two
        // constants above.
        if (debris.Has<AutoDeleter>()) return;
        debris.Add<AutoDeleter>().Initialize(new AutoDeleter.SharedData(DebrisLife, DebrisFade));
    }
}
