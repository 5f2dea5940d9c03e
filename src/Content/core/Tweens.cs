/*
 * Builds the template of the tween factory: a child below the root for each clock and each easer,
 * whose component carries the Name by which it is told apart. The Update clock and the Linear
 * easer are also handed to the factory as its defaults.
 */
using TransitionFramework;

namespace SharkTide.Content.core;

/// <summary>The clocks and easers that movements choose by name.</summary>
internal static class Tweens
{
    [Template("Prefabs/Singletons/TweenFactory")]
    private static void Factory(Thing root)
    {
        var factory = root.Add<TweenFactory>();
        factory.defaultTweenClock = Named<UpdateTweenClock>(root, "Update");
        Named<FixedUpdateTweenClock>(root, "FixedUpdate");
        factory.defaultTweenEaser = Eased<LinearTweenEaser>(root, "Linear");
        // Slopes of 0 and 2 make a parabola: it starts or ends at rest.
        Eased<AnimationCurveTweenEaser>(root, "EaseIn").AnimationCurve = new Curve(new CurveKey(0, 0), new CurveKey(1, 1, 2, 0));
        // The mirror image of EaseIn: halfway through it stands at 0.75, where the other stands at
        // 0.25.
        Eased<AnimationCurveTweenEaser>(root, "EaseOut").AnimationCurve = new Curve(new CurveKey(0, 0, 0, 2), new CurveKey(1, 1));
    }

    private static T Named<T>(Thing root, string name) where T : TweenClock, new()
    {
        var clock = new Thing(name + "Clock", root).Add<T>();
        clock.Name = name;
        return clock;
    }

    private static T Eased<T>(Thing root, string name) where T : TweenEaser, new()
    {
        var easer = new Thing(name, root).Add<T>();
        easer.Name = name;
        return easer;
    }
}
