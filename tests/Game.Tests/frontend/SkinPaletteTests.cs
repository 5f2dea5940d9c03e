/*
 * Follows a skin with colours of its own through trial, purchase and reload. The constructor
 * leaves each test in the middle of a trial: Commando is owned, the painter skin is on the model
 * and its belly is red, with nothing paid. From there the tests go back, save, buy or edit, and
 * compare the model, the purse and the inventory.
 */
namespace SharkTide.GameTests;

public sealed class SkinPaletteTests : ShopGame
{
    /// <summary>
    /// The digits stand without a sign, as the item stores them, so the same text serves Colour.Hex
    /// and the comparison after loading.
    /// </summary>
    private const string Painter = "Skin Reef Painter", Red = "F03C3C";

    private static Menu_Shark Model => Row.GetMenuShark(SharkType.reef)!;
    private static Colour Belly => Model.Get<AttachPointController>()!.GetSkinColor("_ColorG");

    /// <summary>In another skin, the player tries the one that can be coloured, and gives it a red belly.</summary>
    public SkinPaletteTests()
    {
        // Gives the shark a skin to fall back on, so that the end of a trial can be seen.
        Bag.AddItemToInventory("Commando", 1, true, SharkType.reef);
        Open();
        Click(Tile(Painter).m_buttonBuy);
        Click(Shop.m_colorGrid.m_color2.Thing);
        Click(Shop.m_colorGrid.m_grid.Child("Color10")!);
        Assert.Equal((Painter, Colour.Hex(Red)), (Model.GetCurrentSkin()!.m_shopItemId, Belly));
    }

    [Fact]
    public void Going_back_brings_the_old_look_back_and_then_closes_the_shop()
    {
        // The first Escape ends only the trial: the gems are untouched and the equip panel stays.
        // The second one leaves the shop.
        Press(Key.Escape);
        Assert.Equal(("Commando", 500, false, true),
            (Model.GetCurrentSkin()!.m_shopItemId, Purse.Gems, Item(Painter).IsPurchased, Shop.m_equipPanel.On));
        Press(Key.Escape);
        Assert.Equal((UIMenu_Main.ESubPanel.SharkNavigator, false), (Menu.GetSubPanel(), PopupManager.Instance.IsPopupShowing()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_skin_on_trial_is_in_no_save_and_leaves_the_old_one_on(bool cancels)
    {
        // Either the trial is given up, or a save is made while it is still running. Loading must
        // bring back Commando both times.
        if (cancels) Press(Key.Escape); else Deza.SaveGame();
        Frames(2);
        KillAndLoad();
        Assert.Equal((false, true), (Item(Painter).IsPurchased, Wears("Commando")));
    }

    [Fact]
    public void A_bought_skin_keeps_the_colours_of_its_trial_and_those_that_come_later()
    {
        Click(Shop.m_buyEditableSkinButton);
        // Escape answers the question about buying, not the trial, so the red belly stays and no
        // gems are gone.
        Press(Key.Escape);
        Assert.Equal((500, Colour.Hex(Red)), (Purse.Gems, Belly));
        Click(Shop.m_buyEditableSkinButton);
        Click(Question.m_buyButton.Thing);
        // Whatever he paints from now on is kept as well.
        Click(Shop.m_colorGrid.m_color3.Thing);
        Click(Shop.m_colorGrid.m_grid.Child("Color10")!);
        // Once the skin is bought, the same button ends the editing instead of asking again.
        Click(Shop.m_buyEditableSkinButton);
        Assert.Equal((false, Colour.Hex(Red)), (Shop.IsEditingColours, Belly));
        KillAndLoad();
        // The skin costs 200 of the 500 gems. The second colour was chosen on trial and the third
        // after the purchase, and both must be in the save.
        Assert.Equal((300, true, Red, Red), (Purse.Gems, Wears(Painter), Item(Painter).m_skinColor2, Item(Painter).m_skinColor3));
    }

    [Fact]
    public void Looking_at_the_colours_of_a_skin_from_the_wardrobe_does_not_put_it_on()
    {
        Click(Shop.m_buyEditableSkinButton);
        Click(Question.m_buyButton.Thing);
        Press(Key.Escape);
        // Takes the bought skin off, so that opening its colours again could be seen to put it on
        // by mistake.
        Bag.SetEquipped(SharkType.reef, Painter, false);
        Press(Key.Escape);
        Open();
        Click(Tile(Painter).m_buttonEditSkin);
        Press(Key.Escape);
        Assert.Equal((true, false, false), (Item(Painter).IsPurchased, Shop.IsEditingColours, Wears(Painter)));
    }
}
