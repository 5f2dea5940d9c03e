/// <summary>The way to the partner's software. On the desktop the game does it all by itself.</summary>
public static class IAPCNManager
{
    public static INativeImplementation m_implementation = new Desktop();

    public static INativeImplementation Instance => m_implementation;

    private sealed class Desktop : INativeImplementation
    {
        public void QuitGame() => QuitPopup.Open();

        public bool HasNotchInScreen() => Plugins.Activity?.Call<bool>("hasNotchInScreen") ?? false;
        public int GetNotchPixelSize_height() => Plugins.Activity?.Call<int>("getNotchPixelSize_height") ?? 0;

        // The partner's counting of levels is not available yet.
        public void UMStart(string names) { }
        public void UMEnd(string names) { }

        /// <summary>A channel without videos, as long as nobody can show one.</summary>
        public string getChannelID() => "2567662358369864";

        // Not available yet: nobody answers these.
        public void EditNickName(string name) { }
        public void SubmitRankScore(string score, string level) { }
        public void GetOrderInfo(string stratTime, string endTime) { }
        public void sendGameInfoLog(string logID, string logKey, ValueMap logValues) { }
    }
}
