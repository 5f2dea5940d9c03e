/*
 * Builds the layer of messages: ScreenMessage gets its colours, letterings and text presets, and a
 * banner for the gold rush is added. Some presets are labels built in the layer itself, others are
 * templates fetched by path, but both kinds end in the same inner Preset method. GivesWay lowers
 * the banner frame by frame while something else takes its place. The last two templates make the
 * visualisers that Hud.Build hands to UIHudManager.
 */
using Style = SharkTide.Engine.TextStyle;

namespace SharkTide.Content.frontend.hud;

/// <summary>The texts over the sea: how each kind moves, and the letterings that callers choose from.</summary>
internal static partial class Hud
{
    private const float SecondsOfBlinking = 1;

    /// <summary>
    /// Shared by the presets of the layer and by the BigText template, so a change here reaches
    /// both.
    /// </summary>
    private static readonly Vector2 lineSize = new(1120, 110);

    /// <summary>
    /// One dark colour serves both the outline and the underlay, while the fill runs from white to
    /// the foot colour.
    /// </summary>
    private static Style Lettering(string name, string foot, string line, float width = 0.1f) => new()
    {
        Name = name, Gradient = (Colour.White, Colour.Hex(foot)), Outline = Colour.Hex(line), Underlay = Colour.Hex(line), OutlineWidth = width,
        UnderlayOffset = new Vector2(0, -0.08f),
    };

    private static void Texts(Thing root)
    {
        var layer = Whole(root, "Messages");
        var messages = layer.Add<ScreenMessage>();
        messages.m_dangerColor = Colour.Hex("FFC8B4");
        messages.m_missionColor = Colour.Hex("FFF08C");
        messages.m_waterColor = Colour.Hex("D2FAFF");
        messages.m_multiplierColor = Colour.White;
        messages.m_maxLevelColor = Colour.Hex("FFE060");
        messages.m_explodeColor = Colour.Hex("FFC48C");
        messages.m_ghoulRuchColor = Colour.Hex("D8FFB8");
        messages.m_startPointsColor = Colour.Hex("FFFFFF");
        messages.m_endPointsColor = Colour.Hex("FFEC60");
        messages.m_defaultMaterial = Lettering("Default", "CDEEFF", "08305C");
        messages.m_pointsMaterial = Lettering("Points", "FFEFC0", "421A04");
        messages.m_dangerMaterial = Lettering("Danger", "FF7868", "520606");
        messages.m_missionMaterial = Lettering("Mission", "FFD080", "481A02");
        messages.m_waterMaterial = Lettering("Water", "A8ECFF", "04284A");
        messages.m_multiplierMaterial = Lettering("Multiplier", "FFC428", "481A02");
        messages.m_explodeMaterial = Lettering("Explosion", "FFB488", "4C0E02");
        messages.m_ghoulRushMaterial = Lettering("GhoulRush", "B0FFC0", "06301C");

        // Beside the clock: the shark swims above, and so do boats and swimmers.
        (messages.m_firstLine, messages.m_lineHeight) = (-370, 58);
        // The life span and the start of the fade are both set here and have to be changed
        // together: 1.7 of 2 leaves 0.3 for fading. The blinking presets and the invader's name
        // leave the start of the fade at 0.
        messages.m_presetInfo = Preset(layer, "Info", 44, 2, 1.7f, punch: 0.25f);
        messages.m_presetInfoBlink = Preset(layer, "InfoBlink", 44, 3, blink: 0.2f);
        messages.m_presetInfoMiddle = Preset(layer, "InfoMiddle", 46, 2, 1.7f, punch: 0.35f);
        messages.m_presetBigInfoBlink = Preset(layer, "BigInfoBlink", 50, 3, blink: 0.25f, punch: 0.2f);
        messages.m_presetMultiplier = Preset(layer, "Multiplier", 60, 1.2f, 0.8f, new Vector2(350, 490), 1.25f, punch: 0.8f);
        // Preset gives each label the full lineSize. Around x = 350 a width of 1120 would reach
        // from -210 to 910; with 220 it keeps to 240 to 460.
        messages.m_presetMultiplier.Get<Area>()!.Size = new Vector2(220, 110);
        messages.m_presetInvaderName = Preset(layer, "InvaderName", 32, 0);
        // The paths must match the Template attributes on Floating and Big below, or there is no
        // preset to get.
        messages.m_presetPointsPrefab = Templates.Get("UIPrefabs/HUD/FloatingText")!.Get<TextPreset>();
        messages.m_presetBigInfoPrefab = Templates.Get("UIPrefabs/HUD/BigText")!.Get<TextPreset>();

        var banner = Ui.Area(layer, "GoldRush", new Vector2(0, GivesWay.Usual), new Vector2(900, 120)).Thing;
        banner.Add<GivesWay>();
        Ui.Label(banner, "", 80, default, new Vector2(900, 120), Engine.Texts.Golden, "Text").Fits = true;
        var slam = messages.m_presetBigGoldRush = banner.Add<Tween>();
        slam.m_tweentype = Tween.TweenType.Scale;
        slam.m_tweenEffect = Tween.TweenEffect.Decelerate;
        slam.m_tweenDuration = 0.3f;
        // No larger, or it would cover the score.
        (slam.m_from, slam.m_to) = (new Vector3(1.4f), Vector3.One);
        // It waits switched off. When it is switched on, GivesWay first puts it back at its usual
        // height.
        banner.On = false;
    }

    /// <summary>The words of a rush are pushed down by whatever else drops in below the score: an eaten invader is often what begins it.</summary>
    private sealed class GivesWay : Component
    {
        public const float Usual = 310;

        /// <summary>
        /// Below is the lowest height and Push the step of one frame. From 310 the banner goes to
        /// 270, 230, 190, 150 and then 146, where MathF.Max stops it: five frames in all.
        /// </summary>
        private const float Below = 146, Push = 40;

        /// <summary>
        /// Hud.Build fills this once the widgets exist. Until then it is empty, and only the
        /// cool-down display can push the words down.
        /// </summary>
        [Stored] public Thing[] Others = [];

        protected override void SwitchedOn() => Put(Usual);

        /// <summary>
        /// The words move down while the place is taken and stay where they are once it is free.
        /// They return to the top only through SwitchedOn, so they do not jump up again in the
        /// middle of a rush.
        /// </summary>
        protected override void AfterFrame()
        {
            // The pattern also gives false when there is no such display or it has no cool-down
            // object, so neither case needs a check of its own.
            var isTaken = World.Find<QZM.QZMUIHud>() is { m_CoolDownObj.IsActive: true };
            foreach (var other in Others) isTaken |= other.IsActive;
            if (isTaken) Put(MathF.Max(Below, Get<Area>()!.Offset.Y - Push));
        }

        private void Put(float y) => Get<Area>()!.Offset = new Vector2(0, y);
    }

    /// <summary>
    /// Left out, the options mean no growth (1), no blinking (0) and no punch (0). The position
    /// defaults to the middle of the layer.
    /// </summary>
    private static TextPreset Preset(Thing layer, string name, float size, float seconds, float fadesFrom = 0, Vector2 at = default, float growsTo = 1,
        float blink = 0, float punch = 0)
    {
        var label = Ui.Label(layer, "", size, at, lineSize, Engine.Texts.Plain, name);
        return Preset(label, seconds, fadesFrom, growsTo, blink, punch);
    }

    /// <summary>
    /// Long texts may shrink, but not below 30, so a text of 46 can lose about a third of its size
    /// and one of 32 hardly any. The length of the blinking is set even where blink is 0.
    /// </summary>
    private static TextPreset Preset(Label label, float seconds, float fadesFrom, float growsTo, float blink, float punch)
    {
        (label.Fits, label.LeastSize) = (true, 30);
        var preset = label.Thing.Add<TextPreset>();
        preset.m_lifeSpan = seconds;
        preset.m_startFadeOut = fadesFrom;
        (preset.m_blinkDuration, preset.m_secondsOfBlinking) = (blink, SecondsOfBlinking);
        preset.m_punch = punch;
        preset.m_scaleTo = new Vector3(growsTo);
        preset.Add<Afloat>();
        return preset;
    }

    /// <summary>It grows no more than the gap between two rows of such texts allows.</summary>
    [Template("UIPrefabs/HUD/FloatingText")]
    private static void Floating(Thing root) => Root(root, 40, new Vector2(920, 70), 1.2f, 0.9f, 1.05f, 0.3f);

    [Template("UIPrefabs/HUD/BigText")]
    private static void Big(Thing root) => Root(root, 46, lineSize, 1.7f, 1.4f, 1.1f, 0.25f);

    /// <summary>
    /// The template's root is itself the text, so area and label are added to it directly instead
    /// of through Ui.Label, which makes a thing below a parent. The 0 handed on means that texts
    /// from these two templates do not blink.
    /// </summary>
    private static void Root(Thing root, float textSize, Vector2 size, float seconds, float fadesFrom, float growsTo, float punch)
    {
        root.Add<Area>().Size = size;
        var label = root.Add<Label>();
        root.Add<UIFontReplacer>();
        label.Style = Engine.Texts.Plain;
        label.TextSize = textSize;
        Preset(label, seconds, fadesFrom, growsTo, 0, punch);
    }

    // ---- what was found, on its way to the display

    [Template("prefabs/EdibleVisualiser")]
    private static void Found(Thing root)
    {
        root.Add<EdibleVisualiser>().m_targetPosition = new Vector3(-4.4f, 1.1f, 12);
        root.Add<LightOfFind>();
    }

    /// <summary>
    /// Unlike the visualiser above, this one gets no target position here. Hud.Build uses it for
    /// three fields: missions, super missions and golden super missions.
    /// </summary>
    [Template("prefabs/MissionVisualiser")]
    private static void Mission(Thing root) => root.Add<EdibleVisualiser>();
}
