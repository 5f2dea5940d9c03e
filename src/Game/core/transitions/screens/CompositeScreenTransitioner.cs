/*
 * Gathers the transitions of its children into one, run together, in turn or staggered by
 * compositionType. A show or hide asks each child for its transition, which changes that child's
 * Showing at once, and hands the list to ComposeTransitions. Children already in the wanted state
 * give an empty transition.
 */
namespace TransitionFramework;

/// <summary>Shows and hides several screen transitioners as one.</summary>
[Unplaced("menus and windows open in ways of their own")]
public class CompositeScreenTransitioner : ScreenTransitioner
{
    public enum CompositionType { Parallel = 0, Serial = 1, Stagger = 2 }

    [Stored] public ScreenTransitioner[] children = [];
    [Stored] public bool reverseOrderOnHide = true;
    [Stored] public CompositionType compositionType = CompositionType.Parallel;

    /// <summary>Seconds between two children.</summary>
    [Stored] public float staggerTime = 0.1f;

    /// <summary>For builders: takes everything below that no other composite takes.</summary>
    public void CollectChildren() => children = FindSubordinateScreenTransitioners(Thing).ToArray();

    protected List<ScreenTransitioner> FindSubordinateScreenTransitioners(Thing transform)
    {
        var found = transform.GetAll<ScreenTransitioner>();
        // The search begins on this very object, and a composite that held itself would ask itself
        // without end.
        found.Remove(this);
        foreach (var child in transform.Children)
        {
            // The search stops at a nested composite, which drives what lies below it; taking
            // those as well would have two owners for one child.
            if (child.Get<CompositeScreenTransitioner>() is { } composite) found.Add(composite);
            else found.AddRange(FindSubordinateScreenTransitioners(child));
        }
        return found;
    }

    protected override Transition CreateShowTransition(bool instant)
    {
        var list = new List<Transition>();
        foreach (var child in children) list.Add(child.GetShowTransition(instant));
        return new ParallelTransition(new NullTransition(), ComposeTransitions(list, instant));
    }

    protected override Transition CreateHideTransition(bool instant)
    {
        var list = new List<Transition>();
        foreach (var child in children) list.Add(child.GetHideTransition(instant));
        // Turns round the list of transitions, not the children array. Children A, B, C leave as
        // C, B, A when serial or staggered; in parallel the order makes no difference.
        if (reverseOrderOnHide) list.Reverse();
        return new ParallelTransition(new NullTransition(), ComposeTransitions(list, instant));
    }

    public Transition ComposeTransitions(List<Transition> list, bool instant)
    {
        var all = list.ToArray();
        // An instant change ignores compositionType, so no stagger time holds it up.
        if (instant) return new ParallelTransition(all);
        return compositionType switch
        {
            CompositionType.Parallel => new ParallelTransition(all),
            CompositionType.Serial => new SerialTransition(all),
            CompositionType.Stagger => TweenFactory.StaggerTransition(TweenFactory.DefaultTweenClock, staggerTime, all),
            _ => throw new InvalidOperationException("Unknown CompositionType"),
        };
    }

    public override void Show()
    {
        base.Show();
        // When the composite counts as shown already, base.Show does not ask the children, and
        // this loop brings back one that was hidden by itself. Otherwise they were asked just
        // before and get an empty transition.
        foreach (var child in children) child.Show();
    }

    public override void Hide()
    {
        base.Hide();
        foreach (var child in children) child.Hide();
    }
}
