/// <summary>"Play" is seen through the fading picture before the menu listens. Who presses it then does not have to press it again.</summary>
public sealed partial class SplashLoader
{
    private const float MostSecondsForLogin = 3;

    private bool isPlayPressed;

    /// <summary>The player presses a key or clicks; the picture takes it all.</summary>
    public void OnPressed() => isPlayPressed |= alphaFade < 1 && FindPlay() is { } play
        && (Interface.IsByKeys || play.Get<Area>()!.Contains(Interface.Pointer.Position));

    private static Thing? FindPlay() => MenuManager.Instance.GetCurrentMenu.OrNone() switch
    {
        UIMenu_Main menu => menu.m_buttonPlay.OrNone()?.Thing,
        UIMenu_FirstRun menu => menu.m_playButtonGO.OrNone(),
        _ => null,
    };

    /// <summary>The login comes first. A window that has opened meanwhile wants to be read.</summary>
    private IEnumerator PassOnPress()
    {
        for (var end = Clock.RealNow + MostSecondsForLogin; QZM.BFOAPI.isSpinnerRunning && Clock.RealNow < end;)
        {
            if (Input.IsDown("Submit") || Input.IsDown(Key.Space) || Input.IsDown(Key.MouseLeft)) OnPressed();
            yield return null;
        }
        // Nor does the run begin for somebody who has gone to another program.
        if (!isPlayPressed || !Window.HasFocus || QZM.BFOAPI.isSpinnerRunning || PopupManager.Instance.IsPopupShowing()) yield break;
        if (FindPlay()?.Get<Button>() is { } play) play.Click();
    }
}
