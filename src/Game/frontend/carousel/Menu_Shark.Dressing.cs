/*
 * Dresses the shark's model through its AttachPointController. Every change of clothes ends in
 * AttachAccessoriesZELK, which takes off what mAttachedItems lists, puts on the new items and
 * notes the shared sync number; Frame dresses the model again when that number has moved on. For a
 * match, ids are first turned into items. The flak jacket and the vacuum cleaner are spawned
 * outside that list, so undressing does not go through them.
 */
using AttachType = Accessory.AttachType;

/// <summary>What the model wears.</summary>
public sealed partial class Menu_Shark
{
    private const string FlakJacket = "Flak Jacket", Vacuum = "REZ Vacuum";

    /// <summary>Lists of others come over the net.</summary>
    private const int MostItemsOfOthers = 20;

    private const float SecondsOfVortex = 0.1f;

    /// <summary>
    /// Kept so that a second dressing finds it alive and does not spawn another.
    /// </summary>
    private Accessory? flakJacket;

    private static ShopManager Shop => Deza._Instance._ShopManager;
    private static InventoryManager Owned => Deza._Instance._InventoryManager;

    public void AttachAccessories(Inventory.Item[]? equipments, QZM.IntVoid? getBabySlot) =>
        AttachAccessoriesZELK(equipments, getBabySlot);

    /// <summary>Dresses it anew. Without a list it wears what the player gave this shark, with babies in the order of its squad.</summary>
    public void AttachAccessoriesZELK(Inventory.Item[]? equipments, QZM.IntVoid? getBabySlot)
    {
        if (!m_attachController.Alive()) return;
        TakeOffAll(m_attachController);
        var hasTried = false;
        // The |= calls PutOn for every item; a short-circuiting || would stop dressing after the
        // first success.
        foreach (var item in equipments ?? Owned.GetEquippedItems(m_sharkType))
            hasTried |= PutOn(m_attachController, item, getBabySlot);
        if (equipments == null) PutOnFlakJacket(m_attachController);
        if (hasTried) OnAccessoriesAttached?.Invoke();
        // Without this Frame would see a difference and dress the model again in every frame.
        mEquippingItemsSync = InventoryManager.mEquippingItemsSync;
    }

    private void TakeOffAll(AttachPointController places)
    {
        foreach (var item in mAttachedItems)
        {
            // The record is there because PutOn lists no item without one.
            var place = ShopManager.GetAccessoryAttachType(item.m_shopItem!);
            // Babies share one attach type, so the name has to tell which of them goes.
            if (place == AttachType.secondaryBaby) places.RemoveSecondaryBaby(item.name);
            else places.RemoveAttachment(place);
        }
        mAttachedItems.Clear();
    }

    /// <summary>
    /// False means that nothing was tried. True also covers a spawn that gave nothing, so listeners
    /// are told of the attempt; only what is really there gets listed for taking off.
    /// </summary>
    private bool PutOn(AttachPointController places, Inventory.Item item, QZM.IntVoid? getBabySlot)
    {
        if (item.m_shopItem is not { } record || ShopManager.GetAccessoryPrefab(record) is not { } template) return false;
        template.m_shopItemId = record.id;
        Accessory? worn;
        if (template.m_attachType == AttachType.secondaryBaby)
        {
            // The callback is asked for babies only, so other items use up no slot.
            worn = places.EquipSecondaryBaby(m_sharkType, template, getBabySlot?.Invoke() ?? PlaceInSquad(record.id));
        }
        else
        {
            // An item with an exclusive shark fits that one and the one in the second field; with
            // none in the first, the second is not looked at.
            var isForOthers = record.sharkExclusivityID != SharkType.none && record.sharkExclusivityID != m_sharkType
                && record.vaderEdulvedExclusiveID != m_sharkType;
            // On a clean-up dive babies still come along, as they never reach this check.
            if (isForOthers || REZManager.Instance.mIsREZRun) return false;
            worn = places.SpawnAttachment(m_sharkType, template);
        }
        if (!worn.Alive()) return true;
        // SetSharkSiluette finds the colours of an editable skin by this id.
        worn.m_shopItemId = record.id;
        if (!mAttachedItems.Contains(item)) mAttachedItems.Add(item);
        return true;
    }

    /// <summary>
    /// Gives -1 when there are no squads or the shark has no index within them.
    /// </summary>
    private int PlaceInSquad(string id)
    {
        var shark = SharkStats.GetBasicIndex(m_sharkType);
        return InventoryManager.sharkSquadOrder is { } squads && shark >= 0 && shark < squads.Length ? squads[shark].IndexOf(id)
            : -1;
    }

    /// <summary>It is carried, not worn: it stays on through every change of clothes.</summary>
    private void PutOnFlakJacket(AttachPointController places)
    {
        // The comparison goes by the order of the enum: a shark placed after robo gets no jacket.
        if (flakJacket.Alive() || REZManager.Instance.mIsREZRun || m_sharkType > SharkType.robo || m_stats.progress.playLocked
            || Owned.GetItemQuantity(FlakJacket) < 1) return;
        if (Shop.GetItemFromName(FlakJacket) is { } record)
            flakJacket = places.SpawnAttachment(m_sharkType, ShopManager.GetAccessoryPrefab(record));
    }

    // ---- the sharks of a match

    public int CalculatePvpBabySharkSlot() => pvpBabySharkSlot++;

    /// <summary>It wears what the match says. The player may have bought his own one a flak jacket since.</summary>
    public void AttachAccessoriesPVP(SharkType sharkType, string[] equipments, bool isOwn = false)
    {
        // Init works only once, so the later call in FirstFrame does not put the player's own
        // clothes over these.
        init(enableAttachaccessories: false);
        var items = new List<Inventory.Item>();
        // The limit counts entries, not finds: empty or unknown ids among the first twenty use up
        // their places.
        foreach (var id in equipments.AsSpan(0, Math.Min(equipments.Length, MostItemsOfOthers)))
        {
            if (string.IsNullOrEmpty(id) || Shop.GetItemFromName(id) is not { } record) continue;
            items.Add(new Inventory.Item { name = id, m_shopItem = record, quantity = 1, itemType = record.itemtype });
        }
        // Even an empty list is passed as a list; null would bring in the player's own equipment.
        // Babies get slots counting up, not their place in the squad.
        AttachAccessoriesZELK([.. items], CalculatePvpBabySharkSlot);
        if (isOwn && m_attachController.Alive() && !items.Exists(static item => item.name == FlakJacket)) PutOnFlakJacket(m_attachController);
    }

    // ---- the vacuum cleaner

    public void AttachREZVacuum()
    {
        if (!m_attachController.Alive()) return;
        if (Shop.GetItemFromName(Vacuum) is { } record
            && m_attachController.SpawnAttachment(m_sharkType, ShopManager.GetAccessoryPrefab(record))?.Get<VortexVudivuzed>() is { } vortex)
        {
            StartRoutine(DisableVacuum(vortex));
        }
        mEquippingItemsSync = InventoryManager.mEquippingItemsSync;
    }

    /// <summary>The model only wears it. The vortex has to have started before it can be stopped.</summary>
    public static IEnumerator DisableVacuum(VortexVudivuzed v)
    {
        yield return Wait.Seconds(SecondsOfVortex);
        // The model may have been removed during the wait.
        if (!v.Alive()) yield break;
        v.m_alwaysEnabled = false;
        v.OnPlayerDead();
    }
}
