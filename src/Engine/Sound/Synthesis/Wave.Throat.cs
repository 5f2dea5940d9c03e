namespace SharkTide.Engine.Synthesis;

/// <summary>The shape of a mouth: where its four strongest resonances lie and how loud they are.</summary>
public readonly record struct Vowel(float F1, float F2, float F3, float F4, float G2 = 0.5f, float G3 = 0.25f, float G4 = 0.15f)
{
    public static readonly Vowel A = new(760, 1250, 2550, 3500, 0.6f, 0.3f);
    public static readonly Vowel E = new(500, 1850, 2550, 3550, 0.5f, 0.35f);
    public static readonly Vowel I = new(290, 2300, 3050, 3700, 0.4f, 0.4f);
    public static readonly Vowel O = new(450, 800, 2600, 3450, 0.55f, 0.12f);
    public static readonly Vowel U = new(320, 700, 2400, 3300, 0.35f, 0.08f);
    public static readonly Vowel M = new(250, 900, 2200, 3200, 0.12f, 0.05f, 0.03f);

    public static Vowel Between(Vowel a, Vowel b, float part) => new(
        a.F1 + (b.F1 - a.F1) * part, a.F2 + (b.F2 - a.F2) * part, a.F3 + (b.F3 - a.F3) * part, a.F4 + (b.F4 - a.F4) * part,
        a.G2 + (b.G2 - a.G2) * part, a.G3 + (b.G3 - a.G3) * part, a.G4 + (b.G4 - a.G4) * part);
}

/// <summary>How a throat sounds, whoever owns it.</summary>
public sealed record Throat
{
    /// <summary>1 is a man's, 0.85 a woman's, 0.5 a small animal's, 2 a monster's.</summary>
    public float Size { get; init; } = 1;

    /// <summary>Air that slips through beside the tone.</summary>
    public float Breath { get; init; } = 0.08f;

    /// <summary>How unsteady the folds are: 0 sings, 1 rattles.</summary>
    public float Rough { get; init; } = 0.1f;

    /// <summary>A second, lower flutter under the tone, as in a growl.</summary>
    public float Growl { get; init; }

    public float Vibrato { get; init; } = 0.01f;
    public float VibratoHertz { get; init; } = 5.5f;

    /// <summary>Narrow resonances sing, wide ones bark.</summary>
    public float Ringing { get; init; } = 8;
}

public sealed partial class Wave
{
    /// <summary>
    /// A voice: pulses of the throat through the resonances of the mouth, which glides through the given vowels.
    /// </summary>
    public Wave Speak(Chance chance, Throat throat, float gain, Course hertz, Course level, Vowel[] vowels, float at = 0, float seconds = 0)
    {
        var (first, count) = Range(at, seconds);
        Span<Filter> mouth = stackalloc Filter[4];
        var soft = new Filter();
        soft.Tune(3800 / throat.Size, 0.7f, Rate);
        double phase = 0;
        float step = 0, volume = 0, jitter = 1, strength = 1, flutter = 1;
        var vowel = vowels[0];
        for (var i = 0; i < count; i++)
        {
            var time = (float)i / Rate;
            if (i % ControlEvery == 0)
            {
                step = hertz.At(time) * (1 + throat.Vibrato * MathF.Sin(MathF.Tau * throat.VibratoHertz * time)) / Rate;
                volume = level.At(time);
                vowel = VowelAt(vowels, (float)i / count);
                mouth[0].Tune(vowel.F1 / throat.Size, throat.Ringing * 0.8f, Rate);
                mouth[1].Tune(vowel.F2 / throat.Size, throat.Ringing, Rate);
                mouth[2].Tune(vowel.F3 / throat.Size, throat.Ringing * 1.2f, Rate);
                mouth[3].Tune(vowel.F4 / throat.Size, throat.Ringing * 1.3f, Rate);
                flutter = 1 - throat.Growl
                    * (0.5f + 0.5f * MathF.Sin((float)(time * hertz.At(time) * 0.5f % 1) * MathF.Tau + chance.White * 0.4f));
            }
            phase += step * jitter;
            if (phase >= 1)
            {
                phase -= 1;
                jitter = chance.Near(throat.Rough * 0.14f);
                strength = chance.Near(throat.Rough * 0.8f);
            }
            var pulse = Pulse((float)phase) * strength * flutter;
            soft.Pass(pulse + throat.Breath * chance.White * (0.4f + Math.Max(0, pulse)));
            var air = soft.Low;
            mouth[0].Pass(air);
            mouth[1].Pass(air);
            mouth[2].Pass(air);
            mouth[3].Pass(air);
            // Neighbouring resonances alternate in sign, or the valleys between them would be too deep.
            var sum = air * 0.06f + mouth[0].Band - mouth[1].Band * vowel.G2 * 1.6f
                + mouth[2].Band * vowel.G3 * 2.2f - mouth[3].Band * vowel.G4 * 2.4f;
            Left[first + i] += sum * gain * volume * 2.4f * EndFade(i, count, Rate);
        }
        return this;
    }

    /// <summary>The push of air when the folds of a throat open slowly and clap shut.</summary>
    private static float Pulse(float phase) => phase switch
    {
        < 0.55f => MathF.Sin(phase / 0.55f * MathF.PI * 0.5f) * MathF.Sin(phase / 0.55f * MathF.PI * 0.5f) - 0.28f,
        < 0.68f => 0.72f - (phase - 0.55f) / 0.13f * 1.3f,
        _ => -0.58f * MathF.Exp(-(phase - 0.68f) * 14) - 0.2f * (1 - MathF.Exp(-(phase - 0.68f) * 14)),
    };

    private static Vowel VowelAt(Vowel[] vowels, float part)
    {
        if (vowels.Length == 1) return vowels[0];
        var at = Math.Clamp(part, 0, 0.9999f) * (vowels.Length - 1);
        return Vowel.Between(vowels[(int)at], vowels[(int)at + 1], at - (int)at);
    }
}
