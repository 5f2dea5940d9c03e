using System.Diagnostics;

namespace SharkTide.Shows;

/// <summary>
/// Writes every few seconds how many pictures and triangles a show draws, and what one picture costs; B compares it with a
/// bare loop.
/// </summary>
public sealed class DrawingReport : Component
{
    private double work;
    private long memory;

    protected override void Frame()
    {
        if (Input.IsDown(Key.B))
        {
            var cost = Stage.Measure(40);
            Log.Info($"{cost.Whole:0.0} ms a picture, {cost.Bare:0.0} ms for its {cost.Triangles} triangles alone: {cost.Ratio:0.00}");
        }
        if (Clock.FrameCount % 60 != 0 || !Window.IsOpen) return;
        var now = Process.GetCurrentProcess().TotalProcessorTime.TotalMilliseconds;
        var garbage = GC.GetTotalAllocatedBytes();
        var pictures = Math.Max(1, Window.PictureCount - before);
        Log.Info($"{Window.PicturesPerSecond} pictures a second, {(now - work) / pictures:0} ms of all processors a picture, "
            + $"{(garbage - memory) / pictures} bytes of garbage, {Stage.TriangleCount} triangles, {Stage.CallCount} calls");
        (work, memory, before) = (Process.GetCurrentProcess().TotalProcessorTime.TotalMilliseconds, GC.GetTotalAllocatedBytes(), Window.PictureCount);
    }

    private int before;
}
