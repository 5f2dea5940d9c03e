/*
 * Builds the tilt calibration page of the controls popup and draws the pictures that the popup's
 * pages show. Calibration makes the page, has AddRange lay out the field for the puck, and stores
 * the parts in fields of the popup and of ControlCalibration before it switches the page off.
 * Register puts the gamepad and one remote into Sprites under texture names, while padLights and
 * Screen come from static fields. The gamepad and its lights are drawn in the same coordinates, so
 * a light falls on its key when both are shown at one size.
 */
using SharkTide.Content.pictures;

namespace SharkTide.Content.frontend;

/// <summary>The page for a device that steers by tilting, and the pictures of all devices.</summary>
internal static partial class ControlsPopup
{
    private const float Range = 500;
    private const string Light = "#FFFFFF", Steel = "#A6BED6", Slate = "#4A6A94", Ink = "#1C3458";

    /// <summary>
    /// Must stay above the pucks: static fields are set in the order in which they are written, so
    /// a puck made earlier would be drawn from an unset disc.
    /// </summary>
    private static readonly Shape disc = new(Circle(50, 50, 40), Light, Steel);

    private static readonly Sprite restingPuck = Drawn.Picture("puck", disc),
        tiltingPuck = Drawn.Picture("tilting puck", disc, new Shape("M50 24V76M24 50H76", Ink, IsLine: true)),
        warningPuck = Drawn.Picture("warning puck", new(Circle(50, 50, 40), "#FF7A66", "#D42C2C"),
            new("M45 24H55L53 58H47Z" + Circle(50, 70, 5), Light));

    private static readonly Sprite screen = Drawn.Picture("screen", new("M40 74H60V88H40ZM28 86H72V94H28Z", Light, Steel),
        new("M6 12H94V76H6Z", Light, Steel), new("M14 20H86V68H14Z", "#5CC0FF", "#1C6AD0"),
        new("M24 40V28H38M62 28H76V40M76 48V60H62M38 60H24V48", Light, IsLine: true));

    public static Sprite Screen => screen;

    /// <summary>The keys of the drawn gamepad, each alone in its colour.</summary>
    private static readonly Dictionary<string, Sprite> padLights = new()
    {
        ["FE_KEY_STICK"] = Drawn.Light("stick", new(Circle(25, 41, 5), "#5CC0FF", "#1C6AD0")),
        ["R1"] = Drawn.Light("right shoulder", new("M84 28Q83 19 73 19H63V25H76Q81 25 84 28Z", "#FFE68A", "#F0A01C")),
        ["Start"] = Drawn.Light("start", new("M53 37H59V41H53Z", "#FFE68A", "#F0A01C")),
        ["Y"] = Drawn.Light("upper key", new(Circle(76, 34, 4), "#FFE68A", "#F0A01C")),
        ["A"] = Drawn.Light("lower key", new(Circle(76, 50, 4), "#9CF060", "#2DAA2E")),
        ["X"] = Drawn.Light("left key", new(Circle(68, 42, 4), "#5CC0FF", "#1C6AD0")),
        ["B"] = Drawn.Light("right key", new(Circle(84, 42, 4), "#FF7A66", "#D42C2C")),
    };

    /// <summary>
    /// Goes the long way round from the top of the circle to a point 0.1 to the right of it, since
    /// an SVG arc that ends where it starts draws nothing; Z closes the gap. Circle(50, 50, 40)
    /// gives M50 10A40 40 0 1 0 50.1 10Z. The result starts with its own M, so several can be
    /// joined with + into one shape.
    /// </summary>
    private static string Circle(int x, int y, int radius) => $"M{x} {y - radius}A{radius} {radius} 0 1 0 {x}.1 {y - radius}Z";

    [Registers]
    private static void Register()
    {
        // A key that moves here has to move in padLights too: the start key is M53 37H59V41H53Z in
        // both, and the upper key is Circle(76, 34, 4) in both.
        Sprites.Register("Textures/controller-gamepad", Drawn.Picture("gamepad",
            new("M16 28Q17 19 27 19H37V28Z", Slate, Ink), new("M84 28Q83 19 73 19H63V28Z", Slate, Ink),
            new("M24 25H76Q88 25 92 44L96 68Q97 82 86 82Q80 82 70 67H30Q20 82 14 82Q3 82 4 68L8 44Q12 25 24 25Z", Light, Steel),
            new(Circle(25, 42, 9), Slate, Ink), new(Circle(62, 57, 6), Slate, Ink),
            new("M36 50H41V54H45V59H41V63H36V59H32V54H36Z", Slate, Ink), new("M41 37H47V41H41ZM53 37H59V41H53Z", Slate),
            new(Circle(76, 34, 4) + Circle(76, 50, 4) + Circle(68, 42, 4) + Circle(84, 42, 4), Slate, Ink)));
        var remote = Drawn.Picture("remote", new("M40 4H60Q68 4 68 12V88Q68 96 60 96H40Q32 96 32 88V12Q32 4 40 4Z", Light, Steel),
            new(Circle(50, 26, 14), Slate, Ink), new(Circle(50, 26, 6), "#9CF060", "#2DAA2E"),
            new(Circle(42, 52, 4), "#FFE68A", "#F0A01C"), new(Circle(58, 52, 4) + Circle(42, 66, 4) + Circle(58, 66, 4), Slate, Ink));
        foreach (var name in (string[])["controller-amazon-fire", "controller-android", "controller-apple"])
            Sprites.Register("Textures/" + name, remote);
    }

    private static void Calibration(Popup_ShowControlsOrCalibration popup, Thing content)
    {
        var page = popup.m_layerCalibration = Ui.Full(content, "Calibration").Thing;
        var tilt = page.Add<ControlCalibration>();
        // Holds the range, the texts, the slider and the button. The countdown and the switch hang
        // on the page instead, so hiding this group leaves them in sight.
        var group = tilt.m_touchGroup = Ui.Full(page, "TouchGroup").Thing;
        AddRange(tilt, group);
        popup.m_calibrationLabel = Ui.Label(page, "", 72, new Vector2(-310, -285), style: Texts.Golden, name: "Countdown");
        Frames.Text(group, "FE_POPUP_CALIBRATION_TEXT", 38, new Vector2(300, 245), new Vector2(580, 150), Texts.Small).Wraps = true;
        Frames.Text(group, "FE_POPUP_CALIBRATION_SENSITIVITY", 42, new Vector2(300, 125), new Vector2(560, 56));
        tilt.m_slider = Ui.Slider(group, 0, 1, 0.5f, new Vector2(300, 55), 540, tilt.OnSliderChanged);
        var size = new Vector2(540, 124);
        var button = Frames.Button(group, "FE_POPUP_CALIBRATION_BUTTON", Skin.Go, new Vector2(300, -90), size,
            tilt.OnCalibrateClicked, "ButtonCalibrate");
        // One press has two handlers: tilt.OnCalibrateClicked, given to Frames.Button, and
        // popup.OnCalibrate, added here.
        button.Clicked += popup.OnCalibrate;
        tilt.m_calibrateButtonAddOns = button.Thing.Add<ButtonAddOns>();
        (tilt.m_switchOn, tilt.m_switchOff) = PausePopup.Switch(page, new Vector2(300, -240), size, "FE_POPUP_CALIBRATION_TILT",
            Icons.Fin, Icons.Fin, tilt.SwtichTilt, "TouchSwitch");
        popup.m_touchSwitch = tilt.m_switchOn.Parent!;
        page.On = false;
    }

    private static void AddRange(ControlCalibration tilt, Thing group)
    {
        tilt.m_range = Ui.Panel(group, Skin.Pill.Round, new Vector2(-310, 30), new Vector2(Range), "Range").Area;
        // The two fields are fractions of Range around the same middle, so a tolerance of 0.5
        // would give a width of 250. They are added from the back to the front, with the puck
        // last, so that it stays visible on top.
        Ui.Panel(tilt.m_range.Thing, Skin.Back.Round, default, new Vector2(Range * ControlCalibration.TOLERANCE_YELLOW), "Tilting");
        Ui.Panel(tilt.m_range.Thing, Skin.Knob.Round, default, new Vector2(Range * ControlCalibration.TOLERANCE_GREEN), "Level");
        tilt.m_puck = Ui.Image(tilt.m_range.Thing, restingPuck, default, new Vector2(96), "Puck").Area;
        tilt.m_normalPuck = restingPuck;
        tilt.m_tiltPuck = tiltingPuck;
        tilt.m_warningPuck = warningPuck;
    }
}
