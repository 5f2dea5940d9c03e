/*
 * Fades the parts of the display that cover a named place while the map's camera exists, and
 * brings them back when it is gone. Frame first collects the places as rectangles on the canvas,
 * then checks the area of each display against them.
 */
namespace SharkTide.Content.frontend.hud;

internal static partial class Hud
{
    /// <summary>Where a bar or a button lies over a place of the map, the place shines through.</summary>
    private sealed class ClearsPlaces : Component
    {
        private const float Ghost = 0.2f, ShareOfFadePerFrame = 0.3f;

        /// <summary>
        /// Cleared and refilled in each frame, so the list's memory is used again.
        /// </summary>
        private readonly List<Rect> places = [];

        protected override void Frame()
        {
            var eye = MapCameraController.m_instance?.Get<Camera>();
            places.Clear();
            if (eye.Alive()) foreach (var place in World.FindAll<WorldMap.NamedPlace>()) places.Add(OnCanvas(eye, place.Get<View>()!.Bounds));
            foreach (var display in Thing.GetAbove<UIHudManager>()!.ScreenMessage!.m_displays)
            {
                // Without a map, a display that has no Group was not faded here, so it is passed
                // over and gets none needlessly.
                if (!display.Alive() || !eye.Alive() && !display.Thing.Has<Group>()) continue;
                var group = display.Thing.GetOrAdd<Group>();
                var area = display.Area.OnCanvas;
                // Covers 0.3 of the remaining way per frame: from 1 towards 0.2 it goes to 0.76,
                // then 0.592. Without a map it jumps straight back to 1.
                group.Opacity = eye.Alive() ? Maths.Lerp(group.Opacity, area.TouchesAny(places) ? Ghost : 1, ShareOfFadePerFrame) : 1;
            }
        }

        private static Rect OnCanvas(Camera eye, Bounds box) => Rect.Between(eye.WorldToScreen(box.Low).XY(), eye.WorldToScreen(box.High).XY());
    }
}
