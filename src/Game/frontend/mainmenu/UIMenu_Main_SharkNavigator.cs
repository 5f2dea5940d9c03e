/// <summary>
/// The strip of small sharks below the menu: one place for each shark of the row, and a frame around the one in the middle. Places
/// can be clicked, and the frame dragged along.
/// </summary>
public partial class UIMenu_Main_SharkNavigator : Component
{
    /// <summary>One place of the strip.</summary>
    public sealed class SharkSlot
    {
        public Area m_slot = null!;
        public Image m_lock = null!, m_owned = null!, m_glow = null!;
        public int m_index;
        public UIColorFX m_colorFX = null!;
    }

    private static readonly Colour secret = Colour.Hex("16284A");

    private const string Icons = "Textures/SharkIcons/IC_ingame_shark_";

    [Stored] public Thing? m_bluePrefab, m_toxicPrefab, m_blueAnchor, m_toxicAnchor;
    [Stored] public Sprite? m_blurredShark;
    [Stored] public Area? m_selector;
    [Stored] public Tween? m_selectorTween;
    [Stored] public float m_baseTweenDuration = 0.5f;
    [Stored] public Image? m_selectorIcon, m_sharkDiscountImage;
    [Stored] public Thing? m_sharkDiscountView;
    [Stored] public Colour m_evolvedColor = Colour.White, m_normalColor = Colour.White;

    private SharkSlot[] m_sharkSlots = [];
    private SharkStats m_sharkStats = null!;
    private int m_currentIndex = -1, m_sharkDiscountIndex = -1;
    private bool m_isInBasicShark = true, m_isDragging, m_IsVaderEdulving, m_shouldCreateSharkSlots = true;
    private SharkDiscountsManager.SharkDiscount? m_discount;
    private SharkStats.Stats? m_sharkDiscountStats;
    private readonly List<int> m_evolvedIndexes = [];

    // How far the frame can be dragged: in the group of the selected shark, and in each of the two.
    private float m_minSelectorOffset, m_maxSelectorOffset;
    private float m_minSelectorOffsetNormalShark, m_maxSelectorOffsetNormalShark, m_minSelectorOffsetLabShark, m_maxSelectorOffsetLabShark;

    private static SharksCarouselManager? Row() => SharksCarouselManager.Instance;

    public IReadOnlyList<SharkSlot> Slots => m_sharkSlots;
    public int CurrentIndex => m_currentIndex;

    protected override void Wake()
    {
        m_sharkStats = Deza._Instance._SharkStats;
        CreateOnce();
    }

    protected override void FirstFrame() => StartZELK(m_sharkStats.maxSelectableBasicShark);

    // ---- the places

    private void CreateOnce()
    {
        if (!m_shouldCreateSharkSlots || Row() is not { SharksAreLoaded: true }) return;
        CreateSharkSlots();
        m_shouldCreateSharkSlots = false;
    }

    public void CreateSharkSlots()
    {
        if (Row() is not { } row) return;
        m_sharkSlots = new SharkSlot[row.GetSharksCount()];
        for (var i = 0; i < m_sharkSlots.Length; i++) m_sharkSlots[i] = CreateSlot(i, row.GetSharkType(i));
    }

    private SharkSlot CreateSlot(int index, SharkType shark)
    {
        var isLab = SharkStats.IsNoveltyShark(shark);
        var thing = Templates.Make(isLab ? m_toxicPrefab! : m_bluePrefab!, under: isLab ? m_toxicAnchor : m_blueAnchor);
        thing.Name = "Slot_" + index;
        thing.LocalScale = Vector3.One;
        T Part<T>(string name) where T : class => thing.FindBelow(name)!.Get<T>()!;
        var slot = new SharkSlot
        {
            m_index = index, m_slot = Part<Area>("Image"), m_lock = Part<Image>("IcLock"), m_owned = Part<Image>("IcDone"),
            m_colorFX = Part<UIColorFX>("IcDone"), m_glow = Part<Image>("Glow"),
        };
        slot.m_glow.Thing.On = false;
        slot.m_owned.Sprite = IconOf(shark);
        ShowLock(slot, IsLocked(shark));
        thing.GetBelow<Button>(withInactive: true)!.Clicked += () => OnSlot_Clicked(slot);
        return slot;
    }

    public static Sprite? IconOf(SharkType shark) => Sprites.Get(Icons + shark);

    /// <summary>Icon and picture of a secret shark keep the secret.</summary>
    public static Colour ColourOf(SharkStats.Stats stats) => stats.IsSecret ? secret : Colour.White;

    /// <summary>Puts this shark into the frame.</summary>
    public void ShowIcon(SharkType shark)
    {
        if (!m_selectorIcon.Alive()) return;
        m_selectorIcon.Sprite = IconOf(shark);
        m_selectorIcon.Colour = m_sharkStats.GetStats(shark) is { } stats ? ColourOf(stats) : Colour.White;
    }

    private bool IsLocked(SharkType shark)
    {
        var progress = m_sharkStats.GetStats(shark)!.progress;
        return progress.buyLocked && !(SharkStats.IsNoveltyShark(shark) && !progress.playLocked);
    }

    private static void ShowLock(SharkSlot slot, bool isLocked) => (slot.m_lock.On, slot.m_owned.On) = (isLocked, !isLocked);

    /// <summary>After a change of the row. The shark in the middle stays there, whoever came in before it.</summary>
    public void recreateSlots()
    {
        if (m_sharkSlots.Length == 0 || Row() is not { } row) return;
        row.SetShark(row.ActiveShark);
        m_currentIndex = row.ActiveSharkIndex;
        foreach (var anchor in (Thing?[])[m_blueAnchor, m_toxicAnchor])
        {
            for (var i = anchor!.Children.Count - 1; i >= 0; i--) anchor.Children[i].RemoveNow();
        }
        CreateSharkSlots();
        StartZELK(m_sharkStats.maxSelectableBasicShark);
    }

    /// <summary>Puts the frame on the right shark, and finds out how far it can be dragged.</summary>
    public void StartZELK(SharkType lastBasicShark)
    {
        CreateOnce();
        if (Row() is not { } row || m_sharkSlots.Length == 0) return;
        LayOut();
        if (m_currentIndex < 0 || m_currentIndex >= m_sharkSlots.Length)
        {
            var current = m_sharkStats.CurrentStats;
            m_currentIndex = Math.Max(0, row.GetSharkIndex(current.IsEvolved ? current.evolvedSharkType : current.sharkType));
        }
        var shark = row.GetSharkType(m_currentIndex);
        ShowIcon(shark);
        PutSelectorOn(m_currentIndex);
        FindRanges(row.GetSharkIndex(lastBasicShark), row.GetBasicSharksCount());
        // The first shark may wear its mark already.
        if (!m_evolvedIndexes.Contains(0)) m_normalColor = m_sharkSlots[0].m_slot.Get<Image>()!.Colour;
        CheckDiscount();
        CheckEvolution();
        SetSharkBarType(shark);
    }

    private void LayOut()
    {
        foreach (var anchor in (Thing?[])[m_blueAnchor, m_toxicAnchor]) if (anchor.Alive()) anchor.Get<Arrangement>()?.LayOut();
    }

    private float PlaceOf(int index) => Thing.PointToLocal(m_sharkSlots[index].m_slot.Thing.Position).X;

    private void FindRanges(int lastBasic, int basicCount)
    {
        if (lastBasic < 0) lastBasic = basicCount - 1;
        var normal = lastBasic >= 0 ? (PlaceOf(0), PlaceOf(lastBasic)) : default;
        (m_minSelectorOffsetNormalShark, m_maxSelectorOffsetNormalShark) = normal;
        // Whoever stands there: the last shark of the laboratory ends the strip.
        (m_minSelectorOffsetLabShark, m_maxSelectorOffsetLabShark) =
            basicCount < m_sharkSlots.Length ? (PlaceOf(basicCount), PlaceOf(m_sharkSlots.Length - 1)) : normal;
    }

    private void PutSelectorOn(int index)
    {
        if (m_selector.Alive() && index >= 0 && index < m_sharkSlots.Length)
            m_selector.Thing.Position = m_sharkSlots[index].m_slot.Thing.Position;
    }
}
