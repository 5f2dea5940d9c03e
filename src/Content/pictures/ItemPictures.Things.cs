/*
 * Holds the drawings of shop items that are neither babies nor skins, as a table from an item's id
 * to its shapes, listed from back to front. Make looks here after those two kinds and before it
 * turns to the wardrobe and gift pictures, so an entry here takes precedence over theirs. The maps
 * share the outlines of paper and folds, and add their own marks on top. The three steps of the
 * shark signal come from Signal, which draws the same lamp and lays one, two or three blocks over
 * its beam, spaced evenly about x = 50.
 */
namespace SharkTide.Content.pictures;

internal static partial class ItemPictures
{
    /// <summary>
    /// Ids match whatever their case, and a repeated id silently replaces the earlier entry. The
    /// hole of the donut stays open because its inner circle runs the other way round than the
    /// outer one; turn one of them and a winding fill closes it. Dough from radius 16 to 40 lies
    /// under icing from 20 to 36, so 4 of dough shows at both edges. The bites in the ticket are
    /// half circles of radius 7 between y = 44 and 58; the height of a bite must stay twice the
    /// radius. Circles end 0.1 beside their start, since an arc back to its own start vanishes.
    /// </summary>
    private static readonly Dictionary<string, Shape[]> things = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Discovery Pack"] =
        [
            new("M36 26C36 6 64 6 64 26H56C56 16 44 16 44 26Z", "#C98B4A", "#8A5624"),
            new("M18 40C18 20 82 20 82 40V84C82 92 18 92 18 84Z", "#FFB84A", "#E0701C"), new("M18 40C18 20 82 20 82 40V52H18Z", "#E2583A", "#B0301E"),
            new("M30 64H70V82H30Z", "#C98B4A", "#8A5624"), new("M44 44H56V60H44Z", "#FFF09A", "#FFB31C"),
        ],
        ["Flak Jacket"] =
        [
            new("M28 12L40 20H60L72 12L88 30L80 44V88H20V44L12 30Z", "#8FA35A", "#4E6230"), new("M46 22H54V88H46Z", "#39461F"),
            new("M26 52H42V68H26ZM58 52H74V68H58Z", "#A9BC6E", "#6E8440"), new("M26 74H42V82H26ZM58 74H74V82H58Z", "#6E8440"),
        ],
        ["Titanic Ticket"] =
        [
            new("M6 30H94V44A7 7 0 0 0 94 58V72H6V58A7 7 0 0 0 6 44Z", "#FFF3C8", "#F0C468"), new("M28 52H74L68 64H34Z", "#2A4A78", "#12305A"),
            new("M40 44H62V52H40Z", "#FFFFFF", "#D5E2EE"), new("M44 34H49V44H44ZM54 34H59V44H54Z", "#E0452E"), new("M20 36V66", "#B0842E", IsLine: true),
        ],
        ["Telescope"] =
        [
            new("M8 62L16 78L44 64L36 48Z", "#FFD86B", "#C98A16"), new("M34 46L44 66L68 54L58 34Z", "#B87A3A", "#7A4A1C"),
            new("M56 30L68 56L94 43L82 17Z", "#FFE08A", "#D89A1E"), new("M82 17L94 43L98 41L86 15Z", "#BFF0FF", "#4CB4E8"),
        ],
        ["Blood Bath"] =
        [
            new("M6 60C16 40 26 40 34 52C40 30 58 24 66 46C74 38 88 42 94 60V88H6Z", "#FF6A5A", "#B0141E"),
            new("M50 6C58 18 62 24 62 31A12 12 0 0 1 38 31C38 24 42 18 50 6Z", "#FF8A7A", "#C81E28"),
        ],
        ["Basic Map"] = [new(Paper, "#FFF6D8", "#EBCB8C"), new(Sea, "#7CCBEA", "#3F94C8"), new(Folds, "#B08A4A", IsLine: true),
            new("M50 28C58 28 62 34 62 40C62 48 50 60 50 60C50 60 38 48 38 40C38 34 42 28 50 28Z", "#FF7A5A", "#D0301E")],
        ["Mission Map"] =
        [
            new(Paper, "#FFF6D8", "#EBCB8C"), new(Folds, "#B08A4A", IsLine: true), new("M50 24A24 24 0 1 0 50.1 24Z", "#FF6A5A", "#C8281E"),
            new("M50 32A16 16 0 1 0 50.1 32Z", "#FFFFFF", "#E8EEF4"), new("M50 40A8 8 0 1 0 50.1 40Z", "#FF6A5A", "#C8281E"),
        ],
        ["Treasure Map"] =
        [
            new(Paper, "#F6DFA4", "#C9974C"), new(Folds, "#94682E", IsLine: true), new("M18 66C26 58 30 64 36 56C42 48 48 54 54 46", "#7A3E1A", IsLine: true),
            new("M62 26L70 34L78 26L84 32L76 40L84 48L78 54L70 46L62 54L56 48L64 40L56 32Z", "#FF6A4A", "#B8201A"),
        ],
        ["Zuzir Uziduriz Map"] =
        [
            new(Paper, "#DDE9F4", "#92B0CC"), new(Folds, "#5A7A98", IsLine: true), new("M28 66C40 62 44 36 66 26C60 42 64 56 76 66Z", "#B06AF0", "#5E1FA8"),
        ],
        ["Shark Signal Upgrade1"] = Signal("M44 8H56V18H44Z"),
        ["Shark Signal Upgrade2"] = Signal("M34 8H46V18H34ZM54 8H66V18H54Z"),
        ["Shark Signal Upgrade3"] = Signal("M26 8H38V18H26ZM44 8H56V18H44ZM62 8H74V18H62Z"),

        ["Venetian Mask"] =
        [
            new("M10 44C0 40 -4 30 0 20C8 24 14 34 14 44ZM90 44C100 40 104 30 100 20C92 24 86 34 86 44Z", "#8CD2FF", "#3FA9F5"),
            new("M12 42C4 32 4 18 10 10C18 18 20 32 18 42ZM88 42C96 32 96 18 90 10C82 18 80 32 82 42Z", "#FFE08A", "#F0A01E"),
            new("M16 40C12 28 16 14 24 8C30 18 28 30 22 40ZM84 40C88 28 84 14 76 8C70 18 72 30 78 40Z", "#FF9CC8", "#F03D88"),
            new("M4 44C20 28 38 34 50 44C62 34 80 28 96 44C94 68 78 78 66 74C58 72 54 64 50 62C46 64 42 72 34 74C22 78 6 68 4 44Z", "#C48AF5", "#6E22B4"),
            new("M13 50C20 36 40 38 47 54C38 68 17 66 13 50ZM87 50C80 36 60 38 53 54C62 68 83 66 87 50Z", "#FFE66B", "#F09A12"),
            new("M18 50C24 42 36 44 42 54C36 62 22 62 18 50ZM82 50C76 42 64 44 58 54C64 62 78 62 82 50Z", "#1E1030"),
        ],
        ["Moustache"] =
            [new("M50 44C40 30 24 36 18 48C14 56 6 56 3 46C2 70 30 78 50 58C70 78 98 70 97 46C94 56 86 56 82 48C76 36 60 30 50 44Z", "#8A5A34", "#4A2A12")],
        ["Tie"] = [new("M38 8H62L57 24L68 74L50 94L32 74L43 24Z", "#FF7A6A", "#B81E2A"),
            new("M42 34L58 42L60 50L41 41ZM39 52L62 63L64 71L37 58Z", "#FFD86B", "#F0A01E")],
        ["ZELKD Chain"] =
        [
            new("M8 8C12 54 34 74 50 74C66 74 88 54 92 8L79 8C76 44 62 60 50 60C38 60 24 44 21 8Z", "#FFF0A0", "#E89A12"),
            new("M50 56A18 18 0 1 0 50.1 56Z", "#FFE66B", "#D8860E"),
            new("M42 80C48 78 50 68 60 64C57 72 58 76 63 80Z", "#A85A08"),
        ],
        ["Ribbon"] =
        [
            new("M46 54L30 92L42 86L50 94L54 58ZM54 54L70 92L60 86L50 94L46 58Z", "#FF8AB0", "#C01E5A"),
            new("M50 46C36 22 14 20 8 32C5 46 7 58 10 66C26 68 40 60 50 50C60 60 74 68 90 66C93 58 95 46 92 32C86 20 64 22 50 46Z", "#FFA0C0", "#E0306E"),
            new("M42 38H58V58H42Z", "#FFC0D6", "#E8508A"),
        ],
        ["Shamrock"] =
        [
            new("M47 46C49 70 48 82 40 95L50 97C57 84 57 68 53 46Z", "#3FA84A", "#1E6E2C"),
            new("M50 44C42 27 55 8 71 11C77 14 74 20 72 22C74 20 80 17 83 23C86 39 67 52 50 44ZM50 44C33 52 14 39 17 23C20 17 26 20 28 22C26 20 23 14 29 11C45 8 58 27 50 44Z", "#8CF07A", "#27A03A"),
            new("M50 44C67 36 86 49 83 65C80 71 74 68 72 66C74 68 77 74 71 77C55 80 42 61 50 44ZM50 44C58 61 45 80 29 77C23 74 26 68 28 66C26 68 20 71 17 65C14 49 33 36 50 44Z", "#7AE86A", "#1F9030"),
        ],
        ["Jet Pack"] =
        [
            new("M22 66L32 66L27 94ZM68 66L78 66L73 94Z", "#FFF3A0", "#FF5A1E"),
            new("M16 26C16 10 38 10 38 26V68H16ZM62 26C62 10 84 10 84 26V68H62Z", "#FF8A6A", "#C8281E"),
            new("M38 34H62V56H38Z", "#C9D4DE", "#6E7E8E"), new("M16 40H38V48H16ZM62 40H84V48H62Z", "#FFFFFF", "#D5E2EE"),
        ],
        ["Talisman"] =
        [
            new("M26 2H35L54 26H46ZM74 2H65L46 26H54Z", "#C98B4A", "#7A4A1C"), new("M39 64H61L52 97Z", "#FFFFFF", "#F0D9A0"),
            new("M50 20A25 25 0 1 0 50.1 20Z", "#FFE08A", "#C98A16"), new("M50 28A17 17 0 1 0 50.1 28Z", "#9CFFD0", "#1FB872"),
        ],
        ["TreasureMapPiece"] =
        [
            new("M12 16L70 8L66 24L84 30L76 46L92 58L80 68L86 86L16 92L20 70L8 54L18 38Z", "#FFF4D0", "#E8C078"),
            new("M26 74L32 66M38 60L44 60M50 58L52 52", "#8A5A24", IsLine: true), new("M42 26L62 44M62 26L42 44", "#E02828", IsLine: true),
        ],
        ["Belly Pouch"] =
        [
            new("M4 28H96V40H4Z", "#FFE27A", "#E8A01E"), new("M14 36H86V66C86 92 14 92 14 66Z", "#6CA4FF", "#2A5FD0"),
            new("M20 54C38 62 62 62 80 54", "#FFD23F", IsLine: true), new("M68 57H77V72H68Z", "#FFF3A0", "#E8A01E"),
        ],
        ["Magnet"] =
        [
            new("M12 28H36V54C36 72 64 72 64 54V28H88V56C88 104 12 104 12 56Z", "#FF7A7A", "#C8161E"),
            new("M12 8H36V30H12ZM64 8H88V30H64Z", "#FFFFFF", "#A8B8C8"),
            new("M50 20A8 8 0 1 0 50.1 20Z", "#FFF3A0", "#F0A012"),
        ],
        ["Skateboard"] =
        [
            new("M26 54H34V66H26ZM66 54H74V66H66Z", "#DCE6F0", "#7E90A6"), new("M30 60A11 11 0 1 0 30.1 60ZM70 60A11 11 0 1 0 70.1 60Z", "#8CF5E4", "#1EA896"),
            new("M3 32C8 26 14 40 26 40H74C86 40 92 26 97 32C98 46 88 56 74 56H26C12 56 2 46 3 32Z", "#FF8A9E", "#D81E46"),
            new("M34 40H44L38 56H28ZM62 40H72L66 56H56Z", "#FFF3A0", "#F0B01E"),
        ],
        ["Donut Float"] =
        [
            new("M50 10A40 40 0 1 0 50.1 10ZM50 34A16 16 0 1 1 49.9 34Z", "#F7C877", "#C98F45"),
            new("M50 14A36 36 0 1 0 50.1 14ZM50 30A20 20 0 1 1 49.9 30Z", "#FF9CC8", "#E84A90"),
            new("M26 34L34 30L35 33L27 37ZM60 20L66 26L64 28L58 22ZM72 46L80 44L81 47L73 49ZM62 72L66 64L69 65L65 73Z", "#FFF6DC"),
            new("M38 18L46 20L45 23L37 21ZM20 52L23 60L20 61L17 53ZM36 70L44 74L43 77L35 73ZM74 58L80 64L78 66L72 60Z", "#7DE8FF"),
        ],
    };

    /// <summary>A lamp that throws a shark's fin into the sky; marks above tell the step.</summary>
    private static Shape[] Signal(string marks) =>
    [
        new("M40 62L10 24H90L60 62Z", "#FFFBD0", "#FFD84A"), new("M38 46C44 44 46 34 58 30C55 38 56 42 62 46Z", "#2E5FA8"),
        new("M36 60H64L70 78H30Z", "#8FA3B5", "#4E6074"),
        new("M24 78H76V90H24Z", "#5A6E82", "#2E3E4E"), new(marks, "#FF9A5A", "#E0481E"),
    ];
}
