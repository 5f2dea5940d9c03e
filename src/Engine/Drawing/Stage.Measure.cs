namespace SharkTide.Engine;

/// <summary>What drawing costs, for the bench: milliseconds of processor time a picture, on all threads.</summary>
/// <param name="Whole">Looking through the scene, sorting, sending and drawing it.</param>
/// <param name="Bare">A loop that only submits the same triangles again.</param>
/// <param name="Triangles">In one picture.</param>
public readonly record struct DrawingCost(double Whole, double Bare, int Triangles)
{
    public double Ratio => Bare > 0 ? Whole / Bare : 0;
}

public static unsafe partial class Stage
{
    /// <summary>What lies on the graphics card: buffers and textures of scenes, and bytes of the canvas's painted pieces.</summary>
    public static (int Objects, long CanvasBytes) OnCard => (Gl.Made, Pages.Bytes);

    /// <summary>Until then each picture also prepares a shader, which costs more than the picture.</summary>
    public static bool IsWarm => WarmUp.IsOver;

    /// <summary>Draws the present scene many times over, in turns with a bare loop, without showing it.</summary>
    public static DrawingCost Measure(int pictures)
    {
        if (!Window.IsOpen) return default;
        double whole = 0, bare = 0;
        for (var i = -2; i < pictures; i++)
        {
            Gl.Finish();
            var start = Worked;
            Draw(1);
            Gl.Finish();
            var middle = Worked;
            foreach (var camera in cameras) DrawAgain(camera);
            Gl.Finish();
            // The first rounds compile and upload.
            if (i < 0) continue;
            whole += middle - start;
            bare += Worked - middle;
        }
        Painter.End();
        return new DrawingCost(whole / pictures, bare / pictures, TriangleCount);
    }

    private static double Worked => Environment.CpuUsage.TotalTime.TotalMilliseconds;

    /// <summary>Only right for one camera: the lists of the last one are still in place.</summary>
    private static void DrawAgain(Camera camera)
    {
        if (camera != cameras[^1]) return;
        Gl.Enable(Gl.ScissorTest);
        Painter.Begin(SceneValues.For(eye, camera.IsByDaylight ? noon : Globals, eye.IsUpsideDown));
        if (camera.Clearing == Clearing.Sky) Backdrop.Prepare(eye);
        BindPaper(camera);
        Clear(camera);
        Painter.Repeat(eye);
        Gl.Disable(Gl.ScissorTest);
    }
}
