/*
 * Builds a keyboard in a modal of its own and writes into the field it was opened for. Letter and
 * delete keys go through Change, which edits the field and then refreshes the echo above the keys.
 * The confirming button closes the modal through Finish, while cancelling closes it directly and
 * does not move the selection on.
 */
using SkiaSharp;

namespace SharkTide.Engine;

/// <summary>Keys on the canvas, for whoever writes into a <see cref="TextField"/> with a gamepad or the mouse alone.</summary>
public static class ScreenKeyboard
{
    private const int Order = 600;
    private const float Pitch = 124, TopRow = 130;

    private static readonly string[] rows = ["1234567890", "QWERTYUIOP", "ASDFGHJKL", "ZXCVBNM"];
    private static readonly Vector2 keySize = new(112, 104);

    internal static readonly Sprite Icon = new("keyboard", 64, 64, static (canvas, _) =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.DrawRoundRect(2, 12, 60, 40, 8, 8, paint);
        paint.Color = new SKColor(0x12, 0x5A, 0xA8);
        // Two rows of five dots by whole-number division: key 7 lies at 9 + 2 * 10 = 29 across and
        // 19 + 1 * 10 = 29 down.
        for (var key = 0; key < 10; key++) canvas.DrawRoundRect(9 + key % 5 * 10, 19 + key / 5 * 10, 6, 6, 1.5f, 1.5f, paint);
        canvas.DrawRoundRect(17, 40, 30, 6, 2, 2, paint);
    });

    public static void Open(TextField field)
    {
        if (!field.CanUse) return;
        field.Focus();
        var modal = Modal.Over("ScreenKeyboard", Order);
        modal.Cancelled += modal.Close;
        modal.YieldsToKeys = true;
        var panel = Ui.Panel(modal.Thing, Skin.Panel, new Vector2(0, -150), new Vector2(1360, 700)).Thing;
        var paper = Ui.Panel(panel, Skin.Paper, new Vector2(0, 255), new Vector2(1228, 100)).Thing;
        var echo = Ui.Label(paper, field.Text, 52, default, new Vector2(1160, 80), Texts.Dark);
        (echo.IsRich, echo.Fits) = (false, true);
        void Change(Action edit)
        {
            // The modal is kept across scenes, so the field can be gone before the keys are.
            if (!field.Alive()) { modal.Close(); return; }
            edit();
            echo.Text = field.Text;
        }
        AddLetters(panel, letter => Change(() => field.Insert(letter)));
        Ui.Button(panel, "←", Skin.Danger, At(2, 9), keySize, () => Change(field.DeleteBack), "Delete");
        // Three keys wide, 112 + 2 * 124 = 360, centred on column 8: it fills columns 7 to 9,
        // which the seven letters of the last row leave free.
        var done = Ui.Button(panel, "", Skin.Buy, At(3, 8), keySize with { X = keySize.X + 2 * Pitch }, () => Finish(modal), "Done");
        Ui.Image(done.Thing, Icons.Tick, new Vector2(0, 4), new Vector2(70)).IsTouchable = false;
        // Found by the name AddLetters gives its keys, so the keys must exist by now and G must
        // stay among them.
        Interface.Selected = panel.Child("Key G");
    }

    /// <summary>What takes the text stands below the field: the next press shall not open the keys again.</summary>
    private static void Finish(Modal modal)
    {
        modal.Close();
        // Comes after closing, which hands the selection back; the step down starts from there.
        if (Interface.IsByKeys) Interface.Go(-Vector2.UnitY);
    }

    private static void AddLetters(Thing panel, Action<string> write)
    {
        for (var row = 0; row < rows.Length; row++)
        {
            for (var column = 0; column < rows[row].Length; column++)
            {
                // Declared within the loop, so each button's handler keeps its own letter.
                var letter = rows[row][column].ToString();
                Ui.Button(panel, letter, Skin.Back, At(row, column), keySize, () => write(letter), "Key " + letter);
            }
        }
    }

    /// <summary>
    /// Column 4.5 is the middle of ten keys: column 0 lies at -558 and column 9 at 558.
    /// </summary>
    private static Vector2 At(int row, int column) => new((column - 4.5f) * Pitch, TopRow - row * Pitch);
}
