/*
 * Brings the game from its splash scene into a running dive, makes saving fail, and checks what
 * closing the window does then. Window.MayClose is called again and again: its answer depends on
 * whether the question is already open, so the order of the calls matters. Once saving works
 * again, closing needs no question.
 */
using System.IO;
using static FlowManager.EState;

namespace SharkTide.GameTests;

/// <summary>The player closes the window.</summary>
public sealed class ClosingTests : FreshGame
{
    private static Popup_Message? Question => PopupManager.Instance.GetCurrentPopup<Popup_Message>().OrNone();

    /// <summary>In the sea, where the run would be lost.</summary>
    [Fact, LogsFault("The save was not written")]
    public void A_full_disk_makes_the_window_ask_before_it_closes()
    {
        Scenes.LoadNow("Splash");
        // Both waits stop after 1800 frames, so a start that hangs ends in a failed assertion and
        // not in an endless loop.
        for (var i = 0; i < 1800 && Deza._FlowManager?.State != InFrontEnd; i++) Frames(1);
        Frames(30);
        Deza._Instance.StartRoutine(Deza._FlowManager!.LaunchGamePlay_fromLoadingTips());
        for (var i = 0; i < 1800 && Deza._FlowManager is not { State: InGame, mNewFLowStateIsReady: true }; i++) Frames(1);
        Frames(30);
        PopupManager.Instance.GetCurrentPopup<UIPopup>().OrNone()?.Close(UIPopup.ECloseAction.AcceptButton, false);
        Frames(30);

        // A folder under the name of the file to be written makes the write fail without a full
        // disk.
        var block = Directory.CreateDirectory(Path.Combine(Profile, "local.sav.temp.new"));
        Assert.False(Window.MayClose!());
        Frames(30);
        Assert.Equal((Localization.Get("SAVE_FAILURE_QUIT_MSG"), true), (Question!.m_messageLabel!.Text, App.paused));

        // Whoever closes it once more means it; whoever stays is asked again the next time.
        Assert.True(Window.MayClose());
        Question!.OnCancelClicked();
        Frames(30);
        Assert.Equal((false, InGame, false), (App.paused, Deza._FlowManager.State, Window.WantsToClose));
        Assert.False(Window.MayClose());
        Frames(30);
        // Cancelling must also take back the second-close permission, or the next MayClose would
        // let the unsaved run go.
        Question!.OnCancelClicked();
        Frames(30);

        block.Delete();
        Assert.True(Window.MayClose());
        Assert.Null(Question);
    }
}
