/// <summary>
/// A funnel that sucks in what swims ahead. A worn one charges, and works for a while after a fresh press of the boost; a shark's own
/// is switched by its bite. Who is caught asks it where to go.
/// </summary>
public partial class Vortex : Component
{
    public enum State { none = 0, off = 1, fadingIn = 2, on = 3, fadingOut = 4 }

    private const float m_suctionFOV = 80, m_baseRingHeight = 3.4f, m_ringHeightScaler = 1 / m_baseRingHeight;
    private const int m_numLightSections = 5, m_numBubbles = 10;

    /// <summary>The spiral on which prey comes in: its length, its degrees a second, and its width for each unit of length.</summary>
    private const float SpiralLength = 10, SpiralSpin = 400, SpiralWidth = 0.5f;

    /// <summary>Has the children "SizePoint" (the end of its reach), "SplinePoint0" to "2" (its outline), the main part and the rings.</summary>
    [Stored] public Thing m_effectPrefab = null!;
    [Stored, Optional("the void mouth has no bubbles")] public Thing? m_bubblePrefab;
    [Stored] public float m_spinRateMain = 500, m_spinRateRings = 123.4f;
    [Stored] public string m_mainBitName = "MainBit";
    [Stored] public string[] m_ringNames = [];
    [Stored] public float m_chargeUpTime = 10, m_activeTime = 5, m_flashRate = 6, m_outerRingExtraScale = 1.3f;
    [Stored] public int m_numLights = 8;
    [Stored] public bool m_activatedByShark, m_isVoidMouth;
    [Stored, Optional("then the effect hangs on the vortex itself")] public Thing? m_vortexParent;
    [Stored] public int m_layerToCheck = GameLogic.layerBitsEdible;

    protected State m_state;
    protected bool m_ready, m_activated, m_dead;

    private readonly List<Collider> inCone = [];
    private Thing? m_effectRootTrans, m_transMainBit, m_suckPoint, m_transSizePoint;
    private Thing[] m_transRings = [];
    [Varies("they show the charge")] private Thing?[] m_lightObjects = [];
    private Vector3 m_splinePoint0, m_splinePoint1, m_splinePoint2;
    private List<View> m_renderers = [];
    private float[] m_ringRot = [], m_ringPosPhase = [];
    private Vector3[] m_ringOffset = [];
    private float m_mainRot, m_fadeAlpha, m_chargeLevel, m_activeTimer, m_flashTimer;
    private float m_suctionMinDot = 0.7f, m_chargeUpRate = 1;
    private int m_lightLevel = -1;
    private bool m_shopDemo, m_pressReady, m_controlPressed;
    private SoundSource? m_audioReady, m_audioActivated;

    public bool controlPressed { set => m_controlPressed = value; }
    public bool suctionEnabled => m_state is State.fadingIn or State.on;
    public bool suctionFullyEnabled => m_state == State.on;
    public Thing suckPoint => m_suckPoint.OrNone() ?? Thing;
    public float fadeAlpha => m_fadeAlpha;

    /// <summary>A press of the boost has set it off, and its time is not over.</summary>
    public virtual bool IsSpending => m_activated;

    protected override void FirstFrame()
    {
        var effect = Powers.SpawnEffect(m_effectPrefab, Thing, m_vortexParent);
        TakeEffect(effect);
        TakeRings(effect);
        FindLights();
        if (!m_shopDemo && !App.LowOrMediumDevice && m_bubblePrefab.Alive())
        {
            for (var i = 0; i < m_numBubbles; i++) Templates.Make(m_bubblePrefab, under: effect);
        }
        EnableRenderers(false);
        m_chargeUpRate = 1 / m_chargeUpTime;
        if (Thing.GetAll<SoundSource>() is [var first, var second, ..]) (m_audioReady, m_audioActivated) = (first, second);
    }

    protected void TakeEffect(Thing effect)
    {
        Vector3 Outline(string point) => effect.Child(point)!.LocalPosition;
        m_effectRootTrans = effect;
        m_transSizePoint = effect.Child("SizePoint");
        m_suckPoint = Thing.FindBelow("SuckPoint");
        m_splinePoint0 = Outline("SplinePoint0");
        m_splinePoint1 = Outline("SplinePoint1");
        m_splinePoint2 = Outline("SplinePoint2");
        m_state = State.off;
        m_suctionMinDot = MathF.Cos(m_suctionFOV / 2 * Maths.ToRadians);
        m_shopDemo = AttachPointController.IsInMenu || !App.gameLogic.Alive();
    }

    protected override void Frame()
    {
        UpdateControl();
        UpdateChargeLevel();
        UpdateVisualEffect();
        UpdateSuctionEffect();
    }

    protected override void AfterFrame() => UpdateEffectRotation();

    // ---- on and off

    public virtual void RequestEnable()
    {
        if (m_activatedByShark) (m_state, m_fadeAlpha) = (State.on, 1);
        else if (!suctionEnabled) m_state = State.fadingIn;
        EnableRenderers(true);
        SetEffectAlpha(m_fadeAlpha);
    }

    public virtual void RequestDisable()
    {
        if (!m_activatedByShark)
        {
            if (suctionEnabled) m_state = State.fadingOut;
            return;
        }
        m_state = State.off;
        EnableRenderers(false);
    }

    public virtual void OnPlayerDead()
    {
        m_audioReady.OrNone()?.Stop();
        m_audioActivated.OrNone()?.Stop();
        m_chargeLevel = 0;
        m_ready = m_activated = false;
        m_dead = true;
        SetLights(0);
        RequestDisable();
    }

    public void OnPlayerCameBackToLife() => m_dead = false;

    /// <summary>A boost that was held while it charged does not fire it.</summary>
    private void UpdateControl()
    {
        if (m_shopDemo) EnableRenderers(false);
        if (m_shopDemo || !m_ready || m_dead || m_activatedByShark) return;
        if (m_controlPressed && m_pressReady)
        {
            m_activated = true;
            RequestEnable();
            m_audioReady.OrNone()?.Stop();
            App.soundPlayer.PlaySoundEffectFromSource(Sfx.sfx_VortexActive, m_audioActivated);
        }
        m_pressReady = !m_controlPressed;
    }

    // ---- suction

    protected void UpdateSuctionEffect()
    {
        if (!suctionEnabled || m_shopDemo || m_dead || !m_transSizePoint.Alive()) return;
        Powers.OverlapCone(Thing.Position, m_transSizePoint.Position, m_suctionMinDot, inCone, m_layerToCheck);
        foreach (var collider in inCone)
        {
            if (Util.GetRootPrefab(collider.Thing).Get<Edible>() is not { } edible) continue;
            if (m_layerToCheck != GameLogic.layerBitGarbage && !edible.CanBeBitten()) continue;
            if (edible.CanBeVortexStunned()) edible.OnVortexStun(m_isVoidMouth);
        }
    }

    /// <summary>Where something that is sucked in belongs after so many seconds.</summary>
    public Vector3 GetSuctionPos(float time, float randomiser, float radiusScale, float timeScale)
    {
        var (sin, cos) = MathF.SinCos((time * SpiralSpin + randomiser * 360) % 360 * Maths.ToRadians);
        var distance = SpiralLength * (1 - Maths.Clamp01(time / timeScale));
        var radius = radiusScale * SpiralWidth * distance;
        return suckPoint.PointToWorld(new Vector3(distance, radius * sin, radius * cos));
    }

    /// <summary>Sends a body towards that place, more slowly on the last unit.</summary>
    public void MoveObjectToSuctionPos(Body body, float moveSpeed, float time, float randomiser, float radiusScale, float timeScale)
    {
        var way = GetSuctionPos(time, randomiser, radiusScale, timeScale) - body.Thing.Position;
        (body.Velocity, body.AngularVelocity) = (way.Unit() * moveSpeed * MathF.Min(way.Length(), 1), Vector3.Zero);
    }
}
