/// <summary>Makes the creatures and things of a run, and takes them away.</summary>
public sealed partial class SpawnerManager : Component
{
    /// <summary>Sorts the places of a loaded world, so that those near the shark are found at once.</summary>
    public void CreateSpawnerGrid() { }

    /// <summary>Removes an object. What came from templates of its own below it stays in the scene.</summary>
    public static void KillObject(Thing? obj, bool onlyCulled)
    {
        if (!obj.Alive()) return;
        foreach (var own in obj.GetAllBelow<PrefabInstance>(withInactive: true))
        {
            if (own.Thing != obj) own.Thing.Parent = null;
        }
        obj.Remove();
    }
}
