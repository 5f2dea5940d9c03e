namespace SharkTide.Content.frontend;

/// <summary>How to steer, for every device.</summary>
internal static class ControlsPopup
{
    private const float RowHeight = 100, KeyHeight = 76;

    [Template("UIPrefabs/Popups/Popup_ShowControlsOrCalibration")]
    private static void Build(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_ShowControlsOrCalibration>(root, "FE_CONTROLS_TITLE", new Vector2(1300, 782), hasClose: false);
        // Without its button the page moves to the middle.
        Ui.Arrange<Column>(content, 20);
        popup.m_layerMobile = Page(content, "MouseAndKeys",
            (Icons.Fin, "FE_CONTROLS_MOVE", ["FE_KEY_MOUSE", "W A S D"]), (Icons.Bolt, "FE_CONTROLS_BOOST", ["FE_KEY_RIGHT_BUTTON", "FE_KEY_SPACE"]),
            (Icons.Star, "FE_CONTROLS_POWER", ["E"]), (Icons.Pause, "FE_CONTROLS_PAUSE", ["Esc"]));
        popup.m_layerConsole = Page(content, "Gamepad",
            (Icons.Fin, "FE_CONTROLS_MOVE", ["FE_KEY_STICK"]), (Icons.Bolt, "FE_CONTROLS_BOOST", ["A"]),
            (Icons.Star, "FE_CONTROLS_POWER", ["R1"]), (Icons.Pause, "FE_CONTROLS_PAUSE", ["Start"]));
        popup.m_layerConsole.On = false;
        popup.m_acceptButton = Frames.Button(content, "FE_CONTROLS_ACCEPT", Skin.Go, default, new Vector2(420, 130), popup.OnAcceptClicked,
            "AcceptButton").Thing;
    }

    private static Thing Page(Thing content, string name, params (Sprite Icon, string Text, string[] Keys)[] rows)
    {
        var page = Ui.Area(content, name, default, new Vector2(1120, rows.Length * RowHeight)).Thing;
        for (var i = 0; i < rows.Length; i++)
        {
            var y = (rows.Length - 1) * RowHeight / 2 - i * RowHeight;
            Ui.Image(page, rows[i].Icon, new Vector2(-500, y), new Vector2(82));
            Frames.Text(page, rows[i].Text, 50, new Vector2(-250, y), new Vector2(360, 70)).Align = Side.Left;
            var x = -40f;
            foreach (var key in rows[i].Keys) x = Key(page, key, x, y) + 28;
        }
        return page;
    }

    /// <summary>A key as it looks on a keyboard; gives back where it ends.</summary>
    private static float Key(Thing page, string text, float left, float y)
    {
        var isKey = text.StartsWith("FE_", StringComparison.Ordinal);
        var width = isKey ? 270 : MathF.Max(KeyHeight + 20, text.Length * 34 + 40);
        var cap = Ui.Panel(page, Skin.Knob, new Vector2(left + width / 2, y), new Vector2(width, KeyHeight), "Key");
        var label = isKey ? Frames.Text(cap.Thing, text, 38, new Vector2(0, 3), new Vector2(width - 40, 56), Texts.Dark)
            : Ui.Label(cap.Thing, text, 38, new Vector2(0, 3), new Vector2(width - 30, 56), Texts.Dark);
        label.IsBold = true;
        return left + width;
    }
}
