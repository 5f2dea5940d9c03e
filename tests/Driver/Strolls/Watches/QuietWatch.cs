/*
 * Checks in every look that menus, windows and the run have been left in working order, by handing
 * named promises to Expect. Most are written as "not in this state, or the promise holds", so a
 * promise counts as kept wherever it does not apply. Look goes through menus, home, windows and
 * run in turn; these share no fields that change, so each reads the game afresh. The name of a
 * promise is also what ties its calls together.
 */
using System.Linq;
using SharkTide.Outside.common;
using Menu = MenuManager.EMenuType;

namespace SharkTide.Driver;

/// <summary>What has closed leaves nothing behind it paused, dimmed or deaf.</summary>
public sealed class QuietWatch : Watch
{
    /// <summary>
    /// Limits handed to Expect, from short to long. Never is a limit too: 450, ten times Soon.
    /// </summary>
    private const int Soon = 45, Late = 240, Never = 450;

    private static GUIRoot Gui => GUIRoot.Instance;
    private static CurrencyManager Purse => CurrencyManager.Instance!;
    private static SharksCarouselManager? Row => SharksCarouselManager.Instance;
    private static Menu Open => MenuManager.Instance.CurrentMenuType;

    public override void Look()
    {
        LookAtMenus();
        if (Moment.Menu.OrNone() is { } menu && Moment.IsAtHome) LookAtHome(menu);
        else foreach (var promise in home) Expect(promise, true);
        LookAtWindows();
        LookAtRun();
    }

    private const string Row0 = "The main menu shows its sharks", Middle = "The shark in the middle is the chosen one",
        Turned = "The row of sharks can be turned", Camera0 = "The camera stands before the chosen shark",
        Body0 = "The chosen shark is there", Duel0 = "A duel ends with its screens", Trial0 = "A trial ends with its screens",
        Way = "The main menu offers something to do with a shark";
    /// <summary>
    /// Must hold the promises that LookAtHome makes, under the same names: one left out would not
    /// be reported as kept when the player leaves.
    /// </summary>
    private static readonly string[] home = [Row0, Middle, Turned, Camera0, Body0, Duel0, Trial0, Way];

    private void LookAtHome(UIMenu_Main menu)
    {
        var shark = Deza._Instance._SharkStats.currentShark;
        Expect(Row0, Row is { Thing.IsActive: true }, Soon);
        Expect(Duel0, !QZM.PVPUIManager.isPVP && QZM.QZMPVPManager.Instance.standIn == null, Soon);
        Expect(Trial0, !QZM.DataVaderEdu.isTrial, Soon);
        // While a shark is being revealed, or without a row, the promises below are not looked at
        // in either sense.
        if (menu.IsRevealing || Row.OrNone() is not { } row) return;
        Expect(Middle, row.ActiveShark == shark, Soon, () => $"{row.ActiveShark} instead of {shark}");
        Expect(Body0, row.GetMenuShark(shark) is { Thing.IsActive: true }, Soon, shark.ToString);
        // Only the distance from side to side counts: camera at 12 and shark at 5 are 7 apart and
        // pass, at 4 they are 8 apart and do not. A missing shark passes here, as the promise
        // before already covers it.
        Expect(Camera0, !row.m_sharksCam.Alive() || row.GetMenuShark(shark) is not { } body
            || MathF.Abs(row.m_sharksCam.Position.X - body.Thing.Position.X) < 8, Soon, shark.ToString);
        Expect(Turned, row.SharkDragEnabled, Soon);
        // One visible part of the five is enough. A shark that the recharge reward keeps locked
        // needs none.
        Expect(Way, QZMApp.Instance.qzmIAPRechargeReward.isLocked(shark)
            || new[] { menu.m_buttonPlayAnchor, menu.m_buttonEquipAnchor, menu.m_buttonsCostBox, menu.m_buttonLockedAnchor, menu.m_buttonEvolveAnchor }
            .Any(static part => part.OrNone() is { IsActive: true }), Soon, shark.ToString);
    }

    private void LookAtMenus()
    {
        var isMenu = GameCommands.State == "InFrontEnd" && Open is not (Menu.None or Menu.LoadingSpinner);
        // Stricter than isMenu: nothing may lie over the menu, and no shark may be evolving or
        // being revealed, since those may rightly dim or block it.
        var isQuiet = isMenu && Moment.IsUncovered && Moment.Menu.OrNone() is not ({ mIsVaderEdulving: true } or { IsRevealing: true });
        var bar = Purse.m_uICurrencyScript!.Thing;
        // Three things must agree: the clock at full speed, the flag off, and nobody left in the
        // stack of pauses.
        Expect("Nothing is paused in the menus", !isMenu || Clock.Scale == 1 && !App.paused && App.PauseStack.Count == 0, Soon,
            static () => $"{Open}: time {Clock.Scale}, {App.PauseStack.Count} want a pause");
        Expect("A menu answers when nothing lies over it", !isQuiet || Gui.InteractableUI && Gui.m_menuCanvasGroup.IsInteractable, Soon,
            static () => Open.ToString());
        Expect("The purse is bright when nothing lies over it", !isQuiet || !bar.IsActive || !Purse.IsDimmed, Soon, static () => Open.ToString());
        Expect("The main menu shows the purse", !isQuiet || Open != Menu.Main || bar.IsActive, Soon);
        // The name is fetched in a lambda because Children[0] exists only while the layer is not
        // empty.
        Expect("A closed window is gone", !isQuiet || Gui.m_popupsLayer.Children.Count == 0, Soon, static () => Gui.m_popupsLayer.Children[0].Name);
        if (Clock.FrameCount % 15 == 0)
        {
            // In other states, or with the map open, 1 is put in place of the count, and the
            // promise holds. Otherwise none is as wrong as two.
            var ears = GameCommands.State is "InFrontEnd" or "InGame" && UIHudManager.Instance is not { IsMapOpened: true }
                ? World.FindAll<SoundListener>().FindAll(static ear => ear.On && ear.Thing.IsActive).Count : 1;
            Expect("The game has one pair of ears", ears == 1, 6, () => $"{Open}: {ears}");
        }
    }

    private void LookAtWindows()
    {
        var top = PopupManager.Instance.GetCurrentPopup<UIPopup>().OrNone();
        // A sheet, something in the top layer or the busy sign may take the keys from the window,
        // so the selection is judged only without them.
        var isFree = top.Alive() && !Sheet.Current.Alive() && !Gui.topLayerChild().Alive() && !Gui.IsSpinnerEnabled();
        // A duel is exempt: its time may run on behind a window.
        Expect("The run stands still behind a window", !(GameCommands.State == "InGame" && top.Alive() && !QZM.PVPUIManager.isPVP && Clock.Scale != 0), 20,
            () => Screens.NameOf(top!));
        // Nothing selected is allowed, and so is a selection inside a Modal. The promise can break
        // only with a window and a selection there, which is why the text may use both unchecked.
        Expect("Keys are in the topmost window", !isFree || !Interface.IsByKeys || Interface.Selected.OrNone() is not { } selected
            || selected.GetAbove<UIPopup>() == top || selected.GetAbove<Modal>().Alive(), 20,
            () => $"{Screens.NameOf(top!)}, and {Interface.Selected!.Parent?.Name}/{Interface.Selected.Name} is selected");
    }

    private void LookAtRun()
    {
        // The results want both at once: a clock that moves, and App.paused set, as the next
        // promise asks. The flag alone does not tell whether time stands still.
        Expect("Time runs on behind the results", GameCommands.State != "ResultsScreen" || Clock.Scale > 0, Soon,
            static () => $"{App.PauseStack.Count} want a pause");
        Expect("A run is over when its results are shown", GameCommands.State != "ResultsScreen" || App.paused, Soon);
        Expect("The sea waits for who is elsewhere", Window.HasFocus || !Moment.IsSwimming, 60);
        var isSwimming = Moment.IsSwimming;
        // Slow motion is the one excuse for a clock that is not at 1 while the shark swims.
        var isSlow = App.gameLogic.Alive() && App.gameLogic.m_isInSlowMotion;
        Expect("Time runs while the shark swims", !isSwimming || Clock.Scale == 1 || isSlow, 60, static () => Clock.Scale.ToString());
        Expect("Nobody wants a pause while the shark swims", !isSwimming || App.PauseStack.Count == 0, 30);
        Expect("The displays answer while the shark swims", !isSwimming || Gui.InteractableUI, 30);
        Expect("The sea can speak while the shark swims",
            !isSwimming || UIHudManager.Instance!.ScreenMessage is not { } messages || messages.Thing.IsActive, 30);
        Expect("The shark can be steered", !isSwimming || GameLogic.player!.SharkCanMove, Never);
        // Any position forced on the camera breaks this; having no camera does not.
        Expect("The camera follows the shark", !isSwimming || GameLogic.gameCamera is not { OverrideDesiredPosition: not null }, Never);
        Expect("The purse of the menus stays there", !isSwimming || !Purse.m_uICurrencyScript!.Thing.IsActive, Soon);
        var sounds = Deza._Instance._SoundPlayer;
        // Silence is allowed outside the run, in a pause, with the sound muted, and while a jingle
        // plays.
        var isMute = GameCommands.State != "InGame" || App.paused || sounds.IsSoundMuted || sounds.IsJingling();
        Expect("The sea has music", isMute || sounds.IsMusicPlaying, Late);
    }
}
