/// <summary>The mission shells that the world map shows.</summary>
public sealed partial class SpawnerManager
{
    private void FileMissionShell(Spawner place, MissionShellData shell)
    {
        // The list for a shark type is made with its first shell, so a type without shells has no
        // entry here.
        if (!m_missionShells.TryGetValue(shell.sharkType, out var shells)) m_missionShells[shell.sharkType] = shells = [];
        if (place is MissionShellSpawner own) shells.Add(own);
    }

    public void SpwanMissionShellsInMap()
    {
        // Only shells filed under the shark now in play are shown; without an entry the map stays
        // as it is.
        if (!m_missionShells.TryGetValue(App.sharkStats.currentShark, out var shells)) return;
        foreach (var place in shells)
        {
            if (!place.CanSpawn() || !place.m_spawnObject.Alive()) continue;
            var shell = Templates.Make(place.m_spawnObject, place.Transform.Position, Quaternion.Identity);
            var sizer = shell.Add<MapObjectResizer>();
            (sizer.m_scaleMaxOrtho, sizer.m_scaleMinOrtho) = (new Vector3(5), new Vector3(2));
            Util.SetLayerRecursively(shell, "MapObject");
            // Templates.Make, unlike Spawn, adds no link to the place, so it is added here by
            // hand.
            shell.Add<SpawnedObject>().Init(place, null);
            m_missionShellsSpawned.Add(shell);
        }
    }

    public void RemoveMissionShellsFromMap()
    {
        // A shell may have gone since it was listed, hence the check. Clearing keeps the next
        // showing from dragging old entries along.
        foreach (var shell in m_missionShellsSpawned) if (shell.Alive()) shell.Remove();
        m_missionShellsSpawned.Clear();
    }
}
