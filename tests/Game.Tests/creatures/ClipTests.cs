/*
 * Puts together an actor with a one-bone model and five clips that move nothing, and checks how
 * AnimControl turns play calls into states, events, loop counts and speeds. xUnit makes a new
 * instance for each test, so the constructor runs first and leaves the actor swimming, one frame
 * in. Tests then call a Play method, let frames pass and read AnimControl, the ClipPlayer or what
 * the Listener was told. Their frame counts fit 30 frames a second.
 */
using AnimID = AnimControl.AnimID;
using Event = AnimControl.AnimEventData;
using State = AnimControl.State;

namespace SharkTide.GameTests;

/// <summary>What an actor does, and the clips that show it.</summary>
public sealed class ClipTests : FreshGame
{
    private readonly AnimControl clips;
    private readonly ClipPlayer player;
    private readonly Listener heard;

    /// <summary>
    /// Keeps the userData of the events in the order they come, so a list such as [2] shows both
    /// which event was told and that it came once.
    /// </summary>
    private sealed class Listener : Component
    {
        public readonly List<float> Told = [];

        public void OnAnimEvent(Event told) => Told.Add(told.userData);
    }

    public ClipTests()
    {
        // The actor stays off until AnimControl has its list of clips and its settings, so nothing
        // starts on half of them.
        var actor = new Thing("actor") { On = false };
        player = new Thing("model", actor).Add<ClipPlayer>();
        static Clip Of(string name, float length, Wrap wrap) => new(name, length, wrap, static (_, _) => { });
        player.Bind(new ClipSet(new Rig(new BoneRest("root", -1, Vector3.Zero)),
            Of("swim", 1, Wrap.Loop), Of("bite", 0.5f, Wrap.Once), Of("flip", 0.5f, Wrap.Once),
            Of("sway", 0.5f, Wrap.PingPong), Of("puff", 0.4f, Wrap.Once)), []);
        heard = actor.Add<Listener>();
        clips = actor.Add<AnimControl>();
        // A random start frame would shift the ends and loops that the tests count in frames.
        clips.m_initRandomizeStartFrame = false;
        // The name "no such clip" is not in the ClipSet, which makes shake an ID that is listed
        // and still unavailable.
        clips.m_availableAnims =
        [
            new("swim", AnimID.swim), new("flip", AnimID.horizontalTurn), new("sway", AnimID.idle),
            new("no such clip", AnimID.shake),
            new("bite", AnimID.attack, new(0, AnimControl.AnimEvent.sound, 1), new(0.2f, AnimControl.AnimEvent.damage, 2)),
            new("puff", AnimID.custom0, new Event(0.2f, AnimControl.AnimEvent.sound, 3)),
        ];
        actor.On = true;
        Frames(1);
    }

    [Fact]
    public void A_bite_is_told_once_and_ends_but_stays_a_bite()
    {
        clips.PlayAttack();
        Assert.Equal((State.attack, false), (clips.state, clips.isFinished));
        Frames(20);
        Assert.Equal((State.attack, true), (clips.state, clips.isFinished));
        // What lies at the very start of a clip is never told.
        Assert.Equal([2f], heard.Told);

        // Asked for again it does not begin anew, but counts as new.
        clips.PlayAttack();
        Assert.False(clips.isFinished);
        // Two frames are far shorter than the bite, so being finished again shows that the clip
        // stayed at its end.
        Frames(2);
        Assert.True(clips.isFinished);
        // The swim in between lets the next bite start from the front; ten frames reach its event
        // but not its end.
        clips.PlaySwim(0);
        clips.PlayAttack();
        Frames(10);
        Assert.Equal([2f, 2f], heard.Told);
        Assert.False(clips.isFinished);
    }

    [Fact]
    public void A_second_bite_right_after_the_first_is_a_whole_one()
    {
        clips.PlayAttack();
        // Thirteen frames are about 0.43 of the bite's 0.5 seconds. Had the second bite gone on
        // from there, the eight frames below would have ended it.
        Frames(13);
        clips.PlaySwim(0);
        Frames(1);
        clips.PlayAttack();
        Frames(8);
        Assert.False(clips.isFinished);
        Frames(10);
        Assert.True(clips.isFinished);
    }

    [Theory]
    // A turn leaves the body the other way round: blending back would swing it.
    [InlineData(AnimControl.State.turn, 1)]
    [InlineData(AnimControl.State.attack, 2)]
    public void Swimming_follows_a_turn_at_once_and_other_clips_gently(State before, int clipsAtOnce)
    {
        if (before == State.turn) clips.PlayTurn(AnimControl.TurnType.horizontal); else clips.PlayAttack();
        // The first clip lasts 15 frames and is still running here, so a count of 2 means it fades
        // out beside the swim.
        Frames(8);
        clips.PlaySwim(0);
        var playing = 0;
        foreach (var state in player.States) if (state.On) playing++;
        Assert.Equal(clipsAtOnce, playing);
    }

    [Fact]
    public void Loops_are_counted_and_there_and_back_is_one()
    {
        // With the frame from the constructor this makes 32, just over the one second of the swim
        // clip.
        Frames(31);
        Assert.Equal(1, clips.loopCount);
        clips.PlayIdle();
        // The sway takes 0.5 seconds each way: after 25 frames it is on its way back, after 32 it
        // has returned.
        Frames(25);
        Assert.Equal(0, clips.loopCount);
        Frames(7);
        Assert.Equal(1, clips.loopCount);
    }

    [Fact]
    public void A_clip_can_lead_over_to_the_next_forwards_or_backwards()
    {
        clips.PlayTransitionToLoop(State.idle, AnimID.custom0, AnimID.idle, reverse: true);
        Assert.True(clips.isInTransition);
        Assert.True(player["puff"]!.Speed < 0);
        // The puff takes 12 frames, and its event is told although it runs backwards.
        Frames(14);
        Assert.False(clips.isInTransition);
        Assert.True(clips.IsAnimPlaying(AnimID.idle));
        Assert.Equal([3f], heard.Told);
    }

    [Fact]
    public void What_the_model_cannot_do_is_over_at_once_and_nobody_dies_without_a_clip()
    {
        Assert.False(clips.IsAnimAvailable(AnimID.shake));
        // No listed clip has an ID for dying, so the call leaves the state alone, whereas shooting
        // without a clip enters its state and is finished.
        clips.PlayDie(true);
        Assert.Equal(State.swim, clips.state);
        clips.PlayShoot();
        Frames(2);
        Assert.Equal((State.shoot, true), (clips.state, clips.isFinished));
    }

    [Fact]
    public void The_speed_of_a_clip_is_its_own_times_that_of_the_actor()
    {
        clips.SetGlobalRateScale(0.5f);
        clips.SetLocalRateScale(3);
        Assert.Equal(1.5f, player["swim"]!.Speed);
        clips.PlayAttack();
        // The local scale of 3 belonged to the swim: 0.5 * 3 gave 1.5, and the bite starts again
        // at 0.5 * 1.
        Assert.Equal(0.5f, player["bite"]!.Speed);
        clips.SetLocalRateScale(0);
        Frames(30);
        Assert.False(clips.isFinished);
    }
}
