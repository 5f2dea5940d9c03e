using QZM;
using SharkTide.Content.frontend;
using SkiaSharp;

namespace SharkTide.Content.china;

/// <summary>The line that rises over a menu, and the sheet of rewards.</summary>
internal static class Tips
{
    private const float RowSeconds = 0.35f;

    private static readonly Vector2 card = new(330, 370), window = new(290, 236);

    [Template("QZMTipText")]
    private static void Line(Thing root)
    {
        var size = root.Add<Area>().Size = new Vector2(820, 64);
        root.Add<QZMTipText>();
        Ui.Panel(root, Skin.Pill, default, size).IsTouchable = false;
        Frames.Text(root, "", 36, default, size - new Vector2(60, 8), name: "Text");
    }

    [Template(PrefabPath.tipReward)]
    private static void Rewards(Thing root)
    {
        root.Add<Area>().Stretch();
        var sheet = root.Add<QZMTipReward>();
        var veil = Ui.Veil(root, 0.86f).Thing;
        // Larger than the screen, so that no frame is seen around it when keys select it.
        veil.Get<Area>()!.Stretch(-60, -60, -60, -60);
        var tap = veil.Add<Button>();
        tap.Moves = false;
        tap.Neighbours(tap, tap, tap, tap);
        tap.Clicked += sheet.onClicked;

        duels.Halo.Add(root, new Vector2(0, 20), 1900, Colour.Hex("FFC94A").WithAlpha(0.55f));
        Ui.Image(root, glow, new Vector2(0, 20), new Vector2(1700, 1000), "Glow").IsTouchable = false;
        var title = Frames.Text(root, "QZM_GAIN_REWARD", 112, new Vector2(0, 352), new Vector2(1100, 160), Texts.Golden).Thing;
        title.Add<Springs>();
        var cards = Ui.Full(root, "Cards").Stretch(0, 210, 0, 190).Thing;
        var grid = Ui.Arrange<Grid>(cards, 34);
        (grid.CellSize, grid.Columns, grid.Align) = (card, 5, Side.Centre);
        sheet.prefab = Card(cards);
        Frames.Text(root, "QZM_TIP_GO_ON", 34, Side.Bottom.At(0, 90), new Vector2(900, 50), Texts.Small);
    }

    private static readonly Sprite glow = new("reward glow", 170, 100, static (canvas, r) =>
    {
        using var light = SKShader.CreateRadialGradient(new SKPoint(0, 0), 50, [new SKColor(255, 214, 110, 150), new SKColor(255, 150, 40, 60), new SKColor(255, 120, 20, 0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = light };
        canvas.Translate(r.MidX, r.MidY);
        canvas.Scale(1.7f, 1);
        canvas.DrawCircle(0, 0, 50, paint);
    })
    { IsScalable = true };

    private static QZMTipItemView Card(Thing cards)
    {
        var view = Ui.Area(cards, "Card", default, card).Add<QZMTipItemView>();
        view.Thing.On = false;
        var holder = Ui.Area(view.Thing, "Holder", default, card).Thing;
        var burst = Ui.Area(holder, "Burst").Thing.Add<Sparks>();
        (burst.m_count, burst.m_size, burst.m_speed) = (16, 60, 900);
        var panel = Ui.Panel(holder, Skin.Panel, default, card);
        panel.IsTouchable = false;
        var sea = Ui.Panel(panel.Thing, menu.ItemTile.Water, new Vector2(0, 46), window, "Window").Thing;
        sea.Add<Mask>();
        duels.Halo.Add(sea, default, 420, Colour.White.WithAlpha(0.55f));
        var picture = Ui.Area(panel.Thing, "Enlarged", new Vector2(0, 46)).Thing;
        view.icon = Ui.Image(picture, Icons.Gift, default, name: "Picture");
        view.icon.IsTouchable = false;
        view.description = Ui.Label(panel.Thing, "", 60, new Vector2(0, -124), new Vector2(290, 90), Texts.Golden, "Description");
        (view.description.Fits, view.description.LeastSize) = (true, 24);
        var springs = holder.Add<Springs>();
        (springs.Picture, springs.Icon, springs.Burst) = (picture, view.icon, burst);
        var tween = panel.Add<Tween>();
        tween.m_tweentype = Tween.TweenType.Scale;
        tween.m_playOnAwake = true;
        tween.m_from = tween.m_to = Vector3.One;
        tween.m_tweenDuration = RowSeconds;
        return view;
    }

    /// <summary>One after the other the cards spring up, and stars fly out of them.</summary>
    private sealed class Springs : Component
    {
        private const float SecondsBetween = 0.11f, Seconds = 0.34f, Overshoot = 1.9f, Height = 196, Smallest = 0.4f;

        [Stored, Optional("the title has none")] public Thing? Picture;
        [Stored, Optional("the title has none")] public Image? Icon;
        [Stored, Optional("the title has none")] public Sparks? Burst;

        private float age;

        protected override void Wake() => Thing.LocalScale = Vector3.Zero;

        protected override void Frame()
        {
            if (age == 0 && Picture.Alive())
            {
                age = -SecondsBetween * Thing.Parent!.SiblingIndex;
                var size = Icon!.Area.Size;
                Picture.LocalScale = new Vector3(Height / MathF.Max(size.Y, size.X * 0.8f));
            }
            if (age >= Seconds) return;
            var isHidden = age <= 0;
            age += Clock.RealDelta;
            if (isHidden && age > 0 && Burst.Alive()) Burst.Play();
            var left = 1 - Maths.Clamp01(age / Seconds);
            var grown = 1 - (Overshoot + 1) * left * left * left + Overshoot * left * left;
            Thing.LocalScale = new Vector3(age <= 0 ? 0 : Smallest + (1 - Smallest) * grown);
        }
    }

    [Template(PrefabPath.btnWechatShare)]
    private static void ShareIcon(Thing root)
    {
        var size = root.Add<Area>().Size = new Vector2(72);
        Ui.Image(root, EditionPictures.Share, default, size).IsTouchable = false;
    }
}
