namespace SharkTide.Engine;

/// <summary>The ears: distances of sounds are measured from its object. The one switched on last counts.</summary>
public sealed class SoundListener : Component
{
    protected internal override void SwitchedOn() => Sounds.Listeners.Add(this);
    protected internal override void SwitchedOff() => Sounds.Listeners.Remove(this);
}
