/// <summary>The banner that celebrates the kill of an invader.</summary>
public sealed class UIHudSharkInvaders : Component
{
    public const string ID_ANM_PLAY_INTRO = "PlayWin", ID_ANM_PLAY_HIDE = "PlayHide";

    /// <summary>Of the title, for one kill in a run, two kills and so on.</summary>
    private static readonly (string Text, string? Line)[] colours =
    [
        ("FFFFFF", null), ("FFFFFF", "237C86"), ("FFED00", "AA5400"), ("FFA400", "AA5400"), ("D00000", "7E0F0F"), ("FF49D4", "7E0F0F"),
        ("3EDB17", "09520D"), ("54FFFF", "413B6D"), ("6B3700", "FFDE52"),
    ];

    [Stored] public ResultsSuperSharksView m_playerView = null!, m_invaderView = null!;
    [Stored] public Label m_multikillLabel = null!, m_eatsLabel = null!;
    [Stored] public StateAnimator m_animator = null!;

    /// <summary>
    /// Written each frame by UIHudSharkInvadersKillFeedBackState, and read by SetupInvader to hold
    /// back the next banner.
    /// </summary>
    private bool m_feedBackPlaying;

    protected override void FirstFrame()
    {
        Write(m_playerView.m_name, SharkStats.GetPlayerName());
        // Removes both the plain colon and the full-width one, since translations may end in
        // either.
        m_eatsLabel.Text = Localization.Get("FE_POPUP_SHARK_EAT").Replace(":", "").Replace("：", "");
    }

    public void SetFeedBackPlaying(bool isPlaying) => m_feedBackPlaying = isPlaying;

    /// <summary>
    /// Runs as a coroutine and waits frame by frame until the current banner is over, so its texts
    /// don't change while it is seen. The kill counts are read after the wait, so they may be
    /// higher than when the call was made.
    /// </summary>
    public IEnumerator SetupInvader(SharkInvadersManager.Invader? invader)
    {
        while (m_feedBackPlaying) yield return null;
        Write(m_playerView.m_kills, "");
        // Without an invader or its definition, the picture and name of the last banner stay.
        if (invader?.mDef is { } who)
        {
            m_invaderView.m_avatarSprite!.Sprite = Atlas.GetSuperSharkAvatar(who.avatar);
            Write(m_invaderView.m_name, who.GetName());
        }
        if (invader != null) Write(m_invaderView.m_kills, "x" + invader.mLastRunKills);
        SetMultiKillText(SharkInvadersManager.Instance.GetKillsInCurrentRUN());
        m_animator.Fire(ID_ANM_PLAY_INTRO);
    }

    public void HideFeedback() => m_animator.Fire(ID_ANM_PLAY_HIDE);

    public void SetMultiKillText(int kills)
    {
        // One kill takes the first pair of colours; 9 and more share the last, so 12 gives index
        // 8. A count of 0 is treated as 1 here, but the title below gets the count unchanged.
        var (text, line) = colours[Math.Clamp(kills, 1, colours.Length) - 1];
        m_multikillLabel.Colour = Colour.Hex(text);
        // Clear wipes the outline that an earlier, higher streak may have left.
        m_multikillLabel.Outline = m_multikillLabel.Underlay = line == null ? Colour.Clear : Colour.Hex(line);
        m_multikillLabel.Text = SharkInvadersManager.TitleOfStreak(kills);
    }
}
