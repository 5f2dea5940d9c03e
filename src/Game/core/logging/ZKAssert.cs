using System.Runtime.CompilerServices;

/// <summary>Reports what should have been true, and goes on.</summary>
public class ZKAssert
{
    [MethodImpl(MethodImplOptions.NoInlining)]
    public static void Assert(bool test, string assertString)
    {
        if (!test) ZELK.ZELKLogger.LogError("Assert! " + assertString);
    }
}
