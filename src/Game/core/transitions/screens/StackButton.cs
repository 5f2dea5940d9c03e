namespace TransitionFramework;

/// <summary>Puts a screen on a stack when clicked; without one it takes the top screen off.</summary>
public class StackButton : Component
{
    [Stored] public ScreenTransitionerButton? button;
    [Stored] public ScreenTransitionerStack? screenStack;
    [Stored] public ScreenTransitioner? screenToPush;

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
