/*
 * Puts the pumpkins, eggs and statue pieces of seasonal hunts on the sea map. Each method walks
 * the spawners of the loaded world, makes a Marker for each fitting place under a root of its own,
 * and then moves that root to the MapObject layer, which the map camera draws. The two methods
 * share no state.
 */
using SharkTide.Content.pictures;
using SharkTide.Content.seasons;
using SharkTide.Content.world.ways;

namespace SharkTide.Content.frontend.hud;

/// <summary>The markers of the seasons' hunts, for those places that the run has.</summary>
internal static partial class WorldMap
{
    private const string EggPlace = "SP_EasterEgg_";

    [Scene("Map")]
    private static void Hunts()
    {
        var (eggs, pumpkins) = (new Thing("EasterEggs"), SeasonPlaces.Switched("Halloween", "PF_PumpkinsMapObject"));
        // Sorted by number, because the manager takes the markers as a plain list: numbers 7, 1
        // and 3 arrive as 1, 3, 7. Where two places share a number, the later marker takes the
        // slot.
        var markers = new SortedList<int, Thing>();
        foreach (var place in World.FindAll<PumpkinSpawnerData>())
            markers[place.m_pumkinNumber] = Marker(pumpkins, "Pumpkin", place.Thing.Position.XY(), "pumpkin", EventPictures.Pumpkin, size: 0.7f);
        pumpkins.Add<PumpkinMapManager>().m_Pumpkins = [.. markers.Values];
        foreach (var place in World.FindAll<EasterEggSpawnerData>())
        {
            if (!place.Thing.Name.StartsWith(EggPlace, StringComparison.Ordinal)) continue;
            var egg = Marker(eggs, "Egg:" + place.Thing.Name[EggPlace.Length..], place.Thing.Position.XY(), "egg", EventPictures.Egg, size: 0.7f);
            egg.Add<TypeAttributes>().ID = TypeAttributes.TypeID.easterEgg;
            egg.Add<MapObject>();
        }
        eggs.SetLayerBelow(GameLayers.MapObject);
        pumpkins.SetLayerBelow(GameLayers.MapObject);
    }

    /// <summary>The summer's pieces of the shark statue that are still to be had.</summary>
    [Scene("Map")]
    private static void Statue()
    {
        var pieces = new Thing("PF_SharkOfLibertyMapItem");
        foreach (var place in App.spawnerManager.Alive() ? App.spawnerManager.allSpawners : [])
        {
            // A spawner without a spawn object gives null here, which differs from the wanted kind
            // and so is skipped too.
            if (place.m_spawnObject.OrNone()?.Get<TypeAttributes>()?.ID != TypeAttributes.TypeID.SharkStatuePiece) continue;
            if (place.state != Spawner.State.dead) Marker(pieces, "StatuePiece", place.Thing.Position.XY(), "treasure", Emblems.Treasure, size: 0.6f);
        }
        pieces.SetLayerBelow(GameLayers.MapObject);
    }
}
