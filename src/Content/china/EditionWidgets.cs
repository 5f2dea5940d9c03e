/*
 * Assembles small widgets in two steps: the visible parts come from Ui, then a view component is
 * added to them and its fields are pointed at those parts. The three money widgets go through
 * Counter for an icon with an amount, and through Twin where coins and gems take turns in one
 * place. Callers get the component back, or the Selectable of a dot, and reach the rest through
 * it.
 */
using QZM;
using SharkTide.Content.frontend;
using SharkTide.Content.pictures;

namespace SharkTide.Content.china;

/// <summary>Builds the widgets that the edition's screens share. "--scene EditionShow" has them all.</summary>
public static class EditionWidgets
{
    private static readonly Vector2 counterSize = new(280, 72);

    /// <summary>A row of coins or gems over a row of pearls.</summary>
    public static QZMCurrencyUI Winnings(Thing parent, Spot at)
    {
        // The height is two counters and the gap between them: 72 + 16 + 72 = 160.
        var root = Ui.Area(parent, "Winnings", at, new Vector2(counterSize.X, 160)).Thing;
        Ui.Arrange<Column>(root, 16).Align = Side.Centre;
        var view = root.Add<QZMCurrencyUI>();
        // Coins and gems share the first row and its one amount label; pearls have a row of their
        // own.
        var (money, pearls) = (Counter(root, Icons.Coin, default), Counter(root, EditionPictures.Pearl, default));
        (view.coin, view.gem, view.point) = (money.Icon.Thing, Twin(money.Icon, Icons.Gem), pearls.Icon.Thing);
        (view.quantities, view.pointAmount) = (money.Amount.Add<QZMQuantities>(), pearls.Amount.Add<QZMQuantities>());
        return view;
    }

    public static CurrencyView Price(Thing parent, Spot at)
    {
        var (icon, amount) = Counter(parent, Icons.Coin, at);
        // The view sits on the row that Ui.Counter made, not on the caller's parent, so one parent
        // can hold several prices.
        var view = amount.Thing.Parent!.Add<CurrencyView>();
        (view.icon, view.amount) = (icon, amount);
        return view;
    }

    public static QZMItemAmountView ItemAmount(Thing parent, Spot at)
    {
        var (icon, amount) = Counter(parent, Icons.Coin, at);
        var view = amount.Thing.Parent!.Add<QZMItemAmountView>();
        (view.m_iconCoins, view.m_iconGems, view.m_textAmount) = (icon.Thing, Twin(icon, Icons.Gem), amount);
        return view;
    }

    private static (Image Icon, Label Amount) Counter(Thing parent, Sprite icon, Spot at)
    {
        var amount = Ui.Counter(parent, icon, "0", at, counterSize);
        // Relies on Ui.Counter putting the icon first in its row; another order of children there
        // would break this lookup.
        return (amount.Thing.Parent!.Children[0].Get<Image>()!, amount);
    }

    /// <summary>Another picture in the same place, hidden.</summary>
    private static Thing Twin(Image icon, Sprite picture)
    {
        // Copies the sideways offset and the size but sets the height offset to 0, so it covers
        // the icon only while that is centred on the left edge.
        var twin = Ui.Image(icon.Thing.Parent!, picture, Side.Left.At(icon.Area.Offset.X, 0), icon.Area.Size).Thing;
        twin.On = false;
        return twin;
    }

    public static ProgressBar Progress(Thing parent, Spot at, Vector2 size)
    {
        var filling = Ui.Bar(parent, Skin.Green, at, size, 0);
        var frame = filling.Thing.Parent!;
        var bar = frame.Add<ProgressBar>();
        bar.fillBar = frame.Add<UIFillBar>();
        (bar.fillBar.m_fill, bar.fillBar.m_background) = (filling, frame.Get<Image>());
        // Letters take 0.66 of the bar's height but stay at 24 or more: a bar 60 high gets 39.6,
        // one 30 high gets 24 instead of 19.8.
        bar.label = Ui.Label(frame, "", MathF.Max(24, size.Y * 0.66f), default, size, Texts.Plain with { OutlineWidth = 0.13f });
        return bar;
    }

    /// <summary>The mark of one page.</summary>
    public static Selectable Dot(Thing parent, Spot at = default)
    {
        var image = Ui.Panel(parent, Skin.Knob, at, new Vector2(32), "Dot");
        image.Colour = Colour.Hex("7FA6C8");
        var dot = image.Thing.Add<Selectable>();
        (dot.color, dot.localScale) = (Colour.Hex("FFC23C"), new Vector2(1.3f));
        // The handler belongs to the Selectable, so that has to be added before the button is
        // wired.
        image.Thing.Add<Button>().Clicked += dot.onClicked;
        return dot;
    }

    /// <summary>One line in which these tips follow each other.</summary>
    public static QZMSwitchLabel RollingTips(Thing parent, Spot at, Vector2 size, params string[] keys)
    {
        var window = Ui.Area(parent, "Tips", at, size).Thing;
        window.Add<Mask>();
        var lines = Ui.Area(window, "Lines", default, size).Thing;
        // Needs at least one key: with none, keys[0] throws. Both lines start with the first tip.
        UILocalizePro Line(float y) => Frames.Text(lines, keys[0], size.Y * 0.6f, new Vector2(0, y), size, name: "Line").Get<UILocalizePro>()!;
        // The second line waits one full height below the first, outside the masked window.
        var (ping, pong) = (Line(0), Line(-size.Y));
        // Whole before it wakes, also on a screen that is running.
        lines.On = false;
        var tips = window.Add<QZMSwitchLabel>();
        (tips.tipKeys, tips.pingpongShow) = (keys, lines.Add<QZMPingpangShow>());
        (tips.pingpongShow.ping, tips.pingpongShow.pong) = (ping, pong);
        lines.On = true;
        return tips;
    }

    /// <summary>A small round button that opens a shark's card.</summary>
    public static QZMShowSharkInfo SharkInfo(Thing parent, Spot at)
    {
        var button = Ui.IconButton(parent, Icons.Info, Skin.Back, at, 76, name: "SharkInfo");
        var info = button.Add<QZMShowSharkInfo>();
        button.Clicked += info.onClick;
        return info;
    }
}
