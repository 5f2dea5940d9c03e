/// <summary>The other phone platform's own way to ask for a rating.</summary>
public sealed class iOSReviewRequest
{
    /// <summary>This platform has none.</summary>
    public static void Request() { }
}
