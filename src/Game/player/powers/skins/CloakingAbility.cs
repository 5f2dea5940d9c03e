/// <summary>A trigger around the shark: while certain enemies are in it, and the shark has copied no power, it turns to glass.</summary>
public sealed class CloakingAbility : Component
{
    /// <summary>Whoever is on the very edge is left to the trigger.</summary>
    private const float Margin = 1;

    [Stored] public TypeAttributes.TypeID[] m_enemiesToCloaking = [];
    private bool m_isCloaking;
    private readonly List<Edible> m_enemiesInArea = [];
    private ZELK.Player m_player = null!;
    private ChangeSkin m_changeSkin = null!;
    private SphereCollider area = null!;

    public bool IsCloaking => m_isCloaking;

    protected override void Wake()
    {
        m_player = Thing.GetAbove<ZELK.Player>()!;
        m_changeSkin = Thing.GetAbove<ChangeSkin>()!;
        area = Get<SphereCollider>()!;
    }

    /// <summary>At once; the caller sees to the look.</summary>
    public void ClearCloaking()
    {
        m_isCloaking = false;
        m_enemiesInArea.Clear();
    }

    protected override void TriggerStays(Collider other)
    {
        if (m_player.m_specialAbility != ZELK.Player.SpecialAbility.none || other.Get<Edible>() is not { } enemy) return;
        if (!IsListed(enemy.TypeID) || m_enemiesInArea.Contains(enemy) || !IsInArea(enemy)) return;
        m_enemiesInArea.Add(enemy);
        if (!m_isCloaking) m_changeSkin.StartAlphaInterpolation(0, 1);
        m_isCloaking = true;
    }

    protected override void TriggerLeft(Collider other) { if (other.Get<Edible>() is { } enemy) m_enemiesInArea.Remove(enemy); }

    /// <summary>An enemy that is eaten, removed or switched off never leaves the trigger.</summary>
    protected override void Frame()
    {
        for (var i = m_enemiesInArea.Count - 1; i >= 0; i--) if (!IsInArea(m_enemiesInArea[i])) m_enemiesInArea.RemoveAt(i);
        if (!m_isCloaking || m_enemiesInArea.Count > 0) return;
        m_isCloaking = false;
        m_changeSkin.StartAlphaInterpolation(1, 0);
    }

    private bool IsListed(TypeAttributes.TypeID type)
    {
        foreach (var listed in m_enemiesToCloaking) if (listed == type) return true;
        return false;
    }

    private bool IsInArea(Edible enemy) => enemy.Alive() && !enemy.isDying && enemy.Get<Collider>() is { IsRunning: true } body
        && Vector3.Distance(body.Nearest(Thing.Position), Thing.Position) <= area.Radius * Thing.Scale.X + Margin;
}
