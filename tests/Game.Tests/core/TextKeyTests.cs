using System.IO;
using System.Linq;
using System.Text.RegularExpressions;
using SharkTide.Content.china.errands;

namespace SharkTide.GameTests;

/// <summary>No key without words: whatever code or data ask for stands in the Chinese table.</summary>
public sealed partial class TextKeyTests : FreshGame
{
    /// <summary>Every text in quotes that looks like a key, also with a chance behind a comma. New families are added here. "CN_Launch" is a version.</summary>
    [GeneratedRegex(
        "\"(?!CN_Launch\")((?:ABOUT|CN|FE|GAMEPLAY_EFFECT|IG|INGAME|LOADING|MGS|MSG|QZM|SHARK|SHOP_ITEM|STRING|TID)_[A-Za-z0-9_]*[A-Za-z0-9])[\",]")]
    private static partial Regex Keys();

    /// <summary>The edition's tables hold keys of screens that nobody opens: such a key counts where code names it.</summary>
    [GeneratedRegex(@"\b(TextKey|QZMConfigValues)\.(\w+)")]
    private static partial Regex NamedKeys();

    private static IEnumerable<string> KeysIn(string file)
    {
        if (Path.GetFileName(Path.GetDirectoryName(file)) == "keys") return [];
        var code = File.ReadAllText(file);
        return NamedKeys().Matches(code).Select(match => Named(match.Groups[1].Value, match.Groups[2].Value)).OfType<string>()
            .Concat(Keys().Matches(code).Select(match => match.Groups[1].Value));
    }

    private static string? Named(string table, string member) => table == nameof(QZM.TextKey)
        ? typeof(QZM.TextKey).GetField(member)?.GetValue(null) is string key && !key.Contains('{') ? key : null
        : member.StartsWith("txtKey") ? (string?)typeof(QZM.QZMConfigValues).GetField(member)?.GetValue(null) : null;

    [Fact]
    public void Every_key_has_Chinese_words()
    {
        var root = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(root, "SharkTide.slnx"))) root = Path.GetDirectoryName(root)!;
        var missing = Directory.EnumerateFiles(Path.Combine(root, "src"), "*.cs", SearchOption.AllDirectories)
            .Concat(Directory.EnumerateFiles(GameData.Folder, "*.json", SearchOption.AllDirectories))
            .Where(file => !file.Contains($"{Path.DirectorySeparatorChar}obj{Path.DirectorySeparatorChar}"))
            .SelectMany(file => KeysIn(file).Select(key => (key, file)))
            .Concat(Templates.Get(DailyTasks.Path)!.GetAllBelow<QZM.Task>()
                .Select(static task => (key: QZM.TextKey.taskDescription(task.TID), file: "daily-tasks.json")))
            .Where(use => !Localization.Has(use.key))
            .Select(use => $"{use.key} ({Path.GetFileName(use.file)})")
            .Distinct().Order().ToList();
        Assert.True(missing.Count == 0, "Without words in data/texts/zh:\n" + string.Join("\n", missing));
    }

    [Fact]
    public void English_has_the_same_keys()
    {
        static HashSet<string> KeysOf(string language) => [.. TextTables.Read(TextTables.Load(language)!.Bytes).Keys];
        var (chinese, english) = (KeysOf(Localization.Chinese), KeysOf("English"));
        Assert.Empty(chinese.Except(english).Order());
        Assert.Empty(english.Except(chinese).Order());
    }

    /// <summary>A key that stands twice shows the later text, which nobody expects who changes the first one.</summary>
    [Fact]
    public void No_key_stands_twice()
    {
        foreach (var folder in (string[])["zh", "en"])
        {
            var twice = GameData.Files("texts/" + folder).SelectMany(File.ReadAllLines).Where(line => line.Contains('='))
                .GroupBy(line => line.Split('=')[0].Trim()).Where(group => group.Count() > 1).Select(group => group.Key);
            Assert.Empty(twice);
        }
    }
}
