namespace QZM;

/// <summary>
/// A component of which one instance lives as long as the game. It is made on first use, from the template "singleton/" + the
/// type's name where there is one.
/// </summary>
public abstract class QZMMonoSingleton<T> : Component where T : QZMMonoSingleton<T>
{
    // A fresh start removes every object, and a removed instance counts as none.
    [Cache] private static T? instance;

    public static T Instance
    {
        get
        {
            if (!instance.Alive()) createOne();
            return instance.OrNone()!;
        }
        private set
        {
            if (!value.Alive()) return;
            if (!instance.Alive()) instance = value;
            else if (instance != value) value.Thing.Remove();
            value.Thing.Keep();
        }
    }

    /// <summary>The newcomer registers itself while it wakes, inside this call.</summary>
    public static void createOne()
    {
        var name = typeof(T).Name;
        if (Templates.Exists("singleton/" + name)) Templates.Make("singleton/" + name);
        else new Thing(name).Add(typeof(T));
    }

    protected override void Wake() => Instance = (T)this;
}
