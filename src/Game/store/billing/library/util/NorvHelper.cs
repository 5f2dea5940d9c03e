namespace Kelvane.Vantor.MonetisationCore.Util;

/// <summary>Runs a routine for somebody who is no component, on an object that lives as long as the routine.</summary>
public static class NorvHelper
{
    public sealed class UtilBehavior : Component;

    public static Thing RunRoutineWithoutComponent(string name, IEnumerator routine) => Start(name, routine).Host;
    public static Routine StartRoutineWithoutComponent(string name, IEnumerator routine) => Start(name, routine).Routine;

    private static (Thing Host, Routine Routine) Start(string name, IEnumerator routine)
    {
        var host = new Thing(name).Add<UtilBehavior>();
        return (host.Thing, host.StartRoutine(HelperRoutine(routine, host)));
    }

    private static IEnumerator HelperRoutine(IEnumerator routine, UtilBehavior host)
    {
        host.Thing.Keep();
        yield return host.StartRoutine(routine);
        host.Thing.Remove();
    }
}
