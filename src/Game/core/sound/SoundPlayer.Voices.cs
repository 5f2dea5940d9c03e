public sealed partial class SoundPlayer
{
    /// <summary>Counts a tuka voice in; false when its group is full. True for any other effect.</summary>
    public bool CheckVudizVoices(SoundEffect voice)
    {
        if (IsFemaleVudiz(voice))
        {
            if (m_countVudizFemaleVoices >= m_maxVudizFemaleVoices) return false;
            m_countVudizFemaleVoices++;
        }
        else if (IsMaleVudiz(voice))
        {
            if (m_countVudizMaleVoices >= m_maxVudizMaleVoices) return false;
            m_countVudizMaleVoices++;
        }
        return true;
    }

    /// <summary>Gives the place of a tuka voice back.</summary>
    public void RemoveVudizVoice(SoundEffect voice)
    {
        if (IsFemaleVudiz(voice)) m_countVudizFemaleVoices = Math.Max(0, m_countVudizFemaleVoices - 1);
        else if (IsMaleVudiz(voice)) m_countVudizMaleVoices = Math.Max(0, m_countVudizMaleVoices - 1);
    }

    private static bool IsFemaleVudiz(SoundEffect sfx) => sfx is SoundEffect.sfx_tuka_female_1 or SoundEffect.sfx_tuka_female_2;
    private static bool IsMaleVudiz(SoundEffect sfx) => sfx is SoundEffect.sfx_tuka_male_1 or SoundEffect.sfx_tuka_male_2;
}
