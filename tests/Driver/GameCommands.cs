namespace SharkTide.Driver;

/// <summary>Commands and values that know the game's rules.</summary>
public static class GameCommands
{
    private const int MostSecondsToSea = 60;

    /// <summary>Short names for what scripts ask for most.</summary>
    private static readonly Dictionary<string, string> paths = new(StringComparer.OrdinalIgnoreCase)
    {
        ["health"] = "Player.healthPower",
        ["boost"] = "Player.boostPower",
        ["growth"] = "Player.growthFactor",
        ["rush"] = "Player.m_goldRushMeterValue",
        ["position"] = "Player.position",
        ["velocity"] = "Player.velocity",
        ["dead"] = "Player.isDead",
        ["score"] = "GameLogic.playerScore",
        ["coins"] = "GameLogic.sessionStandardCurrency",
        ["gems"] = "GameLogic.sessionPremiumCurrency",
        ["eats"] = "GameLogic.numEats",
        ["runtime"] = "GameLogic.GameTime",
    };

    public static IEnumerable<string> Names => paths.Keys;

    /// <summary>Anything else is a path such as "Player.m_icedTime".</summary>
    public static string PathOf(string name) => paths.GetValueOrDefault(name, name);

    /// <summary>The state the game's flow is in, such as "InGame"; none while it changes.</summary>
    public static string State => Deza._Instance.Alive() && Deza._FlowManager is { mNewFLowStateIsReady: true } flow ? flow.State.ToString() : "";

    /// <summary>Starts a run with this shark and these items from the menu, and plays until the sea stands.</summary>
    public static void Run(string name, string[] items, Action<int> step)
    {
        if (!Enum.TryParse<SharkType>(name, ignoreCase: true, out var shark) || shark == SharkType.none) throw new ScriptException($"there is no shark '{name}'");
        Await("InFrontEnd", step);
        var root = Deza._Instance;
        root._SharkStats.currentShark = shark;
        if (root._SharkStats.currentShark != shark) throw new ScriptException($"nobody can play '{name}'");
        foreach (var item in items)
        {
            root._InventoryManager.AddItemToInventory(item, 1, false, shark);
            root._InventoryManager.SetEquipped(shark, item, true);
            if (!root._InventoryManager.HasBoughtItem(item)) throw new ScriptException($"there is no item '{item}'");
        }
        root.StartRoutine(Deza._FlowManager.LaunchGamePlay_fromLoadingTips());
        Await("InGame", step);
    }

    private static void Await(string state, Action<int> step)
    {
        for (var i = 0; State != state; i++)
        {
            if (i == MostSecondsToSea * 30) throw new ScriptException($"the game did not get to {state}; it is in '{State}'");
            step(1);
        }
    }

    public static void Place(string template, Vector3 at)
    {
        if (Templates.Make(template, at) == null) throw new ScriptException($"there is no template '{template}'");
    }
}
