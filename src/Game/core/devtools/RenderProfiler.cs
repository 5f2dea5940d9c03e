/// <summary>Where drawing would be measured. This build does not: it goes as soon as it starts.</summary>
[Unplaced("a tool for developers")]
public sealed class RenderProfiler : Component
{
    protected override void FirstFrame() => Remove();
}
