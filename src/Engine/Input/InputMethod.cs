using System.Runtime.InteropServices;
using Raylib_cs;

namespace SharkTide.Engine;

/// <summary>
/// On Windows a Chinese input method keeps all letters to make words of them, and the game never hears of A, D, W and S. So its window has
/// one only while a text field listens.
/// </summary>
internal static unsafe partial class InputMethod
{
    private const uint UsualOne = 0x10;
    private const int FramesBetweenLooks = 60;

    private static (int Session, bool IsWriting) served;

    /// <summary>In every frame, on the thread of the window. A new window comes with an input method.</summary>
    public static void Serve(bool isWriting)
    {
        // On Linux it is brought to the window that has the focus.
        isWriting &= Window.HasFocus || OperatingSystem.IsWindows();
        var looksAgain = isWriting && IsMissing && Clock.FrameCount % FramesBetweenLooks == 0;
        if (!Window.IsOpen || served == (Gl.Session, isWriting) && !looksAgain) return;
        served = (Gl.Session, isWriting);
        if (OperatingSystem.IsLinux()) Connect(isWriting);
        if (OperatingSystem.IsWindows()) _ = ImmAssociateContextEx((nint)Raylib.GetWindowHandle(), 0, isWriting ? UsualOne : 0);
    }

    [DllImport("imm32")]
    private static extern int ImmAssociateContextEx(nint window, nint context, uint how);
}
