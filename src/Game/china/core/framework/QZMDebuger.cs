namespace QZM;

/// <summary>Help for the edition's developers. In players' builds it is silent and runs nothing.</summary>
public static class QZMDebuger
{
    public static void log(object? info, params int[] levels) { }
    public static void assert(bool isOk, string failMessage) { }
    public static void runAction(Action action, params int[] levels) { }
}
