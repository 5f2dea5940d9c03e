/*
 * Turns contacts into damage, eaten items, broken walls and a record of the ground, and picks the
 * pose of a shark on land. Lasting contacts of the body feed footing; first contacts go through
 * OnFirstContact, which HeadCollision calls as well. UpdateBeaching then reads footing to beach
 * the shark, stand it up or send it back to swimming. Standing up and lying down only start here:
 * UpdateAnimation ends them and gives control back.
 */
using State = AnimControl.State;

namespace ZELK;

/// <summary>What the shark runs into, and how it lies there: beaches, the edge of the world, walls that break.</summary>
public partial class Player
{
    private readonly Footing footing;

    public bool isBeached => footing.IsBeached;
    public Vector3 beachNormal => footing.Normal;
    private bool m_isBeached => footing.IsBeached;

    /// <summary>Positive below the surface.</summary>
    public float GetCurrentDepth() => m_cachedCollider.Alive() ? -m_cachedCollider.WorldBounds.Centre.Y : -position.Y;

    /// <summary>A push from outside.</summary>
    public void ApplyJolt(Vector3 velocity, float time) { if (!isInCinematic && m_movementControl.Alive()) m_movementControl.ApplyJolt(velocity, time); }

    // ---- contacts

    protected override void ContactStays(Contact contact)
    {
        CheckWorldBoundsCollision(contact);
        footing.Touch(contact);
        CheckBreakWalls(contact);
    }

    protected override void ContactBegan(Contact contact) => OnFirstContact(contact);

    /// <summary>
    /// Only sets the flag, so another contact that is not the edge cannot undo the touch.
    /// </summary>
    public void CheckWorldBoundsCollision(Contact contact) => m_isTouchingWorldBounds |= contact.Other.Layer == GameLayers.WorldEdge;

    /// <summary>The first touch of the body or the head.</summary>
    public void OnFirstContact(Contact contact)
    {
        var other = contact.Other;
        if ((IsVizizader || IsVizizaderEvolved) && other.Tag == "DadodizoviBuilding")
        {
            SmashBuilding(other);
            return;
        }
        if (other.Tag == "CollectableItem") EatAtOnce(other, other.Position);
        if (m_donutFloat is { hasBeenBitten: true } ring && ring.Alive()) ring.biteDirection = Vector3.Reflect(ring.biteDirection, contact.Normal);
        // The impact has already changed the velocity, so the one from before it counts. Down is
        // negative: with a limit of 20, -25 hurts and -15 does not.
        var fallsHard = hasJetPack && m_jetPackBoostMomentum > 0 && m_preCollisionVelocity.Y < -m_jetPackFallDamageSpeed;
        if (fallsHard && other.Layer == GameLayers.Default) OnAttackDamage(m_jetPackFallDamage, null, DamageBlood.none, true);
        CheckBreakWalls(contact);
    }

    private void SmashBuilding(Thing building)
    {
        if (building.GetAbove<AICollisionBasedEntity>() is not { } entity) return;
        var health = entity.Get<Edible>() is { } edible ? edible.m_healthForKilling : 0;
        entity.Destroy(m_eater);
        if (UIHudManager.Instance is { } hud) hud.AbilityAmount += health;
    }

    private KillAccumulator? EatAtOnce(Thing item, Vector3 at)
    {
        if (item.GetAbove<Edible>() is not { } edible) return null;
        var kills = new KillAccumulator(at, 0, false);
        edible.OnBitten(m_eater, Edible.KillStyle.instakill, kills);
        return kills;
    }

    /// <summary>A sprint goes through weak walls, and does not slow down.</summary>
    private void CheckBreakWalls(Contact contact)
    {
        // Runs for first and lasting contacts alike, so a sprint begun while the shark already
        // leans on the wall can break it too.
        if (contact.Other.Tag != "BreakableWall" || contact.Other.GetAbove<BreakWallController>() is not { } wall) return;
        if (!m_isBoosting || !wall.CanBeDestroyed(m_sharkType))
        {
            if (!isDead) wall.Explain(contact.Point);
            return;
        }
        velocity = m_preCollisionVelocity;
        wall.DestroyWall(contact.Point);
    }

    protected override void TriggerEntered(Collider other)
    {
        TriggerStays(other);
        if (other.Thing.Tag == "CollectableItem") EatAtOnce(other.Thing, Vector3.Zero)?.ProcessKills(true);
    }

    /// <summary>As long as it is near a submarine, the inner mouth strikes again and again.</summary>
    protected override void TriggerStays(Collider other)
    {
        if (m_specialAbility == SpecialAbility.alienMouth && Util.GetRootPrefab(other.Thing).Has<AISub>()) RequestAlienMouthAttackAnim();
    }

    // ---- on land

    private void UpdateBeaching()
    {
        // Both clips must run to their end first; UpdateAnimation then moves on.
        if (!m_animControl.Alive() || m_animControl.state is State.lay or State.wade) return;
        if (!m_isBeached && !StaysBeached()) return;
        footing.Stay();
        if (!hasSkateBoard) LieDown();
        footing.LieAlongSlope();
        if (!hasSkateBoard && !IsGhostShark && !CanWalk && !IsXeno) footing.Twitch();
    }

    private bool StandsUp => CanWalk && m_movementControl!.m_walkStandUp;

    /// <summary>A few frames off the ground end the beaching; who stands has to lie down in the water first.</summary>
    private bool StaysBeached()
    {
        // Leave is asked first, so it runs even for a dead shark. After that, only one that stands
        // up can stay beached: at Y 0.5 it does, at -0.5 it starts to lie down, and swims once
        // that clip is over.
        if (!footing.Leave() || m_animControl!.state != State.beached || isDead) return false;
        if (!StandsUp) PlaySwimIfAlive();
        else if (position.Y >= 0) return true;
        else
        {
            m_animControl.PlayLay();
            BeginChangeOfPose();
        }
        return false;
    }

    private void BeginChangeOfPose()
    {
        // StandStill, unlike SharkCanMove = false, does not make the shark count as held;
        // changesPose has UpdateAnimation return control even when the clip is cut short.
        StandStill();
        changesPose = true;
    }

    private void LieDown()
    {
        // A shark already beached stops here, so its pose is not started again, and only one that
        // stands up may break off an attack. Walkers that stay down are beached at once, others
        // when footing has settled.
        var state = m_animControl!.state;
        if (isDead || state != State.swim && !(state == State.attack && StandsUp)) return;
        if (StandsUp)
        {
            m_animControl.PlayWade();
            BeginChangeOfPose();
        }
        else if (CanWalk || footing.HasSettled && !IsGhostShark) m_animControl.PlayBeached(1);
    }
}
