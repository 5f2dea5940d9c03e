/*
 * Each frame gathers the edibles within the stun radius of any stored point, then stuns and
 * perhaps poisons each of them. The list is filled and emptied within one frame, so an edible that
 * stays near is offered to both effects again in the next.
 */
using Reaction = AIGenericFish.PlayerReaction;
using Species = TypeAttributes.Species;

/// <summary>Stuns, and may poison, whoever comes near certain points of the body.</summary>
public sealed class Stunner : Component
{
    private const float Rise = 2;

    [Stored] public List<Thing> m_stunerTransforms = [];
    [Stored] public float m_stunRadius, m_stunTime;
    [Stored] public ParticleManager.ID m_stun_fx = ParticleManager.ID.none;
    private readonly List<Edible> m_hitEdibles = [];
    [Stored] public bool m_canPoison;
    [Stored, Optional("then no stars circle the stunned")] public Thing? m_stunEffectPrefab;

    /// <summary>It stuns nothing but the sharks that are too large to eat.</summary>
    [Stored] public bool m_stunLargerSharks;

    private readonly List<Collider> near = [];

    protected override void Frame()
    {
        foreach (var point in m_stunerTransforms)
        {
            Physics.Overlap(point.Position.XY0(), m_stunRadius, near, GameLogic.layerBitsEdible);
            foreach (var collider in near)
            {
                // An edible with several colliders, or near two points, is kept once, so that one
                // frame does not stun or poison it twice.
                if (collider.Get<Edible>() is { } edible && !m_hitEdibles.Contains(edible) && IsTarget(edible)) m_hitEdibles.Add(edible);
            }
        }
        foreach (var edible in m_hitEdibles)
        {
            if (edible.CanBeLaserStunned(m_stunLargerSharks)) Stun(edible);
            if (m_canPoison) Poison(edible);
        }
        m_hitEdibles.Clear();
    }

    /// <summary>
    /// As &amp;&amp; binds before ||, anything passes while the flag is off. With it on, the
    /// edible's minimum shark type must equal or exceed the current one, and it must belong to a
    /// shark species; one without TypeAttributes fails.
    /// </summary>
    private bool IsTarget(Edible edible) => !m_stunLargerSharks || edible.m_minSharkType >= App.sharkStats.currentGameplaySharkType
        && edible.TypeAttributes.OrNone() is { } kind && (kind.OwnsToSpecie(Species.shark) || kind.OwnsToSpecie(Species.sharkInvader));

    private void Stun(Edible edible)
    {
        edible.OnHitStun(m_stunTime, m_stun_fx);
        // Made a child of the victim, so that the stars move with it.
        if (Powers.ShowStars(m_stunEffectPrefab, edible, m_stunTime) is { } stars) stars.Parent = edible.Thing;
    }

    private void Poison(Edible edible)
    {
        // An edible without an AIGenericFish fails this pattern too, so only fish that would
        // attack are poisoned.
        if (edible.AIGenericFish.OrNone() is not { m_playerReaction: Reaction.attack or Reaction.attackFromBehind }) return;
        if (edible.OnPoisonEnemy()) Powers.SayAt(Thing.Position, "IG_TEXTPULSE_TOXAR_POISONSKIN", Rise);
    }
}
