namespace SharkTide.Engine;

/// <summary>
/// Smooth edges for real graphics cards: cameras draw on a surface with several samples a pixel, which is then brought down.
/// </summary>
internal static unsafe class Smoothing
{
    private static uint buffer, colour, depth;
    private static int width, height, samples, session;

    /// <summary>
    /// The fine surface is as large as the largest picture since the window has its size: made anew for each picture, it would be so twice
    /// a frame beside a portrait.
    /// </summary>
    private static (int Width, int Height) room, window;

    /// <summary>Several samples are only copied between equal colour formats, and a window may have any: its pictures go through this one.</summary>
    private static Picture? plain;

    /// <summary>The surface still shows what the window's last camera drew, so another one can draw over it.</summary>
    private static bool holdsWindow;

    /// <summary>Not every driver has room for so many samples. Edges stay rough there.</summary>
    private static bool isPossible;

    /// <summary>Directs drawing to the fine surface, when it is wanted and possible.</summary>
    public static bool Begin(Camera camera, int wantedWidth, int wantedHeight)
    {
        var wanted = Stage.Smoothing ?? (Gl.IsSoftware || camera.Target == null && Fineness.IsRough ? 0 : 4);
        var drawsOver = camera.Clearing is Clearing.DepthOnly or Clearing.Nothing;
        if (camera.Target == null && window != (wantedWidth, wantedHeight)) (window, room) = ((wantedWidth, wantedHeight), default);
        var fits = session == Gl.Session && samples == wanted && wantedWidth <= room.Width && wantedHeight <= room.Height;
        var isSame = fits && (width, height) == (wantedWidth, wantedHeight);
        if (wanted < 2 || drawsOver && !(isSame && holdsWindow && camera.Target == null)) { holdsWindow = false; return false; }
        (width, height) = (wantedWidth, wantedHeight);
        if (!fits) Make(wanted);
        if (!isPossible) { holdsWindow = false; return false; }
        Gl.BindFramebuffer(Gl.Framebuffer, buffer);
        Gl.Viewport(0, 0, width, height);
        Gl.Scissor(0, 0, width, height);
        return true;
    }

    /// <summary>Brings the picture down to its place: a surface, or the window when there is none.</summary>
    public static void Finish(Picture? surface)
    {
        holdsWindow = surface == null;
        var to = surface ?? (plain = Picture.Resized(plain, width, height));
        Surfaces.Bind(to);
        Gl.BindFramebuffer(Gl.ReadFramebuffer, buffer);
        Gl.BlitFramebuffer(0, 0, width, height, 0, 0, width, height, Gl.ColourBit, Gl.Nearest);
        Surfaces.Bind(to);
        if (!holdsWindow) return;
        var (x, y, _, _) = Window.Picture;
        Gl.Scissor(x, y, width, height);
        Gl.BindFramebuffer(Gl.DrawFramebuffer, 0);
        Gl.BlitFramebuffer(0, 0, width, height, x, y, x + width, y + height, Gl.ColourBit, Gl.Nearest);
        Gl.BindFramebuffer(Gl.Framebuffer, 0);
    }

    /// <summary>Words have come between two cameras of the window: the next one draws over them too.</summary>
    public static void TakeOver()
    {
        if (!holdsWindow) return;
        var (x, y, _, _) = Window.Picture;
        Surfaces.Bind(plain!);
        Gl.BindFramebuffer(Gl.ReadFramebuffer, 0);
        Gl.BlitFramebuffer(x, y, x + width, y + height, 0, 0, width, height, Gl.ColourBit, Gl.Nearest);
        Surfaces.Bind(plain!);
        Gl.BindFramebuffer(Gl.DrawFramebuffer, buffer);
        Gl.BlitFramebuffer(0, 0, width, height, 0, 0, width, height, Gl.ColourBit, Gl.Nearest);
        Gl.BindFramebuffer(Gl.Framebuffer, 0);
    }

    private static void Make(int wanted)
    {
        if (session != Gl.Session || buffer == 0)
        {
            buffer = Gl.Make(Gl.GenFramebuffers);
            colour = Gl.Make(Gl.GenRenderbuffers);
            depth = Gl.Make(Gl.GenRenderbuffers);
            room = default;
        }
        room = (Math.Max(room.Width, width), Math.Max(room.Height, height));
        samples = wanted;
        session = Gl.Session;
        Gl.BindRenderbuffer(Gl.Renderbuffer, colour);
        Gl.RenderbufferStorageMultisample(Gl.Renderbuffer, samples, Gl.Rgba8, room.Width, room.Height);
        Gl.BindRenderbuffer(Gl.Renderbuffer, depth);
        Gl.RenderbufferStorageMultisample(Gl.Renderbuffer, samples, Gl.Depth24, room.Width, room.Height);
        Gl.BindFramebuffer(Gl.Framebuffer, buffer);
        Gl.FramebufferRenderbuffer(Gl.Framebuffer, Gl.ColourAttachment, Gl.Renderbuffer, colour);
        Gl.FramebufferRenderbuffer(Gl.Framebuffer, Gl.DepthAttachment, Gl.Renderbuffer, depth);
        isPossible = Gl.CheckFramebuffer(Gl.Framebuffer) == Gl.FramebufferComplete;
    }
}
