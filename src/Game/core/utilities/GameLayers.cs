/// <summary>What lives on which layer, and who meets whom.</summary>
public static class GameLayers
{
    /// <summary>Land, and whatever stops everybody.</summary>
    public const int Default = 0;

    /// <summary>What the solid pieces of land are called: jets stop at them, and a landing on them shakes the earth.</summary>
    public const string LandName = "level_01_collision";

    public const int Player = 8, Fish = 9, Spawner = 10, Mine = 11, HitPlayerOnly = 12, HitAllEdibles = 13;
    public const int SolidEnemy = 14, PassableEnemy = 15;

    /// <summary>Currents and areas.</summary>
    public const int Volume = 16;

    /// <summary>Shots of the player, and meteors.</summary>
    public const int PlayerShot = 17;

    public const int SolidEdible = 18, Breath = 19, PlayerAndBackground = 20, MapObject = 21, WorldEdge = 22, Impaler = 23;
    /// <summary>Baby sharks: only land is in their way.</summary>
    public const int Baby = 24;

    /// <summary>The player's fins: only what is shot at him meets them.</summary>
    public const int Fins = 25;

    public const int Environment = 26, Ghost = 27, Garbage = 28, GUI = 29;

    private static readonly Dictionary<string, int> byName = new()
    {
        ["Default"] = Default, ["Player"] = Player, ["HitPlayerOnly"] = HitPlayerOnly, ["HitAllEdibles"] = HitAllEdibles,
        ["MapObject"] = MapObject, ["Impaler"] = Impaler, ["GUI"] = GUI,
    };

    /// <summary>Each pair stands here once.</summary>
    [Registers]
    private static void LetThemMeet()
    {
        Physics.LetMeet(Default, Default, Player, Fish, Mine, SolidEnemy, PlayerShot, SolidEdible, PlayerAndBackground, Impaler, Baby, Garbage);
        Physics.LetMeet(Player, Mine, HitPlayerOnly, SolidEnemy, Volume, SolidEdible, PlayerAndBackground, WorldEdge);
        Physics.LetMeet(Fish, HitAllEdibles, SolidEnemy, Volume, PlayerShot, SolidEdible, Breath, Impaler);
        Physics.LetMeet(Mine, HitAllEdibles, PlayerShot, Breath, Impaler);
        Physics.LetMeet(HitAllEdibles, SolidEnemy, PassableEnemy, SolidEdible, PlayerAndBackground, Garbage);
        Physics.LetMeet(SolidEnemy, SolidEnemy, Volume, PlayerShot, SolidEdible, Impaler);
        Physics.LetMeet(PassableEnemy, PlayerShot, Breath, Impaler);
        Physics.LetMeet(SolidEdible, SolidEdible, Volume, PlayerShot, Breath, Impaler);
        Physics.LetMeet(PlayerAndBackground, Fins);
    }

    /// <summary>-1 for a name that no layer has.</summary>
    public static int Find(string name) => byName.GetValueOrDefault(name, -1);
}
