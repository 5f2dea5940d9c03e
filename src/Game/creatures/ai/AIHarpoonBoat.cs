/// <summary>A boat with a harpoon gun. Of it only what its gunner tells it is available yet.</summary>
public partial class AIHarpoonBoat : AI
{
    public bool m_aiActive = true, m_blokeDead;

    public void OnBlokeDied() => (m_aiActive, m_blokeDead) = (false, true);
    public void OnBlokeLaserStun() => m_aiActive = false;
    public void OnBlokeFreeze() => m_aiActive = false;
    public void OnBlokeIgnite() => m_aiActive = false;
    public void OnBlokeLaserStunTimeOut() => m_aiActive |= !m_blokeDead;
    public void OnBlokeFreezeTimeOut() => m_aiActive |= !m_blokeDead;
    public void OnBlokeVortexStun() => m_aiActive = true;
}
