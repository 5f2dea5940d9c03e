namespace SharkTide.Engine;

/// <summary>A shape that others touch or enter.</summary>
public abstract class Collider : Component
{
    internal void LayerChanged() { }
}
