namespace SharkTide.Outside.telemetry;

/// <summary>How a piece of the library's work stands.</summary>
public sealed class Outcome
{
    private Action<Outcome>? work;

    public bool IsProcessing { get; private set; }

    /// <summary>Null while it goes on, and when it ended in neither way.</summary>
    public bool? Succeeded { get; set; }

    public string Description { get; set; } = "";
    public string Text { get; private init; } = "";

    public static Outcome Success(string text = "") => new() { Succeeded = true, Text = text };
    public static Outcome Failure(string description) => new() { Succeeded = false, Description = description };
    public static Outcome Never() => new() { IsProcessing = true };

    /// <summary>The work is done after a few frames.</summary>
    public static Outcome Later(Action<Outcome> work)
    {
        var outcome = new Outcome { IsProcessing = true, work = work };
        Answers.Later(outcome.Finish);
        return outcome;
    }

    public void Finish()
    {
        if (work is not { } due) return;
        (work, IsProcessing) = (null, false);
        due(this);
    }
}
