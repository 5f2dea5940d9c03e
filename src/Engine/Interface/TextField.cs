using System.Text;

namespace SharkTide.Engine;

/// <summary>
/// One line of text that the player writes. It listens while it is selected, and the game then sees no key but Escape.
/// Chinese comes from the system's input method or the clipboard; mouse and gamepad get a <see cref="ScreenKeyboard"/>.
/// </summary>
public sealed class TextField : Control, IClicked
{
    private const float FirstRepeat = 0.4f, NextRepeat = 0.05f, BlinkSeconds = 0.5f, CaretRoom = 6;

    private static readonly Key[] editingKeys = [Key.Backspace, Key.Delete, Key.Left, Key.Right, Key.Home, Key.End];

    [Stored] private string text = "";
    [Stored] internal Label Written = null!, Hint = null!;
    [Stored] internal Image Caret = null!, Marker = null!;
    [Stored] internal Area Opening = null!;

    /// <summary>The most UTF-16 units that the player can write; 0 for no limit.</summary>
    [Stored] public int Limit;

    private int caret = int.MaxValue, listenedInFrame = -1;
    private Key repeating;
    private float untilRepeat, sinceChange, scrolled;
    private bool isMarked;

    public TextField() => Moves = false;

    /// <summary>The player has changed the text.</summary>
    [field: Stored] public event Action<string>? Changed;

    /// <summary>The player has pressed Enter in it.</summary>
    [field: Stored] public event Action<string>? Submitted;

    /// <summary>Setting it raises no event, and puts the caret at the end.</summary>
    public string Text
    {
        get => text;
        set => (text, caret, Written.Text, Hint.On, isMarked) = (value, value.Length, value, value == "", false);
    }

    /// <summary>What stands there in grey while it is empty.</summary>
    public string Placeholder { get => Hint.Text; set => Hint.Text = value; }

    /// <summary>How many UTF-16 units lie before the caret.</summary>
    public int CaretAt => Math.Min(caret, text.Length);

    /// <summary>Lets the player write at once.</summary>
    public void Focus() => Interface.Selected = Thing;

    /// <summary>Marks all that stands there: what the player writes next takes its place.</summary>
    public void Mark() => (caret, isMarked) = (text.Length, text != "");

    /// <summary>Writes at the caret as the player would: as much as fits, and no line breaks or other control characters.</summary>
    public void Insert(string typed)
    {
        var (taken, kept) = (new StringBuilder(), isMarked ? 0 : text.Length);
        foreach (var rune in typed.EnumerateRunes())
        {
            if (Rune.IsControl(rune)) continue;
            if (Limit > 0 && kept + taken.Length + rune.Utf16SequenceLength > Limit) break;
            taken.Append(rune.ToString());
        }
        Replace(CaretAt, CaretAt, taken.ToString());
    }

    /// <summary>Deletes the character before the caret.</summary>
    public void DeleteBack() => Replace(Before, CaretAt, "");

    public override void Submit() => ScreenKeyboard.Open(this);

    void IClicked.Clicked(Pointer pointer)
    {
        if (!CanUse) return;
        Focus();
        var x = Written.Area.FromCanvas(pointer.Position).X - Written.Area.Local.X;
        (caret, isMarked) = (0, false);
        while (caret < text.Length && x > (WidthOf(caret) + WidthOf(After)) / 2) caret = After;
    }

    private int Before => Math.Max(0, CaretAt - (CaretAt > 1 && char.IsLowSurrogate(text[CaretAt - 1]) ? 2 : 1));
    private int After => Math.Min(text.Length, CaretAt + (CaretAt < text.Length && char.IsHighSurrogate(text[CaretAt]) ? 2 : 1));

    /// <summary>Takes this frame's keys.</summary>
    internal void Listen()
    {
        listenedInFrame = Clock.FrameCount;
        var isCommand = Input.IsHeld(Key.LeftControl) || Input.IsHeld(Key.RightControl) || Input.IsHeld(Key.LeftSuper) || Input.IsHeld(Key.RightSuper);
        var isShifted = Input.IsHeld(Key.LeftShift) || Input.IsHeld(Key.RightShift);
        if (isCommand && Input.IsDown(Key.V) || isShifted && Input.IsDown(Key.Insert)) Insert(Input.Clipboard);
        else if (Input.Typed != "") Insert(Input.Typed);
        foreach (var key in editingKeys) if (IsStruck(key)) Edit(key);
        if (Input.IsDown(Key.Enter) || Input.IsDown(Key.PadEnter)) Handlers.Call(Submitted, text, this);
    }

    private bool IsStruck(Key key)
    {
        if (Input.IsDown(key)) (repeating, untilRepeat) = (key, FirstRepeat);
        else if (key != repeating || !Input.IsHeld(key) || (untilRepeat -= Clock.RealDelta) > 0) return false;
        else untilRepeat = NextRepeat;
        return true;
    }

    private void Edit(Key key)
    {
        sinceChange = 0;
        if (key == Key.Backspace) DeleteBack();
        else if (key == Key.Delete) Replace(isMarked ? 0 : CaretAt, After, "");
        else (caret, isMarked) = (key switch { Key.Left => Before, Key.Right => After, Key.Home => 0, _ => text.Length }, false);
    }

    private void Replace(int from, int to, string with)
    {
        if (from == to && with == "") return;
        if (isMarked) (from, to) = (0, text.Length);
        Text = text[..from] + with + text[to..];
        (caret, sinceChange) = (from + with.Length, 0);
        Handlers.Call(Changed, text, this);
    }

    private float WidthOf(int units)
    {
        var width = 0f;
        foreach (var rune in text.AsSpan(0, units).EnumerateRunes()) width += Fonts.Find(rune.Value, Written.IsBold).Advance + Written.LetterSpacing;
        return width * Written.TextSize;
    }

    /// <summary>Lets the caret blink, and slides a long text so that the caret stays in sight.</summary>
    protected internal override void AfterFrame()
    {
        var isListening = listenedInFrame == Clock.FrameCount;
        sinceChange = isListening ? sinceChange + Clock.RealDelta : 0;
        Caret.On = isListening && sinceChange % (2 * BlinkSeconds) < BlinkSeconds;
        var (x, room) = (WidthOf(CaretAt), MathF.Max(0, Opening.Width - CaretRoom));
        scrolled = Math.Clamp(Math.Clamp(scrolled, x - room, x), 0, MathF.Max(0, WidthOf(text.Length) - room));
        Written.Area.Offset = new Vector2(-scrolled, 0);
        Caret.Area.Offset = new Vector2(x - scrolled, 0);
        Marker.On = isMarked;
        (Marker.Area.Offset, Marker.Area.Width) = (Written.Area.Offset, WidthOf(text.Length));
    }
}
