/*
 * Plays the start of a game twice through the driver's scripted session and fails on whatever
 * faults a script leaves behind. Both scripts run on the same Profile, so the shark and the purse
 * that the second one expects have to come from what the first one left there.
 */
using SharkTide.Driver;

namespace SharkTide.GameTests;

/// <summary>The road of a new player, by mouse alone.</summary>
public sealed class SecondSharkTests : FreshGame
{
    public SecondSharkTests() => Builders.Discover(typeof(Session).Assembly);

    private static IReadOnlyList<string> Play(params string[] lines)
    {
        // Say swallows the session's output. A line that does not hold shows up in Faults, so an
        // empty list means that the whole script went through.
        var session = new Session { Scene = "Splash", Profile = Profile, Say = static _ => { } };
        session.Play(lines);
        return session.Faults;
    }

    [Fact]
    public void A_newcomer_swims_grows_up_buys_the_second_shark_and_finds_it_again()
    {
        // The purse starts at 2000 here and must end at 1200, so the mako takes 800.
        Assert.Empty(Play("until InFrontEnd", "step 260", "expect menu = FirstRun", "click 960 890", "until InGame", "step 60", "close", "step 30",
            // A long life in short.
            "set SharkStats.CurrentStats.m_progress.growth 1", "set SharkStats.CurrentStats.m_progress.biteLevel 5",
            "set SharkStats.CurrentStats.m_progress.speedLevel 5", "set SharkStats.CurrentStats.m_progress.boostLevel 5",
            "set SharkStats.Currency 2000", "die", "step 300", "close", "until InFrontEnd", "step 30",
            "step 105",
            // The menu has gone to the mako by itself.
            "expect SharksCarouselManager.ActiveSharkIndex = 1", "click 760 830", "step 20", "click 1050 750", "step 30",
                "expect purse = 1200"));
        Assert.Empty(Play("until InFrontEnd", "step 260", "expect menu = Main", "expect purse = 1200", "click 240 1014", "step 30",
            "expect SharksCarouselManager.ActiveSharkIndex = 1", "click 960 830", "until InGame", "expect SharkStats.currentShark = mako"));
    }
}
