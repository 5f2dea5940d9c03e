using AttachType = Accessory.AttachType;

/// <summary>Putting on and taking off. The model follows by itself.</summary>
public partial class UIMenu_Main_SharkEquip
{
    private void Dress() { if (m_currentMenuShark.Alive()) m_currentMenuShark.AttachAccessories(null, null); }

    public void OnButton_Equip(MenuEdit_ItemView view)
    {
        if (view.m_shopItem is not { } item || m_inventoryManager.TheInventory.FindItemByName(item.id) is not { } owned) return;
        if (IsTouchBlocked()) return;
        if (item.IsEquipable || item.attachType is AttachType.primaryBaby or AttachType.secondaryBaby || item.itemtype == ItemType.BabyShark)
        {
            var putsOn = !m_inventoryManager.IsEquipped(m_currentShark, item.id);
            m_inventoryManager.SetEquipped(m_currentShark, item.id, putsOn);
            if (item.IsSwitchable) owned.isEnabled = putsOn;
            RefreshRemoveAllButton();
        }
        else if (item.IsSwitchable)
        {
            owned.isEnabled = !owned.isEnabled;
            m_inventoryManager.SetShopItemInteractionDescriptionRead(item.id, true);
        }
        Deza.SaveGame();
        UpdateItemsBar(item);
    }

    public void OnButton_UnequipAll()
    {
        if (IsTouchBlocked()) return;
        PopupManager.Instance.showMessage("TID_UNEQUIPALL_TITLE", "TID_UNEQUIPALL_DESC", "FE_POPUP_CONFIRM", action =>
        {
            if (action == UIPopup.ECloseAction.AcceptButton && this.Alive()) TakeOffAll();
        }, alwaysShowCloseButton: true);
        ZELKAnalytics.ReportUIButtonClick(ZELKAnalytics.EUIButton.itemsshop_unequipall);
    }

    private void TakeOffAll()
    {
        foreach (var item in m_inventoryManager.GetEquippedItems(m_currentShark))
        {
            m_inventoryManager.SetEquipped(m_currentShark, item.name, false);
            if (item.m_shopItem is { IsSwitchable: true }) item.isEnabled = false;
        }
        Deza.SaveGame();
        UpdateItemsBar(null);
        m_removeAllButton.On = false;
        // The button that was selected has gone.
        OnJoypadCaptured();
    }
}
