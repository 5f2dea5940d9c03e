using System.Linq;
using System.Reflection;
using SharkTide.Content.world.planting;

namespace SharkTide.Desktop.checking;

/// <summary>Builds every template and scene, without a window, and names what is broken or missing.</summary>
public static class Check
{
    /// <summary>Puts the game together, prints each fault on a line, and answers with the program's exit code.</summary>
    public static int Run()
    {
        var faults = Faults();
        foreach (var fault in faults) Console.WriteLine(fault);
        Console.WriteLine($"{Templates.Paths.Count()} templates, {Scenes.Names.Count()} scenes, {faults.Count} faults");
        return faults.Count == 0 ? 0 : 1;
    }

    /// <summary>All that is logged as a fault, and all that is missing.</summary>
    public static SortedSet<string> Faults()
    {
        var faults = new SortedSet<string>(StringComparer.Ordinal);
        var gaps = new Gaps();
        var (unplaced, ofShows) = (new UnplacedTypes(), NamesOfShows());
        var about = "start";
        void Hear(LogLine line) => faults.Add($"{about}: {line.Text.Split('\n')[0]}");
        Log.Faulted += Hear;
        try
        {
            Assembling.Start();
            foreach (var path in Templates.Paths.Order().ToList())
            {
                var template = Templates.Get(about = path)!;
                if (template is { Components.Count: 0, Children.Count: 0 }) faults.Add($"{path}: is empty");
                StoredReferences.FindUnset(template, path, gaps);
                if (!ofShows.Contains(path)) unplaced.See(template);
            }
            about = "managers";
            AskForWhatTheCatalogueNames();
            foreach (var fault in QZM.SettingsManager.Instance.SettingsIAP.Faults()) faults.Add("data/store: " + fault);
            about = "calendar";
            ReadAYearOfEvents();
            about = "planting";
            faults.UnionWith(PropNames.Unknown());
            // A fault in a template or scene ends that alone; one in the planting would end the check.
            try { foreach (var place in BarePlace.Idle()) faults.Add($"data/world/bare.json: nothing is left out at {place.at} any more"); }
            catch (Exception e) { Log.Exception(e, null); }
            foreach (var scene in Scenes.Names.Order().ToList()) LookAt(about = scene, gaps, ofShows.Contains(scene) ? null : unplaced);
        }
        finally { Log.Faulted -= Hear; }

        foreach (var path in Templates.Missing) gaps.Add("template " + path, "is asked for, and nobody builds it");
        SentNames.FindUnheard(Assembling.Pieces, gaps);
        unplaced.Find(Assembling.Pieces.Where(static piece => !piece.Equals(shows)), gaps);
        faults.UnionWith(gaps.Lines);
        return faults;
    }

    private static void AskForWhatTheCatalogueNames()
    {
        var root = new Thing("Deza").Add<Deza>();
        root.OpensMenu = false;
        foreach (var item in DataFile.Records<ShopManager.ShopItem>("economy/items.json")) ShopManager.GetAccessoryPrefabZELK(item);
        for (var shark = 0; shark < SharkStats.numPlayerSharkTypes; shark++) _ = root._SharkStats.GetStats((SharkType)shark)?.modelPrefab;
        foreach (var window in Enum.GetValues<PopupManager.EPopupType>()) Templates.Get(PopupManager.PathOf(window));
    }

    /// <summary>The game logs every payload that it cannot read.</summary>
    private static void ReadAYearOfEvents()
    {
        var (calendar, seen) = (new Outside.events.Calendar(), new HashSet<object?>());
        for (var day = 0; day <= 366; day++)
        {
            foreach (var payload in calendar.Running(Clock.UnixNow + day * Outside.events.Calendar.Day))
                if (seen.Add(payload["eventID"])) ZELK.LiveEvents.LiveEvent.Parse(payload);
        }
    }

    private static readonly Assembly shows = typeof(Shows.ShowTour).Assembly;

    /// <summary>The templates and scenes that only shows have.</summary>
    private static HashSet<string> NamesOfShows()
    {
        var methods = shows.GetTypes().SelectMany(static type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)).ToList();
        return methods.SelectMany(static method => method.GetCustomAttributes<SceneAttribute>()).Select(static scene => scene.Name)
            .Concat(methods.SelectMany(static method => method.GetCustomAttributes<TemplateAttribute>()).Select(static template => template.Path))
            .ToHashSet(StringComparer.OrdinalIgnoreCase);
    }

    /// <summary>Sees a scene as its builders leave it: it is gone again before anything in it wakes.</summary>
    private static void LookAt(string scene, Gaps gaps, UnplacedTypes? unplaced) => World.Build(() =>
    {
        var before = World.Roots.ToHashSet();
        Scenes.LoadNow(scene, adds: true);
        foreach (var root in World.Roots.Except(before).ToList())
        {
            StoredReferences.FindUnset(root, $"{scene}: {root.Name}", gaps);
            unplaced?.See(root);
            root.RemoveNow();
        }
    });
}
