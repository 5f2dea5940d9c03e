/*
 * Keeps screens in last-in, first-out order and turns each push, pop or clear into a transition
 * that the caller has to begin. The stack changes as soon as the method is called; the returned
 * transition carries only the showing and hiding. Showing or hiding the stack as a whole is passed
 * on to the top screen alone. While the stack is not showing, PushScreen and PopScreen change the
 * order and add no screen's transition.
 */
namespace TransitionFramework;

/// <summary>Screens on top of each other, of which the top one shows.</summary>
[Unplaced("menus and windows are stacked by their managers")]
public class ScreenTransitionerStack : CompositeScreenTransitioner
{
    /// <summary>A new screen hides the one below it.</summary>
    [Stored] public bool showOnlyTopScreen = true;

    private readonly Stack<ScreenTransitioner> screenStack = new();

    /// <summary>The top screen, or null.</summary>
    public ScreenTransitioner? Peek() => screenStack.Count > 0 ? screenStack.Peek() : null;

    public Transition PushScreen(ScreenTransitioner screen)
    {
        var list = new List<Transition>();
        if (Showing)
        {
            // HideTop acts on whatever is on top at that moment, so it has to run before Push;
            // afterwards it would hide the new screen.
            if (showOnlyTopScreen && Peek().Alive()) list.Add(HideTop(false));
            list.Add(screen.GetShowTransition(false));
        }
        screenStack.Push(screen);
        return ComposeTransitions(list, false);
    }

    public Transition PopScreen()
    {
        if (screenStack.Count == 0) return new NullTransition();
        var popped = screenStack.Pop();
        var list = new List<Transition>();
        if (Showing)
        {
            if (popped.Alive()) list.Add(popped.GetHideTransition(false));
            // Pop has already run, so this is the screen that lay underneath.
            if (Peek().Alive()) list.Add(ShowTop(false));
        }
        return ComposeTransitions(list, false);
    }

    /// <summary>Hides the top screen and forgets all.</summary>
    public Transition ClearStack()
    {
        if (screenStack.Count == 0) return new NullTransition();
        var top = screenStack.Pop();
        screenStack.Clear();
        return top.Alive() ? top.GetHideTransition(false) : new NullTransition();
    }

    protected override Transition CreateShowTransition(bool instant) => ShowTop(instant);

    protected override Transition CreateHideTransition(bool instant) => HideTop(instant);

    private Transition ShowTop(bool instant)
    {
        var top = Peek();
        return top.Alive() ? top.GetShowTransition(instant) : new NullTransition();
    }

    private Transition HideTop(bool instant)
    {
        var top = Peek();
        return top.Alive() ? top.GetHideTransition(instant) : new NullTransition();
    }
}
