using QZM;

namespace SharkTide.Driver;

/// <summary>The purse shows what the player has, and can be read where he pays. He pays what he has read.</summary>
public sealed class PriceWatch : Watch
{
    private const int FramesToFly = 150, FramesToLight = 45, FramesUntilStore = 12;

    /// <summary>All numbers that stood there at the last press, and whether coins and gems could be read.</summary>
    private readonly HashSet<long> read = [];
    private (bool Coins, bool Gems) canRead = (true, true);
    private (int Coins, int Gems) before = PurseWatch.Purse, shown;
    private string pressed = "", payable = "";
    private int payableUntil;

    public PriceWatch() => Interface.ButtonClicked += Press;

    public override void Look()
    {
        var bar = CurrencyManager.Instance.OrNone()?.m_uICurrencyScript.OrNone();
        var isShown = bar is { Thing.IsActive: true } && GameCommands.State == "InFrontEnd";
        var (wasShown, isCounting) = (shown, false);
        if (isShown) isCounting = wasShown != (shown = bar!.Shown);
        Expect("The purse shows another amount than the player has", !isShown || isCounting || shown == PurseWatch.Purse, FramesToFly,
            () => $"{shown} instead of {PurseWatch.Purse}");
        Expect("The purse is dark in the main menu", !Moment.IsAtHome || isShown && IsBright(bar!.Thing), FramesToLight);
        var (was, now) = (before, before = PurseWatch.Purse);
        if (was.Coins > now.Coins) Pay(was.Coins - now.Coins, "coins", canRead.Coins);
        if (was.Gems > now.Gems) Pay(was.Gems - now.Gems, "gems", canRead.Gems);
        if (Clock.FrameCount >= payableUntil || PopupManager.Instance.TopLayer.OrNone() is not Popup_IAP_Store) return;
        payableUntil = 0;
        Complain($"The player is sent to the store though he can pay what he reads\n{payable}, with {now}");
    }

    private void Pay(int amount, string what, bool canReadPurse)
    {
        if (!canReadPurse) Complain($"The player pays where he cannot read how many {what} he has, in {pressed}");
        if (!read.Contains(amount)) Complain($"The player pays another price than he has read, in {pressed}\n{amount} {what}");
    }

    private void Press(Button button)
    {
        // Between a price and its payment he may be asked who he is.
        if (button.Thing.GetAbove<QZMKidsRewardPopup>().Alive()) return;
        // Who tops up his purse on the way still pays the price of the window before.
        if (PopupManager.Instance.GetPopupsCount() == 0) read.Clear();
        foreach (var label in World.FindAll<Label>()) if (label.IsRunning && Numbers.In(label.Text) is { } number) read.Add(number);
        (canRead, pressed) = ((CanRead(PurseWatch.Purse.Coins), CanRead(PurseWatch.Purse.Gems)), Places.Top);
        if (KindOf(button) is not { } isGems || PopupManager.Instance.TopLayer.OrNone() is Popup_IAP_Store) return;
        var price = button.Thing.GetAllBelow<Label>().Find(IsPrice)!.Text;
        if (Numbers.In(price) > (isGems ? PurseWatch.Purse.Gems : PurseWatch.Purse.Coins)) return;
        (payable, payableUntil) = ($"{button.Thing.Name} for {price}", Clock.FrameCount + FramesUntilStore);
    }

    /// <summary>On a bright purse, or on a counter that the screen has of its own.</summary>
    private static bool CanRead(int amount) => World.FindAll<UICurrency>().Exists(static purse => purse.Thing.IsActive && IsBright(purse.Thing))
        || World.FindAll<Label>().Exists(label => label.IsRunning && Numbers.In(label.Text) == amount && IsBright(label.Thing));

    private static bool IsBright(Thing thing) =>
        thing.GetAbove<Group>() is not { } group || group.Opacity == 1 && (group.Thing.Parent is not { } above || IsBright(above));

    /// <summary>Whether a button has a number beside a gem or a coin.</summary>
    private static bool? KindOf(Button button)
    {
        if (button.Thing.GetAbove<UICurrency>().Alive() || !button.Thing.GetAllBelow<Label>().Exists(IsPrice)) return null;
        bool Shows(bool isGems) => button.Thing.GetAllBelow<Image>().Exists(icon => icon.IsRunning && icon.Sprite == Atlas.GetCurrencySprite(isGems));
        return Shows(true) ? true : Shows(false) ? false : null;
    }

    private static bool IsPrice(Label label) => label.IsRunning && Numbers.In(label.Text) > 0;
}
