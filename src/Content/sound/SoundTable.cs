using System.Globalization;
using System.IO;

namespace SharkTide.Content.sound;

/// <summary>
/// The settings of all effects, read from data/sounds/effects.txt: a line each, with the name, the family that makes
/// the sound, its seconds, its volume, and then flags and the family's own values.
/// </summary>
public static class SoundTable
{
    /// <summary>Written in place of a family by effects that this edition leaves out.</summary>
    private const string LeftOut = "-";

    // Clips never change once made, so every game of this process shares them.
    [Cache] private static readonly Dictionary<string, SoundClip> clips = new();

    public static SoundPlayer.SoundInfo?[] Load()
    {
        var infos = new SoundPlayer.SoundInfo?[(int)Sfx.sfx_Num];
        foreach (var words in Read("effects.txt"))
        {
            if (Enum.TryParse<Sfx>(words[0], out var sfx) && sfx < Sfx.sfx_Num)
            {
                infos[(int)sfx] = words[1] == LeftOut ? null : ReadInfo(words);
            }
            else Log.Error($"effects.txt: there is no sound '{words[0]}'");
        }
        return infos;
    }

    public static IEnumerable<string> ClipNames
    {
        get { foreach (var words in Read("clips.txt")) yield return words[0]; }
    }

    /// <summary>A clip of data/sounds/clips.txt, for sources that play without an effect; null when there is none.</summary>
    public static SoundClip? Clip(string name)
    {
        if (clips.TryGetValue(name, out var clip)) return clip;
        foreach (var words in Read("clips.txt"))
        {
            if (words[0] != name) continue;
            var recipe = new SoundRecipe(name, words[1], Number(words[2]));
            foreach (var word in words[3..])
            {
                if (word == "loop") recipe.Loops = true; else recipe.Set(KeyOf(word), ValueOf(word));
            }
            return ClipFor(recipe);
        }
        return null;
    }

    /// <summary>
    /// Has all samples made in the background: first what the menus need, then the sounds of every run, then the rest.
    /// </summary>
    public static void Prepare(IEnumerable<SoundPlayer.SoundInfo?> infos)
    {
        if (Clip("menu_music") is { } menu) SoundWorkshop.Order(menu, 1);
        foreach (var info in infos)
        {
            if (info?.m_audioClip is not { } clip) continue;
            var turn = info.m_pauseProof ? 0 : info.m_isBGM || info.m_isAmbient ? 2 : info.m_priority < 128 ? 3 : 4;
            SoundWorkshop.Order(clip, turn);
        }
    }

    private static IEnumerable<string[]> Read(string file)
    {
        foreach (var line in File.ReadLines(Path.Combine(AppContext.BaseDirectory, "data", "sounds", file)))
        {
            var words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length > 1 && words[0][0] != '#') yield return words;
        }
    }

    private static SoundPlayer.SoundInfo ReadInfo(string[] words)
    {
        var info = new SoundPlayer.SoundInfo { m_volume = Number(words[3]), Family = words[1] };
        var recipe = new SoundRecipe(words[0], words[1], Number(words[2]));
        foreach (var word in words[4..]) ReadSetting(info, recipe, word);
        info.m_audioClip = ClipFor(recipe);
        return info;
    }

    private static void ReadSetting(SoundPlayer.SoundInfo info, SoundRecipe recipe, string word)
    {
        switch (word)
        {
            case "loop": info.m_loop = recipe.Loops = true; return;
            case "again": info.m_retrigger = true; return;
            case "music": info.m_isBGM = true; return;
            case "jingle": info.m_isJingle = true; return;
            case "chatter": info.m_isChatter = true; return;
            case "ambient": info.m_isAmbient = true; return;
            case "always": info.m_pauseProof = true; return;
        }
        var (key, value) = (KeyOf(word), ValueOf(word));
        switch (key)
        {
            case "variants": info.m_randGroup = (int)Number(value); break;
            case "priority": info.m_priority = (int)Number(value); break;
            case "vary": info.Variation = Number(value); break;
            case "step-with-music": info.StepSeconds = Number(value); break;
            default: recipe.Set(key, value); break;
        }
    }

    private static string KeyOf(string word) => word.IndexOf('=') is var at and > 0
        ? word[..at] : throw new FormatException($"data/sounds: '{word}' is neither a flag nor key=value");

    private static string ValueOf(string word) => word[(word.IndexOf('=') + 1)..];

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
