/*
 * Builds a test scene with two panels on the left of the canvas, one with animated stars and one
 * with a colour picker, and with a coloured shark and a thrower on the right. Build makes the
 * camera and both panels, then AddOrnaments and AddPicker fill them. The templates behind Rocket
 * and Crate are only filled in when Thrower asks Templates for them, and both get their flight
 * from the static Throw. Painter waits for its first frame to join the picker to the shark's skin.
 */
using SharkTide.Content.bodies;

namespace SharkTide.Shows;

/// <summary>Small components that wait for a use: ornaments of a screen, the free colour picker, and things that are thrown.</summary>
public static class ToolShow
{
    private const string Rocket = "shows/ThrownRocket", Crate = "shows/ThrownCrate";

    [Scene("ToolShow")]
    public static void Build()
    {
        var eye = new Thing("Camera", null, new Vector3(0, -8, -19)) { Tag = "MainCamera" };
        eye.Add<Camera>();
        var canvas = Ui.Canvas("Show");
        // Both panels span x from -910 to -50 on the canvas, so they leave the right half free for
        // the shark at x 5.5 and the thrower at x 1.
        AddOrnaments(Ui.Panel(canvas, Skin.Panel, new Vector2(-480, 260), new Vector2(860, 440), "Ornaments").Thing);
        AddPicker(Ui.Panel(canvas, Skin.Panel, new Vector2(-480, -260), new Vector2(860, 440), "Picker").Thing);
        new Thing("Thrower", null, new Vector3(1, -8, 0)).Add<Thrower>();
    }

    private static void AddOrnaments(Thing panel)
    {
        // The picture lies at the centre of an area of its own, so its local position starts at
        // zero and a component can move or turn it without dragging the label, which hangs 70
        // units lower on the panel.
        Thing Star(string name, float x, float y)
        {
            Ui.Label(panel, name, 28, new Vector2(x, y - 70), new Vector2(260, 40));
            return Ui.Image(Ui.Area(panel, name, new Vector2(x, y), new Vector2(90)).Thing, Icons.Star, default, new Vector2(90)).Thing;
        }
        Star(nameof(AlphaPingPong), -280, 120).Add<AlphaPingPong>().m_totalDuration = 1;
        Star(nameof(FadeTween), 0, 120).Add<FadeTween>().m_duration = 1;
        Star(nameof(TweenRotation), 280, 120).Add<TweenRotation>().m_rotationSpeed = -4;
        // The curve rises to 30 at the half and is back at 0 at the end, so a new round starts
        // where the last one stopped.
        Star(nameof(TweenTricks), -140, -80).Add<TweenTricks>().m_localYPositionCurve = Curve.Straight((0, 0), (0.5f, 30), (1, 0));
        var ring = new Thing("Ring", Star(nameof(CircularLayout), 140, -70)) { LocalPosition = default };
        // The coins already hang below the ring when the layout is added to it.
        for (var i = 0; i < 5; i++) Ui.Image(ring, Icons.Coin, default, new Vector2(36));
        var layout = ring.Add<CircularLayout>();
        (layout.radius, layout.angleRange) = (70, new ZELK.Range(-90, 90));
    }

    private static void AddPicker(Thing panel)
    {
        var picker = panel.Add<ColorPicker>();
        picker.m_selector = Ui.Panel(panel, Skin.Well, new Vector2(-160, 130), new Vector2(130), "Selector").Area;
        Image Swatch(float x) => Ui.Image(panel, null, new Vector2(x, 130), new Vector2(100));
        // The number behind the bar type sets the height: 0 gives 10, 1 gives -70 and 2 gives
        // -150. The callback passes on the same type, so one handler of the picker serves all
        // three sliders.
        Slider Bar(ColorPicker.BarType bar) =>
            Ui.Slider(panel, 0, 1, 0, new Vector2(0, 10 - 80 * (int)bar), 640, value => picker.OnValueChanged(bar, value));
        (picker.m_colorPart1, picker.m_colorPart2, picker.m_colorPart3) = (Swatch(-160), Swatch(0), Swatch(160));
        (picker.m_hueSlider, picker.m_saturationSlider, picker.m_brightnessSlider) =
            (Bar(ColorPicker.BarType.Hue), Bar(ColorPicker.BarType.Saturation), Bar(ColorPicker.BarType.Brightness));
        var model = new Thing("Shark", null, new Vector3(5.5f, -11, 0)) { LocalScale = new Vector3(4) };
        var skin = Bodies.Shark(model, Content.bodies.sharks.SharkLooks.Get("reef")).GetBelow<SkinnedView>(withInactive: true)!;
        // The keyword and the three mask colours go onto a copy, so that other sharks with the
        // same material keep their look.
        skin.Material = skin.Material!.OwnCopy().Keyword("COLOUR_MASK").Set("_ColorR", Colour.Hex("FF8A1F"))
            .Set("_ColorG", Colour.White).Set("_ColorB", Colour.Hex("E8322E"));
        (model.Add<Painter>().Picker, model.Get<Painter>()!.Skin) = (picker, skin);
    }

    [Template(Rocket)]
    private static void ThrownRocket(Thing root)
    {
        // Throw adds the Body that the throttle is given below, so it has to run first.
        Throw(Bodies.Prop(root, "torpedo")).Add<FaceDirectionOfTravel>().m_spinSpeed = 180;
        var bubbles = ParticleView.AddTo(new Thing("Bubbles", root), "bubbleStream")!;
        var throttle = bubbles.Add<ParticleSystemEmissionRateController>();
        (bubbles.PlaysAtOnce, throttle.emissionRigidbody, throttle.emissionPerMeterPerSecond) = (true, root.Get<Body>(), 3);
    }

    [Template(Crate)]
    private static void ThrownCrate(Thing root)
    {
        Throw(Bodies.Prop(root, "crate")).Add<SetRandomAngularVelocity>().PowerMax = 6;
        // Bodies.Skin is shared through a static member; tinting it without a copy would tint
        // whatever else uses it.
        root.Get<MeshView>()!.Material = Bodies.Skin.OwnCopy().Keyword("TINT_ON").Set("_TintIntensity", 0.6f);
        root.Add<ZELKTweenColor>().m_to = Colour.Hex("E8322E");
    }

    /// <summary>
    /// Gives a prop weight and a random start to the right and upwards, 3 to 6 along x and 7 to 9
    /// along y. Z stays 0, so the flight keeps to the plane of the scene. Returns the thing it was
    /// given, so that callers can chain on.
    /// </summary>
    private static Thing Throw(Thing root)
    {
        root.Add<Body>().OwnGravity = true;
        var start = root.Add<SetRandomVelocity>();
        (start.MinVelocity, start.MaxVelocity) = (new Vector3(3, 7, 0), new Vector3(6, 9, 0));
        return root;
    }

    /// <summary>The picker must be awake before it is given something to colour.</summary>
    private sealed class Painter : Component
    {
        /// <summary>
        /// Both fields are null until AddPicker fills them straight after Add, so nothing that runs
        /// during Add may read them.
        /// </summary>
        public ColorPicker Picker = null!;
        public View Skin = null!;

        protected override void FirstFrame() => Picker.SetMaterialToChange(Skin);
    }

    private sealed class Thrower : Component
    {
        protected override void FirstFrame() => StartRoutine(Throw());

        /// <summary>
        /// Runs as long as the scene does. Even rounds throw a rocket and odd ones a crate, so each
        /// kind comes every 1.2 seconds, and the AutoDeleter put on each throw keeps them from
        /// piling up.
        /// </summary>
        private IEnumerator Throw()
        {
            for (var i = 0; ; i++)
            {
                Templates.Make(i % 2 == 0 ? Rocket : Crate, Thing.Position)!.Add<AutoDeleter>().Initialize(new AutoDeleter.SharedData(1.8f, 0.3f));
                yield return Wait.Seconds(0.6f);
            }
        }
    }
}
