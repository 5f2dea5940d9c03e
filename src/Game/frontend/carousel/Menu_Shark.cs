/// <summary>
/// The model of one shark in the menus and on the results: as large as the shark is, in the clothes that the player gave it, and as
/// a dark shape while it is a secret.
/// </summary>
public sealed partial class Menu_Shark : Component
{
    private const int SizeOfNoveltyInResults = 8;

    [Stored] public SharkType m_sharkType;

    /// <summary>What grows with the shark, and what skins are put on.</summary>
    [Stored] public Thing? m_model;
    [Stored] public View? m_renderer;

    [Stored] public Material? m_sharkSiluette;
    [Stored, Optional("a body without holes needs none")] public Picture? m_alphaMaskTexture;

    /// <summary>Something was put on.</summary>
    public event Action? OnAccessoriesAttached;

    private readonly List<Inventory.Item> mAttachedItems = [];
    private Material? m_originalMaterial;
    private SharkStats.Stats m_stats = null!;
    private AttachPointController? m_attachController;
    private SecretSharkBrain? m_sharkBrain;
    private int mEquippingItemsSync = -1;
    private SharkType m_attachPointSharkType;
    private int pvpBabySharkSlot;
    private bool inited;

    /// <summary>As it was when the model was made.</summary>
    public bool IsNoveltySharkZELK { get; set; }

    public bool IsNoveltyShark { get => SharkStats.IsNoveltyShark(m_sharkType); set => IsNoveltySharkZELK = value; }

    /// <summary>Shown as it is even if it is a secret: it belongs to somebody else.</summary>
    public bool ingoreSharkSiluette { get; set; }

    private bool IsOutOfView => SharksCarouselManager.Instance is { } row && row.IsOutOfView(this);

    protected override void Wake()
    {
        m_stats = Deza._Instance._SharkStats.GetStats(m_sharkType)!;
        m_attachController = Get<AttachPointController>();
        IsNoveltySharkZELK = SharkStats.IsNoveltyShark(m_sharkType);
    }

    protected override void FirstFrame()
    {
        init(enableAttachaccessories: true);
        if (ingoreSharkSiluette) SetSharkSiluette(false);
    }

    /// <summary>The player's own shark wears what he gave it, or the vacuum cleaner on a clean-up dive.</summary>
    public void init(bool enableAttachaccessories)
    {
        if (inited) return;
        inited = true;
        StartZELK(enableAttachaccessories);
    }

    public void StartZELK(bool enableAttachaccessories)
    {
        m_attachPointSharkType = m_stats.isEvolution ? m_stats.baseSharkType : m_sharkType;
        m_originalMaterial = m_renderer.OrNone()?.Material;
        if (m_stats.isSecretShark) PrepareSilhouette();
        if (enableAttachaccessories && REZManager.Instance.mIsREZRun) AttachREZVacuum();
        // Nobody sees it yet: it dresses when the camera comes.
        if (enableAttachaccessories && !IsOutOfView) AttachAccessoriesZELK(null, null);
        RefreshSizeAndSiluetteValues();
        m_sharkBrain = Get<SecretSharkBrain>();
        ActivateSecretSharkBrain(false);
    }

    private void PrepareSilhouette()
    {
        m_sharkSiluette = m_sharkSiluette?.OwnCopy();
        m_sharkSiluette?.Set("_Diffuse", m_originalMaterial?.GetPicture("_MainTex"));
        if (m_alphaMaskTexture != null) m_sharkSiluette?.Set("_AlphaMaskTex", m_alphaMaskTexture);
    }

    /// <summary>Whoever changes clothes anywhere is seen in them here.</summary>
    protected override void Frame()
    {
        if (mEquippingItemsSync == InventoryManager.mEquippingItemsSync || REZManager.Instance.mIsREZRun || IsOutOfView) return;
        AttachAccessoriesZELK(null, null);
        if (MenuManager.Instance.GetCurrentMenu is UIMenu_Main menu && menu.Alive()) menu.OnTryRefreshRemoveAllButton();
    }

    public void ActivateSecretSharkBrain(bool value) => Enable(m_sharkBrain, value);

    // ---- size

    public void RefreshSizeAndSiluetteValues()
    {
        SetSharkSiluette(m_stats.m_lastVisibility == SecretSharkVisibility.relic && !ingoreSharkSiluette);
        SharkSize(1);
    }

    /// <summary>As large as it is at this size level. Novelty sharks grow in a run alone.</summary>
    public void SharkSize(float value)
    {
        if (!m_model.Alive()) return;
        if (IsNoveltyShark) value = Deza._FlowManager.State == FlowManager.EState.ResultsScreen ? SizeOfNoveltyInResults : 1;
        var metres = Maths.Lerp(m_stats.sizeMetresMin, m_stats.sizeMetresMax, Maths.Clamp01(value / m_stats.maxNumLevels));
        m_model.LocalScale = new Vector3(metres / (m_stats.actualModelSizeMetres > 0 ? m_stats.actualModelSizeMetres : 1));
    }

    // ---- skin

    public Accessory? GetCurrentSkin() => m_attachController.OrNone()?.GetAttachedSkin();

    public void SetSharkSkin(Material? material) { if (m_renderer.Alive() && material != null) m_renderer.Material = material; }
    public void ResetSkin() => SetSharkSkin(m_originalMaterial);

    /// <summary>A dark shape, or what it really wears.</summary>
    public void SetSharkSiluette(bool value)
    {
        if (value) { SetSharkSkin(m_sharkSiluette); return; }
        if (GetCurrentSkin() is not { } skin) { ResetSkin(); return; }
        SetSharkSkin(skin.m_skinMaterial);
        if (Deza._Instance._ShopManager.GetItemFromName(skin.m_shopItemId) is not { m_isEditableSkin: true } item) return;
        m_attachController!.SetSkinColor("_ColorR", item.SkinColor1);
        m_attachController.SetSkinColor("_ColorG", item.SkinColor2);
        m_attachController.SetSkinColor("_ColorB", item.SkinColor3);
    }
}
