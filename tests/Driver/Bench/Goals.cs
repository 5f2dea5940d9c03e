using System.Reflection;
using SharkTide.Desktop;

namespace SharkTide.Driver;

/// <summary>What eight missions and a contest add to a frame: they are there in every second frame of a well played run.</summary>
internal static class Goals
{
    public const string Name = "goals";
    private const double Limit = 0.2;
    private const int WarmUp = 1200, Pairs = 4500;

    private static readonly FieldInfo sessionOfRun = typeof(GameLogic).GetField("m_liveEventSession", BindingFlags.Instance | BindingFlags.NonPublic)!;

    private static MissionAchievementsManager Missions => Deza._Instance._MissionAchievementsManager;

    public static bool Run(Action<int> play)
    {
        Begin(play);
        var (session, pilot) = (GameLogic.LiveEventSession!, new Pilot(Pilot.Find("good"), 1));
        double time = 0, garbage = 0, squares = 0, missions = 0;
        for (var i = -WarmUp; i < 2 * Pairs; i++)
        {
            var isWith = i % 2 == 0;
            Switch(isWith ? session : null);
            pilot.Steer();
            var (start, bytes) = (WorstFrames.Worked(), GC.GetAllocatedBytesForCurrentThread());
            play(1);
            if (i < 0) continue;
            time += (WorstFrames.Worked() - start) * (isWith ? 1 : -1);
            bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
            (garbage, squares) = (garbage + (isWith ? bytes : -bytes), squares + (double)bytes * bytes);
            missions += Missions.currentSharkActiveMissionsList.Count;
        }
        // The sea makes garbage of its own, in bursts that fall on either side.
        var doubt = Math.Sqrt(squares) / Pairs;
        Console.WriteLine($"{missions / Pairs:0.0} missions and a contest (score {session.CurrentScoreSubject.GetValue()}) add "
            + $"{time / Pairs:0.000} ms and {garbage / Pairs:0} ± {doubt:0} bytes to a frame{(time / Pairs > Limit ? "  TOO SLOW" : "")}");
        return time / Pairs <= Limit;
    }

    /// <summary>In the week of the contest for points, whose score changes most often.</summary>
    private static void Begin(Action<int> play)
    {
        Clock.Source = new SteadyTime(new DateTime(2026, 8, 4));
        Scenes.LoadNow(Assembling.FirstScene);
        while (GameCommands.State != "InFrontEnd") play(1);
        (ZELKAnalytics.m_IsUserInFirstTimeFunnel, ZELKAnalytics.m_GameLoopCount) = (false, 3);
        for (var i = 0; i < 20; i++)
        {
            play(30);
            if (GameCommands.HasWindow) GameCommands.Close();
        }
        ZELK.LiveEvents.LiveEventsManager.Instance.PopulateWithCachedOrDownloadedLiveEvents();
        GameCommands.Run(nameof(SharkType.reef), [], play);
        Members.Write("Player.IsGodMode", "true");
    }

    /// <summary>The missions begin anew each time, so eight are always active.</summary>
    private static void Switch(LiveEventSession? session)
    {
        sessionOfRun.SetValue(App.gameLogic, session);
        if (session != null) foreach (var mission in Missions.SetOf(SharkType.reef)[..^1]) mission.Status = MissionStatus.eActive;
        Missions.SetMissionsSystemEnabled(Missions.On = session != null);
    }
}
