namespace QZM;

/// <summary>Finds out whether the player has given his real name, and how old he is.</summary>
public abstract class AutonymInfo : Component
{
    public bool IsAutonym { get; protected set; }
    public bool IsAdult { get; protected set; }
    public int Age { get; protected set; }

    /// <summary>Calls back when it has ended, whatever came of it.</summary>
    public abstract void login(Action? callback, bool silent);

    /// <summary>The one place that chooses who is asked.</summary>
    public static AutonymInfo addTo(Thing owner) => owner.Add<SandrelLogin>();
}
