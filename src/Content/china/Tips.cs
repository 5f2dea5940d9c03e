/*
 * Builds a short tip line, the sheet that shows gained rewards and a small share icon. The sheet
 * gets one inactive card as its pattern and closes over the whole screen with a veil that takes
 * the presses. Three private components adjust sizes once the sheet runs: Shrinks fits the grid
 * into its room, Fills fits a picture into its window, and Springs lets cards and title pop up.
 * Each scales a different object, so the scales multiply and do not overwrite one another.
 */
using QZM;
using SharkTide.Content.frontend;
using SharkTide.Content.pictures;
using SkiaSharp;

namespace SharkTide.Content.china;

/// <summary>The line that rises over a menu, and the sheet of rewards.</summary>
internal static class Tips
{
    private const int CardsInRow = 5;
    /// <summary>
    /// Sets how long the tween of a reward's picture runs.
    /// </summary>
    private const float SecondsUntilPress = 0.45f;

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
        // The button is its own neighbour on all four sides, so keys cannot move the selection to
        // the menu underneath.
        tap.Neighbours(tap, tap, tap, tap);
        tap.Clicked += sheet.onClicked;

        Halo.Add(root, new Vector2(0, -40), 2000, Colour.Hex("FFC94A").WithAlpha(0.55f));
        // Lies above the veil, so it has to let presses through to the button there.
        Ui.Image(root, glow, new Vector2(0, -40), new Vector2(1700, 1000), "Glow").IsTouchable = false;
        // Without stars this one skips the delay and springs up at once.
        Frames.Text(root, "QZM_GAIN_REWARD", 112, new Vector2(0, 352), new Vector2(1100, 160), Texts.Golden).Thing.Add<Springs>();
        var cards = Ui.Full(root, "Cards").Stretch(40, 150, 40, 262).Thing;
        var grid = Ui.Arrange<Grid>(cards, 34);
        (grid.CellSize, grid.Columns, grid.Align) = (card, CardsInRow, Side.Centre);
        cards.Add<Shrinks>().Grid = grid;
        sheet.prefab = Card(cards);
        Frames.Text(root, "QZM_TIP_GO_ON", 34, Side.Bottom.At(0, 90), new Vector2(900, 50), Texts.Small);
    }

    private static readonly Sprite glow = new("reward glow", 170, 100, static (canvas, r) =>
    {
        using var light = SKShader.CreateRadialGradient(default, 50,
            [new SKColor(255, 214, 110, 150), new SKColor(255, 150, 40, 60), new SKColor(255, 120, 20, 0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = light };
        canvas.Translate(r.MidX, r.MidY);
        // Stretches a circle of radius 50 into an ellipse: at 170 by 100 the factor is 1.7, and 50
        // * 1.7 = 85 is half the width. The last colour has no opacity, so the rim does not show.
        canvas.Scale(r.Width / r.Height, 1);
        canvas.DrawCircle(0, 0, 50, paint);
    })
    { IsScalable = true };

    private static QZMTipItemView Card(Thing cards)
    {
        var view = Ui.Area(cards, "Card", default, card).Add<QZMTipItemView>();
        // The pattern stays off, and Shrinks counts only cards that are on, so it is left out of
        // the count.
        view.Thing.On = false;
        // Only what is in the card grows: the grid places a card by the size that it has at first.
        var springs = Ui.Area(view.Thing, "Springs", default, card).Thing.Add<Springs>();
        // Created before the panel, so the stars fly out from behind the card.
        var stars = springs.Stars = Ui.Area(springs.Thing, "Stars").Thing.Add<Sparks>();
        (stars.m_count, stars.m_size, stars.m_speed) = (16, 60, 900);
        var panel = Ui.Panel(springs.Thing, Skin.Panel, default, card);
        var sea = Ui.Panel(panel.Thing, menu.ItemTile.Water, new Vector2(0, 46), window, "Window");
        // A press on a card means the sheet.
        panel.IsTouchable = sea.IsTouchable = false;
        sea.Thing.Add<Mask>();
        Halo.Add(sea.Thing, default, 420, Colour.White.WithAlpha(0.55f));
        // A child of the panel and not of the masked window, so the picture is not cut off. The
        // holder carries the fitting scale because the tween below writes the scale of the picture
        // itself.
        var fills = Ui.Area(panel.Thing, "Fills", new Vector2(0, 46)).Thing.Add<Fills>();
        view.icon = fills.Picture = Ui.Image(fills.Thing, Icons.Gift, default, name: "Picture");
        view.icon.IsTouchable = false;
        view.description = Ui.Label(panel.Thing, "", 48, new Vector2(0, -124), new Vector2(290, 96), Texts.Golden, "Description");
        (view.description.Fits, view.description.LeastSize) = (true, 24);
        var tween = view.icon.Add<Tween>();
        (tween.m_tweentype, tween.m_tweenEffect, tween.m_playOnAwake) = (Tween.TweenType.Scale, Tween.TweenEffect.Decelerate, true);
        (tween.m_from, tween.m_to, tween.m_tweenDuration) = (new Vector3(0.6f), Vector3.One, SecondsUntilPress);
        return view;
    }

    /// <summary>More than one row of cards needs smaller ones.</summary>
    private sealed class Shrinks : Component
    {
        [Stored] public Grid Grid = null!;

        protected override void FirstFrame()
        {
            var count = 0;
            foreach (var view in Thing.GetAllBelow<QZMTipItemView>()) if (view.Thing.On) count++;
            // Rounds up: 5 cards give one row, 6 give two. The next line spreads the cards evenly,
            // so 6 become 3 and 3 instead of 5 and 1, and 11 become 4, 4 and 3.
            var rows = (count + CardsInRow - 1) / CardsInRow;
            if (rows > 1) Grid.Columns = (count + rows - 1) / rows;
            var room = Get<Area>()!.Size;
            // The tighter direction decides, and the 1 keeps a few cards from being enlarged. Two
            // rows of 370 with a gap of 34 want 774; a room 600 high would scale them to about
            // 0.78.
            Thing.LocalScale = new Vector3(MathF.Min(1, MathF.Min(room.X / Grid.WishWidth, room.Y / Grid.WishHeight(room.X))));
        }
    }

    /// <summary>Rewards come in pictures of all sizes, which are made for lists.</summary>
    private sealed class Fills : Component
    {
        private const float Share = 0.84f;

        [Stored] public Image Picture = null!;

        protected override void FirstFrame()
        {
            var size = Picture.Area.Size;
            // A picture of 200 by 100 gets min(1.45, 2.36) * 0.84 = 1.218, so small ones grow as
            // well. An empty size would divide by zero and keeps its scale.
            if (size.X > 0 && size.Y > 0) Thing.LocalScale = new Vector3(MathF.Min(window.X / size.X, window.Y / size.Y) * Share);
        }
    }

    /// <summary>Springs up, one card after the other, and stars fly out of it.</summary>
    private sealed class Springs : Component
    {
        private const float SecondsBetween = 0.08f, Seconds = 0.34f, Overshoot = 1.9f, Smallest = 0.4f;

        [Stored, Optional("the title has none")] public Sparks? Stars;

        /// <summary>
        /// Negative while the card waits, then the seconds of growth; from Seconds on, Frame does
        /// nothing more.
        /// </summary>
        private float age;

        /// <summary>
        /// Keeps the card invisible until its turn, as Frame leaves the scale alone during the
        /// wait.
        /// </summary>
        protected override void Wake() => Thing.LocalScale = Vector3.Zero;

        protected override void FirstFrame()
        {
            // The parent is the card, whose place among its siblings sets the delay: index 3
            // starts at -0.24 seconds.
            if (Stars.Alive()) age = -SecondsBetween * Thing.Parent!.SiblingIndex;
        }

        protected override void Frame()
        {
            if (age >= Seconds) return;
            // Read before the clock advances, so the stars start just once, in the frame in which
            // age passes zero.
            var isHidden = age <= 0;
            age += Clock.RealDelta;
            if (age <= 0) return;
            if (isHidden && Stars.Alive()) Stars.Play();
            var left = 1 - Maths.Clamp01(age / Seconds);
            // Runs from 0 to 1 but shoots past the end: halfway, left is 0.5 and grown 1.1125,
            // which makes a scale of 1.0675. The interpolation below must not clamp, or the bounce
            // is lost. A late last frame still ends at exactly 1, because left is clamped to 0.
            var grown = 1 - (Overshoot + 1) * left * left * left + Overshoot * left * left;
            Thing.LocalScale = new Vector3(Maths.LerpFree(Smallest, 1, grown));
        }
    }

    [Template(PrefabPath.btnWechatShare)]
    private static void ShareIcon(Thing root)
    {
        var size = root.Add<Area>().Size = new Vector2(72);
        Ui.Image(root, EditionPictures.Share, default, size).IsTouchable = false;
    }
}
