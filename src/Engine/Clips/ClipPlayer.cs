namespace SharkTide.Engine;

/// <summary>
/// Moves the bones of a body by clips. Bones are ordinary objects: whoever turns one in an after-frame hook does so on
/// top of the clip's pose. Out of view the time goes on, but nothing is posed.
/// </summary>
public sealed class ClipPlayer : Component
{
    [Stored] private ClipSet? set;
    [Stored] private Thing[] bones = [];
    [Stored] private string firstClip = "";

    private readonly List<ClipState> playing = new(2);
    private ClipState[] states = [];
    private ClipState? ended;
    internal bool needsPose = true;

    /// <summary>Pose the bones even when no camera sees the body.</summary>
    [Stored] public bool PosesUnseen;

    /// <summary>The ball, around this object, that holds the body in every pose.</summary>
    [Stored] public float Reach = 1;

    /// <summary>1, or -1 for clips that bend to one side to bend to the other one.</summary>
    public int Side { get; set; } = 1;

    /// <summary>Gives the player its bones and clips, and the clip it starts with.</summary>
    public void Bind(ClipSet clips, Thing[] bonesInOrder, string startsWith = "")
    {
        set = clips;
        bones = bonesInOrder;
        firstClip = startsWith;
        states = [];
    }

    public Thing[] Bones => bones;

    /// <summary>Every clip of this body.</summary>
    public IReadOnlyList<ClipState> States
    {
        get
        {
            if (states.Length == 0 && set != null) states = Array.ConvertAll(set.Clips, c => new ClipState(this, c));
            return states;
        }
    }

    /// <summary>The clip of that name, or null.</summary>
    public ClipState? this[string name]
    {
        get
        {
            var all = States;
            for (var i = 0; i < all.Count; i++) if (all[i].Name == name) return all[i];
            return null;
        }
    }

    /// <summary>Any clip is playing.</summary>
    public bool IsPlaying => playing.Count > 0;

    public bool Plays(string name) => this[name] is { On: true };

    /// <summary>Plays a clip in place of all others of its layer. One that runs already goes on where it is.</summary>
    public ClipState? Play(string name, bool fromStart = false)
    {
        if (this[name] is not { } state) return null;
        for (var i = playing.Count - 1; i >= 0; i--) if (playing[i] != state && playing[i].Layer == state.Layer) playing[i].On = false;
        return PlayAlong(state, 1, fromStart);
    }

    /// <summary>Plays a clip beside the others, with a share of the pose.</summary>
    public ClipState? PlayAlong(string name, float weight = 1, bool fromStart = false) =>
        this[name] is { } state ? PlayAlong(state, weight, fromStart) : null;

    private static ClipState PlayAlong(ClipState state, float weight, bool fromStart)
    {
        if (fromStart) state.Time = 0;
        state.FadeTo(weight, 0);
        state.On = weight > 0;
        return state;
    }

    /// <summary>Blends from whatever its layer plays to this clip.</summary>
    public ClipState? CrossFade(string name, float seconds = 0.2f)
    {
        if (seconds <= 0) return Play(name);
        if (this[name] is not { } state) return null;
        var others = false;
        for (var i = playing.Count - 1; i >= 0; i--)
        {
            if (playing[i] == state || playing[i].Layer != state.Layer) continue;
            others = true;
            playing[i].FadeTo(0, seconds);
        }
        if (!others) return PlayAlong(state, 1, fromStart: false);
        if (!state.On) { state.Weight = 0; state.On = true; }
        state.FadeTo(1, seconds);
        return state;
    }

    public void Stop()
    {
        for (var i = playing.Count - 1; i >= 0; i--) playing[i].On = false;
    }

    public void Stop(string name) { if (this[name] is { } state) state.On = false; }

    protected internal override void Wake() { if (firstClip != "") Play(firstClip); }
    protected internal override void SwitchedOn() => Clips.Enter(this);
    protected internal override void SwitchedOff() => Clips.Leave(this);

    internal void StateSwitched(ClipState state)
    {
        if (state.On) playing.Add(state); else playing.Remove(state);
        needsPose = true;
    }

    internal void Advance(float delta)
    {
        if (playing.Count == 0) return;
        needsPose |= delta != 0;
        for (var i = playing.Count - 1; i >= 0; i--)
        {
            if (i >= playing.Count) continue; // an event stopped several clips
            var state = playing[i];
            if (!state.Advance(delta)) continue;
            endedAt = state.Speed > 0 ? state.Length : 0;
            state.On = false;
            ended = state;
        }
    }

    private float endedAt;

    /// <summary>Poses the bones now, as the clips stand. A body whose last clip has ended rests in that clip's end.</summary>
    public void Sample()
    {
        needsPose = false;
        if (set == null || playing.Count == 0 && ended == null) return;
        var pose = Clips.Scratch(0, set.Rig.Count, Side);
        if (playing.Count == 0) ended!.Clip.Set(pose, endedAt);
        else if (playing.Count == 1 && playing[0].Weight > 0) playing[0].Clip.Set(pose, playing[0].PoseTime);
        else Mix(pose, set.Rig.Count);
        if (playing.Count > 0) ended = null;
        Apply(pose, set.Rig);
    }

    private void Mix(Pose pose, int count)
    {
        var layer = int.MinValue;
        while (NextLayer(layer) is { } next)
        {
            layer = next;
            var total = 0f;
            var mixed = Clips.Scratch(1, count, Side);
            foreach (var state in playing)
            {
                if (state.Layer != layer || state.Weight <= 0) continue;
                var one = Clips.Scratch(2, count, Side);
                state.Clip.Set(one, state.PoseTime);
                total += state.Weight;
                mixed.Approach(one, state.Weight / total);
            }
            pose.Approach(mixed, Maths.Clamp01(total));
        }
    }

    private int? NextLayer(int above)
    {
        int? found = null;
        foreach (var state in playing) if (state.Layer > above && (found == null || state.Layer < found)) found = state.Layer;
        return found;
    }

    private void Apply(Pose pose, Rig rig)
    {
        for (var i = 0; i < bones.Length && i < pose.Count; i++)
        {
            var bone = bones[i];
            if (!bone.Alive()) continue;
            var rest = rig[i];
            bone.LocalRotation = rest.Turned.IsIdentity ? pose.turns[i] : rest.Turned * pose.turns[i];
            bone.LocalPosition = rest.At + pose.moves[i];
            bone.LocalScale = pose.sizes[i];
        }
    }

    internal void Raise(ClipEvent e)
    {
        if (e.Message != "") Thing.TellAbove(e.Message, e.Argument);
        if (e.Action == null) return;
        try { e.Action(this); }
        catch (Exception problem) { Log.Exception(problem, this); }
    }
}
