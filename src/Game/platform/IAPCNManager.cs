/// <summary>The way to the partner's software. On the desktop the game does it all by itself.</summary>
public static class IAPCNManager
{
    public static INativeImplementation Instance { get; } = new Desktop();

    private sealed class Desktop : INativeImplementation
    {
        public void QuitGame() => QuitPopup.Open();

        // The partner's counting of levels is not available yet.
        public void UMStart(string names) { }
        public void UMEnd(string names) { }
    }
}
