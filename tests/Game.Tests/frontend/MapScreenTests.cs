/*
 * Drives the map of the sea in a running game, through real key presses, clicks, wheel turns and
 * frames, and checks the game state that follows. A test starts a run with Run, with or without
 * the map item, opens the map with a press or through Open, and lets frames pass before it looks.
 * Eye and IsOpen read the static instance of the camera controller, so the tests share no state of
 * their own. The cases go from who may open it, over pausing and hasty presses, to the limits of
 * the view and what is drawn on it.
 */
using SharkTide.Driver;

namespace SharkTide.GameTests;

/// <summary>The map of the sea over a paused run.</summary>
public sealed class MapScreenTests : WorldGame
{
    /// <summary>
    /// There is an instance only while the map is open, so this is for use after Open; IsOpen is
    /// the question that can be asked at any time.
    /// </summary>
    private static MapCameraController Eye => MapCameraController.m_instance!;
    private static bool IsOpen => MapCameraController.m_instance.Alive();

    /// <summary>
    /// Five frames lie between the press and the check, because the map does not have to be there
    /// in the same frame. Both conditions are asserted here, so a test that goes on can rely on an
    /// open map and a paused game.
    /// </summary>
    private static void Open()
    {
        Press(Key.M);
        Frames(5);
        Assert.True(IsOpen && App.paused);
    }

    [Fact]
    public void It_opens_only_for_its_owner_and_only_in_the_main_sea()
    {
        Run("reef");
        // A refusal shows in two ways: the game is not paused, and a label below the messages has
        // exactly the localized text of the reason.
        static void Refuses(string reason)
        {
            Press(Key.M);
            Assert.False(App.paused);
            Assert.Contains(GameLogic.Messages!.Thing.GetAllBelow<Label>(), label => label.Text == Localization.Get(reason));
        }
        Refuses("IG_MAP_MISSING");
        App.inventoryManager.AddItemToInventory("Basic Map", 1, false, SharkType.reef);
        // With the item in hand the map can be shown, so the second refusal can only come from the
        // change of area that follows.
        Assert.True(new MapManager().CanShowMap());
        Areas.EnterArea(AreaTransitionManager.Area.Arctic);
        Refuses("IG_MAP_UNCHARTED");
    }

    [Fact]
    public void Key_click_and_gamepad_open_and_close_it_and_a_jump_goes_on()
    {
        Run("reef", "BasicMap");
        var button = UIHudManager.Instance!.Hud.m_mapButton!.Position;
        // The two sides count height from opposite edges of a picture 1080 high: a button at 1000
        // is clicked at 80.
        void Click() => Interface.ClickAt(button.X, 1080 - button.Y);
        foreach (var (press, close) in ((Action, Action)[])[(() => Press(Key.M), () => Press(Key.M)),
            (() => Press(Key.GamepadNorth), () => Press(Key.GamepadEast)), (() => Press(Key.GamepadNorth), () => Press(Key.GamepadSelect)),
            (Click, Click)])
        {
            // The shark swims up until it is above 0.2 and still rises faster than 4, so the map
            // opens in the middle of a leap. Steering is released before that; what moves the
            // shark after closing is the speed it had.
            Put(-60, -9);
            Steer(0.3f, 1);
            Until(static () => Shark.position.Y > 0.2f && Shark.velocity.Y > 4);
            Steer(0, 0);
            press();
            Frames(10);
            // The place is taken only after the map has opened. A second later it must be exactly
            // the same, without tolerance, since a paused shark does not move at all.
            var at = Shark.position;
            Seconds(1);
            Assert.True(IsOpen && at == Shark.position);
            Assert.Null(World.Find("CollectableItems"));
            close();
            Frames(4);
            Assert.False(IsOpen || App.paused);
            // Four frames after closing it must have risen by more than 0.1, which a shark that
            // had lost its speed would not do.
            Assert.True(Shark.position.Y > at.Y + 0.1f, $"{at} {Shark.position}");
            Assert.Equal(App.sharkStats.sharkScale, Shark.Thing.LocalScale.X, 0.05f);
        }
    }

    [Fact]
    public void Hasty_presses_and_death_never_freeze_the_game()
    {
        Run("reef", "BasicMap");
        Put(-60, -15);
        // The clicks come without a frame between them. Odd counts must end with a closed map just
        // as even ones do, so this is more than a switch that flips with each click.
        for (var presses = 2; presses <= 5; presses++)
        {
            for (var i = 0; i < presses; i++) UIHudManager.Instance!.OnMapButtonClicked();
            Frames(8);
            Assert.False(IsOpen || App.paused);
            Assert.True(GUIRoot.Instance.InteractableUI);
        }
        // Death and the click fall into the same frame. Whatever the map and Escape do then, the
        // run must still reach its results.
        Shark.healthPower = 0;
        UIHudManager.Instance!.OnMapButtonClicked();
        Frames(8);
        Press(Key.Escape);
        Until(static () => GameCommands.State == "ResultsScreen", 30);
    }

    [Fact]
    public void Keys_wheel_and_mouse_move_the_view_within_its_limits()
    {
        Run("reef", "BasicMap");
        Open();
        // Holds two keys for 260 frames, long enough to run into the limits, and returns where the
        // view came to rest. Both keys are released for one frame, so that the next call starts
        // with none held.
        Vector2 Corner(Key across, Key up)
        {
            foreach (var held in (bool[])[true, false])
            {
                Input.Set(across, held);
                Input.Set(up, held);
                Frames(held ? 260 : 1);
            }
            return Eye.Thing.Position.XY();
        }
        Assert.Equal(new Vector2(-618, -33), Corner(Key.A, Key.Up));
        Assert.Equal(new Vector2(1047, -155), Corner(Key.Right, Key.S));
        foreach (var closer in (Key[])[Key.GamepadL1, Key.PageUp]) Press(closer);
        Assert.Equal(145, Eye.Size);
        for (var i = 0; i < 9; i++) Press(Key.GamepadL1);
        // Closer up, the view may go further out: the lower right corner is now at x 1306 and no
        // longer at 1047. The limits therefore depend on the zoom and have to be worked out again
        // after each step.
        Assert.Equal((new Vector2(1306, -369), 6), (Corner(Key.D, Key.Down), Eye.Get<MapGridRetiler>()!.ProjectorSize));

        // 60 units are 1080 on the screen: the map follows the pointer.
        Input.SetPointer(new Vector2(500, 500));
        Input.Set(Key.MouseLeft, true);
        Frames(3);
        // The pointer goes 360 across and -180 in height, which at 18 pixels a unit is 20 and -10.
        // The view moves the opposite way, from (1306, -369) to (1286, -359).
        Input.SetPointer(new Vector2(860, 320));
        Frames(2);
        Assert.True(Vector2.Distance(new Vector2(1286, -359), Eye.Thing.Position.XY()) < 0.1f, $"{Eye.Thing.Position}");
    }

    [Fact]
    public void The_wheel_turned_up_brings_the_place_under_the_pointer_closer()
    {
        Run("reef", "BasicMap");
        Open();
        Input.SetPointer(new Vector2(700, 600));
        Frames(2);
        // The point of the plane z = 0 under the pointer: the depth handed over is the distance of
        // the camera from that plane. It is worked out anew on each call, because the camera moves
        // as it zooms.
        Vector3 Place() => Eye.Get<Camera>()!.ScreenToWorld(new Vector3(Input.Pointer, -Eye.Thing.Position.Z));
        var place = Place();
        Input.TurnWheel(3);
        Frames(2);
        Assert.Equal(145, Eye.Size);
        Assert.True(Vector3.Distance(place, Place()) < 0.5f, $"{place} {Place()}");
        Input.TurnWheel(-3);
        Frames(2);
        Assert.Equal(175, Eye.Size);
    }

    [Fact]
    public void No_bar_hides_the_name_of_a_place()
    {
        Run("megalodon", "BasicMap");
        var health = UIHudManager.Instance!.Hud.m_health!.Get<Area>()!;
        // A bar without a Group has never been faded and counts as fully visible.
        float Opacity() => health.Get<Group>()?.Opacity ?? 1;
        Open();
        Frames(15);
        Assert.Equal(1, Opacity(), 0.01f);
        // The crab's cave comes to lie under the upper left corner.
        for (var i = 0; i < 4; i++) Press(Key.PageUp);
        // The view is set 150 to the right of and 95 below the cave at (318, -55), which brings
        // the name under the health bar. The height of the camera is kept.
        Eye.Thing.Position = new Vector3(318 + 150, -55 - 95, Eye.Thing.Position.Z);
        Frames(15);
        // The bar is faded but not gone, and closing the map must bring it back in full.
        Assert.InRange(Opacity(), 0.1f, 0.3f);
        Press(Key.M);
        Frames(5);
        Assert.Equal(1, Opacity());
    }

    [Fact]
    public void The_markers_of_what_was_collected_are_gone()
    {
        Run("reef");
        // The flags count from 0 and the ids from 1: index 2 stands for collectableItem3, so that
        // marker goes and the one of collectableItem2 stays.
        App.killManager.m_isCollectableCollected[2] = true;
        foreach (var id in (TypeAttributes.TypeID[])[TypeAttributes.TypeID.collectableItem2, TypeAttributes.TypeID.collectableItem3])
        {
            var marker = new Thing("Star");
            // The id is set before MapObject is added, so it is there when the marker is judged.
            marker.Add<TypeAttributes>().ID = id;
            marker.Add<MapObject>();
            Frames(1);
            Assert.Equal(id == TypeAttributes.TypeID.collectableItem2, marker.Alive());
        }
    }
}
