using SharkTide.Content.china;
using static SharkTide.Content.frontend.store.OfferParts;

namespace SharkTide.Content.frontend.store;

/// <summary>What the store's windows are made of.</summary>
internal static class StoreParts
{
    public static readonly Skin Sunny = new() { Top = Colour.Hex("FFD66B"), Bottom = Colour.Hex("F2862A"), RimWidth = 5, Radius = 30 };
    public static readonly Skin Lagoon = new() { Top = Colour.Hex("7CF2DA"), Bottom = Colour.Hex("1596B0"), RimWidth = 5, Radius = 30 };
    public static readonly Vector2 BuySize = new(360, 120);

    /// <summary>A green button that takes money; gives the label on it, for the price.</summary>
    public static Label BuyButton(Thing parent, Spot at, Action buy, Vector2? size = null)
    {
        var button = Ui.Button(parent, " ", Skin.Buy, at, size ?? BuySize, buy, "BtnBuy");
        button.IsCostly = true;
        return button.Thing.GetBelow<Label>(withInactive: true)!;
    }

    /// <summary>A price that is struck out. Label and stroke lie in an object of their own.</summary>
    public static Label OldPrice(Thing parent, Spot at, float textSize = 48)
    {
        var holder = Ui.Area(parent, "OldPrice", at, new Vector2(textSize * 3, textSize * 1.3f)).Thing;
        var label = Line(holder, "Price", textSize, default, textSize * 3);
        var stroke = Ui.Image(holder, null, default, new Vector2(textSize * 2.5f, textSize / 9), "Stroke");
        (stroke.Colour, stroke.IsTouchable) = (Colour.Hex("FF4A3C"), false);
        stroke.Thing.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, 0.14f);
        return label;
    }

    /// <summary>The label on a red disc of this size.</summary>
    public static Label Disc(Thing parent, Spot at, float size, string name = "Discount")
    {
        var disc = Ui.Panel(parent, Skin.Danger.Round, at, new Vector2(size), name);
        disc.IsTouchable = false;
        return Line(disc.Thing, "Figure", MathF.Max(24, size * 0.33f), new Vector2(0, size * 0.04f), size * 0.74f, Skin.Danger.Text);
    }

    /// <summary>Something to be had, on a card in turning light, with a line below.</summary>
    public static (Image Picture, Label Caption) Showcase(Thing parent, Skin skin, Spot at, Vector2 size, string name)
    {
        var card = Ui.Panel(parent, skin, at, size, name).Thing;
        var room = MathF.Min(size.X, size.Y - 60);
        Rays(card, new Vector2(0, 26), room - 16);
        var picture = Ui.Image(card, Icons.Bubble, new Vector2(0, 30), new Vector2(room * 0.76f), "Picture");
        return (picture, Line(card, "Caption", 48, new Vector2(0, 48 - size.Y / 2), size.X - 36));
    }

    /// <summary>A shark on its card, with the button that tells more of it.</summary>
    public static (Image Picture, Label Name, QZM.QZMShowSharkInfo Info) SharkCard(Thing parent, Skin skin, Spot at, Vector2 size)
    {
        var (picture, name) = Showcase(parent, skin, at, size, "Shark");
        Float(picture, 8);
        return (picture, name, EditionWidgets.SharkInfo(picture.Thing.Parent!, Side.TopLeft.At(16, -16)));
    }

    /// <summary>Lets a picture rise and sink, as in water.</summary>
    public static void Float(Image picture, float height)
    {
        var at = picture.Thing.LocalPosition;
        var swing = Swing(picture.Thing, Tween.TweenType.LocalPosition, at - Vector3.UnitY * height, at + Vector3.UnitY * height);
        (swing.m_tweenDuration, swing.m_playOnAwake) = (2.6f, true);
    }

    public static void Plus(Thing parent, Spot at) => Ui.Label(parent, "+", 84, at, new Vector2(70, 100), Texts.Golden, "Plus");
}
