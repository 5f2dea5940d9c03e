namespace Wexel;

/// <summary>
/// A component of which one instance is known to all. It comes with a scene, or is made on first use from the template
/// "Prefabs/Singletons/" + the type's name.
/// </summary>
public abstract class MonoSingleton<T> : Component where T : MonoSingleton<T>
{
    // A fresh start removes every object, and a removed instance counts as none.
    [Cache] private static T? m_instance;

    /// <summary>A second one removes itself. Cleared: the newcomer takes the place of the old one.</summary>
    [Stored] public bool m_thereCanBeOnlyOne = true;

    /// <summary>The instance survives the loading of other scenes.</summary>
    [Stored] public bool dontDestroyOnLoad = true;

    public static bool HasInstance => m_instance.Alive();

    /// <summary>The living instance; null only when there is no template to make one from.</summary>
    public static T Instance
    {
        get
        {
            if (m_instance.Alive()) return m_instance;
            var name = typeof(T).Name;
            var path = "Prefabs/Singletons/" + name;
            Debug.Log("Instance path: " + path);
            // It registers itself while it wakes, inside this call.
            if (Templates.Make(path) == null) ZELK.ZELKLogger.LogError("Unable to load prefab for MonoSingleton<" + name + ">", null);
            return m_instance.OrNone()!;
        }
        set => m_instance = value;
    }

    /// <summary>Removes the whole object, not only this component.</summary>
    public void Release() => Thing.Remove();

    protected override void Wake()
    {
        if (m_thereCanBeOnlyOne && m_instance.Alive() && m_instance != this)
        {
            Debug.LogWarning("THERE CAN BE ONLY ONE " + typeof(T) + "!!!!!");
            Release();
            return;
        }
        Instance = (T)this;
        if (dontDestroyOnLoad) Thing.Keep();
    }
}
