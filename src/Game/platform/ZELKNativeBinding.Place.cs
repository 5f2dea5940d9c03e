public static partial class ZELKNativeBinding
{
    /// <summary>A country's two letters; "XX" where the system does not tell.</summary>
    public static string GetUserLocation() => "XX";
}
