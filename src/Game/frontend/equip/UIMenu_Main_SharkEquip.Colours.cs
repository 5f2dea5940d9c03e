/*
 * Runs the palette for editable skins, both owned ones and ones about to be bought.
 * OpenEditColorsPanel sets m_isEditingColors, m_isBuying and m_itemToBuy, and
 * PopulateSkinButtonAs_BuyOrConfirm then puts the skin on and remembers the worn one in
 * m_currentSkinId. Confirming stores the colours of an owned skin or goes on to OnButton_Buy;
 * cancelling resets the colours and brings the former skin back. These steps rely on the fields
 * above, so they return at once while the palette is closed.
 */
using ShopItem = ShopManager.ShopItem;

/// <summary>The palette for a skin whose colours the player chooses. One that is not his yet is lent while he tries.</summary>
public partial class UIMenu_Main_SharkEquip
{
    /// <summary>
    /// Valid only once OpenEditColorsPanel has set m_itemToBuy to a tile that has an item.
    /// </summary>
    private ShopItem EditedSkin => m_itemToBuy!.m_shopItem!;
    private string WornSkinId => m_currentMenuShark.OrNone()?.GetCurrentSkin()?.m_shopItemId ?? "";

    public void OnButton_EditSkinColors(MenuEdit_ItemView view) { if (!IsTouchBlocked()) OpenEditColorsPanel(view); }

    public void OpenEditColorsPanel(MenuEdit_ItemView view)
    {
        if (m_isEditingColors || !m_currentMenuShark.Alive()) return;
        m_isEditingColors = true;
        // Decides the whole session: true lends the skin and shows its price, false edits a skin
        // that is owned. It must be set before the button is filled below.
        m_isBuying = !view.m_shopItem!.IsPurchased;
        m_itemToBuy = view;
        // The hidden strip stands still, so the tile keeps its skin.
        (m_equipPanel.On, m_palettePanel.On) = (false, true);
        PopulateSkinButtonAs_BuyOrConfirm(view);
        m_colorGrid.SetMaterialToChange(m_currentMenuShark.Get<AttachPointController>()!);
        m_menuMain.ButtonPhotoActive(false);
        ButtonSelectedForJoystick = m_colorGrid.m_color1.Thing;
    }

    public void PopulateSkinButtonAs_BuyOrConfirm(MenuEdit_ItemView view)
    {
        var (skin, price) = (view.m_shopItem!, m_buyEditableSkinButton.Child("PriceGems")!);
        m_buyEditableSkinButton.Child("Text")!.On = !m_isBuying;
        price.On = m_isBuying;
        // Read before Dress puts the edited skin on, because cancelling and closing need to know
        // what was worn until then. FinishBuyItem calls this again, and the value is then taken
        // anew.
        m_currentSkinId = WornSkinId;
        if (m_isBuying)
        {
            Write(price.GetBelow<Label>(withInactive: true), Amounts.Of(skin.premiumCurrencyPrice));
            // The skin has to be in the inventory to be found and worn. It is marked as lent right
            // after, together with the item that it displaces.
            m_inventoryManager.AddItemToInventory(skin.id, 1, true, m_currentShark);
            var bag = m_inventoryManager.TheInventory;
            var lent = bag.FindItemByName(skin.id)!;
            (lent.IsLent, lent.WornBefore) = (true, bag.FindItemByName(m_currentSkinId));
            Dress();
        }
        else if (skin.IsPurchased && !m_inventoryManager.IsEquipped(m_currentShark, skin.id))
        {
            m_inventoryManager.SetEquipped(m_currentShark, skin.id, true);
            Dress();
            view.UpdateButton(null);
        }
    }

    private void StoreColours(ShopItem skin)
    {
        skin.SkinColor1 = m_colorGrid.ColorPart1;
        skin.SkinColor2 = m_colorGrid.ColorPart2;
        skin.SkinColor3 = m_colorGrid.ColorPart3;
    }

    public void OnButton_ConfirmEditedColors()
    {
        if (!m_isEditingColors) return;
        // The palette stays open while the purchase window asks, and the skin stays lent until the
        // answer. An owned skin has nothing to pay, so its colours are stored and the palette
        // closes.
        if (m_isBuying) OnButton_Buy(m_itemToBuy!);
        else
        {
            StoreColours(EditedSkin);
            if (m_itemToBuy!.WasNew) NoLongerNew(EditedSkin);
            CloseEditColorsPanel();
            Deza.SaveGame();
        }
        // Goes on only if the skin remembered at the start is no longer the worn one; it is then
        // taken off, so that two skins are not equipped together.
        if (m_currentSkinId == "" || m_currentSkinId == WornSkinId) return;
        m_inventoryManager.SetEquipped(m_currentShark, m_currentSkinId, false);
        Dress();
        // Dressing brings the stored colours back, and the player has not decided yet.
        if (m_isEditingColors) m_colorGrid.ApplyColors();
        UpdateItemsBar(null);
    }

    public void OnButton_CancelEditedColors()
    {
        if (!m_isEditingColors) return;
        if (m_colorGrid.Thing.IsActive) m_colorGrid.ResetColors();
        // Closing takes a lent skin out of the inventory first. The lines below then settle what
        // is worn, and Dress shows the result.
        CloseEditColorsPanel();
        // Who wore no skin before wears none now.
        if (m_currentSkinId != "") m_inventoryManager.SetEquipped(m_currentShark, m_currentSkinId, true);
        else if (EditedSkin.IsPurchased) m_inventoryManager.SetEquipped(m_currentShark, EditedSkin.id, false);
        Dress();
        if (m_itemToBuy!.WasNew) NoLongerNew(EditedSkin);
        UpdateItemsBar(null);
    }

    /// <summary>The one place where a lent skin is taken back.</summary>
    public void CloseEditColorsPanel()
    {
        // A second call does nothing, so one lent skin cannot be taken back twice.
        if (!m_isEditingColors) return;
        m_isEditingColors = m_palettePanel.On = false;
        m_equipPanel.On = true;
        if (m_isBuying)
        {
            m_isBuying = false;
            // The skin is taken off while it is still in the inventory, then removed with an
            // amount of -1, and the former skin is put on again. Saving comes last, so the loan is
            // not in the saved state.
            m_inventoryManager.SetEquipped(m_currentShark, EditedSkin.id, false);
            m_inventoryManager.AddItemToInventory(EditedSkin.id, -1, false, m_currentShark);
            m_inventoryManager.SetEquipped(m_currentShark, m_currentSkinId, true);
            Deza.SaveGame();
        }
        m_menuMain.ButtonPhotoActive(true);
        SetJoypadFocus(m_itemToBuy!.Thing);
    }
}
