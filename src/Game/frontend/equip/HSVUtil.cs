/// <summary>Between red, green and blue, and hue, saturation and brightness.</summary>
public static class HSVUtil
{
    /// <summary>
    /// Channels are cut to whole numbers from 0 to 255 before anything is computed, so colours that
    /// differ by less than one step can give the same result.
    /// </summary>
    public static HsvColor ConvertRgbToHsv(Colour colour)
    {
        var (r, g, b) = ((int)(colour.R * 255), (int)(colour.G * 255), (int)(colour.B * 255));
        double most = Math.Max(r, Math.Max(g, b)), span = most - Math.Min(r, Math.Min(g, b));
        if (span == 0) return new HsvColor(0, 0, most / 255);
        // For channels 255, 0 and 51 red leads: (0 - 51) / 255 is -0.2, so the hue is -12 and is
        // returned as 348.
        var hue = 60 * (r == most ? (g - b) / span : g == most ? 2 + (b - r) / span : 4 + (r - g) / span);
        return new HsvColor(hue < 0 ? hue + 360 : hue, span / most, most / 255);
    }

    public static Colour ConvertHsvToRgb(double h, double s, double v, float alpha)
    {
        // A hue of 360 is red, as 0 is. Left at 6 it would reach the last arm with a rest of 0 and
        // give (v, p, v), which is magenta.
        var sixths = h == 360 ? 0 : h / 60;
        var rest = sixths - (int)sixths;
        var (p, q, t) = (v * (1 - s), v * (1 - s * rest), v * (1 - s * (1 - rest)));
        var (r, g, b) = (int)sixths switch { 0 => (v, t, p), 1 => (q, v, p), 2 => (p, v, t), 3 => (p, q, v), 4 => (t, p, v), _ => (v, p, q) };
        return new Colour((float)r, (float)g, (float)b, alpha);
    }
}
