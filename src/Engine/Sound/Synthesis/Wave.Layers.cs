namespace SharkTide.Engine.Synthesis;

/// <summary>Which part of the noise a filter lets through.</summary>
public enum Part { Low, Band, High }

public sealed partial class Wave
{
    /// <summary>Pitch and strength are worked out anew after so many samples; between them they glide.</summary>
    private const int ControlEvery = 16;

    /// <summary>
    /// A gust of noise through a filter that glides from one pitch to another. With <paramref name="flutter"/> its
    /// strength trembles, as in water and flames; without, it is as even as steam.
    /// </summary>
    public Wave Hiss(Chance chance, float gain, Envelope shape, float fromHertz, float toHertz, float at = 0, float seconds = 0,
        float narrow = 0.8f, Part part = Part.Band, float bend = 1, bool pink = false, float flutter = 0)
    {
        var (first, count) = Range(at, seconds);
        var filter = new Filter();
        var ratio = toHertz / fromHertz;
        float tremble = 1, trembleStep = 0;
        var trembleFor = Rate / 70;
        var volume = new Glide(shape, gain * (part == Part.Band ? MathF.Sqrt(narrow) : 1), count, Rate);
        for (var i = 0; i < count; i++)
        {
            if (i % ControlEvery == 0)
            {
                if (!volume.Next(i)) break;
                var hertz = fromHertz * MathF.Pow(ratio, MathF.Pow((float)i / count, bend));
                if (ratio != 1 || i == 0) filter.Tune(hertz, narrow, Rate);
            }
            filter.Pass(pink ? chance.Pink() * 2.2f : chance.White);
            var value = part switch { Part.Low => filter.Low, Part.Band => filter.Band, _ => filter.High };
            Left[first + i] += value * volume.Value * tremble;
            volume.Value += volume.Step;
            if (flutter == 0) continue;
            if (i % trembleFor == 0) trembleStep = (Math.Max(0, 1 + flutter * chance.White * 1.4f) - tremble) / trembleFor;
            tremble += trembleStep;
        }
        return this;
    }

    /// <summary>
    /// A gliding tone with a second one folded into it: 0.3 of <paramref name="edge"/> sounds round, 3 sounds rough.
    /// </summary>
    public Wave Chirp(float gain, Envelope shape, float fromHertz, float toHertz, float at = 0, float seconds = 0,
        float edge = 0.6f,
        float fold = 2, float bend = 1, float wobble = 0, float wobbleHertz = 6, float edgeFalls = 1)
    {
        var (first, count) = Range(at, seconds);
        var ratio = toHertz / fromHertz;
        double phase = 0;
        var step = 0.0;
        var volume = new Glide(shape, 1, count, Rate);
        for (var i = 0; i < count; i++)
        {
            if (i % ControlEvery == 0)
            {
                if (!volume.Next(i)) break;
                var hertz = fromHertz * MathF.Pow(ratio, MathF.Pow((float)i / count, bend));
                step = hertz * (1 + wobble * MathF.Sin(MathF.Tau * wobbleHertz * i / Rate)) / Rate;
            }
            phase += step;
            var depth = edge * (1 - edgeFalls + edgeFalls * volume.Value) * (1 / MathF.Tau);
            Left[first + i] += Sine.Of(phase + depth * Sine.Of(phase * fold)) * gain * volume.Value;
            volume.Value += volume.Step;
        }
        return this;
    }

    /// <summary>Something solid is struck: every mode rings at its own pitch and for its own time.</summary>
    public Wave Ring(Chance chance, float gain, float hertz, float decay, Timbre body, float at = 0, float softness = 0.0006f, float detune = 0.02f)
    {
        var first = (int)(at * Rate);
        // A blow longer than half a swing would damp the very tone it wakes.
        var blow = Blow(chance, Math.Min(softness, 0.5f / hertz));
        foreach (var mode in body.Modes)
        {
            var pitch = hertz * mode.Ratio * chance.Near(detune);
            if (pitch > Rate * 0.42f) continue;
            RingMode(blow, first, pitch, decay * mode.Decay, gain * mode.Gain * chance.Near(0.25f));
        }
        return this;
    }

    private float[] Blow(Chance chance, float seconds)
    {
        var blow = new float[Math.Max(2, (int)(seconds * Rate))];
        for (var i = 0; i < blow.Length; i++)
        {
            blow[i] = (0.6f + 0.4f * chance.White) * Envelope.Hill((i + 0.5f) / blow.Length) * 2 / blow.Length;
        }
        return blow;
    }

    private void RingMode(float[] blow, int first, float hertz, float decay, float gain)
    {
        var turn = MathF.Tau * hertz / Rate;
        var shrink = MathF.Exp(-1 / (decay * Rate));
        var (a, b) = (2 * shrink * MathF.Cos(turn), -shrink * shrink);
        var size = MathF.Sin(turn) * gain;
        var last = Math.Min(Length, first + blow.Length + (int)(decay * 7 * Rate));
        float y1 = 0, y2 = 0;
        for (var i = Math.Max(0, first); i < last; i++)
        {
            var y = a * y1 + b * y2 + (i - first < blow.Length ? blow[i - first] * size : 0);
            Left[i] += y;
            (y2, y1) = (y1, y);
        }
    }

    /// <summary>Saw-like motor tone with teeth: firing strokes of an engine, a rotor, an insect.</summary>
    public Wave Motor(Chance chance, float gain, Course hertz, Course level, float roughness, float dullHertz, float at = 0,
        float seconds = 0,
        int strokes = 4)
    {
        var (first, count) = Range(at, seconds);
        var filter = new Filter();
        filter.Tune(dullHertz, 0.9f, Rate);
        var powers = new float[strokes];
        for (var i = 0; i < strokes; i++) powers[i] = chance.Near(roughness * 0.6f);
        double phase = 0;
        float step = 0, volume = 0, jitter = 1;
        var stroke = 0;
        for (var i = 0; i < count; i++)
        {
            if (i % ControlEvery == 0) (step, volume) = (hertz.At((float)i / Rate) / Rate, level.At((float)i / Rate));
            phase += step * jitter;
            if (phase >= 1)
            {
                phase -= 1;
                stroke = (stroke + 1) % strokes;
                jitter = chance.Near(roughness * 0.12f);
            }
            var burst = MathF.Exp(-(float)phase * 7) * powers[stroke];
            filter.Pass((burst - 0.14f) * (1 + roughness * chance.White * 1.5f));
            Left[first + i] += filter.Low * gain * volume * 2.2f;
        }
        return this;
    }

    private (int first, int count) Range(float at, float seconds)
    {
        var first = Math.Clamp((int)(at * Rate), 0, Length);
        var count = seconds <= 0 ? Length - first : Math.Min((int)(seconds * Rate), Length - first);
        return (first, Math.Max(0, count));
    }

    /// <summary>Layers end softly even where their shape has not died away.</summary>
    private static float EndFade(int i, int count, int rate)
    {
        var fade = Math.Min(count / 4, rate / 100);
        return i < count - fade ? 1 : (float)Math.Max(0, count - i) / Math.Max(1, fade);
    }

    /// <summary>Follows a shape in short straight lines.</summary>
    private struct Glide(Envelope shape, float gain, int count, int rate)
    {
        private const float Unheard = 2e-4f;

        public float Value = shape.At(0) * gain, Step = 0;

        /// <summary>Aims at the next point; false once the shape has died away.</summary>
        public bool Next(int i)
        {
            var next = shape.At((float)(i + ControlEvery) / rate) * gain * EndFade(i + ControlEvery, count, rate);
            Step = (next - Value) / ControlEvery;
            return Value > Unheard * gain || next > Value;
        }
    }
}
