/*
 * Keeps a jet's switch, trigger box, particles and hiss in step. A subclass chooses m_inUseFx in
 * its Wake, starts and stops the jet through Fire, and calls BoundariesCollisionCheck in each
 * frame of firing. That check turns the nearest listed obstacle into a share of the full length,
 * and SetTargetSizeNormalized fits box and particles to it.
 */
namespace ZELK;

/// <summary>A jet: a trigger box along its object's x axis, which grows shorter where it meets an obstacle.</summary>
public abstract class DinamicColliderAbility : ElementalAbility
{
    protected const float ShortestLife = 0.3f;
    private const float LookAhead = 0.5f;

    [Stored] public BoxCollider m_collider = null!;

    /// <summary>Names of the objects that stop it.</summary>
    [Stored] public List<string> m_collidableObjects = [];
    [Stored] public SoundSource m_hissAudioSource = null!;
    private const int m_layerMask = GameLogic.layerBitDefault;
    private float m_colliderXLength, m_colliderXCenter;

    /// <summary>Its present length as a share of the full one.</summary>
    protected float m_targetSizeNormalized;

    private readonly List<Hit> hits = [];

    public bool IsFiring { get; private set; }

    public override bool AttacksPlayer
    {
        set => (m_attacksPlayer, m_collider.Thing.Layer) = (value, value ? GameLayers.HitPlayerOnly : GameLayers.Breath);
    }

    /// <summary>
    /// Must be set before the first call of Fire or of the boundary check, as both use it without
    /// asking for null.
    /// </summary>
    private protected JetEffects m_inUseFx = null!;

    protected override void Wake()
    {
        base.Wake();
        m_collider.On = false;
        // Not idle: the setter also moves the collider's object to the layer that goes with the
        // stored value.
        AttacksPlayer = m_attacksPlayer;
        (m_colliderXLength, m_colliderXCenter) = (m_collider.Size.X, m_collider.Centre.X);
    }

    /// <summary>Tells whether that is a change.</summary>
    protected bool Fire(bool on)
    {
        // Callers may repeat a request in every frame; without this the sounds would start afresh
        // each time.
        if (on == IsFiring) return false;
        m_collider.On = IsFiring = on;
        m_inUseFx.Emit(on);
        if (!on) m_hissAudioSource.Stop();
        else if (App.soundPlayer.Alive())
        {
            App.soundPlayer.PlaySoundEffectAtPos(Sfx.sfx_IceWeapon, Thing.Position);
            App.soundPlayer.PlaySoundEffectFromSource(Sfx.sfx_IceWeaponHiss, m_hissAudioSource);
        }
        return true;
    }

    protected void BoundariesCollisionCheck()
    {
        var share = 1f;
        Physics.RayAll(Thing.Position, Thing.Right, hits, m_collider.Size.X + LookAhead, m_layerMask);
        // The nearest obstacle is found by taking the smallest share, so the order of the hits
        // does not matter. With none, the share stays 1 and the jet has its full length.
        foreach (var hit in hits)
        {
            if (!m_collidableObjects.Contains(hit.Thing.Name) && !m_collidableObjects.Contains(hit.Thing.Root.Name)) continue;
            share = MathF.Min(share, Vector3.Distance(m_collider.Thing.Position, hit.Point) / m_colliderXLength);
        }
        SetTargetSizeNormalized(share);
    }

    protected virtual void SetTargetSizeNormalized(float share)
    {
        if (share == m_targetSizeNormalized) return;
        m_targetSizeNormalized = share;
        var length = m_colliderXLength * share / Thing.LocalScale.X;
        m_collider.Size = m_collider.Size.WithX(length);
        // The centre moves back by half of what the length loses, which keeps the near end in
        // place. At scale 1, a box of length 10 centred at 5 with a share of 0.5 becomes 5 long,
        // centred at 2.5, and still begins at 0.
        m_collider.Centre = m_collider.Centre.WithX(m_colliderXCenter - (m_colliderXLength - length) / 2);
        m_inUseFx.Reach(ShortestLife, share);
    }
}
