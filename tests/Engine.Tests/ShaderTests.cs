/*
 * Reads the GLSL sources embedded in the engine's assembly and checks that the two edges of each
 * smoothstep call written with plain numbers rise.
 */
using System.Globalization;
using System.IO;
using System.Text.RegularExpressions;

namespace SharkTide.EngineTests;

public sealed partial class ShaderTests
{
    /// <summary>
    /// Edges given by a variable or an expression do not match and go unchecked.
    /// </summary>
    [GeneratedRegex(@"smoothstep\((-?[\d.]+), (-?[\d.]+),")]
    private static partial Regex Step();

    /// <summary>The language leaves open what a falling step gives, and some drivers draw anything.</summary>
    [Fact]
    public void Steps_rise()
    {
        var (engine, steps) = (typeof(Shaders).Assembly, 0);
        foreach (var name in engine.GetManifestResourceNames())
        {
            if (!name.EndsWith(".glsl", StringComparison.Ordinal)) continue;
            using var reader = new StreamReader(engine.GetManifestResourceStream(name)!);
            foreach (Match step in Step().Matches(reader.ReadToEnd()))
            {
                // Equal edges fail too: 0.2, 0.8 passes, while 0.8, 0.2 and 0.5, 0.5 do not.
                Assert.True(Number(step.Groups[1].Value) < Number(step.Groups[2].Value), $"{name}: {step.Value} is in reverse");
                steps++;
            }
        }
        // Keeps the test from passing emptily when no resource or call is matched any more.
        Assert.True(steps > 50);

        static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
    }
}
