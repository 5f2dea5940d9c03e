/*
 * Places the main menu's pack buttons and wires each to the component that sells its pack. AddTo
 * gives the controller one slot for each menu place and then the buttons, the ones handed in
 * before the two made here. Holiday and Dino both get button and caption from Round, then add
 * their own offer component and pass clicks on to it.
 */
using QZM;
using SharkTide.Content.economy;
using SharkTide.Content.menu;

namespace SharkTide.Content.frontend.store;

/// <summary>The main menu's buttons for packs, and their four places.</summary>
internal static class PackButtons
{
    /// <summary>The buttons that are handed in come first.</summary>
    public static void AddTo(QZMMenu panel, params Thing[] first)
    {
        var arranger = panel.Add<QZMPackButtonsController>();
        arranger.slots = Array.ConvertAll(MenuPlaces.Packs, place => Ui.Area(panel.Thing, "PackSlot", place.Offset, Vector2.Zero).Thing);
        // Order matters: with two buttons handed in, Holiday comes to index 2 and Dino to 3, the
        // same indexes of MenuPlaces.Packs that they are built at.
        arranger.buttons = [.. first, Holiday(panel), Dino(panel)];
    }

    public static Sprite? PictureOf(SharkType shark) => Sprites.Get("Textures/Museum/" + SharkCatalogue.Of(shark).spriteName);

    /// <summary>Its pack writes the caption.</summary>
    private static (Button Button, Label Caption) Round(QZMMenu panel, MenuPlace place, SharkType shark, string name)
    {
        var button = MenuEntries.Offer(panel.Thing, place, PictureOf(shark)!, "", null, name);
        var caption = button.Thing.Child("Caption")!;
        // Goes before the caption is handed out, so that no localizer competes with the pack for
        // the text.
        caption.Get<UILocalizePro>()!.RemoveNow();
        return (button, caption.Get<Label>()!);
    }

    private static Thing Holiday(QZMMenu panel)
    {
        var (button, caption) = Round(panel, MenuPlaces.Packs[2], SharkType.greatWhite, "BtnHolidayPack");
        var offer = button.Add<IAPPackButtonViaShark>();
        (offer.productID, offer.packName) = (StoreIds.Holiday, caption);
        offer.xDiscount = MenuEntries.Rebate(button.Thing);
        button.Clicked += offer.onClick;
        return button.Thing;
    }

    private static Thing Dino(QZMMenu panel)
    {
        var (button, caption) = Round(panel, MenuPlaces.Packs[3], SharkType.dino, "BtnDinoPack");
        // On the panel, so that it goes on watching while its button is hidden.
        var offer = panel.Add<QZMIAPShark>();
        offer.pid = StoreIds.Dino;
        offer.buttonGO = button.Thing;
        offer.nameLabel = caption;
        // Called after product, button and label are set, so that setup finds them filled in.
        offer.setup(panel);
        button.Clicked += offer.clicked;
        return button.Thing;
    }
}
