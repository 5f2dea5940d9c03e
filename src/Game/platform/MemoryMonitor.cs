/// <summary>Samples how much memory the game takes. Its owner steps it in every frame.</summary>
public sealed class MemoryMonitor
{
    public const int BytesPerMegabyte = 1048576;
    public const float WAIT_DURATION = 1;
    /// <summary>
    /// At 256 pages to the megabyte a page has 4096 bytes, so a reading of 51200 pages gives 200
    /// megabytes.
    /// </summary>
    private const float PagesPerMegabyte = 256;

    public bool enableAccurateMemorycheck = true;

    private float dt;

    public float rssMegabytes { get; set; }
    public float peakRssMegabytes { get; set; }
    public float heapMegabytes { get; set; }
    public float peakHeapMegabytes { get; set; }

    public static float GetRssMegaByte() => ZELKNativeBinding.GetMemoryUsage() / PagesPerMegabyte;

    public void Update()
    {
        dt += Clock.RealDelta;
        if (enableAccurateMemorycheck) SampleResident();
        heapMegabytes = GC.GetTotalMemory(forceFullCollection: false) / (float)BytesPerMegabyte;
        peakHeapMegabytes = MathF.Max(peakHeapMegabytes, heapMegabytes);
    }

    private void SampleResident()
    {
        // Reads the resident size once at least a second has gathered in dt, while Update measures
        // the heap in each call.
        if (dt >= WAIT_DURATION) (dt, rssMegabytes) = (0, GetRssMegaByte());
        // A negative reading counts as a failure and leaves Update before the heap is measured.
        if (rssMegabytes < 0) throw new InvalidOperationException("Failed to determine memory usage");
        peakRssMegabytes = MathF.Max(peakRssMegabytes, rssMegabytes);
    }
}
