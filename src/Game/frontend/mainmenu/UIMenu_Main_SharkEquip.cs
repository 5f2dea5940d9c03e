/// <summary>The panel on which a shark is dressed. It is not open yet; it knows what the menu asks of it.</summary>
public partial class UIMenu_Main_SharkEquip : Component
{
    public bool IsEditingColours => false;

    /// <summary>Things in the shop that the player has not seen for this shark. The shop is put in order for it.</summary>
    public int GetItemsNewCount(SharkType shark) => 0;

    public void OpenEquipPanel(SharkType shark) => Thing.On = true;
    public void CloseEquipPanel() => Thing.On = false;
    public void OnButton_CloseEquipPanel()
    {
        if (MenuManager.Instance.GetCurrentMenu is UIMenu_Main menu && menu.Alive()) menu.OnTryCloseEquipPanel();
    }

    public void OnButton_CancelEditedColors() { }
    public void RebuildShopItems() { }
    public void RefreshRemoveAllButton() { }
}
