namespace SharkTide.Content.effects;

/// <summary>How the effects of powers come and go.</summary>
internal static class Stagecraft
{
    private const string Hidden = "Hidden", Shown = "Shown";
    private const float Seconds = 0.16f, FirstMoment = 0.001f;

    /// <summary>From nothing to a little more than all, and back to all.</summary>
    private static float Pop(float t) => MathF.Sin(MathF.Min(t, 1) * 2) / MathF.Sin(2);

    private static Thing[] Bind(Thing root, int bones, string startsWith, params Clip[] clips)
    {
        var rests = new BoneRest[bones];
        for (var i = 0; i < bones; i++) rests[i] = new BoneRest("Part" + i, -1, default);
        var rig = new Rig(rests);
        var player = root.Add<ClipPlayer>();
        player.PosesUnseen = true;
        player.Bind(new ClipSet(rig, clips), rig.MakeBones(root), startsWith);
        return player.Bones;
    }

    /// <summary>Gives the object an animator that lets the returned child spring up at "Restart" and shrink away at "Finished".</summary>
    public static Thing Switchable(Thing root, string comes = "Comes", string goes = "Goes")
    {
        static ClipEvent Switch(bool on) => new(FirstMoment, Action: player => player.Bones[0].On = on);
        var stage = Bind(root, 1, "",
            new Clip(Hidden, 1, Wrap.Hold, static (pose, _) => pose.Grow(0, FirstMoment), Switch(false)),
            new Clip(comes, Seconds, Wrap.Once, static (pose, time) => pose.Grow(0, Pop(0.15f + time / Seconds)), Switch(true)),
            new Clip(Shown, 1, Wrap.Hold, static (_, _) => { }),
            new Clip(goes, Seconds, Wrap.Once, static (pose, time) => pose.Grow(0, 1 + FirstMoment - time / Seconds)))[0];
        stage.On = false;
        // A trigger waits until a way takes it, so each state has a way for both.
        root.Add<StateAnimator>().Chart = new StateChart([Hidden, comes, Shown, goes],
            new StateWay("", comes, Powers.Restart, Fade: 0), new StateWay(comes, comes, Powers.Restart, Fade: 0),
            new StateWay(Hidden, Hidden, Powers.Finished, Fade: 0), new StateWay(goes, goes, Powers.Finished, Fade: 0),
            new StateWay("", goes, Powers.Finished, Fade: 0), new StateWay(comes, Shown, Fade: 0), new StateWay(goes, Hidden, Fade: 0));
        return stage;
    }

    /// <summary>The returned child springs up whenever the object is shown.</summary>
    public static Thing Popping(Thing root) => Entering(root, 1, Seconds, static (pose, part, t) => pose.Grow(part, Pop(0.15f + t)))[0];

    /// <summary>The returned children go through their poses, for t from 0 to 1, whenever the object is shown.</summary>
    public static Thing[] Entering(Thing root, int parts, float seconds, Action<Pose, int, float> set)
    {
        var made = Bind(root, parts, Entrance.Clip, new Clip(Entrance.Clip, seconds, Wrap.Hold, (pose, time) =>
        {
            for (var i = 0; i < parts; i++) set(pose, i, Maths.Clamp01(time / seconds));
        }));
        root.Add<Entrance>();
        return made;
    }

    /// <summary>Children that mark places for the rules.</summary>
    public static void Points(Thing root, params (string Name, float X, float Y)[] points)
    {
        foreach (var (name, x, y) in points) new Thing(name, root).LocalPosition = new Vector3(x, y, 0);
    }
}
