/*
 * Builds the bar with the coin and gem counters, and the icon that flies into them. Build fills
 * the fields of CurrencyManager and UICurrency, with Counter making the two pills and Pulse the
 * tweens on their icons. The flying icon is a template of its own, made by Icon, which the manager
 * gets as its m_currencyPrefab. Its Handful component runs every frame and places four smaller
 * coins along the path that the icon has just taken.
 */
namespace SharkTide.Content.frontend;

/// <summary>The counters of coins and gems at the upper right of the menus, with what flies into them.</summary>
internal static class CurrencyBar
{
    private static readonly Vector2 coinsSize = new(340, 72), gemsSize = new(280, 72);

    [Template("UIPrefabs/Nested/CurrencyBar")]
    private static void Build(Thing root)
    {
        root.Add<Area>().Stretch();
        var manager = root.Add<CurrencyManager>();
        manager.m_explosionRange = 150;
        (manager.m_explosionDuration, manager.m_goToHudDuration) = (new(0.25f, 0.4f), new(0.4f, 0.55f));
        manager.m_explosionTweenEffect = Tween.TweenEffect.Decelerate;
        manager.m_goToTweenEffect = Tween.TweenEffect.Accelerate;
        // The path has to be the same as in the Template attribute of Icon.
        manager.m_currencyPrefab = Templates.Get("UIPrefabs/Nested/CurrencyIcon");

        var bar = Ui.Area(root, "Bar", size: new Vector2(640, 90)).Pin(Side.TopRight, -36, -24).Thing;
        manager.m_currencyCanvasGroup = bar.Add<Group>();
        var view = manager.m_uICurrencyScript = bar.Add<UICurrency>();

        // Both pills are pinned to the right end of the bar. The gems take 20 to 300 from it and
        // the coins start at 324; the plus button of the coins sticks out 12, so 12 of the gap
        // stay free.
        var coins = Counter(bar, Icons.Coin, coinsSize, -324, manager.OnButton_AddCurrencyCoins);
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

        // Overlaps the upper right corner of the plus button of the gems, and is made untouchable
        // below so that a press there still reaches the button.
        var alert = Ui.Panel(bar, Skin.Danger.Round, new Vector2(306, 28), new Vector2(42), "Alert");
        Ui.Label(alert.Thing, "!", 28, new Vector2(0, 2), new Vector2(42), Skin.Danger.Text);
        (view.m_alertIcon, alert.IsTouchable) = (alert.Thing, false);
        view.m_alertIcon.On = false;
    }

    /// <summary>
    /// Relies on what Ui.Counter builds: the parent of the label is the pill, and the first child
    /// of the pill is the icon. Anything put before the icon would be given back in its place.
    /// </summary>
    private static (Label label, Thing icon, Button add) Counter(Thing bar, Sprite icon, Vector2 size, float x, Action open)
    {
        var label = Ui.Counter(bar, icon, "0", default, size, icon.Name);
        var pill = label.Thing.Parent!;
        pill.Get<Area>()!.Pin(Side.Right, x);
        // The last digit is read beside the ring around the chosen button.
        label.Area.Stretch(64, 0, 74);
        // At 62 wide and 12 past the edge, the button covers 50 of the pill. The label ends 74
        // before the edge, which leaves 24 between them.
        var add = Ui.IconButton(pill, Icons.Plus, Skin.Buy, default, 62, open, "Add");
        add.ComesLast = true;
        add.Thing.Get<Area>()!.Pin(Side.Right, 12);
        add.LooksDisabled = false;
        // The ring around a selected button lies under the last figure, not over it.
        label.Thing.SiblingIndex = add.Thing.SiblingIndex;
        return (label, pill.Children[0], add);
    }

    /// <summary>The icon jumps a little when something lands in it.</summary>
    private static Tween Pulse(Thing icon)
    {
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
        root.Add<Area>().Size = new Vector2(84);
        var handful = root.Add<Handful>();
        // The sizes are 62, 54, 46 and 38. These coins are added before the large one, so they lie
        // under it.
        for (var i = 0; i < handful.Others.Length; i++) handful.Others[i] = Ui.Image(root, Icons.Coin, default, new Vector2(62 - i * 8), "Other");
        var image = handful.First = Ui.Image(root, Icons.Coin, default, new Vector2(84), "Icon");
        foreach (var coin in (Image[])[image, .. handful.Others])
        {
            coin.IsTouchable = false;
            coin.Add<Afloat>();
        }
        root.Add<CurrencyParticle>().m_currencyIcon = image;
    }

    /// <summary>Each that flies brings a few smaller ones: a handful where it rests, a stream on its way. After the tweens, which move it.</summary>
    [FrameOrder(101)]
    private sealed class Handful : Component
    {
        private const int Count = 4, FramesBehind = 2;
        private const float Spread = 44, CirclesASecond = 0.4f, TurnsASecond = 0.8f, Thinnest = 0.25f;

        [Stored] public Image First = null!;
        [Stored] public Image[] Others = new Image[Count];

        /// <summary>
        /// Where the icon was in the last frames, newest first. The last small coin reads index 4 *
        /// 2 = 8, hence nine places.
        /// </summary>
        private readonly Vector3[] been = new Vector3[Count * FramesBehind + 1];
        private bool isFresh;

        /// <summary>
        /// Makes the next frame fill the whole path with the present position; otherwise an icon
        /// that is switched on again would trail coins from where it was before.
        /// </summary>
        protected override void SwitchedOn() => isFresh = true;

        protected override void Frame()
        {
            if (isFresh) Array.Fill(been, Thing.Position);
            isFresh = false;
            // Moves the path back by one and drops the oldest place; Array.Copy handles the
            // overlap within one array.
            Array.Copy(been, 0, been, 1, been.Length - 1);
            been[0] = Thing.Position;
            Turn(First, 0);
            for (var i = 0; i < Count; i++)
            {
                var other = Others[i];
                // A full circle takes 2.5 seconds. Whole turns are dropped before the cast to
                // float, so the motion stays smooth however large the clock gets. The 1.7 radians,
                // about 97 degrees, spread the four coins around the circle, and the sibling index
                // sets one icon apart from the next.
                var (sin, cos) = MathF.SinCos(i * 1.7f + Thing.SiblingIndex + (float)(Clock.RealNow * CirclesASecond % 1) * MathF.Tau);
                other.Sprite = First.Sprite;
                // Coin i stands where the icon was 2, 4, 6 or 8 frames ago. While the icon rests
                // these places are one, so only the circle of Spread keeps the coins apart.
                other.Thing.Position = been[(i + 1) * FramesBehind];
                other.Thing.LocalPosition += new Vector3(cos, sin, 0) * Spread;
                Turn(other, i + 1);
            }
        }

        private void Turn(Image image, int place)
        {
            // The coin seems to spin because its width follows the cosine: at a quarter turn it is
            // down to Thinnest, at a half turn it is full again. The absolute value keeps the
            // picture from being mirrored. As the scale is written anew in every frame, other
            // changes to it on these images are lost.
            var turn = (float)(Clock.RealNow * TurnsASecond % 1) + place * 0.13f + Thing.SiblingIndex * 0.21f;
            image.Thing.LocalScale = new Vector3(Maths.Lerp(Thinnest, 1, MathF.Abs(MathF.Cos(turn * MathF.Tau))), 1, 1);
        }
    }
}
