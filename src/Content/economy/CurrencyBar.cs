/*
 * Builds the bar with the coin and gem counters, and the small icon that flies into them. Build
 * makes the manager first, since the buttons call its methods, then fills a UICurrency with the
 * labels, icons, tweens and buttons that Counter and Pulse return. The icon is a template of its
 * own, which the manager receives as a prefab.
 */
namespace SharkTide.Content.economy;

/// <summary>The counters of coins and gems at the upper right of the menus, with what flies into them.</summary>
internal static class CurrencyBar
{
    private static readonly Vector2 coinsSize = new(312, 72), gemsSize = new(280, 72);

    [Template("UIPrefabs/Nested/CurrencyBar")]
    private static void Build(Thing root)
    {
        root.Add<Area>().Stretch();
        var manager = root.Add<CurrencyManager>();
        manager.m_explosionRange = 110;
        manager.m_explosionTweenEffect = Tween.TweenEffect.Decelerate;
        manager.m_goToTweenEffect = Tween.TweenEffect.Accelerate;
        manager.m_currencyPrefab = Templates.Get("UIPrefabs/Nested/CurrencyIcon");

        var bar = Ui.Area(root, "Bar", size: new Vector2(640, 90)).Pin(Side.TopRight, -36, -24).Thing;
        manager.m_currencyCanvasGroup = bar.Add<Group>();
        var view = manager.m_uICurrencyScript = bar.Add<UICurrency>();

        // Offsets run from the bar's right side: the gems start at -20 and are 280 wide, so they
        // end at -300 and leave 50 before the coins at -350.
        var coins = Counter(bar, Icons.Coin, coinsSize, -350, manager.OnButton_AddCurrencyCoins);
        view.m_goldLabel = coins.label;
        view.m_coinsPosition = coins.icon;
        view.m_goldTween = Pulse(coins.icon);
        view.m_goldBlink = coins.label.Thing.Add<UIBlink>();
        view.m_goldBlink.m_to = new Vector3(1.12f);

        var gems = Counter(bar, Icons.Gem, gemsSize, -20, manager.OnButton_AddCurrency);
        view.m_gemsLabel = gems.label;
        view.m_gemsPosition = gems.icon;
        view.m_gemsTween = Pulse(gems.icon);
        view.m_addButtons = [coins.add, gems.add];
        frontend.PadSign.Put(gems.add.Thing, "Y", new Vector2(24, -28), MenuManager.EMenuType.Main);

        var alert = Ui.Panel(bar, Skin.Danger.Round, new Vector2(306, 28), new Vector2(42), "Alert");
        Ui.Label(alert.Thing, "!", 28, new Vector2(0, 2), new Vector2(42), Skin.Danger.Text);
        (view.m_alertIcon, alert.IsTouchable) = (alert.Thing, false);
        view.m_alertIcon.On = false;
    }

    /// <summary>
    /// Ui.Counter returns just the label, so the pill around it is reached as its parent, and the
    /// icon as the pill's first child. A change in the order of those children would make Pulse and
    /// the flying icons use the wrong Thing.
    /// </summary>
    private static (Label label, Thing icon, Button add) Counter(Thing bar, Sprite icon, Vector2 size, float x, Action open)
    {
        var label = Ui.Counter(bar, icon, "0", default, size, icon.Name);
        var pill = label.Thing.Parent!;
        pill.Get<Area>()!.Pin(Side.Right, x);
        // Leaves room at both ends, for the icon on the left and the plus button on the right.
        label.Area.Stretch(70, 0, 60);
        var add = Ui.IconButton(pill, Icons.Plus, Skin.Buy, default, 62, open, "Add");
        add.ComesLast = true;
        add.Thing.Get<Area>()!.Pin(Side.Right, 8);
        add.LooksDisabled = false;
        return (label, pill.Children[0], add);
    }

    /// <summary>The icon jumps a little when something lands in it.</summary>
    private static Tween Pulse(Thing icon)
    {
        // Swings between full size and 1.18 times that, so the icon comes back to where it began.
        var tween = icon.Add<Tween>();
        (tween.m_tweentype, tween.m_tweenEffect) = (Tween.TweenType.Scale, Tween.TweenEffect.PingPong);
        tween.m_from = Vector3.One;
        tween.m_to = new Vector3(1.18f);
        tween.m_tweenDuration = 0.24f;
        return tween;
    }

    [Template("UIPrefabs/Nested/CurrencyIcon")]
    private static void Icon(Thing root)
    {
        root.Add<Area>().Size = new Vector2(64);
        var image = root.Add<Image>();
        // Icons in flight must not catch touches meant for the menu under them.
        image.IsTouchable = false;
        root.Add<CurrencyParticle>().m_currencyIcon = image;
    }
}
