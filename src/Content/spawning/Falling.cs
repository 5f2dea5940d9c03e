namespace SharkTide.Content.spawning;

/// <summary>A loose piece drops through the air, and sinks slowly once it is in the water.</summary>
public sealed class Falling : Component
{
    private const float DragInAir = 0.5f, DragInWater = 2.2f;

    private Body body = null!;

    protected override void Wake() => body = Get<Body>()!;
    protected override void PhysicsStep() => body.Drag = Thing.Position.Y > 0 ? DragInAir : DragInWater;
}
