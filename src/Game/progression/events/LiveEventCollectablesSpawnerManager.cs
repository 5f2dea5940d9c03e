/// <summary>Hides today's pieces of the campaign in some of its places.</summary>
public sealed class LiveEventCollectablesSpawnerManager : Component
{
    /// <summary>They are switched off until they are chosen.</summary>
    [Stored] public Thing[] m_liveEventCollectablesSpawner = [];

    private readonly List<int> mSpawnersActive = [];

    public static LiveEventCollectablesSpawnerManager? Instance { get; private set; }

    protected override void Wake()
    {
        // In the first game loop the object removes itself before it becomes Instance, and no
        // place is filled.
        if (ZELKAnalytics.m_GameLoopCount == 1) { Thing.Remove(); return; }
        Instance = this;
        var campaigns = LiveEventCollectablesManager.Instance;
        // The count is the least of the pieces open, the places and, with a campaign, the pieces
        // left in total: 7, 10 and 4 give 4.
        var count = Math.Min(campaigns.CollectablesToCollect(), m_liveEventCollectablesSpawner.Length);
        if (campaigns.GetCurrentLiveEvent() is { } campaign)
            count = Math.Min(count, campaign.m_maxCollectablesToCollect - campaign.m_totalItemsCollected);
        if (count <= 0) return;
        var template = Templates.Get(campaigns.GetPrefabPath());
        // A slot drawn twice is drawn again. The loop ends because count cannot exceed the number
        // of places.
        while (mSpawnersActive.Count < count)
        {
            var slot = Dice.Int(0, m_liveEventCollectablesSpawner.Length);
            if (!mSpawnersActive.Contains(slot)) Fill(slot, template);
        }
    }

    private void Fill(int slot, Thing? template)
    {
        mSpawnersActive.Add(slot);
        var place = m_liveEventCollectablesSpawner[slot];
        // A place looks at what it gives when it wakes.
        if (place.Get<Spawner>() is { } spawner)
        {
            spawner.OnSpawnedObjectedKilledEvent = CollectableCollected;
            // Without a live template the spawner keeps the object it was set up with.
            if (template.Alive()) spawner.m_spawnObject = template;
        }
        place.On = true;
    }

    public void CollectableCollected(Spawner spawner)
    {
        var at = spawner.Thing.Position;
        // Coordinates are cut towards zero and written culture-free: 12.7 and -3.2 become "12,-3".
        LiveEventCollectablesManager.Instance.CollectableCollected(FormattableString.Invariant($"{(int)at.X},{(int)at.Y}"));
        App.spawnerManager.RemoveSpawner(spawner);
        spawner.OnSpawnedObjectedKilledEvent = null;
        spawner.Thing.On = false;
        // The list holds slots, not things, so the place is turned back into its index.
        mSpawnersActive.Remove(Array.IndexOf(m_liveEventCollectablesSpawner, spawner.Thing));
    }
}
