using Raylib_cs;

namespace SharkTide.Engine;

/// <summary>Draws the scene through its cameras.</summary>
public static unsafe partial class Stage
{
    private static readonly List<View> views = [];
    private static Vector4[] spheres = new Vector4[1024];
    private static readonly List<Camera> cameras = [];
    private static readonly Eye eye = new();
    private static readonly DrawList list = new();
    private static readonly Action<Camera> bindPaper = BindPaper;

    /// <summary>Light, fog and water for all shaders.</summary>
    public static Globals Globals { get; private set; } = new();

    /// <summary>Never changed.</summary>
    [Cache] private static readonly Globals noon = new();

    /// <summary>All running cameras, in the order in which they draw.</summary>
    public static IReadOnlyList<Camera> Cameras => cameras;

    /// <summary>
    /// Samples a pixel for smooth edges: 0, 2, 4 or 8. Left alone it is 4 on a graphics card, unless that is too slow, and 0 without one.
    /// </summary>
    public static int? Smoothing { get; set; }

    /// <summary>How far the picture lies between the last two frames, from 0 to 1.</summary>
    internal static float Between => eye.Between;

    /// <summary>Triangles and drawing calls of the last picture.</summary>
    public static int TriangleCount { get; private set; }
    public static int CallCount { get; private set; }

    // ---- who is there

    internal static void Enter(View view)
    {
        view.Place = views.Count;
        if (views.Count == spheres.Length) Array.Resize(ref spheres, views.Count * 2);
        // Until its first frame is over nobody knows where it is, so every camera looks for it.
        spheres[views.Count] = new Vector4(0, 0, 0, float.MaxValue);
        views.Add(view);
    }

    internal static void Leave(View view)
    {
        if (view.Place < 0) return;
        var last = views[^1];
        views[view.Place] = last;
        spheres[view.Place] = spheres[last.Place];
        last.Place = view.Place;
        view.Place = -1;
        views.RemoveAt(views.Count - 1);
    }

    internal static void Enter(Camera camera) => cameras.Add(camera);

    internal static void Leave(Camera camera) => cameras.Remove(camera);

    /// <summary>Raised with true before a picture asks how things lie, and with false after it: for a pose that pictures alone shall see.</summary>
    public static event Action<bool>? Posing;

    /// <summary>
    /// Raised with all that can be seen once it is known how pictures between the last two frames show it. Whoever listens needs no window for that.
    /// </summary>
    public static event Action<IReadOnlyList<View>>? Remembered;

    internal static void Reset()
    {
        views.Clear();
        cameras.Clear();
        Posing = null;
        Remembered = null;
        Fineness.Reset();
        Globals = new Globals();
    }

    /// <summary>Keeps the poses of the frame that ended, so that pictures can lie between two frames.</summary>
    internal static void Remember()
    {
        if (!Window.IsOpen && Remembered == null) return;
        Posing?.Invoke(true);
        for (var i = 0; i < views.Count; i++) if (views[i].Remember()) spheres[i] = views[i].Sphere;
        foreach (var camera in cameras) camera.Remember();
        Remembered?.Invoke(views);
        Posing?.Invoke(false);
    }

    // ---- drawing

    /// <summary>For a while each picture is preceded by a shader that the game will need.</summary>
    internal static void Prepare() => WarmUp.Step(eye, list);

    internal static void Draw(float between, bool isWhole = false)
    {
        Painter.TriangleCount = Painter.CallCount = 0;
        ThrowAway();
        Posing?.Invoke(true);
        eye.Between = between;
        eye.Time = Clock.Now - Clock.FrameSeconds * Clock.Scale * (1 - between);
        Fineness.Begin(isWhole);
        cameras.Sort(static (a, b) => a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth) : a.Id.CompareTo(b.Id));
        foreach (var camera in cameras)
        {
            try
            {
                if (camera.LayerMask != 0 || camera.Clearing != Clearing.Nothing) Draw(camera);
                if (Interface.HasCanvas(camera)) DrawCanvases(camera);
            }
            catch (Exception e) { Log.Exception(e, camera); }
        }
        Posing?.Invoke(false);
        Painter.End();
        Fineness.Enlarge();
        Gl.BindFramebuffer(Gl.Framebuffer, 0);
        Gl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        (TriangleCount, CallCount) = (Painter.TriangleCount, Painter.CallCount);
    }

    private static void DrawCanvases(Camera camera)
    {
        Painter.End();
        Fineness.Enlarge();
        Gl.BindFramebuffer(Gl.Framebuffer, 0);
        Interface.DrawCanvasesOf(camera);
        Engine.Smoothing.TakeOver();
    }

    internal static void DrawOnce(Camera camera)
    {
        camera.Remember();
        for (var i = 0; i < views.Count; i++) if (views[i].IsNew && views[i].Remember()) spheres[i] = views[i].Sphere;
        eye.Between = 1;
        eye.Time = Clock.Now;
        Draw(camera);
        Painter.End();
        Gl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    private static void Draw(Camera camera)
    {
        // A map has words on it.
        if (camera.Target == null && !camera.IsPerspective) Fineness.Enlarge();
        var isDeveloped = Developing.IsNeeded(camera);
        var (x, y, width, height) = PaperOf(camera);
        eye.Width = width;
        eye.Height = height;
        eye.IsUpsideDown = camera.Target != null && !isDeveloped;
        camera.Aim(eye, eye.Between);
        var hidden = camera.Target == null && camera.Clearing == Clearing.Sky ? Cover.Largest() : default;
        eye.Hide(hidden.Low / Interface.Size, hidden.High / Interface.Size);
        var light = camera.IsByDaylight ? noon : Globals;
        eye.Surface = light.SeaSurface;
        Gl.Enable(Gl.ScissorTest);
        Painter.Begin(SceneValues.For(eye, light, isUpsideDown: false));
        var hasBackdrop = camera.Clearing == Clearing.Sky && Backdrop.Prepare(eye);
        var isSmooth = Engine.Smoothing.Begin(camera, width, height);
        if (!isSmooth)
        {
            if (isDeveloped) Developing.Begin(camera, width, height); else BindPaper(camera);
        }
        if (eye.IsUpsideDown) Painter.TurnOver();
        Clear(camera);
        if (!hidden.IsEmpty)
        {
            var isOnSurface = isSmooth || isDeveloped;
            SpareHidden(hidden, isOnSurface ? 0 : x, isOnSurface ? 0 : y, width, height);
        }
        Collect(camera, hasBackdrop);
        Painter.Paint(eye, list);
        if (isSmooth) Engine.Smoothing.Finish(isDeveloped ? Developing.Start(width, height) : camera.Target);
        if (isDeveloped) Developing.Finish(camera, bindPaper);
        Gl.Disable(Gl.ScissorTest);
        if (camera.Target != null) Gl.BindFramebuffer(Gl.Framebuffer, 0);
    }

    private static void Collect(Camera camera, bool hasBackdrop)
    {
        list.Begin(eye);
        if (camera.Clearing == Clearing.Sky) Backdrop.Add(eye, list, hasBackdrop);
        for (var i = 0; i < views.Count; i++)
        {
            if (!eye.Sees(spheres[i])) continue;
            var view = views[i];
            if (!view.Visible || (camera.LayerMask >> view.Thing.Layer & 1) == 0) continue;
            list.Lag = view.LagAt(eye.Between);
            view.Collect(eye, list);
        }
    }

    /// <summary>The rectangle on which a camera's picture ends up.</summary>
    private static (int X, int Y, int Width, int Height) PaperOf(Camera camera) =>
        camera.Target == null ? Fineness.Paper : (0, 0, camera.Target.Width, camera.Target.Height);

    private static void BindPaper(Camera camera)
    {
        var (x, y, width, height) = PaperOf(camera);
        if (camera.Target != null) Surfaces.Bind(camera.Target); else Gl.BindFramebuffer(Gl.Framebuffer, 0);
        Gl.Viewport(x, y, width, height);
        Gl.Scissor(x, y, width, height);
    }

    private static void Clear(Camera camera)
    {
        if (camera.Clearing == Clearing.Nothing) return;
        Painter.WriteDepth();
        if (camera.Clearing == Clearing.DepthOnly) { Gl.Clear(Gl.DepthBit); return; }
        var c = camera.Clearing == Clearing.Sky ? Globals.FogColour : camera.Background;
        Gl.ClearColour(c.R, c.G, c.B, c.A);
        Gl.Clear(Gl.ColourBit | Gl.DepthBit);
    }

    /// <summary>Nothing is nearer than the part of the picture that a window will hide.</summary>
    private static void SpareHidden(Rect hidden, int x, int y, int width, int height)
    {
        var scale = new Vector2(width, height) / Interface.Size;
        var (low, high) = (hidden.Low * scale, hidden.High * scale);
        Gl.Scissor(x + (int)low.X, y + (int)low.Y, (int)(high.X - low.X), (int)(high.Y - low.Y));
        Gl.ClearDepth(0);
        Gl.Clear(Gl.DepthBit);
        Gl.ClearDepth(1);
        Gl.Scissor(x, y, width, height);
    }

    /// <summary>Frees what finalisers found: only this thread may speak to the graphics card.</summary>
    private static void ThrowAway()
    {
        while (Picture.Leftover.TryDequeue(out var texture)) Gl.Free(Gl.DeleteTextures, texture);
        while (Surfaces.Leftover.TryDequeue(out var frame))
        {
            Gl.Free(Gl.DeleteFramebuffers, frame.buffer);
            Gl.Free(Gl.DeleteRenderbuffers, frame.depth);
        }
        while (MeshBuffers.Leftover.TryDequeue(out var mesh))
        {
            Gl.Free(Gl.DeleteVertexArrays, mesh.array);
            Gl.Free(Gl.DeleteBuffers, mesh.corners);
            Gl.Free(Gl.DeleteBuffers, mesh.triangles);
            if (mesh.bones != 0) Gl.Free(Gl.DeleteBuffers, mesh.bones);
        }
    }
}
