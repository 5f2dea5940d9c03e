using System.Linq;

namespace SharkTide.Driver;

/// <summary>
/// Something that must always hold, whatever the player does. It asks the game's own objects and has no rules of its own.
/// Every class that extends this one looks after every stroller.
/// </summary>
public abstract class Watch
{
    private readonly Dictionary<string, int> brokenFor = [];

    /// <summary>The first line names the broken promise, always in the same words; what was found instead may follow in others.</summary>
    public Action<string> Complain { get; private set; } = static _ => { };

    /// <summary>Adds one to the figures at the end of a stroll, which tell whether there was anything to look at.</summary>
    public Action<string> Count { get; private set; } = static _ => { };

    public static IReadOnlyList<Watch> All(Action<string> complain, Action<string> count) => [.. typeof(Watch).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(Watch)) && !type.IsAbstract).OrderBy(static type => type.Name, StringComparer.Ordinal)
        .Select(type => ((Watch)Activator.CreateInstance(type)!).Reporting(complain, count))];

    public Watch Reporting(Action<string> complain, Action<string> count)
    {
        (Complain, Count) = (complain, count);
        return this;
    }

    /// <summary>After every frame.</summary>
    public virtual void Look() { }

    /// <summary>The sea stands and the shark is in it.</summary>
    public virtual void BeginRun() { }

    /// <summary>The last frame of the sea is over, and the results come next.</summary>
    public virtual void EndRun() { }

    /// <summary>The main menu has come to rest after anything else: a window, a shop, another shark, a run or the start of the game.</summary>
    public virtual void ComeHome() { }

    /// <summary>Complains when the promise has been broken for so many frames on end: some things need a moment to follow.</summary>
    protected void Expect(string promise, bool holds, int frames = 1, Func<string>? found = null)
    {
        brokenFor[promise] = holds ? 0 : brokenFor.GetValueOrDefault(promise) + 1;
        if (brokenFor[promise] == frames) Complain(found == null ? promise : $"{promise}\n{found()}");
    }
}
