namespace SharkTide.Content.pictures;

internal static partial class ItemPictures
{
    private static readonly Dictionary<string, Shape[]> things = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Antidote"] =
        [
            new("M40 10H60V34L80 74C84 84 78 90 68 90H32C22 90 16 84 20 74L40 34Z", "#E6F7FF", "#B8DDF0"),
            new("M31 54H69L79 76C82 84 76 88 68 88H32C24 88 18 84 21 76Z", "#8CF06A", "#1FA63C"),
            new("M36 6H64V16H36Z", "#C98B4A", "#8A5624"), new("M46 60H54V66H60V74H54V80H46V74H40V66H46Z", "#FFFFFF"),
        ],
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
            new("M6 60C16 40 26 40 34 52C40 30 58 24 66 46C74 38 88 42 94 60V88H6Z", "#FF6A5A", "#B0141E"), new("M50 6C58 18 62 24 62 31A12 12 0 0 1 38 31C38 24 42 18 50 6Z", "#FF8A7A", "#C81E28"),
        ],
        ["Basic Map"] = [new(Paper, "#FFF6D8", "#EBCB8C"), new(Sea, "#7CCBEA", "#3F94C8"), new(Folds, "#B08A4A", IsLine: true), new("M50 28C58 28 62 34 62 40C62 48 50 60 50 60C50 60 38 48 38 40C38 34 42 28 50 28Z", "#FF7A5A", "#D0301E")],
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

        ["Carnival Hat"] =
        [
            new("M48 62C18 54 8 28 20 8C38 18 50 40 48 62Z", "#6BF0A0", "#1E9A4E"), new("M52 62C82 54 92 28 80 8C62 18 50 40 52 62Z", "#FFE66B", "#F09A12"),
            new("M50 62C34 38 38 14 50 2C62 14 66 38 50 62Z", "#FF9CD0", "#E0308A"), new("M22 58C40 50 60 50 78 58L72 84C58 78 42 78 28 84Z", "#B07AF0", "#5E1FA8"),
            new("M50 60A8 8 0 1 0 50.1 60Z", "#FFF3A0", "#FFA414"),
        ],
        ["Bicorne"] =
        [
            new("M6 64C14 32 34 16 50 16C66 16 86 32 94 64C80 56 66 52 50 52C34 52 20 56 6 64Z", "#3E5C9A", "#182C5C"),
            new("M6 64C20 56 34 52 50 52C66 52 80 56 94 64C80 78 20 78 6 64Z", "#2A4480", "#10224A"),
            new("M10 60C22 44 36 40 50 40C64 40 78 44 90 60", "#FFD23F", IsLine: true), new("M50 22L53 30H61L55 35L57 43L50 38L43 43L45 35L39 30H47Z", "#FFF3A0", "#FFA414"),
        ],
        ["Jawsome Hat"] =
        [
            new("M12 58C12 28 30 12 50 12C70 12 88 28 88 58Z", "#8FC4F0", "#2E5FA8"), new("M12 58L21 76L30 58L40 76L50 58L60 76L70 58L79 76L88 58Z", "#FFFFFF", "#DCE8F2"),
            new("M28 36A6 6 0 1 0 40 36A6 6 0 1 0 28 36ZM60 36A6 6 0 1 0 72 36A6 6 0 1 0 60 36Z", "#FFFFFF"), new("M32 37A3 3 0 1 0 38 37A3 3 0 1 0 32 37ZM62 37A3 3 0 1 0 68 37A3 3 0 1 0 62 37Z", "#10182C"),
        ],
        ["Punk Wig"] = [new("M16 76L14 44L30 56L32 24L47 44L56 8L65 42L80 22L78 54L92 46L84 76C62 68 38 68 16 76Z", "#FF9CE0", "#D01E8A")],
        ["Laser"] =
        [
            new("M14 70C14 40 30 26 50 26C68 26 78 40 78 70Z", "#C9D4DE", "#6E7E8E"), new("M52 16H84V32H52Z", "#5A6A7A", "#2E3A46"), new("M84 18H94V30H84Z", "#FF8A7A", "#E0201E"),
            new("M10 68H82V80H10Z", "#FFB04A", "#E0701A"), new("M24 50A8 8 0 1 0 40 50A8 8 0 1 0 24 50Z", "#A0F0FF", "#1E9ADA"),
        ],
        ["Party hat"] =
        [
            new("M50 12L84 86C62 92 38 92 16 86Z", "#FF8AC0", "#C81E7A"), new("M40 36L60 34L66 48L34 52ZM28 64L72 60L78 74L22 78Z", "#FFE66B", "#F0A01E"),
            new("M50 2A10 10 0 1 0 50.1 2Z", "#A0F0FF", "#2E9AE0"),
        ],
        ["Venetian Mask"] =
        [
            new("M4 40C20 24 38 30 50 40C62 30 80 24 96 40C94 64 78 74 66 70C58 68 54 60 50 58C46 60 42 68 34 70C22 74 6 64 4 40Z", "#C48AF5", "#6E22B4"),
            new("M18 46C24 38 36 40 42 50C36 58 22 58 18 46ZM82 46C76 38 64 40 58 50C64 58 78 58 82 46Z", "#1E1030"), new("M50 40L54 30L50 14L46 30Z", "#FFE66B", "#F09A12"),
        ],
        ["Moustache"] = [new("M50 44C40 30 24 36 18 48C14 56 6 56 3 46C2 70 30 78 50 58C70 78 98 70 97 46C94 56 86 56 82 48C76 36 60 30 50 44Z", "#8A5A34", "#4A2A12")],
        ["Tie"] = [new("M38 8H62L57 24L68 74L50 94L32 74L43 24Z", "#FF7A6A", "#B81E2A"), new("M42 34L58 42L60 50L41 41ZM39 52L62 63L64 71L37 58Z", "#FFD86B", "#F0A01E")],
        ["ZELKD Chain"] =
        [
            new("M8 8C12 54 34 74 50 74C66 74 88 54 92 8L79 8C76 44 62 60 50 60C38 60 24 44 21 8Z", "#FFF0A0", "#E89A12"), new("M50 56A18 18 0 1 0 50.1 56Z", "#FFE66B", "#D8860E"),
            new("M42 80C48 78 50 68 60 64C57 72 58 76 63 80Z", "#A85A08"),
        ],
        ["Ribbon"] =
        [
            new("M46 54L30 92L42 86L50 94L54 58ZM54 54L70 92L60 86L50 94L46 58Z", "#FF8AB0", "#C01E5A"), new("M50 46C36 22 14 20 8 32C5 46 7 58 10 66C26 68 40 60 50 50C60 60 74 68 90 66C93 58 95 46 92 32C86 20 64 22 50 46Z", "#FFA0C0", "#E0306E"),
            new("M42 38H58V58H42Z", "#FFC0D6", "#E8508A"),
        ],
        ["Cupid Arrow"] =
        [
            new("M16 78L66 28L72 34L22 84Z", "#D8A060", "#8A5A24"), new("M6 76L20 70L30 80L24 94L18 84L10 88Z", "#FFFFFF", "#F0B8C8"),
            new("M64 38C56 26 62 14 74 18C76 8 92 8 94 20C96 34 80 40 64 38Z", "#FF8A9A", "#D81E3A"),
        ],
        ["Shamrock"] =
        [
            new("M48 56C48 74 44 84 36 92L46 94C54 84 54 70 54 56Z", "#3FA84A", "#1E6E2C"), new("M50 50C34 44 30 24 42 16C48 14 50 20 50 22C50 20 52 14 58 16C70 24 66 44 50 50Z", "#8CF07A", "#27A03A"),
            new("M48 52C38 66 18 66 12 52C12 44 18 44 20 45C18 42 16 38 22 34C34 30 46 38 48 52ZM52 52C62 66 82 66 88 52C88 44 82 44 80 45C82 42 84 38 78 34C66 30 54 38 52 52Z", "#7AE86A", "#1F9030"),
        ],
        ["Jet Pack"] =
        [
            new("M22 66L32 66L27 94ZM68 66L78 66L73 94Z", "#FFF3A0", "#FF5A1E"), new("M16 26C16 10 38 10 38 26V68H16ZM62 26C62 10 84 10 84 26V68H62Z", "#FF8A6A", "#C8281E"),
            new("M38 34H62V56H38Z", "#C9D4DE", "#6E7E8E"), new("M16 40H38V48H16ZM62 40H84V48H62Z", "#FFFFFF", "#D5E2EE"),
        ],
        ["Fireworks Accessory"] =
        [
            new("M30 44L50 20L70 44V76H30Z", "#FF7A9A", "#C01E5A"), new("M30 44L50 12L70 44Z", "#FFE66B", "#F09A12"), new("M30 54H70V64H30Z", "#FFFFFF", "#E0E8F0"),
            new("M42 76H58L50 96Z", "#FFF3A0", "#FF5A1E"), new("M14 18L18 26L26 28L18 31L14 40L10 31L2 28L10 26ZM84 14L87 21L94 23L87 26L84 33L81 26L74 23L81 21Z", "#A0F0FF", "#2E9AE0"),
        ],
        ["Talisman"] =
        [
            new("M28 6H36L52 36H46ZM72 6H64L48 36H54Z", "#B87A3A", "#7A4A1C"), new("M50 32A29 29 0 1 0 50.1 32Z", "#FFE08A", "#C98A16"), new("M50 40A21 21 0 1 0 50.1 40Z", "#4CD0C0", "#14706E"),
            new("M32 61C40 50 60 50 68 61C60 72 40 72 32 61Z", "#FFFFFF"), new("M50 55A6 6 0 1 0 50.1 55Z", "#10182C"),
        ],
        ["Santa Cannon"] =
        [
            new("M14 92C8 66 18 54 34 54C50 54 58 68 54 92Z", "#FF7A66", "#C01C24"), new("M34 26A16 16 0 1 0 34.1 26Z", "#FFD9B8"),
            new("M18 44Q34 52 50 44Q50 70 34 74Q18 70 18 44Z", "#FFFFFF", "#D5E2EE"), new("M18 32L12 8C30 4 48 14 50 32Z", "#FF7A66", "#C01C24"),
            new("M15 29H53V36H15ZM10 3A6 6 0 1 0 10.1 3Z", "#FFFFFF"), new("M44 72L86 44L96 62L52 88Z", "#FFFFFF", "#D5E2EE"),
            new("M56 64L64 59L74 75L66 80ZM72 53L80 48L90 65L82 70Z", "#FF5A4A", "#C01C24"), new("M58 74A11 11 0 1 0 58.1 74Z", "#FFE68A", "#F0A01C"),
        ],
        ["TreasureMapPiece"] =
        [
            new("M12 16L70 8L66 24L84 30L76 46L92 58L80 68L86 86L16 92L20 70L8 54L18 38Z", "#FFF4D0", "#E8C078"),
            new("M26 74L32 66M38 60L44 60M50 58L52 52", "#8A5A24", IsLine: true), new("M42 26L62 44M62 26L42 44", "#E02828", IsLine: true),
        ],
        ["Crab Fork"] = [new("M44 94L46 54C32 52 27 42 27 8H37V36H45V8H55V36H63V8H73C73 42 68 52 54 54L56 94Z", "#F2F7FB", "#8FA3B5")],
        ["Vortex250"] =
        [
            new("M50 8A42 42 0 1 0 50.1 8Z", "#A0F0FF", "#1E6BC8"), new("M50 20A30 30 0 1 0 50.1 20Z", "#4CB4E8", "#123F8A"), new("M50 34A16 16 0 1 0 50.1 34Z", "#1E3A78", "#0A1838"),
            new("M50 14C70 14 84 28 84 48M50 86C30 86 16 72 16 52M50 27C62 27 72 36 73 48M50 73C38 73 28 64 27 52", "#FFFFFF", IsLine: true),
        ],
        ["REZ Vacuum"] =
        [
            new("M8 58H34V90H8Z", "#8CF07A", "#27A03A"), new("M30 62C50 62 52 26 72 26L74 40C64 40 60 78 30 80Z", "#C9D4DE", "#6E7E8E"), new("M68 14L96 18L92 50L70 50Z", "#FFB04A", "#E0701A"),
        ],
        ["Belly Pouch"] =
        [
            new("M4 34H96V46H4Z", "#5A3A8A", "#34205A"), new("M18 40H82V74C82 90 18 90 18 74Z", "#FFB04A", "#D8681A"), new("M18 40H82V56C70 66 30 66 18 56Z", "#FFCB7A", "#F08A2C"),
            new("M44 54H56V68H44Z", "#FFF3A0", "#E8A01E"),
        ],
        ["Donut Float"] =
        [
            new("M50 10A40 40 0 1 0 50.1 10ZM50 34A16 16 0 1 1 49.9 34Z", "#F7C877", "#C98F45"),
            new("M50 14A36 36 0 1 0 50.1 14ZM50 30A20 20 0 1 1 49.9 30Z", "#FF9CC8", "#E84A90"),
            new("M26 34L34 30L35 33L27 37ZM60 20L66 26L64 28L58 22ZM72 46L80 44L81 47L73 49ZM62 72L66 64L69 65L65 73Z", "#FFF6DC"),
            new("M38 18L46 20L45 23L37 21ZM20 52L23 60L20 61L17 53ZM36 70L44 74L43 77L35 73ZM74 58L80 64L78 66L72 60Z", "#7DE8FF"),
        ],
        ["Diving Armour"] =
        [
            new("M18 14H82L88 46C86 74 68 88 50 94C32 88 14 74 12 46Z", "#FFD08A", "#A8601E"), new("M50 20V86M20 40H80M24 62H76", "#6E3A10", IsLine: true),
            new("M50 33A16 16 0 1 0 50.1 33Z", "#FFE9B0", "#C98A2A"), new("M50 39A10 10 0 1 0 50.1 39Z", "#C8FBFF", "#3AB4D8"),
        ],
        ["Belly Armour"] =
        [
            new("M18 14H82L88 46C86 74 68 88 50 94C32 88 14 74 12 46Z", "#D5DFE8", "#7C8C9C"), new("M50 20V86M20 40H80M24 62H76", "#4E5E6E", IsLine: true),
            new("M50 38A11 11 0 1 0 50.1 38Z", "#FFE08A", "#D89A1E"),
        ],
    };

    /// <summary>A lamp that throws a shark's fin into the sky; marks above tell the step.</summary>
    private static Shape[] Signal(string marks) =>
    [
        new("M40 62L10 24H90L60 62Z", "#FFFBD0", "#FFD84A"), new("M38 46C44 44 46 34 58 30C55 38 56 42 62 46Z", "#2E5FA8"), new("M36 60H64L70 78H30Z", "#8FA3B5", "#4E6074"),
        new("M24 78H76V90H24Z", "#5A6E82", "#2E3E4E"), new(marks, "#FF9A5A", "#E0481E"),
    ];
}
