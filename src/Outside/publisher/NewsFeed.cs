/*
 * Serves a news feed and its picture over GET, and 404 for the rest. Answer looks up the module
 * named in the path, puts the picture's address into its JSON and lets Document wrap that in RSS;
 * Poster paints the picture anew at each request. Document splits any "]]>" in two, since it would
 * end the CDATA early.
 */
using System.Globalization;
using System.IO;

namespace SharkTide.Outside.publisher;

/// <summary>The publisher's news: for each module one item that runs from yesterday on, and the one picture that they show.</summary>
[Serves("online.newsUrl")]
public sealed class NewsFeed() : Server("news")
{
    /// <summary>
    /// The mark in the entries gives way to an address on the host and port of the request.
    /// </summary>
    private const string PicturePath = "pictures/news.png", PictureMark = "$PICTURE$";
    private const int DaysAhead = 13, Width = 960, Height = 540;

    /// <summary>Tests and shows may serve other entries.</summary>
    public ValueMap Modules { get; set; } = GameData.File("outside/news/feed.json") is { } file ? Json.ReadObject(File.ReadAllText(file)) : [];

    protected override ServerReply Answer(ServerRequest request) => request switch
    {
        { Method: "GET", Path: PicturePath } => new ServerReply(200, Picture.Paint(Width, Height, Poster).ToPng(), "image/png"),
        { Method: "GET", Segments: ["ingame", _, "Mobile Android", "en-GB", var module] } when Modules.TryGetValue(module, out var entries) =>
            ServerReply.Text(Document(Json.Write(entries).Replace(PictureMark, new Uri(request.Address, "/" + PicturePath).AbsoluteUri)),
                contentType: "application/rss+xml"),
        _ => ServerReply.Text("not found", 404),
    };

    /// <summary>A feed whose one item carries this text. One is enough: the last item's dates count for all.</summary>
    public static string Document(string json) => $"""
        <?xml version="1.0" encoding="utf-8"?>
        <rss version="2.0"><channel><item>
          <title>News</title><pubDate>{Date(-1)}</pubDate><expirationDate>{Date(DaysAhead)}</expirationDate>
          <json><![CDATA[{json.Replace("]]>", "]]]]><![CDATA[>")}]]></json>
        </item></channel></rss>
        """;

    private static string Date(int days) => Clock.UtcNow.AddDays(days).ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    /// <summary>A fin before the evening sun, between rows of waves.</summary>
    private static Colour Poster(float x, float y)
    {
        // Puts zero in the middle and stretches x by 16:9, so it runs to about 0.89 on either side
        // and discs come out round.
        var at = new Vector2((x - 0.5f) * Width / Height, y);
        float Disc(float left, float top, float radius) => radius - Vector2.Distance(at, new Vector2(left, top));
        // Depth is positive inside a shape. Times 540 it is in pixels, so the mix runs from none
        // half a pixel outside to full half a pixel inside, which smooths the edge.
        static Colour Over(Colour below, Colour above, float depth) => Colour.Lerp(below, above, Math.Clamp(depth * Height + 0.5f, 0, 1));
        var colour = Colour.Lerp(new Colour(0.42f, 0.24f, 0.68f), new Colour(1, 0.62f, 0.3f), MathF.Min(1, y * 1.7f));
        colour = Over(colour, new Colour(1, 0.9f, 0.52f), Disc(0, 0.46f, 0.33f));
        // The smaller depth keeps what lies in the first disc and outside the second; -1 paints
        // nothing.
        var fin = at.X < 0.3f ? MathF.Min(Disc(0.27f, 0.86f, 0.55f), -Disc(0.56f, 0.56f, 0.44f)) : -1;
        for (var row = 0; row < 5; row++)
        {
            // Painted after rows 0 and 1 and before row 2, so the nearer waves cover its foot.
            if (row == 2) colour = Over(colour, new Colour(0.1f, 0.16f, 0.34f), fin);
            // The rows start at 0.61, 0.685 and so on to 0.91, and the sine adds up to 0.03.
            var crest = 0.61f + row * 0.075f + MathF.Abs(MathF.Sin(x * (20 - row * 3) + row * 2)) * 0.03f;
            colour = Over(colour, Colour.Lerp(new Colour(0.25f, 0.78f, 0.86f), new Colour(0.04f, 0.24f, 0.52f), row / 4f), y - crest);
        }
        return colour;
    }
}
