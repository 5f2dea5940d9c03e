/// <summary>Runs routines for objects that are no components.</summary>
public static class CoroutineUtils
{
    /// <summary>Hosts a routine and does nothing else.</summary>
    public sealed class EmptyClass : Component;

    /// <summary>Runs the routine on an object of its own, which survives scene loads and leaves when the routine ends.</summary>
    public static Routine StartCoroutine(string name, IEnumerator routine)
    {
        var host = new Thing(name).Add<EmptyClass>();
        host.Thing.Keep();
        return host.StartRoutine(RunAndLeave(host, routine));
    }

    /// <summary>Runs the routine on the game's root object, or on one of its own while the splash has not made that yet.</summary>
    public static Routine StartOnRoot(IEnumerator routine) =>
        Deza._Instance.Alive() ? Deza._Instance.StartRoutine(routine) : StartCoroutine("Routine", routine);

    private static IEnumerator RunAndLeave(Component host, IEnumerator routine)
    {
        // As a routine of its own: when it fails, the host still leaves.
        yield return host.StartRoutine(routine);
        host.Thing.Remove();
    }
}
