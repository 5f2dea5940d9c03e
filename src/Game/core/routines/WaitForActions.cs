/// <summary>Starts a fixed number of actions that take time, and reports all their results once the last one is done.</summary>
public class WaitForActions<T>(int totalActions)
{
    private readonly int _totalActions = totalActions;
    private Action<int, Action<T>>[]? _waitingForActions = new Action<int, Action<T>>[totalActions];
    private T[]? _actionResults = new T[totalActions];
    private int _actionsInProgress;
    private bool _locked;

    public event Action<T[]>? ActionsFinished;

    public int TotalActions => _totalActions;
    public bool Locked => _locked;

    /// <summary>Adds an action. It gets its slot and the callback that takes its result.</summary>
    public int WaitFor(Action<int, Action<T>> action)
    {
        if (action == null) throw new ArgumentException("Action must not be null.");
        if (_locked) throw new InvalidOperationException("Run() has been called. Cannot add more.");
        if (_actionsInProgress >= _totalActions)
        {
            throw new InvalidOperationException("Trying to add too many actions. You set NumActions to: " + _totalActions);
        }
        _waitingForActions![_actionsInProgress] = action;
        return _actionsInProgress++;
    }

    public void Run()
    {
        if (_locked) throw new InvalidOperationException("Run() has already been called.");
        if (_actionsInProgress < _totalActions)
        {
            throw new InvalidOperationException(
                $"WaitForActions initialized with size {_totalActions}, but only added {_actionsInProgress}");
        }
        _locked = true;
        if (_totalActions == 0) { Complete(); return; }
        // The last callback may come from inside an action; then nothing is left to start.
        for (var slot = 0; slot < _totalActions && _waitingForActions != null; slot++)
        {
            var own = slot;
            var isDone = false;
            _waitingForActions[slot](slot, result =>
            {
                if (isDone) return;
                isDone = true;
                Finish(own, result);
            });
        }
    }

    private void Finish(int slot, T result)
    {
        _actionResults![slot] = result;
        if (--_actionsInProgress == 0) Complete();
    }

    private void Complete()
    {
        ActionsFinished?.Invoke(_actionResults!);
        _actionsInProgress = 0;
        _waitingForActions = null;
        _actionResults = null;
    }
}
