/*
 * Builds the window for entering a gift code: a voucher with the input field, a line for the
 * result and a confirm button, all handed to Popup_ExchargeCode.
 */
using QZM;
using static SharkTide.Content.frontend.store.OfferParts;

namespace SharkTide.Content.frontend.store;

/// <summary>The form for a gift code: a voucher with a stub, and a line to write on.</summary>
internal static class GiftCodeForm
{
    /// <summary>
    /// Passed to the input field as its limit, so a longer code could not be entered.
    /// </summary>
    private const int LongestCode = 24;

    [Template(PrefabPath.popupRedeem)]
    private static void Build(Thing root)
    {
        root.Add<Area>().Size = new Vector2(1040, 500);
        var popup = root.Add<Popup_ExchargeCode>();
        var voucher = Ui.Panel(root, StoreParts.Sunny, new Vector2(0, 106), new Vector2(1020, 270), "Voucher").Thing;
        Rays(voucher, new Vector2(-376, 0), 250);
        StoreParts.Float(Ui.Image(voucher, Icons.Gift, new Vector2(-376, 0), new Vector2(170)), 6);
        // Nine marks from -108 to 108, each 15 high with gaps of 12, between the gift and the
        // words.
        for (var y = -108; y <= 108; y += 27) Ui.Image(voucher, null, new Vector2(-244, y), new Vector2(6, 15), "Perforation");
        Frames.Text(voucher, "QZM_REDEEM_HINT", 42, new Vector2(130, 68), new Vector2(680, 60));
        popup.m_inputField = Ui.Field(voucher, "", LongestCode, new Vector2(130, -36), new Vector2(680, 104));
        popup.m_textResult = Line(root, "Result", 40, new Vector2(0, -74), 1000, Texts.Golden);
        // Made without an action; the popup gets the button itself through m_btnSure.
        popup.m_btnSure = Frames.Button(root, "QZM_REDEEM_SURE", Skin.Buy, new Vector2(0, -182), StoreParts.BuySize, null, "BtnSure").Thing;
    }
}
