/// <summary>On the place of an item that can only be found in its turn.</summary>
public sealed class CollectableItemToSpawn : Component
{
    [Stored] public string collectableName = "", collectableItemSku = "";
}
