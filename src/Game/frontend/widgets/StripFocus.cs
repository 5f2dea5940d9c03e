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
        if (Interface.Selected == whole.Thing && TileBeside(Interface.SelectedBefore) is { } nearest) mLastButtonSelectedByJoypad = nearest;
        LeadKeys(toTiles: true);
        follower.CallWhenJoypadFocusExit(null);
        Deza.Wait(SecondsUntilCapture, SelectTile);
    }

    /// <summary>Who comes from the left or right of the strip enters it at that end of what is seen; from above and below he goes on where he was.</summary>
    private Thing? TileBeside(Thing? before)
    {
        if (before.OrNone()?.Get<Area>() is not { } origin) return null;
        var (from, window) = (origin.OnCanvas, follower.Get<Area>()!.OnCanvas);
        if (from.X < window.X + window.Width && window.X < from.X + from.Width) return null;
        Thing? nearest = null;
        var least = float.MaxValue;
        foreach (var tile in tiles)
        {
            if (!tile.Thing.IsActive || tile.Get<Area>()!.OnCanvas.Centre is var centre && !window.Contains(centre)) continue;
            var way = Vector2.Distance(from.Centre, centre);
            if (way < least) (nearest, least) = (tile.Thing, way);
        }
        return nearest;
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
        var button = whole.Get<Button>()!;
        // It is selected for a moment only: a frame around it would flash.
        (button.Navigation, button.Framed) = (toTiles ? Navigation.None : Navigation.Automatic, default(Rect));
        foreach (var tile in tiles) tile.Get<Button>()!.Navigation = toTiles ? Navigation.Automatic : Navigation.None;
    }
}
