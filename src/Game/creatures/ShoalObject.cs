/// <summary>A member of a shoal.</summary>
public partial class ShoalObject : Component
{
    public Shoal? shoal;
}
