/*
 * Builds all known templates one after another and gathers what goes wrong as sorted lines of
 * text. Faults listens to the log while it builds; Run then adds the missing paths, prints
 * everything and turns the result into an exit code, 0 without faults and 1 with some.
 */
namespace SharkTide.Content;

/// <summary>Builds every template, without a window, and names what is missing or broken.</summary>
public static class Check
{
    public static int Run()
    {
        var faults = Faults();
        foreach (var path in Templates.Missing) faults.Add($"{path}: is asked for, and nobody builds it");
        foreach (var fault in faults) Console.WriteLine(fault);
        var count = new List<string>(Templates.Paths).Count;
        Console.WriteLine($"{count} templates, {faults.Count} faults");
        return faults.Count == 0 ? 0 : 1;
    }

    /// <summary>Exceptions of builders, and templates that have nothing in them.</summary>
    public static SortedSet<string> Faults()
    {
        var faults = new SortedSet<string>(StringComparer.Ordinal);
        var about = "";
        // Reads 'about' when a line arrives, so an exception is put down to the template being
        // built at that moment.
        void Hear(LogLine line) { if (line.Kind == LogKind.Exception) faults.Add($"{about}: {line.Text}"); }
        Log.Written += Hear;
        var paths = new List<string>(Templates.Paths);
        paths.Sort(StringComparer.OrdinalIgnoreCase);
        foreach (var path in paths)
        {
            about = path;
            if (Templates.Get(path) is { Components.Count: 0, Children.Count: 0 }) faults.Add($"{path}: is empty");
        }
        Log.Written -= Hear;
        return faults;
    }
}
