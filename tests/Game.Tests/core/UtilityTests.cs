/*
 * Checks the helpers for angles, motion, text, prices, settings, JSON, colours and geometry by
 * comparing what they return with results worked out by hand. No frames are stepped: a test calls
 * a helper and looks at its value or exception. Where reading or casing could depend on the
 * machine's language, the body runs through OtherCultures. Bad input has a fixed outcome for each
 * helper, either a fallback value, a false return or an exception, and callers can rely on which
 * one it is.
 */
using System.Linq;
using System.Text.Json;

namespace SharkTide.GameTests;

public sealed class UtilityTests : FreshGame
{
    /// <summary>
    /// The first result lies from 0 up to but not including 360, the second from -180 up to but not
    /// including 180, so 180 itself becomes -180. 725 loses two turns and leaves 5. Infinity gives
    /// 0 instead of NaN.
    /// </summary>
    [Theory]
    [InlineData(180, 180, -180)]
    [InlineData(-30, 330, -30)]
    [InlineData(725, 5, 5)]
    [InlineData(3.6e9f, 0, 0)]
    [InlineData(float.PositiveInfinity, 0, 0)]
    public void Angles_are_wrapped(float angle, float turn, float halfTurn) =>
        Assert.Equal((turn, halfTurn), (Util.FixAngleDegrees(angle), Util.FixAnglePlusMinusDegrees(angle)));

    /// <summary>
    /// Within a distance of 5 the step is scaled by distance / 5, but by no less than the given
    /// least share. From 8 to 10 that is 2 / 5 = 0.4, so 4 becomes 1.6 and the result 9.6. With a
    /// least share of 0.5 the step is 2 and lands on 10.
    /// </summary>
    [Theory]
    [InlineData(0, 10, 4, 0.2f, 4)]
    [InlineData(8, 10, 4, 0.2f, 9.6f)]
    [InlineData(8, 10, 4, 0.5f, 10)]
    [InlineData(10, 8, 4, 0.2f, 8.4f)]
    [InlineData(10, 10, 4, 0.2f, 10)]
    public void Steps_towards_a_target_shrink_near_it(float from, float to, float step, float least, float expected) =>
        Assert.Equal(expected, Util.MoveTowardsWithDamping(from, to, step, 5, least), 4);

    [Fact]
    public void An_angle_takes_the_shorter_way()
    {
        // From 350 to 40 the short way leads up through 360: 350 + 12 = 362, which is wrapped to
        // 2.
        Assert.Equal(2, Util.MoveTowardsAngleDegreesWithDamping(350, 40, 12, 0, 1), 3);
        var half = Maths.About(Vector3.UnitZ, 90);
        // The way back is a quarter turn, -π/2 about Z, and with the arguments 90 and 180 half of
        // it comes out.
        Assert.Equal(new Vector3(0, 0, -MathF.PI / 4), Util.GetAngularVelocityForRotationBlend(half, Quaternion.Identity, 90, 180), Near);
    }

    /// <summary>
    /// Comparer for vectors whose parts carry rounding errors.
    /// </summary>
    private static bool Near(Vector3 a, Vector3 b) => (a - b).Length() < 1e-4f;

    [Theory]
    [InlineData(10, 0, 2, 0, 10, 0.2f)]
    [InlineData(0, 0, 2, 0, 0, 1)]
    public void A_shooter_leads_near_targets_and_never_aims_nowhere(float x, float y, float vx, float vy, float towardsX, float towardsY)
    {
        var aim = Util.GetInterceptDirectionXY(Vector3.Zero, 5, new Vector3(x, y, 3), new Vector3(vy, vx, 0));
        Assert.True(aim.IsFinite() && MathF.Abs(aim.Length() - 1) < 1e-4f);
        // The second row puts the target on the shooter, where no direction is right; there the
        // aim need only be finite and of length 1.
        if (x > 0) Assert.Equal(towardsY / towardsX, aim.Y / aim.X, 3);
    }

    [Fact]
    public void Whole_random_numbers_reach_both_ends()
    {
        var seen = new HashSet<int>();
        // Both bounds are included. With 200 draws, the chance of missing one of three numbers is
        // negligible.
        for (var i = 0; i < 200; i++) seen.Add(Util.RandRange(0, 2));
        Assert.Equal([0, 1, 2], seen.Order());
        Assert.Equal(3, Util.RandRange(3, 3));
    }

    /// <summary>
    /// The short form keeps the first two units that aren't zero, so 0 gives an empty text. The
    /// long form leaves out zero days, hours and minutes but always writes the seconds: 120 becomes
    /// "2分 0秒". A negative time is empty in both.
    /// </summary>
    [Theory]
    [InlineData(0, "", "0秒")]
    [InlineData(45, "45秒", "45秒")]
    [InlineData(120, "2分", "2分 0秒")]
    [InlineData(3725, "1小时 2分", "1小时 2分 5秒")]
    [InlineData(86405, "1天 5秒", "1天 5秒")]
    [InlineData(90061, "1天 1小时", "1天 1小时 1分 1秒")]
    [InlineData(-5, "", "")]
    public void Time_left_is_written_in_units(int seconds, string two, string all) =>
        Assert.Equal((two, all), (Util.TimeLeftToString2Units(seconds), Util.TimeLeftToString(seconds, false, false)));

    [Fact]
    public void The_nearest_component_below_wins()
    {
        var top = new Thing("top");
        // This component sits in the branch added first but three levels down, the other only two.
        // A search that followed one branch to its end would return the wrong one.
        new Thing("deep", new Thing("plain", new Thing("first", top))).Add<Localization>();
        var near = new Thing("second", new Thing("child", top)).Add<Localization>();
        Assert.Same(near, Util.GetFirstComponentInChildren<Localization>(top));
        Assert.Equal("top/child/second", Util.GetComponentPath(near.Thing));
    }

    public static TheoryData<string, string, float> Prices()
    {
        var data = new TheoryData<string, string, float>();
        foreach (var culture in OtherCultures.Cultures)
        {
            data.Add(culture, "¥4.99", 4.99f);
            data.Add(culture, "1,99 €", 1.99f);
            // The escape takes exactly four digits, so this is a no-break space followed by 30.
            data.Add(culture, "¥\u00A030", 30);
            data.Add(culture, "free", 0);
            data.Add(culture, "", 0);
        }
        data.Add("zh-CN", "¥1,234.56", 1234.56f);
        data.Add("de-DE", "1.234,56 €", 1234.56f);
        // A European price under a Chinese culture: the separators must be judged from the text
        // and not from the current culture.
        data.Add("zh-CN", "1.234,56 €", 1234.56f);
        data.Add("tr-TR", "₺1.234,56", 1234.56f);
        return data;
    }

    [Theory, MemberData(nameof(Prices))]
    [LogsFault("Unable to parse price")]
    public void Prices_are_read_as_stores_write_them(string culture, string text, float price) =>
        OtherCultures.In(culture, () => Assert.Equal(price, Util.ExtractPriceFromString(text), 3));

    /// <summary>
    /// The unit's case and blanks around the parts don't matter: 45 * 60 = 2700 and 2 * 86400 =
    /// 172800. An unknown unit or an empty text gives 0.
    /// </summary>
    [Theory]
    [InlineData("90s", 90)]
    [InlineData("45M", 2700)]
    [InlineData(" 2 d", 172800)]
    [InlineData("1w", 604800)]
    [InlineData("10x", 0)]
    [InlineData("", 0)]
    [LogsFault("must end with")]
    public void Durations_of_settings(string text, int seconds)
    {
        OtherCultures.Everywhere(() => Assert.Equal(seconds, MyUtils.TimeToSeconds(text)));
    }

    [Fact]
    public void Names_survive_the_Turkish_i()
    {
        OtherCultures.In("tr-TR", () =>
        {
            Assert.Equal(DayOfWeek.Friday, MyUtils.ParseEnum("friday", DayOfWeek.Monday));
            Assert.Equal(DayOfWeek.Monday, MyUtils.ParseEnum("someday", DayOfWeek.Monday));
            Assert.Equal("DIŞI", MyUtils.GetUpperCase("dışı")!.Replace('İ', 'I'));
        });
    }

    /// <summary>
    /// Halves go to the even neighbour: 2.5 gives 2 and 3.5 gives 4. Quoted digits are read too.
    /// Other text, null and numbers too large for an int count as not there and leave 0.
    /// </summary>
    [Theory]
    [InlineData("2.5", true, 2)]
    [InlineData("3.5", true, 4)]
    [InlineData("\"7\"", true, 7)]
    [InlineData("\"abc\"", false, 0)]
    [InlineData("null", false, 0)]
    [InlineData("3000000000", false, 0)]
    public void Typed_reads_of_a_node(string json, bool isThere, int value)
    {
        var node = Json.ReadObject($"{{\"a\": {json}}}");
        Assert.Equal((isThere, value), (node.TryGetValue("a", out int found), found));
        Assert.False(node.TryGetValue("b", out found));
        Assert.False(node.TryParseTimeToSeconds("b", out found));
        // A missing duration leaves -1, which can't be confused with a duration of 0.
        Assert.Equal(-1, found);
    }

    [Fact]
    public void Paths_lead_through_nested_nodes()
    {
        var tree = new NestedDictionary(Json.ReadObject("""{"a": {"b": 2.5, "c": null, "": "x"}, "t": " TRUE ", "big": 3000000000}"""));
        // A key that holds null gives an empty string, not the fallback. "a." leads to the empty
        // key inside a, and the flag is read despite blanks and capitals.
        Assert.Equal((2, "", "x", true), (tree.GetInt("a.b", 0), tree.GetString("a.c", "?"), tree.GetString("a.", "?"), tree.GetBool("t", false)));
        Assert.Equal((9, false), (tree.GetInt("a.x.y", 9), tree.ContainsKey("t.b")));
        // Unlike TryGetValue, GetInt throws when the number doesn't fit.
        Assert.Throws<OverflowException>(() => tree.GetInt("big", 0));
        Assert.Equal("Object at key t is not a dictionary and does not contain a value for: t.b", Assert.Throws<FormatException>(() => tree["t.b"]).Message);
        // Setting a path creates the missing level n. Afterwards n.m holds a number, so nothing
        // can be stored below it.
        tree["n.m"] = 5;
        Assert.Equal("Object at key n.m is not a dictionary and can not store value with key: n.m.o",
            Assert.Throws<FormatException>(() => tree["n.m.o"] = 1).Message);
        Assert.Equal(5, MyUtils.ParseURLParams("http://x?n.m= 5 &b=1").GetInt("n.m", 0));
    }

    [Fact]
    public void Versions_compare_as_numbers()
    {
        // Only the parts that both versions have are compared, so "1.2" equals "1.2.5". 10 beats 9
        // as a number, though not as text.
        Assert.Equal((0, 1, -1), (ZELK.ZELKUtilities.CompareBundleVersions("1.2", "1.2.5"),
            ZELK.ZELKUtilities.CompareBundleVersions("1.10.0", "1.9.9"), ZELK.ZELKUtilities.CompareBundleVersions("1.0.0.0", "1.0.0.1")));
        // Each part is padded to two digits and missing parts become 00, so the results also sort
        // correctly as text.
        Assert.Equal(("08030001", "01020000"), (ZELK.ZELKUtilities.formatBundleVersions("8.3.0.1"), ZELK.ZELKUtilities.formatBundleVersions("1.2")));
    }

    [Fact]
    public void Texts_are_cleaned_and_shortened()
    {
        // The shark takes two UTF-16 units, which must stay together; only the noncharacter U+FFFE
        // is replaced.
        Assert.Equal("🦈a?b", ZELK.ZELKUtilities.ReplaceNonCharacters("🦈a\uFFFEb", '?'));
        var record = Json.ReadObject("""{"a": "0123456789abc", "b": {"c": "0123456789ab"}, "d": 7}""");
        Assert.Equal("""{"a":"0123456789","b":{"c":"0123456789"},"d":7}""", Json.Write(ZELK.ZELKUtilities.TruncateStrings(record)));
        Assert.Equal(("59:59", "01:00:00"), (ZELK.ZELKUtilities.FormatSeconds(3599), ZELK.ZELKUtilities.FormatSeconds(3600)));
        // The result is never negative here, whereas the % operator would give -1.
        Assert.Equal((2, 2f), (ZELK.ZELKUtilities.Mod(-7, 3), ZELK.ZELKUtilities.Mod(-7f, 3f)));
    }

    /// <summary>
    /// Four digits are red, green, blue and alpha; without alpha the colour is opaque. The # is
    /// optional and names ignore case. Unreadable text gives 0 in all four parts.
    /// </summary>
    [Theory]
    [InlineData("#F000", 1, 0, 0, 0)]
    [InlineData("0F0", 0, 1, 0, 1)]
    [InlineData("#0000ff", 0, 0, 1, 1)]
    [InlineData("red", 1, 0, 0, 1)]
    [InlineData("Blue", 0, 0, 1, 1)]
    [InlineData("grey", 0.5f, 0.5f, 0.5f, 1)]
    [InlineData("FF 000", 0, 0, 0, 0)]
    public void Colours_are_read_by_digits_or_by_name(string text, float r, float g, float b, float a) =>
        Assert.Equal(new Colour(r, g, b, a), ZELK.ZELKUtilities.HexToColor(text));

    [Fact]
    public void Interpolation_works_both_ways()
    {
        // The range may run downwards and the result stays within 0 and 1: 12 lies before the
        // start, -1 past the end, and (8 - 10) / (2 - 10) = 0.25.
        Assert.Equal((0f, 1f, 0.25f), (MathS.InverseLerp(10, 0, 12), MathS.InverseLerp(10, 0, -1), MathS.InverseLerp(10, 2, 8)));
        Assert.Equal(new Vector2(5, 0), MathUtils.GetClosestPointOnLineSegment(Vector2.Zero, new Vector2(10, 0), new Vector2(5, 3)));
        var turn = Maths.About(Vector3.UnitY, 60);
        Assert.Equal(30, Maths.Angles(MathUtils.Slerp(Quaternion.Identity, turn, 0.5f)).Y, 2);
        Assert.Equal(turn.Y, MathUtils.GetQuatExp(MathUtils.GetQuatLog(turn)).Y, 4);
    }

    /// <summary>
    /// Coordinates come in pairs. The square runs clockwise and the dented pentagon the other way;
    /// n corners give n - 2 triangles. Points on one line give none.
    /// </summary>
    [Theory]
    [InlineData(new float[] { 0, 0, 0, 2, 2, 2, 2, 0 }, 2, 4f)]
    [InlineData(new float[] { 0, 0, 4, 0, 4, 4, 2, 1, 0, 4 }, 3, 10f)]
    [InlineData(new float[] { 0, 0, 1, 0, 2, 0 }, 0, 0f)]
    public void Outlines_are_cut_into_triangles(float[] xy, int count, float area)
    {
        var points = xy.Chunk(2).Select(p => new Vector2(p[0], p[1])).ToArray();
        var triangles = new Triangulator(points).Triangulate();
        Assert.Equal(count, triangles.Length / 3);
        // The triangles' areas must add up to the outline's. Abs is needed because Area is signed
        // by the winding.
        Assert.Equal(area, triangles.Chunk(3).Sum(t => MathF.Abs(new Triangulator([.. t.Select(i => points[i])]).Area())), 3);
    }

    [Fact]
    public void Averages_and_checksums()
    {
        var layers = ZELK.NestedRollingAverage.CreateRollingAverage(2, 3)!;
        for (var i = 1; i <= 6; i++) layers.AddSample(i);
        // The average covers all six samples, 21 / 6 = 3.5, even though NumSamples reads 0 at this
        // point.
        Assert.Equal((0, 3.5), (layers.NumSamples, layers.GetAverage()));
        // The standard check value for these nine digits is CBF43926; this class returns its
        // complement. Given a path as text, it ignores case and the kind of slash.
        Assert.Equal(~0xCBF43926u, new CRC32("123456789"u8.ToArray()).CRC);
        Assert.Equal(new CRC32("a/B.txt").CRC, new CRC32("A\\b.TXT").CRC);
        Assert.Equal((20f, 0f), (new ZELK.Range(10, 20).Lerp(2), new ZELK.Range(3, 3).InverseLerp(5)));
    }

    [Fact]
    public void What_is_written_as_json_is_read_back()
    {
        var text = Json.Write(new Dictionary<string, object?> { ["鲨"] = new List<object?> { 1, 2.5f, null, true, "a\"b" } });
        Assert.Equal("{\"鲨\":[1,2.5,null,true,\"a\\\"b\"]}", text);
        Assert.Equal(text, Json.Write(Json.Read(text)));
        Assert.Contains("line 2", Assert.Throws<FormatException>(() => Json.Read("{\n a }")).Message);
        // Anything after the first value is refused, and the parser's own exception is kept inside
        // the FormatException.
        Assert.IsAssignableFrom<JsonException>(Assert.Throws<FormatException>(() => Json.Read("[1] 2")).InnerException);
    }
}
