/*
 * Builds the strip with its two groups, the frame that marks the chosen shark and the discount
 * badge, and registers the templates of the slots. Build only wires these into
 * UIMenu_Main_SharkNavigator, which receives the anchors and the slot templates. Inside a slot,
 * two small components look at the icon, its light and the lock after each frame and bring face,
 * rim and shadow into line, so other code has to change only those. The frame serves as a button,
 * as a handle for dragging and as the one place the keys can select.
 */
namespace SharkTide.Content.menu;

/// <summary>The strip of all sharks along the lower edge.</summary>
internal static class SharkStrip
{
    private const float Slot = 62, Whole = 56, Gap = 6, BetweenGroups = 34, Height = 96, FromBelow = 22;
    /// <summary>
    /// These counts only set widths. If a group is to hold another number of slots, they must
    /// change too, or its row no longer fits.
    /// </summary>
    private const int Basic = 16, Lab = 8;
    private const string Blue = "UIPrefabs/Nested/Nested_shark_slot_blue", Toxic = "UIPrefabs/Nested/Nested_shark_slot_toxic";

    private static readonly Skin sea = new()
    {
        Top = Colour.Hex("246AA8"), Bottom = Colour.Hex("184C86"), RimWidth = 0, Radius = 16, Shadow = 0,
    };
    private static readonly Skin toxic = new()
    {
        Top = Colour.Hex("2A7E68"), Bottom = Colour.Hex("1B5A54"), RimWidth = 0, Radius = 16, Shadow = 0,
    };
    private static readonly Skin tray = new() { Top = Colour.Hex("0C3560"), Bottom = Colour.Hex("082446"), RimWidth = 0, Radius = 30, Shadow = 0 };
    private static readonly Skin frame = new()
    {
        Top = Colour.Hex("FFE08A"), Bottom = Colour.Hex("FF9A2E"), RimWidth = 6, Radius = 26, Shadow = 0.6f, Gloss = 0.3f,
        Lip = Colour.Hex("C04A06"), LipHeight = 5,
    };

    /// <summary>
    /// One gap fewer than slots: 16 take 16 * 62 + 15 * 6 = 1082, and 8 take 538.
    /// </summary>
    private static float WidthOf(int slots) => slots * Slot + (slots - 1) * Gap;

    /// <summary>Keys can select the frame; enter there says that the right shark is found.</summary>
    public static (UIMenu_Main_SharkNavigator, Button Frame) Build(Thing menuPart, Action choose)
    {
        var (basic, lab) = (WidthOf(Basic), WidthOf(Lab));
        var strip = Ui.Panel(menuPart, tray, Side.Bottom.At(0, FromBelow),
            new Vector2(basic + lab + BetweenGroups + 44, Height), "SharkNavigator");
        strip.Alpha = 0.88f;
        var navigator = strip.Thing.Add<UIMenu_Main_SharkNavigator>();
        // Each group is moved aside by half of what the other one and the space between them take.
        // Blue lands at -286 and reaches from -827 to 255, toxic at 558 from 289 to 827: 34 lie
        // between them, and 22 remain at either end of the strip.
        navigator.m_blueAnchor = Group(strip.Thing, "Blue", -(lab + BetweenGroups) / 2, basic);
        navigator.m_toxicAnchor = Group(strip.Thing, "Toxic", (basic + BetweenGroups) / 2, lab);
        navigator.m_bluePrefab = Templates.Get(Blue);
        navigator.m_toxicPrefab = Templates.Get(Toxic);
        navigator.m_baseTweenDuration = 0.4f;
        (navigator.m_blurredShark, navigator.m_evolvedColor) = (Icons.Bubble, Colour.Hex("FF8CFF"));
        var button = AddSelector(navigator, choose);
        AddDiscount(navigator);
        return (navigator, button);
    }

    private static Thing Group(Thing strip, string name, float x, float width)
    {
        var group = Ui.Area(strip, name, new Vector2(x, 0), new Vector2(width, Slot)).Thing;
        // Aligned left, so a group that is not full leaves its empty room at the right.
        Ui.Arrange<Row>(group, Gap).Align = Side.Left;
        return group;
    }

    private static Button AddSelector(UIMenu_Main_SharkNavigator navigator, Action choose)
    {
        var selector = Ui.Panel(navigator.Thing, frame, default, new Vector2(100), "Selector");
        navigator.m_selector = selector.Area;
        navigator.m_selectorTween = selector.Thing.Add<Tween>();
        navigator.m_selectorIcon = Ui.Image(selector.Thing, null, new Vector2(0, 3), new Vector2(82), "Icon");
        // Otherwise the icon, which covers most of the frame, would take the presses and drags
        // meant for it.
        navigator.m_selectorIcon.IsTouchable = false;
        var button = selector.Thing.Add<Button>();
        button.Clicked += choose;
        var finger = selector.Thing.Add<PointerEvents>();
        finger.DragBegan += navigator.OnStartDrag;
        finger.DragEnded += navigator.OnEndDrag;
        AddKeyHints(selector.Thing);
        return button;
    }

    /// <summary>A golden halo is lost on a golden frame: while the keys are here, arrows tell what left and right will do.</summary>
    private static void AddKeyHints(Thing selector)
    {
        var hints = KeyHint(selector, selector, 128);
        Ui.Image(hints, Icons.Left, new Vector2(-26, 4), new Vector2(40)).IsTouchable = false;
        Ui.Image(hints, Icons.Right, new Vector2(26, 4), new Vector2(40)).IsTouchable = false;
    }

    /// <summary>Left and right are taken, so the settings beside the strip tell that down leads to them.</summary>
    public static void HintDown(Thing selector, Thing settings) =>
        Ui.Image(KeyHint(selector, settings, 66), Icons.Down, new Vector2(0, 4), new Vector2(40)).IsTouchable = false;

    /// <summary>A sign above a button, seen while the frame is selected.</summary>
    private static Thing KeyHint(Thing selector, Thing button, float width)
    {
        var hint = Ui.Panel(button, Skin.Danger, new Vector2(0, 82), new Vector2(width, 58), "KeyHints");
        (hint.IsTouchable, hint.Thing.On) = (false, false);
        // The watcher sits on the selector and not on the hint, because it switches the hint
        // itself off and on. Each call adds another one, so a selector can serve several hints.
        selector.Add<KeyHints>().Hints = hint.Thing;
        return hint.Thing;
    }

    private sealed class KeyHints : Component
    {
        [Stored] public Thing Hints = null!;

        /// <summary>
        /// Both must hold: the player uses the keys, and the selection rests on the very thing that
        /// carries this component.
        /// </summary>
        protected override void AfterFrame() => Hints.On = Interface.IsByKeys && Interface.Selected == Thing;
    }

    private static void AddDiscount(UIMenu_Main_SharkNavigator navigator)
    {
        var badge = navigator.m_sharkDiscountView = Ui.Panel(navigator.Thing, Skin.Danger.Round, default, new Vector2(76), "Discount").Thing;
        navigator.m_sharkDiscountImage = Ui.Image(badge, null, new Vector2(0, 3), new Vector2(62), "Shark");
        Ui.Label(badge, "%", 34, new Vector2(26, 28), new Vector2(44), Texts.Golden);
        foreach (var image in badge.GetAllBelow<Image>(withInactive: true)) image.IsTouchable = false;
        // Hidden from the start, without a shark's picture; the navigator holds both the badge and
        // its image.
        badge.On = false;
    }

    /// <summary>
    /// A shark that can evolve is lit white. Its face is drawn over that, and copies of the white shape stand out evenly around it:
    /// a larger one would be a torn rim, wide at the fins and missing at the belly.
    /// </summary>
    private sealed class Marked : Component
    {
        private const int Copies = 12;
        private const float Rim = 2.6f;

        [Stored] public Image Icon = null!, Face = null!;
        [Stored] public UIColorFX Light = null!;

        /// <summary>
        /// Stays empty until the shark is marked for the first time, so slots that never light up
        /// do without the twelve extra images.
        /// </summary>
        private Image[] rim = [];

        protected override void AfterFrame()
        {
            var isMarked = Icon.On && Light.brightness > 0;
            if (isMarked && rim.Length == 0) AddRim();
            // Sizes and switches are touched only when the state changes. Face starts switched
            // off, which matches a shark that is not marked.
            if (Face.On != isMarked)
            {
                Face.On = isMarked;
                // The icon shrinks from 56 to the face's 50, which makes room for the rim: with
                // 2.6 on either side the whole is 55.2 wide, still within the usual size.
                Icon.Area.Size = isMarked ? Face.Area.Size : new Vector2(Whole);
                foreach (var copy in rim) copy.On = isMarked;
            }
            // The face's sprite tells whether the icon has changed since the last look, so face
            // and rim must be updated together. A rim made in between already took the icon's
            // sprite.
            if (Face.Sprite == Icon.Sprite) return;
            Face.Sprite = Icon.Sprite;
            foreach (var copy in rim) copy.Sprite = Icon.Sprite;
        }

        private void AddRim()
        {
            rim = new Image[Copies];
            for (var i = 0; i < Copies; i++)
            {
                // SinCos returns the sine first, hence y before x. The copies stand 30 degrees
                // apart: the first at (2.6, 0), the fourth at (0, 2.6).
                var (y, x) = MathF.SinCos(MathF.Tau * i / Copies);
                rim[i] = Ui.Image(Icon.Thing, Icon.Sprite, new Vector2(x, y) * Rim, Face.Area.Size, "Rim");
                // Must be set here, since BuildSlot's pass over the images is long done when the
                // rim is made.
                rim[i].IsTouchable = false;
            }
        }
    }

    /// <summary>Of a locked shark only the shape is seen.</summary>
    private sealed class Shaded : Component
    {
        [Stored] public Image Icon = null!, Shadow = null!, Lock = null!;

        protected override void AfterFrame()
        {
            // Needs both, the lock on and the icon off; as soon as the icon shows, the shadow
            // gives way even if the lock is still there.
            Shadow.On = Lock.On && !Icon.On;
            if (Shadow.Sprite != Icon.Sprite) Shadow.Sprite = Icon.Sprite;
        }
    }

    [Template(Blue)] private static void BlueSlot(Thing root) => BuildSlot(root, sea);
    [Template(Toxic)] private static void ToxicSlot(Thing root) => BuildSlot(root, toxic);

    private static void BuildSlot(Thing root, Skin skin)
    {
        root.Add<Area>().Size = new Vector2(Slot);
        var button = root.Add<Button>();
        // Keys pass the slots by; they work through the frame instead.
        button.Navigation = Navigation.None;
        // The name matters: the last line of this method finds the background by it.
        Ui.Panel(root, skin, default, new Vector2(Slot), "Image");
        var icon = Ui.Image(root, null, default, new Vector2(Whole), "IcDone");
        var marked = root.Add<Marked>();
        (marked.Icon, marked.Light) = (icon, icon.Thing.Add<UIColorFX>());
        // Made after the icon and beside it, so that it is drawn over the icon and its rim. Its
        // size is also the one a marked icon takes on.
        marked.Face = Ui.Image(root, null, default, new Vector2(Whole - 6), "Face");
        marked.Face.On = false;
        // A newcomer has two dozen of these before him: shapes in the dark make curious, the lock is only a small mark on them.
        var shadow = Ui.Image(root, null, default, new Vector2(Whole), "Shadow");
        shadow.Colour = Colour.Hex("041A36").WithAlpha(0.8f);
        var padlock = Ui.Image(root, Icons.Lock, new Vector2(18, -18), new Vector2(22), "IcLock");
        (padlock.Effect, padlock.Alpha) = (ColourEffect.Grey, 0.7f);
        var shaded = root.Add<Shaded>();
        (shaded.Icon, shaded.Shadow, shaded.Lock) = (icon, shadow, padlock);
        var glow = Ui.Image(root, Icons.Star, default, new Vector2(80), "Glow");
        glow.IsAdditive = true;
        // Only the background takes presses, so icon, lock and star do not get in the button's
        // way. This has to stay last, as it reaches only images that exist by now.
        foreach (var image in root.GetAllBelow<Image>(withInactive: true)) image.IsTouchable = image.Thing.Name == "Image";
    }
}
