/*
 * Parses a spawn row from JSON, lets it work out its points in the game's world, and checks their
 * number and height.
 */
using SharkTide.Content.spawning;

namespace SharkTide.GameTests;

public sealed class PlaceTests : FreshGame
{
    [Theory]
    // The tourist island stands from x -350 to -262 and is at most 6 high; the floor below it lies near -50.
    [InlineData("""{ "on": "land", "from": -420, "to": -200, "every": 20 }""", 4, 0, 7)]
    [InlineData("""{ "on": "floor", "from": -340, "to": -280, "every": 20 }""", 4, -56, -44)]
    [InlineData("""{ "on": "surface", "from": -440, "to": -280, "every": 40 }""", 2, 0, 0)]
    [InlineData("""{ "on": "floor", "at": [ [-60, -52] ] }""", 1, -61, -55)]
    [InlineData("""{ "on": "land", "area": "Arctic", "at": [ [-1580, 0] ], "lift": 1 }""", 1, 11, 13)]
    public void Places_stand_on_what_their_row_names(string row, int count, float lowest, float highest)
    {
        List<Vector2> points = [.. DataFile.Read<SpawnRow>("row", row)[0].Points()];
        // Both ends of a range count: from -340 to -280 in steps of 20 gives -340, -320, -300 and
        // -280, so 4 points.
        Assert.Equal(count, points.Count);
        Assert.All(points, point => Assert.InRange(point.Y, lowest, highest));
    }
}
