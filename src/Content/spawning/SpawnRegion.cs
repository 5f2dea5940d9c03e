/*
 * Holds what one region is filled from: its extent, density and three lists of inhabitants, which
 * SpawnRegions reads.
 */
namespace SharkTide.Content.spawning;

/// <summary>One record of "data/spawning/regions.json", which says what each field means.</summary>
public sealed class SpawnRegion
{
    public string name = "";
    public AreaTransitionManager.Area area = AreaTransitionManager.Area.MainMap;
    public float from, to, dense = 1, foul = 100;
    public List<Inhabitant> lives = [], floats = [], behind = [];

    /// <summary>
    /// The pairs depth and count run from lowest to highest, with both ends of depth allowed; depth
    /// is positive downwards, though y is negative there.
    /// </summary>
    public class Inhabitant
    {
        public string creature = "";
        public float share = 1, radius = 3, back = 45, every = 60;
        public float[] depth = [2, 400];
        public int[] count = [1, 1];
        public bool shoal;
        public SharkType shark = SharkType.reef;
        public NightDatEffect.Environment.DayState day = NightDatEffect.Environment.DayState.AnyTime;
        public float chance = 100;
        public SharkType only = SharkType.none;
        public bool rush;
        public float apart;
    }
}
