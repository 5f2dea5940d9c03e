/// <summary>The mouth of whatever eats.</summary>
public sealed partial class Eater : Component
{
    public bool isShaking => false;

    public void Init(Thing? mouth, Thing? swallow, Thing? shake, bool emitsBlood, bool isPlayer, Thing? overridePoint, List<TypeAttributes.TypeID>? overRideOnBitten) { }
}
