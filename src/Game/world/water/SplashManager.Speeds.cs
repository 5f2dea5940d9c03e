public partial class SplashManager
{
    private const int Rows = SharkStats.numPlayerSharkTypes;

    /// <summary>For each shark the speed from which it draws any foam, and those above which the trail is medium and large.</summary>
    private static readonly float[,] sharkToWake = FillTable();

    private static (float least, float medium, float large) SpeedsOf(SharkType shark)
    {
        // A shark outside the table takes the nearest row instead of throwing.
        var row = Math.Clamp((int)shark, 0, Rows - 1);
        return (sharkToWake[row, 0], sharkToWake[row, 1], sharkToWake[row, 2]);
    }

    /// <summary>
    /// Rows follow the numbers of SharkType. A shark that no call of Set names keeps three zeros,
    /// so a new type needs a place in one of the lists.
    /// </summary>
    private static float[,] FillTable()
    {
        var table = new float[Rows, 3];
        void Set(float least, float medium, float large, params ReadOnlySpan<SharkType> sharks)
        {
            // Here the number is not clamped as in SpeedsOf: a type numbered Rows or higher throws
            // while the class initialises. A type named twice keeps the values of the later call.
            foreach (var shark in sharks) (table[(int)shark, 0], table[(int)shark, 1], table[(int)shark, 2]) = (least, medium, large);
        }
        // Read as: foam from speed 1, medium above 15, large above 100.
        Set(1, 15, 100, SharkType.reef);
        Set(1, 10, 100, SharkType.mako);
        Set(1, 10, 20, SharkType.hammerhead, SharkType.hammerheadEvolved);
        Set(1, 8, 15, SharkType.tiger, SharkType.horror, SharkType.tigerEvolved, SharkType.xenoEvolved, SharkType.abysvaderEdulved);
        Set(1, 7, 12, SharkType.greatWhite, SharkType.ice, SharkType.robo, SharkType.mosasaur, SharkType.xeno, SharkType.pyro, SharkType.box,
            SharkType.narwhal, SharkType.ghost, SharkType.sharkeleon, SharkType.wereshark, SharkType.mosasaurEvolved);
        Set(2, 14, 24, SharkType.megalodon, SharkType.alien, SharkType.moby, SharkType.dino, SharkType.ruroru, SharkType.vizizader,
            SharkType.vudivuzed, SharkType.kraken, SharkType.zadirevo, SharkType.vizizaderEvolved);
        return table;
    }
}
