/// <summary>Those who hang on the tusk. Each new one pushes the others towards the tip, where they fall off dead.</summary>
public sealed partial class Impaler
{
    /// <summary>Places and widths are shares of the tusk's length, from 0 at the base.</summary>
    public sealed class ImpalementData(Edible edible, Quaternion rotation, float width)
    {
        public readonly Edible Edible = edible;
        public readonly Thing Transform = edible.Thing;
        public readonly Quaternion Rotation = rotation;
        /// <summary>
        /// Starts half a width below the base, because Push moves the newcomer by its own full
        /// width too: a width of 0.4 goes from -0.2 to 0.2, and its lower edge is then at 0.
        /// </summary>
        public float DistanceFactor = -width / 2;
        public readonly float HalfWidthFactor = width / 2;
        public readonly AIMine? Mine = edible.Get<AIMine>();
    }

    private const float SpeedKept = 0.9f, SlideRate = 10, TurnRate = 15, SecondsBetweenBursts = 0.1f;

    /// <summary>Bodies of this width and more are turned most of the way across the tusk.</summary>
    private const float Wide = 0.5f, Straightening = 0.75f;

    /// <summary>
    /// Rounds to the nearest multiple of the interval: 200 with 180 gives 180. Halves go to the
    /// even multiple, so 90 gives 0 and 270 gives 360.
    /// </summary>
    public static float ClosestOrthogonalAngle(float angle, float interval) => MathF.Round(angle / interval) * interval;

    public void Impale(Edible victim, Collider collider)
    {
        // Set before all else, as TriggerEntered passes over whoever is Skewered; a second
        // collider of the same victim cannot thread it again.
        victim.CauseOfDeath = Edible.DeathCause.Skewered;
        App.soundPlayer.PlaySoundEffectAtPos(Sfx.sfx_impale, victim.Thing.Position, true, 0.85f, Dice.Between(0.75f, 1.25f));
        if (m_cachedRigidbody.Alive()) m_cachedRigidbody.Velocity *= SpeedKept;
        if (WidthOf(collider) is not { } width)
        {
            // It is not on the tusk and stays food; and only a tusk that has left the head can stay behind in it.
            victim.CauseOfDeath = Edible.DeathCause.Eaten;
            if (IsFired) StickToTransform(collider.Thing);
        }
        else if (width > m_impalerLength) InstantKillEdible(victim, victim.Get<AIMine>());
        else
        {
            // Threading comes first because it changes the parent, and RestingTurn reads angles
            // relative to that parent. The width is in world units; divided by the tusk's length,
            // as Frame last measured it, it becomes a share.
            Thread(victim);
            Push(new ImpalementData(victim, RestingTurn(victim.Thing, collider, width), width / m_impalerLength));
            ZELK.MissionSystem.MissionEventManager.Instance.FireKillEvent(victim);
        }
    }

    /// <summary>
    /// The diameter in world units, scaled by X alone: a radius of 0.3 at scale 2 gives 1.2. Other
    /// shapes give null, which Impale takes as "cannot be threaded".
    /// </summary>
    private static float? WidthOf(Collider collider) =>
        2 * collider.Thing.Scale.X * collider switch { CapsuleCollider capsule => capsule.Radius, SphereCollider ball => ball.Radius, _ => (float?)null };

    private static Quaternion RestingTurn(Thing victim, Collider collider, float width)
    {
        var angles = victim.LocalAngles;
        if (collider is not CapsuleCollider capsule) return victim.LocalRotation;
        // A capsule of width 0.6 at 200 degrees goes three quarters of the way to 180, which is
        // 185; if it lies along X, the next line makes that 275. Narrower ones keep their angle
        // before that quarter turn.
        if (width >= Wide) angles.Z = Maths.Lerp(angles.Z, ClosestOrthogonalAngle(angles.Z, 180), Straightening);
        return Maths.FromAngles(angles.WithZ(angles.Z + (capsule.Axis == Axis.X ? 90 : 0)));
    }

    /// <summary>
    /// Moves the whole load by the newcomer's width. If one of half width 0.25 sits at 0.25 and a
    /// newcomer is 0.6 wide, the old one goes to 0.85; its edge is at 1.1, past the tip, so it
    /// bursts, while the newcomer rests at 0.3. The second loop runs backwards because each kill
    /// takes a record out of the list.
    /// </summary>
    private void Push(ImpalementData newest)
    {
        m_impalementDatas.Insert(0, newest);
        foreach (var record in m_impalementDatas) record.DistanceFactor += 2 * newest.HalfWidthFactor;
        for (var i = m_impalementDatas.Count - 1; i >= 0; i--)
        {
            if (m_impalementDatas[i].DistanceFactor + m_impalementDatas[i].HalfWidthFactor > 1) KillImpaledEdible(i, Edible.KillStyle.instagibs);
        }
    }

    private void Thread(Edible victim)
    {
        var thing = victim.Thing;
        thing.Parent = m_reparentTransform;
        thing.Get<AnimControl>()?.PlaySwim(0);
        if (thing.Get<SpawnedObject>() is { } spawned) spawned.physicsCull = false;
        // Switches the victim's own parts off before the blood emitter is added and the kicking
        // starts, so neither is among the parts gone through.
        foreach (var part in thing.GetAllBelow<Component>()) Paralyse(part);
        if (thing.GetBelow<ZELK.AbilityControl>() is { } ability) Disarm(ability);
        if (!victim.m_noBloodOrGibs)
        {
            var drops = thing.Add<AttachedParticleEmitter>();
            (drops.ParticlesToEmit, drops.EmissionRate) = (ParticleManager.ID.bloodTrail, Dice.Between(0.5f, 2));
        }
        if (thing.GetBelow<ClipPlayer>() is { } clips) StartRoutine(KickSlower(clips));
    }

    private static void Paralyse(Component part)
    {
        if (part is Collider or AI or SoundSource or AIRocketSanta_Rocket) part.On = false;
        if (part is Body body) body.Kinematic = true;
        // From now on Frame places the victim, so what would move or steer it is removed and not
        // just switched off. Its Body has been made kinematic just before.
        if (part is not (Body or MovementControl or Floater or Splasher or AnimControl or AIRocketSanta_Bomb or ZELK.AbilityControlAI)) return;
        part.On = false;
        part.Remove();
    }

    /// <summary>An electric victim goes on shocking, but now for the shark.</summary>
    private static void Disarm(ZELK.AbilityControl ability)
    {
        // Every ability is switched off here; only a ShockAbility comes on again, after its target
        // has been changed.
        ability.SetAbility(false);
        if (ability is not ZELK.ShockAbility) return;
        ability.AttacksPlayer = false;
        ability.SetAbility(true);
    }

    private IEnumerator KickSlower(ClipPlayer clips)
    {
        var seconds = Dice.Between(3, 5);
        ClipState[] states = [.. clips.States];
        // t goes from 0 to 1 over the drawn seconds: with 4 seconds and a step of 0.02 it grows by
        // 0.005 a frame. The loop also ends when the clip player is gone, as after a burst.
        for (var t = 0f; t <= 1 && clips.Alive(); t += Clock.Delta / seconds)
        {
            foreach (var clip in states) if (clip is { On: true, Weight: > 0 }) (clip.Wrap, clip.Speed) = (Wrap.Loop, m_deathAnimationSpeedCurveA.At(t));
            yield return null;
        }
    }

    protected override void Frame()
    {
        var (start, end) = (m_impalerStartTransform.Position, m_impalerEndTransform.Position);
        m_impalerLength = Vector3.Distance(start, end);
        // Victims can vanish without KillImpaledEdible, and their records must go before a
        // position is read. The others keep their DistanceFactor, so the gap stays until the next
        // Push moves them all.
        m_impalementDatas.RemoveAll(static record => !record.Transform.Alive());
        foreach (var record in m_impalementDatas)
        {
            var victim = record.Transform;
            // Covers a share of the remaining way each frame, a fifth at a step of 0.02, so a
            // pushed victim slides and slows down instead of jumping. The position is in the
            // world, the rotation below relative to the parent.
            victim.Position = Maths.Lerp(victim.Position, Maths.Lerp(start, end, record.DistanceFactor), Clock.Delta * SlideRate);
            victim.LocalRotation = Maths.Slerp(victim.LocalRotation, record.Rotation, Clock.Delta * TurnRate);
        }
    }

    // ---- their end

    public void InstantKillEdible(Edible victim, AIMine? mine)
    {
        // A living mine explodes in place of the burst, even when the tusk is gone. Anything else
        // needs both tusk and victim alive, as m_eater and Thing are read from this tusk.
        if (mine.Alive()) mine.Explode(damagePlayer: false, killEdibles: true);
        else if (this.Alive() && victim.Alive())
        {
            Powers.Burst(victim, m_eater, Thing.Position);
            if (!victim.m_noBloodOrGibs && !victim.m_corpsePrefab.Alive()) ParticleManager.SpawnGibs(3, victim.Thing.Position, 0.1f, 1, true);
        }
    }

    /// <summary>Whatever the style, it bursts.</summary>
    public void KillImpaledEdible(int index, Edible.KillStyle style)
    {
        var record = m_impalementDatas[index];
        // Taken out before it bursts, so BurstLoad's count falls with each call and its loop comes
        // to an end.
        m_impalementDatas.RemoveAt(index);
        InstantKillEdible(record.Edible, record.Mine);
    }

    /// <summary>
    /// One living mine in the load of a fired tusk sets off the whole load; on the head nothing
    /// happens.
    /// </summary>
    public void TryExplodeImpaledMine() { if (IsFired && m_impalementDatas.Exists(static record => record.Mine.Alive())) ClearImpaler(); }

    /// <summary>One after the other, from the tip down.</summary>
    public void ClearImpaler() => StartRoutine(BurstLoad());

    private IEnumerator BurstLoad()
    {
        // Several of these may run at once, since both a mine and Destroy start one. Each reads
        // the count anew after its wait, so an emptied list ends it. Three victims burst at about
        // 0, 0.1 and 0.2 seconds.
        while (m_impalementDatas.Count > 0)
        {
            KillImpaledEdible(m_impalementDatas.Count - 1, Edible.KillStyle.instagibs);
            yield return Wait.Seconds(SecondsBetweenBursts);
        }
    }
}
