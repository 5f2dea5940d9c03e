/// <summary>Removes its object after a while. Life stands still while the game is paused.</summary>
public sealed partial class AutoDeleter : Component
{
    [Stored] private float m_lifeTime;

    public SharedData? TheSharedData { get; private set; }

    /// <summary>Joins the group whose life and fade times it takes over. Only the first call counts.</summary>
    public void Initialize(SharedData? data)
    {
        if (TheSharedData != null) return;
        TheSharedData = data;
        if (data == null)
        {
            ZELK.ZELKLogger.LogError("Null shared data has been passed into this AutoDeleter for object: " + Thing.Name, Thing);
            return;
        }
        m_lifeTime = data.m_lifeTime;
        data.Retain();
    }

    protected override void Frame()
    {
        if (App.paused) return;
        m_lifeTime -= Clock.Delta;
        if (m_lifeTime <= 0) SpawnerManager.KillObject(Thing, false);
    }

    protected override void Removed()
    {
        if (TheSharedData != null) TheSharedData.Release();
        else ZELK.ZELKLogger.LogError("Shared data has not been set on AutoDeleter for object: " + Thing.Name);
    }
}
