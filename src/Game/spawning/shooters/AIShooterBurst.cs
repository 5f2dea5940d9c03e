/// <summary>Lets a baby shark fire several shots at once, each at another creature ahead of it.</summary>
public sealed class AIShooterBurst : Component
{
    /// <summary>
    /// Runs in a circle: CoolDown waits, FindingTarget searches until there is prey, and Shooting
    /// lasts until the clip has ended.
    /// </summary>
    public enum State { CoolDown, FindingTarget, Shooting }

    public enum ShotBy { Distance, EnemyDangerPriority }

    /// <summary>The key of a text, and in how many of a hundred bursts it is shown.</summary>
    [Record]
    public sealed class TextToShowOnCollide
    {
        public string text = "";
        public int percentage;
    }

    /// <summary>Degrees over which shots without a target fan out.</summary>
    private const float Fan = 90;

    [Stored] public ShotBy m_shotBy = ShotBy.EnemyDangerPriority;
    [Stored] public int m_numShoots = 3;
    [Stored] public float m_burstCoolDownTime = 10, m_findingRadius = 50;
    [Stored] public Thing m_projectilePrefab = null!, m_projectileSpawnPoint = null!;
    [Stored] public float m_projectileSpeed = 20, m_projectileDamage;
    [Stored] public bool m_projectileSpawnByPlayer = true;

    /// <summary>From the start of the clip to the launch, and to the clip's end.</summary>
    [Stored] public float m_animTimeToShoot = 0.18f, m_animTimeToFinish = 1.14f;

    /// <summary>Of the shots; with 0 they are scaled like the shooter.</summary>
    [Stored] public float m_scale;

    [Stored] public TextToShowOnCollide[] m_textToShowOnCollide = [];

    private readonly List<Collider> inReach = [];
    private float m_currentTime;
    /// <summary>
    /// One slot for each shot. The first m_targetsCount hold creatures, best first, and the others
    /// stay null; m_targetsPos has a point for each slot, so a shot without a creature still has
    /// somewhere to go.
    /// </summary>
    private Thing?[] m_targets = [];
    private Vector3[] m_targetsPos = [];
    private int m_targetsCount;
    private State m_state;
    private BabyShark? m_baby;
    private AnimControl? m_animControl;
    private Body? m_cachedRigidbody;
    /// <summary>
    /// m_isShooting keeps Frame from starting a second routine while the clip plays.
    /// m_allowShowText is armed at each launch and used up by the first shot that reports back.
    /// </summary>
    private bool m_isShooting, m_allowShowText;

    protected override void FirstFrame()
    {
        (m_targets, m_targetsPos) = (new Thing?[m_numShoots], new Vector3[m_numShoots]);
        m_baby = Thing.GetAbove<BabyShark>();
        m_animControl = Thing.GetAbove<AnimControl>();
        m_cachedRigidbody = Thing.GetAbove<Body>();
        // Changes the time from the start of the clip into the time left after the launch, 1.14 -
        // 0.18 = 0.96 by default. It overwrites the stored value, so it must run only once.
        m_animTimeToFinish -= m_animTimeToShoot;
        // A larger shooter sees farther: a radius of 50 at scale 2 becomes 100.
        m_findingRadius *= Thing.LocalScale.X;
    }

    protected override void Frame()
    {
        if (App.paused) return;
        switch (m_state)
        {
            case State.CoolDown: UpdateCoolDown(); break;
            case State.FindingTarget: UpdateFindingTarget(); break;
            case State.Shooting: UpdateShooting(); break;
        }
    }

    private void UpdateCoolDown()
    {
        m_currentTime += Clock.Delta;
        if (m_currentTime >= m_burstCoolDownTime) (m_currentTime, m_state) = (0, State.FindingTarget);
    }

    private void UpdateFindingTarget()
    {
        // Leaving here keeps the state, so the search is repeated each frame without another cool
        // down.
        if (!m_baby.Alive() || !m_baby.CanShoot()) return;
        m_targetsCount = 0;
        FindBestTarget();
        if (m_targetsCount == 0) return;
        m_state = State.Shooting;
        // Needs the position of the first target, so it may run only once at least one was found.
        SetupShootsWithoutTarget();
    }

    private void UpdateShooting()
    {
        if (m_isShooting) return;
        // The first target can vanish in the frame between the search and the shot. The burst is
        // then given up, and the whole cool down starts again.
        if (!m_targets[0].Alive())
        {
            OnFinishAnimation();
            return;
        }
        if (m_animControl.Alive()) m_animControl.PlayShoot();
        (m_currentTime, m_isShooting) = (0, true);
        StartRoutine(DoShoot());
    }

    // ---- aiming

    private void FindBestTarget()
    {
        // Half the radius, centred as far ahead, reaches from the shooter to the full distance and
        // not behind it: 50 gives a sphere of 25 whose middle is 25 ahead.
        var radius = m_findingRadius / 2;
        Physics.Overlap(Thing.Position + Thing.Right * radius, radius, inReach, GameLogic.layerBitsEdible);
        while (m_targetsCount < m_targets.Length && NextTarget() is { } target)
        {
            m_targetsPos[m_targetsCount] = target.Position;
            // Has to be stored before NextTarget is asked again, because Wants rejects only what
            // is already in m_targets; otherwise all slots would get the same creature.
            m_targets[m_targetsCount++] = target;
        }
    }

    private Thing? NextTarget() => m_shotBy == ShotBy.Distance ? NearestLeft() : MostDangerousLeft();

    /// <summary>
    /// Relies on UpdateFindingTarget having checked that m_baby is alive.
    /// </summary>
    private bool Wants([NotNullWhen(true)] Edible? edible) =>
        edible.Alive() && m_baby!.CanShootThis(edible) && Array.IndexOf(m_targets, edible.Thing) < 0;

    private Thing? NearestLeft() => Shooting.Nearest(inReach, this, static (self, _, root) => self.Wants(root.Get<Edible>()));

    private Thing? MostDangerousLeft()
    {
        Thing? worst = null;
        var rank = int.MaxValue;
        foreach (var collider in inReach)
        {
            var edible = collider.Thing.GetAbove<Edible>();
            // The lower number is the greater danger. Of two equal ones the first met stays, as
            // only a strictly lower number replaces it.
            if (Wants(edible) && TypeAttributes.GetTypeDanger(edible.TypeID) is var danger && danger < rank) (worst, rank) = (edible.Thing, danger);
        }
        return worst;
    }

    private void SetupShootsWithoutTarget()
    {
        var way = (m_targetsPos[0] - Thing.Position).XY0().Unit() * m_findingRadius;
        for (var i = m_targetsCount; i < m_targets.Length; i++)
        {
            // The angle depends on the slot, measured from the way to the first target. With 3
            // shots and 1 target, slots 1 and 2 get 30 - 45 = -15 and 60 - 45 = 15 degrees.
            m_targetsPos[i] = Thing.Position.XY0() + Util.RotateXYDegrees(way, i * Fan / m_targets.Length - Fan / 2);
        }
    }

    // ---- firing

    private IEnumerator DoShoot()
    {
        yield return Wait.Seconds(m_animTimeToShoot);
        OnShoot();
        yield return Wait.Seconds(m_animTimeToFinish);
        OnFinishAnimation();
    }

    private void OnShoot()
    {
        m_allowShowText = true;
        // A target that died during the wind-up counts as none, and its shot goes to the place
        // where it was when chosen, so the number of shots stays the same.
        for (var i = 0; i < m_targets.Length; i++) Fire(m_targets[i].OrNone(), m_targetsPos[i]);
    }

    private void Fire(Thing? target, Vector3 point)
    {
        var (from, scale) = (Thing.Position, m_scale == 0 ? Thing.LocalScale.X : m_scale);
        var aim = Shooting.Along((target.Alive() ? target.Position : point) - from);
        var made = SpawnerManager.Spawn(m_projectilePrefab, null, m_projectileSpawnPoint.Position.XY0(), aim, scale, -1);
        Shooting.SpareShark(made);
        if (made.Get<AIAccurateProjectile>() is { } homing)
        {
            // Without a creature the homing shot is given a fixed point to fly to.
            if (target.Alive()) homing.Init(from, target, m_projectileDamage, m_projectileSpawnByPlayer);
            else homing.Init(from, point, m_projectileDamage, m_projectileSpawnByPlayer);
            // The homing shots of a burst share this call, and the flag in ShowScreenText lets
            // only the first through.
            homing.OnShowText = ShowScreenText;
        }
        else if (m_cachedRigidbody.Alive())
        {
            made.Get<Projectile>()?.Init(Thing.Right * m_projectileSpeed + m_cachedRigidbody.Velocity, m_projectileDamage, m_projectileSpawnByPlayer);
        }
    }

    private void OnFinishAnimation()
    {
        m_isShooting = false;
        m_currentTime = 0;
        m_state = State.CoolDown;
        if (m_animControl.Alive()) m_animControl.PlaySwim(0);
        // Frees these creatures to be chosen again, since Wants refuses whatever is still listed.
        Array.Clear(m_targets);
    }

    /// <summary>The first kill of a burst may be commented on.</summary>
    public void ShowScreenText(Vector3 textPosition)
    {
        if (!m_allowShowText) return;
        // Cleared before the draw, so when the draw picks no text, later hits of the same burst do
        // not draw again.
        m_allowShowText = false;
        if (TextFor(Dice.Int(1, 100)) is { } key && Localization.Get(key) is { Length: > 0 } text) Surroundings.Say(text, textPosition);
    }

    /// <summary>The key that a draw from 1 to 99 picks, if any.</summary>
    public string? TextFor(int draw)
    {
        // Each percentage is taken off the draw until nothing is left. With entries of 30 and 20,
        // a draw of 45 leaves 15 and then -5, which picks the second; 60 leaves 10 at the end and
        // picks none.
        foreach (var entry in m_textToShowOnCollide) if ((draw -= entry.percentage) <= 0) return entry.text;
        return null;
    }
}
