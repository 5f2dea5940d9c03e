using System.Linq;
using System.Text;

namespace SharkTide.Outside.telemetry;

/// <summary>
/// Where the publisher's events end: in telemetry.jsonl, and nowhere else. Faults at "telemetry": "refused" (the configuration),
/// "fails", "neither" and "never" (the session), "held" (delivery), "pop-fails", "no-client".
/// </summary>
public sealed class TelemetryService
{
    /// <param name="KeptKinds">The events that may be kept for the next start, in a blob of so many bytes.</param>
    public sealed record Configuration(string Sku, HashSet<string> KeptKinds, string StartData, uint MostBlobBytes);

    public sealed record Event(string Name, ValueMap Data)
    {
        public static Event From(string name, string json) => new(name, Json.In(json) as ValueMap ?? []);
    }

    public sealed class State { public string ProfileId = ""; }

    private readonly record struct Line(string Name, string Text);

    public const string Place = "telemetry";
    private const int Fine = 0, ApplicationIdNotValid = 1, ModulesNotLoaded = 4, SkuIsEmpty = 5;

    private readonly StateFile<State> state = new("telemetry.json");
    private readonly LineFile log = new("telemetry.jsonl", mostBytes: 2 << 20);
    private readonly List<Line> undelivered = [];

    /// <summary>Lines of earlier starts that this one has taken on. The game's cache still holds them, and shows them again.</summary>
    private readonly HashSet<Line> takenOver = [];

    private Configuration? configuration;
    private bool isInitialised;

    public bool IsOpen { get; private set; }
    public string SessionId { get; } = Dice.NewId().ToString();
    public string ProfileId => state.Value.ProfileId;

    public void Initialise() => isInitialised = true;

    public int Configure(Configuration wanted)
    {
        if (!isInitialised) return ModulesNotLoaded;
        if (Faults.Strikes(Place, "refused")) return ApplicationIdNotValid;
        if (wanted.Sku == "") return SkuIsEmpty;
        configuration = wanted;
        return Fine;
    }

    public Outcome Open(string playerData, string blob) => Faults.Take(Place, "fails", "neither", "never") switch
    {
        "never" => Outcome.Never(),
        "neither" => Outcome.Later(static _ => { }),
        null when configuration != null => Outcome.Later(outcome =>
        {
            Begin(configuration.StartData, playerData, blob);
            outcome.Succeeded = true;
        }),
        _ => Outcome.Later(static outcome => (outcome.Succeeded, outcome.Description) = (false, "The session could not be created")),
    };

    public void Push(Event told)
    {
        undelivered.Add(LineOf(told));
        Deliver();
    }

    /// <summary>Gives up what is undelivered: the newest lines that fit, behind those of the earlier blob.</summary>
    public Outcome Pop(string previous)
    {
        if (configuration == null || Faults.Strikes(Place, "pop-fails")) return Outcome.Failure("The unsent events could not be read");
        Deliver();
        var lines = LinesOf(previous).Where(line => !takenOver.Contains(line)).Concat(undelivered)
            .Where(line => configuration.KeptKinds.Contains(line.Name)).Select(static line => line.Text).ToList();
        takenOver.ExceptWith(undelivered);
        undelivered.Clear();
        var (first, bytes) = (lines.Count, 1L);
        while (first > 0 && (bytes += Encoding.UTF8.GetByteCount(lines[first - 1]) + 1) <= configuration.MostBlobBytes) first--;
        return Outcome.Success(first == lines.Count ? "" : $"[{string.Join(',', lines[first..])}]");
    }

    private void Begin(string gameData, string playerData, string blob)
    {
        if (ProfileId == "")
        {
            state.Value.ProfileId = Dice.NewId().ToString();
            state.Save();
        }
        var earlier = LinesOf(blob).Where(line => !takenOver.Contains(line)).ToList();
        takenOver.UnionWith(earlier);
        undelivered.InsertRange(0, [LineOf(Event.From("game.start", gameData)), LineOf(Event.From("player.start", playerData)), .. earlier]);
        IsOpen = true;
        Deliver();
    }

    private void Deliver()
    {
        if (!IsOpen || undelivered.Count == 0 || Faults.Strikes(Place, "held")) return;
        foreach (var line in undelivered) log.Append(line.Text);
        undelivered.Clear();
    }

    private Line LineOf(Event told) => new(told.Name,
        Json.Write(new ValueMap { ["at"] = Clock.UnixNow, ["session"] = SessionId, ["name"] = told.Name, ["data"] = told.Data }));

    /// <summary>A damaged blob counts as empty.</summary>
    private static IEnumerable<Line> LinesOf(string blob) =>
        from line in (Json.In(blob) as List<object?> ?? []).OfType<ValueMap>()
        select new Line(line.GetValueOrDefault("name") as string ?? "", Json.Write(line));
}
