/*
 * Measures wreckage at rest and in motion. For ships, the "Part" children are read straight from
 * the template, and neighbouring meshes are compared edge to edge along X. For aircraft, one piece
 * is dropped from above the surface at y = 0 and followed through fall, splash and sinking.
 */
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
            // A negative gap is an overlap: 0.05 of it is allowed, and at most 0.8 of open space.
            // Pairs follow child order, so a template must list its parts by rising X.
            Assert.InRange(end - start, -0.05f, 0.8f);
        }
    }

    [Theory]
    [InlineData("Helicopter")]
    [InlineData("BiPlane")]
    public void What_is_torn_apart_in_the_air_falls_splashes_and_then_sinks(string name)
    {
        Run("reef");
        Put(0, -5);
        var part = Templates.Make(Wreckage.Folder + name, new Vector3(0, 9, 0))!.Child("Part")!;
        var fastest = 0f;
        Until(() =>
        {
            fastest = MathF.Max(fastest, -part.Get<Body>()!.Velocity.Y);
            return part.Position.Y < 0;
        }, 2.5f);
        Assert.True(fastest > 8, $"{fastest}");
        Frames(1);
        Assert.NotEqual(0, World.Find<BatchedParticleManager>()!.Thing.FindBelow("ParticleBatcher(PS_splashMedium)")!.Get<ParticleView>()!.Count);
        Seconds(0.7f);
        // At most 7 after more than 8 in the air shows that the water brakes the piece; at least 1
        // shows that it still sinks.
        Assert.InRange(-part.Get<Body>()!.Velocity.Y, 1, 7);
    }
}
