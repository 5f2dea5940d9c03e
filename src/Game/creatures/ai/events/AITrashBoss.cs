/// <summary>The boss of a zone of the clean-up. No bite harms him: he must be rammed head-on, and shrinks with every ram.</summary>
public partial class AITrashBoss : AIGenericFish
{
    private const float m_angleFacing = 0.70710677f;

    [Stored] public int m_hitsToKillIt = 5;
    /// <summary>
    /// Keep m_hitWaitTimer above m_totalScaleTime: a second ram during a shrink would start another
    /// routine on the same m_scaleTime.
    /// </summary>
    [Stored] public float m_minScaleMultiplier = 0.3f, m_hitWaitTimer = 0.5f, m_totalScaleTime = 0.2f;

    /// <summary>
    /// The hits are counted down in m_hitsToKillIt itself, so the full number is kept here to
    /// measure the shrinking against.
    /// </summary>
    private int mInitialHits;
    private Vector3 mInitialScale;
    private float m_currentHitWait, m_scaleTime;

    protected override void Wake() => mInitialHits = m_hitsToKillIt;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        // Read after the base call, so that a scale set there is included.
        mInitialScale = Thing.LocalScale;
    }

    protected override void Frame()
    {
        base.Frame();
        if (!App.paused) m_currentHitWait = MathF.Max(0, m_currentHitWait - Clock.Delta);
    }

    public override bool CanBeBitten() => false;
    public override bool CanBeLured() => false;

    protected override void ContactBegan(Contact contact)
    {
        if (GameLogic.player is not { } shark || contact.Other != shark.Thing || m_currentHitWait > 0) return;
        // Both vectors have length 1, so the dot product is the cosine of the angle between the
        // shark's nose and the boss; 0.7071 lets a ram count up to 45 degrees off.
        if (Vector3.Dot((Thing.Position - shark.position).Unit(), shark.Thing.Right) < m_angleFacing) return;
        // A ram without boost costs no hit and does not start the wait, so the player can try
        // again at once.
        if (!shark.isBoosting) { Surroundings.Inform(ScreenMessage.EPresetStyle.Info, "IG_TEXTPULSE_GGJBOSS_BOOST"); return; }
        shark.ApplyJolt(-shark.Thing.Right, 1);
        if (--m_hitsToKillIt > 0) { Shrink(); return; }
        var kills = new KillAccumulator(Thing.Position, 0, true);
        Get<Edible>()?.OnBitten(shark.eater, Edible.KillStyle.instagibs, kills);
        kills.ProcessKills(true);
    }

    private void Shrink()
    {
        if (m_animControl.Alive()) m_animControl.PlayHitReact(1);
        // The cast avoids a whole-number division, which would give 0 after the first ram. With 5
        // hits and a minimum of 0.3, the first ram leaves 4/5 and a size of 0.86, the fourth 1/5
        // and 0.44.
        var size = Maths.Lerp(m_minScaleMultiplier, 1, Maths.Clamp01(m_hitsToKillIt / (float)mInitialHits));
        (m_scaleTime, m_currentHitWait) = (0, m_hitWaitTimer);
        StartRoutine(ScaleDownBoss(Thing.LocalScale, mInitialScale * size));
    }

    private IEnumerator ScaleDownBoss(Vector3 from, Vector3 to)
    {
        for (; m_scaleTime < m_totalScaleTime; m_scaleTime += Clock.Delta)
        {
            Thing.LocalScale = Maths.Lerp(from, to, m_scaleTime / m_totalScaleTime);
            yield return null;
        }
        // Sets the exact end size, which the loop stops short of. With a total time of 0 the loop
        // is skipped and nothing is divided by it.
        Thing.LocalScale = to;
    }
}
