namespace SharkTide.EngineTests;

public sealed class TextTests : FreshGame
{
    private static (string shown, List<Letter> letters, List<string> links) Read(string text)
    {
        var letters = new List<Letter>();
        var links = new List<string>();
        RichText.Read(text, 40, true, letters, links);
        // Codes are whole code points, so a character outside the basic plane, such as 𠮷, is one
        // letter.
        return (string.Concat(letters.Select(l => char.ConvertFromUtf32(l.Code))), letters, links);
    }

    /// <summary>
    /// Closing marks with nothing to close vanish too, but brackets that are no known mark stay. An
    /// x before a number becomes × with a space before it, unless it is part of a code or a size
    /// such as 1920x1080.
    /// </summary>
    [Theory]
    [InlineData("普通 text", "普通 text")]
    [InlineData("[ff0000]红[-]的", "红的")]
    [InlineData("[FF0000]a[00ff00]b[-]c[-]d", "abcd")]
    [InlineData("<color=#ff0000>红</color><b>粗</b><size=20>小</size><size=150%>大</size>", "红粗小大")]
    [InlineData("[1] 1 < 2 [abc] <x> a[ <", "[1] 1 < 2 [abc] <x> a[ <")]
    [InlineData("[gggggg] </color>[-]x", "[gggggg] x")]
    [InlineData("<link=rules>规则</link>\n𠮷", "规则\n𠮷")]
    [InlineData("宝石X60", "宝石 ×60")]
    [InlineData("x 3", "×3")]
    [InlineData("<b>解毒剂</b>x1,000！", "解毒剂 ×1,000！")]
    [InlineData("鲭鲨 ×2，X4F2，1920x1080，按X键", "鲭鲨 ×2，X4F2，1920x1080，按X键")]
    public void Marks_disappear_and_everything_else_stays(string text, string shown) => Assert.Equal(shown, Read(text).shown);

    [Fact]
    public void Marks_colour_size_and_link_what_they_enclose()
    {
        var (_, letters, links) = Read("a[ff0000]b[0000ff]c[-]d[-]e<size=20><b>f</b></size>g<link=\"x y\">h</link>");
        // Colours nest: after blue ends, d is red again, and after the second [-] e has no colour
        // of its own.
        Assert.Equal([false, true, true, true, false, false, false, false], letters.Select(l => l.HasColour));
        Assert.Equal((1f, 1f, 1f), (letters[1].Colour.R, letters[2].Colour.B, letters[3].Colour.R));
        // Size is a share of the base size 40 that Read passes, so 20 gives 0.5.
        Assert.Equal((0.5f, true, 1f, false), (letters[5].Size, letters[5].IsBold, letters[6].Size, letters[6].IsBold));
        // Link numbers begin at 1, with 0 for none, so number 1 belongs to links[0].
        Assert.Equal((0, 1, "x y"), (letters[6].Link, letters[7].Link, links[0]));
    }

    [Fact]
    public void Lines_break_between_chinese_characters_but_not_before_their_punctuation()
    {
        var label = Ui.Label(Ui.Canvas("c"), "一二三四，五六", 100, size: new(410, 500));
        label.Wraps = true;
        // 410 holds four characters: 一二三 and 四，五六 make two lines.
        Assert.Equal(2 * 122, label.WishHeight(410), 1);
        // The comma may not begin a line, so it takes the character before it along.
        Assert.Equal(3 * 122, label.WishHeight(310), 1);
        label.Text = "shark shark";
        Assert.Equal(2 * 122, label.WishHeight(410), 1);
        label.Wraps = false;
        (label.Fits, label.LeastSize) = (true, 20);
        // Without wrapping the words must share one line, so the size shrinks from 100 until they
        // fit 410.
        Assert.InRange(label.ShownSize, 60, 90);
    }

    /// <summary>
    /// Five characters fit a line. Six would leave one alone below, so 五 goes down with it; with
    /// seven it may stay. A comma is a good place to break only if the rest fits the second line,
    /// and 射击 and 400 are not cut.
    /// </summary>
    [Theory]
    [InlineData("一二三四<link=x>五</link>六", true)]
    [InlineData("一二三四<link=x>五</link>六。", true)]
    [InlineData("一二三四<link=x>五</link>六七", false)]
    [InlineData("一二，<link=x>四</link>五六七", true)]
    [InlineData("一二，<link=x>四</link>五六七八九", false)]
    [InlineData("一，<link=x>三</link>四五六七八九十一二", false)]
    [InlineData("在深海里<link=x>射</link>击鱼群吧", true)]
    [InlineData("一二三<link=x>4</link>00 分", true)]
    public void The_second_line_begins_with_a_phrase_and_cuts_no_word_and_never_is_a_single_character(string text, bool isBelow)
    {
        var label = Ui.Label(Ui.Canvas("c"), text, 100, size: new(510, 244));
        (label.Wraps, label.Align) = (true, Side.TopLeft);
        // The characters before the mark are one column each, so this is the link's place if it
        // stays on the first line.
        var column = text.IndexOf('<');
        // Heights grow upwards: 61 below the middle 540 is the second line, 61 above it the first.
        // A link that went down must begin its line, so it is looked for in the first column
        // there.
        Assert.Equal(isBelow ? "x" : null, label.LinkAt(new(960 - 255 + 50, 540 - 61)));
        Assert.Equal(isBelow ? null : "x", label.LinkAt(new(960 - 255 + 50 + 100 * column, 540 + 61)));
    }

    [Fact]
    public void A_link_is_found_under_the_pointer()
    {
        var label = Ui.Label(Ui.Canvas("c"), "看<link=rules>规则</link>吧", 100, size: new(600, 200));
        string? heard = null;
        label.LinkClicked += link => heard = link;
        // Four characters around 960 reach from 760 to 1160: 810 lies on 看, 910 on 规 and 1010 on
        // 则.
        Assert.Null(label.LinkAt(new(960 - 150, 540)));
        Assert.Equal("rules", label.LinkAt(new(960 - 50, 540)));
        Interface.ClickAt(960 + 50, 540);
        Assert.Equal("rules", heard);
    }

    [Fact]
    public void Rare_characters_are_found_in_other_fonts()
    {
        foreach (var c in "鲨潮Aé—“”…·①②③★♥→ü½×") Assert.True(Fonts.CanShow(c), $"'{c}' would be an empty box");
        // Glyph 0 is what a font gives for a character it lacks.
        foreach (var letters in (string[])["鲨潮", "V", "S"]) Assert.DoesNotContain((ushort)0, Fonts.BlackWith(letters).GetGlyphs(letters));
    }

    [Fact]
    public void Counting_up_costs_no_memory()
    {
        var row = Ui.Area(Ui.Canvas("c"), "row").Thing;
        row.Add<Row>();
        var label = Ui.Label(row, "", 40);
        label.Thing.Add<Fit>().Width = true;
        string[] numbers = ["1,234", "1,235", "[ffcc00]98[-]"];
        // The strings are made beforehand, so they add nothing to the count. Reading the size and
        // the position makes each new text go through measuring and layout.
        void Count() { for (var i = 0; i < 300; i++) { label.Text = numbers[i % 3]; _ = label.ShownSize; _ = row.Children[0].Position; } }
        Assert.InRange(Garbage.Measure(Count), 0, 2000);
    }
}
