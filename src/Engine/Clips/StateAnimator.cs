namespace SharkTide.Engine;

/// <summary>One way from a state to another: taken on a trigger, on a switch, or when the state's clip has ended.</summary>
public sealed record StateWay(string From, string To, string Trigger = "", string Switch = "", bool When = true, float Fade = 0.1f);

/// <summary>The states of an effect or a small figure, each named after the clip it plays. The first one is the start.</summary>
public sealed class StateChart(string[] states, params StateWay[] ways)
{
    public string[] States { get; } = states;

    /// <summary>The first way that fits is taken. An empty "from" starts in every state but its own target.</summary>
    public StateWay[] Ways { get; } = ways;
}

/// <summary>
/// Walks through a chart of states on triggers and switches, and has the clip player beside or below it play them.
/// </summary>
[FrameOrder(-30)]
public sealed class StateAnimator : Component
{
    [Stored] public StateChart? Chart;

    private readonly HashSet<string> triggers = [], switches = [];
    private ClipPlayer? player;
    private float fadeLeft;

    /// <summary>The state it is in, or goes to while <see cref="IsInTransition"/>.</summary>
    public string State { get; private set; } = "";

    public bool IsInTransition => fadeLeft > 0;

    /// <summary>How much of the state's clip has been played; grows past 1 for loops.</summary>
    public float Played => player.Alive() && player[State] is { On: true } clip ? clip.NormalisedTime : State == "" ? 0 : 1;

    /// <summary>0 freezes it.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Asks for a way with this trigger; remembered until one is taken.</summary>
    public void Fire(string trigger) => triggers.Add(trigger);

    public bool this[string name]
    {
        get => switches.Contains(name);
        set { if (value) switches.Add(name); else switches.Remove(name); }
    }

    protected internal override void Wake() => player = Thing.GetBelow<ClipPlayer>(withInactive: true);

    protected internal override void FirstFrame()
    {
        if (State == "" && Chart is { States.Length: > 0 }) Enter(Chart.States[0], 0);
    }

    protected internal override void Frame()
    {
        fadeLeft = MathF.Max(0, fadeLeft - Clock.Delta * Speed);
        if (player.Alive() && player[State] is { } clip) clip.Speed = Speed;
        if (Chart == null || Speed == 0) return;
        foreach (var way in Chart.Ways)
        {
            if (!IsOpen(way)) continue;
            triggers.Remove(way.Trigger);
            Enter(way.To, way.Fade);
            return;
        }
    }

    private bool IsOpen(StateWay way)
    {
        if (way.From != State && (way.From != "" || way.To == State)) return false;
        if (way.Trigger != "") return triggers.Contains(way.Trigger);
        if (way.Switch != "") return this[way.Switch] == way.When;
        return !IsInTransition && Played >= 1;
    }

    /// <summary>Goes to a state without asking the chart.</summary>
    public void Enter(string state, float fade = 0)
    {
        State = state;
        fadeLeft = fade;
        if (!player.Alive()) return;
        player.CrossFade(state, fade);
        if (player[state] is { } clip) clip.Speed = Speed;
    }
}
