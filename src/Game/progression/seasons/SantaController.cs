/// <summary>A small Santa who rides on the shark and shoots at what swims ahead. He looks along his z axis.</summary>
public sealed class SantaController : Component
{
    public enum EState { idle, shooting }

    public const string ANIM_ID_IDLE = "idle", ANIM_ID_SHOT = "shot", ANIM_ID_LAUGH = "laugh";

    private const float Damage = 1000, SoonestLaugh = 3, LatestLaugh = 10;

    [Stored] public StateAnimator m_animator = null!;
    [Stored] public Thing m_bulletSpwaner = null!, m_projectilePrefab = null!;
    [Stored] public float m_shotCoolDown = 5;
    [Stored, Varies("it runs down to his next laugh")] public float m_laughTime = 5;

    /// <summary>He searches a ball so far ahead and so large, for a shark of size 1.</summary>
    [Stored] public float m_targetDistance = 10, m_shotRaidus = 4;

    private readonly List<Collider> near = [];
    private EState m_state;
    /// <summary>
    /// m_size is read once, in the first frame; without a living player then it stays 0, and the
    /// search ball shrinks to a point at Santa himself.
    /// </summary>
    private float m_timer, m_size;
    private bool m_isLaughing;
    private Thing? m_target;
    private ZELK.Player? m_player;

    private Vector3 SearchCentre => Thing.Position + Thing.Forward.XY0() * (m_targetDistance * m_size);

    protected override void FirstFrame()
    {
        m_player = GameLogic.player;
        if (m_player.Alive()) m_size = m_player.Thing.LocalScale.X;
    }

    protected override void Frame()
    {
        if (App.paused || !m_player.Alive() || m_player.isDead) return;
        m_timer += Clock.Delta;
        if (m_state != EState.idle) return;
        // The countdown stands still during a laugh, so the clip is started once, and EndLaugh has
        // to set the next time.
        if (!m_isLaughing && (m_laughTime -= Clock.Delta) <= 0) m_animator[ANIM_ID_LAUGH] = m_isLaughing = true;
        // A search that finds nothing does not reset the timer: once past the cooldown he tries
        // again each frame.
        if (m_timer >= m_shotCoolDown) CheckShot();
    }

    /// <summary>One shot for each creature: he looks for another only when the last is gone.</summary>
    public void CheckShot()
    {
        if (m_target.Alive()) return;
        m_target = Nearest();
        if (!m_target.Alive()) return;
        (m_animator[ANIM_ID_SHOT], m_state, m_timer) = (true, EState.shooting, 0);
    }

    private Thing? Nearest()
    {
        Thing? best = null;
        var (from, least) = (Thing.Position, float.MaxValue);
        Physics.Overlap(SearchCentre, m_shotRaidus * m_size, near, 1 << GameLayers.Fish);
        foreach (var creature in near)
        {
            var distance = Vector3.DistanceSquared(from, creature.Thing.Position);
            // Distance is compared first, so the line of sight is tested just for a creature
            // nearer than the best so far; of two equally near, the first stays.
            if (distance < least && !Physics.Segment(from, creature.Thing.Position, 1 << GameLayers.Default, triggers: false))
                (best, least) = (creature.Thing, distance);
        }
        return best;
    }

    // ---- told by his clips

    public void Shot()
    {
        // The target can be gone between the choice and this moment of the clip; then nothing is
        // fired, and EndShot still has to end the shot.
        if (!m_target.Alive()) return;
        var from = m_bulletSpwaner.Position.XY0();
        var way = m_target.Position - from;
        // Straight up, with x 0 and y above 0, gives 90 degrees; straight right gives 0.
        var turned = Maths.About(Vector3.UnitZ, MathF.Atan2(way.Y, way.X) * Maths.ToDegrees);
        Templates.Make(m_projectilePrefab, from, turned).Get<AIAccurateProjectile>()!.Init(from, m_target, Damage, true);
    }

    /// <summary>
    /// The cooldown counts from here, not from the shot. m_target is kept, so CheckShot does
    /// nothing until it is gone.
    /// </summary>
    public void EndShot() =>
        (m_animator[ANIM_ID_SHOT], m_timer, m_state, m_laughTime) = (false, 0, EState.idle, Util.RandRange(SoonestLaugh, LatestLaugh));

    public void EndLaugh() => (m_animator[ANIM_ID_LAUGH], m_isLaughing, m_laughTime) = (false, false, Util.RandRange(SoonestLaugh, LatestLaugh));
}
