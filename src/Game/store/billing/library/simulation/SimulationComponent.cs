/*
 * Draws the box in which a tester picks the outcome of a simulated request. Show must be called
 * once after the component is added: it stores the callback, builds the canvas and adds one button
 * for each value. A click ends in Choose, which hides the canvas, sets IsDone and passes the value
 * on. SimulationController polls IsDone to learn when the host object may go.
 */
namespace Kelvane.Vantor.MonetisationCore.Simulation;

/// <summary>A black screen with a button for each value of an enumeration, in two columns. It serves one choice.</summary>
public sealed class SimulationComponent : Component
{
    private const int Order = 600;
    /// <summary>
    /// The pitch comes to 56.25. Columns 350 wide, shifted by 182 to either side, leave a gap of 14
    /// between them.
    /// </summary>
    private const float fontSize = 42, buttonWidth = 350, buttonHeight = 45, RowPitch = buttonHeight * 1.25f, ColumnShift = 182;

    private static readonly Skin buttonStyle = new() { Top = Colour.Hex("2F7FC4"), Bottom = Colour.Hex("17508C"), RimWidth = 2, Radius = 10 };

    private Action<Enum>? userActionFinished;
    private Thing blocker = null!;

    public bool IsDone { get; private set; }

    public void Show<T>(Action<Enum>? callback, string title) where T : struct, Enum
    {
        userActionFinished = callback;
        CreateCanvasBlocker();
        Ui.Label(blocker, title, fontSize, Side.Top.At(), new Vector2(Interface.Size.X, RowPitch), Texts.Small, "Title");
        var enums = Enum.GetValues<T>();
        for (var i = 0; i < enums.Length; i++) AddButton(enums[i], i);
    }

    private void CreateCanvasBlocker()
    {
        blocker = Ui.Canvas("CanvasBlocker", Order);
        blocker.Parent = Thing;
        Ui.Veil(blocker).Colour = Colour.Black;
        blocker.Add<Modal>();
    }

    private void AddButton(Enum value, int index)
    {
        // Row 0 belongs to the title. Index 5 is odd and goes right, at -56.25 * (1 + 2) =
        // -168.75; the 14 values of ResultState fill seven rows.
        var at = Side.Top.At(index % 2 == 0 ? -ColumnShift : ColumnShift, -RowPitch * (1 + index / 2));
        var button = Ui.Button(blocker, value.ToString(), buttonStyle, at, new Vector2(buttonWidth, buttonHeight), () => Choose(value));
        button.Thing.GetBelow<Label>(withInactive: true)!.TextSize = fontSize / 2;
    }

    private void Choose(Enum value)
    {
        // One request gets one answer: further clicks are dropped, and IsDone is set before the
        // callback runs.
        if (IsDone) return;
        (IsDone, blocker.On) = (true, false);
        userActionFinished?.Invoke(value);
    }
}
