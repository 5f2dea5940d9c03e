using AttachType = Accessory.AttachType;

/// <summary>Puts what a shark wears in its places: in a run, and on the models of the menus.</summary>
public sealed partial class AttachPointController : Component
{
    private const string Vacuum = "REZ Vacuum";

    /// <summary>Names of the model's points, in the order of the places.</summary>
    private static readonly string[] pointNames =
        ["HatPoint", "GlassesPoint", "NeckPoint", "DorsalFinPoint", "BodyPoint", "FacePoint", "BellyPoint", "Body2Point",
            "SecondaryBabyPoint"];

    /// <summary>Skins may be put on this model.</summary>
    [Stored] public bool m_ApplySkins = true;

    private readonly Dictionary<AttachType, Thing> m_attachedAccessories = new();
    private readonly List<View> m_skinDecoRenderer = [];
    private Material[]? ownSkin;
    private Mesh? ownBody;

    internal static bool IsInMenu => Deza._Instance.Alive()
        && Deza._FlowManager.State is FlowManager.EState.InFrontEnd or FlowManager.EState.ResultsScreen;

    /// <summary>
    /// The shark that uses what it wears; none where things are only shown. The results show them while the shark of the run
    /// still lies in the sea.
    /// </summary>
    internal static ZELK.Player? Wearer => IsInMenu ? null : GameLogic.player;

    /// <summary>Where things of this kind are worn, or none.</summary>
    public Thing? GetAttachPoint(AttachType place)
    {
        var key = (int)KeyOf(place);
        return key >= 0 && key < pointNames.Length ? Thing.FindBelow(pointNames[key]) : null;
    }

    /// <summary>Both kinds of babies share a place.</summary>
    private static AttachType KeyOf(AttachType place) => place == AttachType.primaryBaby ? AttachType.secondaryBaby : place;

    /// <summary>Dresses the shark of a run. On a clean-up dive it wears nothing but the vacuum cleaner.</summary>
    public void AttachAccessories(SharkType sharkType)
    {
        if (REZManager.Instance.mIsREZRun)
        {
            var item = Deza._Instance._ShopManager.GetItemFromName(Vacuum);
            if (item != null) SpawnAttachment(sharkType, ShopManager.GetAccessoryPrefab(item));
            return;
        }
        if (App.inventoryManager is not { } owned) return;
        foreach (var template in owned.GetInGameAccessoryRefs()) SpawnAttachment(sharkType, template);
    }

    public void SpawnAttachment(SharkType sharkType, Thing template) => SpawnAttachment(sharkType, template.Get<Accessory>());

    public Accessory? SpawnAttachment(SharkType sharkType, Accessory? template)
    {
        if (!template.Alive() || template.m_isFlakJacket && sharkType >= SharkType.horror) return null;
        if (template.m_attachType == AttachType.skin) return m_ApplySkins ? PutOnSkin(template) : null;
        if (GetAttachPoint(template.m_attachType).OrNone() is not { } point) return null;
        if (template.GetTransformData(sharkType) is not { } sits) return null;
        var item = Copy(template, point);
        item.Thing.LocalPosition = sits.m_pos;
        if (KeyOf(item.m_attachType) == AttachType.secondaryBaby) PutAtBabyPivot(item.Thing, sharkType);
        item.Thing.LocalRotation = Maths.FromAngles(sits.m_rot);
        item.Thing.LocalScale = new Vector3(sits.m_scale);
        if (IsInMenu) Exhibit(item);
        return item;
    }

    private static void PutAtBabyPivot(Thing baby, SharkType sharkType)
    {
        var place = baby.LocalPosition + Deza._Instance._SharkStats.GetStats(sharkType)!.m_babySharkPivot;
        baby.LocalPosition = IsInMenu ? place : place.XY0();
    }

    private void Exhibit(Accessory item)
    {
        if (!item.m_isFlakJacket) RegisterAccessory(item);
        PutPartsOnSharksLayer(item.Thing);
        if (item.m_attachType == AttachType.primaryBaby) LifeOf(item.Thing).ForEach(static part => part.RemoveNow());
    }

    private static void PutPartsOnSharksLayer(Thing item)
    {
        foreach (var part in item.Children) part.SetLayerBelow(GameLayers.Player);
    }

    private static Accessory Copy(Accessory template, Thing under)
    {
        var item = Templates.Make(template.Thing, under: under).Get<Accessory>()!;
        item.m_shopItemId = template.m_shopItemId;
        return item;
    }

    public void RegisterAccessory(Accessory accessory) => m_attachedAccessories[KeyOf(accessory.m_attachType)] = accessory.Thing;

    /// <summary>Takes off what is worn in this place, and says which item of the shop it was.</summary>
    public string? RemoveAttachment(AttachType place)
    {
        if (!m_attachedAccessories.TryGetValue(KeyOf(place), out var worn) || !worn.Alive()) return null;
        var id = worn.Get<Accessory>()?.m_shopItemId;
        if (place == AttachType.skin && ownSkin != null && SkinView.OrNone() is { } view) (view.Materials, view.Mesh) = (ownSkin, ownBody);
        if (place == AttachType.skin) m_skinDecoRenderer.Clear();
        worn.RemoveNow();
        return id;
    }

    // ---- skins

    private SkinnedView? SkinView => Thing.GetBelow<SkinnedView>(withInactive: true);

    public Accessory? GetAttachedSkin() =>
        m_attachedAccessories.TryGetValue(AttachType.skin, out var worn) && worn.Alive() ? worn.Get<Accessory>() : null;

    private Accessory PutOnSkin(Accessory template)
    {
        var skin = Copy(template, Thing);
        skin.Thing.LocalPosition = Vector3.Zero;
        RegisterAccessory(skin);
        skin.Get<AttachedChildDecoration>()?.Attach(Thing);
        if (SkinView.OrNone() is not { } view || skin.m_skinMaterial == null) return skin;
        if (ownSkin == null) (ownSkin, ownBody) = (view.Materials, view.Mesh);
        (view.Materials, view.Mesh) = ([skin.m_skinMaterial = skin.m_skinMaterial.OwnCopy()], ownBody);
        // What a power of the shark paints over its skin goes on this one as well.
        if (ownSkin[0].GetPicture("_NewTex") is { } other) skin.m_skinMaterial.Set("_NewTex", other);
        skin.m_fitSkin?.Invoke(view);
        if (skin.m_editableSkinColor) TakeChosenColours(skin);
        Thing.LocalScale *= skin.m_skinScale;
        return skin;
    }

    private void TakeChosenColours(Accessory skin)
    {
        if (string.IsNullOrEmpty(skin.m_shopItemId)) return;
        m_skinDecoRenderer.AddRange(skin.Thing.GetAllBelow<View>());
        if (!Deza._Instance.Alive()) return;
        if (Deza._Instance._ShopManager.GetItemFromName(skin.m_shopItemId) is not { } item)
        {
            ZELK.ZELKLogger.LogError("ShopIten not found for id: " + skin.m_shopItemId);
            return;
        }
        SetSkinColor("_ColorR", item.SkinColor1);
        SetSkinColor("_ColorG", item.SkinColor2);
        SetSkinColor("_ColorB", item.SkinColor3);
    }

    public void SetSkinColor(string id, Colour color)
    {
        if (SkinView.OrNone() is { } view) view.OwnMaterial.Set(id, color);
        foreach (var decoration in m_skinDecoRenderer) if (decoration.Alive()) decoration.OwnMaterial.Set(id, color);
    }

    public Colour GetSkinColor(string id) => SkinView.OrNone() is { Material: { } skin } ? skin.GetColour(id) : Colour.White;
}
