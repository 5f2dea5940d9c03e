namespace SharkTide.Driver;

/// <summary>Commands and values that know the game's rules.</summary>
public static class GameCommands
{
    public static readonly Dictionary<string, Func<object?>> Values = new()
    {
        ["state"] = static () => State,
        ["score"] = static () => GameLogic.playerScore,
        ["eats"] = static () => GameLogic.numEats,
        ["runtime"] = static () => GameLogic.GameTime,
        ["runs"] = static () => ZELKAnalytics.m_GameLoopCount,
        ["coins"] = static () => Deza._Instance.Alive() ? Deza._Instance._SharkStats.Currency : 0,
        ["gems"] = static () => Deza._Instance.Alive() ? Deza._Instance._SharkStats.PremiumCurrency : 0,
        ["menu"] = static () => MenuManager.Instance.CurrentMenuType.ToString(),
        ["roots"] = static () => World.FindAll<Deza>(withInactive: true).Count + World.FindAll<App>(withInactive: true).Count,
        ["paused"] = static () => App.paused ? 1 : 0,
    };

    /// <summary>The state the game's flow is in, such as "InGame".</summary>
    public static string State => Deza._FlowManager?.State.ToString() ?? "";

    private static bool IsReady => Deza._FlowManager is { mNewFLowStateIsReady: true };

    /// <summary>Starts a run with this shark and these items, and plays until the sea stands.</summary>
    public static void Run(string shark, string[] items, Action<int> step)
    {
        if (!Deza._Instance.Alive()) Scenes.LoadNow("MainMenu");
        Wait(step, "the menu", static () => State == "InFrontEnd" && IsReady);
        var sharks = Deza._Instance._SharkStats;
        if (SharkStats.ParseSharkType(shark) is var type && sharks.GetStats(type) is not { } stats) throw new ScriptException($"there is no shark '{shark}'");
        stats.progress.buyLocked = stats.progress.playLocked = false;
        sharks.currentShark = type;
        foreach (var item in items)
        {
            Deza._Instance._InventoryManager.AddItemToInventory(item, 1, false, type);
            Deza._Instance._InventoryManager.SetEquipped(type, item, true);
        }
        Deza._Instance.StartRoutine(Deza._FlowManager.LaunchGamePlay_fromLoadingTips());
        Wait(step, "the sea", static () => State == "InGame" && IsReady);
    }

    private static void Wait(Action<int> step, string what, Func<bool> isThere)
    {
        for (var i = 0; !isThere(); i++)
        {
            if (i > 60 * 30) throw new ScriptException($"{what} did not come within a minute");
            step(1);
        }
    }

    public static void Close()
    {
        if (PopupManager.Instance.GetCurrentPopup<UIPopup>() is not { } popup) throw new ScriptException("finds no open window");
        popup.Close(UIPopup.ECloseAction.AcceptButton, false);
    }

    public static void Place(string template, Vector3 at)
    {
        if (Templates.Make(template, at) == null) throw new ScriptException($"there is no template '{template}'");
    }

    public static void Set(string what, float value)
    {
        switch (what)
        {
            case "score": GameLogic.playerScore = (int)value; break;
            case "runs": ZELKAnalytics.m_GameLoopCount = (int)value; break;
            default: throw new ScriptException($"the shark has no '{what}'");
        }
    }
}
