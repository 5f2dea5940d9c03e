/*
 * Makes the sound of one drum stroke as a new Wave. Make picks the recipe by instrument name and
 * adds short layers of noise, gliding tone or ringing to that wave; Conga, Clap and Sleigh hold
 * the longer recipes. Small random changes of pitch let repeated calls for some instruments
 * differ, which Band uses to keep several versions. The caller owns the result and has to dispose
 * it.
 */
using SharkTide.Engine.Synthesis;

namespace SharkTide.Content.sound.music;

/// <summary>Single strokes of everything that is beaten or shaken.</summary>
internal static class Drums
{
    /// <summary>
    /// The mark must be in lower case, as Band passes it: an 'O' would not count as open. Only
    /// conga, block, hat and tom look at it.
    /// </summary>
    public static Wave Make(string instrument, char mark, Chance c)
    {
        // The cymbal fades with 0.55 and needs the long wave; the tom, whose tone lasts 0.6 s,
        // still fits into 0.7.
        var wave = new Wave(instrument == "cymbal" ? 2.4f : 0.7f);
        // A misspelt instrument in a score shows up here, when its first tone is played and not
        // when the score is read.
        return instrument switch
        {
            "shaker" => wave.Hiss(c, 0.5f, new Envelope(0.014f, 0.018f), 6800 * c.Near(0.05f), 5600, 0, 0.12f, narrow: 1),
            "kick" => wave.Chirp(1, new Envelope(0.003f, 0.07f), 118, 46, 0, 0.4f, edge: 0.5f, bend: 0.3f)
                .Hiss(c, 0.08f, new Envelope(0.0008f, 0.008f), 1800, 900, 0, 0.04f),
            "conga" => Conga(wave, c, mark),
            "clave" => wave.Ring(c, 0.6f, 2350 * c.Near(0.004f), 0.028f, Timbre.Wood, 0, 0.0008f, 0.002f),
            "block" => wave.Ring(c, 0.7f, (mark == 'o' ? 720 : 960) * c.Near(0.005f), 0.03f, Timbre.Wood, 0, 0.0014f, 0.003f),
            "clap" => Clap(wave, c),
            "snare" => wave.Hiss(c, 0.6f, new Envelope(0.001f, 0.07f), 3600, 2200, 0, 0.4f, narrow: 0.6f)
                .Chirp(0.5f, new Envelope(0.001f, 0.04f), 230, 165, 0, 0.2f, edge: 0.8f),
            "hat" => wave.Hiss(c, 0.4f, new Envelope(0.0006f, mark == 'o' ? 0.09f : 0.016f), 9000, 8200, 0, 0.4f, narrow: 0.9f),
            "tom" => wave.Chirp(1, new Envelope(0.002f, 0.12f), mark == 'o' ? 150 : 105, mark == 'o' ? 105 : 72, 0, 0.6f,
                edge: 0.7f, bend: 0.4f)
                .Hiss(c, 0.2f, new Envelope(0.0008f, 0.01f), 1600, 700, 0, 0.06f),
            "sleigh" => Sleigh(wave, c),
            "cymbal" => wave.Hiss(c, 0.3f, new Envelope(0.004f, 0.55f), 8200, 6200, narrow: 0.6f)
                .Ring(c, 0.06f, 610, 0.5f, Timbre.Sheet, 0, 0.0005f, 0.1f),
            _ => throw new FormatException($"The band has no '{instrument}'"),
        };
    }

    /// <summary>o rings open, s is slapped, any other stroke is a touch of the fingers.</summary>
    private static Wave Conga(Wave wave, Chance c, char mark) => mark switch
    {
        'o' => wave.Chirp(0.9f, new Envelope(0.002f, 0.09f), 232 * c.Near(0.006f), 205, 0, 0.5f, edge: 0.5f, bend: 0.4f)
            .Hiss(c, 0.12f, new Envelope(0.0008f, 0.008f), 1500, 800, 0, 0.05f),
        's' => wave.Hiss(c, 0.5f, new Envelope(0.0006f, 0.014f), 2600, 1500, 0, 0.1f, narrow: 1)
            .Chirp(0.5f, new Envelope(0.001f, 0.025f), 330, 270, 0, 0.15f, edge: 1),
        _ => wave.Chirp(0.32f, new Envelope(0.002f, 0.022f), 210, 170, 0, 0.12f, edge: 0.7f)
            .Hiss(c, 0.1f, new Envelope(0.001f, 0.008f), 1100, 700, 0, 0.05f),
    };

    private static Wave Clap(Wave wave, Chance c)
    {
        // Three short bursts with uneven gaps of 9 and 10 ms sound like several hands that do not
        // quite meet.
        foreach (var at in (ReadOnlySpan<float>)[0, 0.009f, 0.019f])
        {
            wave.Hiss(c, 0.5f, new Envelope(0.0006f, 0.007f), 1700, 1300, at, 0.05f, narrow: 1.2f);
        }
        // The last burst, 7 ms later, fades far more slowly and gives the clap its body.
        return wave.Hiss(c, 0.45f, new Envelope(0.001f, 0.05f), 1500, 1200, 0.026f, 0.3f, narrow: 1);
    }

    private static Wave Sleigh(Wave wave, Chance c)
    {
        // Six small rings of random pitch start within about 20 ms, so they blur into one jingle
        // and every call sounds different.
        for (var i = 0; i < 6; i++) wave.Ring(c, 0.14f, c.Between(4200, 7600), 0.05f, Timbre.Coin, c.Value * 0.02f, 0.0004f, 0.01f);
        return wave;
    }
}
