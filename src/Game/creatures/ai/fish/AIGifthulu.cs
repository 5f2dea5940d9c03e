/// <summary>The octopus: it squirts ink, darts off and slows down again.</summary>
public class AIGifthulu : AIGenericFish
{
    private const float InkAfter = 0.12f;

    [Stored] public Thing? m_inkPrefab;
    [Stored] public float m_maxShotTime = 1.07f;

    private bool m_shotDone;
    private float m_shotTime;

    public override void SetStateEvade(Thing? target, bool isTargetChasingUs)
    {
        // The ink follows InkAfter seconds later, from Squirt. Until then m_shotDone is false, and
        // UpdateEvade leaves the base's flight as it is.
        base.SetStateEvade(target, isTargetChasingUs);
        if (m_animControl.Alive()) m_animControl.PlayShoot();
        (m_shotTime, m_shotDone) = (0, false);
        StartRoutine(Squirt());
    }

    private IEnumerator Squirt()
    {
        yield return Wait.Seconds(InkAfter);
        // Set whether or not there is a prefab: without it the fish would never slow down and
        // return to wandering by this clock.
        m_shotDone = true;
        if (m_inkPrefab.Alive()) Templates.Make(m_inkPrefab, Thing.Position, Quaternion.Identity);
    }

    protected override void UpdateEvade()
    {
        base.UpdateEvade();
        if (!m_shotDone) return;
        // The clock runs from the ink, not from the start of the flight. With 1.07 seconds in all,
        // 0.535 gives a speed midway between evading and wandering.
        m_shotTime += Clock.Delta;
        SetSpeed(Maths.Lerp(m_moveSpeedEvade, m_wanderSpeed, Maths.Clamp01(m_shotTime / m_maxShotTime)));
        if (m_shotTime >= m_maxShotTime) SetStateWander();
    }

    public override void SetStateWander()
    {
        base.SetStateWander();
        if (m_animControl.Alive()) m_animControl.PlaySwim(0);
    }
}
