/// <summary>Things to find in the sea that come and go with the season.</summary>
public sealed partial class CollectablesManager
{
    public bool IsCollectableActive(string name) => false;
}
