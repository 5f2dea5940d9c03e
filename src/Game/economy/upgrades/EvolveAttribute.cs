/// <summary>One row of the upgrade window: the levels of bite, speed or boost, and the button that buys the next.</summary>
public sealed class EvolveAttribute : Component
{
    private const int LevelsOfEvolvedForms = 10, HalfOfThem = 4;

    [Stored] public Label? m_price, m_percentage;
    [Stored] public Thing? m_maximumLabel, m_icon;

    /// <summary>One for each level, each in a frame of its own; frames that a shark has no use for are hidden.</summary>
    [Stored] public Image[] m_segments = [];

    [Stored] public Button? m_button;

    /// <summary>The button's two looks; the second is for the upper levels of evolved forms.</summary>
    [Stored] public Thing? m_normalBtnAdd, m_evolvedBtnAdd;

    [Stored] public float m_maxUpgradeTime = 0.3f;

    public SharkStats.Stats? m_currentSharkStats;

    private Tween? m_posTween, m_colorTween;
    private float m_currentTime;
    private int m_index;

    private int Levels => m_currentSharkStats?.costPerLevel.Length ?? 0;

    protected override void Wake()
    {
        if (!m_percentage.Alive()) return;
        var tweens = m_percentage.Thing.GetAll<Tween>();
        if (tweens.Count > 0) m_posTween = tweens[0];
        if (tweens.Count > 1) m_colorTween = tweens[1];
        m_percentage.Thing.On = false;
    }

    public void SetProgress(int amount)
    {
        for (var i = 0; i < m_segments.Length; i++)
        {
            m_segments[i].Thing.Parent!.On = i < Levels;
            m_segments[i].Filled = i < amount ? 1 : 0;
        }
        var isFull = amount >= Levels;
        var looksEvolved = !isFull && Levels == LevelsOfEvolvedForms && amount > HalfOfThem;
        if (m_button.Alive()) m_button.IsInteractable = !isFull;
        Show(m_maximumLabel, isFull);
        Show(m_price, !isFull);
        Show(m_icon, !isFull);
        Show(m_evolvedBtnAdd, looksEvolved);
        Show(m_normalBtnAdd, !looksEvolved);
    }

    public void SetCost(int amount) { if (m_price.Alive()) m_price.Text = Amounts.Of(amount); }

    /// <summary>A price beyond the purse is red on grey; the press then leads to the shop.</summary>
    public void SetPayable(bool isPayable)
    {
        Dress(m_normalBtnAdd, isPayable ? Skin.Buy : Skin.Cannot);
        Dress(m_evolvedBtnAdd, isPayable ? Skin.Go : Skin.Cannot);
        if (m_price.Alive()) m_price.Style = isPayable ? Skin.Buy.Text : Texts.Alarm;
    }

    private static void Dress(Thing? panel, Skin skin) { if (panel.OrNone()?.Get<Image>() is { } image) image.Skin = skin; }

    /// <summary>A level was bought: its segment fills, and the gain rises from the row.</summary>
    public void SetNextUpgrade(int index)
    {
        if (m_currentTime > 0)
        {
            m_currentTime = 0;
            Fill();
        }
        m_currentTime = m_maxUpgradeTime;
        m_index = index;
        if (!m_percentage.Alive()) return;
        m_percentage.Text = $"+{index * 100 / Math.Max(1, Levels)}%";
        m_percentage.Thing.On = true;
        if (m_posTween.Alive()) m_posTween.Play();
        if (m_colorTween.Alive()) m_colorTween.Play();
    }

    protected override void Frame()
    {
        if (m_currentTime <= 0) return;
        m_currentTime = Math.Max(0, m_currentTime - Clock.Delta);
        Fill();
    }

    private void Fill()
    {
        var filled = Maths.Lerp(1, 0, m_currentTime / m_maxUpgradeTime);
        if (m_index >= 1 && m_index <= m_segments.Length) m_segments[m_index - 1].Filled = filled;
        if (m_currentTime <= 0 && (m_index >= Levels || m_index == HalfOfThem + 1)) SetProgress(m_index);
    }
}
