namespace ZELK;

/// <summary>Frost hurts and slows down while it lasts; a hard one also encloses the shark in a block of ice.</summary>
internal sealed class Frost(Player shark)
{
    private float m_icedTime, m_icedDamageRate;
    private Thing? m_iceCubeChild;

    public float TimeLeft => m_icedTime;
    public bool IsOn => m_icedTime > 0;

    /// <summary>The share of its speed that the shark keeps.</summary>
    public float Pace => !IsOn ? 1 : m_iceCubeChild.Alive() ? 0.25f : 0.5f;

    /// <summary>The worse frost counts. False when that is the old one.</summary>
    public bool Begin(float damageRate, float damageTime)
    {
        if (damageRate * damageTime <= m_icedDamageRate * m_icedTime) return false;
        (m_icedTime, m_icedDamageRate) = (damageTime, damageRate);
        return true;
    }

    /// <summary>One block is enough: a second frost only makes it last.</summary>
    public void Enclose()
    {
        if (m_iceCubeChild.Alive() || !shark.m_iceCubePrefab.Alive()) return;
        m_iceCubeChild = Templates.Make(shark.m_iceCubePrefab, shark.position, Quaternion.Identity);
        if (m_iceCubeChild.Get<IceCubeScaler>() is { } scaler) scaler.SetEncapsulatedObj(shark.Thing);
        shark.PlayHere(Sfx.sfx_IceFrozen);
    }

    public void End()
    {
        m_icedTime = 0;
        Crack();
    }

    public void Update()
    {
        if (IsOn)
        {
            Util.SubClamp(ref m_icedTime, Clock.Delta, 0);
            shark.healthPower -= Clock.Delta * m_icedDamageRate;
            if (m_icedDamageRate > 0) shark.RememberHazard();
        }
        if (!IsOn) Crack();
    }

    /// <summary>No block of ice outlasts the frost.</summary>
    private void Crack()
    {
        if (m_iceCubeChild.Alive())
        {
            if (m_iceCubeChild.Get<IceCube>() is { } cube) cube.Crack();
            else m_iceCubeChild.Remove();
        }
        m_iceCubeChild = null;
    }
}
