/// <summary>A small shark that swims along.</summary>
public partial class BabyShark : Component
{
    /// <summary>Its prey goes up in smoke.</summary>
    [Stored] public bool m_smokeWhenKill;
}
