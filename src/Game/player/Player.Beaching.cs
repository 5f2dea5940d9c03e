using State = AnimControl.State;

namespace ZELK;

/// <summary>What the shark runs into, and how it lies there: beaches, the edge of the world, walls that break.</summary>
public partial class Player
{
    private const int FramesUntilBeached = 3;
    private const float HighestFloat = 10, LowestBeach = -3, SteepestWalk = 60;

    /// <summary>Positive below the surface.</summary>
    public float GetCurrentDepth() => m_cachedCollider.Alive() ? -m_cachedCollider.WorldBounds.Centre.Y : -position.Y;

    /// <summary>A push from outside.</summary>
    public void ApplyJolt(Vector3 velocity, float time) { if (!isInCinematic && m_movementControl.Alive()) m_movementControl.ApplyJolt(velocity, time); }

    // ---- contacts

    protected override void ContactStays(Contact contact)
    {
        CheckWorldBoundsCollision(contact);
        CheckBeachingCollision(contact);
        CheckBreakWalls(contact);
    }

    protected override void ContactBegan(Contact contact) => OnFirstContact(contact);

    public void CheckWorldBoundsCollision(Contact contact) => m_isTouchingWorldBounds |= contact.Other.Layer == GameLayers.WorldEdge;

    private void CheckBeachingCollision(Contact contact)
    {
        var other = contact.Other;
        var isHighAndMoving = other.Position.Y > HighestFloat && (contact.OtherBody.Alive() || other.GetBelow<Body>() != null);
        if (position.Y < 0 || isHighAndMoving || other.Layer == GameLayers.WorldEdge) return;
        var sum = Vector3.Zero;
        var count = 0;
        foreach (var touch in contact.Points)
        {
            if (touch.Point.Y <= LowestBeach || !CarriesMe(touch)) continue;
            sum += touch.Normal.XY0();
            count++;
        }
        if (count == 0) return;
        m_beachNormal = sum.Unit();
        m_isBeached = true;
        m_isBeachedOnLand = other.Layer == GameLayers.Default;
    }

    private bool CarriesMe(ContactPoint touch) =>
        CanWalk ? Maths.AngleBetween(touch.Normal, Vector3.UnitY) <= SteepestWalk : touch.Point.Y < position.Y;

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
        var fallsHard = hasJetPack && m_jetPackBoostMomentum > 0 && m_preCollisionVelocity.Y < -m_jetPackFallDamageSpeed;
        if (fallsHard && other.Layer == GameLayers.Default) OnAttackDamage(m_jetPackFallDamage, null, DamageBlood.none, true);
        CheckBreakWalls(contact);
    }

    private void SmashBuilding(Thing building)
    {
        if (building.GetAbove<AICollisionBasedEntity>() is not { } entity) return;
        var health = entity.Get<Edible>() is { } edible ? edible.m_healthForKilling : 0;
        entity.Destroy(m_eater);
        if (UIHudManager.Instance.OrNone() is { } hud) hud.AbilityAmount += health;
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
        if (!m_isBoosting || contact.Other.Tag != "BreakableWall") return;
        if (contact.Other.GetAbove<BreakWallController>() is not { } wall || !wall.CanBeDestroyed(m_sharkType)) return;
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

    /// <summary>What walks feels for the ground below its feet.</summary>
    private void CheckGrounding()
    {
        var normal = Vector3.Zero;
        if (position.Y >= -m_groundDetectionDistance)
        {
            FindGroundSensors();
            var hasFeet = m_groundSensor1.Alive() && m_groundSensor2.Alive();
            normal = hasFeet ? GroundBelow(m_groundSensor1!) + GroundBelow(m_groundSensor2!) : GroundBelow(m_transform);
        }
        m_beachNormal = normal.Unit();
        if (normal == Vector3.Zero) m_isBeached = false;
    }

    private void FindGroundSensors()
    {
        if (!m_ground1Searched) m_groundSensor1 = Thing.FindBelow("GroundSensor1");
        if (!m_ground2Searched) m_groundSensor2 = Thing.FindBelow("GroundSensor2");
        m_ground1Searched = m_ground2Searched = true;
    }

    private static Vector3 GroundBelow(Thing from) =>
        Physics.Ray(from.Position, -Vector3.UnitY, out var hit, m_groundDetectionDistance, 1 << GameLayers.Default, triggers: false) ? hit.Normal : Vector3.Zero;

    private void UpdateBeaching()
    {
        if (!m_animControl.Alive() || m_animControl.state is State.lay or State.wade) return;
        if (!m_isBeached && !StaysBeached()) return;
        m_nonBeachedFrames = 0;
        m_beachedFrames++;
        m_beachNormal = m_beachNormal.XY0().Unit();
        if (!hasSkateBoard) LieDown();
        m_beachFixRot = Maths.FromTo(Vector3.UnitY, FindSlope());
        if (velocity.X < 0) m_beachFixRot *= Maths.About(Vector3.UnitY, 180);
        if (!hasSkateBoard && !IsGhostShark && !CanWalk && !IsXeno) Twitch();
    }

    /// <summary>A long body touches now here, now there; the mean of it is how it lies.</summary>
    private Vector3 FindSlope()
    {
        var normal = m_beachNormal == Vector3.Zero ? Vector3.UnitY : m_beachNormal;
        return m_slope = m_slope == Vector3.Zero ? normal : Maths.Lerp(m_slope, normal, 0.2f).Unit();
    }

    private bool StandsUp => CanWalk && m_movementControl!.m_walkStandUp;

    /// <summary>A few frames off the ground end the beaching; who stands has to lie down in the water first.</summary>
    private bool StaysBeached()
    {
        m_beachedFrames = 0;
        m_nonBeachedFrames++;
        if (m_nonBeachedFrames < FramesUntilBeached) return false;
        m_slope = Vector3.Zero;
        if (m_animControl!.state != State.beached || isDead) return false;
        if (!StandsUp) m_animControl.PlaySwim(0);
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
        m_sharkCanMove = false;
        changesPose = true;
    }

    private void LieDown()
    {
        var state = m_animControl!.state;
        if (isDead || state != State.swim && !(state == State.attack && StandsUp)) return;
        if (StandsUp)
        {
            m_animControl.PlayWade();
            BeginChangeOfPose();
        }
        else if (CanWalk || m_beachedFrames >= FramesUntilBeached && !IsGhostShark) m_animControl.PlayBeached(1);
    }

    /// <summary>A stranded shark throws itself about. The next frame lays it flat again.</summary>
    private void Twitch()
    {
        m_beachRollTimer -= Clock.RealDelta;
        if (m_beachRollTimer > 0) return;
        m_beachRollTimer = Util.RandRange(0.2f, 0.5f);
        if (isDead) return;
        var angle = IsAlien ? Util.RandRange(-20f, 20f) : IsMosasaur ? Util.RandRange(-5f, 5f) : Util.RandRange(0f, 360f);
        m_beachFixRot *= Maths.About(Vector3.UnitX, angle);
    }
}
