/// <summary>
/// Carries the player's progress from all managers into a save, and back. A key that nobody writes any more stays in the save
/// as it was, and a part whose owner has nothing to say keeps what it held.
/// </summary>
public sealed partial class PersistencePopulation
{
    /// <summary>Nobody reads it.</summary>
    private const int DataFormatVersion = 2;

    /// <summary>The save that is being read, or written, at this moment.</summary>
    private static PersistenceData? mDataToLoadFrom, mDataToWriteTo;

    public void ApplyData(PersistenceData persistenceData) => ApplyDataZELK(persistenceData, static () => Load(edition));

    public void GenerateData(PersistenceData persistenceData) => GenerateDataZELK(persistenceData, static () => Store(edition));

    /// <summary>
    /// Hands every value to its owner; an empty save gives them all their first values. It throws at the first value that makes
    /// no sense. Later steps look at earlier ones: the selection at the sharks, the squads at what the player owns.
    /// </summary>
    public static void ApplyDataZELK(PersistenceData persistenceData, Action callback)
    {
        mDataToLoadFrom = persistenceData;
        try
        {
            Load(statistics);
            Load(settings);
            Load(business);
            LoadSharks();
            LoadMissions();
            LoadSelection();
            LoadMuseum();
            LoadReadDescriptions();
            LoadInventory();
            Load(spawners);
            Load(social);
            LoadAnalytics();
            LoadPortals();
            Load(purchases);
            LoadCollections();
            Load(events);
            LoadSquads();
            LoadPromotions();
            Load(visits);
            Load(collectables);
            Load(choices);
            Load(offers);
            callback();
        }
        finally { mDataToLoadFrom = null; }
    }

    public static void GenerateDataZELK(PersistenceData persistenceData, Action callback)
    {
        mDataToWriteTo = persistenceData;
        try
        {
            AddValue("DataFormatVersion", DataFormatVersion);
            Store(settings);
            Store(statistics);
            Store(business);
            Store(choices);
            StoreMissions();
            StoreSharks();
            StoreSelection();
            StoreMuseum();
            StoreReadDescriptions();
            StoreClothesAtHome(StoreInventory);
            Store(spawners);
            Store(social);
            StoreAnalytics();
            StorePortals();
            Store(purchases);
            StoreCollections();
            Store(events);
            AddValue("VYN_ProfileID", VYNManager.VYNProfileID);
            StoreClothesAtHome(StoreSquads);
            StorePromotions();
            Store(visits);
            Store(collectables);
            StoreAge();
            Store(offers);
            callback();
        }
        finally { mDataToWriteTo = null; }
    }
}
