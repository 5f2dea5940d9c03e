/// <summary>Keys and gamepad on a strip of tiles. From outside the strip is one large button, which hands the selection on to a tile.</summary>
public sealed class StripFocus(ButtonListener whole, ScrollRectPosition follower, IReadOnlyList<Component> tiles, Action? left = null)
{
    private const float SecondsUntilCapture = 0.01f;

    /// <summary>The tile that is selected when the strip is entered; without one the first.</summary>
    public Thing? mLastButtonSelectedByJoypad;

    public void Capture(Thing? tile)
    {
        mLastButtonSelectedByJoypad = tile;
        Capture();
    }

    public void Capture()
    {
        if (!UIJoystickLayer.PlaysWithButtons) return;
        LeadKeys(toTiles: true);
        follower.CallWhenJoypadFocusExit(null);
        Deza.Wait(SecondsUntilCapture, SelectTile);
    }

    private void SelectTile()
    {
        if (!follower.Alive() || !follower.Thing.IsActive || tiles.Count == 0 || PopupManager.Instance.GetPopupsCount() > 0) return;
        if (UIJoystickLayer.PlaysWithButtons) Interface.Selected = mLastButtonSelectedByJoypad.OrNone() ?? tiles[0].Thing;
        follower.CallWhenJoypadFocusExit(Leave);
    }

    private void Leave(Thing? lastSelected)
    {
        mLastButtonSelectedByJoypad = lastSelected;
        LeadKeys(toTiles: false);
        left?.Invoke();
    }

    private void LeadKeys(bool toTiles)
    {
        whole.Get<Button>()!.Navigation = toTiles ? Navigation.None : Navigation.Automatic;
        foreach (var tile in tiles) tile.Get<Button>()!.Navigation = toTiles ? Navigation.Automatic : Navigation.None;
    }
}
