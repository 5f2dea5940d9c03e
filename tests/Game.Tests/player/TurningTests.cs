/*
 * Compares the bones of a shark from one frame to the next while it turns, spins, dies or changes
 * direction. Pose notes where the bones are, and Step gives the largest move between two poses,
 * which is held against Fastest or Seam. Other cases look at the axes of trunk and head to judge
 * what the player sees. The viewer is on the side of negative z, so a head that points to -z shows
 * its face. Most cases play deep down, where no surface disturbs the movement.
 */
using State = AnimControl.State;

namespace SharkTide.GameTests;

/// <summary>How the shipped sharks turn round, bone by bone and frame by frame.</summary>
public sealed class TurningTests : SharkGame
{
    /// <summary>Shares of the body's length by which no bone may move in a frame: ever, and when a clip hands over to the swim.</summary>
    private const float Fastest = 0.48f, Seam = 0.06f;

    /// <summary>
    /// Places are taken from the shark's middle and in lengths of its body, so swimming forward
    /// counts for nothing and one limit suits small and large sharks. Rotation is left in, because
    /// turning is what gets measured.
    /// </summary>
    private static Vector3[] Pose(ZELK.Player shark) =>
        Array.ConvertAll(shark.animControl!.Anim!.Bones, bone => (bone.Position - shark.position) / App.sharkStats.sharkSize);

    /// <summary>
    /// Both poses must come from the same skeleton, since bones are matched by their index. The
    /// largest move is taken, not the mean, so that one jumping bone is enough to fail.
    /// </summary>
    private static float Step(Vector3[] from, Vector3[] to)
    {
        var most = 0f;
        for (var i = 0; i < from.Length; i++) most = MathF.Max(most, Vector3.Distance(from[i], to[i]));
        return most;
    }

    [Theory]
    [InlineData(SharkType.reef, 1, 0, 8)]
    [InlineData(SharkType.reef, -1, 0, 8)]
    [InlineData(SharkType.reef, 0, -1, 8, false)]
    [InlineData(SharkType.wereshark, 1, 0, 9)]
    [InlineData(SharkType.kraken, 1, 0, 10)]
    public void It_shows_its_face_in_a_level_turn_and_nobody_sees_where_the_clip_ends(SharkType type, int x, int y, int framesToHalf, bool showsFace = true)
    {
        var shark = Swim(type, y: -20);
        Steer(x, y);
        Seconds(1);
        Steer(-x, -y);
        // The first pose is taken before any frame of the turn, so that a jump at its very start
        // is caught as well.
        var (way, clip, half, last) = (new Vector3(x, y, 0), State.swim, 0, Pose(shark));
        var (face, turned) = (0f, false);
        for (var frame = 1; frame <= 30; frame++)
        {
            Frames(1);
            var (now, next) = (Pose(shark), shark.animControl!.state);
            // The tight limit holds only for the one step in which the turn clip hands over to the
            // swim; every other step may move up to 0.48 of a length.
            Assert.InRange(Step(last, now), 0, clip == State.turn && next == State.swim ? Seam : Fastest);
            var head = now[1] - now[0];
            // Half is the first frame in which the line from bone 0 to bone 1 points against the
            // old way. It stays 0 if that never happens, and then fails the range from 1.
            if (half == 0 && Vector3.Dot(head, way) < 0) half = frame;
            face = MathF.Min(face, head.Unit().Z);
            (last, clip, turned) = (now, next, turned || next == State.turn);
        }
        Assert.True(turned);
        Assert.InRange(half, 1, framesToHalf);
        // The row that goes from down to up expects no face, since that turn is made without
        // pointing the head at the viewer.
        Assert.Equal(showsFace, face < -0.9f);
        Assert.True(Vector3.Dot(shark.Thing.Right, way) < -0.99f, $"nose {shark.Thing.Right}");
    }

    [Theory]
    [InlineData(4, false)]
    [InlineData(9, false)]
    [InlineData(7, true)]
    public void A_turn_can_be_cut_short_at_any_time(int frame, bool dies)
    {
        var shark = Swim(y: -20);
        Steer(1, 0);
        Seconds(1);
        Steer(-1, 0);
        Frames(frame);
        // Makes sure that the cut falls inside the turn; otherwise the smooth poses below would
        // prove nothing.
        Assert.Equal(State.turn, shark.animControl!.state);
        if (dies) shark.healthPower = 0; else Steer(1, 0);
        var last = Pose(shark);
        for (var i = 0; i < 30; i++)
        {
            Frames(1);
            var now = Pose(shark);
            Assert.InRange(Step(last, now), 0, Fastest);
            last = now;
        }
        Assert.Equal(dies, shark.animControl.state == State.die);
        if (!dies) Assert.True(shark.Thing.Right.X > 0.99f, $"nose {shark.Thing.Right}");
    }

    [Fact]
    public void A_trick_is_a_whole_spin()
    {
        var shark = Swim(y: -20);
        Steer(1, 0);
        Seconds(1);
        shark.animControl!.PlaySpin();
        Frames(6);
        // Six frames in, the mouth is behind the middle although the shark is heading right, so it
        // really goes round. Ten frames later it must be swimming again, nose to the right.
        Assert.True(shark.mouthPoint!.Position.X < shark.position.X);
        Frames(10);
        Assert.True(shark.animControl.state == State.swim && shark.Thing.Right.X > 0.99f, $"nose {shark.Thing.Right}");
    }

    [Theory]
    [InlineData(SharkType.vizizader)]
    [InlineData(SharkType.vudivuzed)]
    public void A_walker_that_stops_still_looks_where_it_went(SharkType type)
    {
        var shark = Swim(type, 75, Shows.SwimLab.Ground(75) + 2);
        Seconds(2);
        Steer(-1, 0);
        // Long enough to turn and take some steps, but short enough to stay on land, which the
        // last check also demands.
        Seconds(0.7f);
        Steer(0, 0);
        Seconds(2);
        Assert.True(shark.isBeached && shark.Thing.Right.X < -0.8f, $"{shark.position}, nose {shark.Thing.Right}");
    }

    /// <summary>Whoever plays changes direction several times a second, and still wants to see what he steers.</summary>
    [Theory]
    [InlineData(SharkType.reef)]
    [InlineData(SharkType.hammerhead)]
    public void However_one_steers_its_back_stays_up_and_its_profile_is_seen(SharkType type)
    {
        var shark = Swim(type, y: -60);
        var trunk = shark.Thing.FindBelow("CATRigHub002Bone002")!;
        var head = shark.Thing.FindBelow("CATRigHub002Bone003")!;
        var (frames, onItsBack, withoutProfile, withoutFace) = (0, 0, 0, 0);
        // Reversals, a loop, a zigzag upwards and one downwards, in eighths of a circle.
        foreach (var eighth in new[] { 0, 4, 0, 1, 2, 3, 4, 5, 6, 7, 0, 3, 1, 3, 1, 5, 7, 5, 7, 1, 5, 3, 7, 2, 6, 4 })
        {
            var way = Vector3.Transform(Vector3.UnitX, Maths.About(Vector3.UnitZ, eighth * 45));
            Steer(way.X, way.Y);
            // 26 directions of 12 frames make 312 frames. The limits below then allow 6 frames on
            // its back, 19 without a profile and 31 without a face.
            for (var i = 0; i < 12; i++, frames++)
            {
                Frames(1);
                if (trunk.Up.Y < -0.15f) onItsBack++;
                // The cross product points out of the flank. A z under 0.5 means that the flank is
                // turned more than 60 degrees away from the viewer. For the head, a nose pointing
                // well away from the viewer counts too.
                if (MathF.Abs(Vector3.Cross(trunk.Right, trunk.Up).Z) < 0.5f) withoutProfile++;
                if (MathF.Abs(Vector3.Cross(head.Right, head.Up).Z) < 0.5f || head.Right.Z > 0.35f) withoutFace++;
            }
        }
        Assert.InRange(onItsBack, 0, frames / 50);
        Assert.InRange(withoutProfile, 0, frames / 16);
        Assert.InRange(withoutFace, 0, frames / 10);
    }

    /// <summary>The picture turns the head further than play does, and all that comes out of it must follow.</summary>
    [Theory]
    [InlineData(SharkType.pyro, "fireBreath")]
    [InlineData(SharkType.ice, "iceBreath")]
    [InlineData(SharkType.moby, "blowBubbles")]
    [InlineData(SharkType.narwhal, "Seen")]
    public void Breath_and_tusk_are_seen_at_the_head_that_is_seen(SharkType type, string effect)
    {
        var shark = Swim(type, y: -60);
        var (seen, flank) = (shark.Thing.FindBelow(effect)!, shark.Get<ShownFlank>()!);
        // The place of the effect as the mouth sees it is kept as the measure for every later
        // frame.
        var place = shark.mouthPoint.PointToLocal(seen.Position);
        Assert.InRange(place.Length(), 0, 0.4f);
        foreach (var (x, y) in new[] { (1, 0), (-1, 0), (0, 1), (1, -1) })
        {
            Steer(x, y);
            for (var i = 0; i < 12; i++)
            {
                Frames(1);
                // Pictures turn the head on with the trunk.
                var trunk = flank.m_trunk.Position;
                // Takes the turn made for the picture back out, about the trunk, by the conjugate,
                // which is the inverse of a unit rotation. What is left must be at the same place
                // at the mouth as before, so the effect has followed the shown head exactly.
                var inPlay = trunk + Vector3.Transform(seen.Position - trunk, Quaternion.Conjugate(flank.PictureTurn));
                Assert.InRange(Vector3.Distance(shark.mouthPoint.PointToLocal(inPlay), place), 0, 0.01f);
            }
        }
    }
}
