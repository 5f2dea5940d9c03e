/*
 * Builds sharks, babies, skins, fish, creatures, people and props from their lists of names and
 * checks their meshes, bones and clips by numbers instead of by eye. All makes the bodies one at a
 * time, each with its limit of triangles, and MeshOf finds the mesh to look at. Tests that walk
 * through many bodies collect their complaints in a list and assert at the end, so that one run
 * names every faulty body. The remaining tests look at single shapes from the Sculptor or at parts
 * that must be found by name.
 */
using System.Linq;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.fish;
using SharkTide.Content.bodies.people;
using SharkTide.Content.bodies.props;
using SharkTide.Content.bodies.sharks;

namespace SharkTide.GameTests;

/// <summary>Every body that code can make, looked at corner by corner.</summary>
public sealed class BodyTests : FreshGame
{
    /// <summary>
    /// Each body is made on a new Thing only when the loop asks for it. The name serves the
    /// messages, and most is the highest number of triangles allowed.
    /// </summary>
    private static IEnumerable<(string name, Thing thing, int most)> All()
    {
        Thing On(Func<Thing, Thing> make) => make(new Thing("body"));
        foreach (var name in SharkLooks.Names) yield return (name, On(t => Bodies.Shark(t, SharkLooks.Get(name))), 4500);
        foreach (var name in SharkLooks.Names)
        {
            yield return ($"baby {name}", On(t => Bodies.Shark(t, SharkLooks.Get(name).AsBaby(0.8f))), 4500);
        }
        foreach (var (skin, shark) in SkinTests.All()) yield return ($"{skin} on {shark}", On(t => SkinTests.Wear(t, shark, skin).Thing), 6000);
        foreach (var name in SharkLooks.EnemyNames) yield return (name, On(t => Bodies.Fish(t, name)), 2500);
        foreach (var name in FishLooks.Names) yield return (name, On(t => Bodies.Fish(t, name)), 600);
        foreach (var name in Creatures.Names) yield return (name, On(t => Bodies.Fish(t, name)), name.Contains("Giant") ? 3000 : 1100);
        foreach (var name in People.Names)
            for (var i = 0; i < People.LooksOf(name); i++) yield return ($"{name} {i}", On(t => Bodies.Person(t, name, i)), 1400);
        // A sight that fills the picture may cost more than a chair, and one with eight arms still more.
        // Volcanoes are built small and stand there many times as large.
        foreach (var name in Props.Names)
            if (On(t => Bodies.Prop(t, name)) is var prop)
            {
                // The diagonal of the mesh's box is measured, so one of 10 by 6 by 4 counts as
                // large with 12.3 although no side is longer than 12.
                var isLarge = (MeshOf(prop).High - MeshOf(prop).Low).Length() > 12 || name.StartsWith("fire-");
                yield return (name, prop, name == "octopus" ? 3500 : isLarge ? 2500 : 1000);
            }
    }

    /// <summary>
    /// A skinned mesh anywhere below wins; without one the thing itself must carry a MeshView with
    /// a mesh, or this throws.
    /// </summary>
    private static Mesh MeshOf(Thing thing) => thing.GetBelow<SkinnedView>()?.Mesh ?? thing.Get<MeshView>()!.Mesh!;

    [Fact]
    public void Every_body_is_sound()
    {
        var wrong = new List<string>();
        foreach (var (name, thing, most) in All())
        {
            // Notes a complaint and goes on, so one body can be reported for several faults.
            void Must(bool ok, string what) { if (!ok) wrong.Add($"{name}: {what}"); }
            var mesh = MeshOf(thing);
            var corners = mesh.Points.Length;
            Must(Array.TrueForAll(mesh.Points, static p => p.IsFinite()), "a corner is nowhere");
            Must(Array.TrueForAll(mesh.Normals, static n => MathF.Abs(n.Direction.Length() - 1) < 0.02f), "a normal is not of length 1");
            Must(Array.TrueForAll(mesh.Triangles, i => i >= 0 && i < corners), "a triangle has no corner");
            // The lower bound catches a body that came out empty or nearly so.
            Must(mesh.TriangleCount is > 10 && mesh.TriangleCount <= most, $"{mesh.TriangleCount} triangles");
            // For bodies bent by a wave, the largest X coordinate must be about half of Length:
            // with a Length of 4, between 1.6 and 2.4.
            if (thing.Get<MeshView>() is { Swim: { Amplitude: > 0, Length: var length } })
                Must(MathF.Abs(mesh.Coordinates.Max(static at => at.X) / length - 0.5f) < 0.1f, "the wave that bends it does not run from nose to tail");
            // Bodies without a skeleton are done here, since the checks below read weights and
            // bones.
            if (thing.GetBelow<SkinnedView>() is not { } view) continue;
            // A skinned corner is the weighted sum of what its bones make of it, so weights that
            // summed to 0.9 would pull it out of place.
            Must(Array.TrueForAll(mesh.Weights, static w => MathF.Abs(w.X + w.Y + w.Z + w.W - 1) < 0.001f && w.X >= -0.001f),
                "weights do not sum to 1");
            Must(Array.TrueForAll(mesh.Bones, b => Math.Max(Math.Max(b.A, b.B), Math.Max(b.C, b.D)) < view.Bones.Length), "a bone is missing");
        }
        Assert.True(wrong.Count == 0, string.Join("; ", wrong));
    }

    /// <summary>Where a ring's ends don't meet, an edge has a triangle on one side only.</summary>
    [Fact]
    public void A_ring_has_no_gap()
    {
        var mesh = Bodies.PropMesh("ring-gate");
        // Edges keep their direction. Two neighbouring triangles run along their common edge in
        // opposite ways, so in a closed mesh every (p, q) has its (q, p).
        var edges = new HashSet<(Vector3, Vector3)>();
        Vector3 At(int corner)
        {
            // The set compares numbers exactly, so corners are rounded to hundredths; otherwise
            // two copies of one point that differ by a hair would look like a gap.
            var at = mesh.Points[mesh.Triangles[corner]] * 100;
            return new Vector3(MathF.Round(at.X), MathF.Round(at.Y), MathF.Round(at.Z));
        }
        // The third corner of a triangle leads back to its first: corners 3, 4 and 5 give the
        // edges 3-4, 4-5 and 5-3.
        for (var i = 0; i < mesh.Triangles.Length; i++) edges.Add((At(i), At(i % 3 == 2 ? i - 2 : i + 1)));
        Assert.DoesNotContain(edges, edge => !edges.Contains((edge.Item2, edge.Item1)));
    }

    /// <summary>Closed bodies hold a positive volume only when their outsides look outward.</summary>
    [Fact]
    public void Outsides_look_outward()
    {
        // The volumes follow from the sizes: a ball of radius 1 holds 4.19, a box of half sides
        // 0.5, 1 and 1.5 holds 1 × 2 × 3 = 6, and a round body of radius 1 and length 2 holds
        // 6.28. Mirroring turns the winding of triangles round, so the mirrored ball shows whether
        // the Sculptor makes up for it.
        var shapes = new (string name, Action<Sculptor> make, float volume)[]
        {
            ("ball", static s => s.Ball(Vector3.One, 1, 24, Colour.White), 4.1f),
            ("mirrored ball",
                static s => { s.Place = Matrix4x4.CreateScale(1, 1, -1); s.Ball(Vector3.One, 1, 24, Colour.White); }, 4.1f),
            ("box", static s => s.Box(Vector3.One, new Vector3(0.5f, 1, 1.5f), static _ => Colour.White), 6),
            ("loft", static s =>
                s.Loft([new(0, 0, 0, 0), new(0, 1, -1, 1), new(2, 1, -1, 1), new(2, 0, 0, 0)], 32, static (_, _) => Colour.White),
                6.2f),
            ("patchwork",
                static s => s.Patchwork([new(0, 0, 0, 0), new(0, 1, -1, 1), new(2, 1, -1, 1), new(2, 0, 0, 0)], 32, static (_, _) => Colour.White), 6.2f),
            ("lathe", static s => s.Lathe([(0, 2), (1, 2), (1, 0), (0, 0)], 32, static _ => Colour.White), 6.2f),
            ("tube", static s =>
                s.Tube([new(0, 0, 0), new(0, 0, 0.001f), new(0, 0, 2), new(0, 0, 2.001f)], 32, static t => t is 0 or 1 ? 0 : 1,
                    static _ => Colour.White),
                6.2f),
            ("fin", static s => s.Fin(new FinShape(1, 1, 0.5f), 8, static _ => Colour.White), 0.03f),
        };
        foreach (var (name, make, volume) in shapes)
        {
            var sculptor = new Sculptor();
            make(sculptor);
            var mesh = sculptor.Build(name);
            var sum = 0f;
            var agrees = 0;
            for (var i = 0; i < mesh.Triangles.Length; i += 3)
            {
                var (a, b, c) = (mesh.Points[mesh.Triangles[i]], mesh.Points[mesh.Triangles[i + 1]],
                    mesh.Points[mesh.Triangles[i + 2]]);
                // Each triangle spans a tetrahedron with the origin, and their signed volumes add
                // up to that of the body. Taking c before b makes the sum positive for the winding
                // these meshes use; a body turned inside out gives a negative one.
                sum += Vector3.Dot(a, Vector3.Cross(c, b)) / 6;
                // The face's own direction, from the same winding, is compared with the normal
                // stored at its first corner, which is the one that light uses.
                if (Vector3.Dot(Vector3.Cross(c - a, b - a), mesh.Normals[mesh.Triangles[i]].Direction) > 0) agrees++;
            }
            // Flat facets cut a little off a round shape, so slightly less is allowed: a ball
            // passes between about 3.8 and 6.6.
            Assert.True(sum > volume * 0.93f && sum < volume * 1.6f, $"{name} holds {sum}");
            Assert.True(agrees > mesh.TriangleCount * 0.9f, $"the light on the {name} comes from behind");
        }
    }

    [Fact]
    public void Every_clip_of_every_body_moves_it_and_keeps_it_whole()
    {
        var wrong = new List<string>();
        foreach (var (name, thing, _) in All())
        {
            if (thing.Get<ClipPlayer>() is not { } player) continue;
            foreach (var clip in player.States)
            {
                // Starting from the beginning keeps the time reached by an earlier play out of the
                // result.
                player.Play(clip.Name, fromStart: true);
                var moved = false;
                var before = Array.ConvertAll(player.Bones, static b => b.LocalRotation);
                foreach (var t in new[] { 0.1f, 0.45f, 0.8f })
                {
                    // The time is set by hand and sampled at once, so no frames have to run.
                    clip.NormalisedTime = t;
                    player.Sample();
                    // Reach scales the limit to the body, so small and large ones are judged
                    // alike.
                    foreach (var bone in player.Bones)
                        if (!bone.Position.IsFinite() || bone.Position.Length() > player.Reach * 2.2f) wrong.Add($"{name} {clip.Name}: {bone.Name} flies off");
                    // One bone that has turned at one of the three moments is enough; a bone that
                    // only shifts does not count.
                    moved |= !Array.TrueForAll(player.Bones, b => b.LocalRotation == before[Array.IndexOf(player.Bones, b)]);
                }
                if (!moved) wrong.Add($"{name} {clip.Name}: stands still");
            }
        }
        Assert.Empty(wrong);
    }

    [Fact]
    public void A_shark_has_what_others_look_for()
    {
        var wrong = new List<string>();
        // These are looked up by their exact text, so a renamed bone or point is a missing one.
        string[] wanted = ["CATRigHub002", "CATRigHub002Bone003", "MouthPoint", "SwallowPoint", "ShakePoint", "HatPoint"];
        foreach (var name in SharkLooks.Names)
        {
            var root = new Thing(name);
            var player = Bodies.Shark(root, SharkLooks.Get(name)).Get<ClipPlayer>()!;
            foreach (var part in wanted) if (root.FindBelow(part) == null) wrong.Add($"{name} has no {part}");
            foreach (var clip in new[] { "swim", "fastSwim", "attack", "die", "hitReact", "shake", "beached", "beachedDeath" })
                if (player[clip] == null) wrong.Add($"{name} cannot {clip}");
            var mesh = MeshOf(player.Thing);
            // The nose points along positive X: in a mesh that reaches to 5, the mouth must lie
            // beyond 1.5.
            if (root.FindBelow("MouthPoint")!.Position.X < mesh.High.X * 0.3f) wrong.Add($"{name} eats with its tail");
        }
        Assert.Empty(wrong);
    }

    [Fact]
    public void Arms_and_legs_change_colour_with_the_skin_that_they_grow_from()
    {
        var (limbs, stayed) = (0, new List<string>());
        foreach (var name in SharkLooks.Names)
        {
            var view = Bodies.Shark(new Thing(name), SharkLooks.Get(name)).GetBelow<SkinnedView>()!;
            var mesh = view.Mesh!;
            for (var bone = 0; bone < view.Bones.Length; bone++)
            {
                if (!(view.Bones[bone].Name is var limb && (limb.StartsWith("Arm") || limb.StartsWith("Leg") || limb.StartsWith("Foot")))) continue;
                limbs++;
                // A limb passes if at least one corner that has it as first bone has a Y
                // coordinate below Own; a limb with no such corner is reported as keeping its
                // colour.
                if (!Enumerable.Range(0, mesh.Points.Length).Any(i => mesh.Bones[i].A == bone && mesh.Coordinates[i].Y < SharkMaker.Own))
                    stayed.Add($"{name}'s {limb}");
            }
        }
        // Without this the test would pass with nothing looked at if the limbs' bones were named
        // differently.
        Assert.True(limbs > 10);
        Assert.Empty(stayed);
    }

    [Fact]
    public void No_eyelid_stands_above_the_head()
    {
        var stand = new List<string>();
        foreach (var name in SharkLooks.Names)
        {
            var mesh = Bodies.Shark(new Thing(name), SharkLooks.Get(name)).GetBelow<SkinnedView>()!.Mesh!;
            // Splits the corners by their first bone: true for those of either eyelid, false for
            // the rest.
            var corners = Enumerable.Range(0, mesh.Points.Length).ToLookup(i => mesh.Bones[i].A is SharkBones.LidNear or SharkBones.LidFar);
            var lid = mesh.Points[corners[true].MaxBy(i => mesh.Points[i].Y)];
            // The highest lid corner is compared only with corners of the back close to it along
            // X, within 0.2 in a mesh that reaches to 5, since a higher place further along the
            // body would hide a lid that stands out.
            var head = corners[false].Where(i => mesh.Coordinates[i].Y == SharkMaker.Back && MathF.Abs(mesh.Points[i].X - lid.X) < 0.04f * mesh.High.X);
            if (lid.Y > head.Max(i => mesh.Points[i].Y)) stand.Add(name);
        }
        Assert.Empty(stand);
    }

    [Fact]
    public void The_robot_and_the_alien_bring_their_machines()
    {
        var robot = new Thing("robo");
        Bodies.Shark(robot, SharkLooks.Get("robo"));
        Assert.NotNull(robot.FindBelow("roboshark2")!.Get<SkinnedView>());
        foreach (var part in new[] { "roboshark-propeller", "roboshark-jet-left", "roboshark-jet-right" })
            Assert.NotNull(robot.FindBelow(part)!.Get<MeshView>());
        Assert.NotNull(robot.FindBelow("BubblePoint"));

        var alien = new Thing("alien");
        Bodies.Shark(alien, SharkLooks.Get("alien"));
        var mouth = alien.Child("alien-shark-mouth")!.Get<ClipPlayer>()!;
        var point = alien.FindBelow("AlienMouthPoint")!;
        Assert.NotNull(mouth.Thing.FindBelow("bone-mouth-upper"));
        var before = point.Position.X;
        mouth.Play("mouth attack");
        // After 8 frames the attack is under way and the mouth is thrust forward; 20 more see it
        // finished and the point back where it was.
        Frames(8);
        Assert.True(point.Position.X > before + 0.5f);
        Frames(20);
        Assert.False(mouth.IsPlaying);
        Assert.Equal(before, point.Position.X, 0.01f);
    }
}
