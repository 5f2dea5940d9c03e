namespace SharkTide.Outside.common;

/// <summary>One button of a <see cref="Sheet"/>, in the colours of the game's own questions unless it has a skin: orange goes on, green pays.</summary>
public sealed record Choice(string Text, Action? Chosen = null, Skin? Skin = null)
{
    /// <summary>Escape and the gamepad's back button choose it too.</summary>
    public bool IsWayOut { get; init; }

    /// <summary>It costs something, so another one is the main button.</summary>
    public bool IsCostly { get; init; }

    public static Choice WayOut(string text, Action? chosen = null) => new(text, chosen) { IsWayOut = true };
}

/// <summary>
/// A counterpart's panel: above everything of the game, marked as a simulation, and alone in hearing the player. Any choice
/// closes it.
/// </summary>
public sealed class Sheet : Component
{
    public const int Order = 500;
    public const string Disclaimer = "本地模拟 · 不收费 · 不收集身份";

    private const int PerRow = 3;
    private const float Width = 1180, TextWidth = 1000, TextSize = 42, MostTextHeight = 380, RowPitch = 132, Margins = 270;

    private static readonly Vector2 buttonSize = new(330, 112);
    private static List<Sheet> open = [];

    private Choice[] choices = [];
    private Label? keySign;

    /// <summary>The topmost one, or null.</summary>
    public static Sheet? Current => open.Count > 0 ? open[^1] : null;

    public string Title { get; private set; } = "";

    /// <summary>Its text, which may be changed while it is shown.</summary>
    public Label Body { get; private set; } = null!;

    /// <summary>Room between text and buttons, as high as was asked for, for whatever else it shows.</summary>
    public Area Stage { get; private set; } = null!;

    /// <summary>The line at its foot that says that it is a simulation.</summary>
    public Label Mark { get; private set; } = null!;

    /// <summary>Real seconds since it opened.</summary>
    public float Age { get; private set; }

    /// <summary>Raised in every frame, whatever the game's time scale.</summary>
    public event Action<Sheet>? Ticked;

    public static Sheet Show(string title, string text, params Choice[] choices) => Show(title, text, 0, choices);

    public static Sheet Show(string title, string text, float stageHeight, params Choice[] choices)
    {
        var modal = Modal.Over("Sheet", Order, 0.7f);
        var sheet = modal.Add<Sheet>();
        // The way out stands on the left, as in the game's own questions.
        (sheet.Title, sheet.choices) = (title, choices is [{ IsWayOut: false }, { IsWayOut: true }] ? [choices[1], choices[0]] : choices);
        sheet.Build(text, stageHeight);
        modal.Cancelled += () => sheet.Take(Array.Find(choices, static choice => choice.IsWayOut));
        return sheet;
    }

    /// <summary>Presses the button with this text, for tests and scripts.</summary>
    public void Choose(string text) => Take(Array.Find(choices, choice => choice.Text == text)
        ?? throw new ArgumentException($"The sheet '{Title}' has no choice '{text}'"));

    /// <summary>Takes it away without a choice.</summary>
    public void Close() => Get<Modal>()!.Close();

    protected override void SwitchedOn() => open.Add(this);
    protected override void SwitchedOff() => open.Remove(this);

    protected override void Frame()
    {
        Age += Clock.RealDelta;
        ShowKey();
        Ticked?.Invoke(this);
    }

    /// <summary>Nobody is led to a way out that costs something, so its key stands on it.</summary>
    private void ShowKey()
    {
        if (!keySign.Alive()) return;
        keySign.Thing.Parent!.On = Interface.IsByKeys;
        keySign.Text = Input.JoystickNames.Count > 0 ? "B" : "Esc";
    }

    private void Take(Choice? choice)
    {
        if (choice == null || !IsRunning) return;
        Close();
        choice.Chosen?.Invoke();
    }

    private void Build(string text, float stageHeight)
    {
        var content = Ui.Frame(Thing, Title, new Vector2(0, -10), new Vector2(Width, 600)).Thing;
        Body = Ui.Label(content, text, TextSize, style: Texts.Small, name: "Body");
        (Body.Wraps, Body.Fits, Body.IsRich, Body.LeastSize) = (true, true, false, 24);
        var textHeight = Math.Clamp(Body.WishHeight(TextWidth) + 20, stageHeight > 0 ? 70 : 130, MostTextHeight);
        var rows = (choices.Length + PerRow - 1) / PerRow;
        content.Parent!.Get<Area>()!.Height = textHeight + stageHeight + rows * RowPitch + Margins;
        Body.Area.Pin(Side.Top, 0, -14).Size = new Vector2(TextWidth, textHeight);
        Stage = Ui.Area(content, "Stage", Side.Top.At(0, -20 - textHeight), new Vector2(TextWidth, stageHeight));
        for (var i = 0; i < choices.Length; i++) AddButton(content, i, rows);
        Interface.Selected = null;
        var mark = Ui.Panel(content, Skin.Pill, Side.Bottom.At(0, 4), new Vector2(560, 52), "Disclaimer");
        Mark = Ui.Label(mark.Thing, Disclaimer, 28, style: Texts.Small);
        Mark.Colour = Colour.Hex("FFE08A");
    }

    private void AddButton(Thing content, int index, int rows)
    {
        var choice = choices[index];
        var (row, column) = Math.DivRem(index, PerRow);
        var inRow = Math.Min(PerRow, choices.Length - row * PerRow);
        var at = Side.Bottom.At((column - (inRow - 1) / 2f) * (buttonSize.X + 24), 78 + (rows - 1 - row) * RowPitch);
        var isMain = choice == (Array.Find(choices, static one => one is { IsCostly: false, IsWayOut: false })
            ?? Array.Find(choices, static one => !one.IsCostly));
        var button = Ui.Button(content, choice.Text, choice.Skin ?? SkinOf(choice), at, buttonSize, () => Take(choice));
        (button.IsMain, button.IsCostly) = (isMain, choice.IsCostly);
        if (!choice.IsWayOut) return;
        var sign = Ui.Panel(button.Thing, Skin.Pill, Side.TopRight.At(18, 16), new Vector2(92, 52), "KeySign");
        (sign.IsTouchable, keySign) = (false, Ui.Label(sign.Thing, "", 30, new Vector2(0, 2), new Vector2(80, 44), Texts.Golden));
        ShowKey();
    }

    private Skin SkinOf(Choice choice) => choice switch
    {
        { IsWayOut: true } when choices.Length > 1 || choice.IsCostly => Skin.Back,
        { IsCostly: true } => Skin.Buy,
        _ => Skin.Go,
    };
}
