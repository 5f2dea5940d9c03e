namespace SharkTide.Engine;

/// <summary>
/// Takes all input while it is on: only the controls of the canvas hear pointer, keys and gamepad, and the game sees them
/// idle. Put a veil below it, so that no other control can be reached.
/// </summary>
public sealed class Modal : Component
{
    internal static readonly List<Modal> Open = [];

    /// <summary>It stands in for a keyboard: whoever writes on a real one closes it, and goes on in the field below.</summary>
    internal bool YieldsToKeys;

    private Thing? selectedBefore;

    /// <summary>One of them hears the player, and nothing below it does.</summary>
    public static bool IsAnyOpen => Open.Count > 0;

    /// <summary>Escape or the gamepad's back button, for the topmost one.</summary>
    [field: Stored] public event Action? Cancelled;

    /// <summary>Enter, its like on the gamepad, or a click, whatever they are for. For the topmost one.</summary>
    [field: Stored] public event Action? Pressed;

    /// <summary>A new root that outlives scenes, with a veil over all canvases of a lower order.</summary>
    public static Modal Over(string name, int order, float darkness = 0.55f)
    {
        var root = Ui.Canvas(name, order);
        root.Keep();
        Ui.Veil(root, darkness);
        return root.Add<Modal>();
    }

    /// <summary>Gives the input back at once, and removes its object.</summary>
    public void Close()
    {
        Thing.On = false;
        Thing.Remove();
    }

    internal void Cancel() => Handlers.Call(Cancelled, this);
    internal void TellPressed() => Handlers.Call(Pressed, this);

    protected internal override void SwitchedOn()
    {
        selectedBefore = Interface.Selected;
        Open.Add(this);
    }

    protected internal override void SwitchedOff()
    {
        var wasTopmost = Open.Count > 0 && Open[^1] == this;
        Open.Remove(this);
        // A screen that has opened underneath in the meantime keeps what it has selected.
        var isTakenOver = Interface.Selected is { } now && !Interface.IsWithin(now, Thing);
        if (wasTopmost && !isTakenOver) Interface.Selected = selectedBefore.OrNone();
    }
}
