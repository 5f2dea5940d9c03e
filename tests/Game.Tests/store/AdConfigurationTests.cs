/*
 * Feeds small pieces of configuration to the managers of ad locations and of player tiers and
 * checks what they make of them. Wrong members fall back to defaults, while entries that cannot be
 * used are dropped and logged. Rules are tried alone first, then as the filters and controls of
 * whole tiers.
 */
using ZELK.Ads.Location;
using ZELK.Ads.Segmentation;

namespace SharkTide.GameTests;

/// <summary>Placements and tiers, as the configuration writes them.</summary>
public sealed class AdConfigurationTests : FreshGame
{
    private const string Ids = """ "IDs": {"google": {"phone": "id", "tablet": "id"}} """;

    /// <summary>
    /// The time-out is read only from a string, so the number 7 gives 0. Types are matched by exact
    /// case, and "2" is not taken as an enum's number.
    /// </summary>
    [Theory]
    [InlineData("\"Name\": \"a\", \"Type\": \"V4VC\", \"Timeout\": \"7\", \"Reward\": \"gems\"," + Ids, "a id V4VC 7 gems")]
    [InlineData("\"Name\": \"a\", \"Type\": \"v4vc\", \"Timeout\": 7," + Ids, "a id Unknown 0 ")]
    [InlineData("\"Name\": 1, \"Type\": \"2\", \"Timeout\": \"soon\"," + Ids, " id Unknown 0 ")]
    public void A_placement_makes_do_with_odd_members(string members, string expected)
    {
        var place = new AdLocationManager().CreateLocationFromData(Json.Read($"{{{members}}}"))!;
        Assert.Equal(expected, $"{place.Name} {place.AdID} {place.Type} {place.Timeout} {place.Reward}");
    }

    /// <summary>
    /// Of five entries, three drop out: one without IDs, one without a name, one whose IDs lack the
    /// platform. The Banner stands before the Video, so the lookup finds it.
    /// </summary>
    [Fact, LogsFault("Cannot create AdLocation", "Cannot update AdLocationManager")]
    public void Broken_placements_are_skipped_and_the_first_of_a_name_wins()
    {
        var places = new AdLocationManager();
        places.UpdateConfiguration($$"""
            {"AdConfiguration": {"Locations": [ {"Name": "a", "Type": "Video"}, {"Type": "Video", {{Ids}} },
              {"Name": "a", "Type": "Video", "IDs": {"other": {} } },
              {"Name": "a", "Type": "Banner", {{Ids}} }, {"Name": "a", "Type": "Video", {{Ids}} } ] } }
            """);
        Assert.Equal((2, AdType.Banner), (places.Locations.Count, places.GetLocationForName("a")!.Type));
        Assert.True(places.Locations[0].Equals(places.Locations[1]));
        places.UpdateConfiguration("{}");
        Assert.Null(places.GetLocationForName("a"));
    }

    /// <summary>
    /// The size is the diagonal in pixels over dpi: 250 by 600 gives 650, at 100 dpi exactly 6.5
    /// inches, which is not yet a tablet.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 440, false)]
    [InlineData(250, 600, 100, false)]
    [InlineData(1600, 2560, 320, true)]
    [InlineData(800, 600, 0, true)]
    public void Tablets_are_larger_than_six_and_a_half_inches(int width, int height, float dpi, bool isTablet) =>
        Assert.Equal(isTablet, AdLocationManager.IsDeviceTablet(width, height, dpi));

    /// <summary>
    /// The signs stand for 9, 10 and 11 in turn. An operator without a number lets all three pass;
    /// a missing, misspelt or indented operator lets none pass.
    /// </summary>
    [Theory]
    [InlineData("=10", "-+-")]
    [InlineData("!=10", "+-+")]
    [InlineData("<10", "+--")]
    [InlineData("<= 1e1", "++-")]
    [InlineData(">10", "--+")]
    [InlineData(">=10.0", "-++")]
    [InlineData(">=", "+++")]
    [InlineData("<=-1", "---")]
    [InlineData("10", "---")]
    [InlineData("=>10", "---")]
    [InlineData(" <=10", "---")]
    public void Rules_compare_nine_ten_and_eleven(string text, string expected)
    {
        var rule = new AdSegmentationManager().CreateDimensionFromData("x", text, AdSegmentationDimensionType.Filter)!;
        Assert.Equal(expected, string.Concat(Array.ConvertAll([9, 10, 11], value => rule.Valid(value) ? '+' : '-')));
    }

    [Fact, LogsFault("Cannot create tier", "Cannot create dimension")]
    public void The_first_tier_whose_filters_pass_decides()
    {
        var tiers = new AdSegmentationManager();
        tiers.UpdateConfiguration("""
            {"AdConfiguration": {"Tiers": [ {"runs": ">0"}, {"Name": "broken", "Control": 1},
              {"Name": "unmeasured", "Control": {"never": ">=0"}},
              {"Name": "A", "runs": ">=3", "Control": {"time": ">=300"}}, {"Name": "B", "runs": 3} ]}}
            """);
        string? TierOf(int runs, int time)
        {
            tiers.UpdateDimensions([new("runs", runs), new("time", time)]);
            return tiers.GetPlayerTier()?.Name;
        }
        // With 5 runs A's filter passes, so A decides: at time 100 its control fails and the
        // answer is null, not B. With 1 run A's filter fails and the search goes on to B.
        Assert.Equal(("A", null, "B"), (TierOf(5, 300), TierOf(5, 100), TierOf(1, 100)));
    }
}
