/// <summary>Names the tiers of computers on which its object exists.</summary>
public sealed class RunTimeWorldSplitter : Component
{
    [Stored] public bool low = true, medium = true, high = true, ultra = true;
}
