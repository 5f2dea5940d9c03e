/*
 * Builds small pictures in memory from vector shapes and places them on a mesh. All paints the
 * entries of drawings into one grid; Put takes a number out of a list such as Growing, finds that
 * drawing's cell and adds a turned square with matching texture corners to a MeshMaker. Both rely
 * on the same grid, so painting and lookup must change together. Boulders and Face are pictures of
 * their own, outside the grid. All, Boulders and Face go through Bodies.Once under a text key,
 * start from Clear's see-through bitmap and return its raw bytes.
 */
using SharkTide.Content.bodies;
using SkiaSharp;

namespace SharkTide.Content.pictures;

/// <summary>The small drawings of the map, all on one picture, so that they are painted at once.</summary>
internal static class MapThings
{
    /// <summary>
    /// Four cells of 160 pixels each way make a picture of 640 by 640 with room for 16 drawings.
    /// Thirteen are in use; a seventeenth would land below the bottom edge unless Across grows.
    /// </summary>
    private const int Across = 4, Cell = 160;

    private const string Bone = "#FFF0CC", BoneShade = "#DDB98A", Wood = "#C98B4A", WoodShade = "#7A4A22", Leaf = "#8CE052", LeafShade = "#2C8A3A";

    /// <summary>Numbers of the drawings below.</summary>
    public const int Resort = 0, Harbour = 1, Palms = 2;
    /// <summary>
    /// A number that is repeated turns up more often: with evenly spread choices, 6 comes once in
    /// nine for Growing and 11 twice in five for Deep. Entries must stay below the count of
    /// drawings, since 13 to 15 are empty cells.
    /// </summary>
    public static readonly int[] Growing = [3, 4, 5, 3, 4, 5, 4, 3, 6], Shallow = [7, 8, 9, 10], Deep = [11, 12, 11, 7, 8];

    /// <summary>
    /// A drawing's place in this array is its number, so inserting or moving one upsets the
    /// constants and lists above; new ones belong at the end. Coordinates run from 0 to about 100
    /// with y downwards, and shapes go from back to front.
    /// </summary>
    private static readonly Shape[][] drawings =
    [
        // An island for holidays, a harbour, palms.
        [
            new("M6 96V74H34V96Z", "#FFF3D0", "#E8C88A"), new("M1 77L20 58L39 77Z", "#FF9A5A", "#D8502C"),
            new("M46 96C49 74 47 58 53 40L58 41C54 58 56 76 55 96Z", Wood, WoodShade),
            new("M56 42C42 28 28 28 18 42C32 36 44 38 56 45ZM56 42C48 22 34 14 22 18C36 22 46 32 56 45ZM56 42C58 22 70 12 84 16C70 22 62 32 56 45Z"
                + "M56 42C68 28 84 30 94 44C80 36 68 38 56 45Z", Leaf, LeafShade),
            new("M78 74H81V96H78Z", "#FFFFFF"), new("M62 77C64 60 95 60 97 77Z", "#FF7A8A", "#D8304A"),
        ],
        [
            new("M8 96V70H32V96Z", "#FFE0A0", "#E8A850"), new("M3 73L20 54L37 73Z", "#6AB4F0", "#2A62B8"),
            new("M66 96V66H90V96Z", "#FFC8B8", "#E87A6A"), new("M61 69L78 50L95 69Z", "#6AB4F0", "#2A62B8"),
            new("M40 96L44 36H56L60 96Z", "#FFFFFF", "#D8E4F0"), new("M42.6 58L43.4 46H56.6L57.4 58ZM41.2 80L42 68H58L58.8 80Z", "#F0483A", "#C82A24"),
            new("M43 36V22H57V36Z", "#FFF8B0", "#FFC83A"), new("M38 24L50 8L62 24Z", "#F0483A", "#C82A24"),
        ],
        [
            new("M40 98C42 76 38 58 46 36L52 37C47 58 51 78 51 98ZM60 98C63 84 68 72 74 62L79 65C74 74 70 86 70 98Z", Wood, WoodShade),
            new("M49 38C35 24 20 24 8 38C24 32 36 34 49 42ZM49 38C41 18 26 8 14 12C28 17 39 28 49 42ZM49 38C52 18 64 6 78 10C64 17 55 28 49 42Z"
                + "M49 38C60 26 76 28 84 42C72 34 60 35 49 42ZM77 64C68 54 58 56 52 64C62 60 70 62 77 68ZM77 64C80 52 90 48 98 54C90 56 83 61 77 68Z", Leaf, LeafShade),
        ],
        // What grows and lies on the ground of the sea.
        [
            new("M42 98C38 82 20 78 15 60C12 48 25 46 28 56C31 66 40 68 43 72C43 56 34 44 40 30C44 22 55 26 53 36C50 50 55 60 57 68C63 62 69 56 71 44"
                + "C73 35 86 38 83 49C80 68 63 76 60 98Z", "#FFA0C0", "#D8447C"),
        ],
        [
            new("M34 98C18 78 40 60 24 34C48 52 36 76 47 98ZM49 98C42 70 62 46 48 8C78 42 58 72 64 98ZM66 98C62 82 76 70 76 46C92 66 78 84 79 98Z", "#8CE08A", "#1E8C62"),
        ],
        [
            new("M20 98V56A10 10 0 0 1 40 56V98ZM38 98V36A12 12 0 0 1 62 36V98ZM60 98V62A10 10 0 0 1 80 62V98Z", "#FFD070", "#E8843A"),
            new("M24 56A6 4 0 1 0 36 56A6 4 0 1 0 24 56ZM43 36A7 5 0 1 0 57 36A7 5 0 1 0 43 36ZM64 62A6 4 0 1 0 76 62A6 4 0 1 0 64 62Z", "#A84A20") { IsFlat = true },
        ],
        [
            new("M44 66L30 14L36 12L52 66Z", Wood, WoodShade), new("M38 18C58 16 64 34 54 50L46 48Z", "#FFF6E0", "#DCC8A0"),
            new("M4 62L22 70L82 62L96 50L86 98H22Z", Wood, WoodShade), new("M14 78L88 72M20 88L86 84", "#5A3214", IsLine: true),
        ],
        // What lies in the ground.
        [
            new("M50 8A42 42 0 1 0 92 50C92 26 74 8 50 8Z", Bone, BoneShade),
            new("M50 52C54 46 62 50 59 58C54 67 40 64 38 52C36 37 54 28 68 38C82 50 77 72 60 78C38 84 20 66 24 44C28 27 42 18 58 18", "#A87850", IsLine: true),
        ],
        [
            new("M24 46L6 30L12 50L6 70L24 54H64V46Z", Bone, BoneShade), new("M62 50C62 32 82 26 96 46L82 51L95 57C84 72 62 68 62 50Z", Bone, BoneShade),
            new("M30 28L34 30L36 72L31 72ZM41 24L45 25L47 76L42 76ZM52 27L56 28L57 73L53 73Z", Bone, BoneShade),
            new("M73 44A4 4 0 1 0 81 44A4 4 0 1 0 73 44Z", "#5A3030") { IsFlat = true },
        ],
        [new("M24 41C20 28 5 34 12 47C4 55 16 67 25 58H75C84 67 96 55 88 47C95 34 80 28 76 41Z", Bone, BoneShade)],
        [
            new("M40 8H60V20C60 28 78 36 78 56C78 76 64 84 60 94H40C36 84 22 76 22 56C22 36 40 28 40 20Z", "#F0A868", "#A8562C"),
            new("M23 50H77V60H23Z", "#FFE0A0") { IsFlat = true },
        ],
        [
            new("M18 94L10 52L24 36L37 54L40 94Z", "#9AF4FF", "#2C8CE0"), new("M58 94L62 50L78 38L90 56L80 94Z", "#9AF4FF", "#2C8CE0"),
            new("M34 96L32 32L49 8L66 34L62 96Z", "#E8C0FF", "#8A48E0"), new("M49 10V94", "#FFFFFF", IsLine: true),
        ],
        [
            new("M6 54C6 30 34 18 56 26L90 44C97 50 95 60 88 62L84 74L78 63L70 75L64 64L56 78H26C13 78 6 68 6 54Z", Bone, BoneShade),
            new("M26 46A9 9 0 1 0 44 46A9 9 0 1 0 26 46ZM78 47A3 3 0 1 0 84 47A3 3 0 1 0 78 47Z", "#5A3050") { IsFlat = true },
        ],
    ];

    public static Picture All => Bodies.Once("map drawings", static () => Picture.Later(Across * Cell, Across * Cell, static () =>
    {
        using var bitmap = Clear(Across * Cell, Across * Cell);
        using var canvas = new SKCanvas(bitmap);
        for (var i = 0; i < drawings.Length; i++)
        {
            canvas.Save();
            // The remainder picks the column and the whole-number division the row: drawing 11
            // goes to column 3, row 2, with its corner at (480, 320).
            canvas.Translate(i % Across * Cell, i / Across * Cell);
            // A cell is 112 units wide while a drawing takes about 100, so the shift by 6 and 4
            // leaves an empty border, about 8.6 pixels on the left. It keeps neighbours from
            // bleeding in when the texture is smoothed.
            canvas.Scale(Cell / 112f);
            canvas.Translate(6, 4);
            Drawn.Paint(canvas, drawings[i]);
            canvas.Restore();
        }
        return bitmap.Bytes;
    }));

    /// <summary>A heap that closes a way, and that a strong shark can break.</summary>
    public static Picture Boulders => Bodies.Once("map boulders", static () => Picture.Later(64, 160, static () =>
    {
        using var bitmap = Clear(64, 160);
        using var canvas = new SKCanvas(bitmap);
        // The shapes use a space of 100 by 250 units, which 0.64 fits to 64 by 160 pixels.
        canvas.Scale(0.64f);
        Drawn.Paint(canvas,
        [
            new("M22 8L70 4L84 34L62 58L18 50Z", "#FFD08A", "#E0803A"), new("M14 54L60 60L86 44L92 92L58 108L16 98Z", "#FFC070", "#D06C2C"),
            new("M20 102L58 112L88 98L84 146L44 158L10 140Z", "#FFD08A", "#E0803A"), new("M12 146L46 162L84 150L90 200L54 212L14 196Z", "#FFC070", "#D06C2C"),
            new("M18 202L54 216L86 206L80 240L26 244Z", "#FFD08A", "#E0803A"),
            new("M44 16L50 34L40 44M50 70L42 88L56 98M48 122L58 138M40 170L52 184L44 200", "#7A3414", IsLine: true),
        ]);
        return bitmap.Bytes;
    }));

    /// <summary>The player's shark in a round window, for the pin that shows where he is.</summary>
    public static Picture Face(SharkType shark) => Bodies.Once("map face " + shark, () => Picture.Later(128, 128, () =>
    {
        using var bitmap = Clear(128, 128);
        using var canvas = new SKCanvas(bitmap);
        using var water = SKShader.CreateLinearGradient(default, new SKPoint(0, 128), [new(190, 242, 255), new(52, 150, 232)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        // The white disc has to come before the shader is set, because a shader replaces the
        // paint's colour. The water's smaller disc then leaves a white rim of 62 - 55 = 7 pixels.
        canvas.DrawCircle(64, 64, 62, paint);
        paint.Shader = water;
        canvas.DrawCircle(64, 64, 55, paint);
        using var portrait = SharkPictures.Portrait(shark).ToBitmap(1.1f);
        using var image = SKImage.FromBitmap(portrait);
        // Nothing clips this square to the disc, and its corners lie 76 pixels from the middle.
        // Only what the portrait leaves see-through there keeps the window round.
        canvas.DrawImage(image, new SKRect(10, 10, 118, 118), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return bitmap.Bytes;
    }));

    private static SKBitmap Clear(int width, int height)
    {
        // Unpremul stores colours without multiplying them by their alpha, and whatever reads the
        // bytes has to expect that. The caller owns the bitmap and disposes it.
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        bitmap.Erase(new SKColor(12, 38, 78, 0));
        return bitmap;
    }

    /// <summary>One of these drawings, with its middle there.</summary>
    public static void Put(MeshMaker maker, int[] drawingsToChoose, int number, Vector2 at, float size, float degrees, float opacity)
    {
        // The remainder lets any number from 0 upwards choose: 17 in Growing gives place 8, which
        // is drawing 6. A negative number can give a negative index, which throws, and so does an
        // empty list.
        var drawing = drawingsToChoose[number % drawingsToChoose.Length];
        var (sine, cosine) = MathF.SinCos(degrees * Maths.ToRadians);
        // The offsets, from -0.5 to 0.5, are turned and scaled for the position but stay unturned
        // for the texture. There y is subtracted, since picture rows run downwards. Drawing 6 sits
        // in column 2, row 1, so its lower left corner reads (2 / 4, 2 / 4) = (0.5, 0.5).
        int Corner(float x, float y) => maker.Corner(new Vector3(at.X + size * (x * cosine - y * sine), at.Y + size * (x * sine + y * cosine), 0),
            Colour.White.WithAlpha(opacity), new Vector2(drawing % Across + 0.5f + x, drawing / Across + 0.5f - y) / Across);
        maker.Quad(Corner(-0.5f, -0.5f), Corner(0.5f, -0.5f), Corner(0.5f, 0.5f), Corner(-0.5f, 0.5f));
    }
}
