using System.Threading;

namespace Kelvane.Vantor.MonetisationCore.Util;

/// <summary>Brings the billing plug-in's answers from its threads to the main one, in the order in which they came.</summary>
public sealed class NorvDispatcher : Component
{
    private static readonly Lock gate = new();
    private static NorvDispatcher? instance;
    private static volatile bool queued;
    private static List<Action> backlog = new(8), actions = new(8);

    public static void Initialize()
    {
        if (instance.Alive()) return;
        instance = new Thing("Dispatcher").Add<NorvDispatcher>();
        instance.Thing.Keep();
    }

    /// <summary>From any thread. What an action hands in waits for the frame after.</summary>
    public static void RunOnMainThread(Action action)
    {
        lock (gate)
        {
            backlog.Add(action);
            queued = true;
        }
    }

    protected override void Frame()
    {
        if (!queued) return;
        lock (gate) (backlog, actions, queued) = (actions, backlog, false);
        foreach (var action in actions)
        {
            try { action(); }
            catch (Exception e) { Log.Exception(e, this); }
        }
        actions.Clear();
    }
}
