using SharkTide.Content.world;
using SharkTide.Content.world.ways;
using SharkTide.Driver;
using Area = AreaTransitionManager.Area;

namespace SharkTide.GameTests;

/// <summary>The portals between the seas, the crab's doors and the elevator, as a player meets them.</summary>
public sealed class PortalTests : WorldGame
{
    private const string Wreck = "PF_TitanicPortalEntry";

    private static AreaTransitionPortal Find(string name) => World.Find(name)!.Get<AreaTransitionPortal>()!;

    private static void SwimThrough(string name)
    {
        var portal = Find(name);
        Put(portal.Thing.Position.X - 12, portal.Thing.Position.Y);
        Seconds(0.7f);
        SwimTo(portal.Thing.Position, static () => Areas.currentTransition != null);
        Until(() => IsFreeIn(portal.m_areaTransitionDestination));
    }

    private static void WaitIn(string name, float seconds)
    {
        var at = Find(name).Thing.Position;
        for (var i = 0; i < seconds * 30 && Areas.currentTransition == null; i++)
        {
            Put(at.X, at.Y);
            Frames(1);
        }
    }

    private static void ComeHome()
    {
        Areas.TimeRestriction = 0.1f;
        Until(static () => IsFreeIn(Area.MainMap));
    }

    [Theory]
    [InlineData("hammerhead", "PF_ArcticPortal", "PF_ArcticPortalHome")]
    [InlineData("megalodon", "PF_AlienPortal", "PF_AlienPortalHome")]
    [InlineData("tiger", "PF_VolcanoIslandPortalEntry", "")]
    [InlineData("mako", Wreck, "")]
    public void Every_sea_is_entered_and_left_twice_by_the_shark_it_asks_for(string shark, string there, string back)
    {
        Run(shark);
        for (var visit = 0; visit < 2; visit++)
        {
            SwimThrough(there);
            AssertSwims();
            if (back == "") ComeHome(); else SwimThrough(back);
            Assert.Equal(Find(there) is not TimeLockedAreaTransitionPortal, Find(there).IsOpen);
            AssertSwims();
            Date.Start += TimeSpan.FromHours(12.1);
            Put(-60, -10);
            Seconds(6);
            Assert.True(Find(there).IsOpen);
        }
    }

    /// <summary>For half of the way the shark is too small to be seen.</summary>
    [Fact]
    public void The_picture_dives_into_the_whirl_after_the_shark()
    {
        Run("hammerhead");
        WaitIn("PF_ArcticPortal", 3);
        Seconds(1.6f);
        var way = GameLogic.gameCamera!.NorvCamera!.Thing.Position - Find("PF_ArcticPortal").Thing.Position;
        Assert.True(way.XY().Length() < 2 && -way.Z < 12, $"{way}");
        Until(static () => IsFreeIn(Area.Arctic));
        Seconds(1);
        AssertSwims();
    }

    [Fact]
    public void A_portal_that_was_used_while_the_clock_ran_ahead_rests_no_longer_than_ever()
    {
        Run("mako");
        var rest = AreaTransitionManager.TimeLockedPortals[Wreck];
        Date.Start += TimeSpan.FromDays(30);
        rest.Lock();
        Date.Start -= TimeSpan.FromDays(30);
        Assert.True(rest.IsLocked());
        Date.Start += TimeSpan.FromHours(12.1);
        Assert.False(rest.IsLocked());
    }

    [Fact]
    public void A_portal_refuses_weak_sharks_and_those_who_only_brush_it()
    {
        Run("tiger");
        WaitIn("PF_AlienPortal", 2.5f);
        Assert.Null(Areas.currentTransition);

        WaitIn("PF_ArcticPortal", 0.5f);
        Put(-800, -30);
        Seconds(2);
        Assert.Null(Areas.currentTransition);

        Put(720, -153);
        Seconds(0.7f);
        var refusal = GameLogic.Messages!.Thing.GetAllBelow<TextPreset>()
            .Find(static text => text.Label!.Text.Contains(Localization.Get("SHARK_MEGALODON_SHORT")))!;
        var (at, half) = (refusal.Thing.Position.XY(), refusal.Extents);
        Assert.True(refusal.IsActive() && Rect.Between(Vector2.Zero, Interface.Size).Contains(at - half)
            && Rect.Between(Vector2.Zero, Interface.Size).Contains(at + half));

        var portal = Find("PF_VolcanoIslandPortalEntry");
        portal.m_minSharkLevel = 8;
        foreach (var level in (int[])[7, 8])
        {
            App.sharkStats.CurrentStats.progress.sizeLevel = level;
            Assert.Equal(level == 8, portal.IsPortalUnlockedForShark());
        }

        QZM.PVPUIManager.isPVP = true;
        WaitIn("PF_ArcticPortal", 2.5f);
        Assert.Null(Areas.currentTransition);
    }

    [Fact]
    public void A_resting_portal_counts_its_hours_in_lights()
    {
        Run("mako");
        SwimThrough(Wreck);
        Assert.InRange(Areas.TimeRestriction, 119, 120);
        ComeHome();
        Put(1150, -30);
        Date.Start += TimeSpan.FromHours(9.1);
        Seconds(6);
        var portal = Find(Wreck);
        var counts = new SortedSet<int>();
        for (var i = 0; i < 40; i++)
        {
            Frames(1);
            counts.Add(Array.FindAll(portal.m_cooldownIndicators, light => light.Material == portal.m_cooldownIndicatorOnMaterial).Length);
        }
        Assert.Equal([9, 10], counts);
        WaitIn(Wreck, 2.5f);
        Assert.Null(Areas.currentTransition);
    }

    [Fact]
    public void A_portal_rests_over_a_restart_and_opens_when_its_time_is_up()
    {
        Run("mako");
        SwimThrough(Wreck);
        Finish(quits: true);
        FileWriter.Finish();
        Loop.Reset();
        (Clock.Source, Preferences.UserFolder) = (Date, Profile);
        Date.Start += TimeSpan.FromHours(11);

        Run("mako");
        WaitIn(Wreck, 2.5f);
        Assert.Equal((false, null), (Find(Wreck).IsOpen, Areas.currentTransition));
        Date.Start += TimeSpan.FromHours(1.1);
        SwimThrough(Wreck);
    }

    [Fact]
    public void A_ticket_opens_the_resting_portal_but_is_not_taken_from_who_has_just_come_out()
    {
        Run("mako", "TitanicTicket", "TitanicTicket");
        static int Tickets() => App.inventoryManager.GetItemQuantity("Titanic Ticket");
        SwimThrough(Wreck);
        ComeHome();
        WaitIn(Wreck, 8);
        Assert.Equal((2, null), (Tickets(), Areas.currentTransition));
        SwimThrough(Wreck);
        Assert.Equal(1, Tickets());

        Areas.m_areaTransitions.RemoveAll(static way => way.area == Area.Titanic);
        Assert.Throws<InvalidOperationException>(Find(Wreck).EnterPortal);
        Assert.Equal(1, Tickets());

        var messages = GameLogic.Messages!;
        messages.DesactivateAllTexts();
        messages.ShowMessage(ScreenMessage.EPresetStyle.InfoBlink, Localization.Get("IG_TEXTPULSE_PRESSURE"), Colour.White, null);
        Find(Wreck).TicketUsed();
        Assert.Equal(string.Format(Localization.Get("IG_PORTAL_TICKET_USED"), 0), messages.m_presetInfoBlink!.Label!.Text);
    }

    [Fact]
    public void The_crab_door_works_both_ways_twice_and_closes_behind_the_shark()
    {
        Run("reef");
        for (var trip = 0; trip < 4; trip++)
        {
            var (name, beyond) = trip % 2 == 0 ? ("CrabDoor", Area.CrabCave) : ("CrabCaveDoor", Area.MainMap);
            var door = World.Find(name)!.Get<Portal>()!;
            Put(door.Thing.Position.X + 9, door.Thing.Position.Y);
            Frames(3);
            SwimTo(door.outsidePoint.Position, static () => Shark.isInCinematic);
            Until(() => IsFreeIn(beyond) && door.dest!.state == Portal.State.idle);
            Assert.Equal(door.dest!.Thing.Position.Y, World.Find(door.dest.m_doorObjectName)!.Position.Y);
            AssertSwims();
        }
    }

    [Fact]
    public void A_door_that_leads_nowhere_gives_the_shark_back()
    {
        Run("reef");
        World.Find("CrabCaveDoor")!.RemoveNow();
        Put(318, -56);
        Until(static () => Shark.isInCinematic, 1);
        Assert.InRange(Until(static () => !Shark.isInCinematic), 5.8f, 6.2f);
        AssertSwims();
    }

    /// <summary>The jet lies flat in the plane of play, which the shark leaves.</summary>
    [Fact]
    public void The_jet_of_the_vacuum_does_not_stay_before_the_door()
    {
        Run("greatWhite", "REZVacuum");
        Put(300, -56);
        Frames(5);
        var jet = Shark.Thing.FindBelow("SuckPoint")!.GetBelow<MeshView>()!;
        Assert.True(jet.Visible && jet.Thing.IsActive);
        Put(318, -56);
        Until(static () => Shark.position.Z > 2, 3);
        Frames(1);
        Assert.False(jet.Visible);
        Until(static () => !Shark.isInCinematic, 12);
        Frames(2);
        Assert.True(jet.Visible);
    }

    [Fact]
    public void The_elevator_lifts_after_a_second_and_only_inside()
    {
        Run("megalodon");
        Put(980, -235);
        Seconds(0.9f);
        Assert.False(Shark.ConstantForce.On);
        Seconds(2.1f);
        Assert.True(Shark.position.Y > -225, $"{Shark.position}");
        Put(700, -100);
        Frames(3);
        Assert.False(Shark.ConstantForce.On);
    }

    /// <summary>Map and pause in the middle of a passage; then the same passage is given up, and then it ends in death.</summary>
    [Theory]
    [InlineData("portal", 20), InlineData("door", 75), InlineData("jump", 40)]
    public void No_interruption_of_a_passage_holds_the_shark(string passage, int frame)
    {
        void Begin()
        {
            Run("ruroru", "BasicMap");
            var at = passage switch { "portal" => new Vector2(720, -160), "door" => new(318, -56), _ => new(60, -12) };
            Put(at.X, at.Y);
            if (passage == "jump") PortalController.Instance!.OpenPortal();
            Until(static () => Shark.isInCinematic || PortalController.IsTravelling, 3);
            Frames(frame);
        }

        Begin();
        Press(Key.M);
        Frames(6);
        UIHudManager.Instance!.PauseGame();
        Frames(20);
        GameCommands.Close();
        Until(static () => !App.paused && IsFreeIn(Areas.currentArea));
        AssertSwims();

        Finish(quits: true);
        foreach (var quits in (bool[])[true, false])
        {
            Begin();
            Finish(quits);
        }
    }

    [Fact]
    public void Portals_and_exits_lie_in_open_water()
    {
        Assert.All(PortalRecord.All, static portal => Assert.True(Land.Of(portal.area.ToString()).OpenAt(portal.at) > 7.5f, portal.name));
        foreach (var exits in ExitRecord.All)
        {
            Assert.All(exits.at, at => Assert.All((float[])[-14, 0, 14],
                x => Assert.True(at.Y > 0 || Land.Of(exits.area.ToString()).OpenAt(at + new Vector2(x, 0)) > 3, $"{at}")));
        }
    }
}
