using SharkTide.Content.frontend;

namespace SharkTide.Content.menu;

/// <summary>The screen between two runs: the shark has the middle, everything else stands around it.</summary>
internal static class MainMenu
{
    /// <summary>From the middle of the screen down to the row of large buttons.</summary>
    private const float Actions = -292;

    private static readonly Vector2 buySize = new(400, 150);

    [Template("UIPrefabs/Menus/Menu_main")]
    private static void Build(Thing root)
    {
        root.Add<Area>().Stretch();
        var menu = root.Add<UIMenu_Main>();
        var select = menu.m_contentSharkSelect = Ui.Full(root, "SharkSelect").Thing;
        AddLevels(menu, select);
        menu.m_btnSharkArrowLeft = Ui.IconButton(select, Icons.Left, Skin.Back, Side.Left.At(36, 26), 124,
            menu.OnButton_LeftArrow, "BtnLeft").Thing;
        menu.m_btnSharkArrowRight = Ui.IconButton(select, Icons.Right, Skin.Back, Side.Right.At(-36, 26), 124,
            menu.OnButton_RightArrow, "BtnRight").Thing;
        AddPlay(menu, select);
        AddPrices(menu, select);
        AddSecret(menu, select);
        menu.m_sharkNavigator = SharkStrip.Build(select, menu);
        var options = Ui.IconButton(select, Icons.Gear, Skin.Back, Side.BottomLeft.At(26, 20), 92, menu.OnButton_Options,
            "BtnOptions");
        LeadKeys(menu, options);
    }

    /// <summary>Down leads to the strip wherever its selector stands, and there left and right belong to the sharks.</summary>
    private static void LeadKeys(UIMenu_Main menu, Button options)
    {
        var (left, right) = (menu.m_btnSharkArrowLeft!.Get<Button>(), menu.m_btnSharkArrowRight!.Get<Button>());
        var dot = menu.m_btnSharkSelectedDot!;
        menu.m_buttonPlay!.Neighbours(left, right, below: dot);
        menu.m_buttonBuyWithCoins!.Neighbours(left, menu.m_buttonBuyWithGems, below: dot);
        menu.m_buttonBuyWithGems!.Neighbours(menu.m_buttonBuyWithCoins, right, below: dot);
        menu.m_buttonLockedAnchor!.GetBelow<Button>(withInactive: true)!.Neighbours(left, right, below: dot);
        options.Neighbours(right: dot);
    }

    /// <summary>On the left of the purse, which leaves it a little less room than it would like.</summary>
    private static void AddLevels(UIMenu_Main menu, Thing select)
    {
        var corner = Ui.Area(select, "Levels", size: new Vector2(1250, 156));
        corner.Thing.LocalScale = new Vector3(0.84f);
        corner.Pin(Side.TopLeft, 124, -18);
        var panel = menu.m_sharkProgress = SharkProgressPanel.ForMenu(corner.Thing, default, menu.OnButton_Upgrade);
        // A shark without levels has the whole panel for its story.
        var story = panel.m_sharkDescription!;
        story.TextSize = 42;
        story.Area.Size = new Vector2(1040, 74);
        story.Area.Offset = new Vector2(50, -30);
        menu.m_buttonSharkInfo = Ui.IconButton(select, Icons.Info, Skin.Back, Side.TopLeft.At(24, -36), 92,
            menu.OnButton_SharkInfo, "BtnInfo");
    }

    private static void AddPlay(UIMenu_Main menu, Thing select)
    {
        var play = menu.m_buttonPlayAnchor = Ui.Area(select, "Play", new Vector2(0, Actions), new Vector2(500, 180)).Thing;
        menu.m_buttonPlay = Frames.Button(play, "FE_MENU_PLAY", Skin.Go, default, new Vector2(480, 172), () =>
            menu.OnButton_Play(false), "BtnPlay");
        menu.m_buttonPlay.Thing.GetBelow<Label>(withInactive: true)!.TextSize = 96;
        menu.m_buttonPlay.Thing.Add<Inviting>();
        Ui.Area(play, "LiveEventPlayAnchor", new Vector2(300, 0), new Vector2(10));
    }

    private static void AddPrices(UIMenu_Main menu, Thing select)
    {
        var box = menu.m_buttonsCostBox = Ui.Area(select, "Prices", new Vector2(0, Actions), new Vector2(840, 160)).Thing;
        (menu.m_buttonBuyWithCoins, menu.m_buttonCoinsAmount) = Price(box, Icons.Coin, -212, menu.OnButton_BuyWithCoins,
            "BtnCoins");
        (menu.m_buttonBuyWithGems, menu.m_buttonGemsAmount) = Price(box, Icons.Gem, 212, menu.OnButton_BuyWithGems, "BtnGems");
        Ui.Area(box, "LiveEventAnchor", new Vector2(480, 0), new Vector2(10));

        var hint = Ui.Panel(box, Skin.Pill, new Vector2(0, 118), new Vector2(680, 62), "GrowFirst");
        hint.IsTouchable = false;
        Ui.Image(hint.Thing, Icons.Lock, Side.Left.At(14, 2), new Vector2(62)).IsTouchable = false;
        menu.m_growFirst = Ui.Label(hint.Thing, "", 34, new Vector2(34, 0), new Vector2(560, 50), Texts.Plain, "Text");
        menu.m_growFirst.Fits = true;
    }

    public static (Button, Label) Price(Thing box, Sprite icon, float x, Action buy, string name)
    {
        var button = Ui.Button(box, icon, "0", Skin.Buy, new Vector2(x, 0), buySize, buy, name);
        button.Thing.Add<UIColorFX>();
        button.Thing.Add<ButtonAddOns>();
        return (button, button.Thing.GetBelow<Label>(withInactive: true)!);
    }

    private static void AddSecret(UIMenu_Main menu, Thing select)
    {
        var locked = menu.m_buttonLockedAnchor = Ui.Area(select, "Secret", new Vector2(0, Actions), new Vector2(520, 150)).Thing;
        Frames.Button(locked, Icons.Lock, "FE_MENU_SECRET", Skin.Cannot, default, new Vector2(500, 144), menu.OnButton_Unlock,
            "BtnLocked");
    }

    /// <summary>Breathes, so that the eye finds it first.</summary>
    private sealed class Inviting : Component
    {
        protected override void AfterFrame() =>
            Thing.Children[0].LocalScale = new Vector3(1 + 0.035f * MathF.Sin((float)Clock.RealNow * 3.2f));
    }
}
