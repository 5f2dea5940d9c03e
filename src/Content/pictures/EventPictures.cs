/*
 * Supplies event signs in three forms. The medals are finished sprites, made when the type is
 * initialised; the pumpkin and the egg stay lists of shapes, so that they can be built into other
 * pictures; the festival signs are made on request by the function that Register hands to Sprites
 * under the prefix "liveEventIcon/". Paths lie in a square of 100 and shapes go from back to
 * front.
 */
namespace SharkTide.Content.pictures;

/// <summary>The signs of contests and festivals, the medals of a ranking, and the markers of the seasons' hunts.</summary>
internal static class EventPictures
{
    /// <summary>
    /// Gold, silver, bronze: the index follows the ranking.
    /// </summary>
    public static readonly Sprite[] Medals = [Medal("#FFE68A", "#F0A01C"), Medal("#FFFFFF", "#9FB4CA"), Medal("#F5B987", "#B85E24")];

    /// <summary>
    /// The stem comes first, so that the body covers its foot, and the face last.
    /// </summary>
    public static readonly Shape[] Pumpkin =
    [
        new("M44 24L47 6H60L56 24Z", "#6AC84A", "#2E7A2A"),
        new("M50 24C84 10 98 40 94 62C90 90 64 94 50 90C36 94 10 90 6 62C2 40 16 10 50 24Z", "#FFB03A", "#E85A10"),
        new("M24 52L34 38L42 52ZM58 52L66 38L76 52ZM22 62L36 68L42 62L50 69L58 62L64 68L78 62C70 86 30 86 22 62Z", "#FFF6A0", "#FFD22E"),
    ];

    /// <summary>
    /// Nothing here clips the zigzag band to the shell. Its ends follow the shell's sides by their
    /// own numbers, 16 and 84 at a height of 62, so reshaping the egg means redrawing the band.
    /// </summary>
    public static readonly Shape[] Egg =
    [
        new("M50 6C72 6 84 42 84 60C84 82 68 94 50 94C32 94 16 82 16 60C16 42 28 6 50 6Z", "#FFB8DC", "#F0609E"),
        new("M18 48L29 40L39 48L50 40L61 48L71 40L82 48L84 62L71 56L61 64L50 56L39 64L29 56L16 62Z", "#FFF6A0", "#FFD22E"),
    ];

    /// <summary>
    /// The upper colour goes into the name to keep the medals' names apart. The disc starts at 30
    /// and hides the ribbons' lower ends at 40.
    /// </summary>
    private static Sprite Medal(string top, string bottom) => Drawn.Picture("medal " + top,
        new("M24 4H44L56 40H38Z", "#5CC0FF", "#1C6AD0"), new("M76 4H56L44 40H62Z", "#FF7A66", "#D42C2C"),
        new("M50 30A33 33 0 1 0 50.1 30Z", top, bottom), new("M50 44L56 56L69 58L59 67L62 80L50 73L38 80L41 67L31 58L44 56Z", "#FFFDF2"));

    /// <summary>
    /// The names are matched exactly. Null tells the caller that there is no such sign; a new
    /// festival needs a new case here.
    /// </summary>
    [Registers]
    private static void Register() => Sprites.RegisterFamily("liveEventIcon/", static name => name switch
    {
        "default" => MenuIcons.Trophy,
        "mooncake" => Drawn.Picture(name,
            new("M50 8Q64 2 71 14Q86 14 86 29Q98 36 92 50Q98 64 86 71Q86 86 71 86Q64 98 50 92Q36 98 29 86Q14 86 14 71Q2 64 8 50Q2 36 14 29Q14 14 29 14Q36 2 50 8Z", "#F5C06A", "#C0721E"),
            new("M50 22A28 28 0 1 0 50.1 22Z", "#FFDC8C", "#E09A3A"),
            new("M50 50C36 40 42 30 50 30C58 30 64 40 50 50C60 36 70 42 70 50C70 58 60 64 50 50C64 60 58 70 50 70C42 70 36 60 50 50C40 64 30 58 30 50C30 42 40 36 50 50Z", "#B8641E")),
        "heart" => Drawn.Picture(name, new("M50 92C14 66 4 48 6 32C9 8 40 4 50 28C60 4 91 8 94 32C96 48 86 66 50 92Z", "#FF7A66", "#D01C24"),
            new("M50 36L55 48L68 49L58 57L61 70L50 63L39 70L42 57L32 49L45 48Z", "#FFF2A0", "#FFC21E")),
        "zombie" => Drawn.Picture(name, new("M16 94C10 56 26 34 50 30C74 34 90 56 84 94Z", "#9CD8B4", "#4A8A78"),
            new("M26 36C26 4 74 4 74 36L84 42H16Z", "#4A4478", "#1E1A3A"), new("M42 22H58V64H42Z", "#FFE66A", "#F0B020"),
            new("M50 30V56M46 38H54", "#D01C24", IsLine: true),
            new("M30 52A6 6 0 1 0 30.1 52ZM70 52A6 6 0 1 0 70.1 52Z", "#FF4A3A"), new("M26 74H74L68 86L62 77L56 87L50 77L44 87L38 77L32 86Z", "#FFFFFF")),
        "turkey" => Drawn.Picture(name, new("M46 56L2 46L14 36L8 22L24 22L26 6L40 16L52 6L56 26ZM46 56L8 84L14 68L2 60Z", "#FFB03A", "#D8381E"),
            new("M30 58C40 30 80 30 90 56C82 84 42 86 30 58Z", "#C98A52", "#7A4620"), new("M86 50L99 57L86 63Z", "#FFE24A"),
            new("M80 64C90 66 88 84 81 84C76 82 76 70 80 64Z", "#FF4A4A", "#C01C24"), new("M74 45A6 6 0 1 0 74.1 45Z", "#FFFFFF")),
        _ => null,
    });
}
