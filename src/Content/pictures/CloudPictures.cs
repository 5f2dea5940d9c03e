/*
 * Holds the pictures for the cloud's state and the two accounts as sprites that are made once and
 * shared. Each is a list of shapes in a square of 100, painted in order by Drawn. Mark and Player
 * put a white sign on a coloured disc, so those pictures differ only in colours and sign.
 */
namespace SharkTide.Content.pictures;

/// <summary>The cloud, the marks that tell its state, and what stands beside it.</summary>
internal static class CloudPictures
{
    /// <summary>
    /// The disc is one arc of radius 42 that ends at 50.1 and not at 50, since an arc whose ends
    /// are the same point draws nothing.
    /// </summary>
    private const string Disc = "M50 8A42 42 0 1 0 50.1 8Z", White = "#FFFFFF", Snow = "#DCEBF6", Sky = "#86DCFF", Sea = "#1C6AD0";
    private const string Fin = "M34 68C48 65 50 44 67 39C62 50 63 61 72 68Z";

    public static readonly Sprite Cloud = Drawn.Picture("cloud",
        new("M24 78A19 19 0 0 1 20 41A25 25 0 0 1 66 30A17 17 0 0 1 82 44A17 17 0 0 1 79 78Z", White, "#B4DDF8"), new(Fin, "#5CC0FF", Sea));

    public static readonly Sprite Computer = Drawn.Picture("computer",
        new("M42 68H58L60 82H74V89H26V82H40Z", Snow, "#8FA9C4"), new("M6 14H94V72H6Z", White, "#A6BED6"), new("M12 20H88V65H12Z", Sky, Sea),
        new("M31 57C45 54 47 33 64 28C59 39 60 50 69 57Z", White, Snow));

    public static readonly Sprite Downloading = Mark("downloading", Sky, Sea, "M42 24H58V50H73L50 77L27 50H42Z");

    /// <summary>
    /// The second arrow is the first one turned by half a turn around 50 50, so 23 46 becomes 77
    /// 54. A change to one needs the same change to the other.
    /// </summary>
    public static readonly Sprite Synchronizing = Mark("synchronizing", "#FFD05A", "#F7781C",
        "M23 46A27 27 0 0 1 69 31L76 24V46H54L61 39A16 16 0 0 0 34 46ZM77 54A27 27 0 0 1 31 69L24 76V54H46L39 61A16 16 0 0 0 66 54Z");

    public static readonly Sprite Success = Mark("synced", "#A5EE72", "#2DAA2E", "M24 52L34 42L44 53L68 29L78 39L44 73Z");
    public static readonly Sprite Failed = Mark("failed", "#FF9A86", "#D42C2C", "M42 22H58L55 58H45ZM50 63A7 7 0 1 0 50.1 63Z");

    /// <summary>
    /// Both accounts show the same figure, and only the disc's colours tell them apart.
    /// </summary>
    public static readonly Sprite AccountA = Player("account A", "#E9A6FF", "#7A2FD6"), AccountB = Player("account B", "#7CF2DA", "#0A8C8C");

    /// <summary>
    /// The sign comes after the disc, or it would be hidden, and is flat because the edge shading
    /// would cover so small a shape.
    /// </summary>
    private static Sprite Mark(string name, string top, string bottom, string sign) =>
        Drawn.Picture(name, new(Disc, top, bottom), new(sign, White) { IsFlat = true });

    private static Sprite Player(string name, string top, string bottom) => Drawn.Picture(name, new(Disc, top, bottom),
        new("M50 22A14 14 0 1 0 50.1 22ZM25 76Q27 54 50 54Q73 54 75 76Q50 92 25 76Z", White, Snow) { IsFlat = true });
}
