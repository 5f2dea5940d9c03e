/// <summary>Where the phases of a frame would be measured. This build does not: each of these goes as soon as it starts.</summary>
public abstract class ScriptEventProfiler : Component
{
    protected override void FirstFrame() => Remove();
}

/// <summary>For the start of each phase.</summary>
[Unplaced("a tool for developers")]
public sealed class ScriptEventProfilerPre : ScriptEventProfiler;

/// <summary>For the end of each phase.</summary>
[Unplaced("a tool for developers")]
public sealed class ScriptEventProfilerPost : ScriptEventProfiler;
