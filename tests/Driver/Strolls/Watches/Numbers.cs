using System.Globalization;
using System.Linq;

namespace SharkTide.Driver;

/// <summary>What a player reads from a label.</summary>
public static class Numbers
{
    /// <summary>All its digits as one number, whatever stands around and between them; none without digits.</summary>
    public static long? In(string text) =>
        long.TryParse(string.Concat(text.Where(char.IsAsciiDigit)), NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;
}
