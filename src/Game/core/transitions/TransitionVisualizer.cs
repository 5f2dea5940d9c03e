/// <summary>A place to look at transitions from; shows nothing.</summary>
public class TransitionVisualizer
{
    public static void Visualize(TransitionFramework.Transition transition, string debugMessage) { }
    public static void VisualizeTransition(TransitionFramework.Transition transition) { }
}
