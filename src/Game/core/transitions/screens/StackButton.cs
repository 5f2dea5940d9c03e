namespace TransitionFramework;

/// <summary>Puts a screen on a stack when clicked; without one it takes the top screen off.</summary>
[Unplaced("menus and windows are stacked by their managers")]
public class StackButton : Component
{
    [Stored, Optional("then the button of its own object is meant")] public ScreenTransitionerButton? button;
    [Stored] public ScreenTransitionerStack? screenStack;
    [Stored, Optional("then the button takes the top screen off")] public ScreenTransitioner? screenToPush;

    protected override void Wake()
    {
        button = button.OrNone() ?? Get<ScreenTransitionerButton>();
        if (button.Alive()) button.Clicked += (_, _) => Change();
    }

    private void Change()
    {
        if (!screenStack.Alive()) return;
        (screenToPush.Alive() ? screenStack.PushScreen(screenToPush) : screenStack.PopScreen()).Begin();
    }
}
