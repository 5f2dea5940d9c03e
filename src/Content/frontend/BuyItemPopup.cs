/*
 * Builds the window that sells one item: the picture on the left, the words on the right, and
 * price and buy button at the foot. Build fills the popup's fields, through AddPicture and
 * AddWords for the upper part, and leaves the texts empty for the popup to set. Two small
 * components act later: one shortens the window if nothing is for sale, the other turns the rays
 * behind the picture.
 */
using SharkTide.Content.menu;

namespace SharkTide.Content.frontend;

/// <summary>The window that shows one item large, and sells it.</summary>
internal static class BuyItemPopup
{
    /// <summary>
    /// The centre of the right column, and the height that price and button share.
    /// </summary>
    private const float Right = 205, Foot = -196;

    [Template("UIPrefabs/Popups/Popup_BuyItem")]
    private static void Build(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_BuyItem>(root, "FE_EQUIP_ITEM_TITLE", new Vector2(1100, 720));
        popup.m_showCurrencyBar = true;
        popup.m_gem = Icons.Gem;
        popup.m_maxCarriableColor = Colour.Hex("B8C8D8");
        AddPicture(popup, content);
        AddWords(popup, content);
        popup.m_priceLabel = Ui.Counter(content, Icons.Coin, "", new Vector2(-284, Foot), new Vector2(340, 92), "Price");
        popup.m_priceLabel.Align = Side.Centre;
        // Relies on how Ui.Counter nests its objects: the label's parent must have the icon as its
        // first child.
        popup.m_currencyIcon = popup.m_priceLabel.Thing.Parent!.Children[0].Get<Image>()!;
        popup.m_buyButton = Ui.Button(content, " ", Skin.Buy, new Vector2(Right, Foot), new Vector2(420, 130), popup.OnBuyItemClicked, "BtnBuy");
        popup.m_buyButtonLabel = popup.m_buyButton.Thing.GetBelow<Label>(withInactive: true)!;
        // This comes last because it needs the price and the button, which are made above.
        var end = root.Add<EndsBelowPicture>();
        (end.Window, end.Content) = (root.FindBelow("BasePopup")!.Get<Area>()!, content.Get<Area>()!);
        (end.Price, end.Buy) = (popup.m_priceLabel.Thing.Parent!, popup.m_buyButton.Thing);
    }

    /// <summary>Where nothing is for sale the window has no foot.</summary>
    private sealed class EndsBelowPicture : Component
    {
        private const float FootHeight = 156;

        [Stored] public Area Window = null!, Content = null!;
        [Stored] public Thing Price = null!, Buy = null!;

        protected override void FirstFrame()
        {
            // Checked once, in the first frame: either one being on keeps the foot, and a later
            // change does not resize the window.
            if (Price.On || Buy.On) return;
            Window.Height -= FootHeight;
            // A centred window loses 78 at the top and 78 at the bottom, so the content moves down
            // by 78 to keep its distance from the upper edge.
            Content.Offset -= new Vector2(0, FootHeight / 2);
        }
    }

    private static void AddPicture(Popup_BuyItem popup, Thing content)
    {
        var frame = Ui.Panel(content, Skin.Paper, new Vector2(-290, 78), new Vector2(392, 392), "Frame").Thing;
        var window = Ui.Panel(frame, ItemTile.Water, default, new Vector2(364), "Window").Thing;
        Ui.Image(window, ItemTile.Rays, default, new Vector2(360)).Thing.Add<Turning>();
        popup.m_icon = Ui.Image(window, Icons.Question, default, new Vector2(300), "Picture");
        popup.m_icon.KeepsShape = true;
        var held = Ui.Area(frame, "Held", new Vector2(140, -150), new Vector2(150, 100)).Thing;
        popup.m_iconAmount = Ui.Panel(held, Skin.Go, default, new Vector2(150, 84), "Plate").Thing;
        popup.m_itemsAmountLabel = Ui.Label(held, "", 52, new Vector2(0, 4), new Vector2(150, 100), Skin.Go.Text, "Amount");
        // The tween sits on the parent of plate and number, so both jump together, from 1.4 times
        // their size back to normal.
        var jump = popup.m_itemsAmountTween = held.Add<Tween>();
        jump.m_tweentype = Tween.TweenType.Scale;
        jump.m_tweenEffect = Tween.TweenEffect.Decelerate;
        jump.m_tweenDuration = 0.25f;
        (jump.m_from, jump.m_to) = (new Vector3(1.4f), Vector3.One);
    }

    private static void AddWords(Popup_BuyItem popup, Thing content)
    {
        popup.m_itemName = Ui.Label(content, "", 66, new Vector2(Right, 218), new Vector2(540, 84), Texts.Headline, "Name");
        popup.m_description = Ui.Label(content, "", 38, new Vector2(Right, 84), new Vector2(530, 170), Texts.Plain, "Description");
        var box = popup.m_propertiesBox = Ui.Panel(content, Skin.Pill, new Vector2(Right, -62), new Vector2(540, 100), "Effect").Thing;
        popup.m_propertiesIcon = Ui.Image(box, Icons.Star, Side.Left.At(20), new Vector2(64)).Thing;
        popup.m_propertiesLabel = Ui.Label(box, "", 38, new Vector2(30, 0), new Vector2(410, 84), Texts.Plain, "Text");
        popup.m_description.Wraps = popup.m_propertiesLabel.Wraps = true;
        // The name fits without wrapping, so a long one must make do with a single line.
        popup.m_itemName.Fits = popup.m_description.Fits = popup.m_propertiesLabel.Fits = true;
    }

    private sealed class Turning : Component
    {
        private const float DegreesASecond = 14;

        /// <summary>
        /// The angle comes from the clock and not from a sum over frames, so the frame rate does
        /// not change the speed. After 30 seconds 420 degrees become 60. The remainder is taken
        /// before the cast, so the float only has to hold less than one turn.
        /// </summary>
        protected override void Frame() => Thing.LocalAngles = new Vector3(0, 0, (float)(Clock.RealNow * DegreesASecond % 360));
    }
}
