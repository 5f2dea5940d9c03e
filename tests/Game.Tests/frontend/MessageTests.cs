/*
 * Checks what the game tells the player during a run: lines near the middle of the picture, texts
 * that float from a place in the sea, points, banners and names. Say and Float put texts in, Seen
 * gives back those that are on the screen, and Place and Letters turn them into rectangles for the
 * tests of overlap. Time passes only through Frames and Seconds, so what a test reads depends on
 * where these calls stand. Shark, Messages and Hud come from the base class and are changed
 * directly to bring a situation about.
 */
using System.Linq;
using Style = ScreenMessage.EPresetStyle;

namespace SharkTide.GameTests;

public sealed class MessageTests : HudGame
{
    private void Say(Style style, string text) => Messages.ShowMessage(style, text, Colour.White, null);

    /// <summary>
    /// The text starts at the shark, moved by x, and rises with the given speed. A test that is not
    /// about the shark passes an x of 5 or more, so that keeping clear of the shark does not
    /// interfere.
    /// </summary>
    private void Float(string text, float speed = 2, float x = 0) =>
        Messages.ShowMessage(Style.Floating, text, Colour.White, null, new Vector3(0, speed, 0), Shark.position + new Vector3(x, 0, 0));

    /// <summary>
    /// Texts that are queued are active too, so IsWaiting has to be asked as well. The list follows
    /// the order of the objects and not the time at which the texts were said.
    /// </summary>
    private List<TextPreset> Seen() => Messages.Thing.GetAllBelow<TextPreset>().FindAll(static text => text.IsActive() && !text.IsWaiting);

    /// <summary>
    /// A strip of fixed width, 100, round the middle of the text, as high as its letters at the
    /// present size. It suits questions about lines above each other; where the true width matters,
    /// Letters is used.
    /// </summary>
    private static Rect Place(TextPreset text)
    {
        var at = text.Thing.Position;
        var height = text.Label!.TextSize * text.Size;
        return new Rect(at.X - 50, at.Y - height / 2, 100, height);
    }

    [Fact]
    public void A_hectic_second_is_no_fault()
    {
        for (var i = 0; i < 60; i++) Float("+" + i);
        // No more than 40 of the 60 texts are shown at once.
        Assert.Equal(40, Seen().Count);
        Frames(45);
        Assert.Empty(Seen());
        // Counted after the first burst has gone. A second burst of 40 must leave the number as it
        // is, which means that the texts are used again and not made anew.
        var objects = World.ThingCount;
        for (var i = 0; i < 40; i++) Float("+" + i);
        Assert.Equal((40, objects, 0), (Seen().Count, World.ThingCount, Log.ErrorCount));
    }

    [Theory]
    [InlineData(Style.Info, "ONE", 1)]
    [InlineData(Style.BigInfoBlink, "ONE", 1)]
    [InlineData(Style.Multiplier, "TWO", 1)]
    [InlineData(Style.BigInfo, "ONE", 2)]
    public void Some_texts_wait_and_some_take_the_place(Style style, string first, int count)
    {
        Say(style, "");
        Assert.Empty(Seen());
        Say(style, "one");
        Say(style, "two");
        // "ONE" with 1 means that the second text waits, "TWO" with 1 that it takes the place of
        // the first, and "ONE" with 2 that both stand together. The letters are capitals because
        // the messages are shown that way.
        Assert.Equal((first, count), (Seen()[0].Label!.Text, Seen().Count));
        // Four seconds are enough for the text that waited as well.
        Seconds(4);
        Assert.Empty(Seen());
    }

    /// <summary>Two lines, each in its place, however much there is to say. Boasts are left out, news wait, a danger is told at once.</summary>
    [Fact]
    public void Much_is_said_in_two_lines_that_never_move()
    {
        // Merely asking for a preset must not put anything on the screen.
        Messages.GetPreset(Style.BigInfo);
        Assert.Empty(Seen());
        foreach (var joke in (string[])["a", "b", "c", "d", "e"]) Say(Style.BigInfo, joke);
        foreach (var (style, news) in ((Style, string)[])[(Style.BigInfo, "FIRST"), (Style.Info, "SECOND"), (Style.Info, "THIRD")])
        {
            Messages.ShowAtOnce(style, news, Colour.White, null);
        }
        // The jokes came first but have to give way to the news; the third piece of news waits, as
        // there are two lines.
        Assert.Equal(["FIRST", "SECOND"], Seen().Select(static text => text.Label!.Text).Order(StringComparer.Ordinal));
        // The map opens just now.
        Messages.DesactivateAllTexts();
        Assert.Empty(Seen());
        // For each text, the height at which it was first seen and the number of frames it was
        // seen. A new text is entered with its present height, so the comparison below bites from
        // its second frame on.
        Dictionary<string, (float Height, int Frames)> read = [];
        for (var frame = 0; frame < 180; frame++)
        {
            // The warning comes in the midst of the news and must be on the screen by the next
            // frame, without waiting for its turn.
            if (frame == 40) Messages.Warn("IG_TEXTPULSE_STARVING", Colour.White, Messages.m_dangerMaterial);
            Frames(1);
            Assert.InRange(Seen().Count, 0, 2);
            foreach (var text in Seen())
            {
                var (height, frames) = read.GetValueOrDefault(text.Label!.Text, (text.Thing.Position.Y, 0));
                Assert.Equal(height, text.Thing.Position.Y);
                read[text.Label.Text] = (height, frames + 1);
            }
            if (frame == 41) Assert.Contains(Seen(), text => PhrasesOf("IG_TEXTPULSE_STARVING").Contains(text.Label!.Text));
        }
        // Four texts were read: the three pieces of news, which clearing the screen did not lose,
        // and the warning. They stood at two heights in all.
        Assert.Equal((4, 2), (read.Count, read.Values.Select(static line => line.Height).Distinct().Count()));
        // None flashed by and none held up the others: each was seen for 30 to 100 of the 180
        // frames.
        Assert.All(read, static text => Assert.InRange(text.Value.Frames, 30, 100));
    }

    [Fact]
    public void News_wait_until_the_shark_has_left_their_place()
    {
        var line = Messages.m_firstLine;
        // Half a line height brings the first line to where the shark is. The old value is kept,
        // as putting it back is what sets the message free.
        Messages.m_firstLine = Messages.m_lineHeight / 2;
        Messages.ShowAtOnce(Style.Info, "won", Colour.White, null);
        Seconds(5);
        Assert.Empty(Seen());
        Messages.m_firstLine = line;
        Seconds(0.5f);
        // Five seconds of waiting are not taken from the time to read: the message appears nearly
        // opaque once its place is free, and needs its own seconds to go.
        Assert.InRange(Assert.Single(Seen()).Get<Group>()!.Opacity, 0.9f, 1);
        Seconds(3);
        Assert.Empty(Seen());
    }

    [Fact]
    public void No_window_covers_half_a_message()
    {
        Messages.ShowAtOnce(Style.Info, "won", Colour.White, null);
        Float("far", 0, 6);
        // Escape at the end of each round opens or closes the window, so the texts are seen,
        // unseen and seen again. They stay active all the while and only their opacity changes,
        // which is why two are counted each time.
        foreach (var opacity in (float[])[1, 0, 1])
        {
            Frames(10);
            Assert.Equal(2, Seen().Count);
            Assert.All(Seen(), text => Assert.Equal(opacity, text.Get<Group>()!.Opacity, 0.01f));
            Press(Key.Escape);
        }
    }

    /// <summary>Eight signs need 2.4 seconds, a number next to none.</summary>
    [Theory]
    [InlineData(Style.Info, "太深了，快点往上浮！", 2.36f)]
    [InlineData(Style.BigInfo, "太深了，快点往上浮！", 2.36f)]
    [InlineData(Style.InfoBlink, "太深了，快点往上浮！", 3)]
    [InlineData(Style.Floating, "太深了，快点往上浮！", 2.36f)]
    [InlineData(Style.Floating, "1,200", 1.2f)]
    public void A_text_stands_until_it_is_read(Style style, string text, float seconds)
    {
        if (style == Style.Floating) Float(text, 0.2f, x: 5); else Say(style, text);
        // Stops 0.7 seconds before the expected end, at 1.66 for a text of 2.36. Through the next
        // 18 frames the label must be on, also in the style that blinks, and six frames later it
        // must be gone.
        Seconds(seconds - 0.7f);
        for (var frame = 0; frame < 18; frame++)
        {
            Assert.True(Assert.Single(Seen()).Label!.On);
            Frames(1);
        }
        Frames(6);
        Assert.Empty(Seen());
    }

    [Fact]
    public void News_push_out_what_was_read()
    {
        foreach (var text in (string[])["太深了，快点往上浮呀！", "水压太大！快往上面游！", "three"]) Say(Style.BigInfo, text);
        // A text of such length has 2.36 seconds when it is alone. With three of them said at
        // once, the screen is empty after 1.8.
        Seconds(1.8f);
        Assert.Empty(Seen());
    }

    private int CountOf(string text) => Seen().Count(shown => shown.Label!.Text == text);

    [Fact]
    public void The_same_text_stands_once_and_comes_again_much_later()
    {
        // The repeat is dropped in another style too, so it is the text that counts and not the
        // style.
        foreach (var style in (Style[])[Style.BigInfo, Style.BigInfo, Style.Info]) Say(style, "all yours");
        Assert.Equal(1, CountOf("ALL YOURS"));
        Seconds(55);
        // After 55 seconds it is still too early, after 61 it is not. The refused attempt in
        // between must not start the wait again, or the last one would fail.
        Say(Style.BigInfo, "all yours");
        Assert.Equal(0, CountOf("ALL YOURS"));
        Seconds(6);
        Say(Style.BigInfo, "all yours");
        Assert.Equal(1, CountOf("ALL YOURS"));
    }

    [Theory]
    [InlineData("IG_TEXTPULSE_STREAK_4")]
    [InlineData("IG_TEXTPULSE_UNDERWATER")]
    public void What_is_said_often_is_said_in_other_words(string key)
    {
        // The first phrase has the bare key, the others have a number behind it, from key/2 to
        // key/6.
        var phrases = Enumerable.Range(1, 6).Select(i => Localization.Get(i == 1 ? key : $"{key}/{i}")).ToList();
        List<string> heard = [];
        foreach (var _ in phrases)
        {
            // Six rounds of 21 seconds would let the shark starve, so its health is filled at the
            // start of each.
            Shark.healthPower = 100;
            Messages.Say(Style.BigInfo, key, Colour.White, null);
            heard.Add(Assert.Single(phrases, phrase => CountOf(phrase) == 1));
            // Ten seconds later the same key says nothing at all, not even in other words; after
            // 21 it speaks again.
            Seconds(10);
            Messages.Say(Style.BigInfo, key, Colour.White, null);
            Assert.DoesNotContain(phrases, phrase => CountOf(phrase) > 0);
            Seconds(11);
        }
        // Sorted, both lists are equal only if each phrase was heard once in the six rounds.
        Assert.Equal(phrases.Order(), heard.Order());
    }

    /// <summary>Hunger fills the label of warnings, and its voice the shark's, long before the end.</summary>
    [Fact]
    public void A_starving_shark_dies_with_last_words_and_a_cry()
    {
        // The cry is looked for among sources that are playing, so the sound has to be on.
        App.soundPlayer.IsSoundMuted = false;
        Shark.healthPower = 3;
        Frames(10);
        Assert.Equal(Localization.Get(Sharks.healthCriticalString), Assert.Single(Seen()).Label!.Text);
        Shark.healthPower = 0;
        Frames(2);
        // The warning has to make room within two frames, and any one of the last words will do,
        // as long as it is one for hunger.
        Assert.Contains(Assert.Single(Seen()).Label!.Text, Array.ConvertAll(Sharks.healthDeadStrings, static key => Localization.Get(key + "_HUNGRY")));
        var cry = App.soundPlayer.SoundInfos[(int)Sfx.sfx_death]!.m_audioClip;
        Assert.Contains(World.FindAll<SoundSource>(), source => source.IsPlaying && source.Clip == cry);
    }

    [Fact]
    public void Nobody_is_sent_for_food_after_a_new_level_has_filled_the_health()
    {
        Shark.healthPower = 20;
        Frames(10);
        Assert.Contains(Seen(), text => PhrasesOf(Sharks.healthStarvingString).Contains(text.Label!.Text));
        Shark.OnLevelUp(2);
        // Two frames are far too few for the warning to run out, so it must have been withdrawn.
        Frames(2);
        Assert.DoesNotContain(Seen(), text => PhrasesOf(Sharks.healthStarvingString).Contains(text.Label!.Text));
    }

    /// <summary>
    /// The wordings of a key: itself, then key/2 up to key/9, as far as the language has them.
    /// Since the choice among them varies, tests ask whether a text is in this list.
    /// </summary>
    private static List<string> PhrasesOf(string key) =>
        [.. Enumerable.Range(1, 9).Select(i => i == 1 ? key : $"{key}/{i}").Where(Localization.Has).Select(Localization.Get)];

    /// <summary>Food is not what it lacks there.</summary>
    [Fact]
    public void On_land_every_warning_leads_back_to_the_water()
    {
        // One unit above the ground at x = 70, which is on land.
        Shark.Thing.Teleport(new Vector3(70, Shows.SwimLab.Ground(70) + 1, 0));
        foreach (var (health, key) in ((float, string)[])
            [(100, "IG_TEXTPULSE_ASHORE"), (20, "IG_TEXTPULSE_STARVING_ASHORE"), (8, "IG_TEXTPULSE_CRITICAL_ASHORE")])
        {
            Shark.healthPower = health;
            // Three seconds give the warning of the step before time to go, so that a single text
            // is left.
            Seconds(3);
            Assert.Contains(Assert.Single(Seen()).Label!.Text, PhrasesOf(key));
        }
        Shark.healthPower = 0;
        Frames(2);
        Assert.Contains(Assert.Single(Seen()).Label!.Text, Array.ConvertAll(Sharks.healthDeadStrings, static key => Localization.Get(key + "_ASHORE")));
    }

    /// <summary>What was too large may be no larger than the shark, and gone in a moment.</summary>
    [Fact]
    public void A_refused_bite_is_explained_beside_the_prey()
    {
        var place = Shark.position + new Vector3(6, 0, 0);
        var tuna = Templates.Make("creatures/Tuna", place)!;
        Frames(1);
        var excuses = PhrasesOf("IG_TEXTPULSE_PLAYER_FAILED_BITE");
        // The bite is refused, and the refusal itself brings up the text.
        Assert.False(tuna.Get<Edible>()!.OnBitten(Shark.eater, Edible.KillStyle.normal, null));
        for (var frame = 0; frame < 20; frame++)
        {
            Frames(1);
            var text = Assert.Single(Seen(), text => excuses.Contains(text.Label!.Text));
            // Worked out in each frame, because the camera moves while the place in the sea does
            // not.
            var bite = GameLogic.gameCamera!.NorvCamera!.WorldToScreen(place).XY();
            Assert.InRange(Vector2.Distance(text.Thing.Position.XY(), bite), 0, 160);
        }
        Seconds(3);
        Say(Style.Info, "next");
        Frames(1);
        // The excuse stood beside the prey. The next message must be back in the middle of the
        // picture, so nothing of that position may stick to the style.
        Assert.Equal(Interface.Size.X / 2, Assert.Single(Seen()).Thing.Position.X, 1);
    }

    [Fact]
    public void Texts_never_lie_over_each_other_or_over_the_shark()
    {
        // A stretch of 300 by 120 round the middle of the picture, where the camera holds the
        // shark.
        var shark = new Rect(Interface.Size.X / 2 - 150, Interface.Size.Y / 2 - 60, 300, 120);
        foreach (var hasBanner in (bool[])[false, true])
        {
            if (hasBanner) Messages.ShowBigGoldRush("rush", null);
            Style[] styles = [Style.Info, Style.BigInfo, Style.InfoBlink, Style.InfoMiddle, Style.BigInfo, Style.BigInfoBlink, Style.Multiplier, Style.BigInfo,
                Style.BigInfo, Style.BigInfo];
            // The number makes each text different; otherwise repeats would be dropped and fewer
            // would compete for a place.
            for (var i = 0; i < styles.Length; i++) Say(styles[i], $"{styles[i]} {hasBanner} {i}");
            for (var frame = 0; frame < 60; frame++)
            {
                Frames(1);
                var texts = Seen();
                // Of ten messages three are on the screen during the first half second or so of
                // frames, with and without the banner. Later some may have run out, so only the
                // overlap is checked then.
                if (frame < 30) Assert.Equal(3, texts.Count);
                for (var i = 0; i < texts.Count; i++)
                {
                    Assert.False(Place(texts[i]).Touches(shark), texts[i].Thing.Name);
                    for (var k = 0; k < i; k++)
                        Assert.False(Place(texts[i]).Touches(Place(texts[k])), $"{texts[i].Thing.Name} and {texts[k].Thing.Name} in frame {frame}");
                }
            }
            // Clears the screen before the round with the banner.
            Seconds(4);
        }
    }

    [Fact]
    public void Points_keep_off_the_shark()
    {
        var camera = GameLogic.gameCamera!.NorvCamera!;
        Messages.ShowMessage(ScreenMessage.EPresetStyle.Floating, "120", Colour.White, null, new Vector3(0, 0.2f, 0), Shark.position);
        for (var frame = 0; frame < 20; frame++)
        {
            Frames(1);
            var text = Assert.Single(Seen()).Thing.Position;
            // The text starts on the shark itself. It has to be moved at least 40 off, but no more
            // than 400, so that it still belongs to the shark.
            Assert.InRange(MathF.Abs(text.Y - camera.WorldToScreen(Shark.position).Y), 40, 400);
        }
    }

    /// <summary>Words about one thing among words about others are not read at all.</summary>
    [Fact]
    public void One_voice_speaks_in_the_sea()
    {
        string[] Voices() => [.. Seen().Select(static text => text.Label!.Text)];
        Messages.SayAt(Shark.position, "yummy", 0.5f);
        // While one voice speaks, a second is dropped and not queued.
        Messages.SayAt(Shark.position + new Vector3(5, 0, 0), "tasty", 0.5f);
        Frames(1);
        Assert.Equal(["YUMMY"], Voices());
        Float("too small for this gate");
        // An ordinary message outranks a voice and takes it off the screen at once.
        Assert.Equal(["TOO SMALL FOR THIS GATE"], Voices());
        Seconds(3);
        // At the edge it would hang on a display.
        Messages.SayAt(GameLogic.gameCamera!.NorvCamera!.ScreenToWorld(new Vector3(1800, 860, GameLogic.gameCamera.NorvCamera.WorldToScreen(Shark.position).Z)),
            "tasty", 0.5f);
        Assert.Empty(Voices());
        // What was not said can be said later.
        Messages.SayAt(Shark.position, "tasty", 0.5f);
        Assert.Equal(["TASTY"], Voices());
    }

    [Fact]
    public void A_feast_shows_a_few_sums_and_not_each_bite()
    {
        // Twenty bites, two frames apart, along a stretch from -10 to 9. Points close in time and
        // place are added up, so one or two texts remain.
        for (var bite = 0; bite < 20; bite++)
        {
            // It boosts along a school.
            Messages.ShowPoints(10, new Vector3(0, 2, 0), Shark.position + new Vector3(bite - 10, bite % 3, 0));
            Frames(2);
        }
        Assert.InRange(Seen().Count, 1, 2);
        // The last bite is still to be read.
        var last = Seen().MinBy(static text => text.LifeTime)!;
        Frames(8);
        Assert.True(last.IsActive() && last.Label!.Alpha > 0.9f);
    }

    /// <summary>
    /// The true extent of the letters to both sides of their centre, unlike Place with its fixed
    /// width.
    /// </summary>
    private static Rect Letters(TextPreset text) => Rect.Between(text.Thing.Position.XY() - text.Extents, text.Thing.Position.XY() + text.Extents);

    /// <summary>Its body ends far below the tip of its fin.</summary>
    [Fact]
    public void Words_keep_off_the_fins()
    {
        // The body is taken to be the view with the most triangles. Tip finds the highest point of
        // its mesh and brings it into the world on each call, as the shark moves on.
        var (camera, body) = (GameLogic.gameCamera!.NorvCamera!, Shark.Thing.GetAllBelow<SkinnedView>().MaxBy(static view => view.Mesh!.TriangleCount)!);
        Vector3 Tip() => Vector3.Transform(body.Mesh!.Points.MaxBy(static point => point.Y), body.Thing.ToWorld);
        Messages.ShowMessage(Style.Floating, "yummy", Colour.White, null, new Vector3(0, 0.01f, 0), Tip());
        for (var frame = 0; frame < 20; frame++)
        {
            Frames(1);
            Assert.False(Letters(Assert.Single(Seen())).Contains(camera.WorldToScreen(Tip()).XY()), $"frame {frame}");
        }
    }

    /// <summary>The shark pushes them before it until the picture ends.</summary>
    [Theory, InlineData(1), InlineData(-1)]
    public void Words_that_have_to_change_sides_are_not_seen_to_leap(int way)
    {
        // The camera is stopped, and its body no longer obeys forces, so the picture stands still
        // and only the shark moves in it.
        GameLogic.gameCamera!.On = false;
        GameLogic.gameCamera.Thing.GetAbove<Body>()!.Kinematic = true;
        var place = Shark.position;
        Messages.ShowMessage(Style.Floating, "words that take a while to read", Colour.White, null, new Vector3(0, 0.01f, 0), place + new Vector3(0, way, 0));
        Frames(1);
        // The shark goes 0.15 a frame toward the text, 9 units in 60 frames, until the text has no
        // room before it and must go to the other side.
        AssertLeapsUnseen(() => Shark.Thing.Teleport(place += new Vector3(0, way * 0.15f, 0)));
    }

    /// <summary>
    /// Follows the floating text, the one without a Line, for 60 frames. A change in height of 100
    /// or more within one frame is a leap, and the opacity from before that frame must already be
    /// near zero. There has to be exactly one leap, and the text must be in full view again at the
    /// end.
    /// </summary>
    private void AssertLeapsUnseen(Action beforeFrame)
    {
        var (text, leaps) = (Seen().Find(static text => text.Line == null)!, 0);
        for (var frame = 0; frame < 60; frame++)
        {
            var (height, opacity) = (text.Thing.Position.Y, text.Thing.Get<Group>()!.Opacity);
            beforeFrame();
            Frames(1);
            if (MathF.Abs(text.Thing.Position.Y - height) < 100) continue;
            leaps++;
            Assert.InRange(opacity, 0, 0.1f);
        }
        Assert.Equal((1, 1f), (leaps, text.Thing.Get<Group>()!.Opacity));
    }

    /// <summary>Who speaks while it stands there has another place from the beginning.</summary>
    [Fact]
    public void Words_at_the_foot_of_the_picture_are_not_seen_to_leap_out_of_the_way_of_a_message()
    {
        // The camera comes to rest.
        Frames(15);
        // With no message about, the text stays near the height of 80 where it was put.
        Assert.InRange(Speak(), 60, 100);
        Say(Style.BigInfo, "won");
        // Nothing is moved here: the message said just before is the only cause of the leap.
        AssertLeapsUnseen(static () => { });
        Seconds(3);
        Say(Style.BigInfo, "lost");
        // Now the message was there first, so the text begins at 200 to 300 and has no need to
        // leap.
        Assert.InRange(Speak(), 200, 300);

        // Puts a floating text at the foot of the picture, at the depth of the shark, and returns
        // its height after one frame. It must be fully opaque in that frame, so a new text is not
        // faded in at a wrong place.
        float Speak()
        {
            var camera = GameLogic.gameCamera!.NorvCamera!;
            Messages.ShowMessage(Style.Floating, "words that take a while to read", Colour.White, null, new Vector3(0, 0.01f, 0),
                camera.ScreenToWorld(new Vector3(960, 80, camera.WorldToScreen(Shark.position).Z)));
            Frames(1);
            var text = Seen().Find(static text => text.Line == null)!;
            Assert.Equal(1, text.Thing.Get<Group>()!.Opacity);
            return text.Thing.Position.Y;
        }
    }

    [Fact]
    public void Words_side_by_side_do_not_read_as_one_sentence()
    {
        var camera = GameLogic.gameCamera!.NorvCamera!;
        Float("yummy", 0.01f, x: 6);
        Frames(1);
        var first = Seen()[0];
        // One full width of the first text and 25 more to the right. With words of about equal
        // length this leaves a gap of some 25 pixels, narrow enough to be read as one sentence.
        var beside = new Vector3(first.Thing.Position.X + 2 * first.Extents.X + 25, first.Thing.Position.Y, camera.WorldToScreen(Shark.position).Z);
        Messages.ShowMessage(Style.Floating, "tasty", Colour.White, null, new Vector3(0, 0.01f, 0), camera.ScreenToWorld(beside));
        Frames(2);
        var (one, other) = (Letters(Seen()[0]), Letters(Seen()[1]));
        // Either is enough: a gap of at least the size of the letters, or centres that differ by
        // half a height.
        Assert.False(one.Grown(first.Label!.TextSize).Touches(other) && MathF.Abs(one.Centre.Y - other.Centre.Y) < one.Height / 2, $"{one} {other}");
    }

    [Fact]
    public void A_shark_that_swims_up_to_the_banner_of_a_rush_shines_through()
    {
        Messages.ShowBigGoldRush("a rush", null);
        var (banner, home) = (Messages.m_presetBigGoldRush!.Thing, Messages.m_presetBigGoldRush.Thing.Position);
        Frames(15);
        // The last 1 stands for one decimal and not for a tolerance of 1.
        Assert.Equal(1, banner.Get<Group>()!.Opacity, 1);
        // The banner is brought to the shark and not the shark to the banner, which comes to the
        // same and needs no swimming.
        banner.Position = GameLogic.gameCamera!.NorvCamera!.WorldToScreen(Shark.position).XY0();
        Frames(10);
        Assert.InRange(banner.Get<Group>()!.Opacity, 0.1f, 0.4f);
        banner.Position = home;
        Frames(10);
        Assert.Equal(1, banner.Get<Group>()!.Opacity, 1);
    }

    /// <summary>Points are earned everywhere, also behind the bars and at the edge of the picture.</summary>
    [Fact]
    public void Points_lie_over_no_display_and_none_is_cut()
    {
        var camera = GameLogic.gameCamera!.NorvCamera!;
        Messages.ShowBigGoldRush("a rush", null);
        Say(Style.BigInfo, "unstoppable");
        // The camera comes to rest, and with it the column.
        Frames(15);
        var said = Seen()[0];
        // Displays that are off or labels without text take up no room and are left out. The
        // message and a strip of 200 by 80 for the banner are added by hand.
        List<Rect> others = [.. Messages.m_displays.Where(static display => display.On && display.Thing.IsActive && display is not Label { Text: "" })
            .Select(static display => display.Area.OnCanvas), Place(said), new Rect(860, Messages.m_presetBigGoldRush!.Thing.Position.Y - 40, 200, 80)];
        // Guards the list itself: with too few displays the checks below would prove little.
        Assert.InRange(others.Count, 10, 40);
        // The points are earned behind the middle of each display in turn, and then 4 pixels from
        // the left, right and lower edge.
        foreach (var at in (Vector2[])[.. others.Select(static other => other.Centre), new(4, 500), new(1916, 300), new(1300, 4)])
        {
            Messages.ShowPoints(1200, new Vector3(0, 0.2f, 0), camera.ScreenToWorld(new Vector3(at, camera.WorldToScreen(Shark.position).Z)));
            Frames(1);
            // Whose place has left the picture is gone.
            var shown = Seen().Where(static text => text.Points != 0 && Place(text).Touches(Rect.Between(Vector2.Zero, Interface.Size))).ToList();
            Assert.NotEmpty(shown);
            foreach (var text in shown)
            {
                var letters = Letters(text);
                Assert.DoesNotContain(others, letters.Touches);
                // Cutting the letters to the picture must change nothing, so they lie wholly
                // inside it.
                Assert.Equal(letters, letters.And(Rect.Between(Vector2.Zero, Interface.Size)));
            }
        }
    }

    [Fact]
    public void Texts_of_a_place_that_the_shark_has_left_do_not_gather_at_the_edge()
    {
        for (var i = 0; i < 3; i++)
        {
            Messages.ShowPoints(100 + i, new Vector3(0, 0.2f, 0), Shark.position + new Vector3(0, i * 5, 0));
            Messages.ShowMessage(Style.Floating, "yummy " + i, Colour.White, null, new Vector3(0, 0.5f, 0), Shark.position);
        }
        Frames(2);
        // The six calls leave four texts.
        Assert.Equal(4, Seen().Count);
        // As fast as a boost, and a little further than the eye reaches.
        for (var i = 0; i < 20; i++)
        {
            Shark.Thing.Teleport(Shark.position + new Vector3(2, 0, 0));
            // The camera goes along at once. Twenty steps of 2 take the shark 40 units away, and
            // texts tied to the old place must leave the picture instead of being held at its
            // edge.
            GameLogic.gameCamera!.Snap();
            Frames(1);
        }
        Assert.DoesNotContain(Seen(), static text => Place(text).Touches(Rect.Between(Vector2.Zero, Interface.Size)));
    }

    /// <summary>What a bite says rises more slowly than what it pays; the two begin at the same spot.</summary>
    [Fact]
    public void Points_and_words_of_a_bite_stay_apart()
    {
        Float("120");
        Float("yummy", 0.5f);
        // Three texts from nearly the same spot, with speeds of 2, 0.5 and 2, are compared pair by
        // pair in each frame.
        Float("60", x: 0.2f);
        for (var frame = 0; frame < 20; frame++)
        {
            Frames(1);
            var texts = Seen();
            Assert.Equal(3, texts.Count);
            Assert.False(Place(texts[0]).Touches(Place(texts[1])) || Place(texts[1]).Touches(Place(texts[2]))
                || Place(texts[0]).Touches(Place(texts[2])), $"frame {frame}");
        }
    }

    [Theory]
    [InlineData("creatures/sardine", 4)]
    [InlineData("creatures/sardine", 5)]
    public void The_numbers_shown_are_the_points_gained(string fish, int count)
    {
        // Built while switched off, so that the spawner has its shoal, fish and counts before it
        // wakes.
        var thing = new Thing("shoal", null, Shark.position + new Vector3(5, 0, 0)) { On = false };
        var place = thing.Add<ShoalSpawner>();
        (place.m_shoal, place.m_spawnObject, place.m_neverDespawn) = (thing.Add<Shoal>(), Templates.Get(fish)!, true);
        (place.m_minSpawn, place.m_maxSpawn) = (count, count);
        // Least and most are the same, so the number of fish is fixed; the frames after it leave
        // time for each to appear.
        thing.On = true;
        place.OnActivated();
        Frames(count + 2);
        // Twelve eats feed the bonus multiplier first, so the numbers must agree with the score
        // after the bonus as well.
        for (var i = 0; i < 12; i++) App.killManager.TheBonusMultiplierManager.AddEat();
        Frames(1);
        // One accumulator takes all the fish, and only ProcessKills pays for them together.
        var bite = new KillAccumulator(Shark.position, 0, isBite: true);
        foreach (var one in World.FindAll<ShoalObject>()) one.Get<Edible>()!.OnBitten(Shark.eater, Edible.KillStyle.instagibs, bite);
        bite.ProcessKills(false);
        var shown = Seen().Sum(static text => text.Points);
        // The score must equal the sum over the visible texts, and be more than zero, so that two
        // zeros do not pass.
        Assert.Equal((GameLogic.playerScore, true), (shown, shown > 0));
    }

    [Fact]
    public void A_text_that_catches_up_with_another_does_not_cover_it()
    {
        Messages.ShowMessage(Style.Floating, "yummy", Colour.White, null, new Vector3(0, 0.5f, 0), Shark.position + new Vector3(6, 2, 0));
        // It starts 2 units below the words and rises 3.5 a second faster, so it would run into
        // them after some 0.6 seconds.
        Float("120", 4, x: 6);
        for (var frame = 0; frame < 25; frame++)
        {
            Frames(1);
            var texts = Seen();
            // The centres stay at least one height of letters apart, less a pixel for rounding.
            Assert.InRange(MathF.Abs(texts[0].Thing.Position.Y - texts[1].Thing.Position.Y), texts[0].Label!.TextSize - 1, 1000);
        }
    }

    [Fact]
    public void The_offer_to_go_on_covers_no_message()
    {
        Shark.healthPower = 0;
        // The offer comes a while after death; 300 frames are the most the test waits for it.
        for (var i = 0; i < 300 && !Hud.m_saveMe!.On; i++) Frames(1);
        Frames(15);
        foreach (var text in (string[])["one", "two", "three"]) Say(Style.BigInfo, text);
        Frames(1);
        var (offer, key) = (Hud.m_saveMe!.Get<Area>()!.OnCanvas, Hud.m_saveMe.Get<SharkDeath>()!.m_key!.Thing.Parent!.Get<Area>()!.OnCanvas);
        // Two of the three messages are visible, so the check below has something to compare with.
        Assert.True(Hud.m_saveMe.On && Seen().Count == 2);
        Assert.DoesNotContain(Seen(), text => Place(text).Touches(offer) || Place(text).Touches(key));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_the_shark_died_of_can_be_read_for_as_long_as_the_offer_stands(bool liesThere)
    {
        // Puts the line for a dead shark where the body lies. A living shark would make a message
        // wait there, but these words must be shown all the same.
        if (liesThere) Messages.m_firstLineWhenDead = Messages.m_lineHeight / 2;
        Shark.healthPower = 0;
        for (var i = 0; i < 300 && !Hud.m_saveMe!.On; i++) Frames(1);
        var frames = 0;
        // The check runs before each frame for as long as the offer is on. Alpha and opacity are
        // multiplied, since a fade of either would make the words hard to read.
        for (; Hud.m_saveMe!.On && frames < 300; frames++, Frames(1))
            Assert.InRange(Assert.Single(Seen()).Label!.Alpha * Seen()[0].Get<Group>()!.Opacity, 0.99f, 1);
        // Below 300, the loop ended because the offer went and not because the count ran out.
        Assert.InRange(frames, 60, 299);
    }

    /// <summary>
    /// 250 points lie halfway between the two colours. Below zero and far above, the colour stays
    /// at its end and does not run past it.
    /// </summary>
    [Theory]
    [InlineData(-5, 0)]
    [InlineData(250, 0.5f)]
    [InlineData(5000, 1)]
    public void More_points_are_more_colourful(int points, float part) =>
        Assert.Equal(Colour.Lerp(Messages.m_startPointsColor, Messages.m_endPointsColor, part), Messages.GetPointsColor(points));

    [Fact]
    public void Names_follow_invaders_until_they_are_gone()
    {
        // A name belongs to its spawner: the same spawner twice gives one text, another spawner
        // gives a second.
        var (a, b) = (new Thing("a").Add<SharkInvaderSpawner>(), new Thing("b").Add<SharkInvaderSpawner>());
        var body = new Thing("invader", null, Shark.position);
        Messages.ShowInvaderName(body, "Ada", a);
        Messages.ShowInvaderName(body, "Ada", a);
        Messages.ShowInvaderName(a.Thing, "Bob", b);
        Assert.Equal(2, Seen().Count);
        Messages.HideInvaderName(b);
        // Hiding a name that is already hidden must do no harm.
        Messages.HideInvaderName(b);
        // The body goes without a call to hide its name, and the name has to notice that by
        // itself.
        body.RemoveNow();
        Frames(2);
        Assert.Empty(Seen());
        // A spawner whose name was hidden can show one again, and none of this may have logged an
        // error.
        Messages.ShowInvaderName(b.Thing, "Bob", b);
        Assert.Equal(("Bob", 0), (Assert.Single(Seen()).Label!.Text, Log.ErrorCount));
    }
}
