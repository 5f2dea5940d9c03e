/*
 * Passes each question by method name to a plug-in object that the constructor creates. Context
 * and plug-in are static, so all instances share them and a new construction can replace them.
 */
namespace QZM.NativeImp;

/// <summary>Asks the launcher plug-in. Whatever fails there counts as a "no".</summary>
public sealed class NativeAndroid : INative
{
    private static Plugin? context, instance;

    public NativeAndroid(string className)
    {
        context = Plugins.Activity;
        if (context != null) instance = Plugins.Find(className)?.Call<Plugin>("create", context);
    }

    public bool applicationExists(string applicationID) => Ask("applicationExists", applicationID);
    public bool openApplication(string applicationUri, string packageName) => Ask("openApplication", applicationUri, packageName);
    public void openApplication(string applicationID) => Ask("openApplication", applicationID);

    private static bool Ask(string method, params object?[] arguments)
    {
        // Only a returned true counts; a missing plug-in, null or a method without a result gives
        // false.
        try { return instance?.Call<object?>(method, arguments) is true; }
        catch (Exception e)
        {
            Log.Warning($"The launcher plug-in failed at '{method}': {e.Message}");
            return false;
        }
    }
}
