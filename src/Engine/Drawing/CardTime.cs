namespace SharkTide.Engine;

/// <summary>
/// How long the graphics card works on a picture. It does so while the game goes on, and the screen's rhythm hides it, so the card itself is asked;
/// its answers come some pictures later.
/// </summary>
internal static unsafe class CardTime
{
    private const double SecondsOfOne = 1e-9;

    private static uint query;
    private static int session;
    private static bool isRunning, isAwaited;

    public static void Begin()
    {
        if (session != Gl.Session) (session, query, isAwaited) = (Gl.Session, Gl.Make(Gl.GenQueries), false);
        isRunning = !isAwaited;
        if (isRunning) Gl.BeginQuery(Gl.TimeElapsed, query);
    }

    public static void End()
    {
        if (!isRunning) return;
        Gl.EndQuery(Gl.TimeElapsed);
        (isRunning, isAwaited) = (false, true);
    }

    /// <summary>The seconds of one picture, or null while there is no new answer.</summary>
    public static double? Take()
    {
        if (!isAwaited) return null;
        uint answer;
        Gl.GetQuery(query, Gl.IsAnswered, &answer);
        if (answer == 0) return null;
        Gl.GetQuery(query, Gl.Answer, &answer);
        isAwaited = false;
        return answer * SecondsOfOne;
    }
}
