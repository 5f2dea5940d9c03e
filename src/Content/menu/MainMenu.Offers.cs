/*
 * Builds the advertising parts of the main menu: the discount badge, the gift box and the bonus
 * tag. AddOffers starts all three; each has a view component that receives the widgets in its
 * fields and handles the presses. The gift box is built with its button off, and its view sits on
 * the group around it, so that the view can still bring the button back.
 */
using SharkTide.Content.frontend.store;
using SharkTide.Content.pictures;

namespace SharkTide.Content.menu;

/// <summary>What advertises offers and bonus events. Each hides itself while it has nothing to tell.</summary>
internal static partial class MainMenu
{
    /// <summary>
    /// The order of the shapes matters: the legs begin at 70 and the body reaches down to 82, so
    /// the body, drawn later, covers their upper ends.
    /// </summary>
    private static readonly Sprite piggyBank = Drawn.Picture("piggy bank",
        new("M26 70H38V90H26ZM56 70H68V90H56ZM58 36L70 16L78 42Z", "#F58CAE", "#D9608A"),
        new("M10 56C10 36 28 28 48 28C68 28 84 38 84 56C84 72 68 82 48 82C28 82 10 74 10 56Z", "#FFC2D6", "#F57FA6"),
        new("M78 48H90C95 48 95 66 90 66H78Z", "#F58CAE", "#D9608A"),
        new("M32 18A11 11 0 1 1 54 18A11 11 0 1 1 32 18Z", "#FFE66B", "#F5A81C"),
        new("M34 38H52M69 48V51", "#5A1C36", IsLine: true));

    private static void AddOffers(UIMenu_Main menu, Thing select)
    {
        // The same kind of badge hangs at the evolve button as a mere sign. Here it also becomes a
        // button, so its image has to accept touches.
        var badge = menu.m_sharkDiscountView = MenuEntries.DiscountBadge(select, MenuPlaces.Discount.Offset);
        (badge.m_isSharkDiscountButton, badge.Get<Image>()!.IsTouchable) = (true, true);
        badge.m_sharkImage = Ui.Image(badge.Thing, Icons.Fin, new Vector2(0, 50), new Vector2(64), "Shark");
        badge.Add<Button>().Clicked += badge.OnButton_SharkDiscount;
        AddGiftBox(select);
        AddBonusTag(select);
    }

    private static void AddGiftBox(Thing select)
    {
        var view = MenuPlaces.GiftBox.Make(select, "GiftBox").Thing.Add<GiftBoxView>();
        var button = MenuEntries.Round(view.Thing, MenuPlaces.GiftBox.In(MenuPlaces.GiftBox), Icons.Gift, "FE_MENU_GIFT_BOX",
            view.OnButtonPressed, "BtnGiftBox");
        (view.mRoot, view.mTitleLabel) = (button.Thing, button.Thing.Child("Caption")!.Get<Label>()!);
        // The present, the piggy bank and the shark share one place and size, so the view can swap
        // them without moving anything.
        var present = view.mPresentSprite = button.Thing.Child("Image_Icon")!.Get<Image>()!;
        view.mPiggyBankSprite = Ui.Image(button.Thing, piggyBank, present.Area.Offset, present.Area.Size, "PiggyBank");
        view.mSharkSprite = Ui.Image(button.Thing, SharkPictures.Portrait(SharkType.mako), present.Area.Offset, present.Area.Size, "Shark");
        // Days, hours, minutes and seconds need two lines.
        var plate = Ui.Panel(button.Thing, Skin.Pill, new Vector2(0, -96), new Vector2(164, 68), "Plate");
        view.mTimerLabel = OfferParts.Lines(plate.Thing, "TimeLeft", 24, default, new Vector2(144, 66));
        // Switches off the button only; the Thing with the view stays on.
        view.mRoot.On = false;
    }

    private static void AddBonusTag(Thing select)
    {
        // Made without a handler, because the view that handles the press can only be added once
        // the button exists. It is connected two lines below.
        var tag = Ui.Button(select, "", Skin.Go, MenuPlaces.Bonus.Offset, MenuPlaces.Bonus.Size, null, "BonusTag");
        var view = tag.Add<BonusTagView>();
        tag.Clicked += view.OnButton_Bonus;
        view.m_bonusLabel = OfferParts.Line(tag.Thing, "Event", 28, new Vector2(0, 40), 160, Skin.Go.Text);
        view.m_bonusTimeLabel = OfferParts.Lines(tag.Thing, "TimeLeft", 24, new Vector2(0, -14), new Vector2(166, 72));
        // The time may shrink from 24 to 20 and no further, so that it stays readable in its two
        // lines.
        view.m_bonusTimeLabel.LeastSize = 20;
        Ui.Label(tag.Thing, "x2", 44, new Vector2(66, 80), new Vector2(80, 56), Texts.Golden, "Multiplier");
    }
}
