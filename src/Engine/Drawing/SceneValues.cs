using System.Runtime.InteropServices;

namespace SharkTide.Engine;

/// <summary>The block "Scene" of common.glsl, in its order.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct SceneValues
{
    public Matrix4x4 ToScreen;
    public Vector4 Eye, Ahead, FogColour, FogRange, Sun, Sunlight, Shadelight, SkyTop, SkyLow, CloudColour, Screen;

    public static SceneValues For(Eye eye, Globals globals) => new()
    {
        ToScreen = eye.ToScreen,
        Eye = new Vector4(eye.Position, (float)(globals.Time ?? eye.Time)),
        Ahead = new Vector4(eye.Forward, globals.Saturation),
        FogColour = globals.FogColour.AsVector with { W = eye.Position.Y < globals.SeaSurface ? 1 : 0 },
        FogRange = new Vector4(globals.FogStart, 1 / Math.Max(0.01f, globals.FogEnd - globals.FogStart), globals.SeaSurface, globals.Caustics),
        Sun = new Vector4(globals.SunDirection.Unit(), globals.Shafts),
        Sunlight = globals.SunColour.AsVector with { W = globals.Daylight },
        Shadelight = globals.ShadeColour.AsVector,
        SkyTop = globals.SkyTop.AsVector with { W = globals.Clouds },
        SkyLow = globals.SkyLow.AsVector with { W = 1 - globals.Daylight },
        CloudColour = globals.CloudColour.AsVector,
        Screen = new Vector4(eye.Width, eye.Height, eye.HalfWidth, eye.HalfHeight),
    };
}
