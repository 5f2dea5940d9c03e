/*
 * Follows the game's other requests to the partner: the gem log, the check of a nickname, the
 * first score and the videos. Faults are injected at the partner's side to make it silent, wrong
 * or talkative, and the answers that reach the caller are gathered in one list. Comparing that
 * list as a whole shows both that an answer came and that it did not come twice.
 */
using System.IO;
using QZM;
using SharkTide.Outside.common;

namespace SharkTide.GameTests;

/// <summary>What the edition asks of the partner, all the way to its counterpart and back.</summary>
public sealed class PartnerServiceTests : PartnerGame
{
    private readonly List<string> results = [];

    private static VideoAdsManager Videos => VideoAdsManager.Instance;

    private void Watch(string who) => Videos.ShowAd(AdLocationName.SaveMe, video => results.Add($"{who} {video.Type}"));

    [Fact]
    public void Spent_gems_stand_in_the_partners_log()
    {
        Start();
        Purse.PremiumCurrency = 50;
        // 50 less 10 leaves the 40 that the log must name as remaining.
        Currency.minusGems(10, ZELKAnalytics.CURRENCY_SOURCES.DailyShark, "thing", 1, SharkStats.EAddCurrencyMode.None);
        Frames(5);
        FileWriter.Finish();
        // The log is read from disk, which is why the writer had to finish first. The last
        // matching line is taken, as the start may have logged others.
        var line = Array.FindLast(File.ReadAllLines(Path.Combine(Profile, "outside", "partner-log.jsonl")), line => line.Contains("\"91\""));
        // The details are JSON inside a JSON string, so their quotes are escaped; without the
        // backslashes the pieces can be compared plainly.
        foreach (var piece in (string[])["\"updateType\":\"0\"", "\"itemCount\":10,", "\"remains\":40,"]) Assert.Contains(piece, line!.Replace("\\", ""));
    }

    [Theory]
    [InlineData("小白鲨", null, null)]
    [InlineData("客服小鲨", null, TextKey.sensitiveText)]
    [InlineData("小白鲨", "status:1", TextKey.unknownError)]
    [InlineData("小白鲨", "silence", TextKey.unknownError)]
    public void A_name_gets_one_answer(string name, string? fault, string? errorKey)
    {
        Start();
        if (fault != null) Faults.Inject("partner/editNickName", fault);
        using var checker = new SensitiveTextChecker();
        checker.check(name, error => results.Add(error?.Message ?? "fine"));
        // Long enough for the silent case to run out of patience, and for a second answer to show
        // itself if there were one.
        Seconds(11);
        Assert.Equal([errorKey == null ? "fine" : Localization.Get(errorKey)], results);
    }

    [Fact]
    public void The_first_score_is_handed_in_at_every_start_until_the_partner_has_taken_it()
    {
        // Set before the start, since the score is handed in during it. The mark SubmitScore
        // appears only once an answer has come.
        Faults.Inject("partner/submitRankScore", "silence");
        Start();
        Assert.False(Preferences.Has("SubmitScore"));
        Restart();
        Assert.Equal(1, Preferences.Number("SubmitScore", 0));
    }

    [Fact]
    public void Every_request_for_a_video_is_answered_once()
    {
        Start();
        Videos.Initialize();
        // The partner reports this video twice, and the second report must not reach the caller.
        Faults.Inject("partner/showVideoAD", "twice", 1);
        Watch("whole");
        Seconds(6);
        Watch("left");
        Choose("提前关闭");
        Assert.True(Videos.closeSaveVideoMid);
        Faults.Inject("partner/showVideoAD", "code:0", 1);
        Watch("forgotten");
        Frames(10);
        // The earlier request has to be settled as a Failure before this one gets its own result.
        Watch("next");
        Seconds(6);
        Faults.Inject("partner/showVideoAD", "silence", 1);
        BFOAPI.isSpinnerRunning = true;
        Watch("unanswered");
        // Covers the length of a video and the full wait for an answer, after which silence counts
        // as Failure.
        Seconds(6 + PartnerPatience.Seconds);
        Assert.Equal(["whole Success", "left Error", "forgotten Failure", "next Success", "unanswered Failure"], results);
    }

    [Fact]
    public void A_channel_without_videos_takes_the_spinner_away_and_shows_none()
    {
        Start("partner.channel=2567662358369864");
        BFOAPI.isSpinnerRunning = true;
        Watch("nobody");
        Frames(10);
        // The callback is not called at all on this channel, so callers cannot wait for it.
        Assert.Equal((false, null, 0), (BFOAPI.isSpinnerRunning, Sheet.Current, results.Count));
    }
}
