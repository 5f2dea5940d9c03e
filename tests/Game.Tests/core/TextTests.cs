/*
 * Feeds small tables to Localization and checks what its static methods answer. With puts a table
 * under the Chinese name into a new component, and Localization.Get then reads from it. Where a
 * test calls no With, the game's own tables have to be found.
 */
using System.Text;

namespace SharkTide.GameTests;

public sealed class TextTests : FreshGame
{
    private static Localization With(string table)
    {
        var texts = new Thing("Texts").Add<Localization>();
        texts.languages = [new TextAsset(Localization.Chinese, Encoding.UTF8.GetBytes(table))];
        return texts;
    }

    /// <summary>
    /// The first "=" parts key and text, and the last of several equal keys wins. Nothing at all
    /// after "=" gives the key itself, while blanks alone give an empty text. Brackets become a
    /// colour only around six hex digits.
    /// </summary>
    [Theory]
    [InlineData("KEY = one\\ntwo", "KEY", "one\ntwo")]
    [InlineData("\uFEFFKEY=first line after a mark", "KEY", "first line after a mark")]
    [InlineData("KEY=", "KEY", "KEY")]
    [InlineData("KEY=  \r\n\tNEXT=1", "KEY", "")]
    [InlineData("KEY=  \r\n\tNEXT=1", "NEXT", "1")]
    [InlineData("KEY==a=b", "KEY", "a=b")]
    [InlineData("=KEY", "KEY", "KEY")]
    [InlineData("KEY 1\nKEY=2\nKEY=3", "KEY", "3")]
    [InlineData("\u3000KEY\u3000=\u3000深海\u3000", "KEY", "深海")]
    [InlineData("KEY=[ff0000]红[-]色 [12345678] [zzzzzz] [abc]", "KEY", "<color=#ff0000>红</color>色 [12345678] [zzzzzz] [abc]")]
    public void Lines_become_texts(string table, string key, string text)
    {
        With(table);
        Assert.Equal(text, Localization.Get(key));
    }

    /// <summary>
    /// An unknown key leaves its bare name, while anything that is not a well-formed reference
    /// stays as written.
    /// </summary>
    [Theory]
    [InlineData("a #{KEY}# b", "a 1 b")]
    [InlineData("#{KEY}#", "1")]
    [InlineData("#{MISSING}#!", "MISSING!")]
    [InlineData("#{KEY KEY}# #{KEY}#", "#{KEY KEY}# 1")]
    [InlineData("##{KEY}#", "##{KEY}#")]
    [InlineData("#{KEY", "#{KEY")]
    public void References_inside_a_text_are_filled_in(string text, string expected)
    {
        With("KEY=1");
        Assert.Equal(expected, Localization.PopulateTidsInsideText(text));
    }

    [Fact]
    public void Every_language_asked_for_is_Chinese_and_is_told_to_those_who_show_it()
    {
        var texts = With("KEY=深海");
        var told = 0;
        Localization.LocalizationChanged += _ => told++;
        // The first request is told and ends in Chinese, so the second changes nothing and told
        // stays at 1.
        texts.currentLanguage = "English";
        texts.currentLanguage = "German";
        Assert.Equal(("深海", 1, Localization.Chinese), (Localization.Get("KEY"), told, Preferences.Text("Language")));
        Assert.Equal("1,234,567", 1234567.ToString("N0", Localization.CurrentCultureInfo));
        Assert.Equal("zh-cn", texts.GetLanguageCode());
    }

    [Fact]
    public void The_game_finds_its_words_without_any_scene()
    {
        Assert.Equal("小时", Localization.Get("IG_EPOCH_HOUR"));
        // An unknown key comes back unchanged, even with a bracket that is never closed.
        Assert.Equal("[x", Localization.Get("[x"));
    }

    [Fact]
    public void A_second_table_holder_gives_way()
    {
        var first = With("KEY=1");
        var second = new Thing("Another").Add<Localization>();
        // The newcomer goes only during a frame, and its whole object with it.
        Frames(1);
        Assert.True(first.Alive() && !second.Thing.Alive());
    }
}
