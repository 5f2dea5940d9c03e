using System;
using System.Diagnostics;
using System.IO;
using System.Linq;
using SharkTide.Content.sound;
using SharkTide.Content.sound.music;
using SharkTide.Engine;

// Writes sounds of the game as WAV files, to listen to and to measure:  sounds DIR [part of a name ...]
// Shows how loud each instrument of a tune is, and writes it alone:                 sounds DIR mix TUNE
if (args.Length == 0)
{
    Console.WriteLine("usage: sounds DIR [part of a name ...] | sounds DIR mix TUNE");
    return 1;
}
Directory.CreateDirectory(args[0]);
if (args is [_, "mix", var tune]) return Mix(args[0], tune);
var clips = SoundTable.Load().Select(static info => info?.m_audioClip).Concat(SoundTable.ClipNames.Select(SoundTable.Clip)).ToArray();
for (var i = 0; i < clips.Length; i++)
{
    if (clips[i] is not { } clip) continue;
    if (args.Length > 1 && !args.Skip(1).Any(part => clip.Name.Contains(part, StringComparison.OrdinalIgnoreCase))) continue;
    var watch = Stopwatch.StartNew();
    WavFile.Save(Path.Combine(args[0], $"{i:000}-{clip.Name}.wav"), clip.Render());
    Console.WriteLine($"{i,3} {clip.Name,-36} {clip.Length,6:0.00} s  made in {watch.ElapsedMilliseconds,5} ms");
}
return 0;

static int Mix(string directory, string tune)
{
    var count = Score.Load(tune).Parts.Count;
    for (var i = 0; i < count; i++)
    {
        var score = Score.Load(tune);
        var part = score.Parts[i];
        score.Parts.RemoveAll(other => other != part);
        using var wave = new Band(score, 7).Play();
        var first = (int)(part.Tones.Min(t => t.Beat) / Score.BeatsPerBar) + 1;
        Console.WriteLine($"{part.Instrument,-9} from bar {first,2}  loudness {wave.Loudness():0.000}");
        WavFile.Save(Path.Combine(directory, $"{tune}-{i:00}-{part.Instrument}.wav"), SampleData.From(wave, score.Seconds));
    }
    return 0;
}
