using Raylib_cs;

namespace SharkTide.Engine;

/// <summary>
/// The canvas of 1920x1080 units over the scene. It keeps its shape in every window; what is left over stays black.
/// Positions count from its lower left corner, y up.
/// </summary>
public static partial class Interface
{
    public static readonly Vector2 Size = new(1920, 1080);

    private const int SteadyPictures = 8;

    private static readonly Brush brush = new();
    private static Thing? menus, popups, top, spinner, listOfSelected;
    private static float newScale;
    private static int steadyFor;
    private static double lastDrawn;
    private static float sinceLast;

    /// <summary>Layers that outlive scenes, back to front.</summary>
    public static Thing Menus => Layer(ref menus, "Menus", 100);
    public static Thing Popups => Layer(ref popups, "Popups", 200);
    public static Thing Top => Layer(ref top, "Top", 300);
    public static Thing Spinner => Layer(ref spinner, "Spinner", 400);

    /// <summary>All menus and windows have had a frame in which to put themselves in order.</summary>
    public static bool IsReady => !IsNew(menus) && !IsNew(popups);

    private static bool IsNew(Thing? layer) => layer.Alive() && World.IsAnythingNewBelow(layer);

    /// <summary>The part of the window that shows the game, in pixels from its lower left corner.</summary>
    private static (int X, int Y, int Width, int Height) View => Window.IsOpen ? Window.Picture : (0, 0, (int)Size.X, (int)Size.Y);

    private static Thing Layer(ref Thing? layer, string name, int order)
    {
        if (layer.Alive()) return layer;
        layer = Ui.Canvas(name, order);
        layer.Keep();
        return layer;
    }

    internal static void Draw()
    {
        var view = View;
        var scale = view.Height / Size.Y;
        // While somebody drags the window's corner, pieces are stretched; they are painted anew when it rests.
        steadyFor = scale == newScale ? steadyFor + 1 : 0;
        newScale = scale;
        Pages.NextPicture(steadyFor >= SteadyPictures || steadyFor == 0 && lastDrawn == 0 ? scale : Pages.Scale);
        sinceLast = Math.Clamp((float)(Raylib.GetTime() - lastDrawn), 0, 0.1f);
        lastDrawn = Raylib.GetTime();
        DrawCanvasesOf(null);
    }

    internal static bool HasCanvas(Camera camera)
    {
        foreach (var canvas in Canvas.Shown) if (canvas.Camera.OrNone() == camera) return true;
        return false;
    }

    internal static void DrawCanvasesOf(Camera? camera)
    {
        var view = View;
        var scale = view.Height / Size.Y;
        Batch.Begin(view.X, view.Y, view.Width, view.Height);
        brush.Clip = new Rect(0, 0, view.Width, view.Height);
        brush.Opacity = 1;
        brush.Effect = null;
        var toView = Matrix3x2.CreateScale(view.Width / Size.X, scale);
        // In a list it lies over its neighbours, or they would cut off its frame.
        listOfSelected = isByKeys && selected.OrNone()?.Parent is { } list && list.GetAbove<ScrollView>()?.Content?.Thing == list ? list : null;
        for (var i = 0; i < Canvas.Shown.Count; i++)
        {
            if (Canvas.Shown[i].Camera.OrNone() == camera) Draw(Canvas.Shown[i].Thing, toView, scale);
        }
        Batch.Flush();
    }

    private static void Draw(Thing thing, Matrix3x2 toView, float viewScale)
    {
        if (!thing.isActive) return;
        var (opacity, clip, effect) = (brush.Opacity, brush.Clip, brush.Effect);
        var cutsOff = false;
        foreach (var c in thing.components)
        {
            if (!c.isRunning) continue;
            if (c is Group group) brush.Opacity = group.IgnoresParents ? group.Opacity : brush.Opacity * group.Opacity;
            else if (c is Control control) toView = control.Adorn(toView, sinceLast, brush);
            else if (c is Afloat afloat) toView = Matrix3x2.CreateTranslation(afloat.Lag) * toView;
            else if (c is Mask) cutsOff = true;
        }
        if (brush.Opacity > 0.002f)
        {
            if (thing.area != null) DrawOwn(thing, Flat(thing.ToWorld) * toView, viewScale, cutsOff);
            var chosen = thing == listOfSelected ? selected : null;
            for (var i = 0; i < thing.children.Count; i++) if (thing.children[i] != chosen) Draw(thing.children[i], toView, viewScale);
            if (chosen != null) Draw(chosen, toView, viewScale);
        }
        brush.Opacity = opacity;
        brush.Clip = clip;
        brush.Effect = effect;
    }

    private static void DrawOwn(Thing thing, Matrix3x2 pose, float viewScale, bool cutsOff)
    {
        brush.SetPose(pose, viewScale);
        var effect = brush.Effect;
        if (isByKeys && thing == selected) DrawHalo(thing.Get<Control>()?.Framed ?? thing.area!.Local);
        for (var i = 0; i < thing.components.Count; i++)
        {
            if (thing.components[i] is not Graphic { isRunning: true } graphic) continue;
            brush.IsAdditive = graphic.IsAdditive;
            brush.Effect = graphic.Effect ?? effect;
            try { graphic.Draw(brush); }
            catch (Exception e) { Log.Exception(e, graphic); }
        }
        brush.Effect = effect;
        if (cutsOff) brush.Clip = brush.Clip.And(ImageShapes.OnView(brush, thing.area!.Local));
    }

    private static void DrawHalo(Rect around)
    {
        if (around.IsEmpty) return;
        // It keeps its colour around a button that is grey.
        (brush.Effect, brush.IsAdditive) = (null, false);
        var pulse = 0.9f + 0.1f * MathF.Sin((float)lastDrawn * 6);
        ImageShapes.Sliced(brush, Skin.Halo, around.Grown(10), 1, brush.Ink(new Colour(1, 1, 1, pulse)));
    }

    private static Matrix3x2 Flat(in Matrix4x4 m) => new(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);

    internal static void Reset()
    {
        ResetPointer();
        selected = ledTo = selectedBefore = null;
        held = default;
        lastClicked = null;
        isByKeys = false;
        deafFor = 0;
        IsDeaf = false;
        ButtonClicked = null;
        KeysUsed = null;
        Canvas.Shown.Clear();
        Control.Running.Clear();
        Modal.Open.Clear();
        menus = popups = top = spinner = listOfSelected = null;
        isLeftOver = false;
        step = -1;
        calm = 0;
    }

    /// <summary>The window was closed, and what was uploaded with it.</summary>
    internal static void Forget() { Batch.Forget(); Pages.Forget(); lastDrawn = 0; }
}
