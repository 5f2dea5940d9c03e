using System.Globalization;
using SharkTide.Driver;

namespace SharkTide.GameTests;

/// <summary>A newcomer is left in peace, however well he plays and whenever he comes.</summary>
public sealed class FirstStartsTests : WorldGame
{
    private const string Controls = "Popup_ShowControlsOrCalibration", Prize = "Popup_LiveEventReward";

    /// <summary>More than the good player makes with a mako.</summary>
    private const int Score = 150_000;

    private readonly List<string> unasked = [];

    [Theory]
    [InlineData("2026-12-24", 1, "", "")] // Christmas, and a shark on sale
    [InlineData("2027-01-09", 2, Prize, "")] // into the treasure week
    [InlineData("2026-11-04", 7, Prize, Prize)] // a new contest every time, one of them with a pack
    public void Each_of_the_first_three_starts_opens_at_most_one_window_by_itself(string firstDay, int daysBetween, string second, string third)
    {
        var day = DateTime.Parse(firstDay, CultureInfo.InvariantCulture).AddHours(12);
        Assert.Equal(Controls, Session(day, SharkType.reef));
        Assert.Equal(second, Session(day.AddDays(daysBetween), SharkType.mako));
        Assert.Equal(third, Session(day.AddDays(2 * daysBetween), SharkType.mako));
    }

    /// <summary>Two runs, each of which grows the shark fully and scores in the contest; the second is with the mako.</summary>
    private string Session(DateTime now, SharkType shark)
    {
        Preferences.Flush();
        FileWriter.Finish();
        Loop.Reset();
        Date.Start = now;
        (Clock.Source, Preferences.UserFolder, Input.IsScripted) = (Date, Profile, true);
        unasked.Clear();
        Scenes.LoadNow("MainMenu");
        LingerIn("InFrontEnd", 8);
        Play(shark);
        var mako = Deza._Instance._SharkStats.GetStats(SharkType.mako)!.progress;
        mako.buyLocked = mako.playLocked = false;
        Play(SharkType.mako);
        return string.Join(", ", unasked);
    }

    private void Play(SharkType shark)
    {
        Deza._Instance._SharkStats.currentShark = shark;
        Deza._Instance.StartRoutine(Deza._FlowManager.LaunchGamePlay_fromLoadingTips());
        LingerIn("InGame", 3);
        GameCommands.Set("score", Score);
        GameCommands.Set("growth", 1);
        ZELK.LiveEvents.LiveEventsManager.Instance.CurrentLiveEvent?.UpdateScore(20);
        Frames(2);
        Assert.True(Deza._Instance._GameStats.GetStat(GameStats.StatsType.highestScore) >= Score);
        GameLogic.OnPlayerDeath();
        LingerIn("InFrontEnd", 5);
    }

    private void LingerIn(string state, float seconds)
    {
        var frames = 0;
        Until(() =>
        {
            if (Clock.FrameCount % 20 == 0) CloseWindow();
            return GameCommands.State == state && ++frames > seconds * 30;
        }, 60);
    }

    private void CloseWindow()
    {
        if (PopupManager.Instance.GetCurrentPopup<UIPopup>() is not { } window) return;
        if (window is not Popup_ResultsScreen) unasked.Add(window.GetType().Name);
        GameCommands.Close();
    }
}
