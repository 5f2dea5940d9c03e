using System.Globalization;
using System.IO;
using SharkTide.SoundMaking;

/// <summary>
/// The settings of all effects, read from data/sounds/effects.txt: a line each, with the name, the family that makes
/// the sound, its seconds, its volume, and then flags and the family's own values.
/// </summary>
public static class SoundTable
{
    /// <summary>Written in place of a family by effects that this edition leaves out.</summary>
    private const string LeftOut = "-";

    // Clips never change once made, so every game of this process shares them.
    private static readonly Dictionary<string, SoundClip> clips = new();

    public static SoundPlayer.SoundInfo?[] Load()
    {
        var infos = new SoundPlayer.SoundInfo?[(int)SoundPlayer.SoundEffect.sfx_Num];
        var path = Path.Combine(AppContext.BaseDirectory, "data", "sounds", "effects.txt");
        foreach (var line in File.ReadLines(path))
        {
            var words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0].StartsWith('#')) continue;
            if (Enum.TryParse<SoundPlayer.SoundEffect>(words[0], out var sfx) && sfx < SoundPlayer.SoundEffect.sfx_Num)
            {
                infos[(int)sfx] = words[1] == LeftOut ? null : Read(words);
            }
            else Log.Error($"{path}: there is no sound '{words[0]}'");
        }
        return infos;
    }

    private static SoundPlayer.SoundInfo Read(string[] words)
    {
        var info = new SoundPlayer.SoundInfo { m_volume = Number(words[3]) };
        var recipe = new SoundRecipe(words[0], words[1], Number(words[2]));
        foreach (var word in words[4..])
        {
            switch (word)
            {
                case "loop": info.m_loop = recipe.Loops = true; break;
                case "again": info.m_retrigger = true; break;
                case "music": info.m_isBGM = true; break;
                case "jingle": info.m_isJingle = true; break;
                case "chatter": info.m_isChatter = true; break;
                case "ambient": info.m_isAmbient = true; break;
                case "always": info.m_pauseProof = true; break;
                default:
                    var (key, value) = (word[..word.IndexOf('=')], word[(word.IndexOf('=') + 1)..]);
                    if (key == "variants") info.m_randGroup = (int)Number(value);
                    else if (key == "priority") info.m_priority = (int)Number(value);
                    else if (key == "step-with-music") info.StepSeconds = Number(value);
                    else recipe.Set(key, value);
                    break;
            }
        }
        info.m_audioClip = ClipFor(recipe);
        return info;
    }

    private static SoundClip ClipFor(SoundRecipe recipe)
    {
        if (!clips.TryGetValue(recipe.Name, out var clip))
        {
            clips[recipe.Name] = clip = new SoundClip(recipe.Name, recipe.Seconds, recipe.Make);
        }
        return clip;
    }

    internal static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
