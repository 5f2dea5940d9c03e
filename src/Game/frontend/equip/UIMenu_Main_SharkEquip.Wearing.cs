/// <summary>Putting on and taking off. The model follows by itself.</summary>
public partial class UIMenu_Main_SharkEquip
{
    private void Dress() { if (m_currentMenuShark.Alive()) m_currentMenuShark.AttachAccessories(null, null); }

    public void OnButton_Equip(MenuEdit_ItemView view)
    {
        // Tiles without an item, or with one not yet purchased, ignore the press.
        if (view.m_shopItem is not { IsPurchased: true } item || IsTouchBlocked()) return;
        m_inventoryManager.Toggle(m_currentShark, item);
        // Toggling comes first, because the button, the saved game and the tiles all depend on
        // what is worn afterwards.
        RefreshRemoveAllButton();
        Deza.SaveGame();
        UpdateItemsBar(item);
    }

    public void OnButton_UnequipAll()
    {
        if (IsTouchBlocked()) return;
        PopupManager.Instance.showMessage("TID_UNEQUIPALL_TITLE", "TID_UNEQUIPALL_DESC", "FE_POPUP_CONFIRM", action =>
        {
            // The answer comes later, when this menu may already be gone.
            if (action == UIPopup.ECloseAction.AcceptButton && this.Alive()) TakeOffAll();
        }, alwaysShowCloseButton: true);
        ZELKAnalytics.ReportUIButtonClick(ZELKAnalytics.EUIButton.itemsshop_unequipall);
    }

    private void TakeOffAll()
    {
        m_inventoryManager.TakeOffAll(m_currentShark);
        Deza.SaveGame();
        UpdateItemsBar(null);
        // Nothing is worn any more, so the button goes without asking the inventory.
        m_removeAllButton.On = false;
        // The button that was selected has gone.
        OnJoypadCaptured();
    }
}
