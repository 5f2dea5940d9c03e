/// <summary>Puts what the shark wears in its places. The shark goes without so far.</summary>
public sealed class AttachPointController : Component
{
    public void AttachAccessories(SharkType sharkType) { }
}
