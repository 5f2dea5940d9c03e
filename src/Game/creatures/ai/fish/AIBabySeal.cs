/// <summary>A seal, which spares a shark that has a baby seal with it.</summary>
public class AIBabySeal : AIHangingBiter
{
    /// <summary>It bites whatever pet the shark has.</summary>
    [Stored] public bool m_ignoreBabySeal;

    protected override Sfx Cry => Sfx.sfx_SealCry1;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        if (!m_ignoreBabySeal && GameLogic.player is { hasBabySealPet: true }) m_playerReaction = PlayerReaction.ignore;
    }
}
