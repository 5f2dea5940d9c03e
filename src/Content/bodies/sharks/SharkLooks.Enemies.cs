/*
 * Derives the hostile sharks from the player's builds: Add copies a look, replaces its name,
 * length, detail, eyes and frown, scales teeth and eye size, and clears the moves. The table is
 * filled once, when the class is initialized, and Enemy reads it without regard to case. Extras,
 * fin factors and belly colour come over unchanged, so editing a build also changes the enemies
 * made from it.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.sharks;

/// <summary>Sharks that bite back: the same builds with fewer triangles, redder eyes and louder colours.</summary>
public static partial class SharkLooks
{
    private static readonly Dictionary<string, SharkLook> enemies = Enemies();

    public static IEnumerable<string> EnemyNames => enemies.Keys;

    /// <summary>The look of a hostile shark by its type ("enemySharkReef"), or null.</summary>
    public static SharkLook? Enemy(string type) => enemies.GetValueOrDefault(type);

    private static Dictionary<string, SharkLook> Enemies()
    {
        var made = new Dictionary<string, SharkLook>(StringComparer.OrdinalIgnoreCase);
        // A new back colour also sets the spine to 0.45 of it, with alpha set to 1; leaving out
        // back or tips keeps the build's own colour. Megalodon's teeth go from 1.65 to 2.0625 and
        // its eyes from 0.72 to 0.792. Adding a type twice keeps the later look.
        void Add(string type, SharkLook look, float length, string back = "", string tips = "") => made[type] = look with
        {
            Name = type,
            Length = length,
            Detail = 1,
            // Any more, and the lid would stand before the eye instead of above it.
            Frown = 1.1f,
            Eye = Hex("FF3B1F"),
            EyeWhite = Hex("FFE08A"),
            Teeth = look.Teeth * 1.25f,
            EyeSize = look.EyeSize * 1.1f,
            Back = back == "" ? look.Back : Hex(back),
            Spine = (back == "" ? look.Spine : Hex(back) * 0.45f) with { A = 1 },
            FinTips = tips == "" ? look.FinTips : Hex(tips),
            Moves = [],
        };
        Add("enemySharkReef", Reef, 2.2f, "6C5BB8", "E8402A");
        Add("enemySharkHammerhead", Hammerhead, 3.5f, "C8692E", "7A1E14");
        Add("enemySharkGreatWhite", GreatWhite, 5, "5C6C86", "C2221E");
        Add("enemySharkMegalodon", Megalodon, 7);
        Add("enemySharkAlien", Alien, 6);
        Add("enemyMosasaurus", Mosasaur, 7);
        Add("alienEnemySharkXeno", Xeno, 6.5f);
        Add("alienSharkReef", Alien, 2.4f, "3CB88A", "E03CFF");
        Add("enemySharkMobyDick", Moby, 8);
        Add("enemySharkDino", Dino, 7);
        Add("enemyRoboShark", Robo, 4);
        // Shares the Robo build, whose plates have fixed colours, so only back, spine and fin tips
        // differ.
        Add("enemyJetShark", Robo, 3.4f, "D8432E", "FFD23C");
        Add("enemySharkHorror", Horror, 3);
        Add("enemySharkPyro", Pyro, 4);
        Add("enemySharkIce", Ice, 3.4f);
        Add("enemySharkZombie", Horror, 3, "8FA37A", "5A3A5A");
        Add("QZMEnemySharkZombie", GreatWhite, 7, "7AA89A", "2E2A4A");
        Add("enemySharkVudivuzed", Vudivuzed, 7.5f);
        Add("enemySharkRuroru", Ruroru, 8);
        Add("enemySharkVizizader", Vizizader, 7.5f);
        Add("enemySharkKraken", Kraken, 8);
        Add("enemySharkZadirevo", Zadirevo, 8);
        return made;
    }
}
