using System.Linq;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Threading;
using Xunit.v3;

[assembly: LoggedFaults]
// There is one log in a process, and a fault must belong to one test. ./test runs several processes.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace SharkTide.Testing;

/// <summary>Lets a test, or all of a class, log errors and exceptions that hold one of these texts.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Class)]
public sealed class LogsFaultAttribute(params string[] texts) : Attribute
{
    public string[] Texts { get; } = texts;
}

/// <summary>Fails every test in which an error or exception is logged that it does not expect, its set-up included.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
public sealed class LoggedFaultsAttribute : BeforeAfterTestAttribute
{
    /// <summary>Part of normal play: a contest's score is posted at most once in five minutes, and runs may be shorter.</summary>
    private const string PostTooSoon = "Submit Scores ERROR: -12:ZELK.Server.CooldownError";

    private static readonly Lock gate = new();
    private static readonly List<LogLine> heard = [];

    [ModuleInitializer]
    internal static void Listen() => Log.Faulted += static line => { lock (gate) heard.Add(line); };

    public override void After(MethodInfo methodUnderTest, IXunitTest test)
    {
        var expected = methodUnderTest.GetCustomAttributes<LogsFaultAttribute>()
            .Concat(methodUnderTest.ReflectedType!.GetCustomAttributes<LogsFaultAttribute>())
            .SelectMany(static mark => mark.Texts).Append(PostTooSoon).ToList();
        List<LogLine> faults;
        lock (gate)
        {
            faults = heard.FindAll(line => !expected.Exists(line.Text.Contains));
            heard.Clear();
        }
        if (faults.Count == 0) return;
        var texts = faults.Select(static line => "Logged: " + line.Text.Split('\n')[0]).Distinct().Take(10);
        var calls = faults[0].Stack.Split('\n').Where(static call => call.Contains(":line ")).Take(8);
        Assert.Fail(string.Join('\n', texts.Concat(calls)));
    }
}
