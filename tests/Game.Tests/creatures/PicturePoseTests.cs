/*
 * Compares what a drawn picture shows with what the simulation holds. Some tests read a pose twice
 * through Look, once while Stage.Posing announces a picture and once after the window has closed.
 * Others draw into a small camera surface and count pixels, or compare bone matrices between two
 * frames. Creatures are put at Away and Deep and the shark is teleported to a set distance from
 * them, so only that distance decides the outcome. Where a test draws, the window has to be open
 * first, and a finally block closes it.
 */
using System.Linq;

namespace SharkTide.GameTests;

/// <summary>What pictures show otherwise than it lies in the sea. Needs a screen, if only a virtual one.</summary>
public sealed class PicturePoseTests : Lab
{
    /// <summary>
    /// Shark and creature are both placed from these two, so the x and y of a test are plain
    /// distances between them.
    /// </summary>
    private const float Away = -30, Deep = -8;

    public PicturePoseTests()
    {
        // An empty DISPLAY counts as none, just like an unset one. Systems other than Linux are
        // not asked.
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is null or "") Assert.Skip("There is no screen");
        // A kinematic shark stays where a test teleports it, which the tests with fixed distances
        // rely on.
        shark.Get<Body>()!.Kinematic = true;
    }

    /// <summary>The same look for a picture and, right after it, for everybody else.</summary>
    private static (T picture, T sea) Look<T>(Func<T> look)
    {
        // This first reading only fills the variable; the listener overwrites it once a picture is
        // posed.
        var seen = look();
        // Whoever listens last finds all poses taken.
        void Listen(bool forPicture) { if (forPicture) seen = look(); }
        // Handlers run in the order they were added, so this one has to be added after the
        // creature exists and before the frame is run.
        Stage.Posing += Listen;
        Window.Open("test", 64, 36);
        try { Frames(1); }
        finally { Window.Close(); }
        Stage.Posing -= Listen;
        // The second reading comes after the window is closed and the listener is gone, so it
        // gives the pose the simulation goes on with.
        return (seen, look());
    }

    /// <summary>Half way from one flank to the other there would be a plate as thin as paper.</summary>
    [Theory]
    [InlineData(SharkType.narwhal)]
    [InlineData(SharkType.robo)]
    public void Who_turns_round_keeps_his_bulk_also_between_two_frames(SharkType type)
    {
        Restart();
        var swimmer = Swim(type);
        Window.Open("test", 64, 36);
        // The mask lets only the player layer through, so what is not black in the picture is the
        // swimmer. SizeAt relies on a black background for that.
        var eye = new Thing("Eye").Add<Camera>();
        (eye.Clearing, eye.LayerMask, eye.Target) = (Clearing.Colour, 1 << GameLayers.Player, Picture.Surface(160, 90));
        Steer(1, 0);
        Frames(20);
        Steer(-1, 0);
        var sizes = new List<int>();
        try
        {
            for (var i = 0; i < 20; i++)
            {
                Frames(1);
                // The camera follows at a fixed distance of 12, so a change in size comes from
                // turning and not from swimming away.
                eye.Thing.Teleport(swimmer.position - Vector3.UnitZ * 12);
                // Each frame adds two sizes, half way first and then the full frame, so even
                // places hold the half way ones.
                sizes.AddRange([SizeAt(0.5f), SizeAt(1)]);
            }
        }
        finally { Window.Close(); }
        // Each half way size is held against the full frames around it. With 1000 and 800 pixels
        // there, it must be above 560. The loop starts at 2 because the first half way size has no
        // full frame before it.
        for (var i = 2; i < sizes.Count; i += 2) Assert.True(sizes[i] > 0.7f * Math.Min(sizes[i - 1], sizes[i + 1]), string.Join(' ', sizes));

        int SizeAt(float between)
        {
            Window.Draw(between);
            return eye.Target.Pixels().Chunk(4).Count(static pixel => pixel[0] + pixel[1] + pixel[2] > 0);
        }
    }

    [Fact]
    public void Who_twirls_as_he_boosts_keeps_his_bulk_as_well()
    {
        Restart();
        var body = Swim(SharkType.kraken).Thing.GetBelow<SkinnedView>()!;
        var least = 1f;
        // The determinant is the volume a bone's matrix gives. Half way over full frame is 1 when
        // the bulk is kept and nears 0 when the body is flattened; the smallest ratio of the whole
        // run is kept.
        Stage.Remembered += _ => least = MathF.Min(least, body.BoneAt(0, 0.5f).GetDeterminant() / body.BoneAt(0, 1).GetDeterminant());
        Steer(1, 0);
        Input.Set(Key.Space, true);
        Seconds(6);
        Assert.True(least > 0.4f, $"{least}");
    }

    [Theory]
    [InlineData(4, 7)]
    [InlineData(-4, 7)]
    public void A_diver_who_aims_out_of_a_cage_is_seen_upright(float x, float y)
    {
        var diver = Templates.Make<AICageDiverSpearGun>("creatures/SharkCageSpearMan", new Vector3(Away, Deep, 0))!;
        // He turns while he swims to his place.
        diver.Init(null, new Thing("Place", null, new Vector3(Away + 1, Deep, 0)));
        shark.Thing.Teleport(new Vector3(Away + x, Deep + y, 0));
        Seconds(2);
        var model = diver.Thing.GetBelow<ClipPlayer>()!.Thing;
        // The height of the turned up vector is the cosine of the tilt: above 0.95 is within about
        // 18 degrees of upright, below 0.7 is more than 45 degrees off.
        var (picture, sea) = Look(() => Vector3.Transform(Vector3.UnitY, model.Rotation).Y);
        Assert.True(picture > 0.95f && sea < 0.7f, $"{picture}, {sea}");
    }

    [Theory]
    [InlineData("EnemySharkGreatWhite", 1.5f, 0, true)]
    [InlineData("EnemySharkGreatWhite", -1.5f, 0, true)]
    [InlineData("EnemySharkGreatWhite", 0, 0.2f, true)]
    [InlineData("EnemySharkGreatWhite", 0, 7, false)]
    [InlineData("ElectricEel", 0.5f, 0, true)]
    public void Who_swims_into_the_shark_to_bite_it_is_seen_beside_it(string creature, float x, float y, bool isInside)
    {
        var biter = Put(creature, new Vector3(Away, Deep, 0));
        biter.Get<Body>()!.Kinematic = true;
        shark.Thing.Teleport(new Vector3(Away + x, Deep + y, 0));
        Seconds(0.5f);
        var model = biter.GetBelow<SkinnedView>()!.Thing;
        // Taking the biter's own position away leaves just the shift of its model.
        var (picture, sea) = Look(() => model.Position - biter.Position);
        // A biter that is clear of the shark must not be shifted at all, hence the exact
        // comparison.
        Assert.True(isInside ? Vector3.Distance(picture, sea) > 0.15f : picture == sea, $"{picture}, {sea}");
    }

    [Theory]
    [InlineData("FishingBoat", 0, 0.6f)]
    [InlineData("HarpoonBoat", 0, -1.2f)]
    [InlineData("HarpoonBoat", 180, 1.2f)]
    [InlineData("Sub", 0, 0)]
    public void Who_leaps_over_a_boat_is_seen_before_its_cabin_and_not_through_its_hull(string name, float yaw, float cabin)
    {
        var boat = Put(name, new Vector3(Away, 0, 0));
        boat.Get<Body>()!.Kinematic = true;
        if (boat.Get<Floater>() is { } floater) floater.yaw = yaw;
        Window.Open("test", 64, 36);
        // The eye stands straight before the cabin. A boat turned by 180 degrees has its cabin on
        // the other side, so the offset changes sign.
        var eye = new Thing("Eye", null, new Vector3(Away + cabin, 1, -12)).Add<Camera>();
        (eye.Clearing, eye.Target) = (Clearing.Colour, Picture.Surface(320, 180));
        try
        {
            // High up the shark must hide the cabin and be seen whole; low down the hull may leave
            // at most a twentieth of it.
            Assert.InRange(ShareSeenAt(1.9f), 0.95f, 1.05f);
            Assert.InRange(ShareSeenAt(0.1f), 0, 0.05f);
        }
        finally { Window.Close(); }

        float ShareSeenAt(float height)
        {
            shark.Thing.Teleport(new Vector3(Away + cabin, height, 0));
            Frames(1);
            var beside = PixelsOfShark();
            // The same shark without the boat gives the full count, so the share does not depend
            // on its size or pose.
            boat.On = false;
            var alone = PixelsOfShark();
            boat.On = true;
            return beside / (float)alone;
        }

        int PixelsOfShark()
        {
            var with = Shot(true);
            // A pixel belongs to the shark if any of its four bytes changes when the shark is
            // hidden. This works before a boat as well as before empty sea.
            return Shot(false).Zip(with).Chunk(4).Count(static pixel => pixel.Any(static part => part.First != part.Second));
        }

        byte[] Shot(bool withShark)
        {
            foreach (var view in shark.Thing.GetAllBelow<View>()) view.Visible = withShark;
            Window.Draw(1);
            // The copy keeps the first shot as it was when the second is drawn over the same
            // surface.
            return eye.Target.Pixels().ToArray();
        }
    }
}
