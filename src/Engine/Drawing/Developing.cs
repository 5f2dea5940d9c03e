namespace SharkTide.Engine;

/// <summary>Sends a camera's finished picture through its image passes, from one spare surface to the other.</summary>
internal static unsafe class Developing
{
    private static readonly List<ImagePass> passes = [];
    private static Picture? first, second;

    /// <summary>True when the camera has passes; it then draws on <see cref="Start"/> instead of its target.</summary>
    public static bool IsNeeded(Camera camera)
    {
        passes.Clear();
        foreach (var component in camera.Thing.Components)
        {
            if (component is ImagePass { IsRunning: true, Material: not null } pass && !(pass.IsLuxury && Gl.IsSoftware)) passes.Add(pass);
        }
        return passes.Count > 0;
    }

    /// <summary>The surface on which the camera draws first.</summary>
    public static Picture Start(int width, int height)
    {
        second = Picture.Resized(second, width, height);
        return first = Picture.Resized(first, width, height);
    }

    /// <summary>Directs the camera's drawing to the first surface.</summary>
    public static void Begin(Camera camera, int width, int height)
    {
        Surfaces.Bind(Start(width, height));
        Gl.Viewport(0, 0, width, height);
        Gl.Scissor(0, 0, width, height);
        if (camera.Target == null && camera.Clearing is Clearing.DepthOnly or Clearing.Nothing) TakeOver(Fineness.Paper);
    }

    /// <summary>Copies what the cameras before this one drew to the window, for a camera that draws over it.</summary>
    private static void TakeOver((int X, int Y, int Width, int Height) from)
    {
        Surfaces.Bind(first!);
        Gl.BindFramebuffer(Gl.ReadFramebuffer, 0);
        Gl.BlitFramebuffer(from.X, from.Y, from.X + from.Width, from.Y + from.Height, 0, 0, from.Width, from.Height,
            Gl.ColourBit, Gl.Nearest);
        Surfaces.Bind(first!);
    }

    /// <summary>Applies all passes. Before the last one, the caller's surface is bound again.</summary>
    public static void Finish(Camera camera, Action<Camera> bindLast)
    {
        var (from, to) = (first!, second!);
        for (var i = 0; i < passes.Count; i++)
        {
            try { passes[i].Prepare(camera); }
            catch (Exception e) { Log.Exception(e, passes[i]); }
            if (i < passes.Count - 1)
            {
                Surfaces.Bind(to);
                Gl.Viewport(0, 0, to.Width, to.Height);
            }
            else
            {
                bindLast(camera);
                if (camera.Target != null) Painter.TurnOver();
            }
            Painter.Pass(passes[i].Material!.Set("_MainTex", from));
            (from, to) = (to, from);
        }
    }
}
