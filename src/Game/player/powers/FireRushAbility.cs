/// <summary>Lets meteors rain over the picture: a shark's own in its gold rush, or those of a zone while the shark is in it.</summary>
public sealed class FireRushAbility : Component
{
    private const float FallSpeed = 40, LeastDrift = 10, MostDrift = 20, DriftRange = 20, Spread = 1.2f, Torque = 100;

    /// <summary>Nothing falls when the upper edge of the picture is deeper than this.</summary>
    private const float DeepestTop = -10;

    [Stored] public float m_meteorsPerSecond = 3;
    [Stored] public bool m_damageToPlayer, m_isMeteoriteZone;

    private PrefabTimedMonoPooler m_meteorPooler = null!;
    private float m_fallXMin, m_fallXMax;
    private bool m_throwMeteorites;

    public bool ThrowMeteorites { set => m_throwMeteorites = value; }

    /// <summary>
    /// A zone listens only to the flag that is set from outside, a shark's own shower only to the
    /// gold rush. Without a player the latter stays dry.
    /// </summary>
    private bool IsRaining => m_isMeteoriteZone ? m_throwMeteorites : GameLogic.player is { IsGoldRush: true };

    protected override void FirstFrame()
    {
        m_meteorPooler = m_damageToPlayer ? Poolers.Instance.VolcanoMeteorPooler : Poolers.Instance.MeteorPooler;
        StartRoutine(Shower());
    }

    private IEnumerator Shower()
    {
        // The outer loop draws a drift and waits, the inner one rains. The drift is drawn once per
        // shower, so its meteors lean the same way: 15 gives sideways speeds from 15 to 35, or
        // from -15 to -35 when mirrored. At 3 meteors per second a new shower is noticed within
        // about a third of a second.
        while (On)
        {
            m_fallXMin = Dice.Between(LeastDrift, MostDrift);
            m_fallXMax = m_fallXMin + DriftRange;
            if (Dice.Chance(0.5f)) (m_fallXMin, m_fallXMax) = (-m_fallXMin, -m_fallXMax);
            yield return Wait.Seconds(1 / m_meteorsPerSecond);
            while (IsRaining)
            {
                Drop();
                yield return Wait.Seconds(1 / m_meteorsPerSecond);
            }
        }
    }

    private void Drop()
    {
        // Tested before a meteor is taken from the pool. A camera at -30 with a picture 30 high
        // has its upper edge at -15, so nothing falls.
        if (GameCamera.screenWorldBoundsFast is not { } view || GameCamera.positionY + view.h / 2 < DeepestTop) return;
        // In a picture 40 wide the meteors start up to 48 from the middle, though the edge lies at
        // 20: those from outside can drift in.
        var at = (GameCamera.position + new Vector3(Dice.Between(-Spread, Spread) * view.w, view.h / 2, 0)).XY0();
        var fall = new Vector3(Maths.Lerp(m_fallXMin, m_fallXMax, Dice.Value), -FallSpeed, 0);
        if (m_meteorPooler.SpawnObject(at, Maths.FromAngles(fall))?.Get<ZELK.Meteor>() is not { } meteor) return;
        // There are two pools, so the meteor is told which one it came from.
        meteor.Pooler = m_meteorPooler;
        meteor.Thing.LocalScale = new Vector3(Dice.Int(2, 4));
        meteor.m_rigid.Velocity = fall;
        var twist = new Vector3(Dice.Value, Dice.Value, Dice.Value) * 360;
        meteor.m_rigid.AddTorque(meteor.Thing.DirectionToWorld(twist * Torque));
    }
}
