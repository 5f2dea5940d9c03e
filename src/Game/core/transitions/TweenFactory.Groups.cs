/*
 * Builds waits, staggered starts and priority order out of serial, parallel and time based
 * transitions. Nothing begins here: the caller begins the one transition it gets back, and that
 * begins the rest.
 */
using System.Linq;
using static TransitionFramework.TimeBasedTransition;

namespace TransitionFramework;

public sealed partial class TweenFactory
{
    public static TimeBasedTransition Wait(TweenClock clock, float time) => new(clock, time, PlaybackMode.Once);

    /// <summary>Each one begins this many seconds after the one before it.</summary>
    public static ParallelTransition StaggerTransition(TweenClock clock, float staggerTime, Transition[] transitions)
    {
        var delayed = new Transition[transitions.Length];
        // With 0.2 seconds the waits are 0, 0.2 and 0.4; the first ends within its beginning.
        for (var i = 0; i < delayed.Length; i++) delayed[i] = new SerialTransition(Wait(clock, i * staggerTime), transitions[i]);
        return new ParallelTransition(delayed);
    }

    /// <summary>Lower priorities first; those of equal priority together.</summary>
    public static Transition PriorityTransition(Transition[] transitions)
    {
        if (transitions.Length == 0) return new NullTransition();
        var runs = transitions
            .GroupBy(static t => t.Priority)
            .OrderBy(static run => run.Key)
            .Select(static run => run.Count() == 1 ? run.First() : new ParallelTransition(run.ToArray()));
        // Priorities 5, 1, 5 give the one with 1, then both with 5 in parallel. ToArray runs the
        // lazy query once; a second run would build new groups around the same children.
        return new SerialTransition(runs.ToArray());
    }
}
