using System.Linq;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using SharkTide.Content.bodies.props.afar;
using SharkTide.Content.bodies.props.stone;
using SharkTide.Content.spawning;
using SharkTide.Content.world;
using SharkTide.Content.world.planting;
using SharkTide.Driver;
using Area = AreaTransitionManager.Area;
using TypeID = TypeAttributes.TypeID;

namespace SharkTide.GameTests;

public sealed class SceneryTests : WorldGame
{
    private static List<Spawner> TreasurePlaces =>
        App.spawnerManager.allSpawners.Where(static place => place.m_spawnObject.OrNone()?.Tag == "CollectableItem").ToList();

    [Fact]
    public void Each_treasure_lies_in_the_water_looks_its_own_and_is_found_once_in_a_run()
    {
        Run("megalodon");
        var looks = new HashSet<Mesh>();
        Assert.Equal(15, TreasurePlaces.Count);
        foreach (var place in TreasurePlaces)
        {
            var (at, number) = (place.Thing.Position, place.m_overrideVariantValue);
            Assert.True(SeaMap.IsWater(at.XY(), 0.5f), $"Treasure {number} is buried at {at}");
            Assert.False(App.killManager.m_isCollectableCollected[number]);
            // It comes while the shark looks from a distance.
            Hover(at + new Vector3(0, 9, 0), 6);
            var treasure = Assert.Single(Treasures(), item => item.ID == TypeID.collectableItem1 + number);
            looks.Add(treasure.Thing.GetBelow<MeshView>()!.Mesh!);
            Hover(at, 5);
            Assert.True(App.killManager.m_isCollectableCollected[number], $"Treasure {number} was not taken");
        }
        Assert.Equal((15, 15), (looks.Count, Shark.numItemsCollectedThisSession));

        Hover(TreasurePlaces[0].Thing.Position + new Vector3(0, 9, 0), 10);
        Assert.Empty(Treasures());
        Assert.DoesNotContain(TreasurePlaces, static place => SpawnerManager.IsSpawnerPermanentlyDeleted(place.Thing.Name));
    }

    private static IEnumerable<TypeAttributes> Treasures() =>
        World.FindAll<TypeAttributes>().Where(static kind => TypeAttributes.IsCollectable(kind.ID));

    private static void Hover(Vector3 at, int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            Put(at.X, at.Y);
            Frames(1);
        }
    }

    [Fact]
    public void What_lies_in_the_cut_rock_is_in_it_from_end_to_end_and_in_nothing_else()
    {
        Run("reef");
        var seas = Array.ConvertAll(["MainMap", "Arctic", "AlienWorld", "CrabCave", "VolcanoIsland", "Titanic"], Land.Of);
        var names = DataFile.Records<Garden>("world/gardens.json").SelectMany(static garden => garden.buried).Append("den").ToHashSet();
        var finds = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray())
            .Where(member => names.Contains(member.Mesh.Name) || member.Mesh.Name.StartsWith("serpent-")).ToList();
        Assert.True(finds.Count > 200);
        var boxes = new List<(string Name, Vector2 Low, Vector2 High)>();
        foreach (var (mesh, _, pose) in finds)
        {
            var land = Array.Find(seas, sea => pose.M41 > sea.Left && pose.M41 < sea.Left + sea.Columns)!;
            var points = Array.ConvertAll(mesh.Points, point => Vector3.Transform(point, pose).XY());
            Assert.True(points.Max(land.OpenAt) < 0, $"{mesh.Name} at {pose.Translation} comes out of the rock");
            // The bones of a serpent are one behind the other.
            if (mesh.Name.StartsWith("serpent-")) continue;
            var (name, low, high) = (mesh.Name, points.Aggregate(Vector2.Min), points.Aggregate(Vector2.Max));
            Assert.DoesNotContain(boxes, other => low.X < other.High.X && high.X > other.Low.X && low.Y < other.High.Y && high.Y > other.Low.Y);
            // Nobody sees the same bones twice in one picture.
            Assert.DoesNotContain(boxes, other => name == other.Name && name != "den" && Vector2.Distance(low + high, other.Low + other.High) < 2 * 32);
            boxes.Add((name, low, high));
        }
    }

    [Fact]
    public void Shelves_end_in_the_tower_that_carries_them()
    {
        Run("reef");
        var all = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray()).ToList();
        // In caves they are ledges on the wall.
        var shelves = all.FindAll(static it => it.Mesh.Name == "terrace" && it.Pose.M43 > 15);
        var towers = all.FindAll(static it => it.Mesh.Name != "terrace" && Props.IsRock(it.Mesh.Name) && it.Mesh.High.Y * it.Pose.M22 > 3);
        Assert.True(shelves.Count > 60);
        foreach (var shelf in shelves)
        {
            var tip = Vector3.Transform(Cliffs.TipOfTerrace, shelf.Pose);
            var near = towers.FindAll(tower => MathF.Abs(tower.Pose.M41 - tip.X) < 4 && MathF.Abs(tower.Pose.M43 - tip.Z) < 16);
            Assert.True(near.Exists(tower => tip.Z > tower.Pose.M43 - 1), $"The shelf at {shelf.Pose.Translation} ends at {tip}");
        }
    }

    [Fact]
    public void Buildings_are_level_and_rise_from_the_ground()
    {
        Run("reef");
        var foundations = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray())
            .Where(static member => member.Mesh.Name.EndsWith(Props.Foundation)).ToList();
        var built = DataFile.Records<Landmark>("world/landmarks.json")
            .Where(static mark => mark.on == Landmark.Place.floor && Props.HasFoundation(mark.things[0])).ToList();
        Assert.Equal(built.Sum(static mark => mark.count), foundations.Count);
        foreach (var mark in built)
        {
            var (mesh, _, pose) = foundations.Find(it => it.Mesh.Name == mark.things[0] + Props.Foundation && MathF.Abs(it.Pose.M41 - mark.x[0]) < 1);
            Assert.Equal((0f, 0f), (pose.M12, pose.M32));
            var ground = SolidRock.LandOf(mark.area);
            Assert.All(mesh.Points.Where(point => point.Y < mesh.Low.Y + 0.1f).Select(point => Vector3.Transform(point, pose)),
                foot => Assert.True(ground.Holds(foot), $"{mark.things[0]} hangs above the ground at {foot}"));
        }
    }

    [Fact]
    public void No_tower_comes_out_of_what_lies_before_it()
    {
        Run("reef");
        var all = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray()).ToList();
        var towers = new SolidRock();
        foreach (var (mesh, _, pose) in all)
            if (Props.IsRock(mesh.Name) && mesh.Name != "terrace" && mesh.High.Y * pose.M22 > 3) towers.Add(mesh, pose);
        var shells = all.FindAll(static it => it.Mesh.Name == "great-pearl" && it.Pose.M43 > 15);
        Assert.True(shells.Count > 4);
        foreach (var (mesh, _, pose) in shells)
            Assert.True(!Array.Exists(mesh.Points, point => towers.Holds(Vector3.Transform(point, pose))), $"A rock comes out of the shell at {pose.Translation}");
    }

    [Fact]
    public void Places_that_are_to_be_bare_are()
    {
        Run("reef");
        var all = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray()).ToList();
        foreach (var place in DataFile.Records<BarePlace>("world/bare.json"))
            Assert.DoesNotContain(all, thing => place.Covers(thing.Mesh.Name, thing.Pose.Translation));
    }

    [Fact]
    public void What_is_as_large_as_a_rock_in_the_sea_has_a_grain_too()
    {
        var bare = new SortedSet<string>();
        foreach (var mark in DataFile.Records<Landmark>("world/landmarks.json"))
        {
            var isInSea = mark.on is Landmark.Place.floor or >= Landmark.Place.cave || mark.on == Landmark.Place.free && mark.y[0] < 0;
            if (!isInSea || mark.area == "Hyperspace") continue;
            foreach (var name in mark.things)
            {
                // The facets of crystals are their grain, and what shines needs none.
                if (name.Contains("crystals") || name.Contains("fruits") || name.EndsWith(Props.Lights)) continue;
                var mesh = Bodies.PropMesh(name);
                if ((mesh.High - mesh.Low).Length() * mark.size[^1] > 12 && Bodies.PropLook(name).Shader == "creature") bare.Add(name);
            }
        }
        Assert.Empty(bare);
    }

    [Fact]
    public void A_bank_in_the_haze_cuts_off_no_other_with_what_is_not_seen_of_it()
    {
        foreach (var bank in (string[])["bank-columns", "bank-glade", "bank-galleon"])
            Assert.All(Bodies.PropMesh(bank).Points, static point => Assert.InRange(point.Y, -Vistas.Dissolved - 0.01f, 40));
    }

    [Fact]
    public void Hills_whose_flanks_cross_stand_one_behind_the_other()
    {
        Run("reef");
        var hills = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray())
            .Where(static it => it.Mesh.Name.StartsWith("bank-")).Select(static it => it.Pose.Translation).ToList();
        Assert.True(hills.Count > 20);
        for (var i = 0; i < hills.Count; i++)
            for (var k = 0; k < i; k++)
            {
                var way = Vector3.Abs(hills[i] - hills[k]);
                Assert.True(way.X > 2 * Vistas.Wide || way.Y > Vistas.Dissolved || way.Z >= 1, $"{hills[i]} and {hills[k]} tear each other");
            }
    }

    [Fact]
    public void The_player_sees_the_outside_of_each_prop()
    {
        foreach (var name in Props.Names.Where(static name => !Props.IsThin(name)))
        {
            var (mesh, outside, inside) = (Bodies.PropMesh(name), 0, 0);
            for (var i = 0; i < 100; i++)
            {
                var at = Vector3.Lerp(mesh.Low, mesh.High, 0.5f) with { X = float.Lerp(mesh.Low.X, mesh.High.X, (i / 10 + 0.53f) / 10) };
                at.Y = float.Lerp(mesh.Low.Y, mesh.High.Y, (i % 10 + 0.47f) / 10);
                if (FirstSeen(mesh, at.XY()) is not { } turned) continue;
                if (turned > 0) outside++;
                else inside++;
            }
            Assert.True(inside <= outside, $"{name} is turned inside out");
        }
    }

    /// <summary>Above 0 if the nearest triangle that the player sees there looks at him, below 0 if it looks away.</summary>
    private static float? FirstSeen(Mesh mesh, Vector2 at)
    {
        var (nearest, turned) = (float.MaxValue, default(float?));
        for (var i = 0; i < mesh.Triangles.Length; i += 3)
        {
            var (a, b, c) = (mesh.Points[mesh.Triangles[i]], mesh.Points[mesh.Triangles[i + 1]], mesh.Points[mesh.Triangles[i + 2]]);
            static float Area(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
            var (whole, u, v) = (Area(a.XY(), b.XY(), c.XY()), Area(a.XY(), at, c.XY()), Area(a.XY(), b.XY(), at));
            if (MathF.Abs(whole) < 1e-8f || u / whole < 0 || v / whole < 0 || (u + v) / whole > 1) continue;
            var z = a.Z + (b.Z - a.Z) * u / whole + (c.Z - a.Z) * v / whole;
            if (z < nearest) (nearest, turned) = (z, whole);
        }
        return turned;
    }

    [Fact]
    public void The_dark_around_what_lies_in_the_cut_rock_is_painted_over_that_rock()
    {
        Run("reef");
        var rock = World.FindAll<MeshView>(withInactive: true).Where(static view => view.Material?.Shader == "rock").Max(static view => view.Material!.Queue);
        var upright = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray())
            .Where(static member => member.Material == Bodies.ShadeInRock).ToList();
        Assert.True(upright.Count > 100);
        Assert.All(upright, shade => Assert.True(shade.Material.Queue > rock && shade.Pose.M43 <= 0, $"Nobody sees the dark at {shade.Pose.Translation}"));
    }

    [Fact]
    public void The_shade_on_the_ground_does_not_cut_off_the_feet_of_crystals_and_ice()
    {
        Run("reef");
        var bright = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray())
            .Where(static member => member.Mesh.Name.Contains("crystals-") || Props.IsRootedIce(member.Mesh.Name)).ToList();
        Assert.True(bright.Count > 500);
        Assert.All(bright, member => Assert.True(member.Material.Queue > Bodies.ShadeLook.Queue, $"{member.Mesh.Name} comes before the shade"));
    }

    [Fact]
    public void Lights_of_gardens_fall_on_no_shark_that_swims_through_them()
    {
        Run("reef");
        var lights = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray())
            .Where(static member => member.Mesh == Bodies.Halo).Select(static member => member.Material).Distinct().ToList();
        Assert.NotEmpty(lights);
        var skin = Shark.Thing.GetBelow<SkinnedView>()!.Material!;
        Assert.All(lights, light => Assert.True(light.Queue < skin.Queue, $"{light.Name} is drawn over {skin.Name}"));
    }

    [Fact]
    public void No_coral_comes_out_of_the_faces_of_ice_and_crystals()
    {
        Run("reef");
        var all = World.FindAll<CrowdView>(withInactive: true).Where(static crowd => !crowd.IsAfloat)
            .SelectMany(static crowd => crowd.Members.ToArray()).ToList();
        var clear = new SolidRock();
        foreach (var (mesh, _, pose) in all) if (mesh.Name.StartsWith("crystals-") || Props.IsRootedIce(mesh.Name)) clear.Add(mesh, pose);
        var corals = all.FindAll(static it => it.Pose.M43 > 1 && (it.Mesh.Name.StartsWith("branches-") || it.Mesh.Name.StartsWith("anemone-")));
        Assert.True(corals.Count > 500);
        Assert.Empty(corals.Where(coral => clear.Holds(coral.Pose.Translation)).Select(static coral => coral.Pose.Translation));
    }

    [Fact]
    public void No_crystal_comes_out_of_a_saucer_or_the_caps_of_a_grove()
    {
        Run("reef");
        var all = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray()).ToList();
        var sights = all.FindAll(static it => it.Mesh.Name == "saucer" || it.Mesh.Name.StartsWith("grove-caps"));
        Assert.True(sights.Count > 5);
        foreach (var (mesh, _, pose) in sights)
        {
            var (shape, room) = (new SolidRock(), View.BoxOf(pose, mesh.Low, mesh.High));
            shape.Add(mesh, pose);
            bool IsIn(Vector3 at) => room.Contains(at) && shape.Holds(at);
            var stuck = all.Where(it => it.Mesh.Name.StartsWith("crystals-")
                && Enumerable.Range(8, 12).Any(i => IsIn(Vector3.Transform(new Vector3(0, 0.05f * i * it.Mesh.High.Y, 0), it.Pose))));
            Assert.Empty(stuck.Select(it => $"{it.Mesh.Name} in {mesh.Name} at {it.Pose.Translation}"));
        }
    }

    [Fact]
    public void What_grows_out_of_the_walls_of_caves_begins_in_the_rock()
    {
        Run("reef");
        var land = Land.Of("MainMap");
        // The lowest end of a stem, that of a beam of crystal, both ends of a vine, and where fruits hang.
        (string Kind, Vector3 Root)[] kinds = [("shelf-mushrooms", new(-2.5f, -4.6f, 0)), ("great-crystals", new(0, -3, 0)),
            ("garland", new(-12.5f, 0, 0)), ("garland", new(12.5f, 0, 0)), ("hanging-fruits", new(0, 3, 0))];
        foreach (var (kind, root) in kinds)
        {
            var grown = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray())
                .Where(member => member.Mesh.Name.StartsWith(kind) && !member.Mesh.Name.EndsWith(Props.Lights)
                    && member.Pose.M41 < land.Left + land.Columns).ToList();
            Assert.NotEmpty(grown);
            Assert.DoesNotContain(grown, thing => land.OpenAt(Vector3.Transform(root, thing.Pose).XY()) > 0);
            // Further back the wall is lost in the water, and one would see where they end.
            if (kind != "great-crystals")
                Assert.All(grown, thing => Assert.InRange(thing.Mesh.Points.Min(point => Vector3.Transform(point, thing.Pose).Z), 0.005f, 0.2f));
            if (kind != "garland") continue;
            var inWall = grown.SelectMany(static vine => Array.ConvertAll(vine.Mesh.Points, point => Vector3.Transform(point, vine.Pose)))
                .Where(point => land.OpenAt(point.XY()) is < 0 and > -1).ToList();
            Assert.NotEmpty(inWall);
            Assert.All(inWall, static point => Assert.InRange(point.Z, 0, 0.5f));
        }
    }

    [Fact]
    public void No_rock_cuts_the_caps_of_the_mushrooms_at_the_end_of_the_Titanic_sea()
    {
        Run("reef");
        var rock = SolidRock.LandOf("Titanic");
        var (mesh, _, pose) = Assert.Single(World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray()),
            static member => member.Mesh.Name.StartsWith("shelf-mushrooms") && member.Pose.M41 > 3000);
        // Nearer to the wall a rim may touch it.
        Assert.DoesNotContain(mesh.Points, point => point.X > 2.5f && rock.Holds(Vector3.Transform(point, pose)));
    }

    [Fact]
    public void Each_sight_that_has_a_place_of_its_own_stands_there()
    {
        Run("reef");
        var there = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray()).ToLookup(static member => member.Mesh.Name);
        var sights = DataFile.Records<Landmark>("world/landmarks.json")
            .FindAll(static mark => mark is { area: "MainMap", count: 1, drifts: false, on: Landmark.Place.free });
        Assert.True(sights.Count > 20);
        Assert.All(sights, mark => Assert.True(there[mark.things[0]].Any(thing => MathF.Abs(thing.Pose.M41 - mark.x[0]) < 12),
            $"{mark.things[0]} at {mark.x[0]} is gone"));
    }

    [Fact]
    public void A_terrace_in_a_shaft_is_held_by_its_wall()
    {
        Run("reef");
        var land = Land.Of("MainMap");
        // Those on towers stand further back.
        var held = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray())
            .Where(static member => member.Mesh.Name == "terrace" && member.Pose.M43 < 12).ToList();
        Assert.NotEmpty(held);
        Assert.All(held, terrace => Assert.True(land.OpenAt(Vector3.Transform(Cliffs.TipOfTerrace, terrace.Pose).XY()) < 0,
            $"The terrace at {terrace.Pose.Translation} hangs in the water"));
    }

    /// <summary>Otherwise a ruled line of light and shade runs down the whole pillar.</summary>
    [Theory]
    [InlineData("stack1"), InlineData("stack2"), InlineData("stack3"), InlineData("crag1"), InlineData("ledge")]
    public void Light_flows_on_over_the_upright_edges_of_a_pillar(string prop)
    {
        var (mesh, edges) = (Bodies.PropMesh(prop), new Dictionary<(Vector3, Vector3), Vector3>());
        for (var k = 0; k < mesh.Triangles.Length; k++)
        {
            var (a, b) = (mesh.Triangles[k], mesh.Triangles[k % 3 == 2 ? k - 2 : k + 1]);
            if (mesh.Points[a].Y > mesh.Points[b].Y) (a, b) = (b, a);
            var way = mesh.Points[b] - mesh.Points[a];
            if (way.Y < 0.9f * way.Length()) continue;
            var facing = mesh.Normals[a].Direction;
            if (!edges.TryAdd((mesh.Points[a], mesh.Points[b]), facing))
                Assert.True(Vector3.Distance(facing, edges[(mesh.Points[a], mesh.Points[b])]) < 0.02f, $"A seam begins at {mesh.Points[a]}");
        }
        Assert.True(edges.Count > 10);
    }

    [Fact]
    public void What_hangs_from_a_roof_has_rock_above_it_and_stays_behind_the_cut()
    {
        Run("reef");
        var seas = Array.ConvertAll(["MainMap", "Arctic", "AlienWorld", "CrabCave", "VolcanoIsland", "Titanic"], Land.Of);
        var hanging = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray()).Where(static thing =>
            thing.Pose.M22 < -0.7f * SizeOf(thing) && (thing.Mesh.Name.StartsWith("dripstone") || thing.Mesh.Name.StartsWith("fan-"))).ToList();
        Assert.True(hanging.Count > 40);
        foreach (var (mesh, look, pose) in hanging)
        {
            var size = SizeOf(new(mesh, look, pose));
            var land = Array.Find(seas, sea => pose.M41 > sea.Left && pose.M41 < sea.Left + sea.Columns)!;
            // Further back the roof lies lower than its edge.
            var (isNear, isSoft) = (pose.M43 < 4, mesh.Name.StartsWith("fan-"));
            Assert.True(!isNear || land.OpenAt(pose.Translation.XY() + new Vector2(0, size)) < (isSoft ? 0 : -0.4f * size),
                $"{mesh.Name} dangles at {pose.Translation}");
            // Soft corals may swing before it.
            if (isSoft) continue;
            Assert.True(mesh.Points.Min(point => Vector3.Transform(point, pose).Z) > 0, $"{mesh.Name} pierces the cut at {pose.Translation}");
        }
    }

    [Fact]
    public void Only_what_stands_on_level_ground_is_dark_at_its_foot()
    {
        Run("reef");
        var all = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray()).ToList();
        var onWalls = all.FindAll(static thing => thing.Mesh.Name.StartsWith("shelf-mushrooms"));
        Assert.NotEmpty(onWalls);
        Assert.All(onWalls, static thing => Assert.Equal(default, thing.Ground));
        Assert.Contains(all, static thing => thing.Mesh.Name.StartsWith("stack") && thing.Ground != default);
    }

    private static float SizeOf(in CrowdView.Member thing) => new Vector3(thing.Pose.M21, thing.Pose.M22, thing.Pose.M23).Length();

    [Fact]
    public void Whoever_arrives_in_a_far_sea_has_food_close_by()
    {
        Run("mako");
        foreach (var area in (Area[])[Area.Arctic, Area.VolcanoIsland, Area.Titanic, Area.AlienWorld])
        {
            GameCommands.Area(area.ToString(), Frames);
            Seconds(1);
            Assert.True(World.FindAll<Edible>().Any(static food => food.m_minSharkType <= SharkType.mako && food.m_healthForKilling > 0
                && Vector3.Distance(food.position, Shark.position) < 20), $"Nothing to eat in {area}");
        }
    }

    [Fact]
    public void Whatever_circles_in_sight_moves_and_no_more()
    {
        Run("greatWhite");
        foreach (var at in (Vector2[])[new(0, -12), new(500, -20), new(700, -150), new(-650, -20), new(1000, -30)])
        {
            Put(at.X, at.Y);
            Seconds(2);
            var camera = Camera.Main!;
            var pivots = World.FindAll<Circling>().SelectMany(static all => all.Thing.Children)
                .Where(static it => it.Name == "Circling" && it.IsActive).ToList();
            var before = pivots.ConvertAll(static it => it.Rotation);
            Frames(3);
            var still = pivots.Where((it, i) => it.Rotation == before[i]).ToList();
            Assert.True(still.Count > pivots.Count / 2, "The whole sea circles at all times");
            Assert.DoesNotContain(still, it => it.GetAllBelow<View>().Any(view => view.IsIn(camera)));
        }
    }

    [Theory]
    [InlineData("whale", 600, 340, 900)]
    [InlineData("turtles", -60, -150, 120)]
    [InlineData("mantas", 500, 340, 900)]
    public void Far_animals_swim_above_the_hills_and_show_their_sides_and_backs(string kind, float place, float from, float to)
    {
        Run("greatWhite");
        Put(place, -12);
        var land = Land.Of("MainMap");
        var animal = World.FindAll<Circling>().SelectMany(static all => all.Thing.GetAllBelow<MeshView>())
            .Where(view => view.Mesh?.Name == kind).MinBy(view => MathF.Abs(view.Thing.Position.X - place))!.Thing;
        var first = animal.Position;
        // Long enough to come to other hills, as long as somebody swims along with it.
        for (var i = 0; i < 30; i++)
        {
            Put(Math.Clamp(animal.Position.X, from, to), -12);
            Seconds(3);
            var at = animal.Position;
            Assert.True(at.Y > FarGround.Seen(land, at.X, at.Z).Y + 4, $"In the ground at {at}");
            Assert.InRange(animal.Right.Z, -0.3f, 0.3f);
            Assert.InRange(animal.Up.Z, -0.95f, -0.2f);
            if (i == 5) Assert.True(Vector3.Distance(at, first) > 3, $"It hangs still at {at}");
        }
    }

    [Fact]
    public void Behind_the_mouth_of_a_cave_broken_rock_hides_the_end_of_the_far_ground()
    {
        Run("reef");
        var (land, banks) = (Land.Of("MainMap"), World.FindAll<MeshView>().FindAll(static view => view.Mesh?.Name == "bank"));
        foreach (var x in (int[])[-150, -142, 18, 26])
        {
            Assert.True(FarGround.IsMouth(land, x));
            var end = new FarGround(land, x).Point(FarGround.Begins);
            var near = banks.SelectMany(static bank => bank.Mesh!.Points).Where(at => MathF.Abs(at.X - x) < 1 && at.Z < end.Z).ToList();
            Assert.True(near.Count > 0 && near.Max(static at => at.Y) > end.Y, $"One sees the ground end at {end}");
        }
    }

    [Fact]
    public void The_hills_have_no_step_where_the_mouth_of_a_cave_begins()
    {
        var land = SeaMap.Land;
        float HeightAt(float x) => new FarGround(land, x).Point(FarGround.Begins).Y;
        bool IsInWorld(float x) => land.FloorEdge(x).Y > land.Bottom;
        var mouths = Enumerable.Range(land.Left, land.Columns - 1)
            .Where(x => IsInWorld(x) && IsInWorld(x + 1) && FarGround.IsMouth(land, x) != FarGround.IsMouth(land, x + 1)).ToList();
        Assert.True(mouths.Count >= 10);
        Assert.All(mouths, x => Assert.InRange(HeightAt(x) - HeightAt(x + 1), -2, 2));
    }

    [Fact]
    public void Behind_the_shark_lies_light_and_more_of_it_where_the_water_is_dark()
    {
        Run("greatWhite");
        var pool = Assert.Single(World.FindAll<PoolOfLight>()).Get<MeshView>()!;
        float LightAt(float depth)
        {
            Put(700, -depth);
            Frames(2);
            Assert.True(pool.Visible);
            Assert.Equal(Shark.position.XY(), pool.Thing.Position.XY());
            Assert.InRange(pool.Thing.Position.Z, 0.3f, 3);
            return pool.Material!.GetColour("_Color").B;
        }
        var inTheLight = LightAt(15);
        Assert.InRange(inTheLight, 0.1f, LightAt(150) - 0.05f);
    }

    [Fact]
    public void Jellyfish_shine_behind_the_shark_by_night_and_cost_nothing_by_day()
    {
        Run("mako");
        int ShiningAt(string time)
        {
            GameCommands.Day(time, Frames);
            Frames(2);
            return World.FindAll<MeshView>().Count(static view => view.Thing.Name == "Shine" && view.Material!.GetColour("_Color").B > 0.2f);
        }
        Assert.Equal(0, ShiningAt("Morning"));
        Assert.InRange(ShiningAt("Night"), 100, 1000);
        Assert.Equal(0, ShiningAt("Morning"));
    }

    [Fact]
    public void No_jellyfish_behind_the_play_drifts_into_rock()
    {
        Run("reef");
        var all = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray()).ToList();
        var (land, rocks) = (SolidRock.LandOf("MainMap"), new SolidRock());
        foreach (var rock in all.Where(static thing => Props.IsRock(thing.Mesh.Name))) rocks.Add(rock.Mesh, rock.Pose);
        var swarms = all.FindAll(static thing => thing.Mesh.Name.EndsWith(" of jellyfish"));
        Assert.True(swarms.Count > 80, $"{swarms.Count}");
        foreach (var (_, look, pose) in swarms)
            for (var i = 0; i < 36; i++)
            {
                // Once round on the way on which the shader leads them.
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 36);
                var at = pose.Translation + look.GetVector("_Size").AsVector3() * new Vector3(cos, 0, sin);
                Assert.False(land.Holds(at) || rocks.Holds(at), $"Jellyfish come to {at}");
            }
    }

    [Fact]
    public void No_water_is_without_scenery_behind_it()
    {
        Run("reef");
        var patches = World.FindAll<CrowdView>().Select(static crowd => crowd.Bounds).ToList();
        var bare = new List<string>();
        foreach (var area in (string[])["MainMap", "Arctic", "VolcanoIsland", "Titanic", "AlienWorld", "CrabCave"])
        {
            var map = AreaMap.Of(area);
            for (var x = map.from; x < map.to; x += 20)
                for (var y = -6f; y > map.bottom; y -= 15)
                {
                    if (!SeaMap.IsWater(new Vector2(x, y), Sowing.Clearance, area)) continue;
                    if (!patches.Exists(box => MathF.Abs(box.Centre.X - x) < box.Extents.X + 22 && MathF.Abs(box.Centre.Y - y) < box.Extents.Y + 12))
                        bare.Add($"{area} at {x}, {y}");
                }
        }
        Assert.True(bare.Count == 0, "Bare water: " + string.Join("; ", bare));
    }

    [Fact]
    public void Every_boulder_chimney_block_and_container_stands_in_the_ground()
    {
        string[] kinds = ["rock", "smoker", "containers", "basalt-block"];
        Run("reef");
        GameCommands.Area("VolcanoIsland", Frames);
        var ground = Ground("mantle", "far ground");
        bool IsCovered(Vector3 point, float top) => Enumerable.Range((int)MathF.Floor(point.X) - 6, 13).SelectMany(column => ground[column])
            .Any(corners => HeightOver(point, corners) is { } height && height > point.Y - 0.15f && height < top);
        var (count, hanging) = (0, new List<string>());
        foreach (var crowd in World.FindAll<CrowdView>(withInactive: true))
            foreach (var (mesh, _, pose) in crowd.Members)
            {
                var at = pose.Translation;
                var smallest = mesh.Name == "basalt-block" ? 0.5f : 1.3f;
                if (!Array.Exists(kinds, mesh.Name.StartsWith) || at.Z is < 6 or > 33 and < 43 || at.Y > -9 || pose.M22 < smallest) continue;
                count++;
                // Uphill the ground may be higher than the stone.
                var top = Vector3.Transform(new Vector3(0, mesh.High.Y, 0), pose).Y + 4;
                var foot = mesh.Points.GroupBy(static point => (int)(MathF.Atan2(point.Z, point.X) * 1.3f))
                    .Select(side => Vector3.Transform(side.MinBy(static point => point.Y), pose));
                if (foot.Any(point => !IsCovered(point, top))) hanging.Add($"{mesh.Name} at {at}");
            }
        Assert.True(count > 50 && hanging.Count == 0, $"Of {count} things these hang in the water: " + string.Join("; ", hanging));
    }

    [Fact]
    public void No_ice_ends_in_the_water_before_or_beside_what_carries_it()
    {
        Run("reef");
        GameCommands.Area("Titanic", Frames);
        var ground = Ground("mantle", "far ground");
        var all = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray()).ToList();
        var shelves = all.FindAll(static member => member.Mesh.Name == "terrace")
            .SelectMany(static shelf => TrianglesOf(shelf.Mesh).Select(corners => (Vector3.Transform(corners.A, shelf.Pose),
                Vector3.Transform(corners.B, shelf.Pose), Vector3.Transform(corners.C, shelf.Pose)))).ToList();
        var (count, hanging) = (0, new List<string>());
        foreach (var (mesh, _, pose) in all)
        {
            if (!standing.Contains(mesh.Name)) continue;
            count++;
            // It is cut off there, and on the side of the player nobody may see that.
            var foot = mesh.Points.Where(point => point.Y < mesh.Low.Y + 0.01f).Select(point => Vector3.Transform(point, pose))
                .Where(point => point.Z < pose.M43);
            bool IsOpen(Vector3 point) => !Enumerable.Range((int)MathF.Floor(point.X) - 6, 13).SelectMany(column => ground[column]).Concat(shelves)
                .Any(corners => HeightOver(point, corners) > point.Y);
            if (foot.Any(IsOpen)) hanging.Add($"{mesh.Name} at {pose.Translation}");
        }
        Assert.True(count > 50 && hanging.Count == 0, $"Of {count} pieces these hang in the water: " + string.Join("; ", hanging));
    }

    /// <summary>On the steep bank behind the mouth of a cave it would seem to hang above that.</summary>
    [Fact]
    public void Every_tower_of_stone_comes_out_of_ground_that_is_seen_below_it()
    {
        string[] kinds = ["basalt", "stack", "crag"];
        Run("reef");
        foreach (var area in (string[])["VolcanoIsland", "Titanic", "AlienWorld"]) GameCommands.Area(area, Frames);
        var ground = Ground("mantle", "far ground");
        var all = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray()).ToList();
        var pieces = all.FindAll(member => Array.Exists(kinds, member.Mesh.Name.StartsWith) && char.IsDigit(member.Mesh.Name[^1]));
        // Whoever looks at a sight sees its shelf, not the foot of its tower.
        var shelves = all.FindAll(static member => member.Mesh.Name == "terrace").ConvertAll(static shelf => shelf.Pose.M41);
        var feet = pieces.FindAll(piece => !shelves.Exists(x => MathF.Abs(x - piece.Pose.M41) < 2) && !pieces.Exists(other =>
            other.Pose.M42 < piece.Pose.M42 && Vector2.Distance(new(other.Pose.M41, other.Pose.M43), new(piece.Pose.M41, piece.Pose.M43)) < piece.Pose.M22));
        float? GroundAt(Vector3 at) => Enumerable.Range((int)MathF.Floor(at.X) - 6, 13).SelectMany(column => ground[column])
            .Select(corners => HeightOver(at, corners)).Where(static height => height < -20).Max();
        var hanging = feet.Where(foot =>
        {
            var (at, radius) = (foot.Pose.Translation, foot.Pose.M22);
            var (below, before) = (GroundAt(at), GroundAt(at - new Vector3(0, 0, radius)));
            return !(at.Y + foot.Mesh.Low.Y * radius < before && below - before < 0.7f * radius);
        }).Select(static foot => $"{foot.Mesh.Name} at {foot.Pose.Translation}").ToList();
        Assert.True(feet.Count > 50 && hanging.Count == 0, $"Of {feet.Count} towers these do not: " + string.Join("; ", hanging));
    }

    /// <summary>Most of them stand on slopes. A flat shade would be cut off there, and without one they would seem to hang above the sand.</summary>
    [Fact]
    public void The_ground_is_dark_round_the_foot_of_every_tower()
    {
        Run("reef");
        GameCommands.Area("Titanic", Frames);
        var ground = Ground("mantle", "far ground");
        var all = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray()).ToList();
        var pieces = all.FindAll(static member => member.Mesh.Name is "stack1" or "stack2" or "stack3" or "crag1" or "crag2" or "crag3");
        static float Apart(Matrix4x4 a, Matrix4x4 b) => Vector2.Distance(new(a.M41, a.M43), new(b.M41, b.M43));
        var feet = pieces.FindAll(piece => !pieces.Exists(other => other.Pose.M42 < piece.Pose.M42 && Apart(other.Pose, piece.Pose) < piece.Pose.M22));
        bool IsOnGround(Vector3 at) => Enumerable.Range((int)MathF.Floor(at.X) - 6, 13).SelectMany(column => ground[column])
            .Any(corners => HeightOver(at, corners) is { } height && MathF.Abs(height - at.Y) < 0.1f);
        var shades = all.FindAll(static member => member.Mesh.Name == "shade" && member.Pose.M43 > 15);
        var bare = feet.FindAll(foot => !shades.Exists(shade => Apart(shade.Pose, foot.Pose) < 2 * foot.Pose.M22
            && View.BoxOf(shade.Pose, shade.Mesh.Low, shade.Mesh.High).Extents.X > 1.5f * foot.Pose.M22
            && shade.Mesh.Points.Count(point => IsOnGround(Vector3.Transform(point, shade.Pose))) > 0.8f * shade.Mesh.Points.Length));
        // None lies on a cliff.
        Assert.True(feet.Count > 50 && bare.Count < feet.Count / 4,
            $"{bare.Count} of {feet.Count} have none: " + string.Join("; ", bare.Select(static foot => $"{foot.Mesh.Name} at {foot.Pose.Translation}")));
    }

    /// <summary>Drawn out over a fold or a wall of rock it would be a black bar in the middle of that.</summary>
    [Fact]
    public void The_dark_round_a_foot_hangs_over_no_edge()
    {
        Run("reef");
        GameCommands.Area("MainMap", Frames);
        var cloths = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray())
            .Where(static member => member.Mesh.Name == "shade" && member.Mesh.Points.Length > 100).ToList();
        static bool IsSteep(Vector3 a, Vector3 b) => MathF.Abs(a.Y - b.Y) > 1 + 2 * Vector2.Distance(new(a.X, a.Z), new(b.X, b.Z));
        static bool IsDrawnOut(Mesh mesh) => mesh.Triangles.Chunk(3).Any(corners => IsSteep(mesh.Points[corners[0]], mesh.Points[corners[1]])
            || IsSteep(mesh.Points[corners[1]], mesh.Points[corners[2]]) || IsSteep(mesh.Points[corners[2]], mesh.Points[corners[0]]));
        var torn = cloths.FindAll(static cloth => IsDrawnOut(cloth.Mesh));
        Assert.True(cloths.Count > 20 && torn.Count == 0, $"Of {cloths.Count} these are: " + string.Join("; ", torn.Select(static cloth => cloth.Pose.Translation)));
    }

    /// <summary>Without that, its foot would not be dark, and it would seem to hang before the ground.</summary>
    [Fact]
    public void What_stands_knows_the_ground_at_its_foot()
    {
        string[] kinds = ["stack", "crag", "iceberg", "viaduct-foot", "aeroplane", "reef-head"];
        Run("reef");
        GameCommands.Area("Titanic", Frames);
        var ground = Ground("mantle", "far ground");
        var (count, onSlopes, strange) = (0, 0, new List<string>());
        foreach (var thing in World.FindAll<CrowdView>(withInactive: true).Where(static crowd => !crowd.IsAfloat).SelectMany(static crowd => crowd.Members.ToArray()))
        {
            var (at, box) = (thing.Pose.Translation, View.BoxOf(thing.Pose, thing.Mesh.Low, thing.Mesh.High));
            if (!Array.Exists(kinds, thing.Mesh.Name.StartsWith) || at.Z < 6) continue;
            var height = Enumerable.Range((int)MathF.Floor(at.X) - 6, 13).SelectMany(column => ground[column]).Select(corners => HeightOver(at, corners))
                .Where(height => height > box.Low.Y && height < box.High.Y).Max();
            if (height == null) continue;
            count++;
            if (thing.Ground == default) onSlopes++;
            else if (MathF.Abs(thing.Ground.W - height.Value) > 2.5f) strange.Add($"{thing.Mesh.Name} at {at}: {thing.Ground.W}, not {height}");
        }
        Assert.True(count > 200 && strange.Count < count / 50, $"Of {count} things these do not: " + string.Join("; ", strange));
        // On a steep one, or where it comes out of an overhang, none of them has a level foot.
        Assert.True(onSlopes < count / 5, $"{onSlopes} of {count} things know no ground");
    }

    private static readonly string[] standing = ["ice-arch", "ice-crag1", "ice-crag2", "ice-crag3", "iceberg1", "iceberg2", "iceberg3"];

    [Fact]
    public void What_grows_on_the_hills_in_the_haze_stands_on_the_ground_that_is_seen()
    {
        string[] kinds = ["fingers", "tubes", "fan", "branches", "table", "kelp", "brain"];
        Run("reef");
        GameCommands.Area("VolcanoIsland", Frames);
        var hills = Ground("far ground");
        var heights = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray())
            .Where(member => Array.Exists(kinds, member.Mesh.Name.StartsWith) && member.Pose.M43 > 48).Select(static member => member.Pose.Translation)
            .SelectMany(at => Enumerable.Range((int)MathF.Floor(at.X) - 6, 7).SelectMany(column => hills[column])
                .Select(corners => at.Y - HeightOver(at, corners)))
            .OfType<float>().ToList();
        Assert.InRange(heights.Count, 500, 5000);
        // What is much higher grows on towers.
        Assert.DoesNotContain(heights, static height => height is > 0.1f and < 3);
    }

    [Fact]
    public void No_jellyfish_behind_the_play_drifts_through_stone_or_a_temple()
    {
        Run("reef");
        var (stone, temples) = (new SolidRock(), new List<Bounds>());
        foreach (var (mesh, _, pose) in World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray()))
        {
            if (Props.IsRock(mesh.Name)) stone.Add(mesh, pose);
            if (mesh.Name == "temple") temples.Add(View.BoxOf(pose, mesh.Low, mesh.High));
        }
        Assert.NotEmpty(temples);
        var swarms = World.FindAll<MeshView>(withInactive: true).FindAll(static view => view.Mesh?.Name == "jellies").ConvertAll(static view => view.Thing);
        Assert.True(swarms.Count > 100, $"{swarms.Count}");
        foreach (var swarm in swarms)
        {
            var (middle, radius) = (swarm.Parent!.Position, Vector3.Distance(swarm.Parent.Position, swarm.Position));
            var room = Bounds.Around(middle, new Vector3(radius, 1, radius));
            Assert.False(temples.Exists(temple => temple.Overlaps(room)), $"Jellyfish in the temple at {middle}");
            for (var i = 0; i < 8; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
                Assert.False(stone.Holds(middle + new Vector3(sin, 0, cos) * radius), $"Jellyfish at {middle}");
            }
        }
    }

    /// <summary>On slopes and walls each would lie there by itself, or show where it ends.</summary>
    [Fact]
    public void Nobody_sees_the_foot_of_crystals_and_anemones()
    {
        Run("reef");
        var things = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray()).ToList();
        var rock = World.FindAll<MeshView>(withInactive: true).Select(static view => view.Mesh!).OfType<Mesh>()
            .Where(static mesh => mesh.Name is "cut face" or "mantle" or "far ground" or "bank" or "back wall").SelectMany(TrianglesOf)
            .Concat(things.Where(thing => Props.IsRock(thing.Mesh.Name)).SelectMany(stone => TrianglesOf(stone.Mesh).Select(corners =>
                (A: Vector3.Transform(corners.A, stone.Pose), B: Vector3.Transform(corners.B, stone.Pose), C: Vector3.Transform(corners.C, stone.Pose)))))
            .SelectMany(static corners => Columns(corners).Select(column => (column, corners)))
            .ToLookup(static pair => pair.column, static pair => pair.corners);
        var growing = things.FindAll(static thing => thing.Pose.M43 > 0.15f
            && (thing.Mesh.Name.StartsWith("crystals-") || thing.Mesh.Name.StartsWith("anemone-") || thing.Mesh.Name.StartsWith("clinging-")));
        bool IsHidden(Vector3 at) => rock[(int)MathF.Floor(at.X)].Any(corners => DepthAt(at, corners) is { } z && z < at.Z);
        var seen = growing.Where(thing => !IsHidden(Vector3.Transform(new Vector3(0, -0.1f, 0), thing.Pose)))
            .Select(static thing => $"{thing.Mesh.Name} at {thing.Pose.Translation}").ToList();
        Assert.True(growing.Count > 1000 && seen.Count == 0, $"Of {growing.Count} one sees the foot of these: " + string.Join("; ", seen));
    }

    [Fact]
    public void What_stands_upright_grows_on_level_ground()
    {
        string[] upright = ["kelp", "grass", "crystals-", "mushroom-", "tubes-", "fingers-"];
        Run("reef");
        var seas = Array.ConvertAll(["MainMap", "Arctic", "AlienWorld", "CrabCave", "VolcanoIsland", "Titanic"], SolidRock.LandOf);
        var slopes = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray())
            .Where(thing => thing.Pose.M43 > 0.15f && thing.Pose.M22 > 0 && Array.Exists(upright, thing.Mesh.Name.StartsWith))
            .Select(thing => Array.ConvertAll(seas, sea => sea.Nearest(thing.Pose.Translation, 1)?.Facing.Y).Max()).OfType<float>().ToList();
        Assert.True(slopes.Count > 2000);
        // What has sunk deeply meets another piece of the ground.
        Assert.InRange(slopes.Count(static up => up < 0.8f), 0, 10);
    }

    [Fact]
    public void No_coral_sticks_to_a_sheer_wall()
    {
        Run("reef");
        var sea = SolidRock.LandOf("MainMap");
        var slopes = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray())
            .Where(static thing => thing.Pose.M43 > 0.15f && thing.Mesh.Name.StartsWith("clinging-"))
            .Select(thing => sea.Nearest(thing.Pose.Translation, 1)?.Facing.Y).OfType<float>().ToList();
        Assert.True(slopes.Count > 100);
        // The ground is rough, and a root in it may be nearer to another piece.
        Assert.InRange(slopes.Count(static up => up < 0.4f), 0, slopes.Count / 50);
    }

    private static IEnumerable<int> Columns((Vector3 A, Vector3 B, Vector3 C) corners)
    {
        var from = (int)MathF.Floor(MathF.Min(corners.A.X, MathF.Min(corners.B.X, corners.C.X)));
        return Enumerable.Range(from, (int)MathF.Floor(MathF.Max(corners.A.X, MathF.Max(corners.B.X, corners.C.X))) - from + 1);
    }

    /// <summary>How far behind the play a triangle is that the player sees before or behind a place; null if it lies beside that.</summary>
    private static float? DepthAt(Vector3 place, (Vector3 A, Vector3 B, Vector3 C) corners)
    {
        static Vector3 Lying(Vector3 at) => new(at.X, at.Z, at.Y);
        return HeightOver(Lying(place), (Lying(corners.A), Lying(corners.B), Lying(corners.C)));
    }

    [Fact]
    public void Lava_lies_level_and_sticks_to_no_wall()
    {
        Run("reef");
        var pools = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray())
            .Where(static member => member.Mesh.Name == "lava-orange").ToList();
        Assert.InRange(pools.Count, 10, 1000);
        Assert.All(pools, static pool => Assert.InRange(new Vector3(pool.Pose.M21, pool.Pose.M22, pool.Pose.M23).Unit().Y, 0.9f, 1.001f));
    }

    [Fact]
    public void Smoke_rises_from_vents_and_craters_that_are_there()
    {
        static Vector3 VentOf(CrowdView.Member member) =>
            Vector3.Transform(new Vector3(0, member.Mesh.Name.StartsWith("fire-") ? FireMountains.Lake : member.Mesh.High.Y, 0), member.Pose);
        void Look(float from, float to, int least)
        {
            var vents = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray())
                .Where(static member => member.Mesh.Name.StartsWith("smoker") || member.Mesh.Name.StartsWith("fire-") || member.Mesh.Name == "chimneys")
                .Select(VentOf).ToList();
            var smoke = World.FindAll<ParticleView>(withInactive: true).Where(static view => view.Thing.Name == "Fumes")
                .Select(static view => view.Thing.Position).Where(at => at.Y < 0 && at.X > from && at.X < to).ToList();
            Assert.InRange(smoke.Count, least, 60);
            Assert.DoesNotContain(smoke, at => !vents.Exists(vent => Vector3.Distance(vent, at) < 0.5f));
        }
        Run("reef");
        Look(-550, -400, 8);
        GameCommands.Area("VolcanoIsland", Frames);
        Look(1800, 2240, 15);
    }

    /// <summary>Cut off by the ground it would be a tent, and its end a flap that stands free.</summary>
    [Fact]
    public void The_slopes_of_volcanoes_run_out_into_the_ground_all_round()
    {
        Run("reef");
        GameCommands.Area("VolcanoIsland", Frames);
        var ground = SolidRock.LandOf("VolcanoIsland");
        var (slopes, ends) = (new List<float>(), new List<float>());
        foreach (var mountain in World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray())
            .Where(static member => member.Mesh.Name == "fire-mountain"))
        {
            var points = Array.ConvertAll(mountain.Mesh.Points, point => Vector3.Transform(point, mountain.Pose));
            var high = Array.ConvertAll(points, point => point.Y - ground.Below(point with { Y = point.Y + 12 }, point.Y - 60));
            for (var i = 0; i < points.Length; i++)
                if (mountain.Mesh.Points[i].WithY(0).Length() > 1.34f && high[i] is { } end) ends.Add(end);
            for (var i = 0; i < mountain.Mesh.Triangles.Length; i++)
            {
                var (a, b) = (mountain.Mesh.Triangles[i], mountain.Mesh.Triangles[i % 3 == 2 ? i - 2 : i + 1]);
                if (high[a] > 0 && high[b] < 0) slopes.Add((high[a] - high[b])!.Value / Vector3.Distance(points[a].WithY(0), points[b].WithY(0)));
            }
        }
        Assert.InRange(slopes.Count, 100, 100_000);
        Assert.True(slopes.Average() < 0.85f, $"They enter it with a slope of {slopes.Average()}");
        Assert.True(ends.Count(static end => end > 0) < 0.02f * ends.Count, $"{ends.Count(static end => end > 0)} of {ends.Count} ends stand free");
    }

    /// <summary>Its foot would run through a cliff as a blade, and a stem that it covers would hover over it.</summary>
    [Fact]
    public void Volcanoes_keep_clear_of_the_cliffs_at_both_ends_and_of_lantern_plants()
    {
        Run("reef");
        GameCommands.Area("VolcanoIsland", Frames);
        var (land, ground) = (Land.Of("VolcanoIsland"), SolidRock.LandOf("VolcanoIsland"));
        var things = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray()).ToList();
        var slopes = things.Where(static thing => thing.Mesh.Name == "fire-mountain").SelectMany(static mountain =>
        {
            var points = Array.ConvertAll(mountain.Mesh.Points, point => Vector3.Transform(point, mountain.Pose));
            return mountain.Mesh.Triangles.Chunk(3).Select(corners => (points[corners[0]], points[corners[1]], points[corners[2]]));
        }).ToList();
        Assert.InRange(slopes.Min(static corners => corners.Item1.X), land.Map.edges[0], land.Map.edges[1]);
        Assert.InRange(slopes.Max(static corners => corners.Item1.X), land.Map.edges[0], land.Map.edges[1]);
        var roots = things.Where(thing => thing.Mesh.Name.StartsWith("lanterns-") && thing.Pose.M41 > land.Left && thing.Pose.M41 < land.Left + land.Columns)
            .Select(static thing => thing.Pose.Translation).ToList();
        Assert.InRange(roots.Count, 10, 1000);
        Assert.DoesNotContain(roots, root => slopes.Exists(corners => HeightOver(root, corners) > ground.Below(root with { Y = root.Y + 12 }, root.Y - 60) + 0.1f));
    }

    /// <summary>Seen from the play, one of them would be stuck in the other.</summary>
    [Fact]
    public void Flying_saucers_circle_behind_all_giant_mushrooms()
    {
        Run("reef");
        GameCommands.Area("AlienWorld", Frames);
        var caps = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray())
            .Where(static thing => thing.Mesh.Name.StartsWith("great-cap")).Select(static cap => View.BoxOf(cap.Pose, cap.Mesh.Low, cap.Mesh.High)).ToList();
        var saucers = World.FindAll<MeshView>(withInactive: true).Where(static view => view.Mesh?.Name == "saucer").ToList();
        Assert.NotEmpty(saucers);
        Assert.InRange(caps.Count, 5, 100);
        foreach (var saucer in saucers)
        {
            var (pivot, reach) = (saucer.Thing.Parent!.Position, saucer.Thing.LocalPosition.Length() + saucer.Mesh!.High.X * saucer.Thing.LocalScale.X);
            Assert.True(caps.Max(static cap => cap.High.Z) < pivot.Z - reach, $"The one at {pivot} comes forward by {reach}");
        }
    }

    /// <summary>From the side of the player it would be a bowl that hangs in the water.</summary>
    [Fact]
    public void No_wide_table_stands_high_over_the_slope_before_it()
    {
        Run("reef");
        var hills = Ground("far ground");
        var gaps = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray())
            .Where(static member => member.Mesh.Name.StartsWith("table") && member.Pose.M43 > 48)
            .SelectMany(member =>
            {
                var size = new Vector3(member.Pose.M21, member.Pose.M22, member.Pose.M23).Length();
                var rim = member.Pose.Translation + new Vector3(0, 0.47f, -0.6f) * size;
                return Enumerable.Range((int)MathF.Floor(rim.X) - 6, 7).SelectMany(column => hills[column])
                    .Select(corners => (rim.Y - HeightOver(rim, corners)) / size);
            }).OfType<float>().Where(static gap => gap < 3).ToList();
        Assert.InRange(gaps.Count, 10, 1000);
        Assert.True(gaps.Max() < 0.6f, $"{gaps.Count(static gap => gap >= 0.6f)} of {gaps.Count} do, by up to {gaps.Max()} of their size");
    }

    /// <summary>Its triangles, by the place along the sea at which they begin.</summary>
    internal static ILookup<int, (Vector3 A, Vector3 B, Vector3 C)> Ground(params string[] meshes) => World.FindAll<MeshView>(withInactive: true)
        .Where(view => meshes.Contains(view.Mesh?.Name))
        .SelectMany(static view => TrianglesOf(view.Mesh!)).ToLookup(static corners => (int)MathF.Floor(corners.A.X));

    private static IEnumerable<(Vector3 A, Vector3 B, Vector3 C)> TrianglesOf(Mesh mesh)
    {
        for (var i = 0; i < mesh.Triangles.Length; i += 3)
            yield return (mesh.Points[mesh.Triangles[i]], mesh.Points[mesh.Triangles[i + 1]], mesh.Points[mesh.Triangles[i + 2]]);
    }

    /// <summary>The height of a triangle above or below a point; null if it lies beside it.</summary>
    internal static float? HeightOver(Vector3 point, (Vector3 A, Vector3 B, Vector3 C) corners)
    {
        var (a, b, c) = corners;
        var area = (b.X - a.X) * (c.Z - a.Z) - (c.X - a.X) * (b.Z - a.Z);
        var (v, w) = (((point.X - a.X) * (c.Z - a.Z) - (c.X - a.X) * (point.Z - a.Z)) / area,
            ((b.X - a.X) * (point.Z - a.Z) - (point.X - a.X) * (b.Z - a.Z)) / area);
        return v >= 0 && w >= 0 && v + w <= 1 ? a.Y + v * (b.Y - a.Y) + w * (c.Y - a.Y) : null;
    }

    [Fact]
    public void Boats_buoys_and_islets_behind_the_play_float_for_an_eye_below_the_water()
    {
        Run("reef");
        string[] floating = ["dinghy", "speedboat", "sailboat", "fishing-boat", "buoy", "islet"];
        var crowds = World.FindAll<CrowdView>().Where(static crowd => MathF.Abs(crowd.Bounds.Low.Y) < 20).ToList();
        bool Floats(CrowdView crowd) => crowd.Members.ToArray().Any(member => floating.Contains(member.Mesh.Name) && MathF.Abs(member.Pose.M42) < 1);
        var boats = crowds.FindAll(Floats);
        Assert.NotEmpty(boats);
        Assert.All(boats, static crowd => Assert.True(crowd.IsAfloat));
    }

    [Fact]
    public void No_tower_of_an_islet_ends_in_the_water()
    {
        Run("reef");
        var all = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray(), static (crowd, member) =>
            (crowd.IsAfloat, member.Mesh, At: member.Pose.Translation, Size: member.Pose.M22)).ToList();
        var islets = all.FindAll(static thing => thing.Mesh.Name == "islet");
        Assert.NotEmpty(islets);
        foreach (var islet in islets)
        {
            var drums = all.FindAll(drum => drum.Mesh.Name.StartsWith("stack") && Vector3.Distance(drum.At with { Y = 0 }, islet.At with { Y = 0 }) < 0.5f);
            var (ends, tower) = (drums.FindAll(static drum => drum.IsAfloat), drums.FindAll(static drum => !drum.IsAfloat));
            Assert.Contains(ends, drum => drum.At.Y + 2 * drum.Size > islet.At.Y + islet.Mesh.Low.Y * islet.Size);
            // For an eye deep below, it has risen by as much as it lies behind the play.
            Assert.True(ends.Min(static drum => drum.At.Y) + islet.At.Z < tower.Max(static drum => drum.At.Y), $"The one at {islet.At} ends above its tower");
        }
    }

    [Fact]
    public void No_boat_or_buoy_is_stuck_in_whatever_else_floats()
    {
        string[] drifting = ["dinghy", "lifeboat", "sailboat", "speedboat", "fishing-boat", "barrel", "buoy", "weed-raft"];
        string[] others = ["ice", "islet", "pier"];
        Run("reef");
        GameCommands.Area("Titanic", Frames);
        var afloat = World.FindAll<CrowdView>(withInactive: true).Where(static crowd => crowd.IsAfloat)
            .SelectMany(static crowd => crowd.Members.ToArray()).Where(static member => member.Pose.M42 is > -2 and < 1)
            .Select(static member => (member.Mesh.Name, Box: View.BoxOf(member.Pose, member.Mesh.Low, member.Mesh.High))).ToList();
        var boats = afloat.FindAll(thing => drifting.Contains(thing.Name));
        var all = afloat.FindAll(thing => drifting.Contains(thing.Name) || Array.Exists(others, thing.Name.StartsWith));
        Assert.InRange(boats.Count, 80, 200);
        Assert.All(boats, boat => Assert.DoesNotContain(all, other => other != boat && other.Box.Overlaps(boat.Box)));
    }

    [Fact]
    public void Icebergs_are_widest_below_the_water_and_stay_behind_the_shark()
    {
        Run("reef");
        var bergs = World.FindAll<CrowdView>(withInactive: true).Where(static crowd => crowd.IsAfloat).SelectMany(static crowd => crowd.Members.ToArray())
            .Where(static member => member.Mesh.Name.StartsWith("iceberg")).ToList();
        Assert.InRange(bergs.Count, 20, 80);
        foreach (var (mesh, _, pose) in bergs)
        {
            var points = Array.ConvertAll(mesh.Points, point => Vector3.Transform(point, pose));
            float WidthWhere(Func<float, bool> isThere) => points.Where(point => isThere(point.Y)).Max(point => MathF.Abs(point.X - pose.M41));
            Assert.True(WidthWhere(static y => y < 0) > WidthWhere(static y => y > 0.5f) && points.Min(static point => point.Y) < -3);
            Assert.True(points.Min(static point => point.Z) > 0.3f, $"It covers a shark at {pose.Translation}");
        }
        // Two of them before each other would be one blue muddle.
        var rooms = bergs.ConvertAll(static berg => View.BoxOf(berg.Pose, berg.Mesh.Low, berg.Mesh.High));
        Assert.All(rooms, room => Assert.Single(rooms, other => other.Low.X < room.High.X && room.Low.X < other.High.X));
    }

    [Fact]
    public void Lanterns_below_shelves_have_their_root_in_the_stone_and_open_downwards()
    {
        Run("reef");
        var things = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray()).ToList();
        Assert.DoesNotContain(things, static thing => thing.Mesh.Name.StartsWith("lanterns") && thing.Pose.M22 < 0);
        var shelves = things.FindAll(static thing => thing.Mesh.Name == "terrace");
        var hanging = things.FindAll(static thing => thing.Mesh.Name.StartsWith("hanging-lanterns"));
        Assert.True(hanging.Count > 20, $"Only {hanging.Count} of them hang");
        Assert.All(hanging, plant =>
        {
            var root = Vector3.Transform(new Vector3(0, plant.Mesh.High.Y, 0), plant.Pose);
            bool IsIn(CrowdView.Member shelf, Vector3 at) => HeightsAt(shelf, at) is { Count: > 1 } heights && heights.Min() < at.Y && heights.Max() > at.Y;
            var shelf = shelves.Find(shelf => IsIn(shelf, root));
            Assert.NotNull(shelf.Mesh);
            // Out of one bed it would come again above that, as a stump.
            Assert.True(HeightsAt(shelf, root).Order().First() is var under && !HeightsAt(shelf, root).Exists(height => height > under && height < root.Y));
            // Of a bell in the stone one would see loose petals.
            Assert.DoesNotContain(plant.Mesh.Points, point => point.Y < -0.4f && IsIn(shelf, Vector3.Transform(point, plant.Pose)));
        });
    }

    /// <summary>Where a plumb line through a place meets the faces of a thing.</summary>
    internal static List<float> HeightsAt(CrowdView.Member thing, Vector3 place)
    {
        var (heights, mesh) = (new List<float>(), thing.Mesh);
        for (var k = 0; k < mesh.Triangles.Length; k += 3)
        {
            var a = Vector3.Transform(mesh.Points[mesh.Triangles[k]], thing.Pose);
            var b = Vector3.Transform(mesh.Points[mesh.Triangles[k + 1]], thing.Pose) - a;
            var c = Vector3.Transform(mesh.Points[mesh.Triangles[k + 2]], thing.Pose) - a;
            var (p, area) = (place - a, b.X * c.Z - b.Z * c.X);
            var (v, w) = ((p.X * c.Z - p.Z * c.X) / area, (b.X * p.Z - b.Z * p.X) / area);
            if (v >= 0 && w >= 0 && v + w <= 1) heights.Add(a.Y + v * b.Y + w * c.Y);
        }
        return heights;
    }

    [Fact]
    public void What_hangs_from_ledges_and_bridges_does_not_stick_in_the_rock()
    {
        Run("reef");
        var places = World.FindAll<Perches>().SelectMany(static perches => perches.Places).ToList();
        Assert.InRange(places.Count, 60, 2000);
        var rock = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray())
            .Where(static member => member.Mesh.Name.StartsWith("crag") || member.Mesh.Name.StartsWith("stack"))
            .SelectMany(static member => member.Mesh.Points.Select(point => Vector3.Transform(point, member.Pose)))
            .ToLookup(static point => (int)MathF.Round(point.X / 4));
        bool IsRing(Vector3 below) => MathF.Abs(below.X) < 1 && below.Y is < -1.3f and > -4 && below.Z is < 0 and > -0.9f;
        Assert.DoesNotContain(places, place => Enumerable.Range((int)MathF.Round(place.X / 4) - 1, 3).SelectMany(i => rock[i]).Any(point => IsRing(point - place)));
    }

    [Fact]
    public void No_wall_of_a_cave_rises_above_the_sea_floor_at_its_mouth()
    {
        Run("reef");
        var land = Land.Of("MainMap");
        var ground = World.FindAll<MeshView>(withInactive: true).Where(static view => view.Mesh?.Name == "mantle").SelectMany(static view => view.Mesh!.Points)
            .Where(static point => point.Z is > 8 and < 14).ToList();
        foreach (var mouth in land.Map.caves.SelectMany(static cave => new[] { cave.line[0], cave.line[^1] }))
        {
            var near = ground.FindAll(point => Vector2.Distance(point.XY(), mouth) < 25);
            Assert.NotEmpty(near);
            Assert.All(near, point => Assert.InRange(point.Y, land.Bottom, Enumerable.Range(-14, 29).Max(i => land.FloorEdge(point.X + i).Y) + 3));
        }
    }

    /// <summary>Between it and the island one would look at the torn end of the rock.</summary>
    [Theory]
    [InlineData("MainMap")]
    [InlineData("Arctic")]
    [InlineData("AlienWorld")]
    [InlineData("VolcanoIsland")]
    [InlineData("Titanic")]
    public void No_hook_of_rock_hangs_below_an_island(string area)
    {
        var land = Land.Of(area);
        bool IsRock(float x, float y) => land.IsIsland(new Vector2(x, y)) && land.OpenAt(new Vector2(x, y)) <= 0;
        for (var x = land.Left; x < land.Left + land.Columns; x++)
            Assert.True(Enumerable.Range(-25, 75).Count(down => IsRock(x, -down) && !IsRock(x, 1 - down)) < 2, $"at {x}");
    }

    /// <summary>Its underside has no other end; half lost, its beach would look like glass, and as deep at the tips as elsewhere like a torn cloth.</summary>
    [Fact]
    public void An_island_is_round_with_a_whole_beach_and_its_underside_is_lost_in_the_water()
    {
        Run("reef");
        var land = Land.Of("MainMap");
        var ground = World.FindAll<MeshView>(withInactive: true).Where(static view => view.Mesh?.Name == "mantle").Select(static view => view.Mesh!)
            .SelectMany(static mesh => mesh.Points.Zip(mesh.SecondCoordinates!, static (at, lost) => (At: at, Lost: lost.X))
                .Chunk(1 + mesh.Points.Skip(1).TakeWhile(static at => at.Z > 0).Count()))
            .Where(way => land.IsIsland(way[0].At.XY())).ToList();
        var beach = ground.FindAll(way => way[0].At.Y > -6 && land.AwayAt(way[0].At.XY()).Y > 0.6f);
        Assert.All(beach.SelectMany(static way => way), static corner => Assert.Equal(0, corner.Lost, 0.01f));
        Assert.All(ground.FindAll(way => land.AwayAt(way[0].At.XY()).Y < -0.2f), static way => Assert.Equal(1, way[^1].Lost, 0.01f));
        foreach (var island in land.Map.islands)
            foreach (var tip in new[] { island.line.MinBy(static at => at.X), island.line.MaxBy(static at => at.X) })
            {
                var nearest = ground.MinBy(way => Vector2.Distance(way[0].At.XY(), tip))!;
                Assert.All(nearest, static corner => Assert.InRange(corner.At.Z, 0, 20));
            }
    }

    [Fact]
    public void A_steep_shore_is_no_flat_sheet()
    {
        Run("reef");
        GameCommands.Area("Titanic", Frames);
        var land = Land.Of("Titanic");
        var slope = World.FindAll<MeshView>(withInactive: true).Where(static view => view.Mesh?.Name == "mantle").SelectMany(static view => view.Mesh!.Points)
            .Where(static point => point.X is > 2886 and < 2912 && point.Y > 0 && point.Z is > 13 and < 15)
            .Select(point => point.Y - land.GroundBelow(new Vector2(point.X, 29))).ToList();
        Assert.InRange(slope.Max() - slope.Min(), 3, 12);
    }

    /// <summary>It is made of squares, and of corners that may lie almost in one place. Each with a light of its own would be a seam.</summary>
    [Fact]
    public void Light_on_the_ground_breaks_off_nowhere()
    {
        Run("reef");
        var (seen, compared) = (new Dictionary<(Vector3, Vector2), Vector3>(), 0);
        foreach (var view in World.FindAll<MeshView>(withInactive: true).Where(static view => view.Mesh?.Name == "mantle"))
        {
            var mesh = view.Mesh!;
            int Row(int corner) => mesh.Points[corner].Z > 0 ? 1 + Row(corner - 1) : 0;
            Vector3 Edge(int corner) => mesh.Points[corner - Row(corner)];
            void Compare(int corner, Vector3 other)
            {
                // Further back roof and floor of a cave meet, and islands end.
                if (mesh.Points[corner].Z > 12) return;
                Assert.True(Vector3.Dot(mesh.Normals[corner].Direction, other) > 0.7f, $"at {mesh.Points[corner]}");
                compared++;
            }
            for (var i = 0; i < mesh.Points.Length; i++)
            {
                if (!seen.TryAdd((mesh.Points[i], mesh.Coordinates[i]), mesh.Normals[i].Direction)) Compare(i, seen[(mesh.Points[i], mesh.Coordinates[i])]);
            }
            for (var i = 0; i < mesh.Triangles.Length; i += 3)
            {
                var (a, b) = (mesh.Triangles[i], mesh.Triangles[i + 1]);
                if (Row(a) == Row(b) && Vector3.Distance(Edge(a), Edge(b)) < 0.1f) Compare(a, mesh.Normals[b].Direction);
            }
        }
        Assert.InRange(compared, 1000, int.MaxValue);
    }

    /// <summary>All of a pattern between two corners would be a comb of thin lines.</summary>
    [Fact]
    public void Nowhere_on_the_ground_is_its_pattern_squeezed_together()
    {
        Run("reef");
        foreach (var mesh in World.FindAll<MeshView>(withInactive: true).Where(static view => view.Mesh?.Name == "mantle").Select(static view => view.Mesh!))
            for (var i = 0; i < mesh.Triangles.Length; i += 3)
            {
                var (a, b) = (mesh.Triangles[i], mesh.Triangles[i + 1]);
                var apart = MathF.Abs(mesh.Coordinates[a].X - mesh.Coordinates[b].X);
                Assert.True(apart < 6 + 3 * Vector3.Distance(mesh.Points[a], mesh.Points[b]), $"{apart} at {mesh.Points[a]}");
            }
    }

    [Fact]
    public void What_the_wreck_lost_lies_on_the_floor_and_not_on_its_sights()
    {
        string[] sinking = ["chair", "lifeboat"], sights = ["drowned-light", "galleon", "lost-submarine"];
        Run("reef");
        GameCommands.Area("Titanic", Frames);
        var all = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray()).Where(static member => member.Pose.M41 > 2600)
            .Select(static member => (member.Mesh.Name, Box: View.BoxOf(member.Pose, member.Mesh.Low, member.Mesh.High))).ToList();
        var loose = all.FindAll(thing => sinking.Contains(thing.Name) && thing.Box.High.Y < -4);
        Assert.InRange(loose.Count, 30, 110);
        Assert.All(loose, static thing => Assert.InRange(thing.Box.Low.Y, -200, Land.Of("Titanic").FloorEdge(thing.Box.Centre.X).Y + 9));
        // Some metres further back it still seems to touch.
        foreach (var (_, box) in all.FindAll(thing => sights.Contains(thing.Name)))
            Assert.DoesNotContain(loose, thing => thing.Box.Overlaps(Bounds.Around(box.Centre, box.Extents + new Vector3(0, 0, 6))));
    }

    [Fact]
    public void No_tower_of_stone_stands_in_a_wreck_a_temple_or_a_statue()
    {
        string[] sights = ["galleon", "junk", "steamer", "temple", "fallen-temple", "idol", "guard", "drowned-house"], towers = ["stack", "crag"];
        Run("reef");
        var all = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray()).ToList();
        var stones = all.FindAll(member => Array.Exists(towers, member.Mesh.Name.StartsWith));
        var (count, pierced) = (0, new List<string>());
        foreach (var (mesh, _, pose) in all.FindAll(member => Array.Exists(sights, member.Mesh.Name.StartsWith) && member.Pose.M42 < -15))
        {
            count++;
            // Near its axis a tower is solid.
            var points = Array.ConvertAll(mesh.Points, point => Vector3.Transform(point, pose));
            bool IsWithin(CrowdView.Member stone)
            {
                var (box, axis) = (View.BoxOf(stone.Pose, stone.Mesh.Low, stone.Mesh.High), stone.Pose.Translation);
                return Array.Exists(points, point => point.Y > box.Low.Y && point.Y < box.High.Y
                    && Vector3.Distance(point, axis with { Y = point.Y }) < stone.Pose.M11 / 2);
            }
            if (stones.Exists(IsWithin)) pierced.Add($"{mesh.Name} at {pose.Translation}");
        }
        Assert.True(count > 25 && pierced.Count == 0, $"Of {count} these are pierced: " + string.Join("; ", pierced));
    }

    [Fact]
    public void Weed_and_boulders_end_well_below_the_surface()
    {
        Run("reef");
        var high = World.FindAll<CrowdView>().Where(static crowd => !crowd.IsAfloat).SelectMany(static crowd => crowd.Members.ToArray())
            .Where(static member => (member.Mesh.Name.StartsWith("kelp") || member.Mesh.Name.StartsWith("rock")) && member.Pose.M42 < -8
                && Vector3.Transform(new Vector3(0, member.Mesh.High.Y, 0), member.Pose).Y > -4).ToList();
        Assert.Empty(high);
    }

    [Fact]
    public void A_baby_that_comes_back_through_the_land_passes_behind_its_cut()
    {
        Run("reef", "BabyReef");
        var baby = World.Find<BabyShark>()!;
        var body = baby.Thing.GetBelow<SkinnedView>()!.Thing;
        var ground = SeaMap.Land.FloorEdge(0);
        Put(0, ground.Y + 5);
        void Hold(Vector2 at) { for (var i = 0; i < 6; i++) { baby.Thing.Teleport(at.XY0()); Frames(1); } }
        Hold(ground - new Vector2(0, 3));
        Assert.InRange(body.Position.Z, 2, 4);
        Hold(ground + new Vector2(0, 4));
        Assert.InRange(body.Position.Z, -1, 1);
    }

    [Fact]
    public void The_rush_of_a_ghost_brings_a_green_night_and_leaves_the_light_as_it_was()
    {
        static (Colour, Colour, float, Colour) Light() =>
            (Stage.Globals.SkyTop, Stage.Globals.SkyLow, Stage.Globals.Daylight, Stage.Globals.GroundLight);
        Run("ghost");
        Areas.EnterArea(Area.VolcanoIsland);
        Put(1840, -20);
        Seconds(1);
        var before = Light();
        PowerGame.StartRush(Shark);
        Seconds(1);
        var (top, low, day, glow) = Light();
        Assert.True(low.G > 2 * low.R && top.B > 2 * top.G && day < 0.5f && glow.A == 0, $"{top} {low} {day} {glow}");
        PowerGame.EndRush(Shark);
        Seconds(1);
        Assert.Equal(before, Light());
    }
}
