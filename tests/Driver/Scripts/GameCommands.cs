using System.Linq;

namespace SharkTide.Driver;

/// <summary>Commands and values that know the game's rules.</summary>
public static class GameCommands
{
    private const int MostFramesOnWay = 300;

    public static readonly Dictionary<string, Func<object?>> Values = new()
    {
        ["state"] = static () => State,
        ["place"] = Of(static shark => shark.position),
        ["x"] = Of(static shark => shark.position.X),
        ["y"] = Of(static shark => shark.position.Y),
        ["z"] = Of(static shark => shark.position.Z),
        ["speed"] = Of(static shark => shark.velocity.Length()),
        ["velocity"] = Of(static shark => shark.velocity),
        ["nose"] = Of(static shark => shark.Thing.Right),
        ["back"] = Of(static shark => shark.Thing.Up),
        ["health"] = Of(static shark => shark.healthPower),
        ["boost"] = Of(static shark => shark.boostPower),
        ["growth"] = Of(static shark => shark.growthFactor),
        ["charge"] = static () => UIHudManager.Instance?.AbilityAmount,
        ["boosting"] = Of(static shark => shark.isBoosting),
        ["beached"] = Of(static shark => shark.isBeached),
        ["movement"] = Of(static shark => shark.animControl.Alive() ? shark.animControl.state : AnimControl.State.none),
        ["life"] = Of(static shark => shark.deathState),
        ["cinematic"] = Of(static shark => shark.cinematicState),
        ["goldrush"] = Of(static shark => shark.IsGoldRush),
        ["pixels"] = Of(static shark => 1280 * LengthOf(shark) / GameCamera.screenWorldBoundsFast!.w),
        ["ahead"] = Of(static shark => SecondsInSight(shark)),
        ["score"] = static () => GameLogic.playerScore,
        ["coins"] = static () => GameLogic.sessionStandardCurrency,
        ["gems"] = static () => GameLogic.sessionPremiumCurrency,
        ["missions"] = static () => string.Join(' ',
            Array.ConvertAll(Missions.SetOf(Missions.currentShark), static mission => (int)(100 * mission.GetPercentageOfCompletionNormalized()))),
        ["missionsDone"] = static () => Missions.GetNumMissionsComplete(false, Missions.SetOf(Missions.currentShark)),
        ["eats"] = static () => GameLogic.numEats,
        ["seconds"] = static () => GameLogic.GameTime,
        ["purse"] = static () => Deza._Instance.Alive() ? Deza._Instance._SharkStats.Currency : 0,
        ["runs"] = static () => ZELKAnalytics.m_GameLoopCount,
        ["menu"] = static () => MenuManager.Instance.CurrentMenuType.ToString(),
        ["popup"] = static () => PopupManager.Instance.GetCurrentPopup<UIPopup>()?.GetType().Name ?? "none",
        ["selected"] = static () => Interface.Selected.OrNone() is { } thing ? $"{thing.Parent?.Name}/{thing.Name}" : "none",
        ["paused"] = static () => App.paused ? 1 : 0,
    };

    private static Func<object?> Of(Func<ZELK.Player, object> read) =>
        () => GameLogic.player is { } shark ? read(shark) : null;

    private static float LengthOf(ZELK.Player shark)
    {
        var view = shark.Thing.GetBelow<SkinnedView>()!;
        var length = view.Mesh!.Points.Max(static point => point.X) - view.Mesh.Points.Min(static point => point.X);
        return Vector3.Distance(view.Thing.Position, view.Thing.PointToWorld(new Vector3(length, 0, 0)));
    }

    /// <summary>Until a shark that swims level reaches what is now at the edge of the picture.</summary>
    private static float SecondsInSight(ZELK.Player shark)
    {
        var view = GameCamera.screenWorldBoundsFast!;
        return ((shark.velocity.X > 0 ? view.x1 : view.x0) - shark.position.X) / shark.velocity.X;
    }

    private static MissionAchievementsManager Missions => Deza._Instance._MissionAchievementsManager;

    /// <summary>The state the game's flow is in, such as "InGame".</summary>
    public static string State => Deza._Instance.Alive() ? Deza._FlowManager.State.ToString() : "";

    private static bool IsReady => Deza._FlowManager is { mNewFLowStateIsReady: true };

    /// <summary>Starts a run with this shark and these items, and plays until the sea stands.</summary>
    public static void Run(string shark, string[] items, Action<int> step)
    {
        OpenMenu(step);
        var sharks = Deza._Instance._SharkStats;
        if (SharkStats.ParseSharkType(shark) is var type && sharks.GetStats(type) is not { } stats)
        {
            throw new ScriptException($"there is no shark '{shark}'");
        }
        stats.progress.buyLocked = stats.progress.playLocked = false;
        foreach (var name in items)
        {
            // Words are parted by spaces, so a "Party hat" is a PartyHat here.
            var item = Deza._Instance._ShopManager.GetItemFromNameWithoutSpaces(name)?.id ?? name;
            Deza._Instance._InventoryManager.AddItemToInventory(item, 1, false, type);
            Deza._Instance._InventoryManager.SetEquipped(type, item, true);
        }
        sharks.currentShark = type;
        Deza._Instance.StartRoutine(Deza._FlowManager.LaunchGamePlay_fromLoadingTips());
        Wait(step, "the sea", () =>
        {
            // A menu that has only just opened still chooses the shark that stands in its middle.
            if (State != "InGame") sharks.currentShark = type;
            return State == "InGame" && IsReady;
        });
        // The first run of a profile explains the controls before it begins; in later ones the displays still need their first frames.
        for (var i = 0; i < 30 && (App.paused || i < 2); i++)
        {
            if (PopupManager.Instance.GetCurrentPopup<UIPopup>() is { }) Close();
            step(1);
        }
    }

    /// <summary>From whatever the game shows when it starts, or from a run, which ends. Its results are closed like all windows.</summary>
    public static void OpenMenu(Action<int> step)
    {
        const int framesOfReading = 30;
        if (!Deza._Instance.Alive()) Scenes.LoadNow("MainMenu");
        if (IsInRun && !GameLogic.IsGameOver) GameLogic.OnPlayerDeath();
        Wait(step, "the menu", static () =>
        {
            if (IsInRun && HasWindow && Clock.FrameCount % framesOfReading == 0) Close();
            return State == "InFrontEnd" && IsReady;
        });
    }

    private static bool IsInRun => State is "InGame" or "ResultsScreen";

    private static void Wait(Action<int> step, string what, Func<bool> isThere)
    {
        // In a game that is being closed nothing comes any more.
        for (var i = 0; !Window.WantsToClose && !isThere(); i++)
        {
            if (i > 60 * 30) throw new ScriptException($"{what} did not come within a minute");
            step(1);
        }
    }

    public static bool HasWindow => PopupManager.Instance.GetCurrentPopup<UIPopup>() is { };

    public static void Close()
    {
        if (PopupManager.Instance.GetCurrentPopup<UIPopup>() is not { } popup) throw new ScriptException("finds no open window");
        popup.Close(UIPopup.ECloseAction.AcceptButton, false);
    }

    public static void Day(string time, Action<int> step)
    {
        if (!Enum.TryParse<NightDatEffect.Environment.DayState>(time, true, out var phase)) throw new ScriptException($"there is no time of day '{time}'");
        if (NightDatEffect.Instance is not { } days) throw new ScriptException("there are no days here");
        var usual = days.m_transitionDuration;
        days.m_transitionDuration = 0;
        days.ChangeStateDay(phase);
        step(2);
        days.m_transitionDuration = usual;
    }

    /// <summary>Until no door and no portal leads the shark: it would be fetched back from wherever it is put.</summary>
    public static void AwaitShark(Action<int> step)
    {
        for (var left = MostFramesOnWay; left > 0 && GameLogic.player is { isDead: false, isInCinematic: true }; left--) step(1);
    }

    /// <summary>Puts the shark where its portal would let it out.</summary>
    public static void Area(string name, Action<int> step)
    {
        if (!Enum.TryParse<AreaTransitionManager.Area>(name, true, out var area)) throw new ScriptException($"there is no area '{name}'");
        if (AreaTransitionManager.Instance is not { } areas || GameLogic.player is not { } shark) throw new ScriptException("no run is on");
        var way = areas.m_areaTransitions.Find(way => way.area == area);
        if (way != null) shark.Thing.Teleport(way.targetPos);
        areas.EnterArea(area);
        if (GameLogic.gameCamera is { } camera) camera.Snap();
        step(2);
    }

    /// <summary>At rest and well fed, with the camera on it.</summary>
    public static void Go(Vector3 to)
    {
        if (GameLogic.player is not { } shark) throw new ScriptException("there is no shark");
        shark.Thing.Teleport(to, Quaternion.Identity);
        (shark.velocity, shark.healthPower) = (Vector3.Zero, shark.healthPowerMax);
        GameLogic.gameCamera?.Snap();
    }

    /// <summary>Texts and bars alike are there or are not seen; the game goes on as ever.</summary>
    public static void ShowDisplays(bool on)
    {
        if (UIHudManager.Instance is { } hud) hud.Thing.GetOrAdd<Group>().Opacity = on ? 1 : 0;
    }

    public static void Place(string template, Vector3 at)
    {
        if (Templates.Make(template, at) == null) throw new ScriptException($"there is no template '{template}'");
    }

    public static void Set(string what, float value)
    {
        if (GameLogic.player is not { } shark) throw new ScriptException("there is no shark");
        switch (what)
        {
            case "health": shark.healthPower = value; break;
            case "boost": shark.boostPower = value; break;
            case "growth": shark.growthFactor = value; break;
            case "charge": UIHudManager.Instance!.AbilityAmount = value; break;
            case "score": GameLogic.playerScore = (int)value; break;
            case "x": shark.Thing.Teleport(shark.position.WithX(value)); break;
            case "y": shark.Thing.Teleport(shark.position.WithY(value)); break;
            default: throw new ScriptException($"the shark has no '{what}'");
        }
    }
}
