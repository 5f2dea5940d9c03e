namespace SharkTide.Engine.Synthesis;

public sealed partial class Wave
{
    private const float DampedIn = 0.05f;

    /// <summary>A string is plucked and rings until it is damped after the given seconds.</summary>
    /// <param name="decay">Seconds in which a free string would fall silent.</param>
    /// <param name="bright">0 is a felted bass string, 1 bare steel.</param>
    public Wave Pluck(Chance chance, float gain, float hertz, float decay, float at, float seconds, float bright = 0.5f, float pick = 0.18f)
    {
        var blend = 0.5f - 0.45f * bright;
        var period = Rate / hertz - blend;
        var length = Math.Max(2, (int)(period - 0.3f));
        var tune = (1 - (period - length)) / (1 + (period - length));
        var keep = MathF.Exp(-6.9f / (decay * hertz));
        var line = Excite(chance, length, bright, pick);
        var first = Math.Max(0, (int)(at * Rate));
        var last = Math.Min(Length, first + (int)((seconds + DampedIn * 5) * Rate));
        var damped = first + (int)(seconds * Rate);
        float previous = 0, tunedIn = 0, tunedOut = 0, level = gain;
        var release = MathF.Exp(-1 / (DampedIn * Rate));
        for (int i = first, n = 0; i < last; i++)
        {
            var value = line[n];
            var soft = value * (1 - blend) + previous * blend;
            previous = value;
            tunedOut = tune * (soft - tunedOut) + tunedIn;
            tunedIn = soft;
            line[n] = tunedOut * keep;
            if (++n == length) n = 0;
            if (i > damped) level *= release;
            Left[i] += value * level;
        }
        return this;
    }

    private static float[] Excite(Chance chance, int length, float bright, float pick)
    {
        var noise = new float[length];
        float soft = 0, sum = 0;
        var k = 0.15f + 0.75f * bright;
        for (var i = 0; i < length; i++)
        {
            soft += (chance.White - soft) * k;
            noise[i] = soft;
            sum += soft;
        }
        // Where the finger plucks, the string cannot have a belly; and a string has no steady bend.
        var line = new float[length];
        var shift = Math.Max(1, (int)(length * pick));
        for (var i = 0; i < length; i++) noise[i] -= sum / length;
        for (var i = 0; i < length; i++) line[i] = noise[i] - 0.8f * noise[(i + length - shift) % length];
        return line;
    }
}
