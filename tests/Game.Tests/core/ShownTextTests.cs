/*
 * Decodes each language's table as UTF-8 and asks Fonts about every distinct character, so a
 * failure names the missing ones with their code points.
 */
using System.Linq;
using System.Text;

namespace SharkTide.GameTests;

public sealed class ShownTextTests
{
    [Theory]
    [InlineData("Simplified Chinese")]
    [InlineData("English")]
    public void Every_character_of_the_text_tables_can_be_shown(string language)
    {
        var text = TextTables.Load(language)!.Bytes;
        var missing = Encoding.UTF8.GetString(text).EnumerateRunes().Distinct().Where(rune => !Fonts.CanShow(rune.Value));
        Assert.Empty(missing.Select(rune => $"{rune} U+{rune.Value:X4}"));
    }
}
