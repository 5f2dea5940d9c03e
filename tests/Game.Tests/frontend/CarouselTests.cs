/*
 * Checks the row of sharks in the main menu: who stands where, how swipes and scrolls move the
 * camera, and how the row changes when sharks evolve or are filtered out. Sharks stand 30 apart,
 * so an index, a shark and a camera position can be converted into one another, and many checks
 * rest on that. A scroll takes time, so tests let a second pass before they look at the result,
 * while SetShark gives them a starting point. The last tests cover effects and clothes, which
 * depend on which shark is in view.
 */
namespace SharkTide.GameTests;

public sealed class CarouselTests : MainMenuGame
{
    /// <summary>
    /// The basic sharks take indices 0 to 15 and the other eight 16 to 23.
    /// </summary>
    private const int Basic = 16, All = 24;

    private static float CameraX => Row.m_sharksCam!.Position.X;

    /// <summary>
    /// Checks the lookup in both directions and the real position, so a list that was reordered
    /// without moving the models is noticed.
    /// </summary>
    private static void Stands(int index, SharkType shark)
    {
        Assert.Equal((shark, index), (Row.GetSharkType(index), Row.GetSharkIndex(shark)));
        Assert.Equal(index * 30, Row.GetMenuShark(shark)!.Thing.Position.X, 3);
    }

    [Fact]
    public void Sharks_stand_in_their_order_and_the_crate_stays_out()
    {
        Assert.Equal((All, Basic, All - Basic), (Row.GetSharksCount(), Row.GetBasicSharksCount(), Row.GetLabSharksCount()));
        Stands(0, SharkType.reef);
        Stands(15, SharkType.zadirevo);
        Stands(16, SharkType.horror);
        Stands(23, SharkType.wereshark);
        Assert.Equal(-1, Row.GetSharkIndex(SharkType.box));
        // Null means no filter. The row is already complete, so nothing changes and the answer is
        // false.
        Assert.False(Row.reloadSharks(null));
    }

    /// <summary>
    /// A swipe to the left brings the next shark. 40 is too short a way and 14 frames are too slow;
    /// at 0 and at 23 the row ends. With no run played yet, in the last row, swiping does nothing.
    /// </summary>
    [Theory]
    [InlineData(-300, 5, 0, 3, 1)]
    [InlineData(300, 5, 2, 3, 1)]
    [InlineData(-40, 5, 0, 3, 0)]
    [InlineData(-300, 14, 0, 3, 0)]
    [InlineData(300, 5, 0, 3, 0)]
    [InlineData(-300, 5, 23, 3, 23)]
    [InlineData(-300, 5, 0, 0, 0)]
    public void A_quick_swipe_brings_the_next_shark(float way, int frames, int from, int runs, int to)
    {
        ZELKAnalytics.m_GameLoopCount = runs;
        Row.SetShark(Row.GetSharkType(from));
        Swipe(way, frames);
        Seconds(1);
        Assert.Equal((to, to * 30f), (Row.ActiveSharkIndex, MathF.Round(CameraX)));
    }

    [Fact]
    public void A_swipe_back_that_begins_in_a_glide_leads_back()
    {
        Row.SetShark(SharkType.hammerhead);
        Swipe(-300, 4);
        // Begins while the camera is still gliding from 2 to 3. It must count from where that
        // glide was heading, or it would end at the tiger or one shark too far back.
        Swipe(300, 11);
        Seconds(1);
        Assert.Equal(SharkType.hammerhead, Row.ActiveShark);
    }

    [Fact]
    public void Swipes_count_again_after_the_selector_was_moved_during_a_scroll()
    {
        Row.ScrollToShark(3);
        Frames(2);
        // Breaks off the scroll before it has finished. If the row still believed itself to be
        // scrolling, it would ignore the swipe further down and stay at 2.
        Row.CameraMoveOut();
        Seconds(0.5f);
        Row.CameraMoveIn(2);
        Row.SetShark(2);
        Seconds(0.5f);
        Swipe(-300, 4);
        Seconds(1);
        Assert.Equal(3, Row.ActiveSharkIndex);
    }

    [Fact]
    public void An_evolved_form_takes_the_place_of_its_base_and_gives_it_back()
    {
        var hammerhead = Sharks.GetStats(SharkType.hammerhead)!;
        hammerhead.IsEvolved = true;
        // Takes the base's stats, whose flag has to be set first. The evolved form takes over
        // index 2, so the count stays at 24 and the base has no index of its own.
        Row.LoadEvolvedShark(hammerhead, true);
        Stands(2, SharkType.hammerheadEvolved);
        Assert.Equal((All, -1, SharkType.hammerheadEvolved),
            (Row.GetSharksCount(), Row.GetSharkIndex(SharkType.hammerhead), Row.ActiveShark));
        // Who wants to see the base gets what stands for it.
        Row.ScrollToShark(SharkType.hammerhead);
        Assert.Equal(2, Row.ActiveSharkIndex);
        hammerhead.IsEvolved = false;
        // The way back takes the stats of the evolved form, with the flag cleared beforehand. The
        // tiger at 3 shows that no gap or double was left.
        Row.LoadUnevolveShark(Sharks.GetStats(SharkType.hammerheadEvolved)!, true);
        Stands(2, SharkType.hammerhead);
        Stands(3, SharkType.tiger);
    }

    [Fact]
    public void Whoever_may_not_be_chosen_leaves_the_row_and_comes_back_to_his_place()
    {
        // Those behind a missing shark move up, so indices hold only until the next reload. The
        // mako is a basic shark and the ice shark is not, so the total falls by two and the basic
        // count by one.
        Assert.True(Row.reloadSharks(static shark => shark is not (SharkType.mako or SharkType.ice)));
        Stands(1, SharkType.hammerhead);
        Assert.Equal((All - 2, Basic - 1), (Row.GetSharksCount(), Row.GetBasicSharksCount()));
        // The mako is not in the row, so the request leaves the selection where it was instead of
        // scrolling to an index of -1.
        Row.ScrollToShark(SharkType.mako);
        Assert.Equal(0, Row.ActiveSharkIndex);
        Assert.True(Row.reloadSharks(null));
        Stands(1, SharkType.mako);
        Stands(17, SharkType.ice);
    }

    [Fact]
    public void A_scroll_ends_in_front_of_the_shark_and_tells_in_order()
    {
        var told = new List<string>();
        Row.OnHideMenuButtons += () => told.Add("hide");
        Row.OnStartScroll += index => told.Add("start " + index);
        Row.OnScrollFinished += () => told.Add("end");
        // To the right means back to the previous shark. At index 0 there is none, so not even the
        // buttons may be hidden.
        Row.StartSharkScroll(toRight: true);
        Assert.Empty(told);
        Row.StartSharkScroll(toRight: false);
        Seconds(1);
        // Hiding is announced twice for one scroll, so whoever listens must cope with a repeat. It
        // comes before the start, and the end comes last.
        Assert.Equal(["hide", "hide", "start 1", "end"], told);
        Assert.Equal(Row.m_mainMenuCameraPos.GetPosition(SharkType.mako) with { X = 30 }, Row.m_sharksCam!.Position);
    }

    [Theory]
    [InlineData(SharkType.robo, "FireJet1")]
    [InlineData(SharkType.xeno, "Electricity")]
    public void Jets_and_sparks_come_in_bursts_and_only_in_the_middle(SharkType shark, string name)
    {
        var effect = Row.GetMenuShark(shark)!.Thing.FindBelow(name)!.Get<ParticleView>()!;
        // Counts the starts, the frames in which the effect goes from still to playing. An effect
        // that plays without a break would count once at most and fail the lower limit of 2.
        int Bursts()
        {
            var count = 0;
            for (var frame = 0; frame < 900; frame++)
            {
                var wasPlaying = effect.IsPlaying;
                Frames(1);
                if (effect.IsPlaying && !wasPlaying) count++;
            }
            return count;
        }
        Menu.OnTryScrollToShark(shark);
        Assert.InRange(Bursts(), 2, 20);
        Menu.OnTryScrollToShark(SharkType.reef);
        // Gives the scroll and a burst already begun time to end. The count then runs before
        // IsPlaying is read, because a tuple is evaluated from left to right.
        Seconds(3);
        Assert.Equal((0, false), (Bursts(), effect.IsPlaying));
    }

    [Fact]
    public void Every_shark_changes_clothes_when_it_is_seen()
    {
        // Counts hidden accessories too, so old pieces that were switched off but never removed
        // would show up.
        int Worn(SharkType shark) => Row.GetMenuShark(shark)!.Thing.GetAllBelow<Accessory>(withInactive: true).Count;
        var hat = Deza._Instance._ShopManager.m_shopItems.Find(static item => item.IsEquipable
            && ShopManager.GetAccessoryPrefab(item) is { m_attachType: Accessory.AttachType.hat })!;
        Deza._Instance._InventoryManager.AddItemToInventory("Flak Jacket", 1, false, SharkType.none);
        Deza._Instance._InventoryManager.AddItemToInventory(hat.id, 1, false, SharkType.none);
        // Off and on again, then on a second time without a change: neither may leave a second hat
        // behind.
        foreach (var isOn in (bool[])[true, false, true, true])
        {
            foreach (var shark in (SharkType[])[SharkType.reef, SharkType.ice])
                Deza._Instance._InventoryManager.SetEquipped(shark, hat.id, isOn);
            Deza._Instance._InventoryManager.SetEquipped(SharkType.hammerhead, hat.id, isOn);
            Frames(2);
        }
        // The hat and the jacket, however often it was dressed; the hammerhead waits out of view.
        Assert.Equal((2, 0), (Worn(SharkType.reef), Worn(SharkType.hammerhead)));
        // Clothes are put on when a shark comes into view, so the hammerhead catches up now and
        // wears hat and jacket after two frames.
        Row.SetShark(SharkType.hammerhead);
        Frames(2);
        Assert.Equal(2, Worn(SharkType.hammerhead));
    }
}
