/*
 * Checks that an error is logged with the method that raised it, whichever route it took into the
 * log. The test listens to a static event while it runs, then compares the lines heard with the
 * bare texts queued for the console.
 */
using ZELK;

namespace SharkTide.GameTests;

public sealed class LoggerTests : FreshGame, IDisposable
{
    private readonly List<string> lines = [];

    /// <summary>
    /// Written outlives the test, so a handler left on it would go on filling this list during
    /// later tests; Dispose takes it off.
    /// </summary>
    public LoggerTests() => Log.Written += Keep;
    public void Dispose() => Log.Written -= Keep;
    private void Keep(LogLine line) => lines.Add(line.Text);

    private sealed class Worker : Component
    {
        public IEnumerator Dig() { yield return null; Debug.LogError("routine"); }
    }

    [Fact]
    [LogsFault("{LoggerTests.", "Assert! x", "routine")]
    public void Errors_name_the_method_that_reports_them()
    {
        ZELKLogger.LogError("own");
        Debug.LogError("shim");
        ZKAssert.Assert(true, "no");
        ZKAssert.Assert(false, "x");
        new Action(() => ZELKLogger.LogFatal("lambda"))();
        var worker = new Thing("w").Add<Worker>();
        worker.StartRoutine(worker.Dig());
        Frames(1);
        ZELKLogger.LogInfo("plain");
        Debug.Log("nothing");
        const string here = "{LoggerTests.Errors_name_the_method_that_reports_them}";
        // ZKAssert names itself, a lambda counts as its enclosing method, and plain information
        // carries no method.
        Assert.Equal(["[E]own " + here, "[E]shim " + here, "[E]Assert! x {ZKAssert.Assert}", "[F]lambda " + here,
            "[E]routine {Worker.Dig}", "[I] plain"], lines);
        Assert.Equal(["own", "shim", "Assert! x", "lambda", "routine", "plain"], SimpleConsole.Instance.PendingLines);
    }
}
