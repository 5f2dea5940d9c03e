/*
 * Lets one shark meet its food under many circumstances and tells whether each meal went as it
 * should. The courses yield script commands, while a shared Feeder begins runs, serves food and
 * keeps the outcome of the last helping, which must be read before the next is served. Judge tells
 * of single foods; ServeUsual sums up several helpings of the usual fish. Later courses lean on
 * earlier ones through the served foods and the hopeless plights, so their order matters.
 */
using System.Linq;

namespace SharkTide.Driver;

/// <summary>All courses of one shark. Tells of each meal: a complaint, or nothing.</summary>
public sealed class Feast(SharkType shark, Action<string> tell)
{
    private const string Hungry = "A hungry shark does not eat", Late = "What a shark eats goes by when it came", Hurt = "What a shark can eat hurts it";
    private const string Folder = "creatures/", Usual = "Cod";
    private const int Helpings = 8, HelpingsInGear = 2, FoodsOfRun = 25;

    private readonly Feeder feeder = new();
    private readonly HashSet<string> served = [];
    private readonly HashSet<Plight> hopeless = [];
    /// <summary>
    /// Belongs to the latest ServeUsual and is final only once its lines have been played to the
    /// end.
    /// </summary>
    private int missed;

    /// <summary>
    /// The iterators are created together, but each runs only after the one before has ended. So
    /// WhereFoodLives fills the served foods before InOpenWater skips them, and EveryPlight finds
    /// the hopeless plights before EveryGear leaves them out.
    /// </summary>
    public IEnumerable<string> AllCourses() =>
        new[] { CleanUp(), EveryPlight(Plight.All), WhereFoodLives(), InOpenWater(), AcrossNightfall(), EveryGear() }
            .SelectMany(static lines => lines).Prepend("until InFrontEnd");

    /// <summary>A run for each, with one fish after the other.</summary>
    public IEnumerable<string> EveryPlight(IEnumerable<Plight> plights)
    {
        foreach (var plight in plights)
        {
            foreach (var line in feeder.Begin(shark)) yield return line;
            foreach (var line in ServeUsual(plight, Helpings, plight.Name)) yield return line;
            // A single helping left uneaten is enough; trying the plight again in every gear would
            // only repeat the complaint.
            if (missed > 0) hopeless.Add(plight);
        }
    }

    /// <summary>Litter is sucked in, and only in a dive for it.</summary>
    private IEnumerable<string> CleanUp()
    {
        // Special sharks wear no vacuum, and stay at home.
        if (SharkStats.IsNoveltyShark(shark)) yield break;
        // Set before the run begins, so that it starts as a dive for litter.
        REZManager.Instance.mIsREZRun = true;
        foreach (var line in feeder.Begin(shark)) yield return line;
        foreach (var name in Names().Where(static name => Templates.Get(Folder + name)!.Layer == GameLayers.Garbage))
        {
            foreach (var line in feeder.Serve(Folder + name, Plight.Boost)) yield return line;
            Judge(name);
        }
    }

    /// <summary>
    /// Only what lies directly in the folder: "creatures/Cod" gives "Cod", while a path with a
    /// further slash is dropped.
    /// </summary>
    private static string[] Names() => [.. Templates.Paths.Where(static path => path.StartsWith(Folder, StringComparison.Ordinal))
        .Select(static path => path[Folder.Length..]).Where(static name => !name.Contains('/')).Order(StringComparer.Ordinal)];

    /// <summary>What a shark may eat goes by what it is now, not by when its food appeared.</summary>
    private IEnumerable<string> AcrossNightfall()
    {
        foreach (var line in feeder.Begin(shark)) yield return line;
        foreach (var time in new[] { NightDatEffect.Environment.DayState.Night, NightDatEffect.Environment.DayState.Morning })
        {
            // One of each kind is set out before the change of time and a second one after it. If
            // the shark sees the two in different roles, the role depends on when the food came.
            var old = Names().Select(feeder.PutAside).ToList();
            foreach (var line in feeder.WaitUntil(time)) yield return line;
            // A food that is gone leaves a null, which keeps both lists in step for the pairing
            // below.
            var young = old.ConvertAll(one => one.Alive() ? feeder.PutAside(Util.RemoveCloneSuffix(one.Name)) : null);
            yield return "step 3";
            foreach (var (one, other) in old.Zip(young))
            {
                if (!one.Alive() || !other.Alive()) continue;
                tell(Feeder.RoleOf(one) == Feeder.RoleOf(other) ? "" : $"{Late}: {Util.RemoveCloneSuffix(one.Name)}");
            }
            foreach (var one in old.Concat(young)) if (one.Alive()) one.Remove();
        }
    }

    private IEnumerable<string> WhereFoodLives()
    {
        foreach (var line in feeder.Begin(shark)) yield return line;
        foreach (var line in feeder.GoRound(name => { served.Add(name); Judge(name); })) yield return line;
    }

    /// <summary>What this run had no place for: it comes in other areas, seasons and events.</summary>
    private IEnumerable<string> InOpenWater()
    {
        // A new run begins at food 0, 25, 50 and so on.
        foreach (var (i, name) in Names().Except(served).Index().ToArray())
        {
            // The longer a run lasts, the more hunger hurts.
            if (i % FoodsOfRun == 0) foreach (var line in feeder.Begin(shark)) yield return line;
            foreach (var line in feeder.Serve(Folder + name, Plight.None)) yield return line;
            Judge(name);
        }
    }

    private IEnumerable<string> EveryGear()
    {
        foreach (var gear in Outfits.Of(shark))
        {
            foreach (var line in feeder.Begin(shark, gear)) yield return line;
            foreach (var plight in Plight.InGear.Except(hopeless))
            {
                foreach (var line in ServeUsual(plight, HelpingsInGear, $"{plight.Name}, in {string.Join(", ", gear)}")) yield return line;
            }
        }
    }

    /// <summary>
    /// Tells once for all helpings together. Food left uneaten outweighs food that was missed at
    /// first: the second complaint comes only if nothing was left and more than half were passed,
    /// thus 5 of 8, or both of 2.
    /// </summary>
    private IEnumerable<string> ServeUsual(Plight plight, int helpings, string circumstances)
    {
        missed = 0;
        var passed = 0;
        for (var i = 0; i < helpings; i++)
        {
            foreach (var line in feeder.Serve(Folder + Usual, plight, isFirst: i == 0)) yield return line;
            if (feeder.IsLeft) missed++;
            if (feeder.Misses > 0) passed++;
        }
        // Ends the plight before the next course, whatever the result.
        Plight.LetGo();
        tell(missed > 0 ? $"{Hungry} with {circumstances}\n{missed} of {helpings}"
            : passed > helpings / 2 ? $"A hungry shark swims through its food with {circumstances}\n{passed} of {helpings}" : "");
    }

    /// <summary>
    /// Harm below one point is let pass, and so is harm from food for which the feeder reports
    /// being armed. Food left uneaten is told first, and its harm is then not mentioned.
    /// </summary>
    private void Judge(string food)
    {
        if (feeder.IsLeft) tell($"{Hungry} the {food}");
        else if (feeder.Harm >= 1 && !feeder.IsArmed) tell($"{Hurt}: {food}\n{feeder.Harm:0} points");
        else tell("");
    }
}
