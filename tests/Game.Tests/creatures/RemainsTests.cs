/*
 * Bites prey or hands finds to a display, lets time run, and counts what is in the world at set
 * moments. Each count comes in two stages: soon after the event, when the remains must be there,
 * and some seconds later, when they must be gone. The number and spread of the pieces are checked
 * apart from that, straight from Edible.GibsOf. Waits add up within a test, so changing one moves
 * the later checks too.
 */
using Size = Edible.GibSpawnType;
using TypeID = TypeAttributes.TypeID;

namespace SharkTide.GameTests;

/// <summary>What is left of the eaten: corpses, loose pieces, and what flies to the display.</summary>
public sealed class RemainsTests : Lab
{
    /// <summary>
    /// Four parts hang below a dormant root, one of them named as the corpse's root, and three
    /// loose pieces are expected from them. Each part gets a material of its own, which the test
    /// for shared materials needs.
    /// </summary>
    private static Thing CorpseTemplate()
    {
        var root = Templates.Dormant("corpse");
        root.Add<Corpse>().m_corpseRootName = "body";
        foreach (var name in new[] { "body", "fin", "tail", "head" })
        {
            new Thing(name, root).Add<MeshView>().Material = new Material("creature");
        }
        return root;
    }

    private static int Pieces => World.FindAll<CorpseGib>().Count;

    [Theory]
    [InlineData(Edible.KillStyle.normal)]
    [InlineData(Edible.KillStyle.instagibs)]
    public void A_corpse_takes_the_place_of_the_eaten_and_all_of_it_goes(Edible.KillStyle style)
    {
        var prey = Prey("Cod", shark.position + Vector3.UnitX);
        prey.m_corpsePrefab = CorpseTemplate();
        // Counted with prey and template already there. The end must be below this number, as the
        // prey itself has to be gone too.
        var before = World.ThingCount;
        Assert.True(Bite(prey, style));
        Seconds(0.5f);
        Assert.Equal((false, 3), (prey.Alive(), Pieces));
        // The set keeps equal materials once, so a single entry means that the pieces, made with
        // different ones, have come to share one.
        var materials = new HashSet<Material?>();
        Seconds(0.4f);
        foreach (var piece in World.FindAll<CorpseGib>()) materials.Add(piece.Get<MeshView>()!.Material);
        Assert.Single(materials);
        Seconds(5);
        Assert.Equal(0, Pieces);
        Assert.Empty(World.FindAll<Corpse>());
        Assert.True(World.ThingCount < before, $"{World.ThingCount - before} things are left");
    }

    [Fact]
    public void The_boss_of_the_litter_bursts_into_it_and_all_of_that_goes()
    {
        Assert.True(Bite(Prey("Rez_TrashBoss"), Edible.KillStyle.instagibs));
        Seconds(0.5f);
        Assert.Equal((7, 1), (Pieces, World.FindAll<ParticleSystemDestroyer>().Count));
        Seconds(5);
        Assert.Equal((0, 0, 0), (Pieces, World.FindAll<ParticleSystemDestroyer>().Count, World.FindAll<Corpse>().Count));
    }

    [Theory]
    // size, with a corpse, extra gore, few pieces -> pieces, radius
    [InlineData(Size.none, false, false, false, 0, 0)]
    [InlineData(Size.none, false, true, false, 1, 0.2f)]
    [InlineData(Size.none, true, true, false, 18, 2.4f)]
    [InlineData(Size.large, false, true, true, 9, 2.4f)]
    [InlineData(Size.medium, false, false, true, 3, 0.2f)]
    public void Large_prey_bursts_into_more_pieces(Size size, bool hasCorpse, bool extraGore, bool few, int pieces, float radius)
    {
        // A corpse makes the difference for prey without a size: extra gore alone gives 1 piece,
        // with a corpse it gives 18.
        var gibs = Edible.GibsOf(size, hasCorpse, extraGore, few);
        Assert.Equal(pieces, gibs.pieces);
        Assert.Equal(radius, gibs.radius, 3);
    }

    [Fact]
    public void What_was_found_flies_to_the_display_and_drops_away()
    {
        var display = new Thing("display").Add<EdibleVisualiser>();
        Thing Found(TypeID type)
        {
            var thing = new Thing("find", null, shark.position);
            thing.Add<TypeAttributes>().ID = type;
            var view = thing.Add<MeshView>();
            view.Material = new Material("creature");
            view.Mesh = new MeshMaker().Build("find");
            return thing;
        }
        display.Capture(Found(TypeID.sardine));
        // A sardine is no find for the display, so it must stay idle.
        Assert.Equal(EdibleVisualiser.State.disabled, display.state);
        display.Capture(Found(TypeID.collectableItem3));
        Seconds(1.2f);
        Assert.Equal(EdibleVisualiser.State.hold, display.state);
        // Held on to because Shown points to the second find after the next capture, and the first
        // must then be dead.
        var first = display.Shown!;
        // The next one takes its place.
        display.Capture(Found(TypeID.liveEventCollectable));
        Seconds(1.1f);
        Assert.False(first.Alive());
        Assert.Equal(0.5f, display.Shown!.LocalScale.X, 2);
        // With the 1.1 seconds before, the second find has had 4.3 seconds to be shown and to drop
        // away.
        Seconds(3.2f);
        Assert.Equal(EdibleVisualiser.State.disabled, display.state);
        Assert.Null(display.Shown);
    }
}
