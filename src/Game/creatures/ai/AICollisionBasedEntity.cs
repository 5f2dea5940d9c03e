/// <summary>Something that a collision breaks, such as a building.</summary>
public partial class AICollisionBasedEntity : AI
{
    public virtual void Destroy(Eater? eater) { }
}
