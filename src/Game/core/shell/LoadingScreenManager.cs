/// <summary>What the player sees while the sea is made ready: tips, his records, and how far it is.</summary>
public sealed class LoadingScreenManager : Component
{
    /// <summary>
    /// Also fixes how many characters the moving word gains: one fewer than the number of texts.
    /// </summary>
    private const int LoadingTexts = 4;

    private static LoadingScreenManager? instance;

    /// <summary>
    /// Any of these may be missing, so each use asks Alive first.
    /// </summary>
    [Stored] public Label? m_highScoreValue, m_survivalValue, m_loadingLabel, m_debugLabel;
    [Stored] public Slider? m_loadingBar;
    [Stored] public Thing? m_nextButton;

    /// <summary>Tips for everybody, and those for the clean-up of the ocean.</summary>
    [Stored] public Thing[] m_tips = [], m_rezTips = [];

    /// <summary>Seconds for each tip, and for each step of the moving word.</summary>
    [Stored] public float m_tipCycleTime = 3, m_loadingTextChange = 0.1f;

    private readonly string[] m_loadingText = new string[LoadingTexts];
    private readonly List<Thing> m_finalTips = [];
    private int m_currentTipIndex, m_loadingIndex;
    private float m_currentTipCycle, m_loadingTextTime;

    /// <summary>
    /// Null while no screen stands. The loop in LaunchGamePlay_fromLoadingTips then stops waiting
    /// and the run begins.
    /// </summary>
    [NeverGone] public static LoadingScreenManager? Instance => instance.OrNone();

    /// <summary>The run may begin.</summary>
    public bool PlayerIsReady { get; private set; }

    /// <summary>
    /// ChooseTips must come before GetNextTip: it switches every tip off and fills the list from
    /// which the first one is picked.
    /// </summary>
    protected override void Wake()
    {
        instance = this;
        ChooseTips();
        GetNextTip();
        ShowRecords();
        if (m_debugLabel.Alive()) m_debugLabel.Thing.On = Debug.isDebugBuild;
        var text = Localization.Get("LOADING_LOADING");
        // Cuts 3, 2, 1 and 0 characters from the end, so "Loading..." grows from "Loading" to its
        // full length. Max keeps a text shorter than three characters from giving a negative
        // length.
        for (var i = 0; i < LoadingTexts; i++) m_loadingText[i] = text[..Math.Max(0, text.Length - (LoadingTexts - 1) + i)];
        if (m_loadingLabel.Alive()) m_loadingLabel.Text = m_loadingText[0];
        if (m_nextButton.Alive()) m_nextButton.On = false;
    }

    private void ChooseTips()
    {
        foreach (var tip in m_tips)
        {
            tip.On = false;
            if (tip.Get<TipDisabler>() is not { } rule || !rule.ShouldDisableTip()) m_finalTips.Add(tip);
        }
        // No rule is asked for these, as GetNextTip picks from m_rezTips directly.
        foreach (var tip in m_rezTips) tip.On = false;
    }

    private void ShowRecords()
    {
        var stats = Deza._Instance._GameStats;
        var (score, seconds) = (stats.GetStat(GameStats.StatsType.highestScore),
            stats.GetStat(GameStats.StatsType.bestSurvivalTime));
        if (m_highScoreValue.Alive()) m_highScoreValue.Text = Amounts.Of(score);
        if (m_survivalValue.Alive()) m_survivalValue.Text = ZELK.ZELKUtilities.FormatSeconds(seconds);
    }

    /// <summary>Any other tip than the present one; where there is only one, it stays.</summary>
    public void GetNextTip()
    {
        IReadOnlyList<Thing> tips = REZManager.Instance.mIsREZRun ? m_rezTips : m_finalTips;
        if (tips.Count == 0) return;
        // The two lists may differ in length, so an index from one is brought into the range of
        // the other.
        m_currentTipIndex = Math.Min(m_currentTipIndex, tips.Count - 1);
        tips[m_currentTipIndex].On = false;
        // The offset runs from 1 to Count - 1 and so never leads back to the same tip: with 5
        // tips, index 3 and offset 4 give 7 % 5 = 2.
        if (tips.Count > 1) m_currentTipIndex = (m_currentTipIndex + Dice.Int(1, tips.Count)) % tips.Count;
        tips[m_currentTipIndex].On = true;
    }

    protected override void Frame()
    {
        // Real time is used because App.paused is set while the sea is loaded.
        m_currentTipCycle += Clock.RealDelta;
        if (m_currentTipCycle >= m_tipCycleTime)
        {
            // Starting from zero drops any excess: a frame of 7 seconds with a cycle of 3 changes
            // the tip once, not twice.
            m_currentTipCycle = 0;
            GetNextTip();
        }
        m_loadingTextTime += Clock.RealDelta;
        if (m_loadingTextTime < m_loadingTextChange) return;
        m_loadingTextTime = 0;
        m_loadingIndex = (m_loadingIndex + 1) % LoadingTexts;
        if (m_loadingLabel.Alive()) m_loadingLabel.Text = m_loadingText[m_loadingIndex];
    }

    /// <summary>What is being loaded, and the share that is done.</summary>
    public void SetLoadingInfo(string info, float fillAmount)
    {
        if (m_debugLabel.Alive()) m_debugLabel.Text = info;
        // The share counts the steps before the present one: with four steps it goes 0, 0.25, 0.5,
        // 0.75. Only OnLoadingComplete fills the bar.
        if (m_loadingBar.Alive()) m_loadingBar.Value = fillAmount;
    }

    public void OnLoadingComplete()
    {
        if (m_loadingBar.Alive()) m_loadingBar.Value = 1;
        if (m_nextButton.Alive()) Interface.Selected = m_nextButton;
        PlayerIsReady = true;
    }

    /// <summary>
    /// A press during loading cuts nothing short, since PlayerIsReady is read only after all steps
    /// and the leaderboard names.
    /// </summary>
    public void OnButtoNextPressed() => PlayerIsReady = true;

    /// <summary>
    /// If a newer screen has already taken the place in Wake, the removal of the old one must not
    /// clear it.
    /// </summary>
    protected override void Removed() { if (instance == this) instance = null; }
}
