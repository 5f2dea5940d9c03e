/*
 * Builds a column of developer buttons that collect garbage or log the loaded textures, sounds and
 * objects. Wake lets one living instance stand, and FirstFrame builds the buttons for that one
 * only. The lists are numbered lines written to the log, while the count of textures goes onto its
 * own button. Listing the textures also unloads some of them, so it is not a mere query.
 */
using System.Linq;
using System.Text;

/// <summary>Buttons that free memory and list what is in it. No scene of the game holds one.</summary>
[Unplaced("a tool for developers")]
public sealed class MemDump : Component
{
    public enum PixelFormat
    {
        Other, Alpha8, ARGB4444, RGB24, RGBA32, ARGB32, BGRA32, RGB565, DXT1, DXT5, PVRTC_RGB2, PVRTC_RGBA2, PVRTC_RGB4, PVRTC_RGBA4,
        ETC_RGB4, ETC2_RGBA8,
    }

    private const int EntriesOfAMessage = 500, LargestLightmap = 4195327;

    private static readonly string[] atlases = ["GUIAtlas_SD", "GUIAtlas_SD1", "GUIAtlas_SD2", "GUIAtlas_HD", "GUIAtlas_HD1", "GUIAtlas_HD2"];
    private static MemDump? instance;
    private static string textureCountStr = "Count all Textures... ";

    /// <summary>
    /// Once the earlier instance is gone, a new one can take its place.
    /// </summary>
    protected override void Wake() { if (instance.Alive()) Remove(); else instance = this; }

    protected override void FirstFrame()
    {
        if (instance != this) return;
        Thing.Keep();
        var column = Ui.Area(DevUi.Canvas(Thing, "MemDump"), "Buttons", Side.Left.At(10, 100), new Vector2(420, 324)).Thing;
        Ui.Arrange<Column>(column, 4);
        Add("Unload Unused Assets", UnloadUnusedAssets);
        Add("Collect Garbage", GC.Collect);
        Add("List Loaded Textures", ListLoadedTextures);
        Add("List Loaded Sounds", ListLoadedAudio);
        Add("List Loaded Objects", ListLoadedObjects);
        var count = Add(textureCountStr, static () => textureCountStr = "Textures: " + CountAllTextures());
        // Handlers run in the order they were added, so the count is already renewed when this one
        // copies it to the caption.
        count.Clicked += () => Write(count.Thing.GetBelow<Label>(), textureCountStr);

        Button Add(string text, Action press) => DevUi.Button(column, text, default, new Vector2(420, 50), press);
    }

    /// <summary>A picture that nobody holds gives its texture back when it is finalised.</summary>
    private static void UnloadUnusedAssets()
    {
        GC.Collect();
        // The collection only finds the pictures that nobody holds; their textures come back in
        // the finalisers, so this waits for them.
        GC.WaitForPendingFinalizers();
    }

    public static void ListLoadedTextures()
    {
        var list = new StringBuilder();
        foreach (var (i, picture) in Picture.Loaded().Index())
        {
            if (picture.Name == "") continue;
            var size = CalculateTextureSizeBytes(picture);
            list.Append($"{i}. {picture.Name} - Size:{size / 1024}Kb\n");
            // Splits a long list: a named picture at index 499, 999 and so on closes a message.
            if (i % EntriesOfAMessage == EntriesOfAMessage - 1)
            {
                Debug.Log(list);
                list.Clear();
            }
            // Only the named atlases and a far lightmap above the size limit go on to be unloaded;
            // other pictures are just listed.
            if (!atlases.Contains(picture.Name) && !(picture.Name == "LightmapFar-0" && size > LargestLightmap)) continue;
            Debug.Log("Unload!\n");
            picture.Unload();
        }
        Debug.Log(list);
    }

    /// <summary>
    /// Finds sounds through their sources, switched off ones too. A name shared by several sources
    /// appears once, and a source without a clip gives an empty name, which Listing drops.
    /// </summary>
    public static void ListLoadedAudio() =>
        Debug.Log(Listing(World.FindAll<SoundSource>(withInactive: true).Select(static source => source.Clip?.Name ?? "").Distinct()));

    public static void ListLoadedObjects() => Debug.Log(Listing(World.Roots.SelectMany(Names)));

    /// <summary>
    /// Goes down depth first, so a thing stands before all that hangs below it.
    /// </summary>
    private static IEnumerable<string> Names(Thing thing) => thing.Children.SelectMany(Names).Prepend(thing.Name);

    /// <summary>
    /// The index is taken before empty names are dropped, so the numbers can have gaps.
    /// </summary>
    private static string Listing(IEnumerable<string> names) =>
        string.Concat(names.Select(static (name, i) => name == "" ? "" : $"{i}. {name}\n"));

    public static string CountAllTextures()
    {
        var pictures = Picture.Loaded();
        // Summed as long, because a sum of int throws when it overflows.
        return $"{pictures.Count} textures using {pictures.Sum(static picture => (long)CalculateTextureSizeBytes(picture)) / 1024}Kb";
    }

    /// <summary>With its smaller versions; the surface of a camera counts as nothing.</summary>
    public static int CalculateTextureSizeBytes(Picture? texture)
    {
        if (texture == null || texture.IsSurface) return 0;
        // One level for each halving down to a single pixel: a 4 by 4 picture has 3 levels with
        // 16, 4 and 1 pixels, 21 in all, which makes 84 bytes.
        var levels = texture.HasSmallerVersions ? int.Log2(Math.Max(texture.Width, texture.Height)) + 1 : 1;
        // Bits outgrow an int early: 8192 by 8192 pixels of 32 bits are already 2 to the power of
        // 31.
        var bits = 0L;
        for (var level = 0; level < levels; level++)
            bits += (long)GetBitsPerPixel(PixelFormat.RGBA32) * (texture.Width >> level) * (texture.Height >> level);
        return (int)(bits / 8);
    }

    /// <summary>
    /// A format without an entry, such as Other, gives 0. The size above asks for RGBA32 whatever
    /// the picture, so it reckons 4 bytes a pixel.
    /// </summary>
    public static int GetBitsPerPixel(PixelFormat format) => format switch
    {
        PixelFormat.Alpha8 or PixelFormat.DXT5 or PixelFormat.ETC2_RGBA8 => 8,
        PixelFormat.ARGB4444 or PixelFormat.RGB565 => 16,
        PixelFormat.RGB24 => 24,
        PixelFormat.RGBA32 or PixelFormat.ARGB32 or PixelFormat.BGRA32 => 32,
        PixelFormat.DXT1 or PixelFormat.PVRTC_RGB4 or PixelFormat.PVRTC_RGBA4 or PixelFormat.ETC_RGB4 => 4,
        PixelFormat.PVRTC_RGB2 or PixelFormat.PVRTC_RGBA2 => 2,
        _ => 0,
    };
}
