/// <summary>On the results the shark grows from what it was before the run, level by level.</summary>
public sealed partial class UIMenu_Main_SharkProgress
{
    /// <summary>Seconds for the whole way from newborn to full-grown.</summary>
    [Stored] public float MAX_UPGRADE_PROGRESS_TIME = 10;

    /// <summary>Bursts out of the row with every level.</summary>
    [Stored, Optional(ResultsOnly)] public Sparks? m_levelVfx;

    private bool m_playLevelup;
    private float m_animTime, m_currentUpgradeTimeTotal;
    private int m_oldLevelAnim;
    private Action<UIColorFX, int>? colourOfSlot;

    /// <summary>Nothing grows any more.</summary>
    public bool AnimFinished { get; private set; }

    private static float Before => UIMenu_Main.m_previousSharkTotalGrowth;
    private float Now => m_stats.progress.growth;

    /// <summary>Shows the shark as it went into the sea.</summary>
    public void SetupOld(SharkType sharkType) => SetupOldZELK(sharkType, modifyLevelSlotColor);

    public void SetupOldZELK(SharkType sharkType, Action<UIColorFX, int> colourSlot)
    {
        Take(sharkType);
        var level = UIMenu_Main.m_previosLevel;
        ShowLevel(level);
        ShowBars(level, UIMenu_Main.m_previousSharkLevelGrowth);
        ShowSlots(level, colourSlot);
        if (SharkStats.IsNoveltyShark(sharkType))
        {
            var progress = m_stats.progress;
            progress.currentLevelGrowth = 0;
            progress.growth = 0;
            progress.sizeLevel = (int)m_stats.sizeMetresMin;
        }
        // A run is paid and left without a portrait too.
        FlowManager.Guard("The shark on the results", PlaceModel);
    }

    public void PlayLevelUp()
    {
        m_playLevelup = true;
        AnimFinished = false;
        m_animTime = 0;
        m_oldLevelAnim = UIMenu_Main.m_previosLevel;
        m_currentUpgradeTimeTotal = (Now - Before) * MAX_UPGRADE_PROGRESS_TIME;
        SizeModel(m_oldLevelAnim);
    }

    /// <summary>The next frame shows the end.</summary>
    public void StopLevelUp()
    {
        if (AnimFinished) return;
        if (!m_playLevelup) PlayLevelUp();
        m_animTime = m_currentUpgradeTimeTotal;
    }

    protected override void Frame() { if (m_playLevelup || !AnimFinished) UpdateZELK(colourOfSlot ??= modifyLevelSlotColor); }

    public void UpdateZELK(Action<UIColorFX, int> colourSlot)
    {
        if (m_stats == null) return;
        if (SharkStats.IsNoveltyShark(m_sharktype)) { AnimFinished = true; return; }
        if (!m_playLevelup) return;
        m_animTime += Clock.Delta;
        // The time decides, not the sum of many small steps, which may never meet the end exactly.
        var isOver = m_animTime >= m_currentUpgradeTimeTotal;
        var shown = isOver ? Now : Maths.Lerp(Before, Now, m_animTime / m_currentUpgradeTimeTotal);
        SharkStats.GetLevelAndProgress(m_stats.growthPerLevel, shown, out var part, out var level);
        if (level > m_oldLevelAnim)
        {
            RiseTo(level, colourSlot);
            if (IsHighest(level)) isOver = true;
        }
        ColourBars(level);
        if (m_levelBarOld.Alive()) m_levelBarOld.Value = part;
        if (!isOver) return;
        m_playLevelup = false;
        AnimFinished = true;
    }

    private void RiseTo(int level, Action<UIColorFX, int> colourSlot)
    {
        ShowLevel(level);
        ShowSlots(level, colourSlot);
        if (m_levelBar.Alive()) m_levelBar.Value = 0;
        m_oldLevelAnim = level;
        SizeModel(level);
        if (IsHighest(level))
        {
            PlayMaxLevelReachedParticleSystem();
            Show(m_levelBar, false);
            Show(m_levelBarOld, false);
            Show(m_maxLvlLabel, true);
            return;
        }
        if (m_levelVfx.Alive()) m_levelVfx.Play();
        if (Deza._Instance.OrNone()?._SoundPlayer.OrNone() is { } sounds)
            sounds.PlaySoundEffectAtPos(Sfx.sfx_achievement_sound, Vector3.Zero);
    }
}
