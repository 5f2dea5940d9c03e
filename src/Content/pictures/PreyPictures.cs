/*
 * Builds six small vector pictures from lists of shapes, each an SVG outline with one or two
 * colours. The coordinates lie between 0 and 100, and a list runs from back to front: fins and
 * limbs first, then the body, then eyes and mouth. Static field initialisers call Drawn.Picture,
 * so the sprites exist before Register reads them. Register then puts the four museum animals
 * under their texture names, while Fry and Bather are reached through their public fields.
 */
namespace SharkTide.Content.pictures;

/// <summary>What a shark's card shows as its prey, where that is no other shark.</summary>
internal static class PreyPictures
{
    private const string Ink = "#10182C", White = "#FFFFFF";

    /// <summary>
    /// The pale belly repeats the lower curve of the body, from 98.4 35.6 back to 17.7 58.1, so a
    /// change to one outline needs the same change in the other. The eye is a circle made of two
    /// arcs, because SVG drops an arc that ends where it starts: from 69.2 to 77.8 is 8.6, twice
    /// the radius of 4.3. Its centre is x 73.5 and that of the pupil 74.6, so the fish looks ahead,
    /// towards its snout.
    /// </summary>
    public static readonly Sprite Barracuda = Drawn.Picture("barracuda",
        new("M45 38.2L33.9 29.4L52.2 33.7ZM27.6 47.5L17.2 40.5L33.7 42.3ZM31.3 60.1L28.7 71.9L39.2 60.1Z", "#FF7A4A", "#C23A1E"),
        new("M22.1 56.5C14.3 51.5 7.3 46 0.9 44.4C6.1 50.5 8.8 55.4 12.4 60C12.6 65.9 13.6 71.4 13.5 79.3C17.5 74 19.4 65.4 22.1 56.5Z", "#FF7A4A", "#C23A1E"),
        new("M17.7 58.1C25.8 45.3 40.3 36 54.6 31.9C68.8 27.6 83.3 29.3 94.8 31L98.4 35.6C90.4 43.5 77.4 51.2 63.2 55.4C48.9 59.5 32.2 62.7 17.7 58.1Z",
            "#5E9CA8", "#1C4A62"),
        new("M17.7 58.1C35.2 54.6 54.7 48.5 70.5 42.9L98.4 35.6C90.4 43.5 77.4 51.2 63.2 55.4C48.9 59.5 32.2 62.7 17.7 58.1Z", "#FFFFFF", "#BFDCD8"),
        new("M97 34.2L75.7 41L79.9 44.3L81.1 39.5L85.3 42.8L86.5 38L90.5 40.9L91.8 36.4L95.5 38.5Z", "#7A1408"),
        new("M32.4 46.8L35.7 50.5M39.2 41.3L42.9 46M46.8 37.6L50.4 42.2M54.6 34.8L58.3 39.3", "#1C4A62", IsLine: true),
        new("M69.2 34.9A4.3 4.3 0 1 0 77.8 34.9A4.3 4.3 0 1 0 69.2 34.9Z", "#FFD21E") { IsFlat = true },
        new("M72.4 34.4A2.2 2.2 0 1 0 76.8 34.4A2.2 2.2 0 1 0 72.4 34.4Z", Ink) { IsFlat = true });

    /// <summary>
    /// Both eyes share one shape, as two closed outlines in one string. The whites are centred on x
    /// 41.5 and 58.5 and the pupils on 42 and 58, which gives a slight squint. The shell comes
    /// after legs and claws to hide where they join it.
    /// </summary>
    private static readonly Sprite crab = Drawn.Picture("crab",
        new("M28 62L8 66L9 72L28 69L13 82L18 86L36 73ZM72 62L92 66L91 72L72 69L87 82L82 86L64 73Z", "#F0603C", "#C8321E"),
        new("M24 56L18 42C4 38 4 20 14 13L19 28L27 13C36 22 34 36 25 42L32 52Z", "#FF8A5C", "#D83A22"),
        new("M76 56L82 42C96 38 96 20 86 13L81 28L73 13C64 22 66 36 75 42L68 52Z", "#FF8A5C", "#D83A22"),
        new("M22 62C22 48 34 42 50 42C66 42 78 48 78 62C78 74 66 80 50 80C34 80 22 74 22 62Z", "#FF8A5C", "#D83A22"),
        new("M35 43A6.5 6.5 0 1 0 48 43A6.5 6.5 0 1 0 35 43ZM52 43A6.5 6.5 0 1 0 65 43A6.5 6.5 0 1 0 52 43Z", White) { IsFlat = true },
        new("M39 44A3 3 0 1 0 45 44A3 3 0 1 0 39 44ZM55 44A3 3 0 1 0 61 44A3 3 0 1 0 55 44Z", Ink) { IsFlat = true },
        new("M42 64Q50 70 58 64", "#7A1408", IsLine: true));

    /// <summary>
    /// The shell ends at y 56 and the plate below it starts at y 54. This overlap of 2 keeps a gap
    /// from showing between them, so move them together. The head comes before both, and the shell
    /// covers its neck.
    /// </summary>
    private static readonly Sprite turtle = Drawn.Picture("turtle",
        new("M56 60C56 74 48 84 36 88C38 78 40 70 42 60ZM24 58C20 68 14 72 6 74C8 66 12 60 16 54Z", "#A8E07A", "#5AA648"),
        new("M66 48C72 36 82 34 90 38C98 42 97 54 88 57C80 59 74 60 68 60Z", "#B8EA88", "#6AB650"),
        new("M12 54H74C72 62 62 66 44 66C26 66 14 62 12 54Z", "#FFF0B8", "#E0BE6A"),
        new("M10 56C12 34 26 22 43 22C60 22 72 34 75 56Z", "#5CB85A", "#24763C"),
        new("M34 34H52L57 45L50 54M34 34L28 45L35 54M28 45H17M57 45H68M34 34L31 27M52 34L55 27", "#17522A", IsLine: true),
        new("M83 45A3 3 0 1 0 89 45A3 3 0 1 0 83 45Z", Ink) { IsFlat = true });

    /// <summary>
    /// The mouth begins at 86 50 and ends at 88 68, two corners of the body's own outline, so it
    /// opens exactly at the edge; if the body changes there, the mouth must follow. Upper and lower
    /// teeth are two zigzags in one white shape, which has to come after the mouth to be seen on
    /// it.
    /// </summary>
    private static readonly Sprite angler = Drawn.Picture("angler",
        new("M26 58L6 42C10 54 10 64 6 76Z", "#8A62C8", "#4A2C86"),
        new("M50 34C52 16 68 8 84 14L83 18C70 14 58 20 56 34Z", "#8A62C8"),
        new("M78 21A8 8 0 1 0 94 21A8 8 0 1 0 78 21Z", "#FFFBD0", "#FFD23F"),
        new("M20 58C22 40 38 30 56 30C70 30 82 38 86 50L88 68C82 82 68 88 54 88C36 88 22 76 20 58Z", "#9A70D8", "#4A2C86"),
        new("M86 50L54 62C62 74 76 74 88 68Z", "#5A0E22") { IsFlat = true },
        new("M85 51L81 62L77 54L73 63L69 57L65 64L62 59ZM87 68L85 60L80 70L76 64L72 72L68 66L65 70C74 74 80 72 87 68Z", White) { IsFlat = true },
        new("M54 45A6.5 6.5 0 1 0 67 45A6.5 6.5 0 1 0 54 45Z", White) { IsFlat = true },
        new("M59 45A3 3 0 1 0 65 45A3 3 0 1 0 59 45Z", Ink) { IsFlat = true });

    /// <summary>Two small fish.</summary>
    public static readonly Sprite Fry = Drawn.Picture("fry",
        new("M30 32L8 16C14 28 14 38 8 50ZM48 72L28 56C34 68 34 78 28 90Z", "#FFB23A", "#F0681E"),
        new("M24 33C34 14 62 12 82 32C62 54 34 52 24 33ZM42 73C50 56 76 54 96 72C76 92 52 90 42 73Z", "#FFE06A", "#FF8A24"),
        new("M48 18C54 28 54 38 48 48L56 48C62 38 62 28 56 18ZM64 59C69 68 69 78 64 87L71 87C76 78 76 68 71 59Z", White) { IsFlat = true },
        new("M66 28A4 4 0 1 0 74 28A4 4 0 1 0 66 28ZM80 69A3.6 3.6 0 1 0 87.2 69A3.6 3.6 0 1 0 80 69Z", Ink) { IsFlat = true });

    /// <summary>A tourist who lies in his swimming ring.</summary>
    public static readonly Sprite Bather = Drawn.Picture("bather",
        new("M24 56L8 30L18 24L36 50ZM76 56L92 30L82 24L64 50Z", "#FFD2A8", "#E8A070"),
        new("M30 34A20 20 0 1 0 70 34A20 20 0 1 0 30 34Z", "#FFD2A8", "#F0B084"),
        new("M29 34C28 6 72 6 71 34C64 24 58 22 50 23C42 22 36 24 29 34Z", "#8A4A24", "#5A2C14"),
        new("M8 70C8 52 92 52 92 70C92 92 8 92 8 70Z", "#FF6A5A", "#D8302C"),
        new("M24 59L36 56L34 85L20 82ZM64 56L76 59L80 82L66 85Z", White) { IsFlat = true },
        new("M39 34A3.4 3.4 0 1 0 45.8 34A3.4 3.4 0 1 0 39 34ZM54.2 34A3.4 3.4 0 1 0 61 34A3.4 3.4 0 1 0 54.2 34Z", Ink) { IsFlat = true },
        new("M45 44A5 5 0 1 0 55 44A5 5 0 1 0 45 44Z", "#8A2418") { IsFlat = true });

    /// <summary>
    /// The attribute marks this private method for registration, so it must stay on it. The names
    /// share their beginning with the family that SharkPictures registers for the museum; that
    /// family gives null for a name that is no shark type.
    /// </summary>
    [Registers]
    private static void Register()
    {
        Sprites.Register("Textures/Museum/barracuda", Barracuda);
        Sprites.Register("Textures/Museum/crab", crab);
        Sprites.Register("Textures/Museum/turtle", turtle);
        Sprites.Register("Textures/Museum/angler", angler);
    }
}
