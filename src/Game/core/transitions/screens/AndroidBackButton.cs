/*
 * Asks each frame whether a back key or gamepad button went down and passes it on as a click to
 * the button that Wake settled on.
 */
namespace com.zelk.TransitionFramework;

/// <summary>Clicks its button when the player goes back by key or gamepad.</summary>
[Unplaced("menus and windows hear the way back themselves")]
public class AndroidBackButton : Component
{
    [Stored, Optional("then the button of its own object is meant")] public ScreenTransitionerButton? button;

    protected override void Wake() => button = button.OrNone() ?? Get<ScreenTransitionerButton>();

    protected override void Frame()
    {
        // Without force, the click does nothing while the button is disabled, for good or for the
        // time being.
        if (button.Alive() && WasBackPressed()) button.Click(false);
    }

    private static bool WasBackPressed()
    {
        if (Input.IsDown(Key.Escape)) return true;
        var mapper = ZELKControllerMapper.Instance;
        // The mapper may be missing; Escape is tested first and works without it.
        return mapper.Alive() && (mapper.GetButtonDown("BUTTON_BACK") || mapper.GetButtonDown("BUTTON_B"));
    }
}
