using Reward = LiveEventCollectablesManager.LiveEventCollectables.Reward;

/// <summary>The free track of the ocean's clean-up, with the gauge of the event and tips that take turns.</summary>
public sealed class Popup_TrophyRoad_REZ : TrophyRoadPopup
{
    public const float ArrowLow = -8.5f, ArrowHigh = 99.7f;

    private const float SecondsOfTip = 10;
    private const int LastTip = 3;

    [Record]
    public sealed class RewardView : TrophyStepView
    {
        public Thing m_infoButton = null!, m_tipBubble = null!;

        protected override Thing Info => m_infoButton;

        protected override int Requirement(int index) => Jam.GetAmountGarbageToCollectToGiveReward(index);
    }

    [Stored] public RewardView[] m_rewardsView = [];
    [Stored] public Label m_garbageCollected = null!;
    [Stored] public Thing[] m_trashTubeParts = [];
    [Stored] public Area m_amountArrow = null!;

    private int tip;
    private float m_currentTime = SecondsOfTip;

    private static REZManager Jam => REZManager.Instance;

    protected override IReadOnlyList<TrophyStepView> Views => m_rewardsView;
    protected override IReadOnlyList<Reward> Steps => Jam.GetRewards();

    protected override void Give(Reward step, Vector3 from) => Jam.GiveReward(step, from);

    protected override void Wake()
    {
        base.Wake();
        Show(Thing.FindBelow("ShimmerwaneIcon"), false);
        foreach (var view in m_rewardsView) Enable(view.m_tick.Get<Image>(), true);
    }

    public void Setup(int rewardsToGive)
    {
        SetupSteps(rewardsToGive, Jam.GarbageCollected, Jam.TotalGarbageToCollect);
        for (var i = 1; i < StepsShown; i++) if (Steps[i].mGiven) MoveTip(i - 1, i);
        m_rewardsView[0].m_tipBubble.On = false;
        var share = FillGauge(m_amountArrow, ArrowLow, ArrowHigh, m_trashTubeParts);
        m_garbageCollected.Text = string.Format(Localization.Get("TID_REZ_POPUP_TONCOUNTER"), share * 100, "K");
    }

    /// <summary>Raises an arrow and lights the parts of a tube as far as the event has come, and gives back that share.</summary>
    public static float FillGauge(Area arrow, float low, float high, IReadOnlyList<Thing> parts)
    {
        var share = Jam.GetFakeProgressPercentage();
        arrow.Offset = arrow.Offset with { Y = Maths.Lerp(low, high, share) };
        for (var i = 0; i < parts.Count; i++) parts[i].On = i <= (int)(share * (parts.Count - 1));
        return share;
    }

    protected override void Frame()
    {
        base.Frame();
        if (m_rewardsToGive > 0 || (m_currentTime -= Clock.RealDelta) > 0) return;
        m_currentTime = SecondsOfTip;
        // A player who is further than the last tip begins the round anew as well.
        MoveTip(tip, tip >= LastTip ? 0 : tip + 1);
    }

    /// <summary>The first step has no tip.</summary>
    private void MoveTip(int from, int to)
    {
        m_rewardsView[from].m_tipBubble.On = false;
        m_rewardsView[to].m_tipBubble.On = to > 0;
        tip = to;
    }

    public void OnButton_Glow()
    {
        ZELKAnalytics.ReportUIButtonClick(ZELKAnalytics.EUIButton.REZ_SignIn);
        ZELKNativeBinding.OpenLink("links.event");
    }
}
