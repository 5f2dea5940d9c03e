/*
 * Holds vector drawings of gear and of what babies wear, as tables from an item's name to its
 * shapes. The shapes are listed from back to front, in a square of about 100 units that some of
 * them overstep a little. The worn pieces are not centred like the gear: most sit in the upper
 * right, near x = 73, where they have to meet a baby's head, so moving one by itself parts it from
 * the body. Their keys carry the same "Baby" beginning by which Make sends an id to the baby
 * pictures.
 */
namespace SharkTide.Content.pictures;

internal static partial class ItemPictures
{
    /// <summary>
    /// Names match whatever their case, and a name entered twice replaces the earlier entry without
    /// an error. Magnet and Skateboard have the same shapes in the things table, which is the one
    /// Make reads, so a change here does not reach the shop picture. Order matters within an entry:
    /// the helmet's horns come before its dome, which hides their roots. Several outlines in one
    /// path share one pair of colours, as both wheels of the skateboard do. The right half of the
    /// wreath mirrors the left, x becoming 100 - x, so (16, 34) answers to (84, 34); edit both
    /// sides alike.
    /// </summary>
    private static readonly Dictionary<string, Shape[]> gear = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Missile Hat"] =
        [
            new("M44 52H56V74H44Z", "#8A96AA", "#48546A"), new("M20 90C20 62 80 62 80 90Z", "#9ABE5C", "#4F6E28"),
            new("M70 14C82 14 90 18 96 23C90 28 82 32 70 32ZM70 35C82 35 90 39 96 44C90 49 82 53 70 53Z", "#FF8A7A", "#D8281E"),
            new("M10 11H72V56H10Z", "#9ABE5C", "#4F6E28"), new("M60 11H72V56H60ZM10 11H18V56H10Z", "#FFE66B", "#F0A012"), new("M20 34H58", "#34481A", IsLine: true),
        ],
        ["Baseball Cap"] =
        [
            new("M38 18A6 6 0 1 0 38.1 18Z", "#FFE66B", "#F0A012"), new("M6 68C4 12 72 12 72 66Z", "#FF7A6A", "#D8281E"),
            new("M38 27C58 27 72 42 72 66L44 67C46 50 44 38 38 27Z", "#FFFFFF", "#D5E2EE"), new("M42 64C62 56 88 60 97 76C78 82 60 76 42 70Z", "#FF7A6A", "#B81E16"),
        ],
        ["Straw Hat"] =
        [
            new("M3 66C3 46 97 46 97 66C97 86 3 86 3 66Z", "#FFE9A8", "#E0A840"), new("M26 62C22 12 78 12 74 62C62 70 38 70 26 62Z", "#FFF0BE", "#E8BE5C"),
            new("M26 50C38 58 62 58 74 50V62C62 70 38 70 26 62Z", "#5CDCE8", "#1E96A8"), new("M66 46A10 10 0 1 0 66.1 46Z", "#FF9ABA", "#F03D78"), new("M66 52A4 4 0 1 0 66.1 52Z", "#FFE14A"),
        ],
        ["Laurel Wreath"] =
        [
            new("M50 90C22 88 10 64 16 30M50 90C78 88 90 64 84 30", "#B87A12", IsLine: true),
            new("M16 34C6 26 6 14 14 6C24 14 24 26 16 34ZM16 52C2 50 -2 38 2 28C14 30 20 42 16 52ZM22 70C8 72 0 62 0 52C12 50 22 58 22 70ZM36 84C24 92 12 86 8 76C20 70 32 74 36 84Z", "#FFF0A0", "#E89A12"),
            new("M84 34C94 26 94 14 86 6C76 14 76 26 84 34ZM84 52C98 50 102 38 98 28C86 30 80 42 84 52ZM78 70C92 72 100 62 100 52C88 50 78 58 78 70ZM64 84C76 92 88 86 92 76C80 70 68 74 64 84Z", "#FFF0A0", "#E89A12"),
            new("M24 40C32 36 40 26 36 16C26 18 20 30 24 40ZM28 60C38 58 44 48 42 38C32 40 26 50 28 60ZM76 40C68 36 60 26 64 16C74 18 80 30 76 40ZM72 60C62 58 56 48 58 38C68 40 74 50 72 60Z", "#FFE27A", "#D8860E"),
            new("M50 82A8 8 0 1 0 50.1 82Z", "#FF7A8A", "#C81E3A"),
        ],
        ["Top Hat"] =
        [
            new("M6 72C6 58 94 58 94 72C94 94 6 94 6 72Z", "#5A6080", "#22263A"), new("M22 14C36 6 64 6 78 14L73 70C62 77 38 77 27 70Z", "#666C90", "#22263A"),
            new("M25.5 54C38 61 62 61 74.5 54L73 70C62 77 38 77 27 70Z", "#FF6A7E", "#C81E3A"),
        ],
        ["Horned Helmet"] =
        [
            new("M28 66C4 62 0 36 12 12C14 34 22 44 36 46ZM72 66C96 62 100 36 88 12C86 34 78 44 64 46Z", "#FFFFFF", "#E8CF9A"),
            new("M20 76C18 22 82 22 80 76Z", "#F2F7FB", "#7E90A6"), new("M16 72H84V87H16ZM45 35H55V72H45Z", "#FFD86B", "#C8841A"),
        ],
        ["Magnet"] =
        [
            new("M12 28H36V54C36 72 64 72 64 54V28H88V56C88 104 12 104 12 56Z", "#FF7A7A", "#C8161E"), new("M12 8H36V30H12ZM64 8H88V30H64Z", "#FFFFFF", "#A8B8C8"),
            new("M50 20A8 8 0 1 0 50.1 20Z", "#FFF3A0", "#F0A012"),
        ],
        ["Gold Fireworks"] =
        [
            new("M50 2L57 22L78 10L70 30L96 34L72 44L86 62L62 55H38L14 62L28 44L4 34L30 30L22 10L43 22Z", "#FFF8C0", "#FFA81E"),
            new("M47 80H53V97H47Z", "#D8A060", "#8A5A24"), new("M38 48H62V84H38Z", "#FFE66B", "#E08A12"), new("M32 50L50 24L68 50ZM38 62H62V70H38Z", "#FF7A6A", "#C8161E"),
        ],
        ["Spike Mail"] =
        [
            new("M50 2L60 26L84 16L74 40L98 50L74 60L84 84L60 74L50 98L40 74L16 84L26 60L2 50L26 40L16 16L40 26Z", "#FFE9A0", "#F09A22"),
            new("M50 22A28 28 0 1 0 50.1 22Z", "#DCE6F0", "#66788E"), new("M50 35L62 50L50 65L38 50Z", "#FFF3C0", "#F09A22"),
        ],
        ["Cloak"] =
        [
            new("M50 6C68 6 72 22 70 36C82 50 90 70 94 90L72 82L50 94L28 82L6 90C10 70 18 50 30 36C28 22 32 6 50 6Z", "#B48CFF", "#43269A"),
            new("M50 16C62 16 64 38 50 44C36 38 38 16 50 16Z", "#1E1444"), new("M50 50A10 10 0 1 0 50.1 50Z", "#F0FFFF", "#5CE0FF"), new("M44 29H46M54 29H56", "#9CF0FF", IsLine: true),
        ],
        ["Skateboard"] =
        [
            new("M26 54H34V66H26ZM66 54H74V66H66Z", "#DCE6F0", "#7E90A6"), new("M30 60A11 11 0 1 0 30.1 60ZM70 60A11 11 0 1 0 70.1 60Z", "#8CF5E4", "#1EA896"),
            new("M3 32C8 26 14 40 26 40H74C86 40 92 26 97 32C98 46 88 56 74 56H26C12 56 2 46 3 32Z", "#FF8A9E", "#D81E46"), new("M34 40H44L38 56H28ZM62 40H72L66 56H56Z", "#FFF3A0", "#F0B01E"),
        ],
    };

    /// <summary>What some babies have on their heads.</summary>
    private static readonly Dictionary<string, Shape[]> worn = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Baby Pirate"] = [new("M50 36C56 10 88 10 96 38C82 32 64 32 50 36Z", "#4A5478", "#1E2640"), new("M73 20A4 4 0 1 0 73.1 20Z", "#FFFBEC")],
        ["Baby Bunny"] = [new("M62 36C46 4 66 -2 69 35ZM72 35C72 -2 92 4 79 38Z", "#FFFFFF", "#FFB0CC")],
        ["Baby Astronaut"] = [new("M75 28A22 22 0 1 0 75.1 28Z", "#E8FBFF", IsLine: true)],
        ["Baby Fire Demon"] = [new("M62 36C54 28 56 18 62 12C62 22 68 28 70 34ZM76 35C76 26 82 20 90 18C86 26 86 32 84 39Z", "#FFF3A0", "#FF8A1E")],
        ["Baby Ball"] = [new("M46 40L54 44L52 53L43 53L40 45ZM28 46L34 49L33 55L26 55L24 50Z", "#22263A")],
        ["Baby Seal"] = [new("M84 58L98 55M84 60L97 64", "#FFFFFF", IsLine: true)],
        ["Baby Hushblade"] = [new("M56 33L64 33L62 60L55 60ZM56 38L40 28L44 40Z", "#FF5A5A", "#C8161E")],
    };
}
