/*
 * Builds the popup that sells the ads-free pack, as a template filled once by Build. The emblem
 * card goes on the left, the column of benefits on the right, and the purchase area below that
 * column. Build passes the popup component to AddPurchase, which fills its fields and ties the buy
 * button to its handler; the popup works through those references later.
 */
using SharkTide.Content.pictures;
using static SharkTide.Content.frontend.store.OfferParts;
using static SharkTide.Content.frontend.store.StoreParts;

namespace SharkTide.Content.frontend.store;

/// <summary>The window of the pack that frees from ads: a struck-out screen beside all that it brings.</summary>
internal static class AdsFreePopup
{
    private const float FirstRow = 212, RowPitch = 112;

    /// <summary>
    /// The X of action is the middle of the whole right column: AddBenefit uses it for the rows,
    /// AddPurchase for the button and the purchased text.
    /// </summary>
    private static readonly Vector2 rowSize = new(690, 96), action = new(250, -224);

    /// <summary>
    /// An arc whose ends coincide draws nothing, so both discs end 0.01 beside their start and come
    /// out as full circles. The slanted bar comes last in the list, after the screen that it
    /// strikes out.
    /// </summary>
    private static readonly Sprite noAds = Drawn.Picture("no ads",
        new Shape("M50 4A46 46 0 1 0 50.01 4Z", "#FF7A66", "#D8281E"),
        new Shape("M50 14A36 36 0 1 0 50.01 14Z", "#FFFFFF", "#D6ECFA") { IsFlat = true },
        new Shape("M28 31H72Q77 31 77 36V61Q77 66 72 66H55V70H63V74H37V70H45V66H28Q23 66 23 61V36Q23 31 28 31Z", "#3A5C8C", "#1C3660") { IsFlat = true },
        new Shape("M28 36H72V61H28Z", "#7CE0FF", "#2A94E8") { IsFlat = true },
        new Shape("M43 39L62 48.5L43 58Z", "#FFF3A0", "#FFC232") { IsFlat = true },
        new Shape("M72 20L80 28L28 80L20 72Z", "#F86454", "#E03A2E") { IsFlat = true });

    [Template("UIPrefabs/Popups/Popup_AdsFreeOffer")]
    private static void Build(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_AdsFreeOffer>(root, "FE_SCREEN_AdsFreeOffer", new Vector2(1340, 780));
        Frames.ShortenRibbon(root);
        AddEmblem(content);
        (Sprite Icon, string Key)[] benefits =
        [
            (noAds, "TID_POPUP_NOADS_NO_VIDEOS"), (Icons.Coin, "TID_POPUP_NOADS_COINS"), (Icons.Heart, "TID_POPUP_NOADS_CONTINUES"),
            (Icons.Gift, "TID_POPUP_NOADS_REWARDS"),
        ];
        // The rows stand at 228, 116, 4 and -108. Each is 96 high, which leaves gaps of 16, and
        // one more pitch would give -220, close to the button at -224. A fifth benefit would
        // therefore collide with the purchase area.
        for (var i = 0; i < benefits.Length; i++) AddBenefit(content, benefits[i].Icon, benefits[i].Key, FirstRow + 16 - i * RowPitch);
        AddPurchase(content, popup);
        // Hangs beside the content and not in it, so switching the content off leaves the spinner
        // free to show.
        var spinner = Ui.Image(content.Parent!, Icons.Star, default, new Vector2(140), "Spinner").Thing;
        var turn = Swing(spinner, Tween.TweenType.Rotation, Vector3.Zero, new Vector3(0, 0, -144));
        turn.m_tweenEffect = Tween.TweenEffect.Lineal;
        turn.m_playOnAwake = true;
        spinner.On = false;
    }

    private static void AddEmblem(Thing content)
    {
        var card = Ui.Panel(content, Royal, new Vector2(-370, -8), new Vector2(480, 568), "Emblem").Thing;
        Rays(card, new Vector2(0, 44), 460);
        Float(Ui.Image(card, noAds, new Vector2(0, 44), new Vector2(310), "Picture"), 8);
        Frames.Text(card, "TID_POPUP_NOADS_FOREVER", 50, new Vector2(0, -218), new Vector2(430, 72), Texts.Golden);
    }

    private static void AddBenefit(Thing content, Sprite icon, string key, float y)
    {
        var row = Ui.Panel(content, Skin.Well, new Vector2(action.X, y), rowSize, "Benefit").Thing;
        Ui.Image(row, icon, new Vector2(-285, 2), new Vector2(72));
        Frames.Text(row, key, 40, new Vector2(48, 0), new Vector2(560, 64)).Align = Side.Left;
    }

    /// <summary>
    /// The buy button and the purchased text share one spot, so just one of them may be on at a
    /// time. The text starts off. The small line at -80 hangs under the button and therefore comes
    /// and goes with it.
    /// </summary>
    private static void AddPurchase(Thing content, Popup_AdsFreeOffer popup)
    {
        popup.m_valueLabel = BuyButton(content, action, popup.OnButton_Buy, new Vector2(340, 92));
        popup.m_buyButton = popup.m_showDefaultButtonForConsole = popup.m_valueLabel.Thing.Parent!;
        Frames.Text(popup.m_buyButton, "TID_POPUP_NOADS_SIMULATED", 26, new Vector2(0, -80), new Vector2(690, 38), Texts.Small);
        var purchased = Frames.Text(content, "TID_POPUP_NOADS_PURCHASED", 60, action, new Vector2(690, 90), Texts.Golden, "Purchased");
        popup.m_purchasedLabel = purchased.Thing;
        purchased.Thing.On = false;
    }
}
