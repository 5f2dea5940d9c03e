using SharkTide.Content.frontend.store;
using SharkTide.Content.pictures;

namespace SharkTide.Content.core;

/// <summary>The first thing that anybody sees of the game.</summary>
internal static class SplashScene
{
    [Scene("Splash")]
    private static void Build()
    {
        // Above everything else: the menu is made ready behind it.
        var canvas = Ui.Canvas("SplashCanvas", 1000);
        // A key pressed early must not reach the menu: nobody is logged in yet.
        var modal = canvas.Add<Modal>();
        var splash = new Thing("Splash").Add<SplashLoader>();
        modal.Pressed += splash.OnPressed;
        splash.m_splashCanvas = canvas;
        splash.m_imgBackground = KeyArt.Show(canvas);
        splash.m_title = Title(canvas);
        canvas.Add<Backstage>();
    }

    private static Group Title(Thing canvas)
    {
        var title = Ui.Full(canvas, "Title").Thing;
        var logo = Ui.Image(title, null, Side.Left.At(90, 190), new Vector2(800, 412), "Logo");
        logo.KeepsShape = true;
        logo.Thing.Add<UIImageLocalizer>().m_imageName = "Logo";
        return title.Add<Group>();
    }

    [Template("QZMSplashLoader")]
    private static void Edition(Thing root)
    {
        root.Add<DontDestroyOnLoadComponent>();
        var app = root.Add<QZMApp>();
        app.m_qzmIAPRechargeReward = new IAPRechargeRewards_CN { m_iapRechargeRewardsList = RechargeMenu.Tiers() };
        app.m_qzmStarCandy = Templates.Get("Effects/Prefabs/PS_QZMStarCandy")!;
        new Thing(nameof(QZMNorvPlayerReceiver), root).Add<QZMNorvPlayerReceiver>();
        var reminder = root.Add<NotificationManager>();
        (reminder.pushTime, reminder.delaySeconds) = ("19:00", 86400);
        (reminder.title, reminder.message) = ("鲨潮", "你的鲨鱼饿了，回海里看看吧！");
    }
}
