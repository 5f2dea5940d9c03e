using System.Globalization;
using System.Linq;

namespace SharkTide.Driver;

/// <summary>What passes leaves no trace: whenever the shark is at peace, it is as it was when it was so for the first time in this run.</summary>
public sealed class TraceWatch : Watch
{
    private const int FramesOfPeace = 75, FramesOfDoubt = 30;

    private readonly HashSet<string> told = [];
    private Dictionary<string, string> before = [], suspect = [];
    private int peacefulFor;

    public override void BeginRun() => (before, peacefulFor) = ([], 0);

    public override void Look()
    {
        peacefulFor = Moment.IsSwimming && GameLogic.player!.IsAtPeace ? peacefulFor + 1 : 0;
        if (peacefulFor < FramesOfPeace || (peacefulFor - FramesOfPeace) % FramesOfDoubt != 0) return;
        var now = Take();
        Count("looks at peace");
        if (peacefulFor == FramesOfPeace) suspect = now;
        else Compare(now);
    }

    /// <summary>What changes while nothing happens is alive, and says nothing.</summary>
    private void Compare(Dictionary<string, string> now)
    {
        var steady = now.Where(one => suspect.GetValueOrDefault(one.Key) == one.Value).ToDictionary();
        if (before.Count > 0)
        {
            foreach (var (name, value) in before)
            {
                if (IsPart(name) && !now.ContainsKey(name) && IsOn(now, Above(name))) Tell(name, "took away", $"was {value}");
                else if (steady.TryGetValue(name, out var found) && found != value) Tell(name, "changed", $"was {value}, is {found}");
            }
            foreach (var (name, value) in steady)
                if (IsPart(name) && !before.ContainsKey(name) && value == Imprint.Say(true) && IsOn(before, Above(name))) Tell(name, "left", "");
        }
        foreach (var (name, value) in steady) before[name] = value;
    }

    private static bool IsPart(string name) => !name.Contains(' ');

    private static string Above(string part) => part[..Math.Max(0, part.LastIndexOf('/'))];

    /// <summary>Nobody sees what is below a part that is off.</summary>
    private static bool IsOn(Dictionary<string, string> body, string part) => body.GetValueOrDefault(part) == Imprint.Say(true);

    private void Tell(string name, string did, string found)
    {
        if (told.Add(name)) Complain($"What has passed {did} {name[(name.LastIndexOf('/') + 1)..]}\n{name} {found} on {App.sharkStats.currentShark}");
    }

    private static Dictionary<string, string> Take()
    {
        var (all, shark) = (new Dictionary<string, string>(), GameLogic.player!);
        // What it holds in its mouth is not the shark, nor is a spear that sticks in it and soon falls off.
        Imprint.Take(shark.Thing, static thing => thing.Has<Edible>() || thing.Get<Projectile>() is { m_lifeSpan: > 0 }, all);
        if (GameLogic.gameCamera is { } camera)
        {
            // A trophy, or what was found, stands before it for a moment and leaves by itself.
            var found = World.FindAll<EdibleVisualiser>().ConvertAll(static one => one.Shown);
            Imprint.Take(camera.Thing, thing => thing.Get<AutoDeleter>() is { HasTimeLeft: true } || found.Contains(thing), all);
            all["the camera's way"] = $"{camera.m_state is GameCamera.State.ahead or GameCamera.State.distributed} {camera.OverrideDesiredPosition}";
        }
        all["the pace of time"] = Imprint.Say(Clock.Scale);
        all["the reasons to spare it"] = Imprint.Say(shark.NotAttackableStack);
        all["the light"] = Imprint.Say(Stage.Globals.Mood.A);
        // A larger shark is a stronger one, and a wolf as well.
        var size = $"{shark.growthFactor.ToString("0.0000", CultureInfo.InvariantCulture)} as {App.sharkStats.currentGameplaySharkType}";
        all[$"the speed at size {size}"] = Imprint.Say(shark.baseSpeed);
        all[$"the bite at size {size}"] = $"{Imprint.Say(shark.bitePower)} {Imprint.Say(shark.biteRadius)}";
        all[$"the hunger at size {size}"] = Imprint.Say(shark.healthDrainPerSecond);
        all[$"the health at size {size}"] = Imprint.Say(shark.healthPowerMax);
        return all;
    }
}
