/// <summary>In the deep the shark takes on its second skin, and recruits.</summary>
public sealed class AbyssalChangeSkin : Component
{
    [Stored] public ChangeSkin m_changeSkin = null!;

    /// <summary>A height: the deep lies at negative ones.</summary>
    [Stored] public float m_abyssStartDepth = 150;
    private bool m_isInAbyss;
    [Stored] public EnemyRecruitment m_recruitment = null!;

    public bool IsInAbyss => m_isInAbyss;

    protected override void FirstFrame() => m_recruitment.Thing.On = false;

    protected override void Frame()
    {
        if (!m_changeSkin.BlendTextureFinished() || Thing.Position.Y <= m_abyssStartDepth == m_isInAbyss) return;
        m_recruitment.Thing.On = m_isInAbyss = !m_isInAbyss;
        m_changeSkin.StartBlendTextures(inverse: !m_isInAbyss);
    }
}
