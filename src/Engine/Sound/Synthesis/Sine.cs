namespace SharkTide.Engine.Synthesis;

/// <summary>A sine from a table: sounds ask for it millions of times.</summary>
internal static class Sine
{
    private const int Size = 4096;

    private static readonly float[] table = Fill();

    /// <summary>The sine of a phase counted in whole turns.</summary>
    public static float Of(double turns)
    {
        var at = (float)(turns - Math.Floor(turns)) * Size;
        var i = (int)at;
        return table[i] + (table[i + 1] - table[i]) * (at - i);
    }

    private static float[] Fill()
    {
        // Two more entries, so that neither rounding nor the step to the next one leaves the table.
        var values = new float[Size + 2];
        for (var i = 0; i < values.Length; i++) values[i] = MathF.Sin(MathF.Tau * i / Size);
        return values;
    }
}
