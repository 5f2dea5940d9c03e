/*
 * Passes texts, links and pictures to an Android plug-in and brings its answer back to the caller.
 * The constructor creates the plug-in and a kept object that listens for results; a request stores
 * its callback through For, and OnCallback later invokes it. Without the plug-in, requests do
 * nothing and their callbacks are not invoked.
 */
using System.IO;
using Bridge = SharkTide.Engine.Plugins;

namespace ZELK.Plugins.Native.Sharing;

/// <summary>Sharing through the phone's plug-in. Every result goes to the callback of the latest request.</summary>
public sealed class NativeSharingAndroid : INativeSharing
{
    public const string PluginName = "com.zelk.nativesharingandroid.NativeSharingAndroid", SupportObject = "NativeSharingSupportObject";

    private readonly Plugin? m_plugin;
    private NativeSharingResult? m_callback;

    public NativeSharingAndroid()
    {
        var activity = Bridge.Activity;
        if (activity == null) Log.Error("Could not find currentActivity!");
        m_plugin = Bridge.Find(PluginName)?.Call<Plugin?>("Create", activity, SupportObject);
        if (m_plugin == null)
        {
            Log.Error("Could not find ZELKNativeSharing android plugin");
            return;
        }
        // This object bears the same name that Create was given, and is kept so that it can still
        // hear a late result.
        var m_callbacks = new Thing(SupportObject).Add<NativeSharingCallback>();
        m_callbacks.Thing.Keep();
        m_callbacks.OnShareResult += OnCallback;
    }

    public void ShareText(string text, NativeSharingResult? callback) => For(callback)?.Call("ShareText", text);
    public void ShareURL(string URL, NativeSharingResult? callback) => For(callback)?.Call("ShareURL", URL);
    /// <summary>
    /// Without a plug-in the argument is not evaluated either, so no picture is written.
    /// </summary>
    public void ShareImage(Picture image, NativeSharingResult? callback) => For(callback)?.Call("ShareImage", Written(image));

    public void ShareImage(string description, Picture image, NativeSharingResult? callback) =>
        For(callback)?.Call("ShareImageWithText", description, Written(image));

    private void OnCallback(bool success) => m_callback?.Invoke(success);

    private Plugin? For(NativeSharingResult? callback)
    {
        // A null callback also replaces the earlier one, whose request then goes unanswered.
        m_callback = callback;
        return m_plugin;
    }

    private static string Written(Picture image)
    {
        // The file name is fixed, so each shared picture overwrites the last. The plug-in receives
        // only the path, which is why the file is written before this returns.
        var file = Preferences.InUserFolder(Path.Combine("cache", "imageShare.png")) ?? throw new IOException("There is no folder for the picture");
        FileWriter.WriteNow(file, image.ToPng());
        return file;
    }
}
