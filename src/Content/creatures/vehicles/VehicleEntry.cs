namespace SharkTide.Content.creatures.vehicles;

/// <summary>One record of "data/creatures/vehicles.json", which says what each field means.</summary>
public sealed class VehicleEntry : CreatureEntry
{
    public enum Mind
    {
        boat, rowed, finning, harpoon, cageBoat, cage, jetSki, paraglider, helicopter, sub, alienSub, bird, alienBird,
        dogfighter, patrol, cruiser, hovering, building, adrift,
    }

    public sealed class Seat
    {
        public string who = "";
        public Vector2 at;
        public float turn;
    }

    public Mind mind;
    public Seat[] crew = [];
    public string cage = "";
    public Vector2 hull = new(8.6f, 2), middle;
    public float speed = 5, range = 15, size = 1, glow;
    public float[] damage = [0];
    public int[] hitPoints = [1];
    public int weight, fires, divers;
    public Sfx engine = Sfx.sfx_Illegal;
    public NightDatEffect.Environment.DayState day = NightDatEffect.Environment.DayState.AnyTime;

    /// <summary>It makes further parts round itself once it is there.</summary>
    public bool HasRig => mind is Mind.paraglider or Mind.helicopter or Mind.cageBoat;

    /// <summary>A small helicopter is a toy that somebody steers from the beach.</summary>
    public bool IsToy => mind == Mind.helicopter && size < 1;

    public bool IsAlien => BodyName.StartsWith("alien", StringComparison.Ordinal);

    /// <summary>The value for the shark of this rank; the last one given holds for all larger ones.</summary>
    public static T ForRank<T>(T[] values, int rank) => values[Math.Min(rank, values.Length - 1)];
}
