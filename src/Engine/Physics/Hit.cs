namespace SharkTide.Engine;

/// <summary>What a ray or a sweep met.</summary>
public readonly record struct Hit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    public Thing Thing => Collider.Thing;
    public Body? Body => Collider.Body;
}
