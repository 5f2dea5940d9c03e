/*
 * Plays effects through a SoundPlayer made from its prefab and looks at the sources, the slots and
 * the error count that result. A sound is started either on a source the test owns or at a
 * position, where the player finds a pooled source itself. The first way answers with the effect
 * that was really started, which may be a variant, or with sfx_Illegal for a refusal. Time passes
 * only through Frames and Seconds, so fades and ends are reached by counting frames, 30 to the
 * second.
 */
using System.Linq;
using static SoundPlayer.SoundEffect;

namespace SharkTide.GameTests;

public sealed class SoundPlayerTests : FreshGame
{
    private readonly SoundPlayer player;

    public SoundPlayerTests() => player = Templates.Make<SoundPlayer>("Prefabs/Managers/SoundPlayer")!;

    private static SoundSource Source() => new Thing("source").Add<SoundSource>();

    /// <summary>
    /// The table is indexed by the number of the effect; a null entry would fail at the first use
    /// of the result.
    /// </summary>
    private SoundPlayer.SoundInfo Info(Sfx sfx) => player.SoundInfos[(int)sfx]!;

    /// <summary>
    /// A pause holds engines only while the state is InGame, so tests about pauses have to call
    /// this first.
    /// </summary>
    private static void StartRun()
    {
        new Thing("Deza").Add<Deza>();
        Deza._FlowManager.State = FlowManager.EState.InGame;
    }

    [Fact]
    public void The_thirty_third_sound_of_a_moment_is_dropped_and_slots_come_back_even_in_a_pause()
    {
        for (var i = 0; i < 40; i++) player.PlaySoundEffectAtPos(sfx_button, default);
        Assert.Equal(32, AudioSlots.Instance.BusyCount);
        Assert.Equal(32, Sounds.SourceCount);
        App.paused = true;
        // Turns the clip's length and half a second more into frames; the cast rounds down, and
        // the two extra frames make up for it. The app stays paused meanwhile, so slots must be
        // freed by something that a pause does not stop.
        Frames((int)((Info(sfx_button).m_audioClip!.Length + 0.5f) * 30) + 2);
        Assert.Equal(0, AudioSlots.Instance.BusyCount);
        player.PlaySoundEffectAtPos(sfx_button, default);
        Assert.Equal(1, Sounds.SourceCount);
        // The eight sounds beyond the 32 places were dropped without an error.
        Assert.Equal(0, Log.ErrorCount);
    }

    [Fact]
    public void Busy_sources_refuse_what_does_not_retrigger_while_pooled_ones_start_it_anew()
    {
        var source = Source();
        Assert.Equal(sfx_critical, player.PlaySoundEffectFromSource(sfx_critical, source));
        // The same sound is still running on this source and does not retrigger, so it is refused,
        // while the different one on the next line gets in.
        Assert.Equal(sfx_Illegal, player.PlaySoundEffectFromSource(sfx_critical, source));
        Assert.NotEqual(sfx_Illegal, player.PlaySoundEffectFromSource(sfx_Bite1, source));
        player.PlaySoundEffectAtPos(sfx_death, default);
        player.PlaySoundEffectAtPos(sfx_death, default);
        Frames(1);
        // One source carries the bite and one sfx_death: its second call started the first one
        // anew instead of taking another place.
        Assert.Equal(2, Sounds.SourceCount);
    }

    /// <summary>Its old place may belong to somebody else by now, who must not be cut off.</summary>
    [Fact]
    public void A_sound_that_starts_anew_stops_only_itself()
    {
        player.PlaySoundEffectAtPos(sfx_death, default);
        // Long enough for the slot to be given back, so that sfx_all_items can move into it before
        // sfx_death is asked for again.
        Seconds(Info(sfx_death).m_audioClip!.Length + 0.6f);
        player.PlaySoundEffectAtPos(sfx_all_items, default);
        player.PlaySoundEffectAtPos(sfx_death, default);
        Frames(1);
        Assert.Equal(2, World.FindAll<SoundSource>().FindAll(static source => source.IsPlaying).Count);
    }

    [Fact]
    public void Values_of_the_table_hold_unless_the_caller_brings_his_own()
    {
        var source = Source();
        player.PlaySoundEffectFromSource(sfx_SubAlarm, source);
        Assert.Equal((Info(sfx_SubAlarm).m_volume, 1, true), (source.Volume, source.Pitch, source.Loops));
        // The same source looped a moment ago. Volume and pitch now come from the caller, but
        // looping must still be set back to what the table says for sfx_SubShot.
        player.PlaySoundEffectFromSource(sfx_SubShot, source, true, 0.3f, 0.7f);
        Assert.Equal((0.3f, 0.7f, false), (source.Volume, source.Pitch, source.Loops));
    }

    [Fact]
    public void Variants_take_turns_and_stay_within_their_group()
    {
        var heard = new HashSet<Sfx>();
        // Each play gets a source of its own, so none is refused as busy and sfx_Illegal cannot
        // slip into the set.
        for (var i = 0; i < 60; i++) heard.Add(player.PlaySoundEffectFromSource(sfx_Bite1, Source()));
        Assert.Equal([sfx_Bite1, sfx_Bite2, sfx_Bite3], heard.Order());
    }

    [Theory]
    [InlineData(sfx_man_scream)]
    [InlineData(sfx_DiverUnderwaterScream1)]
    [InlineData(sfx_Num)]
    [InlineData(sfx_Illegal)]
    public void What_the_edition_leaves_out_is_silent_on_every_way(Sfx sfx)
    {
        Assert.Equal(sfx_Illegal, player.PlaySoundEffectFromSource(sfx, Source()));
        player.PlaySoundEffectAtPos(sfx, default);
        // Leaving a sound out is no fault: nothing sounds and nothing is logged.
        Assert.Equal((0, 0), (Sounds.SourceCount, Log.ErrorCount));
    }

    [Fact]
    public void A_fourth_voice_waits_for_a_place_and_a_refused_one_takes_none()
    {
        for (var i = 0; i < 3; i++) Assert.NotEqual(sfx_Illegal, player.PlaySoundEffectFromSource(sfx_tuka_male_1, Source()));
        Assert.Equal(sfx_Illegal, player.PlaySoundEffectFromSource(sfx_tuka_male_1, Source()));
        // Female voices are counted apart from the male ones, whose three places are taken.
        Assert.NotEqual(sfx_Illegal, player.PlaySoundEffectFromSource(sfx_tuka_female_1, Source()));
        // Gives one place back under the name of another male voice, so the places belong to the
        // group and not to the single effect.
        player.RemoveVudizVoice(sfx_tuka_male_2);
        // Without a source these calls are refused. Had even one of them kept the freed place, the
        // last call would fail.
        for (var i = 0; i < 5; i++) Assert.Equal(sfx_Illegal, player.PlaySoundEffectFromSource(sfx_tuka_male_1, null));
        Assert.NotEqual(sfx_Illegal, player.PlaySoundEffectFromSource(sfx_tuka_male_1, Source()));
    }

    [Fact]
    public void Music_waits_for_the_jingle_and_rises_again_after_it()
    {
        var (music, jingle) = (Source(), Source());
        player.PlaySoundEffectFromSource(sfx_Music, music);
        Frames(10);
        Assert.Equal(sfx_hyperspace_music, player.PlaySoundEffectFromSource(sfx_hyperspace_music, jingle));
        Assert.Equal((false, true), (music.IsPlaying, player.IsJingling()));

        player.StopSoundEffect(jingle);
        Frames(30);
        // After 30 frames the volume is about half, so a jingle fades out over roughly 60.
        Assert.InRange(jingle.Volume, 0.45f, 0.55f);
        // Refused as a new start, yet the request calls off the fade: 60 frames later the jingle
        // still plays, though the fade had only about 30 left.
        Assert.Equal(sfx_Illegal, player.PlaySoundEffectFromSource(sfx_hyperspace_music, jingle));
        Frames(60);
        Assert.True(player.IsJingling());

        player.StopSoundEffect(jingle);
        Frames(61);
        Assert.Equal((true, false), (music.IsPlaying, player.IsJingling()));
        // The music starts again close to silence once the fade is over and needs about another
        // second to reach full volume.
        Assert.InRange(music.Volume, 0, 0.1f);
        Frames(31);
        Assert.Equal(1, music.Volume);
    }

    [Fact]
    public void Jingles_give_way_only_where_they_may_and_the_music_still_comes_back()
    {
        // Marks two more effects as jingles, so that there are three to compete with one another.
        foreach (var sfx in (Sfx[])[sfx_GoldRushMusic, sfx_SaveMe]) Info(sfx).m_isJingle = true;
        var (music, first, second) = (Source(), Source(), Source());
        player.PlaySoundEffectFromSource(sfx_Music, music);
        player.PlaySoundEffectFromSource(sfx_GoldRushMusic, first);
        // The gold rush keeps its place against sfx_SaveMe but yields to the hyperspace music, and
        // cannot take the place back while that plays.
        Assert.Equal(sfx_Illegal, player.PlaySoundEffectFromSource(sfx_SaveMe, second));
        Assert.Equal(sfx_hyperspace_music, player.PlaySoundEffectFromSource(sfx_hyperspace_music, second));
        Assert.Equal((false, true), (first.IsPlaying, second.IsPlaying));
        Assert.Equal(sfx_Illegal, player.PlaySoundEffectFromSource(sfx_GoldRushMusic, first));
        player.StopSoundEffect(second);
        // Covers the 60 frames of the fade and a few more.
        Frames(65);
        Assert.True(music.IsPlaying);

        // One that simply comes to its end, or whose source vanishes, must not leave the run without music.
        player.PlaySoundEffectFromSource(sfx_SaveMe, first);
        Frames((int)(Info(sfx_SaveMe).m_audioClip!.Length * 30) + 2);
        Assert.True(music.IsPlaying);
        player.PlaySoundEffectFromSource(sfx_SaveMe, first);
        // Makes sure that the music was really held, or its return below would prove nothing.
        Assert.False(music.IsPlaying);
        first.Thing.RemoveNow();
        Frames(2);
        Assert.True(music.IsPlaying);
    }

    [Fact]
    public void A_pause_holds_the_run_but_neither_music_nor_buttons()
    {
        StartRun();
        var (music, engine, button) = (Source(), Source(), Source());
        player.PlaySoundEffectFromSource(sfx_Music, music);
        player.PlaySoundEffectFromSource(sfx_BoatEngine, engine);
        player.PlaySoundEffectFromSource(sfx_BuyShark, button);
        App.paused = true;
        Frames(3);
        Assert.Equal((true, false, true), (music.IsPlaying, engine.IsPlaying, button.IsPlaying));
        App.paused = false;
        Frames(1);
        Assert.True(engine.IsPlaying);

        // The same pause outside a run leaves the engine playing.
        Deza._FlowManager.State = FlowManager.EState.InFrontEnd;
        App.paused = true;
        Frames(3);
        Assert.True(engine.IsPlaying);
    }

    [Fact]
    public void Engines_outlast_a_time_of_silence_and_cries_do_not()
    {
        StartRun();
        var (engine, cry) = (Source(), Source());
        player.PlaySoundEffectFromSource(sfx_BoatEngine, engine);
        player.PlaySoundEffectFromSource(sfx_death, cry);
        App.paused = true;
        // The pause takes hold before the sound is muted, so both sources are already held when
        // the silence begins.
        Frames(1);
        player.IsSoundMuted = true;
        App.paused = false;
        Frames(5);
        player.IsSoundMuted = false;
        Frames(1);
        Assert.Equal((true, false), (engine.IsPlaying, cry.IsPlaying));
    }

    [Fact]
    public void A_run_begun_in_silence_gets_its_music_and_engines_when_the_sound_comes_back()
    {
        var (music, engine, passing) = (Source(), Source(), Source());
        player.IsSoundMuted = true;
        player.PlaySoundEffectFromSource(sfx_BoatEngine, passing);
        // Stopped while still muted, so it must not come back with the sound.
        passing.Stop();
        player.PlaySoundEffectFromSource(sfx_Music, music);
        player.PlaySoundEffectFromSource(sfx_HelicopterBlades, engine);
        player.PlaySoundEffectAtPos(sfx_Bite1, default);
        Seconds(1);
        // Only the music and the helicopter are kept; the stopped engine and the bite at a
        // position are not. Their playheads stay at 0 until the sound returns.
        Assert.Equal((2, 0f, true, 0f), (Sounds.SourceCount, Sounds.Volume, Sounds.IsPaused, music.Playhead));
        player.IsSoundMuted = false;
        Frames(1);
        Assert.Equal((true, true, 1f, false), (music.Playhead > 0, engine.Playhead > 0, Sounds.Volume, Sounds.IsPaused));
    }

    [Fact]
    [LogsFault("not-legit position")]
    public void A_place_that_is_no_number_is_reported_and_silent()
    {
        player.PlaySoundEffectAtPos(sfx_Bite1, new Vector3(float.NaN, 0, 0));
        Assert.Equal((0, 1), (Sounds.SourceCount, Log.ErrorCount));
    }
}
