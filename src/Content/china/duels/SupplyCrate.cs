namespace SharkTide.Content.china.duels;

/// <summary>Is as wide as the tiles that lie in it, and gone when there are none.</summary>
internal sealed class SupplyCrate : Component
{
    [Stored] public Thing Tiles = null!;

    protected override void FirstFrame()
    {
        Get<Area>()!.Width += Tiles.Children.Count * menu.ItemTile.Size.X;
        Thing.On = Tiles.Children.Count > 0;
    }
}
