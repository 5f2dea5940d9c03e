namespace SharkTide.Engine;

/// <summary>Calls the listeners of an event. One that throws is logged and hinders no other.</summary>
internal static class Handlers
{
    public static void Call(Action? handlers, Component owner)
    {
        if (handlers == null) return;
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try { handler(); }
            catch (Exception e) { Log.Exception(e, owner); }
        }
    }

    public static void Call<T>(Action<T>? handlers, T argument, Component owner)
    {
        if (handlers == null) return;
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try { handler(argument); }
            catch (Exception e) { Log.Exception(e, owner); }
        }
    }
}
