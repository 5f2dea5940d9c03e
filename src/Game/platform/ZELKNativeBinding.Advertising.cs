public static partial class ZELKNativeBinding
{
    /// <summary>A desktop has none; tests put one here.</summary>
    public static string AdvertisingId { get; set; } = "";

    /// <summary>Answers later with the id, whether tracking is on, and an error.</summary>
    /// <returns>The request was accepted.</returns>
    public static bool RequestAdvertisingId(Action<string, bool, string> answer)
    {
        Answers.Later(() => answer(AdvertisingId, AdvertisingId != "", AdvertisingId == "" ? "not available" : ""));
        return true;
    }
}
