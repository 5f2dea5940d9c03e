/*
 * Breaks wrecks, bursts and walls apart, counts the flying pieces early and then waits until they
 * have cleared themselves away. Templates are built dormant and take effect only once a copy is
 * made. The counts are taken within a few frames or through Watch, because the pieces soon delete
 * themselves.
 */
using System.Linq;
using SharkTide.Content.bodies;
using SharkTide.Content.spawning;

namespace SharkTide.GameTests;

/// <summary>What flies apart, and that it all goes away.</summary>
public sealed class DebrisTests : FiringRange
{
    [Theory]
    [InlineData(false, 16)]
    [InlineData(true, 48)]
    public void A_wreck_throws_its_parts_and_pieces_and_then_is_gone(bool isLarge, int pieces)
    {
        Begin();
        var (template, part) = (Templates.Dormant("wreck"), (Bodies.PropMesh("crate"), Vector3.Zero));
        if (isLarge) Wreckage.Wreck<MultipleExploder>(template, Wreckage.Metal, part, part, part);
        else Wreckage.Wreck<Exploder>(template, Wreckage.Metal, part, part, part);
        var wreck = Templates.Make(template, Afar);
        Frames(2);
        var thrown = World.FindAll<InitAutoDeleter>();
        // From the same three parts, MultipleExploder throws three times as many pieces as
        // Exploder: 48 against 16.
        Assert.Equal(pieces, thrown.Count);
        Assert.InRange(thrown.Select(static piece => piece.Get<MeshView>()!.Mesh).Distinct().Count(), 3, 16);
        Assert.All(wreck.GetAllBelow<Body>(), static body => Assert.InRange(body.Velocity.Length(), 1.5f, 5.5f));
        Seconds(3.2f);
        Assert.Empty(World.FindAll<AutoDeleter>());
    }

    /// <summary>
    /// With limits of 4 and 5 the count is exactly 4, so the upper limit is exclusive. An empty
    /// list yields no parts and no error.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 4)]
    public void Loose_parts_come_from_its_list_if_it_has_one(int kinds, int parts)
    {
        var burst = new Thing("burst").Add<PartsExplosion>();
        (burst.m_parts, burst.m_minNumParts, burst.m_maxNumParts) = (kinds == 0 ? [] : [Templates.Dormant("part")], 4, 5);
        Frames(2);
        Assert.Equal(parts, World.FindAll<Body>().Count);
        Seconds(2.1f);
        Assert.Empty(World.FindAll<AutoDeleter>());
    }

    [Fact]
    public void A_wall_throws_rocks_once_at_a_time_and_not_for_a_key_of_the_player()
    {
        Begin();
        var wall = Bodies.Prop(new Thing("block", null, Afar), "crate").Add<RocksExplosion>();
        wall.m_rockPrefab = Templates.Get("Prefabs/World/WallRock")!;
        Input.Set(Key.P, true);
        Assert.Empty(Watch<FallingRock>(0.1f));
        for (var round = 0; round < 2; round++)
        {
            wall.Play();
            // The second call comes while the first is still running and must add no rocks. The
            // next round shows that the wall can play again afterwards.
            wall.Play();
            Assert.InRange(Watch<FallingRock>(1.7f).Count, 3, 4);
            Assert.Empty(World.FindAll<FallingRock>());
        }
    }

    [Fact]
    public void Wreckage_forgets_its_speed_and_sinks()
    {
        var piece = new Thing("piece");
        piece.Add<Body>().Velocity = new Vector3(9, 9, 0);
        piece.Add<SinkingDebris>();
        Seconds(2);
        // Unchecked, a speed of 9 would have carried it to about 18 on both axes.
        Assert.True(Vector3.Distance(piece.Position, new Vector3(0, -6, 0)) < 0.4f, piece.Position.ToString());
    }
}
