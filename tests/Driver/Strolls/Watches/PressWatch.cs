using System.Linq;
using SharkTide.Outside.common;
using ModePage = QZM.QZMModeSelectPage;

namespace SharkTide.Driver;

/// <summary>
/// One press does one thing: who taps twice means the same button twice, whatever has come to its place meanwhile. And who comes back from
/// another program by a click means the window, and nothing in it.
/// </summary>
public sealed class PressWatch : Watch
{
    private const double SecondsOfTapping = 0.6;

    /// <summary>Whoever has moved the pointer farther than a press can shake it has aimed anew.</summary>
    private const float SamePlace = 14;

    private static readonly string[] ways =
        ["Button5", "Button6", "Button7", "Button8", "DPadLeft", "DPadRight", "DPadUp", "DPadDown", "Back", "Cancel"];

    private const int FramesToAct = 3, FramesOfReturn = 4, FramesToAnswer = 12;

    /// <summary>Whoever reaches for another key has seen what he presses. "Back" and the shoulder buttons press some buttons too.</summary>
    private enum Device { Mouse, Space, Submit, OtherKey }

    /// <summary>Without a button it was meant for the sea, or for nothing.</summary>
    private sealed record Press(string Button, string Words, bool LeadsBack, EvolveAttribute? Ability, Device By, Vector2 At, double Time,
        (int Coins, int Gems) Purse)
    {
        public override string ToString() => Button == "" ? "nothing" : $"{Button} '{Words}'";
    }

    /// <summary>What a press can begin or spend.</summary>
    private sealed record Scene(string State, Sheet? Sheet, UIPopup? Window, int Windows, MenuManager.EMenuType Menu, bool IsShopping,
        bool IsEvolving, int Coins, int Gems);

    private Press? last, second, first, unanswered;
    private Scene? before, sceneBefore;
    private Button? pressed;
    private int framesLeft, framesHere = FramesOfReturn, framesToAnswer;
    private (int, int, string) partsBefore;
    private bool isListening, hasHeard;

    public override void Look()
    {
        // The game forgets its listeners when it starts anew.
        if (!isListening) Interface.ButtonClicked += Hear;
        isListening = true;
        framesHere = Window.HasFocus ? framesHere + 1 : 0;
        HearOthers();
        // Whoever has walked on, or back, has aimed.
        if (Array.Exists(ways, Input.IsDown)) last = null;
        var now = SceneNow();
        if (second != null) Compare(now);
        if (second == null) before = now;
        if (unanswered != null) WaitForAnswer();
    }

    private void Hear(Button button)
    {
        hasHeard = true;
        if (before == null) return;
        var press = PressOf(button);
        if (!Window.HasFocus) Complain($"A press reaches the game while the player is at another program\n{press}");
        else if (press.By == Device.Mouse && framesHere <= FramesOfReturn)
            Complain($"The click that brings the player back to the window presses something\n{press}");
        if (Input.IsHeld(Key.LeftAlt)) Complain($"A shortcut of the window presses something\n{press}");
        Count("presses of buttons");
        if (last != null && IsTapped(last, press) && second == null)
        {
            Count("second presses");
            (first, second, framesLeft) = (last, press, FramesToAct);
        }
        // A grey one may have nothing to say at any time, nor the tab of the page that is open, the shark that is chosen, or a line of a list.
        var isOfOpenPage = (MenuManager.Instance.GetCurrentMenu.OrNone() as QZMMenu_SharkHome)?.ButtonOfTab.OrNone() == button
            || button.Thing.GetAbove<ModePage>() is { } page
                && Array.IndexOf([page.btnLeft, page.btnCenter, page.btnRight], button) == ModePage.m_index
            || Moment.Menu.OrNone()?.m_btnSharkSelectedDot.OrNone() == button;
        if (!Stroller.IsGrey(button) && button is not { Moves: false, ComesLast: true } && !isOfOpenPage
            && PopupManager.Instance.Notification.Alive() && PopupManager.Instance.GetPopupsCount() == 0
            && !GUIRoot.Instance.IsCovered && !Deza.IsButtonClickInProcess() && GameCommands.State == "InFrontEnd" && last?.ToString() != press.ToString())
        {
            (unanswered, pressed, framesToAnswer, sceneBefore) = (press, button, FramesToAnswer, before);
            partsBefore = PartsNow;
        }
        last = press;
    }

    private static Device Used => Input.IsDown(Key.Space) ? Device.Space : Input.IsDown("Submit") ? Device.Submit
        : Input.IsUp(Key.MouseLeft) ? Device.Mouse : Device.OtherKey;

    /// <summary>Taps on the sprint key, and clicks that lead the shark, are meant for the sea.</summary>
    private void HearOthers()
    {
        var isButton = hasHeard;
        hasHeard = false;
        if (isButton || Used == Device.OtherKey) return;
        // One that was not ready yet is meant all the same.
        var meant = Used == Device.Mouse ? AimedAt(Interface.Pointer.PressedAt) : Interface.Selected.OrNone()?.Get<Button>();
        last = PressOf(meant);
    }

    /// <summary>Below the busy sign the player sees what he wants.</summary>
    private static Button? AimedAt(Vector2 place) => !GUIRoot.Instance.IsSpinnerEnabled() ? Interface.Pointer.PressedOn.OrNone()?.GetAbove<Button>()
        : World.FindAll<Button>().FindLast(button => button.CanUse && button.Get<Engine.Area>()?.OnCanvas.Contains(place) == true);

    private static Press PressOf(Button? button) => new(button.Alive() ? $"{Screens.NameOf(button.Thing)}/{button.Thing.Name}" : "",
        button.Alive() ? WordsOn(button) : "", button is { ComesLast: true },
        button.OrNone()?.Thing.GetAbove<EvolveAttribute>().OrNone(), Used, Interface.Pointer.PressedAt, Clock.RealNow, PurseWatch.Purse);

    /// <summary>A tile hands the same press on to a button of its own. An ability is bought level by level, by one press after the other.</summary>
    private static bool IsTapped(Press one, Press next) => next.Time > one.Time
        && next.Time - one.Time <= (next.Ability.Alive() && next.Ability == one.Ability ? Interface.SecondsOfDoubleClick : SecondsOfTapping)
        && one.By == next.By && (next.By != Device.Mouse || Vector2.Distance(one.At, next.At) < SamePlace);

    private void Compare(Scene now)
    {
        // What has come anew with the same words asks for the same.
        var isSame = first!.ToString() == second!.ToString();
        var (where, found) = (second!.Button, $"first {first}, then {second}\nfrom {before}\nto {now}");
        // The first may have come too early to count.
        var hasPaid = before!.Coins < first.Purse.Coins || before.Gems < first.Purse.Gems;
        if ((hasPaid || !isSame) && (now.Coins < before.Coins || now.Gems < before.Gems))
        {
            Complain($"The second of two quick presses pays {(isSame ? "once more" : "for something else")}: {where}\n{found}");
        }
        else if (!isSame && !second.LeadsBack && HasBegun(now)) Complain($"The second of two quick presses begins something else: {where}\n{found}");
        else if (--framesLeft > 0) return;
        second = null;
    }

    /// <summary>Something has come, and not only gone.</summary>
    private bool HasBegun(Scene now) => !TellsOfDisk(now.Window) && (now.State != before!.State || now.Sheet.Alive() && now.Sheet != before.Sheet
        || now.Windows > before.Windows || now.Windows == before.Windows && now.Window != before.Window || now.Menu != before.Menu
        || now.IsShopping && !before.IsShopping || now.IsEvolving && !before.IsEvolving);

    /// <summary>That one comes by itself.</summary>
    private static bool TellsOfDisk(UIPopup? window) =>
        window.Alive() && Screens.NameOf(window).Contains(Localization.Get("FE_CLOUDSAVE_PREEMPT_SAVE_FAILURE_TITLE"));

    private void WaitForAnswer()
    {
        // The same notice may be the answer once more: then it is in the way again, where a press has just passed it over.
        // The busy sign says that somebody is asked.
        if (SceneNow() != sceneBefore || PartsNow != partsBefore || GUIRoot.Instance.IsSpinnerEnabled()
            || PopupManager.Instance.Notification is not { IsInTheWay: false }) unanswered = null;
        else if (--framesToAnswer == 0)
        {
            Complain($"A notice makes the menu deaf\n{unanswered}");
            unanswered = null;
        }
    }

    /// <summary>A switch shows its answer on itself, and be it that it says "on" instead of "off".</summary>
    private (int, int, string) PartsNow => pressed.Alive() ? (Screens.Parts, Screens.PartsOf(pressed.Thing), WordsOn(pressed)) : (Screens.Parts, 0, "");

    private static Scene SceneNow() => new(GameCommands.State, Sheet.Current, PopupManager.Instance.GetCurrentPopup<UIPopup>(),
        PopupManager.Instance.GetPopupsCount(), MenuManager.Instance.CurrentMenuType,
        Moment.IsShopping, Moment.Menu.OrNone() is { mIsVaderEdulving: true }, PurseWatch.Purse.Coins, PurseWatch.Purse.Gems);

    /// <summary>Without the number of its badge, which changes by itself.</summary>
    private static string WordsOn(Button button) => string.Join(' ',
        button.Thing.GetAllBelow<Label>().Where(static label => label.Thing.Parent?.Name != "Hopping").Select(static label => label.Text));
}
