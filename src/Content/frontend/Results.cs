/*
 * Builds the window at the end of a run and the small stage on which its shark is filmed. Build
 * calls one method for each part, and these fill the fields of Popup_ResultsScreen, which brings
 * the numbers. Small components watch those fields frame by frame: lines fade in when their number
 * is switched on, and the score moves up. The shark lives in a separate template, where a camera
 * draws into the shared picture portrait, and the window shows that picture. RoomForAll moves the
 * camera after each frame so that fins, clothes and babies fit.
 */
using System.Linq;
using SharkTide.Content.bodies.sharks;
using SkiaSharp;

namespace SharkTide.Content.frontend;

/// <summary>What a run has brought: on the left what it earned, on the right how the shark has grown and the way on.</summary>
internal static class Results
{
    /// <summary>
    /// The columns reach from 27 to 717 on either side of the middle, which leaves a gutter of 54
    /// between them. The rows go down from 122 in steps of 64: 58, -6, -70 and -134.
    /// </summary>
    private const float LeftX = -372, RightX = 372, ColumnWidth = 690, FirstRowY = 122, RowHeight = 64, LineHeight = 84;

    /// <summary>What the shark's own camera sees.</summary>
    private static readonly Picture portrait = Picture.Surface(960, 560);

    /// <summary>The shark is larger than its window: tail and fins reach out of it.</summary>
    private static readonly Vector2 windowSize = new(690, 288), portraitSize = new(870, 507), portraitAt = new(-18, 8);

    private static readonly Skin frame = new() { Top = Colour.Hex("0C2F58"), Bottom = Colour.Hex("12406F"), RimWidth = 7, Radius = 34, Shadow = 0.5f };

    [Template("UIPrefabs/Popups/Popup_ResultsScreen")]
    private static void Build(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_ResultsScreen>(root, "FE_RESULTS_TITLE", new Vector2(1570, 880), hasClose: false);
        popup.m_showCurrencyBar = true;
        // Room for the purse, into which the coins fly.
        root.FindBelow("Ribbon")!.Get<Area>()!.Width = 480;
        root.FindBelow("Stage")!.Get<Area>()!.Stretch(0, -24, 0, 24);
        (popup.m_tweenTime, popup.m_tweenTimeBest) = (0.32f, 0.2f);
        // The listener sits on the root, so a click need not hit a button to count.
        root.Add<PointerEvents>().Clicked += _ => popup.OnTab_Exit();
        Score(popup, content);
        Coins(popup, content);
        // Shark makes m_superSharksArea, which Invaders fills, so these two calls cannot change
        // places.
        Shark(popup, content);
        Invaders(popup, content);
        WayOn(popup, content);
    }

    private static void Score(Popup_ResultsScreen popup, Thing content)
    {
        var head = Ui.Area(content, "Head", new Vector2(LeftX, 240), new Vector2(ColumnWidth, 240)).Thing;
        // The halo is added before the texts, so it lies behind them.
        var halo = Halo.Add(head, default, 900, Colour.Hex("5CC8FF"));
        Frames.Text(head, "FE_RESULTS_SCORE", 36, new Vector2(0, 82), new Vector2(300, 46), Texts.Plain);
        popup.m_currentScore = Ui.Label(head, "0", 120, default, new Vector2(650, 150), Texts.Golden, "Score");
        popup.m_currentScore.Fits = true;
        var lands = popup.m_currentScore.Thing.Add<Punch>();
        (lands.m_label, lands.m_size) = (popup.m_currentScore, 0.16f);
        // This line belongs to content and not to head, so it stays where it is while the score
        // moves.
        popup.m_bestScore = Row(content, Icons.Clock, "FE_RESULTS_TIME", FirstRowY);
        // The component gets the popup and not the total label, because Coins makes that label
        // later. It is read in Frame, when the window is complete.
        var way = head.Add<MakesWay>();
        (way.Results, way.Light) = (popup, halo);
    }

    private static void Coins(Popup_ResultsScreen popup, Thing content)
    {
        popup.m_currentCoins = Row(content, Icons.Fish, "FE_RESULTS_COINS", FirstRowY - RowHeight);
        (popup.m_coinCurrentCoins, popup.m_fxCurrentCoins) = Coin(popup.m_currentCoins);
        popup.m_survivalCoins = Row(content, Icons.Heart, "FE_RESULTS_SURVIVAL", FirstRowY - RowHeight * 2);
        (popup.m_coinSurvival, popup.m_fxSurvival) = Coin(popup.m_survivalCoins);
        popup.m_collectablesCoins = Row(content, Icons.Gift, "FE_RESULTS_COLLECTED", FirstRowY - RowHeight * 3);
        (popup.m_coinCollectables, popup.m_fxCollectables) = Coin(popup.m_collectablesCoins);
        popup.m_collectablesGot = Note(popup.m_collectablesCoins);
        popup.m_equipmentCoins = Row(content, Icons.Bag, "FE_RESULTS_EQUIPMENT", FirstRowY - RowHeight * 4);
        (popup.m_coinEquipment, popup.m_fxEquipment) = Coin(popup.m_equipmentCoins);
        popup.m_equipmentPercent = Note(popup.m_equipmentCoins);

        var total = Ui.Panel(content, Skin.Pill, new Vector2(LeftX, -256), new Vector2(ColumnWidth, 104), "Total").Thing;
        Frames.Text(total, "FE_RESULTS_TOTAL", 44, Side.Left.At(40), new Vector2(250, 70), Texts.Plain).Align = Side.Left;
        popup.m_coinTotalCoins = Ui.Image(total, Icons.Coin, Side.Right.At(8), new Vector2(112), "Coin");
        popup.m_totalCoins = Ui.Label(total, "0", 74, Side.Right.At(-116), new Vector2(270, 90), Texts.Golden, "Amount");
        (popup.m_totalCoins.Align, popup.m_totalCoins.Fits) = (Side.Right, true);
        popup.m_textX2 = Ui.Label(total, "X2", 60, Side.Right.At(20, 64), new Vector2(120, 80), Texts.Alarm, "Multiplier");
        // The whole panel, coin and multiplier included, stays invisible until the total is
        // switched on.
        ComesWith.Add(total, popup.m_totalCoins);
        popup.m_totalCoinsTween = Pulse(popup.m_coinTotalCoins.Thing, 1.15f, 0.2f);
    }

    /// <summary>A sign, what it is, and room for the number, which is given back.</summary>
    private static Label Row(Thing content, Sprite icon, string key, float y)
    {
        var row = Ui.Area(content, key, new Vector2(LeftX, y), new Vector2(ColumnWidth, RowHeight)).Thing;
        Ui.Image(row, icon, Side.Left.At(8), new Vector2(52)).IsTouchable = false;
        Frames.Text(row, key, 38, Side.Left.At(78), new Vector2(240, 54), Texts.Plain, "Name").Align = Side.Left;
        // The number ends 70 before the edge. The coin of 52 stands at -6 and so begins at -58,
        // which leaves 12 between them.
        var number = Ui.Label(row, "", 46, Side.Right.At(-70), new Vector2(220, 58), Texts.Plain, "Amount");
        (number.Align, number.Fits) = (Side.Right, true);
        // The watcher sits on the row and not on the number, so it keeps running while the number
        // is off.
        ComesWith.Add(row, number);
        return number;
    }

    /// <summary>The score counts large in the middle, and rises when it stands. A click brings all lines at once, and it is up before them.</summary>
    private sealed class MakesWay : Component
    {
        /// <summary>
        /// Head starts at y = 240, so lowering it by 241 puts it at -1, the middle of the window's
        /// height. The score stands there alone for 1.35 seconds and then needs 0.22 to rise.
        /// </summary>
        private const float Below = 241, Largest = 1.5f, MostWidth = 640, SecondsAlone = 1.35f, Seconds = 0.22f;

        [Stored] public Popup_ResultsScreen Results = null!;
        [Stored] public Image Light = null!;

        /// <summary>
        /// The value left is the share of the way still to go: 1 is large and in the middle, 0 is
        /// small and in place.
        /// </summary>
        private float age, left = 1, from;

        /// <summary>
        /// The resting height is taken from the layout once, before Frame moves the area.
        /// </summary>
        protected override void Wake() => from = Get<Area>()!.Offset.Y;

        protected override void Frame()
        {
            age += Clock.RealDelta;
            // When left reaches 0 the rest of that frame still runs and sets the final place.
            // Later frames stop here and leave the area alone.
            if (left == 0) return;
            // A visible total means that the lines have been brought at once, so the score jumps
            // to its place without waiting.
            if (Results.m_totalCoins!.On) left = 0;
            else if (age > SecondsAlone) left = MathF.Max(0, left - Clock.RealDelta / Seconds);
            // This softens start and end of the way: 0.5 stays 0.5, while 0.25 becomes 0.0625 *
            // 2.5, about 0.16.
            var part = left * left * (3 - 2 * left);
            Light.Alpha = 0.3f * part;
            Get<Area>()!.Offset = new Vector2(LeftX, from - Below * part);
            // The score grows as far as 640 allows: a width of 500 gives 1.28, 320 would give 2
            // and is held at 1.5, and 800 stays at 1 instead of shrinking.
            Thing.LocalScale = new Vector3(Maths.Lerp(1, Math.Clamp(MostWidth / Results.m_currentScore!.WishWidth, 1, Largest), part));
        }
    }

    /// <summary>A line is seen as soon as its number comes: at first the score stands alone.</summary>
    private sealed class ComesWith : Component
    {
        private const float Seconds = 0.15f;

        [Stored] public Label Number = null!;
        [Stored] public Group Line = null!;

        public static void Add(Thing line, Label number)
        {
            var comes = line.Add<ComesWith>();
            (comes.Number, comes.Line) = (number, line.Add<Group>());
            // The line starts invisible, so that it does not flash up before the first Frame.
            comes.Line.Opacity = 0;
        }

        /// <summary>
        /// A full change takes 0.15 seconds, so a frame of 0.05 moves a third of the way. It works
        /// in both directions: a number that is switched off takes its line along.
        /// </summary>
        protected override void Frame() => Line.Opacity = Maths.Clamp01(Line.Opacity + (Number.On ? 1 : -1) * Clock.RealDelta / Seconds);
    }

    /// <summary>
    /// The number must be a direct child of its row, for coin and sparks go to its parent. The
    /// coin's middle is at -6 - 26 = -32, which is where the sparks start.
    /// </summary>
    private static (Image Coin, Sparks Sparks) Coin(Label number)
    {
        var coin = Ui.Image(number.Thing.Parent!, Icons.Coin, Side.Right.At(-6), new Vector2(52), "Coin");
        var sparks = Ui.Area(number.Thing.Parent!, "Sparks", Side.Right.At(-32), Vector2.Zero).Thing.Add<Sparks>();
        sparks.m_count = 8;
        sparks.m_size = 30;
        sparks.m_speed = 340;
        sparks.m_seconds = 0.5f;
        return (coin, sparks);
    }

    private static Label Note(Label number)
    {
        // The name's room ends at 78 + 240 = 318, so the note begins 8 after it.
        var note = Ui.Label(number.Thing.Parent!, "", 32, Side.Left.At(326), new Vector2(110, 50), Texts.Golden, "Note");
        note.Fits = true;
        return note;
    }

    /// <summary>
    /// Looping is not set here: WayOn turns it on for the button, and the total's coin goes
    /// without.
    /// </summary>
    private static Tween Pulse(Thing what, float size, float seconds)
    {
        var pulse = what.Add<Tween>();
        pulse.m_tweentype = Tween.TweenType.Scale;
        pulse.m_tweenEffect = Tween.TweenEffect.PingPong;
        pulse.m_tweenDuration = seconds;
        (pulse.m_from, pulse.m_to) = (Vector3.One, new Vector3(size));
        return pulse;
    }

    // ---- the shark

    private static void Shark(Popup_ResultsScreen popup, Thing content)
    {
        // The panel is 12 larger than the sea in both directions, so a rim of 6 stays visible
        // around it.
        var window = Ui.Panel(content, frame, new Vector2(RightX, 211), windowSize + new Vector2(12), "Sea").Thing;
        var sea = Ui.Area(window, "Water", default, windowSize).Thing;
        sea.Add<Image>().Sprite = water;
        // The mask holds back the halo, which is much larger than the window.
        sea.Add<Mask>();
        Halo.Add(sea, new Vector2(0, 20), 1000, Colour.Hex("BFF6FF").WithAlpha(0.3f));
        // The order makes the layers: the gold of a record covers the sea, and the portrait made
        // afterwards stands before both.
        Best(popup, window);
        // The portrait hangs on the window and not on the masked sea, so it may reach beyond the
        // frame: 870 by 507 against 690 by 288.
        var picture = Ui.Area(window, "Portrait", portraitAt, portraitSize).Thing.Add<RawPicture>();
        (picture.Picture, picture.IsTouchable) = (portrait, false);
        // It also stands on the gold of a record, where red would drown.
        popup.m_end = Ui.Label(window, "", 38, Side.TopLeft.At(20, -12), new Vector2(300, 50), Texts.Plain, "End");
        (popup.m_end.Align, popup.m_end.Fits) = (Side.Left, true);
        // The offset is (84 - 288) / 2 = -102, so the line fills the lowest 84 of the window, from
        // -144 to -60.
        popup.m_superSharksArea = Ui.Area(window, "SuperSharks", new Vector2(0, (LineHeight - windowSize.Y) / 2), new Vector2(windowSize.X, LineHeight)).Thing;
        popup.m_superSharksArea.Add<MakesRoom>().Portrait = picture.Area;
        popup.m_sharkProgress = SharkProgressPanel.ForResults(content, new Vector2(RightX, -26), ColumnWidth + 12);
        var places = new SharkPositionLookup();
        // The distance grows with the full-grown length, so large and small kinds fill the picture
        // alike. Both entries of m_sharkPos share this one table.
        foreach (var shark in SharkTable.Load()) places.SetPosition(shark.sharkType, new Vector3(0, 0, FullLength(shark) * Away));
        popup.m_sharkProgress.m_sharkPos = [places, places];
    }

    /// <summary>Lengths of a full-grown shark between it and the camera.</summary>
    private const float Away = 1.1f;

    /// <summary>
    /// The look's length is brought to the largest size: length 3, at most 10 metres and a model of
    /// 5 metres give 3 * 10 / 5 = 6, and so a distance of 6.6. A model size of zero or less counts
    /// as 1.
    /// </summary>
    private static float FullLength(SharkStats.Stats shark) =>
        SharkLooks.Get(shark.sharkType.ToString()).Length * shark.sizeMetresMax / (shark.actualModelSizeMetres > 0 ? shark.actualModelSizeMetres : 1);

    /// <summary>The sea behind the shark turns golden, and a stamp comes down beside the score.</summary>
    private static void Best(Popup_ResultsScreen popup, Thing window)
    {
        // Sea of gold, sparks and stamp hang on this one Thing, so the popup shows or hides the
        // record with a single switch.
        var best = popup.m_newBestCore = Ui.Area(window, "Record", default, windowSize).Thing;
        // Glow and halo get a masked area of their own, because the stamp and its sparks must be
        // free to leave the window.
        var light = Ui.Area(best, "Light", default, windowSize).Thing;
        light.Add<Mask>();
        Ui.Image(light, golden, default, windowSize, "Glow").IsTouchable = false;
        Comes(Halo.Add(light, new Vector2(0, 20), 1000, Colour.Hex("FFF6C8").WithAlpha(0.8f)).Thing, 0.2f, 0.45f);
        // The place is counted from the middle of the right window: -372 - 372 + 240 = -504, which
        // is x = -132 in content, right of the score.
        var place = new Vector2(LeftX - RightX + 240, 131);
        var sparks = Ui.Area(best, "Sparks", place, Vector2.Zero).Thing.Add<Sparks>();
        (sparks.m_count, sparks.m_size, sparks.m_speed) = (22, 60, 1100);
        var stamp = Ui.Panel(best, Skin.Danger, place, new Vector2(256, 74), "Best").Thing;
        stamp.LocalAngles = new Vector3(0, 0, -5);
        Frames.Text(stamp, "FE_RESULTS_BEST", 46, new Vector2(0, 4), new Vector2(224, 62), Skin.Danger.Text);
        Comes(stamp, 2.6f, 0.16f, Tween.TweenEffect.Accelerate);
    }

    /// <summary>Comes from another size when it is first seen.</summary>
    private static void Comes(Thing what, float from, float seconds, Tween.TweenEffect effect = Tween.TweenEffect.Decelerate)
    {
        // The tween runs from the given size to 1, so from = 2.6 shrinks onto the spot and 0.2
        // swells up.
        var tween = what.Add<Tween>();
        (tween.m_tweentype, tween.m_tweenEffect, tween.m_tweenDuration) = (Tween.TweenType.Scale, effect, seconds);
        (tween.m_from, tween.m_to, tween.m_playOnAwake) = (new Vector3(from), Vector3.One, true);
    }

    /// <summary>The line of invaders stands at the foot of the picture, and the shark swims above it.</summary>
    private sealed class MakesRoom : Component
    {
        [Stored] public Area Portrait = null!;

        /// <summary>
        /// It sits on the line of invaders, so the portrait gives way when that line first runs.
        /// Windows without it keep the large picture.
        /// </summary>
        protected override void FirstFrame()
        {
            // The share is 1 - 84 / 288, about 0.71, which makes the portrait about 616 by 359.
            // Moving it up by 42 centres it in the space above the line, from -60 to 144.
            var share = 1 - LineHeight / windowSize.Y;
            (Portrait.Offset, Portrait.Size) = (new Vector2(0, LineHeight / 2), portraitSize * share);
        }
    }

    /// <summary>
    /// The gradient's middle lies 20 above the centre, where the halo in Shark stands too. The
    /// corners are rounded by 28, as in the golden picture, so that one covers the other exactly.
    /// </summary>
    private static readonly Sprite water = new("results sea", windowSize.X, windowSize.Y, static (canvas, r) =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateRadialGradient(new SKPoint(r.MidX, r.MidY - 20), r.Width * 0.66f,
            [new SKColor(158, 244, 255), new SKColor(38, 150, 226), new SKColor(14, 74, 156), new SKColor(10, 38, 96)], SKShaderTileMode.Clamp);
        canvas.DrawRoundRect(r, 28, 28, paint);
    });

    private static readonly Sprite golden = new("results gold", windowSize.X, windowSize.Y, static (canvas, r) =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateRadialGradient(new SKPoint(r.MidX, r.MidY - 20), r.Width * 0.62f,
            [new SKColor(255, 240, 170), new SKColor(255, 178, 44), new SKColor(214, 84, 20), new SKColor(120, 30, 60)], SKShaderTileMode.Clamp);
        canvas.DrawRoundRect(r, 28, 28, paint);
    });

    /// <summary>A quiet place far from the sea, with a camera of its own.</summary>
    [Template("UIPrefabs/Nested/Nested_results_shark_container")]
    private static void Container(Thing root)
    {
        root.LocalPosition = new Vector3(0, 2000, 0);
        var eye = new Thing("Eye", root).Add<Camera>();
        eye.Target = portrait;
        eye.Clearing = Clearing.Colour;
        // The background is transparent, so the sea or the gold of the window shows around the
        // shark.
        eye.Background = Colour.Clear;
        eye.FieldOfView = 35.4f;
        eye.Far = 120;
        eye.IsByDaylight = true;
        // The camera's Thing is moved by this component, and the shark is looked for below
        // Container. Both share root as parent, which RoomForAll uses as its origin.
        var room = eye.Thing.Add<RoomForAll>();
        (room.Eye, room.Stage) = (eye, new Thing("Container", root));
    }

    /// <summary>
    /// A shark fills the picture. A young one is seen from nearer, so that it fills its window from the first run on and still grows.
    /// Where fin, hat or chin would leave the picture, the camera looks there or stands back; a snout and what it wears end before the frame.
    /// </summary>
    private sealed class RoomForAll : Component
    {
        /// <summary>In halves of the picture's height: a hat may stand out of the window, but no chin hangs out of it, even with the mouth open.</summary>
        private const float HatEnds = 0.93f, ChinEnds = -0.5f;

        /// <summary>As a part of the way from tail to snout.</summary>
        private const float HeadBegins = 0.75f;

        private const float StepsASecond = 4;

        /// <summary>How much of the way to the frame a snout may take: it moves while it swims.</summary>
        private const float Edge = 0.95f;

        /// <summary>In halves of the picture's height: fins may stand out of the window, but a snout ends before its frame.</summary>
        private static readonly float Ahead = (windowSize.X / 2 - portraitAt.X) / (portraitSize.Y / 2);

        /// <summary>In halves of the picture's height: a baby, and the line of all of them.</summary>
        private const float BabyLength = 0.72f, LineBegins = -1.18f, LineLength = 2.4f, LineHigh = -0.36f;

        /// <summary>As a part of the shark's own way from the camera.</summary>
        private const float BabiesAway = 0.6f;

        [Stored] public Camera Eye = null!;
        [Stored] public Thing Stage = null!;

        /// <summary>
        /// These starting values lose against a real one in MathF.Max and MathF.Min, so without a
        /// hat the body alone decides. They are not reset and only widen, which keeps the camera
        /// from bobbing with a moving hat.
        /// </summary>
        private float highest, nearest = float.MaxValue;
        /// <summary>
        /// The x is so low that a shark without hat or mask gets no shift from it.
        /// </summary>
        private Vector3 foremost = new(float.MinValue, 0, 0);
        /// <summary>
        /// Null means that no distance has been taken yet, so the first one applies at once and
        /// later ones glide.
        /// </summary>
        private float? step;
        private Mesh? measured;

        /// <summary>The body's highest and its foremost corner, and the lowest of its head.</summary>
        private Vector3 crest, tip, chin;

        /// <summary>
        /// The steps build on each other. StepBack sets the distance and puts the camera back in
        /// the middle, LookUp corrects height and distance from there, then the camera moves
        /// sideways for the snout, and Gather needs its final place. Running after the frame lets
        /// them see the finished pose. Without a shark or its mesh nothing is moved.
        /// </summary>
        protected override void AfterFrame()
        {
            if (Stage.GetBelow<Menu_Shark>() is not { m_renderer: SkinnedView { Mesh: { } mesh } body } shark) return;
            if (measured != mesh) Measure(mesh, body.Thing.ToWorld);
            StepBack(shark);
            FindClothes();
            var (root, high) = (Thing.Parent!.Position, body.Thing.PointToWorld(crest));
            LookUp(MathF.Max(highest, high.Y - root.Y), MathF.Min(nearest, high.Z - root.Z), body.Thing.PointToWorld(chin).Y - root.Y);
            // This is how far ahead one may see at a distance of 1: 0.319 * 0.95 * 1.432, about
            // 0.434.
            var seen = MathF.Tan(Eye.FieldOfView * MathF.PI / 360) * Edge * Ahead;
            // A positive result is the way by which a point sticks out. At a distance of 10 the
            // limit is 4.34, so a snout at 5 gives 0.66, and the camera moves by that much.
            float Beyond(Vector3 point) => point.X - Thing.Position.X - (point.Z - Thing.Position.Z) * seen;
            Thing.LocalPosition += new Vector3(MathF.Max(0, MathF.Max(Beyond(body.Thing.PointToWorld(tip)), Beyond(root + foremost))), 0, 0);
            Gather(shark);
        }

        /// <summary>Beside the shark there is no room for its babies: they line up before it, along the foot of its window.</summary>
        private void Gather(Menu_Shark shark)
        {
            var babies = Stage.GetAllBelow<Accessory>().FindAll(static worn =>
                worn.m_attachType is Accessory.AttachType.primaryBaby or Accessory.AttachType.secondaryBaby
                && worn.Thing.GetBelow<SkinnedView>()?.Mesh != null);
            var away = (shark.Thing.Position - Thing.Position).Z * BabiesAway;
            var half = MathF.Tan(Eye.FieldOfView * MathF.PI / 360) * away;
            // Up to three babies get the full 0.72. With four the line allows 2.4 / 4 = 0.6. With
            // none the division gives infinity, which is harmless since the loop does not run.
            var length = MathF.Min(BabyLength, LineLength / babies.Count);
            for (var i = 0; i < babies.Count; i++)
            {
                var (baby, body) = (babies[i].Thing, babies[i].Thing.GetBelow<SkinnedView>()!);
                // One of the two kinds would turn with the shark.
                if (babies[i].GetTransformData(shark.m_sharkType) is { } sits) baby.Rotation = Maths.FromAngles(sits.m_rot);
                var (tail, nose) = (Vector3.UnitX * body.Mesh!.Low.X, Vector3.UnitX * body.Mesh.High.X);
                // The wanted length is divided by the present one in the world, so once it fits
                // the factor is 1 and the size stays. The turn above must come first, and the move
                // below needs the new size for its centre.
                baby.LocalScale *= length * half / Vector3.Distance(body.Thing.PointToWorld(tail), body.Thing.PointToWorld(nose));
                // The first baby of full length stands at -1.18 + 0.36 = -0.82 halves. The
                // difference to the present centre is added, which works wherever the baby's own
                // origin lies.
                baby.Position += Thing.Position + new Vector3((LineBegins + (i + 0.5f) * length) * half, LineHigh * half, away) - body.Bounds.Centre;
            }
        }

        /// <summary>
        /// The pose decides which corner is highest, foremost or lowest, but the corners are kept
        /// in the mesh's own space. AfterFrame can then follow them through the swimming without
        /// searching the mesh again until it changes.
        /// </summary>
        private void Measure(Mesh mesh, Matrix4x4 pose)
        {
            var head = mesh.Points.Where(point => point.X > Maths.Lerp(mesh.Low.X, mesh.High.X, HeadBegins));
            (crest, tip) = (mesh.Points.MaxBy(point => Vector3.Transform(point, pose).Y), mesh.Points.MaxBy(point => Vector3.Transform(point, pose).X));
            (chin, measured) = (head.MinBy(point => Vector3.Transform(point, pose).Y), mesh);
        }

        private void StepBack(Menu_Shark shark)
        {
            // A full-grown shark gives 0, no step towards it. At a quarter of its size the root is
            // 0.5, so the camera goes half the way: 5 of 10.
            var near = shark.Thing.LocalPosition.Z * (1 - MathF.Sqrt(Grown(shark)));
            step = step is { } now ? Maths.Lerp(now, near, StepsASecond * Clock.RealDelta) : near;
            Thing.LocalPosition = new Vector3(0, 0, step.Value);
        }

        private void FindClothes()
        {
            var root = Thing.Parent!.Position;
            foreach (var worn in Stage.GetAllBelow<Accessory>())
            {
                if (worn.m_attachType is not (Accessory.AttachType.hat or Accessory.AttachType.face)) continue;
                foreach (var part in worn.Thing.GetAllBelow<MeshView>())
                {
                    // Heights and distances are taken relative to root, the origin that LookUp
                    // uses as well.
                    var (high, away) = (part.Bounds.High - root, part.Bounds.Centre.Z - root.Z);
                    if (high.X > foremost.X) foremost = new Vector3(high.X, 0, away);
                    // Things on the face count towards the front alone, while a hat also decides
                    // how high the camera must look.
                    if (worn.m_attachType == Accessory.AttachType.hat) (highest, nearest) = (MathF.Max(highest, high.Y), MathF.Min(nearest, away));
                }
            }
        }

        /// <summary>No farther back and no higher or lower than fin, hat and chin need.</summary>
        private void LookUp(float top, float front, float lowest)
        {
            var seen = MathF.Tan(Eye.FieldOfView * MathF.PI / 360);
            // The distance is the larger of two: the one StepBack chose, and the one at which the
            // span from lowest to top fits into 0.93 + 0.5 = 1.43 halves. A span of 3 needs 3 /
            // 1.43 / 0.319, about 6.6.
            var away = MathF.Max(front - Thing.LocalPosition.Z, (top - lowest) / (HatEnds - ChinEnds) / seen);
            var half = away * seen;
            // The camera stays level while both ends fit. It sinks for a low chin and rises for a
            // high top, and the top wins if the two disagree.
            Thing.LocalPosition = new Vector3(0, MathF.Max(top - HatEnds * half, MathF.Min(0, lowest - ChinEnds * half)), front - away);
        }

        /// <summary>
        /// Scale times model size over largest size: 0.5 * 4 / 8 is 0.25. Without a model or a
        /// usable size the shark counts as full-grown, so the camera keeps its distance.
        /// </summary>
        private static float Grown(Menu_Shark shark) =>
            shark.m_model.OrNone() is { } model && Deza._Instance._SharkStats.GetStats(shark.m_sharkType) is { actualModelSizeMetres: > 0 } stats
                ? Maths.Clamp01(model.LocalScale.X * stats.actualModelSizeMetres / stats.sizeMetresMax) : 1;
    }

    /// <summary>Makes the model, and shows nothing itself.</summary>
    [Template("UIPrefabs/Nested/PF_SharksCarousel")]
    private static void Carousel(Thing root)
    {
        // It stands at the height of the shark's stage but 200 away from it, beyond the 120 that
        // the camera there can see.
        root.LocalPosition = new Vector3(0, 2000, -200);
        root.Add<SharksCarouselManager>();
    }

    // ---- invaders, and the way on

    private static void Invaders(Popup_ResultsScreen popup, Thing content)
    {
        // Shark must have run before, or there is no area yet.
        var area = popup.m_superSharksArea!;
        Ui.Image(area, null, default, windowSize with { Y = LineHeight }, "Plate").Colour = Colour.Hex("06224ACC");
        Ui.Image(area, Icons.Fin, Side.Left.At(10), new Vector2(64), "IcShark");
        popup.m_superSharksKilled = Ui.Label(area, "0", 46, Side.Left.At(78), new Vector2(70, 60), name: "Kills");
        popup.m_superSharksView = new ResultsSuperSharksView[3];
        for (var i = 0; i < 3; i++)
        {
            // The three entries begin at 160, 336 and 512, and the last ends at 682 of 690.
            var entry = Ui.Area(area, "Invader", Side.Left.At(160 + i * 176), new Vector2(170, 76)).Thing;
            var view = popup.m_superSharksView[i] = entry.Add<ResultsSuperSharksView>();
            view.m_avatarSprite = Ui.Image(entry, null, Side.Left.At(), new Vector2(66), "Avatar");
            view.m_name = Ui.Label(entry, "", 26, Side.TopRight.At(), new Vector2(100, 36), name: "Name");
            view.m_kills = Ui.Label(entry, "", 32, Side.BottomRight.At(), new Vector2(100, 40), Texts.Golden, "Kills");
            view.m_name.Fits = true;
        }
        popup.m_superSharksMultiKills = new Thing[9];
        for (var i = 0; i < 9; i++)
        {
            // The nine texts lie on the same spot and are all still on here, so the popup must
            // choose which one shows. Index 0 holds the text of streak 1.
            var streak = Frames.Text(area, "TID_PVP_STREAK_" + (i + 1), 42, Side.Left.At(20, 72), new Vector2(230, 60), Texts.Golden, "MultiKill");
            streak.Align = Side.Left;
            popup.m_superSharksMultiKills[i] = streak.Thing;
        }
    }

    private static void WayOn(Popup_ResultsScreen popup, Thing content)
    {
        popup.m_nextGoal = Ui.Label(content, "", 34, new Vector2(RightX, -159), new Vector2(ColumnWidth, 88), Texts.Plain, "Goal");
        (popup.m_nextGoal.Fits, popup.m_nextGoal.LeastSize) = (true, 24);
        popup.m_nextButton = Frames.Button(content, Icons.Play, "FE_RESULTS_NEXT", Skin.Go, new Vector2(RightX, -286), new Vector2(430, 108),
            popup.OnButtonClicked_Close, "BtnNext");
        popup.m_nextTween = Pulse(popup.m_nextButton.Thing, 1.05f, 1.1f);
        // Pulse leaves looping off, and this button should keep beating for as long as the window
        // waits.
        popup.m_nextTween.m_loop = true;
        popup.m_leaderboardButton = Ui.IconButton(content, Icons.Crown, Skin.Back, new Vector2(RightX + 304, -286), 92,
            popup.OnButton_Leaderboard, "BtnLeaderboard");
        // Skip text and video button lie at the same height as parts of the way on and are handed
        // over as Things, so the popup can switch them separately.
        popup.m_empty = Frames.Text(content, "FE_RESULTS_SKIP", 34, new Vector2(RightX, -246), new Vector2(ColumnWidth, 50), Texts.Small, "Skip").Thing;
        popup.m_adButton = Ui.IconButton(content, Icons.Play, Skin.Buy, new Vector2(RightX - 290, -246), 108, popup.OnButton_PlayAd, "BtnVideo").Thing;
        popup.m_textAdDescription = Frames.Text(content, "IG_SAVEME_VIDEO", 28, new Vector2(RightX - 290, -320), new Vector2(200, 40),
            Texts.Small, "VideoText").Thing;
    }
}
