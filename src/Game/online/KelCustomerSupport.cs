/// <summary>The publisher's help desk.</summary>
public static partial class KelCustomerSupport
{
    /// <summary>This edition has no such dialog.</summary>
    public static void ShowDialog() { }
}
