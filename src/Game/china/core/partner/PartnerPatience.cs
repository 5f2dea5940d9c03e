namespace QZM;

/// <summary>The partner's calls have no time limit, and a partner that never answers would keep the busy sign up for ever.</summary>
public static class PartnerPatience
{
    public const float Seconds = 20;

    private static bool IsBusy => BFOAPI.isSpinnerRunning || PopupManager.Instance.GetCurrentPopup<Popup_IAP_InProgress>().Alive();

    /// <summary>Only the time behind a busy sign counts: on a sheet of the partner the player may take as long as he likes.</summary>
    public static IEnumerator Await(Func<bool> isWaiting, Action giveUp)
    {
        for (var since = Clock.RealNow; isWaiting();)
        {
            if (!IsBusy || World.Find<Modal>().Alive()) since = Clock.RealNow;
            if (Clock.RealNow - since >= Seconds)
            {
                giveUp();
                yield break;
            }
            yield return null;
        }
    }
}
