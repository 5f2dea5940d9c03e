/*
 * Builds two windows for news and fills in the fields of their popup classes. The promotion is put
 * together from two templates of the offers carousel, a panel inside it, and a buy button and
 * spinner outside it. The full-screen picture is itself a button, with a closing cross on top.
 * What happens on a press is left to the popup's own handlers.
 */
using SharkTide.Content.frontend.store;

namespace SharkTide.Content.frontend;

/// <summary>The windows of the news: promotions, and a picture that fills the screen.</summary>
internal static class NewsPopups
{
    [Template("UIPrefabs/Popups/Popup_NewsPromotion")]
    private static void Promotion(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_NewsPromotion>(root, "FE_SCREEN_NewsPromotion", new Vector2(1400, 820));
        Frames.ShortenRibbon(root);
        popup.m_showCurrencyBar = true;
        var carousel = popup.m_offersPanel = Templates.Make(OffersCarousel.Path, under: content)!.Get<OffersPanelIAPShop>()!;
        carousel.Thing.LocalScale = new Vector3(0.87f);
        // It must not slide away under a finger that is about to pay.
        (carousel.Get<Area>()!.Offset, carousel.m_waitDuration) = (new Vector2(0, 72), 0);
        // The panel goes below the content of the carousel, so the carousel has to be made first.
        popup.m_panelInstance = Templates.Make(OffersCarousel.PanelPath, under: carousel.m_content.Thing)!.Get<OffersPanelView>()!;
        popup.m_dotsContainer = carousel.m_dotsContainer!;
        // The arrows are children of the carousel and shrink with it: 656 * 0.87 is about 571 from
        // its middle.
        popup.m_arrowLeft = Arrow(carousel.Thing, -1, 656, popup.OnButton_ArrowLeft);
        popup.m_arrowRight = Arrow(carousel.Thing, 1, 656, popup.OnButton_ArrowRight);
        // A failed payment hides the carousel, so its message stands outside.
        popup.m_panelInstance.m_messageLabel.Thing.Parent = content;
        popup.m_priceLabel = StoreParts.BuyButton(content, new Vector2(0, -286), popup.OnAcceptClicked, new Vector2(380, 88));
        Frames.Text(content, "QZM_RP_SIMULATED", 28, new Vector2(420, -286), new Vector2(360, 40), Texts.Small);
        // The label is taken to sit directly below its button: its parent is used as the button
        // itself.
        popup.m_purchaseButtonGo = popup.m_showDefaultButtonForConsole = popup.m_priceLabel.Thing.Parent!;
        // The spinner hangs beside content, not in it, so hiding content leaves it visible.
        var spinner = Ui.Area(content.Parent!, "Spinner", default, new Vector2(420)).Thing;
        OfferParts.Rays(spinner, default, 420);
        StoreParts.Float(Ui.Image(spinner, Icons.Gift, default, new Vector2(200)), 12);
    }

    /// <summary>
    /// The sign of way picks icon, name and side: -1 with 656 gives the left arrow at x = -656.
    /// </summary>
    public static Thing Arrow(Thing parent, int way, float distance, Action handler) => Ui.IconButton(parent, way < 0 ? Icons.Left : Icons.Right,
        Skin.Go, new Vector2(way * distance, 0), 96, handler, way < 0 ? "ArrowLeft" : "ArrowRight").Thing;

    [Template("UIPrefabs/Popups/Popup_NewsInterstitial")]
    private static void Interstitial(Thing root)
    {
        var size = new Vector2(1480, 810);
        var (popup, content) = Frames.Popup<Popup_NewsInterstitial>(root, "FE_SCREEN_NewsInterstitial", size);
        var picture = Ui.Area(content, "Picture", default, size).Thing;
        popup.m_bgImage = picture.Add<RawPicture>();
        picture.Add<Button>().Clicked += popup.OnImageClicked;
        // The cross is a child of the picture and added after it, so it lies over the image's own
        // button.
        var close = Ui.IconButton(picture, Icons.Cross, Skin.Danger, default, 92, popup.OnImageCloseClicked, "ImageClose").Thing;
        close.Get<Area>()!.Pin(Side.TopRight, -20, -20);
        popup.m_showDefaultButtonForConsole = close;
    }
}
