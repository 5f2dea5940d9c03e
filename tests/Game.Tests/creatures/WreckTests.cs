using SharkTide.Content.spawning;

namespace SharkTide.GameTests;

public sealed class WreckTests : WorldGame
{
    /// <summary>What reaches far into its neighbour looks like needles and loose plates.</summary>
    [Theory]
    [InlineData("FishingBoat")]
    [InlineData("Yacht")]
    [InlineData("TitanicBoat")]
    [InlineData("Sub")]
    public void A_broken_hull_falls_into_pieces_that_end_at_the_cracks(string name)
    {
        List<Thing> parts = [.. Templates.Get(Wreckage.Folder + name)!.Children];
        parts.RemoveAll(static part => part.Name != "Part");
        Assert.InRange(parts.Count, 2, 3);
        for (var i = 1; i < parts.Count; i++)
        {
            var (left, right) = (parts[i - 1], parts[i]);
            var (end, start) = (left.LocalPosition.X + left.Get<MeshView>()!.Mesh!.High.X, right.LocalPosition.X + right.Get<MeshView>()!.Mesh!.Low.X);
            Assert.InRange(end - start, -0.05f, 0.8f);
        }
    }
}
