namespace SharkTide.Engine;

/// <summary>One clip as one player plays it: its time, speed and share of the pose.</summary>
public sealed class ClipState
{
    private readonly ClipPlayer player;
    // Double: a loop that runs for hours must not begin to stutter.
    private double time, checkedTo;
    internal float fadeTo = 1, fadePerSecond;
    private bool isOn;

    internal ClipState(ClipPlayer player, Clip clip)
    {
        this.player = player;
        Clip = clip;
        Wrap = clip.Wrap;
    }

    public Clip Clip { get; }
    public string Name => Clip.Name;
    public float Length => Clip.Length;
    public Wrap Wrap { get; set; }

    /// <summary>Higher layers cover lower ones as far as their weight goes; within a layer weights are shares.</summary>
    public int Layer { get; set; }

    public float Weight { get; set; } = 1;

    /// <summary>1 is as made, negative plays backwards.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Seconds since the start; grows on over loops.</summary>
    public float Time
    {
        get => (float)time;
        set { time = value; checkedTo = value; player.needsPose = true; }
    }

    /// <summary>Time in passes of the clip: 2.5 is the middle of the third loop.</summary>
    public float NormalisedTime
    {
        get => (float)(time / Length);
        set => Time = value * Length;
    }

    /// <summary>Playing, and part of the pose.</summary>
    public bool On
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            isOn = value;
            player.StateSwitched(this);
            if (!value) { Time = 0; fadePerSecond = 0; }
        }
    }

    /// <summary>Moves to a weight over some seconds; at 0 the clip stops.</summary>
    public void FadeTo(float weight, float seconds)
    {
        fadeTo = weight;
        fadePerSecond = seconds > 0 ? MathF.Abs(weight - Weight) / seconds : 0;
        if (fadePerSecond > 0) return;
        Weight = weight;
        if (weight <= 0) On = false;
    }

    /// <summary>The time within one pass, turned round or held as the wrap says.</summary>
    internal float PoseTime => Wrap switch
    {
        Wrap.Loop => (float)(time - Math.Floor(time / Length) * Length),
        Wrap.PingPong => Maths.PingPong((float)(time - Math.Floor(time / Length / 2) * Length * 2), Length),
        _ => (float)Math.Clamp(time, 0, Length),
    };

    /// <summary>Moves on and raises the events that were passed. True when the clip has come to its end.</summary>
    internal bool Advance(float delta)
    {
        var from = checkedTo;
        time += (double)delta * Speed;
        checkedTo = time;
        if (Clip.Events.Length > 0 && delta != 0 && Speed != 0) RaiseEvents(from, time);
        AdvanceFade(delta);
        return isOn && Wrap == Wrap.Once && (Speed > 0 && time >= Length || Speed < 0 && time <= 0);
    }

    private void AdvanceFade(float delta)
    {
        if (fadePerSecond <= 0) return;
        Weight = Maths.MoveTowards(Weight, fadeTo, fadePerSecond * delta);
        if (Weight != fadeTo) return;
        fadePerSecond = 0;
        if (fadeTo <= 0) On = false;
    }

    /// <summary>An event lies in a span that is open where the playing came from, so none is raised twice.</summary>
    private void RaiseEvents(double from, double to)
    {
        foreach (var e in Clip.Events)
        {
            // The very first moment belongs to the clip.
            if (from == 0 && to > 0 && e.Time == 0) player.Raise(e);
            if (Wrap is Wrap.Once or Wrap.Hold) RaiseIfPassed(e, e.Time, from, to);
            else if (Wrap == Wrap.Loop) RaiseEach(e, e.Time, Length, from, to);
            else
            {
                RaiseEach(e, e.Time, Length * 2, from, to);
                if (e.Time > 0 && e.Time < Length) RaiseEach(e, Length * 2 - e.Time, Length * 2, from, to);
            }
        }
    }

    private void RaiseEach(ClipEvent e, float first, float every, double from, double to)
    {
        var low = Math.Min(from, to);
        var high = Math.Max(from, to);
        for (var at = first + Math.Floor((low - first) / every) * every; at <= high; at += every) RaiseIfPassed(e, at, from, to);
    }

    private void RaiseIfPassed(ClipEvent e, double at, double from, double to)
    {
        if (from < to ? at > from && at <= to : at < from && at >= to) player.Raise(e);
    }
}
