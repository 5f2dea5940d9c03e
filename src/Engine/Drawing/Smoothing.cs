namespace SharkTide.Engine;

/// <summary>
/// Smooth edges for real graphics cards: cameras draw on a surface with several samples a pixel, which is then brought down.
/// </summary>
internal static unsafe class Smoothing
{
    private static uint buffer, colour, depth;
    private static int width, height, samples, session;

    /// <summary>The surface still shows what the window's last camera drew, so another one can draw over it.</summary>
    private static bool holdsWindow;

    /// <summary>Directs drawing to the fine surface, when it is wanted and possible.</summary>
    public static bool Begin(Camera camera, int wantedWidth, int wantedHeight)
    {
        var wanted = Stage.Smoothing ?? (Gl.IsSoftware ? 0 : 4);
        var drawsOver = camera.Clearing is Clearing.DepthOnly or Clearing.Nothing;
        var fits = session == Gl.Session && (width, height, samples) == (wantedWidth, wantedHeight, wanted);
        if (wanted < 2 || drawsOver && !(fits && holdsWindow && camera.Target == null)) { holdsWindow = false; return false; }
        if (!fits) Make(wantedWidth, wantedHeight, wanted);
        Gl.BindFramebuffer(Gl.Framebuffer, buffer);
        Gl.Viewport(0, 0, width, height);
        Gl.Scissor(0, 0, width, height);
        return true;
    }

    /// <summary>Brings the picture down to its place: a surface, or the window when there is none.</summary>
    public static void Finish(Picture? surface, int x, int y, bool isWindow)
    {
        if (surface != null) Surfaces.Bind(surface); else Gl.BindFramebuffer(Gl.Framebuffer, 0);
        Gl.Scissor(x, y, width, height);
        Gl.BindFramebuffer(Gl.ReadFramebuffer, buffer);
        Gl.BlitFramebuffer(0, 0, width, height, x, y, x + width, y + height, Gl.ColourBit, Gl.Nearest);
        if (surface != null) Surfaces.Bind(surface); else Gl.BindFramebuffer(Gl.Framebuffer, 0);
        holdsWindow = isWindow;
    }

    private static void Make(int wantedWidth, int wantedHeight, int wanted)
    {
        if (session != Gl.Session || buffer == 0)
        {
            buffer = Gl.Make(Gl.GenFramebuffers);
            colour = Gl.Make(Gl.GenRenderbuffers);
            depth = Gl.Make(Gl.GenRenderbuffers);
        }
        width = wantedWidth;
        height = wantedHeight;
        samples = wanted;
        session = Gl.Session;
        Gl.BindRenderbuffer(Gl.Renderbuffer, colour);
        Gl.RenderbufferStorageMultisample(Gl.Renderbuffer, samples, Gl.Rgba8, width, height);
        Gl.BindRenderbuffer(Gl.Renderbuffer, depth);
        Gl.RenderbufferStorageMultisample(Gl.Renderbuffer, samples, Gl.Depth24, width, height);
        Gl.BindFramebuffer(Gl.Framebuffer, buffer);
        Gl.FramebufferRenderbuffer(Gl.Framebuffer, Gl.ColourAttachment, Gl.Renderbuffer, colour);
        Gl.FramebufferRenderbuffer(Gl.Framebuffer, Gl.DepthAttachment, Gl.Renderbuffer, depth);
    }
}
