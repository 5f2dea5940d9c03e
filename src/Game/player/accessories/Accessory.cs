/// <summary>Something a shark wears or takes along. The template holds its place, its looks and its effects.</summary>
public partial class Accessory : Component
{
    public enum AttachType
    {
        unassigned = -2, invalid = -1,
        hat, glasses, neck, dorsalFin, body, face, belly, body2, secondaryBaby, skin, primaryBaby, numAttachTypes,
    }

    [Stored] public AttachType m_attachType = AttachType.hat;

    // Special kinds of things.
    [Stored] public bool m_isAntidoteSyringe, m_isFlakJacket, m_isLaserHat, m_isJetPack, m_isVortex, m_isSkateboard, m_isFirework, m_isScrews;

    [Stored] public GameplayEffects m_gameplayEffects = new();

    /// <summary>The item of the shop; set on the template before a run.</summary>
    [field: Stored] public string? m_shopItemId { get; set; }
}
