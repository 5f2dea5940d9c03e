/*
 * Builds a text field from a paper panel that carries the TextField, a masked opening inside it,
 * and the hint, marker, text and caret within that opening. Field hands each part to the TextField
 * as it is made. FieldLine hangs its labels into the field's opening, so the opening has to be set
 * before either line is built.
 */
namespace SharkTide.Engine;

public static partial class Ui
{
    /// <summary>A line to write in, at most so many UTF-16 units long (0: any), with a button for keys on the screen.</summary>
    public static TextField Field(Thing parent, string placeholder, int limit, Spot at, Vector2 size, string name = "Field")
    {
        var root = Panel(parent, Skin.Paper, at, size, name).Thing;
        var field = root.Add<TextField>();
        field.Limit = limit;
        // The right margin of one full height leaves a square for the keys button, which is 0.74
        // of the height.
        field.Opening = Full(root, "Opening").Stretch(size.Y * 0.3f, 0, size.Y, 0);
        field.Opening.Add<Mask>();
        field.Hint = FieldLine(field, placeholder, size, "Placeholder");
        (field.Hint.Alpha, field.Hint.Fits) = (0.45f, true);
        field.Marker = Image(field.Opening.Thing, null, Side.Left.At(0, 0), new Vector2(0, size.Y * 0.62f), "Marker");
        field.Marker.Colour = Colour.Hex("9CD4F8");
        field.Marker.IsTouchable = field.Marker.On = false;
        field.Written = FieldLine(field, "", size, "Text");
        field.Caret = Image(field.Opening.Thing, null, Side.Left.At(0, 0), new Vector2(4, size.Y * 0.58f), "Caret");
        field.Caret.Colour = Texts.Dark.Colour;
        field.Caret.IsTouchable = field.Caret.On = false;
        var keys = IconButton(root, ScreenKeyboard.Icon, Skin.Back, Side.Right.At(-size.Y * 0.14f, 0), size.Y * 0.74f, field.Submit, "Keys");
        keys.Navigation = Navigation.None;
        return field;
    }

    private static Label FieldLine(TextField field, string text, Vector2 size, string name)
    {
        var line = Label(field.Opening.Thing, text, size.Y * 0.48f, Side.Left.At(0, 0), size with { X = size.X - size.Y * 1.3f }, Texts.Dark, name);
        (line.Align, line.IsRich) = (Side.Left, false);
        return line;
    }
}
