/// <summary>Statistics, tips and credits: three tabs, each with a template of its own.</summary>
public sealed class Popup_options_more_settings : UIPopup
{
    /// <summary>
    /// Each id is an index into both tabTemplates and m_buttons, so the order of all three has to
    /// agree.
    /// </summary>
    public const int ID_BUTTON_STATS = 0, ID_BUTTON_TIPS = 1, ID_BUTTON_CREDITS = 2;

    /// <summary>Canvas units a frame while the d-pad is held.</summary>
    private const float ScrollStep = 30;

    private static readonly string[] tabTemplates =
    [
        "UIPrefabs/Nested/Nested_more_settings_stats", "UIPrefabs/Nested/Nested_more_settings_tips",
        "UIPrefabs/Nested/Nested_more_settings_credits",
    ];

    /// <summary>By tab. The child "Open" of each is its look while its tab is the open one.</summary>
    [Stored] public Button[] m_buttons = [];
    [Stored] public Thing m_contentParent = null!, m_viewPort = null!, m_btnLeaderboardAnchor = null!;
    [Stored] public Label m_vynId = null!;

    private ScrollView? m_scrollRect;
    private Area? m_viewPortRectTransform;
    /// <summary>
    /// Starts at -1, which is no tab, so that the first call with ID_BUTTON_STATS is not taken for
    /// a press on the open tab.
    /// </summary>
    private int m_currentButton = -1;
    private Thing? m_content;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        OnButtonPressed(ID_BUTTON_STATS);
        Show(m_vynId, false);
    }

    /// <summary>This edition has neither a leaderboard nor saves in a cloud.</summary>
    public void OnButtonPressed(int id) => OnButtonPressedZELK(id, () =>
    {
        // Runs after the tab has been built, and so overrules the switch that OnButtonPressedZELK
        // has just set for the statistics tab.
        m_btnLeaderboardAnchor.On = false;
        if (id != ID_BUTTON_TIPS || !m_content.Alive()) return;
        Show(m_content.FindBelow("Tip9_CloudSaveEnabled"), false);
        Show(m_content.FindBelow("Tip10_CloudSaveConnetction"), false);
    });

    public void OnButtonPressedZELK(int id, Action? after)
    {
        // A press on the open tab ends here, and the callback is not called either.
        if (id == m_currentButton) return;
        ButtonSelectedByDefault = m_buttons[id].Thing;
        for (var i = 0; i < m_buttons.Length; i++) Show(m_buttons[i].Thing.Child("Open"), i == id);
        m_btnLeaderboardAnchor.On = id == ID_BUTTON_STATS;
        m_currentButton = id;
        // The old tab has to go before the new one is made, or the search for a ScrollView below
        // could find the old one.
        if (m_content.Alive()) m_content.RemoveNow();
        if (Templates.Get(tabTemplates[id]) is { } template)
        {
            m_content = Templates.Make(template, under: m_contentParent);
            m_scrollRect = Thing.GetBelow<ScrollView>();
            m_viewPortRectTransform = m_viewPort.Get<Area>();
        }
        after?.Invoke();
    }

    protected override void Frame()
    {
        base.Frame();
        // Without a scroll view there is nothing to move. The viewport's area is set together with
        // it, so it needs no check of its own further down.
        if (IsPopupOver() || m_scrollRect.OrNone()?.Content.OrNone() is not { } content) return;
        var pad = ZELKControllerMapper.Instance;
        var step = pad.Alive() && pad.GetDPadDown() || Input.IsHeld("DPadDown") ? -ScrollStep
            : pad.Alive() && pad.GetDPadUp() || Input.IsHeld("DPadUp") ? ScrollStep : 0;
        // How far the content sticks out of the viewport: 900 in 600 gives 300. Shorter content
        // gives 0 and stays put; a negative end would make Math.Clamp throw.
        var end = MathF.Max(0, content.Height - m_viewPortRectTransform!.Height);
        content.Offset = content.Offset with { Y = Math.Clamp(content.Offset.Y + step, 0, end) };
    }

    public void OnButton_LeaderBoard() => SocialFeatures.Leaderboard_OpenWindow();
}
