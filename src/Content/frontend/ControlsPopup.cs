/*
 * Builds the popup that explains the controls: four pages for different ways to play, and the tilt
 * page that Calibration adds. Page makes a body, lets the given method fill it, adds the accept
 * button and leaves the page off. MouseAndKeys calls Lines directly, Devices goes through Device,
 * and CleanUpDive uses both; Lines turns a Deed into an icon, a text and the caps that Key draws.
 * The names of lines and lights matter, because Build looks them up by name once the pages are
 * filled.
 */
namespace SharkTide.Content.frontend;

/// <summary>How to steer, for every device.</summary>
internal static partial class ControlsPopup
{
    private const float LineHeight = 100, KeyHeight = 60, IconSize = 62;
    private const string Power = "FE_CONTROLS_POWER", Map = "FE_CONTROLS_MAP";

    private static readonly Vector2 bodySize = new(1160, 516);

    /// <summary>One line of a page. A key that begins with "FE_" is a word, any other stands on its cap as it is.</summary>
    private readonly record struct Deed(Sprite Icon, string Text, params string[] Keys)
    {
        /// <summary>What else the last key does.</summary>
        public string? Also { get; init; }
    }

    [Template("UIPrefabs/Popups/Popup_ShowControlsOrCalibration")]
    private static void Build(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_ShowControlsOrCalibration>(root, "FE_CONTROLS_TITLE", new Vector2(1340, 840), hasClose: false);
        popup.m_layerMobile = Page(popup, content, "MouseAndKeys", MouseAndKeys);
        popup.m_layerConsole = Page(popup, content, "Gamepad", static body => Devices(body, "FE_CONTROLS_POWER"));
        // The power has another word on this page, so its line and light are not among
        // m_powerLines, while those of the map are among m_mapLines.
        popup.m_layerConsoleRuroru = Page(popup, content, "Ruroru", static body => Devices(body, "FE_CONTROLS_PORTAL"));
        popup.m_layerGreenGameJam = Page(popup, content, "GreenGameJam", CleanUpDive);
        Calibration(popup, content);
        (popup.m_powerLines, popup.m_mapLines) = (Named(Power), Named(Map));

        // Must run after the pages are filled, and has to ask for inactive things because the
        // pages are off by then. For Power it finds three: the line on the MouseAndKeys page, and
        // the line and the light on the Gamepad page.
        Thing[] Named(string text) =>
            [.. content.GetAllBelow<Area>(withInactive: true).ConvertAll(static area => area.Thing)
                .FindAll(thing => thing.Name == "Line " + text || thing.Name == "Light " + text)];
    }

    private static Thing Page(Popup_ShowControlsOrCalibration popup, Thing content, string name, Action<Thing> fill)
    {
        var page = Ui.Full(content, name).Thing;
        // Without its button the rest moves to the middle.
        Ui.Arrange<Column>(page, 24);
        // The column places the body and the button in the order in which they are added, so
        // neither is given a position.
        fill(Ui.Area(page, "Body", default, bodySize).Thing);
        Frames.Button(page, "FE_CONTROLS_ACCEPT", Skin.Go, default, new Vector2(420, 130), popup.OnAcceptClicked, "AcceptButton");
        page.On = false;
        return page;
    }

    /// <summary>The first window that a player sees, so it also tells what the game is about.</summary>
    private static void MouseAndKeys(Thing body)
    {
        // Eight lines would like 800 but get the 516 of the body, which is 64.5 each and just
        // enough for a key of 60. A ninth would leave only 57.
        Lines(body, -130, 100,
            new(Icons.Fin, "FE_CONTROLS_MOVE", "FE_KEY_MOUSE", "FE_KEY_LETTERS"),
            new(Icons.Bolt, "FE_CONTROLS_BOOST", "FE_KEY_RIGHT_BUTTON", "FE_KEY_SPACE"),
            new(Icons.Star, Power, "E"), new(Icons.Map, Map, "M"), new(Icons.List, "FE_MENU_MISSIONS", "Q"),
            new(Icons.Pause, "FE_CONTROLS_PAUSE", "Esc") { Also = "FE_CONTROLS_ALSO_BACK" },
            new(Icons.Tick, "FE_CONTROLS_MENUS", "FE_KEY_ARROWS", "FE_KEY_ENTER"),
            new(screen, "FE_CONTROLS_SCREEN", "F11"));
        var sea = Ui.Panel(body, menu.ItemTile.Water, new Vector2(-400, 0), new Vector2(390, 460), "Goal").Thing;
        Ui.Image(sea, menu.ItemTile.Rays, new Vector2(0, 60), new Vector2(370, 330));
        Ui.Image(sea, pictures.SharkPictures.Portrait(SharkType.reef), new Vector2(-56, 96), new Vector2(230));
        foreach (var at in (Vector2[])[new(122, 82), new(140, 160), new(132, 8)]) Ui.Image(sea, Icons.Fish, at, new Vector2(64));
        Frames.Text(sea, "FE_CONTROLS_GOAL", 42, new Vector2(0, -62), new Vector2(360, 60));
        // As it stands below the score.
        var meter = Ui.Bar(sea, Skin.Gold, new Vector2(14, -120), new Vector2(250, 30), 0.8f, "Meter").Thing.Parent!;
        // The crown is placed on the parent of what Ui.Bar gives back, so it stands at the left
        // end of the whole meter.
        Ui.Image(meter, Icons.Crown, Side.Left.At(-26), new Vector2(52));
        Frames.Text(sea, "FE_CONTROLS_RUSH", 34, new Vector2(0, -178), new Vector2(366, 60), Texts.Golden);
    }

    private static void Devices(Thing body, string powerKey)
    {
        // The four devices fill the same body and would cover each other, so Device leaves them
        // off.
        Device(body, "Generic_Controller", new(Icons.Fin, "FE_CONTROLS_MOVE", "FE_KEY_STICK"), new(Icons.Bolt, "FE_CONTROLS_BOOST", "A"),
            new(Icons.Star, powerKey, "R1"), new(Icons.Map, Map, "Y"), new(Icons.List, "FE_MENU_MISSIONS", "X"),
            new(Icons.Pause, "FE_CONTROLS_PAUSE", "Start"), new(Icons.Return, "FE_CONTROLS_BACK", "B"));
        foreach (var remote in (string[])["Generic_Amazon", "Generic_Android", "Generic_AppleTV"])
        {
            Device(body, remote, new(Icons.Fin, "FE_CONTROLS_MOVE", "FE_KEY_ARROWS"), new(Icons.Bolt, "FE_CONTROLS_BOOST", "OK"),
                new(Icons.Pause, "FE_CONTROLS_PAUSE", "FE_KEY_BACK"));
        }
    }

    private static Thing Device(Thing body, string name, params Deed[] deeds)
    {
        var device = Ui.Full(body, name).Thing;
        // Picture and lights are both 420 wide around one middle, which makes the coordinates of
        // padLights fit the gamepad. For the controller, the first key of a deed must be in
        // padLights, or the lookup throws.
        var picture = Ui.Image(device, null, new Vector2(-360, 0), new Vector2(420), "Picture").Thing;
        if (name == "Generic_Controller")
        {
            // Where its key is on the pad.
            foreach (var deed in deeds) Ui.Image(picture, padLights[deed.Keys[0]], default, new Vector2(420), "Light " + deed.Text);
        }
        Lines(device, -60, 320, deeds);
        device.On = false;
        return device;
    }

    private static void CleanUpDive(Thing body)
    {
        Frames.Text(body, "FE_CONTROLS_CLEAN_UP", 42, Side.Top.At(0, 0), new Vector2(1100, 170), Texts.Small).Wraps = true;
        // Three lines are 300 high. Centred 90 below the middle they reach from 60 down to -240,
        // which keeps them under the text, 170 high, at the top of the body. The pad is moved down
        // by the same 90.
        Lines(Ui.Area(body, Popup_ShowControlsOrCalibration.Keys, new Vector2(0, -90)).Thing, -400, -90,
            new(Icons.Fin, "FE_CONTROLS_MOVE", "FE_KEY_MOUSE", "FE_KEY_LETTERS"),
            new(Icons.Bolt, "FE_CONTROLS_BOOST", "FE_KEY_RIGHT_BUTTON", "FE_KEY_SPACE"), new(Icons.Map, Map, "M"));
        var pad = Device(body, "Generic_Controller", new(Icons.Fin, "FE_CONTROLS_MOVE", "FE_KEY_STICK"), new(Icons.Bolt, "FE_CONTROLS_BOOST", "A"),
            new(Icons.Map, Map, "Y"));
        pad.Get<Area>()!.Offset = new Vector2(0, -90);
    }

    /// <summary>The lines share the height: those that are hidden leave theirs to the others.</summary>
    private static void Lines(Thing page, float iconsAt, float keysAt, params Deed[] deeds)
    {
        // Up to five lines get their full LineHeight of 100; from six on they share the 516 of the
        // body, which is 86 each for six.
        var lines = Ui.Area(page, "Lines", default, bodySize with { Y = MathF.Min(bodySize.Y, deeds.Length * LineHeight) }).Thing;
        Ui.Arrange<Column>(lines, 0).FillAlong = true;
        foreach (var deed in deeds)
        {
            var line = Ui.Area(lines, "Line " + deed.Text, default, new Vector2(bodySize.X, KeyHeight)).Thing;
            line.Add<Cell>().Share = Vector2.One;
            // The 90 is made of the 70 between the middle of the icon and the text, and a gap of
            // 20 before the first key. With icons at -60 and keys at 320 the text is 290 wide and
            // runs from 10 to 300.
            var width = keysAt - iconsAt - 90;
            Ui.Image(line, deed.Icon, new Vector2(iconsAt, 0), new Vector2(IconSize));
            Frames.Text(line, deed.Text, 50, new Vector2(iconsAt + 70 + width / 2, 0), new Vector2(width, 70)).Align = Side.Left;
            var x = keysAt;
            // Key gives back the right end of its cap, and 20 more is the gap, so x ends where a
            // further key would begin. With keys at 100, Esc is 142 wide and the text of Also
            // starts at 262.
            foreach (var key in deed.Keys) x = Key(line, key, x) + 20;
            if (deed.Also != null) Frames.Text(line, deed.Also, 40, new Vector2(x + 160, 0), new Vector2(320, 60), Texts.Small).Align = Side.Left;
        }
    }

    /// <summary>A key as it looks on a keyboard; gives back where it ends.</summary>
    private static float Key(Thing page, string text, float left)
    {
        var isWord = text.StartsWith("FE_", StringComparison.Ordinal);
        // For a word the text is only a lookup key, whose length says nothing about what will be
        // shown, so it gets the full 240. Other caps grow by 34 a character within limits: E would
        // be 74 and is raised to 80, Esc is 142, Start is 210.
        var width = isWord ? 240 : Math.Clamp(text.Length * 34 + 40, KeyHeight + 20, 240);
        var cap = Ui.Panel(page, Skin.Knob, new Vector2(left + width / 2, 0), new Vector2(width, KeyHeight), "Key");
        var label = isWord ? Frames.Text(cap.Thing, text, 38, new Vector2(0, 3), new Vector2(width - 40, 56), Texts.Dark)
            : Ui.Label(cap.Thing, text, 38, new Vector2(0, 3), new Vector2(width - 30, 56), Texts.Dark);
        label.IsBold = true;
        return left + width;
    }
}
