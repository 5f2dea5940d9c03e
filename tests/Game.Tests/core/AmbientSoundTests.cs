/*
 * Checks when sounds start, stop and change with distance, speed, pause and the number of voices.
 * The constructor gives every test a sound player, a shark at height -5, a camera and the game
 * logic, since xUnit makes a new instance for each test. The tests then add a sound component to
 * an object of their own, step some frames and read the state of its SoundSource. Frames run at 30
 * per second, which the waiting times below rely on.
 */
using System.Linq;
using SharkTide.Content.sound;
using static SoundPlayer.SoundEffect;

namespace SharkTide.GameTests;

public sealed class AmbientSoundTests : FreshGame
{
    private readonly SoundPlayer sounds;
    private readonly Thing shark;

    public AmbientSoundTests()
    {
        sounds = Templates.Make<SoundPlayer>("Prefabs/Managers/SoundPlayer")!;
        // The tag marks the shark as the player, and tests place their objects relative to its
        // position.
        shark = new Thing("shark", null, new Vector3(0, -5, 0)) { Tag = "Player" };
        shark.Add<Body>().Kinematic = false;
        shark.Add<ZELK.Player>();
        new Thing("camera") { Tag = "MainCamera" }.Add<GameCamera>();
        new Thing("run").Add<GameLogic>();
        shark.On = true;
        Frames(1);
    }

    /// <summary>
    /// The expected volumes fit 1 - distance / 20, cut off at zero: 10 units give 0.5, 2 units give
    /// 0.9, and 25 units are out of hearing.
    /// </summary>
    [Theory]
    [InlineData(25, 0)]
    [InlineData(10, 0.5f)]
    [InlineData(2, 0.9f)]
    public void Repeating_sounds_fade_with_the_distance_to_the_shark(float away, float volume)
    {
        var thing = new Thing("cliff", null, shark.Position + new Vector3(away, 0, 0));
        var repeating = thing.Add<PlaySfxRepeating>();
        repeating.m_effects = [sfx_nightday_owl];
        repeating.m_waitTimeRand = Curve.Constant(1);
        Frames(3);
        var source = World.Find<SoundSource>();
        // Out of hearing there may be no source at all, so Alive is asked first and a missing
        // source counts as silence.
        Assert.Equal(volume > 0, source.Alive() && source.IsPlaying);
        if (volume > 0) Assert.Equal(volume, source!.Volume, 3);
    }

    [Fact]
    public void The_robot_motor_rises_with_the_speed_and_is_silent_in_the_air()
    {
        var source = shark.Add<SoundSource>();
        shark.Add<RoboMotorSound>();
        Frames(2);
        Assert.True(source.IsPlaying);
        Assert.Equal(0.1f, source.Pitch, 2);
        for (var i = 0; i < 18; i++)
        {
            // Set again before every frame, so that nothing in the step can slow the shark while
            // the pitch climbs from 0.1 towards 2.
            shark.Get<Body>()!.Velocity = new Vector3(12, 0, 0);
            Frames(1);
        }
        Assert.InRange(source.Pitch, 1.9f, 2);
        // Height 3 instead of -5 takes the shark into the air, and a single frame has to be enough
        // to silence the motor.
        shark.Position = new Vector3(0, 3, 0);
        Frames(1);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void The_bike_changes_its_engine_sound_with_the_speed_and_a_pause_stops_it()
    {
        var bike = new Thing("bike", null, shark.Position);
        var (engine, body) = (bike.Add<SoundSource>(), bike.Add<Body>());
        var audio = bike.Add<RidgewheelBabyAudio>();
        (audio.m_engineAudioSource, audio.m_rigid) = (engine, body);
        (audio.m_engineSlowClip, audio.m_engineFastClip) = (SoundTable.Clip("bike_slow"), SoundTable.Clip("bike_fast"));
        engine.Loops = true;
        Frames(2);
        Assert.Equal((audio.m_engineSlowClip, true), (engine.Clip, engine.IsPlaying));
        // Nine units per second call for the fast clip. The source has to be playing again after
        // the change of clip, not merely hold the new one.
        body.Velocity = new Vector3(9, 0, 0);
        Frames(1);
        Assert.Equal((audio.m_engineFastClip, true), (engine.Clip, engine.IsPlaying));
        App.paused = true;
        Frames(1);
        Assert.False(engine.IsPlaying);
        App.paused = false;
        Frames(1);
        Assert.True(engine.IsPlaying);
    }

    [Fact]
    public void A_refused_voice_gives_no_place_back()
    {
        // Asking is not free of effect: a true answer takes a place, and three of them fill all
        // there are.
        for (var i = 0; i < 3; i++) Assert.True(sounds.CheckVudizVoices(sfx_tuka_male_1));
        var late = Speaker();
        Frames(1);
        late.RemoveNow();
        // The late speaker was refused. Had its removal given a place back, this call would be
        // answered with true.
        Assert.False(sounds.CheckVudizVoices(sfx_tuka_male_1));

        sounds.RemoveVudizVoice(sfx_tuka_male_1);
        // Takes the place freed just above, so the next question is refused. Its removal has to
        // hand that place back, as this speaker did get one.
        var speaker = Speaker();
        Frames(1);
        Assert.False(sounds.CheckVudizVoices(sfx_tuka_male_1));
        speaker.RemoveNow();
        Assert.True(sounds.CheckVudizVoices(sfx_tuka_male_1));
    }

    private static Thing Speaker()
    {
        var thing = new Thing("tuka");
        thing.Add<SoundSource>();
        thing.Add<PlayRandomSoundAtStart>().audioClips = [sfx_tuka_male_1];
        return thing;
    }

    [Fact]
    public void Islanders_call_out_when_they_come_three_at_once_and_bathers_talk_in_turns()
    {
        // Makes five islanders in a row from x = -40 to -48 and counts those with at least one
        // playing source two frames later.
        int Heard(string name)
        {
            var people = Enumerable.Range(0, 5).Select(i => Templates.Make("creatures/" + name, new Vector3(-40 - 2 * i, 0, 0))!).ToList();
            Frames(2);
            return people.Count(static person => person.GetAll<SoundSource>().Exists(static voice => voice.IsPlaying));
        }
        // The calls run from left to right and nobody is removed in between. The women still get
        // three voices after the men took theirs, so the two kinds do not share their places.
        Assert.Equal((3, 3, 1), (Heard("VudizMale"), Heard("VudizFemale"), Heard("BeachMale")));
    }

    [Fact]
    public void Objects_with_nothing_to_say_stay_silent()
    {
        var thing = new Thing("mute");
        thing.Add<SoundSource>();
        thing.Add<PlayRandomSoundAtStart>();
        thing.Add<PlayRandomSoundAtRandomTime>();
        thing.Add<PlaySfxRepeating>();
        thing.Add<PlaySoundAtStart>();
        Frames(10);
        // Components without clips have to do without a source and without an error in the log.
        Assert.Equal((0, 0), (Sounds.SourceCount, Log.ErrorCount));
    }

    [Fact]
    public void A_sound_now_and_then_waits_for_the_last_one_and_the_pause_after_it()
    {
        var thing = new Thing("gull");
        thing.Add<SoundSource>();
        // The object has two sources, and the second is the one the calls are expected from.
        var source = thing.Add<SoundSource>();
        var calls = thing.Add<PlayRandomSoundAtRandomTime>();
        (calls.audioClips, calls.m_minTimeToPlay, calls.m_maxTimeToPlay) = ([sfx_nightday_owl], 1, 1);
        Frames(1);
        Assert.True(source.IsPlaying);
        // Length of the clip in frames. Twenty frames after its end the pause of one second, or 30
        // frames, still lasts; fifteen more make 35, and the next call has begun.
        var length = (int)(source.Clip!.Length * 30);
        Frames(length + 20);
        Assert.False(source.IsPlaying);
        Frames(15);
        Assert.True(source.IsPlaying);
    }
}
