/*
 * Holds the bridge to other games in ins, which stays null until an init has run.
 */
using QZM.NativeImp;

namespace QZM;

/// <summary>Finds and opens other games.</summary>
public static class Native
{
    public static INative ins { get; private set; } = null!;

    public static void init() => init(new NativeAndroid("com.kelvane.qzm.Native"));
    public static void init(INative native) => ins = native;
}
