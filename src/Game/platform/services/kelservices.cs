/*
 * Starts and configures the services library, and carries the calls of the wrapper classes to it.
 * They reach Call through NativeObject, which puts the wrapper itself first for calls on an
 * instance.
 */
namespace KelServices;

/// <summary>The publisher's services library: its start and its configuration.</summary>
#pragma warning disable CS8981 // The library's own name.
public static class kelservices
{
    private static Plugin? library;

    public static string KS_FILE => Library.Field<string>("KS_FILE");
    public static int KS_LINE => Library.Field<int>("KS_LINE");
    public static int NULL => Library.Field<int>("NULL");

    /// <summary>
    /// Looked up on first use, then shared; each wrapper also keeps this reference for its own
    /// release.
    /// </summary>
    internal static Plugin Library => library ??= Plugins.Get("kelservices");

    /// <summary>Once, before anything else.</summary>
    public static void initializeSdk()
    {
        Library.Call("initializeSdk");
        Log.Info("KelServices: using the engine's Android player");
        var activity = Plugins.Activity;
        Log.Info("Injecting current Activity to KelServices SDK...");
        Log.Info("KelServices SDK init done: " + Plugins.Get("com.kelvane.bridge.JavaInterface").Call<int>("injectActivityJava", activity));
    }

    public static ConfigureResult configureSdk(GameConfig? gameConfig) => (ConfigureResult)Call<int>("configureSdk", gameConfig);

    /// <summary>Wrappers go as their pointers, and an absent one as 0. What the library reports is raised.</summary>
    internal static T Call<T>(string function, params object?[] arguments)
    {
        // EventType.Custom, for example, goes as 16. A disposed wrapper has pointer 0 and so
        // arrives just like an absent one.
        var result = Library.Call<T>(function, Array.ConvertAll(arguments, static argument => argument switch
        {
            null => 0L,
            NativeObject wrapper => wrapper.Pointer,
            Enum number => Convert.ToInt32(number),
            _ => (object?)argument,
        }));
        // Only bare pointers were passed on, so without this a wrapper could be finalised, and its
        // native object deleted, during the call.
        GC.KeepAlive(arguments);
        return result;
    }
}
