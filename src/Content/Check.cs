namespace SharkTide.Content;

/// <summary>Builds every template, without a window, and names what is missing or broken.</summary>
public static class Check
{
    public static int Run()
    {
        var faults = new SortedSet<string>(StringComparer.Ordinal);
        var about = "";
        void Hear(LogLine line) { if (line.Kind == LogKind.Exception) faults.Add($"{about}: {line.Text}"); }
        Log.Written += Hear;
        var paths = new List<string>(Templates.Paths);
        paths.Sort(StringComparer.OrdinalIgnoreCase);
        foreach (var path in paths)
        {
            about = path;
            if (Templates.Get(path) is not { } template) continue;
            if (template.Components.Count == 0 && template.Children.Count == 0) faults.Add($"{path}: is empty");
        }
        Log.Written -= Hear;
        foreach (var path in Templates.Missing) faults.Add($"{path}: is asked for, and nobody builds it");
        foreach (var fault in faults) Console.WriteLine(fault);
        Console.WriteLine($"{paths.Count} templates, {faults.Count} faults");
        return faults.Count == 0 ? 0 : 1;
    }
}
