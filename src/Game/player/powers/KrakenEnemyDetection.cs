using ZELK.MissionSystem;

/// <summary>The kraken puts on its warning colours while other sharks are near.</summary>
public sealed class KrakenEnemyDetection : Component
{
    private const float Ahead = 2;

    /// <summary>Multiplied by the size that the shark has when it wakes.</summary>
    [Stored] public float m_radiusDetection = 8;

    private readonly List<Edible> m_enemies = [];
    private readonly List<Collider> near = [];
    private ZELK.Player m_player = null!;
    private ChangeSkin m_changeSkin = null!;
    private Vector3 m_center;
    private bool m_skinIsChanged;

    protected override void Wake()
    {
        (m_player, m_changeSkin) = (Get<ZELK.Player>()!, Get<ChangeSkin>()!);
        m_radiusDetection *= Thing.LocalScale.X;
    }

    protected override void Frame()
    {
        if (m_player.isDead) return;
        m_center = Thing.Position + Thing.Right * Ahead;
        Physics.Overlap(m_center, m_radiusDetection, near, GameLogic.layerBitFish);
        foreach (var collider in near) if (collider.Get<Edible>() is { } edible) Notice(edible);
    }

    /// <summary>One that only touches the rim would be dropped in the same frame, and the skin would flicker.</summary>
    private void Notice(Edible edible)
    {
        if (edible.TypeAttributes.OrNone()?.OwnsToSpecie(TypeAttributes.Species.shark) != true) return;
        if (!IsNear(edible) || m_enemies.Contains(edible)) return;
        m_enemies.Add(edible);
        if (m_skinIsChanged) return;
        m_skinIsChanged = true;
        m_changeSkin.StartBlendTextures(inverse: false);
        // At its end the other shark has mostly been eaten.
        MissionEventManager.Instance.EventFired(new ChangeColorMissionEvent());
    }

    private bool IsNear(Edible enemy) => enemy.Alive() && Vector3.Distance(enemy.Thing.Position, m_center) <= m_radiusDetection;

    protected override void AfterFrame()
    {
        if (m_player.isDead) return;
        for (var i = m_enemies.Count - 1; i >= 0; i--) if (!IsNear(m_enemies[i])) m_enemies.RemoveAt(i);
        if (m_enemies.Count > 0 || !m_skinIsChanged) return;
        m_skinIsChanged = false;
        m_changeSkin.StartBlendTextures(inverse: true);
    }
}
