using System.Linq;

namespace SharkTide.Driver;

/// <summary>
/// One press does one thing: who taps twice means the same button twice, whatever has come to its place meanwhile. And who comes back from
/// another program by a click means the window, and nothing in it.
/// </summary>
public sealed class PressWatch : Watch
{
    private const double SecondsOfTapping = 0.6;
    private const float SamePlace = 30;
    private const int FramesToAct = 3, FramesOfReturn = 4;

    private sealed record Press(Button Button, string Words, string Screen, bool IsByKeys, Vector2 At, double Time);

    /// <summary>What a press can begin or spend.</summary>
    private sealed record Scene(string State, Outside.common.Sheet? Sheet, UIPopup? Window, MenuManager.EMenuType Menu, bool IsShopping, bool IsEvolving, int Coins, int Gems);

    private Press? last, second, first;
    private Scene? before;
    private int framesLeft, framesHere;
    private bool isListening;

    public override void Look()
    {
        // The game forgets its listeners when it starts anew.
        if (!isListening) Interface.ButtonClicked += Hear;
        isListening = true;
        framesHere = Window.HasFocus ? framesHere + 1 : 0;
        if (last != null && (Input.AxisNow("Horizontal") != 0 || Input.AxisNow("Vertical") != 0)) last = null;
        var now = SceneNow();
        if (second != null && before != null) Compare(now);
        before = second == null ? now : before;
    }

    private void Hear(Button button)
    {
        var press = new Press(button, WordsOn(button), Screens.NameOf(button.Thing), Interface.IsByKeys, Interface.Pointer.Position, Clock.RealNow);
        if (!press.IsByKeys && framesHere <= FramesOfReturn) Complain($"The click that brings the player back to the window presses something\n{Name(press)}");
        Count("presses of buttons");
        if (last != null && IsTapped(last, press))
        {
            Count("second presses");
            (first, second, framesLeft) = (last, press, FramesToAct);
        }
        last = press;
    }

    private static bool IsTapped(Press one, Press next) => next.Time - one.Time <= SecondsOfTapping && one.IsByKeys == next.IsByKeys
        && (next.IsByKeys || Vector2.Distance(one.At, next.At) < SamePlace);

    private void Compare(Scene now)
    {
        var isSame = first!.Button == second!.Button && first.Words == second.Words;
        var found = $"first {Name(first)}, then {Name(second)}\nfrom {before}\nto {now}";
        if (now.Coins < before!.Coins || now.Gems < before.Gems) Complain((isSame ? "The second of two quick presses pays once more: " : "The second of two quick presses pays for something else: ") + $"{second.Screen}\n{found}");
        else if (!isSame && now with { Coins = 0, Gems = 0 } != before with { Coins = 0, Gems = 0 } && IsBeginning(now)) Complain($"The second of two quick presses begins something else: {first.Screen}, {second.Screen}\n{found}");
        else if (--framesLeft > 0) return;
        second = null;
    }

    /// <summary>Something has come, and not only gone.</summary>
    private bool IsBeginning(Scene now) => now.State != before!.State || now.Sheet.Alive() && now.Sheet != before.Sheet || now.Window.Alive() && now.Window != before.Window
        || now.Menu != before.Menu || now.IsShopping && !before.IsShopping || now.IsEvolving && !before.IsEvolving;

    private static Scene SceneNow() => new(GameCommands.State, Outside.common.Sheet.Current, PopupManager.Instance.GetCurrentPopup<UIPopup>(), MenuManager.Instance.CurrentMenuType,
        Moment.IsShopping, Moment.Menu.OrNone() is { mIsVaderEdulving: true }, PurseWatch.Purse.Coins, PurseWatch.Purse.Gems);

    private static string WordsOn(Button button) => string.Join(' ', button.Thing.GetAllBelow<Label>().Select(static label => label.Text));
    private static string Name(Press press) => $"{press.Screen}/{press.Button.Thing.Name} '{press.Words}'";
}
