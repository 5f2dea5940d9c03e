/// <summary>A sender for developers who want to watch the reports go by. The game does not register it.</summary>
public partial class ZELKAnalyticsDummy : ZELKAnalyticsEventSender
{
    public override void InitAnalytics(string? userID) => Note(userID);

    public override void FirePostLoadEvents() => Note();

    public override void StartSession() => Note();

    public override void EndSession() => Note();

    /// <summary>Gets the values of one report. It writes nothing; whoever wants to watch overrides it, or stops here.</summary>
    protected virtual void LogFunctionAndParametersString(List<object?> values) { }

    private void Note(params ReadOnlySpan<object?> values) => LogFunctionAndParametersString([.. values]);
}
