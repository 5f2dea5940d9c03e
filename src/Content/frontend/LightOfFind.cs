/*
 * Hangs turning rays behind a find while its EdibleVisualiser carries or holds it, growing and
 * shrinking them over half a second.
 */
using SharkTide.Content.bodies;

namespace SharkTide.Content.frontend;

/// <summary>Rays that turn behind what was found, while it is shown: it hangs there on purpose.</summary>
[FrameOrder(10)]
public sealed class LightOfFind : Component
{
    private const float Width = 5, Further = 1.15f, SecondsOfGrowing = 0.5f, DegreesASecond = 35;

    private Thing? light;
    private float size;

    /// <summary>After the find has moved.</summary>
    protected override void AfterFrame()
    {
        var find = Get<EdibleVisualiser>()!;
        var isShown = find.state is EdibleVisualiser.State.journey or EdibleVisualiser.State.hold;
        // While the rays still shrink the work goes on; only when they are gone is the frame
        // skipped.
        if (!isShown && size <= 0) return;
        size = Maths.Clamp01(size + Clock.Delta / SecondsOfGrowing * (isShown ? 1 : -1));
        if (find.Shown is not { Parent: { } camera } shown) size = 0;
        else
        {
            if (!light.Alive()) light = Make();
            if (light.Parent != camera) light.Parent = camera;
            // Seen from the camera, which is the parent of both, 1.15 times the distance on the
            // same line is right behind the find: 10 ahead becomes 11.5.
            light.LocalPosition = shown.LocalPosition * Further;
            light.LocalAngles = new Vector3(0, 0, (float)Clock.Now * DegreesASecond % 360);
            light.LocalScale = new Vector3(Width * size);
        }
        if (light.Alive()) light.On = size > 0;
    }

    private static Thing Make()
    {
        var view = new Thing("LightOfFind").Add<MeshView>();
        (view.Mesh, view.Material) = (Bodies.Halo, Bodies.BeamsLook(Colour.Hex("FFE07A")));
        return view.Thing;
    }

    /// <summary>
    /// The rays hang below the camera, so they would outlive this component.
    /// </summary>
    protected override void Removed() { if (light.Alive()) light.Remove(); }
}
