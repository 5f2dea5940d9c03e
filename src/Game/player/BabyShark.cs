/// <summary>A small shark that swims along.</summary>
public partial class BabyShark : Component
{
    /// <summary>Its prey goes up in smoke.</summary>
    [Stored] public bool m_smokeWhenKill;

    /// <summary>It shoots instead of biting.</summary>
    [Stored] public bool m_isProtector;

    [Stored] public TypeAttributes.TypeID[] m_eatebleTypes = [];

    public bool IsProtector => m_isProtector;

    // It has no states yet that would keep it from shooting.
    public bool CanShoot() => On;
    public bool CanProtectorShoot() => On;

    public bool CanShootThis(Edible? edible) => edible.Alive() && Array.IndexOf(m_eatebleTypes, edible.TypeID) >= 0;
}
