namespace TransitionFramework;

public abstract partial class Transition
{
    public sealed class TransitionEventArgs : EventArgs;

    /// <summary>What a group does when one of its children is interrupted.</summary>
    public enum InterruptBehaviourType { Interrupt = 0 }
}
