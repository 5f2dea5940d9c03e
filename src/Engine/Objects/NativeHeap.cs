using System.Runtime.InteropServices;

namespace SharkTide.Engine;

/// <summary>
/// The memory of the graphics driver and the painter. Linux's C library keeps what they free for ever; the other systems give it
/// back by themselves.
/// </summary>
internal static unsafe class NativeHeap
{
    /// <summary>Gives unused pages back. It takes some milliseconds, so it belongs behind a loading screen.</summary>
    public static void Trim()
    {
        if (NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out var trim))
            ((delegate* unmanaged<nuint, int>)trim)(0);
    }
}
