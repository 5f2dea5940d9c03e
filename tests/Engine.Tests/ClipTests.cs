/*
 * Checks how clips turn bones: time under the different wraps, fades, weights and layers, bodies
 * out of sight, copies of a template, and a chart of states. Make builds a body with a Listener
 * and, below it, a model with a ClipPlayer; a test starts clips on that player, Frames runs the
 * game, and Angle reads the first bone back. Clips last 1 second and 30 frames make a second, so
 * 15 frames are a normalised time of 0.5. Bones take their pose during a frame, so a frame must
 * run before an angle is read.
 */
namespace SharkTide.EngineTests;

public sealed class ClipTests : FreshGame
{
    private sealed class Listener : Component
    {
        public readonly List<string> Heard = [];
        /// <summary>
        /// Clip events reach this method by its name, which they carry as the text "OnClip";
        /// renaming one without the other would leave Heard empty.
        /// </summary>
        public void OnClip(string word) => Heard.Add(word);
    }

    private static readonly Rig rig = new(new BoneRest("root", -1, new Vector3(0, 1, 0)),
        new BoneRest("tip", 0, new Vector3(1, 0, 0)));

    /// <summary>
    /// Bone 0 turns evenly about Z, so the angle tells the clip's time: with 90 degrees, 45 means
    /// the middle.
    /// </summary>
    private static Clip Bend(string name, Wrap wrap, float degrees, params ClipEvent[] events) =>
        new(name, 1, wrap, (pose, t) => pose.Turn(0, 0, 0, degrees * t), events);

    /// <summary>
    /// The listener sits on the parent of the player's object, so the tests also show that events
    /// travel upwards from the model.
    /// </summary>
    private static (ClipPlayer player, Listener listener) Make(params Clip[] clips)
    {
        var root = new Thing("body");
        var listener = root.Add<Listener>();
        var model = new Thing("Model", root);
        var player = model.Add<ClipPlayer>();
        player.Bind(new ClipSet(rig, clips), rig.MakeBones(model));
        return (player, listener);
    }

    /// <summary>
    /// The signed difference from 0 keeps an angle just below a full turn near 0 instead of near
    /// 360.
    /// </summary>
    private static float Angle(ClipPlayer player) => Maths.DeltaAngle(0, player.Bones[0].LocalAngles.Z);

    [Theory]
    // wrap, speed, start, frames, still playing, normalised time, angle of a clip that turns 90 degrees in a second, events heard
    [InlineData(Wrap.Once, 1, 0, 15, true, 0.5f, 45, "start")]
    [InlineData(Wrap.Once, 1, 0, 31, false, 0, 90, "start,late,end")]
    [InlineData(Wrap.Once, -1, 1, 15, true, 0.5f, 45, "late")]
    [InlineData(Wrap.Once, -1, 1, 31, false, 0, 0, "late,start")]
    [InlineData(Wrap.Hold, 1, 0, 60, true, 2, 90, "start,late,end")]
    [InlineData(Wrap.Loop, 1, 0, 75, true, 2.5f, 45, "start,late,end,start,late,end,start")]
    [InlineData(Wrap.Loop, -1, 0, 15, true, -0.5f, 45, "end,late")]
    [InlineData(Wrap.Loop, 2, 0, 15, true, 1, 0, "start,late,end,start")]
    [InlineData(Wrap.PingPong, 1, 0, 45, true, 1.5f, 45, "start,late,end,late")]
    [InlineData(Wrap.Loop, 0, 0.25f, 30, true, 0.25f, 22.5f, "")]
    public void Time_runs_as_the_wrap_says(Wrap wrap, float speed, float start, int frames, bool plays, float time, float angle, string events)
    {
        ClipEvent At(float t, string word) => new(t, "OnClip", word);
        // In a loop 1 and 0 are the same point of the round, so "end" moves to 0.9 to keep a place
        // of its own in the order heard.
        var (player,
            listener) = Make(Bend("bend", wrap, 90, At(0, "start"), At(0.75f, "late"), At(wrap == Wrap.Loop ? 0.9f : 1, "end")));
        var state = player.Play("bend")!;
        state.Speed = speed;
        // Set after Play but before the first frame, so no time has yet run from the default
        // start. A backward run from 1 does not hear "end", which lies at its starting point.
        state.NormalisedTime = start;
        Frames(frames);
        Assert.Equal(plays, player.IsPlaying);
        Assert.Equal(time, state.NormalisedTime, 0.001f);
        Assert.Equal(angle, Angle(player), 0.1f);
        Assert.Equal(events, string.Join(",", listener.Heard));
    }

    [Fact]
    public void A_cross_fade_goes_smoothly_and_stops_the_old_clip()
    {
        var (player, _) = Make(new Clip("low", 1, Wrap.Loop, (p, _) => p.Turn(0, 0, 0, 0)),
            new Clip("high", 1, Wrap.Loop, (p, _) => p.Turn(0, 0, 0, 60)));
        player.Play("low");
        Frames(1);
        player.CrossFade("high", 0.2f);
        var last = 0f;
        // The fade of 0.2 seconds takes 6 frames and covers 60 degrees, so about 10 per frame; the
        // range of 5 to 15 fails on a jump or a standstill.
        for (var i = 0; i < 6; i++)
        {
            Frames(1);
            Assert.InRange(Angle(player) - last, 5, 15);
            last = Angle(player);
        }
        Assert.Equal(60, last, 0.1f);
        Assert.False(player.Plays("low"));
        Assert.True(player.Plays("high"));
    }

    [Fact]
    public void Weights_share_a_layer_and_a_higher_layer_covers()
    {
        Clip Still(string name, float angle) => new(name, 1, Wrap.Loop, (p, _) => p.Turn(0, 0, 0, angle));
        var (player, _) = Make(Still("a", 0), Still("b", 40), Still("top", 90));
        player.Play("a")!.Weight = 0.75f;
        player.PlayAlong("b", 0.25f);
        Frames(1);
        // Within a layer the weights mix the poses: 0.75 * 0 + 0.25 * 40 = 10.
        Assert.InRange(Angle(player), 9, 11);
        player["top"]!.Layer = 1;
        player.PlayAlong("top");
        Frames(1);
        Assert.Equal(90, Angle(player), 0.1f);
    }

    [Fact]
    public void Unseen_bodies_keep_their_time_and_take_their_pose_when_seen()
    {
        var (player, _) = Make(Bend("bend", Wrap.Once, 90));
        player.Play("bend");
        var eye = new Thing("eye", null, new Vector3(100, 0, -10));
        eye.Add<Camera>();
        Frames(40);
        // After 40 frames the clip of 30 has ended, yet the bone still has its rest angle, as
        // nobody saw the body.
        Assert.Equal((false, 0f), (player.IsPlaying, Angle(player)));
        eye.Position = new Vector3(0, 0, -10);
        Frames(1);
        Assert.Equal(90, Angle(player), 0.1f);
    }

    [Fact]
    public void Copies_have_their_own_bones_and_many_of_them_make_no_garbage()
    {
        var template = Templates.Dormant("fish");
        var bones = rig.MakeBones(template);
        template.Add<ClipPlayer>().Bind(new ClipSet(rig, Bend("bend", Wrap.Loop, 90), Bend("other", Wrap.Loop, 20)), bones, "bend");
        var copies = new List<ClipPlayer>();
        // No copy is told to play: the name "bend" given to Bind starts it, which the 45 degrees
        // of copies[2] after 15 frames confirm.
        for (var i = 0; i < 500; i++) copies.Add(Templates.Make(template).Get<ClipPlayer>()!);
        copies[0]["bend"]!.NormalisedTime = 0.5f;
        copies[1].PlayAlong("other", 0.5f);
        Frames(15);
        Assert.InRange(Angle(copies[2]), 44, 46);
        // This copy began at 0.5 and has come round to 1, which is 0 again in a loop.
        Assert.Equal(0, Angle(copies[0]), 0.5f);
        Assert.Equal(0, bones[0].LocalAngles.Z);
        var withPlayers = Garbage.Measure(static () => Frames(30));
        foreach (var copy in copies) copy.Thing.RemoveNow();
        // The second measure, without the copies, takes away what the frames allocate anyway. The
        // lambdas are static, so they capture nothing that would count.
        Assert.InRange(withPlayers - Garbage.Measure(static () => Frames(30)), -500, 500);
    }

    [Fact]
    public void An_animator_walks_its_chart()
    {
        var (player, _) = Make(Bend("calm", Wrap.Loop, 0), Bend("panic", Wrap.Loop, 90), Bend("jump", Wrap.Once, 45));
        var animator = player.Thing.Parent!.Add<StateAnimator>();
        animator.Chart = new StateChart(["calm", "panic", "jump"],
            new StateWay("calm", "panic", Switch: "IsPanic"), new StateWay("panic", "calm", Switch: "IsPanic", When: false),
            new StateWay("", "jump", Trigger: "Jump", Fade: 0), new StateWay("jump", "calm"));
        Frames(1);
        Assert.Equal("calm", animator.State);
        animator["IsPanic"] = true;
        Frames(1);
        Assert.Equal(("panic", true), (animator.State, animator.IsInTransition));
        Frames(4);
        Assert.False(animator.IsInTransition);
        animator["IsPanic"] = false;
        animator.Fire("Jump");
        Frames(2);
        Assert.Equal("jump", animator.State);
        // The way from "jump" to "calm" names neither switch nor trigger, yet it waits for the
        // clip: "jump" still holds after 2 frames, and 35 more outlast its 30.
        Frames(35);
        Assert.Equal("calm", animator.State);
    }
}
