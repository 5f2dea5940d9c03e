/*
 * Finds the picture for a shop pack by its id. Of is the way in: gift boxes go through Present,
 * which stacks box, bow, lid and band and puts a badge on top, while vouchers and passes use fixed
 * lists of shapes and coins and gems borrow a chest from Atlas. An id that matches nothing gives
 * null, which the caller must handle.
 */
namespace SharkTide.Content.pictures;

/// <summary>The pictures of what stands for a pack in the shop.</summary>
internal static class GiftPictures
{
    /// <summary>
    /// The lid overlaps the box from 46 to 50 and juts out by 6 on both sides. The band runs from
    /// 32 to 92, across both, so it has to be drawn after them.
    /// </summary>
    private const string Box = "M14 46H86V92H14Z", Lid = "M8 32H92V50H8Z", Band = "M43 32H57V92H43Z";
    /// <summary>
    /// Both loops meet at 50, 32, the lid's upper edge.
    /// </summary>
    private const string Bow = "M50 32C36 4 12 10 22 26C26 32 40 33 50 32ZM50 32C64 4 88 10 78 26C74 32 60 33 50 32Z";
    /// <summary>
    /// Centred on 72, 74 with a radius of 16; signs placed on it have to fit in there.
    /// </summary>
    private const string Disc = "M72 58A16 16 0 1 0 72.1 58Z";

    /// <summary>
    /// The sides are notched by half circles of radius 8 between 44 and 60, curving inwards like a
    /// ticket's.
    /// </summary>
    private static readonly Shape[] voucher =
    [
        new("M6 28H94V44A8 8 0 0 0 94 60V78H6V60A8 8 0 0 0 6 44Z", "#FFE9A8", "#F2A93B"), new("M68 32V74", "#B8741A", IsLine: true),
        new("M24 50H54V70H24Z", "#FF6B5E", "#C92A2A"), new("M21 43H57V52H21Z", "#FF8A7A", "#E0403A"), new("M36 43H42V70H36Z", "#FFFFFF"),
        new("M39 43C30 28 22 38 30 42ZM39 43C48 28 56 38 48 42Z", "#FFFFFF"), new("M76 42H84M76 52H84M76 62H84", "#B8741A", IsLine: true),
    ];

    private static readonly Shape[] medal =
    [
        new("M26 6H46L54 40H40Z", "#5BB8FF", "#1F6FD0"), new("M74 6H54L46 40H60Z", "#FF6B5E", "#C92A2A"),
        new("M50 34A29 29 0 1 0 50.1 34Z", "#FFE98A", "#E09A1E"), new("M50 44L55 57L69 58L58 67L62 80L50 73L38 80L42 67L31 58L45 57Z", "#FFFBE0", "#FFD24A"),
    ];

    /// <summary>
    /// Exact ids are tried before the two prefixes, so "Season Pass 3" ends at the medal. The
    /// comparison heeds case, and the id must not be null because the guard calls a method on it.
    /// </summary>
    public static Sprite? Of(string id) => id switch
    {
        "GIFT_BOX_10" => Present(id, "#7BE07A", "#2A9A45", new(Disc, "#FFE98A", "#E09A1E"), new("M72 66V82", "#B8741A", IsLine: true)),
        "GIFT_BOX_15" => Present(id, "#C58BFF", "#7536C9", new Shape("M62 62H84L93 73L73 95L53 73Z", "#9CF3FF", "#1FA6E0")),
        "GIFT_BOX_20" =>
            Present(id, "#FF7A6B", "#C92A2A", new(Disc, "#FFFFFF", "#DCE8F2"), new("M68 63H76V70H83V78H76V85H68V78H61V70H68Z", "#3FCB55", "#1A9A38")),
        "GIFT_BOX_30" => Present(id, "#5BB8FF", "#1F62C4", new(Disc, "#FFF6DC", "#E8CF9A"), new("M81 64L75 77L63 84L69 71Z", "#FF5A4A", "#B02020")),
        "ExchangeBox" => Drawn.Picture(id, voucher),
        "Coins" => Atlas.GetChestOfCoins(2),
        "Gems" => Atlas.GetChestOfGems(2),
        "Seven Day Pass" => Drawn.Picture(id, medal),
        _ when id.StartsWith("Season Pass", StringComparison.Ordinal) || id.StartsWith("Honour Pack", StringComparison.Ordinal) => Drawn.Picture(id, medal),
        _ => null,
    };

    /// <summary>A box with a badge that tells what is in it.</summary>
    private static Sprite Present(string id, string top, string foot, params Shape[] badge) =>
        Drawn.Picture(id, [new(Box, top, foot), new(Bow, "#FFF0A0", "#F2B01E"), new(Lid, top, foot), new(Band, "#FFF0A0", "#F2B01E"), .. badge]);
}
