using System.Linq;
using Popup = PopupManager.EPopupType;

namespace SharkTide.GameTests;

/// <summary>A text without room becomes small, which nobody notices who writes it.</summary>
public sealed class RoomForWordsTests : ShopGame
{
    private const float Readable = 0.795f;

    private static IEnumerable<string> TightTexts(Thing window) => window.GetAllBelow<Label>()
        .Where(static label => label.Text != "" && label.ShownSize < Readable * label.TextSize).Select(static label => label.Text);

    [Fact]
    public void The_card_of_every_item_holds_its_words()
    {
        var card = PopupManager.Instance.OpenPopup<Popup_BuyItem>(Popup.BuyItem);
        Assert.Empty(Deza._Instance._ShopManager.m_shopItems.ToArray().SelectMany(item =>
        {
            card.Setup(item, null, false, false);
            Frames(1);
            return TightTexts(card.Thing);
        }));
    }

    [Fact]
    public void A_fortune_fits_the_purse()
    {
        var purse = CurrencyManager.Instance!;
        purse.SetCurrency(9_999_999, CurrencyManager.ECurrencyType.Coins);
        purse.SetCurrency(999_999, CurrencyManager.ECurrencyType.Gems);
        Frames(2);
        Assert.Contains(purse.Thing.GetAllBelow<Label>(), static label => label.Text == "999,999");
        Assert.Empty(TightTexts(purse.Thing));
    }

    [Fact]
    public void The_missions_of_every_shark_fit_their_window()
    {
        Assert.Empty(Enum.GetValues<SharkType>().Where(static shark => Sharks.GetStats(shark) != null && !SharkStats.IsEvolvedShark(shark)).SelectMany(static shark =>
        {
            var window = PopupManager.Instance.OpenPopup<Popup_MissionsView>(Popup.MissionsView);
            window.Setup(shark, true, true);
            Frames(1);
            var tight = TightTexts(window.Thing).ToList();
            GUIRoot.Instance.CleanPopupLayer();
            return tight;
        }));
    }
}
