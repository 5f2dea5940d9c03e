using SharkTide.Content.frontend;

namespace SharkTide.Content.menu;

/// <summary>What the edition adds to the main menu. All of it waits for what it leads to.</summary>
internal static class EditionPanel
{
    [Template("prefabs/QZMMenu_Main")]
    private static void Build(Thing root)
    {
        root.Add<Area>().Stretch();
        var panel = root.Add<QZM.QZMMenu_MainPopup>();
        Thing Hidden(string name)
        {
            var part = Ui.Area(root, name).Thing;
            part.On = false;
            return part;
        }
        panel.pvpPoint = Hidden("PvpPoint");
        panel.giftShark = Hidden("GiftShark");
        panel.btnGetSharkViaRecharge = Hidden("BtnGetSharkViaRecharge");
        panel.m_rightGrid = MenuEntries.RightGrid(root);
        panel.equipGraphic = MenuEntries.EquipTag(root);
        panel.equip = panel.equipGraphic.Area;
    }

    [Template("UIPrefabs/Notifications/NotificationGlobe")]
    private static void Globe(Thing root)
    {
        root.Add<Area>().Size = new Vector2(56);
        Ui.Panel(root, Skin.Danger.Round, default, new Vector2(56), "Globe").IsTouchable = false;
        Ui.Label(root, "!", 34, new Vector2(0, 2), new Vector2(50, 44), Texts.Plain, "Number").Fits = true;
    }

    [Template("prefabs/SharkBuyUnlockTip")]
    private static void UnlockTip(Thing root)
    {
        root.Add<Area>().Size = new Vector2(800, 300);
        var text = Frames.Text(root, "FE_MENU_UNLOCK_TIP", 44, new Vector2(0, 40), new Vector2(780, 260));
        text.Wraps = true;
    }
}
