/// <summary>
/// The row of sharks behind the menu: one in every place, 30 units apart, and a camera that slides along them. First stand the
/// sharks that grow, then those of the laboratory.
/// </summary>
public partial class SharksCarouselManager : Component
{
    public const float SHARKS_OFFSET = 30;

    private static SharksCarouselManager? instance;

    /// <summary>A scroll has ended, or the player has let go of the selector.</summary>
    public event Action? OnScrollFinished;

    /// <summary>A swipe or an arrow has begun a scroll to this place.</summary>
    public event Action<int>? OnStartScroll;

    /// <summary>The shark in the middle is about to leave: what belongs to it goes away.</summary>
    public event Action? OnHideMenuButtons;

    /// <summary>By shark: where it stands beside its place, and the camera's height and distance in front of it.</summary>
    private const string OnResults = "the row on the results only lends a model";

    [Stored] public SharkPositionLookup m_mainMenuSharkPos = new(), m_mainMenuCameraPos = new();

    [Stored, Optional(OnResults)] public Thing? m_sharksCam;
    [Stored, Optional(OnResults)] public Tween? m_sharksCamTween;
    [Stored, Optional(OnResults)] public ParticleView? m_buyParticle, m_unlockParticle;

    private readonly List<Menu_Shark> m_sharkInstances = [], disableSharks = [];
    private readonly List<SharkType> m_listedSharks = [], m_basicSharks = [], m_labSharks = [];
    private float m_originalTweenDuration = 0.35f;
    private bool m_camIsZooming, m_isScrolling;

    [NeverGone] public static SharksCarouselManager? Instance => instance.OrNone();

    /// <summary>Swipes count.</summary>
    public bool SharkDragEnabled { get; set; }

    /// <summary>The shark in the middle, and its place; -1 when it does not stand here.</summary>
    public SharkType ActiveShark { get; set; } = SharkType.reef;
    public int ActiveSharkIndex { get; set; }

    public bool SharksAreLoaded { get; private set; }

    private static SharkStats Sharks => Deza._Instance._SharkStats;

    protected override void Wake()
    {
        instance = this;
        if (m_sharksCamTween.Alive()) m_originalTweenDuration = m_sharksCamTween.m_tweenDuration;
    }

    protected override void FirstFrame()
    {
        // The menu may have chosen one already.
        if (!SharksAreLoaded) ActiveShark = Sharks.currentShark;
        TakeTouchControls();
    }

    // ---- who stands where

    public SharkType GetSharkType(int index) => index >= 0 && index < m_listedSharks.Count ? m_listedSharks[index]
        : SharkType.none;
    public int GetSharkIndex(SharkType shark) => m_listedSharks.IndexOf(shark);
    public int GetBasicSharkIndex(SharkType shark) => m_basicSharks.IndexOf(shark);
    public int GetSharksCount() => m_listedSharks.Count;
    public int GetBasicSharksCount() => m_basicSharks.Count;
    public int GetLabSharksCount() => m_labSharks.Count;
    public bool IsScrolling => m_isScrolling;
    public bool CamIsZooming() => m_camIsZooming;

    public Menu_Shark? GetMenuShark(SharkType shark) => GetSharkIndex(shark) is var i and >= 0 ? m_sharkInstances[i].OrNone()
        : null;

    /// <summary>A place is far enough from the camera for its shark to wait with what it does.</summary>
    public bool IsOutOfView(Menu_Shark shark) => m_sharksCam.Alive() && shark.Thing.Parent == Thing
        && MathF.Abs(m_sharksCam.Position.X - shark.Thing.Position.X) > SHARKS_OFFSET * 1.5f;

    /// <summary>Shows or hides all sharks but one.</summary>
    public void ActivateSharks(SharkType except, bool value)
    {
        foreach (var shark in m_sharkInstances)
        {
            if (!shark.Alive() || except is not (SharkType.none or SharkType.box) && shark.m_sharkType == except) continue;
            shark.Thing.On = value;
        }
    }

    public void RefreshSizeAndSiluetteValues() { foreach (var shark in m_sharkInstances) shark.RefreshSizeAndSiluetteValues(); }

    // ---- celebrations

    public void PlaySharkBought(SharkType shark)
    {
        if (!m_buyParticle.Alive() || !m_sharksCam.Alive()) return;
        m_buyParticle.Thing.Teleport(m_sharksCam.Position + new Vector3(0, 0, 2));
        m_buyParticle.PlayAll();
    }

    public void PlaySharkUnlocked(SharkType shark)
    {
        if (!m_unlockParticle.Alive() || GetMenuShark(shark) is not { } model) return;
        m_unlockParticle.Thing.LocalPosition = model.Thing.Position;
        m_unlockParticle.Thing.MarkTeleported();
        m_unlockParticle.PlayAll();
    }
}
