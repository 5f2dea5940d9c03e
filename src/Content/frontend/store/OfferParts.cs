using SharkTide.Content.menu;

namespace SharkTide.Content.frontend.store;

/// <summary>What the windows of rewards and offers are made of.</summary>
internal static class OfferParts
{
    private const float SecondsForFiveRays = 12;

    public static readonly Skin Water = new() { Top = Colour.Hex("5CC8F5"), Bottom = Colour.Hex("1E78CC"), RimWidth = 5, Radius = 30 };
    public static readonly Skin Royal = new() { Top = Colour.Hex("C98BFF"), Bottom = Colour.Hex("6A2CC4"), RimWidth = 5, Radius = 30 };
    public static readonly Colour TickGreen = Colour.Hex("8CFF5A");

    /// <summary>The label on a red disc, for what is taken off a price.</summary>
    public static Label Badge(Thing parent, Spot at) => Line(Ui.Panel(parent, Skin.Danger.Round, at, new Vector2(150), "Badge").Thing,
        "Percentage", 48, new Vector2(0, 5), 130, Skin.Danger.Text);

    /// <summary>One line that its owner writes, and that gets smaller where it must.</summary>
    public static Label Line(Thing parent, string name, float textSize, Spot at, float width, TextStyle? style = null)
    {
        var label = Ui.Label(parent, "", textSize, at, new Vector2(width, textSize * 1.35f), style ?? Texts.Plain, name);
        (label.Fits, label.LeastSize) = (true, 24);
        return label;
    }

    /// <summary>Several lines that their owner writes.</summary>
    public static Label Lines(Thing parent, string name, float textSize, Spot at, Vector2 size)
    {
        var label = Line(parent, name, textSize, at, size.X);
        (label.Area.Size, label.Wraps) = (size, true);
        return label;
    }

    /// <summary>Light that turns slowly behind something to be had.</summary>
    public static Thing Rays(Thing parent, Spot at, float size, string name = "Rays")
    {
        var rays = Ui.Image(parent, ItemTile.Rays, at, new Vector2(size), name);
        rays.IsTouchable = false;
        var turn = Swing(rays.Thing, Tween.TweenType.Rotation, Vector3.Zero, new Vector3(0, 0, 150));
        turn.m_tweenEffect = Tween.TweenEffect.Lineal;
        turn.m_tweenDuration = SecondsForFiveRays;
        turn.m_playOnAwake = true;
        return rays.Thing;
    }

    /// <summary>To and fro without end, once somebody plays it.</summary>
    public static Tween Swing(Thing thing, Tween.TweenType type, Vector3 from, Vector3 to)
    {
        var tween = thing.Add<Tween>();
        tween.m_tweentype = type;
        tween.m_tweenEffect = Tween.TweenEffect.PingPong;
        tween.m_from = from;
        tween.m_to = to;
        (tween.m_tweenDuration, tween.m_loop) = (0.9f, true);
        return tween;
    }
}
